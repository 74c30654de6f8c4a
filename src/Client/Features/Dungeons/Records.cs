namespace Zererizoz.Client;

public partial class AbyssTower;
public partial class ActualTraining;
public partial class BossAnnihilation;
public partial class CursedDock;
public partial class DararTomb;
public partial class ExpDungeon;
public partial class ExpDungeonClearGrade;
public partial class FallenCity;
public partial class GoldDungeon;
public partial class RedevevMine;
public partial class SecretChamber;
public partial class SkyDungeon;
public partial class SkyDungeonClearGrade;
public partial class StoryDungeonAdditionalEnter;
public partial class StoryDungeonClearGrade;
public partial class TradeShip;

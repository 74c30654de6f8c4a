namespace Zererizoz.Client;

public partial class Achieve;
public partial class AchieveMaster;
public partial class AchieveTrophy;
public partial class AchieveTrophyBuff;
public partial class ActivateAchieveTrophy;
public partial class ActivateFameTrophy;
public partial class Fame;
public partial class FameTrophy;
public partial class FameTrophyBuff;

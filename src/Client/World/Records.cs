namespace Zererizoz.Client;

public partial class AccountHero;
public partial class DropObject;
public partial class InDungeonType;
public partial class LinkPlace;
public partial class Location;
public partial class Mob;
public partial class NpcBuff;
public partial class NpcBuffMaster;

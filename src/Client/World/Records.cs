namespace Zererizoz.Client;

public partial class AccountHero;
public partial class DropObject;
public partial class InDungeonType;
public partial class Mob;

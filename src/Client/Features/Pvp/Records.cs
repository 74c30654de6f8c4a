namespace Zererizoz.Client;

public partial class ArenaStatue;
public partial class GuildBattlefieldStatue;

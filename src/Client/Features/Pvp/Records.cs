namespace Zererizoz.Client;

public partial class Arena;
public partial class ArenaStatue;
public partial class FieldOfHonor;
public partial class GuildBattlefield;
public partial class GuildBattlefieldStatue;
public partial class JobBattlefield;
public partial class PvpMode;
public partial class TeamBattlefield;
public partial class TournamentArenaFinal;
public partial class TournamentArenaFinalRankingReward;
public partial class TournamentArenaFinalResurrection;
public partial class TournamentArenaFinalReward;
public partial class TournamentArenaTrial;
public partial class TournamentArenaTrialRankingReward;
public partial class TournamentArenaTrialResurrection;
public partial class TournamentArenaTrialReward;

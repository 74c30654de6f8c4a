/*
 * Ties each of the tournament's two places to a controller of its own. Building one sets its
 * Location to that round, and its two send methods pass a command without any fields to
 * SendGenericCommand. The rounds have separate command types, so a caller must use the controller
 * of the round the hero is in.
 */
namespace Zererizoz.Client;

// The controllers of the tournament's two rounds, as far as a fallen hero needs them.

public partial class TournamentArenaTrialController : InGameController
{
    public TournamentArenaTrialController(InGame view) : base(view) => Location = PlayerLocation.TournamentArenaTrial;

    public void SendTournamentArenaTrialRevival() => SendGenericCommand(new TournamentArenaTrialRevivalCommandBody());
    public void SendTournamentArenaTrialAbandon() => SendGenericCommand(new TournamentArenaTrialAbandonCommandBody());
}

public partial class TournamentArenaFinalController : InGameController
{
    public TournamentArenaFinalController(InGame view) : base(view) => Location = PlayerLocation.TournamentArenaFinal;

    public void SendTournamentArenaFinalRevival() => SendGenericCommand(new TournamentArenaFinalRevivalCommandBody());
    public void SendTournamentArenaFinalAbandon() => SendGenericCommand(new TournamentArenaFinalAbandonCommandBody());
}

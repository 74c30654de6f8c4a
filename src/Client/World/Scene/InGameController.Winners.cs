namespace Zererizoz.Client;

// How the great battles have ended. It is heard wherever the hero is.
public partial class InGameController
{
    public void DisplayWinner(string description, string argument) => Requests.EventSystemMessage(description, argument);

    public void ReceiveArenaWinnerChangeEvent(SEBArenaWinnerChangeEventBody body)
    {
        const int message = 36;
        int old = Hero.ArenaWinnerId;
        Hero.ArenaWinnerId = body.winnerId;
        PassRibbon(old, body.winnerId, Config.Arena.ClearBuffEndTime);
        if (body.winnerId != 0) Proclaim(message, body.name);
    }

    public void ReceiveTournamentArenaWinnerChangeEvent(SEBTournamentArenaWinnerChangeEventBody body)
    {
        const int message = 48;
        int old = Hero.TournamentArenaWinnerId;
        Hero.TournamentArenaWinnerId = body.winnerId;
        PassRibbon(old, body.winnerId, Config.TournamentArenaFinal.ClearBuffEndTime);
        if (body.winnerId != 0) Proclaim(message, body.name);
    }

    public void ReceiveGuildBattlefieldWinnerChangeEvent(SEBGuildBattlefieldWinnerChangeEventBody body)
    {
        const int message = 32;
        if (body.guildId != Guid.Empty) Proclaim(message, body.guildName);
    }

    public void ReceiveBossAnnihilationFinishedEvent(SEBBossAnnihilationFinishedEventBody body) => Config.BossAnnihilation.SetFinished(true);

    /// <param name="endBuffs">takes from the player's hero what a winner has, unless he is the new one.</param>
    void PassRibbon(int oldWinner, int winner, Action endBuffs)
    {
        RedrawPlate(oldWinner);
        RedrawPlate(winner);
        if (winner == PlayerId) return;
        endBuffs();
        Ui.UpdateBuffs();
    }

    void Proclaim(int messageId, string winner)
    {
        if (Config.SystemMessageList.Find(messageId) is { } message) DisplayWinner(message.Description, ColorUtility.Literal(winner));
    }
}

// --- Messages ---

sealed class ArenaWinnerChangeEventHandler(InGameController scene) : ServerEventHandler<SEBArenaWinnerChangeEventBody>(scene.ReceiveArenaWinnerChangeEvent);

sealed class TournamentArenaWinnerChangeEventHandler(InGameController scene)
    : ServerEventHandler<SEBTournamentArenaWinnerChangeEventBody>(scene.ReceiveTournamentArenaWinnerChangeEvent, log: ClassName);

sealed class GuildBattlefieldWinnerChangeEventHandler(InGameController scene)
    : ServerEventHandler<SEBGuildBattlefieldWinnerChangeEventBody>(scene.ReceiveGuildBattlefieldWinnerChangeEvent);

sealed class BossAnnihilationFinishedHandler(InGameController scene)
    : ServerEventHandler<SEBBossAnnihilationFinishedEventBody>(scene.ReceiveBossAnnihilationFinishedEvent);

namespace Zererizoz.Client;

public partial class GameUIController
{
    public void ResponseArenaGoldPraise(ArenaGoldPraiseResponseBody body) => NotBuilt();
    public void ResponseArenaUnOwnDiaPraise(ArenaUnOwnDiaPraiseResponseBody body) => NotBuilt();
    public void ResponseGuildBattlefieldAbandon(GuildBattlefieldAbandonResponseBody body) => NotBuilt();
    public void ResponseGuildBattlefieldEnter(GuildBattlefieldEnterResponseBody body) => NotBuilt();
    public void ResponseGuildBattlefieldExit(GuildBattlefieldExitResponseBody body) => NotBuilt();
    public void ResponseGuildBattlefieldGoldPraise(GuildBattlefieldGoldPraiseResponseBody body) => NotBuilt();
    public void ResponseGuildBattlefieldInfo(GuildBattlefieldInfoResponseBody body) => NotBuilt();
    public void ResponseGuildBattlefieldUnOwnDiaPraise(GuildBattlefieldUnOwnDiaPraiseResponseBody body) => NotBuilt();
    public void ResponseTeamBattlefieldAbandon(TeamBattlefieldAbandonResponseBody body) => NotBuilt();
    public void ResponseTeamBattlefieldEnter(TeamBattlefieldEnterResponseBody body) => NotBuilt();
    public void ResponseTeamBattlefieldEventVote(TeamBattlefieldEventVoteResponseBody body) => NotBuilt();
    public void ResponseTeamBattlefieldExit(TeamBattlefieldExitResponseBody body) => NotBuilt();
    public void ResponseTeamBattlefieldInfo(TeamBattlefieldInfoResponseBody body) => NotBuilt();
    public void SendArenaGoldPraise() => NotBuilt();
    public void SendArenaUnOwnDiaPraise() => NotBuilt();
    public void SendGuildBattlefieldEnter() => NotBuilt();
    public void SendGuildBattlefieldGoldPraise() => NotBuilt();
    public void SendGuildBattlefieldInfo() => NotBuiltWindow();
    public void SendGuildBattlefieldUnOwnDiaPraise() => NotBuilt();
    public void SendTeamBattlefieldEnter() => NotBuilt();
    public void SendTeamBattlefieldEventVote(int nTeamId) => NotBuilt();
    public void SendTeamBattlefieldInfo() => NotBuiltWindow();
}

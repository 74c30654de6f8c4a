namespace Zererizoz.Client;

// The two battlefields, and praise for the winners' statues.
public partial class GameUIController
{
    public void SendTeamBattlefieldInfo() => SendGenericCommand(new TeamBattlefieldInfoCommandBody());
    public void SendTeamBattlefieldEnter() => SendGenericCommand(new TeamBattlefieldEnterCommandBody());
    public void SendGuildBattlefieldInfo() => SendGenericCommand(new GuildBattlefieldInfoCommandBody());
    public void SendGuildBattlefieldEnter() => SendGenericCommand(new GuildBattlefieldEnterCommandBody());
    public void SendTeamBattlefieldEventVote(int teamId) => SendGenericCommand(new TeamBattlefieldEventVoteCommandBody { teamId = teamId });

    public void ResponseTeamBattlefieldInfo(TeamBattlefieldInfoResponseBody body) => Ui.UpdateTeamBattlefieldInfo(body);
    public void ResponseGuildBattlefieldInfo(GuildBattlefieldInfoResponseBody body) => Ui.UpdateGuildBattlefieldInfo(body);
    public void ResponseTeamBattlefieldEventVote() => Ui.ResponseTeamBattlefieldEventVote();

    // --- Praise ---

    public void SendArenaGoldPraise() => SendGenericCommand(new ArenaGoldPraiseCommandBody());
    public void SendArenaUnOwnDiaPraise() => SendGenericCommand(new ArenaUnOwnDiaPraiseCommandBody());
    public void SendGuildBattlefieldGoldPraise() => SendGenericCommand(new GuildBattlefieldGoldPraiseCommandBody());
    public void SendGuildBattlefieldUnOwnDiaPraise() => SendGenericCommand(new GuildBattlefieldUnOwnDiaPraiseCommandBody());

    public void ResponseArenaGoldPraise(ArenaGoldPraiseResponseBody body)
    {
        (Hero.Gold, Hero.OwnGold, Hero.PossiblePraise) = (body.gold, body.ownGold, false);
        TakePraise(body);
    }

    public void ResponseArenaUnOwnDiaPraise(ArenaUnOwnDiaPraiseResponseBody body)
    {
        Hero.SetDia(body.dia);
        Hero.PossiblePraise = false;
        TakePraise(body);
    }

    public void ResponseGuildBattlefieldGoldPraise(GuildBattlefieldGoldPraiseResponseBody body)
    {
        (Hero.Gold, Hero.OwnGold, Hero.PossibleGuildBattlefieldStatuePraise) = (body.gold, body.ownGold, false);
        TakePraise(body);
    }

    public void ResponseGuildBattlefieldUnOwnDiaPraise(GuildBattlefieldUnOwnDiaPraiseResponseBody body)
    {
        Hero.SetDia(body.dia);
        Hero.PossibleGuildBattlefieldStatuePraise = false;
        TakePraise(body);
    }

    void TakePraise(Body reply)
    {
        var (pay, totalLevel) = (BattlePay.Of(reply), Hero.TotalLevel);
        Ui.SaveCurrentBattlePower();
        pay.Apply();
        UpdateMyInfo(totalLevel);
        Ui.UpdatePraise(pay.RewardExp, pay.RewardFamePoint);
        Ui.MenuMarks.UpdateTrainingNotice();
    }
}

sealed class ArenaGoldPraiseHandler(GameUIController ui) : ReplyHandler<ArenaGoldPraiseResponseBody>(ui.ResponseArenaGoldPraise);
sealed class ArenaUnOwnDiaPraiseHandler(GameUIController ui) : ReplyHandler<ArenaUnOwnDiaPraiseResponseBody>(ui.ResponseArenaUnOwnDiaPraise);
sealed class GuildBattlefieldGoldPraiseHandler(GameUIController ui)
    : ReplyHandler<GuildBattlefieldGoldPraiseResponseBody>(ui.ResponseGuildBattlefieldGoldPraise);

sealed class GuildBattlefieldUnOwnDiaPraiseHandler(GameUIController ui)
    : ReplyHandler<GuildBattlefieldUnOwnDiaPraiseResponseBody>(ui.ResponseGuildBattlefieldUnOwnDiaPraise);

sealed class TeamBattlefieldInfoHandler(GameUIController ui) : ReplyHandler<TeamBattlefieldInfoResponseBody>(ui.ResponseTeamBattlefieldInfo);
sealed class GuildBattlefieldInfoHandler(GameUIController ui) : ReplyHandler<GuildBattlefieldInfoResponseBody>(ui.ResponseGuildBattlefieldInfo);
sealed class TeamBattlefieldEventVoteHandler(GameUIController ui) : ReplyHandler<TeamBattlefieldEventVoteResponseBody>(ui.ResponseTeamBattlefieldEventVote);

namespace Zererizoz.Client;

// The five boards, and cheers for those who stand on them.
public partial class GameUIController
{
    public void SendBattlePowerRankings() => SendGenericCommand(new BattlePowerRankingsCommandBody());
    public void SendLevelRankings() => SendGenericCommand(new LevelRankingsCommandBody());
    public void SendGoldRankings() => SendGenericCommand(new GoldRankingsCommandBody());
    public void SendFieldOfHonorRankings() => SendGenericCommand(new FieldOfHonorRankingsCommandBody());
    public void SendAbyssTowerRankings() => SendGenericCommand(new AbyssTowerRankingsCommandBody());

    public void ResponseBattlePowerRankings(BattlePowerRankingsResponseBody body) => Ui.UpdateBattlePowerRankings(body);
    public void ResponseLevelRankings(LevelRankingsResponseBody body) => Ui.UpdateLevelRankings(body);
    public void ResponseGoldRankings(GoldRankingsResponseBody body) => Ui.UpdateGoldRankings(body);
    public void ResponseFieldOfHonorRankings(FieldOfHonorRankingsResponseBody body) => Ui.UpdateFieldOfHonorRankings(body);
    public void ResponseAbyssTowerRankings(AbyssTowerRankingsResponseBody body) => Ui.UpdateAbyssTowerRankings(body);

    // --- Cheers ---

    sealed record Cheered(int HeroId);

    public void SendCheer(int accountHeroId) => SendGenericCommand(new SendCheerCommandBody { accountHeroId = accountHeroId }, new Cheered(accountHeroId));

    /// <summary>The ladder knows its heroes by their places.</summary>
    public void SendFieldOfHonorRankingCheer(int ranking, int accountHeroId) =>
        SendGenericCommand(new SendFieldOfHonorRankingCheerCommandBody { targetRanking = ranking }, new Cheered(accountHeroId));

    public void ResponseCheer(SendCheerResponseBody body) => CountCheer(body.date, body.accountHero, body.tagetAccountHeroReceivedCheerCount);

    public void ResponseSendFieldOfHonorRankingCheer(SendFieldOfHonorRankingCheerResponseBody body) =>
        CountCheer(body.date, body.accountHero, body.tagetAccountHeroReceivedCheerCount);

    void CountCheer(DateTime date, PDAccountHero own, int received)
    {
        int rankerId = Request<Cheered>().HeroId;
        Ui.SaveCurrentBattlePower();
        UpdateAccountHero(own);
        if (Ui.DayChange.Hear(date)) Hero.AddCheerHero(date, rankerId);
        Ui.UpdateCheer(rankerId, received);
    }

    public void SendAccountHeroCheerCount(int accountHeroId) => SendGenericCommand(new AccountHeroCheerCountCommandBody { accountHeroId = accountHeroId });

    public void ResponseAccountHeroCheerCount(AccountHeroCheerCountResponseBody body) =>
        Ui.UpdateAccountHeroCheerCount(Request<AccountHeroCheerCountCommandBody>().accountHeroId, body.receivedCheerCount);
}

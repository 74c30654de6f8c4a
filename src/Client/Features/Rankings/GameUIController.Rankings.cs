namespace Zererizoz.Client;

// The five boards, and cheers for those who stand on them.
public partial class GameUIController
{
    public void SendBattlePowerRankings() => SendGenericCommand(new BattlePowerRankingsCommandBody());
    public void SendLevelRankings() => SendGenericCommand(new LevelRankingsCommandBody());
    public void SendGoldRankings() => SendGenericCommand(new GoldRankingsCommandBody());
    public void SendFieldOfHonorRankings() => SendGenericCommand(new FieldOfHonorRankingsCommandBody());
    public void SendAbyssTowerRankings() => SendGenericCommand(new AbyssTowerRankingsCommandBody());

    public void ResponseBattlePowerRankings(BattlePowerRankingsResponseBody body) => _view.UpdateBattlePowerRankings(body);
    public void ResponseLevelRankings(LevelRankingsResponseBody body) => _view.UpdateLevelRankings(body);
    public void ResponseGoldRankings(GoldRankingsResponseBody body) => _view.UpdateGoldRankings(body);
    public void ResponseFieldOfHonorRankings(FieldOfHonorRankingsResponseBody body) => _view.UpdateFieldOfHonorRankings(body);
    public void ResponseAbyssTowerRankings(AbyssTowerRankingsResponseBody body) => _view.UpdateAbyssTowerRankings(body);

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
        _view.SaveCurrentBattlePower();
        UpdateAccountHero(own);
        if (_view.DayChange.Hear(date)) Hero.AddCheerHero(date, rankerId);
        _view.UpdateCheer(rankerId, received);
    }

    public void SendAccountHeroCheerCount(int accountHeroId) => SendGenericCommand(new AccountHeroCheerCountCommandBody { accountHeroId = accountHeroId });

    public void ResponseAccountHeroCheerCount(AccountHeroCheerCountResponseBody body) =>
        _view.UpdateAccountHeroCheerCount(Request<AccountHeroCheerCountCommandBody>().accountHeroId, body.receivedCheerCount);
}

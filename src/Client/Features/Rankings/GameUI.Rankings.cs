namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupRankingControl> RankingWindow = new("gui_ranking", "PanelPopupRanking", Popup.RankingBattlePower);

    public void OpenRankingPopup() => Open(RankingWindow, window =>
    {
        window.SendBattlePowerRankingEvent.On(this, Requests.SendBattlePowerRankings);
        window.SendLevelRankingEvent.On(this, Requests.SendLevelRankings);
        window.SendGoldRankingEvent.On(this, Requests.SendGoldRankings);
        window.SendFieldOfHonorRankingEvent.On(this, Requests.SendFieldOfHonorRankings);
        window.SendAbyssTowerRankingEvent.On(this, Requests.SendAbyssTowerRankings);
        window.SendCheerEvent.On(this, Requests.SendCheer);
        window.SendFieldOfHonorCheerEvent.On(this, Requests.SendFieldOfHonorRankingCheer);
        window.SendAccountHeroCheerCountEvent.On(this, Requests.SendAccountHeroCheerCount);
        window.InquiryRankerEvent.On(this, InquiryCharacter);
        window.EntryAction();
    });

    public void GoFieldOfHonorRanking()
    {
        OnCloseTrainingPopup();
        OpenRankingPopup();
        WhenOpen(RankingWindow, window => window.DirectGoFieldOfHonorRanking());
    }

    public void UpdateBattlePowerRankings(BattlePowerRankingsResponseBody response) =>
        ShowBoard(RankingBoard.BattlePower, response.battlePowerRankings, row => row.battlePower, response.rankingEquippedGear);

    public void UpdateLevelRankings(LevelRankingsResponseBody response) =>
        ShowBoard(RankingBoard.Level, response.levelRankings, row => row.level, response.rankingEquippedGear);

    public void UpdateGoldRankings(GoldRankingsResponseBody response) =>
        ShowBoard(RankingBoard.Gold, response.goldRankings, row => row.gold, response.rankingEquippedGear);

    public void UpdateFieldOfHonorRankings(FieldOfHonorRankingsResponseBody response) =>
        ShowBoard(RankingBoard.FieldOfHonor, response.fieldOfHonorRankings, row => row.battlePower, response.rankingEquippedGears);

    public void UpdateAbyssTowerRankings(AbyssTowerRankingsResponseBody response) =>
        ShowBoard(RankingBoard.AbyssTower, response.abyssTowerRankings, row => row.floor, response.rankingEquippedGear);

    void ShowBoard<T>(RankingBoard board, T[] rows, Func<T, long> value, PDRankingEquippedGear[] gear) where T : PDRanking => WhenOpen(RankingWindow, window =>
    {
        var worn = gear.ToLookup(piece => piece.accountHeroId);
        window.ShowBoard(board, rows.Select(row => new RankingInfo(row, value(row), worn[row.accountHeroId])));
    });

    public void UpdateCheer(int accountHeroId, int cheerCount) => WhenOpen(RankingWindow, window => window.UpdateCheer(accountHeroId, cheerCount));

    public void UpdateAccountHeroCheerCount(int accountHeroId, int cheerCount) =>
        WhenOpen(RankingWindow, window => window.UpdateAccountHeroCheerCount(accountHeroId, cheerCount));
}

namespace Zererizoz.Client;

// The daily page: the experience and the gold dungeon, each at the difficulty of the hero's tradition.
public sealed partial class PopupDungeonControl
{
    sealed record Daily(string Card, string CardKey, string TitleKey, int PictureId, string Scene, int RequiredMainQuestId, int PlayCount, int EnterCount);

    public readonly Signal ExpDungeonInfoEvent = new(), GoldDungeonInfoEvent = new();

    readonly WindowPart<DungeonSheet> dailySheet = new(Bundle, "PopupDaily");

    /// <summary>Asks for what the daily sheet shows.</summary>
    Signal dailyInfo;

    static ExpDungeon ExpData => Config.ExpDungeonList[0];
    static GoldDungeon GoldData => Config.GoldDungeonList[0];

    static Daily Exp =>
        new("CardExp", "A07_BTN_044", "A07_NAME_030", 100, ExpData.SceneName, ExpData.RequiredMainQuestId, ExpData.PlayCount, ExpData.EnterCount);
    static Daily Gold =>
        new("CardGold", "A07_BTN_045", "A07_NAME_031", 101, GoldData.SceneName, GoldData.RequiredMainQuestId, GoldData.PlayCount, GoldData.EnterCount);

    void ShowDailyCards(PagedView shelf) => shelf.Show([Exp, Gold], (DungeonCard card, Daily daily) =>
    {
        var face = new DungeonCard.Face(Say(daily.CardKey), Picture($"dungeon_{daily.PictureId}"), daily.RequiredMainQuestId,
            Say("A07_TXT_130", daily.PlayCount, daily.EnterCount), IsUsedUp: daily.PlayCount >= daily.EnterCount);
        card.Name = daily.Card;
        var info = daily == Exp ? ExpDungeonInfoEvent : GoldDungeonInfoEvent;
        card.Show(face, () => (dailyInfo = info).Raise());
    });

    public void UpdateExpDungeonInfo(ExpDungeonInfoResponseBody body)
    {
        if (body.abnormalPlayRewarded) Ui.Tell("A07_TXT_116");
        if (!dailySheet.IsAwaited) return;
        var sheet = OpenDailyDungeonPopup(Exp, body.playCount);
        var difficulty = ExpData.ExpDungeonDifficultyList.Find(row => row.Tradition == Hero.Tradition);
        sheet.ShowDifficulty(difficulty?.RecommandPower ?? 0, difficulty?.ExpDungeonAvailableRewardList ?? []);
        sheet.ShowBestTimes(Of(body.bestRecords), Of(body.myBestRecords)?.Seconds);

        static DungeonSheet.BestTime Of(PDExpDungeonBestRecord[] records) =>
            Array.Find(records, record => record.tradition == Hero.Tradition) is { } best ? new(best.name, best.bestPlayTime) : null;
    }

    public void UpdateGoldDungeonInfo(GoldDungeonInfoResponseBody body)
    {
        if (!dailySheet.IsAwaited) return;
        var sheet = OpenDailyDungeonPopup(Gold, body.playCount);
        var difficulty = GoldData.GoldDungeonDifficultyList.Find(row => row.Tradition == Hero.Tradition);
        sheet.ShowDifficulty(difficulty?.RecommandPower ?? 0, difficulty?.GoldDungeonAvailableRewardList ?? []);
        sheet.ShowBestTimes(Of(body.bestRecords), Of(body.myBestRecords)?.Seconds);

        static DungeonSheet.BestTime Of(PDGoldDungeonBestRecord[] records) =>
            Array.Find(records, record => record.tradition == Hero.Tradition) is { } best ? new(best.name, best.bestPlayTime) : null;
    }

    /// <param name="playCount">as the server has just told it.</param>
    DungeonSheet OpenDailyDungeonPopup(Daily daily, int playCount)
    {
        var sheet = dailySheet.Show(dialogs);
        sheet.ShowDungeon(Say(daily.TitleKey), Picture($"dungeon_popup_{daily.PictureId}"));
        sheet.ShowEntries(playCount, daily.EnterCount);
        sheet.Enter.Does(() =>
        {
            if (playCount < daily.EnterCount) Ui.GoInto(daily.Scene);
            else Ui.Tell("A07_TXT_017");
        });
        return sheet;
    }
}

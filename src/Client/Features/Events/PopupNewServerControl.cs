using static Zererizoz.Client.CellFills;

namespace Zererizoz.Client;

/// <summary>The five races of a new server. Replies are kept by their event, and the page in view is drawn from what is known.</summary>
public sealed partial class PopupNewServerControl : Behaviour
{
    public const int Levels = 0, Cashback = 4;

    static readonly (string Title, string Rank, string Require)[] Keys =
    [
        ("A34_TXT_001", "A34_TXT_002", "A34_TXT_003"), ("A34_TXT_005", "A34_TXT_006", "A34_TXT_007"), ("A34_TXT_009", "A34_TXT_010", "A34_TXT_011"),
        ("A34_TXT_013", "A34_TXT_014", "A34_TXT_015"), ("A34_TXT_017", "A34_TXT_006", ""),
    ];

    [Child("PopupBackground/Toggles")] Tabs tabs;
    [Child("PopupBackground/StepsPage")] EventStepsPage page;
    [Child("PopupBackground/Places")] SceneObject places;
    [Child("PopupBackground/Places/Rows")] Rows placeRows;

    /// <summary>Who holds a place of an event.</summary>
    readonly Dictionary<(int Event, int Place), string> holders = [];
    readonly Dictionary<int, int> givenForLevels = [];
    readonly HashSet<int> finals = [];
    (Action Info, Action<int> Claim)[] requests;

    static RankingEvent Race(int number) => number switch { 1 => Config.BossSlayerEvent, 2 => Config.ChargeMasterEvent, _ => Config.ConsumeMasterEvent };

    public void Init(GameUIController server)
    {
        requests =
        [
            (server.SendLevelUpMasterEventInfo, server.SendLevelUpMasterEventEntryRewardReceive),
            (server.SendBossSlayerEventInfo, server.SendBossSlayerEventRewardReceive),
            (server.SendChargeMasterEventInfo, server.SendChargeMasterEventRewardReceive),
            (server.SendConsumeMasterEventInfo, server.SendConsumeMasterEventRewardReceive),
            (server.SendSuperCashbackEventInfo, server.SendSuperCashbackEventRewardReceive),
        ];
        tabs.Changed.On(this, _ =>
        {
            Refresh();
            page.Steps.ScrollToTop();
        });
        ShowRunning();
        Ui.DayChange.Begun.On(this, ShowRunning);
    }

    /// <summary>Races begin and end at midnight. The one in view stays as long as it runs.</summary>
    void ShowRunning()
    {
        string[] names = [.. Enumerable.Range(0, requests.Length).Select(NameWhileShown)];
        tabs.Label(names.Select(name => name ?? ""));
        foreach (var (number, name) in names.Index()) tabs[number].Object.Active = name != null;
        if (names.ElementAtOrDefault(tabs.Current) != null) tabs.Show(tabs.Current);
        else if (Array.FindIndex(names, name => name != null) is var first and >= 0) tabs.Show(first);
        else
        {
            places.Active = false;
            page.Show("img_banner_race", Say("A34_NAME_001"), Say("A34_TXT_025"), "", "", []);
        }
    }

    static string NameWhileShown(int number) => number switch
    {
        Levels => Config.LevelUpMasterEvent is { } levels && levels.StartTime <= ServerNow && ServerNow <= levels.RewardEndTime ? levels.Name : null,
        Cashback => Config.SuperCashbackEvent is { IsOn: true } ? Config.SuperCashbackEvent.Name : null,
        _ => Race(number) is { } race && race.StartTime <= ServerNow && ServerNow <= race.RewardEndTime ? race.Name : null,
    };

    void Refresh()
    {
        Draw();
        requests[tabs.Current].Info();
    }

    public void SetToggleMark(int toggleIndex)
    {
        if (toggleIndex == tabs.Current) Refresh();
        else Draw();
    }

    void Draw()
    {
        int number = tabs.Current;
        if (number < 0) return;
        places.Active = number == Cashback;
        string picture = $"img_banner_race{(number == Cashback ? "_dia" : "")}", title = Say(Keys[number].Title);
        if (number == Levels && Config.LevelUpMasterEvent is var levels)
            page.Show(picture, title, Periods(levels.StartTime, levels.EndTime, levels.RewardStartTime, levels.RewardEndTime), levels.Description, "",
                LevelSteps());
        else if (number == Cashback)
        {
            page.Show(picture, title, Say("A34_TXT_028"), Config.SuperCashbackEvent.Description, "", [OwnCashback()]);
            placeRows.Show<SceneObject, SuperCashbackEventRanking>(Config.SuperCashbackEvent.SuperCashbackEventRankingList, ShowPlace);
        }
        else if (Race(number) is var race)
            page.Show(picture, title, Periods(race.StartTime, race.EndTime, race.RewardStartTime, race.RewardEndTime), race.Description,
                race.MyRanking > 0 ? Say("A34_TXT_029", race.MyRanking) : "", RankSteps(number, race));

        for (int other = 1; other < Cashback; other++)
            tabs.SetNotice(other, Race(other) is { } ranked && ranked.RankingList.Exists(tier => tier.Ranking == ranked.MyRanking && !tier.IsRewarded));
        tabs.SetNotice(Cashback, Config.SuperCashbackEvent is { IsDue: true });
    }

    static string Periods(DateTime start, DateTime end, DateTime rewardStart, DateTime rewardEnd) =>
        $"{Say("A34_TXT_026")}  {start:yyyy-MM-dd HH:mm:ss} ~ {end:yyyy-MM-dd HH:mm:ss}\n"
        + $"{Say("A34_TXT_027")}  {rewardStart:yyyy-MM-dd HH:mm:ss} ~ {rewardEnd:yyyy-MM-dd HH:mm:ss}";

    EventStep Step(string title, string note, IEnumerable<CellFill> things, bool isOpen, bool isRewarded, int claimed) =>
        new(title, note, things, isRewarded ? StepState.Received : isOpen ? StepState.Claimable : StepState.Barred, () => Claim(claimed))
            { ButtonKey = "A34_BTN_002", ReceivedKey = "A34_TXT_012" };

    IEnumerable<EventStep> LevelSteps() =>
        from entry in Config.LevelUpMasterEvent.LevelUpMasterEventEntryList
        orderby entry.EntryId
        select Step(Say(Keys[Levels].Require, entry.RequiredHeroLevel),
            Say(Keys[Levels].Rank, $"{entry.LimitCount - givenForLevels.GetValueOrDefault(entry.EntryId):n0}"),
            Items(entry.RewardList.Take(4)), entry.LimitCount >= 1 && Hero.TotalLevel > entry.RequiredHeroLevel, entry.IsRewarded, entry.EntryId);

    IEnumerable<EventStep> RankSteps(int number, RankingEvent race) =>
        from tier in race.RankingList
        orderby tier.Ranking
        let done = number switch { 1 => Hero.BossMonsterKillCount, 2 => Hero.TotalPurchasedDia, _ => Hero.TotalConsumedDia }
        let isOwn = tier.Ranking == race.MyRanking && (finals.Contains(number) || done > tier.Minimum)
        select Step(Place(number, tier.Ranking), Say(Keys[number].Require, tier.Minimum), Items(tier.RewardList.Take(4)),
            isOwn && race.RewardStartTime <= ServerNow && ServerNow <= race.RewardEndTime, tier.IsRewarded, tier.Ranking);

    string Place(int number, int place) => $"{Say(Keys[number].Rank, place)}  {holders.GetValueOrDefault((number, place))}";

    /// <summary>What the hero has earned yesterday.</summary>
    EventStep OwnCashback()
    {
        var day = finals.Contains(Cashback) ? Config.SuperCashbackEvent.ClaimEntry : null;
        var (place, bonus) = (day?.MyRanking ?? 0, day?.CashbackBonusUnOwnDia ?? 0);
        return Step(Say("A34_TXT_022"), $"{bonus:n0}", [Amount(Money.Dia, bonus)], place > 0, day?.IsRewarded == true, place);
    }

    void ShowPlace(SceneObject row, SuperCashbackEventRanking place)
    {
        row.Need<Text>("Line/Rank").Content = Say(Keys[Cashback].Rank, place.Ranking);
        row.Need<Text>("Line/Rate").Content = Say("A34_TXT_021", place.CashbackRate);
        row.Need<Text>("Line/Name").Content = holders.GetValueOrDefault((Cashback, place.Ranking)) ?? "";
    }

    void Claim(int entryId) => requests[tabs.Current].Claim(entryId);

    // --- Replies ---

    public void EndClaim()
    {
        if (tabs.Current >= 0) Refresh();
    }

    public void ReceiveLevelUpMasterEventInfo(LevelUpMasterEventInfoResponseBody body)
    {
        foreach (var row in body.rewardLogCounts) givenForLevels[row.entryId] = row.rewardLogCount;
        Draw();
    }

    /// <summary>Names are shown only when the ranking is final.</summary>
    public void ReceiveRanking(int number, bool isFinal, IEnumerable<(int Place, string Name)> rankings)
    {
        if (!isFinal) return;
        finals.Add(number);
        foreach (var (place, name) in rankings) holders[(number, place)] = name;
        Draw();
    }

    public void ReceiveSuperCashbackEventInfo(SuperCashbackEventInfoResponseBody body)
    {
        if (body.lastEntryId == 0) return;
        if (body.isLastRankingFinal) finals.Add(Cashback);
        foreach (var row in body.entryId == 0 ? [] : body.rankings) holders[(Cashback, row.ranking)] = row.name;
        Draw();
    }
}

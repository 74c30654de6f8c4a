namespace Zererizoz.Client;

/// <summary>One of the seven modes that open at times of the day, as its card and the enter popup show it.</summary>
/// <param name="Card">the name of its card.</param>
/// <param name="Ask">has the server tell how it stands there.</param>
public sealed record TimedContent(string Card, FlightMission Mission, int StartDelayTime, Action Ask)
{
    public required string CardKey { get; init; }
    public required string TitleKey { get; init; }
    public required string ScheduleKey { get; init; }
    public required int CardPicture { get; init; }
    public required int PopupPicture { get; init; }
    public required int RecommendPower { get; init; }
    public required IEnumerable<AvailableReward> Rewards { get; init; }

    /// <summary>What its countdown counts.</summary>
    public string ClockKey { get; init; } = "A10_TXT_021";

    /// <summary>Null for a card that doesn't tell today's plays.</summary>
    public string PlaysKey { get; init; }
    public int MostPlays { get; init; }
}

/// <summary>What the server has told of a timed mode.</summary>
/// <param name="Most">null where nothing is counted: the label then stands alone.</param>
/// <param name="Best">null where there is no record; likewise the hero's own.</param>
public sealed record TimedStanding(string LabelKey, int Count, int? Most, BestResult Best, int? Own);

public sealed record BestResult(string Name, int Value);

// The cards of the timed modes, and the popup from which they are entered.
public sealed partial class PopupTrainingControl
{
    const string TodaysEntries = "A10_TXT_042", HeroesInside = "A10_TXT_113", IsClosed = "A10_TXT_033", IsCrowded = "A10_TXT_116";

    readonly WindowPart<EnterPopup> m_trnfPopup_Enter = new(Bundle, "EnterPopup");

    static IEnumerable<AvailableReward> ForHero(List<TraditionReward> rewards) =>
        rewards.Where(reward => reward.Tradition == Hero.Tradition && reward.IsAdvanced == Hero.IsAdvanced);

    TimedContent Tomb => new("DararTomb", Config.DararTomb, Config.DararTomb.StartDelayTime, DararTombInfoEvent.Raise)
    {
        CardKey = Hero.IsAdvanced ? "A10_BTN_052" : "A10_BTN_012", TitleKey = Hero.IsAdvanced ? "A10_BTN_052" : "A10_NAME_003", ScheduleKey = "A10_TXT_177",
        CardPicture = 2, PopupPicture = 6, Rewards = ForHero(Config.DararTomb.DararTombAvailableRewardList),
        RecommendPower = Config.DararTomb.DararTombDifficultyList.Find(row => row.Tradition == Hero.Tradition)?.RecommendPower ?? 0,
        PlaysKey = "A10_TXT_162", MostPlays = Config.DararTomb.EnterCount + (Hero.MyVIPLevel?.AdditionalTombEnterCount ?? 0),
    };

    TimedContent Annihilation =>
        new("BossAnnihilation", Config.BossAnnihilation, Config.BossAnnihilation.StartDelayTime, () => BossAnnihilationInfoEvent.Raise(false))
        {
            CardKey = "A10_BTN_013", TitleKey = "A10_NAME_004", ScheduleKey = "A10_TXT_178", ClockKey = "A10_TXT_025",
            CardPicture = 3, PopupPicture = 5, Rewards = Config.BossAnnihilation.BossAnnihilationAvailableRewardList.Where(reward => reward.Tradition == 0),
            RecommendPower = Config.BossAnnihilation.BossAnnihilationDifficultyList.Find(row => row.Tradition == 0)?.RecommendPower ?? 0,
            PlaysKey = "A10_TXT_163", MostPlays = Config.BossAnnihilation.MaxPlayCount,
        };

    TimedContent Ship => new("TradeShip", Config.TradeShip, Config.TradeShip.StartDelayTime, TradeShipInfoEvent.Raise)
    {
        CardKey = Hero.IsAdvanced ? "A10_BTN_053" : "A10_BTN_011", TitleKey = Hero.IsAdvanced ? "A10_BTN_053" : "A10_NAME_002", ScheduleKey = "A10_TXT_179",
        CardPicture = 1, PopupPicture = 7, Rewards = ForHero(Config.TradeShip.TradeShipAvailableRewardList),
        RecommendPower = Config.TradeShip.TradeShipDifficultyList.Find(row => row.Tradition == Hero.Tradition)?.RecommendPower ?? 0,
        PlaysKey = "A10_TXT_162", MostPlays = Config.TradeShip.EnterCount + (Hero.MyVIPLevel?.AdditionalTradeShipEnterCount ?? 0),
    };

    TimedContent Arena => new("Arena", Config.Arena, Config.Arena.StartDelayTime, () => ArenaInfoEvent.Raise(false))
    {
        CardKey = "A10_BTN_014", TitleKey = "A10_NAME_005", ScheduleKey = "A10_TXT_180", CardPicture = 4, PopupPicture = 8,
        RecommendPower = Config.Arena.RecommendPower, Rewards = Config.Arena.ArenaAvailableRewardList,
        PlaysKey = "A10_TXT_163", MostPlays = Config.Arena.MaxPlayCount,
    };

    TimedContent Tournament =>
        new("TournamentArena", Config.TournamentArenaTrial, Config.TournamentArenaTrial.StartDelayTime, () => TournamentArenaTrialInfoEvent.Raise(false))
        {
            CardKey = "A10_NAME_019", TitleKey = "A10_NAME_019", ScheduleKey = "A10_TXT_203", CardPicture = 8, PopupPicture = 12,
            RecommendPower = Config.TournamentArenaTrial.RecommendPower, Rewards = Config.TournamentArenaTrial.TournamentArenaTrialAvailableRewardList,
            PlaysKey = "A10_TXT_163", MostPlays = Config.TournamentArenaTrial.MaxPlayCount,
        };

    TimedContent TeamBattle =>
        new("TeamBattleField", Config.TeamBattlefield, Config.TeamBattlefield.StartDelayTime, () => TeamBattleFieldInfoEvent.Raise(false))
        {
            CardKey = "A10_TXT_190", TitleKey = "A10_NAME_016", ScheduleKey = "A10_TXT_193", CardPicture = 5, PopupPicture = 9,
            RecommendPower = Config.TeamBattlefield.RecommendPower, Rewards = Config.TeamBattlefield.TeamBattlefieldAvailableRewardList,
        };

    TimedContent GuildBattle =>
        new("GuildBattleField", Config.GuildBattlefield, Config.GuildBattlefield.StartDelayTime, () => GuildBattleFieldInfoEvent.Raise(false))
        {
            CardKey = "A10_TXT_192", TitleKey = "A10_NAME_018", ScheduleKey = "A10_TXT_195", CardPicture = 7, PopupPicture = 11,
            RecommendPower = Config.GuildBattlefield.RecommendPower, Rewards = Config.GuildBattlefield.GuildBattlefieldAvailableRewardList,
        };

    static void ShowCards(PagedView shelf, params TimedContent[] contents) =>
        shelf.Show(contents, (EntryCard card, TimedContent content) => card.Show(content));

    // --- The server's answers ---

    /// <param name="refusal">asked at the press: the key of what keeps the hero out, or null.</param>
    void OpenEnterPopup(TimedContent content, TimedStanding standing, Func<string> refusal, Action enter) =>
        m_trnfPopup_Enter.Show(m_trnfPopup).Show(content, standing, () =>
        {
            if (refusal() is { } key) Ui.Tell(key);
            else enter();
        });

    /// <summary>Records of other traditions aren't shown.</summary>
    static BestResult OfOwnTradition(int? tradition, string name, int? value) => tradition == Hero.Tradition ? new(name, value.Value) : null;

    public void UpdateDararTombInfo(DararTombInfoResponseBody body) => ShowCounted(Tomb, body.playCount, body.abnormalPlayRewarded, DararTombEnterEvent,
        OfOwnTradition(body.bestRecord?.tradition, body.bestRecord?.name, body.bestRecord?.point),
        OfOwnTradition(body.myBestRecord?.tradition, Hero.Name, body.myBestRecord?.point));

    public void UpdateTradeShipInfo(TradeShipInfoResponseBody body) => ShowCounted(Ship, body.playCount, body.abnormalPlayRewarded, TradeShipEnterEvent,
        OfOwnTradition(body.bestRecord?.tradition, body.bestRecord?.name, body.bestRecord?.point),
        OfOwnTradition(body.myBestRecord?.tradition, Hero.Name, body.myBestRecord?.point));

    void ShowCounted(TimedContent content, int playCount, bool wasMadeUpFor, Signal enter, BestResult best, BestResult own)
    {
        OpenEnterPopup(content, new(TodaysEntries, playCount, content.MostPlays, best, own?.Value),
            () => playCount >= content.MostPlays ? "A10_TXT_034" : content.Mission.IsEnterAdmitted ? null : IsClosed, enter.Raise);
        if (wasMadeUpFor) Ui.Tell("A07_TXT_116");
    }

    public void UpdateBossAnnihilationInfo(BossAnnihilationInfoResponseBody body)
    {
        var hunt = Config.BossAnnihilation;
        var best = OfOwnTradition(body.bestRecord?.tradition, body.bestRecord?.name, body.bestRecord?.damage);
        var own = OfOwnTradition(body.myBestRecord?.tradition, Hero.Name, body.myBestRecord?.damage);
        OpenEnterPopup(Annihilation, new(HeroesInside, body.memberCount, hunt.MaxMemberCount, best, own?.Value),
            () => body.memberCount >= hunt.MaxMemberCount ? IsCrowded : !hunt.IsEnterAdmitted ? IsClosed : hunt.isFinished ? "A10_TXT_151" : null,
            BossAnnihilationEnterEvent.Raise);
    }
}

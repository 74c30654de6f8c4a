using System.Text.RegularExpressions;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>Midnight comes to the game and to the realm at slightly different times, once to each, and to all that counts by the day.</summary>
public sealed partial class MidnightTests
{
    const string Dungeons = "PanelPopupDungeon/PopupBackground/Displays/", Draws = "PanelPopupGachaShop/PopupBackground/Displays/NewGacha_Display2/";

    /// <param name="Open">leads to a page.</param>
    /// <param name="Morning">what stands there only on the new day.</param>
    /// <param name="Button">leads on, once the page has its replies.</param>
    sealed record Page(string Name, Action Open, Func<string> Morning, string Button = null);

    static readonly Page[] Pages =
    [
        new("cheers", () => Ui.OpenRankingPopup(), () => Say("A12_TXT_007", 0, 10)),
        new("daily exchange", () => Ui.OpenDailyExchangeMarketPopup(), () => Say("A21_TXT_032", Config.DailyExchangeProductList[0].LeftToday)),
        new("magic powder", () => Ui.OpenDailyExchangeShopPopup(1),
            () => Say("A21_TXT_055", Config.MagicPowderExchangeProductList.First(product => product.Division == 4).LimitCount)),
        new("draw points", () => Ui.OpenGachaMarketPopup(2), () => Say("A21_TXT_055", Config.PickPointExchangeProductList[0].LimitCount),
            $"{Draws}Pets/ButtonExchange"),
        new("story sheet", () => Ui.OpenDungeonPopup(0), () => Say("A07_BTN_035"), $"{Dungeons}Display0/Dungeon/Scroll View/List/Grid0/Card1"),
        new("daily sheet", () => Ui.OpenDungeonPopup(1), () => Say("A07_TXT_130", 0, Config.ExpDungeonList[0].EnterCount),
            $"{Dungeons}Display1/Scroll View/List/Grid0/CardExp"),
        new("party dungeons", () => Ui.OpenDungeonPopup(2), () => Say("A07_TXT_080", 0, Config.FallenCity.MostPlays)),
        new("coral island", () => Ui.OpenTrainingPopup(1), () => Say("A10_TXT_013")),
        new("timed modes", () => Ui.OpenTrainingPopup(2), () => Say("A10_TXT_162", 0, Config.DararTomb.MostPlays)),
        new("tomb", () => Ui.OpenTrainingPopup(2), () => Say("A10_TXT_043", 0, Config.DararTomb.MostPlays), PlayedTraining.CardOf(Venture.Tomb)),
        new("mine", () => Ui.OpenTrainingPopup(3), () => Dye.RedOrWhite(false, $"{Config.RedevevMine.MiningCount}")),
        new("field of honor", () => Ui.OpenTrainingPopup(4), () => Say("A09_TXT_005", 0, Config.FOH.FreeChallengeCount)),
        new("tower", () => Ui.OpenTrainingPopup(5), () => Say("A09_TXT_053", 0, 1)),
        new("assignments", () => Ui.OpenAssignmentPopup(), () => Config.TaskEntryList.Find(AssignmentId.Tomb).Name),
        new("donations", () => Ui.OpenGuildPopup(PopupGuildControl.House), () => Say("A27_TXT_116", 0, Config.GuildDonationEntryList[0].DailyLimit)),
        new("guild shop", () => Ui.OpenGuildPopup(PopupGuildControl.Shop), () => Say("A27_TXT_163", 0, Config.GuildProductList[0].DailyChangeLimit)),
        new("statue", () => Ui.OpenStatuePopup(GameUI.StatueType.ARENA), () => Say("A32_TXT_008", 0, 1)),
        new("trophies", () => Ui.OpenAchievePopup(2), () => Say("A13_TXT_053", 0, Config.GameConfig.AchieveTrophyFreeEnchantCount)),
        new("honor trophies", () => Ui.OpenHonorPopup(), () => Say("A13_TXT_053", 0, Config.GameConfig.FameTrophyFreeEnchantCount),
            "PanelPopupHonor/PopupBackground/Toggles/Toggle1"),
        new("streak", () => Ui.OpenRewardsPopup(RewardTab.Streak), () => Say("A20_TXT_043", Own.ConLoginCount)),
        new("daily quest", () => Ui.GoToDailyQuest(), () => Say("A08_TXT_012", 1)),
        new("packages", () => Ui.OpenLuxuryMarketPopup(PopupLuxuryShopControl.Packages), () => Say("A21_TXT_116", 0, 1)),
    ];

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Every_window_that_is_open_shows_the_new_day(bool isGameFirst)
    {
        using var game = Veteran();
        game.ApplyTo(Hub.Open);
        List<string> faults = [];
        foreach (var page in Pages)
        {
            game.Change(hero => UseUp(game.Realm, hero));
            Read(page);
            ComeToEvening(game, isGameFirst);
            string[] evening = Texts();
            PassMidnight(game);
            game.Frame(20);
            string[] morning = Texts();
            Ui.CloseWindows();
            string[] anew = Read(page);
            string expected = page.Morning();
            if (Has(evening)) faults.Add($"{page.Name}: \"{expected}\" stood there in the evening");
            if (!Has(morning)) faults.Add($"{page.Name}: no \"{expected}\" among {string.Join(" | ", morning.Except(anew))}");
            if (!morning.SequenceEqual(anew)) faults.Add($"{page.Name}: opened anew, it says {string.Join(" | ", anew.Except(morning))}");
            Ui.CloseWindows();

            bool Has(string[] texts) => texts.Any(text => text.Contains(expected, StringComparison.Ordinal));
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults));

        string[] Read(Page page)
        {
            game.Ask(page.Open);
            if (page.Button != null) game.Ask(() => Press(page.Button));
            game.Frame(20); // long lists are drawn bit by bit
            return Texts();
        }
    }

    static void ComeToEvening(PlayedGame game, bool isGameFirst) =>
        game.Skip(game.Realm.Now.Date.AddDays(1).AddSeconds(-3) - game.Realm.Now.DateTime, isGameFirst);

    /// <summary>The clocks run on, and both have begun the day.</summary>
    static void PassMidnight(PlayedGame game)
    {
        game.Until(() => game.Realm.Now.TimeOfDay.TotalSeconds is > 0.5 and < 60);
        game.Ask();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void In_the_mine_the_hero_can_dig_again(bool isGameFirst)
    {
        using var game = Veteran((realm, hero) => realm.Today(hero)[Venture.Mine.Plays()] = realm.Data.Tables.redevevMine.miningCount);
        game.Visit(Venture.Mine);
        ComeToEvening(game, isGameFirst);
        Assert.Equal("0", DigsLeft());
        PassMidnight(game);
        Assert.Equal("30", DigsLeft());

        static string DigsLeft() => Ui.DungeonPanel.Lines.GetInChildren<InfoLine>()[0].Need<Text>("Value").Content;
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void At_the_choice_of_heroes_midnight_is_counted_once(bool isGameFirst)
    {
        using var game = Veteran();
        game.Restart(atChoice: () => game.Skip(TimeSpan.FromDays(1), isGameFirst));
        game.Seconds(61); // the game asks for the time
        var days = game.Saved.Of<LoginDays>();
        Assert.Equal((2, days.InARow, days.InAll), (days.InARow, Own.ConLoginCount, Own.AccLoginCount));
    }

    /// <summary>His computer sleeps with the game open.</summary>
    [Theory]
    [InlineData(1, 2)]
    [InlineData(2, 1)]
    public void A_streak_of_days_goes_on_over_one_night_alone(int nights, int streak)
    {
        using var game = Veteran();
        game.Skip(days: nights);
        Assert.Equal((streak, streak, 2), (game.Saved.Of<LoginDays>().InARow, Own.ConLoginCount, Own.AccLoginCount));
    }

    /// <summary>Whoever plays through the night in which the clocks change has played for minutes, not for an hour more or less.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_hour_that_only_the_clocks_know_isnt_played(bool isSpring)
    {
        var hour = TimeSpan.FromHours(1);
        var change = FrameClock.Start.UtcDateTime.Date.AddDays(1).AddHours(2);
        using var game = Veteran();
        game.Clock.Zone = ZoneWith(summerStarts: isSpring ? change : change.AddMonths(6), summerEnds: (isSpring ? change.AddMonths(6) : change) + hour);
        game.Restart();
        game.Skip(change.AddSeconds(-30) - game.Clock.GetUtcNow().UtcDateTime, isGameFirst: false);
        float before = Ui.GetPlayTime();
        game.Seconds(90);
        Assert.Equal(isSpring ? hour : default, game.Clock.GetLocalNow().Offset);
        Assert.InRange(Ui.GetPlayTime() - before, 80, 100);

        // The realm leaves an hour out when the day ends, and lets one come twice when he has gone.
        if (isSpring) game.Skip(days: 1);
        else game.Restart();
        Assert.Equal(game.Clock.GetLocalNow(), game.Realm.Now);

        TimeZoneInfo ZoneWith(DateTime summerStarts, DateTime summerEnds) => TimeZoneInfo.CreateCustomTimeZone("Test", default, null, null, null,
            [TimeZoneInfo.AdjustmentRule.CreateAdjustmentRule(DateTime.MinValue, DateTime.MaxValue.Date, hour, Yearly(summerStarts), Yearly(summerEnds))]);

        static TimeZoneInfo.TransitionTime Yearly(DateTime time) =>
            TimeZoneInfo.TransitionTime.CreateFixedDateRule(new DateTime(1, 1, 1) + time.TimeOfDay, time.Month, time.Day);
    }

    [Fact]
    public void A_reply_that_is_the_first_to_tell_of_the_new_day_counts_for_it()
    {
        using var game = Veteran();
        var tomorrow = Own.Date.AddDays(1);
        Requests.ResponseAbyssTowerSweep(new() { date = tomorrow, ownGold = Own.OwnGold, starEssense = Own.StarEssense, changedInventorySlots = [] });
        Ui.DayChange.Hear(tomorrow);
        Assert.Equal(1, Own.AbyssTowerSweepCount);
    }

    [Fact]
    public void Who_plays_on_hears_of_the_new_days_first_reward_after_ten_minutes()
    {
        const string Warning = "PanelWarning/Warnings/ButtonWarning5";
        using var game = Veteran((realm, hero) => realm.Today(hero)["SecondsPlayed"] = 2_500);
        ComeToEvening(game, isGameFirst: false);
        PassMidnight(game);
        Assert.False(IsShown(Warning));
        game.Skip(minutes: 10);
        Engine.Clock.Scale = 100;
        game.Until(() => IsShown(Warning), seconds: 7);
    }

    [Fact]
    public void Days_in_a_row_with_a_purchase_are_marked_only_on_a_day_with_one()
    {
        using var game = Veteran();
        (Own.LastChargeTime, Own.ContinuationChargeDayCount) = (Own.Date, 1);
        Ui.RewardMarks.CheckEventNotice();
        Assert.True(IsMarked());
        game.Skip(days: 1);
        Assert.False(IsMarked());

        static bool IsMarked() => Ui.RewardMarks.WaitingRewards[RewardMarks.RewardTrack.Charges];
    }

    /// <summary>All that the open windows say, but for the time.</summary>
    static string[] Texts() =>
    [
        .. from window in Ui.MainCanvas.Children
           where window.Active && window.Name.StartsWith("PanelPopup", StringComparison.Ordinal)
           from text in window.GetInChildren<Text>()
           where !Time().IsMatch(text.Content)
           select text.Content,
    ];

    [GeneratedRegex(@"\d\d.*\d\d")]
    private static partial Regex Time();

    /// <summary>The hero has done all that a day allows.</summary>
    static void UseUp(Realm realm, Hero hero)
    {
        var (today, tables) = (realm.Today(hero), realm.Data.Tables);
        foreach (var mode in Enum.GetValues<Venture>()) today[mode.Plays()] = 5;
        today[Venture.Mine.Plays()] = tables.redevevMine.miningCount;
        foreach (var ranker in realm.Everybody().Take(10)) today["Cheered", ranker.Id] = 1;
        foreach (var row in Exchanges.Daily) today["DailyExchanges", row.productId] = row.limitCount;
        foreach (var row in Exchanges.ForPowder(hero.Self.heroId)) today["PowderExchanges", row.productId] = row.limitCount;
        foreach (var row in Exchanges.ForPoints(hero.Self.heroId)) today["PointExchanges", row.productId] = row.limitCount;
        foreach (var row in tables.storyDungeons) today[Venture.StoryDungeon.Plays(), row.storyDungeonId] = 3;
        foreach (var row in tables.guildDonationEntries) today["GuildDonations", row.entryId] = row.dailyLimit;
        foreach (var row in tables.guildProducts) today["GuildPurchases", row.productId] = row.dailyChangeLimit;
        today["TrainingSeconds"] = tables.actualTraining.availableTime;
        (today["TowerSweeps"], today["AchieveEnchants"], today["FameEnchants"], today["Praises", (int)Venture.Arena]) = (1, 5, 5, 1);
        foreach (int package in Enumerable.Range(1, 200)) today["Packages", package] = 1;
        foreach (var prize in Rewards.StreakPrizes) today["StreakPrizes", prize.Stage] = prize.No;
        DailyHunts.DayOf(realm, hero).Daily.currentRound = null;
    }
}

using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class ProgressTests
{
    const string Rows = "Scroll View/Viewport/Content";
    const string Tasks = "PanelPopupAssignment/PopupBackground", Deeds = "PanelPopupAchieve/PopupBackground", Honor = "PanelPopupHonor/PopupBackground";
    const string Book = "PanelPopupIllustrated/PopupBackground", Boards = "PanelPopupRanking/PopupBackground";

    [Theory]
    [InlineData("Display1", 0.75)]
    [InlineData("Display2", 1.0)]
    public void What_was_left_undone_yesterday_is_bought_back_once(string offer, double share)
    {
        const string Page = Tasks + "/Displays/Display1";
        using var game = Veteran();
        game.Realm.Today(game.Saved)[Venture.GoldDungeon.Plays()] = 1;
        game.Skip(days: 1);
        game.Ask(Ui.GoToLastTaskReward);
        var vault = Config.TaskEntryList.Get(6);
        int runs = Config.GoldDungeonList[0].EnterCount - 1;
        Assert.Equal(runs, AssignmentCounts.GetPastAssignmentCount(vault));

        var cards = Hud($"{Page}/Display0/{Rows}").Children.Where(card => card.Active).ToList();
        cards.ForEach(card => card.Get<Button>().Press());
        Assert.Equal(Say("A25_TXT_026"), game.Ask(() => Press($"{Page}/{offer}/Button")));
        cards.Single(card => card.Need<Text>("TextTitle").Content == vault.Name).Get<Button>().Press();
        long gold = Own.TotalGold, dia = Own.Dia, price = Hud($"{Page}/{offer}/Price").Get<PriceTag>().Cost.Amount;
        game.Ask(() => Press($"{Page}/{offer}/Button"), () => Press("PanelPopupAssignment/Popup/PopupMessage/PopupBackground/Button0"));
        Assert.Equal(gold + (long)(runs * vault.OfTradition.OwnGold * share) - (share < 1 ? price : 0), Own.TotalGold);
        Assert.Equal(dia - (share < 1 ? 0 : price), Own.Dia);
        Assert.Equal(cards.Count - 1, cards.Count(card => card.Active));

        game.Restart();
        gold = Own.TotalGold;
        game.Ask(() => Requests.SendLastTaskRewardDiaAccomplished([1, 6]), () => Requests.SendLastTaskRewardDiaAccomplished([1, 1]), Ui.GoToLastTaskReward);
        Assert.Equal((gold, 0), (Own.TotalGold, AssignmentCounts.GetPastAssignmentCount(Config.TaskEntryList.Get(6))));
        game.Ask(() => Requests.SendLastTaskRewardDiaAccomplished([1]), () => Requests.SendLastTaskRewardGoldAccomplished([2]));
        Assert.Equal([1, 2, 6], Config.TaskEntryList.Where(task => task.ReceivedEntryId == 1).Select(task => task.EntryId));
    }

    [Fact]
    public void A_task_shows_only_what_it_pays_this_hero()
    {
        using var game = Veteran();
        var vault = Config.TaskEntryList.Get(6);
        Assert.Contains(vault.Advertised, reward => reward.Kind == RewardType.GOLD);
        vault.TaskTraditionRewardList.Clear();
        vault.TaskTraditionRewardList.Add(new(new() { entryId = 6, tradition = Own.Tradition, exp = 5 }));
        Assert.DoesNotContain(vault.Advertised, reward => reward.Kind == RewardType.GOLD);
    }

    [Fact]
    public void A_task_that_pays_in_items_is_listed_without_rewards_on_demand()
    {
        using var game = Veteran();
        game.Skip(days: 1);
        var tasks = Config.TaskEntryList;
        tasks[tasks.IndexOf(tasks.Get(6))] = new(new() { entryId = 6, nameKey = "TASK_NAME_0006", isLastTask = true, lastTaskRewardType = 3 })
        {
            OpenDate = ServerNow.AddDays(-2),
        };
        game.Ask(Ui.GoToLastTaskReward);
        Assert.Null(Card());
        Hud("PanelPopupAssignment").Get<PopupAssignmentControl>().InstantiatePastNormalAssignment(6);
        Assert.Equal(0, Card().Need<Client.Rows>("RewardList").Count);

        SceneObject Card() => Hud($"{Tasks}/Displays/Display1/Display0/{Rows}").Children
            .FirstOrDefault(card => card.Active && card.Need<Text>("TextTitle").Content == tasks.Get(6).Name);
    }

    [Fact]
    public void The_board_filters_todays_tasks_and_leads_to_them()
    {
        const string Page = Tasks + "/Displays/Display0";
        using var game = Veteran();
        game.Ask(Ui.OpenAssignmentPopup, () => Press($"{Page}/DropMenu"), () => Press($"{Page}/Template/Item{(int)RewardType.GOLD}"));
        string[] shown = [.. Hud($"{Page}/Panel/{Rows}").Children.Where(card => card.Active).Select(card => card.Need<Text>("TextTitle").Content)];
        Assert.Equal(["Free Gift", "Daily Quests", "Darar's Tomb", "Trade Ship", "Gold Vault"], shown[..5]);
        Assert.DoesNotContain("Trial of Growth", shown);
        game.Ask(() => Press($"{Page}/Panel/{Rows}/Task4/Button"));
        Assert.NotNull(Ui.DungeonPopup);
    }

    [Fact]
    public void The_board_offers_no_videos_where_a_server_has_none()
    {
        using var game = Veteran();
        Config.AdvertisementList.Clear();
        game.Ask(Ui.OpenAssignmentPopup);
        Assert.Equal("Trial of Growth", TextOf($"{Tasks}/Displays/Display0/Panel/{Rows}/Task0/TextTitle"));
    }

    /// <summary>Gold buys three quarters of what was missed.</summary>
    [Fact]
    public void Nobody_pays_more_gold_for_a_missed_play_than_it_would_have_brought()
    {
        var snapshot = new Protocol.WPDAccountHeroInfo();
        DailyTasks.Describe(snapshot);
        var paidInGold = snapshot.taskTraditionRewards.Where(run => run.exp + run.famePoint + run.achievePoint == 0).ToArray();
        Assert.NotEmpty(paidInGold);
        Assert.All(paidInGold, run => Assert.InRange(run.totalGoldPerCount, 1, run.ownGold * 3 / 4));
    }

    [Fact]
    public void A_mission_pays_once_and_its_points_earn_a_title()
    {
        using var game = Veteran();
        game.Change(hero => (hero.Self.monsterKillCount, hero.Self.achievePoint, hero.Self.achieveId) = (9_999, 20, 1));
        game.Ask(() => Ui.OpenAchievePopup(0));
        Assert.Equal(Say("A13_TXT_041"), game.Ask(() => Press($"{Deeds}/Displays/Titles/Standing/Next/Button")));
        int dia = Own.OwnDia;
        for (int kill = 0; kill < 2; kill++) game.Saved.Did(new Deed.Slew(101, IsBoss: false));
        game.Until(() => Config.FindAchieveEntry(103).Completed);
        game.Ask(() => Press($"{Deeds}/Displays/Titles/Standing/Next/Button"));
        Assert.Equal((dia + 30, 50, 2), (Own.OwnDia, Own.AchievePoint, Own.AchieveId));
        Assert.True(IsUsable($"{Deeds}/Toggles/Toggle2"));

        game.Restart();
        game.Ask(() => Ui.OpenAchievePopup(1));
        Assert.Equal((dia + 30, 201), (Own.OwnDia, Ui.PopupCode));
        Assert.Equal("10,001 / 100,000", TextOf($"{Deeds}/Displays/Missions/Entries/{Rows}/AchieveMission3/ImageGauge/Text"));
        game.AssertEquallyStrong();
    }

    [Fact]
    public void A_mission_that_is_accomplished_meanwhile_is_ticked_where_the_player_reads()
    {
        using var game = Veteran();
        game.Change(hero => hero.Self.monsterKillCount = 9_999);
        game.Ask(() => Ui.OpenAchievePopup(1));
        game.Frame(2);
        var list = Hud($"{Deeds}/Displays/Missions/Entries/Scroll View").Get<ScrollView>();
        list.VerticalPosition = 0;
        game.Saved.Did(new Deed.Slew(101, IsBoss: false));
        game.Until(() => Config.FindAchieveEntry(103).Completed);
        game.Frame(2);
        Assert.Equal((0, true), (list.VerticalPosition, IsShown($"{Deeds}/Displays/Missions/Entries/{Rows}/AchieveMission2/ImageClear")));
    }

    [Fact]
    public void Nobody_is_shown_a_mission_for_transcending_and_those_after_it_stay_done_under_their_saved_numbers()
    {
        const int transcendent = 1101, faithful = 1201, wellOff = 1403;
        using var game = new PlayedGame((_, hero) => hero.Of<Accomplished>().EntryIds.UnionWith([transcendent, faithful, wellOff]));
        game.Restart();
        var entries = game.Realm.Describe(game.Saved).accountHeroAchieveEntries;
        Assert.DoesNotContain(entries, entry => entry.type == (int)UserAchieveType.TRANSCEND);
        Assert.Equal([(UserAchieveType.LOGIN_COUNT, 3L), (UserAchieveType.WEALTH, 100_000_000L)],
            from entry in entries where entry.completed select ((UserAchieveType)entry.type, (long)entry.count));
        Assert.Equal((int)UserAchieveType.FAME, entries.Single(entry => entry.achieveEntryId == 601).type);
    }

    [Fact]
    public void A_trophy_is_completed_behind_a_closed_window_and_the_next_waits_for_its_title()
    {
        const string Page = Deeds + "/Displays/Trophies/Panel";
        using var game = Veteran();
        game.Change(hero => (hero.Self.achieveId, hero.Self.achievePoint, hero.Of<TrophyProgress>().Achieve) = (3, 900, Honors.Steps - 4));
        game.Ask(() => Ui.OpenAchievePopup(2));
        string[] attributes = Attributes();
        for (int free = 0; free < 3; free++)
        {
            game.Ask(() => Press($"{Page}/EnchantButton"), () => Press($"{Page}/EnchantButton"));
            Assert.Equal(attributes, Attributes());
        }
        Assert.Equal(("80%", "10", 870), (TextOf($"{Page}/Slider/Text"), TextOf($"{Page}/Resource2/Text"), Own.AchievePoint));
        Assert.DoesNotContain(Hud($"{Page}/Option").GetInChildren<Text>(), text => text.Content.StartsWith('-')); // each step gives more of all
        int dia = Own.Dia;
        game.Ask(() => Press($"{Page}/EnchantButton"), SayYes, Ui.OnCloseAchievePopup);
        Assert.Equal((dia - 10, 1, 1), (Own.Dia, Own.CompleteAchieveTrophyId, Own.ActivateAchieveTrophy.Count));
        game.Ask(Requests.SendAcquireAchieve);
        Assert.Equal(2, Own.ActivateAchieveTrophy[^1].TrophyId);
        game.AssertEquallyStrong();

        game.Ask(() => Ui.OpenAchievePopup(2));
        game.Skip(days: 1);
        Assert.Equal(Say("A13_TXT_053", 0, 3), TextOf($"{Page}/Resource2/Text"));
        game.Ask(() => Press($"{Page}/EnchantButton"));
        game.Restart();
        Assert.Equal((dia - 10, 2, 1), (Own.Dia, Own.ActivateAchieveTrophy[^1].TrophyId, Own.ActivateAchieveTrophy[^1].EntryId));
        game.AssertEquallyStrong();
        game.Change(hero => hero.Of<TrophyProgress>().Achieve = 0);
        Assert.DoesNotContain(Config.AchieveTrophyList.SelectMany(trophy => trophy.TrophySwitchList), part => part.IsActive);

        static string[] Attributes() => [.. Hud($"{Page}/Option").Children.Select(line => line.Need<Text>("TextName").Content)];
    }

    [Fact]
    public void Fame_earns_classes_and_its_trophy_takes_ten_plain_symbols_a_day()
    {
        const string Enchant = Honor + "/Displays/Trophies/Panel/EnchantButton", Caution = "PanelPopupHonor/Popup/CautionPopup/PopupBackground";
        using var game = Veteran();
        game.Change(hero => (hero.Self.famePoint, hero.Self.fameId, hero.Of<TrophyProgress>().Fame) = (50, 1, 15));
        game.Ask(Ui.OpenHonorPopup, () => Press($"{Honor}/Displays/Classes/Section3/ButtonHonor"));
        Assert.Equal(Say("A14_TXT_028"), game.Ask(() => Press($"{Honor}/Displays/Classes/Section3/ButtonHonor")));
        Assert.Equal(2, Own.FameId);

        game.Ask(() => Press($"{Honor}/Toggles/Toggle1"), () => Press(Enchant));
        game.Ask(() => Press(Enchant));
        game.Ask(() => Press(Enchant));
        Assert.Contains(Say("A13_TXT_064", 10), TextOf($"{Caution}/ImageBg/Text"));
        Assert.Equal(30, Own.GetItemCount(Items.HonorSymbol));

        game.Give(Items.GrandHonorSymbol, 6);
        Ui.ClearPopup();
        game.Ask(Ui.OpenHonorPopup, () => Press($"{Honor}/Toggles/Toggle1"), () => Press(Enchant), () => Press($"{Caution}/Buttons/Button0"));
        game.Restart();
        Assert.Equal((30, 1, 3), (Own.GetItemCount(Items.HonorSymbol), Own.GetItemCount(Items.GrandHonorSymbol), Own.ActivateFameTrophy[0].EntryId));
        game.AssertEquallyStrong();

        game.Give(Items.GrandHonorSymbol, 20);
        game.Ask(Ui.OpenHonorPopup, () => Hud("PanelPopupHonor").Get<PopupHonorControl>().SendFameTrophyEnchantByUniqueItem(0));
        Assert.Equal(4, Own.ActivateFameTrophy[0].EntryId);
    }

    [Fact]
    public void Essences_fill_the_book_and_make_the_hero_stronger()
    {
        const string Meadow = Book + "/Display0/Panel/Continents/ScrollView/Viewport/Content/Page0/IllustContinent0";
        using var game = Veteran();
        var pages = Config.ContinentList.Get(1).MonsterBookList.ConvertAll(page => (page.Name, page.EssenceItemId, page.EssenceCount));
        game.Give(pages[0].EssenceItemId, 7);
        int power = Own.BattlePower;
        Assert.Equal(Say("A19_TXT_037", pages[0].Name, 7), game.Ask(Ui.OpenIllustedPopup, () => Press(Meadow), () => Press($"{Book}/Display1/Button")));
        Assert.Equal(Say("A19_TXT_038"), game.Ask(() => Press($"{Book}/Display1/Button")));

        game.Change(hero => pages.ForEach(page => new Bag(hero).Put(page.EssenceItemId, page.EssenceCount)));
        game.Ask(Ui.OpenIllustedPopup, () => Press(Meadow), () => Press($"{Book}/Display1/Button"), () => Press($"{Book}/ButtonClose"));
        Assert.Contains(Say("A19_TXT_003"), TextOf($"{Meadow}/TextCount"));
        game.Restart();
        Assert.Equal(7, Own.GetItemCount(pages[0].EssenceItemId));
        game.AssertEquallyStrong();
        Assert.True(Own.BattlePower > power, "The full pages give nothing.");

        game.Ask(Ui.OpenIllustedPopup, () => Press(Meadow.Replace("Continent0", "Continent1")), () => Press($"{Book}/Display1/Panel/{Rows}/Monster0/Button"));
        Assert.Equal((true, 0), (Own.FightsOnArrival, Ui.PopupCode));
    }

    [Fact]
    public void A_land_that_the_hero_has_reached_stays_open_and_only_then_its_pages_count()
    {
        const int Woods = 2;
        using var game = Veteran();
        Assert.True(Own.OpenedContinentId >= Woods, "A veteran has seen more than the meadow.");
        game.Change(hero => hero.Self.openedContinentId = 1);
        var (page, power) = (Config.ContinentList.Get(Woods).MonsterBookList[0], Own.BattlePower);
        game.Give(page.EssenceItemId, page.EssenceCount);
        game.Ask(() => Requests.SendSubmitMonsterEssence(Woods));
        game.AssertEquallyStrong();
        Assert.Equal(power, Own.BattlePower);

        foreach (int land in (int[])[Woods, Continents.Town]) game.Change(hero => (hero.ContinentId, hero.Position) = (land, Continents.At(land, 0, 0)));
        game.Restart();
        game.AssertEquallyStrong();
        Assert.True(Own.BattlePower > power, "The woods have closed again.");
    }

    [Fact]
    public void A_hero_finds_himself_on_the_boards_and_cheers_ten_rankers_a_day()
    {
        using var game = Veteran();
        var ladder = new Ladder(game.Realm, game.Saved.ServerId);
        ladder.Settle(game.Saved, ladder.Heroes[6], isWon: true);
        game.Change(hero => hero.Of<TowerClimb>().Floor = 1);
        game.Ask(Ui.OpenRankingPopup);
        foreach (var board in Enum.GetValues<RankingBoard>().Reverse())
        {
            game.Ask(() => Press($"{Boards}/Toggles/Toggle{(int)board}"));
            Assert.NotEqual(Say("A12_TXT_039"), OwnRank());
        }
        var list = Hud($"{Boards}/Section0/ScrollView").Get<ScrollView>();
        game.Frame(2);
        list.VerticalPosition = 0;
        game.Frame(2);
        Assert.Equal(game.Realm.Everybody().Count(), Cards().Max(card => int.Parse(card.Need<Text>("Line/Rank/Text").Content)));

        game.Ask(() => Press($"{Boards}/Toggles/Toggle3"));
        Assert.Equal(Say("A12_TXT_043", 7), OwnRank());
        // The cheer counts for the ranker who was chosen when it was sent.
        game.Ask(() => Press($"{Boards}/ButtonCheer"), () => Cards()[1].Get<Button>().Press());
        Assert.Equal(Say("A12_TXT_005", 0), TextOf($"{Boards}/Section1/TextCheer"));
        Assert.Equal(Say("A12_TXT_037"), Cheer(0));
        Assert.Equal(Say("A12_TXT_005", 1), TextOf($"{Boards}/Section1/TextCheer"));
        for (int card = 1; card < 10; card++) Cheer(card);

        game.Restart();
        game.Ask(Ui.OpenRankingPopup);
        Assert.Equal(10, Own.GetCheerCount());
        game.Skip(days: 1);
        game.Ask();
        Cheer(0);
        Assert.Equal((1, Say("A12_TXT_005", 2)), (Own.GetCheerCount(), TextOf($"{Boards}/Section1/TextCheer")));
        game.Ask(() => Press($"{Boards}/ButtonInquiry"));
        Assert.NotNull(Ui.DetailPopup);

        string Cheer(int card) => game.Ask(() => Cards()[card].Get<Button>().Press(), () => Press($"{Boards}/ButtonCheer"));
        static string OwnRank() => TextOf($"{Boards}/Section2/TextRank/TextValue");
        static SceneObject[] Cards() => [.. Hud($"{Boards}/Section0/ScrollView/Viewport/Content").Children.Where(card => card.Active)];
    }

    [Fact]
    public void The_growth_guide_measures_the_hero_and_advises_a_whole_set_to_each_class()
    {
        using var game = Veteran();
        Assert.Equal([1, 0, -1], ((int[])[4, 5, 6]).Select(level => GrowthGoalsPage.EvaluateEntry(new(new() { entryId = 2, value = level }))));
        Assert.DoesNotContain(Config.HeroLevelGrowthEntryList, goal => goal.Value == 0);
        foreach (int classId in (int[])[11, 12, 21, 22, 31, 32])
        {
            Own.CharacterId = classId;
            foreach (int tier in Enumerable.Range(1, 9))
            {
                var set = GearSetsPage.SetOf(tier);
                Assert.Equal(tier == 9 && classId % 10 == 2 ? 11 : 12, set.Count(piece => piece != null));
                Assert.All(set.OfType<HeroSetGear>(), piece => Assert.True(GearSetsPage.SetHeroGear(piece).BattlePoint > 0, $"{piece.GearId} is worthless."));
            }
        }
    }
}

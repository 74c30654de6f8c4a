using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.GameUI;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>The marks and ribbons on the HUD's buttons, and what a new day does to them.</summary>
public sealed class MarkTests : IDisposable
{
    const string Top = "PanelMenuRightTop/Grid", Warnings = "PanelWarning/Warnings", RewardMark = $"{Top}/ButtonMenuRewards/ContentsNoticeMark";

    readonly PlayedGame game = new();

    public void Dispose() => game.Dispose();

    static DateTime Now => Config.GameConfig.GetCurrentServerTime();
    static bool IsLit(string path) => Hud(path).Active;
    static bool IsMarked(string button) => IsLit($"PanelMenuBottom/Grid/ButtonMenu{button}/Menu/ContentsNoticeMark");

    /// <summary>Without a midnight in between.</summary>
    static void SetTime(DateTime time)
    {
        (Config.GameConfig.ServerTime, Config.GameConfig.RealtimeSinceStartup, Hero.Date) = (time, Clock.RealNow, time.Date);
    }

    static void Carry(int itemId, int count)
    {
        Hero.InventoryList.RemoveAll(slot => slot.SlotItem is HeroItem item && item.ItemId == itemId);
        Hero.InventoryList.Add(new() { SlotNo = itemId, SlotItemType = PDInventorySlot.kInventoryItemType_Item,
            SlotItem = new HeroItem { ItemId = itemId }, Count = count });
    }

    static void TakeLoginRewards()
    {
        foreach (var item in Config.ContinuationLoginRewardItemList) item.UpdateReceivedRewardNo(1);
        foreach (var reward in Config.AccumulateLoginRewardList) reward.ReceivedLoginCount = 1;
        Ui.RewardMarks.NoticeLoginReward();
    }

    // --- Events ---

    [Fact]
    public void Events_show_from_their_start_to_their_end()
    {
        var (pass, picks, constants) = (Config.DeduzPassEventList.MaxBy(pass => pass.EndTime), Config.PickEventList[0], Config.GameConfig);
        Hero.EventId = picks.EventId;
        ShowsUntil($"{Top}/ButtonMenuQuests/EventIcon", pass.EndTime, Ui.EventIcons.UpdateDeduzPassEventIcon);
        ShowsUntil($"{Top}/ButtonMenuSelect/EventIcon", picks.EventEndTime, () => Ui.EventIcons.UpdatePickEventButton(picks.EventId));
        ShowsUntil($"{Top}/ButtonMenuPickEvent", picks.PopupEndTime, () => Ui.EventIcons.UpdatePickEventButton(picks.EventId));

        Config.IsWorldCupServer = true;
        ShowsUntil($"{Warnings}/ButtonWarning8", ServerDate.Parse(constants.CouponPopupEndTime).AddTicks(1), Ui.EventIcons.UpdateWorldCupEventIcon);

        constants.IsTeamBattlefieldWinnerPredictionEvent = true;
        var gatesClose = Now.Date.AddSeconds(Config.TeamBattlefield.OpenTime + Config.TeamBattlefield.StartDelayTime);
        ShowsUntil($"{Warnings}/ButtonWarning7", gatesClose.AddMilliseconds(1), Ui.EventIcons.UpdateTeamBattlefieldVoteEventIcon);
        SetTime(gatesClose.AddMinutes(-1));
        Hero.HasVotedToday = true;
        game.Frame();
        Assert.False(IsLit($"{Warnings}/ButtonWarning7"));

        static void ShowsUntil(string path, DateTime end, Action update)
        {
            foreach (var (time, isShown) in new[] { (end.AddMilliseconds(-1), true), (end, false) })
            {
                SetTime(time);
                update();
                Assert.True(isShown == IsLit(path), $"{path} at {time:O}");
            }
        }
    }

    [Fact]
    public void A_flash_sale_shows_until_it_is_over_or_bought()
    {
        Config.FlashProduct = new(new() { buyLimitCount = 1, remainingTime = 1, items = [], originalPrices = [] });
        foreach (var (bought, seconds, isShown) in new[] { (0, 0.1f, true), (1, 0.1f, false), (0, 0.1f, true), (0, 1, false) })
        {
            Config.FlashProductBuyCount = bought;
            game.Seconds(seconds);
            Assert.Equal(isShown, IsLit($"{Warnings}/ButtonWarning9"));
        }
    }

    // --- Rewards ---

    [Fact]
    public void The_reward_mark_is_lit_while_any_track_has_something()
    {
        Assert.True(IsLit(RewardMark));
        Hero.ConLoginCount = 9; // counts as the seventh day
        TakeLoginRewards();
        Assert.False(IsLit(RewardMark));

        var hour = Config.DailyActiveEntryList.Find(entry => entry.ObjectType == DailyActiveKind.PlayTime);
        Lights(Ui.RewardMarks.NoticeActiveReward, isDue => hour.CurrentObjectCount = isDue ? 60 : 59);
        Lights(Ui.RewardMarks.CheckEventNotice, isDue => Hero.TotalConsumedDia = Config.AccumulateConsumeEntryList[0].ConsumeDia - (isDue ? 0 : 1));
        Lights(Ui.RewardMarks.NoticeLevelReward, isDue => Hero.Level = isDue ? 10 : 9);
        Lights(Ui.RewardMarks.NoticeDailyAccessReward, isDue => Hero.LoginTime = isDue ? 600 : 500);

        var (month, halfYear) = (Config.Day30RewardEvent, Config.Day180RewardEvent);
        foreach (var reward in month.Day30RewardList) reward.IsRewarded = reward.Day != 1;
        month.EndDate = Now.AddDays(20);
        Lights(Ui.RewardMarks.CheckEventNotice, isDue => month.StartDate = Now.AddDays(isDue ? -30 : -29));
        (halfYear.StartDate, halfYear.EndDate) = (Now.AddDays(-5), Now.Date);
        Lights(Ui.RewardMarks.CheckEventNotice, isDue => halfYear.LastRewardDate = Now.AddDays(isDue ? -1 : 0));

        static void Lights(Action check, Action<bool> makeDue)
        {
            foreach (bool isDue in new[] { true, false })
            {
                makeDue(isDue);
                check();
                Assert.Equal(isDue, IsLit(RewardMark));
            }
        }
    }

    [Fact]
    public void A_level_up_package_is_marked_only_while_it_runs()
    {
        var package = Config.LevelUpPackageEvent;
        Hero.Level = package.EntryList[0].RequiredHeroLevel;
        foreach (var (secondsLeft, isRewarded, isLit) in new[] { (10, false, true), (0, false, false), (10, true, false) })
        {
            (package.RewardEndTime, package.EntryList[0].IsRewarded) = (Clock.RealNow + secondsLeft, isRewarded);
            Ui.MenuMarks.UpdateTogglesMark();
            Assert.Equal(isLit, IsLit($"{Top}/ButtonMenuSpecialEvent/ContentsNoticeMark"));
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void At_midnight_what_was_done_becomes_yesterdays_and_the_days_rewards_wait_again(bool isGameFirst)
    {
        Hero.MainQuest = null; // the story is over
        var (tomb, task) = (Config.DararTomb, Config.TaskEntryList.Find(3));
        (tomb.PlayCount, task.OpenDate, task.ReceivedEntryId) = (tomb.EnterCount - 1, Now, 1);
        (Hero.LoginTime, Hero.DailyAccumulateChargeDia, Config.DailyActiveEntryList[0].CurrentObjectCount) = (700, 5, 3);
        Hero.DailyQuest = new(new() { currentRound = new() { no = 4 } });
        TakeLoginRewards();
        Ui.RewardMarks.NoticeDailyAccessReward();
        Assert.Equal((1, 0, true), (AssignmentCounts.GetAssignmentCount(task), AssignmentCounts.GetPastAssignmentCount(task), IsLit($"{Warnings}/ButtonWarning5")));

        game.Skip(game.Realm.Now.Date.AddDays(1) - game.Realm.Now.DateTime, isGameFirst);
        Assert.Equal((tomb.EnterCount, 1), (AssignmentCounts.GetAssignmentCount(task), AssignmentCounts.GetPastAssignmentCount(task)));
        Assert.Equal(4, Hero.DailyQuestOfLastDate.CurrentRound.No);
        Assert.Equal((2, 2, 0, 0), (Hero.ConLoginCount, Hero.AccLoginCount, Hero.DailyAccumulateChargeDia, Config.DailyActiveEntryList[0].CurrentObjectCount));
        Assert.InRange(Ui.GetPlayTime(), 0, 5);
        Assert.Equal((true, true, false), (IsLit(RewardMark), IsLit($"{Top}/ButtonMenuAssignment/ContentsNoticeMark"), IsLit($"{Warnings}/ButtonWarning5")));
    }

    // --- Assignments ---

    [Fact]
    public void Assignments_count_what_is_left_once_their_menu_is_open()
    {
        Assert.All(Config.TaskEntryList, task => Assert.Equal(0, AssignmentCounts.GetAssignmentCount(task)));
        Hero.MainQuest = null; // the story is over
        foreach (var task in Config.TaskEntryList) task.OpenDate = Now.AddDays(-3);
        int rounds = Config.GameConfig.DailyQuestRoundCount;

        Assert.Equal((0, rounds), Left(2));
        (Hero.DailyQuest, Hero.DailyQuestOfLastDate) = (new(new() { currentRound = new() { no = 3 } }), new(new()));
        Assert.Equal((rounds - 2, 0), Left(2));

        var stories = Config.ContinentList.SelectMany(land => land.StoryDungeonList).ToArray();
        (stories[0].PlayCount, stories[1].PlayCount) = (1, 5);
        Assert.Equal((3 * stories.Length - 4, 0), Left(10));

        Config.ActualTraining.SetRemainTime(125.9f);
        Assert.Equal(2, Left(14).Today);

        (Hero.VIPLevel, Config.FOH.FreePlayCount, Config.FOH.FreePlayCountOfLastDate) = (3, Config.FOH.FreeChallengeCount, 99);
        Assert.Equal((3, 0), Left(18));
        Assert.Equal((0, 0), Left(21)); // he has no guild

        static (int Today, int Yesterday) Left(int id) =>
            (AssignmentCounts.GetAssignmentCount(Config.TaskEntryList.Find(id)), AssignmentCounts.GetPastAssignmentCount(Config.TaskEntryList.Find(id)));
    }

    // --- Growing ---

    [Fact]
    public void The_refinery_mark_comes_and_goes_with_materials_and_gold()
    {
        var recipe = Config.GearEnchantRecipeList.Find(1);
        foreach (var (ore, gold, isLit) in new[] { (0, 0, true), (0, -1, false), (0, 0, true), (-1, 0, false) })
        {
            Carry(recipe.OrichalcumId, recipe.OrichalcumCount + ore);
            (Hero.OwnGold, Hero.Gold) = (1, recipe.Gold - 1 + gold);
            game.Until(() => IsMarked("Refinery") == isLit, 11);
        }
    }

    [Fact]
    public void The_character_mark_tells_of_a_skill_or_a_mount_that_can_be_raised()
    {
        (Hero.OwnGold, Hero.Gold, Hero.MountTierId, Hero.MountLevel) = (0, 0, 1, 1);
        var (skill, tier) = (Hero.AccountHeroSkillList.First(skill => skill.IsOpened), Hero.MountTier);
        Assert.False(Marked());
        (skill.RequiredHeroLevel, skill.SkillDegree) = (1, skill.RequiredSkillDegree);
        Assert.True(Marked());
        skill.Level = skill.CurrentMaxHeroSkillLevel;
        Assert.False(Marked());

        Carry(tier.EnchantMaterialItemId, tier.EnchantMaterialItemCount);
        Assert.True(Marked());
        Hero.MountLevel = tier.MountTierLevelList[^1].Level;
        Carry(tier.EvolutionMaterialItemId, tier.EvolutionMaterialItemCount - 1);
        Assert.False(Marked());
        Carry(tier.EvolutionMaterialItemId, tier.EvolutionMaterialItemCount);
        Assert.True(Marked());

        static bool Marked()
        {
            Ui.UpdateCharacterButton();
            return IsMarked("Character");
        }
    }

    [Fact]
    public void Honor_symbols_are_counted_for_the_trophys_next_step_unless_it_is_full()
    {
        var trophy = Config.FameTrophyList.Find(1);
        int symbol = Config.GameConfig.FameTrophyEnchantReplacementItemId;
        Carry(symbol, trophy.GetEntry(1, 1).Cost);
        Assert.True(new FameTrophies(Own).CheckHonorSymbolcount());

        Hero.ActivateFameTrophy = [new(1, 1, trophy.TrophySwitchList[0].SwitchEntryList.Count)];
        Assert.False(new FameTrophies(Own).CheckHonorSymbolcount());
        Carry(symbol, trophy.GetEntry(2, 1).Cost);
        Assert.True(new FameTrophies(Own).CheckHonorSymbolcount());

        Hero.ActivateFameTrophy = [new(1, trophy.LastEntry.SwitchId, trophy.LastEntry.EntryId)];
        Carry(symbol, 9999);
        Assert.False(new FameTrophies(Own).CheckHonorSymbolcount());
    }

    [Fact]
    public void Achievements_are_shown_one_after_the_other_and_mark_a_title_within_reach()
    {
        var entries = Config.AchieveMasterList.SelectMany(master => master.AccountHeroAchieveEntryList).ToArray();
        GainBanners.DisplayAchieveAccomplishedEvent([entries[0].AchieveEntryId, -1, entries[1].AchieveEntryId]);
        foreach (var entry in entries[..2])
        {
            game.Seconds(1);
            Assert.Equal(entry.Title, TextOf("GainMsg(Clone)/List/Text"));
            Assert.Contains(Say("A13_TXT_047", entry.AchievePoint), Toasts);
            game.Seconds(1.1f);
        }
        Assert.False(IsShown("GainMsg(Clone)"));

        int needed = Config.AchieveList.Find(title => title.CharacterId == Hero.CharacterId && title.AchieveId > Hero.AchieveId).Point;
        foreach (int points in new[] { needed, needed - 1 })
        {
            Hero.AchievePoint = points;
            Ui.NoticeAcquirableAchieve();
            Assert.Equal(points == needed, IsMarked("Achieve"));
        }
    }
}

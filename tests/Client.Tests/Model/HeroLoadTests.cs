using System.Text.Json.Nodes;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

/// <summary>A hero of the local realm, from its snapshot and from what it gets on entering a scene.</summary>
public sealed class HeroLoadTests : IDisposable
{
    static readonly (string GameData, string Texts, string Snapshot, byte[] Login) realm = VisitRealm();

    readonly LinkedGame game = new();
    readonly WPDAccountHeroInfo info = new();
    readonly HeroLoginResponseBody login = Body.DeserializeRaw<HeroLoginResponseBody>(realm.Login);

    static (string, string, string, byte[]) VisitRealm()
    {
        using var realm = new Realm(new() { Time = new FrameClock(), Warn = Assert.Fail });
        using var visitor = new Visitor(realm);
        int heroId = visitor.Play("Mirabel").HeroId;
        byte[] login = visitor.Send<HeroLoginResponseBody>(new HeroLoginCommandBody()).Body.Serialize(); // whoever asks for the snapshot leaves play
        return (realm.Data.Tables.SerializeBase64String(), realm.Data.Texts.In(Language.English).SerializeBase64String(),
            visitor.Snapshot(heroId).SerializeBase64String(), login);
    }

    public HeroLoadTests()
    {
        game.App.AddPlayScreen();
        Config.LoadClientTexts(realm.Texts);
        Config.ParseGameData(realm.GameData);
        info.DeserializeFromBase64String(realm.Snapshot);
    }

    public void Dispose() => game.Dispose();

    Character Load() => Config.SelectedPlayCharacter = new HeroInfoLoad(info, Config).Run();

    Character Enter()
    {
        var hero = Config.SelectedPlayCharacter ?? Load();
        new HeroLoginLoad(login, new SceneObject("View").Add<InGame>().Controller).Run();
        return hero;
    }

    [Fact]
    public void A_hero_of_the_realm_answers_every_question()
    {
        var reply = new AccountHeroInfoGSResponse();
        reply.Handle(new JsonObject { ["result"] = 0, ["accountHeroInfo"] = realm.Snapshot }.ToJsonString());
        var hero = Config.SelectedPlayCharacter = reply.Character;
        Enter();
        Assert.Equal(("Mirabel", 1, 1), (hero.Name, hero.TotalLevel, hero.MainQuestId));
        Assert.Equal([6, 8, 9, 10, 11], hero.EquippedHeroGearList.Select(worn => worn.SlotId));
        Assert.Equal(20, hero.GetItemCount(Assert.Single(hero.InventoryList).SlotItemId));
        hero.UpdateTotalMaxHp();
        Assert.Equal(login.myAccountHero.realMaxHP, hero.TotalMaxHp);
        foreach (var property in typeof(Character).GetProperties()) property.GetValue(hero);
    }

    // --- From the snapshot ---

    [Fact]
    public void Slots_hold_what_lies_in_them_in_order()
    {
        info.inventories = [.. from row in (int[][])[[5, 2], [2, 2], [3, 1], [9, 2]]
            select new WPDInventory { slotNo = row[0], inventoryType = row[1], cm_ItemId = Items.SmallPotion, cm_Count = row[0] }];
        info.accountHeroGears = [new() { accountHeroGearId = "bag", slotNo = 3, opt_critical = 7 }, new() { accountHeroGearId = "lost", slotNo = -1 }];
        info.warehouseSlotGears = [new() { accountHeroGearId = "kept", slotNo = 4 }, new() { accountHeroGearId = "loose", slotNo = -1 }];
        info.sockets = [new() { accountHeroGearId = "bag", socketNo = 1, itemId = 5 }, new() { accountHeroGearId = "lost" }];
        info.inventorySlotGearRunes = [new() { accountHeroGearId = "bag", runeId = 2, value = 1.5 }, new() { accountHeroGearId = "kept" }];

        var hero = Load();
        Assert.Equal([(2, 2, 2), (3, 1, 1), (5, 2, 5), (9, 2, 9)], hero.InventoryList.Select(slot => (slot.SlotNo, slot.SlotItemType, slot.Count)));
        Assert.Equal([-1, 4], hero.WarehouseList.Select(slot => slot.SlotNo));
        var gear = hero.GetInventoryHeroGear("bag");
        Assert.Equal((7, 5, 1.5f), (gear.OptCritical, gear.HeroGearSocketList[0].ItemId, gear.HeroGearRuneList[0].Value));
        Assert.Null(hero.GetInventoryHeroGear("lost"));
        Assert.Empty(hero.GetWarehouseHeroGear("kept").HeroGearRuneList);
    }

    [Fact]
    public void A_quest_gives_the_gear_of_its_own_reward()
    {
        info.gearInstances = [.. from row in (int[][])[[1, 70], [2, 70], [2, 80]] select new WPDGearInstance { rewardId = row[0], gearInstanceId = row[1] }];
        info.gearInstanceAttrs = [new() { rewardId = 2, gearInstanceId = 70, attrId = 5, value = 3 }];
        info.mainQuestRewards =
            [.. from row in (int[][])[[2, 70], [3, 80], [2, 90]] select new WPDMainQuestReward { rewardId = row[0], gearInstanceId = row[1] }];
        var gears = Load().MainQuest.MainQuestRewardList.Select(reward => reward.GearInstance).ToArray();
        Assert.Equal([(2, 70), (2, 80), null], gears.Select(gear => gear == null ? default((int, int)?) : (gear.RewardId, gear.GearInstanceId)));
        Assert.Equal(3, gears[0].GearInstanceAttrList[0].Value);
    }

    [Fact]
    public void Offers_and_progress_are_those_of_the_last_snapshot()
    {
        Load();
        var step = info.constellationStepEntries = [new() { constellationId = 1, step = 2, cycle = 1, entryId = 4, activated = true, failPoint = 3 }];
        Load();
        var (first, second) = (Config.ConstellationList[0].GetConstellationStep(1), Config.ConstellationList[0].GetConstellationStep(2));
        Assert.Equal((true, 4, 3), (second.IsActivated, second.MaxEntryId, second.GetConstellationStepEntry(1, 4).CurrentFailPoint));

        (step[0].step, step[0].entryId, step[0].activated) = (1, 1, false);
        var stores = info.storeCategories = [.. from row in (int[][])[[2, 5], [1, 9], [1, 3]]
            select new WPDStoreCategory { storeId = info.stores[0].storeId, sortNo = row[0], categoryId = row[1], nameKey = "" }];
        info.products = [];
        info.accountHeroMonsterBooks = [new() { continentId = 99 }, new() { continentId = 1, monsterCharacterId = 7, nameKey = "" }];
        info.monsterBookBuffs = [new() { continentId = 99 }, new() { continentId = 1, monsterCharacterId = 7, attrId = 5, value = 30 }];
        info.accountHeroMenuActivations = [new() { activationNo = Config.TaskEntryList[0].ActivationNo, openTime = "2024-03-01 09:00:00 +09:00" }];
        Load();
        Assert.Equal((1, 0, false), (first.MaxCycle, first.MaxEntryId, second.IsActivated));
        Assert.Equal([3, 9, 5], Config.StoreList[0].StoreCategoryList.Select(category => category.CategoryId));
        Assert.Equal([7], Config.ContinentList.SelectMany(continent => continent.MonsterBookList).Select(book => book.MonsterCharacterId));
        Assert.Equal(30, Config.ContinentList.Find(1).MonsterBookList[0].GetBuffValue(5));
        Assert.Equal(new(2024, 3, 1, 9, 0, 0), Config.TaskEntryList[0].OpenDate);
        Assert.Equal(info.accountHeroAchieveEntries.Length, Config.AchieveMasterList.Sum(master => master.AccountHeroAchieveEntryList.Count));
    }

    [Fact]
    public void A_VIP_gift_that_one_hero_took_waits_for_the_next()
    {
        info.accountHeroVipLevelRewards = [new() { vipLevel = 1 }, new() { vipLevel = 99 }];
        Load();
        info.accountHeroVipLevelRewards = [new() { vipLevel = 2 }];
        Load();
        Assert.Equal([2], Config.VIPLevelList.Where(level => !level.Rewardable).Select(level => level.VipLevel));
    }

    public static readonly TheoryData<string, Action<WPDAccountHeroInfo>> Faults = new()
    {
        { "info.accountHeroAchieveEntries[0]: there is no AchieveMaster 99", info => info.accountHeroAchieveEntries[0].achieveMasterId = 99 },
        { "info.monsterBookBuffs[0]: there is no MonsterBook 99", info => info.monsterBookBuffs = [new() { continentId = 1, monsterCharacterId = 99 }] },
        { "info.mainQuestRewards[0]: ", info => info.mainQuest = null },
        { "info.constellationStepEntries[0]: ", info => info.constellationStepEntries = [new() { constellationId = 1, step = 99 }] },
        { "info.accountHeroMenuActivations[0]: ", info => info.accountHeroMenuActivations = [new() { openTime = "today" }] },
    };

    [Theory]
    [MemberData(nameof(Faults), DisableDiscoveryEnumeration = true)]
    public void What_names_something_unknown_ends_the_load(string message, Action<WPDAccountHeroInfo> spoil)
    {
        spoil(info);
        Assert.StartsWith(message, Assert.Throws<GameDataException>(() => Load()).Message);
    }

    // --- On entering a scene ---

    [Fact]
    public void A_trophy_counts_up_to_where_the_hero_has_come()
    {
        var trophies = Config.AchieveTrophyList;
        int last = trophies[0].TrophySwitchList[2].SwitchEntryList.Count;
        login.achieveTrophies = [new() { trophyId = 1, trophySwitchId = 3, trophySwitchEntryId = last - 1 }];
        var hero = Enter();
        bool[] Active(int trophy) => [.. trophies[trophy].TrophySwitchList.Select(entry => entry.IsActive)];
        Assert.Equal([true, true, false, false, false, false], Active(0));
        login.achieveTrophies[0].trophySwitchEntryId = last;
        Enter();
        Assert.Equal([true, true, true, false, false, false], Active(0));
        Assert.Equal(-1, hero.CompleteAchieveTrophyId);

        // The next trophy waits for its title.
        login.achieveTrophies[0].trophySwitchId = 6;
        hero.AchieveId = trophies[1].RequiredTitleId - 1;
        Enter();
        Assert.Equal((1, 1), (hero.CompleteAchieveTrophyId, hero.ActivateAchieveTrophy.Count));
        hero.AchieveId++;
        Enter();
        Assert.Equal([(1, 6), (2, 1)], hero.ActivateAchieveTrophy.Select(place => (place.TrophyId, place.SwitchId)));
    }

    [Theory]
    [InlineData(true, 0, true, false)] // it can be entered
    [InlineData(false, 1, false, true)] // its time has come, but nobody can enter: it is over
    [InlineData(false, 3000, false, false)]
    [InlineData(false, 3000, true, true)] // as it was
    public void A_fight_that_can_t_be_entered_in_its_time_is_over(bool isEnterable, int secondsAfterOpening, bool wasFinished, bool isFinished)
    {
        var mode = Config.BossAnnihilation;
        mode.OpenScheduleList.RemoveRange(1, mode.OpenScheduleList.Count - 1);
        Config.GameConfig.ServerTime = new DateTime(2026, 1, 5).AddSeconds(mode.OpenScheduleList[0].OpenTime + secondsAfterOpening + 0.5);
        (mode.isFinished, login.isBossAnnihilationEnterable) = (wasFinished, isEnterable);
        Enter();
        Assert.Equal((isEnterable, isFinished), (mode.isOpened, mode.isFinished));
    }

    [Fact]
    public void A_running_elixir_comes_back_as_strong_as_it_was()
    {
        var strong = Config.ItemList.First(item => (item.ItemType, item.Value1) == (16, Character.GradedElixir));
        var hero = Enter();
        hero.ElixirList[^1].Value = strong.Value2 - 1;
        login.elixirBuffs = [new() { itemId = strong.ItemId, remainingTime = 60 }];
        Enter();
        Assert.Equal((true, strong.Value2), (hero.ElixirList[^1].IsLive, (int)hero.ElixirList[^1].Value));
    }

    [Fact]
    public void The_day_and_the_social_life_come_with_the_entry()
    {
        login.fieldOfHonorRanking = 0;
        login.worldBuffs = [new() { heroId = 2, rate = 5 }, new() { heroId = 1, rate = 10 }, new() { heroId = 1, rate = 20 }];
        login.advanceQuest = [.. from quest in Config.HeroAdvanceQuestList select new PDAccountHeroAdvanceQuest
        {
            advanceQuestId = quest.AdvanceQuestId, status = 2,
        }];
        login.guildId = Guid.NewGuid();
        login.dailyQuest = new() { chapterId = 1, currentRound = new() { no = 2, monsterCount = 5 } };
        var hero = Enter();
        Assert.Equal((1001, 10f, true, $"{login.guildId}", 2),
            (hero.FieldOfHonorRanking, hero.WorldBuff.Value, hero.CompleteAdvanceQuest, hero.Guild.GuildId, hero.DailyQuest.CurrentRound.No));

        (login.guildId, login.dailyQuest, login.advanceQuest[1].status) = (null, null, 1);
        Enter();
        Assert.Equal((false, true, true), (hero.CompleteAdvanceQuest, hero.Guild != null, hero.DailyQuest == null));
    }

    [Fact]
    public void Events_show_what_the_hero_has_had()
    {
        (login.day30StartDate, login.day30LastRewardDay) = (new(2026, 1, 1), 3);
        login.lastChargeTime = new(2026, 1, 5, 21, 30, 0, TimeSpan.FromHours(9));
        (login.chargeMasterEventRanking, login.chargeMasterEventRewardReceived) = (2, true);
        login.dailyChargeRewardReceiveEntryIds = [Config.DailyChargeEntryList[1].EntryId];
        login.accountHeroLimitedPickEvents = [new() { eventId = 1, receivedLimitedPickEventRewardNos = [5, 1, 3] }];
        login.advertisementPlays = [new() { contentId = 3, rewardCount = 2 }];
        login.deduzPassEvents = [.. from level in (int[])[4, 9] select new PDAccountHeroDeduzPassEvent
        {
            eventId = 1, level = level, entries = [new() { entryId = level }], rewards = [],
        }];
        var hero = Enter();
        Assert.Equal([1, 2, 3], Config.Day30RewardEvent.Day30RewardList.Where(reward => reward.IsRewarded).Select(reward => reward.Day));
        Assert.Equal(new(2026, 1, 5), hero.LastChargeTime);
        Assert.Equal([2], Config.ChargeMasterEvent.RankingList.Where(row => row.IsRewarded).Select(row => row.Ranking));
        Assert.Equal([1, 3, 5], Config.AccountHeroLimitedPickEventList[0].ReceivedLimitedPickEventRewardNoList);
        Assert.Equal(2, Config.FOH.AddChallengeCount);
        Assert.Equal([2, 0], hero.HeroDeduzPassEventList.Select(pass => pass.HeroDeduzPassEventEntryList.Count));

        (login.day30StartDate, login.chargeMasterEventRanking, login.dailyChargeRewardReceiveEntryIds) = (null, 0, []);
        Enter();
        Assert.Null(Config.Day30RewardEvent.StartDate);
        Assert.DoesNotContain(Config.Day30RewardEvent.Day30RewardList, reward => reward.IsRewarded);
        Assert.DoesNotContain(Config.ChargeMasterEvent.RankingList, row => row.IsRewarded);
        Assert.DoesNotContain(Config.DailyChargeEntryList, step => step.IsRewarded);
    }
}

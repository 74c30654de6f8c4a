using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

public sealed class GameDataLoadTests : IDisposable
{
    static readonly GameData realm = new(new(2026, 1, 1, 12, 0, 0, TimeSpan.Zero), []);
    static readonly string record = realm.Tables.SerializeBase64String();

    readonly App app = new() { Calendar = new FrameClock() };
    readonly List<string> logged = [];
    readonly WPDGameDatas data = new();

    public GameDataLoadTests()
    {
        app.Logged += (_, line) => logged.Add(line);
        data.DeserializeFromBase64String(record);
        Config.LoadClientTexts(realm.Texts.In(Language.English).SerializeBase64String());
    }

    public void Dispose() => app.Dispose();

    string Fault() => Assert.Throws<GameDataException>(() => Config.ParseGameData(data)).Message;

    [Fact]
    public void An_item_without_texts_is_left_out_but_other_records_need_theirs()
    {
        data.items[3].descriptionKey = "gone";
        (data.marketCategories[0].nameKey, data.marketCategories[0].name) = ("gone", "Swords");
        Config.ParseGameData(data);
        Assert.Equal("Swords", Config.MarketCategoryList[0].Name);
        Assert.Equal(data.items.Where((_, i) => i != 3).Select(row => row.itemId), Config.ItemList.Select(item => item.ItemId));
        Assert.Equal([$"gameData.items[i].itemId : {data.items[3].itemId}", $"gameData.items[i].nameKey : {data.items[3].nameKey}"], logged);

        data.grades[1].nameKey = "gone";
        Assert.Contains("data.grades[1]: ", Fault());
        Assert.Equal("gone", Config.Dic["gone"]);
    }

    [Fact]
    public void The_viewer_leaves_out_what_only_play_needs()
    {
        foreach (var attr in data.gearAttrs) attr.ultimateNormalEnchantMaxValue = 7;
        Array.Reverse(data.mountTiers);
        Array.Reverse(data.eventLists);
        new GameDataLoad(data, Config, isForViewer: true).Run();
        Assert.Equal(data.mountTiers.Select(row => row.tier), Config.MountTierList.Select(tier => tier.Tier));
        Assert.Equal(Config.EventList.OrderBy(entry => entry.SortNo), Config.EventList);
        Assert.All(Config.GearAttrList, attr => Assert.Equal(0, attr.UltimateNormalEnchantMaxValue));
        Assert.Empty(Config.DungeonKingEvent.DungeonKingEventWinnerRewardList);
        Assert.Equal((data.gameConfig.nameRegex, null), (Config.GameConfig.NameRegex, Config.GameConfig.SubNameRegex));

        var unset = Array.FindAll(typeof(ConfigStore).GetProperties(), table => table.CanWrite && table.GetValue(Config) == null);
        Config.ParseGameData(data);
        Assert.Equal(42, unset.Count(table => table.GetValue(Config) != null));
    }

    [Fact]
    public void A_missing_text_ends_the_load_of_the_viewer()
    {
        var load = new GameDataLoad(data, Config, isForViewer: true);
        data.costumes[1].nameKey = "gone";
        Assert.Throws<GameDataException>(load.Run);
        Assert.Single(Config.CostumeList);
        Assert.Null(Config.EventList);
        data.items[3].nameKey = "gone";
        Assert.StartsWith("data.items[3]: ", Assert.Throws<GameDataException>(load.Run).Message);
    }

    [Fact]
    public void A_record_that_names_one_that_is_not_there_ends_the_load()
    {
        data.faces[2].heroId = 99;
        Assert.Equal("data.faces[2]: there is no DefaultCharacter 99", Fault());
        data.faces[2].heroId = data.heros[0].heroId;
        data.gears[5].gearType = 999;
        Assert.Equal("data.gears[5]: there is no GearType 999", Fault());
    }

    [Fact]
    public void Levels_have_what_the_last_row_of_their_tradition_says()
    {
        data.traditions = [new() { tradition = 0, statPoint = 1 }, new() { tradition = 0, statPoint = 2 }, new() { tradition = 2, statPoint = 3 }];
        data.heroLevels = [.. Enumerable.Range(0, 3).Select(tradition => new WPDHeroLevel { tradition = tradition, level = 50 })];
        data.traditionBuffs = [];
        Config.ParseGameData(data);
        Assert.Equal([2, 0, 3], Config.CharacterLevelList.Select(level => level.StatPoint));
        Assert.Equal(250, Config.GameConfig.MaxHeroLevel);
        data.heroLevels[2].tradition = 3;
        Assert.StartsWith("data.heroLevels[2]: ", Fault());
    }

    [Fact]
    public void What_titles_and_levels_give_stands_in_one_order_however_the_server_lists_it()
    {
        foreach (var table in (Array[])[data.heroAchieveBuffs, data.fameBuffs, data.vipLevelBuffs]) Array.Reverse(table);
        data.mountBreathEnchantSetBuffs = [new() { mountBreathEnchantSetId = 1, attrId = 2 }, new() { mountBreathEnchantSetId = 1, attrId = 1 }];
        Config.ParseGameData(data);
        List<BaseBuff>[] gains =
        [
            .. Config.AchieveList.Select(title => title.AchieveBuffList), .. Config.FameList.Select(fame => fame.FameBuffList),
            .. Config.VIPLevelList.Select(level => level.VipLevelBuffList),
            .. Config.MountBreathEnchantSetList.Select(set => set.MountBreathEnchantSetBuffList),
        ];
        Assert.All(gains, buffs => Assert.Equal(buffs.OrderBy(buff => buff.AttrId), buffs));
    }

    [Fact]
    public void The_prizes_of_a_rank_in_the_race_of_the_draws_stand_by_their_numbers()
    {
        Array.Reverse(data.pickEventRankingRewards);
        Config.ParseGameData(data);
        Assert.All(Config.PickEventList.SelectMany(race => race.PickEventRankingList),
            rank => Assert.Equal([1, 2], rank.PickEventRankingRewardList.Select(prize => prize.RewardNo)));
    }

    [Fact]
    public void Monsters_of_different_kinds_never_share_a_skill()
    {
        foreach (var monster in data.monsters) monster.monsterSkillId = data.monsterSkills[0].monsterSkillId;
        Config.ParseGameData(data);
        Assert.Equal(data.monsters.Length, Config.MonsterList.Select(monster => monster.MonsterSkill).Distinct().Count());
    }

    [Fact]
    public void The_best_set_of_gears_stands_first_with_its_own_bonuses()
    {
        data.equippedGearGradeSets = [new() { setId = 1 }, new() { setId = 3 }, new() { setId = 2 }];
        data.equippedGearGradeSetBuffs = [.. from id in (int[])[3, 1, 3, 2] select new WPDEquippedGearGradeSetBuff { setId = id, attrId = 5, value = id * 10 }];
        Config.ParseGameData(data);
        Assert.Equal([3, 2, 1], Config.EquippedGearGradeSetList.Select(set => set.SetId));
        Assert.Equal([30, 20, 10], Config.EquippedGearGradeSetList.Select(set => set.GetBuffValue(5)));
        Assert.Equal(0, Config.EquippedGearGradeSetList[0].GetBuffValue(6));
    }

    [Fact]
    public void Events_that_later_data_lacks_stay_with_the_rewards_that_it_brings()
    {
        Config.ParseGameData(data);
        var (trial, final, slayer) = (Config.TournamentArenaTrial, Config.TournamentArenaFinal, Config.BossSlayerEvent);
        int buffs = final.TournamentArenaWinnerBuffList.Count;
        (data.tournamentArenaTrial, data.tournamentArenaFinal, data.bossSlayerEvent) = (null, null, null);
        data.tournamentArenaTrialAvailableRewards = [new() { itemId = 7 }];
        data.tournamentArenaWinnerBuffs = [];
        Config.ParseGameData(data);
        Assert.Equal(["tournamentArenaTrial is null"], logged);
        Assert.Equal((trial, final, slayer), (Config.TournamentArenaTrial, Config.TournamentArenaFinal, Config.BossSlayerEvent));
        Assert.Equal(7, Assert.Single(trial.TournamentArenaTrialAvailableRewardList).ItemId);
        Assert.Equal(buffs, final.TournamentArenaWinnerBuffList.Count);

        Config.TournamentArenaTrial = null;
        Assert.Equal("data.tournamentArenaTrialAvailableRewards belong to nothing", Fault());
    }

    [Fact]
    public void Rewards_of_events_may_name_a_place_that_is_not_there_but_parts_of_a_trophy_may_not()
    {
        var (lost, kept) = (data.bossSlayerEventRankingRewards[0], data.bossSlayerEventRankingRewards[^1]);
        lost.ranking = 99;
        Config.ParseGameData(data);
        Assert.Equal(data.bossSlayerEventRankingRewards.Length - 1, Config.BossSlayerEvent.RankingList.Sum(place => place.RewardList.Count));
        Assert.Equal(kept.itemId, Config.BossSlayerEvent.RankingList.Find(place => place.Ranking == kept.ranking).RewardList[^1].ItemId);

        // It is there, but in another trophy.
        data.fameTrophySwitchs = [new() { trophyId = 1, switchId = 1 }, new() { trophyId = 2, switchId = 2 }];
        data.fameTrophySwitchEntries = [new() { trophyId = 1, switchId = 2 }];
        Assert.EndsWith("there is no TrophySwitch (1, 2)", Fault());
    }

    [Fact]
    public void A_costume_without_texts_is_left_out_with_its_levels()
    {
        var (type, costume) = (data.costumeTypes[0], data.costumes.First(row => row.type != data.costumeTypes[0].type));
        type.nameKey = costume.descriptionKey = "gone";
        Config.ParseGameData(data);
        Assert.Equal(["gameData.costumeTypes[i].nameKey : gone", $"gameData.costumes[i].nameKey : {costume.nameKey}"], logged);
        Assert.Null(Config.CostumeList.Find(costume.costumeId));
        Assert.All(Config.CostumeList, entry => Assert.Equal(entry.Type == type.type, entry.CostumeType == null));
        Assert.All(Config.CostumeList, entry => Assert.NotEmpty(entry.CostumeLevelList));
    }

    [Fact]
    public void Only_the_first_sharing_event_that_runs_counts()
    {
        var now = Clock.DeviceTime.DateTime;
        data.sharingEvents =
        [
            new() { eventId = 1, startTime = now.AddDays(-2), endTime = now.AddDays(-1) },
            new() { eventId = 2, startTime = now.AddDays(-1), endTime = now.AddDays(1) },
            new() { eventId = 3, startTime = now.AddDays(-1), endTime = now.AddDays(1) },
        ];
        Config.ParseGameData(data);
        Assert.Equal(2, Assert.Single(Config.SharingEventList).EventId);
    }

    [Fact]
    public void Words_are_banned_in_names_or_in_the_chat_and_long_ones_first()
    {
        string[] words = ["2 ab", "1 abcd", "2 abcde", "3 abc", "2 abc", "1 abcdef"];
        data.banWords = [.. from word in words select new WPDBanWord { type = word[0] - '0', word = word[2..] }];
        Config.ParseGameData(data);
        Assert.Equal(["abcdef", "abcd"], Config.NameBanWordList.Select(word => word.Word));
        Assert.Equal(["abcde", "abc", "ab"], Config.ChatBanWordList.Select(word => word.Word));
    }

    [Theory]
    [InlineData(-1, 0, 1)]
    [InlineData(99, 1, 1.5f)]
    [InlineData(100, 3, 3.5f)]
    public void Weapons_grow_stronger_step_by_step(int skillDegree, int step, float factor)
    {
        var grade = new GearGrade(new());
        foreach (var (i, required) in new[] { 0, 100, 100 }.Index())
            grade.GearSkillDegreeStepList.Add(new(new() { step = i + 1, requiredSkillDegree = required, offenseFactor = i + 1.5 }));
        Assert.Equal((step, factor), (grade.GetSkillDegreeStep(skillDegree), grade.GetOffenseFactor(skillDegree)));
    }
}

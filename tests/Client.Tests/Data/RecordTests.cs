using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

/// <summary>What records of the game data work out for the selected hero.</summary>
public sealed class RecordTests : IDisposable
{
    const int Hp = 5;

    readonly App app = new();
    readonly Character hero = new() { Level = 50, Tradition = 1 };

    public RecordTests()
    {
        Config.SelectedPlayCharacter = hero;
        Config.Dic["A01_TXT_038"] = "from level {0}";
        Config.Dic["quest"] = "Hunt {0}/{1}";
        Config.AttrList =
            [new(new() { attrId = Hp, nameKey = "quest", weightingFactor = 5000 }), new(new() { attrId = 12, nameKey = "quest", weightingFactor = 15000 })];
        Config.GameConfig = new() { ServerTime = new(2026, 1, 4, 12, 0, 0) };
    }

    public void Dispose() => app.Dispose();

    // --- Constellations ---

    /// <summary>Entries give 1 for the first of the first cycle, 13 for the first of the second; cycles give 100, 200, 300.</summary>
    static Constellation Stars()
    {
        var stars = new Constellation(new() { constellationId = 1, nameKey = "quest", requiredHeroLevel = 150 });
        foreach (int step in (int[])[1, 2])
        {
            stars.ConstellationStepList.Add(new(new() { constellationId = 1, step = step }));
            for (int cycle = 1; cycle <= 3; cycle++)
            {
                var entries = new ConstellationCycle(new() { constellationId = 1, step = step, cycle = cycle });
                entries.ConstellationCycleBuffList.Add(new(Hp, cycle * 100));
                for (int entry = 1; entry <= 12; entry++)
                {
                    entries.ConstellationStepEntryList.Add(new(new() { entryId = entry }));
                    entries.ConstellationStepEntryList[^1].ConstellationStepEntryBuffList.Add(new(Hp, cycle * 12 - 12 + entry));
                }
                stars.ConstellationStepList[^1].ConstellationCycleList.Add(entries);
            }
        }
        Config.ConstellationList = [stars];
        stars.Reset();
        return stars;
    }

    [Theory]
    [InlineData(1, 0, 0, 1, false)]
    [InlineData(1, 11, 11, 101, false)]
    [InlineData(1, 12, 112, 1, true)]
    [InlineData(2, 0, 112, 1, true)]
    [InlineData(2, 11, 123, 101, true)]
    [InlineData(3, 12, 336, 0, true)]
    public void A_constellation_gives_what_stands_where_the_hero_is(int cycle, int entry, float value, float increase, bool opensNext)
    {
        var stars = Stars();
        var step = stars.GetConstellationStep(1);
        step.InitMaxCycleEntry(cycle, entry);
        step.InitMaxCycleEntry(1, 0);
        Assert.Equal((value, increase), (stars.GetAllStepBuffAttrValue(Hp), step.GetIncreaseBuffAttrValue(Hp)));
        Assert.Equal((false, opensNext), (step.CanActivate, stars.GetNextStep().CanActivate));
        hero.Level--;
        Assert.Equal(0, stars.GetAllStepBuffAttrValue(Hp));
    }

    [Fact]
    public void A_cycle_is_full_with_its_last_star_and_a_step_counts_by_itself_once_the_hero_is_strong_enough()
    {
        var stars = Stars();
        var step = stars.GetConstellationStep(1);
        step.InitMaxCycleEntry(2, 11);
        step.GetConstellationStepEntry(1, 12).Activated = step.GetConstellationStepEntry(2, 11).Activated = true;
        Assert.Equal([true, false, false], step.ConstellationCycleList.Select(cycle => cycle.IsActivatedAllEntries));
        Assert.Equal([123, 0, 0], new[] { 1, 2, 3 }.Select(number => stars.GetStepNextBuffAttrValue(Hp, number)));
        hero.Level--;
        Assert.Equal(0, stars.GetStepNextBuffAttrValue(Hp, 1));
    }

    // --- Main quests ---

    [Fact]
    public void A_hunt_counts_its_monsters_up_to_the_goal_once_the_hero_is_strong_enough()
    {
        var quest = new MainQuest(new() { type = 2, monsterId = 7, monsterCount = 2, requiredHeroLevel = 151, targetGuideKey = "quest" });
        int changes = 0;
        quest.UpdateMainQuest += () => changes++;
        quest.UpdateQuestMonster(7);
        Assert.Equal((0, 0, "<color=#FFFFFF>Hunt {0}/{1} (from level 151)</color>"), (quest.MonsterKilledCount, changes, quest.TargetGuide));
        hero.Level++;
        foreach (int monster in (int[])[7, 8, 7, 7]) quest.UpdateQuestMonster(monster);
        Assert.Equal((2, 2, "<color=#FFFFFF>Hunt {0}/{1}</color>"), (quest.MonsterKilledCount, changes, quest.TargetGuide));
    }

    [Fact]
    public void Held_items_may_get_fewer_until_there_are_enough()
    {
        var quest = new MainQuest(new() { type = 3, itemId = 7, itemCount = 5, holdItemCount = 2 });
        List<int> held = [];
        foreach (int count in (int[])[1, 7, 3])
        {
            quest.UpdateQuestItem(7, count);
            held.Add(quest.HoldItemCount);
        }
        Assert.Equal([1, 5, 5], held);
    }

    // --- Pets and mounts ---

    [Fact]
    public void A_pet_is_as_strong_as_its_kind_and_its_own_options()
    {
        Config.PetPhaseList = [];
        Config.PetOptionAttrList = [new(new() { petId = 3, attrId = Hp, minValue = 1, maxValue = 101 })];
        Config.PetList = [new(new() { petId = 3, nameKey = "quest" })];
        Config.PetList[0].PetLevelList.Add(new(new() { petId = 3, level = 2, maxHp = 1000 }));
        Assert.Equal((500, 550), (Config.PetList[0].PetLevelList[0].MinBattlePower, Config.PetList[0].PetLevelList[0].MaxBattlePower));

        var preset = new PetInstance(1, 2);
        foreach (var (attrId, value) in new[] { (12, 5.9f), (12, 3.9f), (19, 1000f), (14, 9f) }) preset.PetInstanceAttrList.Add(new(1, attrId, value));
        var pet = new HeroPet(preset) { PetId = 3 };
        Assert.Equal((3, 1000), (pet.OptDodge, pet.OptHpAmp));
        Assert.Equal(550 + 4, pet.BattlePower); // 1000 HP and a tenth, half a point each; 3 dodge, one and a half each
        pet.Level = 9;
        Assert.Equal(4, pet.BattlePower);
    }

    [Theory]
    [InlineData(0, 0, 1, 1)]
    [InlineData(1, 1, 1, 2)]
    [InlineData(1, 2, 2, 1)]
    [InlineData(1, 0, 2, 1)]
    [InlineData(2, 2, 0, 0)]
    public void A_breath_grows_through_its_levels_into_the_next_tier(int tier, int level, int nextTier, int nextLevel)
    {
        var breath = new MountBreath(new() { nameKey = "quest" }) { CurrentTier = tier, CurrentLevel = level };
        foreach (int number in (int[])[1, 2])
        {
            breath.MountBreathTierList.Add(new(new() { tier = number }));
            breath.MountBreathTierList[^1].MountBreathTierLevelList.AddRange([new(new() { tier = number, level = 1 }),
                new(new() { tier = number, level = 2 })]);
        }
        var next = breath.GetNextMountBreathLevel();
        Assert.Equal((nextTier, nextLevel), (next?.Tier ?? 0, next?.Level ?? 0));
    }

    // --- The world ---

    [Fact]
    public void An_enchant_of_a_mount_fills_step_by_step_and_tells_what_only_the_next_step_brings()
    {
        var line = new MountAdditionalEnchant(new() { nameKey = "quest" });
        int[] steps = [.. Enumerable.Range(1, 100)];
        foreach (int step in steps) line.MountAdditionalEnchantEntryList.Add(new(new() { entryId = step }));
        Assert.Equal(steps, steps.Select(step =>
        {
            line.CurrentEntry = step;
            return (int)line.GetPercentage();
        }));
        Assert.Equal([("0", "3"), ("5", "2")], Gain.Between([new(12, 5)], [new(12, 7), new(Hp, 3)]).Select(gain => (gain.Value, gain.More)));
    }

    [Fact]
    public void A_continent_adds_its_own_bonus_when_its_book_is_complete()
    {
        Config.ItemList = [];
        var continent = new Continent(new() { nameKey = "quest" });
        continent.MonsterBookContinentBuffList.Add(new(new() { attrId = Hp, value = 100 }));
        Assert.Equal(100, continent.GetBuffValue(Hp));
        foreach (int count in (int[])[5, 4])
        {
            continent.MonsterBookList.Add(new(new() { nameKey = "quest", essenceCount = 5, count = count }));
            continent.MonsterBookList[^1].MonsterBookBuffList.Add(new(Hp, 10));
        }
        Assert.Equal(10, continent.GetBuffValue(Hp));
        continent.MonsterBookList[1].Count++;
        Assert.Equal(120, continent.GetBuffValue(Hp));
    }

    [Theory]
    [InlineData(5, true, false, false)]
    [InlineData(14, false, false, false)]
    [InlineData(15, true, true, false)]
    [InlineData(31, true, true, true)]
    public void Timed_modes_let_in_who_fulfils_their_terms(int conditions, bool shown, bool arena, bool guilds)
    {
        FlightMission[] modes = [new Arena(new()), new GuildBattlefield(new()), new BossAnnihilation(new())];
        foreach (var mode in modes) mode.SetConditionsOfAdmission((FlightMissionConditions)conditions);
        Assert.All(modes, mode => Assert.Equal(shown, mode.IsEnterAdmitted));
        Assert.Equal([arena, guilds, arena], modes.Select(mode => mode.IsRealEnterAdmitted));
    }

    [Fact]
    public void A_finished_boss_is_there_again_at_the_next_opening()
    {
        var boss = new BossAnnihilation(new()) { isFinished = true };
        boss.SetConditionsOfAdmission(FlightMissionConditions.All);
        Assert.False(boss.IsRealEnterAdmitted);
        boss.RemoveConditionsOfAdmission(FlightMissionConditions.Time);
        boss.AddConditionsOfAdmission(FlightMissionConditions.Time);
        Assert.True(boss.IsRealEnterAdmitted);
    }

    // --- New servers ---

    [Theory]
    [InlineData(4, 11, 1, new int[0], true)]
    [InlineData(4, 11, 1, new[] { 1 }, false)]
    [InlineData(3, 13, 1, new[] { 1 }, false)] // a day is over after 24 hours
    [InlineData(3, 12, 2, new[] { 1 }, true)]
    public void A_new_servers_reward_can_be_had_once_a_day(int startDay, int startHour, int day, int[] received, bool rewardable)
    {
        var reward = new NewServerEvent(3, new(2026, 1, startDay, startHour, 0, 0), null, 7, 3, received);
        Assert.Equal((day, rewardable), (reward.RewardDay, reward.IsRewardable));
    }
}

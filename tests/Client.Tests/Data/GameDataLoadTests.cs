using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using Zererizoz.Protocol;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

public sealed class GameDataLoadTests : IDisposable
{
    static readonly GameData realm = new(new(2026, 1, 1, 12, 0, 0, TimeSpan.Zero), []);
    static readonly string record = realm.Tables.SerializeBase64String();

    readonly App app = new();
    readonly List<string> logged = [];
    readonly WPDGameDatas data = new();

    public GameDataLoadTests()
    {
        app.Logged += (_, line) => logged.Add(line);
        data.DeserializeFromBase64String(record);
        Config.LoadClientTexts(realm.Texts.In(Language.English).SerializeBase64String());
    }

    public void Dispose() => app.Dispose();

    string Fault() => Assert.Throws<GameDataException>(() => Config.LoadGameData(data)).Message;

    [Fact]
    public void An_item_without_texts_is_left_out_but_other_records_need_theirs()
    {
        data.items[3].descriptionKey = "gone";
        Config.LoadGameData(data);
        Assert.Equal(data.items.Where((_, i) => i != 3).Select(row => row.itemId), Config.ItemList.Select(item => item.ItemId));
        Assert.Equal([$"gameData.items[i].itemId : {data.items[3].itemId}", $"gameData.items[i].nameKey : {data.items[3].nameKey}"], logged);

        data.grades[1].nameKey = "gone";
        Assert.Contains("data.grades[1]: ", Fault());
        Assert.Equal("gone", Config.Dic["gone"]);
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
        Config.LoadGameData(data);
        Assert.Equal([2, 0, 3], Config.CharacterLevelList.Select(level => level.StatPoint));
        Assert.Equal(250, Config.GameConfig.MaxHeroLevel);
        data.heroLevels[0].tradition = 3;
        Assert.StartsWith("data.heroLevels[0]: ", Fault());
    }

    [Fact]
    public void Monsters_of_different_kinds_never_share_a_skill()
    {
        foreach (var monster in data.monsters) monster.monsterSkillId = data.monsterSkills[0].monsterSkillId;
        Config.LoadGameData(data);
        Assert.Equal(data.monsters.Length, Config.MonsterList.Select(monster => monster.MonsterSkill).Distinct().Count());
    }

    [Fact]
    public void The_best_set_of_gears_stands_first_with_its_own_bonuses()
    {
        data.equippedGearGradeSets = [new() { setId = 1 }, new() { setId = 3 }, new() { setId = 2 }];
        data.equippedGearGradeSetBuffs = [.. from id in (int[])[3, 1, 3, 2] select new WPDEquippedGearGradeSetBuff { setId = id, attrId = 5, value = id * 10 }];
        Config.LoadGameData(data);
        Assert.Equal([3, 2, 1], Config.EquippedGearGradeSetList.Select(set => set.SetId));
        Assert.Equal([30, 20, 10], Config.EquippedGearGradeSetList.Select(set => set.GetBuffValue(5)));
        Assert.Equal(0, Config.EquippedGearGradeSetList[0].GetBuffValue(6));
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

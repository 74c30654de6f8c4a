/*
 * Checks the texts, opening conditions and cooldowns of skills, and the titles that points lead
 * to. Learn puts a skill both into Config and on the hero of HeroTest, and the tests then drive it
 * by hand with levels and elapsed seconds.
 */
using Xunit;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

public sealed class SkillTests : HeroTest
{
    /// <summary>
    /// The kind goes into Config before the hero's skill that refers to it by id. Level 3 is the
    /// highest.
    /// </summary>
    AccountHeroSkill Learn(WPDHeroSkill kind, int level = 1)
    {
        kind.usable = true;
        Config.HeroSkillList.Add(new(kind));
        hero.AccountHeroSkillList.Add(new(kind.heroSkillId, level, 0, -1, 0, 0, 0, 0, maxHeroSkillLevel: 3));
        return hero.AccountHeroSkillList[^1];
    }

    [Theory]
    [InlineData(4, "8|6|120", "8|6|130")]
    [InlineData(5, "8|2.5|7|40", "8|2.5|7|45")]
    [InlineData(14, "8|2.5|3|120", "8|2.5|3|130")]
    [InlineData(1, "8|2.5|120", "8|2.5|130")]
    public void A_skill_tells_its_values_at_this_level_and_the_next(int id, string now, string next)
    {
        string text = now.Split('|').Length == 3 ? "{0}|{1}|{2}" : "{0}|{1}|{2}|{3}";
        var skill = Learn(new()
        {
            heroSkillId = id, descriptionKey = text, // which is shown, as there are no texts
            coolTime = 8, height = 6, radius = 2.5, duration = 3, factor = 1.1, factorPerLevel = 0.1, mp = 20, mpPerLevel = 5,
            abnormalStateId = 1, as_duration = 7, as_factor = 0.35, as_factorPerLevel = 0.05,
        }, level: 2);
        // At level 2 one step is added to each base value: 1.1 + 0.1 is shown as 120, 0.35 + 0.05
        // as 40, and 20 + 5 is the mp.
        Assert.Equal((now, next, 25, 30), (skill.Description, skill.NextDescription, skill.Mp, skill.NextMp));
        // Level 3 is the highest, so no next description is left.
        skill.Update(level: 3, 10, 20, 30, 40, 50);
        Assert.Equal((2, 3, 10, ""), (skill.OldLevel, skill.Level, skill.SkillDegree, skill.NextDescription));
    }

    [Fact]
    public void An_ultimate_skill_waits_for_all_others_but_those_that_ask_for_more()
    {
        var normal = Learn(new() { heroSkillId = 1, requiredHeroLevel = 31 }, level: 4);
        var ultimate = Learn(new() { heroSkillId = 2, isUltimateSkill = true, requiredHeroLevel = 30, requiredAllSkillLevel = 5 });
        Learn(new() { heroSkillId = 3, isUltimateSkill = true, requiredHeroLevel = 30, requiredAllSkillLevel = 6 });
        Assert.Equal((false, false), (normal.IsOpened, ultimate.IsOpened));
        // The first ultimate opens now that the normal skill has level 5, although that one is
        // itself still closed at hero level 30. The other ultimate is at level 1 but asks for 6,
        // more than 5, and so doesn't hold it back.
        normal.UpdateLevel(5);
        Assert.Equal((false, true), (normal.IsOpened, ultimate.IsOpened));
        hero.Level = 31;
        Assert.True(normal.IsOpened);
    }

    [Fact]
    public void A_used_skill_cools_down()
    {
        var skill = Learn(new() { heroSkillId = 1, coolTime = 8, abnormalStateId = 1, as_duration = 3 });
        skill.ResetHeroSkill();
        // Each call takes off the seconds given and returns the share left: 8 of 8, 6 of 8, then 0
        // rather than less, as 7 is more than 6.
        Assert.Equal((1, 0.75f, 0), (skill.UpdateRemainCoolTime(0), skill.UpdateRemainCoolTime(2), skill.UpdateRemainCoolTime(7)));
        // The state's 3 seconds run apart from the cooldown, whose calls above took nothing off
        // them.
        skill.UpdateAbnormalStateDurationTime(2);
        Assert.Equal(1, skill.AbnormalStateDurationTime);
    }

    [Theory]
    [InlineData(9, null, null)]
    [InlineData(10, 1, 1)]
    [InlineData(99, 2, 1)]
    [InlineData(500, 3, 2)]
    public void Points_reach_the_titles_of_the_own_class(int points, int? achieve, int? fame)
    {
        // Rows are class, title and points. The row of class 2 must be passed over: 99 points
        // reach the second title of class 1, which needs 50.
        Config.AchieveList = [.. from row in (int[][])[[1, 1, 10], [2, 9, 20], [1, 2, 50], [1, 3, 100]]
            select new Achieve(new() { heroId = row[0], achieveId = row[1], point = row[2] })];
        Config.FameList = [new(new() { fameId = 1, point = 10 }), new(new() { fameId = 2, point = 100 })];
        Assert.Equal((achieve, fame), (hero.GetAchieve(points)?.AchieveId, hero.GetFame(points)?.FameId));
    }
}

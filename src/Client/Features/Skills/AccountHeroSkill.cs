namespace Zererizoz.Client;

/// <summary>The hero's own state of a skill.</summary>
public partial class AccountHeroSkill(
    int heroSkillId, int level, int skillDegree, int slotId, int requiredHeroLevel, int requiredGold, int requiredMagicPowder,
    int requiredSkillDegree, int maxHeroSkillLevel)
{
    public int HeroSkillId { get; set; } = heroSkillId;
    public int Level { get; set; } = level;
    public int SkillDegree { get; set; } = skillDegree;
    public int SlotId { get; set; } = slotId; // on the skill bar; -1 for none

    // --- What the next level needs ---

    public int RequiredHeroLevel { get; set; } = requiredHeroLevel;
    public int RequiredGold { get; set; } = requiredGold;
    public int RequiredMagicPowder { get; set; } = requiredMagicPowder;
    public int RequiredSkillDegree { get; set; } = requiredSkillDegree;
    public int MaxHeroSkillLevel { get; set; } = maxHeroSkillLevel;

    public int OldLevel { get; set; } = level; // before the last level-up
    public HeroSkill HeroSkill { get; set; } = Config.HeroSkillList.Find(heroSkillId);
    public float RemainCoolTime { get; set; }
    public float AbnormalStateDurationTime { get; set; }

    public void Update(int level, int skillDegree, int requiredHeroLevel, int requiredGold, int requiredMagicPowder, int requiredSkillDegree)
    {
        (OldLevel, Level, SkillDegree) = (Level, level, skillDegree);
        (RequiredHeroLevel, RequiredSkillDegree) = (requiredHeroLevel, requiredSkillDegree);
        (RequiredGold, RequiredMagicPowder) = (requiredGold, requiredMagicPowder);
    }

    public void UpdateSkillDegree(int skillDegree) => SkillDegree = skillDegree;

    // --- What the selected hero can do with it ---

    /// <summary>As far as the hero's tradition lets it grow.</summary>
    public int CurrentMaxHeroSkillLevel => Hero.Tradition * 10 + 10;

    public int Mp => HeroSkill.Mp + HeroSkill.MpPerLevel * (Level - 1);
    public int NextMp => HeroSkill.Mp + HeroSkill.MpPerLevel * Level;

    public bool IsOpened => HeroSkill.IsUsable && (!HeroSkill.IsUltimateSkill || HasGrownOthers())
        && Hero.TotalLevel >= HeroSkill.RequiredHeroLevel;

    /// <summary>An ultimate skill asks for a level of all others, except of ultimate skills that ask for more than it does.</summary>
    bool HasGrownOthers()
    {
        foreach (var other in Hero.AccountHeroSkillList)
        {
            bool asksForMore = other.HeroSkill is { IsUltimateSkill: true } skill
                && (skill.RequiredHeroLevel > HeroSkill.RequiredHeroLevel || skill.RequiredAllSkillLevel > HeroSkill.RequiredAllSkillLevel);
            if (!asksForMore && other.HeroSkillId != HeroSkillId && other.Level < HeroSkill.RequiredAllSkillLevel) return false;
        }
        return true;
    }

    // --- Its text, with the values of a level ---

    public string Description => Describe(Level);
    public string NextDescription => Level == MaxHeroSkillLevel ? "" : Describe(Level + 1);

    string Describe(int level)
    {
        var (skill, state) = (HeroSkill, HeroSkill.AbnormalState);
        float percentage = Percentage(skill.Factor, skill.FactorPerLevel);
        return HeroSkillId switch
        {
            2 or 4 or 6 or 9 or 11 => string.Format(skill.Description, skill.CoolTime, skill.Height, percentage),
            8 or 14 or 502 => string.Format(skill.Description, skill.CoolTime, skill.Radius, skill.Duration, percentage),
            5 or 10 or 15 or 102 or 202 or 302 when state != null => string.Format(
                skill.Description, skill.CoolTime, skill.Radius, state.Duration, Percentage(state.Factor, state.FactorPerLevel)),
            _ => string.Format(skill.Description, skill.CoolTime, skill.Radius, percentage, percentage),
        };

        // Without the last digits, in which a sum of floats is never right.
        float Percentage(float factor, float perLevel) => MathF.Round((factor + (level - 1) * perLevel) * 100, 2);
    }

    // --- Cooling down ---

    /// <summary>The hero uses it.</summary>
    public void ResetHeroSkill()
    {
        RemainCoolTime = HeroSkill.CoolTime;
        if (HeroSkill.AbnormalState != null) AbnormalStateDurationTime = HeroSkill.AbnormalState.Duration;
    }

    /// <returns>the share of the time that is left.</returns>
    public float UpdateRemainCoolTime(float seconds)
    {
        RemainCoolTime = MathF.Max(RemainCoolTime - seconds, 0);
        return RemainCoolTime == 0 ? 0 : RemainCoolTime / HeroSkill.CoolTime;
    }

    public void UpdateAbnormalStateDurationTime(float seconds) =>
        AbnormalStateDurationTime = MathF.Max(AbnormalStateDurationTime - seconds, 0);

    // --- Called by name only ---

    public void UpdateLevel(int level) => Level = level;
}

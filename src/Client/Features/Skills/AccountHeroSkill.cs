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
    public bool IsOpened => NotBuilt<bool>();
    public void ResetHeroSkill() => NotBuilt();
}

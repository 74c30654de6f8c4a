/*
 * Carries one skill of a hero: its level, degree and slot, with the requirements in hero level,
 * gold, magic powder and degree.
 */
namespace Zererizoz.Protocol;

public sealed partial class WPDAccountHeroSkill : WPDPacketData
{
    public int accountHeroId;
    public int heroSkillId;
    public int level;
    public int skillDegree;
    public int slotId;
    public int requiredHeroLevel;
    public int requiredGold;
    public int requiredMagicPowder;
    public int requiredSkillDegree;
    public int maxHeroSkillLevel;
}

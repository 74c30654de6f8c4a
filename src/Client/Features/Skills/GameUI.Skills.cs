namespace Zererizoz.Client;

public sealed partial class GameUI
{
    [Child(".")] public SkillBar SkillBar { get; private set; }
    public void UpdateHeroSkills() => SkillBar.UpdateHeroSkills();
    public void UpdateSkillPopup() => SkillBar.UpdateSkillPopup();
    public void UpdateEquipSkill(int slotId, int skillId) => SkillBar.UpdateEquipSkill(slotId, skillId);
}

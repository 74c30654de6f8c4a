namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public SceneObject SkillPopup => m_trnfPanelSkill;

    /// <summary>The slot that the open skill panel is about.</summary>
    public int DesIdx { get; private set; }

    public void ChangeSkill(int nIdx) => NotBuilt();
    public void CloseSkillPopup() => NotBuilt();
    public void OnSkillPointerDown(int nIdx) => NotBuilt();
    public void OpenSkillPopup(int nIdx) => NotBuilt();
    public void UpdateEquipSkill() => NotBuilt();
    public void UpdateHeroSkills() => NotBuilt();
    public void UpdateSkillPopup() => NotBuilt();
}

namespace Zererizoz.Client;

/// <summary>The weapon's button and four skills around it. Holding a skill's button opens the panel in which another one is chosen.</summary>
public sealed partial class SkillBar : HudBehaviour
{
    const int WeaponSlot = (int)EnGearSlot.Weapon;

    sealed class SkillButton(SceneObject button)
    {
        public readonly SceneObject Object = button;
        public readonly Button Button = button.Get<Button>();
        public readonly Image Picture = button.Find<Image>("Image"), Cover = button.Find<Image>("ImageCover");
        public readonly Text Seconds = button.Find<Text>("ImageCover/Text");
    }

    [Child("Canvas/PanelMenuRightBottom2")] SceneObject battleMenu;
    [Child("Canvas/PanelSkill")] SceneObject skillPanel;

    SkillButton[] skillButtons;

    /// <summary>The player holds a skill's button.</summary>
    bool isHeld;

    /// <summary>The slot that the open skill panel is about.</summary>
    public int DesIdx { get; private set; } = -1;

    SkillButton[] SkillButtons =>
        skillButtons ??= [.. Enumerable.Range(0, 4).Select(slot => new SkillButton(battleMenu.Find($"ButtonSkill{slot}")))];

    public SceneObject SkillPopup => skillPanel;

    // --- The buttons ---

    public void UpdateHeroSkills()
    {
        var weapon = Hero.GetEquippedHeroGear(WeaponSlot);
        var gear = weapon == null ? null : Config.GetGear(weapon.GearId);
        bool isArmed = gear != null && Hero.IsWearable(weapon);
        int slotCount = Hero.GetSkillSlotCount();
        for (int slot = 0; slot < SkillButtons.Length; slot++)
        {
            SkillButtons[slot].Object.Active = slot < slotCount;
            SkillButtons[slot].Picture.Object.Active = false;
        }
        foreach (var skill in Hero.AccountHeroSkillList)
            if (skill.SlotId >= 0 && skill.SlotId < SkillButtons.Length && Hero.TotalLevel >= skill.HeroSkill.RequiredHeroLevel)
                ShowSkill(SkillButtons[skill.SlotId], skill, isArmed && (!skill.HeroSkill.IsUltimateSkill || gear.IsUltimateGear));

        // Of each pair of weapon kinds the second one has an even number.
        int kind = gear?.GearType % 2 == 0 ? 1 : 0;
        battleMenu.Need<Image>("ButtonAction/Image").Sprite =
            Config.LoadBundleAsset<Sprite>("gui_skills", $"b_sk_{Hero.ParentHeroId - 1}{kind}");
    }

    static void ShowSkill(SkillButton button, AccountHeroSkill skill, bool isUsable)
    {
        button.Object.Active = button.Picture.Object.Active = true;
        button.Picture.Sprite = SkillPicture(skill);
        button.Picture.Color = Color.White.WithAlpha(isUsable ? 1 : 0.3f);
        button.Button.IsInteractable = isUsable;
    }

    public static Sprite SkillPicture(AccountHeroSkill skill) => Config.LoadBundleAsset<Sprite>("gui_skills", $"sk_{skill.HeroSkillId:000}");

    /// <summary>Skills and their effects run on by the clock; a cover over the button shows how long it still takes.</summary>
    public void CoolSkills()
    {
        foreach (var skill in Hero.AccountHeroSkillList)
        {
            skill.UpdateRemainCoolTime(Clock.RealFrameLength);
            skill.UpdateAbnormalStateDurationTime(Clock.RealFrameLength);
        }
        if (!battleMenu.Active || Ui.HudMenus.IsBottomMenuOpen) return;
        for (int slot = 0; slot < SkillButtons.Length; slot++)
        {
            var button = SkillButtons[slot];
            if (!button.Object.Active || Hero.GetAccountHeroSkillBySlotId(slot) is not { } skill) continue;
            Cover(button.Cover, button.Seconds, (int)MathF.Ceiling(skill.RemainCoolTime), PartLeft(skill));
        }
    }

    static float PartLeft(AccountHeroSkill skill) => skill.RemainCoolTime > 0 ? skill.RemainCoolTime / skill.HeroSkill.CoolTime : 0;

    public void OnSkillPointerDown(int slot)
    {
        var weapon = Hero.GetEquippedHeroGear(WeaponSlot);
        bool isUltimate = Hero.GetAccountHeroSkillBySlotId(slot)?.HeroSkill.IsUltimateSkill ?? false;
        if (weapon == null) Ui.Tell("A02_TXT_083");
        else if (isUltimate && Config.GetGear(weapon.GearId) is { IsUltimateGear: false }) Ui.Tell("A02_TXT_184");
        isHeld = true;
    }

    public void OnSkillPointerUp() => isHeld = false;

    // --- The panel ---

    public void UpdateSkillPopup()
    {
        var skills = Hero.AccountHeroSkillList;
        for (int i = 0; i < 10; i++)
        {
            var entry = SkillEntry(i);
            entry.Need("ImageCheck").Active = false;
            entry.Active = i < skills.Count && skills[i].IsOpened;
            if (!entry.Active) continue;
            entry.Need<Image>("Image").Sprite = SkillPicture(skills[i]);
            entry.Need<Text>("TextLevel").Content = Say("A02_TXT_028", skills[i].Level);
            entry.Need<Text>("TextName").Content = skills[i].HeroSkill.Name;
        }
    }

    SceneObject SkillEntry(int index) => skillPanel.Find($"Background/ButtonSkill{index}");

    /// <summary>A skill that still cools down can't be taken out of its slot.</summary>
    public void OpenSkillPopup(int slot)
    {
        if (!isHeld || skillPanel.Active) return;
        var current = Hero.GetAccountHeroSkillBySlotId(slot);
        if (current != null && PartLeft(current) > 0)
        {
            Log.Info("Skill is cool time.");
            return;
        }
        DesIdx = slot;
        skillPanel.Active = true;
        int chosen = current == null ? -1 : Hero.GetSkillIndex(current);
        for (int i = 0; i < 10; i++) SkillEntry(i).Need("ImageCheck").Active = i == chosen;
    }

    /// <summary>Opens the panel without the slot's button being held.</summary>
    internal void OpenSkillPopupAtOnce(int slot)
    {
        isHeld = true;
        OpenSkillPopup(slot);
        isHeld = false;
    }

    internal Sprite PictureOf(int slot) => SkillButtons[slot].Picture.Sprite;

    public void CloseSkillPopup() => skillPanel.Active = false;

    public void ChangeSkill(int index)
    {
        var skill = Hero.AccountHeroSkillList[index];
        if (PartLeft(skill) > 0) return;
        CloseSkillPopup();
        if (skill.SlotId != DesIdx) Requests.SendEquipSkill(DesIdx, skill.HeroSkillId);
    }

    /// <summary>The server has put a skill into a slot. Where it was before, there is none now.</summary>
    public void UpdateEquipSkill(int slotId, int skillId)
    {
        if (Hero.GetAccountHeroSkillBySlotId(slotId) is { } replaced) replaced.SlotId = -1;
        if (Hero.AccountHeroSkillList.Find(static skill => skill.HeroSkillId, skillId) is { } chosen) chosen.SlotId = slotId;
        UpdateHeroSkills();
        UpdateSkillPopup();
    }
}

namespace Zererizoz.Client;

/// <summary>Shows the menus that the main quest has opened so far, and presents each new one, and each new skill.</summary>
public sealed partial class MenuActivationControl : Behaviour
{
    /// <summary>The groups of the HUD's buttons. Records count them from 1.</summary>
    public enum MenuType { RightTop, Bottom, TownMenu, LeftTop }

    /// <param name="canvasPath">the button's name in its group's grid.</param>
    /// <param name="imagePath">its picture inside it.</param>
    public readonly record struct IconPathAttribute(string canvasPath, string imagePath);

    /// <summary>Where skills are found: the character's button in the bottom menu.</summary>
    const int SkillIcon = 102, SkillMenu = (int)MenuType.Bottom + 1;

    static readonly Dictionary<int, string> GroupPaths = new()
    {
        [1] = "PanelMenuRightTop/", [2] = "PanelMenuBottom/", [3] = "PanelMenuRightBottom1/", [4] = "PanelMenuLeftTop/",
    };

    static readonly Dictionary<int, IconPathAttribute> IconPaths = new()
    {
        [1] = new("ButtonMenuDungeon", "Image"),
        [2] = new("ButtonMenuFriends", "Menu/Image"),
        [3] = new("ButtonMenuGuild", "Menu/Image"),
        [4] = new("ButtonMenuSelect", "Image"),
        [5] = new("ButtonMenuSwap", "Image"),
        [6] = new("ButtonMenuRefinery", "Menu/Image"),
        [7] = new("ButtonMenuExchange", "Image"),
        [8] = new("ButtonMenuArena", "Image"),
        [9] = new("ButtonMenuAssignment", "Image"),
        [10] = new("ButtonMenuIllust", "Menu/Image"),
        [11] = new("ButtonMenuEssense", "Menu/Image"),
        [100] = new("ButtonMenuTraining", "Image"),
        [101] = new("ButtonMenuQuests", "Menu/Image"),
        [102] = new("ButtonMenuCharacter", "Menu/Image"),
        [103] = new("ButtonMenuPets", "Menu/Image"),
        [104] = new("ButtonMenuCollection", "Menu/Image"),
    };

    /// <summary>All that a main quest has brought has been presented, and the story can go on.</summary>
    public readonly Signal OnMenuActivationComplete = new();

    /// <summary>Whether daily and suppression quests are open.</summary>
    public readonly Signal<bool, bool> OnUpdateSubQuest = new();

    public readonly Signal<bool> OnUpdateCanFlying = new();
    public readonly Signal<bool> OnUpdatePetRiding = new();

    /// <summary>The last alert of a run has gone.</summary>
    public readonly Signal PopupClearEvent = new();

    /// <summary>The main quest at which the last menu was presented, and the level that the last skill asked for.</summary>
    int lastPresentedQuestId, lastPresentedLevel;

    SceneObject MainCanvas => Object.Parent;

    // --- Menus ---

    /// <param name="playActivationEffect">a main quest has just been handed in: what it opens is presented.</param>
    public void UpdateMenuActivationByQuest(bool playActivationEffect)
    {
        var menus = Config.MenuActivationList;
        if (playActivationEffect) PresentMenuOf(Hero.MainQuestId);
        foreach (var menu in menus)
            if (menu.DisplayType == MenuActivation.DisplayType_NewIcon && FindIconRect(menu.IconId, menu.MenuType) is { } button)
                button.Object.Active = menu.IsMenuActivated;
        // This group begins empty, with nothing to fold away.
        var leftTop = MainCanvas.Find("PanelMenuLeftTop");
        leftTop.Need("Toggle").Active = leftTop.Need("Grid").Children.Any(button => button.Active);

        if (IsOpen(MenuActivation.kFlyingActivationNo) is { } canFly) OnUpdateCanFlying.Raise(canFly);
        if (IsOpen(MenuActivation.kPetRidingActivationNo) is { } canRide) OnUpdatePetRiding.Raise(canRide);
        OnUpdateSubQuest.Raise(IsOpen(MenuActivation.kDailyQuestActivationNo) ?? false, IsOpen(MenuActivation.kSupressQuestActivationNo) ?? false);
        if (playActivationEffect) GoOnWithStory();

        bool? IsOpen(int activationNo) => menus.Find(activationNo)?.IsMenuActivated;
    }

    /// <summary>Of the menus that are open from that quest on, only the first is presented, and only once.</summary>
    void PresentMenuOf(int questId)
    {
        if (lastPresentedQuestId >= questId || Config.MenuActivationList.FirstOrDefault(menu => menu.FirstMainQuestId == questId) is not { } opened) return;
        lastPresentedQuestId = questId;
        var (icon, button) = (GetIconSprite(opened.IconId, opened.MenuType), FindIconRect(opened.IconId, opened.MenuType));
        waitingAlerts.Enqueue((new(opened.Title, opened.Description, icon, button, skillOpen: false), opened.MenuType));
    }

    // --- Skills ---

    /// <summary>The hero has gained a level, or several.</summary>
    public void UpdateMenuActivationByLevel()
    {
        // One rise can be told twice, by the scene and with the hero's new values.
        int known = Math.Max(Hero.OldLevel, lastPresentedLevel);
        foreach (var skill in OpenSkills().Where(skill => skill.HeroSkill.RequiredHeroLevel > known))
        {
            if (lastPresentedLevel >= Hero.TotalLevel) return;
            lastPresentedLevel = skill.HeroSkill.RequiredHeroLevel;
            Present(skill);
        }
    }

    /// <summary>Presents the ultimate skills that had been waiting for this one to grow.</summary>
    public void UpdateMenuActivationBySkillLevel(AccountHeroSkill levelUpSkill)
    {
        foreach (var skill in OpenUltimateSkills())
        {
            var asks = skill.HeroSkill;
            if (levelUpSkill.HeroSkill.RequiredHeroLevel >= asks.RequiredHeroLevel || levelUpSkill.OldLevel >= asks.RequiredAllSkillLevel) continue;
            skill.OldLevel = skill.Level;
            Present(skill);
        }
    }

    /// <summary>The hero has taken an advanced class.</summary>
    public void UpdateMenuActivationAdvance()
    {
        foreach (var skill in OpenUltimateSkills()) Present(skill);
    }

    static IEnumerable<AccountHeroSkill> OpenSkills() => (Hero.AccountHeroSkillList ?? []).Where(skill => skill.HeroSkill != null && skill.IsOpened);

    static IEnumerable<AccountHeroSkill> OpenUltimateSkills() => OpenSkills().Where(skill => skill.HeroSkill.IsUltimateSkill);

    void Present(AccountHeroSkill skill)
    {
        var button = FindIconRect(SkillIcon, SkillMenu);
        waitingAlerts.Enqueue((new(skill.HeroSkill.Name, Say("A02_TXT_064"), SkillBar.SkillPicture(skill), button, skillOpen: true), SkillMenu));
    }

    // --- The HUD's buttons ---

    /// <returns>null if the HUD has no such button in that group.</returns>
    public Rectangle FindIconRect(int iconId, int menuType) =>
        GroupPaths.TryGetValue(menuType, out string group) && IconPaths.TryGetValue(iconId, out var icon)
            ? MainCanvas.Find<Rectangle>($"{group}Grid/{icon.canvasPath}")
            : null;

    /// <summary>Unfolds a group of buttons.</summary>
    public void OpenIconParent(int menuType)
    {
        if (GroupPaths.TryGetValue(menuType, out string group) && MainCanvas.Find<Toggle>($"{group}Toggle") is { } toggle) toggle.IsOn = true;
    }

    public static string GetImagePath(int iconId) => IconPaths.GetValueOrDefault(iconId).imagePath;

    public Sprite GetIconSprite(int iconId, int menuType)
    {
        if (FindIconRect(iconId, menuType) is { } button && button.Find<Image>(GetImagePath(iconId)) is { } image) return image.Sprite;
        Log.Info("ICON IS NULL");
        return null;
    }
}

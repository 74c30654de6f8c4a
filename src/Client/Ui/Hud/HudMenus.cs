namespace Zererizoz.Client;

/// <summary>
/// The menus: at the bottom all that belongs to the hero, at the top right what the day offers, and around the fighting hand
/// either the town's or the battle's.
/// </summary>
public sealed partial class HudMenus : HudBehaviour
{
    [Child("Canvas/JoystickImg")] CJoyStick joystick;
    [Child("Canvas/PanelChat")] ChatControl chatPanel;
    [Child("Canvas/PanelMenuRightBottom1")] SceneObject townMenu;
    [Child("Canvas/PanelMenuRightBottom2")] SceneObject battleMenu;
    [Child("Canvas/PanelMenuRightTop")] SceneObject rightTopMenu;
    [Child("Canvas/PanelMenuLeftTop")] SceneObject leftTopMenu;
    [Child("Canvas/PanelMenuActivation")] MenuActivationControl menuActivation;
    [Child("Canvas/PanelMenuBottom")] SceneObject bottomMenu;
    [Child("Canvas/PanelMenuRight")] SceneObject rightMenu;
    [Child("Canvas/PanelMenuBottom/Toggle")] Toggle bottomToggle;
    [Child("Canvas/PanelMenuBottom/Default")] SceneObject bottomDefault;
    [Child("Canvas/PanelMenuBottom/Background")] SceneObject bottomGround;
    [Child("Canvas/PanelMenuBottom/Image")] SceneObject bottomBar;
    [Child("Canvas/PanelMenuBottom/Grid")] BottomMenuAnimController bottomGrid;
    [Child("Canvas/PanelMenuRight/ToggleAuto")] Toggle autoToggle;
    [Child("Canvas/PanelMenuRight/ToggleAuto/Background/Image")] SceneObject autoRing;
    [Child("Canvas/PanelMenuRight/ImageSubMenu")] SceneObject systemSubMenu;
    [Child("Canvas/PanelMenuRightBottom1/Toggle")] Toggle townToggle;
    [Child("Canvas/PanelMenuRightTop/Toggle")] Toggle rightTopToggle;

    /// <summary>All of the hero's menus are shown.</summary>
    public bool IsBottomMenuOpen;

    /// <summary>What lies around the fighting hand: the town's places, weapon and skills, or in the air nothing.</summary>
    enum HandMenu { None, Town, Battle }

    HandMenu handMenu;

    // --- Automatic battle ---

    public void ShowAutoPlayerArrow(bool isVisible) => autoToggle.Need("TutorialArrow").Active = isVisible;

    public void SetAutoToggle(bool flag) => autoToggle.IsOn = flag;

    // --- The hero's menus ---

    public void OnValueChangedBottomMenu()
    {
        IsBottomMenuOpen = bottomToggle.IsOn;
        if (!IsBottomMenuOpen)
        {
            Run(FoldBottomGrid);
            return;
        }
        Ui.PopupClear.On(this, CloseBottomMenu);
        joystick.Reset();
        ShowBottomGrid(true);
        bottomToggle.Object.Active = false;
    }

    public void CloseBottomMenu()
    {
        Ui.PopupClear.Off(CloseBottomMenu);
        joystick.Object.Active = chatPanel.Object.Active = true;
        bottomToggle.IsOn = false;
    }

    /// <summary>A window has come, from one of its buttons or by itself: behind it the menus have done their work.</summary>
    internal void FoldBottomMenu()
    {
        if (IsBottomMenuOpen) CloseBottomMenu();
    }

    /// <summary>The buttons leave before what they covered comes back.</summary>
    IEnumerator<Wait> FoldBottomGrid()
    {
        if (!bottomGrid.Object.Active) yield break;
        yield return bottomGrid.Run(bottomGrid.EndCenterAnim, 0.2f);
        ShowBottomGrid(false);
        bottomToggle.Object.Active = true;
    }

    void ShowBottomGrid(bool isShown)
    {
        bottomGround.Active = bottomBar.Active = bottomGrid.Object.Active = isShown;
        bottomDefault.Active = joystick.Object.Active = chatPanel.Object.Active = !isShown;
        ShowHandMenu();
        if (handMenu == HandMenu.Battle) Ui.SkillBar.UpdateHeroSkills();
    }

    // --- Around the fighting hand ---

    public void ShowRightBottomTownMenu(bool isVisible) => Take(isVisible ? HandMenu.Town : HandMenu.Battle);

    public void ShowRightBottomBattleMenu(bool isVisible) => Take(isVisible ? HandMenu.Battle : HandMenu.Town);

    public void CloseRightBottomMenu() => Take(HandMenu.None);

    void Take(HandMenu menu)
    {
        handMenu = menu;
        ShowHandMenu();
        ShowAutoPlayerButton(menu == HandMenu.Battle);
    }

    /// <summary>The hero's menus cover it, and give it back.</summary>
    void ShowHandMenu()
    {
        townMenu.Active = handMenu == HandMenu.Town && !bottomGrid.Object.Active;
        battleMenu.Active = handMenu == HandMenu.Battle && !bottomGrid.Object.Active;
    }

    public void ShowAutoPlayerButton(bool isVisible)
    {
        autoToggle.Object.Active = isVisible;
        if (!isVisible) autoToggle.IsOn = false;
    }

    public void OnValueChangedAutoPlay()
    {
        if (autoToggle.IsOn)
        {
            Ui.MainQuestLine.SetVisibleMainQuestBorder(false);
            Ui.SubQuestLines.SetVisibleSubQuestBorder(false);
        }
        autoRing.Active = autoToggle.IsOn;
    }

    /// <summary>The town's big button shows what a touch would do.</summary>
    /// <param name="number">1 while nobody is near, 2 beside somebody to talk to.</param>
    public void SetActionButton(int number)
    {
        foreach (var look in townMenu.Need("ButtonAction").Children) look.Active = look.Name == $"Talk{number}";
    }

    /// <summary>The town's places fold away.</summary>
    public void OnValueChangedRightButtom1Menu()
    {
        bool isOn = townToggle.IsOn;
        townToggle.Need("Background/Image").Active = !isOn;
        townMenu.Need("Grid").Active = isOn;
        if (isOn) Ui.TargetPanels.CloseTargetPlayerInfo();
    }

    // --- At the top ---

    public void ShowRightTopMenu(bool isVisible) => rightTopMenu.Active = isVisible;

    public void OnValueChangedRightTopMenu()
    {
        rightTopToggle.Need("Background/Image").Active = !rightTopToggle.IsOn;
        rightTopMenu.Need("Grid").Active = rightTopToggle.IsOn;
    }

    /// <summary>Notices and mail fold away below the map, and come back.</summary>
    public void OpenSystemSubMemu()
    {
        systemSubMenu.Active = !systemSubMenu.Active;
        Ui.MenuMarks.MarkFoldedPost();
    }

    /// <returns>whether it was open.</returns>
    public bool FoldRightTopMenu()
    {
        bool wasOpen = rightTopToggle.IsOn;
        rightTopToggle.IsOn = false;
        return wasOpen;
    }

    public void UnfoldRightTopMenu() => rightTopToggle.IsOn = true;

    public void ShowLeftTopMenu(bool isVisible) => leftTopMenu.Active = isVisible;

    // --- Which buttons there are ---

    /// <summary>What has been presented stood in unfolded menus. A window that has come meanwhile is the player's, and stays.</summary>
    void FoldAfterNews()
    {
        if (!Ui.HasWindows) Ui.ClearPopup();
    }

    /// <summary>Shows the menus that the story has opened, and from now on each one that it opens.</summary>
    public void ShowOpenMenus()
    {
        menuActivation.OnMenuActivationComplete.On(this, Ui.UpdateChapterOpen);
        menuActivation.OnUpdateSubQuest.On(this, Ui.SubQuestLines.UpdateSubQuest);
        menuActivation.OnUpdateCanFlying.On(this, isOpen => bottomMenu.Need("Default/ButtonMenuFly").Active = isOpen);
        menuActivation.OnUpdatePetRiding.On(this, isOpen => bottomMenu.Need("Default/ButtonMenuPetRide").Active = isOpen);
        menuActivation.PopupClearEvent.On(this, FoldAfterNews);
        rightTopMenu.Need("Grid/ButtonMenuSelect").Active = true;
        bottomMenu.Need("Grid/ButtonMenuRefinery").Active = true;
        UpdateUltimateRefineryButton();
        Ui.UpdateMenuActivationByQuest(false);
    }

    /// <summary>Shows the buttons that depend on the hero, the day and the service. Their texts stand in the templates.</summary>
    public void InitString()
    {
        if (Config.ServiceMode == EnServiceMode.Rirarovev && Config.PlatformID != EnPlatformID.IOS)
        {
            bottomMenu.Need("Grid/ButtonGooglePlayGame").Active = true;
            On(bottomMenu, "Grid/ButtonGooglePlayGame/Menu", Ui.ShowAchievement);
        }
        ShowRelocationButton(Config.SystemSettingList.GetValueOrDefault("serviceRelocationRequestBtnYn") == "Y");
        Ui.SendServiceRelocationInfo();
        UpdateMarketButton();
        rightMenu.Need("ImageSubMenu/ButtonMenuNotice").Active = Config.IsVisibleFriend;
        rightTopMenu.Need("Grid/ButtonMenuSpecialEvent").Active = true;
        UpdateAdvanceQuestButton();
        OnValueChangedAutoPlay();

        On(rightTopMenu, "Grid/ButtonMenuAdvanceQuest", Ui.OpenAdvanceQuestPopup);
        On(rightTopMenu, "Grid/ButtonMenuNewServerEvent", Ui.OpenNewServerEventPopup);
        On(rightTopMenu, "Grid/ButtonMenuPickEvent", Ui.OpenPickEventPopup);
    }

    void ShowRelocationButton(bool isVisible) => Show(leftTopMenu, "Grid/ButtonMenuServiceRelocation", isVisible);

    public void SetVisibleNewServerEventButton(bool isVisible) => Show(rightTopMenu, "Grid/ButtonMenuNewServerEvent", isVisible);

    public void UpdateAdvanceQuestButton() =>
        Show(rightTopMenu, "Grid/ButtonMenuAdvanceQuest", !Hero.IsAdvanced && Hero.TotalLevel >= Config.GameConfig.HeroAdvanceActivationLevel);

    public void UpdateUltimateRefineryButton() => Show(bottomMenu, "Grid/ButtonMenuUltimateRefinery", Hero.IsAdvanced);

    public void UpdateMarketButton()
    {
        if (Ui.IsMenuActivated(MenuNo.Market)) Show(rightTopMenu, "Grid/ButtonMenuExchange", true);
    }

    // --- The names by which others know them ---

    public bool m_bBottomMenuOpen { get => IsBottomMenuOpen; set => IsBottomMenuOpen = value; }

    // --- Called by name only ---

    public void ShowBottomMenu(bool isVisible) => bottomMenu.Active = isVisible;
}

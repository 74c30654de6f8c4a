namespace Zererizoz.Client;

/// <summary>
/// The menus: at the bottom all that belongs to the hero, at the top right what the day offers, and around the fighting hand
/// either the town's or the battle's.
/// </summary>
public sealed partial class HudMenus : HudBehaviour
{
    [Child("Canvas/JoystickImg")] CJoyStick m_trnfJoystickImg;
    [Child("Canvas/PanelChat")] ChatControl m_chatCtrl;
    [Child("Canvas/PanelMenuRightBottom1")] SceneObject m_trnfPanelMenuRightBottom1;
    [Child("Canvas/PanelMenuRightBottom2")] SceneObject m_trnfPanelMenuRightBottom2;
    [Child("Canvas/PanelMenuRightTop")] SceneObject m_trnfPanelMenuRightTop;
    [Child("Canvas/PanelMenuLeftTop")] SceneObject m_trnfPanelMenuLeftTop;
    [Child("Canvas/PanelMenuActivation")] MenuActivationControl m_menuActivationCtrl;
    [Child("Canvas/PanelMenuBottom")] SceneObject m_trnfPanelMenuBottom;
    [Child("Canvas/PanelMenuRight")] SceneObject m_trnfPanelMenuRight;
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
    public bool m_bBottomMenuOpen;

    /// <summary>What lies around the fighting hand: the town's places, weapon and skills, or in the air nothing.</summary>
    enum HandMenu { None, Town, Battle }

    HandMenu handMenu;

    // --- Automatic battle ---

    public void ShowAutoPlayerArrow(bool bVisible) => autoToggle.Need("TutorialArrow").Active = bVisible;

    public void SetAutoToggle(bool flag) => autoToggle.IsOn = flag;

    // --- The hero's menus ---

    public void OnValueChangedBottomMenu()
    {
        m_bBottomMenuOpen = bottomToggle.IsOn;
        if (!m_bBottomMenuOpen)
        {
            Run(CloseBottomGridMenu);
            return;
        }
        Ui.PopupClear.On(this, CloseBottomMenu);
        m_trnfJoystickImg.Reset();
        ShowBottomGrid(true);
        bottomToggle.Object.Active = false;
    }

    public void CloseBottomMenu()
    {
        Ui.PopupClear.Off(CloseBottomMenu);
        m_trnfJoystickImg.Object.Active = m_chatCtrl.Object.Active = true;
        bottomToggle.IsOn = false;
    }

    /// <summary>A window has come, from one of its buttons or by itself: behind it the menus have done their work.</summary>
    internal void FoldBottomMenu()
    {
        if (m_bBottomMenuOpen) CloseBottomMenu();
    }

    /// <summary>The buttons leave before what they covered comes back.</summary>
    IEnumerator<Wait> CloseBottomGridMenu()
    {
        if (!bottomGrid.Object.Active) yield break;
        yield return bottomGrid.Run(bottomGrid.EndCenterAnim, 0.2f);
        ShowBottomGrid(false);
        bottomToggle.Object.Active = true;
    }

    void ShowBottomGrid(bool isShown)
    {
        bottomGround.Active = bottomBar.Active = bottomGrid.Object.Active = isShown;
        bottomDefault.Active = m_trnfJoystickImg.Object.Active = m_chatCtrl.Object.Active = !isShown;
        ShowHandMenu();
        if (handMenu == HandMenu.Battle) Ui.SkillBar.UpdateHeroSkills();
    }

    // --- Around the fighting hand ---

    public void ShowRightBottomTownMenu(bool bVisible) => Take(bVisible ? HandMenu.Town : HandMenu.Battle);

    public void ShowRightBottomBattleMenu(bool bVisible) => Take(bVisible ? HandMenu.Battle : HandMenu.Town);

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
        m_trnfPanelMenuRightBottom1.Active = handMenu == HandMenu.Town && !bottomGrid.Object.Active;
        m_trnfPanelMenuRightBottom2.Active = handMenu == HandMenu.Battle && !bottomGrid.Object.Active;
    }

    public void ShowAutoPlayerButton(bool bVisible)
    {
        autoToggle.Object.Active = bVisible;
        if (!bVisible) autoToggle.IsOn = false;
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
    /// <param name="nId">1 while nobody is near, 2 beside somebody to talk to.</param>
    public void SetActionButton(int nId)
    {
        foreach (var look in m_trnfPanelMenuRightBottom1.Need("ButtonAction").Children) look.Active = look.Name == $"Talk{nId}";
    }

    /// <summary>The town's places fold away.</summary>
    public void OnValueChangedRightButtom1Menu()
    {
        bool isOn = townToggle.IsOn;
        townToggle.Need("Background/Image").Active = !isOn;
        m_trnfPanelMenuRightBottom1.Need("Grid").Active = isOn;
        if (isOn) Ui.TargetPanels.CloseTargetPlayerInfo();
    }

    // --- At the top ---

    public void ShowRightTopMenu(bool bVisible) => m_trnfPanelMenuRightTop.Active = bVisible;

    public void OnValueChangedRightTopMenu()
    {
        rightTopToggle.Need("Background/Image").Active = !rightTopToggle.IsOn;
        m_trnfPanelMenuRightTop.Need("Grid").Active = rightTopToggle.IsOn;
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

    public void ShowLeftTopMenu(bool bShow) => m_trnfPanelMenuLeftTop.Active = bShow;

    // --- Which buttons there are ---

    /// <summary>Shows the menus that the story has opened, and from now on each one that it opens.</summary>
    public void ShowOpenMenus()
    {
        m_menuActivationCtrl.OnMenuActivationComplete.On(this, Ui.UpdateChapterOpen);
        m_menuActivationCtrl.OnUpdateSubQuest.On(this, Ui.SubQuestLines.UpdateSubQuest);
        m_menuActivationCtrl.OnUpdateCanFlying.On(this, isOpen => m_trnfPanelMenuBottom.Need("Default/ButtonMenuFly").Active = isOpen);
        m_menuActivationCtrl.OnUpdatePetRiding.On(this, isOpen => m_trnfPanelMenuBottom.Need("Default/ButtonMenuPetRide").Active = isOpen);
        m_menuActivationCtrl.PopupClearEvent.On(this, Ui.ClearPopup);
        m_trnfPanelMenuRightTop.Need("Grid/ButtonMenuSelect").Active = true;
        m_trnfPanelMenuBottom.Need("Grid/ButtonMenuRefinery").Active = true;
        UpdateUltimateRefineryButton();
        Ui.UpdateMenuActivationByQuest(false);
    }

    /// <summary>Shows the buttons that depend on the hero, the day and the service. Their texts stand in the templates.</summary>
    public void InitString()
    {
        if (Config.ServiceMode == EnServiceMode.Rirarovev && Config.PlatformID != EnPlatformID.IOS)
        {
            m_trnfPanelMenuBottom.Need("Grid/ButtonGooglePlayGame").Active = true;
            On(m_trnfPanelMenuBottom, "Grid/ButtonGooglePlayGame/Menu", Ui.ShowAchievement);
        }
        SetVisibleServiceRelocationButton(Config.SystemSettingList.GetValueOrDefault("serviceRelocationRequestBtnYn") == "Y");
        Ui.SendServiceRelocationInfo();
        UpdateMarketButton();
        m_trnfPanelMenuRight.Need("ImageSubMenu/ButtonMenuNotice").Active = Config.IsVisibleFriend;
        m_trnfPanelMenuRightTop.Need("Grid/ButtonNewServerEvent").Active = GameUI.IsNewServerEventOn();
        m_trnfPanelMenuRightTop.Need("Grid/ButtonMenuSpecialEvent").Active = true;
        UpdateAdvanceQuestButton();
        OnValueChangedAutoPlay();

        On(m_trnfPanelMenuRightTop, "Grid/ButtonMenuAdvanceQuest", Ui.OpenAdvanceQuestPopup);
        On(m_trnfPanelMenuRightTop, "Grid/ButtonMenuNewServerEvent", Ui.OpenNewServerEventPopup);
        On(m_trnfPanelMenuRightTop, "Grid/ButtonMenuPickEvent", Ui.OpenPickEventPopup);
    }

    void SetVisibleServiceRelocationButton(bool bVisible) => Show(m_trnfPanelMenuLeftTop, "Grid/ButtonMenuServiceRelocation", bVisible);

    public void SetVisibleNewServerEventButton(bool bVisible) => Show(m_trnfPanelMenuRightTop, "Grid/ButtonMenuNewServerEvent", bVisible);

    public void UpdateAdvanceQuestButton() =>
        Show(m_trnfPanelMenuRightTop, "Grid/ButtonMenuAdvanceQuest", !Hero.IsAdvanced && Hero.TotalLevel >= Config.GameConfig.HeroAdvanceActivationLevel);

    public void UpdateUltimateRefineryButton() => Show(m_trnfPanelMenuBottom, "Grid/ButtonMenuUltimateRefinery", Hero.IsAdvanced);

    public void UpdateMarketButton()
    {
        if (Ui.IsMenuActivated(MenuNo.Market)) Show(m_trnfPanelMenuRightTop, "Grid/ButtonMenuExchange", true);
    }

    // --- Called by name only ---

    public void ShowBottomMenu(bool bVisible) => m_trnfPanelMenuBottom.Active = bVisible;
}

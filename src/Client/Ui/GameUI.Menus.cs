namespace Zererizoz.Client;

// The menus: at the bottom all that belongs to the hero, at the top right what the day offers, and around the fighting hand
// either the town's or the battle's.
public sealed partial class GameUI
{
    [Child("Canvas/PanelMenuBottom/Toggle")] Toggle bottomToggle;
    [Child("Canvas/PanelMenuBottom/Default")] SceneObject bottomDefault;
    [Child("Canvas/PanelMenuBottom/Background")] SceneObject bottomGround;
    [Child("Canvas/PanelMenuBottom/Image")] SceneObject bottomBar;
    [Child("Canvas/PanelMenuBottom/Grid")] BottomMenuAnimController bottomGrid;
    [Child("Canvas/PanelMenuRight/ToggleAuto")] Toggle autoToggle;
    [Child("Canvas/PanelMenuRight/ToggleAuto/Background/Image")] SceneObject autoRing;
    [Child("Canvas/PanelMenuRightBottom1/Toggle")] Toggle townToggle;
    [Child("Canvas/PanelMenuRightTop/Toggle")] Toggle rightTopToggle;

    /// <summary>All of the hero's menus are shown.</summary>
    bool m_bBottomMenuOpen;

    /// <summary>Here the town's menu is shown where elsewhere the skills are.</summary>
    bool IsTownMenuHere => App.Scenes.Active.Name is "Town" or "Region_08";

    // --- Automatic battle ---

    public void ShowAutoPlayerArrow(bool bVisible) => autoToggle.Find("TutorialArrow").Active = bVisible;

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
        PopupClear.On(this, CloseBottomMenu);
        m_trnfJoystickImg.Reset();
        ShowBottomGrid(true);
        ShowBesideBottomMenu(false);
        bottomToggle.Object.Active = false;
    }

    public void CloseBottomMenu()
    {
        PopupClear.Off(CloseBottomMenu);
        m_trnfJoystickImg.Object.Active = m_chatCtrl.Object.Active = true;
        bottomToggle.IsOn = false;
    }

    /// <summary>The buttons leave before what they covered comes back.</summary>
    IEnumerator<Wait> CloseBottomGridMenu()
    {
        if (!bottomGrid.Object.Active) yield break;
        yield return bottomGrid.Run(bottomGrid.EndCenterAnim, 0.2f);
        ShowBottomGrid(false);
        ShowBesideBottomMenu(true);
        bottomToggle.Object.Active = true;
    }

    void ShowBottomGrid(bool isShown)
    {
        bottomGround.Active = bottomBar.Active = bottomGrid.Object.Active = isShown;
        bottomDefault.Active = m_trnfJoystickImg.Object.Active = m_chatCtrl.Object.Active = !isShown;
    }

    void ShowBesideBottomMenu(bool isShown)
    {
        if (IsTownMenuHere) m_trnfPanelMenuRightBottom1.Active = isShown;
        else
        {
            m_trnfPanelMenuRightBottom2.Active = isShown;
            UpdateHeroSkills();
        }
    }

    /// <summary>Marks one of the hero's menus: there is something new.</summary>
    public void TurnBottomGridButton(ContentsNotice noticeTarget, bool bVisible)
    {
        string button = _noticeButtonName[(int)noticeTarget];
        if (button == "") return;
        m_trnfPanelMenuBottom.Find($"Grid/{button}/Menu/ContentsNoticeMark").Active = bVisible;
        _isShowingNotice[(int)noticeTarget] = bVisible;
    }

    // --- Around the fighting hand ---

    public void ShowRightBottomTownMenu(bool bVisible) => ShowRightBottomMenus(bVisible, !bVisible);

    public void ShowRightBottomBattleMenu(bool bVisible) => ShowRightBottomMenus(!bVisible, bVisible);

    public void CloseRightBottomMenu() => ShowRightBottomMenus(false, false);

    void ShowRightBottomMenus(bool isTown, bool isBattle)
    {
        m_trnfPanelMenuRightBottom1.Active = isTown;
        m_trnfPanelMenuRightBottom2.Active = isBattle;
        ShowAutoPlayerButton(isBattle);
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
            SetVisibleMainQuestBorder(false);
            SetVisibleSubQuestBorder(false);
        }
        autoRing.Active = autoToggle.IsOn;
    }

    /// <summary>The town's places fold away.</summary>
    public void OnValueChangedRightButtom1Menu()
    {
        bool isOn = townToggle.IsOn;
        townToggle.Find("Background/Image").Active = !isOn;
        m_trnfPanelMenuRightBottom1.Find("Grid").Active = isOn;
        if (isOn) CloseTargetPlayerInfo();
    }

    // --- At the top right ---

    public void ShowRightTopMenu(bool bVisible) => m_trnfPanelMenuRightTop.Active = bVisible;

    public void OnValueChangedRightTopMenu()
    {
        rightTopToggle.Find("Background/Image").Active = !rightTopToggle.IsOn;
        m_trnfPanelMenuRightTop.Find("Grid").Active = rightTopToggle.IsOn;
    }
}

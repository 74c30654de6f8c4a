namespace Zererizoz.Client;

// What stands in the scene.
public sealed partial class GameUI
{
    [Child("UI Camera")] public CanvasCamera UICamera1;
    [Child("LoadingScreen")] LoadingControl m_loadingCtrl;
    public LoadingControl LoadingCtrl => m_loadingCtrl;

    // --- The HUD ---

    [Child("Canvas")] public SceneObject m_trnfCanvas;
    [Child("Canvas")] public Canvas canvas;
    [Child("Canvas/PanelTouch")] PanelTouch m_panelTouch;
    [Child("Canvas/PanelHUD")] SceneObject m_trnfPanelHUD;
    [Child("Canvas/PanelCharacterInfo")] SceneObject m_trnfPanelCharacterInfo;
    [Child("Canvas/PanelQuest")] SceneObject m_trnfPanelQuest;
    [Child("Canvas/PanelQuest/ImageQuestScroll")] SlowSwipeCircularScroll m_subQuestSwipeCtrl;
    [Child("Canvas/PanelMenuBottom")] SceneObject m_trnfPanelMenuBottom;
    [Child("Canvas/PanelMenuRight")] SceneObject m_trnfPanelMenuRight;
    [Child("Canvas/PanelMenuRightTop")] SceneObject m_trnfPanelMenuRightTop;
    [Child("Canvas/PanelMenuLeftTop")] SceneObject m_trnfPanelMenuLeftTop;
    [Child("Canvas/PanelMenuRightBottom1")] SceneObject m_trnfPanelMenuRightBottom1;
    [Child("Canvas/PanelMenuRightBottom2")] SceneObject m_trnfPanelMenuRightBottom2;
    [Child("Canvas/PanelWarning")] SceneObject m_trnfPanelWarning;
    [Child("Canvas/PanelMinimap")] SceneObject m_trnfPanelMinimap;
    [Child("Canvas/PanelChat")] ChatControl m_chatCtrl;
    [Child("Canvas/PanelGame")] SceneObject m_trnfPanelGame;
    [Child("Canvas/PanelSkill")] SceneObject m_trnfPanelSkill;
    [Child("Canvas/PanelPotion")] SceneObject m_trPanelPotion;
    [Child("Canvas/PanelBuff")] SceneObject m_trnfPanelBuff;
    [Child("Canvas/PanelPvpMode")] SceneObject m_trnfPanelPvpMode;
    [Child("Canvas/PanelDeadPopup")] SceneObject m_trnfPanelDead;
    [Child("Canvas/PanelDeadPopupInBattlefield")] SceneObject m_trnfPanelDeadInBattlefield;
    [Child("Canvas/JoystickImg")] CJoyStick m_trnfJoystickImg;
    [Child("Canvas/SystemMessagePanel")] SystemMessageControl m_systemMessageCtrl;
    [Child("Canvas/PanelMenuActivation")] MenuActivationControl m_menuActivationCtrl;
    [Child("Canvas/PanelChapterOpen")] ChapterOpenControl m_chapterOpenCtrl;

    [Child("Canvas/PanelBottomNotice")] SceneObject m_trnfPanelBottomMenuNotice;
    [Child("Canvas/PanelBottomNotice/Layout/PopupTrainingRes")] SceneObject m_trnfPopTrainingRes;
    [Child("Canvas/PanelBottomNotice/Layout/PanelMissionTimeNotice")] FlightMissionControl m_missionTimeNoticeCtrl;
    [Child("Canvas/PanelBottomNotice/Layout/StartFlying")] SceneObject m_trnfFlyingGauge;
    [Child("Canvas/PanelBottomNotice/Layout/StartFlying/Slider")] Slider m_sliderGauge;

    // --- What covers windows ---

    [Child("Canvas2")] public SceneObject m_trnfCanvas2;
    [Child("Canvas2/PanelGame")] SceneObject m_trnfPanelGame2;
    [Child("Canvas2/PanelCoupon")] SceneObject couponDialog;
    [Child("Canvas2/PanelChangeHeroName")] SceneObject heroNameDialog;
    [Child("Canvas2/Toast Panel")] ToastControl m_toastCtrl;
    [Child("Canvas2/Loading")] SceneObject busySign;
}

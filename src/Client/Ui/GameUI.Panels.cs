namespace Zererizoz.Client;

// The children that the root itself needs. Each piece of the HUD names its own.
public sealed partial class GameUI
{
    [Child("UI Camera")] public CanvasCamera UICamera1;
    [Child("LoadingScreen")] internal LoadingControl m_loadingCtrl;
    public LoadingControl LoadingCtrl => m_loadingCtrl;

    // --- The HUD ---

    [Child("Canvas")] public SceneObject m_trnfCanvas;
    [Child("Canvas")] public Canvas canvas;
    [Child("Canvas/PanelTouch")] PanelTouch m_panelTouch;
    [Child("Canvas/PanelPopup")] Image backdrop;
    [Child("Canvas/PanelPvpMode")] SceneObject firstChoice;
    [Child("Canvas/PanelMinimap")] SceneObject m_trnfPanelMinimap;
    [Child("Canvas/PanelChat")] ChatControl m_chatCtrl;
    [Child("Canvas/JoystickImg")] CJoyStick m_trnfJoystickImg;
    [Child("Canvas/SystemMessagePanel")] SystemMessageControl m_systemMessageCtrl;
    [Child("Canvas/PanelMenuActivation")] MenuActivationControl m_menuActivationCtrl;
    [Child("Canvas/PanelChapterOpen")] internal ChapterOpenControl m_chapterOpenCtrl;
    [Child("Canvas/PanelBottomNotice/Layout/PanelMissionTimeNotice")] FlightMissionControl m_missionTimeNoticeCtrl;

    // --- What covers windows ---

    [Child("Canvas2")] public SceneObject m_trnfCanvas2;
    [Child("Canvas2/Toast Panel")] ToastControl m_toastCtrl;
}

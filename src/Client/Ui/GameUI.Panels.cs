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
    [Child("Canvas/PanelTouch")] PanelTouch touchPanel;
    [Child("Canvas/PanelPopup")] Image backdrop;
    [Child("Canvas/PanelPvpMode")] SceneObject firstChoice;
    [Child("Canvas/PanelMinimap")] SceneObject minimapPanel;
    [Child("Canvas/PanelChat")] ChatControl chatPanel;
    [Child("Canvas/JoystickImg")] CJoyStick joystick;
    [Child("Canvas/SystemMessagePanel")] SystemMessageControl systemMessages;
    [Child("Canvas/PanelMenuActivation")] MenuActivationControl menuActivation;
    [Child("Canvas/PanelChapterOpen")] internal ChapterOpenControl m_chapterOpenCtrl;
    [Child("Canvas/PanelBottomNotice/Layout/PanelMissionTimeNotice")] FlightMissionControl missionNotice;

    // --- What covers windows ---

    [Child("Canvas2")] public SceneObject m_trnfCanvas2;
    [Child("Canvas2/Toast Panel")] ToastControl toasts;
}

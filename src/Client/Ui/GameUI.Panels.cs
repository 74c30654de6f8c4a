namespace Zererizoz.Client;

// The children that the root itself needs. Each piece of the HUD names its own.
public sealed partial class GameUI
{
    [Child("UI Camera")] public CanvasCamera UICamera1;
    [Child("LoadingScreen")] internal LoadingControl LoadingScreen;
    public LoadingControl LoadingCtrl => LoadingScreen;

    // --- The HUD ---

    [Child("Canvas")] public SceneObject MainCanvas;
    [Child("Canvas")] public Canvas canvas;
    [Child("Canvas/PanelTouch")] PanelTouch touchPanel;
    [Child("Canvas/PanelPopup")] Image backdrop;
    [Child("Canvas/PanelGame")] SceneObject firstChoice;
    [Child("Canvas/PanelMinimap")] SceneObject minimapPanel;
    [Child("Canvas/PanelChat")] ChatControl chatPanel;
    [Child("Canvas/JoystickImg")] CJoyStick joystick;
    [Child("Canvas/SystemMessagePanel")] SystemMessageControl systemMessages;
    [Child("Canvas/PanelMenuActivation")] MenuActivationControl menuActivation;
    [Child("Canvas/PanelChapterOpen")] internal ChapterOpenControl ChapterOpening;
    [Child("Canvas/PanelBottomNotice/Layout/PanelMissionTimeNotice")] FlightMissionControl missionNotice;

    // --- What covers windows ---

    [Child("Canvas2")] public SceneObject TopCanvas;
    [Child("Canvas2/Toast Panel")] ToastControl toasts;
}

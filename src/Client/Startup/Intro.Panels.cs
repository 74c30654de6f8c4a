namespace Zererizoz.Client;

// The panels of the screens. Those that are needed only before the lobby are destroyed there.
public sealed partial class Intro
{
    T Panel<T>(string name) where T : class => Named("Canvas").Find<T>(name);

    LogoPanel Logo => Panel<LogoPanel>("Logo");
    LanguagePanel Languages => Panel<LanguagePanel>("LanguageSelectBackground");
    AgreementPanel Agreement => Panel<AgreementPanel>("Agreement");
    PermissionPanel Permissions => Panel<PermissionPanel>("AccessAuthority");
    LoadingPanel Loading => Panel<LoadingPanel>("MainLoding");
    LobbyPanel Lobby => Panel<LobbyPanel>("MainLobby");
    LoginPanel Login => Panel<LoginPanel>("Login");
    ServerPanel Servers => Panel<ServerPanel>("Server");
    OptionsPanel Options => Panel<OptionsPanel>("Config");
    SceneObject Grade => Named("Canvas/UseGradePanel");
    SceneObject Backdrop => Named("Canvas/PanelBackground");
    SceneObject Blackout => Named("Canvas/SimpleLoading");
}

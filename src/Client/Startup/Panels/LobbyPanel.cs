/*
 * Wires its four buttons once in Wake, start and server choice to the flow, account and options to
 * the view. Open dresses the screen for the current service and shows it, while the Show methods
 * fill in player, server and transfer offer separately. Both download methods share one progress
 * bar and do nothing unless the panel is open.
 */
namespace Zererizoz.Client;

/// <summary>The start scene's home: the chosen server, and the ways into the game, to other servers, accounts and options.</summary>
public sealed partial class LobbyPanel : StartPanel
{
    [Child("GameStart")] Button start;
    [Child("Server/Button")] Button chooseServer;
    [Child("Login/Button")] Button account;
    [Child("Config/Button")] Button options;
    [Child("Server/Title/Text")] Text serverName;
    [Child("TextVersionName")] Text version;
    [Child("Logo")] Image logo;
    [Child("FadeOut")] SceneObject fade;
    [Child("ServiceRelocation")] SceneObject relocation;
    [Child("ProgressBar")] ProgressBar progress;

    protected override void Wake()
    {
        Wire(start, () => Flow.MainLobby_GameStart());
        Wire(chooseServer, () => Flow.OpenServerListPopup());
        Wire(account, () => View.Login_Open());
        Wire(options, () => View.Config_Open());
    }

    public void Open()
    {
        // Mode and code must both match for a regional logo: Rirarovev with TW gives img_logo_tw,
        // but TW under another mode falls through to img_logo.
        string name = (Config.ServiceMode, Config.ServiceCode) switch
        {
            (EnServiceMode.Rirarovev, EnServiceCode.TW) => "img_logo_tw",
            (EnServiceMode.Rirarovev, EnServiceCode.KR) => "img_logo_kr",
            _ => "img_logo",
        };
        IsOpen = true;
        Get<CanvasGroup>().Alpha = 1;
        logo.Sprite = Config.LoadBundleAsset<Sprite>("gui_intro", name);
        account.Object.Active = Config.ServiceMode != EnServiceMode.Rirarovev;
        // A missing setting gives null, which isn't "Y", so the object stays hidden unless the
        // setting says exactly that.
        relocation.Active = Config.SystemSettingList.GetValueOrDefault("serviceRelocationRequestBtnYn") == "Y";
        fade.Active = true;
    }

    public void ShowPlayer(User player) =>
        version.Content = $"{Say("A01_TXT_083", Config.VersionName)}\n{Say("A01_TXT_082", player.userId)}";

    /// <param name="server">none asks the player to choose one.</param>
    public void ShowServer(Server server) => serverName.Content = server?.ServerName ?? Config.Dic["A01_NAME_001"];

    public void ShowTransfer(bool isOffered) => Need("ServiceTransfer").Active = isOffered;

    // --- Downloads on the way into the server. Whoever comes back from play isn't in the lobby. ---

    public void ShowGameData()
    {
        if (IsOpen) progress.Follow(Config.Dic["A40_TXT_020"], hidesAtEnd: true);
    }

    public void ShowImages(int done, int count)
    {
        if (!IsOpen) return;
        // Testing for the end first means that 0 of 0 hides the bar and never reaches the
        // division. The cast keeps the fraction: 3 of 4 fills 0.75, not 0.
        if (done == count) progress.Hide();
        else progress.Show($"{done}/{count}", (float)done / count);
    }
}

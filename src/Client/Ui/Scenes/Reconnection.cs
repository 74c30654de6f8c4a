namespace Zererizoz.Client;

/// <summary>
/// What happens when the link is lost: the player can connect anew, and after two minutes the game does it by itself. Then
/// the account signs in again and the hero's place is loaded anew. When that fails again and again, play ends.
/// </summary>
public sealed class Reconnection
{
    const int SecondsToWait = 120;

    Routine autoReconnect, serverLogin;

    /// <summary>How often the player asked for a new link, and how often the game did, since the hero was last in play.</summary>
    public int ReConnTryCount { get; set; }
    public int ReConnAutoTryCount { get; set; }

    /// <param name="reason">how the link ended.</param>
    public void ReStatrt(string reason)
    {
        if (Config.isTransform_CharacterSelect || Config.isTransform_Logout || Ui.IsSentAway) return;
        Ui.BusySign.SetLoading(false, false);
        Hero.InDungeonInfo.Location = PlayerLocation.None;
        Hero.FightsAtOnce = false; // he may come back elsewhere, and his player later
        serverLogin?.Stop();
        autoReconnect?.Stop();
        autoReconnect = Ui.Run(CountDown);
    }

    static string SecondsLeft(int seconds) => Say("A02_TXT_134", seconds);

    /// <summary>Counts down to the automatic connection. There is one; the next loss ends play.</summary>
    IEnumerator<Wait> CountDown()
    {
        const int buttonAfter = 3;
        var dialog = ModalPanel.Instance();
        ModalPanelDetails question = new()
        {
            question = SecondsLeft(SecondsToWait), button1Details = new() { buttonTitle = Say("A02_BTN_065"), action = Reconnect },
        };
        if (ReConnAutoTryCount > 0)
        {
            dialog.ClosePanel();
            Ui.GotoLogin();
            yield break;
        }
        dialog.NewChoice(question);
        dialog.SetButton1(false);
        for (int i = 0; i < SecondsToWait; i++)
        {
            if (i == buttonAfter) dialog.SetButton1(true);
            question.question = SecondsLeft(SecondsToWait - i);
            if (dialog.OnScreen == null) dialog.NewChoice(question); // another one had its place meanwhile
            else if (dialog.OnScreen == question) dialog.SetQuestion(question.question);
            yield return HudBehaviour.delay;
        }
        dialog.ClosePanel();
        ReConnAutoTryCount++;
        Connect();
    }

    /// <summary>The player asks for a new link. After five times in vain he comes back to the start.</summary>
    public void Reconnect()
    {
        const int mostTries = 5;
        autoReconnect?.Stop();
        if (Ui.PackagePopup != null) Ui.OnClosePackagePopup();
        ModalPanel.Instance().ClosePanel();
        if (ReConnTryCount >= mostTries)
        {
            Ui.GotoLogin();
            return;
        }
        ReConnTryCount++;
        Connect();
    }

    /// <summary>A purchase has come through: it can't wait.</summary>
    public void ReconnectForPurchase()
    {
        (ReConnTryCount, ReConnAutoTryCount) = (0, 0);
        Reconnect();
    }

    void Connect()
    {
        PeerEngine.Instance.Initialize();
        serverLogin?.Stop();
        serverLogin = Ui.Run(SignInWhenLinked);
    }

    /// <summary>A link that doesn't come about is reported as lost, and all begins anew.</summary>
    IEnumerator<Wait> SignInWhenLinked()
    {
        while (PeerEngine.Instance.State != GameState.Connected) yield return Wait.Seconds(0.1f);
        Requests.HealthCheckServer();
    }
}

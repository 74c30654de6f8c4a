namespace Zererizoz.Client;

// Questions, and the ways out of the scene.
public sealed partial class Intro
{
    public const string Retry = "Retry";

    /// <param name="action">what the button does besides closing the dialog.</param>
    public void Alert(string message, string button, Action action = null) =>
        Ask(new() { question = message, button1Details = new() { buttonTitle = button, action = action } });

    public static void Confirm(string message, string button1, Action action1, string button2, Action action2 = null) => Ask(new()
    {
        question = message,
        button1Details = new() { buttonTitle = button1, action = action1 },
        button2Details = new() { buttonTitle = button2, action = action2 },
    });

    static void Ask(ModalPanelDetails question)
    {
        // A cover may have closed the screen to the player.
        App.Current.Ui.TakesInput = true;
        if (ModalPanel.Instance() is var panel && panel != null) panel.NewChoice(question);
    }

    /// <summary>Something went wrong, and the player can begin anew.</summary>
    public void ReTry(string message) => Alert(message, Retry, StartLoadScene);

    /// <summary>The player has been told why the server is about to end the link.</summary>
    bool isSentAway;

    /// <summary>The server wants him no longer. The only way on is a new start.</summary>
    public void SendAway(string reason)
    {
        isSentAway = true;
        Alert(reason, Config.Dic["A04_BTN_016"], StartLoadScene);
    }

    protected override void ReStatrt()
    {
        if (!isSentAway) Alert(Config.Dic["A01_TXT_074"], Config.Dic["A01_BTN_026"], StartLoadScene);
    }

    public void StartLoadScene() => App.Scenes.Load(0);

    /// <summary>Opens a page whose address the servers name. Nothing tells whether a browser has come up, so the player sees the address too.</summary>
    public void OpenPage(string setting)
    {
        string address = Config.SystemSettingList.GetValueOrDefault(setting, "");
        App.OpenAddress(address);
        if (address != "") Alert(Say("A01_TXT_900", address), Config.Dic["A03_BTN_011"]);
    }

    // --- Into play ---

    /// <summary>The scene is on its way out.</summary>
    public bool IsLeaving { get; private set; }

    public IEnumerator<Wait> LoadScene(string playScene)
    {
        IsLeaving = true;
        var load = App.Scenes.Load("GameUI", added: true);
        yield return load;
        if (load.Error != null)
        {
            IsLeaving = false;
            ReTry(load.Error);
            yield break;
        }
        SimpleLoading_Close();
        App.Scenes.Unload(Object.Scene);
        SceneObject.Any<GameUI>(load.Scene).FirstLoadScene(playScene);
    }

    // --- Called by name only ---

    public void ExitGame() => controller.ExitPopup();

    public void Quit()
    {
        Log.Info("Quit");
        controller.RestartFromSettings();
    }
}

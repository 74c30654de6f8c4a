namespace Zererizoz.Client;

/// <summary>The small panel behind the minimap's clock: on which server the player is, since when, and for how long.</summary>
public static class PlayTimePanel
{
    const string TimeRows = "Background/ImageBg/List";

    static readonly Window<SceneObject> TimeWindow = new("gui_game", "PanelPopupTime")
    {
        StaysOpen = true, CloseButtons = ["Background/ButtonClose"],
    };

    static SceneObject TimePopup => Ui.Find(TimeWindow);

    public static void OpenPopupTime() => Ui.Open(TimeWindow, panel =>
    {
        var since = Config.LoginTime;
        panel.Need<Text>($"{TimeRows}/ImageServer/TextContent").Content = Config.SelectedServerName;
        panel.Need<Text>($"{TimeRows}/ImageTime/TextContent").Content =
            Say("A39_TXT_003", $"{since.Year}", $"{since.Month:D2}", $"{since.Day:D2}", $"{since.Hour:D2}", $"{since.Minute:D2}", $"{since.Second:D2}");
        Ui.Run(KeepShowing);
    });

    static IEnumerator<Wait> KeepShowing()
    {
        var text = TimePopup.Find<Text>($"{TimeRows}/ImagePlayTime/TextContent");
        for (int shown = -1; text != null;)
        {
            int seconds = (int)(Clock.RealNow - Config.StartTime);
            if (seconds != shown) text.Content = SayClock("A39_TXT_005", seconds);
            shown = seconds;
            yield return Wait.Frame;
        }
    }
}

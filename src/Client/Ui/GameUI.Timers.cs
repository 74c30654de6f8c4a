namespace Zererizoz.Client;

// Clocks and times, and the logs that the service asks for.
public sealed partial class GameUI
{
    // --- The server's clock ---

    public IEnumerator<Wait> StartGetTime()
    {
        while (true)
        {
            yield return Wait.Seconds(60);
            Requests.SendGetTime();
        }
    }

    /// <summary>The server has just told its time, which runs on from now.</summary>
    public void UpdateGetTime()
    {
        Config.GameConfig.RealtimeSinceStartup = Clock.RealNow;
        Log.Info($"Current Time : {ServerNow}");
        DayChange.Hear(ServerNow);
    }

    // --- Play time ---

    /// <summary>Seconds of this day that the hero has been in play.</summary>
    public float GetPlayTime() => Hero.LoginTime + (float)Math.Abs((ServerNow - Hero.StartCharacterLoginTime).TotalSeconds);

    // --- Step logs: how far a play mode has come on its way to the screen ---

    public void SendLog(string sceneName, int step)
    {
        if (Config.SystemSettingList.GetValueOrDefault("loggingYn") == "Y") Run(StartSendLog(sceneName, step));
    }

    public static IEnumerator<Wait> StartSendLog(string sceneName, int step)
    {
        if (Config.SystemSettingList.GetValueOrDefault("loggingUrl") is not { Length: > 0 } url) yield break;
        var request = App.Current.Web.Get(
            $"{url}?SVR_ID={Config.SelectedServerId}&ACNT_ID={Hero.CharacterAccountId}&SCN_NM={sceneName}&STEP={step}");
        yield return request;
        Log.Info($"StartSendLog : {request.Text}");
    }

    // --- Times as the HUD writes them ---

    /// <summary>Hours, minutes and seconds.</summary>
    public static string FormatTime(float seconds) => $"{(int)seconds / 3600:00}:{(int)seconds / 60 % 60:00}:{(int)seconds % 60:00}";

    /// <summary>Minutes and seconds.</summary>
    public static string FormatFPTime(float seconds) => $"{(int)seconds / 60 % 60:00}:{(int)seconds % 60:00}";
}

namespace Zererizoz.Client;

// The server's clock, the time of play, and step logs for the service.
public sealed partial class GameUI
{
    public void SendPingLogAdd(int nMax, int nMin, float fAvg) => _controller.SendPingLogAdd(nMax, nMin, fAvg);

    // --- The server's clock ---

    public IEnumerator<Wait> StartGetTime()
    {
        while (true)
        {
            yield return Wait.Seconds(60);
            SendGetTime();
        }
    }

    public void SendGetTime() => _controller.SendGetTime();

    /// <summary>The server has just told its time, which runs on from now.</summary>
    public void UpdateGetTime()
    {
        Config.GameConfig.RealtimeSinceStartup = Clock.RealNow;
        Log.Info($"Current Time : {Config.GameConfig.GetCurrentServerTime()}");
    }

    // --- Play time ---

    /// <summary>Seconds of this day that the hero has been in play.</summary>
    public float GetPlayTime()
    {
        var hero = Config.SelectedPlayCharacter;
        return hero.LoginTime + (float)Math.Abs((Config.GameConfig.GetCurrentServerTime() - hero.StartCharacterLoginTime).TotalSeconds);
    }

    // --- Step logs: how far a play mode has come on its way to the screen ---

    public void SendLog(string sScnNm, int nStep)
    {
        if (Config.SystemSettingList.GetValueOrDefault("loggingYn") == "Y") Run(StartSendLog(sScnNm, nStep));
    }

    public static IEnumerator<Wait> StartSendLog(string sScnNm, int nStep)
    {
        if (Config.SystemSettingList.GetValueOrDefault("loggingUrl") is not { Length: > 0 } url) yield break;
        var request = App.Current.Web.Get(
            $"{url}?SVR_ID={Config.SelectedServerId}&ACNT_ID={Hero.CharacterAccountId}&SCN_NM={sScnNm}&STEP={nStep}");
        yield return request;
        Log.Info($"StartSendLog : {request.Text}");
    }
}

namespace Zererizoz.Client;

// What runs beside the game all the time: the link's state, the server's clock, the menus' marks, and logs for the service.
public sealed partial class GameUI
{
    const int PingSamples = 100;

    [Child("Canvas/JoystickImg/Text")] Text linkState;
    [Child("Canvas/JoystickImg/Text2")] Text serverClock;
    [Child("Canvas/PanelMenuBottom/Toggle/Background/ContentsNoticeMark")] SceneObject menuMark;

    /// <summary>How many pictures a second the player sees.</summary>
    string m_sFps = "";
    int shownFps = -1;

    /// <summary>The next frame sends a status log.</summary>
    bool isTrue;

    /// <summary>The average since the last status log.</summary>
    float fps2;

    // --- The link ---

    public void InitPingData()
    {
        (Config.MaxPingTime, Config.MinPingTime) = (0, 9999999);
        Config.PingTimeList.Clear();
    }

    public IEnumerator<Wait> StartTimer()
    {
        while (true)
        {
            yield return delay;
            var peer = PeerEngine.Instance.Peer;
            int ping = peer?.RoundTripTime ?? 0;
            linkState.Write($"{ping} I:{peer?.QueuedIncoming ?? 0} O:{peer?.QueuedOutgoing ?? 0} {m_sFps}");
            NotePing(ping);
            var now = Config.GameConfig.GetCurrentServerTime();
            serverClock.Write($"{now.Month}-{now.Day} {now.Hour}:{now.Minute:00}");
        }
    }

    void NotePing(int ping)
    {
        (Config.MaxPingTime, Config.MinPingTime) = (Math.Max(Config.MaxPingTime, ping), Math.Min(Config.MinPingTime, ping));
        Config.PingTimeList.Add(ping);
        if (Config.PingTimeList.Count == PingSamples) InitPingData();
    }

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

    // --- The menus' marks ---

    /// <summary>The closed menu shows that something in it has a mark.</summary>
    public IEnumerator<Wait> CheckContentsNotice()
    {
        while (true)
        {
            menuMark.Active = _isShowingNotice.Contains(true);
            yield return Wait.Seconds(2);
        }
    }

    // --- Play time ---

    /// <summary>Seconds of this day that the hero has been in play.</summary>
    public float GetPlayTime()
    {
        var hero = Config.SelectedPlayCharacter;
        return hero.LoginTime + (float)Math.Abs((Config.GameConfig.GetCurrentServerTime() - hero.StartCharacterLoginTime).TotalSeconds);
    }

    // --- Status logs: how well the game runs ---

    public IEnumerator<Wait> StatusLoggingRoutine()
    {
        if (!int.TryParse(Config.SystemSettingList.GetValueOrDefault("statusLoggingInterval"), out int milliseconds))
        {
            Log.Error("statusLoggingInterval is no number; there are no status logs.");
            yield break;
        }
        while (true)
        {
            isTrue = true;
            yield return Wait.Seconds(milliseconds / 1000f);
        }
    }

    public void StatusLogging()
    {
        var log = new StatusLoggingNACommand
        {
            Ping = (PeerEngine.Instance.Peer?.RoundTripTime ?? 0).ToString(),
            FrameRate = fps2.ToText(),
            UserId = Config.AccountId,
            HeroId = Config.SelectedPlayCharacter.CharacterAccountId.ToString(),
            Url = Config.SystemSettingList.GetValueOrDefault("statusLoggingUrl"),
        };
        // A log that failed is nothing to stop the player for.
        AskDevice(log, _ =>
        {
            if (log.IsAllOK) Log.Info("StatusLoggingNACommand_Finished");
            else Log.Error(log.Trace());
        });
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
            $"{url}?SVR_ID={Config.SelectedServerId}&ACNT_ID={Config.SelectedPlayCharacter.CharacterAccountId}&SCN_NM={sScnNm}&STEP={nStep}");
        yield return request;
        Log.Info($"StartSendLog : {request.Text}");
    }
}

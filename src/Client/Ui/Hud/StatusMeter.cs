namespace Zererizoz.Client;

/// <summary>How well the game runs: the link's state and the frame rate beside the stick, and the same in logs for the service.</summary>
public sealed partial class StatusMeter : HudBehaviour
{
    const float ReadingInterval = 0.5f;

    const int PingSamples = 100;

    [Child("Canvas/JoystickImg/Text")] Text linkState;
    [Child("Canvas/JoystickImg/Text2")] Text serverClock;

    /// <summary>How many pictures a second the player sees.</summary>
    string fpsText = "";
    int shownFps = -1;

    /// <summary>What the two lines tell. They are written anew only when that changes.</summary>
    (int Ping, int Incoming, int Outgoing, string Fps) shownLink;
    (int Month, int Day, int Hour, int Minute) shownClock;

    /// <summary>After so long a silence the player is told why the world stands still, for as long as it lasts.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    /// <summary>The next frame sends a status log.</summary>
    bool isLogDue;

    /// <summary>The average since the last status log.</summary>
    float loggedFps;

    // Frames since the last reading, and since the last status log
    float readingLeft = ReadingInterval, sum, loggedSum;
    int frames, loggedFrames;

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
            ShowLink((ping, peer?.QueuedIncoming ?? 0, peer?.QueuedOutgoing ?? 0, fpsText));
            NotePing(ping);
            if (PeerEngine.Instance.State == GameState.Connected && peer.Silence >= Patience && !Ui.IsMiddleTaken) Ui.Tell("A02_TXT_906");
            var now = ServerNow;
            ShowClock((now.Month, now.Day, now.Hour, now.Minute));
        }
    }

    void ShowLink((int Ping, int Incoming, int Outgoing, string Fps) link)
    {
        if (link == shownLink) return;
        shownLink = link;
        linkState.Content = $"{link.Ping} I:{link.Incoming} O:{link.Outgoing} {link.Fps}";
    }

    void ShowClock((int Month, int Day, int Hour, int Minute) clock)
    {
        if (clock == shownClock) return;
        shownClock = clock;
        serverClock.Content = $"{clock.Month}-{clock.Day} {clock.Hour}:{clock.Minute:00}";
    }

    void NotePing(int ping)
    {
        (Config.MaxPingTime, Config.MinPingTime) = (Math.Max(Config.MaxPingTime, ping), Math.Min(Config.MinPingTime, ping));
        Config.PingTimeList.Add(ping);
        if (Config.PingTimeList.Count == PingSamples) InitPingData();
    }

    public void MeasureFrames()
    {
        if (Clock.FrameLength <= 0) return;
        float rate = Clock.Scale / Clock.FrameLength;
        (readingLeft, sum, frames) = (readingLeft - Clock.FrameLength, sum + rate, frames + 1);
        if (readingLeft <= 0)
        {
            int fps = (int)(sum / frames);
            if (fps != shownFps) (shownFps, fpsText) = (fps, $"{fps} FPS");
            (readingLeft, sum, frames) = (ReadingInterval, 0, 0);
        }
        (loggedSum, loggedFrames) = (loggedSum + rate, loggedFrames + 1);
        if (!isLogDue || !Config.IsSwitchedOn("statusLoggingYn")) return;
        loggedFps = loggedSum / loggedFrames;
        (loggedSum, loggedFrames, isLogDue) = (0, 0, false);
        SendStatusLog();
    }

    public IEnumerator<Wait> StatusLoggingRoutine()
    {
        if (!int.TryParse(Config.SystemSettingList.GetValueOrDefault("statusLoggingInterval"), out int milliseconds))
        {
            Log.Error("statusLoggingInterval is no number; there are no status logs.");
            yield break;
        }
        while (true)
        {
            isLogDue = true;
            yield return Wait.Seconds(milliseconds / 1000f);
        }
    }

    void SendStatusLog()
    {
        var log = new StatusLoggingNACommand
        {
            Ping = (PeerEngine.Instance.Peer?.RoundTripTime ?? 0).ToString(),
            FrameRate = loggedFps.ToText(),
            UserId = Config.AccountId,
            HeroId = Hero.CharacterAccountId.ToString(),
            Url = Config.SystemSettingList.GetValueOrDefault("statusLoggingUrl"),
        };
        GameUI.AskDevice(log, _ =>
        {
            if (log.IsAllOK) Log.Info("StatusLoggingNACommand_Finished");
            // Another question, such as that for a new link, matters more.
            else if (ModalPanel.Instance().IsOpen) Log.Error(log.Trace());
            else Ui.TellFailure(log);
        });
    }
}

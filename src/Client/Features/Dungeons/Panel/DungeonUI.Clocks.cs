namespace Zererizoz.Client;

// Clocks, countdowns and timed messages. Each is a routine, which ends with whoever runs it.
public sealed partial class DungeonUI
{
    const int CountLength = 3;

    [Child("PanelBackground/ImageTimeBg/ImageClock/Text")] Text clock;
    [Child("PanelBackground/ImageCountBg")] SceneObject waiting;
    [Child("PanelBackground/fx_count")] SceneObject countdown;

    int? shownSeconds;

    /// <summary>The server may end a run a moment before the clock does.</summary>
    public bool IsTimeOver => shownSeconds <= 1;

    internal static double SecondsTo(DateTime endTime) => (endTime - ServerNow).TotalSeconds;

    static Wait SceneStands => Wait.While(Ui.GetIsChangingScene);

    // --- The clock ---

    /// <summary>Leaves the way out alone, in a place without a time.</summary>
    public void HideClock() => clock.Object.Parent.Active = OutButton.Object.Parent.Get<Image>().Enabled = false;

    public void ShowTime(double seconds)
    {
        int whole = Math.Max((int)seconds, 0);
        if (shownSeconds == whole) return;
        shownSeconds = whole;
        clock.Content = SayMinutes("A28_TXT_039", whole);
    }

    /// <summary>For a mode that writes its time itself.</summary>
    public void ShowTime(string time) => (clock.Content, shownSeconds) = (time, null);

    /// <param name="addedSeconds">seconds that are added to what is shown.</param>
    /// <param name="announcesEnd">the last minute is announced.</param>
    public IEnumerator<Wait> ITimeLimit(DateTime endTime, int addedSeconds, bool announcesEnd)
    {
        const int warnsAt = 60;
        for (int before = 0; ;)
        {
            double left = SecondsTo(endTime) + addedSeconds;
            ShowTime(left);
            if (announcesEnd && (int)left == warnsAt && before != warnsAt) Toast(Say("A38_TXT_006", warnsAt));
            before = (int)left;
            if (left <= 0) yield break;
            yield return Wait.Frame;
        }
    }

    public IEnumerator<Wait> ITrainingResultTimeLimit(DateTime endTime, Action exitCallBack, int addedSeconds) =>
        CountTo(endTime.AddSeconds(addedSeconds), ShowTime, exitCallBack);

    /// <summary>Counts whole seconds in a result, and goes on counting when the result is gone.</summary>
    /// <param name="key">of a text with a place for the seconds.</param>
    public static IEnumerator<Wait> IExitCount(Text text, string key, DateTime endTime, Action callBack)
    {
        double shown = -1;
        return CountTo(endTime, left =>
        {
            double seconds = Math.Round(Math.Max(left, 0), MidpointRounding.AwayFromZero);
            if (text != null && seconds != shown) text.Content = Say(key, $"{shown = seconds:00}");
        }, callBack);
    }

    /// <summary>Counts the seconds after which a result goes on by itself.</summary>
    public static IEnumerator<Wait> PopupTimer(Text text, int seconds, Action goOn)
    {
        for (; seconds > 0; seconds--)
        {
            text.Content = Say("A27_TXT_187", seconds);
            yield return Wait.Seconds(1);
        }
        goOn();
    }

    /// <summary>Counts down a victory over a boss, and takes it away.</summary>
    public IEnumerator<Wait> ITimeBossExitCount(DateTime endTime) =>
        CountWhileShown("PanelResult/DisplayBossWin/PopupBackground/Image/Text", endTime, DestroyResultPopup);

    public IEnumerator<Wait> ITimeFieldOfHonorExitCount(DateTime endTime, Action callBack, bool isVictory) =>
        CountWhileShown($"PanelResult/DisplayArena{(isVictory ? "Victory" : "Lose")}/ImageGraBg/Text", endTime, callBack);

    IEnumerator<Wait> CountWhileShown(string path, DateTime endTime, Action callBack)
    {
        var text = Find<Text>(path);
        return IExitCount(text, "A28_TXT_015", endTime, () =>
        {
            if (text != null) callBack();
        });
    }

    static IEnumerator<Wait> CountTo(DateTime endTime, Action<double> show, Action ended)
    {
        while (true)
        {
            double left = SecondsTo(endTime);
            show(left);
            if (left <= 0) break;
            yield return Wait.Frame;
        }
        ended();
    }

    // --- Before the start ---

    public bool IsWaiting => waiting.Active;

    public void ShowWaiting(bool isWaiting)
    {
        waiting.Active = isWaiting;
        if (InGameController.Inst.FindPlayer() is var player && player != null) player.NameAutoBattle();
    }

    public IEnumerator<Wait> ICountDown(int delay)
    {
        yield return SceneStands;
        yield return Wait.RealSeconds(delay - CountLength);
        countdown.Active = true;
    }

    public IEnumerator<Wait> ICountDown(DateTime endTime)
    {
        yield return SceneStands;
        if (SecondsTo(endTime) < 0) yield break; // he is late
        while (SecondsTo(endTime) > CountLength + 1) yield return Wait.Frame;
        countdown.Active = true;
    }

    /// <summary>Says something a second before the countdown begins.</summary>
    public IEnumerator<Wait> DisplayDelayMessage(string message, int delay, int countdownTime)
    {
        yield return SceneStands;
        yield return Wait.Seconds(delay - countdownTime - 1);
        Toast(message);
    }

    /// <summary>Says the same over and over, until it is stopped.</summary>
    public IEnumerator<Wait> DisplayWaitingMessage(string message, float time)
    {
        while (true)
        {
            Toast(message);
            yield return Wait.Seconds(time);
        }
    }

    internal const string StartsSoon = "A38_TXT_001";

    /// <summary>Tells every fifth second of the last minute before a start.</summary>
    public IEnumerator<Wait> DisplayWaitingMessage(DateTime endTime, string key = StartsSoon)
    {
        const int first = 60, step = 5;
        yield return SceneStands;
        int left = (int)SecondsTo(endTime);
        for (int mark = left >= first ? first : (left - 1) / step * step; mark >= step; mark -= step)
        {
            while ((left = (int)SecondsTo(endTime)) > mark) yield return Wait.Frame;
            if (left == mark) Toast(Say(key, mark));
        }
    }

    // --- A boss comes ---

    /// <summary>The HUD goes, and the camera turns to the boss. The routine outlives the panel, so that the HUD always comes back.</summary>
    /// <param name="stage">above the HUD.</param>
    /// <param name="fightsOn">automatic battle goes on afterwards.</param>
    public IEnumerator<Wait> DisplayDungeonBossAppears(SceneObject stage, SceneObject boss, CameraControl cameraControl, string dungeonName, string bossName,
        bool fightsOn)
    {
        ClosePopupEvent.Raise();
        SwitchUICameraEvent.Raise(false);
        var banner = CreateObject(stage, "DisplayBossAppears").Get<BossBanner>();
        yield return Wait.Seconds(2);
        if (boss != null && cameraControl != null)
        {
            banner.Show(dungeonName, bossName);
            cameraControl.FocusAction(boss, 3, -4, boss.Forward * 5.5f + boss.Up * 6);
            yield return Wait.Until(() => IsDestroyed || Ui.GetIsMovvable());
        }
        else if (!IsDestroyed) Ui.IsMovable = true;
        Ui.SwitchUICamera1(true);
        banner.Object.Destroy();
        if (!fightsOn || IsDestroyed || !GameUI.HasHero(out var control)) yield break;
        SetAutoToggleEvent.Raise(true);
        control.AutoBattle(true);
    }
}

/// <summary>Names a boss and his dungeon.</summary>
public sealed partial class BossBanner : Behaviour
{
    [Child("PopupBackground")] SceneObject board;
    [Child("PopupBackground/DungeonName")] Text dungeon;
    [Child("PopupBackground/BossName")] Text boss;

    public void Show(string dungeonName, string bossName) => (dungeon.Content, boss.Content, board.Active) = (dungeonName, bossName, true);
}

/// <summary>Three, two, one, when it is shown. A second in which the game has hung is over.</summary>
public sealed partial class StartCountdown : Behaviour
{
    [Child("Text")] Text number;

    protected override void Shown() => Run(Count);

    IEnumerator<Wait> Count()
    {
        float began = Clock.RealNow;
        foreach (var (i, word) in ((string[])["3", "2", "1", Say("A28_TXT_902")]).Index())
        {
            if (Clock.RealNow >= began + i + 1) continue;
            number.Content = word;
            number.Object.LocalScale = new(1.6f);
            Tween.Scale(number.Object, System.Numerics.Vector3.One, 0.25f);
            yield return Wait.Until(() => Clock.RealNow >= began + i + 1);
        }
        Object.Active = false;
    }
}

namespace Zererizoz.Client;

/// <summary>A text that counts down by itself, also while it is hidden. It is written once a second.</summary>
public sealed partial class Countdown : Behaviour
{
    Func<double> secondsLeft;
    long shown;

    /// <summary>The time has run out while the text was shown, or before it was shown again.</summary>
    public readonly Signal Ended = new();

    /// <summary>Turns the whole seconds that are left into the text. At the end it gets zero.</summary>
    public Func<TimeSpan, string> Format { get; set; } = Plain;

    /// <summary>Hours, minutes and seconds, with the days before them if there are any.</summary>
    public static string Plain(TimeSpan left) => left.Days > 0 ? Say("A99_TXT_932", left.Days, $@"{left:hh\:mm\:ss}") : $@"{left:hh\:mm\:ss}";

    /// <summary>For so many seconds from now. Those in which the game hangs are over like all others.</summary>
    public void For(float seconds)
    {
        float end = Clock.RealNow + seconds;
        Follow(() => end - Clock.RealNow);
    }

    /// <summary>Each number stands there for a whole second, the first one and the zero, too.</summary>
    public void From(int seconds)
    {
        float end = Clock.RealNow + seconds + 1;
        Follow(() => Math.Min(end - Clock.RealNow, seconds));
    }

    public void Until(DateTime serverTime) => Follow(() => (serverTime - ServerNow).TotalSeconds);

    /// <summary>Makes a text count whole seconds.</summary>
    public static Countdown In(Text text, Func<int, string> format)
    {
        var count = text.Object.Add<Countdown>();
        count.Format = left => format((int)left.TotalSeconds);
        return count;
    }

    /// <summary>For a time that somebody else keeps.</summary>
    public void Follow(Func<double> seconds)
    {
        secondsLeft = seconds;
        Write(Math.Max(seconds(), 0));
    }

    /// <summary>Stops counting, and shows a text in its place.</summary>
    public void Stop(string text = "") => (secondsLeft, Get<Text>().Content) = (null, text);

    protected override void Frame()
    {
        if (secondsLeft == null) return;
        double left = Math.Max(secondsLeft(), 0);
        if ((long)left != shown) Write(left);
        if (left > 0) return;
        secondsLeft = null;
        Ended.Raise();
    }

    void Write(double left) => Get<Text>().Content = Format(TimeSpan.FromSeconds(shown = (long)left));
}

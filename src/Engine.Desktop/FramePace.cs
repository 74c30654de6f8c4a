using System.Diagnostics;

namespace Zererizoz.Engine.Desktop;

/// <summary>Keeps the frames apart in time.</summary>
sealed class FramePace
{
    /// <summary>Between two questions for input: what comes together has lost its order.</summary>
    const int LongestSleep = 4;

    readonly Stopwatch clock = Stopwatch.StartNew();
    double lastFrame, nextFrame;

    public float SecondsSinceLastFrame()
    {
        double now = clock.Elapsed.TotalSeconds, seconds = now - lastFrame;
        lastFrame = now;
        return (float)seconds;
    }

    /// <param name="cap">the most frames a second; 0 for no limit.</param>
    public void Wait(int cap, Action meanwhile)
    {
        double length = cap > 0 ? 1.0 / cap : 0, now = clock.Elapsed.TotalSeconds;
        nextFrame = Math.Max(nextFrame + length, now - length); // after a slow frame the next ones don't hurry
        while (MillisecondsLeft() is >= 1 and var left)
        {
            Thread.Sleep(Math.Min((int)left, LongestSleep));
            meanwhile();
        }
    }

    double MillisecondsLeft() => (nextFrame - clock.Elapsed.TotalSeconds) * 1000;
}

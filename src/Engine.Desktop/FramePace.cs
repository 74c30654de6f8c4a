using System.Diagnostics;

namespace Zererizoz.Engine.Desktop;

/// <summary>Keeps the frames apart in time.</summary>
sealed class FramePace
{
    readonly Stopwatch clock = Stopwatch.StartNew();
    double lastFrame, nextFrame;

    public float SecondsSinceLastFrame()
    {
        double now = clock.Elapsed.TotalSeconds, seconds = now - lastFrame;
        lastFrame = now;
        return (float)seconds;
    }

    /// <param name="cap">the most frames a second; 0 for no limit.</param>
    public void Wait(int cap)
    {
        double length = cap > 0 ? 1.0 / cap : 0, now = clock.Elapsed.TotalSeconds;
        nextFrame = Math.Max(nextFrame + length, now - length); // after a slow frame the next ones don't hurry
        if (nextFrame > now) Thread.Sleep((int)((nextFrame - now) * 1000));
    }
}

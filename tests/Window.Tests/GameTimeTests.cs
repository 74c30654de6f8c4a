using Zererizoz.Client.Tests;
using Zererizoz.Engine;

namespace Zererizoz.WindowTests;

public sealed class GameTimeTests
{
    /// <summary>A computer whose date goes on while it sleeps, and whose stopwatch doesn't.</summary>
    [Fact]
    public void The_own_realm_wakes_in_the_present_and_keeps_up_with_a_hurried_game()
    {
        var computer = new FrameClock();
        using var app = new App() { Calendar = computer };
        var time = new GameTime(app.Time, computer);
        void Play(double seconds, double speed = 1)
        {
            app.Frame((float)(seconds * speed));
            computer.Pass(seconds);
            time.FollowCalendar();
        }

        Play(5);
        Assert.Equal(FrameClock.Start.AddSeconds(5), time.GetUtcNow());
        computer.Skip(TimeSpan.FromDays(1));
        Play(1);
        Assert.Equal(FrameClock.Start.AddDays(1).AddSeconds(6), time.GetUtcNow());
        Play(1, speed: 10);
        Assert.Equal(FrameClock.Start.AddDays(1).AddSeconds(16), time.GetUtcNow());
        Assert.Equal(TimeSpan.FromSeconds(16), time.GetElapsedTime(0));
    }
}

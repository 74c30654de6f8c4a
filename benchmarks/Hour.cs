using Zererizoz.Client;
using Zererizoz.Client.Tests;

namespace Zererizoz.Benchmarks;

/// <summary>
/// An hour of a veteran's play, as fast as the machine can: every six minutes he travels on, opens all large windows, and hunts by himself.
/// Told is the memory that game and realm hold together. What grows from lap to lap is never given back.
/// </summary>
static class Hour
{
    const int Laps = 10, SecondsALap = 360;
    const double Megabyte = 1 << 20;

    public static void Run()
    {
        using var game = Openings.Begin();
        Tell("in town");
        for (int lap = 1; lap <= Laps; lap++)
        {
            game.TravelTo(lap % 2 + 1);
            Openings.OpenAll(game);
            PlayedGame.Player.Control.AutoBattle(true);
            game.Seconds(SecondsALap);
            Tell($"{lap * SecondsALap / 60} min");
        }
    }

    static void Tell(string when) => Console.WriteLine(
        $"{when,-8}{GC.GetTotalMemory(forceFullCollection: true) / Megabyte,6:0} MB held, {Environment.WorkingSet / Megabyte,5:0} MB of the machine's");
}

using Zererizoz.Client.Tests;
using Zererizoz.Engine;

namespace Zererizoz.WindowTests;

/// <summary>
/// A veteran goes through all windows with another server's data: see <see cref="ForeignRealm"/>. By hand,
/// <c>FOREIGN_TAPS=all ./test window --filter ForeignTour</c> presses every button, and <c>FOREIGN_DATA=plenty ./test window --filter Tour</c>
/// takes the other tours with such data.
/// </summary>
public sealed class ForeignTour
{
    static bool PressesAll => Environment.GetEnvironmentVariable("FOREIGN_TAPS") != null;

    [Theory]
    [InlineData("English", ForeignRealm.Plenty)]
    [InlineData("Korean", ForeignRealm.Plenty)]
    [InlineData("English", ForeignRealm.Bare)]
    public void Windows_hold_what_another_server_sends(string language, string data)
    {
        using var tour = new Tour(language, (_, hero) => hero.Self.name = "WilhelminaVanderMoon", foreign: data);
        using var faults = new ForeignFaults(tour, language, data);
        string report;
        try
        {
            new Explorer(tour, PressesAll, faults.Look).LookAtAll();
        }
        finally
        {
            report = faults.Report();
            tour.Complaints.Clear(); // they are among the faults
        }
        Assert.True(report == "", report);
    }
}

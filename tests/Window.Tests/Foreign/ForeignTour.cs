using Zererizoz.Engine;

namespace Zererizoz.WindowTests;

/// <summary>
/// A veteran goes through all windows with another server's data: see <see cref="ForeignRealm"/>. What is wrong there must stand in
/// known-faults.txt, and what stands there must be wrong. By hand, <c>FOREIGN_TAPS=all ./test window --filter ForeignTour</c> presses every
/// button, and only reports; <c>FOREIGN_DATA=plenty ./test window --filter Tour</c> takes the other tours with such data.
/// </summary>
public sealed class ForeignTour
{
    static bool PressesAll => Environment.GetEnvironmentVariable("FOREIGN_TAPS") != null;

    [Theory]
    [InlineData("English", ForeignRealm.Plenty)]
    [InlineData("Korean", ForeignRealm.Plenty)]
    [InlineData("English", ForeignRealm.Bare)]
    public void Only_known_faults_are_left(string language, string data)
    {
        using var tour = new Tour(language, (_, hero) => hero.Self.name = "WilhelminaVanderMoon", foreign: data);
        var faults = new ForeignFaults(tour, language, data);
        try
        {
            new Explorer(tour, PressesAll, faults.Look).LookAtAll();
        }
        finally
        {
            faults.Report();
            tour.Complaints.Clear(); // they are among the faults
        }
        Assert.True(PressesAll || faults.Difference == "", faults.Difference);
    }
}

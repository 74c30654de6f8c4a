using System.Text.RegularExpressions;
using Xunit;
using Zererizoz.LocalRealm;

namespace Zererizoz.Client.Tests;

/// <summary>
/// Whoever is away owns in the end what is his, no less and no more: every run meets every moment and every way out of it. An ordinary run plays
/// the usual few. By hand, <c>ABSENCES=all</c> plays them all, and <c>ABSENCES='^TombRun × fallen'</c> those that a pattern names. What has been played
/// is listed in artifacts/absences meanwhile.
/// </summary>
public sealed class AbsenceTests
{
    /// <summary>Each run, each moment and each way out at least once.</summary>
    static readonly string[] usual =
    [
        "StoryRun × fallen × the realm is told to end",
        "ExpRun × before the start × the link breaks",
        "GoldRun × before the start × he closes the game and his realm",
        "TowerRun × in the fight × the realm is told to end",
        "Duel × fallen × the link breaks",
        "TombRun × away at the victory × the game crashes",
        "ShipRun × before the start × he comes back with another hero",
        "BossRun × in the fight × he closes the game and his realm",
        "ArenaMatch × before the start × he closes the game and his realm",
        "TournamentTrial × fallen × the link breaks",
        "TournamentFinal × wounded × he signs in anew",
        "TeamBattle × wounded × the realm is told to end",
        "GuildBattle × after the end × he closes the game and his realm",
        "GuildRun × wounded × the link breaks",
        "DockRun × before the start × he closes the game and his realm",
        "CityRun × at the cards × he closes the game and his realm",
        "ChamberRun × after the end × he signs in anew",
        "SkyRun × in the fight × he doesn't go back",
    ];

    static readonly string wanted = Environment.GetEnvironmentVariable("ABSENCES");

    static readonly (string Run, Moment Moment, WayOut Way)[] chosen =
    [
        .. from run in PlayedRun.Names
           from moment in Moment.All
           from way in WayOut.All
           let name = $"{run} × {moment.Name} × {way.Name}"
           where string.IsNullOrEmpty(wanted) ? usual.Contains(name) : wanted == "all" || Regex.IsMatch(name, wanted)
           select (run, moment, way),
    ];

    public static IEnumerable<object[]> Partings =>
        from one in chosen group one by (one.Run, one.Moment.Name) into parting select new object[] { parting.Key.Run, parting.Key.Name };

    [Theory, MemberData(nameof(Partings))]
    public void Who_is_away_owns_what_is_his(string run, string moment)
    {
        using var list = File.CreateText(Path.Combine(Directory.CreateDirectory(Folder).FullName, $"{run}, {moment}.txt"));
        list.AutoFlush = true;
        List<string> faults = [];
        var ways = chosen.Where(one => one.Run == run && one.Moment.Name == moment).ToArray();
        var parting = new Parting(run, ways[0].Moment);
        foreach (var way in ways.Select(one => one.Way))
        {
            string fault = parting.Fault(way);
            list.WriteLine($"{way.Name}: {fault ?? "ok"}");
            if (fault != null) faults.Add($"{run} × {moment} × {way.Name}: {fault}");
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    static string Folder => Path.Combine(Path.GetDirectoryName(Engine.BuiltContent.Folder), "absences");
}

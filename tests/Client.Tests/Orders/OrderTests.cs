using System.Text.RegularExpressions;
using Xunit;

namespace Zererizoz.Client.Tests;

/// <summary>
/// Whatever the hero is doing, he does what he is told next, or his player hears why not: every situation meets every order, in one class after the
/// other. An ordinary run plays a few dozen of these pairs, and others in the next hour. By hand, <c>ORDER_SEEDS=7</c> repeats a run, a range plays
/// more, <c>all</c> plays them all, and <c>ORDER_PAIRS='^flying ×'</c> only some. What has been played is listed in artifacts/orders meanwhile.
/// </summary>
public sealed class OrderTests
{
    const int ClassCount = 3, PairsAtOnce = 30;

    static readonly Trial[] trials = [.. Shuffle(from situation in Situations.All from order in OrdersGiven.All select new Trial(situation, order))];

    static readonly Trial[][] parts = [.. trials.Chunk(PairsAtOnce)];

    static int SeedCount => ClassCount * parts.Length;

    public static TheoryData<int> Seeds
    {
        get
        {
            int hour = (int)(DateTime.UtcNow - DateTime.UnixEpoch).TotalHours;
            string wanted = Environment.GetEnvironmentVariable("ORDER_SEEDS") ?? $"{hour % SeedCount}";
            int[] range = wanted == "all" ? [0, SeedCount - 1] : Array.ConvertAll(wanted.Split('-'), int.Parse);
            return [.. Enumerable.Range(range[0], range[^1] - range[0] + 1)];
        }
    }

    /// <summary>Always in the same way, so that one seed's pairs have little in common.</summary>
    static IEnumerable<Trial> Shuffle(IEnumerable<Trial> inOrder)
    {
        var random = new Random(0);
        return inOrder.OrderBy(_ => random.Next());
    }

    [Theory, MemberData(nameof(Seeds))]
    public void The_hero_does_what_he_is_told_or_his_player_hears_why_not(int seed)
    {
        var chosen = Environment.GetEnvironmentVariable("ORDER_PAIRS") is { } pattern
            ? trials.Where(trial => Regex.IsMatch(trial.Name, pattern)).OrderBy(trial => trial.Name, StringComparer.Ordinal).ToArray()
            : parts[seed / ClassCount];
        int classId = seed % ClassCount + 1;
        using var list = File.CreateText(Path.Combine(Directory.CreateDirectory(Folder).FullName, $"{seed}.txt"));
        list.AutoFlush = true;
        List<string> faults = [];
        OrderStage stage = null;
        int played = 0;
        foreach (var trial in chosen)
        {
            stage ??= new(classId);
            string fault = trial.Play(stage, out bool isOffered);
            list.WriteLine($"{trial.Name}: {fault ?? (isOffered ? "ok" : "can't be told")}{(stage.Told.Count > 0 ? $" <{stage.Told[0]}>" : "")}");
            if (isOffered) played++;
            if (fault == null) continue;
            faults.Add($"{trial.Name}: {fault}");
            stage.Dispose();
            stage = null;
        }
        stage?.Dispose();
        Assert.True(faults.Count == 0, $"ORDER_SEEDS={seed}, class {classId}: {faults.Count} of {played} pairs\n{string.Join("\n", faults)}");
        Assert.True(played > chosen.Length / 2, $"Only {played} of {chosen.Length} orders could be given");
    }

    static string Folder => Path.Combine(Path.GetDirectoryName(Engine.BuiltContent.Folder), "orders");
}

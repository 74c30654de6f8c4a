using System.Text.RegularExpressions;
using Xunit;

namespace Zererizoz.Client.Tests;

/// <summary>
/// Whatever the hero is doing, he does what he is told next, or his player hears why not: every situation meets every order. An ordinary run plays
/// the usual pairs, a third in each class. By hand, <c>ORDER_PAIRS=all</c> plays them all in every class, and <c>ORDER_PAIRS='^flying ×'</c> those that
/// a pattern names. What has been played is listed in artifacts/orders meanwhile.
/// </summary>
public sealed partial class OrderTests
{
    const int ClassCount = 3, PairsAtOnce = 30;

    /// <summary>Each situation and each order at least once.</summary>
    static readonly string[] usual =
    [
        "standing × a place on the map",
        "standing × the hunt of the day",
        "steered by the stick × \"Go there\" in the monster book",
        "on the way to a place on the map × a skill",
        "on the way to another region × a portal",
        "on the way of the main quest × a lost link",
        "on the way of the day's hunt × the stick",
        "on the way to a monster of the book × the main quest's line (monsters)",
        "in automatic battle, setting out × a place on the map",
        "in automatic battle, setting out × the hunt of the day in another region",
        "in automatic battle, setting out × \"to town\" (VIP)",
        "in automatic battle, striking × \"to town\" (market)",
        "in automatic battle, striking × the mount",
        "in a blow × a place on the map",
        "in skill 1 × \"Fly\" or \"Land\"",
        "in skill 2 × the way to an advanced class",
        "in skill 3 × a person on the map, as VIP",
        "in skill 4 × a touched monster",
        "on the way to a touched monster × a person on the map",
        "riding × the main quest's line (the trade ship)",
        "riding to a place on the map × a monster on the map",
        "casting for a take-off × \"Auto\"",
        "casting for a take-off × the attack button",
        "rising × the stick",
        "flying × a place on the map",
        "flying × the hunt of the day",
        "flying × the hunt of the day in another region",
        "flying to a place on the map × a place on the map",
        "landing × the main quest's line (a person)",
        "tired in the air × a region on the map",
        "stunned × a mission",
        "stunned on his way × the suppression",
        "pushed × a portal on the map",
        "pushed on his way × a place on the map",
        "collecting in the mine × a skill",
        "in a talk × a push",
        "dead before the panel × \"Go there\" to another region",
        "dead on the way of his quest × the main quest's line (monsters)",
        "dead with the map open × a place on the map",
        "dead with the map open × a region on the map, as VIP",
        "dead behind the panel × the hunt of the day",
        "dead behind the panel × \"to town\" (market)",
        "dead with the map open × a monster on the map",
        "dead behind the panel with the map open × a person on the map",
        "getting up × the main quest's line (the gold vault)",
        "coming through a portal × the main quest's line (a person in another region)",
        "back after a lost link × death",
        "about to go to town × a place on the map",
    ];

    static readonly Trial[] all = [.. from situation in Situations.All from order in OrdersGiven.All select new Trial(situation, order)];

    static readonly (int ClassId, Trial[] Trials)[] shares = [.. Environment.GetEnvironmentVariable("ORDER_PAIRS") is { } wanted
        ? from trials in all.Where(trial => wanted == "all" || Regex.IsMatch(trial.Name, wanted)).Chunk(PairsAtOnce)
          from classId in Enumerable.Range(1, ClassCount)
          select (classId, trials)
        : from classId in Enumerable.Range(1, ClassCount)
          select (classId, usual.Where((_, i) => i % ClassCount + 1 == classId).Select(name => all.Single(trial => trial.Name == name)).ToArray())];

    public static TheoryData<int> Shares => [.. Enumerable.Range(0, shares.Length)];

    [Theory, MemberData(nameof(Shares))]
    public void The_hero_does_what_he_is_told_or_his_player_hears_why_not(int share)
    {
        var (classId, trials) = shares[share];
        using var list = File.CreateText(Path.Combine(Directory.CreateDirectory(Folder).FullName, $"{share}.txt"));
        list.AutoFlush = true;
        List<string> faults = [];
        OrderStage stage = null;
        int played = 0;
        foreach (var trial in trials)
        {
            stage ??= new(classId);
            string fault = trial.Play(stage, out bool isOffered);
            list.WriteLine($"{trial.Name}: {fault ?? (isOffered ? "ok" : "can't be told")}{(stage.Told.Count > 0 ? $" <{stage.Told[0]}>" : "")}");
            if (isOffered) played++;
            if (fault == null) continue;
            faults.Add($"{trial.Name}: {fault}\n    ORDER_PAIRS='^{NotLetters.Replace(trial.Name, ".")}$' ./test client --filter OrderTests");
            stage.Dispose();
            stage = null;
        }
        stage?.Dispose();
        Assert.True(faults.Count == 0, $"Class {classId}: {faults.Count} of {played} pairs\n{string.Join("\n", faults)}");
        Assert.True(played > trials.Length / 4, $"Only {played} of {trials.Length} orders could be given");
    }

    /// <summary>What a shell or a pattern would take for something else.</summary>
    [GeneratedRegex("[^\\w ×,]")]
    private static partial Regex NotLetters { get; }

    static string Folder => Path.Combine(Path.GetDirectoryName(Engine.BuiltContent.Folder), "orders");
}

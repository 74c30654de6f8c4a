using BenchmarkDotNet.Attributes;
using Zererizoz.Client.Tests;

namespace Zererizoz.Benchmarks;

/// <summary>
/// The whole game in a fight of 100 heroes and 60 monsters who come and go: budget 4 ms a frame without drawing. When all have
/// left there must be as many objects as before they came.
/// </summary>
[MemoryDiagnoser]
public class FightFrame
{
    Melee melee;
    int objectsBefore;

    [GlobalSetup]
    public void Begin()
    {
        melee = new(heroCount: 100, monsterCount: 60);
        objectsBefore = melee.ObjectCount;
        melee.Begin();
    }

    [Benchmark]
    public void Frame() => melee.Frame();

    [GlobalCleanup]
    public void End()
    {
        melee.End();
        int objectsAfter = melee.ObjectCount;
        Console.WriteLine($"// {melee.Kills} monsters fell. Objects before: {objectsBefore}, after: {objectsAfter}");
        melee.Dispose();
        if (objectsAfter != objectsBefore) throw new InvalidOperationException("The fight has left objects behind.");
    }
}

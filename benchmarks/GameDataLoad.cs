/*
 * Measures how long the store takes to parse a set that Setup has made once, and at the end how
 * much memory goes free with the app.
 */
using BenchmarkDotNet.Attributes;
using Zererizoz.Client;
using Zererizoz.Engine;
using Zererizoz.Protocol;

namespace Zererizoz.Benchmarks;

/// <summary>A full-size game-data set into the store. Budget: a second, and 150 MB that the store keeps.</summary>
[MemoryDiagnoser]
public class GameDataLoad
{
    App app;
    WPDGameDatas data;

    [GlobalSetup]
    public void Setup()
    {
        app = new();
        data = MadeUpGameData.Create();
        foreach (string key in (string[])[.. MadeUpGameData.TextKeys(data), "A03_TXT_213", "A03_TXT_493"]) Running.Config.Dic.TryAdd(key, key);
    }

    [Benchmark]
    public void Load() => Running.Config.ParseGameData(data);

    [GlobalCleanup]
    public void TellWhatIsKept()
    {
        // The benchmark must let go of the set first: records that the store shares with it would
        // otherwise outlive the app and be missing from the difference.
        data = null;
        long loaded = GC.GetTotalMemory(forceFullCollection: true);
        app.Dispose();
        app = null;
        Console.WriteLine($"// The store keeps {(loaded - GC.GetTotalMemory(forceFullCollection: true)) >> 20} MB.");
    }
}

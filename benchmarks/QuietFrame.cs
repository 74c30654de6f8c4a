using BenchmarkDotNet.Attributes;
using Zererizoz.Client.Tests;

namespace Zererizoz.Benchmarks;

/// <summary>The whole game with its full HUD while the hero stands alone and the server says nothing: no allocation.</summary>
[MemoryDiagnoser]
public class QuietFrame
{
    PlayedGame game;

    [GlobalSetup]
    public void Begin()
    {
        game = PlayedGame.Alone();
        game.Seconds(10);
    }

    /// <summary>The clock writes a new text now and then, and the link is asked for the time, so it is told how many frames allocate at all.</summary>
    [GlobalCleanup]
    public void End()
    {
        const int Frames = 3600;
        int allocating = 0;
        for (int i = 0; i < Frames; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            game.App.Frame(1 / 60f);
            if (GC.GetAllocatedBytesForCurrentThread() > before) allocating++;
            game.Realm.Service();
        }
        Console.WriteLine($"// {allocating} of {Frames} frames allocate");
        game.Dispose();
    }

    [Benchmark]
    public void Frame() => game.Frame();
}

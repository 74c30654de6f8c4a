using BenchmarkDotNet.Attributes;
using Zererizoz.Client.Tests;

namespace Zererizoz.Benchmarks;

/// <summary>Game and realm in a battle of two full teams: budget 4 ms a frame without drawing.</summary>
[MemoryDiagnoser]
[InvocationCount(128)] // the battle ends after five minutes
public class BattlefieldFrame
{
    PlayedGame game;

    [GlobalSetup]
    public void Begin() => game = PlayedBattle.OnAFullBattlefield();

    [Benchmark]
    public void Frame() => game.Frame();

    [GlobalCleanup]
    public void End() => game.Dispose();
}

using BenchmarkDotNet.Attributes;
using Zererizoz.Protocol;

namespace Zererizoz.Benchmarks;

/// <summary>The smallest and the largest thing that is written. Budget: no more memory than what comes out.</summary>
[MemoryDiagnoser]
public class Encode
{
    readonly CEBHeroMoveEventBody move = new();
    readonly WPDGameDatas data = MadeUpGameData.Create();

    [GlobalCleanup]
    public void End() => Console.WriteLine($"// A move is {MoveEvent().Length} bytes, the game data {GameData().Length * sizeof(char) >> 10} KB as text");

    [Benchmark]
    public byte[] MoveEvent() => move.Serialize();

    [Benchmark]
    public string GameData() => data.SerializeBase64String();
}

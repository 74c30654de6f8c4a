using BenchmarkDotNet.Attributes;
using Zererizoz.Protocol;
using Zererizoz.Wire;

namespace Zererizoz.Benchmarks;

/// <summary>
/// A full-size game-data set. Budget: 200 ms, and no more memory than the records that come out of it.
/// </summary>
[MemoryDiagnoser]
public class GameDataDecode
{
    byte[] bytes;
    string text;

    [GlobalSetup]
    public void Setup()
    {
        var writer = new PacketWriter();
        MadeUpGameData.Create().Serialize(writer);
        bytes = writer.ToArray();
        text = Convert.ToBase64String(bytes);
    }

    [Benchmark(Baseline = true)]
    public WPDGameDatas FromBytes()
    {
        var data = new WPDGameDatas();
        data.Deserialize(new PacketReader(bytes));
        return data;
    }

    [Benchmark]
    public WPDGameDatas FromText()
    {
        var data = new WPDGameDatas();
        data.DeserializeFromBase64String(text);
        return data;
    }
}

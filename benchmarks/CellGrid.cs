using BenchmarkDotNet.Attributes;
using Zererizoz.Client.Tests;

namespace Zererizoz.Benchmarks;

/// <summary>A window with a grid of 240 cells of real gear and items, over the whole game. Budget: no frame over 33 ms.</summary>
[MemoryDiagnoser]
public class CellGrid
{
    const int Cells = 240;

    PlayedGame game;
    KitSheet sheet;
    int filled;

    [GlobalSetup]
    public void Begin()
    {
        game = PlayedGame.Veteran();
        Open();
    }

    [GlobalCleanup]
    public void End() => game.Dispose();

    /// <summary>Everything in one frame, the old window gone.</summary>
    [Benchmark]
    public void Open()
    {
        sheet?.Window.Destroy();
        sheet = new();
        Refill();
    }

    [Benchmark]
    public void Refill()
    {
        sheet.ShowCells(Cells, from: filled++ * 2);
        game.Frame();
    }

    [Benchmark]
    public void Rest() => game.Frame();
}

using BenchmarkDotNet.Attributes;
using Zererizoz.Engine;
using Zererizoz.Engine.Desktop;

namespace Zererizoz.Benchmarks;

/// <summary>100 dressed heroes and 60 monsters in sight: budget 4 ms a frame without drawing. Only planning a new way takes memory.</summary>
[MemoryDiagnoser]
public class WorldFrame
{
    readonly App app = new();

    [GlobalSetup]
    public void Fill()
    {
        _ = new Crowd(app);
        for (int i = 0; i < 30; i++) app.Frame(1 / 60f);
    }

    [Benchmark]
    public void Frame() => app.Frame(1 / 60f);
}

/// <summary>
/// The same crowd in a window: budget 8 ms a frame with the drawing calls. Counted is the processor time of the game's own
/// thread, which doesn't depend on what else the machine does. Without a graphics card it also works out every corner there.
/// </summary>
static class WorldWindow
{
    const int Frames = 300;

    public static void Run()
    {
        using var app = new App();
        _ = new Crowd(app);
        DesktopWindow.Run(app, new() { Width = 1280, Height = 720, FrameLength = 1 / 60f, Script = _ => Measure(app) });
    }

    static IEnumerable<int> Measure(App app)
    {
        yield return 60;
        double start = ThreadTime.Milliseconds();
        yield return Frames;
        double each = (ThreadTime.Milliseconds() - start) / Frames;
        var draws = app.Picture.Passes.OfType<WorldPass>().SelectMany(p => p.Solid.Concat(p.SeeThrough)).ToList();
        Console.WriteLine($"A frame with drawing calls: {each:0.00} ms; {draws.Count} calls, {draws.Sum(d => d.Mesh.Triangles.Length / 3):N0} triangles");
    }
}

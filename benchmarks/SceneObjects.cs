/*
 * Measures the engine on a fixed scene, apart from rendering. Fill runs once before the measuring
 * and leaves two things that the benchmarks share: the running app with its rooms, and a window
 * template whose paths are looked up. Each benchmark must leave the scene as it found it, because
 * the next round runs on the same app.
 */
using BenchmarkDotNet.Attributes;
using Zererizoz.Engine;

namespace Zererizoz.Benchmarks;

/// <summary>A full scene: 1,000 rooms of 20 objects, of which 200 have work.</summary>
[MemoryDiagnoser]
public class SceneObjects
{
    const int Rooms = 1000;

    sealed class Worker : Behaviour
    {
        int frames;
        protected override void Frame() => frames++;
    }

    sealed class Idler : Behaviour;

    /// <summary>
    /// The remainders repeat after 12 entries, so the 1,000 lookups go to 12 different paths, such
    /// as Wall1/Shelf 1/Book1.
    /// </summary>
    readonly string[] paths = [.. Enumerable.Range(0, 1000).Select(i => $"Wall{i % 3}/Shelf {i % 4}/Book{i % 2}")];
    App app;
    SceneObject window;

    [GlobalSetup]
    public void Fill()
    {
        app = new App();
        var template = SceneObject.NewTemplate("Room");
        for (int wall = 0; wall < 3; wall++)
        {
            var w = new SceneObject($"Wall{wall}", template);
            for (int shelf = 0; shelf < 4; shelf++) new SceneObject($"Shelf {shelf}", w).Add<Idler>();
            // Only the first wall gets books: the room itself, 3 walls, 12 shelves and 4 books
            // make 20 objects.
            for (int book = 0; wall == 0 && book < 4; book++) new SceneObject($"Book{book}", w);
        }
        for (int room = 0; room < Rooms; room++)
            if (template.Copy() is var copy && room < 200) copy.Add<Worker>();

        window = SceneObject.NewTemplate("Window");
        for (int wall = 0; wall < 3; wall++)
            for (int shelf = 0; shelf < 4; shelf++)
                for (int book = 0; book < 2; book++)
                    new SceneObject($"Book{book}", Below(Below(window, $"Wall{wall}"), $"Shelf {shelf}"));
        // Runs one frame here so that first-frame work stays out of the results.
        app.Frame(1 / 60f);
    }

    static SceneObject Below(SceneObject parent, string name) => parent.Find(name) is var found && found != null ? found : new(name, parent);

    [GlobalCleanup]
    public void End() => app.Dispose();

    /// <summary>Budget: 0.5 ms, no allocation.</summary>
    [Benchmark]
    public void Frame() => app.Frame(1 / 60f);

    /// <summary>Budget: 0.1 ms.</summary>
    [Benchmark]
    public int Find1000Paths()
    {
        int found = 0;
        foreach (string path in paths)
            if (window.Find(path) != null) found++;
        return found;
    }

    /// <summary>A window of 240 cells of 15 nodes comes and goes.</summary>
    [Benchmark]
    public void CopyAndDestroy3600()
    {
        var parent = new SceneObject("List");
        // 180 copies of 20 objects make 3,600.
        for (int i = 0; i < 180; i++) app.Scenes.Active.Objects[0].Copy(parent);
        parent.Destroy();
        // Work that the engine puts off until the next frame counts as well.
        app.Frame(1 / 60f);
    }
}

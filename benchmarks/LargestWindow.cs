/*
 * Builds one template cell in Setup and copies it 240 times for each window that Open makes. Setup
 * calls Open itself, so Rest and Tick find a window on the canvas whichever benchmark runs first.
 * The three share the app and the canvas, and each runs a single frame of a sixtieth of a second.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Zererizoz.Engine;

namespace Zererizoz.Benchmarks;

/// <summary>
/// The heaviest window: a list of 240 cells of 15 objects. Budgets: no frame over 33 ms while it opens, under 1 ms for a
/// frame in which nothing changes, and no memory.
/// </summary>
[MemoryDiagnoser]
public class LargestWindow
{
    const int Cells = 240;

    App app;
    SceneObject canvas, cell, open;
    Text clock;
    int opened;

    [GlobalSetup]
    public void Setup()
    {
        app = new();
        canvas = new SceneObject("Canvas");
        canvas.Add<Canvas>();
        // The clock hangs on the canvas and not in the window, so it outlives each window that
        // Open destroys.
        clock = Add<Text>(canvas, "Clock", 100, 30);
        cell = MakeCell();
        Open();
    }

    [GlobalCleanup]
    public void Cleanup() => app.Dispose();

    /// <summary>Everything in one frame, old window gone, with texts never seen before.</summary>
    [Benchmark]
    public void Open()
    {
        // Only the call from Setup finds no window to destroy.
        if (open != null) open.Destroy();
        opened++;
        open = new SceneObject("Window", canvas);
        open.Add<Image>();
        open.Add<Mask>();
        open.Rectangle.Size = new(1400, 800);
        var view = open.Add<ScrollView>();
        var list = new SceneObject("List", open).Add<GridLayout>();
        (list.CellSize, list.Spacing, list.Rectangle.Width) = (new(110), new(6), 1400);
        list.Object.Add<SizeFitter>().FitsHeight = true;
        view.Content = list.Rectangle;
        for (int i = 0; i < Cells; i++)
        {
            var copy = cell.Copy(list.Object);
            copy.Name = $"Slot{i}";
            // Numbers go on from window to window: the first counts 240 to 479, the second 480 to
            // 719, so no count comes twice. The levels do repeat, from +0 to +14.
            copy.Need<Text>("Count").Content = $"{opened * Cells + i}";
            copy.Need<Text>("Level").Content = $"+{i % 15}";
            copy.Need("Lock").Active = i % 3 == 0;
        }
        // The frame belongs to the measured work, so that the cost includes what the engine does
        // with the new objects, and not just their making.
        app.Frame(1 / 60f);
    }

    [Benchmark]
    public void Rest() => app.Frame(1 / 60f);

    /// <summary>One text changes on the canvas.</summary>
    [Benchmark]
    public void Tick()
    {
        // The text differs from the last one at each call, so no frame of Tick is one without a
        // change.
        clock.Content = clock.Content == "0:59" ? "1:00" : "0:59";
        app.Frame(1 / 60f);
    }

    /// <summary>
    /// Makes the 15 objects of a cell: the root, the frame with three images in it, five small
    /// images, four texts and the empty Marks. Open finds Count, Level and Lock by these names, so
    /// a new name here needs one there.
    /// </summary>
    static SceneObject MakeCell()
    {
        var root = SceneObject.NewTemplate("Slot");
        root.Add<Image>().Sprite = MakeSprite("slot", 8);
        root.Add<Button>();
        var frame = Add<Image>(root, "Frame", 104, 104);
        frame.Sprite = MakeSprite("frame", 8);
        foreach (string name in new[] { "Icon", "Grade", "Glow" }) Add<Image>(frame.Object, name, 80, 80).Sprite = MakeSprite(name);
        foreach (string name in new[] { "Lock", "New", "Check", "Bound", "Up" }) Add<Image>(root, name, 24, 24).Sprite = MakeSprite(name);
        foreach (string name in new[] { "Count", "Level", "Name", "Price" }) Add<Text>(root, name, 100, 24).Content = name;
        root.Need<Text>("Count").Object.Add<Outline>();
        new SceneObject("Marks", root).Active = false;
        return root;
    }

    static T Add<T>(SceneObject parent, string name, float width, float height) where T : Graphic, new()
    {
        var part = new SceneObject(name, parent).Add<T>();
        part.Rectangle.Size = new Vector2(width, height);
        return part;
    }

    static Sprite MakeSprite(string name, float border = 0) => new(name, new(64, 64)) { Border = new(border) };
}

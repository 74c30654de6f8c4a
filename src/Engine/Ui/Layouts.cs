namespace Zererizoz.Engine;

public enum Axis { Horizontal, Vertical }

/// <summary>Arranges what changed, once a frame or when somebody can't wait for it.</summary>
sealed class Layouts
{
    /// <summary>Layouts that change each other's size without end are left as they are.</summary>
    const int MostRounds = 10;

    readonly HashSet<Rectangle> changed = [], resized = [];
    readonly List<Rectangle> round = [];
    bool isRunning;

    /// <summary>What the layout arranges, or how, is different.</summary>
    public void Changed(Rectangle layout) => changed.Add(layout);

    /// <summary>The layout may have another size than when it was arranged.</summary>
    public void Resized(Rectangle layout) => resized.Add(layout);

    public void Run()
    {
        if (isRunning) return;
        isRunning = true;
        try
        {
            for (int i = 0; i < MostRounds && changed.Count + resized.Count > 0; i++) RunRound();
        }
        finally
        {
            isRunning = false;
            changed.Clear();
            resized.Clear();
        }
    }

    void RunRound()
    {
        round.Clear();
        foreach (var layout in changed)
            if (layout.IsActiveInTree) round.Add(layout);
        changed.Clear();
        // A layout in another one is arranged with it, unless it stands in a rectangle that the outer one leaves alone.
        if (round.Count > 1) round.Sort(static (a, b) => a.Depth.CompareTo(b.Depth));
        foreach (var layout in round) layout.Arrange();

        round.Clear();
        foreach (var layout in resized)
            if (layout.IsActiveInTree && layout.ArrangedSize != layout.RealSize) round.Add(layout);
        resized.Clear();
        foreach (var layout in round) layout.Arrange();
    }
}

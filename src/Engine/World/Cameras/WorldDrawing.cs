using System.Numerics;
using System.Runtime.InteropServices;

namespace Zererizoz.Engine;

/// <summary>All that cameras can see in the running game. Each frame it fills one pass for every camera.</summary>
sealed class WorldDrawing
{
    readonly List<Camera> cameras = [];
    readonly List<Figure> figures = [];
    readonly List<ModelPart> things = [];
    readonly List<IDrawn> others = [];
    readonly List<Daylight> lights = [];

    /// <summary>In a crowd only so many figures have all their triangles, and so many more most of them.</summary>
    const int MostFine = 8, MostMiddling = 24;

    readonly List<Figure.Seen> seen = [];
    readonly Surroundings usualLight = new();
    readonly App app = App.Current;

    public WorldDrawing() => app.Each(Phase.Draw, Draw);

    public MergedMeshes Merged { get; } = new();

    /// <summary>The look of what has no material.</summary>
    public Material Plain { get; } = new();

    public long FrameCount => app.Time.FrameCount;

    public Camera MainCamera => cameras.Find(c => c.IsMain);

    public void Add(Camera camera) => cameras.Add(camera);
    public void Remove(Camera camera) => Take(cameras, camera);
    public void Add(Daylight light) => lights.Add(light);
    public void Remove(Daylight light) => Take(lights, light);
    public void Add(IDrawn drawn) => others.Add(drawn);
    public void Remove(IDrawn drawn) => Take(others, drawn);
    public void Add(Figure figure) => figures.Add(figure);
    public void Remove(Figure figure) => Take(figures, figure);
    public void Add(ModelPart thing) => things.Add(thing);
    public void Remove(ModelPart thing) => Take(things, thing);

    static void Take<T>(List<T> list, T item) where T : class
    {
        for (int i = list.Count - 1; i >= 0; i--)
            if (ReferenceEquals(list[i], item))
            {
                list.RemoveAt(i);
                return;
            }
    }

    void Draw()
    {
        foreach (var camera in cameras)
        {
            if (camera.BeginPass(out var sight) is not { } pass) continue;
            pass.Surroundings = lights.Count > 0 ? lights[^1].Surroundings : usualLight;
            DrawFigures(sight, pass);
            foreach (var thing in things) Draw(thing, sight, pass);
            foreach (var drawn in others) drawn.Draw(sight, pass);
            CollectionsMarshal.AsSpan(pass.SeeThrough).Sort(static (a, b) =>
                a.Material.Order != b.Material.Order ? a.Material.Order.CompareTo(b.Material.Order) : b.Distance.CompareTo(a.Distance));
            CollectionsMarshal.AsSpan(pass.Particles).Sort(static (a, b) => b.Distance.CompareTo(a.Distance));
            app.Picture.Add(pass);
        }
    }

    /// <summary>The nearest come first: they get the triangles, and what lies behind them needn't be painted.</summary>
    void DrawFigures(in Sight sight, WorldPass pass)
    {
        seen.Clear();
        foreach (var figure in figures)
            if (figure.IsSeen(sight, out var one)) seen.Add(one);
        CollectionsMarshal.AsSpan(seen).Sort(static (a, b) => b.Size.CompareTo(a.Size));
        for (int i = 0; i < seen.Count; i++)
            seen[i].Figure.Draw(sight, pass, seen[i].Distance, Math.Max(Sight.DetailFor(seen[i].Size), i < MostFine ? 0 : i < MostMiddling ? 1 : 2));
    }

    void Draw(ModelPart thing, in Sight sight, WorldPass pass)
    {
        if (thing.IsDestroyed) return;
        var world = thing.Object.World;
        float radius = thing.Radius * Sight.ScaleOf(world);
        if (!sight.Sees(Vector3.Transform(thing.Middle, world), radius, out float distance) || !sight.ShowsLayer(thing.Object.Layer, distance)) return;
        var mesh = thing.Mesh.AtDetail(Sight.DetailFor(sight.PartOfPicture(radius, distance)));
        sight.Add(pass, new(mesh, thing.Material ?? Plain, world), distance);
    }
}

/// <summary>Something that draws itself for each camera that may see it.</summary>
interface IDrawn
{
    void Draw(in Sight sight, WorldPass pass);
}

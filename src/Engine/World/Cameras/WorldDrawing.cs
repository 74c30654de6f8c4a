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
    readonly List<Lamp> lamps = [];

    /// <summary>In a crowd only so many figures have all their triangles, and so many more most of them.</summary>
    const int MostFine = 8, MostMiddling = 24;

    /// <summary>Shadows lie around the place so many metres before the camera.</summary>
    const float FocusDistance = 17;

    readonly List<Figure.Seen> seen = [];
    readonly Surroundings usualLight = new();
    readonly App app = App.Current;

    /// <summary>The light that the scenery was gathered for.</summary>
    Daylight risen;

    public WorldDrawing() => app.Each(Phase.Draw, Draw);

    public MergedMeshes Merged { get; } = new();
    public Scenery Scenery { get; } = new();

    /// <summary>The look of what has no material.</summary>
    public Material Plain { get; } = new();

    public long FrameCount => app.Time.FrameCount;

    public Camera MainCamera => cameras.Find(c => c.IsMain);

    public void Add(Camera camera) => cameras.Add(camera);
    public void Remove(Camera camera) => Take(cameras, camera);
    public void Add(Daylight light) => lights.Add(light);
    public void Remove(Daylight light) => Take(lights, light);
    public void Add(Lamp lamp) => lamps.Add(lamp);
    public void Remove(Lamp lamp) => Take(lamps, lamp);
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
        if (!app.DrawsNow) return;
        var daylight = lights.Count > 0 ? lights[^1] : null;
        if (daylight != null && !ReferenceEquals(daylight, risen)) Scenery.Begin(daylight.Object.Scene, things, Plain);
        risen = daylight;
        foreach (var camera in cameras)
        {
            if (camera.BeginPass(out var sight) is not { } pass) continue;
            Light(sight, pass, isInScene: camera.IsMain && daylight != null);
            DrawFigures(sight, pass);
            foreach (var thing in things) Draw(thing, sight, pass);
            foreach (var drawn in others) drawn.Draw(sight, pass);
            CollectionsMarshal.AsSpan(pass.SeeThrough).Sort(static (a, b) =>
                a.Material.Order != b.Material.Order ? a.Material.Order.CompareTo(b.Material.Order) : b.Distance.CompareTo(a.Distance));
            CollectionsMarshal.AsSpan(pass.Particles).Sort(static (a, b) => b.Distance.CompareTo(a.Distance));
            app.Picture.Add(pass);
        }
    }

    /// <param name="isInScene">a model in a window is not: it has a light of its own, whatever the hour outside.</param>
    void Light(in Sight sight, WorldPass pass, bool isInScene)
    {
        var display = app.Display;
        pass.Surroundings = isInScene || risen != null && pass.Background == null ? risen.Surroundings : usualLight;
        pass.Scenery = isInScene && display.HasLight ? Scenery : null;
        (pass.Focus, pass.HasFineShadows, pass.HasRims) = (sight.Eye + sight.Forward * FocusDistance, display.IsFine, display.HasLight);
        if (pass.Scenery == null) return;
        foreach (var lamp in lamps) lamp.Shine(sight, pass);
        CollectionsMarshal.AsSpan(pass.Lamps).Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
    }

    /// <summary>The nearest come first: they get the triangles, and what lies behind them needn't be painted.</summary>
    void DrawFigures(in Sight sight, WorldPass pass)
    {
        seen.Clear();
        foreach (var figure in figures)
            if (figure.IsSeen(sight, out var one)) seen.Add(one);
        CollectionsMarshal.AsSpan(seen).Sort(static (a, b) => b.Size.CompareTo(a.Size));
        int casting = pass.Scenery != null && app.Display.HasFigureShadows ? MostMiddling : 0;
        for (int i = 0; i < seen.Count; i++)
        {
            int detail = Math.Max(Sight.DetailFor(seen[i].Size), i < MostFine ? 0 : i < MostMiddling ? 1 : 2);
            seen[i].Figure.Draw(sight, pass, seen[i].Distance, detail, castsShadow: i < casting);
        }
    }

    void Draw(ModelPart thing, in Sight sight, WorldPass pass)
    {
        if (thing.IsDestroyed) return;
        var world = thing.Object.World;
        float radius = thing.Radius * Sight.ScaleOf(world);
        if (!sight.Sees(Vector3.Transform(thing.Middle, world), radius, out float distance) || !sight.ShowsLayer(thing.Object.Layer, distance)) return;
        var mesh = thing.Mesh.AtDetail(Sight.DetailFor(sight.PartOfPicture(radius, distance)));
        sight.Add(pass, new(mesh, thing.Material ?? Plain, world, IsScenery: Scenery.Holds(thing, world)), distance);
    }
}

/// <summary>Something that draws itself for each camera that may see it.</summary>
interface IDrawn
{
    void Draw(in Sight sight, WorldPass pass);
}

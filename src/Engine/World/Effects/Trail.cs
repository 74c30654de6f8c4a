using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>The ribbon that a moving object leaves behind: of a blade, an arrow, a flying mount.</summary>
public sealed partial class Trail : Behaviour, IDrawn
{
    /// <summary>Closer places add nothing that could be seen.</summary>
    const float Step = 0.04f;

    readonly record struct Mark(Vector3 Low, Vector3 High, float Time);

    readonly Mark[] marks = new Mark[48];
    int count, newest = -1;

    [Setting] public float Seconds { get; set; } = 0.25f;

    /// <summary>The ribbon's edges, in the object's own space.</summary>
    [Setting] public Vector3 Low { get; set; } = new(0, 0, 0.2f);
    [Setting] public Vector3 High { get; set; } = new(0, 0, 1);
    [Setting] public Color Color { get; set; } = Color.White;
    [Setting] public Blending Blending { get; set; } = Blending.Add;

    /// <summary>Leaves marks; what is there fades all the same.</summary>
    [Setting] public bool IsDrawing { get; set; } = true;

    protected override void Shown()
    {
        count = 0;
        App.Part<WorldDrawing>().Add(this);
    }

    protected override void Hidden() => App.Part<WorldDrawing>().Remove(this);

    protected override void LateFrame()
    {
        if (!IsDrawing) return;
        var world = Object.World;
        var mark = new Mark(Vector3.Transform(Low, world), Vector3.Transform(High, world), App.Time.Now);
        if (count > 0 && Vector3.DistanceSquared(mark.High, marks[newest].High) < Step * Step) return;
        newest = (newest + 1) % marks.Length;
        marks[newest] = mark;
        count = Math.Min(count + 1, marks.Length);
    }

    void IDrawn.Draw(in Sight sight, WorldPass pass)
    {
        if (count < 2 || !sight.Sees(marks[newest].High, 5, out float distance) || !sight.ShowsLayer(Object.Layer, distance)) return;
        float now = App.Time.Now;
        for (int i = 0; i < count - 1; i++)
        {
            ref readonly var a = ref marks[(newest - i + marks.Length) % marks.Length];
            ref readonly var b = ref marks[(newest - i - 1 + marks.Length) % marks.Length];
            float left = 1 - (now - b.Time) / Seconds;
            if (left <= 0) return;
            pass.Particles.Add(new(App.Part<ParticlePictures>().Texture, Blending, b.High, b.Low, a.Low, a.High,
                Middle, Color.WithAlpha(Color.A / 255f * left * left).Premultiplied, distance));
        }
    }

    /// <summary>The full white of a dot's middle.</summary>
    static readonly Area Middle = ParticlePictures.Place(ParticlePicture.Dot) is var dot ? new(dot.Center.X, dot.Center.Y, 0, 0) : default;
}

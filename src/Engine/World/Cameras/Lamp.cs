using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>Lights the ground, the things and the figures around it. A model has one by a line like "lamp #ff9a40 at 0 1 0 reach 6 flickers".</summary>
public sealed partial class Lamp : Component
{
    /// <summary>Metres from the camera at which its light has faded, and over how many it does.</summary>
    const float Farthest = 60, Fading = 15;

    [Setting] public Color Color { get; set; } = Color.White;
    [Setting] public Vector3 Place { get; set; }
    [Setting] public float Reach { get; set; } = 5;
    [Setting] public bool Flickers { get; set; }

    internal override void ObjectShown() => App.Part<WorldDrawing>().Add(this);
    internal override void ObjectHidden() => App.Part<WorldDrawing>().Remove(this);

    internal void Shine(in Sight sight, WorldPass pass)
    {
        var at = Vector3.Transform(Place, Object.World);
        float reach = Reach * MathF.Sqrt(Sight.ScaleOf(Object.World));
        if (!sight.Sees(at, reach, out float distance) || distance > Farthest) return;
        float strength = MathF.Min((Farthest - distance) / Fading, 1), beat = App.Time.Now * 9 + at.X * 7 + at.Z * 3;
        if (Flickers) strength *= 1 + 0.06f * MathF.Sin(beat) + 0.04f * MathF.Sin(beat * 2.3f);
        pass.Lamps.Add(new(at, reach, Color.ToVector().AsVector3() * strength, distance));
    }
}

using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>A single picture in the world that always looks at the camera: marks over heads, icons of drops, far lights.</summary>
public sealed partial class FloatingPicture : Component, IDrawn
{
    /// <summary>None shows a soft glow.</summary>
    [Setting] public Texture Texture { get; set; }
    [Setting] public Color Color { get; set; } = Color.White;
    [Setting] public Blending Blending { get; set; }
    [Setting] public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>Keeps standing upright when it is seen from above.</summary>
    [Setting] public bool IsUpright { get; set; }

    internal override void ObjectShown() => App.Part<WorldDrawing>().Add(this);
    internal override void ObjectHidden() => App.Part<WorldDrawing>().Remove(this);

    void IDrawn.Draw(in Sight sight, WorldPass pass)
    {
        var at = Object.Position;
        float scale = Sight.ScaleOf(Object.World);
        if (!sight.Sees(at, Size.Length() / 2 * scale, out float distance) || !sight.ShowsLayer(Object.Layer, distance)) return;
        Vector3 right = sight.Right * Size.X / 2 * scale, up = (IsUpright ? Vector3.UnitY : sight.Up) * Size.Y / 2 * scale;
        bool isOwn = Texture != null;
        pass.Particles.Add(new(isOwn ? Texture : App.Part<ParticlePictures>().Texture,
            Blending, at - right + up, at - right - up, at + right - up, at + right + up,
            isOwn ? new(0, 0, 1, 1) : ParticlePictures.Place(ParticlePicture.Glow), Color.Premultiplied, distance));
    }
}

/// <summary>The soft dark spot under a character, on the ground at its object's height.</summary>
public sealed partial class GroundShadow : Component, IDrawn
{
    /// <summary>It is moved so far towards the camera, which sees it at the same place: a slope would cut it off.</summary>
    const float Nearer = 0.2f;

    [Setting] public float Radius { get; set; } = 0.5f;
    [Setting] public float Strength { get; set; } = 0.55f;

    internal override void ObjectShown() => App.Part<WorldDrawing>().Add(this);
    internal override void ObjectHidden() => App.Part<WorldDrawing>().Remove(this);

    void IDrawn.Draw(in Sight sight, WorldPass pass)
    {
        float size = Radius * Sight.ScaleOf(Object.World);
        var at = Object.Position + new Vector3(0, 0.03f, 0) - sight.Forward * Nearer;
        if (!sight.Sees(at, size, out float distance) || !sight.ShowsLayer(Object.Layer, distance)) return;
        Vector3 right = new(size, 0, 0), ahead = new(0, 0, size);
        // Beside the shadows that figures cast it only darkens the ground at their feet.
        float strength = pass.Casters.Count > 0 ? Strength * 0.6f : Strength;
        // It lies below everything else that is see-through, so it is painted first.
        pass.Particles.Add(new(App.Part<ParticlePictures>().Texture, Blending.Normal,
            at - right + ahead, at - right - ahead, at + right - ahead, at + right + ahead,
            ParticlePictures.Place(ParticlePicture.Shadow), new Color(20, 16, 30).WithAlpha(strength).Premultiplied, distance + 1000));
    }
}

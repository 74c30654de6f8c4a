using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>Changes how the graphic of its object is drawn.</summary>
public abstract class GraphicEffect : UiPart
{
    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Switched();
    }

    internal override void Attached()
    {
        base.Attached();
        Switched();
    }

    internal override void Detached() => Switched();

    internal override void Switched()
    {
        if (Rectangle.Graphic is { IsDestroyed: false } graphic) graphic.LookChanged();
    }
}

/// <summary>Draws a text once more behind itself.</summary>
public abstract partial class TextBack : GraphicEffect
{
    Color color = Color.Black;
    Vector2 distance = new(1, -1);
    bool usesTextAlpha = true;

    [Setting] public Color Color { get => color; set => Change(ref color, value); }

    /// <summary>In units, y upwards.</summary>
    [Setting] public Vector2 Distance { get => distance; set => Change(ref distance, value); }

    /// <summary>Fades with the text.</summary>
    [Setting] public bool UsesTextAlpha { get => usesTextAlpha; set => Change(ref usesTextAlpha, value); }

    internal Color Over(Color text) => usesTextAlpha ? color.WithAlpha(color.A * text.A / (255f * 255f)) : color;
}

/// <summary>A line around every letter; the larger part of the distance is its thickness.</summary>
public sealed class Outline : TextBack
{
    internal float Thickness => Math.Max(MathF.Abs(Distance.X), MathF.Abs(Distance.Y));
}

/// <summary>A copy of the text behind it, moved by the distance.</summary>
public sealed class Shadow : TextBack;

public enum GradientType { Vertical, Horizontal }

/// <summary>Colours a graphic from one side to the other: from the top or the left to the end colour.</summary>
public sealed partial class Gradient : GraphicEffect
{
    GradientType type;
    float offset;
    Color startColor = Color.White, endColor = Color.White;

    [Setting] public GradientType Type { get => type; set => Change(ref type, value); }

    /// <summary>Moves the blend, as a part of the graphic's height or width.</summary>
    [Setting] public float Offset { get => offset; set => Change(ref offset, value); }

    [Setting] public Color StartColor { get => startColor; set => Change(ref startColor, value); }
    [Setting] public Color EndColor { get => endColor; set => Change(ref endColor, value); }

    internal void Apply(Span<Corner> corners)
    {
        float lowest = float.MaxValue, highest = float.MinValue;
        foreach (ref readonly var corner in corners) (lowest, highest) = (Math.Min(lowest, Along(corner)), Math.Max(highest, Along(corner)));
        var (low, high) = type == GradientType.Vertical ? (endColor, startColor) : (startColor, endColor);
        foreach (ref var corner in corners)
            corner = corner with { Color = Color.Between(low, high, (Along(corner) - lowest) / (highest - lowest) - offset).Premultiplied };
    }

    float Along(in Corner corner) => type == GradientType.Vertical ? corner.Point.Y : corner.Point.X;
}

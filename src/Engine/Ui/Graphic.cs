using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>Something that is drawn: an image or a text. An object has one at most.</summary>
public abstract partial class Graphic : UiPart
{
    QuadList quads;
    Color color = Color.White;
    Color? stateColor;
    bool lookIsStale = true;
    (Vector2 Size, float Scale, int Atlas) drawnWith;

    [Setting] public Color Color { get => color; set => Change(ref color, value); }

    public float Alpha { get => color.A / 255f; set => Color = color.WithAlpha(value); }

    /// <summary>Whether the player touches it or what lies behind.</summary>
    [Setting] public bool TakesTouches { get; set; } = true;

    /// <summary>Stands in for the own colour while the graphic's control is switched off.</summary>
    internal Color? StateColor { set => Change(ref stateColor, value); }

    protected Color ShownColor => stateColor ?? color;

    internal virtual bool CatchesTouches => TakesTouches;

    /// <summary>The size that a layout gives it; none leaves the rectangle as it is.</summary>
    internal virtual float? Wanted(Axis axis) => null;

    /// <summary>Adds the quads in the object's own space.</summary>
    /// <param name="scale">pixels in one unit.</param>
    internal abstract void Build(QuadList quads, float scale);

    /// <summary>The quads as they must look now; built anew only after something changed.</summary>
    internal QuadList Quads(float scale, int atlasVersion)
    {
        var with = (Rectangle.RealSize, scale, atlasVersion);
        if (!lookIsStale && with == drawnWith) return quads;
        lookIsStale = false;
        drawnWith = with;
        var built = App.Ui.NewQuads;
        built.Clear();
        Build(built, scale);
        if (Object.Get<Gradient>() is { IsOn: true } gradient) gradient.Apply(built.Corners[(built.FirstOwn * 4)..]);
        quads ??= new();
        quads.CopyFrom(built);
        return quads;
    }

    internal void LookChanged()
    {
        if (lookIsStale) return;
        lookIsStale = true;
        Rectangle.PictureChanged();
    }

    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        LookChanged();
    }

    internal override void Attached()
    {
        Object.NeedRectangle().Graphic = this;
        Switched();
    }

    internal override void Detached()
    {
        if (ReferenceEquals(Rectangle.Graphic, this)) Rectangle.Graphic = null;
        Switched();
    }

    internal override void Switched() => Canvas.OrderChanged(Object);
}

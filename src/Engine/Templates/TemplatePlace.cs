using System.Globalization;

namespace Zererizoz.Engine;

/// <summary>
/// Where a template puts an object: the edges of its parent that it keeps a distance to, and its size. Without an edge it
/// stands in the middle, moved by x and y; with two opposite ones it stretches between them.
/// </summary>
sealed class TemplatePlace
{
    struct Side
    {
        public float? Low, High, Shift, Length, Pivot;
        public object Layer;

        /// <summary>Whoever places the object anew starts from nothing: a part's own edges don't mix with those of its user.</summary>
        public void Start(object layer)
        {
            if (!ReferenceEquals(Layer, layer)) (Low, High, Shift) = (null, null, null);
            Layer = layer;
        }
    }

    Side wide, high;

    public bool IsGiven { get; private set; }

    /// <summary>Whether the size is left to what the object shows.</summary>
    public bool HasNoSize =>
        wide is { Length: null } and not { Low: not null, High: not null } && high is { Length: null } and not { Low: not null, High: not null };

    /// <param name="layer">whose attribute it is: the template's own, or one around it.</param>
    /// <returns>false if the attribute has nothing to do with places.</returns>
    public bool Take(string name, string value, object layer)
    {
        switch (name)
        {
            case "at": TakeEdges(value, layer); break;
            case "margin": TakeMargin(Numbers(value)); break;
            case "left": wide.Start(layer); wide.Low = Number(value); break;
            case "right": wide.Start(layer); wide.High = Number(value); break;
            case "x": wide.Start(layer); wide.Shift = Number(value); break;
            case "bottom": high.Start(layer); high.Low = Number(value); break;
            case "top": high.Start(layer); high.High = Number(value); break;
            case "y": high.Start(layer); high.Shift = Number(value); break;
            case "width": wide.Length = Number(value); break;
            case "height": high.Length = Number(value); break;
            case "size": (wide.Length, high.Length) = Numbers(value); break;
            case "pivot": (wide.Pivot, high.Pivot) = Numbers(value); break;
            default: return false;
        }
        return IsGiven = true;
    }

    void TakeEdges(string words, object layer)
    {
        wide.Start(layer);
        high.Start(layer);
        foreach (string word in words.Split('-'))
        {
            if (word is "left" or "wide" or "fill") wide.Low ??= 0;
            if (word is "right" or "wide" or "fill") wide.High ??= 0;
            if (word is "bottom" or "high" or "fill") high.Low ??= 0;
            if (word is "top" or "high" or "fill") high.High ??= 0;
            if (word is not ("left" or "right" or "top" or "bottom" or "wide" or "high" or "fill" or "center"))
                throw new FormatException("not made of left, right, top, bottom, wide, high, fill and center");
        }
    }

    void TakeMargin((float Across, float Along) margin)
    {
        if (wide.Low != null) wide.Low = margin.Across;
        if (wide.High != null) wide.High = margin.Across;
        if (high.Low != null) high.Low = margin.Along;
        if (high.High != null) high.High = margin.Along;
    }

    static float Number(string text) => Numbers(text).Item1;

    /// <summary>One number stands for both.</summary>
    static (float, float) Numbers(string text)
    {
        var parts = text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        if (parts.Length is 0 or > 2 || !float.TryParse(parts[0], CultureInfo.InvariantCulture, out float first) ||
            !float.TryParse(parts[^1], CultureInfo.InvariantCulture, out float last)) throw new FormatException("not one or two numbers");
        return (first, last);
    }

    public void Apply(Rectangle rectangle)
    {
        var x = Solve(wide, rectangle.Size.X);
        var y = Solve(high, rectangle.Size.Y);
        rectangle.AnchorMin = new(x.AnchorMin, y.AnchorMin);
        rectangle.AnchorMax = new(x.AnchorMax, y.AnchorMax);
        rectangle.Pivot = new(x.Pivot, y.Pivot);
        rectangle.Size = new(x.End - x.Start, y.End - y.Start);
        rectangle.AnchoredPosition = new(float.Lerp(x.Start, x.End, x.Pivot), float.Lerp(y.Start, y.End, y.Pivot), rectangle.AnchoredPosition.Z);
    }

    static (float AnchorMin, float AnchorMax, float Pivot, float Start, float End) Solve(Side side, float ownLength)
    {
        float length = side.Length ?? ownLength;
        // What keeps one edge grows away from it.
        return side switch
        {
            { Low: { } low, High: { } high } => (0, 1, side.Pivot ?? 0.5f, low, -high),
            { Low: { } low } => (0, 0, side.Pivot ?? 0, low, low + length),
            { High: { } high } => (1, 1, side.Pivot ?? 1, -high - length, -high),
            _ => (0.5f, 0.5f, side.Pivot ?? 0.5f, (side.Shift ?? 0) - length / 2, (side.Shift ?? 0) + length / 2),
        };
    }
}

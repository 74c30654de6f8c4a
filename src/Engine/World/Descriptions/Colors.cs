using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>
/// The named colours of a description. A "+" after a name makes it lighter, a "-" darker, each as often as wanted. Of two
/// colours with one name the outer one holds: so a variant gives a shared model other colours.
/// </summary>
public sealed class Colors(Colors outer = null)
{
    readonly Dictionary<string, Color> named = [];

    public void Define(Line line)
    {
        string name = line.Word("a name"), value = line.Word("a value");
        line.Done();
        named[name] = Find(value, line);
    }

    public Color Find(string name, Line line)
    {
        string bare = name.TrimEnd('+', '-');
        if (!TryFind(bare, out var color) && !Color.TryParse(bare, out color)) throw line.Wrong($"there is no colour '{bare}'");
        foreach (char change in name.AsSpan(bare.Length)) color = change == '+' ? Lighter(color) : Darker(color);
        return color;
    }

    bool TryFind(string name, out Color color) => (outer != null && outer.TryFind(name, out color)) || named.TryGetValue(name, out color);

    static Color Lighter(Color c) => Color.Between(c, new(255, 246, 226), 0.25f);

    /// <summary>Shadows turn a little towards blue, as under an open sky.</summary>
    static Color Darker(Color c) => Color.From(c.ToVector() * new Vector4(0.72f, 0.72f, 0.8f, 1));
}

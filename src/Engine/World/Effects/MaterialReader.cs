namespace Zererizoz.Engine;

/// <summary>
/// Reads looks that parts of models can take on in place of their own, such as the shine of enchanted armour:
/// <code>
/// material armor{7,9} glow #1c1408     light that the surface gives off itself
/// material ghost glass alpha 0.5       also: light, twosided, unlit
/// </code>
/// </summary>
/// <param name="outer">whose looks are there, too.</param>
public sealed class MaterialReader(MaterialReader outer = null)
{
    readonly Dictionary<string, Material> materials = new(StringComparer.OrdinalIgnoreCase);

    public void Add(string file, string text)
    {
        foreach (var line in Line.ReadAll(text, file))
        {
            if (line.Kind != "material") throw line.Wrong($"'{line.Kind}' is no material");
            string pattern = line.Word("a name");
            var look = Read(line);
            line.Done();
            foreach (string name in ManyNames.Of(pattern, line))
                if (!materials.TryAdd(name, look)) throw line.Wrong($"there are two materials '{name}'");
        }
    }

    /// <summary>How a surface looks, as far as a line of a description says it.</summary>
    internal static Material Read(Line line, Colors colors = null)
    {
        colors ??= new();
        return new()
        {
            TwoSided = line.Has("twosided"),
            IsLit = !line.Has("unlit"),
            Surface = line.Has("glass") ? Surface.Glass : line.Has("light") ? Surface.Light : Surface.Solid,
            Glow = line.Option("glow") is { } glow ? colors.Find(glow, line) : Color.Black,
            Color = Color.White.WithAlpha(line.Option("alpha", 1f)),
        };
    }

    /// <returns>none if there is no such material.</returns>
    public Material Find(string name) => materials.TryGetValue(name, out var own) ? own : outer?.Find(name);
}

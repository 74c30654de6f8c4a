using System.Text;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace Zererizoz.Content;

/// <param name="Border">what keeps its size when the sprite is stretched: left, bottom, right and top; empty if nothing does.</param>
sealed record Drawing(byte[] Png, string Border);

/// <summary>
/// Draws SVG files. "{name}" in them is a colour of the common look or a parameter of the rule that draws; what the
/// file defs.svg defines is there for all. The attribute data-border of the outermost element gives the sprite's border.
/// </summary>
sealed partial class Drawings
{
    const string RuleFolder = "drawings";

    readonly string common, definitions;
    readonly Dictionary<string, string> colors = [];

    public Drawings(string content)
    {
        common = Path.Combine(content, "resources", "common");
        string look = Path.Combine(common, "look.xml"), defs = Path.Combine(common, RuleFolder, "defs.svg");
        if (File.Exists(look))
            foreach (var attribute in XElement.Load(look).Elements("Colors").Attributes()) colors[attribute.Name.LocalName] = attribute.Value;
        definitions = File.Exists(defs) ? Regex.Match(File.ReadAllText(defs), "<svg[^>]*>(.*)</svg>", RegexOptions.Singleline).Groups[1].Value : "";
    }

    /// <summary>What every picture depends on beside its own file.</summary>
    public string Shared => definitions + string.Join(' ', colors);

    /// <summary>Drawings in a folder of this name are not sprites themselves.</summary>
    public static bool IsOnlyForRules(string path) => Path.GetFileName(Path.GetDirectoryName(path)) == RuleFolder;

    /// <summary>The drawing that a rule names: beside the rule, or else among the common ones.</summary>
    public string Find(string rulePath, string name)
    {
        foreach (string folder in (string[])[Path.GetDirectoryName(rulePath), common])
            if (Path.Combine(folder, RuleFolder, name + ".svg") is var path && File.Exists(path)) return path;
        throw new FormatException($"there is no drawing '{name}'");
    }

    public Drawing Draw(string path, Dictionary<string, string> parameters)
    {
        string text = Names().Replace(File.ReadAllText(path), match =>
            parameters.TryGetValue(match.Groups[1].Value, out string value) || colors.TryGetValue(match.Groups[1].Value, out value)
                ? value : throw new FormatException($"nothing is called {match.Value}"));
        int start = text.IndexOf("<svg", StringComparison.Ordinal), end = text.IndexOf('>', Math.Max(start, 0));
        if (start < 0) throw new FormatException("it has no svg element");
        var border = Border().Match(text, start, end - start);
        if (text.Contains("url(#") || text.Contains("href=\"#")) text = text.Insert(end + 1, definitions);
        return new(Paint(text), border.Groups[1].Value);
    }

    static byte[] Paint(string text)
    {
        using var svg = new SKSvg();
        var picture = svg.FromSvg(text) ?? throw new FormatException("it can't be drawn");
        var size = picture.CullRect;
        using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(size.Width), (int)MathF.Ceiling(size.Height), SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Clear(SKColors.Transparent);
        surface.Canvas.DrawPicture(picture);
        using var image = surface.Snapshot();
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }

    [GeneratedRegex(@"\{([A-Za-z][\w-]*)\}")]
    private static partial Regex Names();

    [GeneratedRegex("data-border=\"([^\"]*)\"")]
    private static partial Regex Border();
}

using System.Text.RegularExpressions;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace Zererizoz.Content;

/// <param name="Info">how the sprite is stretched.</param>
sealed record Drawing(byte[] Png, string Info);

/// <summary>
/// Draws SVG files. "{name}" in them is a colour of the common look, a texture or a parameter of the rule that draws; what
/// defs.svg defines is there for all. Attributes of the outermost element tell how the sprite is stretched: data-border,
/// data-overhang and data-tiled, see <see cref="Engine.Sprite"/>.
/// </summary>
sealed partial class Drawings
{
    const string RuleFolder = "drawings";

    readonly string common;
    readonly Dictionary<string, string> known = new(Textures.All), definitions = [];

    public Drawings(string content)
    {
        common = Path.Combine(content, "resources", "common");
        string look = Path.Combine(common, "look.xml"), shared = Path.Combine(common, RuleFolder, "defs.svg");
        if (File.Exists(look))
            foreach (var attribute in XElement.Load(look).Elements("Colors").Attributes()) known[attribute.Name.LocalName] = attribute.Value;
        if (File.Exists(shared))
            foreach (var element in XElement.Load(shared).Elements()) definitions[element.Attribute("id").Value] = element.ToString();
    }

    /// <summary>What every picture depends on beside its own file.</summary>
    public string Shared => string.Join(' ', known.Concat(definitions));

    /// <summary>Drawings in a folder of this name are not sprites themselves.</summary>
    public static bool IsOnlyForRules(string path) => Path.GetFileName(Path.GetDirectoryName(path)) == RuleFolder;

    /// <summary>The drawing that a rule names: beside the rule, or else among the common ones.</summary>
    public string Find(string rulePath, string name)
    {
        foreach (string folder in (string[])[Path.GetDirectoryName(rulePath), common])
            if (Path.Combine(folder, RuleFolder, name + ".svg") is var path && File.Exists(path)) return path;
        throw new FormatException($"there is no drawing '{name}'");
    }

    /// <param name="language">of the texts to keep, where a drawing has them in several.</param>
    public Drawing Draw(string path, Dictionary<string, string> parameters, string language = "en")
    {
        string text = Spoken().Replace(Read(path, parameters), words => words.Groups[1].Value == language ? words.Value : "");
        var stretching = Stretching().Matches(text).Select(m => $"{m.Groups[1].Value}={m.Groups[2].Value}");
        return new(Paint(text), string.Join(';', stretching));
    }

    string Read(string path, Dictionary<string, string> parameters) =>
        Parts().Replace(Fill(Fill(WithDefinitions(File.ReadAllText(path)), parameters), parameters), part => Place(path, XElement.Parse(part.Value)));

    /// <summary>Another drawing as a part of this one. It is painted by itself, so that their definitions don't meet.</summary>
    string Place(string path, XElement part)
    {
        var values = part.Attributes().ToDictionary(attribute => attribute.Name.LocalName, attribute => attribute.Value);
        byte[] png = Paint(Read(Find(path, (string)part.Attribute("name")), values), (float?)part.Attribute("width"));
        var size = SKBitmap.DecodeBounds(png);
        float x = (float?)part.Attribute("x") ?? 0, y = (float?)part.Attribute("y") ?? 0, turn = (float?)part.Attribute("rotate") ?? 0;
        return FormattableString.Invariant($"""
            <image x="{x}" y="{y}" width="{size.Width}" height="{size.Height}" transform="rotate({turn} {x + size.Width / 2} {y + size.Height / 2})"
              href="data:image/png;base64,{Convert.ToBase64String(png)}"/>
            """);
    }

    /// <summary>Twice, "{{tone}-light}" becomes a colour that a parameter names.</summary>
    string Fill(string text, Dictionary<string, string> parameters) => Names().Replace(text, match =>
        parameters.TryGetValue(match.Groups[1].Value, out string value) || known.TryGetValue(match.Groups[1].Value, out value)
            ? value : throw new FormatException($"nothing is called {match.Value}"));

    /// <summary>Adds the common definitions that the drawing refers to, and what those refer to.</summary>
    string WithDefinitions(string text)
    {
        var needed = new List<string>();
        Need(text);
        int end = text.IndexOf('>', Math.Max(text.IndexOf("<svg", StringComparison.Ordinal), 0));
        return text.Insert(end + 1, $"<defs>{string.Concat(needed.Select(id => definitions[id]))}</defs>");

        void Need(string from)
        {
            foreach (Match match in Links().Matches(from))
            {
                string id = match.Groups[1].Value;
                if (needed.Contains(id) || !definitions.TryGetValue(id, out string definition)) continue;
                needed.Add(id);
                Need(definition);
            }
        }
    }

    static byte[] Paint(string text, float? width = null)
    {
        using var svg = new SKSvg();
        var picture = svg.FromSvg(text) ?? throw new FormatException("it can't be drawn");
        float scale = width / picture.CullRect.Width ?? 1;
        var size = new SKSize(picture.CullRect.Width * scale, picture.CullRect.Height * scale);
        using var surface =
            SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(size.Width), (int)MathF.Ceiling(size.Height), SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Clear(SKColors.Transparent);
        surface.Canvas.Scale(scale);
        surface.Canvas.DrawPicture(picture);
        using var image = surface.Snapshot();
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }

    [GeneratedRegex(@"\{([A-Za-z][\w-]*)\}")]
    private static partial Regex Names();

    [GeneratedRegex("<part [^>]*/>")]
    private static partial Regex Parts();

    [GeneratedRegex("<text lang=\"(\\w+)\".*?</text>")]
    private static partial Regex Spoken();

    [GeneratedRegex("#([A-Za-z][\\w-]*)")]
    private static partial Regex Links();

    [GeneratedRegex("data-(border|overhang|tiled)=\"([^\"]*)\"")]
    private static partial Regex Stretching();
}

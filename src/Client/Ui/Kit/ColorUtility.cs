using System.Text.RegularExpressions;

namespace Zererizoz.Client;

/// <summary>The interface's colours by the numbers that game data, chat and gear grades use. Each function knows its own set.</summary>
public static partial class ColorUtility
{
    public static readonly Color White = new(255, 255, 255), Tan = new(219, 167, 113), Yellow = new(255, 213, 44), Green = new(116, 229, 33),
        Purple = new(252, 41, 255), Red = new(255, 0, 0), Blue = new(16, 213, 255),
        Orange = new(255, 114, 0), Pink = new(255, 100, 184), Mint = new(0, 255, 191);

    public static Color GetColor32(int colorType) => colorType switch
    {
        4 => Tan, 5 => Yellow, 6 => Green, 7 => Purple, 8 => Red, 9 => Blue, 10 => Orange, 17 => Pink, 18 => Mint, _ => White,
    };

    /// <summary>A colour type without a tag leaves the text as it is.</summary>
    public static string CoverColorToString(int colorType, string text) =>
        colorType is 1 or 4 or 5 or 6 or 8 or 9 or 10 or 17 ? Cover(GetColor32(colorType), text) : text;

    /// <summary>A name as it is shown letter for letter in a text with tags: an empty tag breaks whatever in it looks like one.</summary>
    public static string Literal(string name) => name?.Replace("<", $"<{Cover(White, "")}") ?? "";

    public static string CoverColorToStringByGrade(int grade, string text) => grade is >= 1 and <= 4 ? Cover(GetGradeColor32(grade), text) : text;

    public static Color GetGradeColor32(int grade) => grade switch { 2 => Green, 3 => Blue, 4 => Purple, _ => White };

    public static string GetHaxColor(int colorType) => colorType switch
    {
        4 => "DBA771FF", 6 => "74E521FF", 8 => "FF0000FF", 9 => "10D5E1FF", _ => "",
    };

    /// <summary>The colour named by the first tag in a text; clear for one that the interface doesn't use.</summary>
    public static Color HaxColorToColor32(string text)
    {
        string name = HexName().Match(text).Value;
        foreach (var color in (ReadOnlySpan<Color>)[White, Tan, Yellow, Green, Purple, Red, Blue, Orange, Pink])
            if (NameOf(color) == name) return color;
        return Color.Clear;
    }

    public static string Cover(Color color, string text) => $"<color={NameOf(color)}>{text}</color>";

    static string NameOf(Color c) => $"#{c.R:X2}{c.G:X2}{c.B:X2}{c.A:X2}";

    [GeneratedRegex(@"#\w+")]
    private static partial Regex HexName();
}

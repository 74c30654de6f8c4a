using System.Globalization;
using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>How each kind of setting is written in a template.</summary>
public static class SettingText
{
    public static string Text(string text, IReferences _) => text;

    public static T Parsed<T>(string text, IReferences _) where T : IParsable<T> =>
        T.TryParse(text.Trim(), CultureInfo.InvariantCulture, out var value) ? value : throw new FormatException($"no {typeof(T).Name}");

    /// <summary>The names of the values, letter case ignored; of flags several, with commas.</summary>
    public static T Choice<T>(string text, IReferences _) where T : struct, Enum =>
        Enum.TryParse(text, ignoreCase: true, out T value) ? value : throw new FormatException($"choose from {string.Join(", ", Enum.GetNames<T>())}");

    public static Vector2 Vector2(string text, IReferences _) => new(Numbers(text, 2));
    public static Vector3 Vector3(string text, IReferences _) => new(Numbers(text, 3));
    public static Vector4 Vector4(string text, IReferences _) => new(Numbers(text, 4));

    /// <summary>"#RRGGBB" or "#RRGGBBAA".</summary>
    public static Color Color(string text, IReferences _) =>
        Engine.Color.TryParse(text.Trim(), out var color) ? color : throw new FormatException("no colour like #RRGGBB or #RRGGBBAA");

    public static T Reference<T>(string text, IReferences references) where T : class =>
        text == "" ? null : references?.Find(typeof(T), text) as T ?? throw new FormatException($"there is no such {typeof(T).Name}");

    /// <summary>Several values with ";" between them.</summary>
    public static T[] List<T>(string text, IReferences references, SettingReader<T> read) =>
        text.Trim() == "" ? [] : Array.ConvertAll(text.Split(';', StringSplitOptions.TrimEntries), part => read(part, references));

    static ReadOnlySpan<float> Numbers(string text, int count)
    {
        var parts = text.Split([',', ' '], StringSplitOptions.RemoveEmptyEntries);
        var numbers = new float[count];
        bool fits = parts.Length == count;
        for (int i = 0; fits && i < count; i++) fits = float.TryParse(parts[i], CultureInfo.InvariantCulture, out numbers[i]);
        return fits ? numbers : throw new FormatException($"not {count} numbers");
    }
}

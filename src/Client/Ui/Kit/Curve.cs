using System.Globalization;

namespace Zererizoz.Client;

/// <summary>
/// A smooth line through points, written "0 0, 0.5 1.2, 1 1" in templates: time and value of each. Before the first and
/// after the last point it keeps their values.
/// </summary>
public sealed class Curve((float Time, float Value)[] points) : IParsable<Curve>
{
    public Curve Clone() => new([.. points]);

    public float At(float time)
    {
        int next = Array.FindIndex(points, p => p.Time > time);
        if (points.Length == 0) return 0;
        if (next <= 0) return next < 0 ? points[^1].Value : points[0].Value;
        var (a, b) = (points[next - 1], points[next]);
        float length = b.Time - a.Time, u = (time - a.Time) / length;
        float u2 = u * u, u3 = u2 * u;
        return (2 * u3 - 3 * u2 + 1) * a.Value + (u3 - 2 * u2 + u) * length * Slope(next - 1)
            + (3 * u2 - 2 * u3) * b.Value + (u3 - u2) * length * Slope(next);
    }

    /// <summary>At an end the line starts towards its neighbour, elsewhere it follows the neighbours.</summary>
    float Slope(int i)
    {
        var (a, b) = (points[Math.Max(i - 1, 0)], points[Math.Min(i + 1, points.Length - 1)]);
        return b.Time == a.Time ? 0 : (b.Value - a.Value) / (b.Time - a.Time);
    }

    public static Curve Parse(string text, IFormatProvider provider) =>
        TryParse(text, provider, out var curve) ? curve : throw new FormatException($"'{text}' is no curve; it should look like '0 0, 0.5 1.2, 1 1'");

    public static bool TryParse(string text, IFormatProvider provider, out Curve curve)
    {
        curve = null;
        var points = new List<(float, float)>();
        foreach (var part in (text ?? "").Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            var numbers = part.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (numbers.Length != 2 || !float.TryParse(numbers[0], CultureInfo.InvariantCulture, out float time)
                || !float.TryParse(numbers[1], CultureInfo.InvariantCulture, out float value)) return false;
            points.Add((time, value));
        }
        curve = new([.. points.OrderBy(p => p.Item1)]);
        return points.Count > 0;
    }
}

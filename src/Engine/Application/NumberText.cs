using System.Globalization;

namespace Zererizoz.Engine;

public static class NumberText
{
    /// <summary>As players and servers read it: at most seven digits, so that no rounding error shows.</summary>
    public static string ToText(this float number) => number.ToString("G7", CultureInfo.InvariantCulture);
}

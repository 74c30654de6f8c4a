using System.Globalization;
using System.Text.RegularExpressions;

namespace Zererizoz.Client;

/// <summary>Reads times as servers write them. Their forms differ from server to server, and some have no offset.</summary>
public static partial class ServerDate
{
    public static DateTime Parse(string text) => ParseOrNone(text) ?? throw new FormatException($"'{text}' is no time.");

    /// <summary>The clock time counts as written: its offset doesn't.</summary>
    /// <returns>none for what isn't a time.</returns>
    public static DateTime? ParseOrNone(string text) => Read(text, DateTimeStyles.AssumeUniversal)?.DateTime;

    /// <summary>The moment itself, to compare with the device's clock. Without an offset it is meant as the device counts.</summary>
    /// <returns>none for what isn't a time.</returns>
    public static DateTimeOffset? MomentOf(string text) => Read(text, DateTimeStyles.AssumeLocal);

    /// <summary>What begins or ends with all years may lie outside of them by its offset, which then doesn't count.</summary>
    static DateTimeOffset? Read(string text, DateTimeStyles styles) =>
        DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, styles, out var time)
        || DateTimeOffset.TryParse(Offset.Replace(text ?? "", ""), CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out time) ? time : null;

    [GeneratedRegex(@"\s*[+-]\d\d:?\d\d$")]
    private static partial Regex Offset { get; }
}

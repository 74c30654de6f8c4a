using System.Globalization;

namespace Zererizoz.Client;

/// <summary>Reads times as servers write them. The clock time counts as written: its offset doesn't.</summary>
public static class ServerDate
{
    static readonly string[] forms = ["yyyy-MM-dd HH:mm:ss zzz", "yyyy-MM-dd HH:mm:ss"];

    public static DateTime Parse(string text) => DateTimeOffset.ParseExact(text, forms[0], CultureInfo.InvariantCulture).DateTime;

    /// <summary>For times that may be missing, some of them without an offset.</summary>
    /// <returns>none also for what isn't a time.</returns>
    public static DateTime? ParseOrNone(string text)
    {
        bool isTime = DateTimeOffset.TryParseExact(text, forms, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var time);
        return isTime ? time.DateTime : null;
    }
}

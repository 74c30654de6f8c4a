using System.Globalization;

namespace Zererizoz.Client;

public static class ServerDate
{
    /// <summary>Reads a time as servers write it. The clock time counts as written: its offset doesn't.</summary>
    public static DateTime Parse(string text) =>
        DateTimeOffset.ParseExact(text, "yyyy-MM-dd HH:mm:ss zzz", CultureInfo.InvariantCulture).DateTime;
}

using System.Globalization;

namespace Zererizoz.LocalRealm;

/// <summary>The times that game data names. Events last a month, so there are always some, and their data changes once a month.</summary>
sealed class Season(DateTimeOffset now)
{
    const string Format = "yyyy-MM-dd HH:mm:ss zzz";

    public static readonly (string From, string To) Always = ("2020-01-01 00:00:00 +00:00", "2099-12-31 00:00:00 +00:00");

    /// <summary>The same, for messages that carry times as such.</summary>
    public static readonly DateTime Dawn = new(2020, 1, 1), Dusk = new(2099, 12, 31);

    readonly DateTimeOffset start = new(now.Year, now.Month, 1, 0, 0, 0, now.Offset);

    /// <summary>The next quarter hour, in seconds after midnight.</summary>
    public int NextQuarterHour { get; } = ((int)now.TimeOfDay.TotalMinutes / 15 + 1) * 15 % (24 * 60) * 60;

    public string Start => Write(start);
    public string End => Write(start.AddMonths(1));
    public DateTime StartDate => start.DateTime;
    public DateTime EndDate => start.AddMonths(1).DateTime;

    /// <summary>A season has four weeks, of which the last is a little longer.</summary>
    public string Week(int number) => Write(start.AddDays(7 * (number - 1)));

    public static string Write(DateTimeOffset time) => time.ToString(Format, CultureInfo.InvariantCulture);

    public static DateTimeOffset Read(string written) => DateTimeOffset.Parse(written, CultureInfo.InvariantCulture);
}

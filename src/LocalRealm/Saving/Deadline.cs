using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Zererizoz.LocalRealm;

/// <summary>
/// The end of a pause or a gift, which knows how long the whole lasts: <c>Realm.In(seconds)</c> makes one. Null has passed. All that are saved
/// go along when the clock was wrong, by <see cref="ClockChanges"/>.
/// </summary>
[JsonConverter(typeof(Format))]
sealed class Deadline(DateTimeOffset end, TimeSpan? length)
{
    public DateTimeOffset End { get; private set; } = end;

    /// <summary>Null if it comes from an older save, which doesn't tell it.</summary>
    public TimeSpan? Length { get; set; } = length;

    public static implicit operator DateTimeOffset(Deadline deadline) => deadline?.End ?? default;

    /// <summary>Whether it can't have begun yet, by a clock that has been set back since.</summary>
    public bool IsAheadOf(DateTimeOffset now) => End > now + Length;

    /// <summary>The clock has leapt, and as much is left as before.</summary>
    public void Move(TimeSpan leap, DateTimeOffset now)
    {
        End += leap;
        if (IsAheadOf(now)) End = now + Length.Value;
    }

    /// <summary>As a time, which earlier versions read, too: they pass over the last nine digits of its fraction, the length in seconds.</summary>
    sealed class Format : JsonConverter<Deadline>
    {
        const int Longest = 999_999_999;
        const string Time = "yyyy-MM-ddTHH:mm:ss.fffffff", Seconds = "000000000", Offset = "zzz";

        public override Deadline Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var (end, text) = (reader.GetDateTimeOffset(), reader.GetString());
            bool isWhole = text.Length == Time.Length + Seconds.Length + "+00:00".Length;
            return new(end, isWhole ? TimeSpan.FromSeconds(int.Parse(text.AsSpan(Time.Length, Seconds.Length), CultureInfo.InvariantCulture)) : null);
        }

        public override void Write(Utf8JsonWriter writer, Deadline deadline, JsonSerializerOptions options)
        {
            string Part(IFormattable value, string format) => value.ToString(format, CultureInfo.InvariantCulture);
            if (deadline is not { Length: { } length, End: var end }) writer.WriteStringValue(deadline.End);
            else writer.WriteRawValue($"\"{Part(end, Time)}{Part(Math.Min(Math.Ceiling(length.TotalSeconds), Longest), Seconds)}{Part(end, Offset)}\"");
        }
    }
}

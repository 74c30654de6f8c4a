namespace Zererizoz.Protocol;

/// <summary>
/// The server tells a hero who is in a run how its time stands, since he may hear late of its start. It travels as a <see cref="RunCall"/> does.
/// </summary>
/// <param name="EndsAt">when the run's time is over; null while the clock stands.</param>
public sealed record RunClock(int SecondsLeft, DateTimeOffset? EndsAt)
{
    const int Kind = 999;

    public SEBPartyDungeonAdvertisementEventBody AsMessage =>
        new() { dungeonType = Kind, dungoenId = SecondsLeft, masterId = EndsAt == null ? 0 : 1, time = EndsAt ?? default, masterName = "" };

    /// <returns>null for any other message.</returns>
    public static RunClock In(SEBPartyDungeonAdvertisementEventBody message) =>
        message.dungeonType == Kind ? new(message.dungoenId, message.masterId == 0 ? null : message.time) : null;
}

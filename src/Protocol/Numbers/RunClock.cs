namespace Zererizoz.Protocol;

/// <summary>
/// The server tells a hero who is in a run how its time stands, since that may begin later than he has come. It travels as a <see cref="RunCall"/> does.
/// </summary>
/// <param name="IsRunning">otherwise the clock stands.</param>
public sealed record RunClock(int SecondsLeft, bool IsRunning)
{
    const int Kind = 999;

    public SEBPartyDungeonAdvertisementEventBody AsMessage =>
        new() { dungeonType = Kind, dungoenId = SecondsLeft, masterId = IsRunning ? 1 : 0, masterName = "" };

    /// <returns>null for any other message.</returns>
    public static RunClock In(SEBPartyDungeonAdvertisementEventBody message) =>
        message.dungeonType == Kind ? new(message.dungoenId, message.masterId != 0) : null;
}

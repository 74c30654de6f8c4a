namespace Zererizoz.Protocol;

/// <summary>
/// The server has kept a hero's place in a run from which his broken link has torn him, and calls him back. The call travels as an advertisement
/// for a party, of a kind that other clients pass over.
/// </summary>
/// <param name="DungeonId">where the mode has several.</param>
/// <param name="RunId">by which he asks for entry, where the mode alone isn't enough.</param>
/// <param name="EndsAt">when the run's time is over.</param>
/// <param name="IsCounted">the run is counted among the day's plays already.</param>
/// <param name="Revivals">that he has had there.</param>
public sealed record RunCall(PlayerLocation Mode, int DungeonId, long RunId, DateTimeOffset EndsAt, bool IsCounted, int Revivals = 0)
{
    const int FirstKind = 1_000;

    public SEBPartyDungeonAdvertisementEventBody AsMessage => new()
    {
        dungeonType = FirstKind + (int)Mode, dungoenId = DungeonId, instanceId = RunId, time = EndsAt, masterId = IsCounted ? 1 : 0, masterName = $"{Revivals}",
    };

    /// <returns>null for a real advertisement.</returns>
    public static RunCall In(SEBPartyDungeonAdvertisementEventBody message) => message.dungeonType < FirstKind ? null
        : new((PlayerLocation)(message.dungeonType - FirstKind), message.dungoenId, message.instanceId, message.time, message.masterId != 0,
            int.TryParse(message.masterName, out int revivals) ? revivals : 0);
}

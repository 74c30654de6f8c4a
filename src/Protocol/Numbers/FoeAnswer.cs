namespace Zererizoz.Protocol;

/// <summary>The server tells a hero that he has done what a great foe's moment asked of him. It travels as a <see cref="RunCall"/> does.</summary>
/// <param name="FoeId">the monster's instance.</param>
/// <param name="Part">0 for all of it; otherwise the moment goes on, and has words for each part.</param>
public sealed record FoeAnswer(long FoeId, int Part = 0)
{
    const int Kind = 998;

    public SEBPartyDungeonAdvertisementEventBody AsMessage => new() { dungeonType = Kind, instanceId = FoeId, dungoenId = Part, masterName = "" };

    /// <returns>null for any other message.</returns>
    public static FoeAnswer In(SEBPartyDungeonAdvertisementEventBody message) =>
        message.dungeonType == Kind ? new(message.instanceId, message.dungoenId) : null;
}

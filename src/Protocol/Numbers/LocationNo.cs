namespace Zererizoz.Protocol;

/// <summary>Where friends and parties are told that a hero is while he is on no continent. A continent's number there is its own, and 1 more.</summary>
public static class LocationNo
{
    public const int
        StoryDungeon = 101, DailyDungeon = 102, PartyDungeon = 103, Mission = 104, Mine = 105, FieldOfHonor = 106, AbyssTower = 107, Arena = 108,
        CoralIsland = 109, GuildDungeon = 110, Battlefield = 111, SkyDungeon = 112;
}

/// <summary>The continents on which nobody fights.</summary>
public static class TownNo
{
    public const int Eldermoor = 0;

    /// <summary>The second town, for those who have come far.</summary>
    public const int Refuge = 8;
}

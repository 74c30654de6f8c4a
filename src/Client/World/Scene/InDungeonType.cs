namespace Zererizoz.Client;

/// <summary>Where the hero plays. It stays when he leaves; the next scene's controller reads it and writes its own.</summary>
public sealed class InDungeonType
{
    public PlayerLocation Location { get; set; }
    public int DungeonId { get; set; } // 0 in the town and in the regions
    public int DungeonDifficultyLevel { get; set; } // in a region its continent's id
    public long PartyInstanceId { get; set; } // 0 for no party dungeon

    public void Set(PlayerLocation location, int dungeonId = 0, int difficultyLevel = 0)
    {
        (Location, DungeonId, DungeonDifficultyLevel) = (location, dungeonId, difficultyLevel);
        if (location.IsField()) PartyInstanceId = 0;
    }
}

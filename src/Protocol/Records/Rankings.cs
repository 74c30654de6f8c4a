/*
 * Holds the lines of ranking lists and the best records of play modes. Ranking lines derive from
 * PDRanking, which describes the hero, and add the value of their list. Best records stand alone:
 * each names its holder and the result, with fields such as tradition or difficulty to tell which
 * record it is.
 */
namespace Zererizoz.Protocol;

/// <summary>A line of a ranking list. A list holds one kind of line only, so the lines carry no kind.</summary>
public abstract partial class PDRanking : PDPacketData
{
    /// <summary>
    /// The place is given outright, so a reader need not work it out from the position in the list.
    /// </summary>
    public int ranking;
    /// <summary>
    /// Identifies the player's own hero, while heroId is a separate number. Use this one to find
    /// the player's line.
    /// </summary>
    public int accountHeroId;
    public int heroId;
    public string name;
    public int heroLevel;
    public int tradition;
    public int costumeId;
    public bool costumeVisible;
    public int mountTier;
}

public sealed partial class PDAbyssTowerRanking : PDRanking
{
    public int floor;
}

public sealed partial class PDBattlePowerRanking : PDRanking
{
    public int battlePower;
}

public sealed partial class PDFieldOfHonorRanking : PDRanking
{
    public int battlePower;
}

public sealed partial class PDGoldRanking : PDRanking
{
    /// <summary>
    /// A long, unlike the other values ranked here, so don't narrow it to int when lists are
    /// handled alike.
    /// </summary>
    public long gold;
}

public sealed partial class PDLevelRanking : PDRanking
{
    /// <summary>
    /// Stands beside the inherited heroLevel. Nothing here sets one from the other, so fill both.
    /// </summary>
    public int level;
}

// The best result of a play mode and the hero who holds it

public sealed partial class PDStoryDungeonBestRecord : PDPacketData
{
    public int storyDungeonId;
    /// <summary>
    /// Belongs to the identity of the record together with storyDungeonId: one dungeon can have a
    /// different holder for each difficulty.
    /// </summary>
    public int difficulty;
    public int accountHeroId;
    public string name;
    public int bestPlayTime;
}

public sealed partial class PDExpDungeonBestRecord : PDPacketData
{
    public int tradition;
    public int accountHeroId;
    public string name;
    public int bestPlayTime;
}

public sealed partial class PDGoldDungeonBestRecord : PDPacketData
{
    public int tradition;
    public int accountHeroId;
    public string name;
    public int bestPlayTime;
}

public sealed partial class PDDararTombBestRecord : PDPacketData
{
    public int tradition;
    /// <summary>
    /// Sets advanced results apart from the others of the same tradition.
    /// </summary>
    public bool isAdvanced;
    public int accountHeroId;
    public string name;
    public int point;
}

public sealed partial class PDTradeShipBestRecord : PDPacketData
{
    public int tradition;
    public bool isAdvnaced;
    public int accountHeroId;
    public string name;
    public int point;
}

public sealed partial class PDBossAnnihilationBestRecord : PDPacketData
{
    public int tradition;
    public int accountHeroId;
    public string name;
    public int damage;
}

public sealed partial class PDArenaBestRecord : PDPacketData
{
    /// <summary>
    /// This record and the battlefield ones below have no tradition, so they tell of a single
    /// holder for the mode.
    /// </summary>
    public int accountHeroId;
    public string name;
    public int point;
}

public sealed partial class PDTournamentArenaBestRecord : PDPacketData
{
    public int accountHeroId;
    public string name;
    public int point;
}

public sealed partial class PDTeamBattlefieldBestRecord : PDPacketData
{
    public int accountHeroId;
    public string name;
    public int point;
}

public sealed partial class PDGuildBattlefieldBestRecord : PDPacketData
{
    public int accountHeroId;
    public string name;
    public int point;
}

public sealed partial class PDJobBattlefieldBestRecord : PDPacketData
{
    public int accountHeroId;
    public string name;
    public int point;
}

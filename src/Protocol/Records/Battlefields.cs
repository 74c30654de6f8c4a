/*
 * Holds the records by which battlefields and the field of honor are shown: past duels, ranked
 * heroes, statues of winners, and the sides and fighters of a running battle. They are plain data
 * without logic. A person is named by accountHeroId, or by plain id in the member records, while
 * heroId is his class. The member records carry both points and the time these last changed, since
 * a ranking needs the two together.
 */
namespace Zererizoz.Protocol;

public sealed partial class PDFieldOfHonorBattleRecord : PDPacketData
{
    /// <summary>
    /// A person, as is targetId; the duel's record tells nothing of either one's class.
    /// </summary>
    public int challengerId;
    public string challengerName;
    public int challengerRanking;
    public int targetId;
    public string targetName;
    public int targetRanking;
    public bool isChallengerVictory;
}

public sealed partial class PDFieldOfHonorRanker : PDPacketData
{
    public int ranking;
    public int accountHeroId;
    public string name;
    public int heroId;
    public int faceId;
    public int tradition;
    public int level;
    public int costumeId;
    public bool costumeVisible;
    public int mountTier;
    public int battlePower;
    /// <summary>
    /// The short form of gear: kind, enchant level and slot, without attributes.
    /// </summary>
    public PDAccountHeroGear[] equippedGears;
}

// Statues of the reigning winners, in town

public sealed partial class PDArenaStatue : PDPacketData
{
    /// <summary>
    /// The statue's own id; the hero it shows is accountHeroId.
    /// </summary>
    public Guid id;
    public int accountHeroId;
    public string name;
    public int heroId;
    public int tradition;
    public int level;
    public int battlePower;
    public int costumeId;
    public bool costumeVisible;
    public int mountTier;
    public PDArenaStatueEquippedGear[] equippedGears;
}

public sealed partial class PDGuildBattlefieldStatue : PDPacketData
{
    public Guid id;
    public Guid guildId;
    public string guildName;
    public int accountHeroId;
    public string name;
    public int heroId;
    public int tradition;
    public int level;
    public int battlePower;
    public int costumeId;
    public bool costumeVisible;
    public int mountTier;
    public PDGuildBattlefieldStatueEquippedGear[] equippedGears;
}

// Sides and fighters

public sealed partial class PDGuildBattlefieldCamp : PDPacketData
{
    public Guid id;
    public string name;
}

public sealed partial class PDGuildBattlefieldMember : PDPacketData
{
    public int id; // a hero
    public string name;
    /// <summary>
    /// The id of a PDGuildBattlefieldCamp, where the side's name is found.
    /// </summary>
    public Guid campId;
    public int killCount;
    /// <summary>
    /// Ranks first, before the time below: of two members with 30 points, reached at 12:01 and
    /// 12:04, the one of 12:01 stands higher. Whoever changes the points has to set the time too.
    /// </summary>
    public int point;
    public DateTimeOffset pointUpdateTime; // the earlier of two equals ranks higher
}

public sealed partial class PDJobBattlefieldCamp : PDPacketData
{
    public int id;
}

public sealed partial class PDJobBattlefieldMember : PDPacketData
{
    public int id; // a hero
    public string name;
    /// <summary>
    /// The class, while id above is the person.
    /// </summary>
    public int heroId;
    public int killCount;
    public int point;
    public DateTimeOffset pointUpdateTime; // the earlier of two equals ranks higher
}

public sealed partial class PDTeamBattlefieldMember : PDPacketData
{
    public int id; // a hero
    public string name;
    /// <summary>
    /// The side is a bare number here, with no camp record to look up.
    /// </summary>
    public int teamNo;
    public int killCount;
    public int point;
    public DateTimeOffset pointUpdateTime; // the earlier of two equals ranks higher
}

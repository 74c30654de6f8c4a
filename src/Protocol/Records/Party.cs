/*
 * Holds what a player sees of parties: lines for lists of parties, the members, applications to
 * join and what the party picked up. The records don't refer to one another; a list line gives the
 * number of members, while each member has a record of its own.
 */
namespace Zererizoz.Protocol;

public sealed partial class PDPartyInstance : PDPacketData
{
    public long instanceId;
    public int masterId;
    public string masterName;
    public int masterFaceId;
    public int masterHeroId;
    public int masterTradition;
    public int masterLevel;
    public int masterLocationId;
    public int memberCount;
}

public sealed partial class PDPartyDungeonListItem : PDPacketData
{
    public long instanceId;
    public int masterId;
    public string masterName;
    public int requiredBattlePower;
    public int memberCount;
}

public sealed partial class PDPartyMember : PDPacketData
{
    public int id; // a hero
    public string name;
    public int faceId;
    public int heroId;
    public int tradition;
    public int level;
    public int battlePower;
    public int locationId;
    public bool isSamePlace; // where the player's hero is
    public PDVector3 position; // counts only in the same place
}

public sealed partial class PDPartyApplication : PDPacketData
{
    /// <summary>
    /// Numbers the application, not the hero, who is in accountHero.
    /// </summary>
    public long id;
    public PDAccountHeroSimple accountHero;
}

public sealed partial class PDPartyAcquiredDropObject : PDPacketData
{
    public const int kType_Gear = 1;
    public const int kType_Item = 2;

    /// <summary>
    /// With kType_Gear read eq_gearId and eq_grade, with kType_Item read itemId.
    /// </summary>
    public int type;
    public bool owned;
    public int itemId;
    public int eq_gearId;
    public int eq_grade;
}

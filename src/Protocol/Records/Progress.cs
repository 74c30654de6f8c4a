/*
 * Holds how far a hero has come with the monster book, advertisements, trophies and the essence
 * exchange. The exchange is nested: a continent has one current round, and the round has an entry
 * for each monster.
 */
namespace Zererizoz.Protocol;

public sealed partial class PDMonsterBookEntry : PDPacketData
{
    public int monsterCharacterId;
    public int count;
}

public sealed partial class PDAccountHeroAdvertisementPlay : PDPacketData
{
    public int contentId;
    public DateTime rewardDate;
    public int rewardCount;
    public int progressCount;
    public float remainingTime;
}

public sealed partial class PDAccountHeroAchieveTrophy : PDPacketData
{
    public int trophyId; // WPDAchieveTrophy
    public int trophySwitchId;
    public int trophySwitchEntryId;
}

public sealed partial class PDAccountHeroFameTrophy : PDPacketData
{
    public int trophyId; // WPDFameTrophy
    public int trophySwitchId;
    public int trophySwitchEntryId;
}

// Essence exchange

public sealed partial class PDAccountHeroEssenceExchangeContinent : PDPacketData
{
    public int continentId;
    public int turn;
    /// <summary>
    /// Time left, not a moment, so it is true only when sent and the receiver must count down from
    /// there.
    /// </summary>
    public float turnRemainingTime; // seconds
    public PDAccountHeroEssenceExchangeRound round;
}

public sealed partial class PDAccountHeroEssenceExchangeRound : PDPacketData
{
    public int no;
    /// <summary>
    /// The reward of the round as a whole; each entry has a received flag of its own.
    /// </summary>
    public bool received;
    public PDAccountHeroEssenceExchangeRoundEntry[] entries;
}

public sealed partial class PDAccountHeroEssenceExchangeRoundEntry : PDPacketData
{
    public int monsterCharacterId;
    public int useEssenceCount; // handed in so far
    public bool received;
}

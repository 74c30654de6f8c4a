/*
 * Holds the rounds of an exchange of monster essences on a continent. A round's entries and reward
 * entries are found by continentId and round together, as round numbers can repeat between
 * continents.
 */
namespace Zererizoz.Protocol;

public sealed partial class WPDEssenceExchangeRound : WPDPacketData
{
    public int continentId;
    public int round;
    public int requiredGold;
    public int exp;
}

/// <summary>A monster's essence to hand in, and what is given for it.</summary>
public sealed partial class WPDEssenceExchangeRoundEntry : WPDPacketData
{
    public int continentId;
    public int round;
    public int monsterCharacterId;
    public string nameKey;
    public int essenceItemId;
    public int essenceCount;
    /// <summary>
    /// With essenceCount 20 and count 3, twenty of essenceItemId are handed in for three of this
    /// item.
    /// </summary>
    public int itemId; // given in exchange
    public int count;
    public bool owned;
}

public sealed partial class WPDEssenceExchangeRoundRewardEntry : WPDPacketData
{
    public int continentId;
    public int round;
    public int entryNo;
    public int itemId;
    public int count;
    public bool owned;
}

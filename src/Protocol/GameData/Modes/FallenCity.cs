/*
 * Holds the settings of a group mode with a boss, the items it offers and the conditions for
 * hidden bosses. With no id for the mode and no tradition in these types, one set of values serves
 * all heroes.
 */
namespace Zererizoz.Protocol;

public sealed partial class WPDFallenCity : WPDPacketData
{
    public int requiredMainQuestId;
    public int enterCount;
    public int maxMemberCount;
    public int startDelayTime; // seconds
    public int limitTime; // seconds
    public int rewardDuration; // seconds
    public int exp;
    public int ownGold;
    public double failRewardFactor;
    public double startXPosition;
    public double startYPosition;
    public double startZPosition;
    public double startRadius;
    public string sceneName;
    public int bossMonsterId;
    public int locationId;
    public int requiredMountTier;
    public int rewardPick2UnOwnDia;
    public int rewardPick3UnOwnDia;
    public int rewardPick4UnOwnDia;
    public int rewardPickAllUnOwnDia;
}

public sealed partial class WPDFallenCityAvailableReward : WPDPacketData
{
    public int rewardNo;
    public int itemId;
}

/// <summary>A boss that appears once enough of other monsters are slain.</summary>
public sealed partial class WPDFallenCityHiddenBossMonster : WPDPacketData
{
    public int arrangeId;
    public int monsterId;
    /// <summary>
    /// The monster to slay, while monsterId is the boss that then appears: with 12 here and a count
    /// of 30, thirty of monster 12 bring it out.
    /// </summary>
    public int requiredMonsterId;
    public int requiredMonsterCount;
}

/*
 * Holds the settings of a mode made of floors. The general type has neither scene nor start
 * position, since each floor brings its own. Portals are joined to their floor by the floor
 * number, so renumbering a floor means changing its portals too.
 */
namespace Zererizoz.Protocol;

public sealed partial class WPDSecretChamber : WPDPacketData
{
    public int requiredMainQuestId;
    public int enterCount;
    public int maxMemberCount;
    public int startDelayTime; // seconds
    public int limitTime; // seconds
    public int rewardDuration; // seconds
    public int beadPowder;
    public int exp;
    public int ownGold;
    public double clearCrackRewardFactor;
    public double failRewardFactor;
    public int locationId;
    public int requiredMountTier;
}

public sealed partial class WPDSecretChamberAvailableReward : WPDPacketData
{
    public int rewardNo;
    public int itemId;
}

/// <summary>A floor, with a scene of its own.</summary>
public sealed partial class WPDSecretChamberFloor : WPDPacketData
{
    public int floor;
    public string name;
    public string nameKey;
    public string sceneName;
    public double startXPosition;
    public double startYPosition;
    public double startZPosition;
    public double startRadius;
    public int monsterId;
}

public sealed partial class WPDSecretChamberFloorPortal : WPDPacketData
{
    /// <summary>
    /// Matches floor in WPDSecretChamberFloor. The entry gives a position on that floor but no
    /// field for a destination.
    /// </summary>
    public int floor;
    public int portalId;
    public double xPosition;
    public double yPosition;
    public double zPosition;
}

namespace Zererizoz.Protocol;

public sealed partial class WPDAbyssTower : WPDPacketData
{
    public int requiredMainQuestId;
    public int startDelayTime; // seconds
    public int limitTime; // seconds
    public int locationId;
}

/// <summary>A floor, with what it gives when cleared and when swept.</summary>
public sealed partial class WPDAbyssTowerFloor : WPDPacketData
{
    public int floor;
    public string sceneName;
    public int recommendPower;
    public int clearOwnGold;
    public int clearStarEssense;
    public int clearItemId;
    public int clearItemCount;
    public int sweepOwnGold;
    public int sweepStarEssense;
    public int sweepItemId;
    public int sweepItemCount;
    public double startXPosition;
    public double startYPosition;
    public double startZPosition;
    public double spawnXPosition; // middle of the monsters' area
    public double spawnYPosition;
    public double spawnZPosition;
    public double spawnRadius;
}

/// <summary>The client has no use for it yet.</summary>
public sealed partial class WPDAbyssTowerFloorRewardItem : WPDPacketData
{
    public int floor;
    public int type;
    public int itemId;
    public int count;
}

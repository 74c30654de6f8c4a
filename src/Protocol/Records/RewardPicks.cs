namespace Zererizoz.Protocol;

// The cards of which a hero picks one after clearing a dungeon

public sealed partial class PDStoryDungeonClearRewardPickEntry : PDPacketData
{
    public int id;
    public int type; // 1 gear, else an item
    public PDPickEntryGear rewardGear; // gear
    public int itemId;
}

public sealed partial class PDExpDungeonClearRewardPickEntry : PDPacketData
{
    public int id;
    public int type; // 1 gear, else an item
    public PDPickEntryGear rewardGear; // gear
    public int itemId;
}

public sealed partial class PDCursedDockRewardPickEntry : PDPacketData
{
    public int id;
    public int type; // 1 gear, else an item
    public PDPickEntryGear rewardGear; // gear
    public int itemId;
    public int count;
}

public sealed partial class PDFallenCityRewardPickEntry : PDPacketData
{
    public int id;
    public int type; // 1 gear, else an item
    public PDPickEntryGear rewardGear; // gear
    public int itemId;
    public int count;
}

/// <summary>Travels with all fields of a shop product before its own.</summary>
public sealed partial class PDSkyDungeonClearRewardPickEntry : PDPackageProduct
{
    public int id;
    public int type; // 1 gear, else an item
    public PDPickEntryGear rewardGear;
    public int itemId;
}

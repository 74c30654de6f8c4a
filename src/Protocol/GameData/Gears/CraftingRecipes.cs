namespace Zererizoz.Protocol;

public sealed partial class WPDRuneRecipe : WPDPacketData
{
    public int itemId; // the rune made
    public int requiredGold;
    public int runePieceId;
    public int count; // pieces needed
}

public sealed partial class WPDJewelRecipe : WPDPacketData
{
    public int itemId; // the jewel made
    public int requiredGold;
    public int jewelPieceId;
    public int count; // pieces needed
}

public sealed partial class WPDShineOrichalcumRecipe : WPDPacketData
{
    public int itemId; // what is made, out of the two items below
    public int requiredGold;
    public int orichalcumId;
    public int orichalcumCount;
    public int moonstoneId;
    public int moonstoneCount;
}

/// <summary>The one recipe for marbles.</summary>
public sealed partial class WPDMarbleRecipe : WPDPacketData
{
    public int requiredGold;
    public int marblePieceId;
    public int marblePieceCount;
    public int questionPieceId;
    public int questionPieceCount;
    public int successRate; // of 10000
}

/// <summary>No root record carries it.</summary>
public sealed partial class WPDCardRecipe : WPDPacketData
{
    public int itemId;
    public int requiredGold;
    public int runePieceId;
    public int count;
}

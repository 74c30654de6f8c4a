namespace Zererizoz.Protocol;

/// <summary>An item that may come out of a gear taken apart.</summary>
public sealed partial class WPDGearDisassembleResult : WPDPacketData
{
    public int grade;
    public int tier;
    public int acquireItemId;
    public int acquireRate;
    public int minAmount;
    public int maxAmount;
}

/// <summary>The powder that comes out of a gear taken apart.</summary>
public sealed partial class WPDGearGradeDisassembleResult : WPDPacketData
{
    public int gearId;
    public int grade;
    public int magicPowder;
}

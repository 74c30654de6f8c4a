namespace Zererizoz.Protocol;

/// <summary>A bead at one level, with what it adds to the hero.</summary>
public sealed partial class WPDBeadLevel : WPDPacketData
{
    public int beadId;
    public string name;
    public string nameKey;
    public int beadRankId;
    public int level;
    public int exp;
    public int grade;
    public int requiredExp;
    public int attrId;
    public double value;
}

/// <summary>The price of making one bead and of making ten.</summary>
public sealed partial class WPDBeadMakeStep : WPDPacketData
{
    public int stepId;
    public int make1xBeadPowder;
    public int make10xBeadPowder;
}

namespace Zererizoz.Protocol;

public sealed partial class WPDPvpMode : WPDPacketData
{
    public int pvpModeId;
    public string name;
    public string nameKey;
    public string description;
    public string descriptionKey;
}

/// <summary>How deep in guilt a player killer is.</summary>
public sealed partial class WPDChaoticStep : WPDPacketData
{
    public int chaoticStepId;
    public int requiredPkPoint; // where the step begins
    public double factor;
    public int pkPoint;
    public bool punishable;
    public string colorCode;
}

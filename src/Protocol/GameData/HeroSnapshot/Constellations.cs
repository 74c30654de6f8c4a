namespace Zererizoz.Protocol;

/// <summary>An entry that the hero has tried.</summary>
public sealed partial class WPDAHConstellationStepEntry : WPDPacketData
{
    public int constellationId;
    public int step;
    public int cycle;
    public int entryId;
    public int failPoint;
    public bool activated;
}

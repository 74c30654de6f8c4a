namespace Zererizoz.Protocol;

/// <summary>A tab of the event window.</summary>
public sealed partial class WPDEventList : WPDPacketData
{
    public int eventId; // 1 to 8
    public int sortNo;
    public string eventNameKey;
}

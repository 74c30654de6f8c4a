namespace Zererizoz.Protocol;

public sealed partial class WPDTrackingLocations : WPDPacketData
{
    public WPDTrackingLocation[] trackingLocations;
}

/// <summary>A point in the client whose passing is reported to the analytics service.</summary>
public sealed partial class WPDTrackingLocation : WPDPacketData
{
    public string locationId; // the client's name for the point
    public string aosTrackingId; // platform 1
    public string iosTrackingId; // platform 2
    public string myCardTrackingId; // platform 3
    public string oneStoreTrackingId; // platform 4
    public string commonTrackingId; // when the platform has no id of its own
    public bool multipleCalling; // false: reported only once on a device
}

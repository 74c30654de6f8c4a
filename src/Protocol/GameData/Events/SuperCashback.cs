namespace Zererizoz.Protocol;

/// <summary>Left out while there is no such event. Its entries are its days.</summary>
public sealed partial class WPDSuperCashbackEvent : WPDPacketData
{
    public string name;
    public string nameKey;
    public string description;
    public string descriptionKey;
}

public sealed partial class WPDSuperCashbackEventEntry : WPDPacketData
{
    public int entryId;
    public string eventDate; // a date in any common form
}

public sealed partial class WPDSuperCashbackEventRanking : WPDPacketData
{
    public int ranking;
    public double cashbackRate;
}

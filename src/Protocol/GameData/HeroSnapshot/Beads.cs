namespace Zererizoz.Protocol;

public sealed partial class WPDBeadInventorySlot : WPDPacketData
{
    public string accountHeroBeadId;
    public int exp;
    public int level;
    public int beadId;
    public int beadRankId;
    public int slotNo;
}

public sealed partial class WPDBeadSocket : WPDPacketData
{
    public string accountHeroBeadId;
    public int exp;
    public int level;
    public int beadId;
    public int beadRankId;
    public int socketId;
}

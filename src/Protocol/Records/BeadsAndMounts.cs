namespace Zererizoz.Protocol;

public sealed partial class PDAccountHeroBead : PDPacketData
{
    public int slotNo;
    public int socketId;
    public Guid accountHeroBeadId;
    public int exp;
    public int beadId; // with rank and level the key of a WPDBeadLevel
    public int beadRankId;
    public int beadLevel;
}

/// <summary>How far one line of additional enchants has come.</summary>
public sealed partial class PDAccountHeroMountAdditionalEnchant : PDPacketData
{
    public int enchantId; // WPDMountAdditionalEnchant
    public int entryId; // WPDMountAdditionalEnchantEntry
}

public sealed partial class PDAccountHeroMountBreath : PDPacketData
{
    public int breathId; // WPDMountBreath
    public int tier;
    public int level;
}

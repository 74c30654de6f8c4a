/*
 * Describes the ranks of fame and the trophies they open, with the bonuses of both. A trophy names
 * its rank in requiredFameId, and below it come switches and their entries, joined by ids that
 * grow longer with each level.
 */
namespace Zererizoz.Protocol;

/// <summary>A rank of fame.</summary>
public sealed partial class WPDFame : WPDPacketData
{
    public int fameId;
    public int point;
    public string title;
    public string titleKey;
}

public sealed partial class WPDFameBuff : WPDPacketData
{
    public int fameId;
    public int attrId;
    /// <summary>
    /// Eight bytes, while the trophy buffs below use four, so the two can't share one reading
    /// routine.
    /// </summary>
    public double value;
}

public sealed partial class WPDFameTrophy : WPDPacketData
{
    public int trophyId;
    public int requiredFameId;
}

public sealed partial class WPDFameTrophyBuff : WPDPacketData
{
    public int trophyId;
    public int attrId;
    public float value; // four bytes, unlike most buffs
}

public sealed partial class WPDFameTrophySwitch : WPDPacketData
{
    public int trophyId;
    public int switchId;
}

public sealed partial class WPDFameTrophySwitchEntry : WPDPacketData
{
    public int trophyId;
    public int switchId;
    public int entryId;
    public int progressPercentage; // the entry's share of its switch
    public int requiredItemCount;
}

public sealed partial class WPDFameTrophySwitchEntryBuff : WPDPacketData
{
    public int trophyId;
    public int switchId;
    /// <summary>
    /// Needs trophyId and switchId beside it to find the entry.
    /// </summary>
    public int entryId;
    public int attrId;
    public float value; // four bytes, unlike most buffs
}

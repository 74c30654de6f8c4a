/*
 * Describes constellations as flat rows that are joined by their ids. Buffs hang on a cycle or on
 * an entry, one attribute to a row, so a target with three attributes has three buff rows.
 */
namespace Zererizoz.Protocol;

/// <summary>Constellation, step, cycle and entry form a tree; each repeats the keys of those above it.</summary>
public sealed partial class WPDConstellation : WPDPacketData
{
    public int constellationId;
    public string name;
    public string nameKey;
    public int requiredHeroLevel;
}

public sealed partial class WPDConstellationStep : WPDPacketData
{
    public int constellationId;
    public int step;
    public int requiredDia;
}

public sealed partial class WPDConstellationCycle : WPDPacketData
{
    public int constellationId;
    public int step;
    /// <summary>
    /// Not unique alone: look a cycle up by constellationId, step and cycle together, as cycle 1
    /// can occur under many steps.
    /// </summary>
    public int cycle;
}

public sealed partial class WPDConstellationCycleBuff : WPDPacketData
{
    public int constellationId;
    public int step;
    public int cycle;
    public int attrId;
    public double value;
}

public sealed partial class WPDConstellationStepEntry : WPDPacketData
{
    public int constellationId;
    public int step;
    public int cycle;
    public int entryId;
    public int starEssense;
    public int requiredGold;
    /// <summary>
    /// 2500 here means a 25 percent chance.
    /// </summary>
    public int successRate; // of 10000
    public int failPoint;
}

public sealed partial class WPDConstellationStepEntryBuff : WPDPacketData
{
    public int constellationId;
    public int step;
    public int cycle;
    public int entryId;
    public int attrId;
    public double value;
}

/*
 * Defines the bodies for raising a mount, its breaths and its additional enchants. The two mount
 * commands are empty, so what they act on follows from the sender, while the others name their
 * target by id and get that id back in the reply. Each reply carries the resulting state together
 * with the changed inventory slots, so both can be updated in one step.
 */
namespace Zererizoz.Protocol;

public sealed partial class EnchantMountCommandBody : CommandBody;
public sealed partial class EnchantMountResponseBody : ResponseBody
{
    public int level;
    public int levelExp;
    public bool isJackpot;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class EvolveMountCommandBody : CommandBody;
public sealed partial class EvolveMountResponseBody : ResponseBody
{
    /// <summary>
    /// Tier and level both come back with their experience, so all four values can be replaced at
    /// once.
    /// </summary>
    public int tier;
    public int tierExp;
    public int level;
    public int levelExp;
    public bool isJackpot;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class MountBreathEnchantCommandBody : CommandBody
{
    public int breathId;
}

public sealed partial class MountBreathEnchantResponseBody : ResponseBody
{
    public int breathId;
    public int tier;
    public int level;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class MountBreathEvolveCommandBody : CommandBody
{
    public int breathId;
}

public sealed partial class MountBreathEvolveResponseBody : ResponseBody
{
    public int breathId;
    public int tier;
    public int level;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class MountAdditionalEnchantCommandBody : CommandBody
{
    public int enchantId;
}

public sealed partial class MountAdditionalEnchantResponseBody : ResponseBody
{
    public int enchantId;
    /// <summary>
    /// Appears only in the reply: the sender names the enchant but has no say in the entry.
    /// </summary>
    public int entryId;
    public long ownGold;
    public long gold;
    public PDInventorySlot[] changedInventorySlots;
}

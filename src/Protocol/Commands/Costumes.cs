/*
 * Carries the enchanting, wearing and taking apart of costumes, and the shuffling and applying of
 * a costume collection. Being worn and being shown are separate states, so visibility has its own
 * command. Unequipping sends no id, so the server must know which costume is worn.
 */
namespace Zererizoz.Protocol;

public sealed partial class CostumeEnchantCommandBody : CommandBody
{
    public int id;
}

public sealed partial class CostumeEnchantResponseBody : ResponseBody
{
    public int level;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class CostumeEquipCommandBody : CommandBody
{
    public int id;
}

public sealed partial class CostumeEquipResponseBody : ResponseBody
{
    /// <summary>
    /// Sent because the equip request doesn't say whether to show the costume.
    /// </summary>
    public bool visible; // whether the hero shows it
}

public sealed partial class CostumeUnequipCommandBody : CommandBody;
public sealed partial class CostumeUnequipResponseBody : ResponseBody;

public sealed partial class CostumeVisibilityChangeCommandBody : CommandBody
{
    public bool visible;
}

public sealed partial class CostumeVisibilityChangeResponseBody : ResponseBody;

public sealed partial class CostumeDisassembleCommandBody : CommandBody
{
    public int id;
}

public sealed partial class CostumeDisassembleResponseBody : ResponseBody
{
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class CostumeCollectionShuffleCommandBody : CommandBody;
public sealed partial class CostumeCollectionShuffleResponseBody : ResponseBody
{
    /// <summary>
    /// The request is empty, so the client learns the outcome only here. The reply to
    /// CostumeCollectionApply names no collection, so this id has to be kept until then.
    /// </summary>
    public int costumeCollectionId;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class CostumeCollectionApplyCommandBody : CommandBody;
public sealed partial class CostumeCollectionApplyResponseBody : ResponseBody
{
    public PDInventorySlot[] changedInventorySlots;
}

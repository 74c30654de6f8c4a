/*
 * Carries the making, wearing, enchanting and sorting of beads. A bead goes by a slot number while
 * it lies in the bead inventory, by a socket id while it is worn, and by its Guid when it is
 * enchanted or sorted. The equip and unequip commands each send one of the two places and get the
 * other back.
 */
namespace Zererizoz.Protocol;

public sealed partial class BeadMakeOneCommandBody : CommandBody;
public sealed partial class BeadMakeOneResponseBody : ResponseBody
{
    public PDAccountHeroBead accountHeroBead;
    public long beadPowder;
    public int NextBeadMakeStepId;
}

public sealed partial class BeadMakeDozenCommandBody : CommandBody;
public sealed partial class BeadMakeDozenResponseBody : ResponseBody
{
    public PDAccountHeroBead[] accountHeroBeads;
    public long beadPowder;
    public int NextBeadMakeStepId;
}

public sealed partial class BeadMakeStepChangeCommandBody : CommandBody;
public sealed partial class BeadMakeStepChangeResponseBody : ResponseBody
{
    public int dia;
    public int beadMakeStepId;
}

public sealed partial class BeadEquipCommandBody : CommandBody
{
    public int slotNo; // of the bead inventory
}

public sealed partial class BeadEquipResponseBody : ResponseBody
{
    /// <summary>
    /// The request names no socket, so this is how the client learns where the bead went.
    /// </summary>
    public int socketId;
}

public sealed partial class BeadUnEquipCommandBody : CommandBody
{
    public int socketId;
}

public sealed partial class BeadUnEquipResponseBody : ResponseBody
{
    public int slotNo;
}

public sealed partial class BeadEnchantCommandBody : CommandBody
{
    public Guid beadId;
    /// <summary>
    /// The reply doesn't name these again, so the client must remember which beads it offered.
    /// </summary>
    public Guid[] materialBeadIds;
}

public sealed partial class BeadEnchantResponseBody : ResponseBody
{
    public int exp;
    public int level;
}

public sealed partial class BeadArrangeInventoryCommandBody : CommandBody;
public sealed partial class BeadArrangeInventoryResponseBody : ResponseBody
{
    /// <summary>
    /// The position in the array stands for the slot, so the order must be kept.
    /// </summary>
    public Guid[] accountHeroBeadIds; // by slot
}

public sealed partial class BeadSocketExtendCommandBody : CommandBody
{
    public int socketId;
}

public sealed partial class BeadSocketExtendResponseBody : ResponseBody
{
    public int dia;
}

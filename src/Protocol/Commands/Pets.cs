/*
 * Defines the bodies for equipping, riding, levelling, disassembling and storing pets, and for pet
 * slots and collections. A pet is named in two ways: by its Guid while it is owned, and by a slot
 * once it is placed, so callers must keep track of which pet sits in which slot. The CarriedBy
 * attributes bridge a difference in letter case, as between UnequipPet and kCommand_UnEquipPet.
 */
namespace Zererizoz.Protocol;

public sealed partial class EquipPetCommandBody : CommandBody
{
    public Guid accountHeroPetId;
}

public sealed partial class EquipPetResponseBody : ResponseBody
{
    /// <summary>
    /// Keep this value: unequipping and participating name the pet by this slot, not by its Guid.
    /// </summary>
    public int placedPetSlotId;
}

[CarriedBy(ClientCommandName.kCommand_UnEquipPet)]
public sealed partial class UnequipPetCommandBody : CommandBody
{
    public int placedPetSlotId;
}

[CarriedBy(ClientCommandName.kCommand_UnEquipPet)]
public sealed partial class UnequipPetResponseBody : ResponseBody
{
    public int placedPetInventorySlotNo; // where the pet went
}

public sealed partial class ParticipatePetCommandBody : CommandBody
{
    /// <summary>
    /// Needed only to take part. The command that ends it has no fields, so the pet concerned must
    /// be known from the sender's state.
    /// </summary>
    public int placedPetSlotId;
}

public sealed partial class ParticipatePetResponseBody : ResponseBody;

[CarriedBy(ClientCommandName.kCommand_UnParticipatePet)]
public sealed partial class UnparticipatePetCommandBody : CommandBody;
[CarriedBy(ClientCommandName.kCommand_UnParticipatePet)]
public sealed partial class UnparticipatePetResponseBody : ResponseBody;

public sealed partial class RidePetCommandBody : CommandBody;
public sealed partial class RidePetResponseBody : ResponseBody;

public sealed partial class UnRidePetCommandBody : CommandBody;
public sealed partial class UnRidePetResponseBody : ResponseBody;

public sealed partial class DisassemblePetCommandBody : CommandBody
{
    /// <summary>
    /// Holds pet ids, though the name does not say so; several pets can go in one request.
    /// </summary>
    public Guid[] accountHeroPets;
}

public sealed partial class DisassemblePetResponseBody : ResponseBody
{
    public long heart;
}

public sealed partial class DisassemblePetDiaCommandBody : CommandBody
{
    public Guid[] accountHeroPets;
}

public sealed partial class DisassemblePetDiaResponseBody : ResponseBody
{
    public long heart;
    /// <summary>
    /// The one field that sets this reply apart from DisassemblePetResponseBody.
    /// </summary>
    public int dia;
}

public sealed partial class LevelUpPetCommandBody : CommandBody
{
    public Guid targetAccountHeroPetId;
}

public sealed partial class LevelUpPetResponseBody : ResponseBody
{
    public long heart;
    public int level;
    public bool owned;
}

public sealed partial class ArrangePetInventoryCommandBody : CommandBody;
public sealed partial class ArrangePetInventoryResponseBody : ResponseBody
{
    /// <summary>
    /// The position in the array stands for the slot, so keep the order; sorting or filtering the
    /// array loses where each pet sits.
    /// </summary>
    public Guid[] petInventorySlots; // pet ids by slot
}

public sealed partial class ArrangePickPetWarehouseCommandBody : CommandBody;
public sealed partial class ArrangePickPetWarehouseResponseBody : ResponseBody
{
    public Guid[] pickPetWarehouseSlots; // pet ids by slot
}

public sealed partial class PickPetWarehouseWithdrawCommandBody : CommandBody
{
    /// <summary>
    /// A slot number, not a pet id. Arranging the warehouse can move pets, so take the number from
    /// the latest arrangement.
    /// </summary>
    public int withdrawPickWarehouseSlotNo;
}

public sealed partial class PickPetWarehouseWithdrawResponseBody : ResponseBody
{
    public int petInventorySlotsNo; // where the pet went
}

public sealed partial class PetSlotExtendCommandBody : CommandBody
{
    public int slotId;
}

public sealed partial class PetSlotExtendResponseBody : ResponseBody
{
    public int dia;
}

public sealed partial class PetCollectionActivateCommandBody : CommandBody
{
    public int petCollectionId;
}

public sealed partial class PetCollectionActivateResponseBody : ResponseBody
{
    public PDInventorySlot[] changedInventorySlots;
}

// No command carries what follows.

public sealed partial class PetCollectionInfoCommandBody : CommandBody;
public sealed partial class PetCollectionInfoResponsebody : ResponseBody
{
    public PDAccountHeroPetCollection[] petCollection;
}

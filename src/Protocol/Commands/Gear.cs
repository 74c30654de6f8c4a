/*
 * Carries the requests and replies for work on a hero's gear, from wearing and breaking it up to
 * enchanting, merging, passing levels between gears and crafting. An operation is a pair of plain
 * field holders: the CommandBody subclass says which gear and which options, and the ResponseBody
 * subclass brings back the resulting state for the client to store. There is no logic or checking
 * here, and no field has an initializer, so an unset array is null rather than empty. Several
 * replies leave out the gear's Guid, so the receiver has to remember what it asked for to know
 * which gear to update.
 */
namespace Zererizoz.Protocol;

public sealed partial class EquipGearCommandBody : CommandBody
{
    /// <summary>
    /// A Guid picks one gear that the hero has. An int gear id, as in ComposeGearResponseBody,
    /// names a kind of gear and cannot be used in its place.
    /// </summary>
    public Guid accountHeroGearId;
    public int gearSlotId;
}

public sealed partial class EquipGearResponseBody : ResponseBody
{
    /// <summary>
    /// An array, so loop over it rather than expect one entry. It uses the Simple slot type, not
    /// the PDInventorySlot that later replies return.
    /// </summary>
    public PDInventorySlotSimple[] placedInventorySlots;
}

public sealed partial class UnequipGearCommandBody : CommandBody
{
    /// <summary>
    /// The slot alone tells which gear comes off, so no Guid is sent.
    /// </summary>
    public int gearSlotId;
}

public sealed partial class UnequipGearResponseBody : ResponseBody
{
    /// <summary>
    /// Qualifies inventorySlotNo: read the two together, because the number by itself does not
    /// settle the place.
    /// </summary>
    public bool isExtraSlot;
    public int inventorySlotNo;
}

public sealed partial class DisassembleGearCommandBody : CommandBody
{
    /// <summary>
    /// The whole batch gets one reply, with a single powder figure and no split by gear.
    /// </summary>
    public Guid[] accountHeroGears; // ids
}

public sealed partial class DisassembleGearResponseBody : ResponseBody
{
    /// <summary>
    /// The receiver has to add this to what it holds: 500 held and 30 here makes 530.
    /// </summary>
    public int resultMagicPowder; // gained, not the balance
    /// <summary>
    /// Lists what came out of the gears, while changedInventorySlots lists the slots altered.
    /// Adding these items to an inventory already updated from the slots would count them twice.
    /// </summary>
    public PDGearDisassembleResultItem[] resultItems;
    /// <summary>
    /// Holds changed slots, not the inventory, so merge it slot by slot and leave the others alone.
    /// </summary>
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class EnchantGearCommandBody : CommandBody
{
    public Guid accountHeroGearId;
    public bool ownFirstUse; // spend bound goods first
    public bool isProtection;
    /// <summary>
    /// An int cannot be null, so a request that names no item leaves 0 here.
    /// </summary>
    public int assistantItemId;
}

public sealed partial class EnchantGearResponseBody : ResponseBody
{
    /// <summary>
    /// The outcome travels inside the body, so a reply that arrives does not yet mean the enchant
    /// took. Check this before showing a gain.
    /// </summary>
    public bool success;
    public bool gearOwned;
    public int gearEnchantLevel;
    /// <summary>
    /// Bound gold, kept apart from gold, which is the unbound balance and not the sum: ownGold 300
    /// and gold 1000 make 1300 in hand.
    /// </summary>
    public long ownGold;
    public long gold;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class GearAttributeEnchantCommandBody : CommandBody
{
    public Guid accountHeroGearId;
    public bool ownFirstUse;
}

public sealed partial class GearAttributeEnchantResponseBody : ResponseBody
{
    /// <summary>
    /// This reply has no success flag, so a change shows by comparing with the level held before.
    /// </summary>
    public int attrEnchantLevel;
    public bool gearOwned;
    public long ownGold;
    public long gold;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class GearRuneEnchantCommandBody : CommandBody
{
    public Guid accountHeroGearId;
    /// <summary>
    /// The reply returns a bare value without this id, so the caller must keep it to know which
    /// rune to update.
    /// </summary>
    public int runeId;
    public bool ownFirstUse;
}

public sealed partial class GearRuneEnchantResponseBody : ResponseBody
{
    public float value;
    public bool gearOwned;
    public long ownGold;
    public long gold;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class ComposeGearCommandBody : CommandBody
{
    /// <summary>
    /// The field decides a gear's role, so main and sub ids are not interchangeable. The reply
    /// describes one gear.
    /// </summary>
    public Guid mainGearId;
    public Guid firstSubGearId;
    public Guid secondSubGearId;
    public bool ownFirstUse;
    public int assistantItemId;
}

public sealed partial class ComposeGearResponseBody : ResponseBody
{
    public bool gearOwned;
    /// <summary>
    /// An int type id, so it cannot be used to look up one of the hero's gears.
    /// </summary>
    public int gearId;
    public PDAccountHeroGearAttribute[] changedGearAttributes;
    /// <summary>
    /// A balance to store as it stands, unlike resultMagicPowder of the disassemble reply, which is
    /// added.
    /// </summary>
    public long magicPowder;
    public PDInventorySlot[] changedInventorySlots;
    public bool equipRequirementIgnored;
}

public sealed partial class InheritGearEnchantLevelCommandBody : CommandBody
{
    /// <summary>
    /// The gear that gives; inheritGearId is the one that receives. Swapping the two turns the
    /// transfer round.
    /// </summary>
    public Guid extractionGearId;
    public Guid inheritGearId;
    public bool ownFirstUse;
}

public sealed partial class InheritGearEnchantLevelResponseBody : ResponseBody
{
    /// <summary>
    /// The three gold-paid transfers can report failure here; their byDia counterparts have no such
    /// flag.
    /// </summary>
    public bool success;
    /// <summary>
    /// Levels come back for both gears, since a transfer concerns the giver as well as the
    /// receiver.
    /// </summary>
    public int extractionGearEnchantLevel;
    public int extractionGearAwakeningLevel;
    public int inheritGearEnchantLevel;
    public int inheritGearAwakeningLevel;
    /// <summary>
    /// Spelled with an extra t here and in the byDia reply, but inheritGearOwned in the attribute
    /// and rune replies. Shared handling has to use each name as it stands.
    /// </summary>
    public bool intheritGearOwned;
    public long ownGold;
    public long gold;
}

public sealed partial class InheritGearEnchantLevelbyDiaCommandBody : CommandBody
{
    /// <summary>
    /// No ownFirstUse here: the request offers no choice between bound and unbound goods, and the
    /// reply has one dia balance.
    /// </summary>
    public Guid extractionGearId;
    public Guid inheritGearId;
}

public sealed partial class InheritGearEnchantLevelbyDiaResponseBody : ResponseBody
{
    public int extractionGearEnchantLevel;
    public int extractionGearAwakeningLevel;
    public int inheritGearEnchantLevel;
    public int inheritGearAwakeningLevel;
    public bool intheritGearOwned;
    public int dia;
}

public sealed partial class InheritGearAttrEnchantLevelCommandBody : CommandBody
{
    public Guid extractionGearId;
    public Guid inheritGearId;
    public bool ownFirstUse;
}

public sealed partial class InheritGearAttrEnchantLevelResponseBody : ResponseBody
{
    public bool success;
    public int extractionGearAttrEnchantLevel;
    public int inheritGearAttrEnchantLevel;
    public bool inheritGearOwned;
    public long ownGold;
    public long gold;
}

public sealed partial class InheritGearAttrEnchantLevelbyDiaCommandBody : CommandBody
{
    public Guid extractionGearId;
    public Guid inheritGearId;
}

public sealed partial class InheritGearAttrEnchantLevelbyDiaResponseBody : ResponseBody
{
    public int extractionGearAttrEnchantLevel;
    public int inheritGearAttrEnchantLevel;
    public bool inheritGearOwned;
    public int dia;
}

public sealed partial class InheritGearRuneCommandBody : CommandBody
{
    public Guid extractionGearId;
    public Guid inheritGearId;
    public bool ownFirstUse;
}

public sealed partial class InheritGearRuneResponseBody : ResponseBody
{
    public bool success;
    /// <summary>
    /// Runes are sent for giver and receiver, so both gears can be refreshed from one reply.
    /// </summary>
    public PDAccountHeroGearRune[] extractionGearRunes;
    public PDAccountHeroGearRune[] inheritGearRunes;
    public bool inheritGearOwned;
    public long ownGold;
    public long gold;
}

public sealed partial class InheritGearRunebyDiaCommandBody : CommandBody
{
    public Guid extractionGearId;
    public Guid inheritGearId;
}

public sealed partial class InheritGearRunebyDiaResponseBody : ResponseBody
{
    public PDAccountHeroGearRune[] extractionGearRunes;
    public PDAccountHeroGearRune[] inheritGearRunes;
    public bool inheritGearOwned;
    public int dia;
}

public sealed partial class CreateJewelCommandBody : CommandBody
{
    /// <summary>
    /// Names the item to make, not its materials. The reply has no field for the product, which
    /// leaves changedInventorySlots to show it.
    /// </summary>
    public int createItemId;
    public bool ownFirstUse;
}

public sealed partial class CreateJewelResponseBody : ResponseBody
{
    public long ownGold;
    public long gold;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class CreateShiningOrichalcumCommandBody : CommandBody
{
    public bool ownFirstUse;
}

public sealed partial class CreateShiningOrichalcumResponseBody : ResponseBody
{
    public long ownGold;
    public long gold;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class UltimateGearAwakeCommandBody : CommandBody
{
    public Guid accountHeroGearId;
    public bool ownFirstUse;
    public int rateIncreaseItemId;
}

public sealed partial class UltimateGearAwakeResponseBody : ResponseBody
{
    public bool success;
    public bool gearOwned;
    public int gearUltimateAwakeningLevel;
    public long ownGold;
    public long gold;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class UltimateGearComposeCommandBody : CommandBody
{
    public Guid mainGearId;
    public Guid firstSubGearId;
    public Guid secondSubGearId;
    /// <summary>
    /// The same choice as ownFirstUse, under the name that several Ultimate requests use.
    /// </summary>
    public bool bOwnFirstUse;
    public int assistantItemId;
    public bool isProtection;
}

public sealed partial class UltimateGearComposeResponseBody : ResponseBody
{
    /// <summary>
    /// This flag, gearGrade and awakeLevel are what this reply has beyond the plain compose reply.
    /// Neither returns a gold balance.
    /// </summary>
    public bool isSuccess;
    public int gearId;
    public int gearGrade;
    public bool gearOwned;
    public PDAccountHeroGearAttribute[] changedGearAttributes;
    public long magicPowder;
    public PDInventorySlot[] changedInventorySlots;
    public int awakeLevel;
    public bool equipRequirementIgnored;
}

public sealed partial class UltimateGearEnchantCommandBody : CommandBody
{
    public Guid gearId;
    public bool bOwnFirstUse;
}

public sealed partial class UltimateGearEnchantResponseBody : ResponseBody
{
    public bool gearOwned;
    public long ownGold;
    public long gold;
    /// <summary>
    /// Hold on to these: UltimateGearEnchantResultSaveCommandBody takes an array of the same type
    /// together with the gear's Guid.
    /// </summary>
    public PDAccountHeroGearAttribute[] changedAttributes;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class UltimateGearEnchantByDiaCommandBody : CommandBody
{
    public Guid gearId;
    public bool bOwnFirstUse;
}

public sealed partial class UltimateGearEnchantByDiaResponseBody : ResponseBody
{
    public bool gearOwned;
    /// <summary>
    /// The one currency figure in this reply; no bound balance and no gold come with it.
    /// </summary>
    public int unOwnDia;
    public PDAccountHeroGearAttribute[] changedAttributes;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class UltimateGearEnchantResultSaveCommandBody : CommandBody
{
    public Guid gearId; // the hero's gear; the reply's gearId is its type
    public PDAccountHeroGearAttribute[] attributes;
}

public sealed partial class UltimateGearEnchantResultSaveResponseBody : ResponseBody
{
    public int gearId;
    /// <summary>
    /// The gear comes back whole, so replace the held copy instead of patching single fields.
    /// </summary>
    public PDAccountHeroGearEx accountHeroGear;
}

public sealed partial class UltimateGearGemEnchantCommandBody : CommandBody
{
    public Guid gearId;
    public int ultimateGemId;
    public bool bOwnFirstUse;
}

public sealed partial class UltimateGearGemEnchantResponseBody : ResponseBody
{
    public long unOwnGold; // what other replies call gold
    public long ownGold;
    public bool gearOwned;
    public PDAccountHeroGearEx accountHeroGear;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class UltimateGemCreateCommandBody : CommandBody
{
    public int createItemId;
    public bool ownFirstUse;
}

public sealed partial class UltimateGemCreateResponseBody : ResponseBody
{
    public bool success;
    public long ownGold;
    public long gold;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class UltimateGemExtractCommandBody : CommandBody
{
    /// <summary>
    /// Gems are addressed by their place in the inventory, and several can go in one request.
    /// </summary>
    public PDInventorySlotSimple[] targetSlots;
}

public sealed partial class UltimateGemExtractResponseBody : ResponseBody
{
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class IdentifyGearCommandBody : CommandBody
{
    /// <summary>
    /// The item is addressed by its inventory place, not by Guid; the gear's own data arrives in
    /// the reply.
    /// </summary>
    public bool isExtraSlot;
    public int slotNo;
}

public sealed partial class IdentifyGearResponseBody : ResponseBody
{
    public PDAccountHeroGearEx accountHeroGear;
}

public sealed partial class CreateMarbleCommandBody : CommandBody
{
    public bool ownFirstUse; // spend bound goods first
}

public sealed partial class CreateMarbleResponseBody : ResponseBody
{
    public bool success;
    public long ownGold;
    public long gold;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class UltimateGearNormalEnchantCommandBody : CommandBody
{
    /// <summary>
    /// The gear to improve, as against materialGearId, which goes in as material. The reply brings
    /// back one gear.
    /// </summary>
    public Guid targetGearId;
    public Guid materialGearId;
    public int subMaterialItemId;
    public bool bOwnFirstUse; // spend bound goods first
}

public sealed partial class UltimateGearNormalEnchantResponseBody : ResponseBody
{
    public bool gearOwned;
    public long ownGold;
    public long gold;
    public PDAccountHeroGearEx accountHeroGear;
    public PDInventorySlot[] changedInventorySlots;
}

// No command carries what follows.

public sealed partial class GearSetGrowthCommandBody : CommandBody
{
    /// <summary>
    /// An int, so a type of gear and not one that the hero has.
    /// </summary>
    public int gearId;
    public int tier;
}

public sealed partial class GearSetGrowthResponseBody : ResponseBody;

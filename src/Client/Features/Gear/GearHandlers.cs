/*
 * Ties the server's gear answers and events to the methods that apply them. The handlers mostly
 * just hand their base class two things: what to do with an accepted body, and what to do with a
 * refusal, chosen by its result code. Most lead to GameUIController, while the event for a changed
 * enchant level goes to the scene. A result code has meaning only within its own command.
 */
namespace Zererizoz.Client;

sealed class IdentifyGearHandler(GameUIController ui) : ReplyHandler<IdentifyGearResponseBody>(
    ui.ResponseIdentifyGear, refused: Toasts((101, "A22_TXT_039"), (102, "A03_TXT_518")));

/// <summary>
/// The two refusal actions are joined into one delegate and run in this order. The second ignores
/// the code, so GoOnAfterEquip is also called for a refusal that has no toast of its own.
/// </summary>
sealed class EquipGearHandler(GameUIController ui) : ReplyHandler<EquipGearResponseBody>(
    body => ui.ResponseEquipGear(body.placedInventorySlots),
    refused: Toasts((101, "A22_TXT_039"), (102, "A03_TXT_518")) + (_ => Ui.OfferCards.GoOnAfterEquip()));

sealed class UnequipGearHandler(GameUIController ui) : ReplyHandler<UnequipGearResponseBody>(
    body => ui.ResponseUnequipGear(body.inventorySlotNo, body.isExtraSlot), refused: Toasts((101, "A22_TXT_039")));

sealed class GearSkillDegreeChangedEventHandler(GameUIController ui)
    : ServerEventHandler<SEBGearSkillDegreeChangedEventBody>(ui.EventGearSkillDegreeChangedEvent);

/// <summary>
/// Needs the InGameController, unlike its neighbours, so it can't be created with the same
/// argument.
/// </summary>
sealed class HeroGearEnchantLevelChangedEventHandler(InGameController scene)
    : ServerEventHandler<SEBHeroGearEnchantLevelChangedEventBody>(scene.ReceiveHeroGearEnchantLevelChangedEvent);

// --- The gear of others ---

sealed class AccountHeroGearInfoHandler(GameUIController ui) : AnyReplyHandler<AccountHeroGearInfoResponseBody>(
    ui.ResponseAccountHeroGearInfo, log: "GameUIController", refusals: [(101, ui.NotFoundCharacter), (102, ui.NotFoundGear)]);

// --- Enhancing ---

sealed class EnchantGearHandler(GameUIController ui) : ReplyHandler<EnchantGearResponseBody>(
    body =>
    {
        /// <summary>
        /// An accepted answer can still report that the enchant failed. The result is applied
        /// either way, but only a success counts as daily activity.
        /// </summary>
        ui.ResponseEnchantGear(body);
        if (body.success) Config.CountDailyActivity(DailyActiveKind.Enchant);
    }, refused: Toasts((101, "A22_TXT_039"), (102, "A03_TXT_518")));

sealed class GearAttributeEnchantHandler(GameUIController ui) : ReplyHandler<GearAttributeEnchantResponseBody>(
    ui.ResponseGearAttributeEnchant, refused: ToastsOr("ERROR", (101, "A22_TXT_039"), (102, "A03_TXT_518")));

/// <summary>
/// The text that belongs to 102 for the other enchants belongs to 103 here, and to 104 for
/// inheriting, so the code tables can't be copied from one handler to another.
/// </summary>
sealed class GearRuneEnchantHandler(GameUIController ui) : ReplyHandler<GearRuneEnchantResponseBody>(
    ui.ResponseGearRuneEnchant, refused: ToastsOr("ERROR", (101, "A22_TXT_039"), (103, "A03_TXT_518")));

// --- Handing levels and runes on to another gear, for gold or for diamonds ---

abstract class InheritGearHandler<TBody>(Action<TBody> accepted)
    : ReplyHandler<TBody>(accepted, refused: Toasts((101, "A22_TXT_039"), (104, "A03_TXT_518"))) where TBody : ResponseBody, new();

/// <summary>
/// Both ways of paying lead to the same method name, so ResponseInheritGearEnchantLevel has to
/// accept both body types; the refusals come from the shared base class.
/// </summary>
sealed class InheritGearEnchantLevelHandler(GameUIController ui)
    : InheritGearHandler<InheritGearEnchantLevelResponseBody>(ui.ResponseInheritGearEnchantLevel);

sealed class InheritGearEnchantLevelbyDiaHandler(GameUIController ui)
    : InheritGearHandler<InheritGearEnchantLevelbyDiaResponseBody>(ui.ResponseInheritGearEnchantLevel);

sealed class InheritGearAttrEnchantLevelHandler(GameUIController ui)
    : InheritGearHandler<InheritGearAttrEnchantLevelResponseBody>(ui.ResponseInheritGearAttrEnchantLevel);

sealed class InheritGearAttrEnchantLevelbyDiaHandler(GameUIController ui)
    : InheritGearHandler<InheritGearAttrEnchantLevelbyDiaResponseBody>(ui.ResponseInheritGearAttrEnchantLevel);

sealed class InheritGearRuneHandler(GameUIController ui) : InheritGearHandler<InheritGearRuneResponseBody>(ui.ResponseInheritGearRune);

sealed class InheritGearRunebyDiaHandler(GameUIController ui)
    : InheritGearHandler<InheritGearRunebyDiaResponseBody>(ui.ResponseInheritGearRune);

/*
 * Ties mount replies and one server event to methods of GameUIController through the base
 * constructors, so these types have no bodies of their own. The type argument names the message
 * body, and the method group passed on receives it. Enchanting and evolving also give a text for
 * one refusal code.
 */
namespace Zererizoz.Client;

sealed class EnchantMountHandler(GameUIController ui)
    : ReplyHandler<EnchantMountResponseBody>(ui.ResponseEnchantMount, refused: Toasts((102, "A22_TXT_039")));

/// <summary>
/// Code 101 leads to the text that enchanting shows for 102; the two codes aren't interchangeable.
/// </summary>
sealed class EvolveMountHandler(GameUIController ui)
    : ReplyHandler<EvolveMountResponseBody>(ui.ResponseEvolveMount, refused: Toasts((101, "A22_TXT_039")));

sealed class MountBreathEnchantHandler(GameUIController ui) : ReplyHandler<MountBreathEnchantResponseBody>(ui.ResponseMountBreathEnchant);
sealed class MountBreathEvolveHandler(GameUIController ui) : ReplyHandler<MountBreathEvolveResponseBody>(ui.ResponseMountBreathEvolve);
sealed class MountAdditionalEnchantHandler(GameUIController ui) : ReplyHandler<MountAdditionalEnchantResponseBody>(ui.ResponseMountAdditionalEnchant);

sealed class MountFPAutoRecoveryEventHandler(GameUIController ui) : ServerEventHandler<SEBMountFPAutoRecoveryEventBody>(ui.EventMountFPAutoRecovery);

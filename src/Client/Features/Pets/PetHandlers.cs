namespace Zererizoz.Client;

sealed class EquipPetHandler(GameUIController ui) : ReplyHandler<EquipPetResponseBody>(ui.ResponseEquipPet);
sealed class UnEquipPetHandler(GameUIController ui) : ReplyHandler<UnequipPetResponseBody>(ui.ResponseUnEquipPet);
sealed class ParticipatePetHandler(GameUIController ui) : ReplyHandler<ParticipatePetResponseBody>(ui.ResponseParticipatePet);
sealed class UnParticipatePetHandler(GameUIController ui) : ReplyHandler<UnparticipatePetResponseBody>(ui.ResponseUnParticipatePet);
sealed class LevelUpPetHandler(GameUIController ui) : ReplyHandler<LevelUpPetResponseBody>(ui.ResponseLevelUpPet);
sealed class DisassemblePetHandler(GameUIController ui) : ReplyHandler<DisassemblePetResponseBody>(ui.ResponseDisassemblePet);
sealed class DisassemblePetDiaHandler(GameUIController ui) : ReplyHandler<DisassemblePetDiaResponseBody>(ui.ResponseDiaDisassemblePet);
sealed class ArrangePetInventoryHandler(GameUIController ui) : ReplyHandler<ArrangePetInventoryResponseBody>(ui.ResponseArrangePetInventory, log: Silent);
sealed class PetSlotExtendHandler(GameUIController ui) : ReplyHandler<PetSlotExtendResponseBody>(body => ui.ResponsePetSlotExtend(body.dia));
sealed class PetCollectionActivateHandler(GameUIController ui) : ReplyHandler<PetCollectionActivateResponseBody>(ui.ResponsePetCollectionActivate);

sealed class ParticipatePetEventHandler(GameUIController ui) : ServerEventHandler<SEBParticipatePetEventBody>(ui.EventParticipatePet);
sealed class UnParticipatePetEventHandler(GameUIController ui) : ServerEventHandler<SEBUnParticipatePetEventBody>(ui.EventUnParticipatePet);

sealed class BeadMakeOneHandler(GameUIController ui) : ReplyHandler<BeadMakeOneResponseBody>(ui.ResponseBeadMakeOne);
sealed class BeadMakeDozenHandler(GameUIController ui) : ReplyHandler<BeadMakeDozenResponseBody>(ui.ResponseBeadMakeDozen);
sealed class BeadMakeStepChangeHandler(GameUIController ui) : ReplyHandler<BeadMakeStepChangeResponseBody>(ui.ResponseBeadMakeStepChange);
sealed class BeadEquipHandler(GameUIController ui) : ReplyHandler<BeadEquipResponseBody>(ui.ResponseBeadEquip);
sealed class BeadUnEquipHandler(GameUIController ui) : ReplyHandler<BeadUnEquipResponseBody>(ui.ResponseBeadUnEquip);
sealed class BeadEnchantHandler(GameUIController ui) : ReplyHandler<BeadEnchantResponseBody>(ui.ResponseBeadEnchant);
sealed class BeadArrangeInventoryHandler(GameUIController ui) : ReplyHandler<BeadArrangeInventoryResponseBody>(ui.ResponseBeadArrangeInventory);
sealed class BeadSocketExtendHandler(GameUIController ui) : ReplyHandler<BeadSocketExtendResponseBody>(body => ui.ResponseBeadSocketExtend(body.dia));

namespace Zererizoz.Client;

sealed class LevelUpPetHandler(GameUIController ui) : ReplyHandler<LevelUpPetResponseBody>(ui.ResponseLevelUpPet);

sealed class EquipPetHandler(GameUIController ui) : ReplyHandler<EquipPetResponseBody>(ui.ResponseEquipPet);

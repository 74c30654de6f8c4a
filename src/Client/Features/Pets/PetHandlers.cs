namespace Zererizoz.Client;

sealed class LevelUpPetHandler(GameUIController ui) : ReplyHandler<LevelUpPetResponseBody>(ui.ResponseLevelUpPet);

namespace Zererizoz.Client;

sealed class SubmitMonsterEssenceHandler(GameUIController ui) : ReplyHandler<SubmitMonsterEssenceResponseBody>(
    ui.ResponseSubmitMonsterEssence, refused: Toasts((101, "A22_TXT_039")), log: "SubmitMonsterEssence");

namespace Zererizoz.Client;

sealed class SendCheerHandler(GameUIController ui) : ReplyHandler<SendCheerResponseBody>(ui.ResponseCheer, refused: Only(ui.NotFoundCharacter, 101));

sealed class SendFieldOfHonorCheerHandler(GameUIController ui)
    : ReplyHandler<SendFieldOfHonorRankingCheerResponseBody>(ui.ResponseSendFieldOfHonorRankingCheer);

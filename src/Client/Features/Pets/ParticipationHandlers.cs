namespace Zererizoz.Client;

// The pet that goes with the hero, and riding it.

sealed class UnParticipatePetHandler(GameUIController ui) : ReplyHandler<UnparticipatePetResponseBody>(ui.ResponseUnParticipatePet);
sealed class UnParticipatePetEventHandler(GameUIController ui) : ServerEventHandler<SEBUnParticipatePetEventBody>(ui.EventUnParticipatePet);

sealed class UnRidePetHandler(InGameController scene) : ReplyHandler<UnRidePetResponseBody>(scene.ReceiveUnRidePet, log: "UnRidePet");
sealed class UnRidePetEventHandler(InGameController scene) : ServerEventHandler<SEBUnRidePetEventBody>(scene.ReceiveUnRidePetEvent);

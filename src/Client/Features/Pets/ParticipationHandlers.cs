namespace Zererizoz.Client;

// The pet that goes with the hero.

sealed class UnParticipatePetHandler(GameUIController ui) : ReplyHandler<UnparticipatePetResponseBody>(ui.ResponseUnParticipatePet);
sealed class UnParticipatePetEventHandler(GameUIController ui) : ServerEventHandler<SEBUnParticipatePetEventBody>(ui.EventUnParticipatePet);

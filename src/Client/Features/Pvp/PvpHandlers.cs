namespace Zererizoz.Client;

sealed class SetPvpModeHandler(GameUIController ui) : ReplyHandler<SetPvpModeResponseBody>(ui.ResponseSetPvpMode);

sealed class PKPointChangeEventHandler(InGameController scene) : ServerEventHandler<SEBPKPointChangeEventBody>(scene.ReceivePKPointChange);

/*
 * Passes the server's PK point changes to the current scene's controller.
 */
namespace Zererizoz.Client;

sealed class PKPointChangeEventHandler(InGameController scene) : ServerEventHandler<SEBPKPointChangeEventBody>(scene.ReceivePKPointChange);

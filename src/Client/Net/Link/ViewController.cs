using Zererizoz.Wire;

namespace Zererizoz.Client;

/// <summary>
/// Controls a scene: the messages of the realtime link reach the scene through it. Each reply and each event goes to the
/// handler that is registered under its number. The controller made last hears everything.
/// </summary>
public class ViewController
{
    readonly Dictionary<short, PeerOperationHandler> operationHandlers = [];
    readonly Dictionary<short, PeerEventHandler> eventHandlers = [];

    public ViewController(View controlledView)
    {
        ControlledView = controlledView;
        if (PeerEngine.Instance == null) App.Current.Scenes.Load(0);
        else PeerEngine.Instance.Controller = this;
    }

    public View ControlledView { get; }

    public bool IsConnected => PeerEngine.Instance.State == GameState.Connected;

    public void Connect()
    {
        if (!IsConnected) PeerEngine.Instance.Initialize();
    }

    public void SendOperation(LinkMessage operation) => PeerEngine.Instance.SendOp(operation);

    // --- Handlers ---

    /// <summary>
    /// Adds one of every handler class that is built with a <typeparamref name="TOwner"/>: writing such a class is all it
    /// takes to receive a message. Two for one number are an error.
    /// </summary>
    public void AddHandlers<TOwner>(TOwner owner)
    {
        foreach (object handler in App.Current.Part<HandlerClasses>().Make(owner))
            if (handler is PeerOperationHandler operationHandler) AddOperationHandler(operationHandler);
            else AddEventSubCodeHandler((PeerEventHandler)handler);
    }

    public void AddOperationHandler(PeerOperationHandler handler) => operationHandlers.Add((short)handler.Name, handler);
    public void AddEventSubCodeHandler(PeerEventHandler handler) => eventHandlers.Add((short)handler.Name, handler);

    // --- What the link tells, inside its service call ---

    public void OnOperationResponse(LinkResponse response)
    {
        short? name = Envelope.NameOf(response);
        Config.ListSendedCommands.BeginReply((ClientCommandName?)name);
        try
        {
            if (name != null && operationHandlers.TryGetValue(name.Value, out var handler)) handler.HandleResponse(response);
            else OnUnexpectedOperationResponse(response);
        }
        catch (Exception e)
        {
            Log.Exception(e, $"The reply to {(ClientCommandName)name}");
            Config.ListSendedCommands.BrokenOff.Raise();
        }
        Config.ListSendedCommands.EndReply();
    }

    public void OnEvent(LinkMessage message)
    {
        short? name = Envelope.NameOf(message);
        try
        {
            if (name != null && eventHandlers.TryGetValue(name.Value, out var handler)) handler.HandleEvent(message);
            else OnUnexpectedEvent(message, name);
        }
        catch (Exception e)
        {
            Log.Exception(e, $"The event {(ServerEventName)name}");
        }
    }

    static void OnUnexpectedOperationResponse(LinkResponse response) =>
        Log.Error($"Unexpected Operation error {response.ReturnCode} from operation {response.Code}, msg:{response.DebugMessage} ");

    static void OnUnexpectedEvent(LinkMessage message, short? name) =>
        Log.Error($"UnexpectedEvent {(ClientEventCode)message.Code}{(name == null ? "" : $" - {name}")}");

    public void DebugReturn(DebugLevel level, string message) => Log.Info($"{level} - {message}");

    public void OnUnexpectedStatusCode(LinkStatus status) => Log.Error($"Unexpected static {status}");

    public void OnDisconnected(string status) => ControlledView.Disconnected(status);

    // --- Called by name only ---

    public void Clear()
    {
        operationHandlers.Clear();
        eventHandlers.Clear();
    }
}

using Zererizoz.Wire;

namespace Zererizoz.Client;

/// <summary>Handles one kind of event that the server pushes.</summary>
public abstract class PeerEventHandler
{
    public abstract ServerEventName Name { get; }

    public void HandleEvent(LinkMessage message)
    {
        beforeEventReceived?.Invoke();
        OnHandleEvent(message);
        afterEventReceived?.Invoke();
    }

    protected abstract void OnHandleEvent(LinkMessage message);

    // --- Called by name only ---

    public Action beforeEventReceived, afterEventReceived;
}

/// <summary>
/// A handler in one line. The event's class says which number it has, and <see cref="ViewController.AddHandlers"/> finds
/// the handler by what its constructor takes.
/// <code>
/// sealed class HeroHitEventHandler(InGameController scene) : ServerEventHandler&lt;SEBHeroHitEventBody&gt;(scene.ReceiveHeroHitEvent);
///
/// sealed class GuildBanishedEventHandler(GameUIController ui)
///     : ServerEventHandler&lt;SEBGuildBanishedEventBody&gt;(ui.ResponseGuildBanishedEvent, log: ClassName);
/// </code>
/// </summary>
/// <param name="heard">gets the body.</param>
/// <param name="log">the name in the log line. Most events come too often for one.</param>
public abstract class ServerEventHandler<TBody>(Action<TBody> heard, string log = null) : PeerEventHandler where TBody : SEBServerEventBody, new()
{
    /// <summary>For <c>log:</c>, the handler's own name.</summary>
    protected const string ClassName = "";

    static readonly ServerEventName Event = new TBody().Name;

    public sealed override ServerEventName Name => Event;

    protected override void OnHandleEvent(LinkMessage message)
    {
        if (log != null) Log.Info($"{(log == ClassName ? GetType().Name : log)}::OnHandleEvent : {message.Code}");
        heard(Envelope.EventBody<TBody>(message));
    }
}

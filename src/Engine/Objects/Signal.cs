namespace Zererizoz.Engine;

/// <summary>
/// An event between objects. Each handler has an owner: those of destroyed owners are skipped, and a signal that is a
/// field of a destroyed component is silent, so nobody unwires by hand.
/// </summary>
public abstract class SignalBase
{
    internal EngineObject Source;
}

public abstract class SignalBase<THandler> : SignalBase where THandler : Delegate
{
    (EngineObject Owner, THandler Handler)[] handlers = [];

    public bool HasHandlers => Array.Exists(handlers, IsHeard);

    /// <param name="owner">the object on whose behalf the handler listens; none listens as long as the signal exists.</param>
    public void On(EngineObject owner, THandler handler) => handlers = [.. handlers.Where(IsHeard), (owner, handler)];

    /// <summary>Takes a handler off once, the one added last.</summary>
    public void Off(THandler handler)
    {
        int index = Array.FindLastIndex(handlers, h => h.Handler.Equals(handler));
        if (index >= 0) handlers = [.. handlers[..index], .. handlers[(index + 1)..]];
    }

    public void Off(EngineObject owner) => handlers = [.. handlers.Where(h => !ReferenceEquals(h.Owner, owner))];

    public void Clear() => handlers = [];

    /// <summary>Handlers may come and go meanwhile: the loop runs over those that were there. An error ends one handler alone.</summary>
    protected void Each<TArguments>(TArguments arguments, Action<THandler, TArguments> call)
    {
        if ((object)Source != null && Source.IsDestroyed) return;
        foreach (var listener in handlers)
        {
            if (!IsHeard(listener)) continue;
            try
            {
                call(listener.Handler, arguments);
            }
            catch (Exception e)
            {
                var method = listener.Handler.Method;
                Log.Exception(e, $"{method.DeclaringType?.Name}.{method.Name}, a signal's handler");
            }
        }
    }

    static bool IsHeard((EngineObject Owner, THandler) listener) => (object)listener.Owner == null || !listener.Owner.IsDestroyed;
}

public sealed class Signal : SignalBase<Action>
{
    public void Raise() => Each(0, static (h, _) => h());
}

public sealed class Signal<T> : SignalBase<Action<T>>
{
    public void Raise(T a) => Each(a, static (h, a) => h(a));
}

public sealed class Signal<T1, T2> : SignalBase<Action<T1, T2>>
{
    public void Raise(T1 a, T2 b) => Each((a, b), static (h, x) => h(x.a, x.b));
}

public sealed class Signal<T1, T2, T3> : SignalBase<Action<T1, T2, T3>>
{
    public void Raise(T1 a, T2 b, T3 c) => Each((a, b, c), static (h, x) => h(x.a, x.b, x.c));
}

public sealed class Signal<T1, T2, T3, T4> : SignalBase<Action<T1, T2, T3, T4>>
{
    public void Raise(T1 a, T2 b, T3 c, T4 d) => Each((a, b, c, d), static (h, x) => h(x.a, x.b, x.c, x.d));
}

public sealed class Signal<T1, T2, T3, T4, T5> : SignalBase<Action<T1, T2, T3, T4, T5>>
{
    public void Raise(T1 a, T2 b, T3 c, T4 d, T5 e) => Each((a, b, c, d, e), static (h, x) => h(x.a, x.b, x.c, x.d, x.e));
}

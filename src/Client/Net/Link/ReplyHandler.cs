using Zererizoz.Wire;

namespace Zererizoz.Client;

/// <summary>Handles the replies to one command.</summary>
public abstract class PeerOperationHandler
{
    public abstract ClientCommandName Name { get; }

    public void HandleResponse(LinkResponse response)
    {
        beforeResponseReceived?.Invoke();
        OnHandleResponse(response);
        afterResponseReceived?.Invoke();
    }

    protected abstract void OnHandleResponse(LinkResponse response);

    // --- Called by name only ---

    public Action beforeResponseReceived, afterResponseReceived;
}

/// <summary>
/// A handler in one line. The reply's class says which command it belongs to, and <see cref="ViewController.AddHandlers"/>
/// finds the handler by what its constructor takes.
/// <code>
/// sealed class GuildInfoHandler(GameUIController ui) : ReplyHandler&lt;GuildInfoResponseBody&gt;(ui.ResponseGuildInfo);
///
/// sealed class GuildApplyHandler(GameUIController ui)
///     : ReplyHandler&lt;GuildApplyResponseBody&gt;(ui.ResponseGuildApply, refused: ui.GuildApplyFail);
///
/// sealed class GuildDisbandHandler(GameUIController ui)
///     : ReplyHandler&lt;GuildDisbandResponseBody&gt;(ui.ResponseGuildDisband, refused: Only(ui.GuildException, 101));
///
/// sealed class UseGoldBarHandler(GameUIController ui)
///     : ReplyHandler&lt;UseGoldBarResponseBody&gt;(ui.ResponseUseGoldBar, refused: Toasts((101, "A22_TXT_039"), (102, "A03_TXT_518")));
/// </code>
/// What doesn't fit into a line overrides <see cref="OnHandleResponse"/>.
/// </summary>
public abstract class ReplyHandler<TBody> : PeerOperationHandler where TBody : ResponseBody, new()
{
    /// <summary>For <c>log:</c>, when the handler writes no line.</summary>
    protected const string Silent = "";

    static readonly ClientCommandName Command = new TBody().Name;

    readonly Action<LinkResponse> accepted;
    readonly Action<int> refused;
    readonly string log;

    /// <param name="accepted">gets the body when the server accepted the command.</param>
    /// <param name="refused">gets the return code when it did not. Such a reply has no body.</param>
    /// <param name="log">the name in the log line, if it isn't the class's own.</param>
    protected ReplyHandler(Action<TBody> accepted, Action<int> refused = null, string log = null)
        : this(response => accepted(Envelope.CommandBody<TBody>(response)), log, refused) { }

    /// <param name="accepted">doesn't need the body, which isn't read then.</param>
    /// <inheritdoc cref="ReplyHandler{TBody}(Action{TBody}, Action{int}, string)"/>
    protected ReplyHandler(Action accepted, Action<int> refused = null, string log = null)
        : this(_ => accepted(), log, refused) { }

    /// <param name="answered">gets every reply: the body and 0, or no body and the return code.</param>
    /// <inheritdoc cref="ReplyHandler{TBody}(Action{TBody}, Action{int}, string)"/>
    protected ReplyHandler(Action<TBody, int> answered, string log = null)
        : this(response => answered(Envelope.CommandBody<TBody>(response), 0), log, code => answered(null, code)) { }

    ReplyHandler(Action<LinkResponse> accepted, string log, Action<int> refused) =>
        (this.accepted, this.refused, this.log) = (accepted, refused, log ?? GetType().Name);

    public sealed override ClientCommandName Name => Command;

    protected override void OnHandleResponse(LinkResponse response)
    {
        Note(response);
        if (response.ReturnCode == 0) accepted(response);
        else refused?.Invoke(response.ReturnCode);
    }

    private protected void Note(LinkResponse response)
    {
        if (log != Silent) Log.Info($"{log}::OnHandleResponse : {response.ReturnCode}:{response.DebugMessage}");
    }

    /// <summary>Refusals that show a text; other return codes do nothing.</summary>
    /// <param name="toasts">return codes with the keys of their texts.</param>
    protected static Action<int> Toasts(params (int Code, string Text)[] toasts) => code =>
    {
        foreach (var toast in toasts)
            if (toast.Code == code) Requests.DisplayToastMessage(Config.Dic[toast.Text]);
    };

    /// <param name="error">what any other return code shows; it may have a place for its number.</param>
    /// <inheritdoc cref="Toasts"/>
    protected static Action<int> ToastsOr(string error, params (int Code, string Text)[] toasts) => code =>
    {
        if (toasts.Any(toast => toast.Code == code)) Toasts(toasts)(code);
        else Requests.DisplayToastMessage(string.Format(error, code));
    };

    /// <summary>Refusals that are passed on only with these return codes; others do nothing.</summary>
    protected static Action<int> Only(Action refused, params int[] codes) => code =>
    {
        if (codes.Contains(code)) refused();
    };
}

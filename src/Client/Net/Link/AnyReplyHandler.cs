using Zererizoz.Wire;

namespace Zererizoz.Client;

/// <summary>For commands whose reply counts whatever its return code is, as long as it has a body.</summary>
public abstract class AnyReplyHandler<TBody> : ReplyHandler<TBody> where TBody : ResponseBody, new()
{
    readonly Action<TBody> answered;
    readonly Action<int> withoutBody, refused;
    readonly (int Code, Action Refused)[] refusals;

    /// <param name="withoutBody">gets the return code of a reply that has no body.</param>
    /// <param name="refused">gets every return code but 0, also if there is a body; null lets such a body count.</param>
    /// <param name="refusals">return codes that do refuse the command, with a body or without.</param>
    protected AnyReplyHandler(Action<TBody> answered, string log = null, Action<int> withoutBody = null, Action<int> refused = null,
        params (int Code, Action Refused)[] refusals)
        : base(answered, log: log) => (this.answered, this.withoutBody, this.refused, this.refusals) = (answered, withoutBody, refused, refusals);

    protected override void OnHandleResponse(LinkResponse response)
    {
        Note(response);
        if (Array.Find(refusals, refusal => refusal.Code == response.ReturnCode).Refused is { } refuse) refuse();
        else if (refused != null && response.ReturnCode != 0) refused(response.ReturnCode);
        else if (Envelope.HasCommandBody(response)) answered(Envelope.CommandBody<TBody>(response));
        else withoutBody?.Invoke(response.ReturnCode);
    }
}

using Zererizoz.Wire;

namespace Zererizoz.Client;

/// <summary>For commands whose reply counts whatever its return code is, as long as it has a body.</summary>
public abstract class AnyReplyHandler<TBody> : ReplyHandler<TBody> where TBody : ResponseBody, new()
{
    readonly Action<TBody> answered;
    readonly (int Code, Action Refused)[] refusals;

    /// <param name="refusals">return codes that do refuse the command.</param>
    protected AnyReplyHandler(Action<TBody> answered, string log = null, params (int Code, Action Refused)[] refusals)
        : base(answered, code => Array.Find(refusals, refusal => refusal.Code == code).Refused?.Invoke(), log) =>
        (this.answered, this.refusals) = (answered, refusals);

    public override void HandleResponse(LinkResponse response)
    {
        base.HandleResponse(response);
        bool isHandled = response.ReturnCode == 0 || Array.Exists(refusals, refusal => refusal.Code == response.ReturnCode);
        if (!isHandled && Envelope.HasCommandBody(response)) answered(Envelope.CommandBody<TBody>(response));
    }
}

using Zererizoz.Wire;

namespace Zererizoz.Client;

/// <summary>For commands whose reply counts whatever its return code is, as long as it has a body.</summary>
public abstract class AnyReplyHandler<TBody> : ReplyHandler<TBody> where TBody : ResponseBody, new()
{
    readonly Action<TBody> answered;

    protected AnyReplyHandler(Action<TBody> answered, string log = null) : base(answered, log: log) => this.answered = answered;

    public override void HandleResponse(LinkResponse response)
    {
        base.HandleResponse(response);
        if (response.ReturnCode != 0 && Envelope.HasCommandBody(response)) answered(Envelope.CommandBody<TBody>(response));
    }
}

using System.Text.Json.Nodes;

namespace Zererizoz.Client;

/// <summary>
/// The reply to a command. The public fields of a derived class are the keys that it must have when the other side agreed.
/// </summary>
public class CommandResponse
{
    /// <summary>The whole reply.</summary>
    public JsonObject Content { get; private set; }

    /// <summary>0 when the other side agreed; what else there is depends on the command.</summary>
    public int Result { get; private set; }

    /// <summary>Why the other side refused, if it says so.</summary>
    public string ErrorMessage { get; private set; }

    public bool IsOK => Result == 0;

    private protected virtual bool HasBody => IsOK;

    internal void Handle(string text)
    {
        Content = JsonDataUtil.Parse(text);
        Result = Content.Get<int>("result");
        if (Content.ContainsKey("errMsg")) ErrorMessage = Content.Get<string>("errMsg");
        if (!HasBody) return;
        JsonFields.Read(Content, this);
        HandleBody();
    }

    /// <summary>Does what the reply brings about. The fields are filled.</summary>
    protected virtual void HandleBody() { }

    internal string Trace(string name) => string.Join(Environment.NewLine,
        $"[{name}]",
        $"# Response.result: {Result}",
        $"# Response.errorMessage: {ErrorMessage ?? "null"}",
        $"# Response.content : {(Content == null ? "null" : Credentials.Mask(Content))}");
}

using System.Globalization;
using System.Text;

namespace Zererizoz.Client;

/// <summary>A question to one of the web servers.</summary>
public abstract class WebCommand<TResponse>(string command) : JsonCommand<TResponse>(command) where TResponse : CommandResponse, new()
{
    /// <summary>In seconds; 0 for none.</summary>
    public float TimeoutInterval { get; set; } = UsualTimeout();

    private protected abstract string Url { get; }

    private protected virtual string Encode(string request) => request;

    private protected override void Send(string request) =>
        Util.Single<WebService>().Send(Url, Encoding.UTF8.GetBytes(Encode(request)), TimeoutInterval, OnResult, OnError);

    void OnError(string message, bool isTimeout) => Finish(isTimeout ? CommandResult.Timeout : CommandResult.WebError, new IOException(message));

    static float UsualTimeout() =>
        float.TryParse(Config.SystemSettingList.GetValueOrDefault("clientTimeoutLimit"), CultureInfo.InvariantCulture, out float seconds) ? seconds : 0;
}

/// <summary>A question to the gate, which knows the way to the other servers.</summary>
public abstract class GateServerCommand<TResponse>(string command) : WebCommand<TResponse>(command) where TResponse : GateServerResponse, new()
{
    private protected override string Url => Config.GateServerApiUrl;
}

/// <summary>A refusal may have a body too: where to get a newer client.</summary>
public class GateServerResponse : CommandResponse
{
    private protected override bool HasBody => IsOK || Content.ContainsKey("downloadUrl");
}

/// <summary>A question to the auth server: accounts, settings, texts, and the list of game servers.</summary>
/// <param name="isReplySecret">whether the reply comes enciphered, as the request always goes.</param>
public abstract class AuthServerCommand<TResponse>(string command, bool isReplySecret = false) : WebCommand<TResponse>(command)
    where TResponse : CommandResponse, new()
{
    private protected override string Url => Config.AuthServerApiUrl;

    private protected override string Encode(string request)
    {
        using var cipher = NewCipher();
        return cipher.Encipher(request);
    }

    private protected override string Decode(string reply)
    {
        if (!isReplySecret) return reply;
        using var cipher = NewCipher();
        return cipher.Decipher(reply);
    }

    static AuthCipher NewCipher() => new(App.Current.Part<ConnectionSettings>().AuthPassphrase);
}

/// <summary>A question to the web server of the chosen game server.</summary>
public abstract class GameServerCommand<TResponse>(string command) : WebCommand<TResponse>(command) where TResponse : CommandResponse, new()
{
    private protected override string Url => Config.GameServerApiUrl;

    private protected override void Send(string request)
    {
        Config.DataDownloadProgress = 0;
        base.Send(request);
    }
}

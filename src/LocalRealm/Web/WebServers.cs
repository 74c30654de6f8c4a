using System.Security.Cryptography;
using System.Text;
using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>The realm's web servers, each at an address of its own: gate, auth server, game web and the asset bundles.</summary>
public sealed class WebServers
{
    /// <summary>Their replies are enciphered, as their requests are. All other commands of the auth server get plain ones.</summary>
    static readonly HashSet<string> CommandsWithSecrets =
    [
        "Login", "CreateGuestUser", "CreateGoogleUser", "CreateFacebookUser", "CreateRirarovevUser",
        "LinkingGoogleUser", "LinkingFacebookUser",
    ];

    readonly AuthCipher cipher;
    readonly BundleShelf bundles;
    readonly Action<string> log;

    internal WebServers(RealmOptions options, Accounts accounts, string address)
    {
        (log, Address) = (options.Log, address);
        cipher = new(options.AuthPassphrase);
        Bundles = bundles = new(options.BundleFolder);
        Gate = new("the gate", accounts, log);
        Auth = new("the auth server", accounts, log);
        Game = new("the game web", accounts, log);
    }

    /// <summary>What all their addresses begin with.</summary>
    public string Address { get; }

    public WebCommands Gate { get; }
    public WebCommands Auth { get; }
    public WebCommands Game { get; }
    internal BundleShelf Bundles { get; }

    public string GateAddress => Address + "gate";
    public string AuthAddress => Address + "auth";
    public string GameAddress => Address + "game";
    public string BundleAddress => Address + "bundles/";
    public string PageAddress => Address + "pages/";

    /// <summary>Pages for browsers, by the ends of their addresses.</summary>
    internal Dictionary<string, string> Pages { get; } = [];

    internal WebAnswer Answer(string url, byte[] body)
    {
        if (url.StartsWith(BundleAddress, StringComparison.Ordinal)) return bundles.Get(url[BundleAddress.Length..]);
        if (body == null) return url.StartsWith(PageAddress, StringComparison.Ordinal) && Pages.TryGetValue(url[PageAddress.Length..], out string page) ? WebAnswer.Text(page) : WebAnswer.NotFound;
        if (url == GateAddress) return Gate.Answer(body);
        if (url == GameAddress) return Game.Answer(body);
        return url == AuthAddress ? AnswerAuth(body) : WebAnswer.NotFound;
    }

    WebAnswer AnswerAuth(byte[] body)
    {
        string request = "";
        try
        {
            request = cipher.Decipher(Encoding.UTF8.GetString(body));
        }
        catch (Exception e) when (e is FormatException or CryptographicException)
        {
            log("realm: the auth server can't decipher a request. Is the passphrase the client's?");
        }
        var (reply, name) = Auth.Answer(request);
        return WebAnswer.Text(name != null && CommandsWithSecrets.Contains(name) ? cipher.Encipher(reply) : reply);
    }
}

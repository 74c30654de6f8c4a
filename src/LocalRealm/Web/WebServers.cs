using System.Security.Cryptography;
using System.Text;
using Zererizoz.Wire;

namespace Zererizoz.LocalRealm;

/// <summary>The realm's web servers, each at an address of its own: gate, auth server, game web, asset bundles and pictures.</summary>
public sealed class WebServers
{
    /// <summary>Their replies are enciphered, as their requests are. All other commands of the auth server get plain ones.</summary>
    static readonly HashSet<string> CommandsWithSecrets =
    [
        "Login", "CreateGuestUser", "CreateGoogleUser", "CreateFacebookUser", "CreateRirarovevUser",
        "LinkingGoogleUser", "LinkingFacebookUser",
    ];

    /// <summary>Stands for the servers of a realm that only its own process plays in. It never changes: downloads are kept by address.</summary>
    const string AddressInMemory = "http://realm.invalid/";

    readonly AuthCipher cipher;
    readonly Action<string> log;

    /// <param name="door">where other processes are let in; null if they aren't.</param>
    internal WebServers(RealmOptions options, Accounts accounts, string door)
    {
        log = options.Log;
        Address = door != null && options.Network is TcpNetwork ? door : AddressInMemory;
        PageAddress = (door ?? Address) + "pages/";
        cipher = new(options.AuthPassphrase);
        Bundles = new(options.BundleFolder);
        Pictures = new(options.PictureFolder);
        Gate = new("the gate", accounts, options);
        Auth = new("the auth server", accounts, options);
        Game = new("the game web", accounts, options);
    }

    /// <summary>What all their addresses begin with.</summary>
    public string Address { get; }

    public WebCommands Gate { get; }
    public WebCommands Auth { get; }
    public WebCommands Game { get; }
    internal BundleShelf Bundles { get; }
    internal PictureShelf Pictures { get; }

    public string GateAddress => Address + "gate";
    public string AuthAddress => Address + "auth";
    public string GameAddress => Address + "game";
    public string BundleAddress => Address + "bundles/";
    string PictureAddress => Address + "pictures/";

    /// <param name="picture">its name in the content's folder of pictures.</param>
    internal string AddressOf(string picture, int languageId) => PictureAddress + PictureShelf.PathOf(picture, languageId);

    /// <summary>Where the pages are. A browser is another process, so this is a real address even for a realm in memory.</summary>
    public string PageAddress { get; }

    /// <summary>Pages for browsers, by the ends of their addresses.</summary>
    internal Dictionary<string, string> Pages { get; } = [];

    internal WebAnswer Answer(string url, byte[] body)
    {
        if (url.StartsWith(BundleAddress, StringComparison.Ordinal)) return Bundles.Get(url[BundleAddress.Length..]);
        if (url.StartsWith(PictureAddress, StringComparison.Ordinal)) return Pictures.Get(url[PictureAddress.Length..]);
        if (url.StartsWith(PageAddress, StringComparison.Ordinal)) return Page(url[PageAddress.Length..]);
        if (body == null) return WebAnswer.NotFound;
        if (url == GateAddress) return Gate.Answer(body);
        if (url == GameAddress) return Game.Answer(body);
        return url == AuthAddress ? AnswerAuth(body) : WebAnswer.NotFound;
    }

    WebAnswer Page(string name) => Pages.TryGetValue(name, out string page) ? WebAnswer.Text(page) : WebAnswer.NotFound;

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

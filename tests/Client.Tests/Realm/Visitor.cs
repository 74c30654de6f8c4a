/*
 * Speaks the client's protocols to a realm without any game around it, so that tests can send
 * single commands and look at the raw replies. The web side signs in and creates heroes; the
 * realtime side connects a link, logs in with the token from the web and picks a hero. Play goes
 * through all of it in the order the steps need. Nothing runs in the background here: Frame serves
 * the realm and the link, and Until repeats it until a condition holds. What arrives on the link
 * is gathered in Statuses, Responses and Events.
 */
using System.Diagnostics;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Xunit;
using Zererizoz.LocalRealm;
using Zererizoz.Wire;

namespace Zererizoz.Client.Tests;

/// <summary>A player without a game: says what a client says, in the realm's own process or from outside.</summary>
sealed class Visitor(Realm realm) : ILinkListener, IDisposable
{
    /// <summary>
    /// Measured by a Stopwatch in Until, thus in real time, even if the realm runs on a test's own
    /// clock.
    /// </summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(90);

    readonly AuthCipher cipher = new(realm.Options.AuthPassphrase);
    /// <summary>
    /// Without a web port there is nothing to call over HTTP, and Fetch hands its requests straight
    /// to the realm.
    /// </summary>
    readonly HttpClient http = realm.Options.WebPort == null ? null : new();
    /// <summary>
    /// Null until Connect. Whatever sends on the link needs Choose or Connect to have come first.
    /// </summary>
    LinkClient link;

    /// <summary>
    /// The addresses can be replaced, to reach the same services by another way.
    /// </summary>
    public string AuthUrl { get; set; } = realm.Web.AuthAddress;
    public string GameUrl { get; set; } = realm.Web.GameAddress;
    /// <summary>
    /// SignIn stores the token of the user here, and EnterGame replaces it with the one for the
    /// game. Later commands send whichever is here, so the order of these calls matters.
    /// </summary>
    public string AccessToken { get; set; }

    public List<LinkStatus> Statuses { get; } = [];
    /// <summary>
    /// Emptied before each command, so that it holds only the reply to that one. Events, in
    /// contrast, pile up until a test clears them.
    /// </summary>
    public List<LinkResponse> Responses { get; } = [];
    public List<LinkMessage> Events { get; } = [];

    // --- The web servers ---

    public JsonNode Gate(object command) => JsonNode.Parse(Post(realm.Web.GateAddress, JsonSerializer.Serialize(command)));

    public JsonNode Game(object command) => JsonNode.Parse(Post(GameUrl, JsonSerializer.Serialize(command)));

    /// <param name="secret">whether the reply comes enciphered, as the request does.</param>
    public JsonNode Auth(object command, bool secret = false)
    {
        // The request is enciphered in either case; the flag only tells how to read the reply.
        string reply = Post(AuthUrl, cipher.Encipher(JsonSerializer.Serialize(command)));
        return JsonNode.Parse(secret ? cipher.Decipher(reply) : reply);
    }

    /// <summary>
    /// Accepts nothing but status 200. A test that expects another status calls Fetch.
    /// </summary>
    public string Post(string url, string content)
    {
        var answer = Fetch(url, Encoding.UTF8.GetBytes(content));
        Assert.Equal(200, answer.Status);
        return Encoding.UTF8.GetString(answer.Data);
    }

    public WebAnswer Fetch(string url, byte[] body = null)
    {
        if (http == null) return realm.Handle(url, body);
        var call = body == null ? http.GetAsync(url) : http.PostAsync(url, new ByteArrayContent(body));
        // Waiting through Until keeps serving the realm while the call is under way. Blocking on
        // Result at this point would stop the frames; after the wait it returns at once.
        Until(() => call.IsCompleted);
        return new((int)call.Result.StatusCode, call.Result.Content.ReadAsByteArrayAsync().Result);
    }

    public JsonNode SignIn(JsonNode credentials)
    {
        var (userId, userSecret) = ((string)credentials["userId"], (string)credentials["userSecret"]);
        var login = Auth(new { cmd = "Login", userId, userSecret, languageId = Language.English, timezone = "" }, secret: true);
        AccessToken = (string)login["accessToken"];
        return login;
    }

    /// <summary>
    /// Needs a token from SignIn, and enters the virtual server 1.
    /// </summary>
    public JsonNode EnterGame()
    {
        var entrance = Game(new { cmd = "GameLogin", userAccessToken = AccessToken, virtualGameServerId = 1 });
        AccessToken = (string)entrance["gameAccessToken"];
        return entrance;
    }

    /// <summary>
    /// The heroId sent here is not the id of the new hero. That one comes back as accountHeroId,
    /// which Play reads from the reply.
    /// </summary>
    public JsonNode CreateHero(string name, int heroId = 1) =>
        Game(new { cmd = "CreateAccountHero", accessToken = AccessToken, heroId, faceId = 1, name });

    public WPDAccountHeroInfo Snapshot(int heroId)
    {
        var snapshot = new WPDAccountHeroInfo();
        var reply = Game(new { cmd = "AccountHeroPacketInfo", accessToken = AccessToken, accountHeroId = heroId });
        snapshot.DeserializeFromBase64String((string)reply["accountHeroInfo"]);
        return snapshot;
    }

    /// <summary>Comes as a new guest, and plays a new hero.</summary>
    public (JsonNode Credentials, int HeroId) Play(string name)
    {
        // The credentials of the new guest are returned to the caller as well, who can sign in
        // with them again later.
        var credentials = Auth(new { cmd = "CreateGuestUser" }, secret: true);
        SignIn(credentials);
        EnterGame();
        int heroId = (int)CreateHero(name)["accountHero"]["accountHeroId"];
        Choose(heroId);
        return (credentials, heroId);
    }

    // --- The realtime server ---

    public void Choose(int heroId)
    {
        // Connects only the first time, so a visitor can change heroes on the same link.
        if (link == null) Connect(realm.LinkAddress);
        // The login binds the link to the token's user, and only then is a hero chosen. Both must
        // return 0.
        Assert.Equal(0, Send<LoginResponseBody>(new LoginCommandBody { accessToken = AccessToken }).Code);
        Assert.Equal(0, Send<ChangeHeroResponseBody>(new ChangeHeroCommandBody { targetAccountHeroId = heroId }).Code);
    }

    public void Connect(string address)
    {
        // Takes network and time from the realm's options, so that both ends share them.
        link = LinkClient.Connect(address, "ProxyServer", this, new() { Network = realm.Options.Network, Time = realm.Options.Time });
        Until(() => Statuses.Contains(LinkStatus.Connect));
        // Encryption can be asked for only once the link stands, and nothing else is sent before
        // it is established.
        link.EstablishEncryption();
        Until(() => Statuses.Contains(LinkStatus.EncryptionEstablished));
    }

    /// <returns>the return code, and the body if there is one.</returns>
    public (short Code, T Body) Send<T>(CommandBody command) where T : ResponseBody, new()
    {
        var (code, name, bytes) = Send((short)command.Name, command.Serialize());
        Assert.Equal((short)command.Name, name);
        // An empty body with code 0 is still read, so a success always gives an object. A refusal
        // without a body gives null, and callers must look at the code first.
        return (code, bytes.Length > 0 || code == 0 ? Body.DeserializeRaw<T>(bytes) : null);
    }

    public (short Code, short Name, byte[] Body) Send(short name, byte[] body)
    {
        // Old replies have to go, or the wait below would end at once with one of them.
        Responses.Clear();
        // Operation code 0 carries commands, code 1 the events that Tell sends. The reply has the
        // name under 0 and the body under 2; a missing body becomes an empty array.
        Operate(0, new() { [0] = name, [1] = 0L, [2] = body });
        Until(() => Responses.Count > 0);
        var response = Assert.Single(Responses);
        return (response.ReturnCode, response.Parameters[0].AsInt16.Value, response.Parameters[2].AsBytes ?? []);
    }

    /// <summary>
    /// Only sends, and waits for nothing. The caller has to run a Frame or Until afterwards.
    /// </summary>
    public void Operate(byte code, LinkParameters parameters) => link.Send(new(code, parameters));

    /// <summary>Reports an event, and lets the realm take it.</summary>
    public void Tell(CEBClientEventBody what)
    {
        Operate(1, Envelope.ClientEvent(what.Name, what).Parameters);
        Frame();
    }

    /// <summary>All events of a kind that have come so far.</summary>
    public T[] Heard<T>() where T : SEBServerEventBody, new()
    {
        // An instance is made just to learn the name by which events of this kind are recognised.
        short name = (short)new T().Name;
        return [.. Events.Where(message => Envelope.NameOf(message) == name).Select(Envelope.EventBody<T>)];
    }

    public void Until(Func<bool> reached)
    {
        var watch = Stopwatch.StartNew();
        // The condition is checked before the first frame, so nothing is served if it holds
        // already.
        while (!reached())
        {
            Assert.True(watch.Elapsed < Patience, "It never came.");
            Frame();
            Thread.Yield();
        }
    }

    public void Frame()
    {
        // The realm goes first, so that the link can pick up in the same frame what the realm has
        // just sent.
        realm.Service();
        link?.Service();
    }

    /// <summary>Hears what a realm has said that is closed by now.</summary>
    public void Listen() => link.Service();

    void ILinkListener.OnStatusChanged(LinkStatus status) => Statuses.Add(status);
    void ILinkListener.OnOperationResponse(LinkResponse response) => Responses.Add(response);
    void ILinkListener.OnEvent(LinkMessage message) => Events.Add(message);
    void ILinkListener.DebugReturn(DebugLevel level, string message) { }

    public void Dispose()
    {
        // Either may be missing: the link if no hero was chosen, the HTTP client if the realm has
        // no web port.
        link?.Disconnect();
        http?.Dispose();
    }
}

using System.Diagnostics;
using System.Text;
using System.Text.Json.Nodes;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using Zererizoz.Wire;

namespace Zererizoz.Client.Tests;

/// <summary>
/// A game from its start on, beside a realm in the same process, without a window. A test presses the buttons, and may
/// stand between the game and the realm's web servers.
/// </summary>
sealed class StartedGame : IDisposable
{
    public const int FramesPerSecond = 60;

    /// <summary>For answers through real sockets, which take what a busy machine makes of them.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    readonly Realm realm;
    readonly FrameClock clock;
    readonly AuthCipher cipher;
    readonly List<App> company;
    readonly Queue<(WebCall Call, string Name)> unanswered = [];

    /// <param name="folder">what the device keeps from one start to the next.</param>
    /// <param name="hasWorld">otherwise a bare place stands in for the town.</param>
    /// <param name="company">the games that run beside the realm. This one adds itself, and its frames play all.</param>
    /// <param name="delay">as <see cref="Cable.Delay"/>, for this game alone.</param>
    /// <param name="deviceFolder">what the device keeps for all servers, if the folder is only one's.</param>
    public StartedGame(Realm realm, string folder = null, DesktopSdk device = null, bool hasWorld = false, bool asViewer = false, List<App> company = null,
        double? delay = null, string deviceFolder = null)
    {
        (this.realm, clock, cipher) = (realm, (FrameClock)realm.Options.Time, new(realm.Options.AuthPassphrase));
        App = new(folder, deviceFolder) { Calendar = clock, CollectsGarbage = false, FramesPerPicture = 10 };
        (this.company = company ?? []).Add(App);
        Cable = new(realm.Options.Network, clock, delay ?? Cable.Delay);
        App.Web.Delay = 2 * (delay ?? Cable.Delay);
        App.Logged += (kind, line) =>
        {
            if (kind == LogKind.Error) Errors.Add(line);
        };
        Device = device ?? new();
        Device.GateServerApiUrl = realm.Web.GateAddress;
        var connection = App.Part<ConnectionSettings>();
        (connection.DeviceSdk, connection.Link) = (Device, new() { Network = Cable, Time = clock });
        if (!IsOutside) App.Web.Serve(realm.Web.Address, Answer);
        Game.SetUp(App);
        if (!hasWorld) App.Scenes.Define("Town", _ => new SceneObject("Town").Add<Place>());
        if (asViewer) App.Scenes.Load(CharacterMonitor.SceneName);
        else App.Scenes.Load(0);
        Frame();
    }

    /// <summary>Stands in for a play scene: complete as soon as the server has let the hero in.</summary>
    public sealed class Place : View
    {
        sealed class EntryHandler(Action<HeroLoginResponseBody> entered) : ReplyHandler<HeroLoginResponseBody>(entered);

        public HeroLoginResponseBody Entry { get; private set; }

        protected override void Start()
        {
            AtHand.Requests.RegisterHandlers(Controller);
            Controller.AddOperationHandler(new EntryHandler(entry =>
            {
                Entry = entry;
                GameUI.Inst.EndSceneChange();
            }));
        }
    }

    /// <summary>Of a realm for such a game: it speaks English only, has a clock of its own, and its faults fail the test.</summary>
    public static RealmOptions RealmOptions =>
        new() { Languages = [Language.English], TextFiles = [BuiltContent.Texts], Time = new FrameClock(), Warn = Assert.Fail };

    public App App { get; }
    public Cable Cable { get; }
    public DesktopSdk Device { get; }
    public List<string> Errors { get; } = [];

    /// <summary>Every web command that the game sent, by name.</summary>
    public List<string> Asked { get; } = [];

    /// <summary>What commands get in place of the realm's replies; none breaks the connection.</summary>
    public Dictionary<string, string> Answers { get; } = [];

    /// <summary>Commands that are answered only by <see cref="AnswerLate"/>.</summary>
    public HashSet<string> Slow { get; } = [];

    bool IsOutside => realm.Options.Network is TcpNetwork;

    public Intro View => SceneObject.Any<Intro>();
    public IntroController Controller => (IntroController)View.Controller;

    // --- The web between game and realm ---

    void Answer(WebCall call)
    {
        var command = call.IsPost ? Read(call) : [];
        string name = (string)command["cmd"] ?? call.Url;
        Asked.Add(name);
        if (Slow.Contains(name)) unanswered.Enqueue((call, name));
        else Answer(call, name);
    }

    public void AnswerLate()
    {
        while (unanswered.TryDequeue(out var late)) Answer(late.Call, late.Name);
        Frame(3);
    }

    void Answer(WebCall call, string name)
    {
        if (!Answers.TryGetValue(name, out string reply)) Forward(call);
        else if (reply == null) call.Fail("no answer");
        else call.Answer(IsSecret(call, name) ? cipher.Encipher(reply) : reply);
    }

    JsonObject Read(WebCall call)
    {
        string text = Encoding.UTF8.GetString(call.Body);
        return JsonNode.Parse(call.Url == realm.Web.AuthAddress ? cipher.Decipher(text) : text).AsObject();
    }

    void Forward(WebCall call)
    {
        var answer = realm.Handle(call.Url, call.IsPost ? call.Body : null);
        call.Answer(answer.Data, answer.Status);
    }

    /// <summary>Replies with credentials are enciphered.</summary>
    bool IsSecret(WebCall call, string name) =>
        name is "Login" or "LinkingGoogleUser" or "LinkingFacebookUser" ||
        (name.StartsWith("Create", StringComparison.Ordinal) && call.Url == realm.Web.AuthAddress && name != "CreateAppleUser");

    // --- Playing ---

    /// <summary>In seconds. Slow machines have long ones.</summary>
    public float FrameLength { get; set; } = 1f / FramesPerSecond;

    public void Frame(int count = 1)
    {
        for (int i = 0; i < count; i++)
        {
            foreach (var app in company) app.Frame(FrameLength);
            App.MakeCurrent();
            // Sockets don't keep up with hurried frames: beside them the clock stands, or the link would count as silent.
            if (!IsOutside) clock.Pass(FrameLength);
            realm.Service();
        }
    }

    /// <summary>
    /// Plays until something has come about, at most so many seconds of the game. A first start with a server on another continent needs a minute, since
    /// it asks for one bundle after another.
    /// </summary>
    public void Until(Func<bool> reached, float seconds = 90)
    {
        App.MakeCurrent();
        float end = App.Time.RealNow + seconds;
        var waited = Stopwatch.StartNew();
        while (!reached())
        {
            bool hasTime = IsOutside ? waited.Elapsed < Patience : App.Time.RealNow < end;
            Assert.True(hasTime,
                $"It never came. In front: {Front}; asked: {Question}; sent last: {Asked.LastOrDefault()}; errors: {string.Join("\n", Errors)}");
            Frame();
            if (IsOutside) Thread.Sleep(1);
        }
    }

    public void Until(IntroOperation screen) => Until(() => Front == screen);

    IntroOperation Front => View is var view && view != null ? view.CurrentOperation : IntroOperation.None;

    static SceneObject Dialog => SceneObject.Named("Canvas2/Modal Panel");

    /// <summary>What the open dialog says; none without one.</summary>
    public string Question =>
        Dialog is var dialog && dialog != null && dialog.Active ? dialog.Need<Text>("Model Dialogue Panel/Question Panel/Text").Content : null;

    public string Caption(int button = 1) => Button(button).Need<Text>("Text").Content;

    public void Press(int button = 1) => Button(button).Press();

    public Button Button(int number = 1) => Dialog.Find<Button>($"Model Dialogue Panel/Button Panel/Button{number}");

    /// <summary>Presses a button of a panel.</summary>
    public void Press(string path) => SceneObject.Named($"Canvas/{path}").Get<Button>().Press();

    public void Write(string path, string text) => SceneObject.Named($"Canvas/{path}").Get<InputField>().Content = text;

    // --- Shorter ways ---

    public void SkipStory()
    {
        Until(() => SceneObject.Named("Skip") != null);
        Frame(); // the story listens to its button from its start on
        SceneObject.Named("Skip").Get<Button>().Press();
        Until(() => Front == IntroOperation.Agreement, seconds: 3);
    }

    /// <summary>A new player's way through story and terms.</summary>
    public void ComeToLogin()
    {
        SkipStory();
        Controller.Agreement_Agree(isOfAge: true);
        Until(IntroOperation.Login);
    }

    public void SignIn()
    {
        ComeToLogin();
        Press("Login/Group/ButtonGuest");
    }

    public void ComeToLobby()
    {
        SignIn();
        Until(IntroOperation.MainLobby);
    }

    /// <summary>The lobby's button, on the server played last, or else on this one.</summary>
    public void StartGame(int serverId = GameServers.ForBeginners)
    {
        if (!Controller.IsServerKnown) Controller.SelectServer(serverId);
        Press("MainLobby/GameStart");
    }

    /// <summary>From the lobby to the account's heroes.</summary>
    public void EnterServer(int serverId = GameServers.ForBeginners)
    {
        StartGame(serverId);
        Until(() => View.CurrentOperation is IntroOperation.CharacterSelect or IntroOperation.CharacterCreate);
    }

    public void CreateHero(string name)
    {
        Write("CharacterCreate/TextNickname", name);
        Press("CharacterCreate/CreateButton");
    }

    public void Dispose()
    {
        company.Remove(App);
        App.Dispose();
    }
}

using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

/// <summary>
/// The whole game in play, with all its content, beside a realm of its own and without a window: a new hero stands in the
/// world, and a test sees and presses what a player would. An error in the log fails the test, and so does one in the realm.
/// </summary>
sealed partial class PlayedGame : IDisposable
{
    /// <summary>What the device keeps from one start to the next.</summary>
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("played");

    /// <summary>The game whose realm this one has joined; null for the realm's first.</summary>
    readonly PlayedGame host;

    /// <summary>All that run beside one realm, frame for frame.</summary>
    readonly List<App> company;

    readonly int heroId;
    Realm ownRealm;

    readonly double? delay;

    /// <param name="prepare">changes the hero as the realm keeps him, before he enters: his level, his quest, his place.</param>
    /// <param name="delay">how many seconds all takes from the game to its realm, and as long back.</param>
    public PlayedGame(Action<Realm, Hero> prepare = null, int classId = 1, double? delay = null)
        : this(null, GameServers.ForBeginners, "Mirabel", prepare, classId, delay) { }

    PlayedGame(PlayedGame host, int serverId, string name, Action<Realm, Hero> prepare, int classId, double? delay = null)
    {
        (this.host, this.delay, company, Clock) = (host, delay, host?.company ?? [], host?.Clock ?? new());
        if (host == null) OpenRealm();
        Start(newOn: serverId);
        Started.Controller.CreateCharacter(classId, 2, name);
        Until(() => Realm.Accounts.Heroes.Any(hero => hero.Self.name == name));
        heroId = Realm.Accounts.Heroes.First(hero => hero.Self.name == name).Id;
        prepare?.Invoke(Realm, Saved);
        Arrive();
    }

    /// <summary>A hero of the veterans' server stands in town: all menus are open, and he is rich.</summary>
    public static PlayedGame Veteran(Action<Realm, Hero> prepare = null, int classId = 1, double? delay = null) =>
        new(null, GameServers.ForVeterans, "Mirabel", prepare, classId, delay);

    /// <summary>
    /// Another player comes into this realm with a game of his own, on the same server. The frames of either game play both.
    /// What is static (<see cref="Ui"/>, <c>Config</c>, <see cref="Press"/>) means the game that was used last: see <see cref="TakeTurn"/>.
    /// </summary>
    public PlayedGame Join(string name, Action<Realm, Hero> prepare = null, int classId = 1) => new(this, Saved.ServerId, name, prepare, classId);

    /// <summary>Makes this the game that static members mean. Its frames and requests do so by themselves.</summary>
    public void TakeTurn() => App.MakeCurrent();

    void OpenRealm()
    {
        ownRealm = new(StartedGame.RealmOptions with
        {
            Promotes = Promotes,
            Time = Clock, Seed = 1, Log = RealmLog.Add, Warn = warning => Errors.Add(warning), SaveFile = Path.Combine(folder.FullName, "realm.json"),
        });
        ForeignRealm.Settle(ownRealm);
    }

    /// <summary>
    /// The player quits, and his realm ends. Both start again from what is on the disk, and he enters with his hero. A game
    /// that has joined leaves the realm running.
    /// </summary>
    /// <param name="meanwhile">what happens while nothing runs.</param>
    /// <param name="atChoice">what happens while he stands at the choice of heroes.</param>
    public void Restart(Action meanwhile = null, Action atChoice = null)
    {
        Assert.Empty(Errors);
        Quit();
        Assert.Empty(Errors);
        meanwhile?.Invoke();
        if (host == null) OpenRealm();
        Start(newOn: null);
        atChoice?.Invoke();
        Started.Press("CharacterSelect/GameStartButton");
        Arrive();
    }

    /// <summary>
    /// His game has crashed, or hangs, and the player starts it anew. The realm goes on, and may still hold the old game's link.
    /// </summary>
    public void StartAnew()
    {
        Assert.Empty(Errors);
        var last = Started;
        Realm.Commands.Taken -= NoteSent;
        company.Remove(last.App);
        Start(newOn: null);
        Started.Press("CharacterSelect/GameStartButton");
        Arrive();
        last.Dispose();
        TakeTurn();
    }

    void Quit()
    {
        Realm.Commands.Taken -= NoteSent;
        Started.Dispose();
        ownRealm?.Dispose();
    }

    /// <param name="newOn">the server that a new player chooses.</param>
    void Start(int? newOn)
    {
        Realm.Commands.Taken += NoteSent;
        Started = new(Realm, folder.FullName, hasWorld: true, company: company, delay: delay);
        Dismissal.Watch(App);
        if (newOn != null) Started.SignIn();
        Started.Until(IntroOperation.MainLobby);
        foreach (string bundle in Directory.EnumerateFiles(BuiltContent.Bundles)) App.AddBuiltBundle(Path.GetFileName(bundle));
        Started.EnterServer(newOn ?? Saved.ServerId);
    }

    void NoteSent(Player player, ClientCommandName command)
    {
        if (player.Hero?.Id == heroId) Sent.Add(command);
    }

    void Arrive()
    {
        UntilIn(Saved.ContinentId);
        if (Own.MainQuestId != 1) return; // only a new hero is welcomed
        Ui.WelcomeScreen.CloseStartAdventurePopup();
        Ui.CloseNpcTalkPopup();
    }

    /// <summary>A hero in the middle of a region where nobody of the realm comes by.</summary>
    public static PlayedGame Alone()
    {
        const int Lonely = 5;
        return new((_, hero) => (hero.ContinentId, hero.Position) = (Lonely, Continents.At(Lonely, 0, 0)));
    }

    public Realm Realm => ownRealm ?? host.Realm;
    /// <summary>From the next start on, banners, the calendar and offers come by themselves.</summary>
    public bool Promotes { get; set; }

    public List<string> RealmLog { get; } = [];
    public StartedGame Started { get; private set; }
    public HubDismissal Dismissal { get; } = new();
    public Cable Cable => Started.Cable;
    public FrameClock Clock { get; }
    public App App => Started.App;

    /// <summary>The errors in the log. A test that expects some takes them out.</summary>
    public List<string> Errors => Started.Errors;

    /// <summary>The hero as the realm keeps him.</summary>
    public Hero Saved => Realm.Accounts.Heroes.First(hero => hero.Id == heroId);

    /// <summary>The hero as the game knows him, for tests in which <c>Hero</c> is the realm's class.</summary>
    public static Character Own => Running.Hero;

    public static GameUI Ui => GameUI.Inst;
    public static InGameController Scene => InGameController.Inst;
    public static CPlayerObject Player => Scene?.FindPlayer();

    // --- Time ---

    public void Frame(int count = 1) => Started.Frame(count);

    public void Seconds(float seconds) => Frame((int)MathF.Round(seconds / Started.FrameLength));

    public void Until(Func<bool> reached, float seconds = 30) => Started.Until(reached, seconds);

    /// <summary>
    /// All that is on its way arrives: also what the realm tells by itself, and what the game asks because of it. For who wants to see that nothing comes;
    /// whoever waits for something says so by <see cref="Until"/>.
    /// </summary>
    public void Settle()
    {
        int thereAndBack = (int)(2 * (delay ?? Cable.Delay) * StartedGame.FramesPerSecond), quiet = 0;
        Until(() => PeerEngine.Instance.State != GameState.Connected || (quiet = Config.ListSendedCommands.IsAny ? 0 : quiet + 1) > thereAndBack + 3);
    }

    /// <summary>This game hangs while something happens in the others. Its next frame is as long as all of that.</summary>
    public void Hang(Action meanwhile)
    {
        var (place, since) = (company.IndexOf(App), Clock.GetTimestamp());
        company.RemoveAt(place);
        meanwhile();
        company.Insert(place, App);
        App.Frame((float)Clock.GetElapsedTime(since).TotalSeconds);
    }

    /// <summary>
    /// The date and the time of day leap forward, in the realm and in its games. What counts seconds, such as a link or a
    /// cool-down, notices nothing. As in life, the clocks never agree: chance decides which leaps first, and stays ahead.
    /// </summary>
    public void Skip(double days = 0, double hours = 0, double minutes = 0) =>
        Skip(TimeSpan.FromMinutes((days * 24 + hours) * 60 + minutes), isGameFirst: new Random((int)App.Time.FrameCount).Next(2) == 0);

    public void Skip(TimeSpan span, bool isGameFirst)
    {
        const double apart = 0.1; // seconds
        Settle(); // an answer about the time from before would set the game back
        if (isGameFirst) SetClocks(Realm.Now.DateTime + span);
        else Clock.Skip(span);
        Frame(3);
        if (isGameFirst) Clock.Skip(span);
        // The day that the realm has begun isn't taken back.
        SetClocks(isGameFirst ? Realm.Now.DateTime.AddSeconds(apart) : new(Math.Max(Realm.Now.Date.Ticks, Realm.Now.DateTime.AddSeconds(-apart).Ticks)));
        Settle();
    }

    void SetClocks(DateTime time)
    {
        foreach (var app in company)
        {
            var clock = app.Part<ConfigStore>().GameConfig;
            (clock.ServerTime, clock.RealtimeSinceStartup) = (time, app.Time.RealNow);
        }
    }

    // --- Places ---

    /// <summary>The place is complete, and the hero stands in it, or lies there.</summary>
    public bool IsIn(int continentId) => App.Scenes.Active.Name == FieldScene.Of(continentId) && Ui is { IsSceneChanging: false }
        && Player != null && (Ui.IsMovable || Player.Dead);

    public void UntilIn(int continentId, float seconds = 30) => Until(() => IsIn(continentId), seconds);

    public static void SetOutFor(int continentId)
    {
        var land = Config.ContinentList.Find(continentId);
        Scene.Teleport(continentId, new(land.StartXPosition, 0, land.StartZPosition), 0);
    }

    public void TravelTo(int continentId)
    {
        SetOutFor(continentId);
        UntilIn(continentId);
    }

    /// <summary>How far the hero is from a point, across the ground.</summary>
    public static float DistanceTo(Vector3 point) => Vector3.Distance(Player.Position with { Y = 0 }, point with { Y = 0 });

    /// <summary>Puts the hero somewhere in his place, and lets the realm know.</summary>
    public void StepTo(Vector3 position)
    {
        Player.SetPositionByForce(position, -1);
        Scene.SendPlayerMovement(Scene.PlayerId, position, 0, tellsServer: true);
        Frame(3);
    }

    public void StepAside() => StepTo(Player.Position + Vector3.UnitX);

    /// <summary>Effects appear only from here on: the start had no bundles to fill their pools from.</summary>
    public static void FillPools(params string[] bundles)
    {
        foreach (string bundle in bundles) ResourceContainer.Instance.ObjectPoolManager.AddObjectPoolByAssetBundle(bundle, 1);
    }

    public void Dispose()
    {
        string[] errors = [.. Errors];
        Quit();
        host?.TakeTurn();
        folder.Delete(recursive: true);
        Assert.True(errors.Length == 0, string.Join(Environment.NewLine, errors));
    }
}

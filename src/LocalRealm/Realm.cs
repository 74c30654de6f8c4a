using System.Net;
using Zererizoz.Wire;

namespace Zererizoz.LocalRealm;

/// <summary>
/// Gate, auth server, game web and realtime server in small, for one machine. The realm starts no work of its own: all that
/// it does happens in <see cref="Service"/> and <see cref="Handle"/>, on the caller's thread.
/// </summary>
public sealed class Realm : IDisposable
{
    readonly RealmOptions options;
    readonly SaveFile save;
    readonly Feature[] features;
    readonly ClockChanges clock;
    readonly LinkServer link;
    readonly HttpDoor door;
    readonly HashSet<object> faulty = [];
    DateTime today;
    TimeSpan offset;

    public Realm(RealmOptions options = null)
    {
        this.options = options ??= new();
        offset = options.Time.GetLocalNow().Offset;
        today = Now.Date;
        save = new(options);
        Accounts = new(save);
        BattlefieldHours.OnStart(this);
        MakeData();
        World = new(this);
        Commands = new(options);
        door = options.WebPort is { } port ? new(port) : null;
        Web = new(options, Accounts, door?.Address);
        link = new(Welcome, new() { Network = options.Network, Time = options.Time }, $"{IPAddress.Loopback}:{options.LinkPort}");
        features = [.. from type in typeof(Feature).Assembly.GetTypes()
                       where type.IsSubclassOf(typeof(Feature)) && !type.IsAbstract
                       orderby type != typeof(ClockChanges), type.Name // the others read the times that it puts right
                       select (Feature)Activator.CreateInstance(type)];
        clock = features.OfType<ClockChanges>().Single();
        foreach (var feature in features)
        {
            feature.JoinRealm(this);
            feature.Add(Commands);
            feature.Add(Web);
        }
        foreach (var feature in features) feature.Open();
    }

    public RealmOptions Options => options;

    /// <summary>Each month has its own, with that month's events. Clients load it when they sign in.</summary>
    public GameData Data { get; private set; }

    public Accounts Accounts { get; }
    public WebServers Web { get; }
    internal World World { get; }
    internal RealtimeCommands Commands { get; }
    internal IEnumerable<Feature> Features => features;

    /// <summary>Everybody at the realtime server.</summary>
    public List<Player> Players { get; } = [];

    /// <summary>Where the realtime server is found.</summary>
    public string LinkAddress => link.Address;

    /// <summary>The realm's clock, by which its days begin. Where the clocks change at night, it goes on: see <see cref="FollowLocalTime"/>.</summary>
    public DateTimeOffset Now => options.Time.GetUtcNow().ToOffset(offset);

    /// <summary>
    /// Clients reckon how long a hero has played from local times. So an hour is skipped only as the last one of a day, when they begin anew, and comes
    /// twice only for who isn't there.
    /// </summary>
    void FollowLocalTime()
    {
        var local = options.Time.GetLocalNow();
        if (local.Offset == offset || local.Date < today) return;
        if (local.Date > today || !Players.Exists(player => player.Hero != null)) offset = local.Offset;
    }

    /// <summary>For whatever is saved: so it ends in time, even if the clock turns out to be wrong.</summary>
    internal Deadline In(TimeSpan length) => new(Now + length, length);

    internal Deadline In(double seconds) => In(TimeSpan.FromSeconds(seconds));

    internal IEnumerable<Deadline> Deadlines => [.. save.Content.Memories.Deadlines, .. Accounts.Heroes.SelectMany(hero => hero.Deadlines)];

    /// <returns>0 for a time that has passed.</returns>
    internal float SecondsUntil(DateTimeOffset time) => (float)Math.Max((time - Now).TotalSeconds, 0);

    /// <summary>What a feature remembers that belongs to no hero: one object of a class of its own, saved in the same step as the heroes.</summary>
    public T Of<T>() where T : class, new() => save.Content.Memories.Of<T>();

    Player Welcome(LinkConnection connection)
    {
        connection.IsStranger = true;
        Players.Add(new(this, connection));
        return Players[^1];
    }

    /// <summary>Answers a web request that begins with the web servers' address.</summary>
    /// <param name="body">null for a GET.</param>
    public WebAnswer Handle(string url, byte[] body) => Web.Answer(url, body);

    /// <summary>Plays on. Called once a frame.</summary>
    public void Service()
    {
        clock.Look();
        FollowLocalTime();
        if (today != Now.Date) BeginDay();
        link.Service();
        door?.Service(Handle);
        Each(static (feature, _) => feature.Service(), this);
        foreach (var player in Players) TellDeeds(player.Hero);
        save.Service();
    }

    void Each<T>(Action<Feature, T> tell, T news) => Each(features, tell, news);

    /// <summary>
    /// A fault in one feature or run stops neither the others nor the realm. It is reported only once, since it may repeat in every frame.
    /// </summary>
    internal void Each<TPart, T>(TPart[] parts, Action<TPart, T> tell, T news)
    {
        foreach (var part in parts)
        {
            try
            {
                tell(part, news);
            }
            catch (Exception e)
            {
                if (faulty.Add(part)) options.Warn($"realm: {part.GetType().Name} went wrong: {e}");
            }
        }
    }

    void MakeData()
    {
        Data = new(Now, options.TextFiles);
        Of<BattlefieldHours>().PutInto(Data.Tables);
        Data.Tables.gameConfig.isTeamBattlefieldWinnerPredictionEvent = this.PromotesOn(GameServers.ForBeginners);
    }

    void BeginDay()
    {
        if ((today.Year, today.Month) != (Now.Year, Now.Month)) MakeData();
        today = Now.Date;
        foreach (var player in Players.FindAll(player => player.Hero != null))
        {
            Each(static (feature, player) => feature.OnMidnight(player), player);
            Greet(player.Hero);
        }
    }

    internal void Greet(Hero hero)
    {
        if (this.Today(hero).TryAdd("Visits", limit: 1)) hero.Did(new Deed.Came());
    }

    internal void TellDeeds(Hero hero)
    {
        while (hero?.Deeds?.TryDequeue(out var deed) == true) Each(static (feature, news) => feature.OnDeed(news.hero, news.deed), (hero, deed));
    }

    internal void Outfit(Hero veteran)
    {
        foreach (var feature in features.OrderBy(feature => feature is not Veterans)) feature.Outfit(veteran);
    }

    internal void Left(Player player)
    {
        Each(static (feature, player) => feature.OnLeft(player), player);
        TellDeeds(player.Hero);
    }

    internal WPDAccountHeroInfo Describe(Hero hero)
    {
        var snapshot = Blank.Of<WPDAccountHeroInfo>();
        foreach (var feature in features) feature.Describe(hero, snapshot);
        Blank.Complete(snapshot);
        return snapshot;
    }

    internal HeroLoginResponseBody Describe(Player player)
    {
        var entry = Blank.Of<HeroLoginResponseBody>();
        player.HasEntered = true;
        foreach (var feature in features) feature.Describe(player, entry);
        return entry;
    }

    /// <summary>For a realm that is told to end while others play in it. Whoever closes his own game with the realm in it has left his fight.</summary>
    public void CallOffFights() => Each([.. World.Runs], static (run, _) => run.CallOff(), this);

    /// <summary>Players leave first, so that they are saved: ending the link from this side reports no disconnect.</summary>
    public void Dispose()
    {
        Player.CutOff(Players);
        Each([.. World.Runs], static (run, _) => run.Close(), this);
        save.Close();
        link.Dispose();
        door?.Dispose();
    }
}

using Zererizoz.Wire;

namespace Zererizoz.LocalRealm;

/// <summary>Somebody at the realtime server.</summary>
public sealed class Player : ILinkSession
{
    readonly Realm realm;

    internal Player(Realm realm, LinkConnection connection) => (this.realm, Connection) = (realm, connection);

    public Account Account { get; private set; }

    /// <summary>The hero in play; null before one is chosen.</summary>
    public Hero Hero { get; private set; }

    /// <summary>The client has loaded the hero for play. Until then it can't take events; the reply to its entry includes their news.</summary>
    public bool HasEntered { get; internal set; }

    /// <summary>Null once it has ended: the world remembers a hero's last player, but not his link.</summary>
    internal LinkConnection Connection { get; private set; }

    /// <summary>The player hasn't left by himself: his link broke, or his account has signed in anew. He may be back soon.</summary>
    internal bool IsCutOff { get; private set; }

    /// <summary>What the hero has done that the features haven't heard of yet.</summary>
    internal Queue<Deed> Deeds { get; } = [];

    public Standing Standing => Hero != null ? Standing.InPlay : Account != null ? Standing.SignedIn : Standing.Connected;

    /// <summary>Has a hero's deeds counted while nobody plays him.</summary>
    internal static Player StandInFor(Realm realm, Hero hero) => new(realm, connection: null) { Hero = hero, IsCutOff = true };

    public void Send(SEBServerEventBody body)
    {
        if (IsCutOff) return;
        // Clients hear of field bosses only in events without a code.
        bool lacksCode = body is SEBContinentBossMonsterSpawnedEventBody or SEBContinentBossMonsterDeadEventBody;
        var message = Envelope.ServerEvent(body);
        Connection.Send(lacksCode ? message with { Code = default } : message);
    }

    /// <summary>Tells the player, and all who see his hero, of a change in the hero's looks.</summary>
    internal void Show(SEBServerEventBody change)
    {
        if (realm.World.Find(this) is { Place: { } place } person) place.Announce(person, change);
    }

    internal void SignIn(Account account)
    {
        foreach (var other in realm.Players.Where(player => player != this && player.Account == account).ToArray())
        {
            other.Send(new SEBUserLoginDuplicatedEventBody());
            other.CutOff();
        }
        Leave();
        (Account, IsCutOff) = (account, false);
        Connection.IsStranger = false;
    }

    void ILinkSession.OnOperation(LinkMessage operation) => realm.Commands.Take(this, operation);

    void ILinkSession.OnDisconnected(LinkStatus status)
    {
        CutOff();
        realm.Players.Remove(this);
        Connection = null;
    }

    /// <summary>Plays another hero of the account from now on, or none.</summary>
    internal void Play(Hero hero)
    {
        if (Hero != null) realm.Left(this);
        Hero?.Player = null;
        (Hero, HasEntered) = (hero, false);
        if (hero == null) return;
        hero.Player = this;
        realm.Greet(hero);
    }

    void CutOff()
    {
        IsCutOff = true;
        Leave();
    }

    /// <summary>His game asks for all about the hero, to enter anew while its old link seems to live. He leaves before it is told, for leaving changes him.</summary>
    internal void MakeWay()
    {
        IsCutOff = true;
        Play(null);
        IsCutOff = false;
    }

    /// <summary>The realm closes. Nobody has left by himself, and nobody hears of the others.</summary>
    internal static void CutOff(IReadOnlyList<Player> players)
    {
        foreach (var player in players) player.IsCutOff = true;
        foreach (var player in players) player.Leave();
    }

    /// <summary>Stops playing and signs out. The link stays until the client ends it.</summary>
    internal void Leave()
    {
        Play(null);
        Account = null;
    }

    public override string ToString() => Hero?.Self.name ?? Account?.UserId ?? "a stranger";
}

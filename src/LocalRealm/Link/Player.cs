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

    /// <summary>The client has loaded the hero, who isn't leaving. Until then it can't take events; the reply to its entry includes their news.</summary>
    public bool HasEntered { get; internal set; }

    /// <summary>Null once it has ended: the world remembers a hero's last player, but not his link.</summary>
    internal LinkConnection Connection { get; private set; }

    /// <summary>The access token with which he has signed in. Each start of the game gets a new one.</summary>
    string tokenHash;

    /// <summary>Both are links of one game, which hasn't started anew between them.</summary>
    internal bool IsSameGameAs(Player other) => tokenHash == other.tokenHash;

    public Standing Standing => Hero != null ? Standing.InPlay : Account != null ? Standing.SignedIn : Standing.Connected;

    public void Send(SEBServerEventBody body)
    {
        if (Connection != null && (Hero == null || HasEntered)) realm.Options.Mouthpiece.Tell(this, body);
    }

    /// <summary>Tells the player, and all who see his hero, of a change in the hero's looks.</summary>
    internal void Show(SEBServerEventBody change)
    {
        if (realm.World.Find(this) is { Place: { } place } person) place.Announce(person, change);
    }

    internal void SignIn(Account account)
    {
        foreach (var other in realm.Players.Where(player => player != this && player.Account == account).ToArray()) other.SignOut();
        Leave();
        (Account, tokenHash) = (account, account.AccessTokenHash);
        Connection.IsStranger = false;
    }

    void ILinkSession.OnOperation(LinkMessage operation) => realm.Commands.Take(this, operation);

    void ILinkSession.OnDisconnected(LinkStatus status)
    {
        Leave(isCutOff: true);
        realm.Players.Remove(this);
        Connection = null;
    }

    /// <summary>Plays another hero of the account from now on, or none.</summary>
    /// <param name="isCutOff">it isn't his will that the last one goes, and he may be back soon.</param>
    internal void Play(Hero hero, bool isCutOff = false)
    {
        HasEntered = false;
        if (realm.World.Find(this) is { } person) (person.LeftAt, person.IsCutOff) = (realm.World.Now, isCutOff);
        if (Hero != null) realm.Left(this);
        Hero?.Player = null;
        Hero = hero;
        if (hero == null) return;
        hero.Player = this;
        realm.Greet(hero);
    }

    /// <summary>Another game plays with his account.</summary>
    void SignOut()
    {
        Leave(isCutOff: true);
        Send(new SEBUserLoginDuplicatedEventBody());
    }

    /// <summary>A game asks for all about the hero: his own, to enter anew, or another. He leaves before it is told, for leaving changes him.</summary>
    internal void MakeWay()
    {
        if (tokenHash == Account.AccessTokenHash) Play(null, isCutOff: true);
        else SignOut();
    }

    /// <summary>The realm closes. Nobody has left by himself, and nobody hears of the others.</summary>
    internal static void CutOff(IReadOnlyList<Player> players)
    {
        foreach (var player in players) player.HasEntered = false;
        foreach (var player in players) player.Leave(isCutOff: true);
    }

    /// <summary>Stops playing and signs out. The link stays until the client ends it.</summary>
    internal void Leave(bool isCutOff = false)
    {
        Play(null, isCutOff);
        Account = null;
    }

    public override string ToString() => Hero?.Self.name ?? Account?.UserId ?? "a stranger";
}

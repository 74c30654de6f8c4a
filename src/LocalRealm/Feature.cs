namespace Zererizoz.LocalRealm;

/// <summary>
/// A part of the game as the realm plays it. Every class of this kind in the project is found and made once for each realm,
/// so a feature needs no entry anywhere else.
/// </summary>
public abstract class Feature
{
    /// <summary>The return code of a refusal for which a command has no code of its own. The others begin at 101, and differ from command to command.</summary>
    protected const int Refused = RealtimeCommands.Refused;

    protected Realm Realm { get; private set; }
    protected WPDGameDatas Tables => Realm.Data.Tables;

    /// <summary>The prices, limits and times of the game data that belong to no table.</summary>
    protected WPDGameConfig Rules => Tables.gameConfig;

    protected Random Luck => Realm.World.Luck;
    protected DateTime Today => Realm.Now.Date;

    internal void JoinRealm(Realm realm) => Realm = realm;

    /// <summary>Names the realtime commands that the feature answers.</summary>
    public virtual void Add(RealtimeCommands commands) { }

    /// <summary>Names the web commands that the feature answers.</summary>
    public virtual void Add(WebServers web) { }

    /// <summary>Adds the feature's part of a hero's snapshot, fetched when the player has chosen a hero.</summary>
    public virtual void Describe(Hero hero, WPDAccountHeroInfo snapshot) { }

    /// <summary>Adds the feature's part of what a player gets on entering a scene.</summary>
    public virtual void Describe(Player player, HeroLoginResponseBody entry) { }

    /// <summary>Adds the feature's part of the reply to every completed purchase, whatever was bought.</summary>
    public virtual void Describe(Hero hero, PurchaseProductCompleteResponseBody receipt) { }

    /// <summary>What the feature sells in the device's store just now.</summary>
    public virtual IEnumerable<Offer> Offers() => [];

    /// <summary>A hero takes the reward of a video.</summary>
    public virtual void OnVideoReward(Hero hero, int place, AdvertisementRewardReceiveResponseBody reply) { }

    /// <summary>Called once, when all features stand.</summary>
    public virtual void Open() { }

    /// <summary>Called once a frame.</summary>
    public virtual void Service() { }

    /// <summary>A hero in play has done something that another feature has reported.</summary>
    public virtual void OnDeed(Hero hero, Deed deed) { }

    /// <summary>The day has changed while the player's hero is in play. His counts have begun anew.</summary>
    public virtual void OnMidnight(Player player) { }

    /// <summary>Gives a new hero of the veterans' server what he needs to try the feature. He has his level, gear and money already.</summary>
    public virtual void Outfit(Hero veteran) { }

    /// <summary>The player's link has ended, or somebody else has signed in with the account.</summary>
    public virtual void OnLeft(Player player) { }
}

using System.Numerics;

namespace Zererizoz.Client;

/// <summary>
/// The controller of every play scene: what the scene holds, keyed by the server's ids, and its link to the server. Each
/// theme has a file of its own, which ends with the messages that belong to it. Play modes derive from this class and
/// replace what differs.
/// </summary>
public partial class InGameController : ViewController
{
    protected readonly InGame _view;

    readonly HeightMap ground;

    public InGameController(InGame view) : base(view)
    {
        _view = view;
        PlayerId = Hero.CharacterAccountId;
        ground = HeightMap.Of(view.Object.Scene);
        AddHandlers(this);
        if (Ui != null) Ui.InitializeMinimap();
    }

    /// <summary>The controller of the play scene that was loaded last, which hears the link until another scene's begins; none outside of play.</summary>
    public static InGameController Inst => PeerEngine.Instance == null ? null : PeerEngine.Instance.Controller as InGameController;

    /// <summary>What kind of scene this is. Where the hero plays by the server's account is <see cref="Character.InDungeonInfo"/>.</summary>
    public PlayerLocation Location { get; protected init; }

    /// <summary>The town or a region, not the scene of a play mode.</summary>
    public bool IsField => Location.IsField();

    public string SceneName => _view.Object.Scene.Name;

    /// <summary>Story dungeons and sky dungeons have names of their own.</summary>
    public virtual string DungeonName => "";

    public int PlayerId { get; private set; }

    public InGame View => _view;

    // --- What the scene holds. Who is known has a record; who is near enough to be seen has an object, too. ---

    public readonly Dictionary<int, AccountHero> HeroDataManager = [];
    public readonly Dictionary<int, CPlayerObject> HeroManager = [];
    public readonly Dictionary<long, Mob> MonsterDataManager = [];
    public readonly Dictionary<long, CMonsterObject> MonsterManager = [];
    public readonly Dictionary<long, ItemObject> ItemManager = [];

    public AccountHero FindHeroData(int accountHeroId) => HeroDataManager.GetValueOrDefault(accountHeroId);
    public CPlayerObject FindHero(int accountHeroId) => HeroManager.GetValueOrDefault(accountHeroId);
    public Mob FindMonsterData(long instanceId) => MonsterDataManager.GetValueOrDefault(instanceId);
    public CMonsterObject FindMonster(long instanceId) => MonsterManager.GetValueOrDefault(instanceId);

    /// <summary>The player's own hero; none before he has come into the scene.</summary>
    public CPlayerObject FindPlayer() => FindHero(PlayerId);

    // --- The ground ---

    /// <summary>How high heroes fly.</summary>
    public float MaxHeight => ground?.Highest ?? 0;

    public float GetMapHeight(Vector3 position) => ground?.At(position) ?? 0;

    // --- Sending ---

    /// <summary>Sends a command of the world. Unlike the interface's commands, nobody can ask whether it is under way.</summary>
    public void SendGenericCommand(CommandBody body, bool isReliable = true, bool isEncrypted = false, bool isOnce = false)
    {
        if (!Config.ListSendedCommands.Add(body, isOfWorld: true, isOnce: isOnce)) return;
        SendOperation(Envelope.Command(body.Name, body) with { Reliable = isReliable, Encrypted = isEncrypted });
    }

    public void SendGenericEvent(CEBClientEventBody body, bool isReliable = true, bool isEncrypted = false) =>
        SendOperation(Envelope.ClientEvent(body.Name, body) with { Reliable = isReliable, Encrypted = isEncrypted });
}

namespace Zererizoz.Client;

/// <summary>
/// The controller of every play scene: what the scene holds, keyed by the server's ids, and its link to the server. Play
/// modes derive from it and replace what differs.
/// </summary>
public partial class InGameController(View view) : ViewController(view)
{
    protected PlayerLocation _location;

    /// <summary>The controller of the play scene that is loaded; none in the start scene.</summary>
    public static InGameController Inst => App.Current.Part<Roots>().PlayScene;

    public PlayerLocation Location => _location;
    public float MaxHeight { get; private set; }
    public int PlayerId { get; private set; }

    public Dictionary<int, AccountHero> HeroDataManager = [];
    public Dictionary<int, CPlayerObject> HeroManager = [];
    public Dictionary<long, Mob> MonsterDataManager = [];
    public Dictionary<long, CMonsterObject> MonsterManager = [];
    public HashSet<long> AcquiredItemManager = [];
    public List<long> CreateMonsterList = [];
    public List<int> CreateHeroList = [];

    public readonly Signal<int> OnUpdateMonsterCount = new();
    public readonly Signal OnPlayerKillUser = new();
}

using System.Text.Json.Serialization;

namespace Zererizoz.LocalRealm;

public sealed record GuildName(Guid Id, string Name);

public readonly record struct Stance(PDVector3 Position, float RotationY);

/// <summary>
/// A hero as it is kept. What only one feature needs to remember stands in <see cref="Of{T}"/>. Whoever changes a hero asks him for that part again each
/// time: while he isn't in play, he is saved anew only when somebody has asked.
/// </summary>
public sealed class Hero
{
    readonly WPDAccountHero self;

    /// <summary>His name, money, level, settings and own values. The values don't include what gear and other bonuses add.</summary>
    public WPDAccountHero Self { get => Asked(self); init => self = value; }

    public int ServerId { get; init; } = GameServers.ForBeginners;

    /// <summary>Who plays him just now; null for a resident, and while he isn't in play.</summary>
    [JsonIgnore]
    public Player Player
    {
        get;
        internal set
        {
            field = Asked(value);
            Deeds = value == null ? null : [];
        }
    }

    /// <summary>The filled slots of the bags.</summary>
    public List<PDInventorySlot> Bag { get => Asked(field); init; } = [];

    /// <summary>The slots that lie on the table of a trade. They stay in the bag, but can't be used for anything else.</summary>
    [JsonIgnore]
    public HashSet<PDInventorySlot> Offered { get; } = [];

    /// <summary>All gear that the hero owns. Worn gear has an equippedGearSlotId; the rest is named by a slot of the bag or the warehouse.</summary>
    public List<PDAccountHeroGearEx> Gears { get => Asked(field); init; } = [];

    [JsonIgnore]
    public IEnumerable<PDAccountHeroGearEx> Worn => Gears.Where(gear => gear.equippedGearSlotId > 0);

    public List<PDAccountHeroSkill> Skills { get => Asked(field); init; } = [];

    /// <summary>The battle power that others read of a resident's double, however strong he comes; null for his own.</summary>
    [JsonIgnore]
    public int? KnownPower { get; set; }

    /// <summary>What strengthens him for a while, or makes a double as strong as somebody else. No save keeps it.</summary>
    [JsonIgnore]
    internal List<Boon> Boons { get; } = [];

    /// <summary>0: none.</summary>
    public int CostumeId { get; set; }

    public bool CostumeVisible { get; set; } = true;

    /// <summary>0: the hero has none yet.</summary>
    public int MountTier { get; set; }

    /// <summary>Not saved: a hero always comes back on foot.</summary>
    [JsonIgnore]
    public Gait Gait { get; set; }

    /// <summary>Null if he belongs to no guild.</summary>
    public GuildName Guild { get; set => field = Asked(value); }

    /// <summary>0: the town.</summary>
    public int ContinentId { get; set; }

    public PDVector3 Position { get; set; }
    public float RotationY { get; set; }

    /// <summary>Where he stands in a play mode; null in the field. His position in the field stays as he left it.</summary>
    [JsonIgnore]
    public Stance? InMode { get; set; }

    /// <summary>Where he stands now, in a mode or in the field.</summary>
    [JsonIgnore]
    public Stance Stance
    {
        get => InMode ?? new(Position, RotationY);
        set
        {
            if (InMode != null) InMode = value;
            else (Position, RotationY) = value;
        }
    }

    [JsonInclude]
    Memories Memories { get; init; } = new();

    [JsonIgnore]
    public int Id => self.accountHeroId;

    /// <summary>The counts in his bag as his game knows them, if he has been paid since and it hasn't heard; else null.</summary>
    internal Dictionary<(int SlotNo, bool IsExtra), int> BagAsTold { get; set; }

    /// <summary>What he has done that the features haven't heard of yet; null while nothing that he does counts, as he isn't in play.</summary>
    internal Queue<Deed> Deeds { get; set; }

    /// <summary>How he stands in the save; null if he may have changed since.</summary>
    internal byte[] Written { get; set; }

    T Asked<T>(T part)
    {
        Written = null;
        return part;
    }

    public int TotalLevel => Levels.Total(Self.level, Self.tradition);

    /// <summary>The class that he began with, which is still his unless he has advanced.</summary>
    public int BaseClass => Classes.BaseOf(Self.heroId);

    public bool IsAdvanced => Self.heroId != BaseClass;

    /// <summary>Null while his hand is empty.</summary>
    [JsonIgnore]
    public PDAccountHeroGearEx Weapon => Gears.Find(gear => gear.equippedGearSlotId == LocalRealm.Gears.WeaponSlot);

    /// <summary>What a feature remembers of this hero: one object of a class of its own, kept with the hero.</summary>
    public T Of<T>() where T : class, new() => Asked(Memories).Of<T>();

    internal IEnumerable<Deadline> Deadlines => Asked(Memories).Deadlines;

    /// <summary>Reports a deed. All features hear of it later in this frame, after the reply. Only what is done in play counts, and late pay.</summary>
    public void Did(Deed deed) => Deeds?.Enqueue(deed);
}

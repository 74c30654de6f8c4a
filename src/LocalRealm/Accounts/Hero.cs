using System.Text.Json.Serialization;
using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

public sealed record GuildName(Guid Id, string Name);

public readonly record struct Stance(PDVector3 Position, float RotationY);

/// <summary>A hero as it is kept. What only one feature needs to remember stands in <see cref="Of{T}"/>.</summary>
public sealed class Hero
{
    /// <summary>Who the hero is, money, level, own values and settings. What is worn or learnt isn't in the values.</summary>
    public WPDAccountHero Self { get; init; }

    public int ServerId { get; init; } = GameServers.ForBeginners;

    /// <summary>Who plays him just now; null for a resident, and while he isn't in play.</summary>
    [JsonIgnore]
    public Player Player { get; internal set; }

    /// <summary>The filled slots of the bags.</summary>
    public List<PDInventorySlot> Bag { get; init; } = [];

    /// <summary>The slots that lie on the table of a trade. They keep their places, and are at hand for nothing else.</summary>
    [JsonIgnore]
    public HashSet<PDInventorySlot> Offered { get; } = [];

    /// <summary>All gear that the hero owns: worn in equippedGearSlotId, or 0 and named by a slot.</summary>
    public List<PDAccountHeroGearEx> Gears { get; init; } = [];

    [JsonIgnore]
    public IEnumerable<PDAccountHeroGearEx> Worn => Gears.Where(gear => gear.equippedGearSlotId > 0);

    public List<PDAccountHeroSkill> Skills { get; init; } = [];

    /// <summary>0: none.</summary>
    public int CostumeId { get; set; }

    public bool CostumeVisible { get; set; } = true;

    /// <summary>0: the hero has none yet.</summary>
    public int MountTier { get; set; }

    /// <summary>Whoever leaves the game gets off first.</summary>
    [JsonIgnore]
    public Gait Gait { get; set; }

    /// <summary>None: he belongs to no guild.</summary>
    public GuildName Guild { get; set; }

    /// <summary>0: the town.</summary>
    public int ContinentId { get; set; }

    public PDVector3 Position { get; set; }
    public float RotationY { get; set; }

    /// <summary>Where he stands in a play mode; null in the field. His place there stays as he left it.</summary>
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
    public int Id => Self.accountHeroId;

    public int TotalLevel => Self.level + Self.tradition * Classes.LevelsPerTradition;

    /// <summary>What a feature remembers of this hero: one object of a class of its own, kept with the hero.</summary>
    public T Of<T>() where T : class, new() => Memories.Of<T>();

    /// <summary>Reports a deed. All features hear of it later in this frame, after the reply. Only what is done in play counts.</summary>
    public void Did(Deed deed) => Player?.Deeds.Enqueue(deed);
}

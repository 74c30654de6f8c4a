using System.Text.Json;
using System.Text.Json.Serialization;
using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

public sealed record GuildName(Guid Id, string Name);

/// <summary>A hero as it is kept. What only one feature needs to remember stands in <see cref="Of{T}"/>.</summary>
public sealed class Hero
{
    readonly Dictionary<Type, object> memories = [];

    /// <summary>Who the hero is, money, level, own values and settings. What is worn or learnt isn't in the values.</summary>
    public WPDAccountHero Self { get; init; }

    /// <summary>The filled slots of the bags.</summary>
    public List<PDInventorySlot> Bag { get; init; } = [];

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

    /// <summary>The memories of features by their names, as they are kept. Those not asked for yet stay as they came.</summary>
    [JsonInclude]
    Dictionary<string, JsonElement> Memories { get; set; } = [];

    [JsonIgnore]
    public int Id => Self.accountHeroId;

    /// <summary>What a feature remembers of this hero: one object of a class of its own, kept with the hero.</summary>
    public T Of<T>() where T : class, new()
    {
        if (memories.TryGetValue(typeof(T), out object memory)) return (T)memory;
        var kept = Memories.TryGetValue(typeof(T).Name, out var json) ? json.Deserialize<T>(SaveFile.Format) : new();
        memories.Add(typeof(T), kept);
        return kept;
    }

    internal void WriteMemories()
    {
        foreach (var (type, memory) in memories) Memories[type.Name] = JsonSerializer.SerializeToElement(memory, type, SaveFile.Format);
    }
}

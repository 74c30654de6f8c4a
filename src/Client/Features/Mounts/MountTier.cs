/*
 * Turns table rows of flying mounts into read-only records and answers what a tier unlocks.
 * MountTier copies its row once, while the Enterable properties compare Tier with the requirement
 * in Config on each read, so Config has to be loaded by then. The levels of a tier are
 * MountTierLevel records in MountTierLevelList, which starts empty and is filled from outside;
 * GetLevel searches it. GetUsableContents gathers the unlock flags under string keys.
 */
namespace Zererizoz.Client;

/// <summary>A tier of flying mounts: what raising it costs, and what it opens.</summary>
public partial class MountTier(WPDMountTier row) : IRecord
{
    public int Tier { get; } = row.tier;
    /// <summary>
    /// Looked up once, at construction, so Config.Dic must hold the key before tiers are built, and
    /// a later change to the dictionary doesn't reach this name.
    /// </summary>
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;

    // --- To the next level within the tier ---

    public int EnchantLevelUpRequiredExp { get; } = row.enchantLevelUpRequiredExp;
    public int EnchantMaterialItemId { get; } = row.enchantMaterialItemId;
    public int EnchantMaterialItemCount { get; } = row.enchantMaterialItemCount;
    public int EnchantExp { get; } = row.enchantExp;
    public int EnchantJackpotExp { get; } = row.enchantJackpotExp;

    // --- To the next tier ---

    public int EvolutionTierUpRequiredExp { get; } = row.evolutionTierUpRequiredExp;
    public int EvolutionMaterialItemId { get; } = row.evolutionMaterialItemId;
    public int EvolutionMaterialItemCount { get; } = row.evolutionMaterialItemCount;
    public int EvolutionExp { get; } = row.evolutionExp;

    public bool FreeFlyEnabled { get; } = row.freeFlyEnabled;
    /// <summary>
    /// GetLevel has nothing to find until this is filled.
    /// </summary>
    public List<MountTierLevel> MountTierLevelList { get; } = [];
    public MountTierLevel GetLevel(int level) => MountTierLevelList.Find(static row => row.Level, level);
    /// <summary>
    /// Makes the tier number the id under which code that knows only IRecord sees this record.
    /// </summary>
    int IRecord.Id => Tier;

    // --- Where it takes its hero ---

    public bool EnterableDararTomb => Tier >= Config.DararTomb.RequiredMountTier;
    /// <summary>
    /// The requirement itself is enough: with 3 required, tier 3 enters and tier 2 doesn't.
    /// </summary>
    public bool EnterableTradeShip => Tier >= Config.TradeShip.RequiredMountTier;
    public bool EnterableFallenCity => Tier >= Config.FallenCity.RequiredMountTier;
    /// <summary>
    /// With no CursedDock in Config the right side is null, and a comparison with null is false, so
    /// the place stays shut instead of throwing. The battlefields below that use ?. behave alike.
    /// </summary>
    public bool EnterableCursedDock => Tier >= Config.CursedDock?.RequiredMountTier;
    public bool EnterableSecretChamber => Tier >= Config.SecretChamber.RequiredMountTier;
    public bool EnterableArena => Tier >= Config.Arena.RequiredMountTier;
    public bool EnterableBossAnnihilation => Tier >= Config.BossAnnihilation.RequiredMountTier;
    public bool EnterableTeamBattleField => Tier >= Config.TeamBattlefield?.RequiredMountTier;
    public bool EnterableGuildBattleField => Tier >= Config.GuildBattlefield?.RequiredMountTier;
    public bool EnterableJobBattleField => Tier >= Config.JobBattlefield?.RequiredMountTier;

    /// <summary>The lowest requirement of the sky dungeons counts. One of 0 gives way to the next one's.</summary>
    public bool EnterableSkyDungeon =>
        Tier >= Config.SkyDungeonList.Aggregate(0, (least, dungeon) => least == 0 ? dungeon.RequiredMountTier : Math.Min(least, dungeon.RequiredMountTier));

    /// <summary>
    /// A new dictionary on each call, in the order written here, with the flags as they are at that
    /// moment. Fly comes straight from the row, not from a comparison of tiers.
    /// </summary>
    public OrderedDictionary<string, bool> GetUsableContents() => new()
    {
        ["DararTomb"] = EnterableDararTomb, ["TradeShip"] = EnterableTradeShip, ["FallenCity"] = EnterableFallenCity, ["Fly"] = FreeFlyEnabled,
        ["CursedDock"] = EnterableCursedDock, ["SecretChamber"] = EnterableSecretChamber, ["Arena"] = EnterableArena,
        ["BossAnnihilation"] = EnterableBossAnnihilation, ["TeamBattleField"] = EnterableTeamBattleField,
        ["GuildBattleField"] = EnterableGuildBattleField, ["SkyDungeon"] = EnterableSkyDungeon,
    };
}

/// <summary>What a mount adds to its hero.</summary>
public partial class MountTierLevel(WPDMountTierLevel row)
{
    public int Tier { get; } = row.tier;
    /// <summary>
    /// The value that MountTier.GetLevel matches.
    /// </summary>
    public int Level { get; } = row.level;
    public int PhysicalOffense { get; } = row.physicalOffense;
    public int MagicalOffense { get; } = row.magicalOffense;
    public int PhysicalDefense { get; } = row.physicalDefense;
    public int MagicalDefense { get; } = row.magicalDefense;
    public int Accuracy { get; } = row.accuracy;
    public int Dodge { get; } = row.dodge;
    public int MaxHP { get; } = row.maxHP;
    public int HpPerHit { get; } = row.hpPerHit;
    public float MoveSpeed { get; } = (float)row.moveSpeed; // in the air
    public int FpConsume { get; } = row.fpConsume; // flight points

    /// <summary>
    /// Gives the bonus for one attribute id, so callers can go through ids without knowing the
    /// properties. An id without a case gives 0, meaning no bonus; MoveSpeed and FpConsume have
    /// none and are read directly. With a dodge of 12 in the row, AttributeId.Dodge gives 12.
    /// </summary>
    public int GetValue(int attrId) => attrId switch
    {
        AttributeId.MaxHp => MaxHP,
        AttributeId.PhysicalOffense => PhysicalOffense,
        AttributeId.MagicalOffense => MagicalOffense,
        AttributeId.PhysicalDefense => PhysicalDefense,
        AttributeId.MagicalDefense => MagicalDefense,
        AttributeId.Accuracy => Accuracy,
        AttributeId.Dodge => Dodge,
        AttributeId.HpPerHit => HpPerHit,
        _ => 0,
    };
}

/*
 * Holds what is needed to draw and describe the winners on the statues. WinnerStatue keeps the
 * common data and turns it into a HeroLook, while the two subclasses copy their own server message
 * and supply the gear from it.
 */
namespace Zererizoz.Client;

/// <summary>A winner whose statue stands in the town.</summary>
public abstract class WinnerStatue
{
    public Guid Id { get; set; }
    public int AccountHeroId { get; set; }
    public string Name { get; set; }
    public int HeroId { get; set; } // the class
    public int Level { get; set; } // through all traditions
    public int BattlePower { get; set; }
    public int CostumeId { get; set; }
    public bool CostumeVisible { get; set; }
    public int MountTier { get; set; }

    /// <summary>
    /// Built anew at each read, so it follows the latest Update. A hidden costume is passed as 0,
    /// though CostumeId keeps its number.
    /// </summary>
    public HeroLook Look => new(HeroId, [.. Gears], CostumeVisible ? CostumeId : 0, MountTier);

    protected abstract IEnumerable<(int Slot, int GearId, int EnchantLevel)> Gears { get; }
}

/// <summary>The winner of the arena.</summary>
public sealed class ArenaStatue : WinnerStatue
{
    public ArenaStatue(PDArenaStatue arenaStatue) => Update(arenaStatue);

    public PDArenaStatueEquippedGear[] EquippedGears { get; set; }

    /// <summary>
    /// Evaluated when Look is read, so EquippedGears must not be null by then; an empty array is
    /// fine.
    /// </summary>
    protected override IEnumerable<(int, int, int)> Gears => EquippedGears.Select(gear => (gear.slotId, gear.gearId, gear.enchantLevel));

    /// <summary>
    /// Overwrites the whole statue in place, so those who hold the object see the new winner. Level
    /// becomes the total of level and tradition, not the message's bare level.
    /// </summary>
    public void Update(PDArenaStatue statue)
    {
        (Id, AccountHeroId, Name, HeroId) = (statue.id, statue.accountHeroId, statue.name, statue.heroId);
        (Level, BattlePower, EquippedGears) = (Levels.Total(statue.level, statue.tradition), statue.battlePower, statue.equippedGears);
        (CostumeId, CostumeVisible, MountTier) = (statue.costumeId, statue.costumeVisible, statue.mountTier);
    }
}

/// <summary>The best hero of the guild that has won the guild battlefield.</summary>
public sealed class GuildBattlefieldStatue : WinnerStatue
{
    public GuildBattlefieldStatue(PDGuildBattlefieldStatue guildBattlefieldStatue) => Update(guildBattlefieldStatue);

    public PDGuildBattlefieldStatueEquippedGear[] EquippedGears { get; set; }

    protected override IEnumerable<(int, int, int)> Gears => EquippedGears.Select(gear => (gear.slotId, gear.gearId, gear.enchantLevel));

    /// <summary>
    /// The message types are unrelated, so the copying is repeated here; a new field must be added
    /// in both Update methods.
    /// </summary>
    public void Update(PDGuildBattlefieldStatue statue)
    {
        (Id, AccountHeroId, Name, HeroId) = (statue.id, statue.accountHeroId, statue.name, statue.heroId);
        (Level, BattlePower, EquippedGears) = (Levels.Total(statue.level, statue.tradition), statue.battlePower, statue.equippedGears);
        (CostumeId, CostumeVisible, MountTier) = (statue.costumeId, statue.costumeVisible, statue.mountTier);
    }
}

namespace Zererizoz.Client;

// The server's base values; totals are computed from them.
public partial class Character
{
    public int Strength { get; set; }
    public int Stamina { get; set; }
    public int Agility { get; set; }
    public int Intelligence { get; set; }
    public int MaxHp { get; set; }
    public int MaxMp { get; set; }
    public int HpRecovery { get; set; }
    public int MpRecovery { get; set; }
    public int PhysicalOffense { get; set; }
    public int MagicalOffense { get; set; }
    public int PhysicalDefense { get; set; }
    public int MagicalDefense { get; set; }
    public int Accuracy { get; set; }
    public int Dodge { get; set; }
    public int Critical { get; set; }
    public int Block { get; set; }
    public float AttackSpeed { get; set; }
    public float MoveSpeed { get; set; }
    public int StatStrength { get; set; }
    public int StatStamina { get; set; }
    public int StatAgility { get; set; }
    public int StatIntelligence { get; set; }
    public int StatPoint { get; set; }
    public bool StatAutoDistribution { get; set; }

    // --- With what the gear and elixirs add ---

    PrimaryStats ofGear;

    public int EquipmentStrength => ofGear.Strength;
    public int EquipmentAgility => ofGear.Agility;
    public int EquipmentIntelligence => ofGear.Intelligence;
    public int EquipmentStamina => ofGear.Stamina;
    public int CharacterStrength => (OfHero + ofGear).Strength;
    public int CharacterAgility => (OfHero + ofGear).Agility;
    public int CharacterIntelligence => (OfHero + ofGear).Intelligence;
    public int CharacterStamina => (OfHero + ofGear).Stamina;

    /// <summary>Without gear.</summary>
    PrimaryStats OfHero => new(
        Elixir(0) + Strength + StatStrength, Elixir(1) + Agility + StatAgility,
        Elixir(2) + Intelligence + StatIntelligence, Elixir(3) + Stamina + StatStamina);

    int Elixir(int place) => ElixirList[place] is { IsLive: true } elixir ? (int)elixir.Value : 0;

    /// <summary>Adds up the base stats of the gear. To be called after every change of what the hero wears.</summary>
    public void UpdateCharacterStat(List<EquippedHeroGear> gears) => ofGear = SumOf(gears, withoutSlot: -1);

    /// <summary>Gear that asks for more than the hero has may still count thanks to the stats of other gear.</summary>
    PrimaryStats SumOf(List<EquippedHeroGear> gears, int withoutSlot)
    {
        var (bare, sum) = (OfHero, default(PrimaryStats));
        foreach (var worn in gears) worn.bChecked = false;
        for (bool goesOn = true; goesOn;)
        {
            goesOn = false;
            foreach (var worn in gears)
            {
                if (worn.bChecked || worn.SlotId < 0 || worn.SlotId == withoutSlot || !(bare + sum).Suffice(worn.HeroGear)) continue;
                goesOn = worn.bChecked = true;
                sum += new PrimaryStats(worn.HeroGear.TotalStrength, worn.HeroGear.TotalAgility, worn.HeroGear.TotalIntelligence, worn.HeroGear.TotalStamina);
            }
        }
        return sum;
    }
}

/// <summary>The four stats that gear may ask for.</summary>
readonly record struct PrimaryStats(int Strength, int Agility, int Intelligence, int Stamina)
{
    public static PrimaryStats operator +(PrimaryStats a, PrimaryStats b) =>
        new(a.Strength + b.Strength, a.Agility + b.Agility, a.Intelligence + b.Intelligence, a.Stamina + b.Stamina);

    public bool Suffice(HeroGear gear) =>
        gear.RequiredStrength <= Strength && gear.RequiredAgility <= Agility && gear.RequiredIntelligence <= Intelligence && gear.RequiredStamina <= Stamina;
}

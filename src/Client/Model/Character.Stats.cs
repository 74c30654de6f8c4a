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

    public int EquipmentStrength { get; private set; }
    public int EquipmentAgility { get; private set; }
    public int EquipmentIntelligence { get; private set; }
    public int EquipmentStamina { get; private set; }
    public int CharacterStrength => StrengthWithoutGear + EquipmentStrength;
    public int CharacterAgility => AgilityWithoutGear + EquipmentAgility;
    public int CharacterIntelligence => IntelligenceWithoutGear + EquipmentIntelligence;
    public int CharacterStamina => StaminaWithoutGear + EquipmentStamina;

    int StrengthWithoutGear => Elixir(0) + Strength + StatStrength;
    int AgilityWithoutGear => Elixir(1) + Agility + StatAgility;
    int IntelligenceWithoutGear => Elixir(2) + Intelligence + StatIntelligence;
    int StaminaWithoutGear => Elixir(3) + Stamina + StatStamina;

    int Elixir(int place) => ElixirList[place] is { IsLive: true } elixir ? (int)elixir.Value : 0;

    /// <summary>Adds up the base stats of the gear. To be called after every change of what the hero wears.</summary>
    public void UpdateCharacterStat(List<EquippedHeroGear> gears) => CountGear(gears, withoutSlot: -1);

    /// <summary>Gear that asks for more than the hero has may still count thanks to the stats of other gear.</summary>
    void CountGear(List<EquippedHeroGear> gears, int withoutSlot)
    {
        (EquipmentStrength, EquipmentAgility, EquipmentIntelligence, EquipmentStamina) = (0, 0, 0, 0);
        foreach (var worn in gears) worn.bChecked = false;
        for (bool goesOn = true; goesOn;)
        {
            goesOn = false;
            foreach (var worn in gears)
            {
                if (worn.bChecked || worn.SlotId < 0 || worn.SlotId == withoutSlot || !HasStatsFor(worn.HeroGear)) continue;
                goesOn = worn.bChecked = true;
                EquipmentStrength += worn.HeroGear.TotalStrength;
                EquipmentAgility += worn.HeroGear.TotalAgility;
                EquipmentIntelligence += worn.HeroGear.TotalIntelligence;
                EquipmentStamina += worn.HeroGear.TotalStamina;
            }
        }
    }
}

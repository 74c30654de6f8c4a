namespace Zererizoz.Client;

/// <summary>A pet that a hero owns. Its options were rolled for it alone; the rest comes from its kind and level.</summary>
public partial class HeroPet
{
    public int AccountHeroId { get; set; }
    public string AccountHeroPetId { get; set; } = "";
    public int PetId { get; set; }
    public int Level { get; set; }
    public bool Owned { get; set; }

    // --- Options; the amplifying ones are of 10000 ---

    public int OptDodge { get; set; }
    public int OptDamageReflex { get; set; }
    public int OptCritical { get; set; }
    public int OptHpAmp { get; set; }
    public int OptHpPerHit { get; set; }
    public int OptAddDamage { get; set; }
    public int OptDamageReduction { get; set; }
    public int OptMaxHp { get; set; }
    public int OptAccuracy { get; set; }
    public int OptPhysicalOffenseAmp { get; set; }
    public int OptMagicalOffenseAmp { get; set; }
    public int OptPhysicalDefenseAmp { get; set; }
    public int OptMagicalDefenseAmp { get; set; }

    public HeroPet() { }

    public HeroPet(
        int accountHeroId, string accountHeroPetId, int petId, int level, bool owned, int optDodge, int optDamageReflex, int optHpAmp,
        int optHpPerHit, int optAddDamage, int optDamageReduction, int optMaxHp, int optAccuracy, int optPhysicalOffenseAmp,
        int optMagicalOffenseAmp, int optPhysicalDefenseAmp, int optMagicalDefenseAmp)
    {
        (AccountHeroId, AccountHeroPetId, PetId, Level, Owned) = (accountHeroId, accountHeroPetId, petId, level, owned);
        (OptDodge, OptDamageReflex, OptHpAmp, OptHpPerHit) = (optDodge, optDamageReflex, optHpAmp, optHpPerHit);
        (OptAddDamage, OptDamageReduction, OptMaxHp, OptAccuracy) = (optAddDamage, optDamageReduction, optMaxHp, optAccuracy);
        (OptPhysicalOffenseAmp, OptMagicalOffenseAmp) = (optPhysicalOffenseAmp, optMagicalOffenseAmp);
        (OptPhysicalDefenseAmp, OptMagicalDefenseAmp) = (optPhysicalDefenseAmp, optMagicalDefenseAmp);
    }

    public HeroPet(PDAccountHeroPetEx pet)
    {
        AccountHeroPetId = pet.accountHeroPetId.ToString();
        PetId = pet.petId;
        Level = pet.level;
        Owned = pet.owned;
        OptDodge = pet.optDodge;
        OptDamageReflex = pet.optDamageReflection;
        OptHpAmp = pet.optHPAmp;
        OptHpPerHit = pet.optHpPerHit;
        OptAddDamage = pet.optAddDamage;
        OptDamageReduction = pet.optDamageReduction;
        OptMaxHp = pet.optMaxHP;
        OptAccuracy = pet.optAccuracy;
        OptPhysicalOffenseAmp = pet.optPhysicalOffenseAmp;
        OptMagicalOffenseAmp = pet.optMagicalOffenseAmp;
        OptPhysicalDefenseAmp = pet.optPhysicalDefenseAmp;
        OptMagicalDefenseAmp = pet.optMagicalDefenseAmp;
    }

    /// <summary>A preview of a ready-made pet. It doesn't say which kind it is: set <see cref="PetId"/>.</summary>
    public HeroPet(PetInstance pet)
    {
        Level = pet.Level;
        foreach (var attr in pet.PetInstanceAttrList) SetOption(attr.AttrId, (int)attr.Value);
    }

    void SetOption(int attrId, int value)
    {
        switch (attrId)
        {
            case 5: OptMaxHp = value; break;
            case 11: OptAccuracy = value; break;
            case 12: OptDodge = value; break;
            case 13: OptCritical = value; break;
            case 17: OptPhysicalOffenseAmp = value; break;
            case 18: OptMagicalOffenseAmp = value; break;
            case 19: OptHpAmp = value; break;
            case 23: OptHpPerHit = value; break;
            case 25: OptAddDamage = value; break;
            case 26: OptDamageReduction = value; break;
            case 27: OptDamageReflex = value; break;
            case 29: OptPhysicalDefenseAmp = value; break;
            case 30: OptMagicalDefenseAmp = value; break;
        }
    }

    // --- From its kind and level ---

    public Pet Pet => Config.PetList.Find(PetId);
    public PetLevel PetLevel => Pet?.PetLevelList.Find(static level => level.Level, Level);
    public bool IsEquippable => Hero.TotalLevel >= Pet.RequiredHeroLevel;
    public int PhysicalOffense => PetLevel?.PhysicalOffense ?? 0;
    public int MagicalOffense => PetLevel?.MagicalOffense ?? 0;
    public int PhysicalDefense => PetLevel?.PhysicalDefense ?? 0;
    public int MagicalDefense => PetLevel?.MagicalDefense ?? 0;
    public int Accuracy => PetLevel?.Accuracy ?? 0;
    public int MaxHp => PetLevel?.MaxHp ?? 0;
    public int Dodge => PetLevel?.Dodge ?? 0;
    public int AddDamage => PetLevel?.AddDamage ?? 0;
    public int HpPerHit => PetLevel?.HpPerHit ?? 0;
    public int HpAmp => PetLevel?.HpAmp ?? 0;
    public float MoveSpeed => PetLevel?.MoveSpeed ?? 0;

    // --- What it adds to its hero ---

    public int TotalMaxHp => MaxHp + OptMaxHp;
    public float TotalHpAmp => HpAmp + OptHpAmp;
    public int TotalAccuracy => Accuracy + OptAccuracy;
    public int TotalDodge => Dodge + OptDodge;
    public int TotalHpPerHit => HpPerHit + OptHpPerHit;
    public int TotalAddDamage => AddDamage + OptAddDamage;

    public int BattlePower
    {
        get
        {
            return Whole(Weight(5) * TotalMaxHp * (TotalHpAmp / 10000 + 1))
                + Whole(Weight(11) * TotalAccuracy)
                + Whole(Weight(12) * TotalDodge)
                + Whole(Weight(8) * MagicalOffense * Amplified(OptMagicalOffenseAmp))
                + Whole(Weight(7) * PhysicalOffense * Amplified(OptPhysicalOffenseAmp))
                + Whole(Weight(9) * PhysicalDefense * Amplified(OptPhysicalDefenseAmp))
                + Whole(Weight(10) * MagicalDefense * Amplified(OptMagicalDefenseAmp))
                + Whole(Weight(23) * TotalHpPerHit)
                + Whole(Weight(25) * TotalAddDamage)
                + Whole(OptDamageReduction * Weight(26))
                + Whole(OptDamageReflex * Weight(27));

            static float Weight(int attrId) => Config.GetAttrWeightingFactor(attrId);
            static float Amplified(int amp) => amp / 10000f + 1;
            static int Whole(float value) => (int)MathF.Floor(value);
        }
    }
}

/// <summary>A pet at a hero's side.</summary>
public partial class EquippedPet(int slotId, HeroPet heroPet)
{
    public int SlotId { get; set; } = slotId;
    public HeroPet HeroPet { get; set; } = heroPet;
}

/// <summary>A pet in the pet inventory, or in the warehouse of pets that were picked.</summary>
public partial class PetInventorySlot(int slotNo, HeroPet heroPet)
{
    public int SlotNo { get; set; } = slotNo;
    public HeroPet HeroPet { get; set; } = heroPet;
}

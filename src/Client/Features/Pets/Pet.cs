namespace Zererizoz.Client;

/// <summary>A kind of pet.</summary>
public partial class Pet(WPDPet row) : IRecord
{
    public int PetId { get; } = row.petId;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public int PhaseId { get; } = row.phaseId;
    public int Grade => PhaseId + 1;
    public int HeroId { get; } = row.heroId;
    public int RequiredHeroLevel { get; } = row.requiredHeroLevel; // total level
    public bool Ridable { get; } = row.ridable;
    public float ViewScale { get; } = (float)row.viewScale; // in windows
    public float AdvanceViewScale { get; } = (float)row.advanceViewScale; // in the world, beside heroes of an advanced class
    public bool IsTransform { get; } = row.isTransform; // its rider isn't seen

    /// <summary>Null if the phase has no row of its own.</summary>
    public PetPhase PetPhase { get; } = Config.PetPhaseList.Find(row.phaseId);

    public List<PetLevel> PetLevelList { get; } = []; // from level 1 upward
    public string TypeName => Say(Ridable ? "A31_TXT_072" : "A31_TXT_071");
    int IRecord.Id => PetId;
}

public partial class PetPhase(WPDPetPhase row) : IRecord
{
    public int PhaseId { get; } = row.phaseId;
    int IRecord.Id => PhaseId;
}

/// <summary>What a kind of pet has at a level, and what the level costs.</summary>
public partial class PetLevel(WPDPetLevel row)
{
    public int PetId { get; } = row.petId;
    public int Level { get; } = row.level;
    public int RequiredHeart { get; } = row.requiredHeart; // to the next level
    public int PhysicalOffense { get; } = row.physicalOffense;
    public int MagicalOffense { get; } = row.magicalOffense;
    public int PhysicalDefense { get; } = row.physicalDefense;
    public int MagicalDefense { get; } = row.magicalDefense;
    public int Accuracy { get; } = row.accuracy;
    public int MaxHp { get; } = row.maxHp;
    public float MoveSpeed { get; } = (float)row.moveSpeed;
    public int Dodge { get; } = row.dodge;
    public int AddDamage { get; } = row.addDamage;
    public int HpPerHit { get; } = row.hpPerHit;
    public int HpAmp { get; } = row.hpAmp; // of 10000
    public int DisassembleHeart { get; } = row.disassembleHeart; // what dismantling gives
    public int QualityDisassembleUnOwnDia { get; } = row.qualityDisassembleUnOwnDia; // what dismantling for diamonds costs,
    public int QualityDisassembleHeart { get; } = row.qualityDisassembleHeart; // and gives

    /// <summary>The battle power of a pet whose options are all at their lowest or highest.</summary>
    public int MinBattlePower => GetBattlePower(bestOptions: false);
    public int MaxBattlePower => GetBattlePower(bestOptions: true);

    /// <summary>An end of the range in which an option is rolled; it is the same at all levels.</summary>
    public float GetAttrMinMaxValue(int attrId, bool max)
    {
        var range = Config.PetOptionAttrList.Find(option => option.PetId == PetId && option.AttrId == attrId);
        return (float)((max ? range?.MaxValue : range?.MinValue) ?? 0);
    }

    int GetBattlePower(bool bestOptions)
    {
        return Whole(Weight(5) * ((MaxHp + Option(5)) * ((HpAmp + Option(19)) / 10000 + 1)))
            + Whole((Accuracy + Option(11)) * Weight(11))
            + Whole((Dodge + Option(12)) * Weight(12))
            + Whole(Weight(8) * (MagicalOffense * (Option(18) / 10000 + 1)))
            + Whole(Weight(7) * (PhysicalOffense * (Option(17) / 10000 + 1)))
            + Whole(Weight(9) * (PhysicalDefense * (Option(29) / 10000 + 1)))
            + Whole(Weight(10) * (MagicalDefense * (Option(30) / 10000 + 1)))
            + Whole((HpPerHit + Option(23)) * Weight(23))
            + Whole((AddDamage + Option(25)) * Weight(25))
            + Whole(Option(26) * Weight(26))
            + Whole(Option(27) * Weight(27));

        float Option(int attrId) => GetAttrMinMaxValue(attrId, bestOptions);
        static float Weight(int attrId) => Config.GetAttrWeightingFactor(attrId);
        static int Whole(float value) => (int)MathF.Floor(value);
    }
}

/// <summary>The range in which an option of a kind of pet is rolled.</summary>
public partial class PetOptionAttr(WPDPetOptionAttr row)
{
    public int PetId { get; } = row.petId;
    public int AttrId { get; } = row.attrId;
    public double MinValue { get; } = row.minValue;
    public double MaxValue { get; } = row.maxValue;
}

/// <summary>What opening a slot for one more pet costs.</summary>
public partial class PetEquippedSlotExtendRecipe(WPDPetEquippedSlotExtendRecipe row) : IRecord
{
    public int SlotId { get; } = row.slotId;
    public int UnOwnDia { get; } = row.unOwnDia;
    int IRecord.Id => SlotId;
}

using static Zererizoz.Protocol.GearValue;

namespace Zererizoz.Client;

// What the server rolled for this very piece, by kind of value and by attribute. Attributes that amplify are of 10000.
public partial class HeroGear
{
    /// <summary>The attributes that each kind of value can have, in the order in which the records of gear list them.</summary>
    static readonly int[][] attributesOf =
    [
        [],
        [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 29, 30, 19],
        [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 29, 30, 19, 20, 21, 22, 23, 24, 25, 26, 27, 28],
        [1, 2, 3, 4, 13],
        [5, 7, 8, 9, 10, 11, 12, 17, 18, 29, 30, 19, 23, 25, 26, 27],
        [5, 11, 12, 14, 23, 25, 26, 27],
    ];

    readonly double[,] values = new double[6, 32]; // exact for whole numbers and for the speeds alike

    int this[int kind, int attrId]
    {
        get => (int)values[kind, attrId];
        set => values[kind, attrId] = value;
    }

    static bool Exists(int kind, int attrId) => kind is >= Base and <= Gem && attributesOf[kind].Contains(attrId);

    void SetValues(int kind, params ReadOnlySpan<double> inRecordOrder)
    {
        for (int i = 0; i < inRecordOrder.Length; i++) values[kind, attributesOf[kind][i]] = inRecordOrder[i];
    }

    /// <returns>a base value or an option as it was rolled; 0 for the other kinds.</returns>
    public float GetOption(int attrId, int kind) => kind is Base or Option && Exists(kind, attrId) ? (float)values[kind, attrId] : 0;

    /// <returns>a base value with what the level adds.</returns>
    public float GetBaseValue(int attrId) => attrId is AttributeId.AttackSpeed or AttributeId.MoveSpeed ? EffectiveSpeed(attrId) : Effective(attrId);

    public int GetBlessing(int attrId) => this[Blessing, attrId];
    public int GetUltimateOption(int attrId) => Exists(Ultimate, attrId) ? this[Ultimate, attrId] : 0;
    public int GetGemOption(int attrId) => Exists(Gem, attrId) ? this[Gem, attrId] : 0;

    /// <summary>Drops the fraction. Values that this kind can't have are passed over.</summary>
    public void SetOption(int attrId, int kind, float value)
    {
        if (Exists(kind, attrId)) this[kind, attrId] = (int)value;
    }

    // --- Base values: set as rolled, read with what the level adds ---

    public int Strength { get => Effective(1); set => this[Base, 1] = value; }
    public int Agility { get => Effective(2); set => this[Base, 2] = value; }
    public int Intelligence { get => Effective(3); set => this[Base, 3] = value; }
    public int Stamina { get => Effective(4); set => this[Base, 4] = value; }
    public int MaxHp { get => Effective(5); set => this[Base, 5] = value; }
    public int MaxMp { get => Effective(6); set => this[Base, 6] = value; }
    public int PhysicalOffense { get => Effective(7); set => this[Base, 7] = value; }
    public int MagicalOffense { get => Effective(8); set => this[Base, 8] = value; }
    public int PhysicalDefense { get => Effective(9); set => this[Base, 9] = value; }
    public int MagicalDefense { get => Effective(10); set => this[Base, 10] = value; }
    public int Accuracy { get => Effective(11); set => this[Base, 11] = value; }
    public int Dodge { get => Effective(12); set => this[Base, 12] = value; }
    public int Critical { get => Effective(13); set => this[Base, 13] = value; }
    public int Block { get => Effective(14); set => this[Base, 14] = value; }
    public float AttackSpeed { get => EffectiveSpeed(15); set => values[Base, 15] = value; }
    public float MoveSpeed { get => EffectiveSpeed(16); set => values[Base, 16] = value; }
    public int PhysicalOffenseAmp { get => Effective(17); set => this[Base, 17] = value; }
    public int MagicalOffenseAmp { get => Effective(18); set => this[Base, 18] = value; }
    public int HpAmp { get => Effective(19); set => this[Base, 19] = value; }
    public int PhysicalDefenseAmp { get => Effective(29); set => this[Base, 29] = value; }
    public int MagicalDefenseAmp { get => Effective(30); set => this[Base, 30] = value; }

    // --- Options ---

    public int OptStrength { get => this[Option, 1]; set => this[Option, 1] = value; }
    public int OptAgility { get => this[Option, 2]; set => this[Option, 2] = value; }
    public int OptIntelligence { get => this[Option, 3]; set => this[Option, 3] = value; }
    public int OptStamina { get => this[Option, 4]; set => this[Option, 4] = value; }
    public int OptMaxHp { get => this[Option, 5]; set => this[Option, 5] = value; }
    public int OptMaxMp { get => this[Option, 6]; set => this[Option, 6] = value; }
    public int OptPhysicalOffense { get => this[Option, 7]; set => this[Option, 7] = value; }
    public int OptMagicalOffense { get => this[Option, 8]; set => this[Option, 8] = value; }
    public int OptPhysicalDefense { get => this[Option, 9]; set => this[Option, 9] = value; }
    public int OptMagicalDefense { get => this[Option, 10]; set => this[Option, 10] = value; }
    public int OptAccuracy { get => this[Option, 11]; set => this[Option, 11] = value; }
    public int OptDodge { get => this[Option, 12]; set => this[Option, 12] = value; }
    public int OptCritical { get => this[Option, 13]; set => this[Option, 13] = value; }
    public int OptBlock { get => this[Option, 14]; set => this[Option, 14] = value; }
    public float OptAttackSpeed { get => (float)values[Option, 15]; set => values[Option, 15] = value; }
    public float OptMoveSpeed { get => (float)values[Option, 16]; set => values[Option, 16] = value; }
    public int OptPhysicalOffenseAmp { get => this[Option, 17]; set => this[Option, 17] = value; }
    public int OptMagicalOffenseAmp { get => this[Option, 18]; set => this[Option, 18] = value; }
    public int OptHpAmp { get => this[Option, 19]; set => this[Option, 19] = value; }
    public int OptMpAmp { get => this[Option, 20]; set => this[Option, 20] = value; }
    public int OptHpPerSecond { get => this[Option, 21]; set => this[Option, 21] = value; }
    public int OptMpPerSecond { get => this[Option, 22]; set => this[Option, 22] = value; }
    public int OptHpPerHit { get => this[Option, 23]; set => this[Option, 23] = value; }
    public int OptMpPerHit { get => this[Option, 24]; set => this[Option, 24] = value; }
    public int OptAddDamage { get => this[Option, 25]; set => this[Option, 25] = value; }
    public int OptDamageReduction { get => this[Option, 26]; set => this[Option, 26] = value; }
    public int OptDamageReflex { get => this[Option, 27]; set => this[Option, 27] = value; }
    public int OptAllStat { get => this[Option, 28]; set => this[Option, 28] = value; }
    public int OptPhysicalDefenseAmp { get => this[Option, 29]; set => this[Option, 29] = value; }
    public int OptMagicalDefenseAmp { get => this[Option, 30]; set => this[Option, 30] = value; }

    // --- Blessing ---

    public int BlessStrength { get => this[Blessing, 1]; set => this[Blessing, 1] = value; }
    public int BlessAgility { get => this[Blessing, 2]; set => this[Blessing, 2] = value; }
    public int BlessIntelligence { get => this[Blessing, 3]; set => this[Blessing, 3] = value; }
    public int BlessStamina { get => this[Blessing, 4]; set => this[Blessing, 4] = value; }
    public int BlessCritical { get => this[Blessing, 13]; set => this[Blessing, 13] = value; }

    // --- Ultimate values ---

    public int UltimateMaxHp { get => this[Ultimate, 5]; set => this[Ultimate, 5] = value; }
    public int UltimatePhysicalOffence { get => this[Ultimate, 7]; set => this[Ultimate, 7] = value; }
    public int UltimateMagicalOffence { get => this[Ultimate, 8]; set => this[Ultimate, 8] = value; }
    public int UltimatePhysicalDefense { get => this[Ultimate, 9]; set => this[Ultimate, 9] = value; }
    public int UltimateMagicalDefense { get => this[Ultimate, 10]; set => this[Ultimate, 10] = value; }
    public int UltimateAccuracy { get => this[Ultimate, 11]; set => this[Ultimate, 11] = value; }
    public int UltimateDodge { get => this[Ultimate, 12]; set => this[Ultimate, 12] = value; }
    public int UltimatePhysicalOffenceAmp { get => this[Ultimate, 17]; set => this[Ultimate, 17] = value; }
    public int UltimateMagicalOffenceAmp { get => this[Ultimate, 18]; set => this[Ultimate, 18] = value; }
    public int UltimateHpAmp { get => this[Ultimate, 19]; set => this[Ultimate, 19] = value; }
    public int UltimateHpPerHit { get => this[Ultimate, 23]; set => this[Ultimate, 23] = value; }
    public int UltimateAddDamage { get => this[Ultimate, 25]; set => this[Ultimate, 25] = value; }
    public int UltimateDamageReduction { get => this[Ultimate, 26]; set => this[Ultimate, 26] = value; }
    public int UltimateDamageReflex { get => this[Ultimate, 27]; set => this[Ultimate, 27] = value; }
    public int UltimatePhysicalDefenseAmp { get => this[Ultimate, 29]; set => this[Ultimate, 29] = value; }
    public int UltimateMagicalDefenseAmp { get => this[Ultimate, 30]; set => this[Ultimate, 30] = value; }

    // --- Gems ---

    public int GemMaxHp { get => this[Gem, 5]; set => this[Gem, 5] = value; }
    public int GemAccuracy { get => this[Gem, 11]; set => this[Gem, 11] = value; }
    public int GemDodge { get => this[Gem, 12]; set => this[Gem, 12] = value; }
    public int GemBlock { get => this[Gem, 14]; set => this[Gem, 14] = value; }
    public int GemHpPerHit { get => this[Gem, 23]; set => this[Gem, 23] = value; }
    public int GemAddDamage { get => this[Gem, 25]; set => this[Gem, 25] = value; }
    public int GemDamageReduction { get => this[Gem, 26]; set => this[Gem, 26] = value; }
    public int GemDamageReflex { get => this[Gem, 27]; set => this[Gem, 27] = value; }
}

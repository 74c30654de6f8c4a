namespace Zererizoz.Protocol;

/// <summary>What the numbers of attributes stand for, in records and messages alike.</summary>
public static class AttributeId
{
    public const int
        Strength = 1, Agility = 2, Intelligence = 3, Stamina = 4, MaxHp = 5, MaxMp = 6, PhysicalOffense = 7, MagicalOffense = 8,
        PhysicalDefense = 9, MagicalDefense = 10, Accuracy = 11, Dodge = 12, Critical = 13, Block = 14, AttackSpeed = 15, MoveSpeed = 16,
        PhysicalOffenseAmp = 17, MagicalOffenseAmp = 18, HpAmp = 19, MpAmp = 20, HpPerSecond = 21, MpPerSecond = 22, HpPerHit = 23,
        MpPerHit = 24, AddDamage = 25, DamageReduction = 26, DamageReflex = 27, AllStat = 28, PhysicalDefenseAmp = 29,
        MagicalDefenseAmp = 30, FpConsume = 31;

    /// <summary>Whether an attribute is a part by which another one grows.</summary>
    public static bool IsAmplifier(int attrId) => attrId is (>= PhysicalOffenseAmp and <= MpAmp) or PhysicalDefenseAmp or MagicalDefenseAmp;
}

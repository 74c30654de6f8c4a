namespace Zererizoz.Client;

/// <summary>What a class has at a level of a tradition.</summary>
public partial class CharacterLevel(WPDHeroLevel row, WPDTradition tradition)
{
    public int CharacterId { get; } = row.heroId;
    public int Trandition { get; } = row.tradition;
    public int Level { get; } = row.level; // within the tradition
    public long RequiredLevelUpExp { get; } = row.requiredLevelUpExp;
    public int MaxHp { get; } = row.maxHp;
    public int MaxMp { get; } = row.maxMp;
    public int HpRecovery { get; } = row.hpRecovery;
    public int MpRecovery { get; } = row.mpRecovery;
    public int PhysicalOffense { get; } = row.physicalOffense;
    public int MagicalOffense { get; } = row.magicalOffense;
    public int PhysicalDefense { get; } = row.physicalDefense;
    public int MagicalDefense { get; } = row.magicalDefense;
    public int Accuracy { get; } = row.accuracy;
    public int Dodge { get; } = row.dodge;
    public int Critical { get; } = row.critical;
    public int Block { get; } = row.block;
    public float AttackSpeed { get; } = (float)row.attackSpeed;
    public float MoveSpeed { get; } = (float)row.moveSpeed;
    public int RecommendBattlePower { get; } = row.recommendBattlePower;

    // --- Of the whole tradition ---

    public int StatPoint { get; } = tradition?.statPoint ?? 0;
    public int RequiredGold { get; } = tradition?.requiredGold ?? 0;
    public int RequiredMagicPowder { get; } = tradition?.requiredMagicPowder ?? 0;
}

/// <summary>How much one point of a base stat adds to an attribute, by class.</summary>
public partial class StatWeightingFactor(WPDStatWeightingFactor row)
{
    public int StatId { get; } = row.statId;
    public int HeroId { get; } = row.heroId;
    public int AttrId { get; } = row.attrId;
    public int Value { get; } = (int)row.value;
}

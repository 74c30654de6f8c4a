using static Zererizoz.Protocol.GearValue;

namespace Zererizoz.Client;

// What the piece gives to its hero. Everything is computed when it is asked for.
public partial class HeroGear
{
    /// <summary>The attributes that count for the battle point, in the order in which they are added up.</summary>
    static readonly int[] battleAttributes =
    [
        AttributeId.MaxHp, AttributeId.PhysicalOffense, AttributeId.MagicalOffense, AttributeId.PhysicalDefense, AttributeId.MagicalDefense,
        AttributeId.Accuracy, AttributeId.Dodge, AttributeId.Critical, AttributeId.Block, AttributeId.HpPerHit, AttributeId.AddDamage,
        AttributeId.DamageReduction, AttributeId.DamageReflex,
    ];

    // --- What levels, runes and sockets add to an attribute ---

    public float GetEnchantLevelAttrValue(int attrId) => GetEnchantLevelAttrValue(attrId, EnchantLevel);

    public float GetEnchantLevelAttrValue(int attrId, int enchantLevel) =>
        Config.GearEnchantLevelAttrList
            .Find(static row => (row.GearId, row.AttrId, row.EnchantLevel), (GearId, attrId, enchantLevel))?.Value ?? 0;

    public float GetDefaultAttrAwakeAddValue(int attrId)
    {
        var level = Config.UltimateAwakeLevelList.Find(static row => (row.GearId, row.AwakeLevel), (GearId, AwakeningLevel));
        return level == null ? 0 : GetOption(attrId, Base) * level.WeightingFactor / 10000;
    }

    public float GetGearAttrEnchantLevelAttr(int attrId) => GetGearAttrEnchantLevelAttr(attrId, AttrEnchantLevel);

    public float GetGearAttrEnchantLevelAttr(int attrId, int attrEnchantLevel)
    {
        if (attrEnchantLevel == 0 || Gear == null) return 0;
        foreach (var row in Gear.GearAttrEnchantLevelAttrList)
            if (row.AttrId == attrId && row.AttrEnchantLevel == attrEnchantLevel) return row.Value;
        return 0;
    }

    public List<GearAttrEnchantLevelAttr> GetGearAttrEnchantLevelAttrList() =>
        Gear?.GetGearAttrEnchantLevelAttrList(AttrEnchantLevel) ?? [];

    /// <summary>A second rune for the same attribute doesn't count.</summary>
    public float GetRuneEnchantValue(int attrId)
    {
        foreach (var rune in HeroGearRuneList)
            if (rune.AttrId == attrId) return rune.Value;
        return 0;
    }

    public int GetSocketAttrValue(int attrId)
    {
        int sum = 0;
        foreach (var socket in HeroGearSocketList)
            if (socket.Item?.RuAttrId == attrId) sum += socket.Item.RuAttrValue;
        return sum;
    }

    // --- Base values with what the enchant or awakening level adds ---

    float LevelValue(int attrId) => IsUltimate ? GetDefaultAttrAwakeAddValue(attrId) : GetEnchantLevelAttrValue(attrId);

    int Effective(int attrId)
    {
        int rolled = this[Base, attrId];
        if (rolled < 1) return 0;
        int value = rolled + (int)LevelValue(attrId);
        bool growsWithUse = attrId is AttributeId.PhysicalOffense or AttributeId.MagicalOffense && EquippedSlotId == (int)EnGearSlot.Weapon;
        return growsWithUse ? (int)(value * Gear.GetOffenseFactor(Grade, SkillDegree)) : value;
    }

    float EffectiveSpeed(int attrId)
    {
        float rolled = (float)values[Base, attrId];
        return rolled <= 0 ? 0 : rolled + (int)LevelValue(attrId);
    }

    // --- Totals ---

    public int TotalStrength => TotalStat(AttributeId.Strength);
    public int TotalAgility => TotalStat(AttributeId.Agility);
    public int TotalIntelligence => TotalStat(AttributeId.Intelligence);
    public int TotalStamina => TotalStat(AttributeId.Stamina);
    public float TotalMaxHp => GetTotal(AttributeId.MaxHp);
    public float TotalMaxMp => MaxMp + OptMaxMp + GetSocketAttrValue(AttributeId.MaxMp);
    public float TotalPhysicalOffense => GetTotal(AttributeId.PhysicalOffense);
    public float TotalMagicalOffense => GetTotal(AttributeId.MagicalOffense);
    public float TotalPhysicalDefense => GetTotal(AttributeId.PhysicalDefense);
    public float TotalMagicalDefense => GetTotal(AttributeId.MagicalDefense);
    public float TotalAccuracy => GetTotal(AttributeId.Accuracy);
    public float TotalDodge => GetTotal(AttributeId.Dodge);
    public float TotalCritical => Critical + OptCritical + BlessCritical;
    public float TotalBlock => GetGearAttrEnchantLevelAttr(AttributeId.Block) + (Block + OptBlock) + GemBlock;
    public float TotalAttackSpeed => AttackSpeed + OptAttackSpeed;
    public float TotalMoveSpeed => MoveSpeed + OptMoveSpeed;
    public float TotalHpAmp => GetTotal(AttributeId.HpAmp);
    public float TotalPhysicalOffenseAmp => GetTotal(AttributeId.PhysicalOffenseAmp);
    public float TotalMagicalOffenseAmp => GetTotal(AttributeId.MagicalOffenseAmp);
    public int TotalHpPerHit => TotalWithRune(AttributeId.HpPerHit) + GetSocketAttrValue(AttributeId.HpPerHit);
    public int TotalMpPerHit => OptMpPerHit + GetSocketAttrValue(AttributeId.MpPerHit);
    public int TotalAddDamage => TotalWithRune(AttributeId.AddDamage);
    public int TotalDamageReduction => TotalWithRune(AttributeId.DamageReduction);
    public int TotalOptDamageReflex => OptDamageReflex + UltimateDamageReflex + GemDamageReflex;

    /// <summary>The total of an attribute that heroes have totals of. The amplifying ones are fractions here: 0.1 for ten per cent.</summary>
    public float GetTotal(int attrId) => attrId switch
    {
        AttributeId.MaxHp => TotalWithStat(attrId, AttributeId.Stamina),
        AttributeId.PhysicalOffense or AttributeId.PhysicalDefense => TotalWithStat(attrId, AttributeId.Strength),
        AttributeId.MagicalOffense or AttributeId.MagicalDefense => TotalWithStat(attrId, AttributeId.Intelligence),
        AttributeId.Accuracy or AttributeId.Dodge => TotalWithStat(attrId, AttributeId.Agility),
        AttributeId.Critical => TotalCritical,
        AttributeId.Block => TotalBlock,
        AttributeId.AttackSpeed => TotalAttackSpeed,
        AttributeId.MoveSpeed => TotalMoveSpeed,
        AttributeId.HpPerHit => TotalHpPerHit,
        AttributeId.AddDamage => TotalAddDamage,
        AttributeId.DamageReduction => TotalDamageReduction,
        AttributeId.DamageReflex => TotalOptDamageReflex,
        AttributeId.HpAmp or AttributeId.PhysicalOffenseAmp or AttributeId.MagicalOffenseAmp or AttributeId.PhysicalDefenseAmp
            or AttributeId.MagicalDefenseAmp => TotalAmplification(attrId),
        _ => 0,
    };

    /// <returns>how much more of an attribute it gives than another piece. The amplifying ones are of 10000 here.</returns>
    public float GetDifference(int attrId, HeroGear other) => RawTotal(attrId) - other.RawTotal(attrId);

    float RawTotal(int attrId) => attrId switch
    {
        <= AttributeId.Stamina => TotalStat(attrId),
        AttributeId.MaxMp => TotalMaxMp,
        AttributeId.MpPerHit => TotalMpPerHit,
        AttributeId.MpAmp or AttributeId.HpPerSecond or AttributeId.MpPerSecond or AttributeId.AllStat => this[Option, attrId],
        (>= AttributeId.PhysicalOffenseAmp and <= AttributeId.HpAmp) or >= AttributeId.PhysicalDefenseAmp => MathF.Round(GetTotal(attrId) * 10000),
        _ => GetTotal(attrId),
    };

    float TotalAmplification(int attrId) =>
        (Effective(attrId) + this[Option, attrId] + GetSocketAttrValue(attrId) + this[Ultimate, attrId]) / 10000f;

    int TotalWithRune(int attrId) =>
        this[Option, attrId] + (int)GetRuneEnchantValue(attrId) + this[Ultimate, attrId] + this[Gem, attrId];

    int TotalStat(int attrId) => Effective(attrId) + this[Option, attrId] + this[Blessing, attrId] + OptAllStat;

    /// <summary>Of an attribute that a base stat of the piece raises, too.</summary>
    float TotalWithStat(int attrId, int statId)
    {
        // Gear for all classes counts as the first one's.
        int fromStat = TotalStat(statId) * Config.GetStatWeightingFactor(CharacterId == 0 ? 1 : CharacterId, attrId);
        int whole = Effective(attrId) + fromStat + this[Option, attrId] + GetSocketAttrValue(attrId);
        return GetRuneEnchantValue(attrId) + (GetGearAttrEnchantLevelAttr(attrId) + whole) + this[Ultimate, attrId] + this[Gem, attrId];
    }

    // --- Battle point ---

    float Amplification(int attrId) => attrId switch
    {
        AttributeId.MaxHp => 1 + TotalHpAmp,
        AttributeId.PhysicalOffense => 1 + TotalPhysicalOffenseAmp,
        AttributeId.MagicalOffense => 1 + TotalMagicalOffenseAmp,
        _ => 1,
    };

    /// <summary>How good the piece is, in one number.</summary>
    public int BattlePoint
    {
        get
        {
            int sum = 0;
            foreach (int attrId in battleAttributes)
                sum += (int)MathF.Floor(GetTotal(attrId) * Amplification(attrId) * Config.GetAttrWeightingFactor(attrId));
            return sum;
        }
    }

    /// <summary>
    /// The battle point at other levels. It is rounded once and not by attribute, so that it lies a little above
    /// <see cref="BattlePoint"/> at the levels that the piece has.
    /// </summary>
    public int GetBattlePoint(int enchantLevel, int attrEnchantLevel)
    {
        float sum = 0;
        foreach (int attrId in battleAttributes)
        {
            float total = GetTotal(attrId) - GetEnchantLevelAttrValue(attrId) + GetEnchantLevelAttrValue(attrId, enchantLevel);
            bool hasAttrEnchant = attrId <= AttributeId.Block && attrId != AttributeId.Critical;
            if (hasAttrEnchant) total = total - GetGearAttrEnchantLevelAttr(attrId) + GetGearAttrEnchantLevelAttr(attrId, attrEnchantLevel);
            sum += total * Amplification(attrId) * Config.GetAttrWeightingFactor(attrId);
        }
        return (int)MathF.Floor(sum);
    }
}

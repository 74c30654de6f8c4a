namespace Zererizoz.Client;

// Gear as the server's records describe it.
public partial class HeroGear
{
    public HeroGear() { }

    public HeroGear(PDAccountHeroGearEx gear)
    {
        UpdateHeroGear(gear);
        (SkillDegree, EquipRequirementIgnored) = (gear.skillDegree, gear.equipRequirementIgnored);
    }

    /// <summary>A reward as it would be. It belongs to nobody.</summary>
    public HeroGear(int gearId, GearInstance instance)
    {
        (AccountHeroGearId, GearId, Grade, Owned, Identified) = ("", gearId, instance.Grade, instance.Owned, true);
        (EnchantLevel, ElementalId, ElementalLevel, SocketCount) = (instance.EnchantLevel, instance.Elemental, instance.ElementalLevel, instance.SocketCount);
        foreach (var attr in instance.GearInstanceAttrList.Where(attr => attr.Type <= Blessing).DistinctBy(attr => (attr.Type, attr.AttrId)))
            SetOption(attr.Attribute, attr.Type, attr.Value);
    }

    /// <summary>A preview of a piece at its best: every value at the top of its range, and all sockets open.</summary>
    public static HeroGear Best(int gearId, int grade, int enchantLevel = 0)
    {
        var kind = Config.GearList.Get(gearId);
        int element = Config.GearTierList.Find(kind.Tier)?.MaxElementalLevel ?? 0;
        var ranges = Config.GearAttrList.Where(attr => attr.GearId == gearId).ToList();
        var best = new GearInstance(0, grade, owned: false, enchantLevel, elemental: 0, element, kind.MaxSocketCount);
        best.GearInstanceAttrList.AddRange(ranges.Select(attr => new GearInstanceAttr(attr.Type, attr.AttrId, attr.MaxValue)));
        return new(gearId, best)
        {
            AttackSpeed = Top(1, AttributeId.AttackSpeed), MoveSpeed = Top(1, AttributeId.MoveSpeed),
            OptAttackSpeed = Top(2, AttributeId.AttackSpeed), OptMoveSpeed = Top(2, AttributeId.MoveSpeed),
        };

        float Top(int type, int attrId) => ranges.Find(attr => (attr.Type, attr.AttrId) == (type, attrId))?.MaxValue ?? 0;
    }

    /// <summary>A piece that can be won.</summary>
    public HeroGear(PDPickEntryGear gear)
    {
        GearId = gear.gearId;
        Grade = gear.grade;
        SetValues(Base,
            gear.strength, gear.agility, gear.intelligence, gear.stamina, gear.maxHP, gear.maxMP, gear.physicalOffense, gear.magicalOffense,
            gear.physicalDefense, gear.magicalDefense, gear.accuracy, gear.dodge, gear.critical, gear.block, gear.attackSpeed, gear.moveSpeed,
            gear.physicalOffenseAmp, gear.magicalOffenseAmp, gear.physicalDefenseAmp, gear.magicalDefenseAmp, gear.hpAmp);
        SetValues(Option,
            gear.optStrength, gear.optAgility, gear.optIntelligence, gear.optStamina, gear.optMaxHP, gear.optMaxMP,
            gear.optPhysicalOffense, gear.optMagicalOffense, gear.optPhysicalDefense, gear.optMagicalDefense,
            gear.optAccuracy, gear.optDodge, gear.optCritical, gear.optBlock, gear.optAttackSpeed, gear.optMoveSpeed,
            gear.optPhysicalOffenseAmp, gear.optMagicalOffenseAmp, gear.optPhysicalDefenseAmp, gear.optMagicalDefenseAmp,
            gear.optHPAmp, gear.optMPAmp, gear.optHPPerSecond, gear.optMPPerSecond, gear.optHPPerHit, gear.optMPPerHit,
            gear.optAdditionalDamage, gear.optDamageReduction, gear.optDamageReflection, gear.optAllStat);
        SetValues(Blessing,
            gear.blessingStrength, gear.blessingAgility, gear.blessingIntelligence, gear.blessingStamina, gear.blessingCritical);
    }

    /// <summary>A piece that comes with a letter.</summary>
    public HeroGear(PDMailAttachment gear)
    {
        (AccountHeroGearId, GearId, Grade, Owned, Identified) = ("", gear.eq_gearId, gear.eq_grade, gear.eq_owned, gear.eq_identified);
        (EnchantLevel, ElementalId, ElementalLevel, SocketCount) = (gear.eq_enchantLevel, gear.eq_elemental, gear.eq_elementalLevel, gear.eq_socketCount);
        SetValues(Base,
            gear.eq_strength, gear.eq_agility, gear.eq_intelligence, gear.eq_stamina, gear.eq_maxHp, gear.eq_maxMp,
            gear.eq_physicalOffense, gear.eq_magicalOffense, gear.eq_physicalDefense, gear.eq_magicalDefense,
            gear.eq_accuracy, gear.eq_dodge, gear.eq_critical, gear.eq_block, gear.eq_attackSpeed, gear.eq_moveSpeed,
            gear.eq_physicalOffenseAmp, gear.eq_magicalOffenseAmp, gear.eq_physicalDefenseAmp, gear.eq_magicalDefenseAmp, gear.eq_hpAmp);
        SetValues(Option,
            gear.eq_opt_strength, gear.eq_opt_agility, gear.eq_opt_intelligence, gear.eq_opt_stamina, gear.eq_opt_maxHp, gear.eq_opt_maxMp,
            gear.eq_opt_physicalOffense, gear.eq_opt_magicalOffense, gear.eq_opt_physicalDefense, gear.eq_opt_magicalDefense,
            gear.eq_opt_accuracy, gear.eq_opt_dodge, gear.eq_opt_critical, gear.eq_opt_block, gear.eq_opt_attackSpeed, gear.eq_opt_moveSpeed,
            gear.eq_opt_physicalOffenseAmp, gear.eq_opt_magicalOffenseAmp, gear.eq_opt_physicalDefenseAmp, gear.eq_opt_magicalDefenseAmp,
            gear.eq_opt_hpAmp, gear.eq_opt_mpAmp, gear.eq_opt_hpPerSecond, gear.eq_opt_mpPerSecond, gear.eq_opt_hpPerHit, gear.eq_opt_mpPerHit,
            gear.eq_opt_addDamage, gear.eq_opt_damageReduction, gear.eq_opt_damageReflex, gear.eq_opt_allStat);
        SetValues(Blessing, gear.eq_bless_strength, gear.eq_bless_agility, gear.eq_bless_intelligence, gear.eq_bless_stamina, gear.eq_bless_critical);
    }

    /// <summary>Takes over what enhancing has changed. The skill degree stays: the server tells its changes by themselves.</summary>
    public void UpdateHeroGear(PDAccountHeroGearEx gear)
    {
        AccountHeroGearId = gear.id.ToString();
        GearId = gear.gearId;
        Grade = gear.grade;
        Owned = gear.owned;
        Identified = gear.identified;
        EnchantLevel = gear.enchantLevel;
        AwakeningLevel = gear.awakeningLevel;
        AttrEnchantLevel = gear.attrEnchantLevel;
        ElementalId = gear.elemental;
        ElementalLevel = gear.elementalLevel;
        SetValues(Base,
            gear.strength, gear.agility, gear.intelligence, gear.stamina, gear.maxHP, gear.maxMP, gear.physicalOffense, gear.magicalOffense,
            gear.physicalDefense, gear.magicalDefense, gear.accuracy, gear.dodge, gear.critical, gear.block, gear.attackSpeed, gear.moveSpeed,
            gear.physicalOffenseAmp, gear.magicalOffenseAmp, gear.physicalDefenseAmp, gear.magicalDefenseAmp, gear.hpAmp);
        SetValues(Option,
            gear.optStrength, gear.optAgility, gear.optIntelligence, gear.optStamina, gear.optMaxHP, gear.optMaxMP,
            gear.optPhysicalOffense, gear.optMagicalOffense, gear.optPhysicalDefense, gear.optMagicalDefense,
            gear.optAccuracy, gear.optDodge, gear.optCritical, gear.optBlock, gear.optAttackSpeed, gear.optMoveSpeed,
            gear.optPhysicalOffenseAmp, gear.optMagicalOffenseAmp, gear.optPhysicalDefenseAmp, gear.optMagicalDefenseAmp,
            gear.optHPAmp, gear.optMPAmp, gear.optHPPerSecond, gear.optMPPerSecond, gear.optHPPerHit, gear.optMPPerHit,
            gear.optAdditionalDamage, gear.optDamageReduction, gear.optDamageReflection, gear.optAllStat);
        SetValues(Blessing,
            gear.blessingStrength, gear.blessingAgility, gear.blessingIntelligence, gear.blessingStamina, gear.blessingCritical);
        SetValues(Ultimate,
            gear.ultMaxHp, gear.ultPhysicalOffense, gear.ultMagicalOffense, gear.ultPhysicalDefense, gear.ultMagicalDefense,
            gear.ultAccuracy, gear.ultDodge, gear.ultPhysicalOffenseAmp, gear.ultMagicalOffenseAmp, gear.ultPhysicalDefenseAmp,
            gear.ultMagicalDefenseAmp, gear.ultHpAmp, gear.ultHpPerHit, gear.ultAddDamage, gear.ultDamageReduction, gear.ultDamageReflex);
        SetValues(Gem,
            gear.gemMaxHp, gear.gemAccuracy, gear.gemDodge, gear.gemBlock, gear.gemHpPerHit, gear.gemAddDamage, gear.gemDamageReduction,
            gear.gemDamageReflex);

        var sockets = gear.sockets ?? [];
        SocketCount = sockets.Length;
        HeroGearSocketList =
            [.. from socket in sockets where socket is { itemId: > 0 } select new HeroGearSocket(socket.no, socket.itemId)];
        SetRunes(gear.runes);
    }
}

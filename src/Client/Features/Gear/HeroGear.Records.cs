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
        HeroGearRuneList =
            [.. from rune in gear.runes ?? [] where rune != null select new HeroGearRune(AccountHeroGearId, rune.id, rune.value)];
    }
}

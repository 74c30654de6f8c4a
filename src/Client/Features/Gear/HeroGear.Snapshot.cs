namespace Zererizoz.Client;

// Gear as the snapshot of its hero describes it: worn, in the bag, in the warehouse, and what was or can be picked.
public partial class HeroGear
{
    public HeroGear(WPDEquipedGear gear)
    {
        AccountHeroGearId = gear.accountHeroGearId;
        (GearId, Grade, Owned, Identified) = (gear.gearId, gear.grade, gear.owned, gear.identified);
        (EnchantLevel, ElementalId, ElementalLevel) = (gear.enchantLevel, gear.elemental, gear.elementalLevel);
        (AttrEnchantLevel, AwakeningLevel, SkillDegree) = (gear.attrEnchantLevel, gear.awakeningLevel, gear.skillDegree);
        (SocketCount, EquipRequirementIgnored) = (gear.socketCount, gear.equipRequirementIgnored);
        SetValues(Base,
            gear.strength, gear.agility, gear.intelligence, gear.stamina, gear.maxHp, gear.maxMp, gear.physicalOffense,
            gear.magicalOffense, gear.physicalDefense, gear.magicalDefense, gear.accuracy, gear.dodge, gear.critical, gear.block,
            gear.attackSpeed, gear.moveSpeed, gear.physicalOffenseAmp, gear.magicalOffenseAmp, gear.physicalDefenseAmp,
            gear.magicalDefenseAmp, gear.hpAmp);
        SetValues(Option,
            gear.opt_strength, gear.opt_agility, gear.opt_intelligence, gear.opt_stamina, gear.opt_maxHp, gear.opt_maxMp,
            gear.opt_physicalOffense, gear.opt_magicalOffense, gear.opt_physicalDefense, gear.opt_magicalDefense, gear.opt_accuracy,
            gear.opt_dodge, gear.opt_critical, gear.opt_block, gear.opt_attackSpeed, gear.opt_moveSpeed, gear.opt_physicalOffenseAmp,
            gear.opt_magicalOffenseAmp, gear.opt_physicalDefenseAmp, gear.opt_magicalDefenseAmp, gear.opt_hpAmp, gear.opt_mpAmp,
            gear.opt_hpPerSecond, gear.opt_mpPerSecond, gear.opt_hpPerHit, gear.opt_mpPerHit, gear.opt_addDamage,
            gear.opt_damageReduction, gear.opt_damageReflex, gear.opt_allStat);
        SetValues(Blessing,
            gear.bless_strength, gear.bless_agility, gear.bless_intelligence, gear.bless_stamina, gear.bless_critical);
        SetValues(Ultimate,
            gear.ult_maxHp, gear.ult_physicalOffense, gear.ult_magicalOffense, gear.ult_physicalDefense, gear.ult_magicalDefense,
            gear.ult_accuracy, gear.ult_dodge, gear.ult_physicalOffenseAmp, gear.ult_magicalOffenseAmp, gear.ult_physicalDefenseAmp,
            gear.ult_magicalDefenseAmp, gear.ult_hpAmp, gear.ult_hpPerHit, gear.ult_addDamage, gear.ult_damageReduction,
            gear.ult_damageReflex);
        SetValues(Gem,
            gear.gem_maxHp, gear.gem_accuracy, gear.gem_dodge, gear.gem_block, gear.gem_hpPerHit, gear.gem_addDamage,
            gear.gem_damageReduction, gear.gem_damageReflex);
    }

    public HeroGear(WPDAccountHeroGear gear) : this((WPDStoredGear)gear) => EquipRequirementIgnored = gear.equipRequirementIgnored;
    public HeroGear(WPDWarehouseSlotGear gear) : this((WPDStoredGear)gear) => EquipRequirementIgnored = gear.equipRequirementIgnored;

    HeroGear(WPDStoredGear gear)
    {
        AccountHeroGearId = gear.accountHeroGearId;
        (GearId, Grade, Owned, Identified) = (gear.gearId, gear.grade, gear.owned, gear.identified);
        (EnchantLevel, ElementalId, ElementalLevel) = (gear.enchantLevel, gear.elemental, gear.elementalLevel);
        (AttrEnchantLevel, AwakeningLevel, SkillDegree) = (gear.attrEnchantLevel, gear.awakeningLevel, gear.skillDegree);
        SocketCount = gear.socketCount;
        SetValues(Base,
            gear.strength, gear.agility, gear.intelligence, gear.stamina, gear.maxHp, gear.maxMp, gear.physicalOffense,
            gear.magicalOffense, gear.physicalDefense, gear.magicalDefense, gear.accuracy, gear.dodge, gear.critical, gear.block,
            gear.attackSpeed, gear.moveSpeed, gear.physicalOffenseAmp, gear.magicalOffenseAmp, gear.physicalDefenseAmp,
            gear.magicalDefenseAmp, gear.hpAmp);
        SetValues(Option,
            gear.opt_strength, gear.opt_agility, gear.opt_intelligence, gear.opt_stamina, gear.opt_maxHp, gear.opt_maxMp,
            gear.opt_physicalOffense, gear.opt_magicalOffense, gear.opt_physicalDefense, gear.opt_magicalDefense, gear.opt_accuracy,
            gear.opt_dodge, gear.opt_critical, gear.opt_block, gear.opt_attackSpeed, gear.opt_moveSpeed, gear.opt_physicalOffenseAmp,
            gear.opt_magicalOffenseAmp, gear.opt_physicalDefenseAmp, gear.opt_magicalDefenseAmp, gear.opt_hpAmp, gear.opt_mpAmp,
            gear.opt_hpPerSecond, gear.opt_mpPerSecond, gear.opt_hpPerHit, gear.opt_mpPerHit, gear.opt_addDamage,
            gear.opt_damageReduction, gear.opt_damageReflex, gear.opt_allStat);
        SetValues(Blessing,
            gear.bless_strength, gear.bless_agility, gear.bless_intelligence, gear.bless_stamina, gear.bless_critical);
        SetValues(Ultimate,
            gear.ult_maxHp, gear.ult_physicalOffense, gear.ult_magicalOffense, gear.ult_physicalDefense, gear.ult_magicalDefense,
            gear.ult_accuracy, gear.ult_dodge, gear.ult_physicalOffenseAmp, gear.ult_magicalOffenseAmp, gear.ult_physicalDefenseAmp,
            gear.ult_magicalDefenseAmp, gear.ult_hpAmp, gear.ult_hpPerHit, gear.ult_addDamage, gear.ult_damageReduction,
            gear.ult_damageReflex);
        SetValues(Gem,
            gear.gem_maxHp, gear.gem_accuracy, gear.gem_dodge, gear.gem_block, gear.gem_hpPerHit, gear.gem_addDamage,
            gear.gem_damageReduction, gear.gem_damageReflex);
    }

    public HeroGear(WPDPickProductWarehouseSlotGear gear)
    {
        AccountHeroGearId = gear.accountHeroGearId;
        (GearId, Grade, Owned, Identified) = (gear.gearId, gear.grade, gear.owned, gear.identified);
        (EnchantLevel, ElementalId, ElementalLevel) = (gear.enchantLevel, gear.elemental, gear.elementalLevel);
        (AttrEnchantLevel, SocketCount, EquipRequirementIgnored) = (gear.attrEnchantLevel, gear.socketCount, gear.equipRequirementIgnored);
        SetValues(Base,
            gear.strength, gear.agility, gear.intelligence, gear.stamina, gear.maxHp, gear.maxMp, gear.physicalOffense,
            gear.magicalOffense, gear.physicalDefense, gear.magicalDefense, gear.accuracy, gear.dodge, gear.critical, gear.block,
            gear.attackSpeed, gear.moveSpeed, gear.physicalOffenseAmp, gear.magicalOffenseAmp, gear.physicalDefenseAmp,
            gear.magicalDefenseAmp, gear.hpAmp);
        SetValues(Option,
            gear.opt_strength, gear.opt_agility, gear.opt_intelligence, gear.opt_stamina, gear.opt_maxHp, gear.opt_maxMp,
            gear.opt_physicalOffense, gear.opt_magicalOffense, gear.opt_physicalDefense, gear.opt_magicalDefense, gear.opt_accuracy,
            gear.opt_dodge, gear.opt_critical, gear.opt_block, gear.opt_attackSpeed, gear.opt_moveSpeed, gear.opt_physicalOffenseAmp,
            gear.opt_magicalOffenseAmp, gear.opt_physicalDefenseAmp, gear.opt_magicalDefenseAmp, gear.opt_hpAmp, gear.opt_mpAmp,
            gear.opt_hpPerSecond, gear.opt_mpPerSecond, gear.opt_hpPerHit, gear.opt_mpPerHit, gear.opt_addDamage,
            gear.opt_damageReduction, gear.opt_damageReflex, gear.opt_allStat);
        SetValues(Blessing,
            gear.bless_strength, gear.bless_agility, gear.bless_intelligence, gear.bless_stamina, gear.bless_critical);
    }

    /// <summary>A piece that can be picked. Nobody owns it yet.</summary>
    public HeroGear(WPDPickAvailableProductGear gear)
    {
        AccountHeroGearId = "";
        (GearId, Grade, Owned, Identified) = (gear.gearId, gear.grade, gear.owned, gear.identified);
        (EnchantLevel, ElementalId, ElementalLevel) = (gear.enchantLevel, gear.elemental, gear.elementalLevel);
        (AttrEnchantLevel, SocketCount, EquipRequirementIgnored) = (gear.attrEnchantLevel, gear.socketCount, gear.equipRequirementIgnored);
        SetValues(Base,
            gear.strength, gear.agility, gear.intelligence, gear.stamina, gear.maxHp, gear.maxMp, gear.physicalOffense,
            gear.magicalOffense, gear.physicalDefense, gear.magicalDefense, gear.accuracy, gear.dodge, gear.critical, gear.block,
            gear.attackSpeed, gear.moveSpeed, gear.physicalOffenseAmp, gear.magicalOffenseAmp, gear.physicalDefenseAmp,
            gear.magicalDefenseAmp, gear.hpAmp);
        SetValues(Option,
            gear.opt_strength, gear.opt_agility, gear.opt_intelligence, gear.opt_stamina, gear.opt_maxHp, gear.opt_maxMp,
            gear.opt_physicalOffense, gear.opt_magicalOffense, gear.opt_physicalDefense, gear.opt_magicalDefense, gear.opt_accuracy,
            gear.opt_dodge, gear.opt_critical, gear.opt_block, gear.opt_attackSpeed, gear.opt_moveSpeed, gear.opt_physicalOffenseAmp,
            gear.opt_magicalOffenseAmp, gear.opt_physicalDefenseAmp, gear.opt_magicalDefenseAmp, gear.opt_hpAmp, gear.opt_mpAmp,
            gear.opt_hpPerSecond, gear.opt_mpPerSecond, gear.opt_hpPerHit, gear.opt_mpPerHit, gear.opt_addDamage,
            gear.opt_damageReduction, gear.opt_damageReflex, gear.opt_allStat);
        SetValues(Blessing,
            gear.bless_strength, gear.bless_agility, gear.bless_intelligence, gear.bless_stamina, gear.bless_critical);
    }
}

/*
 * Builds HeroGear from the server's records, from a quest's ready-made piece, or as a preview.
 * Most record forms are turned into a WPDAccountHeroGear by Alike and then read by Take, the one
 * place that copies the shared fields. UpdateHeroGear does the same for the extended record, adds
 * sockets and runes, and serves both new and existing pieces. Take leaves out the skill degree and
 * the ignored requirement, so the constructors set these themselves.
 */
using static Zererizoz.Protocol.GearValue;

namespace Zererizoz.Client;

// Gear as the server's records describe it. It travels in eight forms, whose fields have almost the same names: one is read, and stands for all.
public partial class HeroGear
{
    public HeroGear() { }

    /// <summary>
    /// The other record constructors chain to this one, so a field added here or in Take reaches
    /// them too.
    /// </summary>
    public HeroGear(WPDAccountHeroGear gear)
    {
        Take(gear);
        (SkillDegree, EquipRequirementIgnored) = (gear.skillDegree, gear.equipRequirementIgnored);
    }

    public HeroGear(WPDEquipedGear gear) : this(Alike<WPDEquipedGear, WPDAccountHeroGear>.Of(gear)) { }
    public HeroGear(WPDWarehouseSlotGear gear) : this(Alike<WPDWarehouseSlotGear, WPDAccountHeroGear>.Of(gear)) { }
    public HeroGear(WPDPickProductWarehouseSlotGear gear) : this(Alike<WPDPickProductWarehouseSlotGear, WPDAccountHeroGear>.Of(gear)) { }

    public HeroGear(PDAccountHeroGearEx gear)
    {
        // Used instead of Take because this record also brings sockets and runes.
        UpdateHeroGear(gear);
        (SkillDegree, EquipRequirementIgnored) = (gear.skillDegree, gear.equipRequirementIgnored);
    }

    /// <summary>A piece that can be won.</summary>
    public HeroGear(PDPickEntryGear gear) : this(Alike<PDPickEntryGear, WPDAccountHeroGear>.Of(gear)) { }

    /// <summary>A piece that can be picked. Nobody owns it yet.</summary>
    public HeroGear(WPDPickAvailableProductGear gear) : this(Alike<WPDPickAvailableProductGear, WPDAccountHeroGear>.Of(gear)) => AccountHeroGearId = "";

    /// <summary>A piece that comes with a letter.</summary>
    public HeroGear(PDMailAttachment gear) : this(Alike<PDMailAttachment, WPDAccountHeroGear>.Of(gear)) => AccountHeroGearId = "";

    /// <summary>A reward as it would be. It belongs to nobody.</summary>
    public HeroGear(int gearId, GearInstance instance)
    {
        (AccountHeroGearId, GearId, Grade, Owned, Identified) = ("", gearId, instance.Grade, instance.Owned, true);
        (EnchantLevel, ElementalId, ElementalLevel, SocketCount) = (instance.EnchantLevel, instance.Elemental, instance.ElementalLevel, instance.SocketCount);
        // If a type and attribute number occur twice, the first entry wins; values are not added
        // up. Types beyond blessings are skipped. The numbers are compared as given and translated
        // by Attribute only when the value is set.
        foreach (var attr in instance.GearInstanceAttrList.Where(attr => attr.Type <= Blessing).DistinctBy(attr => (attr.Type, attr.AttrId)))
            SetOption(attr.Attribute, attr.Type, attr.Value);
    }

    /// <summary>A preview of a piece at its best: every value at the top of its range, and all sockets open.</summary>
    public static HeroGear Best(int gearId, int grade, int enchantLevel = 0)
    {
        var kind = Config.GearList.Get(gearId);
        // A tier without a row gives level 0.
        int element = Config.GearTierList.Find(kind.Tier)?.MaxElementalLevel ?? 0;
        // Kept as a list because it is gone through again for each speed below. These ranges don't
        // depend on the grade, so the grade changes none of the values.
        var ranges = Config.GearAttrList.Where(attr => attr.GearId == gearId).ToList();
        // Only carries the values to the constructor, which doesn't read the instance id.
        var best = new GearInstance(0, grade, owned: false, enchantLevel, elemental: 0, element, kind.MaxSocketCount);
        best.GearInstanceAttrList.AddRange(ranges.Select(attr => new GearInstanceAttr(attr.Type, attr.AttrId, attr.MaxValue)));
        // The initialiser runs after the constructor, so these four speeds end up with exactly the
        // table's maximum, whatever SetOption has stored.
        return new(gearId, best)
        {
            AttackSpeed = Top(1, AttributeId.AttackSpeed), MoveSpeed = Top(1, AttributeId.MoveSpeed),
            OptAttackSpeed = Top(2, AttributeId.AttackSpeed), OptMoveSpeed = Top(2, AttributeId.MoveSpeed),
        };

        // Types are 1 for base and 2 for option, as in GearAttr. A kind without such a range gets
        // 0.
        float Top(int type, int attrId) => ranges.Find(attr => (attr.Type, attr.AttrId) == (type, attrId))?.MaxValue ?? 0;
    }

    /// <summary>Takes over what enhancing has changed. The skill degree stays: the server tells its changes by themselves.</summary>
    public void UpdateHeroGear(PDAccountHeroGearEx gear)
    {
        // Must come first, since Take also writes the id and the socket count, which are set anew
        // below.
        Take(Alike<PDAccountHeroGearEx, WPDAccountHeroGear>.Of(gear));
        AccountHeroGearId = gear.id.ToString();
        // A record without sockets counts as having none.
        var sockets = gear.sockets ?? [];
        SocketCount = sockets.Length;
        // Empty sockets count in SocketCount but aren't listed: with three sockets, one of them
        // with itemId 0, the count is 3 and the list holds two. The list is built anew, so a gem
        // that was taken out disappears.
        HeroGearSocketList =
            [.. from socket in sockets where socket is { itemId: > 0 } select new HeroGearSocket(socket.no, socket.itemId)];
        SetRunes(gear.runes);
    }

    void Take(WPDAccountHeroGear gear)
    {
        AccountHeroGearId = gear.accountHeroGearId;
        (GearId, Grade, Owned, Identified) = (gear.gearId, gear.grade, gear.owned, gear.identified);
        (EnchantLevel, ElementalId, ElementalLevel) = (gear.enchantLevel, gear.elemental, gear.elementalLevel);
        (AttrEnchantLevel, AwakeningLevel, SocketCount) = (gear.attrEnchantLevel, gear.awakeningLevel, gear.socketCount);
        // The values go in without names, so their position alone tells which attribute each one
        // is. Swapping two of them would compile and put both into the wrong attribute.
        SetValues(Base,
            gear.strength, gear.agility, gear.intelligence, gear.stamina, gear.maxHp, gear.maxMp, gear.physicalOffense,
            gear.magicalOffense, gear.physicalDefense, gear.magicalDefense, gear.accuracy, gear.dodge, gear.critical, gear.block,
            gear.attackSpeed, gear.moveSpeed, gear.physicalOffenseAmp, gear.magicalOffenseAmp, gear.physicalDefenseAmp,
            gear.magicalDefenseAmp, gear.hpAmp);
        // The first 21 stand in the same order as the base values; nine more follow, from mpAmp to
        // allStat.
        SetValues(Option,
            gear.opt_strength, gear.opt_agility, gear.opt_intelligence, gear.opt_stamina, gear.opt_maxHp, gear.opt_maxMp,
            gear.opt_physicalOffense, gear.opt_magicalOffense, gear.opt_physicalDefense, gear.opt_magicalDefense, gear.opt_accuracy,
            gear.opt_dodge, gear.opt_critical, gear.opt_block, gear.opt_attackSpeed, gear.opt_moveSpeed, gear.opt_physicalOffenseAmp,
            gear.opt_magicalOffenseAmp, gear.opt_physicalDefenseAmp, gear.opt_magicalDefenseAmp, gear.opt_hpAmp, gear.opt_mpAmp,
            gear.opt_hpPerSecond, gear.opt_mpPerSecond, gear.opt_hpPerHit, gear.opt_mpPerHit, gear.opt_addDamage,
            gear.opt_damageReduction, gear.opt_damageReflex, gear.opt_allStat);
        // Critical comes fifth, which is the number that GearInstanceAttr.Attribute translates for
        // blessings.
        SetValues(Blessing,
            gear.bless_strength, gear.bless_agility, gear.bless_intelligence, gear.bless_stamina, gear.bless_critical);
        // A shorter list with gaps, so positions can't be carried over from the base values: maxHp
        // comes first here and fifth there.
        SetValues(Ultimate,
            gear.ult_maxHp, gear.ult_physicalOffense, gear.ult_magicalOffense, gear.ult_physicalDefense, gear.ult_magicalDefense,
            gear.ult_accuracy, gear.ult_dodge, gear.ult_physicalOffenseAmp, gear.ult_magicalOffenseAmp, gear.ult_physicalDefenseAmp,
            gear.ult_magicalDefenseAmp, gear.ult_hpAmp, gear.ult_hpPerHit, gear.ult_addDamage, gear.ult_damageReduction,
            gear.ult_damageReflex);
        SetValues(Gem,
            gear.gem_maxHp, gear.gem_accuracy, gear.gem_dodge, gear.gem_block, gear.gem_hpPerHit, gear.gem_addDamage,
            gear.gem_damageReduction, gear.gem_damageReflex);
    }
}

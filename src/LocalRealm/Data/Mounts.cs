/*
 * Builds the rows of game data for the mount's growth: tiers and their levels, breaths and charms,
 * with their costs and attributes. Fill is the entry point and leaves the breath tables to
 * FillBreaths, while Level works out one row of tier values. Small tables give the names and the
 * gain of a single step, which the rows multiply by the number of steps. Ids count from 1 in a
 * table's order, and rows of different lists meet by them.
 */
using static Zererizoz.Protocol.AttributeId;

namespace Zererizoz.LocalRealm;

/// <summary>The flying mount: one for each hero, which grows through levels and tiers, learns breaths and wears charms.</summary>
static class Mounts
{
    /// <summary>
    /// Both also turn a tier and a level into one running step number, so changing either changes
    /// the values of later tiers, not just the number of rows.
    /// </summary>
    public const int LevelsPerTier = 10, BreathLevels = 5;
    const int BreathTiers = 3, CharmEntries = 10;

    /// <summary>
    /// The Materials class spreads this list into one line of its finds, where each of the ten
    /// entries has an equal chance; one more here makes the others rarer.
    /// </summary>
    public static readonly int[] Materials = [Items.Crystal, Items.ShiningCrystal, Items.BrilliantCrystal, Items.MagicParchment, Items.WindStone];

    /// <summary>A tier's figure is one of the five shapes in turn: broom, carpet, glider, moon, wings.</summary>
    static readonly Words[] Tiers =
    [
        ("Willow Broom", "버들 빗자루"), ("Woven Carpet", "하늘 양탄자"), ("Feather Glider", "깃털 활공기"), ("Cradle Moon", "요람 달"),
        ("Silver Wings", "은빛 날개"), ("Storm Broom", "폭풍 빗자루"), ("Royal Carpet", "왕실 양탄자"), ("Sun Glider", "태양 활공기"),
    ];

    /// <summary>
    /// Value is the gain for one step of fifteen, three tiers of five levels. The order sets the
    /// ids and, in pairs, the mount tier that a breath requires.
    /// </summary>
    static readonly (Words Name, int Attribute, int Value)[] Breaths =
    [
        (("Breath of Dawn", "새벽의 숨결"), MaxHp, 150), (("Breath of Noon", "정오의 숨결"), PhysicalOffense, 10),
        (("Breath of Dusk", "황혼의 숨결"), MagicalOffense, 10),
        (("Breath of Midnight", "자정의 숨결"), PhysicalDefense, 8), (("Breath of Winter", "겨울의 숨결"), MagicalDefense, 8),
        (("Breath of Spring", "봄의 숨결"), HpPerHit, 3),
    ];

    /// <summary>The client has a page for each of these two, and knows their materials.</summary>
    static readonly (Words Name, int Item, Bonus[] Step)[] Charms =
    [
        (("Witch's Spell", "마녀의 주문"), Items.MagicParchment,
            [new(PhysicalOffense, 8), new(MagicalOffense, 8), new(Accuracy, 5), new(AddDamage, 6)]),
        (("Wind's Blessing", "바람의 축복"), Items.WindStone,
            [new(PhysicalDefense, 6), new(MagicalDefense, 6), new(Dodge, 5), new(DamageReduction, 6)]),
    ];

    public static void Fill(WPDGameDatas data, Texts texts)
    {
        // The material counts run from 1 to 4 twice, and from tier 5 on with the next crystal.
        // Tier 6, where i = 5, takes 2 shining crystals to enchant and 2 brilliant ones to evolve,
        // and needs 600 and 3,000 experience.
        data.mountTiers = [.. Tiers.Select((name, i) => new WPDMountTier
        {
            tier = i + 1, nameKey = texts.Add("MOUNT_NAME", i + 1, name), enchantLevelUpRequiredExp = 100 * (i + 1),
            enchantMaterialItemId = i < 4 ? Items.Crystal : Items.ShiningCrystal,
            enchantMaterialItemCount = i % 4 + 1, enchantExp = 10, enchantJackpotExp = 100, evolutionTierUpRequiredExp = 500 * (i + 1),
            evolutionMaterialItemId = i < 4 ? Items.ShiningCrystal : Items.BrilliantCrystal, evolutionMaterialItemCount = i % 4 + 1,
            evolutionExp = 50, freeFlyEnabled = true,
        })];
        data.mountTierLevels =
        [
            .. from tier in Enumerable.Range(1, Tiers.Length)
               from level in Enumerable.Range(1, LevelsPerTier)
               select Level(tier, level),
        ];
        FillBreaths(data, texts);
        data.mountAddtionalEnchats = [.. Charms.Select((charm, i) => new WPDMountAdditionalEnchant
        {
            enchantId = i + 1, nameKey = texts.Add("MOUNTCHARM_NAME", i + 1, charm.Name), requiredMountTier = i + 2,
        })];
        var entries = Enumerable.Range(1, CharmEntries);
        data.mountAddtionalEnchantEntries =
        [
            .. from id in Enumerable.Range(1, Charms.Length)
               from entry in entries
               select new WPDMountAdditionalEnchantEntry
               {
                   enchantId = id, entryId = entry, requiredGold = 5_000 * entry,
                   enchantItemId = Charms[id - 1].Item, enchantItemCount = entry,
               },
        ];
        data.mountAdditionalEnchantEntryAttrs =
        [
            .. from id in Enumerable.Range(1, Charms.Length)
               from entry in entries
               from bonus in Charms[id - 1].Step
               select new WPDMountAdditionalEnchantEntryAttr
               {
                   // The step grows with the entry's number: the first charm's physical offense is
                   // 8 at entry 1 and 80 at entry 10.
                   enchantId = id, entryId = entry, attrId = bonus.AttrId, value = (float)bonus.Value * entry,
               },
        ];
    }

    static WPDMountTierLevel Level(int tier, int level)
    {
        // Levels count on across tiers, so a new tier begins above the end of the last: tier 1
        // level 10 gives 10, tier 2 level 1 gives 11, tier 8 level 10 gives 80. The division for
        // hpPerHit drops the remainder, so the first three levels give 0.
        int power = (tier - 1) * LevelsPerTier + level;
        return new()
        {
            tier = tier, level = level, physicalOffense = power * 3, magicalOffense = power * 3, physicalDefense = power * 2,
            magicalDefense = power * 2, accuracy = power, dodge = power,
            maxHP = power * 40, hpPerHit = power / 4, moveSpeed = 3 + tier * 0.5, fpConsume = 2,
        };
    }

    static void FillBreaths(WPDGameDatas data, Texts texts)
    {
        var ids = Enumerable.Range(1, Breaths.Length);
        var tiers = Enumerable.Range(1, BreathTiers);
        var levels = Enumerable.Range(1, BreathLevels);
        // Integer division opens breaths two at a time: 1 and 2 at mount tier 2, 3 and 4 at tier
        // 3, 5 and 6 at tier 4.
        data.mountBreaths = [.. Breaths.Select((breath, i) => new WPDMountBreath
        {
            breathId = i + 1, nameKey = texts.Add("BREATH_NAME", i + 1, breath.Name), requiredMountTier = i / 2 + 2,
        })];
        data.mountBreathTiers =
        [
            .. from id in ids
               from tier in tiers
               select new WPDMountBreathTier
               {
                   breathId = id, tier = tier, enchantItemId = Items.Crystal, enchantItemCount = tier * 2,
                   evolutionItemId = Items.ShiningCrystal, evolutionItemCount = tier * 3,
               },
        ];
        // This must be filled before the attributes below, which are made from its rows.
        data.mountBreathTierLevels =
        [
            .. from id in ids
               from tier in tiers
               from level in levels
               select new WPDMountBreathTierLevel { breathId = id, tier = tier, level = level },
        ];
        data.mountBreathTierLevelAttr =
        [
            .. from row in data.mountBreathTierLevels
               let breath = Breaths[row.breathId - 1]
               from bonus in new Bonus[] { new(breath.Attribute, breath.Value), new(Accuracy, 1), new(Dodge, 1) }
               select new WPDMountBreathTierLevelAttr
               {
                   // Levels count on across tiers here too: tier 2 level 1 is step 6, which gives
                   // the first breath 150 * 6 = 900 MaxHp.
                   breathId = row.breathId, tier = row.tier, level = row.level, attrId = bonus.AttrId,
                   value = (float)bonus.Value * ((row.tier - 1) * BreathLevels + row.level),
               },
        ];
        data.mountBreathEnchantSets =
        [
            .. from tier in tiers
               select new WPDMountBreathEnchantSet
               {
                   // Set and tier share one number, by which the buffs below find their set. A
                   // breath added to the table raises breathCount in each set.
                   mountBreathEnchantSetId = tier, tier = tier, breathCount = Breaths.Length,
               },
        ];
        data.mountBreathEnchantSetBuffs =
        [
            .. from tier in tiers
               select new WPDMountBreathEnchantSetBuff
               {
                   mountBreathEnchantSetId = tier, attrId = MaxHp, value = 1_000 * tier,
               },
        ];
    }
}

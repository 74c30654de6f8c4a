/*
 * Builds the recipe and setting tables for improving gear and writes them into the game data. Fill
 * is the way in; its four steps assign whole tables and read none of them back, so their order is
 * free. The gear tables are mostly formulas over a range of levels, grades or tiers, many with
 * bounds from Gears, so a change there adds or drops rows here. The Runes list feeds the tables
 * that join runes to items and gear, with RunesOf deciding which runes suit a kind.
 */
using static Zererizoz.Protocol.AttributeId;

namespace Zererizoz.LocalRealm;

/// <summary>What it costs to make gear better, and to make the materials for it. Rates are of 10000.</summary>
static class Enhancement
{
    /// <param name="Strength">its cap on gear of the first tier, for each grade.</param>
    internal sealed record Rune(int Id, Words Name, int Attribute, double Strength)
    {
        /// <summary>
        /// Ids up to 5 are for weapons, the rest for armor. ItemId and RunesOf both rest on this
        /// split, so a sixth weapon rune can't just be added at the end of Runes.
        /// </summary>
        public bool IsForWeapons => Id <= 5;
        /// <summary>
        /// Both groups count their items from 1: rune 2 is WeaponRune + 2, and rune 6 is ArmorRune
        /// + 6 - 5, so ArmorRune + 1.
        /// </summary>
        public int ItemId => IsForWeapons ? Items.WeaponRune + Id : Items.ArmorRune + Id - 5;
    }

    internal static readonly Rune[] Runes =
    [
        new(1, ("Steel", "강철"), PhysicalOffense, 3), new(2, ("Arcane", "비전"), MagicalOffense, 3), new(3, ("Hawk", "매"), Accuracy, 2),
        new(4, ("Fury", "분노"), AddDamage, 1), new(5, ("Leech", "흡혈"), HpPerHit, 1),
        new(6, ("Life", "생명"), MaxHp, 15), new(7, ("Bulwark", "성벽"), PhysicalDefense, 1), new(8, ("Ward", "결계"), MagicalDefense, 1),
        new(9, ("Wind", "바람"), Dodge, 1), new(10, ("Stone", "바위"), DamageReduction, 0.5),
    ];

    /// <summary>
    /// Jewelry matches no rune, so it gets no rows in the tables built from this. A weapon gets
    /// runes 1 to 5 and other gear 6 to 10.
    /// </summary>
    static IEnumerable<Rune> RunesOf(Gears.Kind kind) => Runes.Where(rune => !kind.IsJewelry && rune.IsForWeapons == kind.IsWeapon);

    public static void Fill(WPDGameDatas data)
    {
        FillEnchanting(data);
        FillInheriting(data);
        FillRunes(data);
        FillMaterials(data);
    }

    static void FillEnchanting(WPDGameDatas data)
    {
        // Materials join in steps: Moonstone and scrolls from level 6, ShiningOrichalcum from
        // level 11. An id of 0 goes with a count of 0. Level 12 costs 200 + 100 * 1728 = 173,000
        // gold, 12 Orichalcum, 7 Moonstone, 2 ShiningOrichalcum and 7 scrolls. The rate stays at
        // Odds.Certain through level 3, then loses 800 a level, but not below 1000.
        data.gearEnchantRecipes =
        [
            .. from level in Enumerable.Range(1, Gears.MaxEnchantLevel)
               select new WPDGearEnchantRecipe
               {
                   enchantLevel = level, gold = 200 + 100 * level * level * level, orichalcumId = Items.Orichalcum,
                   orichalcumCount = level,
                   material1ItemId = level > 5 ? Items.Moonstone : 0, material1ItemCount = Math.Max(0, level - 5),
                   material2ItemId = level > 10 ? Items.ShiningOrichalcum : 0,
                   material2ItemCount = Math.Max(0, level - 10),
                   protectionScrollCount = level > 5 ? level - 5 : 0,
                   successRate = Math.Max(1000, Odds.Certain - Math.Max(0, level - 3) * 800),
               },
        ];
        // Three levels for each grade. Level 4 costs 500 * 16 = 8,000 gold and 4 of the material.
        data.gearAttrEnchantRecipes =
        [
            .. from level in Enumerable.Range(1, Gears.Grades * 3)
               select new WPDGearAttrEnchantRecipe
               {
                   attrEnchantLevel = level, gold = 500 * level * level, materialItemCount = level,
               },
        ];
        data.gearElementalEnchantRecipes =
        [
            .. from level in Enumerable.Range(1, 20)
               select new WPDGearElementalEnchantRecipe
               {
                   elementalLevel = level, gold = 500 * level, cardCount = level,
                   successRate = Math.Max(1500, Odds.Certain - level * 400),
               },
        ];
        // Range takes a start and a count, so this is levels 0 to 20. Unlike the enchant table
        // above it has a row for level 0, so gear without elemental levels has a price too: 20
        // dia, against 120 at level 20.
        data.gearElementalChangeRecipes =
        [
            .. from level in Enumerable.Range(0, 21)
               select new WPDGearElementalChangeRecipe { elementalLevel = level, dia = 20 + level * 5 },
        ];
        // The range runs from 2 to Gears.Tiers, so the first tier has no recipe. Tier 3 takes 100
        // * 9 = 900 powder.
        data.gearComposeRecipes =
        [
            .. from tier in Enumerable.Range(2, Gears.Tiers - 1)
               select new WPDGearComposeRecipe { tier = tier, magicPowder = 100 * tier * tier },
        ];
        // Rows start at grade 2, which takes the first jewel, Items.Jewel + 1. The jewels made in
        // FillMaterials end at Items.Jewel + 4, enough for grade 5. The rate has no floor: grade 2
        // gives 6600 and grade 5 gives 3000, and the formula stays above zero only up to grade 7.
        data.gearTranscendRecipes =
        [
            .. from grade in Enumerable.Range(2, Gears.Grades - 1)
               select new WPDGearTranscendRecipe
               {
                   grade = grade, gold = 5_000 * grade * grade, shineOrichalcumId = Items.ShiningOrichalcum,
                   shineOrichalcumCount = grade,
                   jewelId = Items.Jewel + grade - 1, jewelCount = grade, successRate = 9000 - grade * 1200,
               },
        ];
    }

    /// <summary>
    /// The level ranges match those of FillEnchanting, so a level that can be reached by enchanting
    /// has its row here. Elemental levels cost gold alone, with no goldRate or unOwnDia set.
    /// </summary>
    static void FillInheriting(WPDGameDatas data)
    {
        data.gearEnchantLevelInheritRecipes =
        [
            .. from level in Enumerable.Range(1, Gears.MaxEnchantLevel)
               select new WPDGearEnchantLevelInheritRecipe
               {
                   enchantLevel = level, gold = 2_000 * level, goldRate = 7000, unOwnDia = 10 * level,
               },
        ];
        data.gearAttrEnchantLevelInheritRecipes =
        [
            .. from level in Enumerable.Range(1, Gears.Grades * 3)
               select new WPDGearAttrEnchantLevelInheritRecipe
               {
                   attrEnchantLevel = level, gold = 2_000 * level, goldRate = 7000,
                   unOwnDia = 10 * level,
               },
        ];
        data.gearElementalLevelInheritRecipes =
        [
            .. from level in Enumerable.Range(1, 20)
               select new WPDGearElementalLevelInheritRecipe
               {
                   elementalLevel = level, gold = 1_000 * level,
               },
        ];
    }

    static void FillRunes(WPDGameDatas data)
    {
        data.gearRunes = [.. from rune in Runes select new WPDGearRune { runeId = rune.Id, attrId = rune.Attribute, materialItemId = rune.ItemId }];
        data.gearTypeRunes = [.. from kind in Gears.Kinds from rune in RunesOf(kind) select new WPDGearTypeRune { gearType = kind.Type, runeId = rune.Id }];
        // One row for each gear, grade from 2 up, and rune that suits its kind. The cap is rounded
        // up, so a weak rune is never capped at zero while growth is positive: Stone, at growth 1
        // and grade 3, gives 0.5 * 3 = 1.5, so 2.
        data.gearRuneEnchantSettings =
        [
            .. from gear in Gears.All
               from grade in Enumerable.Range(2, Gears.Grades - 1)
               from rune in RunesOf(gear.Kind)
               select new WPDGearRuneEnchantSetting
               {
                   gearId = gear.Id, grade = grade, runeId = rune.Id, maxValue = Math.Ceiling(rune.Strength * gear.Growth * grade),
               },
        ];
        // Covers the ultimate tiers as well as the common ones, and grade 1, for which the
        // settings above have no row. Grades 1 to 3 take one rune, grade 4 two and grade 5 three.
        data.gearRuneEnchantRecipes =
        [
            .. from tier in Enumerable.Range(1, Gears.Tiers + Gears.UltimateTiers)
               from grade in Enumerable.Range(1, Gears.Grades)
               select new WPDGearRuneEnchantRecipe
               {
                   tier = tier, grade = grade, gold = 500 * tier * grade,
                   materialItemCount = Math.Max(1, grade - 2),
               },
        ];
    }

    static void FillMaterials(WPDGameDatas data)
    {
        // Ten shards make the jewel of the same number. Jewel 3 takes ten of JewelShard + 3 and
        // 3,000 gold.
        data.jewelRecipes =
        [
            .. from i in Enumerable.Range(1, 4)
               select new WPDJewelRecipe
               {
                   itemId = Items.Jewel + i, requiredGold = 1_000 * i, jewelPieceId = Items.JewelShard + i, count = 10,
               },
        ];
        data.shineOrichalcumRecipes =
        [
            new()
            {
                itemId = Items.ShiningOrichalcum, requiredGold = 2_000, orichalcumId = Items.Orichalcum, orichalcumCount = 10,
                moonstoneId = Items.Moonstone, moonstoneCount = 3,
            },
        ];
        // A single recipe, not a list, and the one in this method with a successRate: 8000 of
        // 10000, so four tries in five.
        data.marbleRecipe = new()
        {
            requiredGold = 3_000, marblePieceId = Items.MarblePiece, marblePieceCount = 10, questionPieceId = Items.RiddlePiece,
            questionPieceCount = 3, successRate = 8000,
        };
    }
}

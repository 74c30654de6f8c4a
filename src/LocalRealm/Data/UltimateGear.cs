/*
 * Builds the tables for improving ultimate gear: caps for options and gems at each awakening
 * level, the results of enchanting, and the recipes with their costs and odds. Fill picks the
 * ultimate gears once, crosses them with the awakening levels, and hands the same levels to
 * FillRecipes. Cap gives the limits for both options and gems, so those tables agree with each
 * other. A gem's position in Gems decides its item and piece ids throughout, so a gem put in the
 * middle would shift the ids of those after it.
 */
using static Zererizoz.Protocol.AttributeId;

namespace Zererizoz.LocalRealm;

/// <summary>What can be done with the gear of advanced heroes: awaken, enchant, compose, and fill with gems. Rates are of 10000.</summary>
static class UltimateGear
{
    /// <summary>
    /// The levels run from 0 to this one, so there are 11 of them. The rates below fall with the
    /// level and stay positive up to 10; the awakening rate would drop below zero at 14.
    /// </summary>
    public const int MaxAwakening = 10;

    /// <summary>The kinds of gems. Every ultimate gear has a socket for each.</summary>
    public static readonly (Words Name, int Attribute, double Strength)[] Gems =
    [
        (("Life", "생명"), MaxHp, 40), (("Aim", "조준"), Accuracy, 4), (("Grace", "우아함"), Dodge, 4),
        (("Guard", "방어"), Block, 4), (("Thirst", "갈증"), HpPerHit, 2),
    ];

    /// <summary>The options that the ultimate enchant changes.</summary>
    static (int Attribute, double Strength)[] OptionsOf(Gears.Kind kind) => kind.IsWeapon
        ? [(kind.Attributes[0].Attribute, 16), (MaxHp, 60), (Accuracy, 6), (HpPerHit, 3)]
        : [(MaxHp, 80), (PhysicalDefense, 6), (MagicalDefense, 6), (Dodge, 3)];

    /// <summary>
    /// Each awakening level adds 30% of the starting cap, and the cast drops the fraction. A Life
    /// gem of strength 40 in tier 3 has a cap of 40 * 3 = 120 at level 0, and 120 * 4 = 480 at
    /// level 10.
    /// </summary>
    static int Cap(Gears.Gear gear, double strength, int level) => (int)(strength * gear.Tier * (1 + level * 0.3));

    public static void Fill(WPDGameDatas data)
    {
        Gears.Gear[] all = [.. from gear in Gears.All where gear.IsUltimate select gear];
        var levels = Enumerable.Range(0, MaxAwakening + 1);
        data.gearUltimateAttrs =
        [
            .. from gear in all
               from gem in Gems.Index()
               select new WPDGearUltimateAttr
               {
                   // Takes the cap at the highest awakening, the most the gem can ever reach; the
                   // limits for each level are in ultimateAwakeLevelAttrs. The index counts from
                   // 0, hence the + 1 to reach the gem's item id.
                   gearId = gear.Id, type = GearValue.Gem, attrId = gem.Item.Attribute,
                   maxValue = Cap(gear, gem.Item.Strength, MaxAwakening), gemId = Items.UltimateGem + 1 + gem.Index,
               },
        ];
        data.ultimateAwakeLevels =
        [
            .. from gear in all
               from level in levels
               select new WPDUltimateAwakeLevel
               {
                   // Runs from 0 at level 0 to 10,000 at level 10.
                   gearId = gear.Id, awakeLevel = level, weightingFactor = level * 1000,
               },
        ];
        data.ultimateAwakeLevelAttrs =
        [
            .. from gear in all
               from level in levels
               from type in (int[])[GearValue.Ultimate, GearValue.Gem]
               from value in type == GearValue.Gem ? Gems.Select(gem => (gem.Attribute, gem.Strength)) : OptionsOf(gear.Kind)
               select new WPDUltimateAwakeLevelAttr
               {
                   // Each gear and level gets nine rows, four for options and five for gems. An
                   // attribute such as MaxHp can be in both groups, so only the type tells the two
                   // rows apart.
                   gearId = gear.Id, awakeLevel = level, type = type, attrId = value.Attribute,
                   attrMaxValue = Cap(gear, value.Strength, level),
               },
        ];
        // A try raises an option by up to this share of its cap, or lowers it by up to half as much.
        data.ultimateEnchantResults =
        [
            .. from gear in all
               from level in levels
               from option in OptionsOf(gear.Kind)
               select new WPDUltimateEnchantResult
               {
                   // The share shrinks with awakening, from 2,000 (20%) at level 0 to 1,000 (10%)
                   // at level 10, while the cap it is taken from grows.
                   ultimateAwakeningLevel = level, gearId = gear.Id, attrId = option.Attribute,
                   increaseRate = 2_000 - level * 100,
               },
        ];
        FillRecipes(data, levels);
        data.ultimateNormalEnchantResults =
        [
            .. from material in Gears.All
               where GearRank.IsFine(material.Tier, GearRank.Unique)
               from gain in GainsFrom(material)
               select gain,
        ];
    }

    /// <summary>What ultimate gear gains when it is fed that gear: in the base values of its kind, and in every option.</summary>
    static IEnumerable<WPDUltimateNormalEnchantResult> GainsFrom(Gears.Gear material) =>
        from type in (int[])[GearValue.Base, GearValue.Option]
        from value in type == GearValue.Base ? material.Kind.Attributes : Gears.Options
        select new WPDUltimateNormalEnchantResult
        {
            // Rounding up makes even a small positive gain count as at least 1. With strength 4
            // and growth 2, a base value gains 1.2, rounded to 2, and an option 4.8, rounded to 5.
            // The gain depends on the gear that is fed, not on the one that receives it.
            materialGearId = material.Id, type = type, attrId = value.Attribute,
            value = (float)Math.Ceiling(value.Strength * material.Growth * (type == GearValue.Base ? 0.15 : 0.6)),
        };

    static void FillRecipes(WPDGameDatas data, IEnumerable<int> levels)
    {
        // Level 0 is skipped, so the rows run from 1 to 10. The success rate falls from 8,800 to
        // 2,500 as the materials grow with the level.
        data.ultimateAwakeRecipes =
        [
            .. from level in levels.Skip(1)
               select new WPDUltimateAwakeRecipe
               {
                   ultimateAwakeningLevel = level, requiredGold = 50_000 * level,
                   baseMaterialItemId = Items.AwakeningBoard, baseMaterialItemCount = level,
                   subMaterial1ItemId = Items.BrilliantOrichalcum, subMaterial1ItemCount = level,
                   subMaterial2ItemId = Items.ShiningOrichalcum, subMaterial2ItemCount = level * 2,
                   subMaterial3ItemId = Items.Moonstone, subMaterial3ItemCount = level * 5,
                   rateIncrease1ItemId = Items.Seed, rateIncrease2ItemId = Items.Seed + 1,
                   rateIncreaes3ItemId = Items.Seed + 2, successRate = 9500 - level * 700,
               },
        ];
        // Here level 0 has a row, as gear can be enchanted before it is awakened. The + 1 keeps
        // that row from costing nothing.
        data.ultimateEnchantRecipes =
        [
            .. from level in levels
               select new WPDUltimateEnchantRecipe
               {
                   ultimateAwakeningLevel = level, gold = 20_000 * (level + 1), unOwnDia = 20 * (level + 1),
                   materialItemId = Items.BrilliantOrichalcum, materialItemCount = level + 1,
               },
        ];
        data.ultimateNormalEnchantRecipe = new()
        {
            requiredGold = 30_000, material1ItemId = Items.BrilliantOrichalcum, material1ItemCount = 1,
            material2ItemId = Items.ShiningOrichalcum, material2ItemCount = 3,
            subMaterialItemType = ItemKind.Catalyst,
        };
        // Covers the tiers from FirstFineTier up to and including Gears.Tiers; the + 1 in the
        // count keeps the last one.
        data.ultimateGearComposeRecipes =
        [
            .. from tier in Enumerable.Range(GearRank.FirstFineTier, Gears.Tiers - GearRank.FirstFineTier + 1)
               select new WPDUltimateGearComposeRecipe
               {
                   // The rate is above zero only from tier 3 on: tier 3 has 500 (5%), tier 5 has
                   // 1,500.
                   tier = tier, successRate = 500 * (tier - 2), magicPowder = 300 * tier,
                   assist1ItemId = Items.Seed, assist2ItemId = Items.Seed + 1, assist3ItemId = Items.Seed + 2,
               },
        ];
        // Rows go from the highest fail rate to the lowest: 9,000 costs 10 scrolls, 0 costs 1.
        // Keep them descending when adding a row.
        data.ultimateGearComposeProtectionRecipe =
            [.. from i in Enumerable.Range(0, 10).Reverse()
                select new WPDUltimateGearComposeProtectionRecipe
                {
                    failRate = i * 1000, protectionItemId = Items.ProtectionScroll, protectionItemCount = i + 1,
                }];
        var gems = Enumerable.Range(1, Gems.Length);
        data.ultimateGemCreateRecipes =
        [
            .. from gem in gems
               select new WPDUltimateGemCreateRecipe
               {
                   itemId = Items.UltimateGem + gem, requiredGold = 20_000, ultimateGemPieceId = Items.UltimateGemPiece + gem,
                   requiredCount = 5, successRate = 8000,
               },
        ];
        // Gives back 3 pieces where making a gem takes 5, so making and extracting a gem in turn
        // loses pieces each time.
        data.ultimateGemExtractRecipes =
        [
            .. from gem in gems
               select new WPDUltimateGemExtractRecipe
               {
                   itemId = Items.UltimateGem + gem, ultimateGemPieceId = Items.UltimateGemPiece + gem, acquiredCount = 3,
               },
        ];
        data.ultimateGemEnchantRecipes =
        [
            .. from level in levels
               from i in Enumerable.Range(0, Gems.Length)
               select new WPDUltimateGemEnchantRecipe
               {
                   // The row is found by its attribute, not by a gem id, so no two gems may share
                   // one. The lowest roll stays at the gem's strength while the highest grows from
                   // twice to five times it: Life rolls 40 to 80 at level 0 and 40 to 200 at level
                   // 10.
                   ultimateAwakeningLevel = level, attrId = Gems[i].Attribute, gold = 20_000 * (level + 1),
                   unOwnDia = 20 * (level + 1),
                   materialItemId = Items.UltimateGem + 1 + i, materialItemCount = 1,
                   randomMinValue = (int)Gems[i].Strength, randomMaxValue = (int)(Gems[i].Strength * (2 + level * 0.3)),
               },
        ];
    }
}

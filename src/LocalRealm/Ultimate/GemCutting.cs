/*
 * Answers three commands about ultimate gems: making one from pieces, setting one into gear, and
 * breaking stacks up into pieces. Each handler first refuses what doesn't fit, then gathers costs
 * and yields in a Work or Deal, and builds its reply only once Close has returned null. Set also
 * changes the gear itself, and does so after Close, so that a refusal leaves the gear as it was.
 */
namespace Zererizoz.LocalRealm;

/// <summary>Making gems of pieces, setting them into ultimate gear, and breaking them up again.</summary>
sealed class GemCutting : UltimateCraft
{
    /// <summary>
    /// Extract's result when a named extra slot yields no stack. Set hands a number of its own to
    /// Close instead.
    /// </summary>
    const int RentalHasEnded = 106;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<UltimateGearGemEnchantCommandBody, UltimateGearGemEnchantResponseBody>(Set);
        commands.Play<UltimateGemCreateCommandBody, UltimateGemCreateResponseBody>(Make);
        commands.Play<UltimateGemExtractCommandBody, UltimateGemExtractResponseBody>(Extract);
    }

    public override void Outfit(Hero veteran) => new Bag(veteran).Put(Items.UltimateGemPiece + 1, 40);

    Reply<UltimateGearGemEnchantResponseBody> Set(Player player, UltimateGearGemEnchantCommandBody command)
    {
        var (hero, gear) = (player.Hero, UltimateOf(player, command.gearId));
        if (gear == null) return NotNow;
        var recipe = Tables.ultimateGemEnchantRecipes
            .FirstOrDefault(row => (row.ultimateAwakeningLevel, row.materialItemId) == (gear.awakeningLevel, command.ultimateGemId));
        // Without a recipe the attrId compared here is null and matches no row, so this test
        // covers a missing recipe too, and the lines below may use it. A full socket is refused
        // before anything is paid.
        if (CapsOf(gear, GearValue.Gem).FirstOrDefault(row => row.attrId == recipe?.attrId) is not { } cap || IsFull(gear, cap)) return NotNow;

        var work = new Work(hero, command.bOwnFirstUse).On(gear).Pay(recipe.gold).Take(recipe.materialItemId, recipe.materialItemCount);
        if (work.Close(rentalHasEnded: 102) is { } refusal) return refusal;

        // Changed caps the sum: a socket at 95 with a maximum of 100 that draws 10 ends at 100.
        NewGear.Set(gear, cap.type, cap.attrId, Changed(gear, cap, Luck.Next(recipe.randomMinValue, recipe.randomMaxValue + 1)));
        gear.owned = work.Binds;
        return new UltimateGearGemEnchantResponseBody
        {
            unOwnGold = hero.Self.gold, ownGold = hero.Self.ownGold, gearOwned = gear.owned, accountHeroGear = gear, changedInventorySlots = work.Changes,
        };
    }

    Reply<UltimateGemCreateResponseBody> Make(Player player, UltimateGemCreateCommandBody command)
    {
        var (hero, recipe) = (player.Hero, Tables.ultimateGemCreateRecipes.FirstOrDefault(row => row.itemId == command.createItemId));
        if (!player.Hero.IsAdvanced || recipe == null) return NotNow;
        bool success = Luck.Succeeds(recipe.successRate);
        // The price is the same whether the roll succeeded or not; failure only turns the yield
        // into 0.
        var work = new Work(hero, command.ownFirstUse).Pay(recipe.requiredGold).Take(recipe.ultimateGemPieceId, recipe.requiredCount)
            .Give(recipe.itemId, success ? 1 : 0);
        if (work.Close() is { } refusal) return refusal;
        return new UltimateGemCreateResponseBody
        {
            success = success, ownGold = hero.Self.ownGold, gold = hero.Self.gold, changedInventorySlots = work.Changes,
        };
    }

    /// <summary>Whole stacks are broken up, and the pieces of bound gems are bound.</summary>
    Reply<UltimateGemExtractResponseBody> Extract(Player player, UltimateGemExtractCommandBody command)
    {
        var (hero, named) = (player.Hero, command.targetSlots ?? []);
        if (!player.Hero.IsAdvanced || named.Length is 0 or > Limits.CutStacks || named.Contains(null)) return NotNow;
        var stacks = Array.ConvertAll(named, place => new Bag(hero)[place.slotNo, place.isExtraSlot]);
        // This has to come before the test for recipes: an empty slot finds no recipe either, and
        // would end in the general NotNow.
        if (named.Zip(stacks).Any(pair => pair is ({ isExtraSlot: true }, null))) return RentalHasEnded;
        var recipes = Array.ConvertAll(stacks, stack => Tables.ultimateGemExtractRecipes.FirstOrDefault(row => row.itemId == stack?.cm_itemId));
        // An empty slot has no recipe, so no null stack gets past this line. A slot named twice
        // would have its stack counted twice.
        if (recipes.Contains(null) || stacks.Distinct().Count() < stacks.Length) return NotNow;

        // Five bound gems with an acquiredCount of 3 become 15 bound pieces.
        var deal = stacks.Aggregate(new Deal(hero), (begun, stack) => begun.Take(stack, stack.cm_count))
            .Give(stacks.Zip(recipes, (stack, recipe) => new Stack(recipe.ultimateGemPieceId, stack.cm_count * recipe.acquiredCount, stack.cm_owned)));
        if (deal.Close() != null) return NotNow;
        return new UltimateGemExtractResponseBody { changedInventorySlots = deal.Changes };
    }
}

namespace Zererizoz.LocalRealm;

/// <summary>Composing three pieces of gear into one of the next tier, and making jewels, shining orichalcum and marbles.</summary>
sealed class Making : Craft
{
    public override void Add(RealtimeCommands commands)
    {
        commands.Play<ComposeGearCommandBody, ComposeGearResponseBody>(Compose);
        commands.Play<CreateJewelCommandBody, CreateJewelResponseBody>(MakeJewel);
        commands.Play<CreateShiningOrichalcumCommandBody, CreateShiningOrichalcumResponseBody>(MakeShiningOrichalcum);
        commands.Play<CreateMarbleCommandBody, CreateMarbleResponseBody>(MakeMarble);
    }

    public override void Outfit(Hero veteran)
    {
        int gearId = Gears.Id(GearKind.Helmet, veteran.BaseClass, tier: 6);
        for (int piece = 0; piece < 3; piece++) new Bag(veteran).Put(NewGear.Make(Realm.Data, gearId, grade: 3, new(piece)));
    }

    Reply<ComposeGearResponseBody> Compose(Player player, ComposeGearCommandBody command)
    {
        var hero = player.Hero;
        var (main, first, second) = (GearOf(player, command.mainGearId), GearOf(player, command.firstSubGearId), GearOf(player, command.secondSubGearId));
        PDAccountHeroGearEx[] all = [main, first, second];
        if (all.Contains(null) || all.Any(gear => (gear.gearId, gear.grade, gear.equippedGearSlotId) != (main.gearId, main.grade, 0))) return NotNow;
        var kind = Kind(main);
        if (kind.nextTierGearId == 0 || kind.gearType == GearKind.Emblem) return NotNow;
        if (HelpOf(command.assistantItemId, ItemKind.BlessScroll) is not { } help) return NotNow;

        var work = new Work(hero, command.ownFirstUse).On(main).Take(first).Take(second).Take(command.assistantItemId, help == 0 ? 0 : 1)
            .Pay(Currency.MagicPowder, Tables.gearComposeRecipes.First(row => row.tier == kind.tier + 1).magicPowder);
        if (work.Close(rentalHasEnded: 102) is { } refusal) return refusal;

        int[] blessRates = [0, Rules.gearComposeBlessRate1, Rules.gearComposeBlessRate2, Rules.gearComposeBlessRate3];
        bool isBlessed = Luck.Succeeds(blessRates[all.Count(gear => gear.IsBlessed())] + help);
        NewGear.Become(Realm.Data, main, kind.nextTierGearId, Luck);
        if (isBlessed) NewGear.Bless(Realm.Data, main, Luck);
        (main.owned, main.equipRequirementIgnored) = (work.Binds, false);
        hero.Did(new Deed.Composed(main, HasSucceeded: true));
        return new ComposeGearResponseBody
        {
            gearOwned = main.owned, gearId = main.gearId, changedGearAttributes = NewGear.ValuesOf(main), magicPowder = hero.Self.magicPowder,
            changedInventorySlots = work.Changes,
        };
    }

    Reply<CreateJewelResponseBody> MakeJewel(Player player, CreateJewelCommandBody command)
    {
        var (hero, recipe) = (player.Hero, Tables.jewelRecipes.FirstOrDefault(row => row.itemId == command.createItemId));
        if (recipe == null) return NotNow;
        var work = new Work(hero, command.ownFirstUse).Pay(recipe.requiredGold).Take(recipe.jewelPieceId, recipe.count).Give(recipe.itemId, 1);
        if (work.Close() is { } refusal) return refusal;
        return new CreateJewelResponseBody { ownGold = hero.Self.ownGold, gold = hero.Self.gold, changedInventorySlots = work.Changes };
    }

    Reply<CreateShiningOrichalcumResponseBody> MakeShiningOrichalcum(Player player, CreateShiningOrichalcumCommandBody command)
    {
        var (hero, recipe) = (player.Hero, Tables.shineOrichalcumRecipes[0]);
        var work = new Work(hero, command.ownFirstUse).Pay(recipe.requiredGold).Take(recipe.orichalcumId, recipe.orichalcumCount)
            .Take(recipe.moonstoneId, recipe.moonstoneCount).Give(recipe.itemId, 1);
        if (work.Close() is { } refusal) return refusal;
        return new CreateShiningOrichalcumResponseBody { ownGold = hero.Self.ownGold, gold = hero.Self.gold, changedInventorySlots = work.Changes };
    }

    Reply<CreateMarbleResponseBody> MakeMarble(Player player, CreateMarbleCommandBody command)
    {
        const int stats = 4;
        var (hero, recipe) = (player.Hero, Tables.marbleRecipe);
        bool success = Luck.Succeeds(recipe.successRate);
        var work = new Work(hero, command.ownFirstUse).Pay(recipe.requiredGold).Take(recipe.marblePieceId, recipe.marblePieceCount)
            .Take(recipe.questionPieceId, recipe.questionPieceCount).Give(Items.StatMarble + 1 + Luck.Next(stats), success ? 1 : 0);
        if (work.Close() is { } refusal) return refusal;
        hero.Did(new Deed.Used(Facility.Marbles));
        return new CreateMarbleResponseBody { success = success, ownGold = hero.Self.ownGold, gold = hero.Self.gold, changedInventorySlots = work.Changes };
    }
}

namespace Zererizoz.LocalRealm;

/// <summary>The hero's latest offer of an ultimate enchant, until he accepts it.</summary>
[Saved("EnchantOffer")]
sealed class EnchantOffer
{
    public Guid GearId { get; set; }
    public PDAccountHeroGearAttribute[] Changes { get; set; } = [];
}

/// <summary>Awakening ultimate gear, and enchanting its ultimate options.</summary>
sealed class Awakening : UltimateCraft
{
    const int AllAtCaps = 107, RentalHasEnded = 108;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<UltimateGearAwakeCommandBody, UltimateGearAwakeResponseBody>(Awaken);
        commands.Play<UltimateGearEnchantCommandBody, UltimateGearEnchantResponseBody>(TryForGold);
        commands.Play<UltimateGearEnchantByDiaCommandBody, UltimateGearEnchantByDiaResponseBody>(TryForDia);
        commands.Play<UltimateGearEnchantResultSaveCommandBody, UltimateGearEnchantResultSaveResponseBody>(Save);
    }

    public override void Outfit(Hero veteran)
    {
        foreach (int itemId in (int[])[Items.AwakeningBoard, Items.BrilliantOrichalcum, Items.ShiningOrichalcum, Items.Seed]) new Bag(veteran).Put(itemId, 30);
    }

    /// <summary>A failure costs the price, and no level.</summary>
    Reply<UltimateGearAwakeResponseBody> Awaken(Player player, UltimateGearAwakeCommandBody command)
    {
        var (hero, gear) = (player.Hero, UltimateOf(player, command.accountHeroGearId));
        if (gear == null || HelpOf(command.rateIncreaseItemId, ItemKind.Seed) is not { } help) return NotNow;
        if (Tables.ultimateAwakeRecipes.FirstOrDefault(row => row.ultimateAwakeningLevel == gear.awakeningLevel + 1) is not { } recipe) return NotNow;

        var work = new Work(hero, command.ownFirstUse).On(gear).Pay(recipe.requiredGold).Take(recipe.baseMaterialItemId, recipe.baseMaterialItemCount)
            .Take(recipe.subMaterial1ItemId, recipe.subMaterial1ItemCount).Take(recipe.subMaterial2ItemId, recipe.subMaterial2ItemCount)
            .Take(recipe.subMaterial3ItemId, recipe.subMaterial3ItemCount).Take(command.rateIncreaseItemId, help == 0 ? 0 : 1);
        if (work.Close(rentalHasEnded: 102) is { } refusal) return refusal;

        bool success = Luck.Succeeds(Assisted(recipe.successRate, help));
        (gear.awakeningLevel, gear.owned) = (gear.awakeningLevel + (success ? 1 : 0), work.Binds);
        return new UltimateGearAwakeResponseBody
        {
            success = success, gearOwned = gear.owned, gearUltimateAwakeningLevel = gear.awakeningLevel, ownGold = hero.Self.ownGold, gold = hero.Self.gold,
            changedInventorySlots = work.Changes,
        };
    }

    // --- The ultimate enchant ---

    Reply<UltimateGearEnchantResponseBody> TryForGold(Player player, UltimateGearEnchantCommandBody command)
    {
        var (hero, work) = (player.Hero, new Work(player.Hero, command.bOwnFirstUse));
        if (Try(player, command.gearId, recipe => work.Pay(recipe.gold)) is { } refusal) return refusal;
        return new UltimateGearEnchantResponseBody
        {
            gearOwned = work.Binds, ownGold = hero.Self.ownGold, gold = hero.Self.gold, changedAttributes = hero.Of<EnchantOffer>().Changes,
            changedInventorySlots = work.Changes,
        };
    }

    Reply<UltimateGearEnchantByDiaResponseBody> TryForDia(Player player, UltimateGearEnchantByDiaCommandBody command)
    {
        var (hero, work) = (player.Hero, new Work(player.Hero, command.bOwnFirstUse));
        if (Try(player, command.gearId, recipe => work.Pay(Currency.Dia, recipe.unOwnDia)) is { } refusal) return refusal;
        return new UltimateGearEnchantByDiaResponseBody
        {
            gearOwned = work.Binds, unOwnDia = hero.Self.dia, changedAttributes = hero.Of<EnchantOffer>().Changes, changedInventorySlots = work.Changes,
        };
    }

    /// <returns>null if the hero has paid and has a new offer; otherwise the return code.</returns>
    int? Try(Player player, Guid gearId, Func<WPDUltimateEnchantRecipe, Work> pay)
    {
        if (UltimateOf(player, gearId) is not { } gear) return NotNow;
        WPDUltimateAwakeLevelAttr[] caps = [.. CapsOf(gear, GearValue.Ultimate)];
        if (caps.All(cap => IsFull(gear, cap))) return AllAtCaps;
        var recipe = Tables.ultimateEnchantRecipes.First(row => row.ultimateAwakeningLevel == gear.awakeningLevel);
        var work = pay(recipe).On(gear).Take(recipe.materialItemId, recipe.materialItemCount);
        if (work.Close(RentalHasEnded) is { } refusal) return refusal;

        gear.owned = work.Binds;
        var offer = player.Hero.Of<EnchantOffer>();
        (offer.GearId, offer.Changes) = (gearId, [.. caps.Select(cap => new PDAccountHeroGearAttribute(cap.type, cap.attrId, RollChange(gear, cap)))]);
        return null;
    }

    float RollChange(PDAccountHeroGearEx gear, WPDUltimateAwakeLevelAttr cap)
    {
        var result = Tables.ultimateEnchantResults
            .First(row => (row.gearId, row.ultimateAwakeningLevel, row.attrId) == (cap.gearId, cap.awakeLevel, cap.attrId));
        int most = Math.Max(cap.attrMaxValue * result.increaseRate / Odds.Certain, 1);
        return Changed(gear, cap, Luck.Next(-most / 2, most + 1)) - NewGear.Get(gear, cap.type, cap.attrId);
    }

    /// <summary>
    /// What the client sends only says which offer the player has seen: a later try may have replaced it. The offer is paid and
    /// saving it uses nothing up, so the rental of the gear's bag may have ended meanwhile.
    /// </summary>
    Reply<UltimateGearEnchantResultSaveResponseBody> Save(Player player, UltimateGearEnchantResultSaveCommandBody command)
    {
        var (hero, gear, offer) = (player.Hero, UltimateOf(player, command.gearId), player.Hero.Of<EnchantOffer>());
        if (gear == null || offer.GearId != gear.id) return NotNow;
        var seen = from change in command.attributes ?? [] where change != null select (change.id, change.value);
        if (!offer.Changes.Select(change => (change.id, change.value)).ToHashSet().SetEquals(seen)) return NotNow;
        if (new Work(hero, isBoundFirst: true).On(gear).Close(RentalHasEnded) is { } refusal and not RentalHasEnded) return refusal;

        offer.GearId = default;
        foreach (var (cap, change) in CapsOf(gear, GearValue.Ultimate).Zip(offer.Changes))
            NewGear.Set(gear, cap.type, cap.attrId, Changed(gear, cap, change.value));
        return new UltimateGearEnchantResultSaveResponseBody { gearId = gear.gearId, accountHeroGear = gear };
    }
}

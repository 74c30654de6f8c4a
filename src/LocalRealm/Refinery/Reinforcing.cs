namespace Zererizoz.LocalRealm;

/// <summary>Raising a gear's enchant level, its elemental level and its runes, and feeding ultimate gear.</summary>
sealed class Reinforcing : Craft
{
    const int RuneRate = 7_000;

    /// <summary>A rune that grows gains one to three of so many parts of its cap.</summary>
    const int RuneSteps = 20;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<EnchantGearCommandBody, EnchantGearResponseBody>(Enchant);
        commands.Play<UltimateGearNormalEnchantCommandBody, UltimateGearNormalEnchantResponseBody>(Feed);
        commands.Play<GearAttributeEnchantCommandBody, GearAttributeEnchantResponseBody>(RaiseElement);
        commands.Play<GearRuneEnchantCommandBody, GearRuneEnchantResponseBody>(RaiseRune);
    }

    public override void Outfit(Hero veteran)
    {
        var bag = new Bag(veteran);
        int strength = veteran.BaseClass == HeroClass.Magician ? AttributeId.MagicalOffense : AttributeId.PhysicalOffense;
        int weaponRune = Array.Find(Enhancement.Runes, rune => rune.Attribute == strength).ItemId;
        foreach (int itemId in (int[])[Items.Orichalcum, Items.Moonstone, Items.ProtectionScroll, Items.MarblePiece, Items.RiddlePiece]) bag.Put(itemId, 90);
        foreach (int itemId in (int[])[Items.ElementStone + Gears.WeaponElement, weaponRune, Items.ArmorRune + 1]) bag.Put(itemId, 30);
        foreach (int itemId in (int[])[Items.EnchantAid + 2, Items.BlessScroll + 1]) bag.Put(itemId, 5);
    }

    Reply<EnchantGearResponseBody> Enchant(Player player, EnchantGearCommandBody command)
    {
        var (hero, gear) = (player.Hero, GearOf(player, command.accountHeroGearId));
        if (gear == null || Kind(gear).isUltimateGear || HelpOf(command.assistantItemId, ItemKind.EnchantAid) is not { } help) return NotNow;
        if (Tables.gearEnchantRecipes.FirstOrDefault(row => row.enchantLevel == gear.enchantLevel + 1) is not { } recipe) return NotNow;

        var work = new Work(hero, command.ownFirstUse).On(gear).Pay(recipe.gold).Take(recipe.orichalcumId, recipe.orichalcumCount)
            .Take(recipe.material1ItemId, recipe.material1ItemCount).Take(recipe.material2ItemId, recipe.material2ItemCount)
            .Take(Items.ProtectionScroll, command.isProtection ? recipe.protectionScrollCount : 0)
            .Take(command.assistantItemId, command.assistantItemId == 0 ? 0 : 1);
        if (work.Close(rentalHasEnded: 102) is { } refusal) return refusal;

        int ofVip = Realm.VipOf(hero).additionalEnchantSuccessRate;
        bool success = Luck.Succeeds(recipe.successRate + ofVip + help), isAtRisk = recipe.protectionScrollCount > 0 && !command.isProtection;
        SetEnchantLevel(player, gear, gear.enchantLevel + (success ? 1 : isAtRisk ? -1 : 0));
        gear.owned = work.Binds;
        hero.Did(new Deed.Enchanted(gear, success));
        return new EnchantGearResponseBody
        {
            success = success, gearOwned = gear.owned, gearEnchantLevel = gear.enchantLevel, ownGold = hero.Self.ownGold, gold = hero.Self.gold,
            changedInventorySlots = work.Changes,
        };
    }

    // --- Ultimate gear ---

    Reply<UltimateGearNormalEnchantResponseBody> Feed(Player player, UltimateGearNormalEnchantCommandBody command)
    {
        var (hero, recipe) = (player.Hero, Tables.ultimateNormalEnchantRecipe);
        var (gear, material) = (GearOf(player, command.targetGearId), GearOf(player, command.materialGearId));
        if (gear == null || material == null || !Feeds(material, gear)) return NotNow;
        if (HelpOf(command.subMaterialItemId, recipe.subMaterialItemType) is not { } help) return NotNow;
        var grown = Grown(gear, material, help == 0 ? 1 : help * 0.0001f);
        if (grown.Length == 0) return NotNow;

        var work = new Work(hero, command.bOwnFirstUse).On(gear).Take(material).Pay(recipe.requiredGold)
            .Take(recipe.material1ItemId, recipe.material1ItemCount).Take(recipe.material2ItemId, recipe.material2ItemCount)
            .Take(command.subMaterialItemId, help == 0 ? 0 : 1);
        if (work.Close(rentalHasEnded: 107) is { } refusal) return refusal;

        foreach (var value in grown) NewGear.Set(gear, value.type, value.id, value.value);
        gear.owned = work.Binds;
        hero.Did(new Deed.Enchanted(gear, HasSucceeded: true));
        return new UltimateGearNormalEnchantResponseBody
        {
            gearOwned = gear.owned, ownGold = hero.Self.ownGold, gold = hero.Self.gold, accountHeroGear = gear, changedInventorySlots = work.Changes,
        };
    }

    /// <summary>Jewelry feeds on what it was composed of, other gear on its own kind and class.</summary>
    bool Feeds(PDAccountHeroGearEx material, PDAccountHeroGearEx gear)
    {
        var (food, kind) = (Kind(material), Kind(gear));
        if (!kind.isUltimateGear || !GearRank.IsFine(food.tier, material.grade)) return false;
        return kind.gearType > 400
            ? food.ultimateComposeResultGearId1 == kind.gearId
            : food.gearType == kind.gearType && Classes.BaseOf(food.heroId) == Classes.BaseOf(kind.heroId);
    }

    /// <returns>the values that would change, as they would be.</returns>
    PDAccountHeroGearAttribute[] Grown(PDAccountHeroGearEx gear, PDAccountHeroGearEx material, float factor) =>
    [
        .. from gain in Tables.ultimateNormalEnchantResults
           where gain.materialGearId == material.gearId
           let now = NewGear.Get(gear, gain.type, gain.attrId)
           let grown = (int)Math.Min(now + gain.value * factor, CapOf(gear, gain.type, gain.attrId))
           where grown > now
           select new PDAccountHeroGearAttribute(gain.type, gain.attrId, grown),
    ];

    double CapOf(PDAccountHeroGearEx gear, int type, int attrId) => (type == GearValue.Base
        ? Tables.gearAttrs.FirstOrDefault(row => (row.gearId, row.attrId) == (gear.gearId, attrId))?.ultimateNormalEnchantMaxValue
        : Tables.gearOptionAttrs.FirstOrDefault(row => (row.gearId, row.grade, row.attrId) == (gear.gearId, gear.grade, attrId))
            ?.ultimateNormalEnchantMaxValue) ?? 0;

    // --- Elements and runes ---

    Reply<GearAttributeEnchantResponseBody> RaiseElement(Player player, GearAttributeEnchantCommandBody command)
    {
        var (hero, gear) = (player.Hero, GearOf(player, command.accountHeroGearId));
        if (gear == null || gear.attrEnchantLevel >= Grade(gear).maxGearAttrEnchantLevel) return NotNow;
        var kind = Kind(gear);
        var type = Tables.gearTypes.First(row => row.gearType == kind.gearType);
        if (!type.attrEnchantEnabled || !Tables.gearTiers.First(row => row.tier == kind.tier).attrEnchantEnabled) return NotNow;

        var recipe = Tables.gearAttrEnchantRecipes.First(row => row.attrEnchantLevel == gear.attrEnchantLevel + 1);
        var work = new Work(hero, command.ownFirstUse).On(gear).Pay(recipe.gold).Take(type.attrEnchantMaterialItemId, recipe.materialItemCount);
        if (work.Close(rentalHasEnded: 102) is { } refusal) return refusal;

        (gear.attrEnchantLevel, gear.owned) = (recipe.attrEnchantLevel, work.Binds);
        hero.Did(new Deed.Used(Facility.Element));
        return new GearAttributeEnchantResponseBody
        {
            attrEnchantLevel = gear.attrEnchantLevel, gearOwned = gear.owned, ownGold = hero.Self.ownGold, gold = hero.Self.gold,
            changedInventorySlots = work.Changes,
        };
    }

    Reply<GearRuneEnchantResponseBody> RaiseRune(Player player, GearRuneEnchantCommandBody command)
    {
        var (hero, gear) = (player.Hero, GearOf(player, command.accountHeroGearId));
        if (gear == null || RuneCap(gear, command.runeId) is not { } cap) return NotNow;
        var rune = Array.Find(gear.runes, rune => rune.id == command.runeId) ?? new() { id = command.runeId };
        if (rune.value >= cap) return NotNow;

        int tier = Kind(gear).tier, materialId = Tables.gearRunes.First(row => row.runeId == rune.id).materialItemId;
        var recipe = Tables.gearRuneEnchantRecipes.First(row => (row.tier, row.grade) == (tier, gear.grade));
        var work = new Work(hero, command.ownFirstUse).On(gear).Pay(recipe.gold).Take(materialId, recipe.materialItemCount);
        if (work.Close(rentalHasEnded: 103) is { } refusal) return refusal;

        if (Luck.Succeeds(RuneRate)) rune.value = Math.Min(rune.value + MathF.Ceiling(cap * Luck.Next(1, 4) / RuneSteps), cap);
        (gear.runes, gear.owned) = ([.. gear.runes.Union([rune]).OrderBy(one => one.id)], work.Binds);
        hero.Did(new Deed.Used(Facility.Runes));
        return new GearRuneEnchantResponseBody
        {
            value = rune.value, gearOwned = gear.owned, ownGold = hero.Self.ownGold, gold = hero.Self.gold, changedInventorySlots = work.Changes,
        };
    }
}

namespace Zererizoz.LocalRealm;

/// <summary>Handing a gear's level, elemental level or runes on to another: by chance for gold, for certain for diamonds.</summary>
sealed class Inheriting : Craft
{
    /// <summary>What a source has to give to a goal, and what that costs.</summary>
    sealed record Legacy(int Gold, int GoldRate, int Dia, Action HandOn);

    sealed record Result(PDAccountHeroGearEx Source, PDAccountHeroGearEx Goal, bool IsSuccess, WPDAccountHero Self);

    /// <returns>null if the goal would gain nothing.</returns>
    delegate Legacy Will(Player player, PDAccountHeroGearEx source, PDAccountHeroGearEx goal);

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<InheritGearEnchantLevelCommandBody, InheritGearEnchantLevelResponseBody>((player, command) =>
            Inherit(player, command.extractionGearId, command.inheritGearId, command.ownFirstUse, Level, LevelReply));
        commands.Play<InheritGearAttrEnchantLevelCommandBody, InheritGearAttrEnchantLevelResponseBody>((player, command) =>
            Inherit(player, command.extractionGearId, command.inheritGearId, command.ownFirstUse, Element, ElementReply));
        commands.Play<InheritGearRuneCommandBody, InheritGearRuneResponseBody>((player, command) =>
            Inherit(player, command.extractionGearId, command.inheritGearId, command.ownFirstUse, Runes, RuneReply));
        commands.Play<InheritGearEnchantLevelbyDiaCommandBody, InheritGearEnchantLevelbyDiaResponseBody>((player, command) =>
            Inherit(player, command.extractionGearId, command.inheritGearId, isBoundGoldFirst: null, Level, LevelByDiaReply));
        commands.Play<InheritGearAttrEnchantLevelbyDiaCommandBody, InheritGearAttrEnchantLevelbyDiaResponseBody>((player, command) =>
            Inherit(player, command.extractionGearId, command.inheritGearId, isBoundGoldFirst: null, Element, ElementByDiaReply));
        commands.Play<InheritGearRunebyDiaCommandBody, InheritGearRunebyDiaResponseBody>((player, command) =>
            Inherit(player, command.extractionGearId, command.inheritGearId, isBoundGoldFirst: null, Runes, RuneByDiaReply));
    }

    /// <param name="isBoundGoldFirst">with null, diamonds pay.</param>
    Reply<T> Inherit<T>(Player player, Guid sourceId, Guid goalId, bool? isBoundGoldFirst, Will will, Func<Result, T> reply) where T : ResponseBody
    {
        var (source, goal) = (GearOf(player, sourceId), GearOf(player, goalId));
        if (source == null || goal == null || !AreKin(Kind(source), Kind(goal)) || will(player, source, goal) is not { } legacy) return NotNow;

        var work = new Work(player.Hero, isBoundGoldFirst ?? false).On(source).On(goal);
        if (isBoundGoldFirst == null) work.Pay(Currency.Dia, legacy.Dia);
        else work.Pay(legacy.Gold);
        if (work.Close(rentalHasEnded: 104) is { } refusal) return refusal;

        bool isSuccess = isBoundGoldFirst == null || Luck.Succeeds(legacy.GoldRate);
        if (isSuccess)
        {
            legacy.HandOn();
            goal.owned = work.Binds;
        }
        player.Hero.Did(new Deed.Used(Facility.Inheritance));
        return reply(new(source, goal, isSuccess, player.Hero.Self));
    }

    static bool AreKin(WPDGear source, WPDGear goal) =>
        GearKind.SlotOf(source.gearType) == GearKind.SlotOf(goal.gearType) && Classes.BaseOf(source.heroId) == Classes.BaseOf(goal.heroId)
        && source.gearType != GearKind.Emblem && (goal.isUltimateGear || !source.isUltimateGear);

    // --- What is handed on ---

    /// <summary>Ultimate gear has an awakening level in place of the enchant level.</summary>
    Legacy Level(Player player, PDAccountHeroGearEx source, PDAccountHeroGearEx goal)
    {
        int level = Math.Min(LevelOf(source), Kind(goal).isUltimateGear ? UltimateGear.MaxAwakening : Gears.MaxEnchantLevel);
        if (level <= LevelOf(goal)) return null;
        var recipe = Tables.gearEnchantLevelInheritRecipes.First(row => row.enchantLevel == LevelOf(source));
        return new(recipe.gold, recipe.goldRate, recipe.unOwnDia, () =>
        {
            SetLevel(source, 0);
            SetLevel(goal, level);
        });

        int LevelOf(PDAccountHeroGearEx gear) => Kind(gear).isUltimateGear ? gear.awakeningLevel : gear.enchantLevel;

        void SetLevel(PDAccountHeroGearEx gear, int to)
        {
            if (Kind(gear).isUltimateGear) gear.awakeningLevel = to;
            else SetEnchantLevel(player, gear, to);
        }
    }

    Legacy Element(Player player, PDAccountHeroGearEx source, PDAccountHeroGearEx goal)
    {
        int level = Math.Min(source.attrEnchantLevel, Grade(goal).maxGearAttrEnchantLevel), tier = Kind(goal).tier;
        if (level <= goal.attrEnchantLevel || !Tables.gearTiers.First(row => row.tier == tier).attrEnchantEnabled) return null;
        var recipe = Tables.gearAttrEnchantLevelInheritRecipes.First(row => row.attrEnchantLevel == source.attrEnchantLevel);
        return new(recipe.gold, recipe.goldRate, recipe.unOwnDia, () => (source.attrEnchantLevel, goal.attrEnchantLevel) = (0, level));
    }

    /// <summary>The source's runes take the place of all that the goal had.</summary>
    Legacy Runes(Player player, PDAccountHeroGearEx source, PDAccountHeroGearEx goal)
    {
        PDAccountHeroGearRune[] runes =
            [.. from rune in source.runes select new PDAccountHeroGearRune { id = rune.id, value = Math.Min(rune.value, RuneCap(goal, rune.id) ?? 0) }];
        if (!runes.Any(rune => rune.value > (Array.Find(goal.runes, own => own.id == rune.id)?.value ?? 0))) return null;
        return new(Rules.gearRuneInheritGold, Rules.gearRuneInheritGoldRate, Rules.gearRuneInheritUnOwnDia, () => (source.runes, goal.runes) = ([], runes));
    }

    // --- The replies ---

    static InheritGearEnchantLevelResponseBody LevelReply(Result result) => new()
    {
        extractionGearEnchantLevel = result.Source.enchantLevel, extractionGearAwakeningLevel = result.Source.awakeningLevel,
        inheritGearEnchantLevel = result.Goal.enchantLevel, inheritGearAwakeningLevel = result.Goal.awakeningLevel,
        intheritGearOwned = result.Goal.owned, success = result.IsSuccess, ownGold = result.Self.ownGold, gold = result.Self.gold,
    };

    static InheritGearAttrEnchantLevelResponseBody ElementReply(Result result) => new()
    {
        extractionGearAttrEnchantLevel = result.Source.attrEnchantLevel, inheritGearAttrEnchantLevel = result.Goal.attrEnchantLevel,
        inheritGearOwned = result.Goal.owned, success = result.IsSuccess, ownGold = result.Self.ownGold, gold = result.Self.gold,
    };

    static InheritGearRuneResponseBody RuneReply(Result result) => new()
    {
        extractionGearRunes = result.Source.runes, inheritGearRunes = result.Goal.runes,
        inheritGearOwned = result.Goal.owned, success = result.IsSuccess, ownGold = result.Self.ownGold, gold = result.Self.gold,
    };

    static InheritGearEnchantLevelbyDiaResponseBody LevelByDiaReply(Result result) => new()
    {
        extractionGearEnchantLevel = result.Source.enchantLevel, extractionGearAwakeningLevel = result.Source.awakeningLevel,
        inheritGearEnchantLevel = result.Goal.enchantLevel, inheritGearAwakeningLevel = result.Goal.awakeningLevel,
        intheritGearOwned = result.Goal.owned, dia = result.Self.dia,
    };

    static InheritGearAttrEnchantLevelbyDiaResponseBody ElementByDiaReply(Result result) => new()
    {
        extractionGearAttrEnchantLevel = result.Source.attrEnchantLevel, inheritGearAttrEnchantLevel = result.Goal.attrEnchantLevel,
        inheritGearOwned = result.Goal.owned, dia = result.Self.dia,
    };

    static InheritGearRunebyDiaResponseBody RuneByDiaReply(Result result) => new()
    {
        extractionGearRunes = result.Source.runes, inheritGearRunes = result.Goal.runes, inheritGearOwned = result.Goal.owned, dia = result.Self.dia,
    };
}

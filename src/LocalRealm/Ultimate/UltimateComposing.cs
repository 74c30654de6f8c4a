/*
 * Answers the command that composes a main gear and two others into an ultimate one, which may
 * fail. Compose checks the three with GoesWith, adds up their chances, rolls, and settles the
 * costs in a Work. Only after Close has accepted them does MakeUltimate turn the main gear itself
 * into the result, so it keeps its identity and no new gear is put into the bag.
 */
namespace Zererizoz.LocalRealm;

/// <summary>Turning three pieces of unique gear into an ultimate one.</summary>
sealed class UltimateComposing : UltimateCraft
{
    public override void Add(RealtimeCommands commands) => commands.Play<UltimateGearComposeCommandBody, UltimateGearComposeResponseBody>(Compose);

    public override void Outfit(Hero veteran)
    {
        // Three boots of one kind, as many as one composing takes.
        int gearId = Gears.Id(GearKind.Boots, veteran.BaseClass, GearRank.FirstFineTier);
        for (int piece = 0; piece < 3; piece++)
        {
            var boots = NewGear.Make(Realm.Data, gearId, grade: 4, new(piece), owned: true);
            boots.enchantLevel = Veterans.EnchantLevel;
            new Bag(veteran).Put(boots);
        }
    }

    Reply<UltimateGearComposeResponseBody> Compose(Player player, UltimateGearComposeCommandBody command)
    {
        var hero = player.Hero;
        var (main, first, second) = (GearOf(player, command.mainGearId), GearOf(player, command.firstSubGearId), GearOf(player, command.secondSubGearId));
        PDAccountHeroGearEx[] all = [main, first, second];
        // The test for null has to stay in front, since GoesWith reads both gears. The main gear
        // is also compared with itself, which puts it through the same tests for being unequipped,
        // fine and composable.
        if (!player.Hero.IsAdvanced || all.Contains(null) || !all.All(gear => GoesWith(main, gear))) return NotNow;
        if (HelpOf(command.assistantItemId, ItemKind.Seed) is not { } help) return NotNow;

        var recipes = Array.ConvertAll(all, gear => Tables.ultimateGearComposeRecipes.First(row => row.tier == Kind(gear).tier));
        // Each gear adds the rate of its own tier. Three rates of 1000 make 3000, and a seed whose
        // help is a tenth of Odds.Certain lifts that to 3300.
        int rate = Assisted(recipes.Sum(row => row.successRate), help);
        if (command.isProtection && rate >= Odds.Certain) return NotNow;
        // The first row that fits wins, so the table's order counts: with failRates of 5000, 2000
        // and 0, a 3000 chance of failure picks 2000. A seed can lift the rate above certainty,
        // hence the floor of 0. The row is looked up even without protection, and First throws if
        // none fits.
        var protection = Tables.ultimateGearComposeProtectionRecipe.First(row => row.failRate <= Math.Max(Odds.Certain - rate, 0));

        // Rolled before the costs are settled, because the outcome decides whether the two other
        // gears are taken.
        bool success = Luck.Succeeds(rate);
        var work = new Work(hero, command.bOwnFirstUse).On(main).Pay(Currency.MagicPowder, recipes.Sum(row => row.magicPowder))
            .Take(command.assistantItemId, help == 0 ? 0 : 1).Take(protection.protectionItemId, command.isProtection ? protection.protectionItemCount : 0);
        // Only a protected failure spares the two other gears. Powder, seed and protection items
        // are charged either way, and the main gear is never taken.
        work = command.isProtection && !success ? work.Beside(first).Beside(second) : work.Take(first).Take(second);
        if (work.Close(rentalHasEnded: 102) is { } refusal) return refusal;

        if (success)
        {
            MakeUltimate(main, hero.Self.heroId);
            main.owned = work.Binds;
        }
        // Failures are reported too. After a success the deed carries the gear in its new form.
        hero.Did(new Deed.Composed(main, success));
        return new UltimateGearComposeResponseBody
        {
            isSuccess = success, gearId = main.gearId, gearGrade = main.grade, gearOwned = main.owned, awakeLevel = main.awakeningLevel,
            changedGearAttributes = NewGear.ValuesOf(main), equipRequirementIgnored = main.equipRequirementIgnored, magicPowder = hero.Self.magicPowder,
            changedInventorySlots = work.Changes,
        };
    }

    /// <summary>Gear of a class may be of another tier than the main gear; jewelry has to lead to the same result.</summary>
    bool GoesWith(PDAccountHeroGearEx main, PDAccountHeroGearEx gear)
    {
        // Gear with a heroId of 0 belongs to no class, so the last condition compares its results.
        // For class gear the same type and class are enough.
        var (line, kind) = (Kind(main), Kind(gear));
        return gear.equippedGearSlotId == 0 && GearRank.IsFine(kind.tier, gear.grade) && kind.ultimateComposeResultGearId1 != 0
            && (kind.gearType, kind.heroId) == (line.gearType, line.heroId)
            && (kind.heroId != 0 || kind.ultimateComposeResultGearId1 == line.ultimateComposeResultGearId1);
    }

    /// <summary>Gear that has no result for the hero's class becomes its first. What was blessed is blessed anew.</summary>
    void MakeUltimate(PDAccountHeroGearEx gear, int classId)
    {
        // Both the kind and the blessing are read before the gear changes, as the steps below
        // still need what it was.
        var kind = Kind(gear);
        var second = Tables.gears.FirstOrDefault(row => (row.gearId, row.heroId) == (kind.ultimateComposeResultGearId2, classId));
        bool wasBlessed = gear.IsBlessed();
        (gear.grade, gear.enchantLevel, gear.equipRequirementIgnored) = (Gears.Grades, 0, false);
        NewGear.Become(Realm.Data, gear, second?.gearId ?? kind.ultimateComposeResultGearId1, Luck);
        if (wasBlessed) NewGear.Bless(Realm.Data, gear, Luck);
    }
}

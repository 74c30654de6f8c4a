/*
 * Moves gear between a hero's body and his bag, and lets him identify it, break it down into
 * powder and materials, or look at another hero's piece. A piece stays in hero.Gears wherever it
 * lies: equippedGearSlotId tells where it is worn, and a bag slot refers to it by id. Only
 * Disassemble removes it from that list. Equip and Unequip change the gear first and then show it
 * to others, because the messages carry the move speed that results.
 */
namespace Zererizoz.LocalRealm;

/// <summary>Putting gear on and taking it off, identifying it, and taking it apart.</summary>
sealed class Gearing : Feature
{
    /// <summary>
    /// Show has its own meanings for 101 and 102; the first two names serve the other commands.
    /// </summary>
    const int NotNow = 101, RentalHasEnded = 102, NobodyThere = 101, NoSuchGear = 102;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<EquipGearCommandBody, EquipGearResponseBody>(Equip);
        commands.Play<UnequipGearCommandBody, UnequipGearResponseBody>(Unequip);
        commands.Play<IdentifyGearCommandBody, IdentifyGearResponseBody>(Identify);
        commands.Play<DisassembleGearCommandBody, DisassembleGearResponseBody>(Disassemble);
        commands.Play<AccountHeroGearInfoCommandBody, AccountHeroGearInfoResponseBody>(Show);
    }

    Reply<EquipGearResponseBody> Equip(Player player, EquipGearCommandBody command)
    {
        var hero = player.Hero;
        var bag = new Bag(hero);
        var gear = hero.Gears.Find(gear => gear.id == command.accountHeroGearId);
        if (gear != null && bag.IsLocked(gear)) return RentalHasEnded;
        // Without a slot in the bag the piece is already worn or lies in the warehouse, whose gear
        // is in hero.Gears too.
        if (gear == null || bag.SlotOf(gear) == null || !CanWear(Realm.Data, hero, gear, command.gearSlotId)) return NotNow;

        var leaving = hero.Worn.Where(worn => worn.equippedGearSlotId == command.gearSlotId).ToList();
        // A two-handed weapon and a shield exclude each other, so whichever is put on drives out
        // the other, besides what was in its own slot.
        if (command.gearSlotId == Gears.ShieldSlot && hero.Weapon is { } weapon && Kind(weapon).twoHand) leaving.Add(weapon);
        if (command.gearSlotId == Gears.WeaponSlot && Kind(gear).twoHand)
            leaving.AddRange(hero.Worn.Where(worn => worn.equippedGearSlotId == Gears.ShieldSlot));
        // The piece put on frees one slot itself. With a full bag one piece can be swapped (0 + 1
        // against 1), but a two-handed weapon can't replace both weapon and shield (0 + 1 against
        // 2).
        if (bag.FreeSlots + 1 < leaving.Count) return NotNow;

        // Noted before Put, on which Unequip also relies to take gear off. The slot being filled
        // is left out, as the equip message covers it.
        int[] emptied = [.. leaving.Select(worn => worn.equippedGearSlotId).Where(slotId => slotId != command.gearSlotId)];
        // Taken out before the others go in, since the check above has counted on its slot.
        bag.Take(gear);
        foreach (var worn in leaving) bag.Put(worn);
        gear.equippedGearSlotId = command.gearSlotId;
        foreach (int slotId in emptied) ShowEmpty(player, slotId);
        player.Show(new SEBEquipGearEventBody
        {
            accountHeroId = hero.Id, gearSlotId = command.gearSlotId, gearId = gear.gearId, enchantLevel = gear.enchantLevel,
            moveSpeed = HeroValues.MoveSpeed(Realm.Data, hero),
        });
        return new EquipGearResponseBody { placedInventorySlots = [.. leaving.Select(worn => PlaceOf(bag, worn))] };
    }

    /// <summary>
    /// A kind whose place is 2 fits slots 2 and 3, and one whose place is 4 fits 4 and 5. A heroId
    /// of 0 lets every class wear it. equipRequirementIgnored waives the level alone, not the class
    /// or the identifying.
    /// </summary>
    public static bool CanWear(GameData data, Hero hero, PDAccountHeroGearEx gear, int slotId)
    {
        var kind = data.Gear(gear.gearId);
        int place = GearKind.SlotOf(kind.gearType);
        bool fits = place == slotId || (place is 2 or 4 && slotId == place + 1); // earrings and rings come in pairs
        return fits && gear.identified && (kind.heroId == 0 || kind.heroId == hero.Self.heroId || kind.heroId == hero.BaseClass)
            && (gear.equipRequirementIgnored || hero.TotalLevel >= kind.requiredHeroLevel);
    }

    /// <summary>
    /// The gear must lie in the bag already, because a missing slot would throw here.
    /// </summary>
    static PDInventorySlotSimple PlaceOf(Bag bag, PDAccountHeroGearEx gear)
    {
        var slot = bag.SlotOf(gear);
        return new() { slotNo = slot.slotNo, isExtraSlot = slot.isExtraSlot };
    }

    WPDGear Kind(PDAccountHeroGearEx gear) => Realm.Data.Gear(gear.gearId);

    void ShowEmpty(Player player, int slotId) => player.Show(new SEBUnequipGearEventBody
    {
        accountHeroId = player.Hero.Id, gearSlotId = slotId, moveSpeed = HeroValues.MoveSpeed(Realm.Data, player.Hero),
    });

    Reply<UnequipGearResponseBody> Unequip(Player player, UnequipGearCommandBody command)
    {
        var bag = new Bag(player.Hero);
        var gear = player.Hero.Worn.FirstOrDefault(worn => worn.equippedGearSlotId == command.gearSlotId);
        // Put comes last, and if it fails, nothing is shown.
        if (gear == null || !bag.Put(gear)) return NotNow;
        ShowEmpty(player, command.gearSlotId);
        var place = PlaceOf(bag, gear);
        return new UnequipGearResponseBody { inventorySlotNo = place.slotNo, isExtraSlot = place.isExtraSlot };
    }

    static Reply<IdentifyGearResponseBody> Identify(Player player, IdentifyGearCommandBody command)
    {
        var bag = new Bag(player.Hero);
        if (bag.IsLocked(command.isExtraSlot)) return RentalHasEnded;
        // An empty slot gives a null id, which matches no gear and ends in NotNow.
        var gear = player.Hero.Gears.Find(gear => gear.id == bag[command.slotNo, command.isExtraSlot]?.eq_accountHeroGearId);
        if (gear == null || gear.identified) return NotNow;
        gear.identified = true;
        return new IdentifyGearResponseBody { accountHeroGear = gear };
    }

    Reply<DisassembleGearResponseBody> Disassemble(Player player, DisassembleGearCommandBody command)
    {
        var hero = player.Hero;
        var gears = hero.Gears.FindAll(gear => gear.equippedGearSlotId == 0 && command.accountHeroGears.Contains(gear.id));
        // All or nothing: one unknown or worn piece refuses the whole command. So does an id given
        // twice, as [7, 7] finds one piece for two ids.
        if (gears.Count == 0 || gears.Count != command.accountHeroGears.Length) return NotNow;
        var bag = new Bag(hero);
        if (gears.Exists(bag.IsLocked)) return RentalHasEnded;
        if (gears.Exists(gear => bag.SlotOf(gear) == null)) return NotNow;

        foreach (var gear in gears)
        {
            bag.Take(gear);
            hero.Gears.Remove(gear);
            // Kept at the powder that this piece brings, the same amount that goes into the sum
            // below.
            Buyback.Keep(Realm, hero, gear, PowderOf(gear));
        }
        int powder = gears.Sum(PowderOf);
        hero.Earn(Currency.MagicPowder, powder);
        // Yield draws lots whenever it is enumerated, so the result is fixed in an array once; the
        // bag and the reply then agree. Equal materials are added up: 3 and 2 of one item, both
        // bound, become one entry of 5.
        PDGearDisassembleResultItem[] items = [.. gears.SelectMany(Yield).GroupBy(part => (part.ItemId, part.IsBound))
            .Select(same => new PDGearDisassembleResultItem { itemId = same.Key.ItemId, owned = same.Key.IsBound, count = same.Sum(part => part.Count) })];
        foreach (var item in items) bag.Put(item.itemId, item.count, item.owned);
        return new DisassembleGearResponseBody { resultMagicPowder = powder, resultItems = items, changedInventorySlots = bag.Changes };
    }

    /// <summary>
    /// A gear and grade without a row in the table bring no powder.
    /// </summary>
    int PowderOf(PDAccountHeroGearEx gear) =>
        Tables.gearGradeDisassembleResults.FirstOrDefault(row => (row.gearId, row.grade) == (gear.gearId, gear.grade))?.magicPowder ?? 0;

    /// <summary>Materials come by luck, and are bound if the gear was.</summary>
    IEnumerable<Stack> Yield(PDAccountHeroGearEx gear) =>
        from row in Tables.gearDisassembleResults
        where (row.grade, row.tier) == (gear.grade, Kind(gear).tier) && Luck.Succeeds(row.acquireRate)
        select new Stack(row.acquireItemId, Luck.Next(row.minAmount, row.maxAmount + 1), gear.owned);

    /// <summary>
    /// Finds any piece the owner has, worn or not, and tells a missing hero from a missing piece.
    /// </summary>
    Reply<AccountHeroGearInfoResponseBody> Show(Player player, AccountHeroGearInfoCommandBody command)
    {
        var owner = Realm.FindHero(command.accountHeroId);
        if (owner == null) return NobodyThere;
        var gear = owner.Gears.Find(gear => gear.id == command.accountHeroGearId);
        return gear == null ? NoSuchGear : new AccountHeroGearInfoResponseBody { targetAccountHeroGear = gear };
    }
}

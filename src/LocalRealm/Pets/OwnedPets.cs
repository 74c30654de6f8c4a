/*
 * Handles what a hero does with the pets he has: equipping them, taking one along, raising them
 * with hearts, dismantling them and completing collections. The handlers work on the hero's
 * PetsOwned, where a pet is either AtHome or Equipped, and leave the moves between the two lists
 * to the hero's extension methods such as EquipPet, TakeInPet and GoWith. CompanionSlotId names
 * the equipped pet at his side, on which the bonuses of the equipped pets depend. LevelOf finds
 * the table row of a pet, which sets its prices, its yield in hearts and, through BonusesOf, its
 * stats. Checks come before payment, and changes to the pets come last.
 */
using static Zererizoz.Protocol.AttributeId;

namespace Zererizoz.LocalRealm;

/// <summary>Equipping, raising and dismantling pets, their slots and their collections.</summary>
sealed class OwnedPets : Feature
{
    const int NotNow = 101;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<EquipPetCommandBody, EquipPetResponseBody>(Equip);
        commands.Play<UnequipPetCommandBody, UnequipPetResponseBody>(Unequip);
        commands.Play<ParticipatePetCommandBody, ParticipatePetResponseBody>(Participate);
        commands.Play<UnparticipatePetCommandBody, UnparticipatePetResponseBody>(Return);
        commands.Play<LevelUpPetCommandBody, LevelUpPetResponseBody>(Raise);
        commands.Play<ArrangePetInventoryCommandBody, ArrangePetInventoryResponseBody>(Arrange);
        // Dismantle serves both commands and only says whether it worked, so the reply is built
        // here from the balance afterwards.
        commands.Play<DisassemblePetCommandBody, DisassemblePetResponseBody>((player, command) =>
            Dismantle(player.Hero, command.accountHeroPets, forDiamonds: false) ? new DisassemblePetResponseBody { heart = player.Hero.Self.heart } : NotNow);
        commands.Play<DisassemblePetDiaCommandBody, DisassemblePetDiaResponseBody>((player, command) =>
            Dismantle(player.Hero, command.accountHeroPets, forDiamonds: true)
                ? new DisassemblePetDiaResponseBody { heart = player.Hero.Self.heart, dia = player.Hero.Self.dia } : NotNow);
        commands.Play<PetSlotExtendCommandBody, PetSlotExtendResponseBody>(OpenSlot);
        commands.Play<PetCollectionActivateCommandBody, PetCollectionActivateResponseBody>(Activate);
    }

    /// <summary>
    /// Moves a pet from the old single-slot form of a save into the equipped list, and lets it go
    /// with the hero as before.
    /// </summary>
    public override void Open()
    {
        foreach (var hero in Realm.Accounts.Heroes)
        {
            if (hero.Of<PetsOwned>().FirstCompanion is { } pet) hero.SendOut(pet);
            // Cleared so that the next start doesn't equip the same pet a second time.
            hero.Of<PetsOwned>().FirstCompanion = null;
        }
    }

    // --- Slots ---

    Reply<EquipPetResponseBody> Equip(Player player, EquipPetCommandBody command)
    {
        var (hero, pets) = (player.Hero, player.Hero.Of<PetsOwned>());
        // Looks only in the inventory, so a pet that is already equipped is refused.
        if (pets.AtHome.Find(pet => pet.accountHeroPetId == command.accountHeroPetId) is not { } pet) return NotNow;
        // The hero needs a free slot and the level that this kind of pet asks for.
        if (pets.Equipped.Count >= hero.Self.petEquipSlotCount || hero.TotalLevel < KindOf(pet).requiredHeroLevel) return NotNow;
        return new EquipPetResponseBody { placedPetSlotId = hero.EquipPet(pet) };
    }

    /// <summary>
    /// Throws for a petId that the tables don't know.
    /// </summary>
    WPDPet KindOf(PDAccountHeroPetEx pet) => Tables.pets.First(kind => kind.petId == pet.petId);

    static Reply<UnequipPetResponseBody> Unequip(Player player, UnequipPetCommandBody command)
    {
        var (hero, pets) = (player.Hero, player.Hero.Of<PetsOwned>());
        // The pet at his side can't be unequipped until it is sent back, or CompanionSlotId would
        // point to an empty slot. It also needs a free place in the inventory.
        if (pets.InSlot(command.placedPetSlotId) is not { } pet || pet == hero.Companion || hero.RoomForPets < 1) return NotNow;
        // TakeInPet only adds to the inventory. Without this removal the pet would be in both
        // lists.
        pets.Equipped.Remove(pet);
        return new UnequipPetResponseBody { placedPetInventorySlotNo = hero.TakeInPet(pet).inventorySlotNo };
    }

    static Reply<ParticipatePetResponseBody> Participate(Player player, ParticipatePetCommandBody command)
    {
        var hero = player.Hero;
        // Equipped slots count from 1, so slot 0 finds no pet and is refused. Another pet may
        // already be out: GoWith then simply replaces it.
        if (hero.Gait == Gait.Riding || hero.Of<PetsOwned>().InSlot(command.placedPetSlotId) is not { } pet) return NotNow;
        hero.GoWith(command.placedPetSlotId);
        player.Show(new SEBParticipatePetEventBody { accountHeroId = hero.Id, petId = pet.petId });
        return new ParticipatePetResponseBody();
    }

    static Reply<UnparticipatePetResponseBody> Return(Player player, UnparticipatePetCommandBody command)
    {
        var hero = player.Hero;
        if (hero.Gait == Gait.Riding || hero.Companion == null) return NotNow;
        // No equipped pet has slot 0, so Companion becomes null. The pet itself stays equipped.
        hero.GoWith(0);
        player.Show(new SEBUnParticipatePetEventBody { accountHeroId = hero.Id });
        return new UnparticipatePetResponseBody();
    }

    Reply<PetSlotExtendResponseBody> OpenSlot(Player player, PetSlotExtendCommandBody command)
    {
        var self = player.Hero.Self;
        var recipe = Tables.petEquippedSlotExtendRecipes.FirstOrDefault(row => row.slotId == command.slotId);
        // Slots open one at a time and in order: with 2 open, only slot 3 can be asked for.
        if (recipe == null || command.slotId != self.petEquipSlotCount + 1) return NotNow;
        // A tradition that includes this slot opens it for nothing. The payment is the last
        // condition, so a refused request costs no diamonds.
        if (Realm.Data.TraditionOf(self).petEquipSlotCount < command.slotId && !player.Hero.PayDia(recipe.unOwnDia)) return NotNow;
        self.petEquipSlotCount++;
        return new PetSlotExtendResponseBody { dia = self.dia };
    }

    // --- Hearts ---

    /// <summary>A pet that was given hearts can't be traded any more.</summary>
    Reply<LevelUpPetResponseBody> Raise(Player player, LevelUpPetCommandBody command)
    {
        var hero = player.Hero;
        // Only equipped pets can be raised; one in the inventory isn't found.
        var pet = hero.Of<PetsOwned>().Equipped.Find(pet => pet.accountHeroPetId == command.targetAccountHeroPetId);
        // The row of the present level holds the price of the next, so going from 4 to 5 costs the
        // requiredHeart of row 4. A missing pet or one at MaxLevel fails the pattern before
        // anything is paid.
        if (pet is not { level: < Pets.MaxLevel } || !hero.Pay(Currency.Hearts, LevelOf(Realm.Data, pet).requiredHeart)) return NotNow;
        (pet.level, pet.owned) = (pet.level + 1, true);
        return new LevelUpPetResponseBody { heart = hero.Self.heart, level = pet.level, owned = pet.owned };
    }

    /// <summary>
    /// Turns pets into hearts, all of those named or none. For diamonds, the hearts come from
    /// another column of the same level rows.
    /// </summary>
    bool Dismantle(Hero hero, Guid[] ids, bool forDiamonds)
    {
        if (ids is not { Length: > 0 and <= Limits.DismantledPets }) return false;
        var atHome = hero.Of<PetsOwned>().AtHome;
        // Searches the inventory alone, so equipped pets can't be lost this way.
        var chosen = atHome.FindAll(pet => ids.Contains(pet.accountHeroPetId));
        var levels = chosen.ConvertAll(pet => LevelOf(Realm.Data, pet));
        // Without diamonds the price is 0 and the deal only gives. Both sums cover the pets that
        // were found, which is why their number is checked before closing.
        var deal = new Deal(hero).Pay(Currency.Dia, forDiamonds ? levels.Sum(level => level.qualityDisassembleUnOwnDia) : 0, Purse.Tradeable)
            .Give(Currency.Hearts, levels.Sum(level => forDiamonds ? level.qualityDisassembleHeart : level.disassembleHeart));
        // The order matters. Three ids of which one is unknown, equipped or repeated find two
        // pets, and the deal isn't closed. Close returns null on success, and only then do the
        // pets go.
        return chosen.Count == ids.Length && deal.Close() == null && atHome.RemoveAll(chosen.Contains) > 0;
    }

    static Reply<ArrangePetInventoryResponseBody> Arrange(Player player, ArrangePetInventoryCommandBody command)
    {
        // Sorts by petId and then by level, both from high to low.
        PDAccountHeroPetEx[] sorted = [.. player.Hero.Of<PetsOwned>().AtHome.OrderByDescending(pet => (pet.petId, pet.level))];
        // Numbers the slots from 0 without gaps. The list AtHome keeps its order, and the reply
        // gives the ids by slot.
        foreach (var (slotNo, pet) in sorted.Index()) pet.inventorySlotNo = slotNo;
        return new ArrangePetInventoryResponseBody { petInventorySlots = [.. sorted.Select(pet => pet.accountHeroPetId)] };
    }

    // --- Collections ---

    Reply<PetCollectionActivateResponseBody> Activate(Player player, PetCollectionActivateCommandBody command)
    {
        var (pets, bag, id) = (player.Hero.Of<PetsOwned>(), new Bag(player.Hero), command.petCollectionId);
        var collection = Tables.petCollections.FirstOrDefault(row => row.petCollectionId == id);
        // True if some entry has no pet of its kind at the required level, at home or equipped. An
        // entry for level 10 is met by a pet at 12. An unknown collection has no entries and so
        // lacks nothing, hence the null test below.
        bool lacksOne = Tables.petCollectionEntries.Any(entry => entry.petCollectionId == id
            && !pets.AtHome.Concat(pets.Equipped).Any(pet => pet.petId == entry.petId && pet.level >= entry.requiredPetLevel));
        if (collection == null || lacksOne || pets.CollectionIds.Contains(id)) return NotNow;
        // Take uses up the items, so it runs after all the other checks. The pets themselves are
        // kept.
        if (!bag.Take(collection.requiredItemId, collection.requiredItemCount)) return NotNow;
        // From here on, Bonuses counts the buffs of this collection, even with no pet at the
        // hero's side.
        pets.CollectionIds.Add(id);
        player.Hero.Did(new Deed.Used(Facility.Collections));
        return new PetCollectionActivateResponseBody { changedInventorySlots = bag.Changes };
    }

    // --- What they are good for ---

    public static WPDPetLevel LevelOf(GameData data, PDAccountHeroPetEx pet) =>
        data.Index(static tables => tables.petLevels, static row => (row.petId, row.level))[(pet.petId, pet.level)].First();

    /// <summary>All equipped pets count, but only while one of them goes with the hero.</summary>
    public static IEnumerable<Bonus> Bonuses(GameData data, Hero hero) =>
    [
        .. hero.Companion == null ? [] : hero.Of<PetsOwned>().Equipped.SelectMany(pet => BonusesOf(pet, LevelOf(data, pet))),
        .. from buff in data.Tables.petCollectionBuffs
           where hero.Of<PetsOwned>().CollectionIds.Contains(buff.petCollectionId)
           select new Bonus(buff.attrId, buff.value),
    ];

    /// <summary>How good a pet is by itself. It has no stats, so any class serves.</summary>
    public static int BattlePower(GameData data, PDAccountHeroPetEx pet)
    {
        // Indexed by attribute id, so FpConsume must be at least as high as the ids that BonusesOf
        // uses.
        float[] totals = new float[FpConsume + 1];
        foreach (var (attrId, value) in BonusesOf(pet, LevelOf(data, pet))) totals[attrId] += (float)value;
        // Works on the array itself and returns nothing, so it has to run before the power is read
        // from it.
        HeroValues.Derive(data, classId: 1, totals);
        return HeroValues.BattlePower(data, totals);
    }

    /// <summary>
    /// Adds the pet's own options to the values of its level: 500 maxHp from the row and an option
    /// of 40 make 540. Plain offence and defence come from the level alone, their amplifiers from
    /// the options alone.
    /// </summary>
    static Bonus[] BonusesOf(PDAccountHeroPetEx pet, WPDPetLevel level) =>
    [
        new(MaxHp, level.maxHp + pet.optMaxHP), new(HpAmp, level.hpAmp + pet.optHPAmp), new(HpPerHit, level.hpPerHit + pet.optHpPerHit),
        new(Accuracy, level.accuracy + pet.optAccuracy), new(Dodge, level.dodge + pet.optDodge),
        new(PhysicalOffense, level.physicalOffense), new(PhysicalOffenseAmp, pet.optPhysicalOffenseAmp),
        new(MagicalOffense, level.magicalOffense), new(MagicalOffenseAmp, pet.optMagicalOffenseAmp),
        new(PhysicalDefense, level.physicalDefense), new(PhysicalDefenseAmp, pet.optPhysicalDefenseAmp),
        new(MagicalDefense, level.magicalDefense), new(MagicalDefenseAmp, pet.optMagicalDefenseAmp),
        new(AddDamage, level.addDamage + pet.optAddDamage), new(DamageReduction, pet.optDamageReduction),
        new(DamageReflex, pet.optDamageReflection),
    ];

    // --- What clients load ---

    public override void Describe(Hero hero, WPDAccountHeroInfo snapshot)
    {
        snapshot.petInventorySlots = [.. hero.Of<PetsOwned>().AtHome.Select(pet =>
        {
            // The form takes the id as text, and its slotNo is the pet's inventorySlotNo, so these
            // are filled in by hand.
            var form = Alike<PDAccountHeroPetEx, WPDPetInventorySlot>.Of(pet);
            (form.accountHeroId, form.accountHeroPetId, form.slotNo) = (hero.Id, $"{pet.accountHeroPetId}", pet.inventorySlotNo);
            return form;
        })];
        snapshot.equippedPets = [.. hero.Of<PetsOwned>().Equipped.Select(pet =>
        {
            var form = Alike<PDAccountHeroPetEx, WPDEquippedPet>.Of(pet);
            (form.accountHeroId, form.accountHeroPetId, form.slotId) = (hero.Id, $"{pet.accountHeroPetId}", pet.equippedPetSlotId);
            return form;
        })];
    }

    public override void Describe(Player player, HeroLoginResponseBody entry) =>
        entry.petCollections = [.. player.Hero.Of<PetsOwned>().CollectionIds.Select(id => new PDAccountHeroPetCollection { id = id })];

    public override void Outfit(Hero veteran)
    {
        // The pet has to enter the inventory first, because SendOut equips it from there.
        veteran.SendOut(veteran.TakeInPet(Pets.Button));
        // Given without a Random, so these get the fixed options of a gift.
        foreach (int petId in Pets.ForAll.Take(8)) veteran.TakeInPet(petId);
        veteran.Self.heart = 20_000;
    }
}

/*
 * Serves draws of items and gear, costumes and pets, singly or in tens. Each handler first asks
 * Pay, which checks the menu, the room and the price and answers null or a refusal, and only then
 * rolls the prizes with Things or Pet. That order must stay, because the two rolling methods check
 * neither room nor payment. Prizes go into the hero's DrawnThings, not into the bag, and wait
 * there until DrawWarehouses moves them out. Free draws run on a clock kept with the hero and on a
 * daily count under VideoDraws, which replies and the login entry both report.
 */
namespace Zererizoz.LocalRealm;

/// <summary>Draws for diamonds, by the clock, for a video or for a ticket. What diamonds have paid for may be traded.</summary>
sealed class Drawing : Feature
{
    /// <summary>
    /// Unknown also answers a closed menu and a way of paying that the category does not take;
    /// NotPaid also answers a hero who is in a trade.
    /// </summary>
    const int Unknown = 1, NoRoom = 101, NotPaid = 102;
    const int Ten = 10;
    const string VideoDraws = "VideoDraws";

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<PickProductCommandBody, PickProductResponseBody>(DrawOne);
        commands.Play<PickTenProductCommandBody, PickTenProductResponseBody>(DrawTen);
        commands.Play<PickCostumeCommandBody, PickCostumeResponseBody>(DrawCostume);
        commands.Play<PickTenCostumeCommandBody, PickTenCostumeResponseBody>(DrawTenCostumes);
        commands.Play<PickPetCommandBody, PickPetResponseBody>(DrawPet);
        commands.Play<PickTenPetCommandBody, PickTenPetResponseBody>(DrawTenPets);
    }

    /// <summary>
    /// Costumes are left out, so a costume id sent with an item command is refused before Pay could
    /// charge for it.
    /// </summary>
    static bool HoldsThings(int categoryId) => categoryId is DrawId.Items or DrawId.Weapons or DrawId.Armor or DrawId.FreeItem;
    static bool HoldsPets(int categoryId) => categoryId is DrawId.Pets or DrawId.FreePet;

    Reply<PickProductResponseBody> DrawOne(Player player, PickProductCommandBody command)
    {
        // The bag is made here and handed to Pay, so that the slot a ticket was taken from can be
        // told in the reply. A draw by clock, video or diamonds takes nothing from it.
        var (hero, bag) = (player.Hero, new Bag(player.Hero));
        if ((HoldsThings(command.pickCategoryId) ? Pay(player, command.pickCategoryId, command.pickMethod, 1, bag) : Unknown) is { } code) return code;
        var thing = Things(hero, command.pickCategoryId, 1)[0];
        return new PickProductResponseBody
        {
            date = Today, addedPickWarehouseSlot = thing.Slot, addedGear = thing.Gear, changedInventorySlot = bag.Changes.FirstOrDefault(),
            freeItemPickAdvertisementCount = Realm.Today(hero)[VideoDraws, DrawId.FreeItem], dia = hero.Self.dia, pickPoint = hero.Self.pickPoint,
            advertisementRewardCount = Videos.RewardsToday(Realm, hero, VideoPlace.ItemDraw),
        };
    }

    Reply<PickTenProductResponseBody> DrawTen(Player player, PickTenProductCommandBody command)
    {
        // No bag is needed, since only tickets use one and the method here is fixed to diamonds. A
        // free category passes HoldsThings, but Pay then refuses it because diamonds do not pay
        // for it.
        if ((HoldsThings(command.categoryId) ? Pay(player, command.categoryId, PickMethod.Dia, Ten) : Unknown) is { } code) return code;
        var things = Things(player.Hero, command.categoryId, Ten);
        // The list of gears can be shorter than the list of slots, as items have none; a gear is
        // matched to its slot by eq_accountHeroGearId.
        return new PickTenProductResponseBody
        {
            addedPickWarehouseSlots = [.. things.Select(thing => thing.Slot)], addedGears = [.. things.Select(thing => thing.Gear).Where(gear => gear != null)],
            dia = player.Hero.Self.dia, pickPoint = player.Hero.Self.pickPoint,
        };
    }

    Reply<PickCostumeResponseBody> DrawCostume(Player player, PickCostumeCommandBody command)
    {
        if (Pay(player, DrawId.Costumes, PickMethod.Dia, 1) is { } code) return code;
        return new PickCostumeResponseBody { addedPickWarehouseSlot = Things(player.Hero, DrawId.Costumes, 1)[0].Slot, dia = player.Hero.Self.dia };
    }

    Reply<PickTenCostumeResponseBody> DrawTenCostumes(Player player, PickTenCostumeCommandBody command)
    {
        if (Pay(player, DrawId.Costumes, PickMethod.Dia, Ten) is { } code) return code;
        var things = Things(player.Hero, DrawId.Costumes, Ten);
        return new PickTenCostumeResponseBody { addedPickWarehouseSlots = [.. things.Select(thing => thing.Slot)], dia = player.Hero.Self.dia };
    }

    Reply<PickPetResponseBody> DrawPet(Player player, PickPetCommandBody command)
    {
        var (hero, bag) = (player.Hero, new Bag(player.Hero));
        // Null from Pay means paid and falls through; a number is the refusal and ends the command
        // before anything is rolled.
        if ((HoldsPets(command.pickCategoryId) ? Pay(player, command.pickCategoryId, command.pickMethod, 1, bag) : Unknown) is { } code) return code;
        return new PickPetResponseBody
        {
            date = Today, addedPet = Pet(hero, command.pickCategoryId), changedInventorySlot = bag.Changes.FirstOrDefault(),
            freePetPickAdvertisementCount = Realm.Today(hero)[VideoDraws, DrawId.FreePet], dia = hero.Self.dia, pickPoint = hero.Self.pickPoint,
            advertisementRewardCount = Videos.RewardsToday(Realm, hero, VideoPlace.PetDraw),
        };
    }

    Reply<PickTenPetResponseBody> DrawTenPets(Player player, PickTenPetCommandBody command)
    {
        var hero = player.Hero;
        if (Pay(player, DrawId.Pets, PickMethod.Dia, Ten) is { } code) return code;
        // The pets are rolled one after another while this list is filled. Each is stored before
        // the next is rolled, so no two get the same slot number.
        return new PickTenPetResponseBody
        {
            addedPets = [.. Enumerable.Range(0, Ten).Select(_ => Pet(hero, DrawId.Pets))], dia = hero.Self.dia, pickPoint = hero.Self.pickPoint,
        };
    }

    // --- Paying ---

    /// <param name="bag">gives the ticket.</param>
    /// <returns>null if there is room and the draws are paid for. Otherwise the refusal, and nothing has changed.</returns>
    int? Pay(Player player, int categoryId, int method, int count, Bag bag = null)
    {
        var (hero, drawn, isPet) = (player.Hero, player.Hero.Of<DrawnThings>(), HoldsPets(categoryId));
        bool isFree = categoryId is DrawId.FreeItem or DrawId.FreePet;
        // Free categories take the clock, a video or a ticket, and the others diamonds alone.
        // Callers that give no bag pass diamonds, so the ticket branch below never meets a null
        // bag.
        bool canPaySo = isFree ? method is PickMethod.Free or PickMethod.Ticket : method == PickMethod.Dia;
        if (!canPaySo || !Realm.IsMenuOpen(hero, isPet ? MenuNo.Pets : MenuNo.Draws)) return Unknown;
        // Room is checked for the whole count before anything is spent: with 100 slots and 91
        // taken, ten draws are refused and a single one goes on.
        if (count > (isPet ? Rules.pickPetWarehouseSlotCount - drawn.Pets.Count : Rules.pickWarehouseSlotCount - drawn.Things.Count)) return NoRoom;
        // The trade is checked first, so nothing is spent during one. For a free draw the clock is
        // tried before the videos; only while it still runs is a draw counted against the rewards
        // that today's videos have brought.
        bool isPaid = !Realm.IsTrading(player) && method switch
        {
            PickMethod.Dia => PayDia(hero, categoryId, count),
            PickMethod.Ticket => bag.Take(isPet ? Items.PetTicket : Items.GearTicket, 1),
            _ => UseClock(hero, isPet)
                || Realm.Today(hero).TryAdd(VideoDraws, Videos.RewardsToday(Realm, hero, isPet ? VideoPlace.PetDraw : VideoPlace.ItemDraw), id: categoryId),
        };
        return isPaid ? null : NotPaid;
    }

    bool PayDia(Hero hero, int categoryId, int count)
    {
        // Weapons and armor share the last price. The free categories do not get here, because Pay
        // lets no diamonds be used for them.
        var (one, ten) = categoryId switch
        {
            DrawId.Items => (Rules.pick1xUnOwnDia, Rules.pick10xUnOwnDia),
            DrawId.Pets => (Rules.pickPet1xUnOwnDia, Rules.pickPet10xUnOwnDia),
            DrawId.Costumes => (Rules.pickCostume1xUnOwnDia, Rules.pickCostume10xUnOwnDia),
            _ => (Rules.pickGear1xUnOwnDia, Rules.pickGear10xUnOwnDia),
        };
        // A count other than 1 costs the price of ten, so callers may pass only 1 or Ten. Points
        // and the deed follow only once the diamonds are gone.
        if (!hero.PayDia(count == 1 ? one : ten)) return false;
        if (categoryId != DrawId.Costumes) hero.Earn(Currency.PickPoints, count * Draws.PointsPerDraw);
        hero.Did(new Deed.Drew(categoryId) { Count = count });
        return true;
    }

    bool UseClock(Hero hero, bool isPet)
    {
        // A reference to the chosen field, so that the assignment below writes to the hero
        // himself. Items and pets have separate clocks.
        ref string last = ref isPet ? ref hero.Self.freePetPickTime : ref hero.Self.freeItemPickTime;
        // Too early leaves the clock as it was. Otherwise it starts again from now, so waiting for
        // two intervals still gives one draw.
        if (SecondsSince(last) < (isPet ? Rules.pickPetFreeInterval : Rules.pickFreeInterval)) return false;
        last = Season.Write(Realm.Now);
        return true;
    }

    double SecondsSince(string time) => (Realm.Now - Season.Read(time)).TotalSeconds;

    // --- The prizes ---

    DrawnThing[] Things(Hero hero, int categoryId, int count)
    {
        // What a free draw brings is bound to the hero; the other categories bring unbound things.
        var (things, isBound) = (hero.Of<DrawnThings>().Things, categoryId == DrawId.FreeItem);
        for (int i = 0; i < count; i++)
        {
            // An item needs only its id and count. Gear is made at once, fitted to the hero's
            // level at the time of the draw and not of the withdrawal.
            var prize = Draws.Draw(categoryId, Luck);
            var gear = prize.Kind == PrizeKind.Item ? null
                : NewGear.Make(Realm.Data, NewGear.IdFor(hero, hero.TotalLevel, prize.Kind == PrizeKind.Weapon, Luck), prize.Id, Luck, isBound);
            var slot = gear == null
                ? new PDPickWarehouseSlot { pickWarehouseItemType = PDPickWarehouseSlot.kPickWarehouseItemType_Item, cm_itemId = prize.Id }
                : new PDPickWarehouseSlot { pickWarehouseItemType = PDPickWarehouseSlot.kPickWarehouseItemType_Gear, eq_accountHeroGearId = gear.id };
            (slot.slotNo, slot.cm_count, slot.cm_owned) = (things.Select(thing => thing.Slot.slotNo).FirstFree(), prize.Count, isBound);
            // Stored before the next round, because FirstFree looks at the numbers in this list
            // and would otherwise give the same one twice.
            things.Add(new(slot, gear));
        }
        // Add appends, so the last entries are the ones just drawn.
        return [.. things[^count..]];
    }

    PDAccountHeroPetEx Pet(Hero hero, int categoryId)
    {
        var pets = hero.Of<DrawnThings>().Pets;
        var pet = NewPets.Roll(Draws.Draw(categoryId, Luck).Id, Luck);
        (pet.owned, pet.pickWarehouseSlotNo) = (categoryId == DrawId.FreePet, pets.Select(other => other.pickWarehouseSlotNo).FirstFree());
        // Added only after its number was chosen, so the pet's own unset number is not counted
        // among those taken.
        pets.Add(pet);
        return pet;
    }

    public override void Describe(Player player, HeroLoginResponseBody entry)
    {
        var today = Realm.Today(player.Hero);
        // Clamped before the cast: a draw long ago counts as one full interval, and a time ahead
        // of the clock as zero.
        entry.freeItemPickElapsedTime = (int)Math.Clamp(SecondsSince(player.Hero.Self.freeItemPickTime), 0, Rules.pickFreeInterval);
        (entry.freeItemPickAdvertisementCount, entry.freePetPickAdvertisementCount) = (today[VideoDraws, DrawId.FreeItem], today[VideoDraws, DrawId.FreePet]);
    }
}

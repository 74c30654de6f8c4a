/*
 * Turns tickets into costumes, lets the hero wear, level and dismantle them, and manages the one
 * collection he has drawn. Wardrobe keeps the owned costumes and the collection, while the costume
 * being worn and its visibility sit on the Hero. A costume id is built by Costumes.Id from a
 * series and a class, and SeriesOf leads back to the series for materials and collections. A
 * collection is drawn by Shuffle or ChooseCollection and takes effect after Apply; Bonuses then
 * adds it to those of the worn costume.
 */
namespace Zererizoz.LocalRealm;

/// <summary>The costumes that a hero owns, and the collection that he has drawn.</summary>
[Saved("Wardrobe")]
sealed class Wardrobe
{
    /// <summary>
    /// Redeem refuses an id that is already here, since the indexer finds just the first costume
    /// with a given id.
    /// </summary>
    public List<PDAccountHeroCostume> Costumes { get; init; } = [];

    /// <summary>0: none.</summary>
    public int CollectionId { get; set; }

    public bool IsCollectionApplied { get; set; }

    /// <summary>
    /// Null if the hero does not own the costume. That covers 0, which Hero.CostumeId holds when
    /// nothing is worn.
    /// </summary>
    public PDAccountHeroCostume this[int costumeId] => Costumes.Find(costume => costume.id == costumeId);

    /// <summary>A collection's bonus counts only once it has been applied.</summary>
    public void Draw(int collectionId) => (CollectionId, IsCollectionApplied) = (collectionId, false);
}

/// <summary>Getting, wearing, enchanting and dismantling costumes, and their collections. Bound material is used first.</summary>
sealed class Wardrobes : Feature
{
    const int NotNow = 101, BagIsFull = 102;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<UseCostumeTicketCommandBody, UseCostumeTicketResponseBody>(Redeem);
        commands.Play<CostumeTicketDisassembleCommandBody, CostumeTicketDisassembleResponseBody>(DismantleTickets);
        commands.Play<CostumeEquipCommandBody, CostumeEquipResponseBody>(PutOn);
        commands.Play<CostumeUnequipCommandBody, CostumeUnequipResponseBody>(TakeOff);
        commands.Play<CostumeVisibilityChangeCommandBody, CostumeVisibilityChangeResponseBody>(ShowOrHide);
        commands.Play<CostumeEnchantCommandBody, CostumeEnchantResponseBody>(Enchant);
        commands.Play<CostumeDisassembleCommandBody, CostumeDisassembleResponseBody>(Dismantle);
        commands.Play<CostumeCollectionShuffleCommandBody, CostumeCollectionShuffleResponseBody>(Shuffle);
        commands.Play<CostumeCollectionApplyCommandBody, CostumeCollectionApplyResponseBody>(Apply);
        commands.Play<UseCostumeCollectionDesignationTicketCommandBody, UseCostumeCollectionDesignationTicketResponseBody>(ChooseCollection);
        commands.Play<CostumeProductBuyCommandBody, CostumeProductBuyResponseBody>(BuyTicket);
    }

    /// <summary>The first saves knew costumes by smaller numbers, and all at level 1.</summary>
    public override void Open()
    {
        foreach (var hero in Realm.Accounts.Heroes)
        {
            var (gifts, wardrobe) = (hero.Of<ItemGifts>(), hero.Of<Wardrobe>());
            // Distinct turns a repeated id into a single costume. The gifts are emptied at the end
            // of the loop, so the next Open does not add them again.
            wardrobe.Costumes.AddRange(gifts.FirstCostumes.Distinct().Select(id => new PDAccountHeroCostume { id = Renumbered(id), level = 1 }));
            if (gifts.FirstCollectionId > 0) wardrobe.Draw(gifts.FirstCollectionId);
            (hero.CostumeId, gifts.FirstCollectionId) = (Renumbered(hero.CostumeId), 0);
            gifts.FirstCostumes.Clear();
        }

        // Splits a small id into series and class: 23 becomes Costumes.Id(2, 3). Ids from
        // Costumes.Id(1, 0) upwards are returned unchanged.
        static int Renumbered(int id) => id < Costumes.Id(1, 0) ? Costumes.Id(id / 10, id % 10) : id;
    }

    // --- Tickets ---

    Reply<UseCostumeTicketResponseBody> Redeem(Player player, UseCostumeTicketCommandBody command)
    {
        var hero = player.Hero;
        if (TicketIn(new Bag(hero)[command.slotNo, command.isExtraSlot]) is not { } ticket) return NotNow;
        // The ticket names just the series; the class comes from the hero, so one ticket gives
        // different costumes to different classes.
        int costumeId = Costumes.Id(ticket.value1, hero.BaseClass);
        // Ownership is tested before Realm.Use, so a ticket for a costume that the hero already
        // has is not used up.
        if (hero.Of<Wardrobe>()[costumeId] != null || Realm.Use(hero, command, ItemKind.CostumeTicket) == null) return NotNow;
        hero.Of<Wardrobe>().Costumes.Add(new() { id = costumeId });
        return new UseCostumeTicketResponseBody { costumeId = costumeId };
    }

    Reply<CostumeTicketDisassembleResponseBody> DismantleTickets(Player player, CostumeTicketDisassembleCommandBody command)
    {
        var slot = new Bag(player.Hero)[command.slotNo, command.isExtraSlot];
        // The count comes from the client and must lie between 1 and what the slot holds.
        if (TicketIn(slot) is not { } ticket || command.count < 1 || command.count > slot.cm_count) return NotNow;
        // value2 is the item given and value3 the number per ticket: with a value3 of 5, four
        // tickets give 20. Taking and giving share one Deal, and the slot's cm_owned is passed on
        // to the new items.
        var deal = new Deal(player.Hero).Take(slot, command.count).Give(ticket.value2, ticket.value3 * command.count, slot.cm_owned);
        if (deal.Close() is { } lack) return lack == Lack.Room ? BagIsFull : NotNow;
        return new CostumeTicketDisassembleResponseBody { changedInventorySlots = deal.Changes };
    }

    Reply<CostumeProductBuyResponseBody> BuyTicket(Player player, CostumeProductBuyCommandBody command)
    {
        // This command has its own codes: 102 means too dear here, whereas BagIsFull has the same
        // number in the other handlers. The two sets must not be mixed.
        const int tooDear = 102, noRoom = 103;
        if (Tables.costumeProducts.FirstOrDefault(row => (row.masterId, row.productId) == (command.masterId, command.productId)) is not { } product)
            return NotNow;
        var deal = new Deal(player.Hero).Pay(Currency.Dia, product.unOwnDiaPrice, Purse.Tradeable).Give(product.itemId, product.count, product.owned);
        if (deal.Close() is { } lack) return lack == Lack.Room ? noRoom : tooDear;
        return new CostumeProductBuyResponseBody { dia = player.Hero.Self.dia, changedInventorySlot = deal.Changes[0] };
    }

    /// <summary>
    /// Gives null for any other kind of item as well, so callers can refuse with a single test.
    /// </summary>
    WPDItem TicketIn(PDInventorySlot slot) => Realm.Data.ItemIn(slot) is { itemType: ItemKind.CostumeTicket } ticket ? ticket : null;

    // --- Wearing ---

    static Reply<CostumeEquipResponseBody> PutOn(Player player, CostumeEquipCommandBody command)
    {
        if (player.Hero.Of<Wardrobe>()[command.id] == null) return NotNow;
        Dress(player, command.id, player.Hero.CostumeVisible);
        return new CostumeEquipResponseBody { visible = player.Hero.CostumeVisible };
    }

    static Reply<CostumeUnequipResponseBody> TakeOff(Player player, CostumeUnequipCommandBody command)
    {
        // 0 stands for no costume. Visibility is kept, so the next costume put on is shown or
        // hidden as before.
        Dress(player, 0, player.Hero.CostumeVisible);
        return new CostumeUnequipResponseBody();
    }

    static Reply<CostumeVisibilityChangeResponseBody> ShowOrHide(Player player, CostumeVisibilityChangeCommandBody command)
    {
        Dress(player, player.Hero.CostumeId, command.visible);
        return new CostumeVisibilityChangeResponseBody();
    }

    /// <summary>
    /// PutOn, TakeOff and ShowOrHide all end here, so the hero's state and the event shown to
    /// others come from the same values. Hiding a costume does not cost its bonus, as Bonuses does
    /// not look at visibility.
    /// </summary>
    static void Dress(Player player, int costumeId, bool isVisible)
    {
        (player.Hero.CostumeId, player.Hero.CostumeVisible) = (costumeId, isVisible);
        player.Show(new SEBCostumeChangedEventBody { accountHeroId = player.Hero.Id, costumeId = costumeId, costumeVisible = isVisible });
    }

    // --- Levels ---

    WPDCostumeLevel Level(int costumeId, int level) => Tables.costumeLevels.FirstOrDefault(row => (row.costumeId, row.level) == (costumeId, level));

    /// <summary>
    /// Materials belong to the series, so all classes of a costume share them. First throws if a
    /// series has no type row.
    /// </summary>
    WPDCostumeType TypeOf(int costumeId) => Tables.costumeTypes.First(type => type.type == Costumes.SeriesOf(costumeId));

    Reply<CostumeEnchantResponseBody> Enchant(Player player, CostumeEnchantCommandBody command)
    {
        var bag = new Bag(player.Hero);
        // The amount of material is read from the row of the level to be reached: going from 3 to
        // 4 uses row 4. Where that row is missing, the costume is at its highest level and is
        // refused.
        if (player.Hero.Of<Wardrobe>()[command.id] is not { } costume || Level(costume.id, costume.level + 1) is not { } next) return NotNow;
        if (!bag.Take(TypeOf(costume.id).materialItemId, next.materialItemCount)) return NotNow;
        // The increment changes the costume in the wardrobe itself and puts the new level into the
        // response.
        return new CostumeEnchantResponseBody { level = ++costume.level, changedInventorySlots = bag.Changes };
    }

    Reply<CostumeDisassembleResponseBody> Dismantle(Player player, CostumeDisassembleCommandBody command)
    {
        var (wardrobe, bag) = (player.Hero.Of<Wardrobe>(), new Bag(player.Hero));
        // A worn costume cannot be dismantled, or Hero.CostumeId would point to one that is no
        // longer owned.
        if (wardrobe[command.id] is not { } costume || costume.id == player.Hero.CostumeId) return NotNow;
        // The yield depends on the costume's present level. It goes into the bag before the
        // costume is removed, so a full bag leaves the costume in place.
        if (!bag.Put(TypeOf(costume.id).disassembleItemId, Level(costume.id, costume.level).disassembleItemCount)) return BagIsFull;
        wardrobe.Costumes.Remove(costume);
        return new CostumeDisassembleResponseBody { changedInventorySlots = bag.Changes };
    }

    // --- Collections ---

    Reply<CostumeCollectionShuffleResponseBody> Shuffle(Player player, CostumeCollectionShuffleCommandBody command)
    {
        var (wardrobe, bag) = (player.Hero.Of<Wardrobe>(), new Bag(player.Hero));
        if (!bag.Take(Rules.costumeCollectionShuffleItemId, Rules.costumeCollectionShuffleItemCount)) return NotNow;
        // The present collection is left out, so a paid shuffle brings a different one: holding 2
        // of 1, 2 and 3 leaves 1 and 3 to draw from.
        var others = Array.FindAll(Tables.costumeCollections, row => row.costumeCollectionId != wardrobe.CollectionId);
        wardrobe.Draw(Luck.OneOf(others).costumeCollectionId);
        player.Hero.Did(new Deed.Used(Facility.Collections));
        return new CostumeCollectionShuffleResponseBody { costumeCollectionId = wardrobe.CollectionId, changedInventorySlots = bag.Changes };
    }

    Reply<CostumeCollectionApplyResponseBody> Apply(Player player, CostumeCollectionApplyCommandBody command)
    {
        var (wardrobe, bag) = (player.Hero.Of<Wardrobe>(), new Bag(player.Hero));
        var collection = Tables.costumeCollections.FirstOrDefault(row => row.costumeCollectionId == wardrobe.CollectionId);
        // True if some series of the collection has no costume in the wardrobe. The comparison is
        // by series, so class and level do not matter.
        bool lacksOne = Tables.costumeCollectionEntries.Any(entry => entry.costumeCollectionId == wardrobe.CollectionId
            && !wardrobe.Costumes.Exists(costume => Costumes.SeriesOf(costume.id) == entry.costumeSeriesId));
        // collection is null while none has been drawn. Take stands last, so the activation items
        // are spent only if everything else holds.
        if (collection == null || wardrobe.IsCollectionApplied || lacksOne || !bag.Take(collection.activateItemId, collection.activateItemCount)) return NotNow;
        wardrobe.IsCollectionApplied = true;
        return new CostumeCollectionApplyResponseBody { changedInventorySlots = bag.Changes };
    }

    Reply<UseCostumeCollectionDesignationTicketResponseBody> ChooseCollection(Player player, UseCostumeCollectionDesignationTicketCommandBody command)
    {
        if (Realm.Use(player.Hero, command, ItemKind.CostumeCollectionTicket) is not { } item) return NotNow;
        // The ticket's value1 is the collection's id. Draw leaves it unapplied, so Apply and its
        // price still follow.
        player.Hero.Of<Wardrobe>().Draw(item.value1);
        return new UseCostumeCollectionDesignationTicketResponseBody { date = Today, costumeCollectionId = item.value1 };
    }

    // --- What they are good for ---

    public static IEnumerable<Bonus> Bonuses(GameData data, Hero hero)
    {
        var wardrobe = hero.Of<Wardrobe>();
        var levels = data.Index(static tables => tables.costumeLevelAttrs, static row => (row.costumeId, row.level));
        // Of all the costumes owned, just the worn one counts, at its level. With nothing worn the
        // indexer gives null and the key becomes (0, 0) instead of failing.
        foreach (var row in levels[(hero.CostumeId, wardrobe[hero.CostumeId]?.level ?? 0)]) yield return new(row.attrId, row.value);
        // An applied collection counts whatever the hero is wearing, even nothing.
        foreach (var row in data.Tables.costumeCollectionBuffs)
            if (wardrobe.IsCollectionApplied && row.costumeCollectionId == wardrobe.CollectionId) yield return new(row.attrId, row.value);
    }

    public override void Describe(Player player, HeroLoginResponseBody entry)
    {
        var wardrobe = player.Hero.Of<Wardrobe>();
        (entry.costumes, entry.costumeId, entry.costumeVisible) = ([.. wardrobe.Costumes], player.Hero.CostumeId, player.Hero.CostumeVisible);
        (entry.costumeCollectionId, entry.costumeCollectionActivated) = (wardrobe.CollectionId, wardrobe.IsCollectionApplied);
    }

    public override void Outfit(Hero veteran)
    {
        // Gives the costumes of series 1 to 3 in the veteran's own class. They are added without a
        // check for ones he already owns, so this expects a wardrobe that lacks them.
        for (int series = 1; series <= 3; series++)
            veteran.Of<Wardrobe>().Costumes.Add(new() { id = Costumes.Id(series, veteran.BaseClass) });
        new Bag(veteran).Put(Items.CostumeThread, 300);
    }
}

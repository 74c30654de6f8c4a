namespace Zererizoz.LocalRealm;

/// <summary>The extra bag that a hero has rented. What lies in it stays there after its time.</summary>
[Saved("RentedBag")]
sealed class RentedBag
{
    /// <summary>Null if he never rented it.</summary>
    public Deadline End { get; set; }

    /// <summary>0 while no rental runs.</summary>
    public int Slots { get; set; }
}

/// <summary>More room: slots of the bag and the warehouse, for diamonds or for time played, and the rented bag.</summary>
sealed class SlotExtensions : Feature
{
    const int NotNow = 101, TooFewDia = 103;

    /// <param name="Dia">counts from the first slot that is sold, as <paramref name="Seconds"/> does.</param>
    readonly record struct Recipe(int SlotNo, int Dia, int Seconds);

    /// <summary>Up to when a hero's seconds of play have been counted.</summary>
    sealed class Counted(DateTimeOffset from) { public DateTimeOffset Bag = from, Warehouse = from; }

    readonly Dictionary<int, Counted> counted = [];
    readonly Pulse minutes = new(every: 60);

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<ExtendInventorySlotCommandBody, ExtendInventorySlotResponseBody>(ExtendBag);
        commands.Play<ExtendWarehouseSlotCommandBody, ExtendWarehouseSlotResponseBody>(ExtendWarehouse);
        commands.Play<ExtraInventoryPurchaseCommandBody, ExtraInventoryPurchaseResponseBody>(Rent);
    }

    /// <summary>Heroes of older saves began with fewer slots.</summary>
    public override void Open()
    {
        foreach (var hero in Realm.Accounts.Heroes)
        {
            hero.Self.inventorySlotCount = Math.Max(hero.Self.inventorySlotCount, Constants.BaseInventorySlots);
            hero.Self.warehouseSlotCount = Math.Max(hero.Self.warehouseSlotCount, Constants.BaseWarehouseSlots);
            EndRentalInTime(hero);
        }
    }

    /// <summary>The client counts the time played from this snapshot on, so the realm begins at the same moment.</summary>
    public override void Describe(Hero hero, WPDAccountHeroInfo snapshot)
    {
        if (hero.Player != null) CountTime(hero);
        counted[hero.Id] = new(Realm.Now);
        EndRentalInTime(hero);
        // The game reads the end as a time of the realm's clock.
        hero.Self.extraInventorySlotsEndTime = hero.Of<RentedBag>().End is { } end ? Season.Write(end.End.ToOffset(Realm.Now.Offset)) : null;
    }

    /// <summary>Time is counted when a minute is full, so that the save doesn't change every second.</summary>
    public override void Service()
    {
        bool isMinute = minutes.IsDue(Realm.World);
        foreach (var player in Realm.Players)
        {
            if (player.Hero is not { } hero) continue;
            EndRentalInTime(hero);
            if (isMinute) CountTime(hero);
        }
    }

    public override void OnLeft(Player player)
    {
        if (player.Hero is not { } hero) return;
        CountTime(hero);
        counted.Remove(hero.Id);
    }

    Counted CountTime(Hero hero)
    {
        if (!counted.TryGetValue(hero.Id, out var until)) counted[hero.Id] = until = new(Realm.Now);
        Count(ref hero.Self.inventoryExtendLoginDuration, ref until.Bag);
        Count(ref hero.Self.warehouseExtendLoginDuration, ref until.Warehouse);
        return until;
    }

    void Count(ref int played, ref DateTimeOffset until)
    {
        int seconds = (int)(Realm.Now - until).TotalSeconds;
        if (seconds > 0) (played, until) = (played + seconds, until.AddSeconds(seconds));
    }

    Reply<ExtendInventorySlotResponseBody> ExtendBag(Player player, ExtendInventorySlotCommandBody command)
    {
        var (self, until) = (player.Hero.Self, CountTime(player.Hero));
        var recipes = Array.ConvertAll(Tables.inventorySlotExtendRecipes, row => new Recipe(row.slotNo, row.unOwnDia, row.requiredTime));
        if (!Pay(player.Hero, recipes, self.inventorySlotCount, self.inventoryExtendLoginDuration, command.extendInventorySlotNo)) return NotNow;
        (self.inventorySlotCount, self.inventoryExtendLoginDuration, until.Bag) = (command.extendInventorySlotNo + 1, 0, Realm.Now);
        return new ExtendInventorySlotResponseBody { dia = self.dia };
    }

    Reply<ExtendWarehouseSlotResponseBody> ExtendWarehouse(Player player, ExtendWarehouseSlotCommandBody command)
    {
        var (self, until) = (player.Hero.Self, CountTime(player.Hero));
        var recipes = Array.ConvertAll(Tables.warehouseSlotExtendRecipes, row => new Recipe(row.slotNo, row.unOwnDia, row.requiredTime));
        if (!Pay(player.Hero, recipes, self.warehouseSlotCount, self.warehouseExtendLoginDuration, command.extendWarehouseSlotNo)) return NotNow;
        (self.warehouseSlotCount, self.warehouseExtendLoginDuration, until.Warehouse) = (command.extendWarehouseSlotNo + 1, 0, Realm.Now);
        return new ExtendWarehouseSlotResponseBody { dia = self.dia };
    }

    /// <returns>whether the slots up to the last are for sale, and the hero has paid for them.</returns>
    static bool Pay(Hero hero, Recipe[] recipes, int openCount, int played, int lastSlotNo)
    {
        Recipe Of(int slotNo) => Array.Find(recipes, recipe => recipe.SlotNo == slotNo);
        var (before, next, last) = (Of(openCount - 1), Of(openCount), Of(lastSlotNo));
        return lastSlotNo >= openCount && last != default
            && hero.PayDia(new SlotStep(next.Seconds - before.Seconds, next.Dia - before.Dia).PriceAfter(played) + last.Dia - next.Dia);
    }

    Reply<ExtraInventoryPurchaseResponseBody> Rent(Player player, ExtraInventoryPurchaseCommandBody command)
    {
        var rental = player.Hero.Of<RentedBag>();
        if (rental.End > Realm.Now) return NotNow;
        if (!player.Hero.PayDia(Rules.extraInventorySlotUnOwnDia)) return TooFewDia;
        var time = TimeSpan.FromDays(Rules.extraInventorySlotRentalDay);
        (rental.End, rental.Slots) = (Realm.In(time), Rules.extraInventorySlotCount);
        return new ExtraInventoryPurchaseResponseBody { dia = player.Hero.Self.dia, remainingTime = (float)time.TotalSeconds };
    }

    /// <summary>A clock that was ahead for a while has ended no rental.</summary>
    void EndRentalInTime(Hero hero)
    {
        var rental = hero.Of<RentedBag>();
        rental.Slots = rental.End > Realm.Now ? Rules.extraInventorySlotCount : 0;
    }
}

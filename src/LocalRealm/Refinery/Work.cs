namespace Zererizoz.LocalRealm;

/// <summary>
/// One piece of work at the refinery: a <see cref="Deal"/> that pays in the order the player has asked for, and knows whether it binds.
/// <code>
/// var work = new Work(hero, command.ownFirstUse).On(gear).Pay(recipe.gold).Take(Items.Orichalcum, 5);
/// if (work.Close(rentalHasEnded: 102) is { } refusal) return refusal;
/// gear.owned |= work.Binds;
/// </code>
/// </summary>
sealed class Work(Hero hero, bool isBoundFirst)
{
    /// <summary>The return code of every refusal that has none of its own.</summary>
    public const int NotNow = 101;

    readonly Deal deal = new(hero);
    readonly Purse purse = isBoundFirst ? Purse.BoundFirst : Purse.TradeableFirst;
    readonly List<PDAccountHeroGearEx> gears = [];
    readonly List<(int ItemId, int Count)> items = [];
    bool isAllowed = true;

    /// <summary>Something bound goes into the work, so what comes of it is bound.</summary>
    public bool Binds { get; private set; }

    public PDInventorySlot[] Changes => deal.Changes;

    /// <summary>Names gear that is worked on and stays the hero's.</summary>
    public Work On(PDAccountHeroGearEx gear)
    {
        Binds |= gear.owned;
        return Beside(gear);
    }

    /// <summary>Names gear that has to be at hand, and of which nothing goes into the work.</summary>
    public Work Beside(PDAccountHeroGearEx gear)
    {
        isAllowed &= gear.identified && !gears.Contains(gear);
        gears.Add(gear);
        return this;
    }

    /// <summary>Uses up gear out of the bag.</summary>
    public Work Take(PDAccountHeroGearEx gear)
    {
        deal.Take(gear);
        return On(gear);
    }

    public Work Take(int itemId, int count)
    {
        if (count == 0) return this;
        var bag = new Bag(hero);
        Binds |= TakesBound(bag.CountOf(itemId, Purse.Bound), bag.CountOf(itemId, Purse.Tradeable), count);
        items.Add((itemId, count));
        deal.Take(itemId, count, purse);
        return this;
    }

    public Work Pay(long gold)
    {
        Binds |= gold > 0 && TakesBound(hero.Balance(Currency.Gold, Purse.Bound), hero.Balance(Currency.Gold, Purse.Tradeable), gold);
        deal.Pay(Currency.Gold, gold, purse);
        return this;
    }

    /// <summary>Pays with what binds nothing: magic powder, or tradeable diamonds.</summary>
    public Work Pay(Currency currency, long price)
    {
        deal.Pay(currency, price, currency == Currency.Dia ? Purse.Tradeable : Purse.Bound);
        return this;
    }

    /// <summary>Comes last: what is made is bound if anything named before was.</summary>
    public Work Give(int itemId, int count)
    {
        deal.Give(itemId, count, Binds);
        return this;
    }

    bool TakesBound(long bound, long tradeable, long needed) => isBoundFirst ? bound > 0 : tradeable < needed;

    /// <param name="rentalHasEnded">the command's code for things that lie in a bag whose rental has ended.</param>
    /// <returns>null if all is paid. Otherwise the return code, and the hero is as he was.</returns>
    public int? Close(int rentalHasEnded = NotNow)
    {
        var bag = new Bag(hero);
        var lockedAway = hero.Bag.FindAll(slot => bag.IsLocked(slot.isExtraSlot));
        if (gears.Exists(gear => lockedAway.Exists(slot => slot.eq_accountHeroGearId == gear.id))) return rentalHasEnded;
        if (items.Exists(item => bag.CountOf(item.ItemId) < item.Count && lockedAway.Exists(slot => slot.cm_itemId == item.ItemId))) return rentalHasEnded;
        bool isAtHand = gears.TrueForAll(gear => gear.equippedGearSlotId > 0 || bag.SlotOf(gear) != null);
        return isAllowed && isAtHand && deal.Close() == null ? null : NotNow;
    }
}

/// <summary>What the features of the refinery have in common.</summary>
abstract class Craft : Feature
{
    protected const int NotNow = Work.NotNow;

    /// <returns>null if the hero has no such gear.</returns>
    protected static PDAccountHeroGearEx GearOf(Player player, Guid id) => player.Hero.Gears.Find(gear => gear.id == id);

    protected WPDGear Kind(PDAccountHeroGearEx gear) => Realm.Data.Gear(gear.gearId);

    protected WPDGrade Grade(PDAccountHeroGearEx gear) => Tables.grades.First(row => row.grade == gear.grade);

    /// <returns>the first value of an item that helps; 0 without an item, and null if it isn't of that type.</returns>
    protected int? HelpOf(int itemId, int itemType) =>
        itemId == 0 ? 0 : Tables.items.FirstOrDefault(item => (item.itemId, item.itemType) == (itemId, itemType))?.value1;

    /// <returns>null for a rune that the gear can't bear.</returns>
    protected float? RuneCap(PDAccountHeroGearEx gear, int runeId) =>
        (float?)Tables.gearRuneEnchantSettings.FirstOrDefault(row => (row.gearId, row.grade, row.runeId) == (gear.gearId, gear.grade, runeId))?.maxValue;

    /// <summary>Those who see the hero see what he wears shine anew.</summary>
    protected static void SetEnchantLevel(Player player, PDAccountHeroGearEx gear, int level)
    {
        if (gear.enchantLevel == level) return;
        gear.enchantLevel = level;
        if (gear.equippedGearSlotId == 0) return;
        player.Show(new SEBHeroGearEnchantLevelChangedEventBody { accountHeroId = player.Hero.Id, gearSlotId = gear.equippedGearSlotId, enchantLevel = level });
    }
}

namespace Zererizoz.Client;

/// <summary>An item that a work uses up, with what the hero has of it just now.</summary>
public readonly record struct EnchantResource(int ItemId, int RequireItemCount)
{
    /// <summary>What lies in the extra bag counts even after its rental, and it is the server that says no.</summary>
    public bool CountsExpiredBag { get; init; }

    public int OwnItemCount => Count(isOwned: true);
    public int UnOwnItemCount => Count(isOwned: false);
    public int ItemCount => OwnItemCount + UnOwnItemCount;
    public bool IsRequire => RequireItemCount > 0;
    public bool IsEnough => ItemCount >= RequireItemCount;
    public string ItemName => Config.ItemList.Find(ItemId)?.Name ?? "";

    /// <summary>One of an item that the player may have chosen; nothing for the item 0.</summary>
    public static EnchantResource OneOf(int itemId) => new(itemId, itemId == 0 ? 0 : 1);

    int Count(bool isOwned)
    {
        int itemId = ItemId;
        if (!CountsExpiredBag) return Hero.GetItemCount(itemId, isOwned);
        return Hero.InventoryList.Where(slot => slot.SlotItem is HeroItem item && (item.ItemId, item.Owned) == (itemId, isOwned)).Sum(slot => slot.Count);
    }
}

/// <summary>What a work costs, and which of the hero's stock, bound or tradeable, it will reach into.</summary>
public sealed record Bill(Cost Price, params EnchantResource[] Resources)
{
    public Bill(long gold, params EnchantResource[] resources) : this(new Cost(Money.TotalGold, gold), resources) { }

    long Gold => Price.Money == Money.TotalGold ? Price.Amount : 0;

    IEnumerable<EnchantResource> Covered => Resources.Where(resource => resource.IsRequire && resource.IsEnough);

    /// <summary>Who has just the price pays with all that he has, and isn't asked.</summary>
    public bool GoldTakesTradeable => Hero.OwnGold < Gold && Gold < Hero.TotalGold;

    /// <summary>Bound stock goes first, and doesn't reach.</summary>
    public bool TakesTradeable => GoldTakesTradeable || Covered.Any(resource => resource.OwnItemCount < resource.RequireItemCount);

    public bool TakesBound(bool isOwnedFirst) => isOwnedFirst
        ? Covered.Any(resource => resource.OwnItemCount > 0) || (Gold > 0 && Hero.OwnGold > 0)
        : Covered.Any(resource => resource.UnOwnItemCount < resource.RequireItemCount) || Hero.Gold < Gold;
}

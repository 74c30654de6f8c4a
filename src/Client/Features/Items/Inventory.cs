namespace Zererizoz.Client;

/// <summary>What a slot can hold: a piece of gear or a stack of items.</summary>
public abstract class CItem;

/// <summary>An item that the hero owns.</summary>
public partial class HeroItem : CItem
{
    public int ItemId { get; set; }
    public bool Owned { get; set; } // bound to the account
    public Item Item => Config.ItemList.Find(ItemId);
}

/// <summary>A slot of the bag, the warehouse or the pick warehouse.</summary>
public partial class InventorySlot
{
    public int SlotNo { get; set; } // the extra bag has numbers of its own
    public int SlotItemType { get; set; }
    public CItem SlotItem { get; set; }
    public int Count { get; set; }
    public bool IsExtraSlot { get; set; }

    public int SlotItemId => SlotItemType switch
    {
        PDInventorySlot.kInventoryItemType_Gear => ((HeroGear)SlotItem).GearId,
        PDInventorySlot.kInventoryItemType_Item => ((HeroItem)SlotItem).ItemId,
        _ => 0,
    };

    /// <summary>It lies in the rented bag, whose time is over. Its content can only be taken out.</summary>
    public bool IsExpired => IsExtraSlot && !Hero.IsExtraInventoryUseable;

    /// <summary>Its content can't be traded.</summary>
    public bool IsBound => SlotItem is HeroGear { Owned: true } or HeroItem { Owned: true };
}

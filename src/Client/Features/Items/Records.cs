namespace Zererizoz.Client;

public partial class HeroItem : CItem;
public partial class InventorySlot;
public partial class InventorySlotExtendRecipe;
public partial class Item;
public partial class ItemType;
public partial class Pattern;
public partial class WarehouseSlotExtendRecipe;

/// <summary>What a slot can hold: a piece of gear or a stack of items.</summary>
public abstract class CItem;

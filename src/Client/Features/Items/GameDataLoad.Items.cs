namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadItems()
    {
        config.ItemTypeList = Build(data.itemTypes, row => new ItemType(row));
        config.ItemList = BuildItems();
    }

    /// <summary>An item without texts is left out, so that one new item can't keep everybody from playing.</summary>
    Table<Item> BuildItems()
    {
        var items = new Table<Item>();
        ForEach(data.items, row =>
        {
            if (isForViewer || (config.Dic.ContainsKey(row.nameKey) && config.Dic.ContainsKey(row.descriptionKey)))
            {
                items.Add(new Item(row));
                return;
            }
            Log.Error($"gameData.items[i].itemId : {row.itemId}");
            Log.Error($"gameData.items[i].nameKey : {row.nameKey}");
        }, "data.items");
        return items;
    }

    void LoadSlotRecipes()
    {
        config.InventorySlotExtendRecipeList = Build(data.inventorySlotExtendRecipes, row => new InventorySlotExtendRecipe(row));
        config.WarehouseSlotExtendRecipeList = Build(data.warehouseSlotExtendRecipes, row => new WarehouseSlotExtendRecipe(row));
    }

    void LoadPatterns() => config.PatternList = Build(data.patterns, row => new Pattern(row));
}

namespace Zererizoz.LocalRealm;

/// <summary>Using items out of a slot: what all commands for it check and take.</summary>
static class ItemUse
{
    /// <summary>The name of the day's counts, one for each type of item.</summary>
    public const string Uses = "ItemUses";

    /// <param name="bag">of the hero, if the reply lists its changes.</param>
    /// <returns>the used item; null if the slot doesn't hold so many of that type, or the day's limit is reached.</returns>
    public static WPDItem Use(this Realm realm, Hero hero, UseSlotCommandBody command, int itemType, Bag bag = null)
    {
        bag ??= new(hero);
        int count = command is UseItemCommandBody several ? several.count : 1;
        var slot = bag[command.slotNo, command.isExtraSlot];
        var item = realm.Data.ItemIn(slot);
        if (item?.itemType != itemType || count < 1 || count > slot.cm_count) return null;

        int limit = realm.Data.Tables.itemTypes.First(type => type.itemType == itemType).dailyUseMaxCount;
        if (itemType == ItemKind.GoldBar) limit += realm.VipOf(hero).additionalUseGoldCount;
        if (!realm.Today(hero).TryAdd(Uses, limit > 0 ? limit : int.MaxValue, count, itemType)) return null;
        bag.Take(slot, count);
        return item;
    }
}

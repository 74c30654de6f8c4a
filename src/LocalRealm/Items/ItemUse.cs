using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>How often a hero has used items today, by type.</summary>
[Saved("DailyUses")]
sealed class DailyUses
{
    public DateTime Day { get; set; }
    public Dictionary<int, int> Counts { get; init; } = [];
}

/// <summary>Using items out of a slot: what all commands for it check and take.</summary>
static class ItemUse
{
    /// <param name="bag">of the hero, if the reply lists its changes.</param>
    /// <returns>the used item; none if the slot doesn't hold so many of that type, or the day's limit is reached.</returns>
    public static WPDItem Use(this Realm realm, Hero hero, UseSlotCommandBody command, int itemType, Bag bag = null)
    {
        var tables = realm.Data.Tables;
        bag ??= new(hero);
        int count = command is UseItemCommandBody several ? several.count : 1;
        var slot = bag[command.slotNo, command.isExtraSlot];
        var item = tables.items.FirstOrDefault(item => item.itemId == slot?.cm_itemId && item.itemType == itemType);
        if (item == null || count < 1 || count > slot.cm_count) return null;

        int limit = tables.itemTypes.First(type => type.itemType == itemType).dailyUseMaxCount;
        var uses = UsesOf(hero, realm.Now.Date);
        int used = uses.Counts.GetValueOrDefault(itemType) + count;
        if (limit > 0 && used > limit) return null;
        uses.Counts[itemType] = used;
        bag.Take(slot, count);
        return item;
    }

    public static DailyUses UsesOf(Hero hero, DateTime today)
    {
        var uses = hero.Of<DailyUses>();
        if (uses.Day != today)
        {
            uses.Day = today;
            uses.Counts.Clear();
        }
        return uses;
    }
}

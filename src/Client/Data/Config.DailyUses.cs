namespace Zererizoz.Client;

// What can be done only so many times a day.
public partial class ConfigStore
{
    /// <returns>how often the hero can still use items of that type today.</returns>
    public int GetItemTypeRemainCount(int itemTypeId) => AddItemTypeUseCount(GameConfig.GetCurrentServerTime(), itemTypeId, 0);

    /// <param name="day">the server's date of the use.</param>
    /// <returns>how often the hero can still use them that day.</returns>
    public int AddItemTypeUseCount(DateTime day, int itemTypeId, int count)
    {
        var type = ItemTypeList.Find(itemTypeId);
        if (type == null) return 0;
        if (type.CurDate.Date != day.Date) (type.CurDate, type.UseCount) = (day.Date, 0);
        type.UseCount += count;
        int bonus = itemTypeId == ItemKind.GoldBar ? SelectedPlayCharacter.MyVIPLevel?.AdditionalUseGoldCount ?? 0 : 0;
        return bonus + type.DailyUseMaxCount - type.UseCount;
    }

    /// <summary>A new day has begun: every mode can be played again.</summary>
    public void ResetDungeonCounts()
    {
        foreach (var mode in PlayModes) mode.ResetPlays();
    }
}

namespace Zererizoz.Client;

/// <summary>
/// A trophy hangs on an achievement or fame title. It has switches of several entries, which the hero enchants one after the
/// other. The bonuses of the entry reached last are the whole trophy's.
/// </summary>
public partial class Trophy(int trophyId, int requiredTitleId) : IRecord
{
    public int TrophyId { get; } = trophyId; // 1, 2, 3 and so on
    public int RequiredTitleId { get; } = requiredTitleId;
    public List<TrophySwitch> TrophySwitchList { get; } = [];
    public TrophySwitchEntry LastEntry => GetSwitch(TrophySwitchList.Count) is { } last ? last.GetEntry(last.SwitchEntryList.Count) : null;
    public TrophySwitchEntry GetEntry(int switchId, int entryId) => GetSwitch(switchId)?.GetEntry(entryId);

    TrophySwitch GetSwitch(int switchId) => TrophySwitchList.Find(static part => part.SwitchId, switchId);
    int IRecord.Id => TrophyId;
}

public partial class TrophySwitch(int trophyId, int switchId)
{
    public int TrophyId { get; } = trophyId;
    public int SwitchId { get; } = switchId; // from 1
    public bool IsActive { get; set; } // the hero has reached all of its entries
    public List<TrophySwitchEntry> SwitchEntryList { get; } = [];
    public TrophySwitchEntry GetEntry(int entryId) => SwitchEntryList.Find(static entry => entry.EntryId, entryId);
}

public partial class TrophySwitchEntry(int trophyId, int switchId, int entryId, int progressPercentage, int cost)
{
    public int TrophyId { get; } = trophyId;
    public int SwitchId { get; } = switchId;
    public int EntryId { get; } = entryId; // from 1
    public int ProgressPercentage { get; } = progressPercentage; // of its switch, of 10000
    public int Cost { get; } = cost; // achievement points, or items for fame trophies
    public bool IsActivate { get; set; } // the hero has reached it
    public List<BaseBuff> SwitchEntryBuffList { get; } = [];
}

/// <summary>What completing a trophy adds.</summary>
public partial class TrophyBuff(int trophyId, int attrId, float value) : BaseBuff(attrId, value)
{
    public int TrophyId { get; } = trophyId;
}

/// <summary>How far the hero has come with a trophy: the entry reached last, 0 before the first.</summary>
public partial class ActivateTrophy(int trophyId, int switchId, int entryId)
{
    public int TrophyId { get; set; } = trophyId;
    public int SwitchId { get; set; } = switchId;
    public int EntryId { get; set; } = entryId;
}

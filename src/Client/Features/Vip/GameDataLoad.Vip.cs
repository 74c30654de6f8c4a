/*
 * Turns the flat rows of VIP levels and VIP point events into objects with their children. Parents
 * are built before their children are attached, because each child row is matched to its parent by
 * key.
 */
namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadVipLevels()
    {
        config.VIPLevelList = Build(data.vipLevels, row => new VIPLevel(row));
        Attach(
            data.vipLevelBuffs, row => row.vipLevel, config.VIPLevelList,
            (level, row) => level.VipLevelBuffList.Add(new VipLevelBuff(row)));
        Attach(data.vipLevelRewards, row => row.vipLevel, config.VIPLevelList, (level, row) => level.VipLevelRewardList.Add(new(row)));
    }

    void LoadVipPointEvents()
    {
        config.VipPointEventList = Build(data.vipPointEvents, row => new VipPointEvent(row));
        Attach(
            data.vipPointEventEntries, row => row.eventId, config.VipPointEventList,
            (vip, row) => vip.VipPointEventEntryList.Add(new(row)));
        // The key is the pair of ids, so entry 2 of event 1 and entry 2 of event 2 keep separate
        // rewards. The entries must already be attached, as they are reached through their events.
        Attach(
            data.vipPointEventEntryRewards, row => (row.eventId, row.entryId),
            config.VipPointEventList.SelectMany(vip => vip.VipPointEventEntryList), entry => (entry.EventId, entry.EntryId),
            (entry, row) => entry.VipPointEventEntryRewardList.Add(new(row)));
    }
}

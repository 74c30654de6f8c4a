namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadTitles()
    {
        config.FameList = Build(data.fames, row => new Fame(row));
        Attach(data.fameBuffs, row => row.fameId, config.FameList, (fame, row) => fame.FameBuffList.Add(new FameBuff(row)));
        config.AchieveList = Build(data.heroAchieves, row => new Achieve(row));
        Attach(
            data.heroAchieveBuffs, row => (row.heroId, row.achieveId), config.AchieveList, title => (title.CharacterId, title.AchieveId),
            (title, row) => title.AchieveBuffList.Add(new AchieveBuff(row)));
    }

    void LoadAchievements() => config.AchieveMasterList = Build(data.achieveMasters, row => new AchieveMaster(row));

    void LoadTrophies()
    {
        config.AchieveTrophyList = Build(data.achieveTrophies, row => new Trophy(row.trophyId, row.requiredAchieveId));
        config.AchieveTrophyBuffList = Build(data.achieveTrophyBuffs, row => new TrophyBuff(row.trophyId, row.attrId, row.value));
        FillTrophies(
            config.AchieveTrophyList,
            Array.ConvertAll(data.achieveTrophySwitchs, row => new TrophySwitch(row.trophyId, row.switchId)),
            Array.ConvertAll(data.achieveTrophySwitchEntries, row => new TrophySwitchEntry(
                row.trophyId, row.switchId, row.entryId, row.progressPercentage, row.requiredAchievePoint)),
            Array.ConvertAll(data.achieveTrophySwitchEntryBuffs, row => ((row.trophyId, row.switchId, row.entryId), new BaseBuff(row.attrId, row.value))));

        config.FameTrophyList = Build(data.fameTrophies, row => new Trophy(row.trophyId, row.requiredFameId));
        config.FameTrophyBuffList = Build(data.fameTrophyBuffs, row => new TrophyBuff(row.trophyId, row.attrId, row.value));
        FillTrophies(
            config.FameTrophyList,
            Array.ConvertAll(data.fameTrophySwitchs, row => new TrophySwitch(row.trophyId, row.switchId)),
            Array.ConvertAll(data.fameTrophySwitchEntries, row => new TrophySwitchEntry(
                row.trophyId, row.switchId, row.entryId, row.progressPercentage, row.requiredItemCount)),
            Array.ConvertAll(data.fameTrophySwitchEntryBuffs, row => ((row.trophyId, row.switchId, row.entryId), new BaseBuff(row.attrId, row.value))));
    }

    static void FillTrophies(
        Table<Trophy> trophies, TrophySwitch[] trophySwitches, TrophySwitchEntry[] trophySwitchEntries,
        ((int, int, int) Entry, BaseBuff Buff)[] trophySwitchEntryBuffs)
    {
        Attach(trophySwitches, part => part.TrophyId, trophies, (trophy, part) => trophy.TrophySwitchList.Add(part));
        Attach(
            trophySwitchEntries, entry => (entry.TrophyId, entry.SwitchId), trophySwitches, part => (part.TrophyId, part.SwitchId),
            (part, entry) => part.SwitchEntryList.Add(entry));
        Attach(
            trophySwitchEntryBuffs, row => row.Entry, trophySwitchEntries, entry => (entry.TrophyId, entry.SwitchId, entry.EntryId),
            (entry, row) => entry.SwitchEntryBuffList.Add(row.Buff));
    }
}

namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadGuilds()
    {
        config.GuildDonationEntryList = Build(data.guildDonationEntries, row => new GuildDonationEntry(row));
        config.GuildBuffList = Build(data.guildBuffs, row => new GuildBuff(row));
        Attach(data.guildBuffLevels, row => row.buffId, config.GuildBuffList, (buff, row) => buff.GuildBuffLevelList.Add(new(row)));
        config.GuildProductList = Build(data.guildProducts, row => new GuildProduct(row));
        config.GuildDungeonList = Build(data.guildDungeons, row => new GuildDungeon(row));
        Attach(
            data.guildDungeonAvailableRewards, row => row.dungeonId, config.GuildDungeonList,
            (dungeon, row) => dungeon.GuildDungeonAvailableRewardList.Add(new(row.rewardNo, row.itemId)));
        config.GuildMemberGradeList = Build(data.guildMemberGrades, row => new GuildMemberGrade(row));
    }
}

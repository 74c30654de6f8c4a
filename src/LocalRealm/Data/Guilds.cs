using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>Guilds: what members give, get and fight. The first three buffs are multipliers, the fourth makes the guild grow.</summary>
static class Guilds
{
    public const int MaxBuffLevel = 10;

    public static void Fill(WPDGameDatas data, Texts texts)
    {
        data.guildDonationEntries =
        [
            new() { entryId = 1, amount = 1, dailyLimit = 10, guildPoint = 10 }, // water of life
            new() { entryId = 2, amount = 10_000, dailyLimit = 10, guildPoint = 5 }, // gold
        ];
        Words[] buffs =
        [
            ("Life of the Guild", "길드의 생명"), ("Arms of the Guild", "길드의 무기"), ("Walls of the Guild", "길드의 벽"), ("Guild Hall", "길드 회관"),
        ];
        data.guildBuffs = [.. buffs.Select((name, i) => new WPDGuildBuff
        {
            buffId = i + 1, nameKey = texts.Add("GUILDBUFF_NAME", i + 1, name), consumeGuildPoint = i < 3 ? 20 : 0, isGuildLevel = i == 3,
        })];
        data.guildBuffLevels = [.. from buff in data.guildBuffs
                                   from level in Enumerable.Range(1, MaxBuffLevel)
                                   select new WPDGuildBuffLevel
                                   {
                                       buffId = buff.buffId, level = level, requiredWaterOfLife = 10 * level * level,
                                       requiredUnOwnGold = 50_000 * level * level, duration = buff.isGuildLevel ? 0 : 24 * 3600,
                                       factor = buff.isGuildLevel ? level : 1 + level * 0.01,
                                   }];
        (int Item, int Price)[] products =
        [
            (Items.Heart, 20), (Items.Crystal, 40), (Items.BeadPowder, 60), (Items.ShiningCrystal, 100), (Items.PetSeal, 150),
            (Items.GearBox + 14, 500),
        ];
        data.guildProducts = [.. products.Select((product, i) => new WPDGuildProduct
        {
            productId = i + 1, requiredGuildLevel = i + 1, dailyChangeLimit = 5, guildPoint = product.Price, itemId = product.Item,
            count = 1, sortNo = i + 1,
        })];
        Words[] grades = [("Master", "길드장"), ("Officer", "임원"), ("Member", "길드원")];
        data.guildMemberGrades = [.. grades.Select((name, i) => new WPDGuildMemberGrade
        {
            guildMemberGrade = i + 1, nameKey = texts.Add("GUILDGRADE_NAME", i + 1, name),
        })];
        FillDungeons(data, texts);
    }

    static void FillDungeons(WPDGameDatas data, Texts texts)
    {
        const int firstBoss = 23_000;
        Words[] bosses = [("Grudge", "원한"), ("Famine", "기근"), ("Winter Itself", "겨울 그 자체")];
        data.monsters = [.. data.monsters,
            .. bosses.Select((name, i) => Monsters.Make(firstBoss + i, 630 + i, 100 * (i + 1),
                texts.Add("MONSTER_NAME", firstBoss + i, name), strength: 500, size: 2.5))];
        data.guildDungeons = [.. bosses.Select((_, i) => new WPDGuildDungeon
        {
            dungeonId = i + 1, sceneName = "GuildDungeon", startZPosition = -25, startRadius = 5, spawnMonsterId = firstBoss + i,
            locationId = 110,
        })];
        data.guildDungeonAvailableRewards = [.. from dungeon in data.guildDungeons
                                                from reward in new[] { (1, 39001), (2, Items.GearBox + 34), (3, Items.BrilliantCrystal) }
                                                select new WPDGuildDungeonAvailableReward
                                                {
                                                    dungeonId = dungeon.dungeonId, rewardNo = reward.Item1, itemId = reward.Item2,
                                                }];
    }
}

/*
 * Fills the guild tables of the game data and registers their names with Texts. Fill writes
 * donations, buffs, shop and grades, then calls FillDungeons, which appends the guild bosses and
 * their broods to the monsters and builds the dungeons and rewards from the same list. Ids come
 * from positions in the local arrays, so reordering one renumbers its rows. The monster table has
 * to be filled before this runs, because it is extended here and not replaced.
 */
namespace Zererizoz.LocalRealm;

/// <summary>Guilds: what members give, get and fight. The level of the fourth buff is the guild's.</summary>
static class Guilds
{
    public const int MaxBuffLevel = 10;

    /// <summary>The ids of the buffs.</summary>
    public const int Life = 1, Arms = 2, Walls = 3, Hall = 4;

    /// <summary>
    /// Two id ranges that run in step: the boss at index i is 23,000 + i, its brood 23,100 + i and
    /// its dungeon i + 1. BroodOf(2) gives 23,101, the Hunger of the second boss.
    /// </summary>
    const int FirstBoss = 23_000, FirstBrood = 23_100;

    public static int BroodOf(int dungeonId) => FirstBrood + dungeonId - 1;

    public static void Fill(WPDGameDatas data, Texts texts)
    {
        data.guildDonationEntries =
        [
            new() { entryId = GuildDonation.Water, amount = 1, dailyLimit = 10, guildPoint = 10 },
            new() { entryId = GuildDonation.Gold, amount = 10_000, dailyLimit = 10, guildPoint = 15 },
        ];
        // The order must agree with the constants Life to Hall, since buffId is the index plus
        // one.
        Words[] buffs =
        [
            ("Life of the Guild", "길드의 생명"), ("Arms of the Guild", "길드의 무기"), ("Walls of the Guild", "길드의 벽"), ("Guild Hall", "길드 회관"),
        ];
        data.guildBuffs = [.. buffs.Select((name, i) => new WPDGuildBuff
        {
            buffId = i + 1, nameKey = texts.Add("GUILDBUFF_NAME", i + 1, name), consumeGuildPoint = 20, isGuildLevel = i + 1 == Hall,
        })];
        // Costs grow with the square of the level: level 3 asks for 90 water and 450,000 gold. Its
        // factor is 1.03, or 1.3 for the buff that is the guild's level.
        data.guildBuffLevels =
        [
            .. from buff in data.guildBuffs
               from level in Enumerable.Range(1, MaxBuffLevel)
               select new WPDGuildBuffLevel
               {
                   buffId = buff.buffId, level = level, requiredWaterOfLife = 10 * level * level,
                   requiredUnOwnGold = 50_000 * level * level, duration = 2 * 3600,
                   factor = 1 + level * (buff.isGuildLevel ? 0.1 : 0.01),
               },
        ];
        (int Item, int Price)[] products =
        [
            (Items.Heart, 20), (Items.Crystal, 40), (Items.BeadPowder, 60), (Items.ShiningCrystal, 100), (Items.PetSeal, 150),
            (Items.GearChest + 14, 500),
        ];
        // The integer division opens two products per guild level: indexes 0 and 1 at level 1, 2
        // and 3 at level 2, 4 and 5 at level 3.
        data.guildProducts = [.. products.Select((product, i) => new WPDGuildProduct
        {
            productId = i + 1, requiredGuildLevel = 1 + i / 2, dailyChangeLimit = 5, guildPoint = product.Price, itemId = product.Item,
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
        (Words Name, int Level, int Strength, Words Brood, int BroodFigure)[] bosses =
        [
            (("Grudge", "원한"), 22, 36, ("Spite", "앙심"), 5), (("Famine", "기근"), 65, 150, ("Hunger", "굶주림"), 504),
            (("Winter Itself", "겨울 그 자체"), 110, 400, ("Frostbite", "동상"), 522),
        ];
        data.monsters =
        [
            .. data.monsters,
            .. bosses.Select((boss, i) => Monsters.Make(FirstBoss + i, 630 + i, boss.Level,
                texts.Add("MONSTER_NAME", FirstBoss + i, boss.Name), boss.Strength, 2)),
            .. bosses.Select((boss, i) => Monsters.Make(FirstBrood + i, boss.BroodFigure, boss.Level, texts.Add("MONSTER_NAME", FirstBrood + i, boss.Brood))),
        ];
        data.guildDungeons = [.. bosses.Select((_, i) => new WPDGuildDungeon
        {
            dungeonId = i + 1, sceneName = "GuildDungeon", startZPosition = -11, startRadius = 5, spawnMonsterId = FirstBoss + i,
            locationId = LocationNo.GuildDungeon,
        })];
        // Chest ids hold the kind in the tens and the grade in the units, so dungeon 1 gives
        // GearChest + 14, a weapon chest of grade 4, and dungeon 3 gives GearChest + 34. ItemData
        // makes three kinds, so a fourth boss would point at a chest that it doesn't make.
        data.guildDungeonAvailableRewards =
        [
            .. from dungeon in data.guildDungeons
               let box = Items.GearChest + 4 + 10 * dungeon.dungeonId
               from reward in new[] { (1, 39001), (2, box), (3, Items.BrilliantCrystal) }
               select new WPDGuildDungeonAvailableReward
               {
                   dungeonId = dungeon.dungeonId, rewardNo = reward.Item1, itemId = reward.Item2,
               },
        ];
    }
}

namespace Zererizoz.Protocol;

/// <summary>The menus that main quests open, by the numbers in messages and records. 0 stands for what is always open.</summary>
public static class MenuNo
{
    public const int
        Dungeons = 1, Friends = 2, Guild = 3, Draws = 4, Exchange = 5, Refinery = 6, Market = 7, FieldOfHonor = 8, Assignments = 9, BookTasks = 10,
        EssenceTasks = 11, Tomb = 13, TradeShip = 14, DailyQuests = 15, SuppressionQuests = 16, Composition = 17, Inheritance = 18, Crafting = 19,
        BossAnnihilation = 20, Arena = 21, Mine = 22, CoralIsland = 23, ExpDungeon = 24, GoldDungeon = 25, CursedDock = 26, WorldBuffs = 27, FullMoon = 28,
        AbyssTower = 29, Elements = 30, Flight = 32, Constellations = 34, Pets = 35, MonsterBook = 36, Beads = 43, PartyDungeons = 44, SecretChamber = 45,
        Runes = 50, EssenceExchange = 51, Collections = 52, Tournament = 53, QuestLog = 101, TownMarket = 107;
}

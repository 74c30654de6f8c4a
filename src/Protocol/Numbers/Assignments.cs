namespace Zererizoz.Protocol;

/// <summary>The day's assignments, by the numbers of their entries.</summary>
public static class AssignmentId
{
    public const int
        ExpDungeon = 1, DailyQuests = 2, Tomb = 3, TradeShip = 4, SuppressionQuests = 5, GoldDungeon = 6, CursedDock = 7, EasyStory = 10, NormalStory = 11,
        HardStory = 12, BossAnnihilation = 13, CoralIsland = 14, Arena = 15, SecretChamber = 16, FallenCity = 17, FieldOfHonor = 18, Mine = 19,
        TeamBattlefield = 20, GuildBattlefield = 21, Tournament = 22;
}

/// <summary>By what an assignment pays. One that goes by neither pays in items.</summary>
public static class AssignmentPay
{
    public const int ByTradition = 1, ByChapter = 2;

    /// <summary>What is left of it for yesterday's tasks, if gold buys them back.</summary>
    public const float ShareForGold = 0.75f;
}

/// <summary>What an assignment is known for. The board's filter offers the same kinds, and all of them.</summary>
public enum RewardType { ALL, EXP, DIA, GOLD, MATERIAL, EQUIPMENT, ACHIEVEMENT, FAME, BEAD, ORICALCUM, ORB, ESSENCE, MAGICPOWDER }

/// <summary>What the day's tasks of the reward hub count. Some of it the game counts by itself.</summary>
public static class DailyActiveKind
{
    public const int
        PlayTime = 1, SpendDiamonds = 3, StoryDungeons = 4, TradeShip = 7, Tomb = 8, Enchant = 10, Slay = 12, DailyQuests = 13, Arena = 14, Stars = 15;
}

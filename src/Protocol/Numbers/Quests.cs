namespace Zererizoz.Protocol;

/// <summary>
/// What a main quest asks for. For a deed the hero goes to its place by himself, and fights there until it is done; a deed alone is left to
/// the player. That a deed or a mode is done, the server tells.
/// </summary>
public enum QuestKind { Talk = 1, Kill = 2, Gather = 3, Deed = 4, DeedAlone = 5, Mode = 6 }

/// <summary>Where a main quest leads instead of to a continent: into a mode, or to the page of a window that offers several.</summary>
public enum QuestWay
{
    StoryDungeon = -1, DailyPage = -2, PartyPage = -3, SpecialPage = -4, GoldDungeon = -5, ExpDungeon = -6, Tomb = -7, TradeShip = -8, BossAnnihilation = -9,
    CursedDock = -10, GuildDungeon = -16,
}

/// <summary>What makes a hint of the small friend due.</summary>
public static class HintCause
{
    public const int Level = 1, MainQuest = 2;
}

/// <summary>How far a hero is with one of the proofs for his higher class; 0 before he has taken it on.</summary>
public static class AdvanceQuestState
{
    public const int Taken = 1, Cleared = 2;
}

/// <summary>What the place of a kind of monsters is told for. A kind has one for each.</summary>
public enum HuntingGround { OnMap = 1, ForDailyQuests = 2, ForSuppressionQuests = 3 }

/// <summary>How a hero comes to where his quest leads.</summary>
public static class QuestTravel
{
    public const int OnFoot = 1, ByTeleport = 2;
}

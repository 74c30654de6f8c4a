namespace Zererizoz.Protocol;

/// <summary>What a member may do in his guild.</summary>
public static class GuildGrade
{
    public const int Master = 1, Officer = 2, Plain = 3;
}

/// <summary>How a party shares its loot.</summary>
public static class LootSharing
{
    public const int InTurn = 1, ByChance = 2, ByDice = 3;
}

/// <summary>A hero's three lists of other heroes.</summary>
public static class FriendKind
{
    public const int Befriended = 1, Blocked = 2, Enemy = 3;
}

/// <summary>Whom a hero may strike, as his player has chosen.</summary>
public static class PvpModeNo
{
    public const int Nobody = 0, Everybody = 1, Enemies = 2, Strangers = 3, Killers = 4;
}

/// <summary>What a text of a letter or of the realm's news is, or one of its arguments.</summary>
public static class SentText
{
    public const int Literal = 1, Key = 2;
}

/// <summary>The chat's channels. Notices are made by the game itself, and never sent.</summary>
public enum ChatType : byte { World = 1, Guild = 2, Party = 3, Whisper = 4, Surroundings = 5, Notice = 6, Language = 7 }

/// <summary>What members give to their guild.</summary>
public static class GuildDonation
{
    public const int Water = 1, Gold = 2;
}

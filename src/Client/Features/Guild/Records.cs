/*
 * Copies what the server tells of members, guilds, applicants and journal lines into objects for
 * the pages to read. The constructors take the values over without checking them, and texts such
 * as LogoutTimeName and Description are worked out anew at each reading. A member's grade can
 * still change later through SetGrade.
 */
namespace Zererizoz.Client;

public partial class GuildMember
{
    /// <summary>
    /// LogoutTime stays at DateTime.MinValue here, so such a member counts as online, and Name is
    /// null.
    /// </summary>
    public GuildMember() { }

    public GuildMember(PDGuildMember guildMember)
    {
        (AccountHeroId, BattlePower, CharacterId, Level) = (guildMember.accountHeroId, guildMember.battlePower, guildMember.heroId, guildMember.level);
        (Tradition, Grade, Name, LogoutTime) = (guildMember.tradition, guildMember.guildMemberGrade, guildMember.name, guildMember.logoutTime);
    }

    public int AccountHeroId { get; init; }
    public int BattlePower { get; }
    public int CharacterId { get; }
    public int Level { get; }
    public int Tradition { get; }
    public int Grade { get; private set; }
    public string Name { get; }
    public DateTime LogoutTime { get; }
    public int TotalLevel => Levels.Total(Level, Tradition);
    public bool IsOnline => LogoutTime == DateTime.MinValue;

    /// <summary>
    /// Counts calendar days, not spans of 24 hours: a logout at 23:50 seen at 00:10 is already 1
    /// day ago. Day 0 has its own text, 1 to 99 show the number, and from 100 on the number is
    /// dropped.
    /// </summary>
    public string LogoutTimeName => IsOnline ? Say("A27_TXT_077") : (ServerNow.Date - LogoutTime.Date).Days switch
    {
        0 => Say("A27_TXT_078"),
        < 100 and var days => Say("A27_TXT_079", days),
        _ => Say("A27_TXT_080"),
    };

    public void SetGrade(int grade) => Grade = grade;
}

/// <summary>A guild in a list. A search that finds nothing yields one with an empty id.</summary>
public readonly record struct GuildCard(string GuildId, string Name, string MasterName, int MasterId, int Level, int MemberCount, long BattlePower)
{
    /// <summary>
    /// Interpolation turns an id of null into the empty id.
    /// </summary>
    public GuildCard(PDGuild guild)
        : this($"{guild.id}", guild.name, guild.masterName, guild.masterId, guild.level, guild.memberCount, guild.battlePower) { }
}

/// <summary>A hero who wants to join the guild.</summary>
public readonly record struct GuildApplication(int AccountHeroId, int CharacterId, int Level, int Tradition, string Name)
{
    /// <summary>
    /// The user's heroId becomes CharacterId, not AccountHeroId; both are numbers, so a swap would
    /// go unnoticed.
    /// </summary>
    public GuildApplication(PDGuildApplyUser user) : this(user.accountHeroId, user.heroId, user.level, user.tradition, user.name) { }
}

/// <summary>A line of the guild's journal.</summary>
public readonly struct GuildActiveLog(PDGuildActiveLog log)
{
    public string HeroName { get; } = log.accountHeroName;
    public string RegTime { get; } = log.regTime;
    public int Type { get; } = log.type;
    public int Damage { get; } = log.damage;
    public int DonationCount { get; } = log.donationCount;
    public int DungeonId { get; } = log.dungeonId;
    public int MemberNewGrade { get; } = log.newMemberGrade;
    public int MemberOldGrade { get; } = log.oldMemberGrade;
    public int UnOwnGold { get; } = log.unOwnGold;
    public int WaterOfLife { get; } = log.waterOfLife;

    /// <summary>
    /// Type decides which of the other values count. For type 3, UnOwnGold picks the wording: 500
    /// takes the first text, 0 the second. An unknown type gives an empty line instead of an
    /// exception.
    /// </summary>
    public string Description => Type switch
    {
        1 => Say("A27_TXT_061", HeroName),
        2 => Say("A27_TXT_062", HeroName),
        3 => Say("A27_TXT_065", HeroName, Say(UnOwnGold >= 1 ? "A27_TXT_207" : "A27_TXT_208"), DonationCount),
        4 => Say("A27_TXT_063", HeroName, NameOf(MemberOldGrade), NameOf(MemberNewGrade)),
        5 => Say("A27_TXT_064", HeroName, Damage),
        6 => Say("A27_TXT_237"),
        7 => Say("A27_TXT_244"),
        _ => "",
    };

    /// <summary>
    /// Grade 0 is named like Plain.
    /// </summary>
    static string NameOf(int grade) => Guild.GetGradeName(grade == 0 ? GuildGrade.Plain : grade);
}

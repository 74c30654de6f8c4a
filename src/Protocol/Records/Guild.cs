/*
 * Holds what is shown of a guild: its summary, members, applicants, history, buffs, donations and
 * dungeon ranking. The records are plain data and refer to heroes by accountHeroId, while heroId
 * is the class. In a line of history the type decides which of the other fields mean anything.
 */
namespace Zererizoz.Protocol;

public sealed partial class PDGuild : PDPacketData
{
    public Guid id;
    public string name;
    public int masterId;
    public string masterName;
    public int memberCount;
    /// <summary>
    /// A long, where a single member's is an int; don't narrow it when copying.
    /// </summary>
    public long battlePower;
    public int level;
}

public sealed partial class PDGuildMember : PDPacketData
{
    public int accountHeroId;
    public string name;
    public int heroId;
    public int tradition;
    public int level;
    public int battlePower;
    public int guildMemberGrade; // 0 to 3
    public DateTime logoutTime; // the last one
}

public sealed partial class PDGuildApplyUser : PDPacketData
{
    public int accountHeroId;
    public string name;
    public int heroId;
    public int tradition;
    public int level;
}

/// <summary>A line of the guild's history.</summary>
public sealed partial class PDGuildActiveLog : PDPacketData
{
    public int type; // 1, 2 only a name; 3 donation; 4 grade change; 5 dungeon damage; 6, 7 fixed texts
    public string accountHeroName;
    public int waterOfLife;
    public int unOwnGold; // donation; below 1 another wording is shown
    public int donationCount; // donation
    /// <summary>
    /// Counts for type 4 only, with the new one: 1 and 2 tell of a change from grade 1 to grade 2.
    /// </summary>
    public int oldMemberGrade; // 0 to 3
    public int newMemberGrade; // 0 to 3
    /// <summary>
    /// A new line starts with Guid.Empty rather than null, so test for both.
    /// </summary>
    public Guid? guildDungeonInstanceId = Guid.Empty;
    public int dungeonId;
    public int damage;
    /// <summary>
    /// Text ready for display, not a time to reckon with or sort by.
    /// </summary>
    public string regTime; // as shown
}

public sealed partial class PDGuildOwnBuff : PDPacketData
{
    public int buffId; // WPDGuildBuff
    public int level;
}

public sealed partial class PDAccountHeroGuildBuff : PDPacketData
{
    public int buffId;
    public int level;
    /// <summary>
    /// A span rather than an end, so it holds for the moment it was taken and has to be counted
    /// down from there.
    /// </summary>
    public float remainingTime; // seconds
}

public sealed partial class PDAccountHeroGuildDonationCount : PDPacketData
{
    public int entryId;
    public int count;
}

public sealed partial class PDGuildDungeonRanking : PDPacketData
{
    public int ranking;
    public int accountHeroId;
    public string name;
    public int damage;
}

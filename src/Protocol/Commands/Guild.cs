/*
 * Carries the requests and replies for guild life: founding, joining, ranks, donations, buffs, the
 * shop and the guild dungeon. A request does not name the hero who sends it, nor the guild when it
 * concerns the sender's own, so both must be known from the connection. Many replies are empty,
 * and the client then updates its own view or asks again with one of the list requests. Entering
 * the dungeon takes a chain of calls: the list gives a dungeon id, the info request turns it into
 * an instance id, and the enter request takes that.
 */
namespace Zererizoz.Protocol;

public sealed partial class GuildCreateCommandBody : CommandBody
{
    public string guildName;
    /// <summary>
    /// The starting value. GuildChangeAutoJoinCommandBody, which concerns this setting later, has
    /// no field for the value wanted.
    /// </summary>
    public bool isAutoJoin;
}

public sealed partial class GuildCreateResponseBody : ResponseBody
{
    /// <summary>
    /// The request holds a name and no id, so the founder learns the id from this reply.
    /// </summary>
    public Guid guildId;
}

public sealed partial class GuildApplyCommandBody : CommandBody
{
    public Guid guildId;
}

public sealed partial class GuildApplyResponseBody : ResponseBody
{
    public bool isMember; // joined at once; only then the rest is filled
    /// <summary>
    /// Not nullable, so it cannot tell by itself whether the hero got in; test isMember first.
    /// </summary>
    public Guid guildId;
    public string guildName;
    /// <summary>
    /// Lets a new member take up a buff that is already running for the guild.
    /// </summary>
    public float guildBattlefieldWinnerBuffRemainingTime;
    /// <summary>
    /// Grade and points come back here but not in GuildInviteAcceptResponseBody, so a hero who
    /// joins by invite must get them another way.
    /// </summary>
    public int guildMemberGrade;
    public int guildPoint;
}

public sealed partial class GuildApplyAcceptCommandBody : CommandBody
{
    /// <summary>
    /// The applicant, not the sender. No guild is named, as it follows from who accepts.
    /// </summary>
    public int accountHeroId;
}

public sealed partial class GuildApplyAcceptResponseBody : ResponseBody;

public sealed partial class GuildApplyRefuseCommandBody : CommandBody
{
    public int accountHeroId;
}

public sealed partial class GuildApplyRefuseResponseBody : ResponseBody;

public sealed partial class GuildInviteCommandBody : CommandBody
{
    public int accountHeroId;
}

public sealed partial class GuildInviteResponseBody : ResponseBody;

public sealed partial class GuildInviteByNameCommandBody : CommandBody
{
    /// <summary>
    /// For inviting a hero whose id the sender does not have; otherwise the same as
    /// GuildInviteCommandBody.
    /// </summary>
    public string accountHeroName;
}

public sealed partial class GuildInviteByNameResponseBody : ResponseBody;

public sealed partial class GuildInviteAcceptCommandBody : CommandBody
{
    /// <summary>
    /// Needed because a hero can hold invites from several guilds, as the array in
    /// GuildRequestGuildInviteListResponseBody shows.
    /// </summary>
    public Guid guildId;
}

public sealed partial class GuildInviteAcceptResponseBody : ResponseBody
{
    public float guildBattlefieldWinnerBuffRemainingTime; // 0 or less: the guild has none
}

public sealed partial class GuildInviteRefuseCommandBody : CommandBody
{
    /// <summary>
    /// Turns down one invite; GuildInviteRefuseAllCommandBody has no field because it covers them
    /// all.
    /// </summary>
    public Guid guildId;
}

public sealed partial class GuildInviteRefuseResponseBody : ResponseBody;

public sealed partial class GuildExitCommandBody : CommandBody;
public sealed partial class GuildExitResponseBody : ResponseBody;

public sealed partial class GuildDisbandCommandBody : CommandBody;
public sealed partial class GuildDisbandResponseBody : ResponseBody
{
    /// <summary>
    /// Disbanding is not immediate: this much time is left to run, and
    /// GuildDisbandCancelCommandBody exists to call it off.
    /// </summary>
    public float disbandRemainingTime;
}

public sealed partial class GuildDisbandCancelCommandBody : CommandBody;
public sealed partial class GuildDisbandCancelResponseBody : ResponseBody;

public sealed partial class GuildRequestGuildListCommandBody : CommandBody
{
    /// <summary>
    /// True narrows the list to guilds that take in applicants at once, where
    /// GuildApplyResponseBody can come back with isMember set.
    /// </summary>
    public bool isOnlyAutoJoinGuild;
}

public sealed partial class GuildRequestGuildListResponseBody : ResponseBody
{
    public PDGuild[] guilds;
}

public sealed partial class GuildRequestApplyUserListCommandBody : CommandBody;
public sealed partial class GuildRequestApplyUserListResponseBody : ResponseBody
{
    public PDGuildApplyUser[] appUsers;
    /// <summary>
    /// Sent along with the applicants, so that one reply can fill both the list and the setting
    /// beside it.
    /// </summary>
    public bool isAutoJoin;
}

public sealed partial class GuildRequestGuildInviteListCommandBody : CommandBody;
public sealed partial class GuildRequestGuildInviteListResponseBody : ResponseBody
{
    /// <summary>
    /// The guilds that have invited the hero, in the same PDGuild type as the public list.
    /// </summary>
    public PDGuild[] guilds;
}

public sealed partial class GuildRequestGuildMemberListCommandBody : CommandBody;
public sealed partial class GuildRequestGuildMemberListResponseBody : ResponseBody
{
    public PDGuildMember[] guildMembers;
}

public sealed partial class GuildBanishCommandBody : CommandBody
{
    public int accountHeroId;
}

public sealed partial class GuildBanishResponseBody : ResponseBody;

public sealed partial class GuildMandateCommandBody : CommandBody
{
    /// <summary>
    /// Takes no grade, unlike GuildChangeMemberGradeCommandBody, so the hero is all there is to
    /// choose.
    /// </summary>
    public int accountHeroId;
}

public sealed partial class GuildMandateResponseBody : ResponseBody;

public sealed partial class GuildChangeMemberGradeCommandBody : CommandBody
{
    public int accountHeroId;
    /// <summary>
    /// The grade wanted, not a step up or down.
    /// </summary>
    public int guildMemberGrade;
}

public sealed partial class GuildChangeMemberGradeResponseBody : ResponseBody;

public sealed partial class GuildInfoCommandBody : CommandBody;
public sealed partial class GuildInfoResponseBody : ResponseBody
{
    /// <summary>
    /// The request is empty, so this is the sender's own guild.
    /// </summary>
    public Guid id;
    public string name;
    public int masterId;
    public string masterName;
    public int memberCount;
    public int level;
    public int waterOfLife;
    public long unOwnGold;
    public string message;
    public bool isDisbanding;
    /// <summary>
    /// A float cannot be null, so read it only when isDisbanding is true.
    /// </summary>
    public float disbandRemainingTime;
}

public sealed partial class GuildInfoOtherCommandBody : CommandBody
{
    public Guid guildId;
}

public sealed partial class GuildInfoOtherResponseBody : ResponseBody
{
    /// <summary>
    /// These fields match GuildInfoResponseBody one for one, but the types share no code beyond
    /// ResponseBody. A field added to one has to be added to the other if both views need it.
    /// </summary>
    public Guid id;
    public string name;
    public int masterId;
    public string masterName;
    public int memberCount;
    public int level;
    public int waterOfLife;
    public long unOwnGold;
    public string message;
    public bool isDisbanding;
    public float disbandRemainingTime;
}

public sealed partial class GuildSearchByNameCommandBody : CommandBody
{
    public string guildName;
}

public sealed partial class GuildSearchByNameResponseBody : ResponseBody
{
    public Guid? id; // none: no guild of this name
    /// <summary>
    /// When id is null this stays null and the numbers stay 0, so test id before reading on.
    /// </summary>
    public string name;
    public int masterId;
    public string masterName;
    public int memberCount;
    /// <summary>
    /// Found here but not in the two info replies, while waterOfLife, gold and message are missing
    /// here.
    /// </summary>
    public long battlePower;
    public int level;
}

public sealed partial class GuildApplyRefuseAllCommandBody : CommandBody;
public sealed partial class GuildApplyRefuseAllResponseBody : ResponseBody;

public sealed partial class GuildInviteRefuseAllCommandBody : CommandBody;
public sealed partial class GuildInviteRefuseAllResponseBody : ResponseBody;

public sealed partial class GuildDonationWaterOfLifeCommandBody : CommandBody
{
    public int count;
}

public sealed partial class GuildDonationWaterOfLifeResponseBody : ResponseBody
{
    /// <summary>
    /// The day that dailyGuildDonationCount belongs to. Without it, a count that arrives around
    /// midnight could be put down to the wrong day.
    /// </summary>
    public DateTime date;
    public int guildWaterOfLife;
    public int guildPoint;
    public int dailyGuildDonationCount;
    /// <summary>
    /// Water of life is given out of the inventory, so slots come back, where the gold donation
    /// returns the hero's balance instead.
    /// </summary>
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class GuildDonationUnOwnGoldCommandBody : CommandBody
{
    /// <summary>
    /// A count and no sum of gold; what is left to guild and hero is read from the reply.
    /// </summary>
    public int count;
}

public sealed partial class GuildDonationUnOwnGoldResponseBody : ResponseBody
{
    public DateTime date;
    public long guildUnOwnGold;
    public int guildPoint;
    public int dailyGuildDonationCount;
    public long UnOwnGold; // the hero's, while guildUnOwnGold is the guild's
}

public sealed partial class GuildDonationInfoCommandBody : CommandBody;
public sealed partial class GuildDonationInfoResponseBody : ResponseBody
{
    public DateTime date;
    public long guildUnOwnGold;
    public int guildWaterOfLife;
    public int level;
    public string masterName;
    public int memberCount;
    /// <summary>
    /// One entry per hero, counted for the day in date; the fields above describe the guild.
    /// </summary>
    public PDAccountHeroGuildDonationCount[] guildDonationCounts;
}

public sealed partial class GuildOwnBuffReceiveCommandBody : CommandBody
{
    public int buffId;
    /// <summary>
    /// The level asked for. The reply states a level again, and that is the one to show.
    /// </summary>
    public int level;
}

public sealed partial class GuildOwnBuffReceiveResponseBody : ResponseBody
{
    public int level; // the buff's
    public float remainingTime;
}

public sealed partial class GuildOwnBuffLevelUpCommandBody : CommandBody
{
    public int buffId;
}

public sealed partial class GuildOwnBuffLevelUpResponseBody : ResponseBody
{
    /// <summary>
    /// Both guild stocks come back, since raising a buff draws on the guild's means and not on the
    /// hero's.
    /// </summary>
    public long guildUnOwnGold;
    public int guildWaterOfLife;
    public int level; // the buff's
}

public sealed partial class GuildOwnBuffInfoCommandBody : CommandBody;
public sealed partial class GuildOwnBuffInfoResponseBody : ResponseBody
{
    public long guildUnOwnGold;
    public int guildWaterOfLife;
    public PDGuildOwnBuff[] guildOwnBuffs;
}

public sealed partial class GuildDungeonListCommandBody : CommandBody;
public sealed partial class GuildDungeonListResponseBody : ResponseBody
{
    /// <summary>
    /// Pass this as dungeonId to GuildDungeonInfoCommandBody to get the instance to enter.
    /// </summary>
    public int currentDungeonId;
}

public sealed partial class GuildDungeonInfoCommandBody : CommandBody
{
    public int dungeonId;
}

public sealed partial class GuildDungeonInfoResponseBody : ResponseBody
{
    /// <summary>
    /// Names one running instance, as a long, where dungeonId is the int of the dungeon itself.
    /// GuildDungeonEnterCommandBody takes this one.
    /// </summary>
    public long instanceId;
    public int monsterHp;
    public PDGuildDungeonRanking[] rankings;
}

public sealed partial class GuildDungeonEnterCommandBody : CommandBody
{
    public long instanceId;
}

public sealed partial class GuildDungeonEnterResponseBody : ResponseBody
{
    /// <summary>
    /// The entering hero has a field apart from accountHeroes, so the client need not search the
    /// array for itself.
    /// </summary>
    public PDAccountHero myAccountHero;
    public int damage; // dealt by the hero so far
    public PDAccountHero[] accountHeroes;
    public PDMonsterInstance[] monsters;
}

public sealed partial class GuildDungeonExitCommandBody : CommandBody;
public sealed partial class GuildDungeonExitResponseBody : ResponseBody
{
    /// <summary>
    /// Health and continent are what the client gets for putting the hero back in the world; no
    /// heroes or monsters come with them.
    /// </summary>
    public int hp;
    public int continentId;
}

public sealed partial class GuildProductBuyCommandBody : CommandBody
{
    public int productId;
}

public sealed partial class GuildProductBuyResponseBody : ResponseBody
{
    /// <summary>
    /// Dates dailyBuyProductCount, just as the donation replies date theirs.
    /// </summary>
    public DateTime date;
    public int guildPoint;
    public int dailyBuyProductCount;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class GuildProductListCommandBody : CommandBody;
public sealed partial class GuildProductListResponseBody : ResponseBody
{
    public DateTime date;
    public long guildUnOwnGold;
    public int guildWaterOfLife;
    public int level;
    /// <summary>
    /// Gives purchase counts, not the products or their prices, which the client must have from
    /// elsewhere.
    /// </summary>
    public PDAccountHeroGuildProductCount[] guildProductCounts;
}

public sealed partial class GuildMessageRegisterCommandBody : CommandBody
{
    /// <summary>
    /// The reply is empty; the text can be read back as message in GuildInfoResponseBody.
    /// </summary>
    public string message;
}

public sealed partial class GuildMessageRegisterResponseBody : ResponseBody;

public sealed partial class GuildChangeAutoJoinCommandBody : CommandBody;
public sealed partial class GuildChangeAutoJoinResponseBody : ResponseBody;

public sealed partial class GuildChangeAutoJoinRefusedCommandBody : CommandBody;
public sealed partial class GuildChangeAutoJoinRefusedResponseBody : ResponseBody;

public sealed partial class GuildActiveJournalCommandBody : CommandBody;
public sealed partial class GuildActiveJournalResponseBody : ResponseBody
{
    public PDGuildActiveLog[] guildActiveLogs;
}

/*
 * Carries the exchanges between players: whispers, mail, friends and cheers. Mail can be listed,
 * read one at a time, and deleted or received several at once. Friends can be added by id, by name
 * or from recommendations, and the answers bring friend data back. A cheer answers with the
 * sender's hero and the target's new count.
 */
namespace Zererizoz.Protocol;

public sealed partial class WhisperChatCommandBody : CommandBody
{
    public string message;
    public int targetAccountHeroId;
    public string targetNicName; // the name of the hero whose id stands before
    public PDChatItem[] chatItemList;
}

public sealed partial class WhisperChatResponseBody : ResponseBody;

public sealed partial class MailListCommandBody : CommandBody;
public sealed partial class MailListResponseBody : ResponseBody
{
    public PDMail[] mails;
}

public sealed partial class MailInfoCommandBody : CommandBody
{
    public Guid mailId;
}

public sealed partial class MailInfoResponseBody : ResponseBody
{
    public PDMail mail;
}

public sealed partial class MailDeleteCommandBody : CommandBody
{
    public Guid[] mailIds;
}

public sealed partial class MailDeleteResponseBody : ResponseBody;

public sealed partial class MailReceiveCommandBody : CommandBody
{
    /// <summary>
    /// Several mails can be received with one command; compare with receiveMailIds in the answer to
    /// see which of them went through.
    /// </summary>
    public Guid[] mailIds;
}

public sealed partial class MailReceiveResponseBody : ResponseBody
{
    public long ownGold; // this and the next two: 0 when unchanged
    /// <summary>
    /// A 0 means leave the balance alone, not that it is empty: with 300 held and 0 here, 300
    /// stays.
    /// </summary>
    public int owndia;
    public int dia;
    /// <summary>
    /// The rule that 0 means unchanged is stated for the three fields above, not for this one.
    /// </summary>
    public long magicPowder;
    public Guid[] receiveMailIds;
    public PDInventorySlot[] changedInventorySlots;
    public PDAccountHeroGearEx[] accountHeroGears;
}

public sealed partial class FriendListCommandBody : CommandBody;
public sealed partial class FriendListResponseBody : ResponseBody
{
    public PDFriend[] friends;
}

public sealed partial class FriendAddCommandBody : CommandBody
{
    public int type;
    public int accountHeroId;
}

public sealed partial class FriendAddResponseBody : ResponseBody
{
    public PDFriend[] friends;
}

public sealed partial class FriendAddToNameCommandBody : CommandBody
{
    /// <summary>
    /// The same type value as in FriendAdd; the difference is that the friend is given by name
    /// instead of by id.
    /// </summary>
    public int type;
    public string name;
}

public sealed partial class FriendAddToNameResponseBody : ResponseBody
{
    public PDFriend[] friends;
}

public sealed partial class FriendRecommendListCommandBody : CommandBody;
public sealed partial class FriendRecommendListResponseBody : ResponseBody
{
    public PDFriendRecommendAccountHero[] recommendFriends;
}

public sealed partial class FriendAddRecommendCommandBody : CommandBody
{
    public int[] friendAccountHeroIds;
}

public sealed partial class FriendAddRecommendResponseBody : ResponseBody
{
    /// <summary>
    /// Just the friends added by this command, so merge them into the list held; replacing it would
    /// drop the others.
    /// </summary>
    public PDFriend[] addedFriends;
}

public sealed partial class FriendDeleteCommandBody : CommandBody
{
    public int accountHeroId;
}

public sealed partial class FriendDeleteResponseBody : ResponseBody
{
    public PDFriend[] friends;
}

public sealed partial class SendCheerCommandBody : CommandBody
{
    public int accountHeroId;
}

public sealed partial class SendCheerResponseBody : ResponseBody
{
    public DateTime date;
    public PDAccountHero accountHero; // who cheers
    /// <summary>
    /// Belongs to the hero who was cheered, while accountHero is the sender, so do not store it on
    /// that hero.
    /// </summary>
    public int tagetAccountHeroReceivedCheerCount;
}

public sealed partial class SendFieldOfHonorRankingCheerCommandBody : CommandBody
{
    /// <summary>
    /// The target is given by place in the ranking, not by hero id as in SendCheer.
    /// </summary>
    public int targetRanking;
}

public sealed partial class SendFieldOfHonorRankingCheerResponseBody : ResponseBody
{
    public DateTime date;
    public PDAccountHero accountHero; // who cheers
    public int tagetAccountHeroReceivedCheerCount;
}

public sealed partial class AccountHeroCheerCountCommandBody : CommandBody
{
    public int accountHeroId;
}

public sealed partial class AccountHeroCheerCountResponseBody : ResponseBody
{
    public int receivedCheerCount;
}

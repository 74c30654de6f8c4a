/*
 * Sends the commands about friends and turns the replies into Friend arrays for Ui. A reply
 * doesn't say whom it was about, so the handlers read that from the request, either from the
 * command itself or from a record kept with it. Additions pass through NoteEnemies before the
 * windows see them, and a deletion updates the hero's list of enemies directly.
 */
namespace Zererizoz.Client;

// The lists of friends, enemies and blocked heroes. A reply to a change brings the whole list that has changed.
public partial class GameUIController
{
    /// <summary>
    /// Kept with an add command because the command has no name, which the message about a refusal
    /// needs.
    /// </summary>
    sealed record AskedFriend(int AccountHeroId, string Name);

    static Friend[] FriendsOf(PDFriend[] records) => [.. records.Select(record => new Friend(record))];

    /// <summary>The windows take the first of a list for the hero who was added.</summary>
    static Friend[] AddedFirst(PDFriend[] records, Func<Friend, bool> isAdded) => [.. FriendsOf(records).OrderByDescending(isAdded)];

    public void SendFriendList() => SendGenericCommand(new FriendListCommandBody());

    public void ResponseFriendList(FriendListResponseBody body) => Ui.UpdateFriendList(FriendsOf(body.friends));

    public void SendFriendRecommendList() => SendGenericCommand(new FriendRecommendListCommandBody());

    public void ResponseFriendRecommendList(FriendRecommendListResponseBody body) =>
        Ui.UpdateFriendRecommendList([.. body.recommendFriends.Select(hero => new Friend(hero))]);

    public void SendFriendAdd(int accountHeroId, int type, string name) =>
        SendGenericCommand(new FriendAddCommandBody { type = type, accountHeroId = accountHeroId }, kept: new AskedFriend(accountHeroId, name));

    public void ResponseFriendAdd(FriendAddResponseBody body)
    {
        int id = Request<AskedFriend>().AccountHeroId;
        // Sorting descending by a bool puts the matching hero first; the sort is stable, so the
        // others keep the server's order.
        Ui.UpdateFriendAdd(NoteEnemies(AddedFirst(body.friends, friend => friend.AccountHeroId == id)));
    }

    public void ResponseFriendAdd(int returnCode)
    {
        // A code outside this table leaves the key null, and no toast is shown.
        string key = returnCode switch { 101 => "A22_TXT_022", 102 => "A22_TXT_025", 103 => "A22_TXT_021", 104 => "A22_TXT_024", _ => null };
        if (key != null) Toast(key, Request<AskedFriend>().Name);
    }

    public void SendFriendAddRecommend(int[] accountHeroIds) =>
        SendGenericCommand(new FriendAddRecommendCommandBody { friendAccountHeroIds = accountHeroIds });

    public void ResponseFriendAddRecommend(FriendAddRecommendResponseBody body) => Ui.UpdateFriendAddRecommend(NoteEnemies(FriendsOf(body.addedFriends)));

    public void SendFriendAddToName(string name, int type) => SendGenericCommand(new FriendAddToNameCommandBody { type = type, name = name });

    public void ResponseFriendAddToName(FriendAddToNameResponseBody body)
    {
        string name = Request<FriendAddToNameCommandBody>().name;
        // The request knows the typed name but no id, so the added hero is found by name. Case is
        // ignored because the typed case may differ from that of the hero's real name.
        Ui.UpdateFriendAddToName(NoteEnemies(AddedFirst(body.friends, friend => name.Equals(friend.Name, StringComparison.OrdinalIgnoreCase))));
    }

    public void NotFoundFriendName() => Ui.NotFoundFriendName();

    public void SendFriendDelete(int accountHeroId) => SendGenericCommand(new FriendDeleteCommandBody { accountHeroId = accountHeroId });

    public void ResponseFriendDelete(FriendDeleteResponseBody body)
    {
        int id = Request<FriendDeleteCommandBody>().accountHeroId;
        // Done for a hero from any list; removing an id that isn't there changes nothing.
        Hero.EnemyIdList.Remove(id);
        Ui.UpdateFriendDelete(FriendsOf(body.friends), id);
    }

    /// <summary>The hero's own list of enemies decides whom he strikes in the field.</summary>
    static Friend[] NoteEnemies(Friend[] friends)
    {
        // Every id in the reply is removed before the enemies are added again, which prevents
        // duplicates and drops a hero who has changed lists. With enemies 7 and 9, a reply that
        // lists 7 as befriended leaves 9; one that lists 7 and 9 as enemies leaves both, once
        // each.
        Hero.EnemyIdList.RemoveAll(id => friends.Any(friend => friend.AccountHeroId == id));
        Hero.EnemyIdList.AddRange(friends.Where(friend => friend.Type == FriendKind.Enemy).Select(friend => friend.AccountHeroId));
        return friends;
    }
}

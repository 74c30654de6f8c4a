/*
 * Ties each reply about friends to the GameUIController method that takes it. The first argument
 * gets the body of a success; refused, where it is given, deals with a failure's return code.
 */
namespace Zererizoz.Client;

sealed class FriendListHandler(GameUIController ui) : ReplyHandler<FriendListResponseBody>(ui.ResponseFriendList, log: "FriendList");
sealed class FriendRecommendListHandler(GameUIController ui)
    : ReplyHandler<FriendRecommendListResponseBody>(ui.ResponseFriendRecommendList, log: "FriendRecommendList");
sealed class FriendDeleteHandler(GameUIController ui) : ReplyHandler<FriendDeleteResponseBody>(ui.ResponseFriendDelete, log: "FriendDelete");

sealed class FriendAddHandler(GameUIController ui)
    : ReplyHandler<FriendAddResponseBody>(ui.ResponseFriendAdd, refused: ui.ResponseFriendAdd, log: "FriendAdd");

/// <summary>
/// Of the refusals, just code 101 goes to NotFoundFriendName, which takes no code. FriendAdd
/// instead hands its code over to be sorted there.
/// </summary>
sealed class FriendAddToNameHandler(GameUIController ui)
    : ReplyHandler<FriendAddToNameResponseBody>(ui.ResponseFriendAddToName, refused: Only(ui.NotFoundFriendName, 101), log: "FriendAddToName");

sealed class FriendAddRecommendHandler(GameUIController ui)
    : ReplyHandler<FriendAddRecommendResponseBody>(ui.ResponseFriendAddRecommend, log: "FriendAddRecommend");

/*
 * Routes the server's answers about new-server events, VIP points and coupons to GameUIController.
 * A handler names the method for a granted request and, where needed, a separate action for
 * refusals, mostly a table of codes and text keys.
 */
namespace Zererizoz.Client;

// --- New servers ---

sealed class NewServerEventActivateHandler(GameUIController ui)
    : AnyReplyHandler<NewServerEventActivateResponseBody>(ui.ResponseActivateNewServerEvent, log: "NewServerEventActivate");

sealed class NewServerEventRewardReceiveHandler(GameUIController ui)
    : ReplyHandler<NewServerEventRewardReceiveResponseBody>(ui.ResponseNewServerEventRewardReceive, log: "NewServerEventRewardReceive");

// --- VIP points ---

sealed class VipPointEventInfoHandler(GameUIController ui) : ReplyHandler<VipPointEventInfoResponseBody>(ui.ResponseVipPointEventInfo);

/// <summary>
/// The two refusal actions are joined with + and run in that order: first the toast, then the call
/// that ends the waiting claim, which ignores the code.
/// </summary>
sealed class VipPointEventEntryRewardReceiveHandler(GameUIController ui) : ReplyHandler<VipPointEventEntryRewardReceiveResponseBody>(
    ui.ResponseVipPointEventRewardReceive,
    refused: Toasts((101, "A35_TXT_081"), (102, "A35_TXT_082"), (103, "A24_TXT_028"), (104, "A22_TXT_039")) + (_ => Ui.ReceiveSpecialEventReward()));

/// <summary>The new level comes with the replies that bring the points.</summary>
sealed class UserVipLevelChangedHandler : ServerEventHandler<SEBUserVipLevelChangedEventBody>
{
    /// <summary>
    /// The event is logged and otherwise ignored; the controller is accepted only to match the
    /// other handlers' constructors.
    /// </summary>
    public UserVipLevelChangedHandler(GameUIController _) : base(static _ => { }, log: "SEBUserVipLevelChangedEventBody") { }
}

// --- Coupons ---

sealed class CouponInfoHandler(GameUIController ui)
    : ReplyHandler<CouponInfoResponseBody>(body => ui.ResponseCouponInfo(body), refused: Only(ui.ResponseCouponInfo, 102));

/// <summary>
/// The reply's body isn't needed: success is one fixed toast.
/// </summary>
sealed class CouponUseHandler(GameUIController ui) : ReplyHandler<CouponUseResponseBody>(
    () => ui.DisplayToastMessage(Say("A33_TXT_003")),
    refused: Toasts((101, "A20_TXT_063"), (102, "A33_TXT_010"), (103, "A20_TXT_064"), (104, "A33_TXT_005"), (105, "A33_TXT_002")));

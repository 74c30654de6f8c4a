namespace Zererizoz.Client;

// --- New servers ---

sealed class NewServerEventActivateHandler(GameUIController ui)
    : ReplyHandler<NewServerEventActivateResponseBody>(ui.ResponseActivateNewServerEvent, log: "NewServerEventActivate");

sealed class NewServerEventRewardReceiveHandler(GameUIController ui)
    : ReplyHandler<NewServerEventRewardReceiveResponseBody>(ui.ResponseNewServerEventRewardReceive, log: "NewServerEventRewardReceive");

// --- The race for who spends most ---

sealed class ConsumeMasterEventInfoHandler(GameUIController ui) : ReplyHandler<ConsumeMasterEventInfoResponseBody>(ui.ReceiveConsumeMasterEventInfo);

sealed class ConsumeMasterEventRankingDeterminedEventHandler(GameUIController ui) : ServerEventHandler<SEBConsumeMasterEventRankingDeterminedEventBody>(
    body => ui.EventConsumeMasterEventRankingDetermined(body.ranking), log: "ConsumeMasterEventRankingDeterminedEvent");

sealed class ConsumeMasterEventRewardReceiveHandler(GameUIController ui) : ReplyHandler<ConsumeMasterEventRewardReceiveResponseBody>(
    ui.ReceiveConsumeMasterEventRewardReceive,
    refused: Toasts((101, "A34_TXT_025"), (102, "A22_TXT_039"), (103, "A34_TXT_024"), (104, "A34_TXT_023")) + (code =>
    {
        if (code is 101 or 102) ui._view.CloseNewServerPopup();
        if (code == 104) Config.LastestReturnValue = ReturnValue.Error_InventoryIsFull;
        if (code is 103 or 104) ui.SendLevelUpMasterEventInfo();
        ui.ReceiveConsumeMasterEventRewardReceive(null);
    }));

// --- VIP points ---

sealed class VipPointEventInfoHandler(GameUIController ui) : ReplyHandler<VipPointEventInfoResponseBody>(ui.ResponseVipPointEventInfo);

sealed class VipPointEventEntryRewardReceiveHandler(GameUIController ui) : ReplyHandler<VipPointEventEntryRewardReceiveResponseBody>(
    ui.ResponseVipPointEventRewardReceive,
    refused: Toasts((101, "A35_TXT_081"), (102, "A35_TXT_082"), (103, "A24_TXT_028"), (104, "A22_TXT_039")));

/// <summary>The new level comes with the replies that bring the points.</summary>
sealed class UserVipLevelChangedHandler : ServerEventHandler<SEBUserVipLevelChangedEventBody>
{
    public UserVipLevelChangedHandler(GameUIController _) : base(static _ => { }, log: "SEBUserVipLevelChangedEventBody") { }
}

// --- Coupons ---

sealed class CouponInfoHandler(GameUIController ui)
    : ReplyHandler<CouponInfoResponseBody>(body => ui.ResponseCouponInfo(body), refused: Only(ui.ResponseCouponInfo, 102));

sealed class CouponUseHandler(GameUIController ui) : ReplyHandler<CouponUseResponseBody>(
    () => ui.DisplayToastMessage(Config.Dic["A33_TXT_003"]),
    refused: Toasts((101, "A20_TXT_063"), (102, "A33_TXT_010"), (103, "A20_TXT_064"), (104, "A33_TXT_005"), (105, "A33_TXT_002")));

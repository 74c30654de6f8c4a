namespace Zererizoz.Client;

// Replies name no entry: each is written to the one that its own request named.
public partial class GameUIController
{
    void TakeEventReward(PDInventorySlot[] changed)
    {
        UpdateInventorySlots(changed, null, true);
        if (changed.Length > 0) Ui.OfferCards.OpenMarblePopup();
    }

    public void SendFirstChargeEventRewardReceive() => SendGenericCommand(new FirstChargeEventRewardReceiveCommandBody());

    public void ReceiveFirstChargeEventRewardReceive(FirstChargeEventRewardReceiveResponseBody body)
    {
        foreach (var pet in body.pets) Hero.PetInventorySlotList.Add(new(pet.inventorySlotNo, new(pet) { AccountHeroId = Hero.CharacterAccountId }));
        Config.FirstChargeEvent?.FirstChargeEventRewardReceived = true;
        TakeEventReward(body.changedInventorySlots);
    }

    // --- Level-up packages ---

    public void SendLevelUpPackageEventRewardReceive(int entryID) => SendGenericCommand(new LevelUpPackageEventRewardReceiveCommandBody { entryId = entryID });
    public void SendLevelUpPackageEvent2RewardReceive(int entryID) =>
        SendGenericCommand(new LevelUpPackageEvent2RewardReceiveCommandBody { entryId = entryID });
    public void SendLevelUpPackageEvent3RewardReceive(int entryID) =>
        SendGenericCommand(new LevelUpPackageEvent3RewardReceiveCommandBody { entryId = entryID });

    public void ReceiveLevelUpPackageEventRewardReceive(LevelUpPackageEventRewardReceiveResponseBody body) =>
        TakeStep(Config.LevelUpPackageEvent, Request<LevelUpPackageEventRewardReceiveCommandBody>().entryId, body.dia, body.ownDia);

    public void ReceiveLevelUpPackageEvent2RewardReceive(LevelUpPackageEvent2RewardReceiveResponseBody body)
    {
        TakeStep(Config.LevelUpPackageEvent2, Request<LevelUpPackageEvent2RewardReceiveCommandBody>().entryId, body.dia, body.ownDia);
        UpdateInventorySlots(body.changedInventorySlots, null, true);
    }

    public void ReceiveLevelUpPackageEvent3RewardReceive(LevelUpPackageEvent3RewardReceiveResponseBody body) =>
        TakeStep(Config.LevelUpPackageEvent3, Request<LevelUpPackageEvent3RewardReceiveCommandBody>().entryId, body.dia, body.ownDia);

    static void TakeStep(LevelUpPackage package, int entryId, int dia, int ownDia)
    {
        Hero.SetDia(dia);
        Hero.OwnDia = ownDia;
        package?.EntryList.Find(static entry => entry.EntryId, entryId)?.IsRewarded = true;
    }

    // --- The dungeon king ---

    public void SendDungeonKingEventRewardReceive(int entryID) => SendGenericCommand(new DungeonKingEventRewardReceiveCommandBody { entryId = entryID });

    public void ReceiveDungeonKingEventRewardReceive(DungeonKingEventRewardReceiveResponseBody body)
    {
        int entryId = Request<DungeonKingEventRewardReceiveCommandBody>().entryId;
        Config.DungeonKingEvent?.DungeonKingEventEntryList.Find(static entry => entry.EntryId, entryId)?.IsRewarded = true;
        TakeEventReward([body.changedInventorySlot]);
    }

    public void ReceiveDungeonKingEventClearCountChanged(SEBDungeonKingEventClearCountChangedEventBody body)
    {
        Config.DungeonKingEvent?.DungeonKingEventClearCount = body.clearCount;
        Ui.MenuMarks.UpdateTogglesMark();
    }

    // --- Lucky bags ---

    public void SendLuckybagEventInfo() => SendGenericCommand(new LuckyBagEventInfoCommandBody());
    public void SendLuckyBagEventRewardReceive(int entryID) => SendGenericCommand(new LuckyBagEventRewardReceiveCommandBody { entryId = entryID });

    /// <param name="response">null if there is no such event.</param>
    public void ResponseLuckybagEventInfo(LuckyBagEventInfoResponseBody response)
    {
        Config.LuckyBagEvent = response == null ? null : new(response);
        SendPurchaseProductList();
    }

    public void ReceiveLuckyBagEventRewardReceive(LuckyBagEventRewardReceiveResponseBody body)
    {
        int entryId = Request<LuckyBagEventRewardReceiveCommandBody>().entryId;
        if (body.fullMoonBuffId > 0)
        {
            if (body.fullMoonBuffId != Hero.FullMoonBuffId) Shine(0, 0);
            Shine(body.fullMoonBuffId, body.fullMonnBuffRemainingTime);
        }
        if (Config.LuckyBagEvent?.LuckyBagEventRewardEntryList.Find(static entry => entry.EntryId, entryId) is { } ware)
        {
            ware.RewardCount = ware.ExchangeableCount - body.remainExchangeableCount;
            ware.ExchangedCount = ware.ServerExchangeableCount - body.remainServerExchangeableCount;
        }
        TakeEventReward(body.changedInventorySlots);

        void Shine(int buffId, float seconds)
        {
            Hero.SetFullMonBuff(buffId, seconds);
            Ui.UpdateBuffs();
        }
    }

    public void ReceiveLuckyBagAcquired(SEBLuckyBagAcquiredEventBody body)
    {
        if (body.isMail) Toast("A07_TXT_122");
        UpdateInventorySlots(body.changedInventorySlots, null, true);
        Ui.MenuMarks.UpdateTogglesMark();
    }

    // --- VIP points ---

    public void SendVipPointEventInfo() => SendGenericCommand(new VipPointEventInfoCommandBody());

    public void SendVipPointEventRewardReceive(int eventId, int entryId) =>
        SendGenericCommand(new VipPointEventEntryRewardReceiveCommandBody { eventId = eventId, entryId = entryId });

    public void ResponseVipPointEventInfo(VipPointEventInfoResponseBody body)
    {
        if (body.vipPointEvent is { } state) Hero.AccountHeroVipPointEvent = new(state.eventId, state.vipPoint, [.. state.receivedRewardEntryIds]);
        Ui.RedrawSpecialEvents();
    }

    public void ResponseVipPointEventRewardReceive(VipPointEventEntryRewardReceiveResponseBody body)
    {
        int entryId = Request<VipPointEventEntryRewardReceiveCommandBody>().entryId;
        if (Hero.AccountHeroVipPointEvent?.ReceivedRewardEntryIdList is { } received && !received.Contains(entryId)) received.Add(entryId);
        Ui.ReceiveSpecialEventReward();
        UpdateInventorySlots(body.changedInventorySlots, null, true);
    }

    // --- The flash sale, the pick event, coupons and the vote ---

    /// <summary>Without a product, the sale that runs begins anew.</summary>
    public void EventFlashProductSaleStart(SEBOnSaleFlashProductChangeEventBody eventBody)
    {
        if (eventBody.product != null) Config.FlashProduct = new(eventBody.product);
        Config.FlashProductBuyCount = 0;
        Ui.UpdateFlashSalePackagePopup();
    }

    public void SendPickEventInfo() => SendGenericCommand(new PickEventInfoCommandBody());

    public void ResponsePickEventInfo(PickEventInfoResponseBody body)
    {
        Config.PickEventRankingInfoList = [.. body.rankings.Select(row => new PickEventRankingInfo(row.name, row.point))];
        (Hero.EventId, Hero.PickEventPoint, Hero.PickEventLastRewardedPoint) = (body.eventId, body.myPoint, body.myRewardedPoint);
        Config.PickEventRemainingTime = body.remainingTime;
        Ui.UpdatePickEventInfo();
    }

    public void EventPickEventChange(SEBPickEventChangeEventBody body)
    {
        Config.PickEventRankingInfoList = [];
        (Hero.EventId, Hero.PickEventPoint, Hero.PickEventLastRewardedPoint) = (body.eventId, 0, 0);
        Ui.UpdatePickEventInfo();
    }

    public void SendCouponInfo(int promotionId) => SendGenericCommand(new CouponInfoCommandBody { promotionId = promotionId });
    public void ResponseCouponInfo(CouponInfoResponseBody response) => Ui.ResponseCouponInfo(response.couponId);
    public void ResponseCouponInfo() => Ui.ResponseCouponInfo(null);

    /// <summary>The team of the vote that is being answered.</summary>
    public int VotedTeamId => Request<TeamBattlefieldEventVoteCommandBody>().teamId;
}

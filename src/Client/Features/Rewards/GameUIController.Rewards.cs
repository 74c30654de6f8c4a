namespace Zererizoz.Client;

// The claims of the reward hub. A reply marks the step that its own request named.
public partial class GameUIController
{
    const string GoldName = "A26_NAME_002", PowderName = "A26_NAME_007";

    static readonly SlotMerge RewardItems = new() { ItemsOnly = true, KeepsOthers = true, OffersItems = true };

    /// <summary>One of the day's activities is done.</summary>
    public void EventDailyActiveEntry(SEBDailyActiveEntryEventBody eventBody)
    {
        if (Config.DailyActiveEntryList.Find(eventBody.entryId) is not { } entry) return;
        entry.CurrentObjectCount = entry.Goal;
        Ui.OpenDailyActiveResPopup(entry);
        Ui.RewardMarks.NoticeActiveReward();
    }

    // --- The roulettes ---

    public void SendDailyAccessGetReard(int accessTime) => SendOnce(new DailyAccessGetRewardCommandBody { accessTime = accessTime });
    public void SendContinuationLoginGetReward() => SendGenericCommand(new ContinuationLoginGetRewardCommandBody());

    public void ResponseDailyAccessGetReward(DailyAccessGetRewardResponseBody response)
    {
        foreach (int number in response.rewardNos) Config.DailyAccessRewardList.Find(number)?.ReceivedRewardNo = number;
        MergeSlots(response.changedInventorySlots, RewardItems);
        Ui.UpdateDailyAccessGetReward(response.rewardNos);
    }

    public void ResponseContinuationLoginGetReward(ContinuationLoginGetRewardResponseBody response)
    {
        var prizes = Config.ContinuationLoginRewardItemList;
        int firstDay = prizes.Find(prize => prize.ReceivedRewardNo > 0)?.LoginCount ?? 1;
        foreach (var (i, number) in response.rewardNos.Index())
            prizes.Find(prize => prize.LoginCount == firstDay + i && prize.RewardNo == number)?.UpdateReceivedRewardNo(number);
        MergeSlots(response.changedInventorySlots, RewardItems);
        Ui.UpdateContinuationLoginGetReward(response.rewardNos);
    }

    // --- Login days, levels and activity ---

    public void SendAccumulateLoginGetReward(int loginCount) => SendOnce(new AccumulateLoginGetRewardCommandBody { loginCount = loginCount });
    public void SendHeroLevelGetReward(int rewardNum) => SendOnce(new HeroLevelGetRewardCommandBody { rewardNo = rewardNum });
    public void SendDailyActiveGetReward(int rewardNo) => SendOnce(new DailyActiveGetRewardCommandBody { rewardNo = rewardNo });

    public void ResponseAccumulateLoginGetReward(AccumulateLoginGetRewardResponseBody response)
    {
        int days = Request<AccumulateLoginGetRewardCommandBody>().loginCount;
        Config.AccumulateLoginRewardList.Find(days)?.ReceivedLoginCount = days;
        TakeRewardThings(response.changedInventorySlots, RewardItems with { ItemsOnly = false, Gears = [.. response.accountHeroGears.Select(MakeHeroGear)] });
        Ui.OfferCards.OpenMarblePopup();
        TakeRewardPowder(response.totalMagicPowder);
        Ui.UpdateAccumulateLoginGetReward();
    }

    public void ResponseHeroLevelGetReward(HeroLevelGetRewardResponseBody response)
    {
        int number = Request<HeroLevelGetRewardCommandBody>().rewardNo;
        Config.HeroLevelRewardList.Find(number)?.ReceivedRewardNo = number;
        TakeRewardThings(response.changedInventorySlots, RewardItems);
        Ui.OfferCards.OpenMarblePopup();
        TakeRewardGold(response.totalOwnGold);
        TakeRewardPowder(response.totalMagicPowder);
        Ui.UpdateHeroLevelGetReward();
    }

    public void ResponseDailyActiveGetReward(DailyActiveGetRewardResponseBody response)
    {
        int number = Request<DailyActiveGetRewardCommandBody>().rewardNo;
        Config.DailyActiveRewardList.Find(number)?.ReceivedRewardNo = number;
        Hero.VIPPoint = response.vipPoint;
        TakeVipLevel(response.vipLevel);
        TakeRewardThings(response.changedInventorySlots, RewardItems);
        TakeRewardGold(response.totalOwnGold);
        TakeRewardPowder(response.totalMagicPowder);
        Ui.UpdateDailyActiveGetReward();
    }

    void TakeRewardThings(PDInventorySlot[] slots, SlotMerge merge)
    {
        foreach (var change in MergeSlots(slots, merge)) Toast("A08_TXT_034", change.Name, change.Gain);
    }

    void TakeRewardGold(long total)
    {
        TellGain(GoldName, total - Hero.OwnGold);
        Hero.OwnGold = total;
    }

    void TakeRewardPowder(long total)
    {
        TellGain(PowderName, total - Hero.MagicPowder);
        Hero.MagicPowder = total;
    }

    /// <summary>Not every reward has gold or powder.</summary>
    void TellGain(string nameKey, long gain)
    {
        if (gain > 0) Toast("A08_TXT_034", Config.Dic[nameKey], gain);
    }

    // --- Charging and spending ---

    public void SendContinuationChargeRewardReceive(int entryID) =>
        ClaimStep(new ContinuationChargeRewardReceiveCommandBody { entryId = entryID }, Config.ContinuationChargeEntryList.Find(entryID));

    public void SendDailyChargeRewardReceive(int entryID) =>
        ClaimStep(new DailyChargeRewardReceiveCommandBody { entryId = entryID }, Config.DailyChargeEntryList.Find(entryID));

    public void SendAccumulateChargeRewardReceive(int entryID) =>
        ClaimStep(new AccumulateChargeRewardReceiveCommandBody { entryId = entryID }, Config.AccumulateChargeEntryList.Find(entryID));

    public void SendAccumulateConsumeRewardReceive(int entryID) =>
        ClaimStep(new AccumulateConsumeRewardReceiveCommandBody { entryId = entryID }, Config.AccumulateConsumeEntryList.Find(entryID));

    void ClaimStep(CommandBody command, RewardStep step)
    {
        if (step != null) SendOnce(command, kept: step);
    }

    public void ReceiveContinuationChargeRewardReceive(ContinuationChargeRewardReceiveResponseBody body) => TakeStep(body.changedInventorySlots);
    public void ReceiveAccumulateChargeRewardReceive(AccumulateChargeRewardReceiveResponseBody body) => TakeStep(body.changedInventorySlots);
    public void ReceiveAccumulateConsumeRewardReceive(AccumulateConsumeRewardReceiveResponseBody body) => TakeStep(body.changedInventorySlots);

    public void ReceiveDailyChargeRewardReceive(DailyChargeRewardReceiveResponseBody body)
    {
        Ui.DayChange.Hear(body.date);
        TakeStep(body.changedInventorySlots);
    }

    void TakeStep(PDInventorySlot[] slots)
    {
        Request<RewardStep>().IsRewarded = true;
        TakePaidReward(slots);
    }

    public void ChargeStepRefused(int returnCode)
    {
        Request<RewardStep>().IsRewarded = false;
        if (returnCode is 101 or 102) Toast(returnCode == 101 ? "A22_TXT_039" : "A34_TXT_023");
    }

    void TakePaidReward(PDInventorySlot[] slots)
    {
        UpdateInventorySlots(slots, null, offersItems: true);
        if (slots.Length > 0) Ui.OfferCards.OpenMarblePopup();
        Ui.ReceivePaidReward();
    }

    // --- Cards ---

    public void SendDay30RewardReceive() => SendGenericCommand(new Day30RewardReceiveCommandBody());
    public void SendDay180RewardReceive() => SendGenericCommand(new Day180RewardReceiveCommandBody());

    public void SendDay30DiaRewardReceive(int receiveDays)
    {
        if (Config.Day30DiaRewardEvent.Find(receiveDays) is { } day) SendGenericCommand(new Day30DiaRewardReceiveCommandBody(), kept: day);
    }

    public void ReceiveDay30RewardReceive(Day30RewardReceiveResponseBody body)
    {
        Config.Day30RewardEvent.Receive(body.lastRewardedDate, body.lastRewardedDay);
        TakePaidReward(body.changedInventorySlots);
    }

    public void ReceiveDay180RewardReceive(Day180RewardReceiveResponseBody body)
    {
        Config.Day180RewardEvent.Receive(body.lastRewardedDate, body.lastRewardedDay);
        TakePaidReward(body.changedInventorySlots);
    }

    public void ReceiveDay30DiaRewardReceive(Day30DiaRewardReceiveResponseBody body)
    {
        Request<CardDay>().IsRewarded = true;
        Config.Day30DiaRewardEvent.Receive(body.lastRewardedDate, body.lastRewardedDay);
        Hero.SetDia(body.unOwnDia);
        Hero.OwnDia = body.ownDia;
        Ui.ReceivePaidReward();
    }
}

namespace Zererizoz.Client;

public partial class GameUIController
{
    // --- Levels ---

    public void SendLevelUpMasterEventInfo() => SendGenericCommand(new LevelUpMasterEventInfoCommandBody());
    public void ReceiveLevelUpMasterEventInfo(LevelUpMasterEventInfoResponseBody body) =>
        Ui.TellNewServer(window => window.ReceiveLevelUpMasterEventInfo(body));

    public void SendLevelUpMasterEventEntryRewardReceive(int entryId) =>
        SendOnce(new LevelUpMasterEventEntryRewardReceiveCommandBody { entryId = entryId });

    public void ReceiveLevelUpMasterEventEntryRewardReceive(LevelUpMasterEventEntryRewardReceiveResponseBody body)
    {
        int entryId = Request<LevelUpMasterEventEntryRewardReceiveCommandBody>().entryId;
        Config.LevelUpMasterEvent?.LevelUpMasterEventEntryList.Find(static entry => entry.EntryId, entryId)?.IsRewarded = true;
        TakeEventReward(body.changedInventorySlots);
    }

    // --- Ranks ---

    public void SendBossSlayerEventInfo() => SendGenericCommand(new BossSlayerEventInfoCommandBody());
    public void SendChargeMasterEventInfo() => SendGenericCommand(new ChargeMasterEventInfoCommandBody());
    public void SendConsumeMasterEventInfo() => SendGenericCommand(new ConsumeMasterEventInfoCommandBody());
    public void SendBossSlayerEventRewardReceive(int entryId) => SendOnce(new BossSlayerEventRewardReceiveCommandBody { ranking = entryId });
    public void SendChargeMasterEventRewardReceive(int entryId) => SendOnce(new ChargeMasterEventRewardReceiveCommandBody { ranking = entryId });
    public void SendConsumeMasterEventRewardReceive(int entryId) => SendOnce(new ConsumeMasterEventRewardReceiveCommandBody { ranking = entryId });
    public void EventBossSlayerEventRankingDetermined(int ranking) => Determine(Config.BossSlayerEvent, 1, ranking);
    public void EventChargeMasterEventRankingDetermined(int ranking) => Determine(Config.ChargeMasterEvent, 2, ranking);
    public void EventConsumeMasterEventRankingDetermined(int ranking) => Determine(Config.ConsumeMasterEvent, 3, ranking);

    public void ReceiveBossSlayerEventInfo(BossSlayerEventInfoResponseBody body) =>
        Ui.TellNewServer(window => window.ReceiveRanking(1, body.isFinal, body.rankings.Select(row => (row.ranking, row.name))));

    public void ReceiveBossSlayerEventRewardReceive(BossSlayerEventRewardReceiveResponseBody body) =>
        TakePrize(Config.BossSlayerEvent, Request<BossSlayerEventRewardReceiveCommandBody>().ranking, body.changedInventorySlots);

    public void ReceiveChargeMasterEventInfo(ChargeMasterEventInfoResponseBody body) =>
        Ui.TellNewServer(window => window.ReceiveRanking(2, body.isFinal, body.rankings.Select(row => (row.ranking, row.name))));

    public void ReceiveChargeMasterEventRewardReceive(ChargeMasterEventRewardReceiveResponseBody body) =>
        TakePrize(Config.ChargeMasterEvent, Request<ChargeMasterEventRewardReceiveCommandBody>().ranking, body.changedInventorySlots);

    public void ReceiveConsumeMasterEventInfo(ConsumeMasterEventInfoResponseBody body) =>
        Ui.TellNewServer(window => window.ReceiveRanking(3, body.isFinal, body.rankings.Select(row => (row.ranking, row.name))));

    public void ReceiveConsumeMasterEventRewardReceive(ConsumeMasterEventRewardReceiveResponseBody body) =>
        TakePrize(Config.ConsumeMasterEvent, Request<ConsumeMasterEventRewardReceiveCommandBody>().ranking, body.changedInventorySlots);

    void Determine(RankingEvent race, int tab, int ranking)
    {
        race?.MyRanking = ranking;
        Ui.SetToggleMark(tab);
    }

    void TakePrize(RankingEvent race, int ranking, PDInventorySlot[] changed)
    {
        race?.RankingList.Find(static row => row.Ranking, ranking)?.IsRewarded = true;
        TakeEventReward(changed);
    }

    // --- Cashback ---

    public void SendSuperCashbackEventInfo() => SendGenericCommand(new SuperCashbackEventInfoCommandBody());
    public void SendSuperCashbackEventRewardReceive(int entryId) => SendOnce(new SuperCashbackEventRewardReceiveCommandBody { ranking = entryId });

    public void ReceiveSuperCashbackEventInfo(SuperCashbackEventInfoResponseBody body)
    {
        if (body.lastEntryId != 0) Config.SuperCashbackEvent?.LastEntryId = body.lastEntryId;
        Ui.TellNewServer(window => window.ReceiveSuperCashbackEventInfo(body));
    }

    public static void ReceiveSuperCashbackEventRewardReceive(SuperCashbackEventRewardReceiveResponseBody body)
    {
        Hero.SetDia(body.dia);
        Config.SuperCashbackEvent?.ClaimEntry?.IsRewarded = true;
    }

    public void EventSuperCashbackEventRankingDetermined(int entryId, int ranking, int cashbackBonus)
    {
        if (Config.SuperCashbackEvent?.SuperCashbackEventEntryList.Find(static entry => entry.EntryId, entryId) is not { } day) return;
        (day.MyRanking, day.CashbackBonusUnOwnDia, Config.SuperCashbackEvent.LastEntryId) = (ranking, cashbackBonus, entryId);
        Ui.SetToggleMark(PopupNewServerControl.Cashback);
    }

    // --- The calendar ---

    public void SendActivateNewServerEvent() => SendGenericCommand(new NewServerEventActivateCommandBody());
    public void SendNewServerEventRewardReceive(int day) => SendOnce(new NewServerEventRewardReceiveCommandBody { day = day });

    public void ResponseActivateNewServerEvent(NewServerEventActivateResponseBody response)
    {
        var state = Config.NewServerEvent;
        (state.NewServerEventStartDate, state.NewServerEventEndDate, state.ActivateVipLevel) =
            (response.startDate, response.endDate, response.activateVipLevel);
        state.NewServerEventRewardReceiveDays.Add(1);
        if (state.ActivateVipLevel < Config.GameConfig.NewServerEventMinimumVipLevel) return;
        Ui.UpdateAttendance();
        Ui.HudMenus.SetVisibleNewServerEventButton(true);
    }

    public void ResponseNewServerEventRewardReceive()
    {
        Config.NewServerEvent.NewServerEventRewardReceiveDays.Add(Request<NewServerEventRewardReceiveCommandBody>().day);
        Ui.ResponseNewServerEventRewardReceive();
    }
}

namespace Zererizoz.Client;

// The modes that have hours or a daily limit. To enter one is to load its scene, whose controller asks the server.
public partial class GameUIController
{
    public void SendTournamentArenaFinalEnter() => LoadMode(Config.TournamentArenaFinal.SceneName);
    public void SendActualTrainingEnter() => Ui.GoInto(Config.ActualTraining.SceneName);

    void LoadMode(string scene) => Ui.Run(Ui.SceneChanger.LoadScene, scene);

    // --- How it stands there ---

    public void SendDararTombInfo() => SendGenericCommand(new DararTombInfoCommandBody());
    public void SendTradeShipInfo() => SendGenericCommand(new TradeShipInfoCommandBody());
    public void SendBossAnnihilationInfo() => SendGenericCommand(new BossAnnihilationInfoCommandBody());
    public void SendArenaInfo() => SendGenericCommand(new ArenaInfoCommandBody());
    public void SendTournamentArenaInfo() => SendGenericCommand(new TournamentArenaTrialInfoCommandBody());
    public void SendAbyssTowerInfo() => SendGenericCommand(new AbyssTowerInfoCommandBody());

    public void ResponseDararTombInfo(DararTombInfoResponseBody body)
    {
        if (Ui.DayChange.Hear(body.date)) Config.DararTomb.PlayCount = body.playCount;
        Ui.UpdateDararTombInfo(body);
    }

    public void ResponseTradeShipInfo(TradeShipInfoResponseBody body)
    {
        if (Ui.DayChange.Hear(body.date)) Config.TradeShip.PlayCount = body.playCount;
        Ui.UpdateTradeShipInfo(body);
    }

    public void ResponseArenaInfo(ArenaInfoResponseBody body) => Ui.UpdateArenaInfo(body);
    public void ResponseTournamentArenaTrialInfo(TournamentArenaTrialInfoResponseBody body) => Ui.UpdateTournamentArenaTrialInfo(body);
    public void ResponseAbyssTowerInfo(AbyssTowerInfoResponseBody body) => Ui.UpdateAbyssTowerInfo(body.topRankingFloor);

    public void ResponseBossAnnihilationInfo(BossAnnihilationInfoResponseBody body)
    {
        Config.BossAnnihilation.isOpened = body.isOpened;
        if (body.isOpened) Config.BossAnnihilation.SetFinished(body.isFinished);
        Ui.UpdateBossAnnihilationInfo(body);
    }

    // --- More experience for diamonds ---

    public void SendDararTombReceiveAdditionalReward(int expType) =>
        SendGenericCommand(new DararTombReceiveAdditionalRewardCommandBody { rewardExpType = expType });

    public void SendTradeShipReceiveAdditionalReward(int expType) =>
        SendGenericCommand(new TradeShipReceiveAdditionalRewardCommandBody { rewardExpType = expType });

    public void ResponseDararTombReceiveAdditionalReward(DararTombReceiveAdditionalRewardResponseBody body)
    {
        TakeMoreExperience(body.accountHero, body.dia, body.rewardExp);
        ModeResults.RemoveResultPanel();
    }

    public void ResponseTradeShipReceiveAdditionalReward(TradeShipReceiveAdditionalRewardResponseBody body)
    {
        TakeMoreExperience(body.accountHero, body.dia, body.rewardExp);
        ModeResults.RemoveResultPanel();
    }

    void TakeMoreExperience(PDAccountHero accountHero, int dia, long exp)
    {
        UpdateAccountHero(accountHero);
        Hero.SetDia(dia);
        Ui.OnDisplayMessage(Say("A10_TXT_007", $"{exp:n0}"));
    }

    // --- The tower's sweep ---

    public void SendAbyssTowerSweep() => SendGenericCommand(new AbyssTowerSweepCommandBody());

    public void ResponseAbyssTowerSweep(AbyssTowerSweepResponseBody body)
    {
        Ui.OnDisplayMessage(Say("A02_TXT_070", body.ownGold - Hero.OwnGold));
        Ui.OnDisplayMessage(Say("A02_TXT_123", body.starEssense - Hero.StarEssense));
        (Hero.OwnGold, Hero.StarEssense) = (body.ownGold, body.starEssense);
        foreach (var change in MergeSlots(body.changedInventorySlots, new() { ItemsOnly = true }))
            if (change.Slot != null) Ui.OnDisplayMessage(Say("A07_TXT_121", change.Name, change.Gain));
        if (Ui.DayChange.Hear(body.date)) Hero.AbyssTowerSweepCount++;
        Ui.UpdateAbyssTowerSweep();
    }

    // --- Called by name only ---

    public void SendDararTombEnter() => LoadMode(Config.DararTomb.SceneToEnter);
    public void SendTradeShipEnter() => LoadMode(Config.TradeShip.SceneToEnter);
    public void SendBossAnnihilationEnter() => LoadMode(Config.BossAnnihilation.SceneToEnter);
    public void SendArenaEnter() => LoadMode(Config.Arena.SceneToEnter);
    public void SendTournamentArenaTrialEnter() => LoadMode(Config.TournamentArenaTrial.SceneToEnter);
    public void ResponseDararTombEnter(DararTombEnterResponseBody body) => Ui.UpdateDararTombEnter(body);
    public void ResponseTradeShipEnter(TradeShipEnterResponseBody body) => Ui.UpdateTradeShipEnter(body);

    /// <summary>The mode's own scene takes this reply.</summary>
    public void ResponseBossAnnihilationEnter(BossAnnihilationEnterResponseBody body) { }
}

sealed class DararTombInfoHandler(GameUIController ui) : ReplyHandler<DararTombInfoResponseBody>(ui.ResponseDararTombInfo);
sealed class TradeShipInfoHandler(GameUIController ui) : ReplyHandler<TradeShipInfoResponseBody>(ui.ResponseTradeShipInfo);
sealed class BossAnnihilationInfoHandler(GameUIController ui) : ReplyHandler<BossAnnihilationInfoResponseBody>(ui.ResponseBossAnnihilationInfo);
sealed class ArenaInfoHandler(GameUIController ui) : ReplyHandler<ArenaInfoResponseBody>(ui.ResponseArenaInfo);
sealed class TournamentArenaTrialInfoHandler(GameUIController ui) : ReplyHandler<TournamentArenaTrialInfoResponseBody>(ui.ResponseTournamentArenaTrialInfo);
sealed class AbyssTowerInfoHandler(GameUIController ui) : ReplyHandler<AbyssTowerInfoResponseBody>(ui.ResponseAbyssTowerInfo);

sealed class AbyssTowerSweepHandler(GameUIController ui)
    : ReplyHandler<AbyssTowerSweepResponseBody>(ui.ResponseAbyssTowerSweep, refused: Toasts((103, "A07_TXT_127")));

sealed class DararTombReceiveAdditionalRewardHandler(GameUIController ui)
    : ReplyHandler<DararTombReceiveAdditionalRewardResponseBody>(ui.ResponseDararTombReceiveAdditionalReward);

sealed class TradeShipReceiveAdditionalRewardHandler(GameUIController ui)
    : ReplyHandler<TradeShipReceiveAdditionalRewardResponseBody>(ui.ResponseTradeShipReceiveAdditionalReward);

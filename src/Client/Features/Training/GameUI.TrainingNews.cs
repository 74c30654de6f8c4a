/*
 * Takes the server's answers about training and hands them to the training window through
 * TellTraining. Answers that matter beyond the window, such as whether a field boss is up, are
 * also written to Config or passed on to the menu marks, and that happens whether or not the
 * window is open. A few methods send requests themselves, and the entry answers for tomb and ship
 * can load a scene without the window.
 */
namespace Zererizoz.Client;

// What the server answers the training window. It is dropped once the window has closed.
public sealed partial class GameUI
{
    void TellTraining(Action<PopupTrainingControl> news) => WhenOpen(TrainingWindow, news);

    // --- Training by the clock ---

    public void ResponseActiveTraining() => TellTraining(window => window.UpdateTrainingButton());
    public void UpdateReceiveTraining() => TellTraining(window => window.UpdateReceiveTraining());
    public void RefuseReceiveTraining() => TellTraining(window => window.RefuseReceiveTraining());

    // --- Tomb, trade ship and tower ---

    public void UpdateDararTombInfo(DararTombInfoResponseBody body) => ShowStanding(Config.DararTomb, Config.DararTomb.StandingOf(body));
    public void UpdateTradeShipInfo(TradeShipInfoResponseBody body) => ShowStanding(Config.TradeShip, Config.TradeShip.StandingOf(body));
    public void UpdateAbyssTowerInfo(int topFloor) => TellTraining(window => window.UpdateAbyssTowerInfo(topFloor));
    public void UpdateAbyssTowerSweep() => TellTraining(window => window.UpdateAbyssTowerSweep());

    public void SendAbyssTowerSweep()
    {
        // Takes the sweep item of each floor up to the hero's own: at floor 3 those of floors 1, 2
        // and 3. If they don't fit, the request isn't sent and the assignments aren't updated.
        var floors = Config.AbyssTower.AbyssTowerFloorList.Where(floor => floor.Floor <= Hero.AbyssTowerFloor);
        if (!HasRoomFor(new() { Items = floors.Select(floor => floor.SweepItemId) })) return;
        Requests.SendAbyssTowerSweep();
        AssignmentLine.UpdateAssignSet(false);
    }

    // --- The field of honor ---

    public void UpdateFieldOfHonorMatchingRankerList(PDFieldOfHonorRanker[] rankers) =>
        TellTraining(window => window.UpdateFieldOfHonorMatchingRankerList(rankers));

    public void UpdateFieldOfHonorBattleRecordList(PDFieldOfHonorBattleRecord[] battleRecords) =>
        TellTraining(window => window.UpdateFieldOfHonorBattleRecordList(battleRecords));

    public void UpdateFieldOfHonorTopRankerList(PDFieldOfHonorRanker[] rankers) => TellTraining(window => window.UpdateFieldOfHonorTopRankerList(rankers));
    public void UpdateAbnormalPlayLogRewarded(bool isRewarded) => TellTraining(window => window.UpdateAbnormalPlayLogRewarded(isRewarded));
    public void ExceptionFieldOfHonorChallenge() => TellTraining(window => window.ExceptionFieldOfHonorChallenge());

    public void UpdateFieldOfHonorWaitingTimeRemove() => TellTraining(window => window.UpdateFieldOfHonorWaitingTimeRemove());

    public void UpdateFieldOfHonorRankingRewardReceive()
    {
        TellTraining(window => window.UpdateFieldOfHonorRankingRewardReceive());
        // Stands outside TellTraining so that the menu mark is brought up to date even when the
        // window has closed in the meantime.
        MenuMarks.UpdateTrainingNotice();
    }

    public void UpdateContinentBossInfo(ContinentBossInfoResponseBody body)
    {
        // The status is stored first, so that the window already finds the new IsSpawned on the
        // Continent when it handles the body.
        ChangeFieldBossStatus(body.spawned, body.continentId);
        TellTraining(window => window.UpdateContinetnBossInfo(body));
    }

    public void ChangeFieldBossStatus(bool isSpawned, int continentId)
    {
        // An unknown continent changes nothing here, yet the window and the menu mark are still
        // refreshed. The flag lives on the Continent in Config, so a change that comes while the
        // window is closed is there when the boss page next draws its cards.
        Config.ContinentList.Find(continentId)?.IsSpawned = isSpawned;
        TellTraining(window => window.ChangeFieldBossStatus());
        MenuMarks.UpdateTrainingNotice();
    }

    public void GetContinentBossInfo()
    {
        // The ids 1 to 5 are fixed here and not taken from Config.ContinentList. One request goes
        // out for each, whether or not that continent has a boss.
        for (int continentId = 1; continentId <= 5; continentId++) Requests.SendContinentBossInfo(continentId);
    }

    // --- Called by name only ---

    /// <summary>Whom a quest leads in needs no window for it.</summary>
    public void UpdateDararTombEnter(DararTombEnterResponseBody body)
    {
        // On a quest the scene is loaded here with the heroes from the answer, and the window
        // plays no part. Otherwise the window has to handle the entry, and an answer that comes
        // after it has closed is dropped.
        if (Config.DararTomb.IsOnQuest)
            LoadSceneWithData(Config.DararTomb.SceneToEnter, "DararTombView", body.myAccountHero, body.accountHeroes, null, null);
        else TellTraining(window => window.UpdateDararTombEnter(body));
    }

    /// <inheritdoc cref="UpdateDararTombEnter"/>
    public void UpdateTradeShipEnter(TradeShipEnterResponseBody body)
    {
        // Works like the tomb's entry, but also hands over the monsters from the answer, where the
        // tomb passes null.
        if (Config.TradeShip.IsOnQuest)
            LoadSceneWithData(Config.TradeShip.SceneName, "TradeShipView", body.myAccountHero, body.accountHeroes, body.monsters, null);
        else TellTraining(window => window.UpdateTradeShipEnter(body));
    }
}

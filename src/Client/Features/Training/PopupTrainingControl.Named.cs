namespace Zererizoz.Client;

public sealed partial class PopupTrainingControl
{
    // --- Called by name only ---

    /// <summary>Of the battle between classes, which has no card.</summary>
    public readonly Signal JobBattleFieldInfoEvent = new(), JobBattleFieldEnterEvent = new();

    /// <summary>Takes the marks from all tabs.</summary>
    public void SetMarkInactive()
    {
        for (int page = OfflinePage; page <= BattlefieldPage; page++) SetMark(false, page);
    }

    public void EnterREalTrainingByAddFreeEnter() => ActualTrainingEnterEvent.Raise();

    /// <param name="num">of the card, from 0.</param>
    public void DisplayDungeonPage(int num)
    {
        DisplayMenuPage(TimedPage);
        missionShelf[num].Get<Button>().Press();
    }

    /// <param name="num">of the card, from 0.</param>
    public void DisplayBattleFieldPage(int num)
    {
        DisplayMenuPage(BattlefieldPage);
        battlefieldShelf[num].Get<Button>().Press();
    }

    public void DestroySpecificTraining() => Clear(missionShelf);
    public void DestroyBattleFieldTraining() => Clear(battlefieldShelf);

    /// <param name="shelf">null while its page hasn't been shown.</param>
    static void Clear(PagedView shelf)
    {
        if (shelf != null) ShowCards(shelf);
    }

    // --- The field of honor's waiting time ---

    /// <summary>How long the hero waits between two challenges, unless he pays. Nothing sets it: our ladder has no wait.</summary>
    public float m_nCurrentWaitTime { get; set; }

    public void ApplyRemoveWaitingTime()
    {
        SendFieldOfHonorWaitingTimeRemove();
        CloseAlertPopup();
    }

    public void SendFieldOfHonorWaitingTimeRemove() => FieldOfHonorWaitingTimeRemoveEvent.Raise();
    public void UpdateFieldOfHonorWaitingTimeRemove() => m_nCurrentWaitTime = 0;

    /// <summary>A video has earned a challenge: its button leads into it.</summary>
    public void CompleteViewFOHAdd() => tabs.Tell<FieldOfHonorPage>(page => page.OfferEarnedChallenge());

    // --- Replies to an entry that was asked for outside the mode's scene ---

    public void UpdateDararTombEnter(DararTombEnterResponseBody body) =>
        Ui.LoadSceneWithData(Config.DararTomb.SceneName, "DararTombView", body.myAccountHero, body.accountHeroes, null, null);

    public void UpdateTradeShipEnter(TradeShipEnterResponseBody body) =>
        Ui.LoadSceneWithData(Config.TradeShip.SceneName, "TradeShipView", body.myAccountHero, body.accountHeroes, body.monsters, null);

    public void UpdateBossAnnihilationEnter(BossAnnihilationEnterResponseBody body)
    {
        Ui.BossRankings.ClearBossAnnihilationUserDic();
        Ui.BossRankings.ClearBossAnnihilationRankingList();
        foreach (var striker in body.monsterDamages) Ui.BossRankings.UpdateBossAnnihilationUserDic(striker.accountHeroId, striker.damage, default);
        foreach (var party in body.monsterPartyDamages) Ui.BossRankings.UpdateBossAnnihilationPartyDic(party.partyInstanceId, party.partyDamage, party.updateTime);
        Ui.LoadSceneWithData(
            Config.BossAnnihilation.SceneName, "BossAnnihilationView", body.myAccountHero, body.accountHeroes, body.monsters, null);
    }
}

namespace Zererizoz.Client;

// The panel of a play mode, and the news that the mode's controller has for it. Without a panel they are dropped.
public sealed partial class GameUI
{
    static readonly Window<DungeonUI> InDungeonPanel = new(DungeonUI.Bundle, "PanelInDungeon") { StaysOpen = true, CoversNothing = true };

    [Child("Canvas2/PanelDungeonBossAppears")] SceneObject bossStage;

    public DungeonUI DungeonPanel => Find(InDungeonPanel);

    /// <summary>The result of a run, or a dialog about it, stands in the middle of the screen.</summary>
    internal bool IsRunInFront => DungeonPanel != null && DungeonPanel.IsInFront;

    /// <summary>The hero is inside, and the fight hasn't begun.</summary>
    public bool IsRunAwaited => DungeonPanel is var panel && panel != null && panel.IsWaiting;

    /// <summary>A panel that is open stays as it is, unless the hero has come straight from another mode.</summary>
    public void OpenDungeonPanel(PlayerLocation location)
    {
        if (DungeonPanel != null && DungeonPanel.OpenedFor != location) CloseDungeonPanel();
        Open(InDungeonPanel, panel => SetUpDungeonPanel(panel, location));
    }

    void SetUpDungeonPanel(DungeonUI panel, PlayerLocation location)
    {
        panel.Object.SiblingIndex = firstChoice.SiblingIndex; // what the player opens from the HUD comes before it
        panel.ClosePopupEvent.On(this, ClearPopup);
        panel.SwitchUICameraEvent.On(this, SwitchUICamera1);
        panel.SetAutoToggleEvent.On(this, HudMenus.SetAutoToggle);
        panel.SetAutoToggleArrowEvent.On(this, HudMenus.ShowAutoPlayerArrow);
        panel.UpdateBossAnnihilationRankingEvent.On(this, BossRankings.UpdateBossAnnihilationRanking);
        panel.AbyssTowerChallengeEvent.On(this, SendAbyssTowerEnter);
        panel.SendMoneyBuffUseEvent.On(this, SendMoneyBuffUse);
        panel.ToastingEvent.On(this, DisplayToastMessage);
        panel.OpenTeamBattleFieldResultEvent.On(this, ModeResults.OpenTeamBattleFieldResultPopup);
        panel.OpenBattleFieldResultEvent.On(this, ModeResults.OpenBattleFieldResultPopup);
        panel.OpenTournamentArenaTrialResultPopupEvent.On(this, ModeResults.OpenTournamentResult);
        panel.OpenTournamentArenaFinalResultPopupEvent.On(this, ModeResults.OpenTournamentResult);
        panel.OpenDungeonPanel(location);
    }

    public void CloseDungeonPanel()
    {
        WhenOpen(InDungeonPanel, panel => panel.OffAutoPlayToggleArrow());
        Close(InDungeonPanel);
    }

    public void DisplayDungeonBossAppears(SceneObject boss, CameraControl cameraControl, string dungeonName, string bossName, bool fightsOn) =>
        WhenOpen(InDungeonPanel, panel => Run(panel.DisplayDungeonBossAppears(bossStage, boss, cameraControl, dungeonName, bossName, fightsOn)));

    public void DisplayDungeonClear(Body eventBody, bool isWait, float waitTime) =>
        WhenOpen(InDungeonPanel, panel => panel.DisplayDungeonClear(eventBody, isWait, waitTime));

    public void DisplayDungeonFail(Body eventBody, bool isWait, float waitTime) =>
        WhenOpen(InDungeonPanel, panel => panel.DisplayDungeonFail(eventBody, isWait, waitTime));

    public void UpdateDungeonAbandon(Body responseBody) => WhenOpen(InDungeonPanel, panel => panel.UpdateDungeonAbandon(responseBody));

    internal void TellMode(Action<ModePanel> news) => WhenOpen(InDungeonPanel, panel => panel.Tell(news));

    public void DungeonStart() => TellMode(mode => mode.DungeonStart());
    public void BattlefieldBattleStart() => TellMode(mode => mode.BattlefieldBattleStart());
    public void UpdateDungeonState(int state) => TellMode(mode => mode.UpdateDungeonState(state));
    public void UpdateDungeonMonsterCount(int monsterCount) => TellMode(mode => mode.UpdateDungeonMonsterCount(monsterCount));
    public void UpdateDungeonWaveCount(int wave) => TellMode(mode => mode.UpdateDungeonWaveCount(wave));
    public void UpdateDungeonNPCHP(int hp) => TellMode(mode => mode.UpdateDungeonNPCHP(hp));
    public void UpdateDungeonScore(int score) => TellMode(mode => mode.UpdateDungeonScore(score));
    public void UpdateDungeonStep(int stepId, string objectName) => TellMode(mode => mode.UpdateDungeonStep(stepId, objectName));
    public void UpdateDungeonDamage(int damage) => TellMode(mode => mode.UpdateDungeonDamage(damage));
    public void UpdateKilledMonster(int monsterType) => TellMode(mode => mode.UpdateKilledMonster(monsterType));
    public void DisplayRedevevMineMiningProgress(float progress) => TellMode(mode => mode.DisplayRedevevMineMiningProgress(progress));
    public void ClearRedevevMineMiningProgress() => TellMode(mode => mode.ClearRedevevMineMiningProgress());
    public void UpdateRedevevMineMiningCount() => TellMode(mode => mode.UpdateRedevevMineMiningCount());
    public void UpdateBossAnnihilationTrainingHP(int bossHp) => TellMode(mode => mode.UpdateBossAnnihilationTrainingHP(bossHp));
    public void UpdateRemainDungeonTime(float remainTime, int turn, DateTime date) => TellMode(mode => mode.UpdateRemainDungeonTime(remainTime, turn, date));
    public void UpdateArenaMember(IReadOnlyList<object> members) => TellMode(mode => mode.UpdateMembers(members));
    public void UpdateBattleFieldMember(IReadOnlyList<object> members) => TellMode(mode => mode.UpdateMembers(members));

    // --- Called by name only ---

    /// <summary>Takes away a result that has outlived its mode's panel.</summary>
    public void RemovePartyDungeonResultPopup()
    {
        if (MainCanvas.Find("PanelResult") is { } result) result.Destroy();
    }

    public void OpenTrainingFailPopup(long exp, long gold, int point, string titlename) => ModeResults.OpenTrainingFailPopup(exp, gold, point, titlename);
    public void CheckTrainingReward() => ModeResults.CheckTrainingReward();
    public void UpdateDararTombReceiveAdditionalReward() => ModeResults.RemoveResultPanel();
    public void UpdateTradeShipReceiveAdditionalReward() => ModeResults.RemoveResultPanel();
    public void OpenTeamBattleFieldResultPopup(TeamBattleFieldResult result) => ModeResults.OpenTeamBattleFieldResultPopup(result);
    public void OpenBattleFieldResultPopup(BattleFieldResult result) => ModeResults.OpenBattleFieldResultPopup(result);
    public void OpenTournamentArenaTrialResultPopup(TournamentArenaTrialResult result) => ModeResults.OpenTournamentResult(result);
    public void OpenTournamentArenaFinalResultPopup(TournamentArenaFinalResult result) => ModeResults.OpenTournamentResult(result);
}

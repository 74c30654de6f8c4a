namespace Zererizoz.Client;

// What the interface does when a play scene goes, and when the next one has come.
public sealed partial class GameUI
{
    /// <summary>Takes away what belongs to the old scene.</summary>
    internal void LeaveScene()
    {
        InGameController.Inst?.ResetObjects();
        Overheads.ClearAllHUDs();
        touchPanel.RemoveFingerIdList();
        ExitScene.Raise();
        CloseWindows();
    }

    /// <summary>Opens what the hero came for, or what he should hear.</summary>
    internal void GreetIn(string scene)
    {
        if (!SceneChanger.IsField(scene)) DeathTips.DropDeadTip();
        else if (DeathTips.LowLevelTip != null) DeathTips.ShowDeadTipLowLevel();
        else if (DeathTips.HighLevelTip != null) DeathTips.ShowDeadTipHighLevel();
        else if (Hero.EnterDungeonByAdvanceQuest)
        {
            OpenAdvanceQuestPopup();
            (Hero.SucceededStoryDungeonId, Hero.EnterDungeonByAdvanceQuest) = (0, false);
        }
        else if (Hero.SucceededStoryDungeonId != 0) ShowClearedDungeon();
    }

    /// <summary>Whoever has cleared a dungeon for the quest that opens it would find a padlock there, since he has yet to hand that one in.</summary>
    void ShowClearedDungeon()
    {
        if (StoryDungeon.Find(Hero.SucceededStoryDungeonId)?.RequiredMainQuestId >= Hero.MainQuestId) Hero.SucceededStoryDungeonId = 0;
        else OpenDungeonPopup();
    }

    /// <summary>Out of a dungeon the way to the variety shop leads through a region. There the hero has to stand before he can go on.</summary>
    void GoOnToVarietyMarket()
    {
        if (!GoesToVarietyMarket || !Whereabouts.InScene.IsField()) return;
        if (TrainingPopup != null) OnCloseTrainingPopup();
        if (Whereabouts.InScene == PlayerLocation.Region)
        {
            TeleportTownDelay(true);
            return;
        }
        GoesToVarietyMarket = false;
        SendVarietyMarketLimitedProduct(2);
    }

    /// <summary>The new scene is complete: the cover goes, and everything that depends on the place is asked for anew.</summary>
    public void EndSceneChange()
    {
        EndLoadingDisplay();
        if (InGameController.Inst?.ControlledView is InGame view) view.PlayStartBGM();
        EnterNewScene.Raise();
        UpdateQuestPanel.Raise();
        MenuMarks.RenewFreeGachaNotice();
        EnchantNotice.RestartEnchantNotice();
        RewardMarks.WatchPlayTime();
        RewardMarks.NoticeActiveReward();
        RewardMarks.NoticeLoginReward();
        RewardMarks.NoticeLevelReward();
        RewardMarks.CheckEventNotice();
        MenuMarks.UpdateTogglesMark();
        FlightControls.ChangeFlyingButton(Hero.IsFlying);
        if (Hero.IsFlying) HudMenus.CloseRightBottomMenu();
        Requests.SendMarketProducts();
        Requests.SendMailList();
        GetContinentBossInfo();
        Config.ListSendedCommands.Clear();
        GoOnToVarietyMarket();
    }

    public void StartLoadingDisplay() => LoadingScreen.StartLoading();

    public void EndLoadingDisplay()
    {
        LoadingScreen.EndLoading();
        IsSceneChanging = false;
    }

    public void SetLoadingProgressValue(float value) => LoadingScreen.SetProgressValue(value, 2);

    void LockMovement()
    {
        IsMovable = false;
        joystick.Reset();
        App.Ui.TakesInput = false;
        App.Ui.TakesInput = true;
    }

    void ReleaseMovement() => IsMovable = true;

    static void ClearSoundControllerEvents() => SoundController.Instance.ClearBgmEvents();

    public SceneChanger SceneChanger { get; } = new();

    // --- Called by name only ---

    public void FirstLoadScene(string sceneName) => SceneChanger.FirstLoadScene(sceneName);
    public IEnumerator<Wait> LoadScene(string sceneName) => SceneChanger.LoadScene(sceneName);
    public IEnumerator<Wait> ReloadScene(string sceneName) => SceneChanger.ReloadScene(sceneName);
    public void ReleaseSceneData() => SceneChanger.ReleaseSceneData();

    string previousSceneName = "";

    public void SavePreviousScene(string sceneName) => previousSceneName = sceneName;

    /// <summary>The loading screen covers the world for so many seconds. A change of scenes that begins meanwhile takes it away itself.</summary>
    public void StartLoadingDisplayWhile(float seconds)
    {
        StartLoadingDisplay();
        CallLater(() =>
        {
            if (!IsSceneChanging) EndLoadingDisplay();
        }, seconds);
    }

    /// <param name="sceneViewName">isn't needed: the scene brings its view.</param>
    public void LoadSceneWithData(string sceneName, string sceneViewName, PDAccountHero myAccountHero, PDAccountHero[] accountHeroes,
        PDMonsterInstance[] monsters, PDDropObject[] dropObjects) =>
        Run(LoadSceneWithDataRoutine(sceneName, sceneViewName, myAccountHero, accountHeroes, monsters, dropObjects));

    /// <inheritdoc cref="LoadSceneWithData"/>
    public IEnumerator<Wait> LoadSceneWithDataRoutine(string sceneName, string sceneViewName, PDAccountHero myAccountHero, PDAccountHero[] accountHeroes,
        PDMonsterInstance[] monsters, PDDropObject[] dropObjects) =>
        SceneChanger.LoadSceneWithData(sceneName, myAccountHero, accountHeroes, monsters, dropObjects);
}

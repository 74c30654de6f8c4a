namespace Zererizoz.Client;

/// <summary>
/// The ways from one play scene to another, behind the loading screen. The old scene is gone before the new one comes; the
/// new one's view then makes its objects and calls <see cref="EndSceneChange"/>.
/// </summary>
public sealed partial class GameUI
{
    bool isSceneLoading, isReloadDue;

    /// <summary>When the loading of the scene began.</summary>
    float fTime;

    Routine _loading;

    /// <summary>The death panel may open.</summary>
    internal bool m_bOpenDeadPopup = true;

    /// <summary>The variety shop opens after the next change.</summary>
    internal bool m_bGoToVarietyMarket;

    static bool IsField(string scene) => scene.Contains("Town") || scene.Contains("Region");

    // --- The ways ---

    /// <summary>The chosen hero comes into play.</summary>
    public void FirstLoadScene(string sSceneName) => Run(ComeIntoPlay(sSceneName));

    IEnumerator<Wait> ComeIntoPlay(string sSceneName)
    {
        m_nPopup = 0;
        SoundController.Instance.Listener.Enabled = true;
        BeginChange();
        var load = Load(sSceneName);
        yield return load;
        if (!Arrive(load)) yield break;
        _controller.SendEnterTown();
        CheckPlayerTraining();
    }

    /// <summary>Nothing happens while another change is under way.</summary>
    public IEnumerator<Wait> LoadScene(string sSceneName)
    {
        m_bOpenDeadPopup = true;
        if (IsSceneChanging) yield break;
        BeginChange();
        m_trnfPanelGame2.Find("ImageMarble").Active = false;
        LeaveScene();
        if (m_popLuxuryShopCtrl != null) OnCloseLuxuryMarketPopup();
        CloseTargetPlayerInfo();
        m_selectedAccountHero = null;
        if (EndsDungeon(sSceneName)) CloseDungeonPanel();
        PauseFieldMusic(sSceneName);
        var load = Exchange(sSceneName, releasesAssets: true);
        yield return load;
        if (!Arrive(load)) yield break;
        IsSceneChanging = false;
        yield return Wait.Frame;
        // Whoever was sent on at once sees the next place's windows.
        if (!IsSceneChanging) GreetIn(sSceneName);
    }

    /// <summary>
    /// Comes back after a lost link. A change that was under way is over with the link: only its loading is awaited, since
    /// its scene would never be filled.
    /// </summary>
    public IEnumerator<Wait> ReloadScene(string sSceneName)
    {
        isReloadDue = isSceneLoading;
        if (isSceneLoading) yield return Wait.While(() => isSceneLoading);
        isReloadDue = false;
        BeginChange();
        LeaveScene();
        if (IsField(sSceneName) || sSceneName.Contains("Abyss")) CloseDungeonPanel();
        PauseFieldMusic(sSceneName);
        var load = Exchange(sSceneName, releasesAssets: false);
        yield return load;
        if (!Arrive(load)) yield break;
        _controller.SendEnterTown();
        IsSceneChanging = false;
        FollowMainQuest();
    }

    /// <summary>Back to where the fallen get up again.</summary>
    public IEnumerator<Wait> MoveScene()
    {
        const int toRevivalRegion = 3;
        if (m_nDeadSec >= 1) yield return Wait.Seconds(1.2f);
        if (Config.ActualTraining is { } training && App.Scenes.Active.Name == training.SceneName)
            training.SetRemainTime(training.RemainTime - (float)(Config.GameConfig.GetCurrentServerTime() - training.EnterTime).TotalSeconds);
        var continent = Config.ContinentList.Find(Hero.LastFieldId);
        if (!IsSceneChanging) m_trnfPanelDead.Active = false;
        Run(LoadScene, continent?.TownRevivalContinentType == toRevivalRegion ? "Region_08" : "Town");
    }

    /// <summary>Ends play: the start scene comes alone.</summary>
    public void StartLoadScene()
    {
        if (App.Scenes.Active.Index != 0) App.Scenes.Load(0);
    }

    // --- Their steps ---

    void BeginChange()
    {
        IsSceneChanging = true;
        m_loadingCtrl.StartLoading();
        Stop(GiveUpBrokenChange);
        Run(GiveUpBrokenChange);
    }

    /// <summary>
    /// An exception may have broken off the making of the scene, wherever it came from: if the loading stands still after one,
    /// there is only the way back to the start. A lost link has its own question.
    /// </summary>
    IEnumerator<Wait> GiveUpBrokenChange()
    {
        const float patience = 4;
        int before = App.ExceptionCount;
        yield return Wait.Until(() => App.ExceptionCount > before || m_loadingCtrl.Progress == null);
        while (m_loadingCtrl.Progress is { } progress)
        {
            yield return Wait.RealSeconds(patience);
            if (isSceneLoading || m_loadingCtrl.Progress != progress || PeerEngine.Instance.State != GameState.Connected) continue;
            _controller.EndLogin();
            yield break;
        }
    }

    /// <summary>Takes away what belongs to the old scene.</summary>
    void LeaveScene()
    {
        InGameController.Inst?.ResetObjects();
        ClearAllHUDs();
        m_panelTouch.RemoveFingerIdList();
        ExitScene.Raise();
        m_nPopup = 0;
        PopupClear.Raise();
    }

    /// <summary>The old play scene goes before the next one comes.</summary>
    /// <param name="releasesAssets">false where the same place is likely to come again.</param>
    SceneLoad Exchange(string sceneName, bool releasesAssets)
    {
        var old = App.Scenes.Active;
        // What is made meanwhile belongs to nobody's scene but this one.
        App.Scenes.Activate(Object.Scene);
        if (old != Object.Scene) App.Scenes.Unload(old);
        Minimap?.Terminate();
        UnloadUnusedAssets(releasesAssets);
        return Load(sceneName);
    }

    SceneLoad Load(string sceneName)
    {
        Log.Info($"Start LoadScene : {sceneName}");
        (isSceneLoading, fTime) = (true, Clock.Now);
        return App.Scenes.Load(sceneName, added: true);
    }

    /// <returns>
    /// false if the way ends here: the scene is missing, and there is only the way back to the start; or another change waits
    /// to take the scene's place.
    /// </returns>
    bool Arrive(SceneLoad load)
    {
        isSceneLoading = false;
        App.Scenes.Activate(load.Scene);
        Log.Info($"End LoadScene : {Clock.Now - fTime}");
        if (isReloadDue) return false;
        if (load.Error != null) Alert(Config.Dic["A01_TXT_072"], Config.Dic["A04_BTN_016"], GotoLogin);
        else ReleasePreviousSceneData();
        return load.Error == null;
    }

    /// <summary>Whether the panel of a play mode has nothing to tell there. It stays from one floor or round to the next.</summary>
    static bool EndsDungeon(string scene) =>
        IsField(scene) || scene.Contains("Abyss") || scene.Contains("a01_pvp_01") || scene.Contains("TournamentArenaFinal") ||
        Config.ContinentList.Any(continent => continent.StoryDungeonList.Any(dungeon => dungeon.SceneName == scene));

    /// <summary>A region's music goes on from there when the hero comes back from a dungeon.</summary>
    static void PauseFieldMusic(string next)
    {
        if (InGameController.Inst?.Location == PlayerLocation.Region && next != "Town" && !next.Contains("Region"))
            SoundController.Instance.PauseBgm(SoundController.Instance.PlayingBGMKey);
    }

    /// <summary>Opens what the hero came for, or what he should hear.</summary>
    void GreetIn(string scene)
    {
        var hero = Config.SelectedPlayCharacter;
        if (!IsField(scene)) DropDeadTip();
        else if (m_DeadTipLowLevelEntry != null) ShowDeadTipLowLevel();
        else if (m_DeadTipHighLevelEntry != null) ShowDeadTipHighLevel();
        else if (hero.EnterDungeonByAdvanceQuest)
        {
            OpenAdvanceQuestPopup();
            (hero.SucceededStoryDungeonId, hero.EnterDungeonByAdvanceQuest) = (0, false);
        }
        else if (hero.SucceededStoryDungeonId != 0) OpenDungeonPopup();

        if (!m_bGoToVarietyMarket) return;
        if (m_popTrainingCtrl != null) OnCloseTrainingPopup();
        if (scene.Contains("Town"))
        {
            m_bGoToVarietyMarket = false;
            SendVarietyMarketLimitedProduct(2);
        }
        else if (scene.Contains("Region")) TeleportTownDelay(true);
    }

    /// <summary>The new scene is complete: the cover goes, and everything that depends on the place is asked for anew.</summary>
    public void EndSceneChange()
    {
        EndLoadingDisplay();
        if (InGameController.Inst?.ControlledView is InGame view) view.PlayStartBGM();
        EnterNewScene.Raise();
        UpdateQuestPanel.Raise();
        RenewFreeGachaNotice();
        RestartEnchantNotice();
        Stop(NoticePlayTimeReward);
        Run(NoticePlayTimeReward);
        NoticeActiveReward();
        NoticeLoginReward();
        NoticeLevelReward();
        CheckEventNotice();
        UpdateTogglesMark();
        ChangeFlyingButton(Config.SelectedPlayCharacter.IsFlying);
        _controller.SendMarketProducts();
        _controller.SendMailList();
        GetContinentBossInfo();
        Config.ListSendedCommands.Clear();
    }

    public void ReleasePreviousSceneData() => GC.Collect(2, GCCollectionMode.Optimized, blocking: false);

    public void ReleaseSceneData() => UnloadUnusedAssets(true);

    /// <summary>Assets that nothing refers to any more are garbage like any other.</summary>
    public void UnloadUnusedAssets(bool bForce)
    {
        if (bForce) ReleasePreviousSceneData();
    }

    // --- The loading screen ---

    public void StartLoadingDisplay() => m_loadingCtrl.StartLoading();

    public void EndLoadingDisplay()
    {
        m_loadingCtrl.EndLoading();
        IsSceneChanging = false;
    }

    public void SetLoadingProgressValue(float value) => m_loadingCtrl.SetProgressValue(value, 2);

    // --- The busy sign ---

    /// <summary>Keeps the player from touching anything until an answer has come.</summary>
    public void SetLoading(bool isActive, bool showIcon)
    {
        busySign.Active = isActive;
        if (isActive) _loading ??= Run(RotateLoadingIcon(busySign.Find("Icon"), showIcon));
        else
        {
            _loading?.Stop();
            _loading = null;
        }
    }

    static IEnumerator<Wait> RotateLoadingIcon(SceneObject icon, bool showIcon)
    {
        icon.Active = showIcon;
        while (true)
        {
            icon.LocalAngles -= new System.Numerics.Vector3(0, 0, 360 * Clock.FrameLength);
            yield return Wait.Frame;
        }
    }

    // --- While the scene changes the hero stands still ---

    void LockMovement()
    {
        IsMovable = false;
        m_trnfJoystickImg.Reset();
        App.Ui.TakesInput = false;
        App.Ui.TakesInput = true;
    }

    void ReleaseMovement() => IsMovable = true;

    static void ClearSoundControllerEvents() => SoundController.Instance.ClearBgmEvents();

    public bool GetIsMovvable() => IsMovable;
    public bool GetIsChangingScene() => IsSceneChanging;
}

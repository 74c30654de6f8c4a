namespace Zererizoz.Client;

/// <summary>
/// The ways from one play scene to another, behind the loading screen. The old scene is gone before the new one comes; the
/// new one's view then makes its objects and calls <see cref="GameUI.EndSceneChange"/>.
/// </summary>
public sealed class SceneChanger
{
    bool isSceneLoading, isReloadDue;

    /// <summary>The scene that comes is filled from the reply to an entry: see <see cref="LoadSceneWithData"/>.</summary>
    public bool BringsEntry { get; private set; }

    /// <summary>When the loading of the scene began.</summary>
    float loadBeganAt;

    public static bool IsField(string scene) => scene.Contains("Town") || scene.Contains("Region");

    // --- The ways ---

    /// <summary>The chosen hero comes into play.</summary>
    public void FirstLoadScene(string sceneName) => Ui.Run(ComeIntoPlay(sceneName));

    IEnumerator<Wait> ComeIntoPlay(string sceneName)
    {
        Ui.PopupCode = 0;
        SoundController.Instance.Listener.Enabled = true;
        BeginChange();
        var load = Load(sceneName);
        yield return load;
        if (!Arrive(load)) yield break;
        Requests.SendEnterTown();
        Ui.TrainingStrip.CheckPlayerTraining();
    }

    /// <summary>Nothing happens while another change is under way.</summary>
    public IEnumerator<Wait> LoadScene(string sceneName)
    {
        Ui.DeathPanel.MayOpen = true;
        if (Ui.IsSceneChanging) yield break;
        BeginChange();
        var returnToWindow = IsField(sceneName) && Whereabouts.InScene.IsField() ? Ui.WayBack() : null;
        Ui.LeaveScene();
        if (Ui.LuxuryShopPopup != null) Ui.OnCloseLuxuryMarketPopup();
        Ui.TargetPanels.CloseTargetPlayerInfo();
        Ui.TargetPanels.SelectedHero = null;
        if (EndsDungeon(sceneName)) Ui.CloseDungeonPanel();
        PauseFieldMusic(sceneName);
        var load = Exchange(sceneName, releasesAssets: true);
        yield return load;
        if (!Arrive(load)) yield break;
        Ui.IsSceneChanging = false;
        yield return Wait.Frame;
        // Whoever was sent on at once sees the next place's windows.
        if (Ui.IsSceneChanging) yield break;
        Ui.GreetIn(sceneName);
        returnToWindow?.Invoke();
    }

    /// <summary>
    /// Comes back after a lost link. A change that was under way is over with the link: only its loading is awaited, since
    /// its scene would never be filled.
    /// </summary>
    public IEnumerator<Wait> ReloadScene(string sceneName)
    {
        isReloadDue = isSceneLoading;
        if (isSceneLoading) yield return Wait.While(() => isSceneLoading);
        isReloadDue = false;
        BeginChange();
        Ui.LeaveScene();
        Ui.DeathTips.DropDeadTip(); // or its window would open at the end of some later way
        if (IsField(sceneName) || sceneName.Contains("Abyss")) Ui.CloseDungeonPanel();
        PauseFieldMusic(sceneName);
        var load = Exchange(sceneName, releasesAssets: false);
        yield return load;
        if (!Arrive(load)) yield break;
        Requests.SendEnterTown();
        Ui.IsSceneChanging = false;
        Ui.FollowMainQuest();
    }

    /// <summary>A change whose heroes, monsters and drops have come already, with the reply to an entry.</summary>
    public IEnumerator<Wait> LoadSceneWithData(string sceneName, PDAccountHero own, PDAccountHero[] others, PDMonsterInstance[] monsters, PDDropObject[] drops)
    {
        if (Ui.IsSceneChanging) yield break;
        BeginChange();
        Ui.LeaveScene();
        // The town and the regions would ask to be let in.
        if (IsField(sceneName)) Hero.InDungeonInfo.Location = PlayerLocation.None;
        BringsEntry = true;
        var load = Exchange(sceneName, releasesAssets: false);
        yield return load;
        BringsEntry = false;
        if (!Arrive(load)) yield break;
        InGameController.Inst.ReceiveEnterPlayer(own, others, monsters, drops);
        Ui.IsSceneChanging = false;
    }

    /// <summary>Ends play: the start scene comes alone.</summary>
    public void StartLoadScene()
    {
        Ui.IsSceneChanging = true; // whoever sets off in this frame would bring his scene on top of it
        if (App.Current.Scenes.Active.Index != 0) App.Current.Scenes.Load(0);
    }

    // --- Their steps ---

    void BeginChange()
    {
        Ui.IsSceneChanging = true;
        Ui.LoadingScreen.StartLoading();
        Ui.Stop(GiveUpBrokenChange);
        Ui.Run(GiveUpBrokenChange);
    }

    /// <summary>
    /// An exception may have broken off the making of the scene, wherever it came from: if the loading stands still after one,
    /// there is only the way back to the start. A lost link has its own question.
    /// </summary>
    IEnumerator<Wait> GiveUpBrokenChange()
    {
        const float patience = 4;
        int before = App.Current.ExceptionCount;
        yield return Wait.Until(() => App.Current.ExceptionCount > before || Ui.LoadingScreen.Progress == null);
        while (Ui.LoadingScreen.Progress is { } progress)
        {
            yield return Wait.RealSeconds(patience);
            if (isSceneLoading || Ui.LoadingScreen.Progress != progress || PeerEngine.Instance.State != GameState.Connected) continue;
            Requests.EndLogin();
            yield break;
        }
    }

    /// <summary>The old play scene goes before the next one comes.</summary>
    /// <param name="releasesAssets">false where the same place is likely to come again.</param>
    SceneLoad Exchange(string sceneName, bool releasesAssets)
    {
        var old = App.Current.Scenes.Active;
        // What is made meanwhile belongs to nobody's scene but this one.
        App.Current.Scenes.Activate(Ui.Object.Scene);
        if (old != Ui.Object.Scene) App.Current.Scenes.Unload(old);
        Ui.Minimap?.Terminate();
        UnloadUnusedAssets(releasesAssets);
        return Load(sceneName);
    }

    SceneLoad Load(string sceneName)
    {
        Log.Info($"Start LoadScene : {sceneName}");
        (isSceneLoading, loadBeganAt) = (true, Clock.Now);
        return App.Current.Scenes.Load(sceneName, added: true);
    }

    /// <returns>
    /// false if the way ends here: the scene is missing, and there is only the way back to the start; or another change waits
    /// to take the scene's place.
    /// </returns>
    bool Arrive(SceneLoad load)
    {
        isSceneLoading = false;
        App.Current.Scenes.Activate(load.Scene);
        Log.Info($"End LoadScene : {Clock.Now - loadBeganAt}");
        if (isReloadDue) return false;
        if (load.Error != null) Ui.Alert(Say("A01_TXT_072"), Say("A04_BTN_016"), Ui.GotoLogin);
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
        if (Whereabouts.InScene == PlayerLocation.Region && next != "Town" && !next.Contains("Region"))
            SoundController.Instance.PauseBgm(SoundController.Instance.PlayingBGMKey);
    }

    void ReleasePreviousSceneData() => App.Current.CollectGarbage();

    public void ReleaseSceneData() => UnloadUnusedAssets(true);

    /// <summary>Assets that nothing refers to any more are garbage like any other.</summary>
    void UnloadUnusedAssets(bool isForced)
    {
        if (isForced) ReleasePreviousSceneData();
    }
}

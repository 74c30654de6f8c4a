namespace Zererizoz.Client;

/// <summary>The own hero has fallen: the three panels with their countdowns, and the ways back to life.</summary>
public sealed partial class DeathPanel : HudBehaviour
{
    const string FreeRevivalIcon = "img_resurrection_04", StoneRevivalIcon = "img_resurrection_03", DiaRevivalIcon = "img_resurrection_01";

    /// <summary>What a revival on the spot is paid with, in the order in which the means are used up.</summary>
    enum RevivalMeans { Free, Stone, Dia, None }

    [Child("Canvas/PanelDeadPopup")] SceneObject deathPanel;
    [Child("Canvas/PanelDeadPopupInBattlefield")] SceneObject battlefieldPanel;

    /// <summary>Lies over the new panel for a moment: whoever clicks at his foes as his hero falls hasn't seen it yet.</summary>
    [Child("Canvas/PanelDeadPopup/Shield")] SceneObject shield;

    public int SecondsLeft = 10; // until the fallen hero leaves by himself

    /// <summary>Who has felled the hero, by name; empty if nobody knows it. The device remembers it for as long as he lies there.</summary>
    public string Killer
    {
        get => App.Preferences.GetText(KillerKey);
        private set
        {
            if (value == "") App.Preferences.Delete(KillerKey);
            else App.Preferences.Set(KillerKey, value);
        }
    }

    static string KillerKey => $"{PreferenceKeys.Killer}{Hero.CharacterAccountId}";

    /// <summary>Opens the panel of the current death; none while the hero lives, and once he is on his way out.</summary>
    Action openDeathPanel;

    /// <summary>The death panel may open.</summary>
    public bool MayOpen = true;

    static int FreeRevivalsADay => Hero.MyVIPLevel?.ResurrectionCount ?? 0;

    static RevivalMeans MeansOfRevival =>
        Hero.GetRevivalCount() < FreeRevivalsADay ? RevivalMeans.Free
        : Hero.GetItemCount(Items.RevivalStone) > 0 ? RevivalMeans.Stone
        : Hero.Dia >= Config.GameConfig.ResurrectionUnOwnDia ? RevivalMeans.Dia
        : RevivalMeans.None;

    protected override void Wake()
    {
        deathPanel.Need<Toggle>("AutoRevive/Toggle").Changed.On(this, isOn => App.Preferences.Set(PreferenceKeys.AutoReviveId, isOn ? 1 : 0));
        On(deathPanel, "Image2/Button", () => GoToTown(true));
        Ui.DayChange.Begun.On(this, () =>
        {
            if (deathPanel.Active && openDeathPanel == OpenPopupProcess) OfferCheapestRevival();
        });
    }

    // --- The fall ---

    /// <param name="killerName">the killer's name; empty if nobody knows it.</param>
    public void OpenDeadPopup(string killerName)
    {
        const float untilPanel = 2, untilAutoRevival = 4;
        Config.SendTrackEvent("Character Die");
        var after = InGameController.Inst.AfterFall;
        if (after == AfterFall.Nothing) return;

        EndDeath();
        (Ui.IsMovable, Killer) = (false, killerName);
        if (after == AfterFall.Auction)
        {
            Hero.TournamentArenaRevivalCount++;
            openDeathPanel = OpenPopupProcessInTournamentArena;
        }
        else if (after == AfterFall.Rising) openDeathPanel = OpenBattlefieldDeadPopup;
        else
        {
            openDeathPanel = OpenPopupProcess;
            if (!App.Preferences.Has(PreferenceKeys.AutoReviveId)) App.Preferences.Set(PreferenceKeys.AutoReviveId, 0);
            if (WantsAutoRevival && MeansOfRevival != RevivalMeans.None)
            {
                CallLater(GoToRevive, untilAutoRevival);
                return;
            }
            if (WantsAutoRevival) Ui.Tell("A02_TXT_062");
        }
        if (Ui.TrainingPopup != null) Ui.TrainingPopup.SleepFieldOfHonor();
        if (Ui.TutorialPopup != null) Ui.CloseQuestTutorial();
        CallLater(openDeathPanel, untilPanel);
    }

    bool WantsAutoRevival => App.Preferences.GetInt(PreferenceKeys.AutoReviveId, 0) == 1;

    // --- The panel of the fields and the dungeons ---

    void OpenPopupProcess()
    {
        Log.Info("OpenPopupProcess");
        if (!BeginDeathPanel(seconds: 30, "A02_TXT_033")) return;

        OfferCheapestRevival();
        if (Whereabouts.ByServer.IsField()) LayOutDeathPanel("A02_BTN_048", "A02_BTN_049", isTournament: false);
        else LayOutDeathPanel("A07_BTN_042", "A07_BTN_097", isTournament: false);
        Ui.DeathTips.DisplayDeadTip();
        Ui.DeathTips.SettingDeadTip(Ui.DeathTips.LowLevelTip != null, Ui.DeathTips.HighLevelTip != null);
        deathPanel.Need<Toggle>("AutoRevive/Toggle").IsOn = WantsAutoRevival;
        ShowDeathPanel(deathPanel, StartDeadCountDown);
    }

    void OfferCheapestRevival()
    {
        var means = MeansOfRevival;
        if (means == RevivalMeans.Free)
            OfferRevival(FreeRevivalIcon, Say("A02_TXT_034", FreeRevivalsADay - Hero.GetRevivalCount(), FreeRevivalsADay), GoToRevive);
        else if (means == RevivalMeans.Stone) OfferRevival(StoneRevivalIcon, Say("A02_BTN_067", Hero.GetItemCount(Items.RevivalStone)), ReviveByStone);
        else OfferRevival(DiaRevivalIcon, Say("A02_TXT_035", Config.GameConfig.ResurrectionUnOwnDia), GoToRevive, isAffordable: means == RevivalMeans.Dia);
    }

    /// <summary>The stones may have gone since the panel opened, with a rented bag: nobody pays diamonds unasked.</summary>
    void ReviveByStone()
    {
        if (Hero.GetItemCount(Items.RevivalStone) > 0) GoToRevive();
        else Ui.Alert(Say("A03_TXT_518"), Say("A37_BTN_006"), ReOpenDeadPopup);
    }

    IEnumerator<Wait> StartDeadCountDown()
    {
        while (SecondsLeft > 0)
        {
            yield return delay;
            ShowSecondsLeft(deathPanel, "A02_TXT_033", --SecondsLeft);
        }
        GoToTown(false);
    }

    public void GoToRevive()
    {
        var means = MeansOfRevival;
        if (means == RevivalMeans.None && Whereabouts.ByServer != PlayerLocation.Town)
        {
            Ui.Tell("A02_TXT_062");
            if (!deathPanel.Active) OfferRevivalAgain();
            return;
        }
        if (!BeginRevival(StartDeadCountDown)) return;
        var scene = InGameController.Inst;
        if (means == RevivalMeans.Free) scene.SendHeroInstantRevival();
        else if (means == RevivalMeans.Stone) scene.SendRevivalStoneInstantRevival();
        else scene.SendDiaInstantRevival();
    }

    public void CloseDeadPopup() => CloseDeathPanel(deathPanel, OpenPopupProcess, StartDeadCountDown);

    public void ReOpenDeadPopup()
    {
        CloseDeadPopup();
        // The countdown has gone on behind the alert, and may have taken the hero home.
        if (openDeathPanel != null) OpenPopupProcess();
    }

    // --- The panel of the arena and the battlefields: no choice, and no price ---

    void OpenBattlefieldDeadPopup()
    {
        NameKiller(battlefieldPanel);
        ShowSecondsLeft(battlefieldPanel, "A28_TXT_167", SecondsLeft = 3);
        ShowDeathPanel(battlefieldPanel, StartDeadCountDownInBattlefield);
    }

    IEnumerator<Wait> StartDeadCountDownInBattlefield()
    {
        while (SecondsLeft > 0)
        {
            yield return delay;
            ShowSecondsLeft(battlefieldPanel, "A28_TXT_167", --SecondsLeft);
            Log.Info($"{SecondsLeft}");
        }
        GoToFreeRevive();
    }

    void GoToFreeRevive()
    {
        Ui.IsMovable = true;
        CloseBattlefieldDeadPopup();
        InGameController.Inst.SendHeroInstantRevival();
    }

    void CloseBattlefieldDeadPopup() => CloseDeathPanel(battlefieldPanel, OpenBattlefieldDeadPopup, StartDeadCountDownInBattlefield);

    // --- The panel of the tournament: each revival costs more than the last ---

    static TournamentController Tournament => (TournamentController)InGameController.Inst;

    void OpenPopupProcessInTournamentArena()
    {
        if (InGameController.Inst is not TournamentController) return; // his link broke just after his fall
        if (!BeginDeathPanel(Tournament.RevivalSeconds, "A02_TXT_223")) return;

        var (_, stones, dia) = Tournament.PriceOfRevival(Hero.TournamentArenaRevivalCount);
        int held = Hero.GetItemCount(Items.RevivalStone);
        if (held >= stones) OfferRevival(StoneRevivalIcon, Say("A02_TXT_217", stones, held), GoToReviveInTournamentArena);
        else OfferRevival(DiaRevivalIcon, Say("A02_TXT_035", dia), ReviveByDia);
        LayOutDeathPanel("A02_BTN_048", "A02_BTN_091", isTournament: true);
        ShowDeathPanel(deathPanel, StartDeadCountDownInTournamentArena);

        void ReviveByDia()
        {
            if (Hero.Dia < dia) Ui.Tell("A02_TXT_062");
            else GoToReviveInTournamentArena();
        }
    }

    /// <summary>The match goes on in real time, and so does this.</summary>
    IEnumerator<Wait> StartDeadCountDownInTournamentArena()
    {
        int endTime = SecondsLeft + (int)Clock.RealNow;
        do
        {
            yield return delay;
            ShowSecondsLeft(deathPanel, "A02_TXT_223", endTime - (int)Clock.RealNow);
        }
        while (Clock.RealNow < endTime);
        GoToTown(false);
    }

    public void GoToReviveInTournamentArena()
    {
        if (BeginRevival(StartDeadCountDownInTournamentArena)) Tournament.SendRevival();
    }

    public void CloseTournamentArenaDeadPopup() => CloseDeathPanel(deathPanel, OpenPopupProcessInTournamentArena, StartDeadCountDownInTournamentArena);

    // --- What the panels share ---

    /// <returns>false if this death needs no panel: its dungeon has been cleared meanwhile.</returns>
    bool BeginDeathPanel(int seconds, string countdownKey)
    {
        if (!MayOpen)
        {
            MayOpen = true;
            return false;
        }
        if (!Whereabouts.InScene.IsField()) Ui.CloseWindows();
        NameKiller(deathPanel);
        ShowSecondsLeft(deathPanel, countdownKey, SecondsLeft = seconds);
        shield.Active = true;
        CallLater(DropShield, 1);
        return true;
    }

    void DropShield() => shield.Active = false;

    /// <summary>Without a name the line would be half a sentence.</summary>
    void NameKiller(SceneObject panel)
    {
        panel.Need<Text>("Title/TextMon").Content = Killer;
        panel.Need("Title/Text2").Active = Killer != "";
    }

    static void ShowSecondsLeft(SceneObject panel, string key, int seconds) => panel.Need<Text>("ImageTimer/Text").Content = Say(key, seconds);

    void OfferRevival(string icon, string price, Action revive, bool isAffordable = true)
    {
        deathPanel.Need<Image>("ButtonHp/Image").Sprite = Config.LoadBundleAsset<Sprite>("gui_game", icon);
        deathPanel.Need<Text>("ImageVip/Text").Content = price;
        var button = deathPanel.Find<Button>("ButtonHp");
        button.IsInteractable = isAffordable;
        Rewire(button, revive);
    }

    void LayOutDeathPanel(string reviveKey, string leaveKey, bool isTournament)
    {
        deathPanel.Need<Text>("ButtonHp/Text").Content = Say(reviveKey);
        deathPanel.Need<Text>("ButtonSafe/Text").Content = Say(leaveKey);
        Show(deathPanel, "Image2", !isTournament);
        Show(deathPanel, "Image3", isTournament);
        Show(deathPanel, "AutoRevive", !isTournament);
    }

    void ShowDeathPanel(SceneObject panel, Func<IEnumerator<Wait>> countdown)
    {
        Ui.BringToFront(panel);
        panel.Active = true;
        Ui.PlaySound("DEAD");
        Run(countdown);
    }

    void CloseDeathPanel(SceneObject panel, Action opening, Func<IEnumerator<Wait>> countdown)
    {
        CancelCalls(opening);
        Stop(countdown);
        panel.Active = false;
    }

    public void ReActiveRevivalDeadPopupButton()
    {
        deathPanel.Need<Button>("ButtonHp").IsInteractable = true;
        deathPanel.Need<Button>("ButtonSafe").IsInteractable = true;
    }

    // --- Getting up on the spot ---

    /// <returns>whether the server is to be asked: in the town there is nothing to buy.</returns>
    bool BeginRevival(Func<IEnumerator<Wait>> countdown)
    {
        Ui.DeathTips.DropDeadTip();
        deathPanel.Active = false;
        if (Whereabouts.ByServer == PlayerLocation.Town) return false;
        Stop(countdown);
        Ui.IsMovable = true;
        if (GameUI.HasHero(out var control)) control.SetAutoBeforeDead();
        if (Ui.TrainingPopup != null) Ui.TrainingPopup.RevivalFieldOfHonor();
        return true;
    }

    /// <summary>A revival has come to nothing: a hero who still lies there gets his panel back.</summary>
    public void OfferRevivalAgain()
    {
        if (openDeathPanel == null) return;
        Ui.IsMovable = false;
        InGameController.Inst.StopAutoPlay();
        CloseDeathPanels();
        openDeathPanel();
    }

    /// <summary>The own hero stands again where he fell, whoever has raised him.</summary>
    public void OnHeroRevived()
    {
        bool isLeaving = openDeathPanel == null; // then his tip's window opens where he arrives
        EndDeath();
        if (Ui.IsSceneChanging) return;
        Ui.IsMovable = true;
        if (!isLeaving) Ui.DeathTips.DropDeadTip();
    }

    public void EndDeathInNewScene()
    {
        if (Hero.Hp > 0) EndDeath();
    }

    void EndDeath()
    {
        (openDeathPanel, Killer) = (null, "");
        CloseDeathPanels();
    }

    void CloseDeathPanels()
    {
        CancelCalls(GoToRevive);
        CloseDeadPopup();
        CloseBattlefieldDeadPopup();
        CloseTournamentArenaDeadPopup();
    }

    // --- Leaving ---

    /// <param name="showsTip">the tip's window opens on arrival.</param>
    public void GoToTown(bool showsTip)
    {
        if (!showsTip) Ui.DeathTips.DropDeadTip();
        openDeathPanel = null;
        Stop(StartDeadCountDown);
        Stop(StartDeadCountDownInTournamentArena);
        deathPanel.Active = false;
        if (Whereabouts.ByServer == PlayerLocation.None) Run(MoveScene); // the connection is lost, and nobody can be asked
        else InGameController.Inst.LeaveFallen();
    }

    /// <summary>Back to where the fallen get up again.</summary>
    public IEnumerator<Wait> MoveScene()
    {
        const int toRevivalRegion = 3;
        var fallenIn = InGameController.Inst;
        if (SecondsLeft >= 1) yield return Wait.Seconds(1.2f);
        if (InGameController.Inst != fallenIn) yield break; // he has gone somewhere else meanwhile
        fallenIn.ReckonStay();
        var continent = Config.ContinentList.Find(Hero.LastFieldId);
        if (!Ui.IsSceneChanging) deathPanel.Active = false;
        Run(Ui.SceneChanger.LoadScene, continent?.TownRevivalContinentType == toRevivalRegion ? "Region_08" : "Town");
    }

    // --- The names by which others know them ---

    public int m_nDeadSec { get => SecondsLeft; set => SecondsLeft = value; }
    public bool m_bOpenDeadPopup { get => MayOpen; set => MayOpen = value; }
}

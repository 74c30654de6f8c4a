namespace Zererizoz.Client;

// Connects the HUD, once, when the interface starts.
public sealed partial class GameUI
{
    SceneObject m_trnfHUDPref, m_trnfNPCHUDPref, m_trnfBuffItemPref, m_trnfBuffTxtPref;
    ObjectPoolManager m_gameUIObjectPool;

    /// <summary>The main quests after which daily and suppression quests open.</summary>
    int m_nDailyRequireQuestId, m_nSupressRequireQuestId;

    void InitializeGameUI()
    {
        var hero = Config.SelectedPlayCharacter;
        LoadHudTemplates();
        FollowMainQuest();
        Config.ChatDelay = 0; // the last session may have ended before its delay
        AddEventChatControl();
        WireQuests();
        ShowMenusOf(hero);

        ExitScene.On(this, ClearHUDs);
        ExitScene.On(this, LockMovement);
        ExitScene.On(this, ClearSoundControllerEvents);
        EnterNewScene.On(this, ReleaseMovement);
        EnterNewScene.On(this, EndDeathInNewScene);
        EnterNewScene.On(this, ReActiveRevivalDeadPopupButton);
        EnterNewScene.On(this, UpdateDungeonNotice);
        EnterNewScene.On(this, UpdateTrainingNotice);
        UpdateQuestPanel.On(this, UpdateDailyQuest);
        UpdateQuestPanel.On(this, UpdateSupressionQuest);

        hero.UpdateBattlePower();
        UpdateSetBuff(isFirst: true);
        SaveCurrentBattlePower();
        InitString();
        UpdateHeroSkills();
        UpdateSkillPopup();
        UpdateRidePetButton(hero.IsRiding);
        InitializeMissionNotice();
        WireButtons();
        UpdateUserLoadingToggleButton();
    }

    internal void LoadHudTemplates()
    {
        m_trnfHUDPref = Config.LoadBundleAsset<SceneObject>("gui_game", "HUD");
        m_trnfNPCHUDPref = Config.LoadBundleAsset<SceneObject>("gui_game", "NPCHUD");
        m_trnfBuffItemPref = Config.LoadBundleAsset<SceneObject>("gui_game", "ToggleBuffItem");
        m_trnfBuffTxtPref = Config.LoadBundleAsset<SceneObject>("gui_game", "TextBuff");
        m_gameUIObjectPool = Object.Add<ObjectPoolManager>();
        m_gameUIObjectPool.container.SetParent(m_trnfCanvas, keepPlacement: false);
        m_gameUIObjectPool.AddObjectPoolByAssetBundle("gui_game", "AttackText", 3);
        m_gameUIObjectPool.AddObjectPoolByAssetBundle("gui_game", "EvasionText", 3);
        m_gameUIObjectPool.AddObjectPoolByAssetBundle("gui_game", "CriticalText", 1);
    }

    /// <summary>Each time the hero is built anew, so is his quest.</summary>
    void FollowMainQuest()
    {
        if (Config.SelectedPlayCharacter.MainQuest is { } quest) quest.UpdateMainQuest += OnUpdateMainQuest;
    }

    void WireQuests()
    {
        HideBannersWhenPlayed();
        m_subQuestSwipeCtrl.OnChangedPage.On(this, OnPageChangedQuest);
        m_chapterOpenCtrl.OnChapterOpenComplete.On(this, OpenTutorial);
        m_chapterOpenCtrl.UpdateBattlePowerEvent.On(this, DisplayBattlePower);
        m_chapterOpenCtrl.UpdateBattlePowerEvent.On(this, SetBattlePower);
        m_chapterOpenCtrl.UpdateBattlePowerEvent.On(this, () => _controller.ChapterComplete = false);
    }

    void ShowMenusOf(Character hero)
    {
        m_menuActivationCtrl.OnMenuActivationComplete.On(this, UpdateChapterOpen);
        m_menuActivationCtrl.OnUpdateSubQuest.On(this, UpdateSubQuest);
        m_menuActivationCtrl.OnUpdateCanFlying.On(this, isOpen => m_trnfPanelMenuBottom.Find("Default/ButtonMenuFly").Active = isOpen);
        m_menuActivationCtrl.OnUpdatePetRiding.On(this, isOpen => m_trnfPanelMenuBottom.Find("Default/ButtonMenuPetRide").Active = isOpen);
        m_menuActivationCtrl.PopupClearEvent.On(this, ClearPopup);
        m_trnfPanelMenuRightTop.Find("Grid/ButtonMenuSelect").Active = true;
        m_trnfPanelMenuBottom.Find("Grid/ButtonMenuRefinery").Active = true;
        m_trnfPanelMenuBottom.Find("Grid/ButtonMenuUltimateRefinery").Active = hero.IsAdvanced;
        UpdateMenuActivationByQuest(false);
        m_nDailyRequireQuestId = Config.MenuActivationList.Find(MenuActivation.kDailyQuestActivationNo)?.RequiredMainQuestId ?? 0;
        m_nSupressRequireQuestId = Config.MenuActivationList.Find(MenuActivation.kSupressQuestActivationNo)?.RequiredMainQuestId ?? 0;
    }

    void WireButtons()
    {
        m_trnfPanelDead.Find<Toggle>("AutoRevive/Toggle").Changed.On(this, isOn => App.Preferences.Set(PreferenceKeys.AutoReviveId, isOn ? 1 : 0));
        On(m_trnfPanelDead, "Image2/Button", () => GoToTown(true));
        On(m_trnfPopTrainingRes, "Button", OpenTrainingPopup);
        On(m_trnfPanelMinimap, "Image/ButtonTime", OpenPopupTime);
        On(m_trnfPanelMenuRight, "ButtonPotion", OnClickManualPotionButton);
        On(m_trnfPanelCharacterInfo, "ImageCharacter/Button", () => OpenCharacterPopup(0));
        // What it shows follows the potion in use; the player opens it by holding.
        m_trnfPanelMenuRight.Find<Toggle>("ToggleAutoPotion").Enabled = false;
    }

    void On(SceneObject panel, string button, Action action) => panel.Find<Button>(button).Clicked.On(this, action);

    /// <summary>Gives a button a new task in place of what it did.</summary>
    void Rewire(Button button, Action action)
    {
        button.Clicked.Clear();
        button.Clicked.On(this, action);
    }
}

namespace Zererizoz.Client;

// Which of the HUD's buttons are there, and which have something to collect or to do.
public sealed partial class GameUI
{
    internal const int ItemPickTicket = 21001, PetPickTicket = 33001;

    /// <summary>The reply about a mode opens that mode at once.</summary>
    internal bool m_bDirect;

    static void Show(SceneObject panel, string path, bool isShown) => panel.Find(path).Active = isShown;

    static bool IsMenuOpen(string titleKey) => Config.MenuActivationList.Find(static menu => menu.TitleKey, titleKey)?.IsMenuActivated ?? false;

    // --- Buttons ---

    public void SetVisibleServiceRelocationButton(bool bVisible) => Show(m_trnfPanelMenuLeftTop, "Grid/ButtonMenuServiceRelocation", bVisible);

    public void SetVisibleNewServerEventButton(bool bVisible) => Show(m_trnfPanelMenuRightTop, "Grid/ButtonMenuNewServerEvent", bVisible);

    public void UpdateAdvanceQuestButton()
    {
        var hero = Config.SelectedPlayCharacter;
        Show(m_trnfPanelMenuRightTop, "Grid/ButtonMenuAdvanceQuest", !hero.IsAdvanced && hero.TotalLevel >= Config.GameConfig.HeroAdvanceActivationLevel);
    }

    public void UpdateUserLoadingToggleButton() =>
        m_trnfPanelMinimap.Find<Toggle>("Image/LoadingUserToggle").IsOn = App.Preferences.GetInt(PreferenceKeys.NotLoadingUserId) == 0;

    // --- Their marks ---

    public void SetVisibleDungeonEnterable(bool bVisible) => Show(m_trnfPanelMenuLeftTop, "Grid/ButtonMenuDungeon/ContentsNoticeMark", bVisible);

    public void SetVisibleTrainingEnterable(bool bVisible) => Show(m_trnfPanelMenuLeftTop, "Grid/ButtonMenuTraining/ContentsNoticeMark", bVisible);

    public void ActiveRewardNoticeMark(bool isActivate) => Show(m_trnfPanelMenuRightTop, "Grid/ButtonMenuRewards/ContentsNoticeMark", isActivate);

    public void SetVisibleNewServerEventRewardable() =>
        Show(m_trnfPanelMenuRightTop, "Grid/ButtonMenuNewServerEvent/ContentsNoticeMark", Config.NewServerEvent.IsRewardable);

    /// <summary>The monster book can take an essence that the hero has. The first continent has none.</summary>
    public void UpdateIllustButton()
    {
        if (!IsMenuOpen("TITLEOPEN_NAME_0036")) return;
        var hero = Config.SelectedPlayCharacter;
        TurnIllustButton(Config.ContinentList.Skip(1).Any(continent => continent.ContinentId <= hero.OpenedContinentId
            && continent.MonsterBookList.Exists(entry => !entry.IsEnd && hero.GetItemCount(entry.EssenceItemId) > 0)));
    }

    public void TurnIllustButton(bool bVisible) => TurnBottomGridButton(ContentsNotice.Illust, bVisible);

    public void TurnAssignmentButton(bool bVisible) => Show(m_trnfPanelMenuRightTop, "Grid/ButtonMenuAssignment/ContentsNoticeMark", bVisible);

    /// <summary>Something of today is left to do, or of yesterday to be bought back.</summary>
    public void UpdateAssignmentButton()
    {
        const int assignments = 9;
        if (IsMenuActivated(assignments))
            TurnAssignmentButton(Config.TaskEntryList.Any(task => GetAssignmentCount(task) > 0 || (task.IsLastTask && GetPastAssignmentCount(task) > 0)));
    }

    // --- Missions that begin soon ---

    public void InitializeMissionNotice()
    {
        m_missionTimeNoticeCtrl.Find<Text>("Message/Button/Text").Content = Config.Dic["A02_BTN_071"];
        m_missionTimeNoticeCtrl.OnClickNotice.On(this, OpenClickMissionNotice);
        m_missionTimeNoticeCtrl.OnMissionUpdated.On(this, UpdateTrainingNotice);
    }

    public void OpenClickMissionNotice(FlightMissionControl.MissionNoticeType missionType)
    {
        switch (missionType)
        {
            case FlightMissionControl.MissionNoticeType.DararTomb: EnterFlightDungeon(1); break;
            case FlightMissionControl.MissionNoticeType.TradeShip: EnterFlightDungeon(2); break;
            case FlightMissionControl.MissionNoticeType.BossAnnihilation: SendBossAnnihilationInfo(true); break;
            case FlightMissionControl.MissionNoticeType.Arena: SendArenaInfo(true); break;
            case FlightMissionControl.MissionNoticeType.TeamBattleField: SendTeamBattlefieldInfo(true); break;
            case FlightMissionControl.MissionNoticeType.GuildBattleField: SendGuildBattlefieldInfo(true); break;
            case FlightMissionControl.MissionNoticeType.TournamentArenaTrial: SendTournamentArenaInfo(true); break;
        }
    }

    public void SendBossAnnihilationInfo(bool bDirect)
    {
        m_bDirect = bDirect;
        _controller.SendBossAnnihilationInfo();
    }

    public void SendArenaInfo(bool bDirect)
    {
        m_bDirect = bDirect;
        _controller.SendArenaInfo();
    }

    public void SendTeamBattlefieldInfo(bool bDirect)
    {
        m_bDirect = bDirect;
        _controller.SendTeamBattlefieldInfo();
    }

    public void SendGuildBattlefieldInfo(bool bDirect)
    {
        m_bDirect = bDirect;
        _controller.SendGuildBattlefieldInfo();
    }

    public void SendTournamentArenaInfo(bool bDirect)
    {
        m_bDirect = bDirect;
        _controller.SendTournamentArenaInfo();
    }

    // --- After every change of scene ---

    public void GetContinentBossInfo()
    {
        for (int continentId = 1; continentId <= 5; continentId++) SendContinentBossInfo(continentId);
    }

    /// <summary>Marks the shop of wishes as soon as a pick is free, and the pets if it is one of theirs.</summary>
    public IEnumerator<Wait> NoticeFreeGacha()
    {
        if (!IsMenuOpen("TITLEOPEN_NAME_0035")) yield break;
        const string shopMark = "Grid/ButtonMenuSelect/ContentsNoticeMark";
        var hero = Config.SelectedPlayCharacter;
        TurnBottomGridButton(ContentsNotice.Pet, false);
        Show(m_trnfPanelMenuRightTop, shopMark, false);
        if (!IsPetFree() && ItemWait() > 0 && hero.GetItemCount(ItemPickTicket) == 0) yield return Wait.Seconds(Math.Min(ItemWait(), PetWait()));
        TurnBottomGridButton(ContentsNotice.Pet, IsPetFree());
        Show(m_trnfPanelMenuRightTop, shopMark, true);

        int ItemWait() => Config.GameConfig.PickFreeInterval - hero.CurrentFreeItemPickDuration;
        int PetWait() => Config.GameConfig.PickPetFreeInterval - hero.CurrentFreePetPickDuration;
        bool IsPetFree() => PetWait() <= 0 || hero.GetItemCount(PetPickTicket) > 0;
    }

    /// <summary>There is a reward for every ten minutes of play, up to forty.</summary>
    public IEnumerator<Wait> NoticePlayTimeReward()
    {
        const int step = 600, last = 2400;
        NoticeDailyAccessReward();
        while (GetPlayTime() < last)
        {
            yield return Wait.Seconds(step - (int)GetPlayTime() % step);
            NoticeDailyAccessReward();
        }
    }

    // --- Relays ---

    public void SetChangedInventorySlots(PDInventorySlot[] changedInventorySlots) => _controller.UpdateInventorySlots(changedInventorySlots, null, true);

    public void OpenAchieveAllPopup() => OpenAchievePopup(1);
}

/*
 * Switches the marks on the HUD's buttons on and off. Those of the bottom menu go through
 * TurnBottomGridButton, which notes them in _isShowingNotice; CheckContentsNotice reads that array
 * to light the mark on the menu's toggle. The other marks are set directly and don't count there.
 * The update methods work out their answer from Hero and Config when called, so they must be
 * called again after a change, while NoticeFreeGacha waits for the next free pick by itself.
 */
namespace Zererizoz.Client;

/// <summary>The marks on the HUD's buttons: behind this one there is something to collect or to do.</summary>
public sealed partial class MenuMarks : HudBehaviour
{
    /// <summary>
    /// The index is the number of a GameUI.ContentsNotice, so the order must follow that enum and a
    /// new value needs its entry here. An empty name stands for a notice without a button.
    /// </summary>
    public static readonly string[] _noticeButtonName =
        ["ButtonMenuCharacter", "ButtonMenuAchieve", "ButtonMenuIllust", "", "ButtonMenuPets", "ButtonMenuGuild", "ButtonMenuRefinery"];

    [Child("Canvas/PanelMenuBottom")] SceneObject bottomMenu;
    [Child("Canvas/PanelMenuRight/ImageSubMenu")] SceneObject systemSubMenu;
    [Child("Canvas/PanelMenuRight/ImageSubMenu/ButtonMenuPost/ContentsNoticeMark")] SceneObject postMark;
    [Child("Canvas/PanelMenuRight/ButtonSubMenu/ContentsNoticeMark")] SceneObject foldedPostMark;
    [Child("Canvas/PanelMenuRightBottom1")] SceneObject townMenu;
    [Child("Canvas/PanelMenuRightTop")] SceneObject rightTopMenu;
    [Child("Canvas/PanelMenuLeftTop")] SceneObject leftTopMenu;
    [Child("Canvas/PanelMenuBottom/Toggle/Background/ContentsNoticeMark")] SceneObject menuMark;
    [Child("Canvas/PanelMenuRightTop/Grid/ButtonMenuAdvanceQuest/ContentsNoticeMark")] SceneObject advanceQuestMark;

    /// <summary>Which menus have something new to show, and the button that carries each mark.</summary>
    public readonly bool[] _isShowingNotice = new bool[(int)GameUI.ContentsNotice.Count];

    /// <summary>The marks themselves, in the same order. One of them is asked for every few seconds.</summary>
    readonly SceneObject[] marks = new SceneObject[(int)GameUI.ContentsNotice.Count];

    /// <summary>The closed menu shows that something in it has a mark.</summary>
    public IEnumerator<Wait> CheckContentsNotice()
    {
        // Runs until it is stopped. The toggle's mark may therefore lag up to two seconds behind a
        // change.
        while (true)
        {
            menuMark.Active = _isShowingNotice.Contains(true);
            yield return Wait.Seconds(2);
        }
    }

    /// <summary>Marks one of the hero's menus: there is something new.</summary>
    public void TurnBottomGridButton(GameUI.ContentsNotice noticeTarget, bool isVisible)
    {
        int number = (int)noticeTarget;
        // Leaves before anything is noted, so a notice without a button can't light the toggle's
        // mark either.
        if (_noticeButtonName[number] == "") return;
        // Looked up at the first use and then kept.
        if (marks[number] == null) marks[number] = bottomMenu.Need($"Grid/{_noticeButtonName[number]}/Menu/ContentsNoticeMark");
        marks[number].Active = _isShowingNotice[number] = isVisible;
    }

    public void MarkAdvanceQuest()
    {
        // The button itself is shown by HudMenus under the same two conditions of IsAdvanced and
        // level; the finished quest is what adds the mark.
        if (!Hero.IsAdvanced && Hero.CompleteAdvanceQuest && Hero.TotalLevel >= Config.GameConfig.HeroAdvanceActivationLevel) advanceQuestMark.Active = true;
    }

    public void TurnPostButton(bool isVisible)
    {
        // Must be set first, because MarkFoldedPost reads it.
        postMark.Active = isVisible;
        MarkFoldedPost();
    }

    /// <summary>While notices and mail are folded away, the button that brings them back bears the mark of new mail.</summary>
    public void MarkFoldedPost() => foldedPostMark.Active = postMark.Active && !systemSubMenu.Active;

    public void NoticeProductSold(bool isMarked)
    {
        // The same path exists below both menus, so one sale marks two buttons.
        const string Mark = "Grid/ButtonMenuExchange/ContentsNoticeMark";
        Show(townMenu, Mark, isMarked);
        Show(rightTopMenu, Mark, isMarked);
    }

    void MarkDungeons(bool isVisible) => Show(leftTopMenu, "Grid/ButtonMenuDungeon/ContentsNoticeMark", isVisible);

    void MarkTraining(bool isVisible) => Show(leftTopMenu, "Grid/ButtonMenuTraining/ContentsNoticeMark", isVisible);

    public void ActiveRewardNoticeMark(bool isActivate) => Show(rightTopMenu, "Grid/ButtonMenuRewards/ContentsNoticeMark", isActivate);

    public void SetVisibleNewServerEventRewardable() =>
        Show(rightTopMenu, "Grid/ButtonMenuNewServerEvent/ContentsNoticeMark", Config.NewServerEvent.IsRewardable);

    /// <summary>The monster book can take an essence that the hero has. The first continent has none.</summary>
    public void UpdateIllustButton()
    {
        if (!GameUI.IsMenuOpen("TITLEOPEN_NAME_0036")) return;
        // Skipping the first continent relies on the order of ContinentList. After it, one
        // unfinished entry in an opened continent is enough, if the hero has at least one of its
        // essence.
        MarkBook(Config.ContinentList.Skip(1).Any(continent => continent.ContinentId <= Hero.OpenedContinentId
            && continent.MonsterBookList.Exists(entry => !entry.IsEnd && Hero.GetItemCount(entry.EssenceItemId) > 0)));
    }

    void MarkBook(bool isVisible) => TurnBottomGridButton(GameUI.ContentsNotice.Illust, isVisible);

    void MarkTasks(bool isVisible) => Show(rightTopMenu, "Grid/ButtonMenuAssignment/ContentsNoticeMark", isVisible);

    /// <summary>Something of today is left to do, or of yesterday to be bought back.</summary>
    public void UpdateAssignmentButton()
    {
        // While the menu is not activated, the mark stays as it is.
        if (Ui.IsMenuActivated(MenuNo.Assignments))
            MarkTasks(Config.TaskEntryList.Any(task =>
                AssignmentCounts.GetAssignmentCount(task) > 0 || (task.IsLastTask && AssignmentCounts.GetPastAssignmentCount(task) > 0)));
    }

    /// <summary>Game data comes without the events that aren't on.</summary>
    public void UpdateTogglesMark() => Show(rightTopMenu, "Grid/ButtonMenuSpecialEvent/ContentsNoticeMark",
        Config.FirstChargeEvent is { FirstChargeEventAccomplished: true, FirstChargeEventRewardReceived: false }
        || (Config.LevelUpPackageEvent is { IsRunning: true } package
            && package.EntryList.Exists(entry => !entry.IsRewarded && entry.RequiredHeroLevel <= Hero.TotalLevel))
        || (Config.DungeonKingEvent is { } king && IsNowWithin(king.StartTime, king.EndTime)
            && king.DungeonKingEventEntryList.Exists(entry => !entry.IsRewarded && entry.RequiredClearCount <= king.DungeonKingEventClearCount)));

    /// <summary>
    /// A box that is sold out doesn't count, even while its event runs.
    /// </summary>
    public void CheckLimitedPickEventAvailable() => Show(
        rightTopMenu, "Grid/ButtonMenuSelect/LimitedPickEventIcon", Config.LimitedPickEventList.Any(box => box.IsRunning && box.Stock > 0));

    public void RenewFreeGachaNotice()
    {
        // An earlier run may still be waiting. Without the stop, two would wait side by side and
        // both set the marks.
        Stop(NoticeFreeGacha);
        Run(NoticeFreeGacha);
    }

    /// <summary>Marks the shop of wishes as soon as a pick is free, and the pets if it is one of theirs.</summary>
    public IEnumerator<Wait> NoticeFreeGacha()
    {
        if (!GameUI.IsMenuOpen("TITLEOPEN_NAME_0035")) yield break;
        const string shopMark = "Grid/ButtonMenuSelect/ContentsNoticeMark";
        // Both marks go dark before the wait, which may be long, and are decided again after it.
        TurnBottomGridButton(GameUI.ContentsNotice.Pet, false);
        Show(rightTopMenu, shopMark, false);
        // Waits only when nothing is free and there is no ticket for either kind. With 300 seconds
        // left for items and 120 for pets it wakes after 120. Both values are above 0 here, as
        // IsPetFree has ruled out a PetWait of 0 or less.
        if (!IsPetFree() && ItemWait() > 0 && Hero.GetItemCount(Items.GearTicket) == 0) yield return Wait.Seconds(Math.Min(ItemWait(), PetWait()));
        // Asked anew, since the wait may have ended for an item rather than a pet.
        TurnBottomGridButton(GameUI.ContentsNotice.Pet, IsPetFree());
        Show(rightTopMenu, shopMark, true);

        // Interval less time passed: 0 or less means that the pick is free. As a function it gives
        // the current value after the wait too.
        int ItemWait() => Config.GameConfig.PickFreeInterval - Hero.CurrentFreeItemPickDuration;
        int PetWait() => Config.GameConfig.PickPetFreeInterval - Hero.CurrentFreePetPickDuration;
        bool IsPetFree() => PetWait() <= 0 || Hero.GetItemCount(Items.PetTicket) > 0;
    }

    public void UpdateDungeonNotice() => MarkDungeons(OpenDungeons.Story || OpenDungeons.Daily || OpenDungeons.Dock || OpenDungeons.Sky);

    public void UpdateTrainingNotice()
    {
        bool isTrainingFull = Hero.CurrentTrainingTime >= Config.GameConfig.TrainingTimeMaxAmount;
        bool mission = AdmitsNow(Config.DararTomb, Config.TradeShip, Config.BossAnnihilation, Config.Arena);
        bool battlefield = AdmitsNow(Config.TeamBattlefield, Config.GuildBattlefield);
        // Without mine data the comparison with null is false, so there is no mark. The required
        // quest must lie behind the hero; being at it is not enough.
        bool mine = Config.GameConfig.RedevevMineMiningCount >= 1 && Config.RedevevMine?.RequiredMainQuestId < Hero.MainQuestId;
        bool abyss = Hero.CanSweepAbyssTower;
        // Raised whether or not the training window exists, as listeners get these results only
        // from here.
        Ui.OnMissionNoticeUpdated.Raise(mission, mine);
        Ui.OnBattleFieldNoticeUpdated.Raise(battlefield);

        bool honor = (Ui.IsMenuActivated(MenuNo.FieldOfHonor) && GameUI.CheckAcquirableFame(Hero))
            || (Hero.FameTrophies is { CanEnchantForFree: true } trophies && trophies.CheckHonorSymbolcount());
        bool honorReward = Ui.IsMenuActivated(MenuNo.FieldOfHonor) && Hero.CurrentFieldOfHonorRankingRewardRemainTime < 1;
        bool fieldBoss = Config.ContinentList.Find(static land => land.IsSpawned) != null;
        var hub = Ui.TrainingPopup;
        // The window's marks can be set only while there is one; the button on the HUD is marked
        // in either case.
        if (hub != null)
        {
            hub.SetMarkButtonMenu(honor, PopupTrainingControl.HonorPage, 0);
            hub.SetMarkButtonMenu(honorReward, PopupTrainingControl.HonorPage, 3);
            hub.SetMarkButtonMenu(abyss, PopupTrainingControl.TowerPage, -1);
            // The page bears a mark for either reason, while the two calls above tell them apart
            // on its buttons.
            hub.SetMark(honor || honorReward, PopupTrainingControl.HonorPage);
            hub.SetMark(abyss, PopupTrainingControl.TowerPage);
            hub.SetMark(fieldBoss, PopupTrainingControl.BossPage);
            hub.SetMark(battlefield, PopupTrainingControl.BattlefieldPage);
        }
        // One reason is enough. Full training time shows only here, not in the window's marks set
        // above.
        MarkTraining(isTrainingFull || mission || mine || abyss || honor || honorReward || fieldBoss || battlefield);
    }

    static bool AdmitsNow(params ReadOnlySpan<FlightMission> missions)
    {
        // The pattern passes over a null mission, so one missing from Config counts as closed.
        foreach (var mission in missions)
            if (mission is { IsRealEnterAdmitted: true }) return true;
        return false;
    }
}

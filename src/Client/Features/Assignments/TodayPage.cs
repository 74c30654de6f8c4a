/*
 * Lists what the hero can still do today as cards, each with a button that leads there. Fill
 * rebuilds the list from Slots under the chosen filter, and Show draws each slot into a card.
 * Pressing a card closes the assignment window before the destination opens. Cards of tasks with
 * opening hours also run a countdown that switches their button on and off.
 */
namespace Zererizoz.Client;

/// <summary>A card for each task that can still be done today, with the way to it.</summary>
public sealed partial class TodayPage : Behaviour
{
    static readonly Color k_EnterableColor = ColorUtility.Green, k_NotEnterableColor = PriceTag.Short;

    /// <summary>By <see cref="RewardType"/>.</summary>
    static readonly string[] FilterLabels =
    [
        "A25_BTN_016", "A25_BTN_017", "A25_BTN_019", "A25_BTN_018", "A25_BTN_020", "A25_BTN_021", "A25_BTN_031", "A25_BTN_032", "A25_BTN_034", "A25_BTN_037",
        "A25_BTN_035", "A25_BTN_036", "A25_BTN_039",
    ];

    /// <summary>A card of the page: a task, or something else that is worth a look each day.</summary>
    sealed record Slot(string Name, object Picture, Action Go)
    {
        /// <summary>
        /// The video card replaces this label, the others keep it.
        /// </summary>
        public string ButtonKey { get; init; } = "A25_BTN_015";
        public string Hint { get; init; }
        public TaskEntry Task { get; init; }
    }

    /// <summary>
    /// Filled with one card per Slot, in the order in which Slots yields them.
    /// </summary>
    [Child("Panel/Scroll View")] Rows cards;
    [Child("DropMenu")] Button openFilter;
    [Child("DropMenu/Text")] Text filterLabel;
    [Child("Template")] Rows filters;

    /// <summary>
    /// Kept while the page lives, so a refill for a new day still honours the player's choice.
    /// </summary>
    RewardType filter;

    protected override void Wake()
    {
        openFilter.Does(() => filters.Object.Active = !filters.Object.Active);
        // One row for each RewardType. The value is the index into FilterLabels, so a new kind
        // needs a label at its own place, or this reads past the end.
        filters.Show(Enum.GetValues<RewardType>(), (SceneObject row, RewardType kind) => row.Need<Text>("Text").Content = Say(FilterLabels[(int)kind]),
            chosen: kind =>
            {
                (filter, filters.Object.Active) = (kind, false);
                // Writes the new label on the drop-down button as well as listing the cards anew.
                Fill();
            });
        filters.Object.Active = false;
    }

    /// <summary>
    /// Reads the counts afresh at each call and moves the list back to its top.
    /// </summary>
    public void Fill()
    {
        filterLabel.Content = Say(FilterLabels[(int)filter]);
        cards.Show<SceneObject, Slot>(Slots(), Show);
        cards.ScrollToTop();
    }

    IEnumerable<Slot> Slots()
    {
        // Comes first and ignores the filter, unlike the book and essence cards below.
        if (Advertisement.IsOffered(VideoPlace.Assignments))
            yield return new(Say("A25_TXT_056"), "video", Object.GetInParents<PopupAssignmentControl>().OpenFreeExchangePopup) { ButtonKey = "A25_BTN_040", Hint = Say("A25_NAME_004") };
        // Tasks that pay fame name it with the achievement points.
        var wanted = filter == RewardType.FAME ? RewardType.ACHIEVEMENT : filter;
        // A task drops out once its count is 0, whatever the filter. With FAME chosen, wanted is
        // ACHIEVEMENT, so a task is found by that kind among its RewardDiv values. The destination
        // is looked up only when the button is pressed.
        foreach (var task in Config.TaskEntryList.Where(task => SetTodayAssignmentCount(task) > 0 && (wanted == RewardType.ALL || task.Kinds.Contains(wanted))))
            yield return new(task.Name, task.EntryId, () => MoveImmediately(SetTodayAssignmentMoveType(task.EntryId))) { Task = task };
        // The cards below belong to no task and have no reward kinds to match, so they appear only
        // when nothing is filtered out.
        if (filter != RewardType.ALL) yield break;
        if (Ui.IsMenuActivated(MenuNo.BookTasks))
            yield return new(Say("A19_NAME_001"), "book", () => MoveImmediately(Ui.OpenIllustedPopup)) { Hint = Say("A25_TXT_901") };
        if (Ui.IsMenuActivated(MenuNo.EssenceTasks))
            yield return new(Say("A19_NAME_002"), "essence", () => MoveImmediately(Ui.OpenExchangeEssencePopup)) { Hint = Say("A25_TXT_902") };
    }

    static void Show(SceneObject card, Slot slot)
    {
        // The task is null for the video, book and essence cards, so each use of it below needs a
        // fallback.
        var (task, button) = (slot.Task, card.Need<Button>("Button"));
        // Coral Island's amount is worded with its own pair of texts, as it is time and not a
        // number of runs.
        bool isInMinutes = task?.EntryId == AssignmentId.CoralIsland;
        card.Need<Image>("Icon").Sprite = PopupAssignmentControl.Picture(slot.Picture);
        (card.Need<Text>("TextTitle").Content, card.Need<Text>("TextHint").Content) = (slot.Name, slot.Hint ?? "");
        card.Need<Text>("Text0").Content = task == null ? "" : Say(isInMinutes ? "A25_TXT_038" : "A25_TXT_010");
        card.Need<Text>("Text0/Text1").Content = task == null ? "" : Say(isInMinutes ? "A25_TXT_039" : "A25_TXT_011", SetTodayAssignmentCount(task));
        // Shows what the task is known for, not the full pay of a run. Cards without a task get an
        // empty list.
        card.Need<Rows>("List").Show(task?.Advertised ?? [], (ThingCell cell, TaskReward reward) => reward.ShowIn(cell));
        (button.Need<Text>("Text").Content, button.IsInteractable) = (Say(slot.ButtonKey), true);
        button.Does(slot.Go);
        // Must follow the line that enables the button, because the countdown may disable it
        // again. Tasks that aren't an Expedition, and cards without a task, pass null and keep the
        // button enabled.
        ShowTime(card.Need<Countdown>("timeText"), button, PlayMode.OfTask(task?.EntryId ?? 0) as Expedition);
    }

    /// <summary>What opens only at its hours can be gone to only then.</summary>
    static void ShowTime(Countdown time, Button button, FlightMission mission)
    {
        // Comes before the null check, so that a card without hours has no countdown running
        // either.
        time.Stop();
        if (mission == null) return;
        // The formatter also sets the button and the colour, so both follow the mission's hours as
        // the clock text is written.
        time.Format = left =>
        {
            button.IsInteractable = mission.IsEnterAdmitted;
            time.Get<Text>().Color = mission.IsEnterAdmitted ? k_EnterableColor : k_NotEnterableColor;
            return SayClock("A10_TXT_020", left);
        };
        // The floor of 0.5 keeps the time above zero at the change: a remaining time of 0 or -2 is
        // given as 0.5.
        time.Follow(() => Math.Max(mission.RemainingTimeToNext, 0.5)); // one hour's end is the next one's beginning
    }

    /// <summary>Unlike the HUD's mark, the board takes off the challenges that were bought, and shows the guild's battle to all.</summary>
    internal static int SetTodayAssignmentCount(TaskEntry task) => task.EntryId switch
    {
        AssignmentId.FieldOfHonor => Math.Max(AssignmentCounts.GetAssignmentCount(task) - (Config.FOH?.VipPlayCount ?? 0), 0),
        AssignmentId.GuildBattlefield when Hero.Guild == null && Ui.IsMenuActivated(MenuNo.Arena) => Config.GuildBattlefield?.MaxPlayCount ?? 0,
        _ => AssignmentCounts.GetAssignmentCount(task),
    };

    /// <returns>what leads to the task.</returns>
    static Action SetTodayAssignmentMoveType(int entryId) => entryId switch
    {
        AssignmentId.DailyQuests => Ui.GoToDailyQuest,
        AssignmentId.Tomb or AssignmentId.TradeShip or AssignmentId.BossAnnihilation => Ui.GoToSpecificTraining,
        AssignmentId.SuppressionQuests => Ui.GoToSupressQuest,
        AssignmentId.CursedDock => Ui.GotoPartyDungeon,
        AssignmentId.EasyStory or AssignmentId.NormalStory or AssignmentId.HardStory => Ui.GoToStoryDungeon,
        AssignmentId.CoralIsland => Ui.GoToActualTraining,
        AssignmentId.Arena => Ui.GoToArena,
        AssignmentId.SecretChamber => Ui.GotoPartyDungeon,
        AssignmentId.FallenCity => Ui.GotoPartyDungeon,
        AssignmentId.FieldOfHonor => Ui.GoToFieldOfHonor,
        AssignmentId.Mine => Ui.GoToRedevevMine,
        AssignmentId.TeamBattlefield or AssignmentId.GuildBattlefield => () => Ui.OpenTrainingPopup(PopupTrainingControl.BattlefieldPage),
        AssignmentId.Tournament => Ui.GoToTournamentArena,
        _ => Ui.GoToDailyDungeon,
    };

    /// <summary>
    /// Closes the assignment window first, so that the destination doesn't open on top of it.
    /// </summary>
    static void MoveImmediately(Action open)
    {
        Ui.OnCloseAssignmentPopup();
        open();
    }
}

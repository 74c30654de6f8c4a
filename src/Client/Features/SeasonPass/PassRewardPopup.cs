/*
 * Lists the pass's missions by week and offers the next level reward. Open must come first: it
 * keeps the pass, sets up the week tabs and shows the current week. Fill then redraws everything
 * from the pass and the shown week, and is called again by itself after a reply. What a mission's
 * button does is settled in Act, while PassMissionRow only draws the row and its caption.
 */
namespace Zererizoz.Client;

/// <summary>Where the missions of the pass are handed in, week by week, and its level rewards are taken one after the other.</summary>
public sealed partial class PassRewardPopup : Behaviour, IWakesFirst
{
    [Child("PopupBackground/ButtonClose")] Button close;
    [Child("PopupBackground/PanelLevelPoint/ImageLevel/TextLevel")] Text level;
    [Child("PopupBackground/PanelLevelPoint/Slider")] GaugeView points;
    [Child("PopupBackground/PanelWeekList")] SceneObject weekList;
    [Child("PopupBackground/PanelWeekList/ButtonReceivePointAll")] Button handInAll;
    [Child("PopupBackground/PanelWeekList/ButtonReceivePointAll/ContentsNoticeMark")] SceneObject missionsWait;
    [Child("PopupBackground/PanelPassQuestList/Scroll View")] Rows missions;
    [Child("PopupBackground/PanelReceiveReward")] PassLevelView next;
    [Child("PopupBackground/PanelReceiveReward/Text")] Text nextCondition;
    [Child("PopupBackground/PanelReceiveReward/Button")] Button take;
    [Child("PopupBackground/PanelReceiveReward/Button/ContentsNoticeMark")] SceneObject rewardWaits;

    /// <summary>
    /// Set by Open and read by Fill, Act and the button handlers, so none of them may run before
    /// it.
    /// </summary>
    RunningPass pass;
    Toggle[] weeks;

    /// <summary>The week whose missions are listed.</summary>
    int shownWeek;

    protected override void Wake()
    {
        // The toggles are named from 1 but the array counts from 0, hence the index + 1 wherever a
        // tab is turned into a week.
        weeks = [.. Enumerable.Range(1, Limits.PassWeeks).Select(week => weekList.Need<Toggle>($"Toggle{week}"))];
        weeks.OnChosen(this, index => ShowWeek(index + 1));
        close.Does(Close);
        // Reads the pass when pressed, so it follows a later Open though it is wired only once.
        handInAll.Does(() => Requests.SendDeduzPassEventEntryAllComplete(pass.Event.EventId));
    }

    void Close() => Object.Active = false;

    public void Open(RunningPass running)
    {
        pass = running;
        foreach (var (index, tab) in weeks.Index())
        {
            // In week 2 the first two tabs can be chosen and the later ones are locked. Before the
            // first week pass.Week is 0, so all are locked and none is chosen.
            int week = index + 1;
            tab.Need<Text>("Label").Content = Say("A46_BTN_005", week);
            (tab.Need("ImageLock").Active, tab.IsInteractable) = (week > pass.Week, week <= pass.Week);
            // The list is filled once, by ShowWeek after the loop, so the tabs needn't report this
            // change.
            tab.SetSilently(week == pass.Week);
        }
        ShowWeek(pass.Week);
    }

    void ShowWeek(int week)
    {
        // Must be set before Fill, which picks the missions by it. Only a change of week scrolls
        // to the top, so a refresh after a reply keeps the player's place.
        shownWeek = week;
        Fill();
        missions.ScrollToTop();
    }

    public void Fill()
    {
        level.Content = $"{pass.State.Level}";
        pass.ShowPoints(points);
        (handInAll.IsInteractable, missionsWait.Active) = (!pass.IsAtTop, pass.CheckReceivablePointReward());
        ShowNextReward();
        // OrderBy is stable, so missions with the same Place keep the order of the game data.
        missions.Show(pass.Event.DeduzPassEventEntryList.Where(mission => mission.Week == shownWeek).OrderBy(Place),
            (PassMissionRow row, DeduzPassEventEntry mission) => row.Show(pass, mission, () => Act(mission)));
    }

    /// <summary>Once all are taken, the last one stays.</summary>
    void ShowNextReward()
    {
        // A hero who has taken the normal rewards of levels 1 to 5 and then buys the special pass
        // is led back to level 1, since those levels are no longer fully taken.
        var open = pass.Levels.FirstOrDefault(row => !pass.IsFullyTaken(row.Level));
        // The pass must have at least one level row, as [^1] throws on an empty list.
        var row = open ?? pass.Event.DeduzPassEventLevelList[^1];
        next.Show(pass, row, "A46_TXT_014");
        nextCondition.Content = Say("A46_TXT_015", row.Level);
        take.IsInteractable = rewardWaits.Active = open != null && pass.State.Level >= row.Level;
        // Wired anew at each Fill, so that the level asked for is the one shown.
        take.Does(() => Requests.SendDeduzPassLevelRewardReceive(pass.Event.EventId, row.Level));
    }

    /// <summary>
    /// Locked missions come first, then those ready to hand in, then those unfinished or not begun,
    /// and last those handed in.
    /// </summary>
    int Place(DeduzPassEventEntry mission) => pass.IsLocked(mission) ? 0 : pass.IsMet(mission) ? 1 : pass.ProgressOf(mission) is { Received: true } ? 3 : 2;

    void Act(DeduzPassEventEntry mission)
    {
        // Tests in the same order as the caption in PassMissionRow, so the button does what it
        // says. A locked mission only closes the popup, and the special pass is sold on the page.
        if (pass.IsLocked(mission)) Close();
        else if (pass.IsMet(mission)) Requests.SendDeduzPassEventEntryComplete(mission.EventId, mission.EntryId);
        else PopupQuestControl.GoToQuestContent((PopupQuestControl.EnQuestType)mission.Type);
    }
}

public sealed partial class PassMissionRow : Behaviour, IWakesFirst
{
    [Child("ImageTitle/TextTitle")] Text title;
    [Child("ImageTitle/TextPoint")] Text points;
    [Child("Slider")] GaugeView gauge;
    [Child("ButtonAction")] Button action;
    [Child("ButtonAction/Text")] Text caption;
    [Child("ButtonAction/ContentsNoticeMark")] SceneObject waits;
    [Child("ImageCheck")] SceneObject tick;
    [Child("ImageDim")] SceneObject dim;
    [Child("ImageLock")] SceneObject locked;

    public void Show(RunningPass pass, DeduzPassEventEntry mission, Action act)
    {
        var progress = pass.ProgressOf(mission);
        // A locked mission may have its count reached already, so isMet leaves it out here to keep
        // the caption and the mark from promising points.
        bool isLocked = locked.Active = pass.IsLocked(mission), isMet = pass.IsMet(mission) && !isLocked;
        title.Content = isLocked ? Say("A46_TXT_016") : Say(mission.NameKey, mission.TargetCount);
        points.Content = Say("A46_TXT_017", mission.RewardPoint);
        if (isLocked) gauge.Show(0, "");
        else gauge.Show("A46_TXT_018", progress?.ProgressCount ?? 0, mission.TargetCount);
        // A mission handed in shows the tick in place of its button. At the top level the button
        // stays but is disabled.
        tick.Active = dim.Active = progress is { Received: true };
        (action.Object.Active, action.IsInteractable, waits.Active) = (!tick.Active, !pass.IsAtTop, isMet && !pass.IsAtTop);
        caption.Content = Say(isLocked ? "A46_BTN_008" : isMet ? "A46_BTN_011" : "A46_BTN_010");
        action.Does(act);
    }
}

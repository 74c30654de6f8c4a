/*
 * Shows the timed modes on the training page and leads the player into them. EntryCard draws one
 * mode and, when pressed, has it ask for its standing; EnterPopup then shows that standing with
 * the rewards and offers the entry. Both hand their mission to a MissionClock, which draws itself
 * again as the remaining time changes. The texts and pictures come from the mission's Card, so a
 * new mode needs no change here.
 */
namespace Zererizoz.Client;

/// <summary>A timed mode's card: its hours, its countdown and today's plays.</summary>
public sealed partial class EntryCard : Behaviour
{
    [Child("Frame/ImagePrev")] Image picture;
    [Child("ImageTitle/Text")] Text title;
    [Child("ImageBox/TextTitle")] Text counted;
    [Child("ImageBox/TextTime")] MissionClock clock;
    [Child("PlayCount")] Text plays;
    [Child("Schedule/Text0")] Text hours;
    [Child("Schedule/Text1")] Text window;
    [Child("ImagePanel")] SceneObject cover;
    [Child("ImageLock")] SceneObject padlock;
    [Child("ImageLock/Text")] Text requirement;

    FlightMission mission;

    /// <summary>
    /// The count goes back with the new day, so it is redrawn at once. ShowPlays reads the mission
    /// that Show has stored, so Show must come first.
    /// </summary>
    protected override void Wake() => Ui.DayChange.Begun.On(this, ShowPlays);

    public void Show(FlightMission shown)
    {
        // Stored before anything else, because ShowPlays and the button read the field and not the
        // parameter.
        mission = shown;
        var card = mission.Card;
        (Name, title.Content) = (card.Name, Say(card.CardKey));
        // The number is padded to two digits, so 3 becomes btn_mission_03.
        picture.Sprite = PopupTrainingControl.Picture($"btn_mission_{card.Picture:00}");
        ShowPlays();
        hours.Content = StressLastWord(Say(card.ScheduleKey));
        // Window is in seconds and is shown as whole minutes: 330 gives 5.
        window.Content = StressLastWord(Say("A10_TXT_181", card.Window / 60));
        requirement.Content = Say("A10_TXT_115", mission.RequiredMainQuestId);
        // The required quest must be behind the hero: if 50 is required, he is still locked out at
        // 50 and let in at 51.
        cover.Active = padlock.Active = mission.RequiredMainQuestId >= Hero.MainQuestId;
        clock.Follow(mission, counted);
        Get<Button>().IsInteractable = !cover.Active;
        Get<Button>().Does(() => mission.Ask(entersAtOnce: false));
    }

    /// <summary>
    /// A mode whose card has no text for the plays shows none.
    /// </summary>
    void ShowPlays() => plays.Content = mission.Card.PlaysKey is { } key ? Say(key, mission.PlayCount, mission.MostPlays) : "";

    /// <summary>
    /// Colours everything after the last space: in "Open at noon" that is "noon". In a line without
    /// a space LastIndexOf gives -1, so the insertion falls at 0 and the whole line is coloured.
    /// </summary>
    static string StressLastWord(string line) => line.Insert(line.LastIndexOf(' ') + 1, "<color=#FFD466FF>") + "</color>";
}

/// <summary>Counts down to a timed mode's opening in red, and to its closing in green.</summary>
public sealed partial class MissionClock : Behaviour
{
    public static readonly Color k_EnterableColor = ColorUtility.Green, k_NotEnterableColor = ColorUtility.Red, k_MissionFinishedColor = ColorUtility.Yellow;

    FlightMission mission;
    Text caption;
    /// <summary>
    /// The remaining time drawn last. Follow sets it to -1, so that the first draw isn't skipped.
    /// </summary>
    int shown;

    /// <param name="label">is told what the clock counts.</param>
    public void Follow(FlightMission followed, Text label)
    {
        (mission, caption, shown) = (followed, label, -1);
        // Draws at once, so the clock doesn't show its old text until the next frame.
        Frame();
    }

    protected override void Frame()
    {
        // Runs every frame but goes on only when the remaining time has changed. Colour and
        // caption are renewed at the same moment, so a boss's death shows with the next change of
        // the time.
        if (mission == null || shown == mission.RemainingTimeToNext) return;
        var text = Get<Text>();
        text.Content = SayClock("A10_TXT_020", shown = mission.RemainingTimeToNext);
        // The order matters: green wins while heroes are admitted, yellow marks an opening whose
        // boss is already dead, and red is for the rest.
        text.Color = mission.IsEnterAdmitted ? k_EnterableColor
            : mission is BossAnnihilation { isOpened: true, isFinished: true } ? k_MissionFinishedColor : k_NotEnterableColor;
        caption.Content = Say(mission.IsOpen ? mission.Card.OpenClockKey : mission.Card.ClockKey);
    }
}

/// <summary>What the player reads before he enters a timed mode.</summary>
public sealed partial class EnterPopup : ClosableDialog
{
    const string Details = "PopupBackground/Display0/", Records = "PopupBackground/Display1/";

    [Child("PopupBackground/ImageTitle/Text")] Text title;
    [Child(Details + "Frame/ImagePrev")] Image picture;
    [Child(Details + "ImageLimit")] Text label;
    [Child(Details + "ImageLimit/Plate")] SceneObject countPlate;
    [Child(Details + "ImageLimit/Plate/TextValue")] Text count;
    [Child(Details + "TextPower/Plate/TextValue")] Text power;
    [Child(Details + "TextTier/Plate/TextValue")] Text tier;
    [Child(Records + "ImageLine0")] BestTimeLine best;
    [Child(Records + "ImageLine1")] BestTimeLine own;
    [Child(Records + "Scroll View")] Rows rewards;
    [Child("PopupBackground/TextClock")] Text counted;
    [Child("PopupBackground/TextTime")] MissionClock clock;
    [Child("PopupBackground/TextRules")] Text rules;
    [Child("PopupBackground/Button")] Button enter;

    public void Show(FlightMission mission, TimedStanding standing)
    {
        var (card, requiredTier) = (mission.Card, mission.RequiredMountTier);
        (title.Content, picture.Sprite) = (Say(card.TitleKey), PopupTrainingControl.Picture($"img_mission_{card.PopupPicture:00}"));
        (label.Content, countPlate.Active) = (Say(standing.LabelKey), standing.Most != null);
        // A standing without a limit has no Most. Its plate was hidden just above, so this text
        // isn't seen.
        count.Content = Dye.RedOrWhite(standing.IsFull, Say("A10_TXT_043", standing.Count, standing.Most));
        (power.Content, tier.Content) = ($"{card.RecommendPower:n0}", Dye.RedOrWhite(Hero.MountTierId < requiredTier, $"{requiredTier:n0}"));
        // Without a record the name is null, and the interpolated null becomes an empty string and
        // not a 0.
        best.ShowResult(standing.Best?.Name, $"{standing.Best?.Value:n0}");
        own.ShowResult(standing.Own == null ? null : Hero.Name, $"{standing.Own:n0}");
        rewards.Show(card.Rewards);
        clock.Follow(mission, counted);
        // The note that the hero gets nothing takes the place of the rules; a card without rules
        // leaves the text empty.
        rules.Content = mission.PaysNothing ? Dye.Yellow(Say(FlightMission.UnpaidKey)) : card.Rules ?? "";
        // The entry is judged by the standing as it was when the popup was filled, not by a fresh
        // one.
        enter.Does(() => mission.TryToEnter(standing));
    }
}

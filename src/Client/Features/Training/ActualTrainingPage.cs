/*
 * Shows how much training time the hero has today and lets him in, for free while time is left and
 * then for diamonds or a video. ShowTurn sets the captions and decides on the video button,
 * Activate draws the clock, and ShowFreeEntry handles the wait between videos. All of them read
 * Config.ActualTraining, so it has to be up to date before they are called.
 */
namespace Zererizoz.Client;

/// <summary>The way to the training island: the day's time, and further turns for diamonds or for a video.</summary>
public sealed partial class ActualTrainingPage : TrainingPage
{
    /// <summary>
    /// Counts further turns only; turn 0 is the free time.
    /// </summary>
    const int MostTurns = 3;

    [Child("TextTime")] Text label;
    [Child("TextTime/Image/Text")] Text time;
    [Child("Button")] Button enter;
    [Child("Button/Text")] Text enterCaption;
    [Child("Image/Text")] Text description;
    [Child("FreeAddEnterButton")] Button free;
    [Child("FreeAddEnterButton/Text2")] Countdown freeState;

    readonly WindowPart<QuestionDialog> videoOffer = new(PopupTrainingControl.Bundle, "PopupViewAdds");

    static ActualTraining Record => Config.ActualTraining;
    static bool HasTurnsLeft => Record.ActualTrainingTurn < MostTurns;

    /// <summary>Null until the hero has watched a video.</summary>
    static AccountHeroAdvertisement Videos => Advertisement.ProgressOf(VideoPlace.Training);

    protected override void Init()
    {
        description.Content = $"{Say("A10_TXT_160")}\n{Say("A10_TXT_161")}";
        enter.Does(Enter);
        free.Does(OfferVideo);
        freeState.Format = left => SayClock("A39_TXT_005", left);
        // When the wait for the next video runs out, the button is tested again and opens without
        // the page being reopened.
        freeState.Ended.On(this, ShowFreeEntry);
        ShowTurn();
    }

    /// <summary>
    /// Both calls are needed: ShowTurn doesn't touch the clock, and Activate doesn't touch the
    /// captions or the video button.
    /// </summary>
    protected override void BeginDay()
    {
        ShowTurn();
        Activate();
    }

    void ShowTurn()
    {
        bool hasTime = Record.RemainTime != 0;
        enterCaption.Content = Say(hasTime ? "A10_BTN_010" : "A07_TXT_137");
        label.Content = hasTime ? Say("A10_TXT_013") : Say("A10_TXT_183", Record.ActualTrainingTurn, MostTurns);
        // The video is a way to more time, so it is offered only once the time is used up.
        free.Object.Active = !hasTime && Advertisement.IsOffered(VideoPlace.Training);
        ShowFreeEntry();
    }

    /// <summary>Shows the time that is left, or else what the next turn gives.</summary>
    public override void Activate()
    {
        bool isOver = Record.RemainTime <= 0 && !HasTurnsLeft;
        // With no time left and turn 1 taken, this is the length of the next turn, in green. With
        // turn 3 taken it is what remains, 0, in red.
        float seconds = Record.RemainTime > 0 || isOver ? Record.RemainTime : Record.AdditionalAvailableTime;
        string clock = SayClock("A10_TXT_014", seconds);
        time.Content = isOver ? Dye.Red(clock) : Dye.Green(clock);
    }

    void Enter()
    {
        // A turn without an entry in the table ends in the same message as having none left, so
        // Buy can rely on next not being null.
        var next = Record.ActualTrainingAdditionalEnterList.Find(entry => entry.Turn == Record.ActualTrainingTurn + 1);
        if (Record.RemainTime > 0) Window.ActualTrainingEnterEvent.Raise();
        else if (!HasTurnsLeft || next == null) Toast("A10_TXT_016");
        else Ui.Confirm(Say("A10_TXT_185", next.UnOwnDia), Buy);

        void Buy()
        {
            // The diamonds are checked only after the player agrees, so he learns the price even
            // if he can't pay it. Free and paid entries raise the same event.
            if (Hero.Dia >= next.UnOwnDia) Window.ActualTrainingEnterEvent.Raise();
            else Toast("A10_TXT_186");
        }
    }

    // --- A turn for a video ---

    void ShowFreeEntry()
    {
        var videos = Videos;
        // Without a record of videos the comparison with null is false, so the button is open. The
        // branch that follows the countdown therefore has a record to read.
        free.IsInteractable = !(videos?.RemainingTime > Clock.RealNow);
        if (free.IsInteractable)
            freeState.Stop(Say("A10_TXT_204", videos?.RewardCount ?? 0, Config.AdvertisementList.Find(VideoPlace.Training)?.LimitCount));
        else freeState.Follow(() => videos.RemainingTime - Clock.RealNow);
    }

    void OfferVideo()
    {
        if (!HasTurnsLeft) Toast("A10_TXT_016");
        else videoOffer.Show(Window.Dialogs).Ask(Say("A10_BTN_055"), () => Advertisement.Watch(VideoPlace.Training));
    }

    /// <summary>
    /// Called once the reward has been granted. It sets the captions for a hero who has time again,
    /// and Activate redraws the clock from the record, so the new time must be stored before this
    /// call.
    /// </summary>
    public void UpdateViewAdvertisementRewardReceive()
    {
        videoOffer.Hide();
        free.Object.Active = false;
        (enterCaption.Content, label.Content) = (Say("A10_BTN_010"), Say("A10_TXT_183", Record.ActualTrainingTurn, MostTurns));
        Activate();
    }
}

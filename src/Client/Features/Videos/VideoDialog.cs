/*
 * Drives the buttons of a dialog for rewarded videos from the progress stored for the place that a
 * subclass names in Offer. Wake connects the buttons and the events; ShowState picks the button
 * that is due. ShowState runs again by itself when the countdown ends and when a new day begins,
 * but after a server reply someone has to call it.
 */
namespace Zererizoz.Client;

/// <summary>A dialog that rewards watching videos. Of its three buttons it shows the one that is due: watch, wait or receive.</summary>
public abstract partial class VideoDialog : ClosableDialog
{
    [Child("PopupBackground/Buttons/ButtonViewAdd")] Button watch;
    [Child("PopupBackground/Buttons/ButtonReceive")] Button receive;
    [Child("PopupBackground/Buttons/ButtonCoolTime")] SceneObject waiting;
    [Child("PopupBackground/Buttons/ButtonCoolTime/Text2")] Countdown coolTime;
    [Child("PopupBackground/Buttons/ButtonCancel")] Button cancel;

    /// <summary>
    /// Read again at each click and each ShowState, so a subclass may change its answer in between.
    /// </summary>
    protected abstract Advertisement Offer { get; }

    protected override void Wake()
    {
        base.Wake();
        coolTime.Format = left => SayClock("A25_TXT_060", left);
        coolTime.Ended.On(this, ShowState);
        Ui.DayChange.Begun.On(this, ShowState);
        watch.Does(() => Advertisement.Watch(Offer.ContentId));
        receive.Does(() => Requests.SendAdvertisementRewardReceive(Offer.ContentId));
        cancel.Does(Hide);
    }

    public virtual void ShowState()
    {
        // Once the day's rewards are used up, the progress is treated as missing: with a limit of
        // 3 and 3 rewards had, the watch button shows, and GameUI answers a click with a message.
        var progress = Advertisement.ProgressOf(Offer.ContentId) is { } made && made.RewardCount < Offer.LimitCount ? made : null;
        // A reward that is earned comes before waiting: with 2 of 2 watched, receive shows even
        // while the wait runs. Without progress both comparisons are false, which leaves the watch
        // button.
        bool isEarned = progress?.ProgressCount >= Offer.TargetCount, mustWait = !isEarned && progress?.RemainingTime > Clock.RealNow;
        (receive.Object.Active, waiting.Active, watch.Object.Active) = (isEarned, mustWait, !isEarned && !mustWait);
        if (mustWait) coolTime.Follow(() => progress.RemainingTime - Clock.RealNow);
    }
}

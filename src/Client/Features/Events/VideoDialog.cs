/*
 * Drives a dialog that pays for watched videos, using the hero's progress kept in Config. A
 * derived dialog names its advertisement through Offer; ShowState weighs that against the progress
 * and switches the three buttons so that exactly one is shown. Wake wires the buttons, and the end
 * of the countdown calls ShowState again, so the waiting button gives way by itself.
 */
namespace Zererizoz.Client;

/// <summary>A dialog that rewards watching videos. Of its three buttons it shows the one that is due: watch, wait or receive.</summary>
public abstract partial class VideoDialog : Behaviour
{
    [Child("PopupBackground/Buttons/ButtonViewAdd")] Button watch;
    [Child("PopupBackground/Buttons/ButtonReceive")] Button receive;
    [Child("PopupBackground/Buttons/ButtonCoolTime")] SceneObject waiting;
    [Child("PopupBackground/Buttons/ButtonCoolTime/Text2")] Countdown coolTime;
    [Child("PopupBackground/Buttons/ButtonCancel")] Button cancel;
    [Child("PopupBackground/ButtonClose")] Button close;

    protected abstract Advertisement Offer { get; }

    /// <returns>null until the hero has watched a video there.</returns>
    public static AccountHeroAdvertisement ProgressOf(int contentId) => Config.AccountHeroAdvertisementList.Find(state => state.ContentId == contentId);

    public static void Watch(int contentId)
    {
        if (!Config.LacksAdConsent) Ui.SendAdvertisementStart(contentId);
        else Ui.OpenAgreementPopup(GameUI.ToAdvertisements, bIsAccessAuthority: false);
    }

    protected override void Wake()
    {
        coolTime.Format = left => SayClock("A25_TXT_060", left);
        coolTime.Ended.On(this, ShowState);
        watch.Does(() => Watch(Offer.ContentId));
        receive.Does(() => Ui.SendAdvertisementRewardReceive(Offer.ContentId));
        foreach (var button in (Button[])[cancel, close]) button.Does(() => Object.Active = false);
    }

    public virtual void ShowState()
    {
        // Progress whose RewardCount has reached LimitCount is treated as none. Comparisons with
        // null are false, so neither receiving nor waiting applies then, and the watch button is
        // shown.
        var progress = ProgressOf(Offer.ContentId) is { } made && made.RewardCount < Offer.LimitCount ? made : null;
        bool isEarned = progress?.ProgressCount >= Offer.TargetCount, mustWait = !isEarned && progress?.RemainingTime > Clock.RealNow;
        (receive.Object.Active, waiting.Active, watch.Object.Active) = (isEarned, mustWait, !isEarned && !mustWait);
        // RemainingTime is a moment on the scale of RealNow, not a length: at 130 with RealNow at
        // 100, 30 are left.
        if (mustWait) coolTime.Follow(() => progress.RemainingTime - Clock.RealNow);
    }
}

namespace Zererizoz.Client;

/// <summary>A hero who lacks the flight points for a sky dungeon may earn them by watching videos.</summary>
public sealed partial class FlightVideoDialog : Behaviour
{
    public const int ContentId = 4;

    [Child("PopupBackground/ImageBg/Text1")] Text reward;
    [Child("PopupBackground/ImageBg/Text2")] Text limit;
    [Child("PopupBackground/ButtonViewAdd")] Button watch;
    [Child("PopupBackground/ButtonReceive")] Button receive;
    [Child("PopupBackground/ButtonCoolTime")] SceneObject waiting;
    [Child("PopupBackground/ButtonCoolTime/Text2")] Countdown coolTime;
    [Child("PopupBackground/ButtonCancel")] Button cancel;
    [Child("PopupBackground/ButtonClose")] Button close;

    static Advertisement Offer => Config.AdvertisementList.Find(ContentId);

    /// <summary>Null until the hero has watched a video.</summary>
    static AccountHeroAdvertisement Progress => Config.AccountHeroAdvertisementList.Find(state => state.ContentId == ContentId);

    public static bool IsUsedUp => Progress?.RewardCount >= Offer.LimitCount;

    protected override void Wake()
    {
        (reward.Content, limit.Content) = (Say("A10_TXT_206", Offer.AdvertisementRewardList[0].Fp), Say("A25_TXT_057", Offer.LimitCount));
        coolTime.Format = left => Say("A25_TXT_060", $"{left.Hours:00}", $"{left.Minutes:00}", $"{left.Seconds:00}");
        coolTime.Ended.On(this, ShowState);
        watch.Does(() => Watch(ContentId));
        receive.Does(() => GameUI.Inst.SendAdvertisementRewardReceive(ContentId));
        foreach (var button in (Button[])[cancel, close]) button.Does(() => Object.Active = false);
    }

    /// <summary>Shows the one button that is due: watch, wait or receive.</summary>
    public void ShowState()
    {
        var progress = IsUsedUp ? null : Progress;
        bool isEarned = progress?.ProgressCount >= Offer.TargetCount, mustWait = !isEarned && progress?.RemainingTime > Clock.RealNow;
        (receive.Object.Active, waiting.Active, watch.Object.Active) = (isEarned, mustWait, !isEarned && !mustWait);
        if (mustWait) coolTime.Follow(() => progress.RemainingTime - Clock.RealNow);
    }

    public static void Watch(int contentId)
    {
        if (!Config.LacksAdConsent) GameUI.Inst.SendAdvertisementStart(contentId);
        else GameUI.Inst.OpenAgreementPopup(GameUI.ToAdvertisements, bIsAccessAuthority: false);
    }
}

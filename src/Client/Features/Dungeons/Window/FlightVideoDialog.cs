namespace Zererizoz.Client;

/// <summary>A hero who lacks the flight points for a sky dungeon may earn them by watching videos.</summary>
public sealed partial class FlightVideoDialog : VideoDialog
{
    [Child("PopupBackground/ImageBg/Text1")] Text reward;
    [Child("PopupBackground/ImageBg/Text2")] Text limit;

    protected override Advertisement Offer => Config.AdvertisementList.Find(VideoPlace.Dungeons);

    protected override void Wake()
    {
        base.Wake();
        (reward.Content, limit.Content) = (Say("A10_TXT_206", Offer.AdvertisementRewardList[0].Fp), Say("A25_TXT_057", Offer.LimitCount));
    }
}

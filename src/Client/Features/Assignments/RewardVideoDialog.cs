/*
 * Shows the first reward of the assignment video offer and how far the player has come towards it.
 * ShowState redraws it all from the offer and its stored progress, so it can be called again
 * whenever that progress changes.
 */
namespace Zererizoz.Client;

/// <summary>Videos that earn an item, a few times a day.</summary>
public sealed partial class RewardVideoDialog : VideoDialog
{
    [Child("PopupBackground/ImageContent/Item")] ThingCell item;
    [Child("PopupBackground/ImageContent/TextDescription2")] Text terms;
    [Child("PopupBackground/ImageContent/TextExchangeCount")] Text limit;
    [Child("PopupBackground/ImageContent/Slider/Fill")] Image bar;
    [Child("PopupBackground/ImageContent/Slider/Text")] Text watched;

    protected override Advertisement Offer => Config.AdvertisementList.Find(VideoPlace.Assignments);

    public override void ShowState()
    {
        base.ShowState();
        // No progress record counts as 0 watched. The bar divides as float: 2 of 5 fills 0.4,
        // where whole numbers would give 0.
        var (reward, count) = (Offer.AdvertisementRewardList[0], Advertisement.ProgressOf(Offer.ContentId)?.ProgressCount ?? 0);
        item.ShowItem(reward.ItemId, reward.ItemCount, reward.ItemOwned);
        (terms.Content, limit.Content) = ($"{Say("A25_TXT_058", Offer.TargetCount)}\n{Say("A25_TXT_059")}", Say("A25_TXT_057", Offer.LimitCount));
        (bar.FillAmount, watched.Content) = ((float)count / Offer.TargetCount, Say("A41_TXT_005", count, Offer.TargetCount));
    }
}

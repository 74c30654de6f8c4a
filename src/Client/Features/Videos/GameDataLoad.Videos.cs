/*
 * Builds the advertisement places and then hangs each reward row on the place with the same
 * contentId, so the places have to be built first.
 */
namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadAdvertisements()
    {
        config.AdvertisementList = Build(data.advertisements, row => new Advertisement(row));
        Attach(
            data.advertisementRewards, row => row.contentId, config.AdvertisementList,
            (advertisement, row) => advertisement.AdvertisementRewardList.Add(new(row)));
    }
}

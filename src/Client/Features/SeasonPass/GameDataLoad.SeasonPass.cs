/*
 * Turns the season pass rows of the game data into config objects: products and events first, then
 * the levels, missions and special rewards, each hung on the event whose id its row carries.
 */
namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadSeasonPass()
    {
        config.DeduzPassProductList = Build(data.deduzPassProducts, row => new DeduzPassProduct(row));
        config.DeduzPassEventList = Build(data.deduzPassEvents, row => new DeduzPassEvent(row));
        // Needs DeduzPassEventList filled already, since the rows find their parent in it.
        Attach(
            data.deduzPassEventLevels, row => row.eventId, config.DeduzPassEventList,
            (pass, row) => pass.DeduzPassEventLevelList.Add(new(row)));
        Attach(
            data.deduzPassEventEntries, row => row.eventId, config.DeduzPassEventList,
            (pass, row) => pass.DeduzPassEventEntryList.Add(new(row)));
        Attach(
            data.deduzPassEventSpecialRewardItems, row => row.eventId, config.DeduzPassEventList,
            (pass, row) => pass.DeduzPassEventSpecialRewardItemList.Add(new(row.rewardNo, row.itemId, row.itemCount, row.itemOwned)));
    }
}

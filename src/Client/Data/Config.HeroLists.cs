/*
 * Keeps the tables that belong to one hero beside the shared ones in the config store, as plain
 * properties that other code fills. None has a starting value, so each is null until it is first
 * assigned, and nothing here empties them when another hero is chosen.
 */
namespace Zererizoz.Client;

// Lists that describe the selected hero's current play, written when the hero enters.
public partial class ConfigStore
{
    /// <summary>
    /// Assigning swaps the whole table; a reference taken earlier still shows the former one.
    /// </summary>
    public Table<Store> StoreList { get; set; }
    public Table<DailyExchangeProduct> DailyExchangeProductList { get; set; }
    public Table<MagicPowderExchangeProduct> MagicPowderExchangeProductList { get; set; }
    public Table<PickAvailableProduct> PickAvailableProductList { get; set; }
    public Table<PickPointExchangeProduct> PickPointExchangeProductList { get; set; }
    public Table<PickPetAvailableProduct> PickPetAvailableProductList { get; set; }
    public Table<TaskEntry> TaskEntryList { get; set; }
    public Table<DailyActiveEntry> DailyActiveEntryList { get; set; }
    public Table<DailyActiveReward> DailyActiveRewardList { get; set; }
    public Table<HeroLevelReward> HeroLevelRewardList { get; set; }
    public Table<ContinuationLoginRewardItem> ContinuationLoginRewardItemList { get; set; }
    public Table<AccumulateLoginReward> AccumulateLoginRewardList { get; set; }
    public Table<DailyAccessReward> DailyAccessRewardList { get; set; }
    public Table<PetInstance> PetInstanceList { get; set; }
}

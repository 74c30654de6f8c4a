using static Zererizoz.Client.GameDataLoad;

namespace Zererizoz.Client;

// What shops offer to the hero, what there is to do every day, and the rewards to fetch.
partial class HeroInfoLoad
{
    void LoadStores()
    {
        config.StoreList = Build(info.stores, row => new Store(row));
        Attach(info.storeCategories, row => row.storeId, config.StoreList, (store, row) => store.StoreCategoryList.Add(new(row)));
        foreach (var store in config.StoreList)
            store.StoreCategoryList.Sort(static (a, b) => (a.SortNo, a.CategoryId).CompareTo((b.SortNo, b.CategoryId)));
        Attach(
            info.products, row => (row.storeId, row.categoryId),
            config.StoreList.SelectMany(store => store.StoreCategoryList), category => (category.StoreId, category.CategoryId),
            (category, row) => category.ProductList.Add(new(row)));

        config.PickPetAvailableProductList = Build(info.pickPetAvailableProducts, row => new PickPetAvailableProduct(row));
        config.DailyExchangeProductList = Build(info.dailyExchangeProducts, row => new DailyExchangeProduct(row));
        Attach(
            info.dailyExchangeProductTargets, row => row.productId, config.DailyExchangeProductList,
            (product, row) => product.DailyExchangeProductTargetList.Add(new(row)));
        config.MagicPowderExchangeProductList = Build(info.magicPowderExchangeProducts, row => new MagicPowderExchangeProduct(row));
        config.PickAvailableProductList = Build(info.pickAvailableProducts, row => new PickAvailableProduct(row));
        Attach(
            info.pickAvailableProductGears, row => (row.productNo, ThingKind.Gear),
            config.PickAvailableProductList, product => (product.ProductNo, product.Type),
            (product, row) => product.HeroGear = new(row));
        config.PickPointExchangeProductList = Build(info.pickPointExchangeProducts, row => new PickPointExchangeProduct(row));
    }

    void LoadTasks()
    {
        config.TaskEntryList = Build(info.taskEntries, row => new TaskEntry(row));
        AttachKnown(info.taskTraditionRewards, row => row.entryId, config.TaskEntryList, (task, row) => task.TaskTraditionRewardList.Add(new(row)));
        AttachKnown(info.taskMainChapterRewards, row => row.entryId, config.TaskEntryList, (task, row) => task.TaskMainChapterRewardList.Add(new(row)));
        Attach(info.taskRewardItems, row => row.entryId, config.TaskEntryList, (task, row) => task.TaskRewardItemList.Add(new(row)));
    }

    void LoadTaskOpenings() => ForEach(info.accountHeroMenuActivations, row =>
    {
        var opened = ServerDate.Parse(row.openTime);
        foreach (var task in config.TaskEntryList)
            if (task.ActivationNo == row.activationNo) task.OpenDate = opened;
    });

    /// <summary>What another hero has fetched is there again for this one.</summary>
    void LoadVipRewards()
    {
        foreach (var level in config.VIPLevelList) level.SetRewardable(true);
        foreach (var row in info.accountHeroVipLevelRewards) config.VIPLevelList.Find(row.vipLevel)?.SetRewardable(false);
    }

    void LoadRewards()
    {
        Order(ref info.dailyActiveRewards, row => row.activePoint);
        Order(ref info.heroLevelRewards, row => row.heroLevel);
        Order(ref info.accumulateLoginRewards, row => row.loginCount);
        config.DailyActiveEntryList = Build(info.dailyActiveEntries, row => new DailyActiveEntry(row));
        config.DailyActiveRewardList = Build(info.dailyActiveRewards, row => new DailyActiveReward(row));
        Attach(
            info.dailyActiveRewardItems, row => row.rewardNo, config.DailyActiveRewardList,
            (reward, row) => reward.DailyActiveRewardItemList.Add(new(row.rewardNo, row.itemId, row.count)));
        config.HeroLevelRewardList = Build(info.heroLevelRewards, row => new HeroLevelReward(row));
        Attach(
            info.heroLevelRewardItems, row => row.rewardNo, config.HeroLevelRewardList,
            (reward, row) => reward.HeroLevelRewardItemList.Add(new(row.rewardNo, row.itemId, row.count)));
        config.ContinuationLoginRewardItemList = Build(info.continuationLoginRewardItems, row => new ContinuationLoginRewardItem(row));
        config.AccumulateLoginRewardList = Build(info.accumulateLoginRewards, row => new AccumulateLoginReward(row));
        Attach(
            info.accumulateLoginRewardItems, row => row.loginCount, config.AccumulateLoginRewardList,
            (reward, row) => reward.AccumulateLoginRewardItemList.Add(new(row)));
        config.DailyAccessRewardList = Build(info.dailyAccessRewards, row => new DailyAccessReward(row));
    }
}

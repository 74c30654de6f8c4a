namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadTrophyMountOfferAndPassTables()
    {
        LoadTrophies();
        LoadMountBreaths();
        LoadMountEnchants();
        config.NewServerEventRewardEntryList = Build(data.newServerEventRewardEntries, row => new NewServerEventRewardEntry(row));
        LoadSharingEvent();

        config.NpcBuffMaster = new(data.npcBuffMaster);
        config.NpcBuffList = Build(data.npcBuffs, row => new NpcBuff(row));
        Attach(data.npcBuffAttrs, row => row.buffId, config.NpcBuffList, (buff, row) => buff.NpcBuffAttrList.Add(new(row)));
        config.PromotionList = Build(data.promotions, row => new Promotion(row));
        LoadPickEvents();
        config.AdvertisementList = Build(data.advertisements, row => new Advertisement(row));
        Attach(
            data.advertisementRewards, row => row.contentId, config.AdvertisementList,
            (advertisement, row) => advertisement.AdvertisementRewardList.Add(new(row)));
        LoadLimitedPickEvents();
        LoadSeasonPass();
        LoadVipPointEvents();
    }

    void LoadTrophies()
    {
        config.AchieveTrophyList = Build(data.achieveTrophies, row => new Trophy(row.trophyId, row.requiredAchieveId));
        config.AchieveTrophyBuffList = Build(data.achieveTrophyBuffs, row => new TrophyBuff(row.trophyId, row.attrId, row.value));
        FillTrophies(
            config.AchieveTrophyList,
            Array.ConvertAll(data.achieveTrophySwitchs, row => new TrophySwitch(row.trophyId, row.switchId)),
            Array.ConvertAll(data.achieveTrophySwitchEntries, row => new TrophySwitchEntry(
                row.trophyId, row.switchId, row.entryId, row.progressPercentage, row.requiredAchievePoint)),
            Array.ConvertAll(data.achieveTrophySwitchEntryBuffs, row => ((row.trophyId, row.switchId, row.entryId), new BaseBuff(row.attrId, row.value))));

        config.FameTrophyList = Build(data.fameTrophies, row => new Trophy(row.trophyId, row.requiredFameId));
        config.FameTrophyBuffList = Build(data.fameTrophyBuffs, row => new TrophyBuff(row.trophyId, row.attrId, row.value));
        FillTrophies(
            config.FameTrophyList,
            Array.ConvertAll(data.fameTrophySwitchs, row => new TrophySwitch(row.trophyId, row.switchId)),
            Array.ConvertAll(data.fameTrophySwitchEntries, row => new TrophySwitchEntry(
                row.trophyId, row.switchId, row.entryId, row.progressPercentage, row.requiredItemCount)),
            Array.ConvertAll(data.fameTrophySwitchEntryBuffs, row => ((row.trophyId, row.switchId, row.entryId), new BaseBuff(row.attrId, row.value))));
    }

    static void FillTrophies(
        Table<Trophy> trophies, TrophySwitch[] trophySwitches, TrophySwitchEntry[] trophySwitchEntries,
        ((int, int, int) Entry, BaseBuff Buff)[] trophySwitchEntryBuffs)
    {
        Attach(trophySwitches, part => part.TrophyId, trophies, (trophy, part) => trophy.TrophySwitchList.Add(part));
        Attach(
            trophySwitchEntries, entry => (entry.TrophyId, entry.SwitchId), trophySwitches, part => (part.TrophyId, part.SwitchId),
            (part, entry) => part.SwitchEntryList.Add(entry));
        Attach(
            trophySwitchEntryBuffs, row => row.Entry, trophySwitchEntries, entry => (entry.TrophyId, entry.SwitchId, entry.EntryId),
            (entry, row) => entry.SwitchEntryBuffList.Add(row.Buff));
    }

    void LoadMountBreaths()
    {
        config.MountBreathList = Build(data.mountBreaths, row => new MountBreath(row));
        Attach(data.mountBreathTiers, row => row.breathId, config.MountBreathList, (breath, row) => breath.MountBreathTierList.Add(new(row)));
        var tiers = config.MountBreathList.SelectMany(breath => breath.MountBreathTierList);
        Attach(
            data.mountBreathTierLevels, row => (row.breathId, row.tier), tiers, tier => (tier.BreathId, tier.Tier),
            (tier, row) => tier.MountBreathTierLevelList.Add(new(row)));
        Attach(
            data.mountBreathTierLevelAttr, row => (row.breathId, row.tier, row.level),
            tiers.SelectMany(tier => tier.MountBreathTierLevelList), level => (level.BreathId, level.Tier, level.Level),
            (level, row) => level.MountBreathTierLevelAttrList.Add(new(row.attrId, (int)row.value)));

        config.MountBreathEnchantSetList = Build(data.mountBreathEnchantSets, row => new MountBreathEnchantSet(row));
        Attach(
            data.mountBreathEnchantSetBuffs, row => row.mountBreathEnchantSetId, config.MountBreathEnchantSetList,
            (set, row) => set.MountBreathEnchantSetBuffList.Add(new(row.attrId, (int)row.value)));
    }

    void LoadMountEnchants()
    {
        config.MountAdditionalEnchantList = Build(data.mountAddtionalEnchats, row => new MountAdditionalEnchant(row));
        Attach(
            data.mountAddtionalEnchantEntries, row => row.enchantId, config.MountAdditionalEnchantList,
            (enchant, row) => enchant.MountAdditionalEnchantEntryList.Add(new(row)));
        Attach(
            data.mountAdditionalEnchantEntryAttrs, row => (row.enchantId, row.entryId),
            config.MountAdditionalEnchantList.SelectMany(enchant => enchant.MountAdditionalEnchantEntryList),
            entry => (entry.EnchantId, entry.EntryId),
            (entry, row) => entry.MountAdditionalEnchantEntryAttrList.Add(new(row.attrId, (int)row.value)));
    }

    /// <summary>Only one event counts: the first one that runs now, by the device's clock.</summary>
    void LoadSharingEvent()
    {
        var now = Clock.DeviceTime.DateTime;
        var running = Array.Find(data.sharingEvents, row => row.startTime <= now && now <= row.endTime);
        config.SharingEventList = running == null ? [] : [new(running)];
    }

    void LoadPickEvents()
    {
        config.PickEventList = Build(data.pickEvents, row => new PickEvent(row));
        Attach(data.pickEventRankings, row => row.eventId, config.PickEventList, (pick, row) => pick.PickEventRankingList.Add(new(row)));
        Attach(
            data.pickEventRankingRewards, row => (row.eventId, row.ranking),
            config.PickEventList.SelectMany(pick => pick.PickEventRankingList), ranking => (ranking.EventId, ranking.Ranking),
            (ranking, row) => ranking.PickEventRankingRewardList.Add(new(row.rewardNo, row.itemId, row.count, row.owned)));
        Attach(
            data.pickEventPointRewards, row => row.eventId, config.PickEventList,
            (pick, row) => pick.PickEventPointRewardList.Add(new(row)));
    }

    void LoadLimitedPickEvents()
    {
        config.LimitedPickEventList = Build(data.limitedPickEvents, row => new LimitedPickEvent(row));
        Attach(
            data.limitedPickEventEntries, row => row.eventId, config.LimitedPickEventList,
            (pick, row) => pick.LimitedPickEventEntryList.Add(new(row)));
        Attach(
            data.limitedPickEventRewards, row => row.eventId, config.LimitedPickEventList,
            (pick, row) => pick.LimitedPickEventRewardList.Add(new(row)));
    }

    void LoadSeasonPass()
    {
        config.DeduzPassProductList = Build(data.deduzPassProducts, row => new DeduzPassProduct(row));
        config.DeduzPassEventList = Build(data.deduzPassEvents, row => new DeduzPassEvent(row));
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

    void LoadVipPointEvents()
    {
        config.VipPointEventList = Build(data.vipPointEvents, row => new VipPointEvent(row));
        Attach(
            data.vipPointEventEntries, row => row.eventId, config.VipPointEventList,
            (vip, row) => vip.VipPointEventEntryList.Add(new(row)));
        Attach(
            data.vipPointEventEntryRewards, row => (row.eventId, row.entryId),
            config.VipPointEventList.SelectMany(vip => vip.VipPointEventEntryList), entry => (entry.EventId, entry.EntryId),
            (entry, row) => entry.VipPointEventEntryRewardList.Add(new(row)));
    }
}

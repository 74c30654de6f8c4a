namespace Zererizoz.Client;

/// <summary>Something that VIP levels bring: more of it with each level, or from some level on.</summary>
/// <param name="Icon">its number among the pictures of privileges.</param>
sealed record VipPrivilege(string NameKey, int Icon = 0, Func<VIPLevel, string> Value = null, Func<VIPLevel, bool> IsGranted = null)
{
    static readonly VipPrivilege
        Buff = new("A23_TXT_036", 1, level => Say("A23_TXT_055", level.VipLevel)),
        Teleport = new("A23_TXT_037", 7, IsGranted: level => level.TeleportEnabled),
        Quests = new("A23_TXT_039", 5, IsGranted: level => level.DailyQuestCompleteEnabled),
        Enchant = new("A23_TXT_041", 8, level => Say("A23_TXT_056", level.AdditionalEnchantSuccessRate / 100f)),
        Revivals = new("A23_TXT_042", 3, Times(level => level.ResurrectionCount)),
        GoldUses = new("A23_TXT_043", 9, Times(level => level.AdditionalUseGoldCount)),
        Activity = new("A23_TXT_044", 6, level => Say("A23_TXT_057", level.AdditionalActivePoint)),
        Double = new("A23_TXT_046", 4, IsGranted: level => level.Training2xExpEnabled),
        Fourfold = new("A23_TXT_047", 4, IsGranted: level => level.Training4xExpEnabled),
        Tomb = new("A23_TXT_048", 4, Times(level => level.AdditionalTombEnterCount)),
        Ship = new("A23_TXT_049", 4, Times(level => level.AdditionalTradeShipEnterCount)),
        MoreExchanges = new("A23_TXT_060", 10),
        StrongerBuff = new("A23_TXT_063", 1);

    public static readonly VipPrivilege[] Table =
    [
        Buff, Teleport, new("A23_TXT_038", IsGranted: level => level.RemoteWarehouseEnabled),
        new("A23_TXT_069", IsGranted: level => level.RemotePotionShopEnabled),
        Quests, Enchant, Revivals, GoldUses, Activity, new("A23_TXT_045", Value: Times(level => level.FieldOfHonorBuyLimitCount)), Double, Fourfold, Tomb, Ship,
        new("A23_TXT_050", Value: Times(level => level.AdditionalExchangeDiaCount)),
        new("A23_TXT_051", Value: Times(level => level.AdditionalExchangeOwnGoldCount)),
        new("A23_TXT_052", Value: Times(level => level.AdditionalExchangeOwnDiaCount)),
    ];

    /// <summary>Level by level, from the first.</summary>
    static readonly VipPrivilege[][] Highlights =
    [
        [Buff with { Value = null }, Enchant, Revivals], [Teleport, Double, Activity], [Tomb, Ship, Quests], [Enchant, GoldUses, MoreExchanges],
        [Fourfold, Activity, StrongerBuff], [Tomb, Ship, Revivals], [Enchant, StrongerBuff, GoldUses], [Revivals, Activity, StrongerBuff],
        [Tomb, Ship, MoreExchanges], [Enchant, Revivals, Activity], [StrongerBuff, GoldUses, MoreExchanges], [Enchant, GoldUses, Activity],
    ];

    public string Name => Config.Dic[NameKey];

    public static VipPrivilege[] HighlightsOf(int level) => Highlights.ElementAtOrDefault(level - 1) ?? [];

    static Func<VIPLevel, string> Times(Func<VIPLevel, int> count) => level => Say("A23_TXT_058", count(level));
}

namespace Zererizoz.Client;

// The guild's donations, buffs, shop and dungeon. A server may list only what has a count or a level; the rest has none.
public partial class GameUIController
{
    public void SendGuildDonationInfo() => SendGenericCommand(new GuildDonationInfoCommandBody());
    public void SendGuildDonationWaterOfLife(int count) => SendGenericCommand(new GuildDonationWaterOfLifeCommandBody { count = count });
    public void SendGuildDonationUnOwnGold(int count) => SendGenericCommand(new GuildDonationUnOwnGoldCommandBody { count = count });
    public void SendGuildOwnBuffInfo() => SendGenericCommand(new GuildOwnBuffInfoCommandBody());
    public void SendGuildOwnBuffReceive(int buffId, int level) => SendGenericCommand(new GuildOwnBuffReceiveCommandBody { buffId = buffId, level = level });
    public void SendGuildOwnBuffLevelUp(int buffId) => SendGenericCommand(new GuildOwnBuffLevelUpCommandBody { buffId = buffId });
    public void SendGuildDungeonList() => SendGenericCommand(new GuildDungeonListCommandBody());
    public void SendGuildDungeonInfo(int dungeonId) => SendGenericCommand(new GuildDungeonInfoCommandBody { dungeonId = dungeonId });
    public void SendGuildProductList() => SendGenericCommand(new GuildProductListCommandBody());
    public void SendGuildProductBuy(int productId) => SendGenericCommand(new GuildProductBuyCommandBody { productId = productId });

    /// <summary>The dungeon's scene asks for entry by itself.</summary>
    public void SendGuildDungeonEnter(int dungeonId)
    {
        if (Config.GuildDungeonList.Find(dungeonId) is { } dungeon) Ui.GoInto(dungeon.SceneName);
    }

    public void ResponseGuildDungeonList(GuildDungeonListResponseBody body, int returnCode) => Ui.UpdateGuildDungeonList(body, returnCode);

    public void ResponseGuildDungeonInfo(GuildDungeonInfoResponseBody body, int returnCode) =>
        Ui.UpdateGuildDungeonInfo(body, returnCode, Request<GuildDungeonInfoCommandBody>().dungeonId);

    static void SetGuildStock(long gold, int water)
    {
        if (Hero.Guild is { } guild) (guild.Gold, guild.Water) = (gold, water);
    }

    // --- Donations ---

    public void ResponseGuildDonationInfo(GuildDonationInfoResponseBody body)
    {
        foreach (var entry in Config.GuildDonationEntryList)
            entry.DonationCount = Array.FindLast(body.guildDonationCounts, row => row.entryId == entry.EntryId)?.count ?? 0;
        Log.Info($"guildUnOwnGold: {body.guildUnOwnGold} guildWaterOfLife: {body.guildWaterOfLife}");
        if (Hero.Guild is { } guild) (guild.Level, guild.MasterName, guild.MemberCount) = (body.level, body.masterName, body.memberCount);
        SetGuildStock(body.guildUnOwnGold, body.guildWaterOfLife);
        Ui.UpdateGuildDonationInfo();
    }

    public void ResponseGuildDonationWaterOfLife(GuildDonationWaterOfLifeResponseBody body)
    {
        UpdateInventorySlots(body.changedInventorySlots, null, true);
        Hero.Guild?.Water = body.guildWaterOfLife;
        CountDonations(GuildDonation.Water, body.dailyGuildDonationCount, body.guildPoint);
        Ui.UpdateGuildDonationWaterOfLife();
    }

    public void ResponseGuildDonationUnOwnGold(GuildDonationUnOwnGoldResponseBody body)
    {
        Hero.Gold = body.UnOwnGold;
        Hero.Guild?.Gold = body.guildUnOwnGold;
        CountDonations(GuildDonation.Gold, body.dailyGuildDonationCount, body.guildPoint);
        Ui.UpdateGuildDonationUnOwnGold();
    }

    void CountDonations(int entryId, int today, int points)
    {
        if (Hero.Guild is not { } guild || Config.GuildDonationEntryList.Find(entryId) is not { } entry) return;
        // A count below the one that is known belongs to a new day.
        int count = today < entry.DonationCount ? today : today - entry.DonationCount;
        Toast("A27_TXT_217", count, points - guild.KnownPoints ?? count * entry.GuildPoint);
        (entry.DonationCount, guild.GuildPoint) = (today, points);
    }

    public void GuildDonationFail(int returnCode)
    {
        if (returnCode == 101) GuildException();
        else ToastFrom101(returnCode, null, "A22_TXT_039");
    }

    // --- Buffs ---

    public void ResponseGuildOwnBuffInfo(GuildOwnBuffInfoResponseBody body)
    {
        SetGuildStock(body.guildUnOwnGold, body.guildWaterOfLife);
        foreach (var buff in Config.GuildBuffList) buff.Level = Array.FindLast(body.guildOwnBuffs, row => row.buffId == buff.BuffId)?.level ?? 0;
        Ui.UpdateGuildOwnBuffInfo();
    }

    public void ResponseGuildOwnBuffReceive(GuildOwnBuffReceiveResponseBody body)
    {
        int buffId = Request<GuildOwnBuffReceiveCommandBody>().buffId;
        Hero.Guild?.Pay(Config.GuildBuffList.Find(buffId)?.ConsumeGuildPoint ?? 0);
        Hero.SetGuildBuff(buffId, body.level, body.remainingTime);
        Ui.UpdateGuildOwnBuffReceive();
    }

    public void GuildOwnBuffReceiveFail(int _)
    {
        if (LacksPoints(Config.GuildBuffList.Find(Request<GuildOwnBuffReceiveCommandBody>().buffId)?.ConsumeGuildPoint)) Toast("A27_TXT_154");
    }

    /// <summary>The server has refused what the game has let pass: the points weren't known, or what was bought just before has taken them.</summary>
    static bool LacksPoints(int? price) => Hero.Guild?.GuildPoint < price;

    public void ResponseGuildOwnBuffLevelUp(GuildOwnBuffLevelUpResponseBody body)
    {
        SetGuildStock(body.guildUnOwnGold, body.guildWaterOfLife);
        Config.GuildBuffList.Find(Request<GuildOwnBuffLevelUpCommandBody>().buffId)?.Level = body.level;
        Ui.UpdateGuildOwnBuffLevelUp();
    }

    // --- The shop ---

    public void ResponseGuildProductList(GuildProductListResponseBody body)
    {
        Hero.Guild?.Level = body.level;
        SetGuildStock(body.guildUnOwnGold, body.guildWaterOfLife);
        foreach (var product in Config.GuildProductList)
            product.BuyCount = Array.FindLast(body.guildProductCounts, row => row.productId == product.ProductId)?.count ?? 0;
        Ui.UpdateGuildProductList();
    }

    public void ResponseGuildProductBuy(GuildProductBuyResponseBody body)
    {
        int productId = Request<GuildProductBuyCommandBody>().productId;
        UpdateInventorySlots(body.changedInventorySlots, null, true);
        Hero.Guild?.GuildPoint = body.guildPoint;
        Config.GuildProductList.Find(productId)?.BuyCount = body.dailyBuyProductCount;
        Ui.UpdateGuildProductBuy(productId);
    }

    public void GuildProductBuyFail(int returnCode)
    {
        var asked = Config.ListSendedCommands.Answered as GuildProductBuyCommandBody;
        bool lacksPoints = LacksPoints(Config.GuildProductList.Find(asked?.productId ?? 0)?.GuildPoint);
        ToastFrom101(returnCode, lacksPoints ? "A27_TXT_164" : "A22_TXT_039", "A24_TXT_028");
    }
}

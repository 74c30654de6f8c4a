using static Zererizoz.Protocol.ClientCommandName;

namespace Zererizoz.Client;

/// <summary>Water of life and gold for the guild, and points for the hero.</summary>
public sealed partial class GuildDonationDisplay : GuildDisplay
{
    /// <summary>The donations that are chosen, by their kinds.</summary>
    readonly Dictionary<GuildDonationEntry, int> counts = [];

    static bool IsWater(GuildDonationEntry entry) => entry.EntryId == GuildDonation.Water;
    static long StockOf(GuildDonationEntry entry) => IsWater(entry) ? Hero.GetInventoryItemCount(Items.WaterOfLife) : Hero.Gold;

    static IEnumerable<GuildDonationEntry> Entries =>
        Config.GuildDonationEntryList.Where(entry => entry.EntryId is GuildDonation.Water or GuildDonation.Gold);

    SceneObject PanelOf(GuildDonationEntry entry) => Need(IsWater(entry) ? "Section1/ImageWaterDonationBg" : "Section1/ImageGoldDonationBg");

    protected override void Wake()
    {
        foreach (var entry in Entries)
        {
            var panel = PanelOf(entry);
            Write(panel, ("TextDesc0", Say("A27_TXT_118", entry.Amount)), ("TextDesc1", Say("A27_TXT_119", entry.GuildPoint)));
            panel.Need<Button>("ButtonDonation").Does(() => Donate(entry));
            panel.Need<Button>("ButtonQuantity").Does(() => PopupGuildControl.OpenCalculatorPopup(this, value => SetDonationCount(entry, value)));
            panel.Need<Button>("ButtonQuantity/ButtonMinus").Does(() => ShowCount(entry, Math.Max(counts[entry] - 1, 0)));
            panel.Need<Button>("ButtonQuantity/ButtonPlus").Does(() => ShowCount(entry, counts[entry] + (counts[entry] < MostOf(entry) ? 1 : 0)));
        }
        UpdateGuildDonationDisplay();
        Ui.DayChange.Begun.On(this, Enter);
    }

    public override void Enter()
    {
        foreach (var entry in Entries) ShowCount(entry, 0);
        Hub.GuildDonationInfoEvent.Raise();
    }

    public override void Refresh() => Hub.GuildDonationInfoEvent.Raise();

    /// <summary>After a donation nothing is chosen any more, unless the player has gone on to choose.</summary>
    public void Conclude()
    {
        if (!GameUI.HasTurnedAway)
            foreach (var entry in Entries) ShowCount(entry, 0);
        UpdateGuildDonationDisplay();
    }

    public void UpdateGuildDonationDisplay()
    {
        var guild = Hero.Guild;
        Write(Need("Section0"), ("ImageGuildNameBg/Text", Say("A27_TXT_109", guild.Level, guild.Name)), ("ImageInfoBg/TextMaster/TextValue", guild.MasterName),
            ("ImageInfoBg/TextMemberCount/TextValue", Say("A27_TXT_112", guild.MemberCount, Config.GameConfig.GuildMemberMaxCount)),
            ("ImageInfoBg/TextPoint/TextValue", $"{guild.GuildPoint:n0}"));
        foreach (var entry in Entries)
            Write(PanelOf(entry), ("TextPossession", Say("A27_TXT_115", StockOf(entry).ToString(IsWater(entry) ? "0" : "#,###,##0"))),
                ("TextDonation", Say("A27_TXT_116", entry.DonationCount, entry.DailyLimit)));
        ShowStock(guild);
    }

    static int MostOf(GuildDonationEntry entry) => entry.Amount == 0 ? 0 : (int)Math.Clamp(StockOf(entry) / entry.Amount, 0, Math.Max(entry.RealLimit, 0));

    void SetDonationCount(GuildDonationEntry entry, int count) => ShowCount(entry, Math.Min(count, MostOf(entry)));

    void ShowCount(GuildDonationEntry entry, int count) => Write(PanelOf(entry), ("ButtonQuantity/TextValue", $"{counts[entry] = count:n0}"));

    /// <summary>What is on its way isn't chosen any more. The next donation goes by the limit and the stock that the answer leaves.</summary>
    void Donate(GuildDonationEntry entry)
    {
        if (GameUI.MustWaitFor(IsWater(entry) ? kCommand_GuildDonationWaterOfLife : kCommand_GuildDonationUnOwnGold)) return;
        int count = counts[entry];
        string refusal = count < 1 ? "A27_TXT_218"
            : count > entry.RealLimit ? "A27_TXT_124"
            : StockOf(entry) >= (long)count * entry.Amount ? null
            : IsWater(entry) ? "A27_TXT_122" : "A27_TXT_123";
        Hub.Unless(refusal, () =>
        {
            (IsWater(entry) ? Hub.GuildDonationWaterOfLifeEvent : Hub.GuildDonationUnOwnGoldEvent).Raise(count);
            ShowCount(entry, 0);
        });
    }
}

/// <summary>The guild's buffs: any member takes one for points, and the master raises them from the guild's stock.</summary>
public sealed partial class GuildBuffDisplay : GuildDisplay
{
    [Child("Section0")] SceneObject details;
    [Child("Section0/ImageInfoBg")] SceneObject nextLevel;
    [Child("Section1")] GuildCardList cards;

    /// <summary>Null until the server has told the levels.</summary>
    GuildBuff selectedBuff;

    static Sprite IconOf(GuildBuff buff) => GetGuildSprite($"ico_guildbuff_{buff.BuffId:D2}");

    protected override void Wake()
    {
        On("Section0/ButtonUpgrade", LevelUpGuildBuff);
        Hub.GuildOwnBuffInfoEvent.Raise();
    }

    /// <summary>A donation on the tab beside it changes what it shows.</summary>
    public override void Enter() => UpdateGuildBuffDisplay();

    public void CreateGuildBuffList()
    {
        cards.Show(Config.GuildBuffList, buff => buff.BuffId, FillBuff, SelectGuildBuff);
        if (Config.GuildBuffList.FirstOrDefault() is not { } first) return;
        cards.Select(cards[first.BuffId]);
        SelectGuildBuff(first);
    }

    void FillBuff(SceneObject card, GuildBuff buff)
    {
        Write(card, ("ImageNameBg/TextName", buff.Name), ("TextCost", Say("A27_TXT_153", buff.ConsumeGuildPoint)));
        card.Need<Image>("ImageBuff").Sprite = IconOf(buff);
        card.Need<Button>("ButtonReceive").Does(() => ReceiveGuildBuff(buff));
    }

    void SelectGuildBuff(GuildBuff buff)
    {
        selectedBuff = buff;
        UpdateGuildBuffDisplay();
    }

    public void UpdateGuildBuffDisplay()
    {
        ShowStock(Hero.Guild);
        if (selectedBuff is not { } buff) return;
        var (now, next) = (buff.GuildBuffLevel, buff.GetLevel(buff.Level + 1));
        (details.Active, details.Need<Image>("Buff/ImageBuff").Sprite) = (true, IconOf(buff));
        Write(details, ("ImageBanner/Text", Say("A27_TXT_125", buff.Level, buff.Name)), ("Buff/TextEffect/TextValue", now?.Description),
            ("Buff/TextTime/TextValue", Say("A27_TXT_136", now?.Duration / 60 ?? 0)));
        nextLevel.Need("TextMaxLevel").Active = next == null;
        foreach (string line in (string[])["TextEffect", "TextTime", "TextTerms"]) nextLevel.Need(line).Active = next != null;
        Write(nextLevel, ("ImageGoldBg/TextValue", Dye.ShortIf(Hero.Guild.Gold < next?.RequiredUnOwnGold, $"{next?.RequiredUnOwnGold:n0}")),
            ("ImageWaterBg/TextValue", Dye.ShortIf(Hero.Guild.Water < next?.RequiredWaterOfLife, $"{next?.RequiredWaterOfLife:n0}")));
        if (next == null) return;
        Write(nextLevel, ("TextEffect/TextValue", next.Description), ("TextTime/TextValue", Say("A27_TXT_143", next.Duration / 60)),
            ("TextTerms/TextValue", buff.IsGuildLevel ? Say("A27_TXT_146", buff.Level) : Say("A27_TXT_145", next.Level)));
    }

    void ReceiveGuildBuff(GuildBuff buff) =>
        Hub.Unless(Hero.Guild.Affords(buff.ConsumeGuildPoint) ? null : "A27_TXT_154", () => Hub.GuildOwnBuffReceiveEvent.Raise(buff.BuffId, buff.Level));

    void LevelUpGuildBuff()
    {
        var (guild, buff, all) = (Hero.Guild, selectedBuff, Config.GuildBuffList);
        bool isDue = buff.IsGuildLevel ? all.All(other => other.Level == buff.Level) : buff.Level < all.FirstOrDefault(other => other.IsGuildLevel)?.Level;
        string refusal = guild.GuildMemberGrade != GuildGrade.Master ? "A27_TXT_155"
            : buff.GetLevel(buff.Level + 1) is not { } next ? "A27_TXT_157"
            : !isDue ? "A27_TXT_158"
            : guild.Gold < next.RequiredUnOwnGold || guild.Water < next.RequiredWaterOfLife ? "A27_TXT_156"
            : null;
        Hub.Unless(refusal, () => Hub.GuildOwnBuffLevelUpEvent.Raise(buff.BuffId));
    }
}

/// <summary>What guild points buy.</summary>
public sealed partial class GuildShopDisplay : GuildTableDisplay
{
    protected override void Wake()
    {
        UpdateGuildShopDisplay();
        Ui.DayChange.Begun.On(this, Enter);
    }

    public override void Enter() => Hub.GuildProductListEvent.Raise();

    void UpdateGuildShopDisplay()
    {
        Write(Object, ("TextGuild", Say("A27_TXT_159", Hero.Guild.Level, Hero.Guild.Name)));
        ShowStock(Hero.Guild);
    }

    public void CreateGuildProductList()
    {
        UpdateGuildShopDisplay();
        cards.Show(Config.GuildProductList, product => product.ProductId, FillProduct);
    }

    public void UpdateGuildProduct(int productId)
    {
        UpdateGuildShopDisplay();
        if (cards[productId] != null) FillProduct(cards[productId], Config.GuildProductList.Find(productId));
    }

    void FillProduct(SceneObject card, GuildProduct product)
    {
        card.Need<ThingCell>("Cell").ShowItem(product.ItemId, product.Count);
        Write(card, ("TextName", Config.ItemList.Find(product.ItemId)?.Name), ("TextPrice", Say("A27_TXT_161", product.GuildPoint)),
            ("TextLevel", Say("A27_TXT_162", product.RequiredGuildLevel)), ("TextCount", Say("A27_TXT_163", product.BuyCount, product.DailyChangeLimit)));
        card.Need("ImageLock").Active = Hero.Guild.Level < product.RequiredGuildLevel;
        card.Need<Button>("ButtonExchange").Does(() => BuyGuildProduct(product));
    }

    void BuyGuildProduct(GuildProduct product)
    {
        string refusal = !Hero.Guild.Affords(product.GuildPoint) ? "A27_TXT_164"
            : Hero.Guild.Level < product.RequiredGuildLevel ? "A27_TXT_166"
            : product.BuyCount >= product.DailyChangeLimit ? "A27_TXT_165"
            : null;
        Hub.Unless(refusal, () => Hub.GuildProductBuyEvent.Raise(product.ProductId));
    }
}

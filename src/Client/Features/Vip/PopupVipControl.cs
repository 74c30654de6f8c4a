/*
 * Shows the VIP window, whose four tabs are the gifts, the table of privileges, the services from
 * afar and the buffs. PopupVipControl creates the pages and has three of them filled when they are
 * shown; the gift and buff pages share the gauge at their head. Data comes from
 * Config.VIPLevelList and the hero's own level and points. A claim goes from the gift page to the
 * server, and its reply comes back through UpdateAcquireVipReward, which redraws the current page.
 */
namespace Zererizoz.Client;

/// <summary>The VIP levels: their gifts, a table of their privileges, the warehouse and the shop from afar, and their buffs.</summary>
public sealed partial class PopupVipControl : Behaviour
{
    const string Bundle = "gui_vip";

    [Child("PopupBackground/Toggles")] Tabs tabs;

    protected override void Wake()
    {
        // DisplayPrivilege opens tab 0, so the gift page has to keep that place. The service page
        // has no fill step, as it consists of fixed buttons.
        tabs.Page<VipGiftPage>(0, Bundle, "Display0", shown: page => page.Fill());
        tabs.Page<VipTablePage>(1, Bundle, "Display1", shown: page => page.Fill());
        tabs.Page<VipServicePage>(2, Bundle, "Display2");
        tabs.Page<VipBuffPage>(3, Bundle, "Display3", shown: page => page.Fill());
    }

    public void DisplayPrivilege() => tabs.Show(0);

    public void UpdateAcquireVipReward(VIPLevel level)
    {
        // Showing the current tab again makes its page fill itself anew, so a gift just claimed
        // loses its button.
        tabs.Show(tabs.Current);
        foreach (var reward in level.VipLevelRewardList)
        {
            // GiftKind.Other is a pet here. A reward of another kind, or one whose item or pet
            // isn't found, has no name and is passed over without a message.
            string name = reward.Type switch { GiftKind.Item => Config.ItemList.Find(reward.ItemId)?.Name, GiftKind.Other => Config.PetList.Find(reward.PetId)?.Name, _ => null };
            if (name != null) Ui.Tell("A21_TXT_030", name, reward.Count);
        }
    }

    /// <summary>The head of a page, whose button leads to the diamonds.</summary>
    /// <param name="points">what it tells of the next level.</param>
    internal static void ShowGauge(VipGauge gauge, Func<VIPLevel, int> points)
    {
        // The caller decides what is told of the next level. If it needs 500 points and the hero
        // has 350, the gift page passes the 150 still missing and the buff page the full 500.
        gauge.Show("A23_TXT_001", "A23_TXT_002", next => $"{Say("A23_TXT_003", points(next))} {Say("A23_TXT_004", next.VipLevel)}");
        gauge.Button.Does(() =>
        {
            Ui.OpenLuxuryMarketPopup(PopupLuxuryShopControl.Charge);
            Ui.CloseVipPopup();
        });
    }
}

/// <summary>The hero's VIP level, and how far his points are from the next.</summary>
public sealed partial class VipGauge : Behaviour, IWakesFirst
{
    [Child("Button")] public Button Button;
    [Child("TextLevel")] Text level;
    [Child("TextExplain")] Text explanation;
    [Child("ImageGaugeBg/Fill")] Image fill;
    [Child("ImageGaugeBg/Text")] Text points;

    /// <summary>
    /// With 350 points and a next level at 500, the bar is filled to 0.7. At the highest level, or
    /// when the next level has no row, it shows a full bar and no numbers.
    /// </summary>
    public void Show(string levelKey, string pointsKey, Func<VIPLevel, string> explain)
    {
        level.Content = Say(levelKey, Hero.VIPLevel);
        (explanation.Content, points.Content, fill.FillAmount) = !Hero.IsVIPMaxLevel && Config.VIPLevelList.Find(Hero.VIPLevel + 1) is { } next
            ? (explain(next), Say(pointsKey, Hero.VIPPoint, next.RequiredTotalVipPoint), (float)Hero.VIPPoint / next.RequiredTotalVipPoint)
            : (Say("A23_TXT_059"), "", 1);
    }

    /// <summary>Measures the way by the diamonds that were paid for, and ends at level 10.</summary>
    public void ShowPurchases()
    {
        // From this level on, the hero's own level is measured instead of the next, and the text
        // says that the end is reached.
        const int highest = 10;
        bool isThere = Hero.VIPLevel >= highest;
        // With 250 diamonds paid for and 1000 needed, the bar stands at 0.25. A level without a
        // row gives 0, which is shown as a full bar so that nothing is divided by zero.
        int needed = Config.VIPLevelList.Find(isThere ? Hero.VIPLevel : Hero.VIPLevel + 1)?.RequiredTotalVipPoint ?? 0;
        level.Content = Say("A21_TXT_010", Hero.VIPLevel);
        explanation.Content = isThere ? Say("A23_TXT_059") : Say("A21_TXT_011", needed, Hero.VIPLevel + 1);
        (points.Content, fill.FillAmount) = (Say("A08_TXT_001", Hero.TotalPurchasedDia, needed), needed > 0 ? (float)Hero.TotalPurchasedDia / needed : 1);
    }
}

/// <summary>A level's gift, and three of its privileges.</summary>
public sealed partial class VipGiftPage : Behaviour
{
    /// <summary>
    /// Gifts are padded with empty cells up to this number.
    /// </summary>
    const int LeastRewardCells = 3;

    [Child("ImageTop")] VipGauge gauge;
    [Child("ImageBottomLeft/Scroll View")] Rows levels;
    [Child("ImageBottomRight/TextLevel")] Text chosenLevel;
    [Child("ImageBottomRight/ImageItems")] Rows gifts;
    [Child("ImageBottomRight/ImageVipPrivilege")] Rows highlights;
    [Child("ImageBottomRight/ButtonGetItem")] Button claim;
    [Child("ImageBottomRight/ButtonGetItem/Icon")] SceneObject padlock;
    [Child("ImageBottomRight/ImageComplete")] SceneObject claimed;

    public void Fill()
    {
        PopupVipControl.ShowGauge(gauge, next => next.RequiredTotalVipPoint - Hero.VIPPoint);
        levels.Show(Config.VIPLevelList, (SceneObject row, VIPLevel level) =>
        {
            row.Need<Text>("Label").Content = Say("A23_BTN_005", level.VipLevel);
            // The mark needs both conditions: a gift still to be had and a level the hero has
            // reached, so gifts of higher levels don't call for attention.
            row.Need("NoticeMark").Active = level.Rewardable && level.VipLevel <= Hero.VIPLevel;
        }, chosen: ShowLevel);
        // Without a choice yet the index is below zero and becomes the first row; otherwise the
        // chosen level is kept, so a refresh after a claim stays on it.
        levels.Choose(Math.Max(levels.ChosenIndex, 0));
    }

    void ShowLevel(VIPLevel level)
    {
        chosenLevel.Content = Say("A23_TXT_001", level.VipLevel);
        int rewards = Math.Max(level.VipLevelRewardList.Count, LeastRewardCells);
        // The two last cells are for the currencies. With one reward there are five places: 0 is
        // the gift, 1 and 2 are empty, 3 is star essence and 4 is magic powder. With four rewards
        // the currencies move to places 4 and 5.
        gifts.Show(Enumerable.Range(0, rewards + 2), (ThingCell cell, int place) =>
        {
            if (place == rewards) cell.ShowMoney(Money.StarEssence, level.RewardStarEssence);
            else if (place > rewards) cell.ShowMoney(Money.MagicPowder, level.RewardMagicPowder);
            else if (level.VipLevelRewardList.ElementAtOrDefault(place) is not { } reward) cell.ShowEmpty();
            else if (reward.Type == GiftKind.Item) cell.ShowItem(reward.ItemId, reward.Count, isBound: true, CardOptions.OfPrize);
            else cell.ShowPet(reward.PetId, PetSheet.Of(reward.PetId, Config.PetInstanceList.Find(reward.PetInstanceId)), reward.Count, isBound: true);
        });
        highlights.Show(VipPrivilege.HighlightsOf(level.VipLevel), (SceneObject row, VipPrivilege privilege) =>
        {
            // The icon number is padded to two digits, so icon 7 loads ico_vipbuff_07.
            row.Need<Image>("Image").Sprite = Config.LoadBundleAsset<Sprite>("gui_vip", $"ico_vipbuff_{privilege.Icon:00}");
            (row.Need<Text>("Text").Content, row.Need<Text>("TextValue").Content) = (privilege.Name, privilege.Value?.Invoke(level) ?? "");
        });
        (claim.Object.Active, claimed.Active) = (level.Rewardable, !level.Rewardable);
        (claim.IsInteractable, padlock.Active) = (Hero.VIPLevel >= level.VipLevel, Hero.VIPLevel < level.VipLevel);
        // One button serves all levels, so its action is set again for the level just chosen.
        claim.Does(() => ClaimGifts(level));
    }

    static void ClaimGifts(VIPLevel level)
    {
        // Items in extra slots don't use up the normal ones: with 100 slots and 95 entries, 2 of
        // them extra, 93 are taken and 7 are free.
        int free = Hero.InventorySlotCount - Hero.InventoryList.Count(slot => !slot.IsExtraSlot);
        // Each reward is counted as one slot, whatever its kind or count; pets then also have to
        // pass HasRoomFor before the claim is sent.
        if (free < level.VipLevelRewardList.Count) Ui.Tell("A24_TXT_028");
        else if (Ui.HasRoomFor(new() { Pets = level.VipLevelRewardList.Count(reward => reward.Type != GiftKind.Item) })) Requests.SendAcquireVipLevelReward(level.VipLevel);
    }
}

/// <summary>A row for each privilege, and a column for each level.</summary>
public sealed partial class VipTablePage : Behaviour
{
    [Child("ImageVipTitle/ImageAttr")] Rows headings;
    [Child("ImageVipDetail/Scroll View")] Rows rows;

    /// <summary>
    /// How many levels have been drawn so far. It only grows, and Frame has nothing left to do once
    /// it equals the number of levels.
    /// </summary>
    int columns;

    /// <summary>
    /// Makes only the rows and their titles; Frame adds the cells, and needs these rows to exist.
    /// </summary>
    public void Fill() => rows.Show(VipPrivilege.Table, (SceneObject row, VipPrivilege privilege) => row.Need<Text>("TextTitle").Content = privilege.Name);

    /// <summary>The cells are too many for one frame, so each frame makes a column.</summary>
    protected override void Frame()
    {
        if (columns == Config.VIPLevelList.Count) return;
        // The list grows by one level a frame and is passed whole each time: the third frame shows
        // the first three levels, so headings and cells stay in step.
        var levels = Config.VIPLevelList.Take(++columns);
        headings.Show(levels, (Text heading, VIPLevel level) => heading.Content = Say("A23_TXT_001", level.VipLevel));
        // The index into the rows matches the privilege only because Fill built the rows from the
        // same table in the same order.
        foreach (var (index, privilege) in VipPrivilege.Table.Index())
            rows[index].Need<Rows>("ImageDetailAttr").Show(levels, (SceneObject cell, VIPLevel level) =>
            {
                // Has three outcomes: true shows the check, false the cross, and null, for a
                // privilege that isn't a yes or no, shows neither and leaves just the value.
                bool? isGranted = privilege.IsGranted?.Invoke(level);
                cell.Need<Text>("TextValue").Content = privilege.Value?.Invoke(level) ?? "";
                (cell.Need("ImageCheck").Active, cell.Need("ImageUnCheck").Active) = (isGranted == true, isGranted == false);
                cell.Get<Image>().Enabled = level.VipLevel == Hero.VIPLevel;
            });
    }
}

/// <summary>The warehouse and the variety shop, for those who may reach them from anywhere.</summary>
public sealed partial class VipServicePage : Behaviour
{
    [Child("ImageWarehouse/Button")] Button warehouse;
    [Child("ImagePotionShop/Button")] Button shop;

    protected override void Wake()
    {
        warehouse.Does(OpenWarehouse);
        shop.Does(OpenShop);
    }

    static void OpenWarehouse()
    {
        // The first level in the list with this privilege is the threshold, so a hero at or above
        // it gets in. If no level has it, the button does nothing.
        if (Config.VIPLevelList.Find(level => level.RemoteWarehouseEnabled) is not { } first) return;
        if (Hero.VIPLevel >= first.VipLevel) Ui.OpenWarehousePopup();
        else Ui.Tell("A23_TXT_023", first.VipLevel);
    }

    static void OpenShop()
    {
        // Here the hero's own level must carry the privilege. Without it, a hero outside town is
        // offered the way to the shop, and one in town is told the first level that has it.
        if (Hero.MyVIPLevel is { RemotePotionShopEnabled: true }) Ui.SendVarietyMarketLimitedProduct(2);
        else if (Whereabouts.InScene != PlayerLocation.Town) Ui.openVIPPopupAlert();
        else if (Config.VIPLevelList.Find(level => level.RemotePotionShopEnabled) is { } first)
            Ui.Tell("A23_TXT_068", first.VipLevel);
    }
}

/// <summary>What each level adds to the hero's attributes. Those that he hasn't reached are dark.</summary>
public sealed partial class VipBuffPage : Behaviour
{
    [Child("ImageTop")] VipGauge gauge;
    [Child("ImageBottom/Scroll View")] Rows levels;

    public void Fill()
    {
        PopupVipControl.ShowGauge(gauge, next => next.RequiredTotalVipPoint);
        levels.Show(Config.VIPLevelList, (SceneObject row, VIPLevel level) =>
        {
            (row.Need<Text>("TextTitle").Content, row.Need("ImageDim").Active) = (Say("A23_TXT_028", level.VipLevel), Hero.VIPLevel < level.VipLevel);
            row.Need<Rows>("TextAttr").Show(level.VipLevelBuffList, (Text line, BaseBuff buff) =>
                CardParts.Write(line, Config.GetAttrName(buff.AttrId), Config.FormatAttributeValue(buff.AttrId, buff.Value)));
        });
    }
}

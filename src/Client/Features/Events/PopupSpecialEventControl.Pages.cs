using static Zererizoz.Client.CellFills;
using static Zererizoz.Client.EventStep;

namespace Zererizoz.Client;

public sealed partial class PopupSpecialEventControl
{
    void DrawFirstCharge()
    {
        var first = Config.FirstChargeEvent;
        var rewards = first.FirstChargeEventRewardList.OrderBy(reward => reward.RewardNo);
        var state = StateOf(first.FirstChargeEventAccomplished, first.FirstChargeEventRewardReceived);
        var shown = state == StepState.Received ? state : StepState.OnShow;
        page.Show("img_banner_10", Say("A35_BTN_008"), Say("A35_TXT_056"), Say("A35_TXT_055"), state == StepState.Received ? Say("A35_TXT_054") : "",
            rewards.Select(reward => reward.Type == GiftKind.Item
                ? new EventStep(Name(reward.ItemId, reward.ItemCount), Config.ItemList.Find(reward.ItemId) is { } item ? Say(item.DescriptionKey) : "",
                    [Item(reward.ItemId, reward.ItemCount)], shown)
                : new EventStep(Say("A35_TXT_057", Config.PetList.Find(reward.PetId)?.Name, 1), Config.PetList.Find(reward.PetId)?.TypeName,
                    [cell => ShowPet(cell, reward)], shown)));
        if (state == StepState.Claimable) page.Grant(Say("A35_BTN_010"), ClaimFirstCharge);
        if (state == StepState.NotReached) page.Offer(Say("A35_BTN_009"), () =>
        {
            Ui.CloseSpecialEventPopup();
            Ui.OpenLuxuryMarketPopup(PopupLuxuryShopControl.Charge);
        });
    }

    /// <summary>Its card tells no battle power.</summary>
    static void ShowPet(ThingCell cell, FirstChargeEventReward reward)
    {
        var sheet = PetSheet.Of(reward.PetId, Config.PetInstanceList.Find(reward.PetInstanceId));
        cell.ShowPet(reward.PetId, sheet == null ? null : sheet.AsPrize() with { PowerText = null });
    }

    void ClaimFirstCharge()
    {
        var gifts = Config.FirstChargeEvent.FirstChargeEventRewardList.ToLookup(gift => gift.Type == GiftKind.Item);
        if (Ui.HasRoomFor(new() { Items = gifts[true].Select(gift => gift.ItemId), Pets = gifts[false].Count() }))
            SendRewardReceive(Requests.SendFirstChargeEventRewardReceive);
    }

    // --- Level-up packages ---

    static (LevelUpPackage Package, Action<int> Send) Ladder(int number) => number switch
    {
        LevelUp1 => (Config.LevelUpPackageEvent, Requests.SendLevelUpPackageEventRewardReceive),
        LevelUp2 => (Config.LevelUpPackageEvent2, Requests.SendLevelUpPackageEvent2RewardReceive),
        _ => (Config.LevelUpPackageEvent3, Requests.SendLevelUpPackageEvent3RewardReceive),
    };

    IEnumerable<EventStep> LevelSteps(int number)
    {
        var (package, send) = Ladder(number);
        foreach (var entry in package?.EntryList ?? [])
        {
            var state = StateOf(Hero.TotalLevel >= entry.RequiredHeroLevel, entry.IsRewarded);
            List<CellFill> things = [Amount(entry.MoneyType == 1 ? Money.Dia : Money.OwnDia, entry.Amount)];
            if (entry.ItemId != 0)
                things.Add(cell =>
                {
                    cell.ShowItem(entry.ItemId, entry.ItemCount, card: CardOptions.OfPrize);
                    cell.IsLocked = Hero.TotalLevel < Config.ItemList.Find(entry.ItemId)?.CsRequiredHeroLevel;
                });
            yield return new(entry.EntryId == 1 ? Say("A35_TXT_038") : Say("A35_TXT_039", entry.RequiredHeroLevel),
                Say("A35_TXT_044", Say(entry.MoneyType == 1 ? "A26_NAME_006" : "A26_NAME_005"), entry.Amount), things,
                state == StepState.Claimable && !package.IsRunning ? StepState.Barred : state,
                () => SendRewardReceive(() => send(entry.EntryId)))
            {
                ButtonKey = "A35_BTN_007", ReceivedKey = "A35_TXT_032", NotReachedKey = "A35_TXT_033",
            };
        }
    }

    void DrawLevelUp(int number)
    {
        var (product, package) = (Product(number), Ladder(number).Package);
        string name = product?.Name ?? tabs[number].Need<Text>("Label").Content; // nobody may sell it any more
        page.Show(product?.ImgFileName, name, Say("A35_TXT_084", package.RewardDay), Say("A35_TXT_035"), "", LevelSteps(number));
        page.Status.Format = TimeLeft;
        page.Status.Follow(() => package.RewardEndTime - Clock.RealNow);
        if (product is null or { BuyCount: > 0 } || package.IsRunning) return;
        if (product.Saleable) page.Offer(product.PriceString, () => Buy(product));
        else page.Offer(Say("A24_TXT_066"), null);
    }

    static void Buy(PurchaseProduct product) => Ui.SendPurchaseProductBegin(product.ProductId, product.InAppProductId, ProductKind.Product);

    // --- What is played for ---

    static string Pieces(int itemId, int count) => $"{Config.ItemList.Find(itemId)?.Name} {Say("A35_TXT_025", count)}";

    IEnumerable<EventStep> ClearSteps() =>
        from entry in Config.DungeonKingEvent?.DungeonKingEventEntryList ?? []
        orderby entry.EntryId
        select new EventStep(Say("A35_TXT_015", entry.RequiredClearCount), Pieces(entry.ItemId, entry.ItemCount), [Item(entry.ItemId, entry.ItemCount)],
            StateOf(Config.DungeonKingEvent.DungeonKingEventClearCount >= entry.RequiredClearCount, entry.IsRewarded),
            () => SendRewardReceive(() => Requests.SendDungeonKingEventRewardReceive(entry.EntryId)));

    void DrawDungeonKing()
    {
        const int WithoutWinners = 3;
        var king = Config.DungeonKingEvent;
        var prizes = from prize in king.DungeonKingEventWinnerRewardList
                     where (int)Config.ServiceCode != WithoutWinners
                     select new EventStep(Say("A35_TXT_019"), Pieces(prize.ItemId, prize.Count), Items([prize]), StepState.ForTheWinner);
        page.Show("img_banner_14", Say("A35_BTN_003"), Say("A35_TXT_085"), Say("A35_TXT_013"), Say("A35_TXT_014", king.DungeonKingEventClearCount),
            ClearSteps().Concat(prizes));
    }

    void DrawLuckyBags()
    {
        var bags = Config.LuckyBagEvent;
        int owned = Hero.GetItemCount(bags.LuckyBagItemId);
        page.Show(bags.ImageFileName, Say("A35_BTN_029"), $"{Say("A35_TXT_086")} {Say("A35_TXT_902", bags.RewardEndTime)}".Trim(),
            Config.ItemList.Find(bags.LuckyBagItemId)?.Name, Say("A35_TXT_007", owned),
            from ware in bags.LuckyBagEventRewardEntryList
            select new EventStep(ware.Type == GiftKind.Item ? Name(ware.ItemId, ware.ItemCount) : Say("BUFF_TXT_21_01"), string.Join("   ·   ", Terms(ware)),
                [ware.Type == GiftKind.Item ? Item(ware.ItemId, ware.ItemCount) : cell => cell.ShowPicture(Pictures.Common("menu_buff"))],
                ware.IsLeft && owned >= ware.RequiredLuckyBagCount ? StepState.Claimable : StepState.Barred, () => Exchange(ware))
                    { ButtonKey = "A35_BTN_002" });
    }

    static IEnumerable<string> Terms(LuckyBagEventRewardEntry ware)
    {
        var (own, all) = (ware.ExchangeableCount - ware.RewardCount, ware.ServerExchangeableCount - ware.ExchangedCount);
        yield return Say("A35_TXT_003", ware.RequiredLuckyBagCount);
        if (ware.ExchangeableCount > 0) yield return Dye.RedIf(own < 1, $"{Say("A20_TXT_111")} {Say("A31_TXT_048", own, ware.ExchangeableCount)}");
        if (ware.ServerExchangeableCount > 0) yield return Dye.RedIf(all < 1, $"{Say("A20_TXT_110")} {all}");
    }

    /// <summary>The first exchange is the moon's buff, which would take the place of one that still shines.</summary>
    void Exchange(LuckyBagEventRewardEntry ware)
    {
        if (ware.EntryId == 1 && Hero.FullMoonBuffId > 0) Ui.Confirm(Say("A35_TXT_066"), Send);
        else Send();

        void Send() => SendRewardReceive(() => Requests.SendLuckyBagEventRewardReceive(ware.EntryId));
    }

    /// <summary>Null without points in the event that is shown.</summary>
    AccountHeroVipPointEvent OwnVipPoints => Hero.AccountHeroVipPointEvent is { } own && own.EventId == vipPointEvent?.EventId ? own : null;

    IEnumerable<EventStep> VipSteps() =>
        from entry in vipPointEvent?.VipPointEventEntryList ?? []
        orderby entry.RequiredVipPoint
        let own = OwnVipPoints
        select new EventStep(Say("A35_TXT_080", entry.RequiredVipPoint),
            string.Join(", ", entry.VipPointEventEntryRewardList.Select(reward => Name(reward.ItemId, reward.Count))),
                Items(entry.VipPointEventEntryRewardList),
            StateOf(own?.VipPoint >= entry.RequiredVipPoint, own?.ReceivedRewardEntryIdList.Contains(entry.EntryId) == true),
            () => SendRewardReceive(() => Requests.SendVipPointEventRewardReceive(entry.EventId, entry.EntryId)));

    void DrawVipPoints() => page.Show("img_vipevent_banner", Say("A35_TXT_075"),
        $"{Say("A35_TXT_076")}\n{Say("A35_TXT_077", vipPointEvent.StartTime, vipPointEvent.EndTime)}  {Say("A35_TXT_078")}",
        Say("A35_TXT_079"), Say("A35_TXT_080", OwnVipPoints?.VipPoint ?? 0), VipSteps());

    // --- What is bought ---

    void DrawStarter()
    {
        var product = Product(Starter);
        offer.Show(product.ImgFileName, product.Name, Say("A35_TXT_087", product.AddOwnDia, Config.GameConfig.InventorySlotMaxCount), [],
            Say("A20_TXT_106", 1, 1));
        offer.Sell(product.PriceString, null, product.Saleable, () => Buy(product));
    }

    /// <summary>The packages keep their places, in whatever order the list comes again: the player may be about to buy one.</summary>
    public void UpdatePackageProductList(List<PackageProduct> list)
    {
        var known = packages.ConvertAll(static package => package.ProductId);
        packages = [.. list.OrderBy(package => known.IndexOf(package.ProductId) is >= 0 and var place ? place : known.Count)];
        if (tabs.Current == Packages) Draw();
    }

    void DrawPackages()
    {
        if (packages.Count == 0) return;
        packageTabs.Label(packages.Select((_, i) => $"{i + 1}"));
        if (packageTabs.Current >= 0 && packageTabs.Current < packages.Count) DisplayPackage(packageTabs.Current);
        else packageTabs.Show(0);
    }

    void DisplayPackage(int index)
    {
        var package = packages[index];
        offer.Show(package, () => Ui.SendPurchaseProductBegin(package.ProductId, package.InAppProductId, ProductKind.Package));
    }

    void TurnPackage(int by) => packageTabs.Show((packageTabs.Current + by + packages.Count) % packages.Count);
}

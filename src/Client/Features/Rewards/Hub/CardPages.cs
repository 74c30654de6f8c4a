namespace Zererizoz.Client;

/// <summary>The tab of the 30-day card, the daily benefit and the 180-day package. It shows what is on sale, and what still pays the hero.</summary>
public sealed partial class PackageCardsPage : RewardPage
{
    const int Month = 0, Benefit = 1, HalfYear = 2;

    static readonly Color Running = ColorUtility.Yellow, Over = ColorUtility.Red;

    [Child("ToggleTop")] Tabs cards;

    protected override void Wake()
    {
        for (int card = Month; card <= HalfYear; card++) cards.Page<RewardPage>(card, "gui_reward", $"DailyBottom{card}", shown: page => page.Fill());
    }

    public override void Fill()
    {
        var (today, month, halfYear) = (RewardsDue.Today, Config.Day30RewardEvent, Config.Day180RewardEvent);
        ShowToggle(Month, CardPage.IsOffered(PurchaseProduct.MonthCard, month), DaysLeft(month), month.IsDueOn(today));
        ShowToggle(Benefit, BenefitPage.Product != null, (BenefitPage.Running?.EndDate.Date - today)?.Days ?? 0, false);
        ShowToggle(HalfYear, CardPage.IsOffered(PurchaseProduct.HalfYearPackage, halfYear), DaysLeft(halfYear), halfYear?.IsDueOn(today) == true);
        int[] offered = [.. Enumerable.Range(Month, HalfYear + 1).Where(card => cards[card].Object.Active)];
        if (offered.Length > 0) cards.Show(offered.Contains(cards.Current) ? cards.Current : offered[0]);

        int DaysLeft(RewardCard card) => card?.IsRunningOn(today) == true ? card.DaysAfter(today) : 0;
    }

    void ShowToggle(int card, bool isOffered, int daysLeft, bool isDue)
    {
        var days = cards[card].Object.Need<Text>("PanelRemainingTime/TextRemainingTime");
        (cards[card].Object.Active, days.Content, days.Color) = (isOffered, Say("A35_TXT_036", daysLeft), daysLeft > 0 ? Running : Over);
        cards.SetNotice(card, isDue);
    }
}

/// <summary>A day in a card's calendar.</summary>
public sealed partial class DayCell : Behaviour, IWakesFirst
{
    [Child("Cell")] ThingCell cell;
    [Child("ImageDayIndicate")] SceneObject indicator;
    [Child("ImageDayIndicate/Text")] Text label;
    [Child("ImageUnCheck")] SceneObject missed;

    /// <summary>Every other day bears its number.</summary>
    public void ShowItem(int day, int itemId, int count)
    {
        cell.ShowItem(itemId, count);
        (indicator.Active, label.Content) = (day % 2 == 1, Say("A20_TXT_067", day));
    }

    public void ShowDiamonds(Day30DiaReward day)
    {
        cell.ShowMoney(Money.OwnDia, day.OwnDia);
        (indicator.Active, label.Content) = (day.UnOwnDia > 0, Say("A20_TXT_091"));
    }

    public void Mark(bool isToday, bool isReceived, bool isPast) =>
        (cell.IsChosen, cell.IsTicked, missed.Active) = (isToday, isReceived, isPast && !isReceived);
}

/// <summary>A card of the device's store: it is offered for sale, or its day for claiming.</summary>
public abstract partial class CardPage : RewardPage
{
    [Child("ImageReward/ButtonCharge")] Button buy;
    [Child("ImageReward/ButtonCharge/Text")] Text price;
    [Child("ImageReward/ButtonGetReward")] Button claim;
    [Child("ImageReward/ImageReceived")] SceneObject stamp;

    /// <summary>It is on sale, or pays the hero who has it.</summary>
    public static bool IsOffered(int productType, RewardCard card) =>
        PurchaseProduct.OfType(productType) is { IsOnSale: true } || card?.IsRunningOn(RewardsDue.Today) == true;

    protected void Offer(int productType, RewardCard card, RewardClaim kind)
    {
        var (product, today) = (PurchaseProduct.OfType(productType), RewardsDue.Today);
        bool isRunning = card.IsRunningOn(today), isDue = card.IsDueOn(today);
        (buy.Object.Active, price.Content) = (!isRunning, product?.PriceString ?? "");
        (claim.Object.Active, claim.IsInteractable, stamp.Active) = (isRunning, isDue, isRunning && !isDue);
        claim.Does(() => PopupRewardControl.OnGetRewardItems(kind, card.DayOn(today)));
        buy.Does(() =>
        {
            if (product is { Saleable: true }) Ui.SendPurchaseProductBegin(product.ProductId, product.InAppProductId, ProductKind.Product);
            else Ui.Tell("A21_TXT_059");
        });
    }
}

/// <summary>A card with a calendar of thirty days, and today's two rewards.</summary>
public abstract partial class CalendarPage : CardPage
{
    [Child("ImageItems/Scroll View")] Rows days;
    [Child("ImageReward/ImageItems/item0")] ThingCell first;
    [Child("ImageReward/ImageItems/item1")] ThingCell second;

    protected void Show<TDay>(CalendarCard<TDay> card, Action<DayCell, TDay> showDay, Action<ThingCell, ThingCell, TDay> showToday) where TDay : CardDay
    {
        var today = RewardsDue.Today;
        card.ExpireBy(today);
        int number = card.DayOn(today);
        bool isRunning = card.IsRunningOn(today);
        days.Show(card.Days, (DayCell cell, TDay day) =>
        {
            showDay(cell, day);
            cell.Mark(isToday: day.Day == number, isReceived: isRunning && day.IsRewarded, isPast: isRunning && day.Day < number);
        });
        if (card.Find(number) is { } due) showToday(first, second, due);
    }
}

public sealed partial class MonthCardPage : CalendarPage
{
    public override void Fill()
    {
        Show(Config.Day30RewardEvent, (cell, day) => cell.ShowItem(day.Day, day.ItemId, day.ItemCount), (first, second, day) =>
        {
            first.ShowItem(day.ItemId, day.ItemCount);
            second.ShowItem(day.FixedItemId, day.FixedItemCount);
        });
        Offer(PurchaseProduct.MonthCard, Config.Day30RewardEvent, RewardClaim.Day30);
    }
}

public sealed partial class DiamondCardPage : CalendarPage
{
    [Child("ImageTopBanner/TextDay")] Text remaining;

    public override void Fill()
    {
        var card = Config.Day30DiaRewardEvent;
        Show(card, (cell, day) => cell.ShowDiamonds(day), (bound, tradeable, day) =>
        {
            bound.ShowMoney(Money.OwnDia, day.OwnDia);
            tradeable.ShowMoney(Money.Dia, day.UnOwnDia);
            tradeable.IsCovered = day.UnOwnDia == 0;
        });
        Offer(PurchaseProduct.DiamondCard, card, RewardClaim.Day30Dia);
        // Unlike the other cards, this one counts today among its remaining days.
        remaining.Content = $"{Say("A20_TXT_089")} {Say("A20_TXT_090", card.StartDate == null ? 0 : card.DaysAfter(RewardsDue.Today) + 1)}";
    }
}

public sealed partial class HalfYearPage : CardPage
{
    [Child("ImageReward/TextDescription")] Text description;
    [Child("ImageItems/PanelImmediately/Cell")] ThingCell atOnce;
    [Child("ImageItems/PanelDaily/Cell")] ThingCell daily;
    [Child("ImageItems/PanelTenDays/Cell")] ThingCell extra;

    public override void Fill()
    {
        if (Config.Day180RewardEvent is not { } package) return;
        int vipPoints = PurchaseProduct.OfType(PurchaseProduct.HalfYearPackage)?.InAppProduct?.ProvisionVipPoint ?? 0;
        description.Content = $"{Say("A20_TXT_101")}\n\n{Say("A20_TXT_108", vipPoints)}";
        if (package.ImmediateBonusDia > 0) atOnce.ShowMoney(Money.Dia, package.ImmediateBonusDia);
        else if (package.ImmediateOwnDia > 0) atOnce.ShowMoney(Money.OwnDia, package.ImmediateOwnDia);
        else atOnce.ShowMoney(Money.Dia, package.ImmediateUnOwnDia);
        daily.ShowItem(package.DailyItemId, package.DailyItemCount, package.DailyItemOwned);
        extra.ShowItem(package.AdditionalItemId, package.AdditionalItemCount, package.AdditionalItemOwned);
        Offer(PurchaseProduct.HalfYearPackage, package, RewardClaim.Day180);
    }
}

/// <summary>The daily benefit is bought for the game's money, and pays without being asked.</summary>
public sealed partial class BenefitPage : RewardPage
{
    [Child("ImageItems/Scroll View")] Rows days;
    [Child("ImageReward/ButtonCharge")] Button buy;
    [Child("ImageReward/ButtonCharge/Icon")] Image money;
    [Child("ImageReward/ButtonCharge/Text")] Text price;
    [Child("ImageReward/ImageBuyComplete")] SceneObject owned;

    /// <summary>The one that pays the hero today; null without one.</summary>
    public static HeroDailyBenefitProduct Running => Hero.HeroDailyBenefitProductList.Find(held => held.IsRunningOn(RewardsDue.Today));

    /// <summary>The one that pays the hero, or else the first on offer; null if there is neither.</summary>
    public static DailyBenefitProduct Product =>
        Running is { } running ? Config.DailyBenefitProductList.Find(running.ProductId) : Config.DailyBenefitProductList.Find(product => product.IsDisplay);

    public override void Fill()
    {
        var (product, running) = (Product, Running);
        bool isRunning = running != null;
        int number = (RewardsDue.Today - running?.StartDate.Date)?.Days + 1 ?? 1;
        days.Show(product.DailyBenefitProductRewardList.Index(), (DayCell cell, (int Index, ItemReward Item) day) =>
        {
            cell.ShowItem(day.Index + 1, day.Item.ItemId, day.Item.Count);
            cell.Mark(isToday: day.Index + 1 == number, isReceived: isRunning && day.Index < number, isPast: false);
        });
        (buy.Object.Active, owned.Active, price.Content) = (!isRunning, isRunning, $"{product.Price}");
        if (product.Cost is { } cost) money.Sprite = cost.Money.Icon();
        buy.Does(() =>
        {
            if (product.Saleable) Ui.SendDailyBenefitProductPurchase(product.ProductId);
            else Ui.Tell("A21_TXT_059");
        });
    }
}

/*
 * Shows goods the hero gave away, by day and page, and buys them back. Begin sets the day and the
 * buttons and has to come before Ask, which sends the page and day; Fill then draws the answer and
 * takes page and total from it. A tap on a row opens an info card, whose button leads to AskToBuy
 * for the last checks and the command. SoldThing gives gear and items one shape, so that row, card
 * and purchase can treat them nearly alike.
 */
namespace Zererizoz.Client;

/// <summary>What the hero has sold or taken apart in the last days, one day and one page at a time.</summary>
public sealed partial class BuyBackPage : Behaviour
{
    [Child("ImageBanner")] Image banner;
    [Child("ImageItems/Scroll View")] Rows rows;
    [Child("ImageDate/DateText")] Text date;
    [Child("ImageDate/Prev")] Button earlier;
    [Child("ImageDate/Next")] Button later;
    [Child("ImagePageBg/TextPage")] Text pageNumber;
    [Child("ImagePageBg/ButtonLeft")] Button back;
    [Child("ImagePageBg/ButtonRight")] Button forth;

    SceneObject window;
    DateTime buyBackDateTime;
    int page = 1, total;

    static Cost Fee => new(Money.TotalDia, Config.GameConfig.BuybackRequiredDia);

    static DateTime OldestDay => ServerNow.Date.AddDays(-Config.GameConfig.BuyBackListSettingDay);

    /// <summary>
    /// Rounds up: with 10 rows a page, 20 things give 19 / 10 + 1 = 2 pages and 21 give 3. Max
    /// keeps an empty list at one page, which matters at one row a page, where (0 - 1) / 1 + 1 is
    /// 0. A setting of zero or less also gives one page and avoids the division.
    /// </summary>
    int Pages => Config.GameConfig.BuybackListRowsPerPage is > 0 and var perPage ? Math.Max((total - 1) / perPage + 1, 1) : 1;

    public void Begin(SceneObject shop)
    {
        (window, buyBackDateTime) = (shop, ServerNow);
        Config.SetImage(banner, "banner_img_repurchase");
        earlier.Does(() => GoToDay(-1));
        later.Does(() => GoToDay(1));
        back.Does(() => Turn(-1, "A24_TXT_006"));
        forth.Does(() => Turn(1, "A24_TXT_007"));
    }

    /// <summary>
    /// Page is set at once, so AskAgain repeats the latest request even before its answer has come.
    /// </summary>
    public void Ask(int number) => Ui.SendBuyBackProductList(page = number, buyBackDateTime);
    public void AskAgain() => Ask(page);

    void GoToDay(int step)
    {
        // Starts at page 1 because the old page and total belong to the day just left.
        buyBackDateTime = buyBackDateTime.AddDays(step);
        Ask(1);
    }

    void Turn(int step, string atTheEnd)
    {
        // Beyond either end nothing is sent and the page stays: on page 3 of 3, a step forward
        // makes 4 and only shows the message.
        if (page + step < 1 || page + step > Pages) Ui.Tell(atTheEnd);
        else Ask(page + step);
    }

    public void Fill(BuybackProductListResponseBody list)
    {
        (page, total) = (list.page, list.totalCount);
        // Compares dates without the time of day. It picks the label and also hides the button for
        // later days, so the player cannot step past today.
        bool isToday = buyBackDateTime.Date == ServerNow.Date;
        (pageNumber.Content, date.Content) = (Say("A24_TXT_005", page, Pages), isToday ? Say("A42_TXT_003") : $"{buyBackDateTime:yyyy-MM-dd}");
        // Depends on the total and not on the page, so on page 1 the back button still works and
        // Turn answers with its message.
        back.IsInteractable = forth.IsInteractable = total > 0;
        (earlier.Object.Active, later.Object.Active) = (buyBackDateTime.Date > OldestDay, !isToday);
        rows.Show(list.buybackProducts.Select(product => new SoldThing(product)),
            (BuyBackRow row, SoldThing thing) => row.Fill(thing, Fee, () => Inspect(thing)));
        rows.ScrollToTop();
    }

    void Inspect(SoldThing thing)
    {
        var options = new CardOptions
        {
            Comparison = GearComparison.None, ShowsSkillBar = true, Price = CardPrice.Of(Fee) with { And = (thing.Cost.Amount, thing.Cost.Money.IconName()) },
            Buttons = [new("ButtonBuy", Say("A21_BTN_008"), () => AskToBuy(thing))],
        };
        // A thing that is neither gear nor an item known to Config opens no card.
        if (thing.Gear != null) InfoCard.Over(window).Show(thing.Gear, options);
        else if (thing.Item != null) InfoCard.Over(window).Show(thing.Item, thing.Count, thing.IsBound, options);
    }

    /// <summary>Bound money goes first, and the player is asked before any other does.</summary>
    static void AskToBuy(SoldThing thing)
    {
        // Asks which of the two costs would use up tradeable money. If only the thing's own cost
        // does, the pair is (false, true) and gives A42_TXT_006; if neither does, the null means
        // buying without a question.
        string question = (Fee.TakesTradeable, thing.Cost.TakesTradeable) switch
        {
            (true, true) => "A42_TXT_008", (true, false) => "A42_TXT_007", (false, true) => "A42_TXT_006", _ => null,
        };
        // The first check that fails is the only one reported: room in the inventory, then
        // diamonds, then the thing's own money. The question comes last, so nobody confirms a
        // purchase that could not go ahead.
        if (Hero.UseableInventorySlotCount < 1) Ui.Tell("A24_TXT_028");
        else if (!Fee.IsAffordable) Lack(ShortageItem.OwnDia);
        else if (!thing.Cost.IsAffordable) Lack(thing.Gear != null ? ShortageItem.MagicPowder : ShortageItem.OwnGold);
        else if (question == null) Buy();
        else Ui.Confirm(Say(question), Say("A18_BTN_014"), Say("A18_BTN_015"), Buy, null);

        void Buy() => Requests.SendBuyBackProductBuy(thing.Id, thing.Name, thing.Count);
    }

    static void Lack(ShortageItem money)
    {
        if (InGameController.Inst is { IsField: true }) Ui.OpenGetWayPopup(money, Ui.OnCloseLuxuryMarketPopup);
        else Ui.Tell("A28_TXT_143");
    }
}

/// <summary>A piece of gear or a stack of items that can be bought back.</summary>
public sealed class SoldThing(PDBuybackProduct product)
{
    /// <summary>Null for items.</summary>
    public HeroGear Gear { get; } = product.type == ThingKind.Gear ? new(product.accountHeroGear) : null;

    public Guid Id => product.productId;
    /// <summary>
    /// Null when Config lacks the item; Name then becomes empty and the row shows item 0.
    /// </summary>
    public Item Item => Config.ItemList.Find(product.itemId);
    public bool IsBound => product.itemOwned;
    public int Count => Gear != null ? 1 : product.itemCount;
    public string Name => Gear != null ? Gear.Name : Item?.Name ?? "";

    /// <summary>What it costs beside the diamonds that all cost.</summary>
    public Cost Cost => Gear != null ? new(Money.MagicPowder, product.magicPowder) : new(Money.TotalGold, product.ownGold);
}

public sealed partial class BuyBackRow : Behaviour
{
    [Child("TextName")] Text thingName;
    [Child("Cell")] ThingCell cell;
    [Child("ImageNeedDia")] PriceTag diamonds;
    [Child("ImageNeedWealth")] PriceTag wealth;

    public void Fill(SoldThing thing, Cost fee, Action tapped)
    {
        if (thing.Gear != null) cell.Show(thing.Gear);
        else cell.ShowItem(thing.Item?.ItemId ?? 0, thing.Count, thing.IsBound);
        (thingName.Content, cell.Tapped) = (thing.Name, tapped);
        diamonds.Show(fee);
        wealth.Show(thing.Cost);
        // The cell and the whole row get the same action, so a tap on either opens the card.
        Get<Button>().Does(tapped);
    }
}

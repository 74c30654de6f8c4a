/*
 * Runs a shop's popup from its tabs to the order sent to the server. A subclass says which store
 * it is, which page is the sale and which category a page shows; tabs.Changed then leads to
 * ShowPage, which fills either the shelf or the sale. A tapped tile opens a card through Offer,
 * whose button calls an Order, and Pay and Leave stand between that and the request. Sale is
 * worked out from the server's time at each read, so its value can change between two reads.
 */
namespace Zererizoz.Client;

/// <summary>What the variety and the luxury shop share: a tab for each shelf and one for the sale, the banner with its countdown, and buying.</summary>
public abstract partial class ShopControl : Behaviour
{
    protected const string Bundle = "gui_shop", PlainBanner = "banner_img_0003";

    [Child("PopupBackground/ImageTitle/Text")] Text title;
    [Child("PopupBackground/Toggles")] protected Tabs tabs;
    [Child("PopupBackground/ImageTopBanner")] protected Image banner;
    [Child("PopupBackground/ImageTopBanner/TextTitle")] Text saleTitle;
    [Child("PopupBackground/ImageTopBanner/TextTitle/Text")] Countdown saleClock;
    [Child("PopupBackground/Goods")] SceneObject goods;
    [Child("PopupBackground/Goods/Shelf")] Rows shelf;
    [Child("PopupBackground/Goods/Sale")] Rows bargains;

    public abstract Store Store { get; }
    /// <summary>
    /// ShelfOf has to give null for this page, because ShowPage fills the sale only when there is
    /// no category.
    /// </summary>
    protected abstract int SalePage { get; }

    /// <summary>The first one that is running and has goods; null without one.</summary>
    protected LimitedProductMaster Sale =>
        Store.LimitedProductMasterList.Find(sale => sale.StartTime < ServerNow && ServerNow < sale.EndTime && sale.LimitedProductList.Count > 0);

    /// <returns>null for a page that is no shelf.</returns>
    protected abstract StoreCategory ShelfOf(int page);

    /// <param name="picture">a sale's, or the plain one.</param>
    protected abstract void ShowBanner(string picture);

    protected abstract string TimeLeft(TimeSpan left);
    protected abstract void Close();

    /// <summary>
    /// The handlers are attached here, before a tab is shown: pages are filled through
    /// tabs.Changed, so a tab shown earlier would stay unfilled.
    /// </summary>
    protected override void Wake()
    {
        (title.Content, saleTitle.Content) = (Store.Name, $"{Say("A21_TXT_001")} {Say("A21_TXT_002")}");
        bargains.Need<Text>("Filler/Ornament/Note").Content = $"{Say("A21_TXT_004")}\n{Say("A21_TXT_005")}";
        saleClock.Format = TimeLeft;
        saleClock.Ended.On(this, EndSale);
        tabs.Changed.On(this, ShowPage);
        Ui.DayChange.Begun.On(this, AskAnew);
    }

    /// <summary>For what may be bought again, or is new, today.</summary>
    protected virtual void AskAnew() => Requests.SendLimitedProductMasterInfo(GameUI.OpenShops);

    /// <summary>The day's sale has come. The page in view is filled anew.</summary>
    public void RenewSale()
    {
        // A negative number means that no page is in view, so there is nothing to refill.
        if (tabs.Current < 0) return;
        // This has to come before ShowOrFirst, which looks at the active tabs. If the sale was in
        // view and is gone, its tab is hidden by then and the first active tab is shown instead.
        tabs[SalePage].Object.Active = Sale != null;
        ShowOrFirst(tabs.Current, lastResort: tabs.Current);
    }

    // --- Tabs ---

    protected void NameTab(int page, string label, Sprite icon, bool isShown = true)
    {
        var tab = tabs[page].Object;
        (tab.Need<Text>("Label").Content, tab.Need<Image>("Icon").Sprite, tab.Active) = (label, icon, isShown);
        // Tabs end up in the order in which they were named, not by page number. ShowOrFirst
        // searches in that order too.
        tab.MoveLast();
    }

    /// <summary>A shelf's tab bears its first product, and an empty one has none.</summary>
    protected void NameTab(int page, StoreCategory category) => NameTab(page, category.Name,
        category.ProductList is [var first, ..] ? Pictures.Item(first.ItemId) : null, category.ProductList.Count > 0);

    protected void NameSaleTab() => NameTab(SalePage, Say("A21_BTN_001"), Pictures.Common("menu_festival"), Sale != null);

    /// <summary>
    /// The tab is looked up by its object's name, so a page without such an object, like -1, gives
    /// false just as a hidden tab does.
    /// </summary>
    protected bool HasTab(int page) => tabs.Find($"Toggle{page}") is { Active: true };

    /// <summary>Goes to a page if it has a tab, or else to the first that has one.</summary>
    protected void ShowOrFirst(int page, int lastResort)
    {
        var first = tabs.Object.Children.FirstOrDefault(tab => tab.Active);
        // A tab's place among the children may differ from its page since NameTab moves it, so the
        // page is read from the name: "Toggle3" gives 3. Any other form of name on an active child
        // would make int.Parse throw.
        tabs.Show(HasTab(page) ? page : first != null ? int.Parse(first.Name["Toggle".Length..]) : lastResort);
    }

    // --- Pages ---

    protected virtual void ShowPage(int page)
    {
        var (category, sale) = (ShelfOf(page), Sale);
        // A page that is neither a shelf nor the sale, such as -1, hides both goods and banner,
        // and the method ends below.
        goods.Active = banner.Object.Active = category != null || page == SalePage;
        (shelf.Object.Active, bargains.Object.Active, saleTitle.Object.Active) = (category != null, page == SalePage, sale != null);
        if (!goods.Active) return;
        // A running sale is advertised above the shelves as well, not just on its own page.
        // Without one the plain banner shows and the clock is not set.
        ShowBanner(sale?.BannerImage ?? PlainBanner);
        if (sale != null) saleClock.Until(sale.EndTime);
        if (category == null) FillSale();
        else FillShelf(category);
    }

    void FillShelf(StoreCategory category)
    {
        var money = ShopMoney.Of(category.PaymentMoneyType);
        var products = category.ProductList.Where(product => IsOnShelf(product.StartTime, product.EndTime));
        var mounts = category.EquipmentProductList.Where(mount => IsOnShelf(mount.StartTime, mount.EndTime));
        // Products and mounts share one list as plain objects, products first, and the tile's
        // callback tells them apart by type.
        shelf.Show(products.Concat<object>(mounts), (ProductTile tile, object goods) =>
        {
            if (goods is Product product)
                tile.Fill(product.ItemId, 0, product.IsItemOwned, new(money, product.Price), () => Inspect(product, money));
            else if (goods is EquipmentProduct mount) tile.Fill(0, 0, isBound: false, new(money, mount.Price), () => Inspect(mount));
        });
        shelf.ScrollToTop();

        static bool IsOnShelf(DateTime start, DateTime end) => start <= ServerNow || end >= ServerNow;
    }

    void FillSale()
    {
        // Read once, so that the goods and their currency come from the same sale even if it ends
        // meanwhile. Without a sale the list is empty, so the callback that uses sale's currency
        // has no product to run for.
        var sale = Sale;
        bargains.Show(sale?.LimitedProductList ?? [], (BargainTile tile, LimitedProduct product) =>
        {
            var cost = new Cost(ShopMoney.Of(sale.PaymentMoneyType), product.Price);
            tile.Fill(product, cost, () => Offer(product.ItemId, product.ItemCount, product.IsItemOwned, cost, choice: null, _ => Order(product, cost)));
        });
    }

    protected virtual void EndSale()
    {
        // An open card may still offer something from the ended sale, so it closes before the page
        // is shown again.
        InfoCard.Over(Object).Close();
        tabs.Show(tabs.Current);
    }

    // --- Buying ---

    void Inspect(Product product, Money money)
    {
        int most = Config.ItemList.Find(product.ItemId)?.MaxQuantity ?? 1;
        // A free product would divide by zero, so it counts as 0 here and the choice below falls
        // back to 1.
        long affordable = product.Price == 0 ? 0 : money.Balance() / product.Price;
        // With a balance of 2500, a price of 300 and a maximum of 99, the choice runs from 1 to 8.
        // With a balance of 100 it is still 1, so the card can be used and Pay deals with the
        // missing money. The cast can't overflow, as the result is capped by an int.
        var choice = new CountChoice(1, (int)Math.Max(Math.Min(affordable, most), 1))
        {
            HasMostButton = true,
            Pad = new(Say("A21_TXT_006"), 0, most) { Overflowed = () => Ui.Tell("A21_TXT_029") },
        };
        Offer(product.ItemId, 0, product.IsItemOwned, new(money, product.Price), choice, count => Order(product, money, count));
    }

    /// <summary>A mount can be looked at, but no command buys it.</summary>
    void Inspect(EquipmentProduct mount)
    {
        var values = FlightPage.Attributes.Select(Config.GetAttrName);
        string[] lines = [Say("A03_TXT_056"), .. values, Say("A30_TXT_001"), $"{Say("A03_TXT_341")} {mount.Price:n0}"];
        var thing = new PlainThing("", string.Join('\n', lines), CardParts.Picture($"mount_{mount.MountId}"), Grade: 1) { Type = Say("A03_TXT_338") };
        InfoCard.Over(Object).Show(thing, new() { Buttons = [new("ButtonBuy", Say("A03_BTN_078"), () => Ui.SendBuyEquipmentProduct(mount))] });
    }

    void Offer(int itemId, int count, bool isBound, Cost cost, CountChoice choice, Action<int> buy)
    {
        // An item missing from the configuration opens no card.
        if (Config.ItemList.Find(itemId) is not { } item) return;
        var card = InfoCard.Over(Object);
        // StaysOpen leaves the closing to Leave, so an order turned down for its count or for lack
        // of room keeps the card for another try. The count is read from the card at the moment of
        // the tap.
        card.Show(item, count, isBound, new()
        {
            Choice = choice, Price = CardPrice.Of(cost) with { IsForEach = choice != null }, StaysOpen = true,
            Buttons = [new("ButtonBuy", Say("A21_BTN_008"), () => buy(card.Count))],
        });
    }

    void Order(Product product, Money money, int count)
    {
        // Only an expired product closes the card at once. The total further down is computed as a
        // long, since 100,000 times 30,000 is already beyond an int.
        if (product.EndTime < ServerNow) Leave(() => Ui.Tell("A21_TXT_059"));
        else if (count < 1) Ui.Tell("SHOP_CHOOSE_COUNT");
        else if (Ui.HasRoomFor(new() { Items = [product.ItemId], AreBound = product.IsItemOwned }))
            Pay(new(money, (long)product.Price * count), () => Requests.SendBuyProduct(product.ProductId, count));
    }

    /// <summary>
    /// Unlike a shelf product, payment comes first here: the checks run inside the callback, after
    /// Leave has closed the card. A TotalCount or LimitCount of 0 means no limit; with a LimitCount
    /// of 3, a BuyCount of 3 is turned down.
    /// </summary>
    void Order(LimitedProduct product, Cost cost) => Pay(cost, () =>
    {
        if (product.TotalCount != 0 && product.RemainCount <= 0) Ui.Tell("A21_TXT_047");
        else if (product.LimitCount != 0 && product.BuyCount >= product.LimitCount) Ui.Tell("A21_TXT_060");
        else if (Ui.HasRoomFor(new() { Items = [product.ItemId], AreBound = product.IsItemOwned }))
            Requests.SendBuyLimitedProduct(Store.StoreId, product.MasterId, product.ProductId);
    });

    /// <summary>The card stays open behind the ways to money that the hero lacks.</summary>
    void Pay(Cost cost, Action buy)
    {
        // Lacking money is only tracked here and doesn't end the method. Whether buy runs is up to
        // cost.Pay, which also gets Close as its way to shut the shop.
        if (!cost.IsAffordable) Config.SendTrackEvent("Abandon Shop");
        cost.Pay(() => Leave(buy), Close);
    }

    void Leave(Action then)
    {
        InfoCard.Over(Object).Close();
        then();
    }

    public void UpdateBuyProduct(int itemId, int count)
    {
        // Tiles of the sale show how many are left and still allowed, so they are refilled after a
        // purchase. Shelf tiles show nothing that depends on the number bought.
        if (tabs.Current == SalePage) FillSale();
        Ui.Tell("A21_TXT_030", Config.ItemList.Find(itemId)?.Name, count);
    }
}

/// <summary>An item with its name and its price.</summary>
public partial class ProductTile : Behaviour
{
    [Child("TextName")] Text itemName;
    [Child("Cell")] ThingCell cell;
    [Child("Price")] PriceTag price;

    /// <summary>
    /// The cell and the tile's own button get the same action, so a tap on either opens the card.
    /// </summary>
    public void Fill(int itemId, int count, bool isBound, Cost cost, Action tapped)
    {
        itemName.Content = Config.ItemList.Find(itemId)?.Name ?? "";
        cell.ShowItem(itemId, count, isBound);
        price.Show(cost);
        cell.Tapped = tapped;
        Get<Button>().Does(tapped);
    }
}

/// <summary>A product of a sale: also what it cost before, and how many are left.</summary>
public sealed partial class BargainTile : ProductTile
{
    [Child("ImageCostPrice/Text0")] Text usualPrice;
    [Child("TextReminingCount")] Text stock;
    [Child("TextNumber")] Text allowed;

    /// <summary>
    /// The shared parts are filled by the base class's Fill. The two counts are hidden when their
    /// limit is 0; a LimitCount of 5 with a BuyCount of 2 shows 3.
    /// </summary>
    public void Fill(LimitedProduct product, Cost cost, Action tapped)
    {
        Fill(product.ItemId, product.ItemCount, product.IsItemOwned, cost, tapped);
        usualPrice.Content = $"{product.OriginalPrice:n0}";
        (stock.Object.Active, stock.Content) = (product.TotalCount != 0, $"{Say("A21_TXT_045")} {product.RemainCount}");
        (allowed.Object.Active, allowed.Content) = (product.LimitCount != 0, $"{Say("A21_TXT_046")} {product.LimitCount - product.BuyCount}");
    }
}

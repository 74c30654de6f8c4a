namespace Zererizoz.Client;

/// <summary>A tile for each category of the draws.</summary>
public sealed partial class DrawsPage : Behaviour
{
    const int StoreIndex = 3;

    [Child("Scroll View")] Rows tiles;

    public static List<StoreCategory> Categories => Config.StoreList[StoreIndex].StoreCategoryList;

    public void Fill(Action<StoreCategory> open) => tiles.Show(
        Categories.Where(one => DrawCategory.Of(one.CategoryId) is { } draw && (!draw.HoldsPets || GameUI.ArePetDrawsOpen)),
        (DrawTile tile, StoreCategory category) => tile.Fill(category, () => open(category)));
}

public sealed partial class DrawTile : Behaviour
{
    [Child("TextTitle")] Text title;
    [Child("TextDesc")] Text description;
    [Child("Icon")] Image icon;
    [Child("EventIcon")] SceneObject ribbon;
    [Child("TextState")] FreeDrawClock clock;
    [Child("Price")] PriceTag price;
    [Child("ButtonNotice")] Button notice;
    [Child("ButtonPick")] Button pick;
    [Child("ButtonPick/NoticeMark")] SceneObject readyMark;

    DrawCategory draw;

    public void Fill(StoreCategory category, Action open)
    {
        draw = DrawCategory.Of(category.CategoryId);
        string address = draw.NoticeSetting == null ? null : Config.SystemSettingList.GetValueOrDefault(draw.NoticeSetting);
        (title.Content, description.Content, icon.Sprite) = (category.Name, Say(category.DescriptionKey), draw.Icon);
        ribbon.Active = Ui.IsPickEvent && Config.PickEventList.Find(Hero.EventId)?.EventType == draw.EventType;
        (notice.Object.Active, price.Object.Active) = (!string.IsNullOrEmpty(address), !draw.IsFree);
        if (!draw.IsFree) price.Show(draw.Price(1));
        clock.Follow(draw);
        notice.Does(() => Ui.OpenWebView(address));
        pick.Does(open);
    }

    protected override void Frame() => readyMark.Active = draw is { IsFree: true, SecondsToWait: 0 };
}

/// <summary>Says that a free draw is ready, or when it will be. A category that costs diamonds has none.</summary>
public sealed partial class FreeDrawClock : Behaviour
{
    static readonly Color Ready = ColorUtility.Green;

    [Setting] Color waiting;

    DrawCategory draw;
    int shown = -1;

    public void Follow(DrawCategory category)
    {
        (draw, Object.Active) = (category, category.IsFree);
        Frame();
    }

    protected override void Frame()
    {
        if (draw == null || shown == draw.SecondsToWait) return;
        shown = draw.SecondsToWait;
        (Get<Text>().Content, Get<Text>().Color) = shown == 0
            ? (Say("A21_TXT_079"), Ready)
            : (SayClock("A21_TXT_050", shown), waiting);
    }
}

/// <summary>A button that draws, with the diamonds or the tickets that it takes above it.</summary>
public sealed partial class DrawButton : Behaviour, IWakesFirst
{
    [Child("Text")] Text caption;
    [Child("ImageDia")] PriceTag price;
    [Child("ImageCoupon")] SceneObject coupon;
    [Child("ImageCoupon/Icon")] Image ticket;
    [Child("ImageCoupon/Text")] Text tickets;
    [Child("ContentsNoticeMark")] SceneObject mark;

    public bool HasNotice { get => mark.Active; set => mark.Active = value; }

    /// <param name="count">1 or 10; in a free category, 10 stands for the ticket.</param>
    /// <param name="paidKey">the caption in a category that costs diamonds.</param>
    public void Offer(DrawCategory category, int count, string paidKey, Action<int> draw)
    {
        caption.Content = Say(!category.IsFree ? paidKey : count == 1 ? "A21_BTN_103" : "A21_TXT_081");
        (price.Object.Active, coupon.Active) = (!category.IsFree, category.IsFree && count != 1);
        if (!category.IsFree) price.Show(category.Price(count));
        ticket.Sprite = Pictures.Item(category.TicketId);
        tickets.Content = Say("A21_TXT_086", category.Tickets).Trim();
        Get<Button>().Does(() => draw(count));
    }

    public void Offer(string key, Cost cost, Action pick)
    {
        caption.Content = Say(key);
        price.Show(cost);
        Get<Button>().Does(pick);
    }
}

/// <summary>What a category can yield and how likely it is, above the ways to draw.</summary>
public sealed partial class PrizeListDialog : Behaviour
{
    const string Board = "PopupBackground/";

    [Child(Board + "ImageTitle/Text")] Text title;
    [Child(Board + "BackgroundLeft/Icon")] Image icon;
    [Child(Board + "BackgroundLeft/TextDesc")] Text description;
    [Child(Board + "BackgroundLeft/TextState")] FreeDrawClock clock;
    [Child(Board + "BackgroundRight/Scroll View/Viewport/Content/Text")] Text prizes;
    [Child(Board + "Button1")] DrawButton one;
    [Child(Board + "Button10")] DrawButton ten;
    [Child(Board + "ButtonViewAdd")] Button watch;
    [Child(Board + "ButtonViewAdd/Text2")] Countdown coolDown;
    [Child(Board + "ButtonClose")] Button close;

    public DrawCategory Category { get; private set; }

    public void Fill(StoreCategory category)
    {
        Category = DrawCategory.Of(category.CategoryId);
        (title.Content, icon.Sprite) = (category.Name, Category.Icon);
        (description.Content, prizes.Content) = (Say(category.DescriptionKey), Say(category.ContentsKey));
        clock.Follow(Category);
        one.Offer(Category, 1, "A21_TXT_084", Draw);
        ten.Offer(Category, 10, "A21_TXT_085", Draw);
        close.Does(Object.Destroy);
        if (!Category.IsFree) return;
        if (Category.SecondsToWait == 0 || (Config.MayOfferAds && Category.HasVideoDraw)) OfferFreeDraw();
        else if (Advertisement.IsOffered(Category.VideoId)) OfferVideo();
    }

    /// <summary>The time until the next free draw may end while the player reads.</summary>
    protected override void Frame()
    {
        if (watch.Object.Active && Category.SecondsToWait == 0) OfferFreeDraw();
    }

    void Draw(int count)
    {
        Ui.SendPickGacha(Category.Id, count);
        Object.Destroy();
    }

    public void OfferFreeDraw() => (watch.Object.Active, one.Object.Active, one.HasNotice) = (false, true, true);

    void OfferVideo()
    {
        var (videos, limit) = (Category.Videos, Config.AdvertisementList.Find(Category.VideoId)?.LimitCount);
        (watch.Object.Active, one.Object.Active) = (true, false);
        watch.Does(() => Advertisement.Watch(Category.VideoId));
        Allow();
        if (!(videos?.RewardCount < limit && videos.RemainingTime > Clock.RealNow)) return;
        watch.IsInteractable = false;
        coolDown.Format = left => SayClock("A25_TXT_060", left);
        coolDown.Ended.On(this, Allow);
        coolDown.Follow(() => videos.RemainingTime - Clock.RealNow);

        void Allow()
        {
            watch.IsInteractable = true;
            coolDown.Stop(Say("A41_TXT_005", Category.VideoDraws, limit));
        }
    }
}

/*
 * Shows the monster book in two views, the continents with their overall progress and one
 * continent with its pages, and hands in essences from the second. The field opened decides which
 * view is live; OpenDetailed and CloseDetailed change it together with the two panels. Redraw goes
 * by it when the bag mark changes or a reply comes in. Handing in only raises an event with the
 * continent's id, and the result returns through UpdateSubmitMonsterEssence. BookNote is the sheet
 * that shows the totals or the details of an essence.
 */
namespace Zererizoz.Client;

/// <summary>The monster book: a card for each continent, and behind each its pages, which essences fill.</summary>
public sealed partial class PopupIllustratedControl : Behaviour
{
    const string Bundle = "gui_illustrated";
    const int BonusKinds = 7;

    /// <summary>With the continent whose essences are handed in.</summary>
    public readonly Signal<int> SendSubmitMonsterEssenseEvent = new();

    [Child("PopupBackground/ButtonClose")] Button close;
    [Child("PopupBackground/Display0")] SceneObject overview;
    [Child("PopupBackground/Display0/Panel/Continents")] PagedView continents;
    [Child("PopupBackground/Display0/ImageGauge/Fill")] Image bar;
    [Child("PopupBackground/Display0/ImageGauge/Text")] Text progress;
    [Child("PopupBackground/Display0/Button")] Button openTotals;
    [Child("PopupBackground/Display0/ButtonExchangeEssence")] Button exchange;
    [Child("PopupBackground/Display1")] SceneObject detail;
    [Child("PopupBackground/Display1/Illustrated")] SceneObject header;
    [Child("PopupBackground/Display1/Illustrated/List")] Rows continentBuffs;
    [Child("PopupBackground/Display1/Panel/Scroll View")] Rows monsters;
    [Child("PopupBackground/Display1/ButtonBack")] Button back;
    [Child("PopupBackground/Display1/Button")] Button handIn;
    [Child("PopupBackground/Display1/Button/Image")] SceneObject handInMark;
    [Child("Popup")] SceneObject dialogs;

    readonly WindowPart<BookNote> totals = new(Bundle, "InfoPopup"), essence = new(Bundle, "DetailPopup");
    Continent[] lands;

    /// <summary>Null while the continents are shown.</summary>
    Continent opened;

    static int CountFinished(Continent land) => land.MonsterBookList.Count(page => page.IsEnd);
    /// <summary>
    /// A continent without pages is not complete, whatever its IsEnd says.
    /// </summary>
    static bool IsComplete(Continent land) => land.MonsterBookList.Count > 0 && land.IsEnd;
    /// <summary>
    /// One unfinished page with an essence in the bag is enough; essences of finished pages don't
    /// count.
    /// </summary>
    static bool HasEssencesFor(Continent land) => land.MonsterBookList.Exists(page => !page.IsEnd && Hero.GetInventoryItemCount(page.EssenceItemId) > 0);
    static Sprite PictureOf(MonsterBook page) => Pictures.Item(page.EssenceItemId);

    protected override void Wake()
    {
        // The target is picked at each click, so the same button leads from the detail back to the
        // continents, and closes the window from there.
        close.Does(() => (opened == null ? Ui.OnCloseIllustratedPopup : (Action)CloseDetailed)());
        back.Does(CloseDetailed);
        openTotals.Does(OpenBuffPropPopup);
        exchange.Does(Ui.OpenExchangeEssencePopup);
        exchange.Object.Active = Ui.IsMenuActivated(MenuNo.EssenceExchange);
        handIn.Does(SubmitImmediately);
        lands = [.. LandCard.Lands];
        continents.Show(lands, (Button card, Continent land) => card.Does(() => OpenDetailed(land)));
        // Sets the starting view and fills the cards, so lands and the paged view must be ready by
        // now.
        CloseDetailed();
        this.Follow(() => Hero.BagMark, Redraw);
    }

    void Redraw()
    {
        if (opened == null) UpdateContinents();
        else UpdateDetailed();
    }

    // --- The continents ---

    void CloseDetailed()
    {
        (opened, detail.Active, overview.Active) = (null, false, true);
        UpdateContinents();
    }

    void UpdateContinents()
    {
        foreach (var (index, land) in lands.Index())
        {
            // The cards were made from the same array, so one index fits both.
            var card = continents[index];
            Head(card, land, "A19_TXT_004");
            LandCard.Mark(card, land, HasEssencesFor(land));
        }
        // Takes in every continent but 0, so also the one that LandCard.Lands leaves out.
        var pages = Config.ContinentList.Where(land => land.ContinentId != 0).SelectMany(land => land.MonsterBookList).ToList();
        // With no pages at all, the divisor of 1 below gives an empty bar instead of 0 / 0.
        int full = pages.Count(page => page.IsEnd);
        (progress.Content, bar.FillAmount) = (Say("A19_TXT_002", full, pages.Count), (float)full / Math.Max(pages.Count, 1));
    }

    static void Head(SceneObject card, Continent land, string countKey) => LandCard.Head(card, land,
        IsComplete(land) ? Dye.Green(Say("A19_TXT_003")) : Say(countKey, CountFinished(land), land.MonsterBookList.Count));

    /// <summary>All continents name the same attributes, so the first one's stand for all.</summary>
    void OpenBuffPropPopup()
    {
        var book = Config.ContinentList.Where(land => land.ContinentId != 0).ToList();
        // Adds up, for each attribute, the continent's own bonus where IsComplete holds and the
        // bonuses of its finished pages. A continent that is not complete still gives what its
        // finished pages give.
        var sums = book[0].MonsterBookContinentBuffList.Take(BonusKinds).Select(kind => new BaseBuff(kind.AttrId, book.Sum(land =>
            (IsComplete(land) ? land.MonsterBookContinentBuffList.ValueOf(kind.AttrId) : 0)
            + land.MonsterBookList.Sum(page => page.GetBuffValue(kind.AttrId)))));
        totals.Show(dialogs).Sheet.Need<Rows>("Grid").Show(sums);
    }

    // --- One continent ---

    void OpenDetailed(Continent land)
    {
        (opened, overview.Active, detail.Active) = (land, false, true);
        // These bonuses don't depend on the counts, so they are filled on opening and not at each
        // redraw. The scroll is reset only here too, so that handing in keeps the player's place.
        continentBuffs.Show(land.MonsterBookContinentBuffList);
        UpdateDetailed();
        monsters.ScrollToTop();
    }

    void UpdateDetailed()
    {
        Head(header, opened, "A19_TXT_026");
        handInMark.Active = HasEssencesFor(opened);
        monsters.Show(opened.MonsterBookList, (SceneObject card, MonsterBook page) =>
        {
            card.Need<Image>("BackgroundIcon/ImageIcon").Sprite = PictureOf(page);
            card.Need<Button>("BackgroundIcon").Does(() => OpenMonsterDetailPopup(page));
            card.Need<Text>("TextName").Content = page.Name;
            card.Need<Text>("ImageBg/Text").Content = Say("A19_TXT_030", page.Count, page.EssenceCount);
            // A finished page is set to full, which caps a surplus such as 12 of 10 and avoids
            // dividing by an EssenceCount of 0, as 0 >= 0 is already finished.
            card.Need<Image>("ImageBg/Fill").FillAmount = page.IsEnd ? 1 : (float)page.Count / page.EssenceCount;
            card.Need<Rows>("TextList").Show(page.MonsterBookBuffList);
            card.Need<Button>("Button").Does(() => LandCard.GetThisIllust(page.ContinentId, page.MonsterCharacterId, Ui.OnCloseIllustratedPopup));
            (card.Need("Button").Active, card.Need("TextResult").Active) = (!page.IsEnd, page.IsEnd);
        });
    }

    void OpenMonsterDetailPopup(MonsterBook page)
    {
        var sheet = essence.Show(dialogs).Sheet;
        (sheet.Need<Text>("TitleText").Content, sheet.Need<Text>("Text").Content) = (page.Item.Name, page.Item.Description);
        sheet.Need<Image>("ImageIcon/Image").Sprite = PictureOf(page);
        sheet.Need<Text>("Props1/Text").Content = page.Item.CsRequiredHeroLevel is { } level ? Say("A19_TXT_036", level) : "";
    }

    void SubmitImmediately()
    {
        // The bag isn't checked here: with a page unfinished the event goes out, and a reply
        // without pages has its own toast. A continent with no pages goes to the else, as 0 < 0 is
        // false.
        if (CountFinished(opened) < opened.MonsterBookList.Count) SendSubmitMonsterEssenseEvent.Raise(opened.ContinentId);
        else Ui.Tell("A19_TXT_039");
    }

    public void UpdateSubmitMonsterEssence(Continent land, List<HandedIn> pages)
    {
        foreach (var (page, taken) in pages) Ui.Tell("A19_TXT_037", page.Name, taken);
        if (pages.Count == 0) Ui.Tell("A19_TXT_038");
        else if (IsComplete(land)) Ui.Tell("A19_TXT_040", land.Name);
        // Goes by opened and not by land, as the player may have changed the view before the reply
        // came.
        Redraw();
    }
}

/// <summary>A small sheet over the book. A tap beside it closes it, too.</summary>
public sealed partial class BookNote : ClosableDialog
{
    [Child("PopupBackground/Display")] SceneObject sheet;
    [Child("PopupBackground/ButtonApply")] Button confirm;

    public SceneObject Sheet => sheet;

    protected override void Wake()
    {
        base.Wake();
        confirm.Does(Hide);
        Get<Button>().Does(Hide);
    }
}

/*
 * Draws the pages of events and offers from plain data. A caller describes its steps as EventStep
 * records; EventStepsPage.Show hands them to its list, which fills one EventStepRow per step
 * through EventStepRow.Fill. The state of a step decides its text and its button. A page can also
 * get one button for the whole of it, through Offer or Grant, and these must follow Show, which
 * hides that button. OfferView stands apart and shows a single product for money.
 */
namespace Zererizoz.Client;

/// <summary>How it stands with a reward.</summary>
public enum StepState { NotReached, Claimable, Received, Barred, ForTheWinner, OnShow }

/// <summary>A step of any event: what it takes, what it gives, and its button.</summary>
public sealed record EventStep(string Title, string Note, IEnumerable<CellFill> Things, StepState State, Action Claim = null)
{
    /// <summary>
    /// These three are text keys, translated by the row when it is filled, so an event can replace
    /// them with its own wording.
    /// </summary>
    public string ButtonKey { get; init; } = "A35_BTN_004";
    public string ReceivedKey { get; init; } = "A35_TXT_010";
    public string NotReachedKey { get; init; } = "A35_TXT_011";

    /// <summary>
    /// Being reached is tested first: a step that isn't reached counts as NotReached even if
    /// isRewarded is true.
    /// </summary>
    public static StepState StateOf(bool isReached, bool isRewarded) =>
        !isReached ? StepState.NotReached : isRewarded ? StepState.Received : StepState.Claimable;

    /// <param name="count">0 for a thing that is given without one.</param>
    public static string Name(int itemId, int count)
    {
        // An unknown item gives a null name instead of an exception.
        string name = Config.ItemList.Find(itemId)?.Name;
        return count == 0 ? name : Say("A35_TXT_057", name, count);
    }

    /// <summary>Days, and then hours, minutes and seconds.</summary>
    public static string TimeLeft(TimeSpan left) => $"{Say("A35_TXT_036", left.Days)} {Say("A35_TXT_037", left.Hours, left.Minutes, left.Seconds)}";
}

public sealed partial class EventStepRow : Behaviour
{
    /// <summary>
    /// The width reserved for the cells is computed from these, so they have to agree with the
    /// layout of the row.
    /// </summary>
    const float Margin = 28, CellWidth = 92;

    [Child("Title")] Text title;
    [Child("Note")] Text note;
    [Child("Cells")] Rows cells;
    [Child("State")] Text state;
    [Child("Button_Receive")] Button receive;
    [Child("Button_Receive/Text")] Text caption;

    public static void Fill(EventStepRow row, EventStep step)
    {
        (row.title.Content, row.note.Content, row.caption.Content) = (step.Title, step.Note, Say(step.ButtonKey));
        row.cells.Show(step.Things, areTaken: step.State == StepState.Received);
        // Title and note begin to the right of the cells: three things give 28 + 92 * 3 = 304.
        // Things is enumerated again here, so a lazy sequence must yield the same things twice.
        float textsLeft = Margin + CellWidth * step.Things.Count();
        // Only X is replaced; the lower edge keeps its place.
        foreach (var text in (Text[])[row.title, row.note]) text.Rectangle.OffsetMin = text.Rectangle.OffsetMin with { X = textsLeft };
        // Claimable and Barred speak through their button and OnShow has nothing to say, so these
        // get an empty text, which also clears what a reused row showed before.
        row.state.Content = step.State switch
        {
            StepState.NotReached => Say(step.NotReachedKey),
            StepState.Received => Say(step.ReceivedKey),
            StepState.ForTheWinner => Say("A35_TXT_012"),
            _ => "",
        };
        (row.receive.Object.Active, row.receive.IsInteractable) = (step.State is StepState.Claimable or StepState.Barred, step.State == StepState.Claimable);
        // Barred shows the button but it can't be pressed. A step without a Claim leaves the
        // button's action alone.
        if (step.Claim != null) row.receive.Does(step.Claim);
    }
}

/// <summary>The page of an event with steps: a banner, a ribbon and a list.</summary>
public sealed partial class EventStepsPage : Behaviour, IWakesFirst
{
    [Child("Banner")] Image banner;
    [Child("Banner/Title")] Text title;
    [Child("Banner/Text")] Text about;
    [Child("Frame/Ribbon")] Text ribbon;
    [Child("Frame/Status")] public Countdown Status;
    [Child("Frame/Steps")] public Rows Steps;
    [Child("Buy")] SceneObject sale;
    [Child("Buy/Note")] SceneObject saleNote;
    [Child("Buy/Button")] Button buy;
    [Child("Buy/Button/Text")] Text price;

    /// <summary>
    /// Hides the sale button, so a page that was an offer before doesn't keep it. Call Offer or
    /// Grant afterwards if the page needs one.
    /// </summary>
    public void Show(string picture, string heading, string text, string ribbonText, string status, IEnumerable<EventStep> steps)
    {
        Config.SetImage(banner, picture);
        (title.Content, about.Content, ribbon.Content, sale.Active) = (heading, text, ribbonText, false);
        Status.Stop(status);
        Steps.Show<EventStepRow, EventStep>(steps, EventStepRow.Fill);
    }

    /// <param name="pressed">null while it isn't for sale.</param>
    public void Offer(string priceText, Action pressed)
    {
        // Grant hides the note, so it has to run before the note is switched on.
        Grant(priceText, pressed);
        saleNote.Active = true;
    }

    /// <summary>One button for all that is on the page.</summary>
    public void Grant(string caption, Action pressed)
    {
        // Stops the countdown without a status text, unlike Show, which passes one.
        Status.Stop();
        (sale.Active, saleNote.Active, price.Content, buy.IsInteractable) = (true, false, caption, pressed != null);
        // With null the button is visible but disabled, and its earlier action isn't touched.
        if (pressed != null) buy.Does(pressed);
    }
}

/// <summary>Something for real money: its poster, what it holds, and its price.</summary>
public sealed partial class OfferView : Behaviour, IWakesFirst
{
    [Child("Image")] Image poster;
    [Child("Image/Title")] Text title;
    [Child("Image/Text")] Text about;
    [Child("Image/Cells")] Rows cells;
    [Child("Image/TextBuyRemainingCount")] Text count;
    [Child("ButtonBuy")] Button buy;
    [Child("ButtonBuy/Text")] Text price;
    [Child("OriginalPrice")] Text originalPrice;

    public void Show(string picture, string name, string text, IEnumerable<(int ItemId, int Count, bool IsBound)> content, string countText)
    {
        Config.SetImage(poster, picture);
        (title.Content, count.Content) = (name, countText);
        // The text comes first, then a line for each thing. Empty strings are dropped, so a
        // product without a text starts right with its things.
        about.Content = string.Join('\n', content.Select(one => EventStep.Name(one.ItemId, one.Count)).Prepend(text).Where(line => line != ""));
        cells.Show(content, (ThingCell cell, (int ItemId, int Count, bool IsBound) one) => cell.ShowItem(one.ItemId, one.Count, one.IsBound));
    }

    /// <param name="usual">null or "0" without a discount.</param>
    public void Sell(string priceText, string usual, bool isBuyable, Action pressed)
    {
        (price.Content, buy.IsInteractable) = (priceText, isBuyable);
        // The usual price is compared as text: only null and exactly "0" hide it.
        originalPrice.Content = usual is null or "0" ? "" : Say("A35_TXT_083", usual);
        // The action is set even if the product can't be bought; the disabled button is what holds
        // it back.
        buy.Does(pressed);
    }

    /// <summary>
    /// Translates a package into the general Show and Sell, in that order, so both kinds of offer
    /// share one layout.
    /// </summary>
    public void Show(PackageProduct package, Action pressed)
    {
        string name = Config.Dic.Find(package.InAppProductKey) ?? ""; // the store's number for it is a text's key with some servers only
        // What remains is kept from going below zero: with a limit of 3 and 5 bought, the text
        // gets 0 and 3.
        Show(package.ImageName, name, "", package.PackageProductItemList.Select(item => (item.ItemId, item.Count, item.Owned)),
            Say("A20_TXT_106", Math.Max(0, package.BuyLimitCount - package.BuyCount), package.BuyLimitCount));
        Sell(package.PriceString, package.OriginalPriceString, package.Buyable, pressed);
    }
}

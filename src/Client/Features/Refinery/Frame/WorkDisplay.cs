namespace Zererizoz.Client;

/// <summary>
/// One tab of a refinery. It holds what the player has chosen, and <see cref="Draw"/> shows all of that anew after every change.
/// Its button checks the <see cref="Bill"/>, asks what has to be asked, and sends.
/// </summary>
public abstract partial class WorkDisplay : Behaviour
{
    /// <summary>The keys of the questions: tradeable money will go, and tradeable gear will be bound.</summary>
    protected const string TakesTradeableMoney = "A05_TXT_058", WillBind = "A05_TXT_059";

    /// <summary>The key of the question after losses that no other question follows.</summary>
    const string GoOn = "A05_TXT_906";

    [Child("Stage")] SceneObject stage;
    [Child("ImageBotLeftBg/Price")] PriceTag price;
    [Child("ImageBotRightBg/TextValue")] Text rate;
    [Child("ButtonApply")] Button apply;

    Toggle useOwned;

    public EnhancementPage Page { get; set; }

    /// <summary>Where the result shows.</summary>
    public SceneObject Stage => stage;

    /// <summary>Null for a display that always spends bound stock first.</summary>
    protected virtual string UseOwnedPath => "ImageMidBg/Resource/Toggles/ToggleLeft";

    protected bool UseOwned => useOwned == null || useOwned.IsOn;

    protected override void Wake()
    {
        apply.Does(Apply);
        if (UseOwnedPath != null) useOwned = Need<Toggle>(UseOwnedPath);
    }

    /// <summary>The tab begins anew.</summary>
    public virtual void InitDisplay()
    {
        if (useOwned != null) useOwned.SetSilently(true);
        Refresh();
    }

    /// <summary>Shows the hero's things as they are now.</summary>
    public virtual void Refresh() => Draw();

    /// <param name="gear">the one that a work has been done on; null if it has made something.</param>
    /// <returns>whether the tab shows that work.</returns>
    public virtual bool IsAbout(HeroGear gear) => true;

    /// <summary>Work of this tab's kind has been done, whether on the gear that is chosen now or on another.</summary>
    public virtual void Conclude(HeroGear gear, bool isSuccess) { }

    protected abstract void Draw();

    protected abstract void Apply();

    /// <param name="chance">with null, the display shows none.</param>
    protected void ShowTerms(Cost cost, string chance)
    {
        price.Show(cost);
        (rate.Object.Parent.Active, rate.Content) = (chance != null, chance ?? "");
    }

    // --- Sending ---

    /// <summary>What the hero would lose for good, a sentence each. The price and the materials are plain to see, and need none.</summary>
    protected abstract string[] Losses { get; }

    /// <returns>the key of the question whether stock may go that he would rather keep, or that binds his gear; null for none.</returns>
    protected abstract string StockAlert(Bill bill);

    /// <summary>
    /// Every request goes through here, and nothing dear goes unasked. It shows the way to the first thing that is short. If nothing is, it asks the
    /// questions in turn, of which the first names all losses, and then sends.
    /// </summary>
    /// <param name="lastAlert">the key of one more question; null for none.</param>
    protected void AskAndSend(Bill bill, Action send, string lastAlert = null)
    {
        if (Page.Hub.MustWait) return;
        string[] questions = [.. ((string[])[StockAlert(bill), lastAlert]).OfType<string>().Select(key => Say(key))];
        if (Losses is { Length: > 0 } losses)
            questions = [string.Join("\n", [.. losses, questions.FirstOrDefault(Say(GoOn))]), .. questions.Skip(1)];
        Proceed(bill, questions, send);
    }

    void Proceed(Bill bill, string[] questions, Action send, bool hasAsked = false)
    {
        if (Array.Find(bill.Resources, resource => !resource.IsEnough) is { IsRequire: true } lacking) ShowWay(ShortageOf(lacking.ItemId));
        else if (!bill.Price.IsAffordable) ShowWay(bill.Price.Money.Shortage());
        else if (questions is [var first, .. var rest]) Page.Hub.OpenAlert(first, () => Proceed(bill, rest, send, hasAsked: true), hasAsked);
        else Page.Hub.Work(() => Send(send));
    }

    protected virtual void Send(Action send) => send();

    void ShowWay(ShortageItem? shortage)
    {
        if (shortage is { } known) Page.Hub.OpenGetWayEvent.Raise(known);
        else Ui.Tell("A05_TXT_200");
    }

    /// <returns>null for an item to which the game shows no way.</returns>
    protected virtual ShortageItem? ShortageOf(int itemId) => itemId switch
    {
        > Items.ElementStone and <= Items.ElementStone + 5 => ShortageItem.Card,
        (> Items.WeaponRune and <= Items.WeaponRune + 5) or (> Items.ArmorRune and <= Items.ArmorRune + 5) => ShortageItem.Rune,
        Items.Orichalcum => ShortageItem.Orichalcum, Items.ShiningOrichalcum => ShortageItem.ShiningOrichalcum,
        Items.BrilliantOrichalcum => ShortageItem.BrilliantOrichalcum, Items.AwakeningBoard => ShortageItem.AwakeningBoard,
        Items.ProtectionScroll => ShortageItem.ProtectScroll, Items.Seed => ShortageItem.Seed,
        > Items.UltimateGemPiece and <= Items.UltimateGemPiece + 5 => ShortageItem.GemPeice,
        > Items.UltimateGem and <= Items.UltimateGem + 5 => ShortageItem.Gem,
        Items.MarblePiece => ShortageItem.MarblePiece, Items.RiddlePiece => ShortageItem.DoubtPiece,
        _ => null,
    };
}

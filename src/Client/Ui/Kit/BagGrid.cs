namespace Zererizoz.Client;

/// <summary>
/// Pages of twenty cells: the hero's bag with the rented one behind it, his warehouse, or anything else that lies in numbered slots.
/// <code>
/// bag.Tapped.On(this, pages.OpenInventoryHeroItemInfo);
/// bag.ClosedTapped.On(this, pages.OpenExtendSlot);
/// bag.RentalAsked.On(this, pages.OpenBuyRentalBag);
/// bag.ShowBag();
/// </code>
/// The page in view is made at once, the others one a frame. It draws again when it is told to, and when the rental or the wait for a slot ends.
/// </summary>
public sealed partial class BagGrid : Behaviour, IWakesFirst, IWheelHandler
{
    public const int PageSize = 20;

    /// <summary>More than these have to shrink.</summary>
    const int MostDots = 8;

    [Child("View")] PageView view;
    [Child("View/List")] SceneObject list;
    [Child("Pages")] Tabs dots;
    [Child("ButtonPrevious")] Button previous;
    [Child("ButtonNext")] Button next;
    [Child("Header")] SceneObject header;
    [Child("Header/Text")] Text title;
    [Child("Header/TextCount")] Text usage;
    [Child("Rental")] RentalHeader rental;

    /// <summary>With an occupied slot of the bag or the warehouse.</summary>
    public readonly Signal<InventorySlot> Tapped = new();

    /// <summary>With the number of a slot that isn't open yet.</summary>
    public readonly Signal<int> ClosedTapped = new();

    public readonly Signal RentalAsked = new();

    readonly Dictionary<(int SlotNo, bool IsExtra), ThingCell> cells = [];
    readonly HashSet<int> madePages = [];
    Action<ThingCell, int, bool> draw;
    Func<SlotExtension> extension;
    Func<string> count;
    int capacity, extraCapacity;
    (bool IsNextFree, bool IsRented, int Level, int BattlePower) drawnState;

    /// <summary>Adds what the window knows to a cell that was just drawn: that it is picked, or not to be had. The slot is null for an empty one.</summary>
    public Action<ThingCell, InventorySlot> Decorate { get; set; }

    /// <summary>Whether gear tells if it would make the hero stronger.</summary>
    public bool HasArrows { get; set; } = true;

    /// <summary>What the pictures of this window's slots don't tell.</summary>
    public PictureMarks Without { get; set; }

    public int Page => Math.Max(dots.Current, 0);

    int MainPages => (capacity + PageSize - 1) / PageSize;
    int PageCount => MainPages + (extraCapacity + PageSize - 1) / PageSize;

    /// <summary>All that the look of a store's slots depends on, besides what lies in them.</summary>
    (bool, bool, int, int) State =>
        extension == null ? default : (extension().IsNextFree, Hero.IsExtraInventoryUseable, Hero.TotalLevel, Hero.BattlePower);

    protected override void Wake()
    {
        view.PageChanged.On(this, dots.Show);
        dots.Changed.On(this, Turned);
        previous.Does(() => GoTo(Page - 1));
        next.Does(() => GoTo(Page + 1));
        rental.Asked.On(this, RentalAsked.Raise);
    }

    /// <param name="isExtendable">without, closed slots only show their locks.</param>
    public void ShowBag(bool isExtendable = true) => ShowStore(
        Say("A99_TXT_933"), () => Hero.InventoryList, () => SlotExtension.OfBag, Config.GameConfig.InventorySlotMaxCount,
        Config.GameConfig.ExtraInventorySlotCount, isExtendable);

    public void ShowWarehouse() =>
        ShowStore(Say("A99_TXT_934"), () => Hero.WarehouseList, () => SlotExtension.OfWarehouse, Config.GameConfig.WarehouseSlotMaxCount, 0, true);

    /// <summary>Slots of any other kind, such as those of pets.</summary>
    /// <param name="drawSlot">shows the slot of that number in the cell, and says what a tap does.</param>
    /// <param name="used">how many of the slots are filled.</param>
    public void Show(string name, int slotCount, Action<ThingCell, int> drawSlot, Func<int> used)
    {
        (extension, draw, count) = (null, (cell, slotNo, _) => drawSlot(cell, slotNo), () => $"{used()} / {slotCount}");
        Lay(name, slotCount, 0);
    }

    void ShowStore(string name, Func<List<InventorySlot>> slots, Func<SlotExtension> store, int most, int extra, bool isExtendable)
    {
        (extension, count) = (store, () => $"{slots().Count(slot => !slot.IsExtraSlot)} / {store().OpenCount}");
        draw = (cell, slotNo, isExtra) =>
            DrawSlot(cell, slotNo, isExtra, slots().Find(slot => slot.SlotNo == slotNo && slot.IsExtraSlot == isExtra), isExtendable);
        Lay(name, Math.Max(most, store().OpenCount), extra);
    }

    void DrawSlot(ThingCell cell, int slotNo, bool isExtra, InventorySlot slot, bool isExtendable)
    {
        var store = extension();
        bool isOpen = isExtra ? Hero.IsExtraInventoryUseable : slotNo < store.OpenCount, isOffered = !isExtra && isExtendable && store.Offers(slotNo);
        if (slot != null || isOpen) cell.Show(slot, HasArrows, Without);
        else cell.ShowClosed(isOffered && slotNo == store.OpenCount);
        cell.HasNotice = isOffered && slotNo == store.OpenCount && store.IsNextFree;
        cell.Tapped = slot != null ? () => Tap(slot) : isOffered ? () => ClosedTapped.Raise(slotNo) : null;
        Decorate?.Invoke(cell, slot);
    }

    /// <summary>Whatever shows the bag isn't told of all that happens to it: potions are drunk by themselves.</summary>
    void Tap(InventorySlot slot)
    {
        if (Hero.Has(slot)) Tapped.Raise(slot);
        else Redraw();
    }

    void Lay(string name, int slotCount, int extraCount)
    {
        title.Content = name;
        if ((capacity, extraCapacity) != (slotCount, extraCount))
        {
            (capacity, extraCapacity) = (slotCount, extraCount);
            cells.Clear();
            madePages.Clear();
            list.DestroyChildren();
            for (int page = 0; page < PageCount; page++) Make("BagPage", list, $"Grid{page}");
            dots.Label(Enumerable.Range(0, PageCount).Select(page => page < MainPages ? $"{page + 1}" : "+"));
            dots.Object.LocalScale = new(Math.Min(1, MostDots / (float)Math.Max(PageCount, 1)));
        }
        Redraw();
        dots.Show(Math.Clamp(Page, 0, Math.Max(PageCount - 1, 0)));
    }

    SceneObject Make(string template, SceneObject parent, string name)
    {
        var made = App.Resources.Load<SceneObject>($"common/{template}").Copy(parent);
        made.Name = name;
        return made;
    }

    public void GoTo(int page)
    {
        if (page >= 0 && page < PageCount) dots.Show(page);
    }

    /// <summary>Over the pages themselves their view turns them.</summary>
    void IWheelHandler.Turn(PointerEvent e) => GoTo(Page + e.PageTurn);

    void Turned(int page)
    {
        MakeCells(page);
        view.GoTo(page);
        (previous.IsInteractable, next.IsInteractable) = (page > 0, page < PageCount - 1);
        rental.Object.Active = extraCapacity > 0 && page >= MainPages;
        header.Active = !rental.Object.Active;
    }

    protected override void Frame()
    {
        if (drawnState != State) Redraw();
        for (int page = 0; page < PageCount; page++)
            if (MakeCells(page)) return;
    }

    /// <returns>false if the page had its cells.</returns>
    bool MakeCells(int page)
    {
        if (page >= PageCount || !madePages.Add(page)) return false;
        bool isExtra = page >= MainPages;
        int first = (isExtra ? page - MainPages : page) * PageSize, end = Math.Min(first + PageSize, isExtra ? extraCapacity : capacity);
        for (int slotNo = first; slotNo < end; slotNo++)
            draw(cells[(slotNo, isExtra)] = Make("Cell", list.Child(page), $"InvenItem{slotNo:000}").Get<ThingCell>(), slotNo, isExtra);
        return true;
    }

    /// <returns>null while the cell's page isn't made; it is drawn when it is.</returns>
    public ThingCell CellOf(int slotNo, bool isExtraSlot = false) => cells.GetValueOrDefault((slotNo, isExtraSlot));

    public void Redraw(int slotNo, bool isExtraSlot = false)
    {
        if (CellOf(slotNo, isExtraSlot) is { } cell) draw(cell, slotNo, isExtraSlot);
        if (count != null) usage.Content = count();
    }

    public void Redraw()
    {
        if (draw == null) return;
        (drawnState, usage.Content) = (State, count());
        foreach (var ((slotNo, isExtra), cell) in cells) draw(cell, slotNo, isExtra);
    }
}

/// <summary>Stands above the rented bag: how long it is still rented, the button that rents it, and what there is to know of it.</summary>
public sealed partial class RentalHeader : Behaviour
{
    [Child("TextRemainingTime")] Countdown timeLeft;
    [Child("ButtonBuy")] Button buy;
    [Child("ImageHelp")] Button help;
    [Child("PanelRentalBagDescription")] SceneObject description;
    [Child("PanelRentalBagDescription/ButtonClose")] Button closeDescription;

    public readonly Signal Asked = new();

    protected override void Wake()
    {
        buy.Does(Asked.Raise);
        help.Does(() => description.Active = true);
        closeDescription.Does(() => description.Active = false);
        timeLeft.Format = left => Say("A20_TXT_104", left.Days, left.Hours, left.Minutes, left.Seconds);
    }

    protected override void Shown() => Fill();
    protected override void Hidden() => description.Active = false;

    protected override void Frame()
    {
        if (buy.Object.Active == Hero.IsExtraInventoryUseable) Fill();
    }

    void Fill()
    {
        buy.Object.Active = !Hero.IsExtraInventoryUseable;
        if (Hero.IsExtraInventoryUseable) timeLeft.Follow(() => Hero.ExtraInventoryRemainingTime ?? 0);
        else timeLeft.Stop(Hero.ExtraInventoryRemainingTime == null ? "" : Dye.Red(Say("A35_TXT_034")));
    }
}

namespace Zererizoz.Client;

/// <summary>The warehouse beside the hero's bag. A tap moves a slot's content to the other side, at once or by way of its card.</summary>
public sealed partial class PopupWarehouseControl : Behaviour, IBagWindow
{
    const string Stored = "PopupBackground/Warehouse/";
    const int Extender = 1, Sorter = 2;

    [Child("PopupBackground/ImageInventory")] BagGrid bag;
    [Child("PopupBackground/ImageWarehouse")] BagGrid warehouse;
    [Child("PopupBackground/Inventory/ButtonArrange")] Button arrangeBag;
    [Child(Stored + "ButtonArrange")] Button arrangeWarehouse;
    [Child(Stored + "ButtonAutoInsert")] Toggle autoInsert;
    [Child(Stored + "ButtonAutoInsert/Label")] Text autoInsertLabel;
    [Child(Stored + "ButtonGoldManagement")] Button manageGold;
    [Child(Stored + "ImageGold/Text")] Text storedGold;
    [Child(Stored + "ImageBelongGold/Text")] Text storedOwnGold;

    /// <summary>With the last slot of the warehouse to open.</summary>
    public readonly Signal<int> ExtendSlots = new();

    /// <summary>With this window's number, and the last slot of the bag to open.</summary>
    public readonly Signal<int, int> ExtendInvenSlots = new();

    public readonly Signal<int> ArrangeInventory = new();
    public readonly Signal SendBuyRentalBagEvent = new();

    readonly WindowPart<GoldDialog> goldDialog = new("gui_warehouse", "PopupGoldManagement");

    public BagHost Host => BagHost.Warehouse;

    protected override void Wake()
    {
        var offers = new BagOffers(this, SendBuyRentalBagEvent.Raise, slotNo => ExtendInvenSlots.Raise(Extender, slotNo), ExtendSlots.Raise);
        offers.Serve(bag);
        bag.Tapped.On(this, slot => ClickInventorySlot(slot, isInventory: true));
        warehouse.Tapped.On(this, slot => ClickInventorySlot(slot, isInventory: false));
        warehouse.ClosedTapped.On(this, offers.OfferWarehouseSlots);
        arrangeBag.Does(SortBag);
        arrangeWarehouse.Does(SortWarehouse);
        manageGold.Does(DisplayGoldManagement);

        App.Preferences.SetDefault(PreferenceKeys.UserWarehouseAuto, 1);
        autoInsert.SetSilently(App.Preferences.IsOn(PreferenceKeys.UserWarehouseAuto));
        autoInsert.Changed.On(this, SetAutoInsert);
        SetAutoInsert(autoInsert.IsOn);
        bag.Decorate = warehouse.Decorate = (cell, slot) => cell.ShowTier(slot);
        bag.ShowBag();
        warehouse.ShowWarehouse();
        UpdateUserGold();
    }

    void SetAutoInsert(bool isOn)
    {
        App.Preferences.Switch(PreferenceKeys.UserWarehouseAuto, isOn);
        autoInsertLabel.Content = Say(isOn ? "A06_BTN_002" : "A06_BTN_005");
    }

    static void DisplayToast(string key) => Ui.Tell(key);

    void SortBag() => ArrangeInventory.Raise(Sorter);
    static void SortWarehouse() => Requests.SendArrangeWarehouse();
    void DisplayGoldManagement() => goldDialog.Show(Object).Begin();

    // --- Moving things ---

    void ClickInventorySlot(InventorySlot slot, bool isInventory)
    {
        Action<InventorySlot, int> move = isInventory ? PutIn : TakeOut;
        if (slot.IsExpired) DisplayToast("A03_TXT_518");
        else if (autoInsert.IsOn) move(slot, slot.Count);
        else OpenCard(slot, isInventory, move);
    }

    void OpenCard(InventorySlot slot, bool isInventory, Action<InventorySlot, int> move)
    {
        var (card, item) = (InfoCard.Over(Object), (slot.SlotItem as HeroItem)?.Item);
        var (button, key) = isInventory ? ("ButtonIn", "A06_BTN_022") : ("ButtonOut", "A06_BTN_023");
        bool hasChoice = item != null && slot.Count > 1;
        card.Show(slot, item is { ItemType: ItemKind.Quest } ? null : new()
        {
            Buttons = [new(button, Say(key), () => move(slot, hasChoice ? card.Count : slot.Count))],
            Choice = hasChoice ? new(1, slot.Count) { Least = 1 } : null,
            Price = item == null ? null : CardPrice.OfSelling(item, isBound: false),
        });
    }

    /// <summary>Only the server knows whether an item finds a stack to join.</summary>
    void PutIn(InventorySlot slot, int count)
    {
        Ui.PlaySound("PUT");
        if (slot.IsExpired) DisplayToast("A03_TXT_518");
        else if (slot.SlotItem is HeroGear && Hero.WarehouseList.Count >= Hero.WarehouseSlotCount) DisplayToast("A06_TXT_014");
        else if (slot.SlotItem is HeroItem { Item.ItemType: ItemKind.Quest }) DisplayToast("A06_TXT_016");
        else Requests.SendWarehouseDepositItem(count, slot.SlotNo, slot.IsExtraSlot);
    }

    void TakeOut(InventorySlot slot, int count)
    {
        Ui.PlaySound("PUT");
        if (slot.SlotItem is HeroGear && Hero.UseableInventorySlotCount < 1) DisplayToast("A06_TXT_015");
        else Requests.SendWarehouseWithdrawItem(count, slot.SlotNo);
    }

    // --- News ---

    public void UpdateInventorySlot(int slotNo, bool isExtraSlot) => bag.Redraw(slotNo, isExtraSlot);
    public void UpdateInventorySlotAll() => bag.Redraw();
    public void UpdateWarehouseSlot(int slotNo) => warehouse.Redraw(slotNo);
    public void UpdateWarehouseSlotAll() => warehouse.Redraw();
    public void UpdateExtendWarehouseSlot() => warehouse.Redraw();
    public void UpdateUserGold() => (storedGold.Content, storedOwnGold.Content) = ($"{Hero.WarehouseGold:n0}", $"{Hero.WarehouseOwnGold:n0}");

    // --- Called by name only ---

    public void AutoInsertOn() => autoInsert.IsOn = true;
    public void AutoInsertOff() => autoInsert.IsOn = false;
}

/// <summary>Moves gold of one kind into the warehouse or out of it. The amount is the one that it shows.</summary>
public sealed partial class GoldDialog : ClosableDialog
{
    [Child("PopupBackground/ImageGoldManagement/Toggles/ToggleBelongGold")] Toggle bound;
    [Child("PopupBackground/ImageGoldManagement/GoldQuantity/ButtonInputGoldQuantity")] Button type;
    [Child("PopupBackground/ImageGoldManagement/GoldQuantity/ButtonInputGoldQuantity/Text")] Text shown;
    [Child("PopupBackground/ButtonStorage")] Button store;
    [Child("PopupBackground/ButtonGetBack")] Button pull;

    long amount;

    protected override void Wake()
    {
        base.Wake();
        type.Does(() => NumberDialog.Open(this, new(Say("A06_NAME_003"), 0, Limits.Money)
        {
            Entered = Show, Overflowed = () => Ui.Tell("A21_TXT_007"),
        }));
        store.Does(() => Move(bound.IsOn ? Hero.OwnGold : Hero.Gold, Requests.SendWarehouseDepositGold));
        pull.Does(() => Move(bound.IsOn ? Hero.WarehouseOwnGold : Hero.WarehouseGold, Requests.SendWarehouseWithdrawGold));
    }

    public void Begin() => Show(0);

    void Show(long gold) => (amount, shown.Content) = (gold, $"{gold:n0}");

    void Move(long stock, Action<long, bool> send)
    {
        if (stock < amount)
        {
            Ui.Tell(bound.IsOn ? "A06_TXT_010" : "A06_TXT_009");
            return;
        }
        send(amount, bound.IsOn);
        Hide();
    }
}

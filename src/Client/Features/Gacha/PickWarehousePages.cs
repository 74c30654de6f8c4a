namespace Zererizoz.Client;

/// <summary>Below a warehouse and the bag beside it: their buttons that sort, and whether a tap takes a prize out at once.</summary>
public sealed partial class WithdrawBar : Behaviour
{
    [Child("ButtonAuto")] Button auto;
    [Child("ButtonManual")] Button manual;
    [Child("TextHint")] Text hint;
    [Child("ButtonWarehouseArrange")] Button arrangeWarehouse;
    [Child("ButtonInventoryArrange")] Button arrangeInventory;

    public bool IsAuto => auto.Object.Active;

    /// <param name="preference">keeps the mode.</param>
    public void Begin(string preference, Action sortWarehouse, Action sortInventory)
    {
        App.Preferences.SetDefault(preference, 1);
        Switch(App.Preferences.IsOn(preference));
        auto.Does(() => Switch(false));
        manual.Does(() => Switch(true));
        arrangeWarehouse.Does(sortWarehouse);
        arrangeInventory.Does(sortInventory);

        void Switch(bool isAuto)
        {
            App.Preferences.Switch(preference, isAuto);
            (auto.Object.Active, manual.Object.Active, hint.Content) = (isAuto, !isAuto, Say(isAuto ? "DRAW_HINT_AUTO" : "DRAW_HINT_MANUAL"));
        }
    }
}

/// <summary>Drawn gear and items beside the hero's bag. A slot is always taken out whole.</summary>
public sealed partial class PickWarehousePage : Behaviour
{
    [Child("ImageWarehouse")] BagGrid warehouse;
    [Child("ImageInventory")] BagGrid bag;
    [Child("Bar")] WithdrawBar bar;

    public BagGrid Bag => bag;

    public void Begin(SceneObject window, Action arrangeBag)
    {
        bar.Begin(PreferenceKeys.UserPickWarehouseAuto, Requests.SendArrangePickWarehouse, arrangeBag);
        bag.Decorate = (cell, slot) => cell.ShowTier(slot);
        bag.Tapped.On(this, slot => OpenCard(window, slot));
        bag.ShowBag();
        warehouse.Show(Say("A21_BTN_105"), Config.GameConfig.PickWarehouseSlotCount, DrawSlot, () => Hero.PickProductList.Count);

        void DrawSlot(ThingCell cell, int slotNo)
        {
            var slot = Hero.PickProductList.Find(one => one.SlotNo == slotNo);
            cell.Show(slot);
            cell.ShowTier(slot);
            if (slot != null) cell.Tapped = () => Tap(slot);
        }

        void Tap(InventorySlot slot)
        {
            if (bar.IsAuto) TakeOut(slot);
            else OpenCard(window, slot, new("ButtonOut", Say("A21_BTN_086"), () => TakeOut(slot)));
        }
    }

    /// <param name="takeOut">the cards of unidentified gear and of quest items have no room for it.</param>
    public static void OpenCard(SceneObject window, InventorySlot slot, CardButton takeOut = null) => InfoCard.Over(window).Show(slot, slot.SlotItem switch
    {
        HeroGear { Identified: true } => new() { Buttons = [takeOut] },
        HeroItem { Item.ItemType: not ItemKind.Quest } => new() { Buttons = [takeOut] },
        _ => null,
    });

    /// <summary>Only the server knows whether an item finds a stack to join.</summary>
    static void TakeOut(InventorySlot slot)
    {
        if (slot.SlotItem is HeroGear && Hero.UseableInventorySlotCount < 1) Ui.Tell("A21_TXT_009");
        else Requests.SendPickWarehouseWithdrawItem(slot.Count, slot.SlotNo);
    }

    public void Redraw()
    {
        warehouse.Redraw();
        bag.Redraw();
    }
}

/// <summary>Drawn pets beside those that the hero keeps. A button turns the page to the exchange of points, and back.</summary>
public sealed partial class PickPetWarehousePage : Behaviour
{
    [Child("Pets")] SceneObject pets;
    [Child("Pets/ImageWarehouse")] BagGrid warehouse;
    [Child("Pets/ImageInventory")] BagGrid inventory;
    [Child("Pets/Bar")] WithdrawBar bar;
    [Child("Pets/ButtonExchange")] Button toExchange;
    [Child("Exchange")] GoodsExchangePage exchange;
    [Child("Exchange/ButtonPets")] Button toPets;

    bool isExchangeBegun;

    public void Begin(SceneObject window)
    {
        var constants = Config.GameConfig;
        bar.Begin(PreferenceKeys.UserPickPetWarehouseAuto, Requests.SendArrangePickPetWarehouse, Requests.SendArrangePetInventory);
        inventory.Show(Say("A31_BTN_005"), constants.PetInventorySlotCount,
            (cell, slotNo) => DrawPet(cell, Hero.PetInventorySlotList, slotNo), () => Hero.PetInventorySlotList.Count);
        warehouse.Show(Say("A21_BTN_106"), constants.PickPetWarehouseSlotCount, DrawWaiting, () => Hero.PickPetWarehouseSlotList.Count);
        toExchange.Does(ShowExchange);
        toPets.Does(() => (pets.Active, exchange.Object.Active) = (true, false));

        void DrawWaiting(ThingCell cell, int slotNo)
        {
            if (DrawPet(cell, Hero.PickPetWarehouseSlotList, slotNo) is not { } slot) return;
            cell.Tapped = () =>
            {
                if (bar.IsAuto) Withdraw(slot);
                else OpenCard(window, slot.HeroPet, new("ButtonEquip", Say("A06_BTN_023"), () => Withdraw(slot)));
            };
        }

        PetInventorySlot DrawPet(ThingCell cell, List<PetInventorySlot> slots, int slotNo)
        {
            var slot = slots.Find(slot => slot.SlotNo == slotNo);
            cell.ShowKept(slot?.HeroPet);
            if (slot != null) cell.Tapped = () => OpenCard(window, slot.HeroPet);
            return slot;
        }
    }

    public static void OpenCard(SceneObject window, HeroPet pet, CardButton takeOut = null) =>
        InfoCard.Over(window).Show(PetSheet.Of(pet).AsPrize(), new() { Buttons = [takeOut] });

    static void Withdraw(PetInventorySlot slot) => Ui.SendPickPetWarehouseWithdraw(slot.SlotNo);

    public void Redraw()
    {
        warehouse.Redraw();
        inventory.Redraw();
    }

    void ShowExchange()
    {
        (pets.Active, exchange.Object.Active) = (false, true);
        if (!isExchangeBegun)
        {
            exchange.Begin(Config.PickPointExchangeProductList, Requests.SendPickPointExchangeProductBuy);
            Ui.DayChange.Begun.On(this, Requests.SendPickPointExchangeProductBuyCountList);
        }
        isExchangeBegun = true;
        Requests.SendPickPointExchangeProductBuyCountList();
    }

    /// <summary>Draws on the other pages have earned points meanwhile.</summary>
    protected override void Shown() => RedrawExchange();

    public void RedrawExchange()
    {
        if (isExchangeBegun) exchange.Fill();
    }
}

namespace Zererizoz.Client;

// What the player does with his bag, in whichever window shows it: selling, splitting, sorting, more slots and the rented bag.
public sealed partial class GameUI
{
    // The windows have one set of numbers for extending, and another for sorting.
    static readonly BagHost?[] Extenders = [BagHost.Character, BagHost.Warehouse, BagHost.GachaShop, BagHost.Deal];
    static readonly BagHost?[] Sorters = [null, BagHost.Character, BagHost.Warehouse, BagHost.Market, BagHost.Deal, BagHost.GachaShop];

    /// <summary>The number of the window that last asked for either.</summary>
    int askingWindow;

    /// <summary>Those that are open.</summary>
    IBagWindow[] BagWindows => [.. openWindows.Values.Where(open => !open.Object.IsDestroyed).Select(open => open.Control).OfType<IBagWindow>()];

    /// <returns>null while that window is closed.</returns>
    IBagWindow BagWindow(BagHost? host) => Array.Find(BagWindows, window => window.Host == host);

    bool HasFreeSlot()
    {
        if (Hero.UseableInventorySlotCount < 1) Tell("A35_TXT_064");
        return Hero.UseableInventorySlotCount >= 1;
    }

    /// <summary>Tells the player which of his bags lacks the room, if one does.</summary>
    public bool HasRoomFor(Delivery goods)
    {
        if (!goods.FitsBag) Tell("A24_TXT_028");
        else if (!goods.FitsPetBag) Tell("A31_TXT_065");
        else return true;
        return false;
    }

    /// <summary>Something has been picked up.</summary>
    public void RefreshInventory(List<int> changedSlotNoList, bool isExtraSlot) => changedSlotNoList.ForEach(no => UpdateInventorySlot(no, isExtraSlot));

    // --- Selling, splitting, sorting ---

    public void OnSellHeroItem(int slotNo, int count, bool isExtraSlot)
    {
        Log.Info($"OnSellHeroItem:{slotNo}:{count}");
        Requests.SendSellInventoryItem(slotNo, count, isExtraSlot);
    }

    public void UpdateSellInventoryItem(int slotNo, bool isExtraSlot)
    {
        UpdateCharacterButton();
        UpdateInventorySlot(slotNo, isExtraSlot);
    }

    public void OnSplitHeroItem(int slotNo, int count, bool isExtraSlot)
    {
        Log.Info($"OnSplitHeroItem:{slotNo}:{count}");
        if (HasFreeSlot() && Hero.GetInventorySlot(slotNo, isExtraSlot)?.Count > Math.Max(count, 1))
            Requests.SendDivideInventoryItem(slotNo, count, isExtraSlot);
    }

    public void UpdateDivideInventoryItem(int oldSlotNo, int newSlotNo, bool isOldSlotExtra, bool isNewSlotExtra)
    {
        UpdateInventorySlot(oldSlotNo, isOldSlotExtra);
        UpdateInventorySlot(newSlotNo, isNewSlotExtra);
        OfferNewItems();
    }

    public void OnArrangeInventory(int host)
    {
        askingWindow = host;
        Requests.SendArrangeInventory();
    }

    public void UpdateInventorySlotAll() => BagWindow(Sorters.ElementAtOrDefault(askingWindow))?.UpdateInventorySlotAll();

    // --- More slots ---

    /// <param name="slotNo">the last slot to open.</param>
    public void OnExtendSlots(int host, int slotNo)
    {
        askingWindow = host;
        Action closeHost = BagWindow(BagHost.Character) != null ? CloseCharacterPopup
            : BagWindow(BagHost.Deal) != null ? ClosePlayerTrading
            : BagWindow(BagHost.Warehouse) != null ? CloseWarehousePopup
            : null;
        Extend(SlotExtension.OfBag, slotNo, Requests.SendExtendInventorySlot, closeHost);
    }

    public void OnExtendWarehouseSlots(int slotNo) => Extend(SlotExtension.OfWarehouse, slotNo, Requests.SendExtendWarehouseSlot, CloseWarehousePopup);

    /// <param name="closeHost">null for a window from which no way leads to diamonds.</param>
    void Extend(SlotExtension store, int slotNo, Action<int> send, Action closeHost)
    {
        if (!store.Offers(slotNo)) return;
        if (Hero.Dia >= store.PriceUpTo(slotNo)) send(slotNo);
        else if (closeHost != null) OpenGetWayPopup(ShortageItem.Dia, closeHost);
        else Tell("A28_TXT_139");
    }

    public void UpdateExtendInventorySlot()
    {
        Hero.RealtimeSinceStartup = Clock.RealNow;
        BagWindow(Extenders.ElementAtOrDefault(askingWindow))?.UpdateExtendInventorySlot();
    }

    public void UpdateExtendWarehouseSlot()
    {
        Hero.WarehouseRealtimeSinceStartup = Clock.RealNow;
        WhenOpen(WarehouseWindow, window => window.UpdateExtendWarehouseSlot());
    }

    // --- The rented bag ---

    public void ResponseExtraInventoryPurchase(bool isSuccess)
    {
        foreach (var pages in All<PopupCharacterPopupControl>()) pages.CloseBuyRentalBag();
        if (!isSuccess) return;
        foreach (var window in BagWindows) window.UpdateExtraInventory();
    }

    // --- Called by name only ---

    public void ResponseExtraInventoryWithdraw(int slotNo, bool isExtraSlot) => UpdateInventorySlot(slotNo, isExtraSlot);
    public void SendExtraInventoryWithdraw(int slotNo, int count) => Requests.SendExtraInventoryWithdrawItem(slotNo, count);
    public void SendBuyRentalBag() => Requests.SendExtraInventoryPurchase();
}

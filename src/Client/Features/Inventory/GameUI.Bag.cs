namespace Zererizoz.Client;

// What the player does with his bag, in whichever window shows it: selling, splitting, sorting, more slots and the rented bag.
public sealed partial class GameUI
{
    // The windows have one set of numbers for extending, and another for sorting.
    static readonly BagHost?[] Extenders = [BagHost.Character, BagHost.Warehouse, BagHost.GachaShop, BagHost.Deal];
    static readonly BagHost?[] Sorters = [null, BagHost.Character, BagHost.Warehouse, BagHost.Market, BagHost.Deal, BagHost.GachaShop];

    /// <summary>The number of the window that last asked for either.</summary>
    int m_nDv;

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
    public void RefreshInventory(List<int> changedSlotNoList, bool bIsExtraSlot) => changedSlotNoList.ForEach(no => UpdateInventorySlot(no, bIsExtraSlot));

    // --- Selling, splitting, sorting ---

    public void OnSellHeroItem(int nSlotNo, int nCnt, bool bIsExtraSlot)
    {
        Log.Info($"OnSellHeroItem:{nSlotNo}:{nCnt}");
        Requests.SendSellInventoryItem(nSlotNo, nCnt, bIsExtraSlot);
    }

    public void UpdateSellInventoryItem(int nSlotNo, bool bIsExtraSlot)
    {
        UpdateCharacterButton();
        UpdateInventorySlot(nSlotNo, bIsExtraSlot);
    }

    public void OnSplitHeroItem(int nSlotNo, int nCnt, bool bIsExtraSlot)
    {
        Log.Info($"OnSplitHeroItem:{nSlotNo}:{nCnt}");
        if (HasFreeSlot() && Hero.GetInventorySlot(nSlotNo, bIsExtraSlot)?.Count > Math.Max(nCnt, 1))
            Requests.SendDivideInventoryItem(nSlotNo, nCnt, bIsExtraSlot);
    }

    public void UpdateDivideInventoryItem(int nOldSlot, int nNewSlot, bool bIsExtraOldSlot, bool bIsExtraNewSlot)
    {
        UpdateInventorySlot(nOldSlot, bIsExtraOldSlot);
        UpdateInventorySlot(nNewSlot, bIsExtraNewSlot);
        OfferNewItems();
    }

    public void OnArrangeInventory(int nDv)
    {
        m_nDv = nDv;
        Requests.SendArrangeInventory();
    }

    public void UpdateInventorySlotAll() => BagWindow(Sorters.ElementAtOrDefault(m_nDv))?.UpdateInventorySlotAll();

    // --- More slots ---

    /// <param name="nSlotNo">the last slot to open.</param>
    public void OnExtendSlots(int nDv, int nSlotNo)
    {
        m_nDv = nDv;
        Action closeHost = BagWindow(BagHost.Character) != null ? CloseCharacterPopup
            : BagWindow(BagHost.Deal) != null ? ClosePlayerTrading
            : BagWindow(BagHost.Warehouse) != null ? CloseWarehousePopup
            : null;
        Extend(SlotExtension.OfBag, nSlotNo, Requests.SendExtendInventorySlot, closeHost);
    }

    public void OnExtendWarehouseSlots(int nSlotNo) => Extend(SlotExtension.OfWarehouse, nSlotNo, Requests.SendExtendWarehouseSlot, CloseWarehousePopup);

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
        BagWindow(Extenders.ElementAtOrDefault(m_nDv))?.UpdateExtendInventorySlot();
    }

    public void UpdateExtendWarehouseSlot()
    {
        Hero.WarehouseRealtimeSinceStartup = Clock.RealNow;
        WhenOpen(WarehouseWindow, window => window.UpdateExtendWarehouseSlot());
    }

    // --- The rented bag ---

    public void ResponseExtraInventoryPurchase(bool bIsSuccess)
    {
        foreach (var pages in All<PopupCharacterPopupControl>()) pages.CloseBuyRentalBag();
        if (!bIsSuccess) return;
        foreach (var window in BagWindows) window.UpdateExtraInventory();
    }

    // --- Called by name only ---

    public void ResponseExtraInventoryWithdraw(int nSlotNo, bool bIsExtra) => UpdateInventorySlot(nSlotNo, bIsExtra);
    public void SendExtraInventoryWithdraw(int nWithdrawExtraInventorySlotNo, int nWithdrawCount) =>
        Requests.SendExtraInventoryWithdrawItem(nWithdrawExtraInventorySlotNo, nWithdrawCount);
    public void SendBuyRentalBag() => Requests.SendExtraInventoryPurchase();
}

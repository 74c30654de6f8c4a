namespace Zererizoz.Client;

// The draws, their warehouses, the limited picks and the exchange of points.
public sealed partial class GameUI
{
    static readonly Window<PopupGachaShopControl> GachaShopWindow = new("gui_shop", "PanelPopupGachaShop", Popup.GachaMarket);

    public PopupGachaShopControl DrawsPopup => Find(GachaShopWindow);

    public void OpenGachaMarketPopup() => Open(GachaShopWindow, window =>
    {
        Log.Info("OpenGachaMarketPopup");
        window.ExtendSlots.On(this, OnExtendSlots);
        window.ArrangeInventory.On(this, OnArrangeInventory);
        window.SendBuyRentalBagEvent.On(this, Requests.SendExtraInventoryPurchase);
        window.CloseButton.Does(Leave);
        MenuMarks.CheckLimitedPickEventAvailable();
        window.InitShopDisplay();

        void Leave()
        {
            bool showsPets = window.ShowsPets;
            OnCloseGachaMarketPopup();
            if (showsPets) OpenPetPopup();
        }
    });

    public void OpenGachaMarketPopup(int page)
    {
        OpenGachaMarketPopup();
        TellDraws(window => window.DisplayMenuPage(page));
    }

    public void OnCloseGachaMarketPopup() => OnClose(GachaShopWindow);
    public void CloseGachaMarketPopup() => Close(GachaShopWindow);

    void TellDraws(Action<PopupGachaShopControl> tell) => WhenOpen(GachaShopWindow, tell);

    // --- Drawing ---

    /// <param name="pickMethod">1 for the single or the free draw; anything else for ten, or for the ticket.</param>
    public void SendPickGacha(int categoryId, int pickMethod)
    {
        if (DrawCategory.Of(categoryId) is not { } category || PopupGachaShopControl.IsDrawing) return;
        int count = pickMethod == 1 ? 1 : 10;
        if (category.IsFree) DrawForFree(category, hasTicket: pickMethod != 1);
        else if (!category.Price(count).IsAffordable && InGameController.Inst.IsField) OpenGetWayPopup(ShortageItem.Dia, (Action)null);
        else if (!category.Price(count).IsAffordable) Tell("A31_TXT_082");
        else if (category.HoldsPets && category.Room < count) Tell("A21_TXT_061");
        else SendDraw(category, PickMethod.Dia, count);
    }

    void DrawForFree(DrawCategory category, bool hasTicket)
    {
        if (!hasTicket && category.SecondsToWait > 0 && !category.HasVideoDraw) Tell("A21_TXT_082");
        else if (hasTicket && category.Tickets < 1)
        {
            TellDraws(window => window.ClosePopupItemBox()); // it would cover the ways
            OpenGetWayPopup(category.HoldsPets ? ShortageItem.FreeGachaPet : ShortageItem.FreeGachaEquipment, OnCloseGachaMarketPopup);
        }
        else if (category.HoldsPets && category.Room < 1) Tell("A21_TXT_061");
        else
        {
            TellDraws(window => window.CloseItemBoxButton());
            SendDraw(category, hasTicket ? PickMethod.Ticket : PickMethod.Free, 1);
        }
    }

    /// <summary>Asks without any check.</summary>
    public void SendDraw(DrawCategory category, int pickMethod, int count)
    {
        if (HasHero(out var control)) control.StopAuto(false);
        if (category.Id == DrawId.Costumes && count == 1) Requests.SendPickCostume();
        else if (category.Id == DrawId.Costumes) Requests.SendPickTenCostume();
        else if (category.HoldsPets && count == 1) Requests.SendPickPet(pickMethod, category.Id);
        else if (category.HoldsPets) Requests.SendPickTenPet();
        else if (count == 1) Requests.SendPickProduct(pickMethod, category.Id);
        else Requests.SendPickTenProduct(category.Id);
    }

    public void UpdatePickProduct(int categoryId, InventorySlot[] drawn)
    {
        TellDraws(window => window.UpdatePickProduct(DrawCategory.Of(categoryId), drawn));
        if (drawn.Length == 1 && categoryId != DrawId.Costumes)
        {
            if (DrawCategory.Of(DrawId.FreeItem).SecondsToWait > 0) MenuMarks.RenewFreeGachaNotice();
            WhenOpen(TutorialWindow, tutorial =>
            {
                tutorial.UniqueProduct = drawn[0].SlotItem is HeroGear { Grade: > 3 };
                tutorial.UpdatePickProduct();
            });
        }
        RewardMarks.CheckRewardNotice();
    }

    public void UpdatePickPet(int categoryId, PetInventorySlot[] drawn)
    {
        TellDraws(window => window.UpdatePickPet(DrawCategory.Of(categoryId), drawn));
        RewardMarks.CheckRewardNotice();
        if (drawn.Length == 1) MenuMarks.RenewFreeGachaNotice();
    }

    // --- The warehouses ---

    public void SendPickPetWarehouseWithdraw(int slotNum)
    {
        if (Hero.PetInventorySlotList.Count >= Config.GameConfig.PetInventorySlotCount) Tell("A31_TXT_065");
        else Requests.SendPickPetWarehouseWithdraw(slotNum);
    }

    public void UpdatePickWarehouseSlotAll() => TellDraws(window => window.UpdateInventorySlotAll());
    public void UpdatePickPetWarehouse() => TellDraws(window => window.UpdatePetWarehouseSlotAll());

    // --- The points ---

    public void UpdatePickPointExchangeProductBuyCountList(PickPointExchangeProductBuyCountListResponseBody body) =>
        TellDraws(window => window.UpdatePickPointExchangeProductCountList(body.date));

    public void UpdatePickPointExchangeProductBuy(int productId, DateTime date)
    {
        TellDraws(window => window.UpdatePickPointExchangeProductBuy(productId, date));
        OfferNewItems();
    }

    // --- The limited picks ---

    public void SendLimitedPick(int eventId)
    {
        if (!MustWaitFor(ClientCommandName.kCommand_LimitedPickEventPick)) Requests.SendLimitedPickEventPick(eventId);
    }

    public void SendLimitedTotalPick(int eventId)
    {
        if (!MustWaitFor(ClientCommandName.kCommand_LimitedPickEventPickTotally)) Requests.SendLimitedPickEventPickTotally(eventId);
    }

    public void ResponseLimitedPickInfo(LimitedPickEvent box) => TellDraws(window => window.InitLimitedPickDisplay(box));
    public void ResponseLimitedPick(LimitedPickEvent box) => TellDraws(window => window.RefreshLimitedPickDisplay(box));
    public void LimitedPickReward(bool isTotal, bool hasNoReward) =>
        TellDraws(window => window.OpenLimitedPickEventRewardPopup(isTotal, hasNoReward));

    // --- Called by name only ---

    public void SendLimitedPickInfo(int eventId) => Requests.SendLimitedPickEventInfo(eventId);
}

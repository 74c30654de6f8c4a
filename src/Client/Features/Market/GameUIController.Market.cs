namespace Zererizoz.Client;

// The player market. No event tells of a sale: the hero learns of it from his own listings, which every change of scene and the open window ask for.
public partial class GameUIController
{
    // --- Buying ---

    public void SendSearchMarketProducts(MarketSearch search) => SendGenericCommand(new SearchMarketProductsCommandBody
    {
        nCategoryId1 = search.CategoryIds[0], nCategoryId2 = search.CategoryIds[1], nCategoryId3 = search.CategoryIds[2],
        bSortNameAsc = search.IsAscending[0], bSortTierAsc = search.IsAscending[1], bSortPriceAsc = search.IsAscending[2],
        bSortUnitPriceAsc = search.IsAscending[3], sSearch = search.Word, nPaymentMoneyType = search.PaymentType, nPage = search.Page,
        nRowsPerPage = MarketSearch.k_nRowsPerPage,
    });

    /// <summary>Whoever turns several pages in a row sees the last one.</summary>
    public void ResponseSearchMarketProducts(SearchMarketProductsResponseBody body)
    {
        if (!Config.ListSendedCommands.IsAskedAnew) Ui.UpdateSearchMarketProducts(body.searchMarketProductItems, body.totalCount, body.page);
    }

    public void SendGearDetailMarketProduct(Guid productId) => SendGenericCommand(new GearDetailMarketProductCommandBody { productId = productId });

    public void ResponseGearDetailMarketProduct(GearDetailMarketProductResponseBody body) =>
        Ui.UpdateGearDetailMarketProduct(Request<GearDetailMarketProductCommandBody>().productId, MakeHeroGear(body.accountHeroGearEx));

    public void SendPetDetailMarketProduct(Guid productId) => SendGenericCommand(new PetDetailMarketProductCommandBody { productId = productId });

    public void ResponsePetDetailMarketProduct(PetDetailMarketProductResponseBody body) =>
        Ui.UpdatePetDetailMarketProduct(Request<PetDetailMarketProductCommandBody>().productId, new(body.accountHeroPetEx));

    public void SendBuyMarketProduct(Guid productId) => SendGenericCommand(new BuyMarketProductCommandBody { productId = productId });

    public void ResponseBuyMarketProduct(BuyMarketProductResponseBody body)
    {
        TakeMarketGoods(body.changedInventorySlots, body.accountHeroGear, body.accountHeroPet, offersItems: true);
        Hero.SetDia(body.dia);
        Hero.Gold = body.gold;
        Ui.UpdateBuyMarketProduct(Request<BuyMarketProductCommandBody>().productId);
    }

    void TakeMarketGoods(PDInventorySlot[] slots, PDAccountHeroGearEx gear, PDAccountHeroPetEx pet, bool offersItems)
    {
        MergeSlots(slots, new() { Gears = gear == null ? null : [MakeHeroGear(gear)], ItemsOnly = gear == null, OffersItems = offersItems });
        if (pet == null) return;
        Hero.PetInventorySlotList.RemoveAll(slot => slot.SlotNo == pet.inventorySlotNo);
        Hero.PetInventorySlotList.Add(new(pet.inventorySlotNo, new(pet)));
    }

    public void NotFoundProduct() => Ui.NotFoundProduct();

    /// <summary>The return codes from 101 on say that the listing is gone, up to the one that says it can't be had now.</summary>
    public void MarketProductFail(int returnCode, int notNow)
    {
        if (returnCode == notNow) TradeExceptionMessage(99);
        else if (returnCode >= 101 && returnCode < notNow) NotFoundProduct();
    }

    // --- Selling ---

    public void SendAddMarketProduct(MarketOffer offer) => SendForSlot(new AddMarketProductCommandBody
    {
        type = offer.Slot != null ? 2 : offer.PetSlot != null ? 3 : 1, paymentMoneyType = (int)offer.Wealth, price = offer.Price,
        InventorySlotNo = offer.Slot?.SlotNo ?? offer.PetSlot?.SlotNo ?? -1, isExtraSlot = offer.Slot is { IsExtraSlot: true },
        accountHeroPetId = offer.PetSlot == null ? Guid.Empty : Guid.Parse(offer.PetSlot.HeroPet.AccountHeroPetId),
        cm_Count = offer.IsGold ? 0 : offer.Quantity, unOwnGold = offer.IsGold ? offer.Quantity : 0,
    });

    public void ResponseAddMarketProduct(AddMarketProductResponseBody body)
    {
        string petId = $"{Request<AddMarketProductCommandBody>().accountHeroPetId}";
        Hero.PetInventorySlotList.RemoveAll(slot => slot.HeroPet.AccountHeroPetId == petId);
        MergeSlots(body.changedInventorySlots, new() { ItemsOnly = true });
        Hero.Gold = body.gold;
        Ui.UpdateAddMarketProduct();
    }

    public void SendMarketProducts() => SendGenericCommand(new MarketProductsCommandBody());
    public void ResponseMarketProducts(MarketProductsResponseBody body) => Ui.UpdateMarketProducts(body.marketProductItems);

    public void SendMarketProduct(Guid productId) => SendGenericCommand(new MarketProductCommandBody { productId = productId });
    public void ResponseMarketProduct(MarketProductResponseBody body) => Ui.UpdateMarketProduct(body.marketProductItem);

    public void SendCancelMarketProduct(Guid productId) => SendGenericCommand(new CancelMarketProductCommandBody { productId = productId });

    public void ResponseCancelMarketProduct(CancelMarketProductResponseBody body)
    {
        TakeMarketGoods(body.changedInventorySlots, body.accountHeroGear, body.accountHeroPet, offersItems: false);
        Hero.Gold = body.gold;
        Ui.UpdateCancelMarketProduct();
    }

    public void SendReceivedMarketProduct(Guid productId) => SendOnce(new ReceivedMarketProductCommandBody { productId = productId });

    public void ResponseReceivedMarketProduct(ReceivedMarketProductResponseBody body)
    {
        Hero.SetDia(body.dia);
        Hero.Gold = body.gold;
        Ui.UpdateReceivedMarketProduct();
    }

    public void SendMarketProductLogs() => SendGenericCommand(new MarketProductLogsCommandBody());
    public void ResponseMarketProductLogs(MarketProductLogsResponseBody body) => Ui.UpdateMarketProductLogs(body.marketProductLogItems);

    // --- Called by name only ---

    public void EventSoldMarketProduct() => Ui.MenuMarks.NoticeProductSold(true);
}

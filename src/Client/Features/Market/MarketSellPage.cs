namespace Zererizoz.Client;

/// <summary>The hero's bag or his pets, of which he can pick what isn't bound, and the board with his own listings.</summary>
public sealed partial class MarketSellPage : Behaviour
{
    public const int k_nSellingProductMaxCount = 16;

    [Child("Inventory")] BagGrid bag;
    [Child("Dropdown")] Dropdown view;
    [Child("ButtonArrange")] Button arrange;
    [Child("ButtonGoldSelling")] Button sellGold;
    [Child("TextCommission")] Text commission;
    [Child("SellBoard")] Rows board;

    PopupExchangeShopControl Window => Object.GetInParents<PopupExchangeShopControl>();

    bool ShowsPets => view.Current == 1;

    protected override void Wake()
    {
        view.Offer(Config.GameConfig.MarketPetSaleable ? [Say("A24_BTN_066"), Say("A24_BTN_067")] : [Say("A24_BTN_066")]);
        view.Chosen.On(this, _ =>
        {
            UpdateInventory();
            bag.GoTo(0);
        });
        bag.Tapped.On(this, slot => Window.Inspect(new(slot)));
        bag.RentalAsked.On(this, Window.BuyRentalBag);
        (bag.HasArrows, bag.Without) = (false, PictureMarks.Level | PictureMarks.ItemLock);
        bag.Decorate = (cell, slot) =>
        {
            if (slot?.SlotItem is HeroGear { Identified: true } gear) Compare(cell, gear);
            if (slot is { IsBound: true }) Bar(cell);
        };
        arrange.Does(() => Window.Arrange(ShowsPets));
        sellGold.Does(Window.OfferGold);
        sellGold.Object.Active = PopupExchangeShopControl.OnlyWealth != WealthType.Gold;
        commission.Content = Say("A24_TXT_060", Config.GameConfig.MarketFeeRate / 100f);
    }

    /// <summary>With what the hero wears in its place. Gear that he can't wear isn't compared, and bound gear isn't for sale anyway.</summary>
    static void Compare(ThingCell cell, HeroGear gear)
    {
        bool isWearable = gear.GetGearEquipable();
        cell.Trend = isWearable ? gear.CompareWithWorn() : 0;
        cell.IsLocked = !isWearable && !gear.Owned;
    }

    static void Bar(ThingCell cell) => (cell.IsCovered, cell.Tapped) = (true, null);

    public void UpdateInventory()
    {
        if (ShowsPets) bag.Show(Say("A24_BTN_067"), Config.GameConfig.PetInventorySlotCount, FillPet, () => Hero.PetInventorySlotList.Count);
        else bag.ShowBag(isExtendable: false);
    }

    void FillPet(ThingCell cell, int slotNo)
    {
        var slot = Hero.PetInventorySlotList.Find(static one => one.SlotNo, slotNo);
        cell.ShowKept(slot?.HeroPet);
        if (slot == null) return;
        cell.Tapped = () => Window.Inspect(new(PetSlot: slot));
        if (slot.HeroPet.Owned) Bar(cell);
    }

    public void UpdateSellingProduct(PDMarketProductItem[] listings) => board.Show(
        Enumerable.Range(0, k_nSellingProductMaxCount), (SceneObject place, int number) => FillListing(place, listings.ElementAtOrDefault(number)));

    /// <param name="listing">null for a free place.</param>
    void FillListing(SceneObject place, PDMarketProductItem listing)
    {
        var card = place.Need("Product");
        (card.Active, place.Need("TextWait").Active) = (listing != null, listing == null);
        if (listing == null) return;
        var product = MarketProduct.Of(listing);
        card.Get<MarketProductView>().Show(product, () => Window.SendMarketProductEvent.Raise(product.ProductId));
        card.Need<Text>("TextEach").Content = product.Each(listing.unitPrice);
        (card.Need("TextWaiting").Active, card.Need("ImageDim").Active) = (MarketProduct.IsWaiting(listing), MarketProduct.IsSold(listing));
        card.Need<Button>("ImageDim/ButtonReceive").Does(() => Window.SendReceivedMarketProductEvent.Raise(product.ProductId));
    }
}

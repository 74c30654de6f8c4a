namespace Zererizoz.Client;

/// <summary>All that a category can yield, thing by thing, above the ways to draw.</summary>
public sealed partial class DrawCatalog : ClosableDialog
{
    const string Board = "PopupBackground/";

    [Child(Board + "ImageTitle/Text")] Text title;
    [Child(Board + "Panel/ItemList")] Rows offers;
    [Child(Board + "TextTimer")] FreeDrawClock clock;
    [Child(Board + "ButtonGetItem")] Button draw;
    [Child(Board + "Buttons")] SceneObject ways;
    [Child(Board + "Buttons/Button1")] DrawButton one;
    [Child(Board + "Buttons/Button10")] DrawButton ten;

    public void Offer(StoreCategory category, Action<DrawCategory, int> pick)
    {
        var drawn = DrawCategory.Of(category.CategoryId);
        (title.Content, ways.Active) = (category.Name, true);
        draw.Does(ShowWays);
        one.Offer(drawn, 1, "A21_BTN_071", Pick);
        ten.Offer(drawn, 10, "A21_BTN_072", Pick);
        (draw.Object.Active, ways.Active) = (true, false);

        void Pick(int count)
        {
            Hide();
            pick(drawn, count);
        }
    }

    public void List<T>(IEnumerable<T> all, Action<ThingCell, T> show) => offers.Show(all, show);

    public void ShowWays() => (draw.Object.Active, clock.Object.Active, ways.Active) = (false, false, true);

    public void ShowClock(DrawCategory free) => clock.Follow(free);
}

public sealed partial class PopupGachaShopControl
{
    // --- Called by name only ---

    readonly WindowPart<DrawCatalog> catalog = new(Bundle, "DrawCatalog");

    /// <summary>The free draws are checked when they are asked for.</summary>
    public void CheckPickFree() { }
    public void CheckPickPetFree() { }

    public void CreateDisplay0Items() => OpenCatalog(DrawId.Items).List(Config.PickAvailableProductList.OrderBy(offer => offer.SortNo), (cell, offer) =>
    {
        if (offer.HeroGear != null) cell.Show(offer.HeroGear);
        else cell.ShowItem(offer.ItemId);
    });

    public void CreateDisplay5Costums() => OpenCatalog(DrawId.Costumes)
        .List(Config.PickAvailableCostumeList.OrderBy(offer => offer.SortNo), (cell, offer) => cell.ShowItem(offer.ItemId));

    /// <summary>A pet's card tells of the options that are on offer, and no battle power.</summary>
    public void CreateGachaPetList() => OpenCatalog(DrawId.Pets).List(Config.PickPetAvailableProductList, (cell, offer) =>
    {
        cell.ShowPet(offer.PetId);
        if (Config.PetList.Find(offer.PetId) is not { PetLevelList: [var first, ..] }) return;
        var pet = Config.PetInstanceList.Find(offer.PetInstanceId) is { } options ? new HeroPet(options) : new();
        (pet.PetId, pet.Level) = (offer.PetId, first.Level);
        cell.Tapped = () => InfoCard.Over(Object).Show(PetSheet.Of(pet).AsPrize() with { PowerText = null });
    });

    public void InitCostumeGacha() => OpenCatalog(DrawId.Costumes);
    public void InitPetGacha() => CreateGachaPetList();
    public void GetCostumeButtonEvent() => ShowWaysToDraw();
    public void GetPetButtonEvent() => ShowWaysToDraw();
    public void DisplayFreePickReq() => catalog.Tell(list => list.ShowClock(DrawCategory.Of(DrawId.FreeItem)));
    public void DisplayFreePetPickReq() => catalog.Tell(list => list.ShowClock(DrawCategory.Of(DrawId.FreePet)));

    public void OnPickItem()
    {
        CreateDisplay0Items();
        ShowWaysToDraw();
    }

    /// <summary>Draws from the prize list that was opened last.</summary>
    public void OnPick1xItem() => Pick(lastListed, 1);
    public void OnPick10xItem() => Pick(lastListed, 10);

    public void OnPick1xCostume() => Pick(DrawId.Costumes, 1);
    public void OnPick10xCostume() => Pick(DrawId.Costumes, 10);
    public void SendPickPet() => Pick(DrawId.Pets, 1);
    public void SendPickTenPet() => Pick(DrawId.Pets, 10);

    DrawCatalog OpenCatalog(int categoryId)
    {
        var list = catalog.Show(Object);
        list.Offer(DrawsPage.Categories.Find(one => one.CategoryId == categoryId), DrawAgain);
        return list;
    }

    void ShowWaysToDraw()
    {
        if (GameUI.HasHero(out var control)) control.StopAuto(false);
        catalog.Tell(list => list.ShowWays());
    }

    void Pick(int categoryId, int count)
    {
        if (prizeList != null) prizeList.Object.Destroy();
        catalog.Hide();
        DrawAgain(DrawCategory.Of(categoryId), count);
    }

    /// <summary>Turns the single card for the guide, who is told.</summary>
    /// <param name="card">his own copy of it, which turns along. He may have none.</param>
    public void TurnOverCardFromOut(SceneObject card, bool isUnique)
    {
        if (box == null) return;
        box.CardInvoker();
        if (card != null && card.Get<DrawCard>() is { } copy) box.TurnOver(copy, isUnique);
        Ui.UpdateGachaTutorial();
    }

    /// <summary>How much lies in the first slot of the warehouse.</summary>
    public int GetSelectedInventorySlotCount() => Hero.PickProductList.Find(slot => slot.SlotNo == 0)?.Count ?? 0;

    /// <summary>Writes the gold of the warehouse and of the bag where a template has places for it.</summary>
    public void UpdateUserGold()
    {
        Write("Warehouse/ImageGold", Hero.WarehouseGold);
        Write("Warehouse/ImageBelongGold", Hero.WarehouseOwnGold);
        Write("Inventory/ImageGold", Hero.Gold);
        Write("Inventory/ImageBelongGold", Hero.OwnGold);

        void Write(string place, long gold)
        {
            if (Object.Find<Text>($"PopupBackground/{place}/Text") is { } text) text.Content = $"{gold:n0}";
        }
    }
}

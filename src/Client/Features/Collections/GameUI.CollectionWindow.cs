namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupCollectionControl> CollectionWindow = new("gui_collection", "PanelPopupCollection", Popup.Collection);

    public PopupCollectionControl CollectionPopup => Find(CollectionWindow);

    public void OpenCollectionPopup(int page) => Open(CollectionWindow, window =>
    {
        window.SendPetCollectionActivateEvent.On(this, SendPetCollectionActivate);
        window.SendCostumeCollectionApplyEvent.On(this, SendCostumeCollectionApply);
        window.SendCostumeCollectionShuffleEvent.On(this, SendCostumeCollectionShuffle);
        window.SendCostumeProductBuyEvent.On(this, Requests.SendCostumeProductBuy);
        window.EntryAction(page);
    });

    public void OnCloseCollectionPopup() => OnClose(CollectionWindow);

    // --- Requests ---

    public void SendPetCollectionActivate(int collectionId)
    {
        var collection = Config.PetCollectionList.Find(collectionId);
        if (!HasSeals(collection.RequiredItemId, collection.RequiredItemCount, ShortageItem.PetCollectionActivationItem)) return;
        if (collection.IsComplete) Requests.SendPetCollectionActivate(collectionId);
        else Tell("A41_TXT_014");
    }

    public void SendCostumeCollectionApply(int collectionId, bool isComplete)
    {
        if (Config.CostumeCollectionList.Find(collectionId) is not { } collection)
        {
            Tell("A41_TXT_017");
            return;
        }
        if (!HasSeals(collection.ActivateItemId, collection.ActivateItemCount, ShortageItem.CostumeCollectionActivationItem)) return;
        if (isComplete) Requests.SendCostumeCollectionApply();
        else Tell("A41_TXT_014");
    }

    public void SendCostumeCollectionShuffle()
    {
        if (HasSeals(Config.GameConfig.ShuffleItemId, Config.GameConfig.ShuffleItemCount, ShortageItem.CostumeCollectionShuffleItem))
            AskIf(Hero.CostumeCollectionActivated, "A41_TXT_022", "A37_BTN_006", "A37_BTN_007", Requests.SendCostumeCollectionShuffle);
    }

    /// <summary>If he hasn't, the hero is shown where to get them.</summary>
    bool HasSeals(int itemId, int count, ShortageItem shortage)
    {
        if (Hero.GetItemCount(itemId) >= count) return true;
        OpenGetWayPopup(shortage, OnCloseCollectionPopup);
        return false;
    }

    // --- Results ---

    public void ResponsePetCollectionActivate() => ShowCollections(hasBegun: true);
    public void ResponseCostumeCollectionApply() => ShowCollections(hasBegun: true);
    public void ResponseCostumeCollectionShuffle() => ShowCollections(hasBegun: false);

    void ShowCollections(bool hasBegun)
    {
        WhenOpen(CollectionWindow, window =>
        {
            if (hasBegun) Tell("A41_TXT_015");
            window.Redraw();
        });
        ShowNewStrength();
    }
}

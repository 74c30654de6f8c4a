namespace Zererizoz.Client;

/// <summary>Shows one costume collection: a card for each of its series, and what it gives.</summary>
public abstract partial class CostumeCollectionPage : CollectionPage
{
    [Child("Stage/TextTitle")] Text title;
    [Child("Stage/Cards")] Rows cards;
    [Child("Stage/ButtonHelp")] Button help;
    [Child("ImageInfo/Scroll View")] Rows bonuses;

    /// <param name="collection">may be null.</param>
    protected void Show(CostumeCollection collection)
    {
        help.Does(Window.OpenCollectionHelpPopup);
        title.Content = collection?.Name ?? "";
        bonuses.Show(collection?.Bonuses ?? []);
        cards.Show(collection?.Entries ?? [], (SceneObject card, CostumeCollectionEntry entry) =>
        {
            card.Need<Image>("Image").Sprite = Picture($"img_costumcollect_{entry.CostumeSeriesId:000}");
            (card.Need("dim").Active, card.Need<Text>("Text").Content) = (!entry.isComplete, entry.Costumes.LastOrDefault()?.Name ?? "");
        });
    }

    protected static Sprite Picture(string name) => Config.LoadBundleAsset<Sprite>(PopupCollectionControl.Bundle, name);
}

/// <summary>The collection that the hero has drawn.</summary>
public sealed partial class OwnCollectionPage : CostumeCollectionPage
{
    [Child("Stage/TextNotice")] SceneObject notice;
    [Child("ShuffleSeals")] SealCount shuffleSeals;
    [Child("Seals")] SealCount seals;
    [Child("ButtonShuffle")] Button shuffle;
    [Child("ButtonGetWay")] Button draws;
    [Child("ButtonApply")] Button apply;
    [Child("TextApplied")] SceneObject applied;

    public override void Draw()
    {
        var collection = Config.CostumeCollectionList.Find(Hero.CostumeCollectionId);
        Show(collection);
        shuffle.Does(Window.SendCostumeCollectionShuffleEvent.Raise);
        draws.Does(PopupCollectionControl.GoToDraws);
        shuffleSeals.Show(Config.GameConfig.ShuffleItemId, Config.GameConfig.ShuffleItemCount);
        (notice.Active, seals.Object.Active) = (collection == null, collection != null);
        (apply.Object.Active, applied.Active) = collection == null ? (false, false) : (!Hero.CostumeCollectionActivated, Hero.CostumeCollectionActivated);
        if (collection == null) return;
        seals.Show(collection.ActivateItemId, collection.ActivateItemCount);
        apply.Does(() => Window.SendCostumeCollectionApplyEvent.Raise(collection.CostumeCollectionId, collection.Entries.All(entry => entry.isComplete)));
    }
}

/// <summary>All collections, one a page, in a circle.</summary>
public sealed partial class CollectionListPage : CostumeCollectionPage
{
    [Child("Stage/ImageRank")] Image rank;
    [Child("ButtonPrev")] Button previous;
    [Child("ButtonNext")] Button next;
    [Child("TextPage")] Text pageNumber;

    int CurrentCollectionListIdx = 1;

    public override void Draw()
    {
        int page = CurrentCollectionListIdx, pages = Config.CostumeCollectionList.Count;
        var collection = Config.CostumeCollectionList.OrderBy(one => one.SortNo).ElementAtOrDefault(page - 1);
        Show(collection);
        rank.Sprite = collection == null ? null : Picture($"ico_costumrank_0{collection.Entries.Count() - 1}");
        pageNumber.Content = Say("A41_TXT_005", page, pages);
        previous.Does(() => TurnTo(page > 1 ? page - 1 : pages));
        next.Does(() => TurnTo(page < pages ? page + 1 : 1));
    }

    void TurnTo(int page)
    {
        CurrentCollectionListIdx = page;
        Draw();
    }
}

/// <summary>Lists every collection with its costumes and bonuses.</summary>
public sealed partial class CollectionHelp : ClosableDialog
{
    [Child("PopupBackground/Display/Scroll View")] Rows collections;

    public void Fill() => collections.Show(Config.CostumeCollectionList, (SceneObject row, CostumeCollection collection) =>
    {
        row.Need<Text>("TextTitle").Content = collection.Name;
        row.Need<Text>("TextBuff").Content = $"{Say("A41_TXT_010")} {PopupCollectionControl.Describe(collection.Bonuses, "  ")}";
        row.Need<Rows>("Costumes").Show(
            collection.Entries.SelectMany(entry => entry.Series.Take(1)).Select(series => series.DisplayCostumeId).Distinct(),
            (ThingCell cell, int costumeId) => cell.ShowCostume(costumeId));
    });
}

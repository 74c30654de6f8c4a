namespace Zererizoz.Client;

/// <summary>All pet collections, and what the activated ones give together.</summary>
public sealed partial class PetCollectionPage : CollectionPage
{
    [Child("ImageCenterBackground/Scroll View")] Rows cards;
    [Child("ImageInfo/Scroll View")] Rows totals;
    [Child("ImageInfo/NumText")] Text count;
    [Child("ButtonGetWay")] Button draws;

    protected override void Wake() => draws.Does(PopupCollectionControl.GoToDraws);

    public override void Draw()
    {
        var all = Config.PetCollectionList;
        cards.Show(all, (PetCollectionCard card, PetCollection one) => card.Fill(one, () => Window.SendPetCollectionActivateEvent.Raise(one.PetCollectionId)));
        totals.Show(from collection in all
                    where collection.IsActivate
                    from buff in collection.Buffs
                    group buff.Value by buff.AttrId into values
                    select Gain.Of(values.Key, values.Sum()));
        count.Content = Say("A41_TXT_018", all.Count(collection => collection.IsActivate), all.Count);
    }
}

public sealed partial class PetCollectionCard : Behaviour
{
    [Child("PetList")] Rows pets;
    [Child("BuffText")] Text buffs;
    [Child("Seals")] SealCount seals;
    [Child("Button")] Button activate;
    [Child("Button/Text")] Text label;

    public void Fill(PetCollection collection, Action pressed)
    {
        pets.Show(collection.Entries, (ThingCell cell, PetCollectionEntry entry) =>
        {
            cell.ShowPet(entry.PetId);
            cell.Get<ThingPicture>().Corner = Say("A02_TXT_028", entry.RequiredPetLevel);
            cell.IsCovered = !collection.IsActivate && !entry.IsMet;
            cell.Tapped = () => Ui.OnDisplayMessage(Config.PetList.Find(entry.PetId).Name);
        });
        buffs.Content = PopupCollectionControl.Describe(collection.Buffs.Select(buff => Gain.Of(buff.AttrId, buff.Value)), "   ");
        seals.Show(collection.RequiredItemId, collection.RequiredItemCount);
        seals.Object.Active = !collection.IsActivate;
        (activate.IsInteractable, label.Content) = (!collection.IsActivate, Say(collection.IsActivate ? "A41_TXT_007" : "A41_TXT_006"));
        activate.Does(pressed);
    }
}

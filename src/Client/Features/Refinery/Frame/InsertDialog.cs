/*
 * Shows a list of either items or gears and hands the picked one to the caller's callback.
 * OfferItems and OfferGears each keep the choice in a local variable that their row and button
 * callbacks share, so the button sees the latest pick. Both set up the window through Begin and
 * end in Finish, which closes it only when something is chosen.
 */
namespace Zererizoz.Client;

/// <summary>Lets the player pick one item or one gear to put into a work.</summary>
public sealed partial class InsertDialog : Behaviour
{
    public const string Template = "PopupSelectAdjuvant";
    const string NothingChosen = "A05_TXT_234";

    [Child("PopupBackground/ImageTitle/Text")] Text title;
    [Child("PopupBackground/Panel/Items")] Rows items;
    [Child("PopupBackground/Panel/Gears")] Rows gears;
    [Child("PopupBackground/Panel/TextEmpty")] Text empty;
    [Child("PopupBackground/ButtonApply")] Button apply;
    [Child("PopupBackground/ButtonClose")] Button close;

    protected override void Wake() => close.Does(Object.Destroy);

    /// <summary>Lists the items of a type that the hero has.</summary>
    /// <param name="effect">says what an item does.</param>
    /// <param name="none">the key of what stands there if he has none.</param>
    /// <param name="noneApplied">the key of what he is told if he has none and applies.</param>
    public void OfferItems(int itemType, Func<Item, string> effect, string none, Action<Item> applied, string noneApplied = NothingChosen)
    {
        // Read once, when the dialog is filled: stock that changes later neither adds nor removes
        // a row.
        Item[] held = [.. Config.ItemList.Where(item => item.ItemType == itemType && Hero.GetItemCount(item.ItemId) > 0).OrderBy(item => item.ItemId)];
        Item chosen = null;
        Begin(items, "A05_NAME_007", held.Length == 0 ? none : null);
        items.Show(held, (AdjuvantRow row, Item item) => row.Fill(item, effect(item)), item => chosen = item);
        apply.Does(() => Finish(chosen, applied, held.Length == 0 ? noneApplied : NothingChosen));
    }

    public void OfferGears(HeroGear[] candidates, Action<HeroGear> looked, Action<HeroGear> applied)
    {
        HeroGear chosen = null;
        Begin(gears, "A05_TXT_251", candidates.Length == 0 ? "A05_TXT_254" : null);
        // Draws the rows for the first time, with none marked.
        Mark(null);
        apply.Does(() => Finish(chosen, applied, "A05_TXT_253"));

        // Fills the rows anew on each pick, so that the mark moves from the old row to the new
        // one.
        void Mark(HeroGear marked)
        {
            chosen = marked;
            gears.Show(candidates, (GearRow row, HeroGear gear) => row.Fill(gear, gear == marked, () => looked(gear), () => Mark(gear)));
        }
    }

    void Begin(Rows list, string titleKey, string emptyKey)
    {
        (items.Object.Active, gears.Object.Active) = (list == items, list == gears);
        (title.Content, empty.Object.Active, empty.Content) = (Say(titleKey), emptyKey != null, emptyKey == null ? "" : Say(emptyKey));
    }

    /// <summary>
    /// With nothing chosen the player gets the message and the dialog stays open. Otherwise it is
    /// destroyed before the callback runs, so the callback mustn't count on it.
    /// </summary>
    void Finish<T>(T chosen, Action<T> applied, string nothingChosen) where T : class
    {
        if (chosen == null)
        {
            Ui.Tell(nothingChosen);
            return;
        }
        Object.Destroy();
        applied(chosen);
    }
}

public sealed partial class AdjuvantRow : Behaviour, IWakesFirst
{
    [Child("Cell")] ThingCell cell;
    [Child("TextName")] Text title;
    [Child("TextDesc")] Text description;

    public void Fill(Item item, string effect)
    {
        // The card's price is that of an unbound item, whichever kind the hero holds.
        cell.ShowItem(item.ItemId, Hero.GetItemCount(item.ItemId), card: new() { Price = CardPrice.OfSelling(item, isBound: false) });
        (title.Content, description.Content) = (item.Name, effect);
    }
}

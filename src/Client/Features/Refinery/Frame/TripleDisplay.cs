namespace Zererizoz.Client;

/// <summary>What both kinds of composing share: a main gear and two more from the bag, their result, and one item that betters the chance.</summary>
public abstract partial class TripleDisplay : GearDisplay
{
    [Child("SlotTopCenter")] WorkSlot mainSlot;
    [Child("SlotBotLeft")] WorkSlot firstSlot;
    [Child("SlotBotRight")] WorkSlot secondSlot;
    [Child("SlotMidCenter")] protected WorkSlot resultSlot;

    /// <summary>Each is null while it isn't chosen.</summary>
    protected HeroGear subGear1, subGear2;

    public override string EquippedLabel => null;
    public override string InventoryLabel => "A05_BTN_050";
    protected override string UseOwnedPath => null;

    /// <summary>Null while none is chosen.</summary>
    protected Item Assistant { get; set; }

    protected HeroGear[] Chosen => [.. ((HeroGear[])[Gear, subGear1, subGear2]).OfType<HeroGear>()];

    public override void InitDisplay()
    {
        (subGear1, subGear2) = (null, null);
        base.InitDisplay();
    }

    protected override void Draw()
    {
        Fill(mainSlot, Gear, isAwaited: true, InitDisplay);
        Fill(firstSlot, subGear1, isAwaited: Gear != null, () => subGear1 = null);
        Fill(secondSlot, subGear2, isAwaited: subGear1 != null, () => subGear2 = null);
    }

    /// <summary>The key of the text that tells which three pieces it takes.</summary>
    protected abstract string Terms { get; }

    /// <summary>Whoever has nothing left to choose hears what he lacks.</summary>
    protected override void Apply()
    {
        if (Chosen.Length == 3) Begin();
        else Ui.Tell(List.Gears.Length > 0 ? "A05_TXT_176" : Terms);
    }

    /// <summary>The player has pressed the button with all three chosen.</summary>
    protected abstract void Begin();

    /// <summary>A tap chooses one of the items, and a second tap none.</summary>
    protected void OfferAssistants(Rows buttons, IEnumerable<Item> items) =>
        buttons.Show(items, (BlessScrollButton button, Item item) => button.Fill(item, item == Assistant, () =>
        {
            Assistant = item == Assistant ? null : item;
            Draw();
        }));
}

/// <summary>A bless scroll, which can be chosen while the hero has one.</summary>
public sealed partial class BlessScrollButton : Behaviour, IWakesFirst
{
    [Child("Cell")] ThingCell cell;
    [Child("TextName")] Text title;
    [Child("TextCount")] Text count;

    public void Fill(Item scroll, bool isChosen, Action toggled)
    {
        int held = Hero.GetItemCount(scroll.ItemId);
        cell.ShowItem(scroll.ItemId);
        (cell.IsChosen, cell.IsTicked, cell.IsCovered, cell.Tapped) = (isChosen, isChosen, held < 1, held < 1 ? null : toggled);
        (title.Content, count.Content) = (scroll.Name, Dye.ShortIf(held < 1, Say("A05_TXT_235", held)));
    }
}

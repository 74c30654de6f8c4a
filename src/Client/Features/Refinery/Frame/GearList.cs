/*
 * Lists the gear that the shown GearDisplay can work on, either worn or from the bags, and hands
 * taps back to that display. Begin ties the list to a display and has to come before RefreshGear,
 * which asks the display what it offers, how it ranks and which gear is marked. Gears keeps the
 * result in row order, and ScrollTo relies on that order. A GearRow draws one gear and passes on
 * two taps, one to look at it and one to choose it.
 */
namespace Zererizoz.Client;

/// <summary>The right side of a page: what the hero wears, or what lies in his bags, as far as the tab that is shown can work on it.</summary>
public sealed partial class GearList : Behaviour
{
    const int Equipped = 0, Inventory = 1;

    [Child("Toggles")] Tabs tabs;
    [Child("Panel/List")] Rows rows;

    GearDisplay display;

    /// <summary>In the order of their rows.</summary>
    public HeroGear[] Gears { get; private set; } = [];

    protected override void Wake() => tabs.Changed.On(this, _ =>
    {
        RefreshGear();
        rows.ScrollToTop();
    });

    public void Begin(GearDisplay served)
    {
        // Set before a tab is shown, because RefreshGear reads it.
        display = served;
        bool takesWorn = served.EquippedLabel != null;
        tabs.Label([takesWorn ? Say(served.EquippedLabel) : "", Say(served.InventoryLabel)]);
        tabs[Equipped].Object.Active = takesWorn;
        tabs.Show(takesWorn ? Equipped : Inventory);
    }

    /// <summary>Shows the list in which a gear belongs.</summary>
    public void TurnTo(HeroGear gear)
    {
        int list = Hero.GetEquippedHeroGear(gear.AccountHeroGearId) == null ? Inventory : Equipped;
        // Where the display takes no worn gear, that tab is hidden and the list stays as it is, so
        // a worn gear is then missing from Gears.
        if (list != tabs.Current && tabs[list].Object.Active) tabs.Show(list);
    }

    public void RefreshGear()
    {
        var all = tabs.Current == Equipped
            ? Hero.EquippedHeroGearList.Select(worn => worn.HeroGear)
            : Hero.InventoryList.Select(slot => slot.SlotItem).OfType<HeroGear>();
        Gears = [.. all.Where(gear => gear.Identified && display.Offers(gear))
            .OrderBy(gear => gear.GearType).ThenByDescending(display.Rank).ThenByDescending(gear => gear.GearId)];
        rows.Show(Gears, (GearRow row, HeroGear gear) =>
            row.Fill(gear, gear == display.Marked, () => display.OpenGearPopup(gear, isPreview: false), () => display.Choose(gear)));
    }

    /// <summary>
    /// Position 1 is the top and 0 the bottom: the second of five gears gives 1 - 1/4 = 0.75. A
    /// gear that isn't listed counts as the first, and the divisor stays at least 1 for lists of
    /// one or none.
    /// </summary>
    public void ScrollTo(HeroGear gear) =>
        rows.Get<ScrollView>().VerticalPosition = 1 - Math.Max(Array.IndexOf(Gears, gear), 0) / Math.Max(Gears.Length - 1f, 1);
}

/// <summary>A gear's picture, which opens its panel, and its name, which chooses it.</summary>
public sealed partial class GearRow : Behaviour, IWakesFirst
{
    [Child("Slot")] ThingCell slot;
    [Child("Tab")] Button tab;
    [Child("Tab/Mark")] SceneObject mark;
    [Child("Tab/TextName")] Text title;
    [Child("Tab/ImageElement")] Image elementPicture;
    [Child("Tab/TextElement")] Text element;
    [Child("Tab/TextNoElement")] SceneObject noElement;

    public void Fill(HeroGear gear, bool isMarked, Action looked, Action chosen)
    {
        slot.Show(gear, isLocked: false);
        slot.Tapped = looked;
        tab.Does(chosen);
        (mark.Active, title.Content) = (isMarked, gear.ItemName);
        // Only gear types that come before Necklace in the enum can show an element, and only from
        // attribute level 1.
        bool hasElement = gear is { GearType: < GearKind.Necklace, AttrEnchantLevel: > 0 };
        (elementPicture.Object.Active, element.Object.Active, noElement.Active) = (hasElement, hasElement, !hasElement);
        if (!hasElement) return;
        elementPicture.Sprite = CardParts.Picture($"elem_{gear.TypeElementId}");
        element.Content = Say("A05_TXT_041", Config.ElementalList.Find(gear.TypeElementId)?.Name, gear.AttrEnchantLevel);
    }
}

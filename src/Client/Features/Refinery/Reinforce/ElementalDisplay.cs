/*
 * Runs the tab that raises a gear's elemental level by one, at the price in the recipe for the
 * next level. Take decides whether a gear goes straight into Gear or through ElementDialog first.
 * Draw then shows it beside itself one level up, and Begin sends the request. Bill reads Gear
 * unchecked, so it may only be asked for once a gear is chosen.
 */
namespace Zererizoz.Client;

/// <summary>Raises a gear's elemental level. Before its first, the player is shown which element it will take.</summary>
public sealed partial class ElementalDisplay : ReinforceDisplay
{
    [Child("SlotTopLeft")] WorkSlot before;
    [Child("SlotTopRight")] WorkSlot after;
    [Child("TextUpBP")] Text gain;
    [Child("ElimentEchantValueGage/Fill")] Image gauge;
    [Child("ElimentEchantValueGage/Text_value")] Text gaugeText;
    [Child("ImageMidBg/Resource/ResourcesSlot/Slot0")] ResourceSlot material;

    public override string EquippedLabel => "A05_BTN_013";
    public override string InventoryLabel => "A05_BTN_014";

    protected override Bill Bill
    {
        get
        {
            // The recipe is that of the next level: a gear at level 3 pays the gold and material
            // count of row 4.
            var recipe = RecipeFor(Gear);
            return new(recipe.Gold, new EnchantResource(Gear.attrEnchantMaterialItemId, recipe.MaterialItemCount));
        }
    }

    /// <summary>
    /// The recipe test comes on top of the level cap because Bill reads the recipe without a null
    /// check.
    /// </summary>
    public override bool Offers(HeroGear gear) =>
        gear.attrEnchantEnabled && gear.AttrEnchantLevel < gear.MaxGearAttrEnchantLevel && RecipeFor(gear) != null;

    /// <returns>null if the server has none.</returns>
    static GearAttrEnchantRecipe RecipeFor(HeroGear gear) => Config.GearAttrEnchantRecipeList.Find(gear.AttrEnchantLevel + 1);

    protected override void Take(HeroGear gear)
    {
        if (gear is { attrEnchantMaterialItemId: not 0, AttrEnchantLevel: not 0 }) Gear = gear;
        else OpenElements(gear);
    }

    /// <summary>
    /// Gear changes only when the player applies. By then Take has long returned, so Refresh has to
    /// be called here. Closing instead sends the page back through its current left tab.
    /// </summary>
    void OpenElements(HeroGear gear) =>
        Page.OpenDialog<ElementDialog>("PopupSelectElement").Show(gear.attrEnchantMaterialItemId, applied: () =>
        {
            Page.CloseDialogs();
            Gear = gear;
            Refresh();
        }, closed: () => Page.OnChangeLeftToggleValue(Page.DisplayIndex));

    protected override void Draw()
    {
        base.Draw();
        Place(before, Gear, isAwaited: true);
        Place(after, Gear, change: () => Gear.AttrEnchantLevel++);
        // Without a gear this gives 0 of 1, an empty gauge and no division by zero. The cast keeps
        // the fraction: 3 of 10 fills 0.3.
        var (level, most) = (Gear?.AttrEnchantLevel ?? 0, Gear?.MaxGearAttrEnchantLevel ?? 1);
        (gauge.FillAmount, gaugeText.Content, gain.Content) = ((float)level / most, Say("A05_TXT_202", level, most), "");
        ShowTerms();
        if (Gear == null) return;

        before.ShowElement(Gear.TypeElementId, level);
        after.ShowElement(Gear.TypeElementId, level + 1);
        material.Show(Bill.Resources[0]);
        // The gain is the battle points at the next elemental level, with the enchant level held,
        // less those of today: 12,500 against 12,000 shows 500.
        gain.Content = Say("A05_TXT_033", $"{Gear.GetBattlePoint(Gear.EnchantAwakeningLevel, level + 1) - Gear.BattlePoint:n0}");
    }

    protected override GearWork Work => new(Gear);

    protected override void Begin() => Request(() => Hub.SendEnchantGearElementalEvent.Raise(Gear.AccountHeroGearId, UseOwned));
}

/// <summary>Shows the element that a gear's type takes, and what it gives.</summary>
public sealed partial class ElementDialog : Behaviour
{
    [Child("PopupBackground/ImageBoard/Toggles")] SceneObject elements;
    [Child("PopupBackground/ButtonApply")] Button apply;
    [Child("PopupBackground/ButtonClose")] Button close;

    public void Show(int materialItemId, Action applied, Action closed)
    {
        // The order of the toggles must follow the stones' item ids: the third child, index 2, is
        // active only for ElementStone + 3.
        foreach (var (index, element) in elements.Children.Index()) element.Active = Items.ElementStone + 1 + index == materialItemId;
        apply.Does(applied);
        close.Does(closed);
    }
}

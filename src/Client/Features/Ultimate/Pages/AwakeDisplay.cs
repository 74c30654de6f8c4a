namespace Zererizoz.Client;

/// <summary>Raises the awakening level of ultimate gear. A rate item adds a share of the chance.</summary>
public sealed partial class AwakeDisplay : UltimateDisplay
{
    const int RateItemType = 61;

    [Child("SlotTopLeft")] WorkSlot before;
    [Child("SlotTopCenter")] WorkSlot assistSlot;
    [Child("SlotTopRight")] WorkSlot after;
    [Child("TextUpBP")] SceneObject hint;
    [Child("ImageMidBg/Resource/ResourcesSlot/MaterialSlots")] SceneObject materialSlots;

    /// <summary>Null while none is chosen.</summary>
    Item assistant;

    UltimateAwakeRecipe Recipe => Config.UltimateAwakeRecipeList.Get(Gear.AwakeningLevel + 1);

    protected override Bill Bill
    {
        get
        {
            var recipe = Recipe;
            return new(recipe.RequiredGold, Needs(recipe.BaseMaterialItemId, recipe.BaseMaterialItemCount),
                Needs(recipe.SubMaterial1ItemId, recipe.SubMaterial1ItemCount), Needs(recipe.SubMaterial2ItemId, recipe.SubMaterial2ItemCount),
                Needs(recipe.SubMaterial3ItemId, recipe.SubMaterial3ItemCount), assistant == null ? default : Needs(assistant.ItemId, 1));
        }
    }

    public override bool Offers(HeroGear gear) => base.Offers(gear) && Config.UltimateAwakeRecipeList.Find(gear.AwakeningLevel + 1) != null;

    public override void InitDisplay()
    {
        assistant = null;
        base.InitDisplay();
    }

    public override void Conclude(HeroGear gear, bool isSuccess) => assistant = null;

    protected override void Draw()
    {
        base.Draw();
        Place(before, Gear, isAwaited: true);
        Place(after, Gear, change: () => Gear.AwakeningLevel++);
        assistSlot.ShowAssistant(assistant, Gear == null ? null : OpenAssistants);
        hint.Active = Gear != null;
        ShowTerms(Gear == null ? "0" : Chance());
        if (Gear == null) return;
        foreach (var (slot, material) in materialSlots.Children.Zip(Bill.Resources)) slot.Get<ResourceSlot>().Show(material);
    }

    string Chance()
    {
        int percent = Recipe.SuccessRate / 100;
        string added = assistant == null ? "" : Dye.Green(" " + Say("A05_TXT_013", percent * (assistant.Value1 / 100) / 100.0));
        return Say("A05_TXT_006", percent) + added;
    }

    void OpenAssistants() => Page.OpenDialog<InsertDialog>(InsertDialog.Template).OfferItems(
        RateItemType, item => Say("A03_TXT_495", item.Value1 / 100.0), "A05_TXT_263", noneApplied: "A05_TXT_264", applied: item =>
        {
            assistant = item;
            Draw();
        });

    protected override void Begin() => Request(() => UltimateHub.SendUltimateAwakeGearEvent.Raise(Gear.AccountHeroGearId, UseOwned, assistant?.ItemId ?? 0));
}

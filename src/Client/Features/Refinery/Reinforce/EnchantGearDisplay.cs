/*
 * Runs the enchant tab for two kinds of work. Ordinary gear goes up one level by the recipe for
 * that level, with a chance of success and an optional protection scroll; ultimate gear is fed
 * another gear under one common recipe. IsUltimate picks the branch in the bill, the drawing and
 * the sending alike. Take clears the earlier choices, the dialogs set assistant and gearMaterial
 * and redraw, Begin sends them, and Conclude drops what is spent.
 */
namespace Zererizoz.Client;

/// <summary>Raises a gear's enchant level. Ultimate gear has none: it is fed another gear, and its values grow.</summary>
public sealed partial class EnchantGearDisplay : ReinforceDisplay
{
    const string Slots = "ImageMidBg/Resource/ResourcesSlot";

    [Child("SlotTopLeft")] WorkSlot before;
    [Child("SlotTopCenter")] WorkSlot assistSlot;
    [Child("SlotTopRight")] WorkSlot after;
    [Child("SlotTopLeft/TextEnchantRate")] Text grownBefore;
    [Child("SlotTopRight/TextEnchantRate")] Text grownAfter;
    [Child("TextUpBP")] Text gain;
    [Child($"{Slots}/SlotGearMaterial")] ResourceSlot materialSlot;
    [Child($"{Slots}/SlotProtection")] ResourceSlot scrollSlot;
    [Child("ImageMidBg/Resource/Toggles/ToggleRight")] Toggle useScroll;

    /// <summary>Null while none is chosen.</summary>
    Item assistant;

    HeroGear gearMaterial;

    /// <summary>
    /// False without a gear, so it can be asked at any time; Recipe can't, as it reads Gear.
    /// </summary>
    bool IsUltimate => Gear?.Gear.IsUltimateGear ?? false;
    int AssistantItemId => assistant?.ItemId ?? 0;
    GearEnchantRecipe Recipe => Config.GearEnchantRecipeList.Find(Gear.EnchantLevel + 1);
    static GearUltimateNormalEnchantRecipe UltimateRecipe => Config.GearUltimateNormalEnchantRecipe;

    /// <summary>
    /// Ultimate gear gets a count of 0 without a look at the recipe by level.
    /// </summary>
    EnchantResource Scrolls => new(Items.ProtectionScroll, IsUltimate ? 0 : Recipe.ProtectionScrollCount);

    /// <summary>
    /// Both cases give three entries, because Draw puts entry n into Slot n. The default at the end
    /// makes Slot2 redraw for ultimate gear too.
    /// </summary>
    EnchantResource[] Materials => IsUltimate
        ? [new(UltimateRecipe.Material1ItemId, UltimateRecipe.Material1ItemCount),
            new(UltimateRecipe.Material2ItemId, UltimateRecipe.Material2ItemCount), default]
        : [new(Recipe.OrichalcumId, Recipe.OrichalcumCount), new(Recipe.Material1ItemId, Recipe.Material1ItemCount),
            new(Recipe.Material2ItemId, Recipe.Material2ItemCount)];

    protected override Bill Bill => new(
        IsUltimate ? UltimateRecipe.RequiredGold : Recipe.Gold, [.. Materials, EnchantResource.OneOf(AssistantItemId), useScroll.IsOn ? Scrolls : default]);

    public override bool Offers(HeroGear gear) => gear.IsEnchantable || gear.IsEmblem;

    /// <summary>
    /// The pattern also lets a null Gear pass; only a chosen gear that can no longer be enchanted
    /// fails it.
    /// </summary>
    protected override bool IsStillFit() => base.IsStillFit() && Gear is not { IsEnchantable: false };

    /// <summary>An emblem is listed even at its last level, when there is no work to show.</summary>
    protected override void Take(HeroGear gear)
    {
        (Gear, assistant, gearMaterial) = (gear.IsEnchantable ? gear : null, null, null);
        // A scroll picked for the last gear must not be billed for this one.
        useScroll.SetSilently(false);
    }

    public override void Conclude(HeroGear gear, bool isSuccess)
    {
        // The assistant is cleared after success and failure alike, but only if the work was on
        // the gear now chosen; a choice made for another gear stays.
        if (gear == Gear) assistant = null;
        if (gearMaterial != null && !Has(gearMaterial)) gearMaterial = null;
    }

    // --- Showing ---

    protected override void Draw()
    {
        base.Draw();
        Place(before, Gear, isAwaited: true);
        Place(after, Gear, change: Improve);
        assistSlot.ShowAssistant(assistant, Gear == null ? null : OpenAssistants);
        (grownBefore.Content, grownAfter.Content, gain.Content) = ("", "", "");
        // Chance reads Recipe, so it has to come after the tests for no gear and for ultimate
        // gear.
        ShowTerms(Gear == null ? "0" : IsUltimate ? Say("A05_TXT_006", 100) : Chance());
        if (Gear == null) return;

        foreach (var (index, material) in Materials.Index()) Need<ResourceSlot>($"{Slots}/Slot{index}").Show(material);
        scrollSlot.Show(Scrolls);
        useScroll.Object.Active = Scrolls.IsRequire;
        // Bill goes by the toggle, so it must not stay on while it is hidden.
        if (!Scrolls.IsRequire) useScroll.SetSilently(false);
        materialSlot.Object.Active = IsUltimate;
        if (IsUltimate) DrawFeeding();
        else gain.Content = Say("A05_TXT_007", $"{Gear.GetBattlePoint(Recipe.EnchantLevel, Gear.AttrEnchantLevel) - Gear.BattlePoint:n0}");
    }

    string Chance()
    {
        // Rates are stored in ten-thousandths: 4500 shows as 45. The green part adds VIP and
        // assistant, so 300 and 1000 show as 13.
        string chance = Say("A05_TXT_006", Recipe.SuccessRate / 100);
        int ofVip = Hero.VIPLevel < 1 ? 0 : (Hero.MyVIPLevel?.AdditionalEnchantSuccessRate ?? 0) / 100;
        if (assistant == null && Hero.VIPLevel < 1) return chance;
        return chance + Dye.Green(" " + Say("A05_TXT_013", ofVip + (assistant?.Value1 ?? 0) / 100));
    }

    /// <summary>
    /// Changes Gear itself, so Draw and DrawFeeding hand it on as a callback and don't call it. An
    /// assistant's Value1 of 15000 feeds at 1.5; without one the factor is 1.
    /// </summary>
    void Improve()
    {
        if (!IsUltimate) Gear.EnchantLevel++;
        else if (gearMaterial != null) Gear.Feed(gearMaterial, assistant == null ? 1 : assistant.Value1 * 0.0001f);
    }

    void OpenAssistants()
    {
        var (itemType, effect, none) = IsUltimate
            ? (UltimateRecipe.SubMaterialItemType, "A05_TXT_252", "A05_TXT_256")
            : (ItemKind.EnchantAid, "A05_TXT_232", "A05_TXT_233");
        Page.OpenDialog<InsertDialog>(InsertDialog.Template).OfferItems(itemType, item => Say(effect, item.Value1 / 10_000.0), none, item =>
        {
            assistant = item;
            Draw();
        });
    }

    // --- Ultimate gear ---

    void DrawFeeding()
    {
        materialSlot.Show(gearMaterial, OpenGearMaterials);
        grownBefore.Content = Say("A05_TXT_249", Gear.GetUltimateNormalEnchantRate());
        if (gearMaterial == null) return;
        // Read before Suppose, whose second callback reads BattlePoint again: 5,200 there against
        // 5,000 here is a gain of 200.
        int now = Gear.BattlePoint;
        Gear.Suppose(Improve, () =>
            (grownAfter.Content, gain.Content) = (Say("A05_TXT_249", Gear.GetUltimateNormalEnchantRate()), Say("A05_TXT_033", Gear.BattlePoint - now)));
    }

    void OpenGearMaterials()
    {
        // OfType drops empty slots and whatever isn't gear before FeedsOn is asked.
        HeroGear[] candidates = [.. Hero.InventoryList.Select(slot => slot.SlotItem).OfType<HeroGear>().Where(Gear.FeedsOn).OrderBy(gear => gear.GearId)];
        Page.OpenDialog<InsertDialog>(InsertDialog.Template).OfferGears(candidates, gear => OpenGearPopup(gear, isPreview: true), gear =>
        {
            gearMaterial = gear;
            Draw();
        });
    }

    // --- Sending ---

    protected override GearWork Work => new(Gear) { UsedUp = gearMaterial == null ? [] : [gearMaterial] };

    protected override void Begin()
    {
        string id = Gear.AccountHeroGearId;
        // If the recipe wants scrolls and the toggle is off, the player gets one more question
        // before the request goes out.
        string risk = Scrolls.IsRequire && !useScroll.IsOn ? "A05_TXT_060" : null;
        if (!IsUltimate) Request(() => Hub.SendEnchantGearEvent.Raise(id, UseOwned, useScroll.IsOn, AssistantItemId), risk);
        else if (gearMaterial == null) Ui.Tell("A05_TXT_255");
        else Request(() => Hub.SendUltimateGearNormalEnchantEvent.Raise(id, gearMaterial.AccountHeroGearId, AssistantItemId, UseOwned));
    }
}

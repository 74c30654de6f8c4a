namespace Zererizoz.Client;

/// <summary>Turns a main gear and two of its line into ultimate gear. Each of them adds the chance and the price of its tier.</summary>
public sealed partial class UltimateComposeDisplay : TripleDisplay
{
    const int Certain = 10_000;

    [Child("ButtonInfomation")] Button information;
    [Child("ImageMidBg/TextDescription")] SceneObject description;
    [Child("ImageMidBg/Resource")] SceneObject resources;
    [Child("ImageMidBg/Resource/SlotBlessed")] Rows assistButtons;
    [Child("ImageMidBg/Resource/SlotComposeProtectionItem/Cell")] ThingCell protectionCell;
    [Child("ImageMidBg/Resource/SlotComposeProtectionItem/Label")] Text protectionCount;
    [Child("ImageMidBg/Resource/SlotComposeProtectionItem/Toggle")] Toggle useProtection;
    [Child("ImageMidBg/Resource/SlotComposeProtectionItem/Toggle/Label")] Text protectionLabel;

    Cost Price => new(Money.MagicPowder, Chosen.Sum(gear => RecipeOf(gear).MagicPowder));
    int SuccessRate => Chosen.Sum(gear => RecipeOf(gear).SuccessRate);

    /// <summary>An assist item adds a share of the gears' own rate.</summary>
    double AddedRate => (double)SuccessRate * (Assistant?.Value1 ?? 0) / Certain;

    double FailRate => Math.Max(0, Certain - SuccessRate - AddedRate);

    EnchantResource Protection => Config.UltimateGearComposeProtectionRecipeList.Find(row => row.FailRate <= FailRate) is { } recipe
        ? new(recipe.ProtectionItemId, recipe.ProtectionItemCount)
        : default;

    static UltimateGearComposeRecipe RecipeOf(HeroGear gear) => Config.UltimateGearComposeRecipeList.Get(gear.Tier);

    protected override void Wake()
    {
        base.Wake();
        useProtection.SetSilently(false);
        information.Does(() => Page.Hub.OpenAlert(Say("A05_TXT_257"), applied: null));
    }

    // --- Choosing ---

    public override void InitDisplay()
    {
        Assistant = null;
        base.InitDisplay();
    }

    public override bool Offers(HeroGear gear) => IsMaterial(gear) && (Gear == null || (!Chosen.Contains(gear) && Matches(gear)));

    static bool IsMaterial(HeroGear gear) =>
        gear is { GearType: < GearKind.Emblem, Gear.IsUltimateGear: false } && GearRank.IsFine(gear.Tier, gear.Grade)
        && Config.UltimateGearComposeRecipeList.Find(gear.Tier) != null;

    bool Matches(HeroGear gear) => gear.GearType == Gear.GearType && (gear.CharacterId < 1
        ? gear.Gear.UltimateComposeResultGearId1 == Gear.Gear.UltimateComposeResultGearId1
        : gear.CharacterId == Gear.CharacterId);

    /// <summary>What a failure has left to the hero stays in its slot.</summary>
    public override void Refresh()
    {
        (subGear1, subGear2) = (IfLeft(subGear1), IfLeft(subGear2));
        base.Refresh();
    }

    protected override bool IsStillFit() => Gear == IfLeft(Gear);

    static HeroGear IfLeft(HeroGear gear) => gear != null && Has(gear) && IsMaterial(gear) ? gear : null;

    /// <summary>Nothing is placed before the player has answered.</summary>
    protected override void Take(HeroGear gear)
    {
        if (Gear != null) AskToInsert("A05_TXT_259", subGear1 == null ? () => subGear1 = gear : () => subGear2 = gear);
        else if (Config.GearList.Find(gear.NextUltimateGearId) is { } next && (next.CharacterId == 0 || next.CharacterId == Hero.CharacterId)) Gear = gear;
        else AskToInsert("A05_TXT_258", () => Gear = gear);
    }

    protected override void TakeNamed(HeroGear gear) => (Gear, subGear1, subGear2) = (gear, null, null);

    void AskToInsert(string question, Action insert) => Page.Hub.OpenAlert(Say(question), () =>
    {
        insert();
        Refresh();
    });

    /// <summary>Only this page raises a gear's grade, so the way there makes it the main gear.</summary>
    protected override GearShortCuts ShortCuts(HeroGear gear) => base.ShortCuts(gear) with
    {
        Rare = () =>
        {
            InitDisplay();
            ShortCut(gear);
        },
    };

    public override void Conclude(HeroGear gear, bool isSuccess) => Assistant = null;

    // --- Showing ---

    protected override void Draw()
    {
        base.Draw();
        DrawResult();
        ShowTerms(Price, Say("A05_TXT_071", SuccessRate / 100) + Dye.Green(" " + Say("A05_TXT_027", $"{AddedRate / 100:G7}")));
        (description.Active, resources.Active) = (Gear == null, Gear != null);
        if (Gear == null) return;
        DrawAssistants();
        DrawProtection();
    }

    void DrawResult()
    {
        bool isComplete = Chosen.Length == 3, isBound = Chosen.Any(gear => gear.Owned);
        int resultId = isComplete ? Gear.NextUltimateGearId : 0;
        Place(resultSlot, resultId == 0 ? null : Gear, change: BecomeUltimate);
        if (isComplete && resultId == 0) resultSlot.Cell.ShowPicture(CardParts.Picture("ico_uncheck_01"), isBound: isBound);
        (resultSlot.Glows, resultSlot.Cell.Tapped) = (isComplete, null);
    }

    void BecomeUltimate()
    {
        if (Gear.NextUltimateGearId is not 0 and var resultId) Gear.GearId = resultId;
        (Gear.Grade, Gear.Owned, Gear.EnchantLevel) = (GearRank.Legend, Chosen.Any(gear => gear.Owned), 0);
    }

    void DrawAssistants()
    {
        var recipe = RecipeOf(Gear);
        var items = ((int[])[recipe.Assist1ItemId, recipe.Assist2ItemId, recipe.Assist3ItemId]).Order().Select(id => Config.ItemList.Find(id)).OfType<Item>();
        OfferAssistants(assistButtons, items);
    }

    void DrawProtection()
    {
        var protection = Protection;
        protectionCell.ShowItem(protection.ItemId);
        protectionLabel.Content = Say("A03_TXT_501", protection.ItemName);
        protectionCount.Content =
            Dye.ShortIf(!protection.IsEnough, Say("A03_TXT_500", protection.ItemCount, FailRate > 0 ? protection.RequireItemCount : 0));
    }

    // --- Sending ---

    /// <summary>The player has agreed to lose the two others when he put them in.</summary>
    protected override GearWork Work => new(Gear, BecomeUltimate) { Others = [subGear1, subGear2] };

    protected override string Terms => "A05_TXT_910";

    protected override void Begin()
    {
        bool isCertain = FailRate == 0, isProtected = useProtection.IsOn;
        if (isProtected && Price.IsAffordable && (isCertain || !Protection.IsEnough))
            Ui.Tell(isCertain ? "A03_TXT_503" : "A03_TXT_502", Protection.ItemName);
        else
            AskAndSend(new(Price, EnchantResource.OneOf(Assistant?.ItemId ?? 0), isProtected ? Protection : default), SendCompose,
                isCertain || isProtected ? null : "A05_TXT_260");
    }

    void SendCompose() => ((PopupUltimateRefineryControl)Page.Hub).SendUltimateComposeGearEvent.Raise(
        new(Gear.AccountHeroGearId, subGear1.AccountHeroGearId, subGear2.AccountHeroGearId, UseOwned, Assistant?.ItemId ?? 0, useProtection.IsOn));
}

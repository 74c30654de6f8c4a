namespace Zererizoz.Client;

/// <summary>Each try brings an offer, a change of every ultimate option. The player saves it, tries again, or drops it.</summary>
public sealed partial class UltimateEnchantDisplay : UltimateDisplay
{
    const string Payment = "ImageMidBg/Resource/Bottom";

    [Child("SlotTopCenter")] WorkSlot slot;
    [Child("TextAwake")] Text awakening;
    [Child("Options")] Rows options;
    [Child("ImageMidBg/Resource/SlotMaterial0")] ResourceSlot material;
    [Child($"{Payment}/ImageBotLeftBg")] Toggle payGold;
    [Child($"{Payment}/ImageBotRightBg")] Toggle payDia;
    [Child($"{Payment}/PriceGold")] PriceTag goldPrice;
    [Child($"{Payment}/PriceDia")] PriceTag diaPrice;
    [Child("ButtonSave")] Button save;

    /// <summary>Null while no offer waits to be saved.</summary>
    PDAccountHeroGearAttribute[] offer;

    bool useGold = true;

    /// <summary>The player has paid for an offer that he can still save, or that is on its way.</summary>
    public bool HasOffer => offer != null && !GameUI.IsSavingUltimateOffer || GameUI.IsUnanswered(ClientCommandName.kCommand_UltimateGearEnchant)
        || GameUI.IsUnanswered(ClientCommandName.kCommand_UltimateGearEnchantByDia);

    public override string EquippedLabel => "A05_BTN_013";
    public override string InventoryLabel => "A05_BTN_014";

    UltimateEnchantRecipe Recipe => Config.UltimateEnchantRecipeList.Get(Gear.AwakeningLevel);

    public override bool Offers(HeroGear gear) => base.Offers(gear) && Config.UltimateEnchantRecipeList.Find(gear.AwakeningLevel) != null;

    protected override Bill Bill => new(useGold ? goldPrice.Cost : diaPrice.Cost, Needs(Recipe.MaterialItemId, Recipe.MaterialItemCount));

    protected override void Wake()
    {
        base.Wake();
        payGold.OnChosen(this, () => useGold = true);
        payDia.OnChosen(this, () => useGold = false);
        save.Does(Save);
    }

    public override void InitDisplay()
    {
        offer = null;
        payGold.SetSilently(false);
        payDia.SetSilently(false);
        base.InitDisplay();
    }

    /// <summary>Who comes with a gear finds the payment chosen as it last was.</summary>
    public override void ShortCut(HeroGear gear)
    {
        base.ShortCut(gear);
        payGold.SetSilently(useGold);
        payDia.SetSilently(!useGold);
    }

    protected override void Take(HeroGear gear) => (Gear, offer) = (gear, null);

    public override void Conclude(HeroGear gear, bool isSuccess)
    {
        if (gear == Gear) offer = null;
    }

    /// <summary>An offer for a gear that is no longer chosen is dropped.</summary>
    /// <param name="changedAttributes">null once the server knows of no offer.</param>
    public void ShowOffer(HeroGear gear, PDAccountHeroGearAttribute[] changedAttributes)
    {
        if (gear == null || gear != Gear) return;
        offer = changedAttributes;
        Draw();
    }

    static int OfferedValue(PDAccountHeroGearAttribute[] changedAttributes, int attributeId) =>
        (int)(Array.Find(changedAttributes, change => (change.type, change.id) == (GearValue.Ultimate, attributeId))?.value ?? 0);

    protected override void Draw()
    {
        base.Draw();
        Place(slot, Gear, isAwaited: true);
        awakening.Content = Gear is { AwakeningLevel: > 0 } ? Say("A03_TXT_449", Gear.AwakeningLevel) : "";
        options.Show(RowsOf(GearValue.Ultimate), (UltimateValueRow line, UltimateAwakeLevelAttr row) =>
            line.ShowOption(row, Gear.GetUltimateOption(row.AttrId), offer == null ? null : OfferedValue(offer, row.AttrId)));
        if (Gear == null) return;
        goldPrice.Show(Money.TotalGold, Recipe.Gold);
        diaPrice.Show(Money.Dia, Recipe.UnOwnDia);
        material.Show(Bill.Resources[0]);
    }

    protected override void Begin()
    {
        if (!payGold.IsOn && !payDia.IsOn) Ui.Tell("A03_TXT_486");
        else if (RowsOf(GearValue.Ultimate).All(row => Gear.GetUltimateOption(row.AttrId) >= row.AttrMaxValue))
            Ui.Tell("A03_TXT_459");
        else Request(() => UltimateHub.SendUltimateGearEnchantEvent.Raise(Gear.AccountHeroGearId, UseOwned, useGold));
    }

    void Save()
    {
        if (UltimateHub.MustWait) return;
        if (offer == null) Ui.Tell(Gear == null ? "A05_TXT_176" : "A05_TXT_243");
        else UltimateHub.Work(() => UltimateHub.SendUltimateGearEnchantResultSaveEvent.Raise(Gear.AccountHeroGearId, offer));
    }
}

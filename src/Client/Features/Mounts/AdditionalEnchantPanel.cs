namespace Zererizoz.Client;

/// <summary>The witch's spell or the wind's blessing: a vessel that fills step by step.</summary>
public sealed partial class AdditionalEnchantPanel : CharacterPage
{
    const string Rate = "BackgroundReinforcementRate/";

    [Child(Rate + "ButtonBack")] internal Button Back;
    [Child(Rate + "ImageTitle/TextTitle")] Text title;
    [Child(Rate + "ImageFrame")] Image vessel;
    [Child(Rate + "ImageFrame/ImageGauge")] Image gauge;
    [Child(Rate + "TextReinforcementRate")] Text rate;
    [Child("BackgroundOption/Rows")] Rows options;
    [Child("BackgroundMaterial/Material")] MaterialLine material;
    [Child("BackgroundMaterial/TextRequiredGold")] SceneObject goldLine;
    [Child("BackgroundMaterial/TextRequiredGold/Price")] PriceTag gold;
    [Child("BackgroundMaterial/ButtonReinforcement")] Button reinforce;

    MountAdditionalEnchant line;

    protected override void Wake() => reinforce.Does(SendMountAdditionalEnchant);

    public void Show(MountAdditionalEnchant shown, bool isSpell)
    {
        (line, title.Content) = (shown, Say(isSpell ? "A30_TXT_003" : "A30_TXT_004"));
        vessel.Sprite = gauge.Sprite = Picture(isSpell ? "img_witchgauge" : "img_windgauge");
        Enter();
    }

    public override void Enter()
    {
        int percent = (int)line.GetPercentage();
        var next = line.GetNextMountAdditionalEnchantEntry();
        (gauge.FillAmount, rate.Content) = (percent / 100f, Say("A30_TXT_005", percent));
        options.Show(Gain.Between(
            line.GetCurrentMountAdditionalEnchantEntry()?.MountAdditionalEnchantEntryAttrList, next?.MountAdditionalEnchantEntryAttrList));
        material.Show(next?.EnchantItemId ?? 0, next?.EnchantItemCount);
        goldLine.Active = reinforce.IsInteractable = next != null;
        if (next != null) gold.Show(Money.TotalGold, next.RequiredGold);
    }

    void SendMountAdditionalEnchant()
    {
        if (line.GetNextMountAdditionalEnchantEntry() is not { } next) return;
        if (Hero.GetInventoryItemCount(next.EnchantItemId) >= next.EnchantItemCount)
            Window.SendMountAdditionalEnchantEvent.Raise(line.EnchantId, next.RequiredGold);
        else if (next.EnchantItemId == Items.MagicParchment) Ui.OpenGetWayPopup(ShortageItem.MagicParchment, Window.Object);
        else if (next.EnchantItemId == Items.WindStone) Ui.OpenGetWayPopup(ShortageItem.WindStone, Window.Object);
    }
}

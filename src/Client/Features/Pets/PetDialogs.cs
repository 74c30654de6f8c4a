namespace Zererizoz.Client;

public sealed partial class SlotOfferDialog : ClosableDialog
{
    [Child("PopupBackground/ImageBg/TextExtSlot/Text")] Text count;
    [Child("PopupBackground/ImageBg/TextDia/Text")] Text price;
    [Child("PopupBackground/ImageBg/TextTradition/Text")] Text tradition;
    [Child("PopupBackground/Buttons/Button0")] Button extend;
    [Child("PopupBackground/Buttons/Button1")] Button cancel;

    public void Offer(SlotOffer offer, Action accepted)
    {
        (count.Content, price.Content) = (Say("A31_TXT_078", 1), Say("A31_TXT_079", offer.Price));
        tradition.Content = offer.Terms;
        cancel.Does(Hide);
        extend.Does(() =>
        {
            Hide();
            accepted();
        });
    }
}

/// <summary>What all equipped pets give together.</summary>
public sealed partial class PetBuffDialog : ClosableDialog
{
    const int OfLevels = 1, OfOptions = 2;

    [Child("PopupBackground/BaseSection/StatGroup")] Rows baseValues;
    [Child("PopupBackground/RaritySection/StatGroup")] Rows options;

    public void Fill()
    {
        baseValues.Show(Totals(PetSheet.BaseValuesOf(new()), OfLevels));
        options.Show(Totals(PetSheet.RareValuesOf(new()), OfOptions));

        static IEnumerable<Gain> Totals(PetValue[] order, int part) => order.Select(one => Gain.Of(one.AttrId, Hero.GetPetBuff(one.AttrId, part)));
    }
}

public sealed partial class BeadCard : ClosableDialog
{
    [Child("PopupBackground/Display/TextName")] Text beadName;
    [Child("PopupBackground/Display/Slot")] ThingCell picture;
    [Child("PopupBackground/Display/TextLevel")] Text level;
    [Child("PopupBackground/Display/TextBP/Text")] Text battlePower;
    [Child("PopupBackground/Display/TextDescription")] Text description;
    [Child("PopupBackground/Display/Option")] GainRow option;
    [Child("PopupBackground/ButtonEquip")] Button equip;
    [Child("PopupBackground/ButtonUnEquip")] Button unequip;
    [Child("PopupBackground/ButtonLevelUp")] Button levelUp;

    /// <param name="move">into a socket, or out of it.</param>
    public void Fill(HeroBead bead, bool isSocketed, Action move, Action enchant)
    {
        var row = bead.BeadLevel;
        (beadName.Content, level.Content) = (bead.Title, Say("A31_TXT_043", bead.Level));
        (battlePower.Content, description.Content) = ($"{row.BattlePower:n0}", Say("A31_TXT_045", Config.GetAttrName(row.AttrId)));
        picture.ShowPicture(bead.Picture, row.Grade);
        GainRow.Fill(option, Gain.Of(row.AttrId, row.Value));
        (equip.Object.Active, unequip.Object.Active) = (!isSocketed, isSocketed);
        (isSocketed ? unequip : equip).Does(move);
        levelUp.Does(enchant);
    }
}

/// <summary>Explains the steps of making beads.</summary>
public sealed partial class BeadStepHelp : ClosableDialog
{
    [Child("PopupBackground/Display/Steps")] Rows steps;
    [Child("PopupBackground/Display/Example/Step")] BeadStepView example;
    [Child("PopupBackground/Display/Example/Price")] PriceTag changePrice;
    [Child("PopupBackground/ButtonApply")] Button done;

    public void Fill()
    {
        steps.Show(Config.BeadMakeStepList, (BeadStepView view, BeadMakeStep step) => view.Show(step));
        example.Show(Config.BeadMakeStepList.First());
        changePrice.Show(Money.Dia, Config.GameConfig.BeadMakeStepChangeUnOwnDia);
        done.Does(Hide);
    }
}

/// <summary>A step of making beads, with the price of one.</summary>
public sealed partial class BeadStepView : Behaviour, IWakesFirst
{
    [Child("Image")] Image icon;
    [Child("Text")] Text caption;
    [Child("Price")] PriceTag price;

    public void Show(BeadMakeStep step)
    {
        (icon.Sprite, caption.Content) = (PopupPetControl.Picture($"ico_bisratiog_{step.StepId:00}"), Say("A31_TXT_059", step.StepId));
        price.Show(Money.BeadPowder, step.Make1xBeadPowder);
    }
}

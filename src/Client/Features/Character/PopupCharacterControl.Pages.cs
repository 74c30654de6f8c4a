namespace Zererizoz.Client;

// The small pages over the window. What the player does on one is passed on, and closes it.
public sealed partial class PopupCharacterControl
{
    const int Extender = 0, HighestPlainGrade = 3;

    PopupCharacterPopupControl pages;

    /// <summary>The player doesn't want to be asked before gear is taken apart.</summary>
    public bool DisassembleCheck { get; set; }

    /// <summary>Whoever asks for them opens one for the player, without the tutorial.</summary>
    internal PopupCharacterPopupControl Pages => PagesFor(isTutorial: false);

    /// <summary>They are made at first need, on the upper canvas, where they cover the models.</summary>
    PopupCharacterPopupControl PagesFor(bool isTutorial)
    {
        if (pages == null) Listen(pages = PopupCharacterPopupControl.Create(Object, Ui.TopCanvas));
        pages.IsTutorial = isTutorial;
        return pages;
    }

    void Listen(PopupCharacterPopupControl made)
    {
        made.InitiateStats.On(this, InitiateStats.Raise);
        made.ChangeStats.On(this, ChangeStats.Raise);
        made.UpdateMenuActivationByLevelEvent.On(this, UpdateMenuActivationByLevelEvent.Raise);
        made.SendBuyRentalBagEvent.On(this, SendBuyRentalBagEvent.Raise);
        made.ExtendSlots.On(this, slotNo =>
        {
            made.CloseExtendSlot();
            ExtendSlots.Raise(Extender, slotNo);
        });
        made.DisassembleGear.On(this, (id, _, _) => Disassemble([Hero.FindGear(id)], made.CloseDisassembleConfirm));
        made.TakeOffGear.On(this, slotId => CloseCard(TakeOffGear).Raise(slotId));
        made.IdentifyGear.On(this, (slotNo, isExtra) => CloseCard(IdentifyGear).Raise(slotNo, isExtra));
        made.PutOnGear.On(this, (slotId, gearId) => CloseCard(PutOnGear).Raise(slotId, gearId));
        // Whoever may not go there yet keeps the card before him.
        made.GoRefinery.On(this, GoRefinery.Raise);
        made.GoUltimateRefinery.On(this, GoUltimateRefinery.Raise);
        foreach (var (heard, told) in new[]
                 {
                     (made.UseHeroItem, UseHeroItem), (made.SellHeroItem, SellHeroItem), (made.SplitHeroItem, SplitHeroItem),
                     (made.DisassembleCostumeTicket, DisassembleCostumeTicket),
                 })
            heard.On(this, (slotNo, count, isExtra) => CloseCard(told).Raise(slotNo, count, isExtra));
    }

    /// <summary>The card goes before the signal, which may well close the window.</summary>
    TSignal CloseCard<TSignal>(TSignal signal)
    {
        pages.CloseHeroGearInfo();
        return signal;
    }

    /// <summary>Asks first if something precious is among it, or better than what the hero wears, unless the player has said that he is sure.</summary>
    internal void Disassemble(HeroGear[] gears, Action cancel)
    {
        string gearIds = string.Join('`', gears.Select(gear => gear.AccountHeroGearId));
        bool isPrecious = Array.Exists(gears, gear => gear.Grade > HighestPlainGrade || gear.IsDear || Hero.IsWorthWearing(gear));
        if (isPrecious && !DisassembleCheck) Pages.OpenDisassembleCoinfirm(DisassembleGearAfterConfirm, cancel);
        else CloseCard(DisassembleGear).Raise(gearIds, false);

        void DisassembleGearAfterConfirm()
        {
            DisassembleCheck = pages.DisassembleCheck;
            pages.CloseDisassembleConfirmWithPopup();
            CloseCard(DisassembleGear).Raise(gearIds, true);
        }
    }

    public void OpenDisassembleGearResult(int magicPowder, PDGearDisassembleResultItem[] items) => Pages.OpenDisassembleGearResult(magicPowder, items);

    // --- Called by name only ---

    /// <summary>Opens the page of the emblem that the hero wears. In the tutorial it offers to enchant it, and stays open meanwhile.</summary>
    public void TutorialInstantiatePopCharcPopupCtrl(bool IsTuto)
    {
        const int emblemSlot = 12;
        PagesFor(IsTuto);
        if (Hero.EquippedHeroGearList.Find(worn => worn.SlotId == emblemSlot) is { } emblem) pages.OpenEquippedHeroGearInfo(emblem);
        else pages.CloseHeroGearInfo();
    }
}

namespace Zererizoz.Client;

// The gear page: putting on, taking off, identifying, taking apart, and the ways to both refineries.
public sealed partial class PopupCharacterPopupControl
{
    /// <summary>With the place where it shall be worn, and its id.</summary>
    public readonly Signal<int, string> PutOnGear = new();
    public readonly Signal<int> TakeOffGear = new();

    /// <summary>With its id, its grade and its level.</summary>
    public readonly Signal<string, int, int> DisassembleGear = new();

    /// <summary>With the code of the refinery's page, and the gear's id.</summary>
    public readonly Signal<int, string> GoRefinery = new(), GoUltimateRefinery = new();

    /// <summary>With the slot, and whether that is one of the extra bag.</summary>
    public readonly Signal<int, bool> IdentifyGear = new();

    InfoCard card;

    public EquippedHeroGear SelectedEquippedHeroGear { get; private set; }
    public InventorySlot SelectedInventorySlot { get; private set; }

    HeroGear SelectedGear => SelectedInventorySlot?.SlotItem as HeroGear ?? SelectedEquippedHeroGear.HeroGear;

    public void OpenEquippedHeroGearInfo(EquippedHeroGear equippedHeroGear)
    {
        (SelectedEquippedHeroGear, SelectedInventorySlot) = (equippedHeroGear, null);
        ShowGearCard(GearComparison.None, new CardButton("ButtonOff", Say("A03_BTN_060"), OnTakeOffGear));
    }

    public void OpenInventoryHeroGearInfo(InventorySlot inventorySlot)
    {
        (SelectedEquippedHeroGear, SelectedInventorySlot) = (null, inventorySlot);
        if (SelectedGear.Identified)
            ShowGearCard(GearComparison.Replaced, new("ButtonDisasmb", Say("A03_BTN_039"), OnDisassembleGear, "red"),
                Hero.IsWearable(SelectedGear) ? new("ButtonWear", Say("A03_BTN_038"), OnPutOnGear) : null);
        else OpenCard().Show(inventorySlot, new() { StaysOpen = true, Buttons = [new("ButtonValuation", Say("A03_BTN_043"), OnIdentifyGear)] });
    }

    void ShowGearCard(GearComparison comparison, params CardButton[] actions)
    {
        bool canEnchant = IsTutorial || !SelectedGear.IsEmblem;
        CardOptions options = new()
        {
            Comparison = comparison, ShowsSkillBar = true, StaysOpen = true,
            Buttons = [canEnchant ? new("ButtonEnch", Say("A03_BTN_037"), () => OnGoRefinery(RefineryTabs.Enchant), "wood") : null, .. actions],
            ShortCuts = new(
                Rare: () => OnGoRefinery(RefineryTabs.Compose), Element: () => OnGoRefinery(RefineryTabs.Elements), Runes: () => OnGoRefinery(RefineryTabs.Runes),
                Ultimate: () => OnGoUltimateRefinery(UltimateRefineryTabs.Enchant), Gem: () => OnGoUltimateRefinery(UltimateRefineryTabs.Gems)),
        };
        if (SelectedInventorySlot != null) OpenCard().Show(SelectedInventorySlot, options);
        else
        {
            var gear = SelectedGear;
            OpenCard().Show(gear, options with { IsThere = () => Hero.EquippedHeroGearList.Exists(worn => worn.HeroGear == gear) });
        }
    }

    InfoCard OpenCard()
    {
        Object.Active = true;
        Object.MoveLast();
        if (card != null) return card;
        card = InfoCard.Over(Object);
        card.Closed.On(this, CloseHeroGearInfo);
        return card;
    }

    public void CloseHeroGearInfo()
    {
        (SelectedEquippedHeroGear, SelectedInventorySlot) = (null, null);
        if (card == null) return;
        CloseDisassembleConfirm(); // it asks about the card's gear
        card.Close();
        HidePage(card.Object);
    }

    /// <summary>What lies in the extra bag is of no use once its rental has ended: the page then closes and says so.</summary>
    bool RefusesExtraBag()
    {
        if (SelectedInventorySlot is not { IsExpired: true }) return false;
        CloseHeroGearInfo();
        Ui.Tell("A03_TXT_518");
        return true;
    }

    public void OnIdentifyGear()
    {
        Log.Info($"OnIdentifyGear : {SelectedInventorySlot.SlotNo}");
        if (!RefusesExtraBag()) IdentifyGear.Raise(SelectedInventorySlot.SlotNo, SelectedInventorySlot.IsExtraSlot);
    }

    public void OnPutOnGear()
    {
        if (!RefusesExtraBag()) PutOnGear.Raise(Hero.GetSlotFor(SelectedGear), SelectedGear.AccountHeroGearId);
    }

    public void OnTakeOffGear() => TakeOffGear.Raise(SelectedEquippedHeroGear.SlotId);

    public void OnDisassembleGear()
    {
        if (SelectedInventorySlot != null && !RefusesExtraBag())
            DisassembleGear.Raise(SelectedGear.AccountHeroGearId, SelectedGear.Grade, SelectedGear.EnchantAwakeningLevel);
    }

    public void OnGoRefinery(int tabCode)
    {
        if (!RefusesExtraBag()) GoRefinery.Raise(tabCode, SelectedGear.AccountHeroGearId);
    }

    public void OnGoUltimateRefinery(int tabCode) => GoUltimateRefinery.Raise(tabCode, SelectedGear.AccountHeroGearId);
}

namespace Zererizoz.Client;

// The item page: using, selling and splitting a stack. It also shows quest items and the looting pattern.
public sealed partial class PopupCharacterPopupControl
{
    /// <summary>With the slot, the number of pieces, and whether the slot is one of the extra bag.</summary>
    public readonly Signal<int, int, bool> UseHeroItem = new(), SellHeroItem = new(), SplitHeroItem = new(), DisassembleCostumeTicket = new();

    HeroItem SelectedStack => (HeroItem)SelectedInventorySlot.SlotItem;
    Item SelectedItem => SelectedStack.Item;

    public void OpenInventoryHeroItemInfo(InventorySlot inventorySlot)
    {
        (SelectedEquippedHeroGear, SelectedInventorySlot) = (null, inventorySlot);
        if (SelectedItem != null) OpenCard().Show(inventorySlot, SelectedItem.ItemType == ItemKind.Quest ? null : ItemActions(SelectedItem));
    }

    CardOptions ItemActions(Item item)
    {
        int stack = SelectedInventorySlot.Count;
        bool staysWhole = item.ItemType is ItemKind.Elixir or ItemKind.FPPotion or ItemKind.AtonePotion;
        int start = staysWhole || item.ItemType == ItemKind.NormalFPPotion ? 1 : stack;
        bool isTicket = item.ItemType == ItemKind.CostumeTicket;
        bool canUse = item.Usable && Hero.TotalLevel >= item.CsRequiredHeroLevel && (!item.ExclusiveAdvancedHero || Hero.IsAdvanced);
        var price = isTicket
            ? new CardPrice(Say("A03_TXT_409"), item.Value3, "ico_fabric_01")
            : CardPrice.OfSelling(item, SelectedStack.Owned);
        return new()
        {
            StaysOpen = true, Choice = new(start, stack), Price = price with { IsForEach = true },
            Buttons =
            [
                stack > 1 && !staysWhole ? new("ButtonDiv", Say("A03_BTN_046"), OnSplitHeroItem, "wood") : null,
                item.Saleable || isTicket ? new("ButtonSell", Say(isTicket ? "A03_BTN_104" : "A03_BTN_048"), OnSellHeroItem, "red") : null,
                canUse ? new("ButtonUse", $"{Say("A03_BTN_047")} {Say(item.MultipleUsable ? "A03_TXT_215" : "A03_TXT_214")}", OnUseHeroItem) : null,
            ],
        };
    }

    public void OpenPatternInfo()
    {
        if (Hero.PatternId < 1 || Config.PatternList.Find(Hero.PatternId) is not { } pattern) return;
        OpenCard().Show(new PlainThing(pattern.Name, pattern.Description, CardParts.Picture($"pattern_{pattern.PatternId:0000}"), pattern.Grade));
    }

    /// <summary>The stack may have shrunk since the page opened: potions are drunk by themselves.</summary>
    bool HasChosenCount => SelectedInventorySlot.Count >= card.Count;

    public void OnUseHeroItem()
    {
        if (RefusesExtraBag() || !SelectedItem.Usable) return;
        if (!SelectedItem.MultipleUsable) Raise(UseHeroItem, 1);
        else if (HasChosenCount) Raise(UseHeroItem, card.Count);
    }

    public void OnSellHeroItem()
    {
        if (RefusesExtraBag()) return;
        if (SelectedItem.ItemType == ItemKind.CostumeTicket) Raise(DisassembleCostumeTicket, card.Count);
        else if (HasChosenCount && SelectedItem.Saleable) Raise(SellHeroItem, card.Count);
    }

    public void OnSplitHeroItem()
    {
        if (RefusesExtraBag()) return;
        if (card.Count < SelectedInventorySlot.Count) Raise(SplitHeroItem, card.Count);
        else Ui.Tell("A03_TXT_948");
    }

    void Raise(Signal<int, int, bool> signal, int count)
    {
        if (count < 1) Ui.Tell("SHOP_CHOOSE_COUNT");
        else signal.Raise(SelectedInventorySlot.SlotNo, count, SelectedInventorySlot.IsExtraSlot);
    }

    // --- Called by name only ---

    public void CloseInventoryHeroItemInfo() => CloseHeroGearInfo();
}

namespace Zererizoz.Client;

// The slots of the bags, as replies change them.
public partial class GameUIController
{
    /// <summary>New gear that the HUD offers to put on.</summary>
    public readonly OfferQueue GearInventorySlotList = [];

    /// <summary>New items that the HUD offers to use.</summary>
    public readonly OfferQueue MarbleInventorySlotList = [];

    /// <summary>The types of items that the HUD offers to use as soon as they come.</summary>
    public static bool IsItemUsePopup(int itemType) => itemType
        is ItemKind.Elixir or ItemKind.Marble or ItemKind.GoldPocket or ItemKind.MagicPowderBundle or ItemKind.ExpTicket or ItemKind.OwnDiaPocket
        or ItemKind.StarEssensePocket or ItemKind.HighRankAchieveSeal or ItemKind.HighRankFameSeal or ItemKind.Heart or ItemKind.BeadPowder
        or ItemKind.GuildPoint;

    /// <summary>Brings the slots that a reply names into the bags, tells what has come, and offers to use it.</summary>
    /// <param name="changedInventorySlots">with null, nothing changes.</param>
    /// <param name="gearList">the gear that came with the reply.</param>
    /// <param name="offersItems">whether the HUD offers to use new items. New gear is always offered.</param>
    public void UpdateInventorySlots(PDInventorySlot[] changedInventorySlots, IReadOnlyList<HeroGear> gearList, bool offersItems)
    {
        if (changedInventorySlots == null) return;
        MarbleInventorySlotList.Restart();
        foreach (var change in MergeSlots(changedInventorySlots, new() { Gears = gearList, OffersGear = true, OffersItems = offersItems }))
        {
            if (change.Gain > 0) Toast("A07_TXT_121", change.Name, change.Gain);
            Ui.UpdateInventorySlot(change.Entry.slotNo, change.Entry.isExtraSlot);
        }
    }

    /// <summary>Brings the slots that a reply names into the bags, queues the offers, and updates the marks of the HUD.</summary>
    /// <returns>what has changed, in the reply's order.</returns>
    public List<SlotChange> MergeSlots(PDInventorySlot[] entries, SlotMerge merge = default)
    {
        var changes = merge.Apply(Hero.InventoryList, entries);
        foreach (var (_, gone, slot, _) in changes)
        {
            if (slot?.SlotItem is HeroGear gear && merge.OffersGear && Hero.TotalLevel >= gear.RequiredHeroLevel) Offer(GearInventorySlotList, slot);
            if (merge.OffersItems) OfferUse(slot);
            UpdateMarks(gone, merge.BookDelay);
            UpdateMarks(slot, merge.BookDelay);
        }
        return changes;
    }

    /// <summary>
    /// For commands that name a slot by its number. While a sort isn't answered, the server has other numbers than the game, so
    /// the command stays away: the press counts for nothing, rather than for something else. So it does while the same is under way, since the thing
    /// lies there until the answer comes.
    /// </summary>
    /// <param name="sort">of the store that the slot belongs to.</param>
    void SendForSlot(CommandBody command, ClientCommandName sort = ClientCommandName.kCommand_ArrangeInventory)
    {
        if (!GameUI.IsUnanswered(sort)) SendOnce(command);
    }

    static void Offer(OfferQueue queue, InventorySlot slot)
    {
        if (!queue.Contains(slot)) queue.Add(slot);
    }

    void OfferUse(InventorySlot slot)
    {
        if (slot?.SlotItem is HeroItem { Item: { } item } && IsItemUsePopup(item.ItemType)) Offer(MarbleInventorySlotList, slot);
    }

    /// <summary>What the HUD shows of some items: the potion buttons' counts, and whether there is something to do with others.</summary>
    void UpdateMarks(InventorySlot slot, float bookDelay = 0)
    {
        if (slot?.SlotItem is not HeroItem { ItemId: var itemId }) return;
        if (Hero.MountTier is { } mount && (itemId == mount.EnchantMaterialItemId || itemId == mount.EvolutionMaterialItemId)) Ui.UpdateCharacterButton();
        if (itemId == Hero.ManualHpPotionId || itemId == Hero.AutomaticHpPotionId) Ui.PotionSlots.SetHpPotionSlot(Hero.AutomaticHpPotionId, Hero.ManualHpPotionId);
        if (!IsEssence(itemId)) return;
        if (bookDelay > 0) Ui.CallLater(Ui.MenuMarks.UpdateIllustButton, bookDelay);
        else Ui.MenuMarks.UpdateIllustButton();
    }

    static bool IsEssence(int itemId) => $"{itemId}".StartsWith("13", StringComparison.Ordinal);
}

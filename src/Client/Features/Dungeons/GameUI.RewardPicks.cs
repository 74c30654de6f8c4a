/*
 * Books what the hero gets for the cards turned over after a clear. Both answers go through
 * TakePrizes, which sets dia, merges the changed slots and toasts each item gained. A single pick
 * then updates the open dungeon panel, as does a refusal.
 */
namespace Zererizoz.Client;

// After a dungeon is cleared the player turns over one of its rewards, or pays for all of them.
public sealed partial class GameUI
{
    public void ResponseRewardPick(PDInventorySlot[] changedInventorySlots, int dia, int pickedPickEntryId, PDAccountHeroGearEx heroGearEx)
    {
        // A null gear means the card held none, and becomes an empty array so that it counts as
        // zero.
        TakePrizes(1, changedInventorySlots, dia, heroGearEx == null ? [] : [heroGearEx]);
        WhenOpen(InDungeonPanel, panel => panel.UpdateRewardPick(pickedPickEntryId));
    }

    public void ResponseRewardPickAll(PDInventorySlot[] changedInventorySlots, int dia, PDAccountHeroGearEx[] heroGearExs) =>
        TakePrizes(4, changedInventorySlots, dia, heroGearExs);

    void TakePrizes(int cards, PDInventorySlot[] slots, int dia, PDAccountHeroGearEx[] gears)
    {
        Hero.SetDia(dia);
        var merge = new SlotMerge { Gears = [.. gears.Select(GameUIController.MakeHeroGear)], OffersItems = true };
        int come = gears.Length;
        foreach (var change in Requests.MergeSlots(slots, merge))
        {
            if (change.Slot?.SlotItem is not HeroItem) continue;
            come += change.Gain;
            DisplayToastMessage(Say("A19_TXT_054", change.Name, change.Gain), ToastType.Gain);
        }
        // One gear and an item gain of 2 make 3, which is below the 4 of a full pick, so the
        // message appears.
        if (come < cards) Tell("A28_TXT_904");
    }

    public void RefuseRewardPick()
    {
        Tell("A28_TXT_901");
        WhenOpen(InDungeonPanel, panel => panel.RefuseRewardPick());
    }
}

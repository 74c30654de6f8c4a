using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>The bag may change while one of its cards is open. The card's buttons mean what it shows, or it has closed.</summary>
public sealed class KeptThingTests : IDisposable
{
    const int Other = Items.MagicParchment, Gear = 0;
    const string Bag = "PanelPopupCharacterPopup", Warehouse = "PanelPopupWarehouse";

    static readonly (string Window, string Button, int ItemId)[] Buttons =
    [
        (Bag, "ButtonSell", Items.MediumPotion), (Bag, "ButtonUse", Items.GoldPocket + 1),
        (Bag, "ButtonValuation", Gear), (Warehouse, "ButtonIn", Items.MediumPotion),
    ];

    readonly PlayedGame game = Veteran();

    public void Dispose() => game.Dispose();

    /// <summary>The thing whose card opens lies behind another, which a sort puts last.</summary>
    Button OpenCard(string window, string button, int itemId)
    {
        if (Hud("PanelPopupCharacter") != null) Ui.OnCloseCharacterPopup();
        if (Hud(Warehouse) != null) Ui.CloseWarehousePopup();
        game.Change(hero =>
        {
            hero.Bag.Clear();
            hero.Gears.RemoveAll(gear => gear.equippedGearSlotId == 0);
            hero.Of<WarehouseContent>().Slots.Clear();
            var gear = NewGear.Make(game.Realm.Data, Gears.Id(GearKind.Boots, 1, 2), 2, new(1));
            gear.identified = false;
            Assert.True(new Bag(hero).Put(Other, 5) && (itemId == Gear ? new Bag(hero).Put(gear) : new Bag(hero).Put(itemId, 7)));
        });
        if (window == Bag) Ui.OpenCharacterPopup(1);
        else Ui.OpenWarehousePopup();
        game.Frame(8);
        if (window == Warehouse) Switch("PanelPopupWarehouse/PopupBackground/Warehouse/ButtonAutoInsert", isOn: false);
        string shown = window == Bag ? "PanelPopupCharacter/PopupBackground/Display1" : "PanelPopupWarehouse/PopupBackground";
        Hud(shown + "/ImageInventory").Get<BagGrid>().CellOf(1).Tapped();
        return Hud(window).GetInChildren<Button>().Single(found => found.Name == button && found.Object.IsActiveInTree);
    }

    static string Things => string.Join(", ", Own.InventoryList.OrderBy(slot => slot.SlotItemId)
        .Select(slot => $"{slot.SlotItemId} x{slot.Count} {slot.SlotItem is HeroGear { Identified: true }}"));

    static int Others => Own.GetItemCount(Other);

    [Fact]
    public void After_a_sort_a_button_still_means_what_its_card_shows()
    {
        foreach (var (window, name, itemId) in Buttons)
        {
            var button = OpenCard(window, name, itemId);
            string before = Things;
            game.Ask(Requests.SendArrangeInventory);
            game.Ask(button.Press);
            Assert.Equal((name, 5, true), (name, Others, Things != before));
        }
    }

    [Fact]
    public void A_button_that_is_pressed_before_the_sort_is_answered_takes_nothing_else()
    {
        foreach (var (window, name, itemId) in Buttons)
        {
            var button = OpenCard(window, name, itemId);
            game.Ask(Requests.SendArrangeInventory, button.Press);
            Assert.Equal((name, 5), (name, Others));
        }
    }

    [Fact]
    public void A_card_closes_when_its_thing_is_gone()
    {
        foreach (var (window, name, itemId) in Buttons)
        {
            var button = OpenCard(window, name, itemId);
            var left = game.Saved.Bag.Single(slot => slot.slotNo == 1);
            (left.inventoryItemType, left.cm_itemId, left.cm_count) = (PDInventorySlot.kInventoryItemType_Item, Items.WaterOfLife, 3);
            Requests.MergeSlots([new() { slotNo = 1 }, left]);
            game.Frame();
            Assert.Equal((name, false), (name, button.Object.IsActiveInTree));
        }
    }
}

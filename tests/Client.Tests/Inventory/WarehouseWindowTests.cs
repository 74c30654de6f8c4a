using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class WarehouseWindowTests
{
    const string Window = "PanelPopupWarehouse/PopupBackground/", Gold = "PanelPopupWarehouse/PopupGoldManagement/PopupBackground/";

    static PlayedGame Open(Action<Realm, Hero> prepare = null)
    {
        var game = Veteran(prepare);
        Ui.OpenWarehousePopup();
        game.Frame(8);
        return game;
    }

    static Action Tap(string side, int slotNo) => () => Press($"{Window}Image{side}/View/List/Grid{slotNo / 20}/InvenItem{slotNo:000}");

    [Fact]
    public void A_tap_moves_a_whole_stack_and_its_card_moves_a_part()
    {
        using var game = Open();
        int[] stacks = [Items.Crystal, Items.WindStone, Items.Crystal]; // the first still lies there
        Assert.Null(game.Ask([.. stacks.Select(itemId => Tap("Inventory", SlotOf(itemId).SlotNo))]));
        Assert.Equal([(Items.Crystal, 500), (Items.WindStone, 500)], Own.WarehouseList.Select(slot => (slot.SlotItemId, slot.Count)));

        Switch(Window + "Warehouse/ButtonAutoInsert", isOn: false);
        Ui.CloseWarehousePopup();
        Ui.OpenWarehousePopup();
        Tap("Warehouse", 0)();
        game.Ask(Hud("PanelPopupWarehouse/EquipmentInfo").GetInChildren<Button>().Single(button => button.Name == "ButtonOut").Press);
        game.Restart();
        Assert.Equal((1, 499), (Own.GetItemCount(Items.Crystal), Own.WarehouseList[0].Count));
    }

    [Fact]
    public void The_bag_beside_it_shows_what_the_hero_picks_up()
    {
        using var game = Open();
        var slot = new PDInventorySlot { slotNo = Own.InventoryList.Max(taken => taken.SlotNo) + 1, inventoryItemType = PDInventorySlot.kInventoryItemType_Item, cm_itemId = Items.Seed, cm_count = 7 };
        PlayedGame.Scene.ReceiveDropObjectAcquiredEvent(new() { changedInventorySlot = slot });
        var cell = Hud($"{Window}ImageInventory/View/List/Grid{slot.slotNo / 20}/InvenItem{slot.slotNo:000}");
        Assert.Contains("7", cell.GetInChildren<Text>().Select(text => text.Content));
    }

    [Fact]
    public void The_grids_take_taps_again_after_any_refusal()
    {
        using var game = Open((_, hero) => new Bag(hero).Put(Items.QuestItem + 1, 1));
        Assert.Equal(Say("A06_TXT_016"), game.Ask(Tap("Inventory", SlotOf(Items.QuestItem + 1).SlotNo)));

        var stack = game.Saved.Bag.Find(slot => slot.cm_itemId == Items.Crystal);
        stack.cm_count = 1;
        Tap("Inventory", stack.slotNo)();
        game.UntilToast("A22_TXT_039");
        stack.cm_count = 500;
        game.Ask(Tap("Inventory", stack.slotNo));
        Assert.Single(Own.WarehouseList);
    }

    [Fact]
    public void The_gold_that_the_dialog_shows_is_moved_and_told_of_when_it_has_arrived()
    {
        using var game = Open();
        static void Type(string digits, string end)
        {
            Press(Gold + "ImageGoldManagement/GoldQuantity/ButtonInputGoldQuantity");
            foreach (char digit in digits) Press($"PopupCalculator/PopupBackground/NumberList/Button{digit}");
            Press($"PopupCalculator/PopupBackground/{end}");
        }
        Press(Window + "Warehouse/ButtonGoldManagement");
        Type("1234567890250", "NumberList/ButtonOk");
        game.Frame();
        Type("999", "ButtonClose");
        Assert.Equal(Say("A06_TXT_009"), game.Ask(() => Press(Gold + "ButtonGetBack")));

        Switch(Gold + "ImageGoldManagement/Toggles/ToggleBelongGold", isOn: true);
        Assert.Equal("You have deposited 250 bound gold.", game.Ask(() => Press(Gold + "ButtonStorage")));
        Assert.Equal((0, "250"), (Own.WarehouseGold, TextOf(Window + "Warehouse/ImageBelongGold/Text")));
        Assert.Equal(Say("A22_TXT_039"), game.Ask(() => Requests.SendWarehouseWithdrawGold(251, isOwnGold: true)));
    }
}

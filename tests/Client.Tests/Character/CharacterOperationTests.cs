using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>Operations of the hero's things that templates call by name.</summary>
public sealed class CharacterOperationTests : IDisposable
{
    const string Warehouse = "PanelPopupWarehouse/PopupBackground/";

    readonly PlayedGame game = Veteran();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_cell_of_the_bag_is_emptied_and_grades_have_their_colours()
    {
        Ui.OpenInventoryPopup();
        game.Frame(8);
        int slotNo = SlotOf(Items.Crystal).SlotNo;
        var cell = Hud($"PanelPopupCharacter/PopupBackground/Display1/ImageInventory/View/List/Grid{slotNo / 20}/InvenItem{slotNo:000}");
        Ui.CharacterPopup.Object.GetInChildren<InventoryPage>().Single().Object.Send("InitiateSlot", cell);
        Assert.Null(cell.Need<Image>("ImageEquipment").Sprite);
        Assert.Equal(["", "FFFFFF", "FF7200", ""], new[] { 0, 1, 5, 6 }.Select(PopupGrowthControl.ItemColor));
        Assert.Equal((Config.GetGradeName(5), ""), (PopupGrowthControl.ItemGradeString(5), PopupGrowthControl.ItemGradeString(6)));
    }

    [Fact]
    public void The_warehouse_moves_things_at_once_or_by_their_cards()
    {
        Ui.OpenWarehousePopup();
        game.Frame(8);
        var slot = SlotOf(Items.Crystal);
        void Tap() => Press($"{Warehouse}ImageInventory/View/List/Grid{slot.SlotNo / 20}/InvenItem{slot.SlotNo:000}");
        Ui.WarehousePopup.Object.Send("AutoInsertOff");
        Tap();
        Assert.True(IsShown("PanelPopupWarehouse/EquipmentInfo"));
        Hud("PanelPopupWarehouse/EquipmentInfo").Get<InfoCard>().Close();
        Ui.WarehousePopup.Object.Send("AutoInsertOn");
        game.Ask(Tap);
        Assert.Equal(Items.Crystal, Own.WarehouseList.Single().SlotItemId);
        Ui.WarehousePopup.Object.Send("DisplayGoldManagement");
        Assert.True(IsShown("PanelPopupWarehouse/PopupGoldManagement"));
    }

    [Fact]
    public void Costumes_are_put_on_and_off_and_the_camera_looks_at_the_hero()
    {
        int costume = Own.HeroCostumeList[0].CostumeId;
        game.Ask(() => Ui.Object.Send("SendCostumeEquip", costume));
        Assert.Equal(costume, Own.CostumeId);
        game.Ask(() => Ui.Object.Send("SendCostumeVisibilityChange", false));
        game.Ask(() => Ui.Object.Send("SendCostumeUnequip"));
        Assert.Equal((0, false), (Own.CostumeId, Own.CostumeVisible));

        float zoom = Camera.Main.Get<CameraControl>().Zoom;
        Ui.Object.Send("GameStartingFocus");
        game.Seconds(2);
        Assert.NotEqual(zoom, Camera.Main.Get<CameraControl>().Zoom);
        Assert.Empty(game.Errors);
    }
}

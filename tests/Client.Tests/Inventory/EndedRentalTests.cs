using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>What lies in a rented bag after its time can only be taken out: nothing counts on it.</summary>
public sealed class EndedRentalTests : IDisposable
{
    const int Potions = 0, Boots = 1, Unknown = 2;

    readonly PlayedGame game = Veteran((realm, hero) =>
    {
        hero.Bag.Clear();
        hero.Gears.RemoveAll(gear => gear.equippedGearSlotId is 0 or (int)EnGearSlot.Boots);
        var bag = new Bag(hero);
        bag.Put(Items.SmallPotion, 8);
        foreach (bool isKnown in (bool[])[true, false])
        {
            var boots = NewGear.Make(realm.Data, Gears.Id(GearKind.Boots, 1, 1), grade: 1, new(1));
            boots.identified = isKnown;
            bag.Put(boots);
        }
        foreach (var slot in hero.Bag) slot.isExtraSlot = true;
    });

    public void Dispose() => game.Dispose();

    static HeroGear Lying(int slotNo) => (HeroGear)Own.GetInventorySlot(slotNo, isExtraSlot: true).SlotItem;

    [Fact]
    public void The_potion_button_takes_one_from_the_bag_that_is_open()
    {
        game.Give(Items.SmallPotion, 3);
        game.Saved.Self.hp = Own.Hp = Own.HpBar = 700;
        game.Ask(() => Press("PanelMenuRight/ButtonPotion"));
        Assert.Equal((2, true), (Own.GetItemCount(Items.SmallPotion), Own.Hp > 700));
    }

    [Fact]
    public void The_warning_that_potions_are_missing_counts_only_those_at_hand()
    {
        const string Warning = "PanelWarning/Warnings/ButtonWarning2";
        Own.Hp = 1;
        Ui.WarningButtons.ShowHpWarning();
        Assert.True(IsShown(Warning));
        Own.GetInventorySlot(Potions, isExtraSlot: true).IsExtraSlot = false;
        Ui.WarningButtons.ShowHpWarning();
        Assert.False(IsShown(Warning));
    }

    [Fact]
    public void The_mark_of_the_refinery_asks_for_gear_to_feed_on_that_is_at_hand()
    {
        var (recipe, worn) = (Config.GearUltimateNormalEnchantRecipe, new HeroGear { GearId = Gears.Id(GearKind.Sword, 11, 9), Grade = 5, Identified = true });
        var spare = new InventorySlot { SlotItem = new HeroGear { GearId = Gears.Id(GearKind.Sword, 1, 6), Grade = 4, Identified = true }, IsExtraSlot = true };
        Own.EquippedHeroGearList = [new() { SlotId = (int)EnGearSlot.Weapon, HeroGear = worn }];
        Own.InventoryList = [spare, Material(recipe.Material1ItemId), Material(recipe.Material2ItemId)];
        Assert.Equal((false, true), (IsMarked(), IsMarked(isAtHand: true)));

        static InventorySlot Material(int itemId) => new() { SlotItem = new HeroItem { ItemId = itemId }, SlotItemType = 2, Count = 1_000 };

        bool IsMarked(bool isAtHand = false)
        {
            spare.IsExtraSlot = !isAtHand;
            Ui.EnchantNotice.RestartEnchantNotice();
            game.Frame(5);
            return Ui.EnchantNotice.HasEnchantable;
        }
    }

    [Fact]
    public void Picking_a_whole_grade_to_take_apart_passes_over_it()
    {
        game.Change(hero => Assert.True(new Bag(hero).Put(NewGear.Make(game.Realm.Data, Gears.Id(GearKind.Gauntlet, 1, 1), grade: 1, new(1)))));
        Ui.OpenInventoryPopup();
        game.Frame(3);
        const string Page = "PanelPopupCharacter/PopupBackground/Display1/";
        Press(Page + "Inventory/ButtonDisassemble");
        var picked = Hud(Page + "ImageCenterBackground/Disassemble/Grid").GetInChildren<ThingCell>().Where(cell => cell.Tapped != null);
        Assert.Single(picked);
    }

    [Fact]
    public void Whoever_asks_for_it_all_the_same_hears_that_the_rental_has_ended()
    {
        foreach (var (name, request) in ((string, Action)[])
                 [
                     ("equip", () => Requests.SendEquipGear((int)EnGearSlot.Boots, Lying(Boots).AccountHeroGearId)),
                     ("identify", () => Requests.SendIdentifyGear(Unknown, true)),
                     ("sell", () => Requests.SendSellInventoryItem(Potions, 1, true)),
                     ("split", () => Requests.SendDivideInventoryItem(Potions, 1, true)),
                     ("store", () => Requests.SendWarehouseDepositItem(1, Potions, true)),
                     ("drink", () => Requests.SendUseHPPotion(Potions, true)),
                 ])
        {
            game.Saved.Self.hp = 700;
            Assert.Equal((name, Say("A03_TXT_518")), (name, game.Ask(request)));
        }
    }
}

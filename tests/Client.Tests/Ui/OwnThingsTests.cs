using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>The gear page and the item page, over a window that passes their signals on to the realm.</summary>
public sealed class OwnThingsTests : IDisposable
{
    const string Popup = "PanelPopupCharacterPopup", Card = $"{Popup}/EquipmentInfo", GearButtons = $"{Card}/ImageEquipmentInfo/Buttons";
    const string ItemPage = $"{Card}/ImageItemInfo", Stepper = $"{ItemPage}/SellDiv/TextCount/Stepper", Pad = "PopupCalculator/PopupBackground";
    const int Elixir = 16001, Ticket = Items.CostumeTicket + 1, Box = Items.GearBox + 13, SmallFlightPotion = 53001;

    readonly PlayedGame game;
    readonly SceneObject window;
    readonly PopupCharacterPopupControl popup;

    public OwnThingsTests()
    {
        game = new((realm, hero) =>
        {
            var bag = new Bag(hero);
            foreach (int itemId in (int[])[Elixir, Ticket, Box, Items.MediumPotion, SmallFlightPotion]) bag.Put(itemId, 37);
            PDAccountHeroGearEx Make(int type, int classId) => NewGear.Make(realm.Data, Gears.Id(type, classId, 1), grade: 4, new(1));
            PDAccountHeroGearEx[] gears =
            [
                Make(GearKind.Ring, 0), Make(GearKind.Ring, 0), Make(GearKind.Wand, 3), Make(GearKind.Emblem, 0), Make(GearKind.Axe, 1),
            ];
            (gears[^1].identified, gears[^1].skillDegree) = (false, 1333);
            foreach (var gear in gears) bag.Put(gear);
        });
        window = new("Window", Ui.MainCanvas);
        popup = PopupCharacterPopupControl.Create(window, Ui.TopCanvas);
        popup.PutOnGear.On(window, Requests.SendEquipGear);
        popup.TakeOffGear.On(window, Requests.SendUnequipGear);
        popup.IdentifyGear.On(window, Requests.SendIdentifyGear);
        popup.SellHeroItem.On(window, Requests.SendSellInventoryItem);
        popup.SplitHeroItem.On(window, Requests.SendDivideInventoryItem);
    }

    public void Dispose() => game.Dispose();

    static InventorySlot Lying(int gearType) => Own.InventoryList.Find(slot => slot.SlotItem is HeroGear gear && gear.GearType == gearType);

    static string Names(string row) => string.Join(' ', Hud(row).Children.Select(button => button.Name["Button".Length..]));

    void Act(string button) => game.Ask(() => Press(button), popup.CloseHeroGearInfo);

    static void Type(object key) => Press($"{Pad}/NumberList/Button{key}");

    [Fact]
    public void Gear_is_identified_put_on_and_taken_off()
    {
        popup.OpenInventoryHeroGearInfo(Lying(GearKind.Axe));
        Act($"{Card}/ImageUndefinedItem/Buttons/ButtonValuation");
        foreach (int type in (int[])[GearKind.Axe, GearKind.Ring, GearKind.Ring])
        {
            popup.OpenInventoryHeroGearInfo(Lying(type));
            Act($"{GearButtons}/ButtonWear");
        }
        popup.OpenEquippedHeroGearInfo(Own.EquippedHeroGearList.Find(worn => worn.SlotId == (int)EnGearSlot.Weapon));
        const string Bar = $"{Card}/ImageEquipmentInfo/TextOption/TextOpt0";
        Assert.Equal(("Ench Off", Say("A03_TXT_389", 1), "33%"), (Names(GearButtons), TextOf(Bar), TextOf($"{Bar}/Slider/Text")));
        Act($"{GearButtons}/ButtonOff");

        game.Restart();
        Assert.True(((HeroGear)Lying(GearKind.Axe).SlotItem).Identified);
        Assert.Equal([4, 5], Own.EquippedHeroGearList.Where(worn => worn.HeroGear.GearType == GearKind.Ring).Select(worn => worn.SlotId).Order());
    }

    [Fact]
    public void The_buttons_fit_the_thing()
    {
        foreach (var (type, isTutorial, buttons) in ((int, bool, string)[])
            [(GearKind.Wand, false, "Ench Disasmb"), (GearKind.Emblem, false, "Disasmb Wear"), (GearKind.Emblem, true, "Ench Disasmb Wear")])
        {
            popup.IsTutorial = isTutorial;
            popup.OpenInventoryHeroGearInfo(Lying(type));
            Assert.Equal((type, buttons), (type, Names(GearButtons)));
        }
        foreach (var (itemId, count, buttons) in ((int, string, string)[])[(Elixir, "1", "Sell Use"), (Items.MediumPotion, "37", "Div Sell")])
        {
            popup.OpenInventoryHeroItemInfo(SlotOf(itemId));
            Assert.Equal((itemId, count, buttons), (itemId, TextOf($"{Stepper}/Text"), Names($"{ItemPage}/Buttons")));
        }
        popup.OpenInventoryHeroItemInfo(SlotOf(Box));
        Assert.Equal($"item_{Items.GearBox + 10}", Hud($"{ItemPage}/Item/Slot/ImageEquipment").Get<Image>().Sprite.Name);
    }

    [Fact]
    public void Short_cuts_name_their_page_and_an_ended_rental_refuses_them()
    {
        List<int> pages = [];
        popup.GoRefinery.On(window, (page, _) => pages.Add(page));
        popup.GoUltimateRefinery.On(window, (page, _) => pages.Add(-page));
        var slot = new InventorySlot { SlotItem = new HeroGear { GearId = Gears.Id(GearKind.Sword, 11, 9), Grade = 3, Identified = true } };
        popup.OpenInventoryHeroGearInfo(slot);
        Press($"{GearButtons}/ButtonEnch");
        foreach (string block in (string[])["Rare", "Attr", "Piercing", "Ultimate"])
            Press($"{Card}/ImageEquipmentOptions/Scroll View/Viewport/Content/TextOption{block}/Button");
        slot.IsExtraSlot = true;
        Press($"{GearButtons}/ButtonEnch");
        Assert.Equal([11, 21, 12, 13, -22], pages);
        Assert.Equal((false, null), (IsShown(Popup), popup.SelectedInventorySlot));
        game.UntilToast("A03_TXT_518");
    }

    [Fact]
    public void Taking_apart_asks_first_and_lists_what_it_yields()
    {
        const string Question = $"{Popup}/ImageDisassembleConfirm/ImageBg", Result = $"{Popup}/ImageDisassembleAcqList";
        popup.DisassembleGear.On(window, (id, _, _) => popup.OpenDisassembleCoinfirm(() => Requests.SendDisassembleGear(id), popup.CloseDisassembleConfirm));
        popup.OpenInventoryHeroGearInfo(Lying(GearKind.Wand));
        long powder = Own.MagicPowder + int.Parse(TextOf($"{Card}/ImageEquipmentInfo/TextDisassemble/Text"));
        Press($"{GearButtons}/ButtonDisasmb");
        Press($"{Question}/ButtonCancel");
        Assert.Equal((false, true), (IsShown(Question), IsShown(GearButtons)));
        Press($"{GearButtons}/ButtonDisasmb");
        Press($"{Question}/ImageBackground/Toggle");
        Act($"{Question}/ButtonConfirm");
        Assert.Equal((true, null, powder, powder), (popup.DisassembleCheck, Lying(GearKind.Wand), Own.MagicPowder, game.Saved.Self.magicPowder));

        popup.OpenDisassembleGearResult(1, [new() { itemId = 8002, count = 1 }]);
        popup.OpenDisassembleGearResult(80, [new() { itemId = 8001, owned = true, count = 2 }, new() { itemId = 8004, count = 3 }, new() { itemId = 5 }]);
        Assert.Equal(
            [$"Item0 {Say("A03_TXT_044", 80)}", $"Item11 {Say("A03_TXT_045", 2)}", $"Item40 {Say("A03_TXT_048", 3)}"],
            Hud($"{Result}/ImageBackground/Scroll View/Viewport/Content").Children.Where(row => row.Active)
                .Select(row => $"{row.Name} {row.Need<Text>("Text").Content}").Order(StringComparer.Ordinal));
        Press($"{Result}/ButtonConfirm");
        Assert.False(IsShown(Popup));

        // The answer comes while the player already looks at something else.
        popup.OpenInventoryHeroItemInfo(SlotOf(Elixir));
        popup.OpenDisassembleGearResult(80, []);
        Press($"{Result}/ButtonConfirm");
        Assert.Equal((false, true), (IsShown(Result), IsShown(ItemPage)));
        popup.CloseHeroGearInfo();
        Assert.False(IsShown(Popup));
    }

    [Fact]
    public void The_chosen_number_is_priced_sold_and_split()
    {
        var stack = SlotOf(Items.MediumPotion);
        long gold = Own.OwnGold, each = ((HeroItem)stack.SlotItem).Item.SellingPrice;
        popup.OpenInventoryHeroItemInfo(stack);
        Hud($"{Stepper}/ButtonPlus").Get<RepeatButton>().OnRepeatClick.Raise();
        Press(Stepper);
        foreach (var (key, shown) in ((object, int)[])[("Del", 3), (9, 37), ("Del", 3), ("Del", 0), (1, 1), (2, 12)])
        {
            Type(key);
            Assert.Equal(($"{shown}", $"{each * shown:#,##0}"), (TextOf($"{Pad}/ImageQuantity/Text"), TextOf($"{ItemPage}/SellDiv/TextSellPrice/Text")));
        }
        Type("Ok");
        Act($"{ItemPage}/Buttons/ButtonSell");
        Assert.Equal((gold + 12 * each, 25), (Own.OwnGold, stack.Count));

        popup.OpenInventoryHeroItemInfo(stack);
        Assert.Equal(Say("A03_TXT_948"), game.Ask(() => Press($"{ItemPage}/Buttons/ButtonDiv")));
        Hud($"{Stepper}/ButtonMinus").Get<RepeatButton>().OnRepeatClick.Raise();
        Act($"{ItemPage}/Buttons/ButtonDiv");
        Assert.Equal([1, 24], Stacks(Items.MediumPotion));

        popup.OpenInventoryHeroItemInfo(SlotOf(SmallFlightPotion));
        Act($"{ItemPage}/Buttons/ButtonDiv");
        Assert.Equal([1, 36], Stacks(SmallFlightPotion));

        IEnumerable<int> Stacks(int itemId) => game.Saved.Bag.Where(slot => slot.cm_itemId == itemId).Select(slot => slot.cm_count).Order();
    }

    [Fact]
    public void A_ticket_is_dismantled_by_the_stack_and_used_one_at_a_time()
    {
        List<string> heard = [];
        popup.UseHeroItem.On(window, (_, count, _) => heard.Add($"use {count}"));
        popup.DisassembleCostumeTicket.On(window, (_, count, _) => heard.Add($"dismantle {count}"));
        popup.OpenInventoryHeroItemInfo(SlotOf(Ticket));
        Assert.Equal($"{Config.ItemList.Find(Ticket).Value3 * 37:#,##0}", TextOf($"{ItemPage}/SellDiv/TextSellPrice/Text"));
        Press($"{ItemPage}/Buttons/ButtonSell");
        Press($"{ItemPage}/Buttons/ButtonUse");
        Assert.Equal(["dismantle 37", "use 1"], heard);
    }

    [Fact]
    public void The_number_pad_ends_with_its_page_and_with_the_window()
    {
        foreach (var end in (Action[])[popup.CloseInventoryHeroItemInfo, window.Destroy])
        {
            popup.OpenInventoryHeroItemInfo(SlotOf(Elixir));
            Press(Stepper);
            Assert.True(IsShown(Pad));
            end();
            game.Frame(2);
            Assert.Equal((false, false), (IsShown(Pad), IsShown(Popup)));
        }
    }

    [Fact]
    public void The_looting_pattern_shows_only_while_the_hero_has_one()
    {
        popup.OpenPatternInfo();
        Assert.False(IsShown(Popup));
        Own.PatternId = Config.PatternList[0].PatternId;
        popup.OpenPatternInfo();
        Assert.Equal((Config.PatternList[0].Name, false), (TextOf($"{Card}/ImageQuestItemInfo/ItemName"), IsShown($"{Card}/ImageQuestItemInfo/Item/Text1")));
    }
}

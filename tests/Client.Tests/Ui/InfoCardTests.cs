using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Protocol.AttributeId;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>What the cards say, for a new mercenary.</summary>
public sealed class InfoCardTests : IDisposable
{
    const string Info = "EquipmentInfo/ImageEquipmentInfo", Blocks = "EquipmentInfo/ImageEquipmentOptions/Scroll View/Viewport/Content";
    const string Green = "74E521", Red = "FF0000";

    readonly PlayedGame game = Alone();

    static InfoCard Card => InfoCard.Over(Ui.TopCanvas);

    public void Dispose() => game.Dispose();

    static HeroGear Piece(int type, int tier = 1, int grade = 2, int classId = 1) =>
        new() { GearId = Gears.Id(type, classId, tier), Grade = grade, Identified = true };

    static HeroGear Ring(int maxHp) => new() { GearId = Gears.Id(GearKind.Ring, 0, 1), Grade = 2, Identified = true, OptMaxHp = maxHp };

    static void Wear(EnGearSlot slot, HeroGear gear)
    {
        Own.EquippedHeroGearList.RemoveAll(worn => worn.SlotId == (int)slot);
        if (gear != null) Own.EquippedHeroGearList.Add(new() { SlotId = (int)slot, HeroGear = gear });
        Own.UpdateBattlePower();
    }

    /// <returns>the lines below a heading that have a value.</returns>
    static Text[] Lines(string block) =>
        [.. from line in Hud(block).Children where line.IsActiveInTree && line.Name is not ("Button" or "TextNo") select line.Get<Text>()];

    static string[] Values(string block) => [.. Lines(block).Select(line => line.Need<Text>("Text").Content)];

    [Fact]
    public void The_second_click_of_a_double_one_does_not_reach_what_lies_beneath_the_card()
    {
        var (pressed, touched) = (0, 0);
        var beneath = new SceneObject("Beneath", Ui.TopCanvas);
        beneath.Add<Image>();
        beneath.Add<Button>().Clicked.On(Ui, () => touched++);
        beneath.Rectangle.Fill();
        Card.Show(Config.ItemList[0], options: new() { Buttons = [new("ButtonBuy", "Buy", () => pressed++)] });
        game.Frame(3);
        var button = Card.Object.GetInChildren<Button>().First(button => button.Name == "ButtonBuy").Object.Rectangle;
        var point = button.ToScreen(button.Area.Center);
        game.Tap(point);
        game.Tap(point);
        Assert.Equal((1, 0), (pressed, touched));
        game.Seconds(0.5f);
        game.Tap(point);
        Assert.Equal((1, 1), (pressed, touched));
    }

    [Theory]
    [InlineData(GearLayout.Equipment, Stamina, Strength, "#,##0", 2)]
    [InlineData(GearLayout.Popup, Intelligence, Critical, "0", 1)]
    public void The_layouts_differ_in_order_blessing_numbers_and_known_options(GearLayout layout, int secondValue, int blessing, string format, int options)
    {
        var gear = Piece(GearKind.Suit);
        (gear.Agility, gear.Intelligence, gear.Stamina, gear.MaxHp, gear.BlessStrength, gear.BlessCritical) = (1, 2, 3, 90_000, 4, 50);
        (gear.OptDodge, gear.OptMagicalDefenseAmp) = (7, 100);
        Card.Show(gear, new() { Layout = layout });

        Assert.Equal((3, Config.GetAttrName(secondValue)), (Lines($"{Info}/TextOption").Length, TextOf($"{Info}/TextOption/TextOpt2")));
        Assert.Equal(Config.GetAttrName(blessing), Assert.Single(Lines($"{Blocks}/TextOptionBless")).Content);
        Assert.True(gear.BattlePoint > 1000);
        Assert.Equal(gear.BattlePoint.ToString(format), TextOf($"{Info}/Item/TextBattlePower/Text"));
        Assert.Equal(options, Lines($"{Blocks}/TextOptionRare").Length);

        gear.Grade = 1;
        Card.Show(gear, new() { Layout = layout });
        Assert.Equal(layout == GearLayout.Popup, IsShown($"{Blocks}/TextOptionRare/TextNo"));
    }

    [Theory]
    [InlineData(GearLayout.Equipment, "")]
    [InlineData(GearLayout.Popup, "FF")]
    public void Differences_are_told_in_their_units_and_colours(GearLayout layout, string alpha)
    {
        HeroGear worn = Piece(GearKind.Suit), gear = Piece(GearKind.Suit);
        (worn.OptBlock, worn.OptMagicalOffenseAmp, worn.OptHpAmp) = (3, 200, 700);
        (gear.OptMagicalOffenseAmp, gear.OptHpAmp, gear.OptMpAmp, gear.OptPhysicalDefenseAmp) = (350, 700, 200, 100);
        Wear(EnGearSlot.Suit, worn);
        Card.Show(gear, new() { Layout = layout });

        string[] all = [Say("A03_TXT_210", Red + alpha, 3), .. from gain in (string[])["1.5%", "2%", "1%"] select Say("A03_TXT_209", Green + alpha, gain)];
        Assert.Equal(layout == GearLayout.Popup ? all[..3] : all, Values($"{Blocks}/TextOptionChange"));
    }

    [Fact]
    public void Which_of_two_rings_is_compared_depends_on_the_window()
    {
        const string Hidden = "hidden", Up = "ImageUp", Down = "ImageDown";
        (int? Left, int? Right, CardOptions Options, string Difference, string Arrow)[] cases =
        [
            (null, 100, new(), "+400", Up), (null, 100, new() { Layout = GearLayout.Popup }, Hidden, null), (null, null, new(), Hidden, Up),
            (300, 100, new(), "+200", Up), (300, 100, new() { Comparison = GearComparison.Replaced }, "+400", Up),
            (900, null, new() { Comparison = GearComparison.Replaced }, "", Up), (900, 800, new(), "-400", Down), (500, 500, new(), "", null),
            (300, 100, new() { Comparison = GearComparison.None }, Hidden, null),
        ];
        foreach (var (left, right, options, difference, arrow) in cases)
        {
            Wear(EnGearSlot.RingL, left == null ? null : Ring(left.Value));
            Wear(EnGearSlot.RingR, right == null ? null : Ring(right.Value));
            Card.Show(Ring(500), options);
            string told = IsShown($"{Blocks}/TextOptionChange") ? string.Concat(Values($"{Blocks}/TextOptionChange").Select(text => text[15..^8])) : Hidden;
            Assert.Equal((left, right, difference, arrow), (left, right, told, Array.Find([Up, Down], name => IsShown($"{Info}/Item/Slot/UpDown/{name}"))));
        }
    }

    [Fact]
    public void What_the_hero_lacks_is_red_and_locks_the_picture()
    {
        var gear = Piece(GearKind.Wand, tier: 5, classId: 3);
        Card.Show(gear);
        Assert.Equal(
            [Say("A03_TXT_211", Red, gear.CharacterName), Say("A03_TXT_211", Red, gear.RequiredHeroLevel), Say("A03_TXT_211", Red, gear.RequiredIntelligence)],
            Values($"{Info}/TextOptionCnd"));
        Assert.Equal((true, false), (IsShown($"{Info}/Item/Slot/ImageItemLock"), IsShown($"{Info}/Item/Slot/UpDown/ImageUp")));

        Card.Show(gear = Piece(GearKind.Sword));
        Assert.Equal([gear.CharacterName, "1"], Values($"{Info}/TextOptionCnd"));
        Assert.False(IsShown($"{Info}/Item/Slot/ImageItemLock"));
    }

    [Fact]
    public void The_card_that_a_cell_opens_bears_the_cells_marks()
    {
        var cell = game.App.Resources.Load<SceneObject>("common/Cell").Copy(Ui.TopCanvas).Get<ThingCell>();
        string[] Marks()
        {
            cell.Tapped();
            return [.. ((string[])["ImageItemLock", "UpDown/ImageUp"]).Where(mark => IsShown($"{cell.Name}/{Info}/Item/Slot/{mark}"))];
        }
        Wear(EnGearSlot.Helmet, null);
        cell.Show(Piece(GearKind.Helmet, tier: 5), hasArrow: true);
        Assert.Equal(["ImageItemLock", "UpDown/ImageUp"], Marks());
        cell.Show(Piece(GearKind.Helmet, tier: 5), isLocked: false);
        Assert.Empty(Marks());
    }

    [Fact]
    public void Nothing_of_the_gear_before_remains_on_an_open_panel()
    {
        var rich = Piece(GearKind.Sword, tier: 9, grade: 4, classId: 11);
        var runeId = Config.GearTypeRuneList.First(row => row.GearType == GearKind.Sword).RuneId;
        (rich.AwakeningLevel, rich.AttrEnchantLevel, rich.OptDodge, rich.GemMaxHp, rich.HeroGearRuneList) = (3, 2, 5, 1200, [new("", runeId, 9)]);
        Config.UltimateAwakeLevelAttrList.Clear();
        foreach (int attrId in (int[])[Dodge, MaxHp])
            Config.UltimateAwakeLevelAttrList.Add(
                new(new() { gearId = rich.GearId, awakeLevel = 3, type = GearValue.Gem, attrId = attrId, attrMaxValue = 50 }));
        Card.Show(rich);
        Card.Show(rich);
        Assert.Equal(["9", "0", "0", "0", "0"], Values($"{Blocks}/TextOptionPiercing"));
        Assert.Equal(["1,200", "0"], Values($"{Blocks}/TextOptionGem"));
        Assert.Equal(Say("A03_TXT_449", 3) + Config.Dic["A03_TXT_451"], TextOf($"{Blocks}/TextOptionGem"));
        Assert.Equal((1, 2), (Lines($"{Blocks}/TextOptionRare").Length, Lines($"{Blocks}/TextOptionAttr").Length));
        game.Frame();
        Hud($"{Blocks}/../..").Get<ScrollView>().VerticalPosition = 0;

        Card.Show(rich);
        game.Frame();
        Assert.Equal(1, Hud($"{Blocks}/../..").Get<ScrollView>().VerticalPosition, 0.001f);
        Card.Show(Ring(0));
        Assert.Equal(["TextOptionRare"], Hud(Blocks).Children.Where(block => block.Active).Select(block => block.Name));
        Assert.Equal((0, false), (Lines($"{Blocks}/TextOptionRare").Length, IsShown($"{Info}/Item/TextHand")));
    }

    [Fact]
    public void Short_cuts_show_where_something_can_be_improved_and_a_preview_keeps_only_the_ultimate_one()
    {
        string[] ways = ["TextOptionRare", "TextOptionAttr", "TextOptionPiercing", "TextOptionUltimate"];
        List<string> taken = [];
        Action Take(int way) => () => taken.Add(ways[way]);
        var options = new CardOptions
        {
            Layout = GearLayout.Popup, ShortCuts = new(Take(0), Take(1), Take(2), Take(3)), Buttons = [new("ButtonApply", "", () => taken.Add("apply"))],
        };
        var gear = Piece(GearKind.Sword, tier: 9, grade: 4, classId: 11);
        foreach (string way in ways)
        {
            Card.Show(gear, options);
            Press($"{Blocks}/{way}/Button");
            Assert.Equal((way, way == ways[^1]), (way, Card.IsOpen));
        }
        Press($"{Info}/Buttons/ButtonApply");
        Assert.Equal([.. ways, "apply"], taken);

        Card.Show(gear, options with { IsPreview = true });
        Assert.Equal(ways[3..], ways.Where(way => IsShown($"{Blocks}/{way}/Button")));
        Assert.False(IsShown($"{Info}/Buttons/ButtonApply"));

        gear.Grade = 5;
        gear.AttrEnchantLevel = gear.MaxGearAttrEnchantLevel;
        Card.Show(gear, options);
        Assert.Equal(ways[2..], ways.Where(way => IsShown($"{Blocks}/{way}/Button")));
    }

    [Theory]
    [InlineData(0, false, "50", "money_Gold")]
    [InlineData(30, true, "1,500", "money_OwnGold")]
    public void An_item_tells_what_it_sells_for_in_every_window(int count, bool isBound, string price, string money)
    {
        const int MarblePiece = 17001;
        const string Line = "EquipmentInfo/ImageItemInfo/SellDiv/TextSellPrice";
        Card.Show(Config.ItemList.Find(MarblePiece), count, isBound);
        Assert.Equal((Say("A03_TXT_188"), price, money), (TextOf(Line), TextOf($"{Line}/Text"), Hud($"{Line}/Text/Image").Get<Image>().Sprite.Name));
        Card.Show(Config.ItemList.Find(MarblePiece), count, isBound, new() { HidesPrice = true });
        Assert.False(IsShown(Line));
    }

    [Fact]
    public void The_steps_go_on_from_the_typed_number_and_keep_to_their_own_bounds()
    {
        const string Stepper = "EquipmentInfo/ImageItemInfo/SellDiv/TextCount/Stepper", Keys = "PopupCalculator/PopupBackground/NumberList";
        void Type(string keys)
        {
            Press(Stepper);
            foreach (string key in keys.Split(' ')) Press($"{Keys}/Button{key}");
        }
        int Step(string button)
        {
            Hud($"{Stepper}/{button}").Get<RepeatButton>().OnRepeatClick.Raise();
            return Card.Count;
        }
        var item = Config.ItemList[0];
        Card.Show(item, options: new() { Choice = new(1, 5) { Pad = new("", 0, 99) } });
        Type("5 0 Ok");
        Assert.Equal((50, 50, 49), (Card.Count, Step("ButtonPlus"), Step("ButtonMinus")));

        Card.Show(item, options: new() { Choice = new(1, 20) { Least = 1 } });
        Type("Del");
        Assert.Equal(1, Card.Count);
        Press($"{Keys}/Button7");
        Assert.Equal(7, Card.Count);
    }

    [Fact]
    public void Each_thing_gets_its_own_card_and_the_window_hears_of_its_closing_once()
    {
        int closed = 0;
        Card.Closed.On(null, () => closed++);
        InventorySlot Stack(int type) => new() { SlotItem = new HeroItem { ItemId = Config.ItemList.First(item => item.ItemType == type).ItemId }, Count = 2 };
        (Action Show, string View)[] cases =
        [
            (() => Card.Show(new HeroGear { GearId = Gears.Id(GearKind.Sword, 1, 1), Grade = 4 }), "ImageUndefinedItem"),
            (() => Card.Show(Stack(ItemKind.Quest)), "ImageQuestItemInfo"), (() => Card.Show(Stack(ItemKind.HpPotion)), "ImageItemInfo"),
            (() => Card.Show(new HeroPet { PetId = Config.PetList[0].PetId, Level = 1, OptHpAmp = 250 }), "PopupPetInfo"),
        ];
        foreach (var (show, view) in cases)
        {
            show();
            Assert.Equal(["ImageDim", view], Card.Object.Children.Where(child => child.Active).Select(child => child.Name));
        }
        Assert.Equal("grd_01", Card.Need<Image>("ImageUndefinedItem/Item/Slot/ImageFrame").Sprite.Name);
        Assert.Equal("T1", Card.Need<Text>("ImageUndefinedItem/Item/Slot/TextCount").Content);
        Assert.Equal(["2.5%"], Values("EquipmentInfo/PopupPetInfo/AdditionalOption/Scroll View/Viewport/Content/RaritySection"));
        Press("EquipmentInfo/PopupPetInfo/BasicOption/ButtonClose");
        Assert.Equal((1, false), (closed, Card.IsOpen));
    }
}

/*
 * Clicks twenty times on one spot of the screen and checks that the player has paid for the first
 * press alone. Each entry of Habits leads a fresh game up to a button, names that button and
 * states its price. The theory notes money and belongings at that point, lets ClickOn do the
 * clicking and compares. A separate test does the same at a forge, where one question follows
 * another in the same place.
 */
using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>Many click on in one place to hurry an animation, or out of habit. They pay for what they have pressed, and for nothing that comes up there.</summary>
public sealed class CalmClickTests
{
    const string Draws = "PanelPopupGachaShop/", Prizes = Draws + "PopupGachaDetail/PopupBackground/", Cards = "Gacha_PopupItemBox/";
    const string Tiles = Draws + "PopupBackground/Displays/NewGacha_Display0/Scroll View/Viewport/Content/";
    const string Store = "PanelPopupVarietyShop", Luxury = "PanelPopupLuxuryShop", Buttons = "/EquipmentInfo/ImageItemInfo/Buttons/";
    const string Shelf = "Goods/Shelf/Viewport/Content/item0";
    const string Package = "Displays/DisplayPremiumPackage/ImageItems/Scroll View/Viewport/Content/Package2/ButtonBuy";
    const string Stepper = "/EquipmentInfo/ImageItemInfo/SellDiv/TextCount/Stepper", Pad = "PopupCalculator/PopupBackground/NumberList/Button";
    const string Beads = "PanelPopupPet/PopupBackground/Displays/Display1/", Bag = "PanelPopupCharacterPopup";

    /// <param name="Pressed">the button on which he clicks on.</param>
    /// <param name="Dia">what it costs.</param>
    sealed record Habit(Action<PlayedGame> Open, string Pressed, int Dia = 0, int OwnDia = 0);

    /// <summary>
    /// Open does all that comes before the first counted click, and its costs don't count. An entry
    /// without a price promises more: the belongings must stay as they are too.
    /// </summary>
    static readonly Dictionary<string, Habit> Habits = new()
    {
        ["looks at the free draw"] = new(_ => Ui.OpenGachaMarketPopup(0), Tiles + "item5/ButtonPick"),
        ["draws ten"] = new(OpenPetDraw, Prizes + "Button10", Dia: 900),
        ["turns all cards"] = new(game =>
        {
            OpenPetDraw(game);
            Press(Prizes + "Button10");
            // The draw has been paid for by now, so turning the cards has no price of its own.
            game.Until(() => IsShown(Cards + "ButtonOpen"));
        }, Cards + "ButtonOpen"),
        ["buys"] = new(game => Choose(game, Luxury, tab: 1, Shelf), Luxury + Buttons + "ButtonBuy", OwnDia: 10),
        ["buys a package"] = new(game => Choose(game, Luxury, PopupLuxuryShopControl.Packages, Package),
            Luxury + "/Popup/PanelConfirmBuyPackage/PopupBackground/Buttons/Button0", OwnDia: 40),
        ["types how many to buy"] = new(game =>
        {
            Choose(game, Store, tab: 1, Shelf);
            Press(Store + Stepper);
            Press(Pad + "5");
        }, Pad + "Ok"),
        ["types how many to sell"] = new(game =>
        {
            Ui.OpenInventoryPopup();
            game.Frame(8);
            // A grid holds 20 cells, so slot 23 would be Grid1/InvenItem023.
            int slotNo = SlotOf(Items.SmallPotion).SlotNo;
            Press($"PanelPopupCharacter/PopupBackground/Display1/ImageInventory/View/List/Grid{slotNo / 20}/InvenItem{slotNo:000}");
            Press(Bag + Stepper);
            Press(Pad + "5");
        }, Pad + "Ok"),
        ["raises the beads' step"] = new(_ =>
        {
            Ui.OpenPetPopup(1);
            Press(Beads + "BeadInventory/ButtonFabricate");
        }, Beads + "BeadFabricating/Table/ButtonStepChange"),
        ["has read how beads are made"] = new(_ =>
        {
            Ui.OpenPetPopup(1);
            Press(Beads + "BeadInventory/ButtonFabricate");
            Press(Beads + "BeadFabricating/Table/ButtonHelp");
        }, "PanelPopupPet/PopupBeadStepHelp/PopupBackground/ButtonApply"),
        ["goes where his quest leads"] = new(_ => Ui.OpenQuestPopup(0),
            "PanelPopupQuest/PopupBackground/Displays/Display0/ImageRightBottomBg/ButtonMoveImmediately"),
    };

    /// <summary>
    /// The game is taken only so that the method fits Habit.Open.
    /// </summary>
    static void OpenPetDraw(PlayedGame _)
    {
        Ui.OpenGachaMarketPopup(0);
        Press(Tiles + "item1/ButtonPick");
    }

    static void Choose(PlayedGame game, string store, int tab, string goods)
    {
        Ui.OpenMarketPopup();
        Press($"PanelPopupShop/PopupBackground/ImageFrontMenu/ButtonNpc{(store == Store ? 0 : 1)}");
        game.Until(() => IsShown($"{store}/PopupBackground/Goods"));
        game.Ask(() => Switch($"{store}/PopupBackground/Toggles/Toggle{tab}", isOn: true));
        Press($"{store}/PopupBackground/{goods}");
    }

    /// <summary>
    /// xUnit gets the names alone, since a Habit holds a delegate that can't be serialized. The
    /// test looks the habit up again.
    /// </summary>
    public static TheoryData<string> All => [.. Habits.Keys];

    /// <summary>At first twice, out of habit; then at the pace of somebody who waits.</summary>
    static void ClickOn(PlayedGame game, string button, Vector2 aside = default)
    {
        const int clicks = 20; // until a draw has been seen to its end
        game.Frame(2);
        // The place is measured once, before the first click. Later clicks hit the same point even
        // when the button has gone and something else has come up there.
        var place = Hud(button).Rectangle;
        // The offset is a share of the button's size: on one of 100 by 40, (-0.4, -0.3) is 40 and
        // 12 away from the center. Less than 0.5 stays within the button.
        var point = place.ToScreen(place.Area.Center + aside * new Vector2(place.Area.Width, place.Area.Height));
        for (int click = 0; click < clicks; click++)
        {
            game.Tap(point);
            // The first pause is half of the double click's time, so the second click comes as a
            // double click. The others are 0.6 seconds apart.
            game.Seconds(click == 0 ? UserInterface.DoubleClick / 2 : 0.6f);
        }
    }

    [Theory, MemberData(nameof(All))]
    public void Who_clicks_on_pays_once(string name)
    {
        var habit = Habits[name];
        // The center and a point towards each corner, because what comes up may have a button
        // under only a part of the old one. Each point gets a game of its own.
        foreach (var aside in (Vector2[])[default, new(-0.4f, -0.3f), new(0.4f, -0.3f), new(-0.4f, 0.3f), new(0.4f, 0.3f)])
        {
            // He is rich enough to pay many times over, so a lack of diamonds can't hide a second
            // payment.
            using var game = Veteran((_, hero) =>
            {
                (hero.Self.dia, hero.Self.ownDia) = (20_000, 20_000);
                new Bag(hero).Put(Items.GearTicket, 1);
            });
            habit.Open(game);
            // Taken after Open. The price is already subtracted here, so the money must match
            // exactly afterwards.
            var (money, belongings) = ((Own.Dia - habit.Dia, Own.OwnDia - habit.OwnDia, Own.Gold, Own.OwnGold), Belongings.Of(Own));
            ClickOn(game, habit.Pressed, aside);
            Assert.Equal(money, (Own.Dia, Own.OwnDia, Own.Gold, Own.OwnGold));
            // A purchase rightly changes the belongings, so they are compared only where nothing
            // was to be paid.
            if (habit is { Dia: 0, OwnDia: 0 }) Assert.Equal(belongings, Belongings.Of(Own));
        }
    }

    [Fact]
    public void Who_clicks_on_at_a_forges_question_leaves_the_next_one_open()
    {
        using var forge = new Forge();
        Ui.ShortCutRefinery(11, "");
        forge.Pick("old");
        Press(Forge.OnTab("ButtonApply"));
        // The first click answers the question. The other nineteen fall on the same spot and must
        // not answer the one that is open at the end.
        ClickOn(forge.Game, $"{Forge.Alert}/ButtonApply");
        Assert.True(IsShown(Forge.Alert));
    }
}

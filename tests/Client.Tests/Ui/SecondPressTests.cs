using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;
using static Zererizoz.Protocol.ClientCommandName;

namespace Zererizoz.Client.Tests;

public sealed class SecondPressTests
{
    const string Pets = "PanelPopupPet/", Beads = Pets + "PopupBackground/Displays/Display1/", Making = Beads + "BeadFabricating/";
    const string Costumes = "PanelPopupCollection/PopupBackground/Displays/Display0/", Yes = "Modal Panel/Model Dialogue Panel/Button Panel/Button1";
    const string Land = "PanelPopupExchangeEssence/PopupBackground/DisplayExchangeEssenceDetail/", Market = "PanelPopupExchangeShop/";
    const string Draws = "PanelPopupGachaShop/", Wishes = Draws + "PopupBackground/Displays/NewGacha_Display0/Scroll View/Viewport/Content/";

    /// <summary>The second time would take a price for what the player hasn't seen yet.</summary>
    [Fact]
    public void Whoever_does_it_again_before_the_answer_pays_once()
    {
        using var game = Veteran((_, hero) =>
        {
            hero.Self.dia = 20_000;
            new Bag(hero).Put(Items.CostumeShuffle, 50);
        });

        Ui.OpenPetPopup(1);
        Press(Beads + "BeadInventory/ButtonFabricate");
        AssertOnce(kCommand_BeadMakeStepChange, Making + "Table/ButtonStepChange", Pets + "PopupAlert/PopupBackground/Buttons/Button0");
        AssertOnce(kCommand_BeadMakeDozen, Making + "ButtonMakeDozen");

        Ui.OpenCollectionPopup(0);
        AssertOnce(kCommand_CostumeCollectionShuffle, Costumes + "ButtonShuffle");

        Ui.OpenExchangeEssencePopup();
        Hud("PanelPopupExchangeEssence/PopupBackground/DisplayExchangeEssence/Panel/Continents").Get<PagedView>()[0].Get<Engine.Button>().Press();
        AssertOnce(kCommand_EssenceExchangeContinentInit, Land + "ButtonAllReset", Yes);

        game.Ask(Ui.OpenExchangeShopPopup);
        Press(Market + "PopupBackground/Toggles/Toggle1");
        Hud(Market + "PopupBackground/Displays/Display1/Inventory").Get<BagGrid>().GoTo(5);
        Press(Market + "PopupBackground/Displays/Display1/Inventory/Rental/ButtonBuy");
        AssertOnce(kCommand_ExtraInventorySlotPurchase, Market + "PanelPopupCharacterPopup/ImageBuyRentalBag/ButtonExtend");

        Ui.OpenGachaMarketPopup(0);
        AssertOnce(kCommand_PickProduct, Wishes + "item0/ButtonPick", Draws + "PopupGachaDetail/PopupBackground/Button1");

        void AssertOnce(ClientCommandName command, params string[] buttons)
        {
            game.Sent.Clear();
            game.Ask(() =>
            {
                game.Cable.IsSilent = true;
                for (int i = 0; i < 2; i++)
                    foreach (string button in buttons.Where(IsShown))
                    {
                        Press(button);
                        game.Seconds(0.5f);
                    }
                game.Cable.IsSilent = false;
            });
            Assert.Equal([command], game.Sent.Where(sent => sent == command));
        }
    }
}

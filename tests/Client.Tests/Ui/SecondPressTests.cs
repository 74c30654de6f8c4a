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
    const string Self = "PanelPopupCharacter/PopupBackground/", Use = "PanelPopupCharacterPopup/EquipmentInfo/ImageItemInfo/Buttons/ButtonUse";

    /// <summary>The second time would take a price for what the player hasn't seen yet.</summary>
    [Fact]
    public void Whoever_does_it_again_before_the_answer_pays_once()
    {
        using var game = Veteran((realm, hero) =>
        {
            var (bag, gifts) = (new Bag(hero), hero.Of<ItemGifts>());
            (hero.Self.dia, gifts.PatternId, gifts.PatternEnd) = (20_000, 2, realm.In(600));
            hero.Bag.RemoveAll(slot => slot.cm_itemId == Items.CostumeThread);
            bag.Put(Items.CostumeThread, 50, owned: false);
            bag.Put(Items.PatternScroll + 1, 9);
            bag.Put(Items.CostumeShuffle, 50);
        });

        Ui.OpenInventoryPopup();
        game.Frame(8); // all is drawn bit by bit
        int slotNo = SlotOf(Items.PatternScroll + 1).SlotNo;
        Hud(Self + "Display1/ImageInventory").GetInChildren<BagGrid>()[0].GoTo(slotNo / 20);
        AssertOnce(kCommand_UsePatternScroll, $"{Self}Display1/ImageInventory/View/List/Grid{slotNo / 20}/InvenItem{slotNo:000}", Use, Yes);
        Ui.ClearPopup();
        Ui.OpenCharacterPopup(2);
        game.Frame(8);
        Press(Self + "Display2/ImageBackground/ImageCostumeList/Scroll View/Viewport/Content/ToggleCostume0");
        AssertOnce(kCommand_CostumeEnchant, Self + "Display2/ImageBackground/ImageCostumeEnchant/ButtonEnchant", Yes);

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

        void AssertOnce(ClientCommandName command, string button, params string[] questions)
        {
            game.Seconds(1); // all has found its place
            game.Sent.Clear();
            game.Ask(() =>
            {
                game.Cable.IsSilent = true;
                foreach (string pressed in (string[])[button, .. questions, button]) game.Tap(Hud(pressed));
                game.Cable.IsSilent = false;
                game.Settle();
                foreach (string question in questions.Where(IsShown)) game.Tap(Hud(question));
            });
            Assert.Equal([command], game.Sent.Where(sent => sent == command));
        }
    }
}

/*
 * Shows the information cards for gear, items and a pet by handing objects straight to the
 * client's pages, mostly without finding them in the bag. The first half goes through
 * PopupCharacterPopupControl, with its confirmation and number pad; the second shows an InfoCard
 * directly over the top canvas. The objects are made here with chosen levels, so the pictures do
 * not depend on what the hero happens to own.
 */
using Zererizoz.Client;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;

namespace Zererizoz.WindowTests;

public sealed class CardsTour
{
    const string Card = "PanelPopupCharacterPopup/EquipmentInfo";

    [Theory, InBothLanguages]
    public void A_veteran_reads_his_gear_his_items_and_his_pet(string language)
    {
        using var tour = new Tour(language);
        HeroGear Sword(int classId, int tier) => new(NewGear.Make(tour.Realm.Data, Gears.Id(GearKind.Sword, classId, tier), grade: 4, new(1), owned: true));
        var page = PopupCharacterPopupControl.Create(GameUI.Inst.TopCanvas);
        // Both answers to the question merely close it, so nothing is taken apart and the sword
        // can be used again below.
        page.DisassembleGear.On(page, (_, _, _) => page.OpenDisassembleCoinfirm(page.CloseDisassembleConfirm, page.CloseDisassembleConfirm));

        var sword = Sword(1, 1);
        (sword.BlessStrength, sword.EnchantLevel, sword.SkillDegree) = (5, 7, 1400);
        page.OpenInventoryHeroGearInfo(new() { SlotItem = sword });
        tour.Look("card-gear");
        tour.Tap($"{Card}/ImageEquipmentInfo/Buttons/ButtonDisasmb");
        tour.Look("card-question");
        tour.Tap("ImageDisassembleConfirm/ImageBg/ButtonCancel");
        tour.Tap($"{Card}/ImageEquipmentInfo/ButtonClose");
        // The yield is made up and shown directly, as no gear was really taken apart.
        page.OpenDisassembleGearResult(1280, [new() { itemId = 8002, count = 2 }, new() { itemId = 8004, count = 1, owned = true }]);
        tour.Look("card-yield");
        tour.Tap("ImageDisassembleAcqList/ButtonConfirm");
        // Carries over just the sword's GearId, leaving out the rolled values, to show the card of
        // gear not yet identified.
        page.OpenInventoryHeroGearInfo(new() { SlotItem = new HeroGear { GearId = sword.GearId } });
        tour.Look("card-unidentified");

        // This slot comes from the hero's real bag, so he must own a large potion. Minus is tapped
        // first, so that the picture shows a changed count; the stepper itself opens the number
        // pad.
        page.OpenInventoryHeroItemInfo(Running.Hero.InventoryList.Find(slot => slot.SlotItemId == Items.LargePotion));
        tour.Tap($"{Card}/ImageItemInfo/SellDiv/TextCount/Stepper/ButtonMinus");
        tour.Look("card-item");
        tour.Tap($"{Card}/ImageItemInfo/SellDiv/TextCount/Stepper");
        tour.Look("card-number-pad");
        page.OpenInventoryHeroItemInfo(new() { SlotItem = new HeroItem { ItemId = Items.GoldBar }, Count = 3 });
        tour.Look("card-gold-bar");
        // Any quest item will do, so the first in the client's list is taken instead of a fixed
        // id.
        var wanted = Config.ItemList.Find(item => item.ItemType == ItemKind.Quest);
        page.OpenInventoryHeroItemInfo(new() { SlotItem = new HeroItem { ItemId = wanted.ItemId }, Count = 3 });
        tour.Look("card-quest-item");
        page.CloseInventoryHeroItemInfo();

        var card = InfoCard.Over(GameUI.Inst.TopCanvas);
        var ultimate = Sword(11, 9);
        (ultimate.AwakeningLevel, ultimate.AttrEnchantLevel) = (3, 4);
        // One button and four shortcuts are supplied to fill the pop-up layout; each of them
        // simply closes the card.
        card.Show(ultimate, new()
        {
            Layout = GearLayout.Popup, Buttons = [new("ButtonApply", Say("A05_TXT_185"), card.Close)],
            ShortCuts = new(card.Close, card.Close, card.Close, card.Close),
        });
        tour.Wait(0.1f);
        card.Need<ScrollView>("ImageEquipmentOptions/Scroll View").VerticalPosition = 0;
        tour.Look("card-ultimate");
        // The pet replaces the sword on the same card, without closing it in between.
        card.Show(new HeroPet { PetId = Pets.Button, Level = 2, OptDodge = 12, OptHpAmp = 250 });
        tour.Look("card-pet");
    }
}

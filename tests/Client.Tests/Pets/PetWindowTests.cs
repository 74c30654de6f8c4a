using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class PetWindowTests
{
    const string Window = "PanelPopupPet/", PetPage = "PopupBackground/Displays/Display0/", BeadPage = "PopupBackground/Displays/Display1/",
        Slots = PetPage + "PetEquipe/Stage/PetSlots/", Table = PetPage + "PetDisassemble/",
        Yes = "PopupAlert/PopupBackground/Buttons/Button0", No = "PopupAlert/PopupBackground/Buttons/Button1",
        Extend = "PopupExtendSlot/PopupBackground/Buttons/Button0", BeadCard = "PopupBeadInfo/PopupBackground/",
        Card = "EquipmentInfo/PopupPetInfo/BasicOption/Sections/ButtonSection/", Collections = "PanelPopupCollection/PopupBackground/Displays/";

    static PlayedGame Open(Action<Hero> prepare = null)
    {
        var game = Veteran((_, hero) => prepare?.Invoke(hero));
        Ui.OpenPetPopup();
        Tap(PetPage + "PetEquipe/Stage/ButtonBag");
        return game;
    }

    static string Pet(int slotNo) => $"{PetPage}PetInventory/Inventory/View/List/Grid0/InvenItem{slotNo:000}";
    static string Bead(int slotNo) => $"{BeadPage}BeadInventory/Inventory/View/List/Grid0/InvenItem{slotNo:000}";
    static void Tap(params string[] buttons) => Array.ForEach(buttons, button => Press(Window + button));
    static void Turn(string toggle, bool isOn = true) => Switch(Window + toggle, isOn);

    static string Do(PlayedGame game, params string[] buttons) => Do(game, () => Tap(buttons));

    /// <summary>Afterwards game and realm must agree on the hero, and on where each pet and bead is.</summary>
    static string Do(PlayedGame game, Action act)
    {
        string toast = game.Ask(act);
        var (pets, beads) = (game.Saved.Of<PetsOwned>(), game.Saved.Of<BeadsOwned>());
        Assert.Equal(pets.AtHome.Select(pet => (pet.inventorySlotNo, $"{pet.accountHeroPetId}", pet.level)).Order(),
            Own.PetInventorySlotList.Select(slot => (slot.SlotNo, slot.HeroPet.AccountHeroPetId, slot.HeroPet.Level)).Order());
        Assert.Equal(pets.Equipped.Select(pet => (pet.equippedPetSlotId, pet.petId, pet.level)).Order(),
            Own.EquippedPetList.Select(place => (place.SlotId, place.HeroPet.PetId, place.HeroPet.Level)).Order());
        Assert.Equal(beads.Loose.Select(bead => (bead.slotNo, $"{bead.accountHeroBeadId}", bead.exp)).Order(),
            Own.BeadInventoryList.Select(slot => (slot.SlotNo, slot.HeroBead.AccountHeroBeadId, slot.HeroBead.Exp)).Order());
        Assert.Equal((game.Saved.Companion?.petId, beads.StepId, game.Saved.Self.heart), (Own.HeroPet?.PetId, Own.BeadMakeStepId, Own.Heart));
        game.AssertEquallyStrong();
        return toast;
    }

    [Fact]
    public void A_second_pet_gets_a_slot_goes_along_grows_and_is_there_after_a_restart()
    {
        using var game = Open();
        Assert.Equal(Say("A31_TXT_053"), Do(game, Pet(0), Card + "ButtonEquip"));
        Assert.Equal(Say("A31_TXT_074", 2), Do(game, Slots + "Slot2/Cell"));
        int before = Own.Dia;
        Do(game, Slots + "Slot1/Cell", Extend);
        Assert.Equal((2, before - 200), (Own.PetEquipSlotCount, Own.Dia));

        Do(game, Pet(0), Card + "ButtonEquip");
        Assert.Equal(Pets.Button, Own.HeroPet.PetId);
        Do(game, PetPage + "PetEquipe/ButtonParticipate");
        Do(game, PetPage + "PetEquipe/ButtonLevelUp", Slots + "Slot0/Cell");
        Assert.Equal((1001, 2, 1), (Own.HeroPet.PetId, Own.HeroPet.Level, Own.GetEquippedPet(1).HeroPet.Level));
        Assert.Equal(Say("A31_TXT_034"), Do(game, Slots + "Slot1/ButtonDelete"));

        game.Restart();
        Do(game, () => Ui.OpenPetPopup());
        Do(game, PetPage + "PetEquipe/ButtonReturn");
        Do(game, Slots + "Slot0/ButtonDelete", Slots + "Slot1/ButtonDelete", "PopupBackground/ButtonClose");
        Assert.Empty(Own.EquippedPetList);
    }

    [Fact]
    public void The_first_pet_goes_along_by_one_request_whether_the_player_or_the_story_equips_it()
    {
        using var game = Open(hero =>
        {
            hero.Of<StoryProgress>().QuestId = 13;
            hero.GoWith(0);
            hero.Of<PetsOwned>().Equipped.Clear();
        });
        Do(game, Pet(1), Card + "ButtonEquip");
        Assert.Equal(1002, Own.HeroPet.PetId);
        Do(game, PetPage + "PetEquipe/ButtonReturn", Slots + "Slot0/Cell");
        Do(game, Slots + "Slot0/ButtonDelete");

        game.Sent.Clear();
        Requests.QuestPetId = Own.PetInventorySlotList.Find(slot => slot.HeroPet.PetId == 1001).HeroPet.AccountHeroPetId;
        Do(game, () =>
        {
            Tap(Pet(3));
            Requests.SendEquipPet(Requests.QuestPetId);
        });
        Assert.Equal(1001, Own.HeroPet.PetId);
        Assert.Single(game.Sent, ClientCommandName.kCommand_ParticipatePet);
    }

    [Theory]
    [InlineData(Pets.Button, false), InlineData(1001, true)]
    public void Who_leaves_with_a_pet_that_cannot_carry_him_is_let_off_the_ride_of_the_story(int petId, bool isLetOff)
    {
        using var game = Veteran();
        var (hero, story) = (game.Saved, game.Saved.Of<StoryProgress>());
        (hero.Companion.petId, story.QuestId, story.ObjectiveCompleted) = (petId, 13, false);
        game.Restart();
        Assert.Equal(isLetOff, story.ObjectiveCompleted);
    }

    [Fact]
    public void Others_see_a_pet_leave_and_come_back()
    {
        using var game = Open();
        using var bruno = game.Join("Bruno");
        foreach (var (button, petId) in new[] { ("ButtonReturn", 0), ("ButtonParticipate", Pets.Button) })
        {
            game.TakeTurn();
            Do(game, PetPage + "PetEquipe/" + button);
            bruno.Frame(3);
            Assert.Equal(petId, InGameController.Inst.FindHeroData(game.Saved.Id).ParticipatePetId);
        }
    }

    [Fact]
    public void Picked_pets_stay_picked_through_sorting_and_only_they_are_dismantled()
    {
        using var game = Open(hero =>
        {
            for (int i = 0; i < 22; i++) hero.TakeInPet(1002);
        });
        Tap(Pet(7), Card + "ButtonDiaDisassemble", No);
        InfoCard.Over(Ui.PetPopup.Object).Close();
        Tap(PetPage + "PetInventory/ButtonDisassemble");
        Turn(Table + "Table/ImagePhaseBg/Toggle0");
        Assert.Equal("100", TextOf(Window + Table + "Price/Text"));
        Turn(Table + "Table/ImagePhaseBg/Toggle0", false);

        Do(game, Pet(0), Pet(3), Pet(6), Table + "Table/Inventory/Cell1", PetPage + "PetInventory/ButtonArrange");
        var (hearts, diamonds) = (Own.Heart, Own.Dia);
        Do(game, Table + "ButtonDiaDisassemble", Yes);
        Assert.Equal(Say("A31_TXT_039"), TextOf(Window + "PopupAlert/PopupBackground/ImageBg/Text"));
        Do(game, Yes, "PopupBackground/ButtonClose");
        Assert.Equal((hearts + 60, diamonds - 20, 28), (Own.Heart, Own.Dia, Own.PetInventorySlotList.Count));
        Assert.DoesNotContain(Own.PetInventorySlotList, slot => slot.HeroPet.PetId is 1001 or 3001);
    }

    [Fact]
    public void The_realm_refuses_what_the_window_would_not_ask()
    {
        using var game = Open(hero => (hero.Self.heart, hero.Self.beadPowder, hero.Self.dia) = (0, 0, 0));
        Do(game, () =>
        {
            Requests.SendEquipPet(Own.PetInventorySlotList[0].HeroPet.AccountHeroPetId);
            Requests.SendUnEquipPet(1);
            Requests.SendLevelUpPet(Own.HeroPet.AccountHeroPetId);
            Requests.SendDisassemblePet([0, 0]);
            Requests.SendDiaDisassemblePet([0]);
            Requests.SendPetSlotExtend(2);
            Requests.SendBeadSocketExtend(2);
            Requests.SendBeadMakeOne();
            Requests.SendPetCollectionActivate(1);
        });
        Assert.Equal((8, 1, 1, 1), (Own.PetInventorySlotList.Count, Own.HeroPet.Level, Own.PetEquipSlotCount, Own.BeadSocketCount));
        Assert.Empty(Own.BeadInventoryList);
        Assert.False(Config.PetCollectionList.Find(1).IsActivate);
    }

    [Fact]
    public void Beads_are_made_socketed_and_enchanted_to_the_level_that_the_preview_shows()
    {
        using var game = Open(hero => hero.Self.beadSocketCount = 0);
        Ui.OpenPetPopup(1);
        int diamonds = Own.Dia;
        Do(game, BeadPage + "BeadEquip/BeadSlots/Cell0", Extend);
        Assert.Equal((1, diamonds), (Own.BeadSocketCount, Own.Dia));
        Do(game, BeadPage + "BeadInventory/ButtonFabricate", BeadPage + "BeadFabricating/Table/ButtonStepChange", Yes);
        Assert.InRange(Own.BeadMakeStepId, 2, 4);
        Do(game, BeadPage + "BeadFabricating/ButtonMakeDozen");
        Assert.False(CanPress(Window + BeadPage + "BeadFabricating/ButtonMakeOne")); // the new beads still lie on the table
        game.Seconds(1.1f);
        Assert.True(CanPress(Window + BeadPage + "BeadFabricating/ButtonMakeOne"));

        int power = Own.BattlePower;
        Do(game, Bead(1), BeadCard + "ButtonEquip");
        Assert.True(Own.BattlePower > power);
        Tap(BeadPage + "BeadInventory/ButtonFabricate", BeadPage + "BeadEquip/BeadSlots/Cell0", BeadCard + "ButtonLevelUp");
        Turn(BeadPage + "BeadLevelUp/Table/Grades/Toggle0");
        Turn(BeadPage + "BeadLevelUp/Table/Grades/Toggle1");
        Do(game, BeadPage + "BeadInventory/ButtonArrange");
        string foreseen = TextOf(Window + BeadPage + "BeadLevelUp/Table/Slot/TextCount");
        Do(game, BeadPage + "BeadLevelUp/ButtonLevelUp", "PopupBackground/ButtonClose");
        Assert.DoesNotContain(Own.BeadInventoryList, slot => slot.HeroBead.BeadLevel.Grade < 3);

        game.Restart();
        Assert.InRange(Own.GetBeadSocket(1).HeroBead.Level, 2, 100);
        Assert.Equal(foreseen, Say("A31_TXT_043", Own.GetBeadSocket(1).HeroBead.Level));
        Do(game, () => Ui.OpenPetPopup(1));
        Do(game, BeadPage + "BeadEquip/BeadSlots/Cell0", BeadCard + "ButtonUnEquip");
        Assert.Equal(power, Own.BattlePower);
    }

    [Fact]
    public void Beads_are_made_better_up_to_the_last_step_that_the_server_has()
    {
        using var game = Open(hero => hero.Of<BeadsOwned>().StepId = Pets.BeadSteps);
        Ui.OpenPetPopup(1);
        Tap(BeadPage + "BeadInventory/ButtonFabricate", BeadPage + "BeadFabricating/Table/ButtonStepChange");
        Assert.Equal(Say("A31_TXT_060"), Do(game, Yes));
        Config.BeadMakeStepList.Add(new(new() { stepId = Pets.BeadSteps + 1 }));
        Do(game, Yes);
        Assert.Contains(ClientCommandName.kCommand_BeadMakeStepChange, game.Sent);
    }

    [Fact]
    public void Both_kinds_of_collection_take_their_seals_once_and_last()
    {
        const string cards = Collections + "Display1/ImageCenterBackground/Scroll View/Viewport/Content/";
        using var game = Open(hero =>
        {
            foreach (var pet in hero.Of<PetsOwned>().AtHome.Append(hero.Companion)) pet.level = 5;
            foreach (int seal in new[] { Items.PetSeal, Items.CostumeSeal }) new Bag(hero).Put(seal, 20);
            hero.Of<Wardrobe>().Draw(1);
        });
        Ui.OpenPetCollectionPopupFromPetPopup();
        Assert.Equal(Say("A41_TXT_014"), Do(game, () => Press(ButtonOf(2))));
        Do(game, () => Array.ForEach([ButtonOf(1), ButtonOf(1)], Press));
        Ui.CollectionPopup.EntryAction(0);
        Do(game, () => Press(Collections + "Display0/ButtonApply"));
        Assert.True(IsShown(Collections + "Display0/TextApplied"));
        Ui.CollectionPopup.EntryAction(2);
        int ticket = Config.CostumeProductList.IndexOf(Config.CostumeProductList.Find(product => product.ItemId == Items.CostumeTicket + 4));
        Do(game, () => Press($"{Collections}Display2/Background/Products/Viewport/Content/Product{ticket}/Button"));

        game.Restart();
        game.AssertEquallyStrong();
        Assert.Equal((15, 15, 1), (Own.GetItemCount(Items.PetSeal), Own.GetItemCount(Items.CostumeSeal), Own.GetItemCount(Items.CostumeTicket + 4)));
        Assert.True(Config.PetCollectionList.Find(1).IsActivate && Own.CostumeCollectionActivated);
        game.Change(hero => hero.Of<PetsOwned>().CollectionIds.Clear());
        Assert.False(Config.PetCollectionList.Find(1).IsActivate);

        static string ButtonOf(int collection) => $"{cards}Collection{Config.PetCollectionList.IndexOf(Config.PetCollectionList.Find(collection))}/Button";
    }

    [Fact]
    public void A_socket_that_no_tradition_opens_is_free_without_a_mark()
    {
        using var game = Open(hero => hero.Self.beadSocketCount = 0);
        const string Socket = BeadPage + "BeadEquip/BeadSlots/Cell0";
        Ui.OpenPetPopup(1);
        Assert.True(IsShown($"{Window}{Socket}/NoticeMark"));
        Ui.OnClosePetPopup();
        Config.TraditionList.Clear();
        Ui.OpenPetPopup(1);
        Assert.False(IsShown($"{Window}{Socket}/NoticeMark"));
        Tap(Socket);
        Assert.Equal(Say("A31_TXT_080"), TextOf(Window + "PopupExtendSlot/PopupBackground/ImageBg/TextTradition/Text"));
    }

    [Fact]
    public void The_help_of_the_collections_lists_a_costume_that_the_game_data_has_left_out()
    {
        using var game = Veteran();
        Config.CostumeList.Clear();
        Ui.OpenCollectionPopup(0);
        Press(Collections + "Display0/Stage/ButtonHelp");
        var help = Ui.CollectionPopup.Object.GetInChildren<CollectionHelp>().Single();
        Assert.Equal(Config.CostumeCollectionList.Count, help.Need<Rows>("PopupBackground/Display/Scroll View").Count);
    }

    [Fact]
    public void A_collection_that_is_left_for_the_costumes_closes_first()
    {
        using var game = Veteran();
        Ui.OpenCollectionPopup(4);
        Switch("PanelPopupCollection/PopupBackground/Toggles/Toggle5", isOn: true);
        game.Frame();
        Assert.Null(Ui.CollectionPopup);
        Assert.Equal(1, Ui.PopupCode / 100);
    }

    [Fact]
    public void A_pet_slot_is_free_from_the_first_tradition_that_opens_as_many()
    {
        using var game = Veteran();
        Config.TraditionList = new([new(new() { tradition = 1, petEquipSlotCount = 3 }), new(new() { petEquipSlotCount = 1 })]);
        Assert.Equal([0, 1, 1, null], Enumerable.Range(1, 4).Select(slotId => SlotOffer.OfPetSlot(slotId).TraditionId));
    }
}

/*
 * Compares the cards of things still to be given with what the hero then gets, and checks what
 * such cards tell and withhold. For pets, Describe turns a pet into one line of text: Announced
 * makes it from the catalogue's instance, and AssertGives makes it from the pet that has arrived
 * after a claim. The other tests open windows, tap their cells until a card appears and look for
 * the battle power, the lock or the price on it.
 */
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;
using static Zererizoz.Client.Tests.StoryGame;

namespace Zererizoz.Client.Tests;

/// <summary>Cards of what the hero doesn't have yet.</summary>
public sealed class GivenThingTests
{
    /// <summary>
    /// Name, battle power and all rare values in one string, so that a single comparison covers
    /// them and a failure shows both pets in full.
    /// </summary>
    static string Describe(HeroPet pet) =>
        $"{pet.Pet.Name}, {pet.BattlePower}: {string.Join(", ", PetSheet.RareValuesOf(pet).Select(option => $"{option.AttrId} +{option.Value}"))}";

    /// <summary>
    /// The id is set separately, because the instance alone goes into the constructor.
    /// </summary>
    static string Announced(int petId, PetInstance instance) => Describe(new(instance) { PetId = petId });

    [Fact]
    public void A_pet_that_is_given_is_the_one_that_its_card_has_shown()
    {
        using (var game = Veteran())
        {
            game.Change(hero =>
            {
                // This has to suffice for level 6, whose reward is claimed below.
                game.Realm.RaiseVip(hero, 720);
                // Counts as a completed purchase, for the claim of the first purchase's reward.
                hero.Of<PurchaseLog>().Completed = 1;
            });
            var purchase = Config.FirstChargeEvent.FirstChargeEventRewardList.Find(reward => reward.PetId != 0);
            var vip = Config.VIPLevelList.Find(level => level.VipLevel == 6).VipLevelRewardList.Find(reward => reward.PetId != 0);
            AssertGives(game, Announced(purchase.PetId, Config.PetInstanceList.Find(purchase.PetInstanceId)), Requests.SendFirstChargeEventRewardReceive);
            AssertGives(game, Announced(vip.PetId, Config.PetInstanceList.Find(vip.PetInstanceId)), () => Requests.SendAcquireVipLevelReward(6));
        }

        // The quest's goal is already met, so it can be handed in at once.
        using var story = At(FirstQuestWith(PDMainQuestReward.kType_Pet), isMet: true);
        var given = Own.MainQuest.MainQuestRewardList.Find(reward => reward.ItemType == PDMainQuestReward.kType_Pet);
        Ui.OpenQuestEqmtInfoPopup(given.PetId, 1, null, given.PetInstance);
        // Read while the card is open, and compared with the pet itself after the quest has been
        // handed in.
        string power = TextOf("PanelPopupQuestEquipment/EquipmentInfo/PopupPetInfo/BasicOption/Sections/PetSection/TextBP/TextValue");
        Ui.CloseQuestEqmtInfoPopup();
        AssertGives(story, Announced(given.PetId, given.PetInstance), story.HandIn);
        Assert.Equal($"{Own.PetInventorySlotList.Single().HeroPet.BattlePower}", power);
    }

    static void AssertGives(PlayedGame game, string announced, Action claim)
    {
        // Copied into an array, since the list is read again after the claim and the newcomer is
        // found by comparing the two.
        HeroPet[] before = [.. Own.PetInventorySlotList.Select(slot => slot.HeroPet)];
        claim();
        // The claim is only a request, so the pet arrives some frames later.
        game.Until(() => Own.PetInventorySlotList.Count > before.Length);
        // Single fails if more than one new pet has come.
        Assert.Equal(announced, Describe(Own.PetInventorySlotList.Select(slot => slot.HeroPet).Except(before).Single()));
    }

    [Fact]
    public void A_drawn_pet_has_at_least_what_the_catalogue_names()
    {
        using var game = Veteran();
        foreach (var offer in Config.PickPetAvailableProductList)
        {
            var least = PetSheet.RareValuesOf(new(Config.PetInstanceList.Find(offer.PetInstanceId)) { PetId = offer.PetId });
            var drawn = PetSheet.RareValuesOf(new(NewPets.Roll(offer.PetId, new(1))));
            // Options are paired by their position, and each drawn value must be no lower than the
            // catalogue's.
            Assert.All(least.Zip(drawn), pair => Assert.InRange(pair.First.Value, 0, pair.Second.Value));
            // Values of zero throughout would pass the check above and prove nothing.
            Assert.Contains(least, option => option.Value > 0);
        }
    }

    [Fact]
    public void Only_the_card_of_a_first_purchase_keeps_its_pets_battle_power_to_itself()
    {
        using var game = Veteran();
        foreach (var (window, open, isTold) in ((string, Action, bool)[])
                 [("PanelPopupVip", OpenSixthLevel, true), ("PanelPopupSpecialEvent", () => Ui.OpenSpecialEventPopup(0), false)])
        {
            game.Ask(open);
            game.Frame(5);
            string card = window + "/EquipmentInfo/PopupPetInfo";
            // Not every cell holds a pet, so they are tapped in turn until the pet's card is open.
            // After that no further cell is tapped, and the card stays as it is.
            foreach (var cell in Hud(window).GetInChildren<ThingCell>())
                if (!IsShown(card)) cell.Tapped?.Invoke();
            Assert.Equal((window, true, isTold), (window, IsShown(card), IsShown(card + "/BasicOption/Sections/PetSection/TextBP")));
        }
    }

    [Fact]
    public void Only_words_tell_that_a_reward_is_for_later()
    {
        using var game = new PlayedGame();
        // Any item will do whose level the new hero has not reached yet.
        Ui.OpenQuestEqmtInfoPopup(Config.ItemList.First(item => item.CsRequiredHeroLevel > Own.TotalLevel).ItemId, 1, null, null);
        const string Card = "PanelPopupQuestEquipment/EquipmentInfo/ImageItemInfo/Item";
        // The lock stays hidden, and the red of the level's text is the only sign.
        Assert.Equal((false, true), (IsShown($"{Card}/Slot/ImageItemLock"), TextOf($"{Card}/TextLvl").Contains("FF0000")));
    }

    static void OpenSixthLevel()
    {
        Ui.OpenVIPPopup(0);
        // The toggles count from 0, so Toggle5 belongs to level 6.
        Press("PanelPopupVip/PopupBackground/Displays/Display0/ImageBottomLeft/Scroll View/Viewport/Content/Toggle5");
    }

    /// <summary>The reward hub does tell what a reward will sell for.</summary>
    [Fact]
    public void The_card_of_a_prize_names_no_price()
    {
        using var game = Veteran();
        // The last value says whether the card may show a price. The reward hub is the one window
        // here where it does, which also proves that the path to the price is right.
        foreach (var (window, open, isPriced) in ((string, Action, bool)[])
                 [
                     ("PanelPopupQuestEquipment", () => Ui.OpenQuestEqmtInfoPopup(Items.MediumPotion, 3, null, null), false),
                     ("PanelPopupTraining", () => Ui.OpenTrainingPopup(6), false),
                     ("PanelPopupVip", () => Ui.OpenVIPPopup(0), false),
                     ("PanelPopupSpecialEvent", Ui.OpenSpecialEventPopup, false),
                     ("PanelPopupReward", () => Ui.OpenRewardsPopup(RewardTab.LoginDays), true),
                 ])
        {
            game.Ask(open);
            game.Frame(5);
            const string Card = "/EquipmentInfo/ImageItemInfo";
            // Stops tapping once a card for items is open, since cells may hold other things or
            // have no handler.
            foreach (var cell in Hud(window).GetInChildren<ThingCell>())
                if (!IsShown(window + Card)) cell.Tapped?.Invoke();
            Assert.Equal((window, true, isPriced), (window, IsShown(window + Card), IsShown($"{window}{Card}/SellDiv/TextSellPrice")));
        }
    }
}

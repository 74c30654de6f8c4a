using System.Globalization;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;
using static Zererizoz.Client.Tests.StoryGame;

namespace Zererizoz.Client.Tests;

/// <summary>The cards that offer new gear and items, and the look at a reward before it is taken.</summary>
public sealed class OfferTests
{
    const string GearCard = "Canvas2/PanelGame/ImageEqmpt", ItemCard = "Canvas2/PanelGame/ImageMarble", Info = "PanelPopupQuestEquipment";

    static readonly int Sword = Gears.Id(GearKind.Sword, 1, 1), Axe = Gears.Id(GearKind.Sword + 1, 1, 1), Helmet = Gears.Id(GearKind.Helmet, 1, 1),
        Necklace = Gears.Id(GearKind.Necklace, 1, 1), Ring = Gears.Id(GearKind.Ring, 1, 1);

    static bool Shows(string card) => Ui.Object.Need(card).IsActiveInTree;
    static string Read(string path) => Ui.Need<Text>(path).Content;
    static void Answer(string card) => Ui.Need<Button>($"{card}/Button").Press();

    /// <summary>Gear comes into the bag, on both sides.</summary>
    /// <param name="offense">on top of what it has.</param>
    static HeroGear Receive(PlayedGame game, int gearId, int offense = 500)
    {
        var (bag, record) = (new Bag(game.Saved), NewGear.Make(game.Realm.Data, gearId, grade: 1, luck: new(1)));
        record.physicalOffense += offense;
        bag.Put(record);
        var gear = new HeroGear(record);
        Ui._controller.UpdateInventorySlots(bag.Changes, [gear], offersItems: true);
        return gear;
    }

    static InventorySlot ReceiveItem(PlayedGame game, int itemType)
    {
        var bag = new Bag(game.Saved);
        bag.Put(Config.ItemList.Find(item => item.ItemType == itemType).ItemId, 7);
        Ui._controller.UpdateInventorySlots(bag.Changes, [], offersItems: true);
        return Ui.MarbleInventorySlotList[^1];
    }

    static PlayedGame Grown() => At(1, prepare: (_, hero) => hero.Self.level = 30);

    [Fact]
    public void After_a_hand_in_each_offer_has_its_turn_and_only_then_the_next_quest_is_shown()
    {
        using var game = Grown();
        var (helmet, sword) = (Receive(game, Helmet), Receive(game, Sword));
        ReceiveItem(game, itemType: 16);
        game.HandIn();

        Assert.Equal((helmet.ItemName, "5"), (Read($"{GearCard}/TextName"), Read($"{GearCard}/Sec")));
        int gain = int.Parse(Read($"{GearCard}/BattlePower/Text3"), NumberStyles.AllowThousands);
        int power = Own.BattlePower;
        Answer(GearCard);
        game.Until(() => Shows(GearCard));
        Assert.Equal((helmet, power + gain), (Own.GetEquippedHeroGear((int)EnGearSlot.Helmet), Own.BattlePower));

        // Nobody answers, and he has a weapon: it stays.
        Assert.Equal(sword.ItemName, Read($"{GearCard}/TextName"));
        game.Seconds(4.5f);
        Assert.Equal("1", Read($"{GearCard}/Sec"));
        game.Until(() => Shows(ItemCard), seconds: 1);
        Assert.NotEqual(sword, Own.GetEquippedHeroGear((int)EnGearSlot.Weapon));
        Assert.Equal((false, false), (Shows(GearCard), IsShown("PanelQuest/ImageQuest1/NewQuestText")));

        game.Until(() => IsShown("PanelQuest/ImageQuest1/NewQuestText"), seconds: 5.5f);
        Assert.Equal((false, Say("A02_TXT_003", 2, Own.MainQuest.Name)), (Shows(ItemCard), TextOf("PanelQuest/ImageQuest1/Title")));
    }

    [Theory]
    [InlineData("Reward"), InlineData("Quest"), InlineData("LuxuryShop")]
    public void Over_an_open_window_the_cards_lie_below_its_buttons(string window)
    {
        using var game = Grown();
        ReceiveItem(game, itemType: 16);
        Ui.OfferCards.OpenMarblePopup();
        game.Frame(2);
        float beside = Ui.Object.Need(ItemCard).Position.Y;
        if (window == "Reward") Ui.OpenRewardsPopup(0);
        else if (window == "Quest") Ui.OpenQuestPopup(0);
        else Ui.OpenLuxuryMarketPopup();
        game.Frame(2);
        AssertItemCardLiesBelow(Hud($"PanelPopup{window}/PopupBackground"));
        Ui.ClearPopup();
        Ui.CloseLuxuryMarketPopup();
        game.Frame(2);
        Assert.Equal(beside, Ui.Object.Need(ItemCard).Position.Y);
        AssertItemCardLiesBelow(OpenBanner(game));
    }

    static SceneObject OpenBanner(PlayedGame game)
    {
        var banner = Ui.CopyOntoCanvas("popup", "PanelPopupBanner");
        game.Frame(2);
        return banner.Need("BannerImage");
    }

    [Fact]
    public void After_a_victory_the_prizes_stay_uncovered()
    {
        using var game = Veteran();
        game.Enter(Venture.StoryDungeon);
        game.SkipToTheCards();
        ReceiveItem(game, itemType: 16);
        Ui.OfferCards.OpenMarblePopup();
        game.Frame(2);
        AssertItemCardLiesBelow(Ui.Object.Need($"Canvas/{PlayedDungeon.Victory.TrimEnd('/')}"));
    }

    static void AssertItemCardLiesBelow(SceneObject window)
    {
        var (card, board) = (Ui.Object.Need(ItemCard).Rectangle, window.Rectangle);
        Assert.True(card.ToScreen(new(0, card.Area.Top)).Y <= board.ToScreen(new(0, board.Area.Y)).Y, "the card covers the window");
    }

    [Fact]
    public void Gear_for_an_empty_place_puts_itself_on_and_the_second_ring_goes_to_the_other_hand()
    {
        using var game = Grown();
        var rings = new[] { Receive(game, Ring), Receive(game, Ring, offense: 100), Receive(game, Ring, offense: 300) };
        Ui.OfferCards.OpenGearPopup();
        game.UntilToast("A02_TXT_084", rings[0].ItemName);
        game.Until(() => Own.GetEquippedHeroGear((int)EnGearSlot.RingR) == rings[1] && Shows(GearCard));
        Answer(GearCard);
        game.Until(() => Own.GetEquippedHeroGear((int)EnGearSlot.RingR) == rings[2]);
        Assert.Same(rings[0], Own.GetEquippedHeroGear((int)EnGearSlot.RingL));
    }

    [Fact]
    public void An_offer_waits_while_the_player_reads_of_a_new_skill_travels_or_answers_a_question()
    {
        using var game = Grown();
        Receive(game, Helmet);
        Ui.OfferCards.OpenGearPopup();
        game.Seconds(1.2f);
        SceneObject.Any<MenuActivationControl>().OpenMenuActivationAlert("Blow", Say("A02_TXT_064"), null, null, skillOpen: true);
        game.Until(() => !Ui.IsPresentingNews, seconds: 10);
        game.TravelTo(1);
        Ui.Confirm("", "", "", null, null);
        game.Seconds(10);
        Assert.Equal((true, "4"), (Shows(GearCard), Read($"{GearCard}/Sec")));
    }

    [Fact]
    public void Gear_that_was_taken_apart_meanwhile_is_offered_no_more()
    {
        using var game = Grown();
        var (ring, necklace, helmet) = (Receive(game, Ring), Receive(game, Necklace), Receive(game, Helmet));
        Ui.OfferCards.OpenGearPopup();
        game.Ask(() => Requests.SendDisassembleGear($"{ring.AccountHeroGearId}`{necklace.AccountHeroGearId}"));
        game.Until(() => Shows(GearCard) && Read($"{GearCard}/TextName") == helmet.ItemName, seconds: 2);
        Assert.DoesNotContain(Say("A02_TXT_084", ring.ItemName), Toasts);
    }

    [Fact]
    public void What_is_no_better_or_would_cost_the_hero_his_shield_is_not_offered()
    {
        using var game = At(1, prepare: (realm, hero) =>
        {
            hero.Self.level = 30;
            var shield = NewGear.Make(realm.Data, Gears.Id(GearKind.Shield, 1, 1), grade: 1, luck: new(1));
            shield.equippedGearSlotId = Gears.ShieldSlot;
            hero.Gears.Add(shield);
        });
        Receive(game, Axe);
        Receive(game, Sword, offense: -100);
        Receive(game, Gears.Id(GearKind.Helmet, 2, 1));
        // As at the end of a chapter, whose buffs count before the battle power tells of them.
        Own.LastCompletedMainChapterId = 1;
        Assert.Equal(3, Ui._controller.GearInventorySlotList.Count);
        Ui.OfferCards.OpenGearPopup();
        Assert.Equal((false, 0), (Shows(GearCard), Ui._controller.GearInventorySlotList.Count));
    }

    [Theory, InlineData(HeroClass.Mercenary), InlineData(HeroClass.Acrobat), InlineData(HeroClass.Magician)]
    public void The_lesson_in_enchanting_is_about_the_weapon_that_the_card_has_just_offered(int classId)
    {
        using var game = new PlayedGame((_, hero) =>
        {
            var progress = hero.Of<StoryProgress>();
            (progress.QuestId, progress.Count, progress.ObjectiveCompleted) = (5, Quests.Begin(5).monsterCount, true);
        }, classId);
        var player = new StoryPlayer(game);
        player.PlayUntil(6);
        player.TakeOffersUntil(() => game.Saved.Gears.Exists(gear => gear.enchantLevel > 0));
        Assert.True(game.Saved.Weapon.enchantLevel > 0);
    }

    [Fact]
    public void After_a_refusal_the_next_gear_is_offered_and_an_item_s_card_outlasts_the_gear_s()
    {
        using var game = Grown();
        Receive(game, Necklace);
        var helmet = Receive(game, Helmet);
        ReceiveItem(game, itemType: 16);
        game.Saved.Bag.Clear();
        Ui.OfferCards.OpenGearPopup();
        Ui.OfferCards.OpenMarblePopup();
        Answer(GearCard);
        Assert.True(Shows(ItemCard));
        game.Until(() => Shows(GearCard), seconds: 1);
        Assert.Equal(helmet.ItemName, Read($"{GearCard}/TextName"));
    }

    [Theory]
    [InlineData(16, 1)]
    [InlineData(18, 7)]
    public void Elixirs_are_used_one_by_one_and_other_things_by_the_stack(int itemType, int used)
    {
        using var game = Grown();
        var slot = ReceiveItem(game, itemType);
        var log = new List<string>();
        game.App.Logged += (_, line) => log.Add(line);
        Ui.OfferCards.OpenMarblePopup();
        Answer(ItemCard);
        Assert.Contains($"OnUseHeroItem:{slot.SlotNo}:{used}", log);
        Assert.False(Shows(ItemCard));
    }

    // --- Before it is taken ---

    static void LookAt(int rewardType)
    {
        Ui.OpenQuestRewardPopup("");
        int index = Own.MainQuest.MainQuestRewardList.Where(reward => reward.IsFor(Own)).ToList().FindIndex(reward => reward.ItemType == rewardType);
        Press($"{Reward}/ImageQuestReward/ImageItemList/List/QuestItem{index}");
    }

    [Fact]
    public void The_gear_that_a_quest_gives_is_the_one_that_it_has_shown()
    {
        using var game = At(FirstQuestWith(PDMainQuestReward.kType_Gear), isMet: true);
        int gearId = Own.MainQuest.MainQuestRewardList.Find(reward => reward.ItemType == PDMainQuestReward.kType_Gear && reward.IsFor(Own)).GearId;
        var before = Own.InventoryList.ToArray();
        LookAt(PDMainQuestReward.kType_Gear);
        string power = TextOf($"{Info}/EquipmentInfo/ImageEquipmentInfo/Item/TextBattlePower/Text");
        Press($"{Info}/EquipmentInfo/ImageEquipmentInfo/ButtonClose");
        Assert.Equal((false, true), (IsShown(Info), IsShown(Reward)));

        game.HandIn();
        var given = Own.InventoryList.Except(before).Select(slot => slot.SlotItem).OfType<HeroGear>().First(gear => gear.GearId == gearId);
        Assert.Equal($"{given.BattlePoint:#,##0}", power);
    }

    [Fact]
    public void A_shown_gear_drops_fractions_and_knows_the_fifth_blessing_as_critical()
    {
        using var game = At(1);
        var instance = new GearInstance(1, 3, true, 0, 0, 0, 2);
        instance.GearInstanceAttrList.AddRange([new(2, AttributeId.Dodge, -2.9f), new(1, AttributeId.PhysicalOffense, 20), new(3, 5, 4)]);
        var gear = new HeroGear(Sword, instance);
        Assert.Equal((-2, 4), (gear.OptDodge, gear.BlessCritical));

        Ui.OpenQuestEqmtInfoPopup(Sword, 1, instance, new(1, 1));
        const string Basic = $"{Info}/EquipmentInfo/ImageEquipmentInfo/TextOption";
        const string More = $"{Info}/EquipmentInfo/ImageEquipmentOptions/Scroll View/Viewport/Content";
        Assert.Equal((false, "+20"), (IsShown($"{Basic}/TextOpt1"), TextOf($"{Basic}/TextOpt2/Text")));
        Assert.Equal(Say("A03_TXT_210", "FFFFFF", 3), TextOf($"{More}/TextOptionRare/TextOpt12/Text"));
        Assert.Contains(Config.GetAttrName(AttributeId.Critical), TextOf($"{More}/TextOptionBless/TextOpt13"));
        Assert.Equal((true, true, false),
            (IsShown($"{More}/TextOptionBless"), IsShown($"{More}/TextOptionPiercing/TextP1"), IsShown($"{More}/TextOptionPiercing/TextP2")));
        Assert.False(IsShown($"{Info}/EquipmentInfo/PopupPetInfo"));
    }

    [Fact]
    public void A_pet_s_battle_power_counts_what_was_rolled_for_it()
    {
        using var game = At(FirstQuestWith(PDMainQuestReward.kType_Pet), isMet: true);
        LookAt(PDMainQuestReward.kType_Pet);
        Assert.True(IsShown($"{Info}/EquipmentInfo/PopupPetInfo/AdditionalOption/Scroll View/Viewport/Content/OptionSection/TextOption0"));

        var row = new PetLevel(new WPDPetLevel { maxHp = 1000, moveSpeed = 50 });
        int Worth(int attrId, float value) => (int)(value * Config.GetAttrWeightingFactor(attrId));
        Assert.Equal(
            Worth(AttributeId.MaxHp, 1500) + Worth(AttributeId.DamageReflex, 30),
            PopupQuestEqmtControl.GetPetBattlePoint(row, [new(1, AttributeId.HpAmp, 0.5f), new(1, AttributeId.DamageReflex, 30)]));
    }
}

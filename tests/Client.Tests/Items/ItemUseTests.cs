using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>Items are used from the card that offers them, and from the bag.</summary>
public sealed class ItemUseTests : IDisposable
{
    const int ElixirOfLearning = 16005, MarbleOfStrength = 18001, GearTicket = 42001, PatternScroll = 45001, CollectionTicket = 71001;

    readonly PlayedGame game = StoryGame.At(1, prepare: (_, hero) => hero.Self.level = 30);
    readonly List<string> told = [];

    public ItemUseTests() => game.App.Logged += (_, line) => told.Add(line);

    public void Dispose() => game.Dispose();

    /// <summary>Items come into the bag, on both sides.</summary>
    InventorySlot Receive(int itemId, int count)
    {
        var bag = new Bag(game.Saved);
        bag.Put(itemId, count);
        Requests.UpdateInventorySlots(bag.Changes, [], offersItems: true);
        return Own.InventoryList.Find(slot => slot.SlotItemId == itemId);
    }

    /// <returns>how many are left, of which both sides are sure.</returns>
    int Left(int itemId)
    {
        game.Settle();
        Assert.Equal(new Bag(game.Saved).CountOf(itemId), Own.GetItemCount(itemId));
        return Own.GetItemCount(itemId);
    }

    /// <inheritdoc cref="Left"/>
    int Use(InventorySlot slot, int count = 1)
    {
        Ui.ItemHandling.OnUseHeroItem(slot.SlotNo, count, slot.IsExtraSlot);
        return Left(slot.SlotItemId);
    }

    // --- From the card ---

    [Fact]
    public void A_gold_bar_says_on_a_line_of_its_own_how_many_may_be_used_a_day() =>
        Assert.EndsWith("\n" + Say("ITEM_DESC_0000", 10), Config.ItemList.Find(Items.GoldBar).Description);

    [Fact]
    public void Everything_that_the_card_offers_is_used_by_its_button()
    {
        game.Saved.Guild = new(Guid.Empty, "Ember Company");
        Own.Guild = new($"{Guid.Empty}");
        var offered = Config.ItemList.Where(item => OfferCards.IsItemUsePopup(item.ItemType)).DistinctBy(item => item.ItemType).ToList();
        Assert.Equal(12, offered.Count);
        foreach (var item in offered)
        {
            Receive(item.ItemId, 3);
            Ui.OfferCards.OpenMarblePopup();
            Ui.Need<Button>("Canvas2/PanelGame/ImageMarble/Button").Press();
            Assert.Equal((item.Name, item.ItemType == ItemKind.Elixir ? 2 : 0), (item.Name, Left(item.ItemId)));
        }
        Assert.Equal((true, 150), (Own.ElixirList[0].IsLive, Own.Guild.GuildPoint));
        game.Seconds(5);
        Assert.Contains($"{Own.BattlePower}", TextOf("PanelCharacterInfo/TextBattlePower").Replace(",", ""));
    }

    [Fact]
    public void A_card_does_not_use_what_has_taken_the_place_of_its_item()
    {
        var pocket = Receive(Items.GoldPocket, 1);
        Ui.OfferCards.OpenMarblePopup();
        Use(pocket);
        Assert.Equal(pocket.SlotNo, Receive(Items.GoldBar, 2).SlotNo);
        Ui.Need<Button>("Canvas2/PanelGame/ImageMarble/Button").Press();
        Assert.Equal(2, Left(Items.GoldBar));
    }

    [Fact]
    public void A_card_waits_until_a_film_is_over()
    {
        Receive(Items.GoldPocket, 1);
        Ui.SwitchUICamera1(false);
        Ui.OfferCards.OpenMarblePopup();
        game.Seconds(8);
        Assert.False(IsShown("PanelGame/ImageMarble"));
        Ui.SwitchUICamera1(true);
        game.Frame(2);
        Assert.True(IsShown("PanelGame/ImageMarble"));
    }

    // --- From the bag ---

    [Fact]
    public void Only_so_many_are_used_as_the_day_and_the_tradition_allow()
    {
        var bars = Receive(Items.GoldBar, 15);
        Assert.Equal([15, 8, 5, 5], [Use(bars, 16), Use(bars, 7), Use(bars, 8), Use(bars)]);
        game.UntilToast("A02_TXT_081");

        Own.Strength = game.Saved.Self.strength = Config.TraditionList.Find(0).MarbleStatLimit - 5;
        var marbles = Receive(MarbleOfStrength, 5);
        Assert.Equal([3, 3], [Use(marbles, 5), Use(marbles)]);
        game.UntilToast("A02_TXT_082");
    }

    [Fact]
    public void The_realm_alone_decides_whether_a_potion_would_do_nothing()
    {
        foreach (int potion in (int[])[29001, 53001, 35001]) // flight, small, atonement
        {
            Assert.Equal((potion, 5), (potion, Use(Receive(potion, 5))));
            (game.Saved.Self.fp, game.Saved.Self.pkPoint) = (0, 60);
            Assert.Equal((potion, 3), (potion, Use(SlotOf(potion), 2)));
            (game.Saved.Self.fp, game.Saved.Self.pkPoint) = (Own.MaxFp, 0);
        }
        game.AssertChatHas("You have no need of that now.");
    }

    /// <summary>The first rises by some levels, and the second has reached the last.</summary>
    [Theory, InlineData(10), InlineData(100)]
    public void An_experience_ticket_tells_all_that_it_has_brought(int level)
    {
        game.Change(hero =>
        {
            hero.Self.level = level;
            hero.Self.exp = game.Realm.Data.LevelOf(hero.Self).requiredLevelUpExp - 1;
        });
        var ticket = Receive(Items.ExpTicket, 2);
        Use(ticket, 2);
        Assert.Contains(told, line => line.Contains(Say("A02_TXT_074", 2 * Config.ItemList.Find(Items.ExpTicket).Value1)));
        if (!Own.LearnsAhead) return;
        while (game.Saved.Of<LearnedAhead>().Exp == 0) Use(Receive(Items.ExpTicket, 99), 99);
        Use(Receive(Items.ExpTicket, 1));
        game.UntilToast("A02_TXT_901");
        Config.Dic["A02_TXT_901"] = "";
        Use(Receive(Items.ExpTicket, 1));
        game.UntilToast("A02_TXT_074", 0);
    }

    [Fact]
    public void New_potions_are_at_hand_for_emergencies_at_once_and_a_new_level_brings_better_ones()
    {
        game.Change(hero => hero.Bag.Clear());
        Assert.Equal(0, Own.AutomaticHpPotionId);
        Receive(Items.SmallPotion, 5);
        Receive(Items.LargePotion, 3);
        game.Seconds(1);
        Assert.Equal((Items.SmallPotion, "5"), (Own.AutomaticHpPotionId, TextOf("PanelMenuRight/ToggleAutoPotion/TextCount")));
        game.Saved.Self.level = 99;
        game.Seconds(1);
        Assert.Equal((Items.LargePotion, "3"), (Own.AutomaticHpPotionId, TextOf("PanelMenuRight/ToggleAutoPotion/TextCount")));
    }

    [Fact]
    public void A_hero_drinks_no_potion_that_is_above_his_level()
    {
        Receive(Items.SmallPotion + 4, 1);
        int small = Own.GetItemCount(Items.SmallPotion);
        game.Saved.Self.hp = 1;
        HpPotions.OnHurt(game.Realm, game.Saved.Player);
        Assert.Equal((1, small - 1), (Left(Items.SmallPotion + 4), Left(Items.SmallPotion)));
        game.Saved.Self.hp = 1;
        Requests.SendUseHPPotion(SlotOf(Items.SmallPotion + 4).SlotNo, false);
        Assert.Equal(1, Left(Items.SmallPotion + 4));
    }

    [Theory]
    [InlineData(ElixirOfLearning, "A02_TXT_185")]
    [InlineData(PatternScroll, "A03_TXT_402")]
    public void More_of_the_same_is_used_at_once_and_another_kind_only_after_a_question(int itemId, string question)
    {
        var (same, other) = (Receive(itemId, 2), Receive(itemId + 1, 1));
        Assert.Equal([1, 0, 1], [Use(same), Use(same), Use(other)]);
        Assert.Equal(Say(question), game.Started.Question);
        game.Started.Press(2);
        Assert.Equal(1, Use(other));
        game.Started.Press(1);
        Assert.Equal(0, Left(itemId + 1));
    }

    [Fact]
    public void A_second_scroll_of_a_pattern_adds_its_time()
    {
        double TimeLeft() => Own.PatternEndTime - Clock.RealNow;
        var scrolls = Receive(PatternScroll, 2);
        Use(scrolls);
        double once = TimeLeft();
        Use(scrolls);
        Assert.Equal(2 * once, TimeLeft(), tolerance: 2);
        game.Restart();
        Assert.Equal(2 * once, TimeLeft(), tolerance: 60);
    }

    [Fact]
    public void An_elixir_of_learning_raises_what_a_monster_teaches()
    {
        Use(Receive(ElixirOfLearning, 1));
        var hero = game.Realm.World.Find(game.Saved.Id);
        var prey = game.Realm.World.Continents[1].Creatures.First();
        long before = game.Saved.Self.exp;
        while (prey.IsAlive) game.Realm.World.Combat.Strike(hero, prey, new(1_000));
        Assert.Equal(Monsters.Worth(prey.Record.level) * 3 / 2, game.Saved.Self.exp - before);
    }

    [Fact]
    public void Tickets_are_kept_where_they_would_be_wasted()
    {
        var costume = Receive(Items.CostumeTicket + 1, 2);
        Assert.Equal([1, 1], [Use(costume), Use(costume)]);
        game.UntilToast("A03_TXT_405");

        Own.CostumeCollectionActivated = true;
        Assert.Equal(1, Use(Receive(CollectionTicket, 1)));
        game.Started.Press(1);
        Assert.Equal(0, Left(CollectionTicket));

        // In a full bag only the last ticket makes room for its gear.
        var gear = Receive(GearTicket, 2);
        Own.InventorySlotCount -= Own.UseableInventorySlotCount;
        Assert.Equal(2, Use(gear));
        game.UntilToast("A03_TXT_390");
        gear.Count = 1;
        Assert.Equal(1, Use(gear));
        Assert.Contains(Own.InventoryList, slot => slot.SlotItem is HeroGear);
    }

    [Fact]
    public void Tokens_raise_the_vip_level()
    {
        Assert.Equal(0, Use(Receive(Items.VipToken, 9), 9));
        Assert.Contains(Say("A20_TXT_109", 90), told);
        Assert.Equal((90, "2"), (Own.VIPPoint, TextOf("PanelCharacterInfo/TextVIP")));
    }

    // --- With a text ---

    static void Answer(string dialog, string text)
    {
        TypeInto($"{dialog}/PopupBackground/ImageBg/ImageInput", text);
        Press($"{dialog}/PopupBackground/Buttons/Button0");
    }

    [Fact]
    public void A_new_name_is_checked_on_both_sides_and_leads_to_the_sign_in()
    {
        const string dialog = "PanelChangeHeroName";
        Use(Receive(Items.NameTicket, 1));
        Answer(dialog, "Two words");
        game.UntilToast("A01_TXT_071");
        Answer(dialog, "Mirabel");
        game.UntilToast("A01_TXT_032");
        Answer(dialog, "Rosalind");
        game.Until(() => game.Started.Question == Say("A03_TXT_442"));
        Assert.Equal(("Rosalind", 0), (game.Saved.Self.name, new Bag(game.Saved).CountOf(Items.NameTicket)));
        game.Started.Press();
        game.Until(() => game.App.Scenes.Active.Name == "Intro");
    }

    [Fact]
    public void A_coupon_needs_its_code()
    {
        const string dialog = "PanelCoupon";
        Ui.OpenCouponPopup();
        Answer(dialog, "  ");
        game.UntilToast("A33_TXT_004");
        Answer(dialog, "SPRING");
        Assert.False(IsShown(dialog));
        game.UntilToast("A20_TXT_063");
    }
}

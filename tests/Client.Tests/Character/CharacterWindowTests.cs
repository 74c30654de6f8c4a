using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class CharacterWindowTests
{
    const string Window = "PanelPopupCharacter/PopupBackground/", Pages = "PanelPopupCharacterPopup/";

    static PlayedGame Open(int tab, Action<Realm, Hero> prepare = null)
    {
        var game = Veteran(prepare);
        Ui.OpenCharacterPopup(tab);
        game.Frame(8);
        return game;
    }

    static string Do(PlayedGame game, params string[] buttons)
    {
        string toast = game.Ask([.. buttons.Select(button => (Action)(() => Press(Window + button)))]);
        game.AssertEquallyStrong();
        return toast;
    }

    static void Turn(string toggle, bool isOn = true) => Switch(Window + toggle, isOn);

    static string CellOf(InventorySlot slot) => $"Display1/ImageInventory/View/List/Grid{(slot.IsExtraSlot ? 5 : slot.SlotNo / 20)}/InvenItem{slot.SlotNo:000}";

    static Hero EmptyBag(Hero hero)
    {
        hero.Bag.Clear();
        hero.Gears.RemoveAll(gear => gear.equippedGearSlotId == 0);
        return hero;
    }

    static void GiveGear(Realm realm, Hero hero, int count, int grade, int type = GearKind.Necklace)
    {
        for (int i = 0; i < count; i++) new Bag(hero).Put(NewGear.Make(realm.Data, Gears.Id(type, 1, 1), grade, new Random(i)));
    }

    // --- The frame ---

    [Fact]
    public void The_world_is_hidden_behind_the_window_and_returns_whatever_was_opened_over_it()
    {
        using var game = Veteran();
        int layers = Camera.Main.Layers;
        Ui.OpenCharacterPopup(3);
        Ui.OpenCharacterPopup(0);
        Assert.Equal((0, 103, true, null), (Camera.Main.Layers, Ui.PopupCode, IsShown(Window + "Display3"), Hud(Window + "Display0")));

        game.Ask(() => Ui.ItemHandling.OnUseHeroItem(SlotOf(Items.LargePotion).SlotNo, 1, false));
        Ui.ToggleMainCameraTemp(isVisible: false);
        Press(Window + "ButtonClose");
        Assert.Equal((layers, 0), (Camera.Main.Layers, Ui.PopupCode));
    }

    [Fact]
    public void A_new_hero_has_neither_flight_nor_stars()
    {
        using var game = new PlayedGame();
        Ui.OpenCharacterPopup(2);
        Assert.Equal([4, 7], Enumerable.Range(4, 4).Where(tab => IsShown($"{Window}Toggles/Toggle{tab}")));
        Assert.False(IsUsable(Window + "Display2/ImageBackground/ImageCostumeEnchant/ButtonEnchant"));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Whoever_may_not_enchant_yet_keeps_the_card_of_his_gear_before_him()
    {
        const string card = $"{Pages}EquipmentInfo";
        using var game = new PlayedGame();
        Ui.OpenCharacterPopup(PopupCharacterControl.InventoryTab);
        Ui.CharacterPopup.Pages.OpenEquippedHeroGearInfo(Own.EquippedHeroGearList[0]);
        Assert.Equal(Say("A03_TXT_280"), game.Ask(() => Press($"{card}/ImageEquipmentInfo/Buttons/ButtonEnch")));
        Assert.True(IsShown(card));
        Assert.True(Hud("Toast Panel").SiblingIndex > Hud(Pages[..^1]).SiblingIndex, "the card covers what he is told");
    }

    // --- Stats, skills, traditions, stars ---

    [Fact]
    public void Points_are_placed_within_what_is_left_and_count_when_they_are_confirmed()
    {
        const string points = "Display0/DisplayStat/";
        using var game = Open(0, (_, hero) => hero.Self.statPoint = 5);
        Turn("Display0/Toggles/Toggle1");
        game.Ask(() => Turn(points + "ImageBackground/ImageRemainStat/Toggle", false));
        StepperControl Stepper(string row) => Hud($"{Window}{points}ImageBackground/{row}/Stepper").Get<StepperControl>();
        var (agility, stamina) = (Own.StatAgility, Own.StatStamina);

        Stepper("ImageAgility").OnAddValue();
        Stepper("ImageStemina").SetValue.Raise("ImageStemina", 999);
        Stepper("ImageStrength").OnAddValue();
        Assert.Equal((4, 0, false), (Stepper("ImageStemina").Value, Stepper("ImageStrength").Value, IsShown(Window + points + "ButtonInitStat")));
        Own.StatPoint = game.Saved.Self.statPoint = 8; // a new level has come meanwhile
        game.Frame(2);
        Assert.Equal(("3", 4), (TextOf($"{Window}{points}ImageBackground/ImageRemainStat/TextStat"), Stepper("ImageStemina").Value));
        Own.StatPoint = game.Saved.Self.statPoint = 5;
        Do(game, points + "ButtonConfirm");
        Assert.Equal((agility + 1, stamina + 4, 0, false), (Own.StatAgility, Own.StatStamina, Own.StatPoint, game.Saved.Self.statAutoDistribution));
        Assert.Equal(Say("A03_TXT_358"), Do(game, points + "ButtonRcmdStat"));
    }

    [Fact]
    public void A_skill_costs_money_until_it_is_mastered_and_stops_at_the_traditions_cap()
    {
        const string raise = "Display3/ButtonSkillLevelUp";
        using var game = Open(3, (_, hero) => Skills.AtLevel(hero.Skills[1], 8).skillDegree = hero.Skills[1].requiredSkillDegree);
        var (skill, powder) = (Own.AccountHeroSkillList[1], Own.MagicPowder);
        Do(game, "Display3/ImageCenterBackground/ScrollView/Viewport/Content/ToggleSkillItem1", raise);
        Assert.Equal((9, powder), (skill.Level, Own.MagicPowder));
        Do(game, raise);
        Assert.Equal((10, powder - 5 * 9 * 9), (skill.Level, Own.MagicPowder));
        Assert.Equal(Say("A03_TXT_234"), Do(game, raise));
    }

    [Theory, InlineData(3), InlineData(0)]
    public void The_last_level_of_a_skill_tells_its_gain_like_any_other_on_whatever_page(int page)
    {
        using var game = Open(3, (_, hero) => (hero.Self.tradition, Skills.AtLevel(hero.Skills[0], Skills.MaxLevel - 1).skillDegree) = (4, 0));
        string told = null;
        Hud("Toast Panel").Get<ToastControl>().Dispatched += (text, type) => told = type == ToastType.Skill ? text : told;
        game.Ask(() =>
        {
            Press(Window + "Display3/ButtonSkillLevelUp");
            Ui.CharacterPopup.SelectLeftMenu(page);
        });
        Assert.Equal("Cleave: damage +7.2%", told);
        Ui.CharacterPopup.SelectLeftMenu(3);
        Assert.False(IsUsable(Window + "Display3/ButtonSkillLevelUp"));
    }

    [Fact]
    public void A_tradition_costs_what_its_page_says_and_the_next_one_has_to_wait()
    {
        using var game = Open(4);
        long left = Own.TotalGold - Hud(Window + "Display4/ImageCondition/TextReqRes/ImageGold").Get<PriceTag>().Cost.Amount;
        Do(game, "Display4/ButtonTradition");
        Assert.Equal((101, left, true), (Own.TotalLevel, Own.TotalGold, IsShown(Pages + "ImageResult")));
        Assert.Equal(Say("A03_TXT_233"), Do(game, "Display4/ButtonTradition"));
    }

    [Fact]
    public void A_full_cycle_of_stars_opens_the_next_step_for_bound_diamonds()
    {
        const string one = "Display6/ImageCenterBackground/Constel/", second = one + "Steps/Step1";
        using var game = Open(6);
        Do(game, "Display6/ImageCenterBackground/ImageMain/Constels/ButtonConstel02", second);
        Assert.False(ModalPanel.Instance().IsOpen);
        while (Config.ConstellationList.Find(2).GetConstellationStep(1).MaxEntryId < 12) Do(game, one + "ImageCnd/Button");

        var (dia, ownDia) = (Own.Dia, Own.OwnDia);
        game.Ask(() => Press(Window + second), SayYes);
        Assert.Equal((dia, ownDia - 200, "Step 2"), (Own.Dia, Own.OwnDia, TextOf(Window + one + "ImageConstel/Text Lvl")));
        Assert.Equal("Lv. 27", TextOf(Window + one + "ImageCnd/Terms/TextAttr0/Text"));
    }

    [Fact]
    public void Every_constellation_of_the_game_data_can_be_reached()
    {
        const string page = "Display6/ImageCenterBackground/", one = page + "Constel/", all = page + "ImageMain/Constels/ButtonConstel";
        using var game = Open(6);
        var ninth = new Constellation(new() { constellationId = 9, nameKey = Config.ConstellationList[0].NameKey });
        ninth.ConstellationStepList.AddRange(Config.ConstellationList[0].ConstellationStepList);
        Config.ConstellationList.Add(ninth);
        Do(game, all + "01", one + "ButtonBack", all + "09");
        Assert.Equal((ninth.Name, true), (TextOf(Window + one + "ImageConstel/TextNm"), IsShown(Window + one + "Chart/Constel/Star11")));
    }

    [Fact]
    public void A_star_that_takes_tradeable_gold_is_asked_about_only_when_there_is_essence_for_it()
    {
        const string light = "Display6/ImageCenterBackground/Constel/ImageCnd/Button";
        using var game = Open(6, (_, hero) => hero.Self.ownGold = 0);
        Do(game, "Display6/ImageCenterBackground/ImageMain/Constels/ButtonConstel02");
        long gold = Own.Gold;
        game.Ask(() => Press(Window + light), SayYes);
        Assert.True(Own.Gold < gold);

        Own.StarEssense = 0;
        Press(Window + light);
        Assert.Equal((false, true), (ModalPanel.Instance().IsOpen, IsShown("PanelPopupGetWay")));
    }

    [Fact]
    public void A_resource_shows_its_amount_and_leads_to_where_it_is_spent()
    {
        const string essence = "Display7/ImageBackground/Content/ResourceItem7/";
        using var game = Open(7);
        Assert.Equal("50,000", TextOf(Window + essence + "ImageItemBg/Text"));
        Do(game, essence + "Button");
        Assert.Equal((106, true, 0), (Ui.PopupCode, IsShown(Window + "Display6"), Camera.Main.Layers));
    }

    // --- The bag ---

    [Fact]
    public void Gear_goes_on_and_off_by_its_card()
    {
        const string necklace = "Display1/ImageCenterBackground/Inventory/Equipments/Eqmt01/InvenItem";
        using var game = Open(1, (realm, hero) => GiveGear(realm, EmptyBag(hero), 1, grade: 3));
        void PressOnCard(string name) => game.Ask(Hud(Pages[..^1]).GetInChildren<Button>().Single(button => button.Name == name).Press);
        Do(game, CellOf(Own.InventoryList.Find(slot => slot.SlotItem is HeroGear)));
        PressOnCard("ButtonWear");
        Assert.Equal(Say("A03_TXT_030", Own.BattlePower), TextOf(Window + "Display1/ImageCenterBackground/Inventory/ImageBattlePoint/Text"));
        Do(game, necklace);
        PressOnCard("ButtonOff");
        Assert.Equal((false, false), (IsShown(Window + necklace), IsShown(Pages[..^1])));
    }

    [Fact]
    public void A_gear_card_leads_to_the_refinery_with_its_gear_chosen()
    {
        using var game = Open(1, (realm, hero) => GiveGear(realm, EmptyBag(hero), 1, grade: 3));
        var slot = Own.InventoryList.Find(slot => slot.SlotItem is HeroGear);
        Do(game, CellOf(slot));
        Hud(Pages[..^1]).GetInChildren<Button>().Single(button => button.Name == "ButtonEnch").Press();
        game.Frame(8);
        Assert.Equal((1911, slot.SlotItem, true), (Ui.PopupCode, Forge.Chosen, Ui.CharacterPopup == null));
    }

    [Fact]
    public void Plain_gear_that_is_better_than_the_worn_is_taken_apart_only_after_a_question()
    {
        using var game = Open(1, (realm, hero) =>
        {
            GiveGear(realm, EmptyBag(hero), 1, grade: 1, GearKind.Helmet);
            hero.Gears[^1].physicalOffense += 5_000;
        });
        Do(game, "Display1/Inventory/ButtonDisassemble", "Display1/ImageCenterBackground/Disassemble/ButtonDisassemble");
        Assert.Equal((true, true), (IsShown(Pages + "ImageDisassembleConfirm"), Own.InventoryList.Exists(slot => slot.SlotItem is HeroGear)));
    }

    [Fact]
    public void At_most_twenty_pieces_are_taken_apart_and_precious_ones_only_after_a_question()
    {
        const string picks = "Display1/ImageCenterBackground/Disassemble/";
        using var game = Open(1, (realm, hero) =>
        {
            GiveGear(realm, EmptyBag(hero), 23, grade: 1, GearKind.Helmet);
            GiveGear(realm, hero, 2, grade: 4);
        });
        int Pieces() => Own.InventoryList.Count(slot => slot.SlotItem is HeroGear);
        var unique = Own.InventoryList.Find(slot => slot.SlotItem is HeroGear { Grade: 4 });
        Do(game, "Display1/Inventory/ButtonDisassemble", CellOf(unique), picks + "ButtonDisassemble");
        Assert.Equal((5, false), (Pieces(), IsShown(Window + picks[..^1])));

        Press(Pages + "ImageDisassembleAcqList/ButtonConfirm");
        Do(game, "Display1/Inventory/ButtonDisassemble", CellOf(unique), picks + "Grid/InvenItem0");
        Ui.CharacterPopup.Object.GetInChildren<InventoryPage>().Single().Object.Send("OnClickRemoveDisassembleGear"); // the same place again
        Do(game, picks + "ButtonDisassemble");
        Assert.Equal(5, Pieces());
        game.Ask(() => Press(Pages + "ImageDisassembleConfirm/ImageBg/ButtonConfirm"));
        Assert.Equal(3, Pieces());
    }

    [Fact]
    public void A_tap_takes_things_out_of_a_bag_whose_rental_has_ended()
    {
        using var game = Open(1, (_, hero) => EmptyBag(hero).Bag.Add(new()
        {
            isExtraSlot = true, inventoryItemType = PDInventorySlot.kInventoryItemType_Item, cm_itemId = Items.Moonstone, cm_count = 7,
        }));
        Do(game, CellOf(SlotOf(Items.Moonstone)));
        Assert.Equal((false, 7), (SlotOf(Items.Moonstone).IsExtraSlot, Own.GetItemCount(Items.Moonstone)));
    }

    // --- Costumes ---

    [Fact]
    public void A_costume_is_worn_enchanted_hidden_and_dismantled_and_others_see_it()
    {
        const string page = "Display2/ImageBackground/", rows = page + "ImageCostumeList/Scroll View/Viewport/Content/ToggleCostume";
        using var game = Open(2);
        using var other = game.Join("Bruno");
        game.TakeTurn();
        string RowOf(int costumeId) => rows + Own.HeroCostumeList.FindIndex(costume => costume.CostumeId == costumeId);
        Do(game, RowOf(2001) + "/Button");
        Do(game, page + "ImageCostumeEnchant/ButtonEnchant");
        Assert.Equal(Say("A37_TXT_026"), Do(game, page + "ImageCostumeEnchant/ButtonDisassemble"));
        game.Ask(() => Turn(page + "CheckBox", false));
        game.Ask(() => Press(Window + RowOf(1001)), () => Press(Window + page + "ImageCostumeEnchant/ButtonDisassemble"), SayYes);

        other.TakeTurn();
        other.Frame(3);
        Assert.Equal((2001, false), (PlayedGame.Scene.FindHeroData(game.Saved.Id).CostumeId, PlayedGame.Scene.FindHeroData(game.Saved.Id).CostumeVisible));
        game.Reenter();
        Assert.Equal([(2001, 1), (3001, 0)], Own.HeroCostumeList.Select(costume => (costume.CostumeId, costume.Level)).Order());
        Assert.Equal(300 - 3 + 7 - 2, Own.GetItemCount(Items.CostumeThread));
    }

    [Fact]
    public void Costume_replies_work_on_their_own_requests_and_a_collection_counts_once_it_is_applied()
    {
        using var game = Veteran((_, hero) =>
        {
            hero.Of<Wardrobe>().CollectionId = 1;
            foreach (int itemId in new[] { Items.CostumeSeal, Items.CostumeShuffle, Items.CostumeTicket + 1 }) new Bag(hero).Put(itemId, 5);
        });
        game.Ask(() => Requests.SendCostumeEquip(1001), () => Requests.SendCostumeEnchant(2001), () => Requests.SendCostumeDisassemble(3001),
            () => Requests.SendCostumeTicketDisassemble(SlotOf(Items.CostumeTicket + 1).SlotNo, 2, false), Requests.SendCostumeCollectionApply);
        Assert.Equal([(1001, 0), (2001, 1)], Own.HeroCostumeList.Select(costume => (costume.CostumeId, costume.Level)).Order());
        Assert.Equal((1001, true, 300 - 3 + 5 + 10), (Own.CostumeId, Own.CostumeCollectionActivated, Own.GetItemCount(Items.CostumeThread)));
        game.AssertEquallyStrong();

        Ui.SendCostumeCollectionShuffle();
        Assert.Equal(Say("A41_TXT_022"), game.Started.Question);
        game.Ask(SayYes);
        game.Restart();
        Assert.Equal((true, false), (Own.CostumeCollectionId is 2 or 3, Own.CostumeCollectionActivated));
        game.AssertEquallyStrong();
    }

    [Fact]
    public void A_double_click_buys_one_costume_ticket()
    {
        using var game = Veteran();
        int dia = Own.Dia;
        Ui.OpenCollectionPopup(2);
        game.Frame(3);
        var button = Hud("PanelPopupCollection").GetInChildren<SpecialOfferPage>().Single().Object.GetInChildren<Button>().First(one => one.Name == "Button");
        game.Ask(() => game.Tap(button.Object), () => game.Tap(button.Object));
        Assert.Equal(dia - Config.CostumeProductList[0].UnOwnDiaPrice, Own.Dia);
    }

    // --- The mount ---

    [Fact]
    public void Automatic_enchanting_ends_at_level_ten_and_automatic_evolving_at_the_next_tier()
    {
        using var game = Open(5, (_, hero) => (hero.MountTier, hero.Of<Stable>().Level) = (1, 9));
        foreach (var (tier, level) in new[] { (1, 10), (2, 1) })
        {
            Press(Window + "Display5/ImageEnchant/ButtonAutoEnchant");
            SayYes();
            game.Seconds(8);
            Assert.Equal((tier, level, 0, 0), (Own.MountTierId, Own.MountLevel, Own.MountLevelExp, Own.MountTierExp));
            Assert.True(IsUsable(Window + "Display5/ImageEnchant/ButtonEnchant"));
        }
        game.Restart();
        Assert.Equal((2, 1), (Own.MountTierId, Own.MountLevel));
        game.AssertEquallyStrong();
    }

    [Fact]
    public void Without_material_the_automatic_enchanting_ends_and_the_ways_to_more_are_shown()
    {
        using var game = Open(5, (_, hero) => new Bag(hero).Take(Items.ShiningCrystal, 498));
        Press(Window + "Display5/ImageEnchant/ButtonAutoEnchant");
        SayYes();
        game.Seconds(3);
        Assert.Equal((2, true), (game.Sent.Count(name => name == ClientCommandName.kCommand_EnchantMount), IsShown("PanelPopupGetWay")));
        Assert.Equal(Say("A03_BTN_094"), TextOf(Window + "Display5/ImageEnchant/ButtonAutoEnchant/Text"));
    }

    [Fact]
    public void A_breath_grows_by_itself_to_its_tiers_end_and_a_locked_one_is_not_chosen()
    {
        const string panel = "Display5/BackgroundReinforcementBreath/", buttons = panel + "BackgroundMaterial/PanelMaterial/";
        using var game = Open(5, (_, hero) => hero.MountTier = 2);
        Assert.Equal(Say("A30_TXT_012"), Do(game, "Display5/ImageCenterBackground/ButtonBlessingOfTheWind"));
        Assert.Equal(Say("A30_TXT_012"),
            Do(game, "Display5/ImageCenterBackground/ButtonReinforcementBreath", panel + "BackgroundList/List/Viewport/Content/ToggleBreath4"));
        Press(Window + buttons + "ButtonAutoReinforce");
        SayYes();
        game.Seconds(8);
        var breath = Config.MountBreathList.Find(1);
        Assert.Equal((1, 5), (breath.CurrentTier, breath.CurrentLevel));
        Do(game, buttons + "ButtonReinforce");

        Do(game, panel + "BackgroundList/ButtonBack", "Display5/ImageCenterBackground/ButtonSpellOfTheWitch",
            "Display5/BackgroundFlightAssist/BackgroundMaterial/ButtonReinforcement");
        Assert.Equal("10% filled", TextOf(Window + "Display5/BackgroundFlightAssist/BackgroundReinforcementRate/TextReinforcementRate"));
        game.Restart();
        Assert.Equal((2, 1), (Config.MountBreathList.Find(1).CurrentTier, Config.MountAdditionalEnchantList.Find(1).CurrentEntry));
        game.AssertEquallyStrong();
    }

    [Theory]
    [InlineData(TutorialType.VehicleEnchant, ClientCommandName.kCommand_EnchantMount)]
    [InlineData(TutorialType.Constellation, ClientCommandName.kCommand_AcquireConstellation)]
    public void The_tutorials_of_the_window_run_to_their_end(TutorialType type, ClientCommandName asked)
    {
        using var game = Veteran((_, hero) => hero.MountTier = 1);
        game.Change(hero => hero.Of<StoryProgress>().QuestId = TutorialControl.QuestOf(type).Value);
        Ui.OpenQuestTutorial();
        for (int step = 0; step < 4 && Ui.TutorialPopup != null; step++)
        {
            game.Seconds(0.5f);
            if (Ui.TutorialPopup != null) Ui.TutorialPopup.Object.GetInChildren<Button>().Single(button => button.Name.StartsWith("Button")).Press();
        }
        game.Seconds(0.5f);
        Assert.Equal((true, true, 1), (Ui.TutorialPopup == null, Ui.CharacterPopup == null, game.Sent.Count(name => name == asked)));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_tutorial_enchants_the_emblem_on_its_page_which_stays_open()
    {
        const string enchant = $"{Pages}EquipmentInfo/ImageEquipmentInfo/Buttons/ButtonEnch";
        PDAccountHeroGearEx emblem = null;
        using var game = Open(0, (realm, hero) =>
        {
            emblem = NewGear.Make(realm.Data, Gears.Id(GearKind.Emblem, 0, 1), grade: 1, new(1));
            emblem.equippedGearSlotId = 12;
            hero.Gears.Add(emblem);
        });
        game.Realm.Data.Tables.gearEnchantRecipes[0].successRate = 10_000;
        var window = Ui.CharacterPopup;
        window.TutorialInstantiatePopCharcPopupCtrl(true);
        game.Ask(() => Press(enchant));
        Assert.Equal((1, true), (emblem.enchantLevel, IsShown(enchant)));

        window.Pages.OpenEquippedHeroGearInfo(Own.EquippedHeroGearList.Find(worn => worn.SlotId == 12));
        Assert.False(IsShown(enchant));
    }
}

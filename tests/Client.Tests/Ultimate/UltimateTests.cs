using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.Forge;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>The ultimate refinery by its buttons, with an advanced hero whose gear and stock are all bound.</summary>
public sealed class UltimateTests : IDisposable
{
    const string Window = "PanelPopupUltimateRefinery", Alert = $"{Window}/PopupAlert/PopupBackground", Resource = "ImageMidBg/Resource";
    const string Protect = $"{Resource}/SlotComposeProtectionItem/Toggle", PayGold = $"{Resource}/Bottom/ImageBotLeftBg", Ways = "PanelPopupGetWay";
    const int Berserker = 12, LifeGem = Items.UltimateGem + 1, LifePiece = Items.UltimateGemPiece + 1;

    readonly Forge forge = new((realm, hero, ids) =>
    {
        hero.Self.heroId = Berserker;
        hero.Bag.Clear();
        hero.Gears.RemoveAll(gear => gear.equippedGearSlotId is 0 or (int)EnGearSlot.Helmet);
        PDAccountHeroGearEx Make(string name, int type, int classId, int tier)
        {
            var gear = NewGear.Make(realm.Data, Gears.Id(type, classId, tier), classId > 10 ? 5 : 4, new(ids.Count), owned: true);
            ids[name] = gear.id;
            return gear;
        }
        foreach (string name in (string[])["spare", "main", "left", "right"]) new Bag(hero).Put(Make(name, GearKind.Suit, 1, name == "right" ? 7 : 6));
        new Bag(hero).Put(Make("axe", GearKind.Axe, Berserker, 9));
        hero.Gears.Add(Make("worn", GearKind.Helmet, Berserker, 9));
        (hero.Gears[^1].equippedGearSlotId, hero.Gears[^1].equipRequirementIgnored) = ((int)EnGearSlot.Helmet, true);
        int[] stock = [Items.AwakeningBoard, Items.BrilliantOrichalcum, Items.ShiningOrichalcum, Items.Moonstone, Items.ProtectionScroll, Items.Seed];
        foreach (int itemId in (int[])[.. stock, LifePiece, LifeGem, LifeGem + 1]) new Bag(hero).Put(itemId, 20);
    });

    public void Dispose() => forge.Dispose();

    PlayedGame Game => forge.Game;

    static int[] Options(HeroGear gear) => [.. Enumerable.Range(1, 30).Select(attrId => gear.GetUltimateOption(attrId))];

    static void AgreeToAll()
    {
        while (IsShown(Alert)) Press($"{Alert}/ButtonApply");
    }

    static void Confirm(string button)
    {
        Press(button);
        AgreeToAll();
    }

    static void Apply() => Confirm(OnTab("ButtonApply"));

    void Pick(string name)
    {
        forge.Pick(name);
        AgreeToAll();
    }

    /// <summary>Opens a tab and makes all choices that its button needs.</summary>
    void Prepare(int page)
    {
        Ui.ShortCutUltimateRefinery(page, "");
        foreach (string name in page switch { 11 => ["main", "left", "right"], < 30 => ["worn"], _ => (string[])[] }) Pick(name);
        if (page == 22) Press(OnTab(PayGold));
        if (page == 31) Press(OnTab("ToggleList/Toggle0"));
        if (page == 32) Press(OnTab("MakingList/Slots/Viewport/Content/Row0"));
    }

    void SetRates(int rate)
    {
        foreach (var recipe in forge.Tables.ultimateGearComposeRecipes) recipe.successRate = rate;
        foreach (var recipe in forge.Tables.ultimateAwakeRecipes) recipe.successRate = rate;
        foreach (var recipe in forge.Tables.ultimateGemCreateRecipes) recipe.successRate = rate;
    }

    [Fact]
    public void A_hero_composes_awakens_enchants_and_cuts_gems_and_has_it_all_after_a_restart()
    {
        SetRates(10_000);
        Ui.OpenRefineryPopup();
        Press("PanelPopupRefinery/PopupBackground/ButtonUltimateRefinery");
        Assert.Equal(2700, Ui.PopupCode);
        Prepare(11);
        Press(OnTab($"{Resource}/SlotBlessed/Toggle0/Cell"));
        Assert.Equal("65%<color=#74E521FF> +6.5%</color>", TextOf(OnTab("ImageBotRightBg/TextValue")));
        long powder = Own.MagicPowder;
        forge.Ask(Apply);
        Assert.Equal((Gears.Id(GearKind.Suit, Berserker, 9), 5), (forge["main"].GearId, forge["main"].Grade));
        Assert.Equal((5_700, 19), (powder - Own.MagicPowder, Own.GetItemCount(Items.Seed)));
        Assert.Null(forge["left"] ?? forge["right"] ?? ((GearDisplay)Page.Display).Gear);
        Assert.True(forge["main"].RequiredHeroLevel <= Own.TotalLevel);
        Pick("spare");
        Assert.Equal(Say("A05_TXT_910"), forge.Ask(Apply));

        var power = Own.BattlePower;
        Prepare(21);
        forge.Ask(Apply);
        Assert.Equal(1, forge["worn"].AwakeningLevel);

        Prepare(22);
        forge.Ask(Apply);
        Assert.Equal(0, Options(forge["worn"]).Sum());
        Press(OnTab($"{Resource}/Bottom/ImageBotRightBg"));
        forge.Ask(Apply);
        Assert.Equal(100_000 - 40, Own.Dia);
        forge.Ask(() => Array.ForEach([1, 2], _ => Press(OnTab("ButtonSave"))));
        Assert.Single(Game.Sent, ClientCommandName.kCommand_UltimateGearEnchantResultSave);
        int[] options = Options(forge["worn"]);
        Assert.True(options.Sum() > 0 && options.Min() == 0);

        Prepare(32);
        forge.Ask(Apply);
        Assert.Equal((21, 15), (Own.GetItemCount(LifeGem), Own.GetItemCount(LifePiece)));
        Prepare(23);
        Press(OnTab($"{Resource}/Gems/Toggle1/Cell"));
        forge.Ask(Apply);
        forge.Ask(Apply);
        Assert.InRange(forge["worn"].GemAccuracy, 8, 18);
        Prepare(31);
        Assert.Equal("21", TextOf(OnTab("Result/ResultList/Row0/Text")));
        forge.Ask(Apply);
        Assert.Equal((0, 78, 18), (Own.GetItemCount(LifeGem), Own.GetItemCount(LifePiece), Own.GetItemCount(LifeGem + 1)));

        Assert.True(Own.BattlePower > power);
        Game.AssertEquallyStrong();
        string gears = forge.Describe();
        Game.Restart();
        Assert.Equal(gears, forge.Describe());
        Assert.Equal(options, Options(forge["worn"]));
        Game.AssertEquallyStrong();
    }

    [Fact]
    public void The_front_menu_leads_to_the_pages_and_marbles_and_inheriting_have_their_own_roads()
    {
        Game.Give(Items.MarblePiece, 90);
        Game.Give(Items.RiddlePiece, 90);
        Game.Change(_ => forge.Saved("left").enchantLevel = 3);
        foreach (var (code, shown) in ((int, Type)[])[(2700, typeof(UltimateComposeDisplay)), (2723, typeof(GearGemDisplay)), (2732, typeof(GemCreateDisplay))])
        {
            Ui.PopupCode = code;
            Ui.RecoveryPopup();
            Assert.Equal((code, shown), (Ui.PopupCode, Page.Display.GetType()));
            Game.Ask(Ui.ClearPopup);
        }
        Ui.ShortCutUltimateRefinery(41, "");
        Press($"{Window}/PopupBackground/ImageFrontMenu/ButtonNpc2");
        Assert.Equal(2731, Ui.PopupCode);
        Ui.ShortCutUltimateRefinery(21, "");
        foreach (var (call, code) in new[] { ("ShortCutUltimateGemEnchant", 2723), ("ShortCutUltimateReinforcement", 2722) })
        {
            Page.Object.Send(call, forge.Id("worn"));
            Assert.Equal((code, forge["worn"]), (Ui.PopupCode, Chosen));
        }

        var hub = Ui.UltimateRefineryPopup;
        int pieces = Own.GetItemCount(Items.MarblePiece);
        forge.Ask(() => hub.SendCreateMarbleEvent.Raise(true),
            () => hub.SendInheritGearEnchantLevelEvent.Raise(forge.Id("left"), forge.Id("main"), true, true));
        Assert.Equal((true, 0, 3), (Own.GetItemCount(Items.MarblePiece) < pieces, forge["left"].EnchantLevel, forge["main"].EnchantLevel));
        Assert.Equal(Say("A99_TXT_936"), forge.Ask(() => hub.UpdateCreateMarble(false)));
        hub.ShortCutRefinery(0);
        hub.UpdateCreateShiningOrichalcum();
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void After_a_failed_compose_the_very_gears_that_are_left_stand_in_their_slots(bool isProtected)
    {
        SetRates(0);
        Game.Change(_ => forge.Saved("main").owned = false);
        Prepare(11);
        if (isProtected) Press(OnTab(Protect));
        forge.Ask(Apply);
        Assert.Equal((Say("A99_TXT_936"), false), (Effect, forge["main"].Owned));
        Assert.Equal((6, isProtected, isProtected ? 10 : 20), (forge["main"].Tier, forge["left"] != null, Own.GetItemCount(Items.ProtectionScroll)));
        Assert.Same(forge["main"], ((GearDisplay)Page.Display).Gear);
        Assert.Equal([forge["spare"]], Page.Need<GearList>("RightDisplay").Gears);
        Assert.Equal(isProtected, IsShown(OnTab("SlotBotRight/ButtonDelete")));
    }

    [Fact]
    public void Gear_without_a_result_for_the_hero_is_asked_about_in_the_list_warned_of_and_becomes_its_first_result()
    {
        SetRates(10_000);
        int foreign = Gears.Id(GearKind.Suit, HeroClass.Acrobat, 6);
        Game.Change(_ => Array.ForEach(["main", "left", "right"], name => (forge.Saved(name).gearId, forge.Saved(name).owned) = (foreign, false)));
        Ui.ShortCutUltimateRefinery(11, forge.Id("main"));
        Assert.Equal((forge["main"], false), (Chosen, IsShown(Alert)));
        Press(OnTab("SlotTopCenter/ButtonDelete"));
        forge.Pick("main");
        Assert.Equal(Say("A05_TXT_258"), TextOf($"{Alert}/ImageBoard/Text"));
        Press($"{Alert}/ButtonApply");
        Array.ForEach(["left", "right"], Pick);
        Press(OnTab($"{Resource}/SlotBlessed/Toggle0/Cell"));
        Press(OnTab("ButtonApply"));
        Assert.Equal(Say("A05_TXT_059"), TextOf($"{Alert}/ImageBoard/Text"));
        forge.Ask(() => Confirm($"{Alert}/ButtonApply"));
        Assert.Equal((Gears.Id(GearKind.Suit, 21, 9), true), (forge["main"].GearId, forge["main"].Owned));
    }

    [Theory]
    [InlineData(21, Items.AwakeningBoard, 19), InlineData(32, LifePiece, 15)]
    public void A_failure_takes_the_materials_and_gives_nothing(int page, int itemId, int left)
    {
        SetRates(0);
        Prepare(page);
        forge.Ask(Apply);
        Assert.Equal((left, 20, 0), (Own.GetItemCount(itemId), Own.GetItemCount(LifeGem), forge["worn"].AwakeningLevel));
    }

    [Theory]
    [InlineData(11), InlineData(21), InlineData(22), InlineData(23), InlineData(32)]
    public void Who_cannot_pay_is_shown_the_way_and_sends_nothing(int page)
    {
        Game.Change(hero => (hero.Self.gold, hero.Self.ownGold, hero.Self.magicPowder) = (0, 0, 0));
        Prepare(page);
        Game.Sent.Clear();
        Apply();
        Game.Frame(3);
        Assert.True(IsShown(Ways));
        Assert.DoesNotContain(Game.Sent, name => $"{name}".Contains("Ultimate"));
    }

    [Theory]
    [InlineData(21, Items.AwakeningBoard), InlineData(22, Items.BrilliantOrichalcum), InlineData(23, LifeGem)]
    public void Stock_in_an_expired_bag_is_refused_with_the_reason(int page, int itemId)
    {
        Game.Change(hero => hero.Bag.Find(slot => slot.cm_itemId == itemId).isExtraSlot = true);
        Prepare(page);
        string gears = forge.Describe();
        Assert.Equal(Say("A03_TXT_518"), forge.Ask(Apply));
        Assert.Equal((gears, 50_000_000), (forge.Describe(), Own.OwnGold));
    }

    [Fact]
    public void A_paid_offer_can_be_saved_though_the_gear_could_be_put_on_meanwhile_or_the_rental_of_its_bag_ends()
    {
        forge.Ask(() => Ui.OnTakeOffGear((int)EnGearSlot.Helmet));
        Ui.ShortCutUltimateRefinery(22, forge.Id("worn"));
        forge.Ask(Apply);
        forge.Ask(() => Press(OnTab("ButtonSave")));
        Assert.True(IsShown("PanelGame/ImageEqmpt"));
        forge.Ask(Apply);
        Game.Seconds(8);
        Assert.Null(Own.GetEquippedHeroGear((int)EnGearSlot.Helmet));
        forge.Ask(() => Press(OnTab("ButtonSave")));

        forge.Ask(Apply);
        forge.Ask(() => Ui.OnPutOnGear((int)EnGearSlot.Helmet, forge.Id("worn")));
        forge.Ask(() => Press(OnTab("ButtonSave")));

        forge.Ask(() => Ui.OnTakeOffGear((int)EnGearSlot.Helmet));
        Ui.ShortCutUltimateRefinery(22, forge.Id("worn"));
        forge.Ask(Apply);
        (forge.SlotOf("worn").isExtraSlot, Own.InventoryList.Find(slot => slot.SlotItem == forge["worn"]).IsExtraSlot) = (true, true);
        forge.Ask(() => Press(OnTab("ButtonSave")));
        Assert.Equal(4, Game.Sent.Count(name => name == ClientCommandName.kCommand_UltimateGearEnchantResultSave));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_paid_offer_waits_for_who_loses_his_link_or_closes_his_game_until_he_saves_or_drops_it(bool closesGame)
    {
        Prepare(22);
        forge.Ask(Apply);
        Leave();
        Game.Until(() => IsShown(Window), 5);
        Ui.CloseUltimateRefineryPopup();
        Game.Frame(2);
        forge.Ask(() => Press(OnTab("ButtonSave")));
        Assert.True(Options(forge["worn"]).Sum() > 0);

        forge.Ask(Apply);
        Confirm($"{Window}/PopupBackground/ButtonClose");
        Leave();
        Game.Seconds(1);
        Assert.False(IsShown(Window));

        void Leave()
        {
            if (closesGame) Game.Restart();
            else Game.CutLinkInTown();
        }
    }

    [Fact]
    public void Whoever_turns_away_from_a_paid_offer_is_asked_and_finds_it_there_after_a_no()
    {
        Action[] ways =
        [
            Game.PressBack, () => Press($"{Window}/PopupBackground/ButtonClose"), () => Press($"{Window}/PopupBackground/ButtonRefinery"),
            () => Press(OnPage("Toggles/Toggle23")), () => Press(OnPage("Toggles/Toggle32")), () => forge.Pick("axe"),
        ];
        Prepare(22);
        forge.Ask(Apply);
        Game.Until(() => !Ui.Need("LoadingScreen/Loading").Active);
        foreach (var leave in ways)
        {
            leave();
            Assert.Equal(Say("A05_TXT_909"), TextOf($"{Alert}/ImageBoard/Text"));
            Press($"{Alert}/ButtonCancel");
        }
        Ui.OnCloseUltimateRefineryPopup(); // as whoever follows a way to what he lacks
        Game.Frame(2);
        forge.Ask(() => Press(OnTab("ButtonSave")), () => Press($"{Window}/PopupBackground/ButtonClose"));
        Assert.True(Options(forge["worn"]).Sum() > 0);
        Assert.False(IsShown(Window));
    }

    [Fact]
    public void An_offer_that_the_server_has_forgotten_or_that_is_dropped_on_its_way_is_gone()
    {
        Prepare(22);
        forge.Ask(Apply);
        Game.Saved.Of<EnchantOffer>().GearId = default;
        Assert.Equal(Say("A05_TXT_243"), forge.Ask(() => Press(OnTab("ButtonSave"))));
        Assert.False(Ui.HasUnsavedOffer);

        forge.Ask(Apply, () => Confirm($"{Window}/PopupBackground/ButtonClose"));
        Game.Seconds(1);
        Assert.False(IsShown(Window));
    }

    [Fact]
    public void An_offer_belongs_to_its_gear_and_the_realm_saves_no_other_values()
    {
        Prepare(22);
        forge.Ask(() =>
        {
            Apply();
            Pick("axe");
        });
        Assert.Equal(Say("A05_TXT_243"), forge.Ask(() => Press(OnTab("ButtonSave"))));

        PDAccountHeroGearAttribute[] forged = [.. Enumerable.Repeat(new PDAccountHeroGearAttribute(GearValue.Ultimate, AttributeId.MaxHp, 500), 4)];
        forge.Ask(() => Ui.SendUltimateGearEnchantResultSave(forge.Id("worn"), forged));
        Assert.Equal(0, Options(forge["worn"]).Sum() + Options(forge["axe"]).Sum());
    }

    [Fact]
    public void A_result_reaches_its_gear_after_the_window_has_closed_and_a_socket_stops_at_its_cap()
    {
        const int cap = 360;
        Game.Change(_ => forge.Saved("worn").gemMaxHp = cap - 1);
        Ui.OnGoUltimateRefinery(23, forge.Id("worn"));
        forge.Ask(() =>
        {
            Apply();
            Ui.OnCloseUltimateRefineryPopup();
        });
        Assert.Equal(cap, forge["worn"].GemMaxHp);
        Game.AssertEquallyStrong();
        Prepare(23);
        Assert.Equal(Say("A05_TXT_222"), forge.Ask(Apply));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Gear_without_sockets_or_recipes_counts_as_capped(bool hasSockets)
    {
        if (hasSockets) Config.UltimateGemEnchantRecipeList = new([]);
        else Config.UltimateAwakeLevelAttrList = new([]);
        Prepare(23);
        Assert.Equal(Say("A03_TXT_459"), forge.Ask(Apply));
    }

    [Fact]
    public void Ten_stacks_are_registered_at_most_and_their_pieces_are_as_bound_as_they_were()
    {
        Game.Change(hero =>
        {
            for (int stack = 0; stack < 11; stack++)
                new Bag(hero).Place(new() { inventoryItemType = PDInventorySlot.kInventoryItemType_Item, cm_itemId = LifeGem, cm_count = 2 });
        });
        Prepare(31);
        Assert.Equal("38", TextOf(OnTab("Result/ResultList/Row0/Text")));
        Press(OnTab("JamList/Slot0"));
        Press(OnTab($"ImageInventory/View/List/Grid0/InvenItem{SlotOf(LifeGem + 1).SlotNo:000}"));
        forge.Ask(Apply);
        Assert.Equal((24, 54, 60), (Own.GetItemCount(LifeGem), Own.GetItemCount(LifePiece, owned: false), Own.GetItemCount(LifePiece + 1, owned: true)));
        Assert.Equal(Say("A05_TXT_187"), forge.Ask(Apply));
    }

    [Fact]
    public void The_card_makes_way_for_the_tab_that_it_leads_to_and_a_second_tap_drops_a_gem()
    {
        const string Gem = "MakingList/Slots/Viewport/Content/Row0";
        Ui.EnchantNotice.HasEnchantable = true;
        Prepare(21);
        Assert.False(IsShown(OnPage("Toggles/Toggle11/ContentsNoticeMark")));
        ((GearDisplay)Page.Display).OpenGearPopup(forge["worn"], isPreview: false);
        Press($"{Window}/EquipmentInfo/ImageEquipmentOptions/Scroll View/Viewport/Content/TextOptionGem/Button");
        Assert.Equal((2, forge["worn"], false), (Page.DisplayIndex, Chosen, IsShown($"{Window}/EquipmentInfo")));

        Prepare(32);
        Assert.True(IsShown(OnTab($"{Gem}/Mark")));
        Press(OnTab(Gem));
        Assert.Equal((false, Say("A05_TXT_187")), (IsShown(OnTab($"{Gem}/Mark")), forge.Ask(Apply)));
    }

    [Fact]
    public void The_making_page_can_show_gear_without_what_awakening_gave_it()
    {
        const string Card = $"{Window}/EquipmentInfo", Options = $"{Card}/ImageEquipmentOptions/Scroll View/Viewport/Content";
        Game.Change(_ => forge.Saved("axe").awakeningLevel = 1);
        foreach (var (block, gear, shown) in ((string, string, string)[])
            [("Piercing", "axe", "2732 GemCreateDisplay"), ("Attr", "axe", "2712 UltimateComposeDisplay"), ("Rare", "main", "2722 UltimateEnchantDisplay")])
        {
            Prepare(31);
            ((MakingPage)Page).OpenGearPopup(forge[gear], isPreview: false);
            Assert.Equal((true, false, false), (IsShown(Card), IsShown($"{Options}/TextOptionUltimate"), IsShown($"{Options}/TextOptionGem")));
            Press($"{Options}/TextOption{block}/Button");
            Assert.Equal((shown, false), ($"{Ui.PopupCode} {Page.Display.GetType().Name}", IsShown(Card)));
        }
    }

    [Fact]
    public void The_bag_is_rented_and_the_ways_to_the_refinery_leave_one_window_open()
    {
        Prepare(31);
        Press(OnTab("ImageInventory/Pages/Toggle5"));
        Press(OnTab("ImageInventory/Rental/ButtonBuy"));
        forge.Ask(Hud($"{Window}/PanelPopupCharacterPopup").Get<PopupCharacterPopupControl>().SendBuyRentalBag);
        Assert.True(Own.IsExtraInventoryUseable);

        Ui.UltimateRefineryPopup.GoToRefinery(13, forge.Id("axe"));
        Assert.True(Ui.UltimateRefineryPopup == null && Chosen == forge["axe"] && Ui.PopupCode == 1913);
        Ui.OnGoUltimateRefinery(22, forge.Id("axe"));
        Assert.True(Ui.RefineryPopup == null && IsOn(OnTab(PayGold)) && Ui.PopupCode == 2722);
        Press($"{Window}/PopupBackground/ButtonRefinery");
        Assert.True(Ui.UltimateRefineryPopup == null && Ui.PopupCode == 1900);
    }

    [Fact]
    public void Every_ultimate_gear_can_be_composed_and_has_its_options_and_sockets()
    {
        var results = forge.Tables.gears.SelectMany(gear => (int[])[gear.ultimateComposeResultGearId1, gear.ultimateComposeResultGearId2]).Where(id => id != 0);
        Assert.Equal(forge.Tables.gears.Where(gear => gear.isUltimateGear).Select(gear => gear.gearId).Order(), results.Distinct().Order());
        var dropped = Enumerable.Range(0, 200).Select(seed => NewGear.RarityFor(Game.Saved, level: 100, new(seed))).Distinct().Select(Config.GetGear);
        Assert.Equal([GearKind.Axe, GearKind.Shield, GearKind.Necklace, GearKind.Earring, GearKind.Ring], dropped.Select(gear => gear.GearType).Order());
        Assert.All(forge.Tables.ultimateAwakeLevelAttrs.Where(row => row.awakeLevel == 0), row =>
        {
            var record = Blank.Of<PDAccountHeroGearEx>();
            NewGear.Set(record, row.type, row.attrId, 7);
            var gear = new HeroGear(record);
            Assert.Equal(7, row.type == GearValue.Gem ? gear.GetGemOption(row.attrId) : gear.GetUltimateOption(row.attrId));
        });
    }
}

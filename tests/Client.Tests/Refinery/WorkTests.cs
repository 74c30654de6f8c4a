/*
 * Runs the refinery's kinds of work from button press to the realm's reply and checks stock, gear
 * and messages on both sides. The Jobs table describes each kind by its tab, the gear to pick and
 * a test for success; Prepare brings the window to the point where only the apply button is left,
 * and SetRates takes luck out of those recipes that have a rate. The theories run over the table,
 * while the single tests cover questions, protection, timing and refusals. Several of them send
 * requests directly, past the window, to see that the realm decides for itself.
 */
using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.Forge;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>Every kind of work, by its buttons: how it succeeds, fails, lacks something, is refused, and outlives its window.</summary>
public sealed class WorkTests : IDisposable
{
    const string Succeeded = "A99_TXT_935", Failed = "A99_TXT_936", Ways = "PanelPopupGetWay", Certain = "ImageMidBg/ButtonApplyHigher";

    /// <param name="Picks">the gear that is chosen, in its order.</param>
    sealed record Job(int Page, string Picks, Func<Forge, bool> IsDone, string Button = "ButtonApply");

    /// <summary>
    /// Each IsDone must be false before the work and true after it. The numbers follow from Forge's
    /// outfit: old starts at level 7, the ultimate sword's offense rises from 700 to 752 by eating
    /// old, and stocks start at 40, so 38 runes means two were spent. Twelve shards less ten leave
    /// 2 beside one jewel, and the metal takes three moonstones. A new entry joins the theories
    /// that run over All.
    /// </summary>
    static readonly Dictionary<string, Job> Jobs = new()
    {
        ["enchant"] = new(11, "old", forge => forge["old"] is { EnchantLevel: 8, Owned: true }),
        ["feed"] = new(11, "ultimate", forge => forge["old"] == null && forge["ultimate"].GetOption(AttributeId.PhysicalOffense, GearValue.Base) == 752),
        ["element"] = new(12, "old", forge => forge["old"].AttrEnchantLevel == 9),
        ["rune"] = new(13, "old", forge => forge["old"].Owned && Own.GetItemCount(Items.WeaponRune + Steel) == 38),
        ["compose"] = new(21, "helmet3", forge => forge["helmet3"] is { Tier: 3, EnchantLevel: 3 } && (forge["helmet0"] ?? forge["helmet1"]) == null),
        ["level for gold"] = new(31, "old new", HasLevel),
        ["level for diamonds"] = new(31, "old new", HasLevel, Certain),
        ["element for gold"] = new(32, "old new", HasElement),
        ["element for diamonds"] = new(32, "old new", HasElement, Certain),
        ["runes for gold"] = new(33, "old new", HasRunes),
        ["runes for diamonds"] = new(33, "old new", HasRunes, Certain),
        ["jewel"] = new(41, "", _ => Own.GetItemCount(Items.Jewel + 1) == 1 && Own.GetItemCount(Items.JewelShard + 1) == 2),
        ["metal"] = new(41, "", _ => Own.GetItemCount(Items.ShiningOrichalcum) == 41 && Own.GetItemCount(Items.Moonstone) == 37),
        ["marble"] = new(44, "", _ => Own.InventoryList.Exists(slot => slot.SlotItemId is > Items.StatMarble and <= Items.StatMarble + 4)),
    };

    /// <summary>
    /// The level moves over whole: old falls from 7 to 0 and new rises from 0 to 7.
    /// </summary>
    static bool HasLevel(Forge forge) => (forge["old"].EnchantLevel, forge["new"].EnchantLevel) == (0, 7);
    /// <summary>
    /// The element level loses something on the way: old had 8, and new receives 6.
    /// </summary>
    static bool HasElement(Forge forge) => (forge["old"].AttrEnchantLevel, forge["new"].AttrEnchantLevel) == (0, 6);
    /// <summary>
    /// Old must end without runes. Steel's 170 arrives as 114, while Hawk's 5 arrives in full.
    /// </summary>
    static bool HasRunes(Forge forge) => forge["old"].HeroGearRuneList is [] && (forge["new"].GetRuneValue(Steel), forge["new"].GetRuneValue(Hawk)) == (114, 5);

    public static TheoryData<string> All => [.. Jobs.Keys];

    readonly Forge forge = new();

    PlayedGame Game => forge.Game;

    public void Dispose() => forge.Dispose();

    /// <summary>
    /// Covers enchanting, inheritance for gold and marbles. Growing a rune has no rate here and
    /// stays a matter of chance, which is why its job checks only the payment and the binding. The
    /// inheritance rates are those for gold, so the jobs for diamonds take no part in the failure
    /// test.
    /// </summary>
    void SetRates(int rate)
    {
        foreach (var recipe in forge.Tables.gearEnchantRecipes) recipe.successRate = rate;
        foreach (var recipe in forge.Tables.gearEnchantLevelInheritRecipes) recipe.goldRate = rate;
        foreach (var recipe in forge.Tables.gearAttrEnchantLevelInheritRecipes) recipe.goldRate = rate;
        forge.Tables.gameConfig.gearRuneInheritGoldRate = forge.Tables.marbleRecipe.successRate = rate;
    }

    Job Prepare(string name)
    {
        var job = Jobs[name];
        // The outfit holds no such shards, so the job brings its own before the tab opens.
        if (name == "jewel") Game.Give(Items.JewelShard + 1, 12);
        Ui.ShortCutRefinery(job.Page, "");
        // For inheritance the order matters: the first pick is the source, the second the goal.
        // Making has an empty list, and dropping empty entries keeps it from picking a gear
        // without a name.
        foreach (string gear in job.Picks.Split(' ', StringSplitOptions.RemoveEmptyEntries)) forge.Pick(gear);
        if (job.Page == 41) PrepareMaking(name == "jewel" ? 0 : 4);
        if (name != "feed") return job;
        // Feeding needs a second choice, the gear to be eaten. The first row of the dialog is old,
        // as the job's IsDone expects.
        Press(OnTab("ImageMidBg/Resource/ResourcesSlot/SlotGearMaterial/Cell"));
        Press($"{Dialog}/Panel/Gears/Viewport/Content/Row0/Tab");
        Press($"{Dialog}/ButtonApply");
        return job;
    }

    /// <summary>The game shows no entry for this tab, but a server's template may.</summary>
    void PrepareMaking(int row)
    {
        Hud(OnPage("Toggles/Toggle0")).Active = true;
        Press(OnPage("Toggles/Toggle0"));
        Press(OnTab($"MakingList/Slots/Viewport/Content/Row{row}"));
    }

    [Theory, MemberData(nameof(All))]
    public void Work_is_paid_done_and_kept(string name)
    {
        SetRates(Odds.Certain);
        var job = Prepare(name);
        // The jobs pay in different currencies, so the sum of them is compared and a fall in any
        // one shows.
        long wealth = Own.TotalGold + Own.Dia + Own.MagicPowder;
        // Guards against a job whose goal is already met by the outfit, which would pass without
        // any work.
        Assert.False(job.IsDone(forge));
        forge.Ask(() => Apply(job.Button));
        Assert.Equal((true, true), (job.IsDone(forge), Own.TotalGold + Own.Dia + Own.MagicPowder < wealth));
        // A rune may fail to grow even with the rates set to certain, so its effect is left open.
        if (name != "rune") Assert.Equal(Say(Succeeded), Effect);
        // Once an inheritance has succeeded its source has nothing left to give, and the tab lets
        // go of both.
        if (job.Page is > 30 and < 40) Assert.Null(Chosen);

        // After the restart the game has only what was saved. The empty Ask still compares the
        // gear on both sides, and IsDone then reads the loaded state.
        Game.Restart();
        forge.Ask();
        Assert.True(job.IsDone(forge));
    }

    [Theory, MemberData(nameof(All))]
    public void Work_is_refused_or_not_asked_for_without_money_and_is_done_without_its_window(string name)
    {
        SetRates(Odds.Certain);
        var job = Prepare(name);
        var (self, before) = (Game.Saved.Self, forge.Describe());
        // Only the realm's purse is emptied at first. The game still believes it can pay and sends
        // the request, so the refusal has to come from the realm.
        var purse = (self.gold, self.ownGold, self.dia, self.magicPowder);
        (self.gold, self.ownGold, self.dia, self.magicPowder) = (0, 0, 0, 0);
        Apply(job.Button);
        (Own.Gold, Own.OwnGold, Own.Dia, Own.MagicPowder) = (0, 0, 0, 0);
        // The game's purse was emptied just before this wait, because Ask expects both sides to
        // agree on the stock once the reply is in.
        Assert.Equal((Say("A22_TXT_039"), before), (forge.Ask(), forge.Describe()));

        Apply(job.Button);
        // Now the game knows that it is poor: it shows where money is found and sends nothing.
        Assert.Equal((true, 0), (IsShown(Ways), Config.ListSendedCommands.Count));

        (Own.Gold, Own.OwnGold, Own.Dia, Own.MagicPowder) = (self.gold, self.ownGold, self.dia, self.magicPowder) = purse;
        // The window closes in the same round as the request goes out, so the reply finds no
        // window and must still be applied.
        forge.Ask(() => Apply(job.Button), Ui.OnCloseRefineryPopup);
        Assert.True(job.IsDone(forge));
    }

    [Theory]
    [InlineData("level for gold"), InlineData("element for gold"), InlineData("runes for gold"), InlineData("marble")]
    public void A_failure_costs_the_price_and_keeps_the_choice(string name)
    {
        SetRates(0);
        var job = Prepare(name);
        long gold = Own.TotalGold;
        forge.Ask(() => Apply());
        // Failure has three marks: the goal is not met, the effect says so, and the gold is gone
        // all the same.
        Assert.Equal((false, Say(Failed), true), (job.IsDone(forge), Effect, Own.TotalGold < gold));

        SetRates(Odds.Certain);
        // Nothing is picked again here, so success proves that the failed try kept the choice.
        forge.Ask(() => Apply());
        Assert.True(job.IsDone(forge));
        // The effect is still fully visible after 2.5 seconds and must be gone after 3.5.
        Game.Seconds(2.5f);
        Assert.Equal(1, Hud(OnTab(nameof(ResultEffect))).Get<Engine.CanvasGroup>().Alpha);
        Game.Seconds(1);
        Assert.False(IsShown(OnTab(nameof(ResultEffect))));
    }

    [Fact]
    public void Who_lacks_a_material_is_shown_where_it_is_found()
    {
        // Taking 38 of 40 moonstones leaves 2, one short of the three that the metal needs.
        Game.Change(hero => new Bag(hero).Take(Items.Moonstone, 38));
        Prepare("metal");
        Apply();
        Assert.Equal(Say("A26_NAME_001", Say("A26_NAME_014")), TextOf($"{Ways}/PopupBackground/ImageTitle/Text"));
        // Another recipe lacks another material, and the title must follow it without the window
        // being opened anew.
        Press(OnTab("MakingList/Slots/Viewport/Content/Row1"));
        Apply();
        Assert.Equal((Say("A26_NAME_001", Say("A26_NAME_013")), 0), (TextOf($"{Ways}/PopupBackground/ImageTitle/Text"), Config.ListSendedCommands.Count));
    }

    [Fact]
    public void A_failed_enchant_costs_a_level_unless_scrolls_protect_it()
    {
        SetRates(0);
        Prepare("enchant");
        // The first press turns protection on: the failed try costs three scrolls, 40 to 37, and
        // the level stays at 7.
        Press(OnTab($"{Forge.Toggles}/ToggleRight"));
        forge.Ask(() => Assert.Equal("059", Apply()));
        Assert.Equal((7, 37, Say(Failed)), (forge["old"].EnchantLevel, Own.GetItemCount(Items.ProtectionScroll), Effect));

        // The second press turns it off again, so 060 is asked, the level falls to 6 and the
        // scrolls stay at 37. Old was bound by the first try, which is why 218 has taken the place
        // of 059.
        Press(OnTab($"{Forge.Toggles}/ToggleRight"));
        forge.Ask(() => Assert.Equal("218 060", Apply()));
        Assert.Equal((6, 37), (forge["old"].EnchantLevel, Own.GetItemCount(Items.ProtectionScroll)));
    }

    [Fact]
    public void A_double_click_enchants_once()
    {
        SetRates(Odds.Certain);
        Prepare("enchant");
        Game.Frame(2);
        // The second tap follows directly on the first confirmation, and any question it raises is
        // agreed to as well. Level 9 would mean that both clicks had counted.
        for (int click = 0; click < 2; click++)
        {
            Game.Tap(Hud(OnTab("ButtonApply")));
            Game.Until(() => Config.ListSendedCommands.Count == 0);
            if (IsShown(Forge.Alert)) Press($"{Forge.Alert}/ButtonApply");
        }
        Game.Seconds(1);
        Assert.Equal(8, forge["old"].EnchantLevel);
    }

    [Fact]
    public void The_next_work_waits_for_the_answer_and_asks_by_what_that_has_left()
    {
        SetRates(Odds.Certain);
        // Bound ore for exactly one enchant: the first try uses it up, and the next has to turn to
        // tradeable ore.
        Game.Give(Items.Orichalcum, forge.Tables.gearEnchantRecipes[0].orichalcumCount, isBound: true);
        Ui.ShortCutRefinery(11, forge.Id("new"));
        // The second Apply comes before the first reply, so it must ask nothing and start nothing.
        // The level of 1 confirms that only one request counted.
        forge.Ask(() => Assert.Equal("059", Apply()), () => Assert.Equal("", Apply()));
        Assert.Equal((1, true), (forge["new"].EnchantLevel, forge["new"].Owned));
        // The gear is bound now and the bound ore is spent, so the question is about using
        // tradeable stock.
        forge.Ask(() => Assert.Equal("218", Apply()));
        Assert.Equal(2, forge["new"].EnchantLevel);
    }

    [Fact]
    public void A_rune_grows_by_chance_and_stays_chosen_until_it_is_full()
    {
        Prepare("rune");
        Press(OnTab("ImageMidBg/Resource/Sockets/Toggle1/Cell"));
        HashSet<string> effects = [];
        // The pattern always matches and only keeps the value from before the try, so that the
        // effect can be compared with real growth.
        while (Chosen.GetRuneValue(Arcane) is var before && before < Chosen.GetRuneCap(Arcane))
        {
            // The first try binds the gear, so 059 is asked once and 218 from then on.
            string alert = Chosen.Owned ? "218" : "059";
            forge.Ask(() => Assert.Equal(alert, Apply()));
            Assert.Equal(Say(Chosen.GetRuneValue(Arcane) > before ? Succeeded : Failed), Effect);
            effects.Add(Effect);
        }
        // Two different effects mean that both a success and a failure were seen on the way to the
        // cap. A full rune is then refused before any work.
        Assert.Equal((2, Chosen.GetRuneCap(Arcane)), (effects.Count, Chosen.GetRuneValue(Arcane)));
        Assert.Equal(Say("A05_TXT_222"), forge.Ask(() => Apply()));
    }

    [Fact]
    public void An_aid_and_the_VIP_level_add_to_the_chance()
    {
        const int Aid = Items.EnchantAid + 3;
        Game.Change(hero => hero.Self.vipLevel = 5);
        // The rates fall 1750 short of certain. The aid and the VIP level have to make up that gap
        // together, or one of the four enchants could fail.
        SetRates(Odds.Certain - 1750);
        Prepare("enchant");
        for (int level = 8; level < 12; level++)
        {
            Press(OnTab("SlotTopCenter/Cell"));
            // Confirming the dialog with nothing selected is refused. As this holds in each round,
            // the last aid is not carried over to the next one.
            Assert.Equal(Say("A05_TXT_234"), Game.Ask(() => Press($"{Dialog}/ButtonApply")));
            Press($"{Dialog}/Panel/Items/Viewport/Content/Row2");
            Press($"{Dialog}/ButtonApply");
            Assert.Contains("+17%", TextOf(OnTab("ImageBotRightBg/TextValue")));
            forge.Ask(() => Apply());
            // One aid goes per enchant: at level 8 there are 39 left of 40, at level 11 there are
            // 36.
            Assert.Equal((level, 47 - level), (Chosen.EnchantLevel, Own.GetItemCount(Aid)));
        }
    }

    [Fact]
    public void Tradeable_gear_stays_so_while_only_tradeable_stock_goes()
    {
        Game.Give(Items.Orichalcum, 1, isBound: true);
        Ui.ShortCutRefinery(11, forge.Id("new"));
        Press(OnTab("ButtonApply"));
        Press($"{Alert}/ButtonCancel");
        // Cancelling the question must leave no request behind.
        Assert.Empty(Config.ListSendedCommands.Names);

        // With this switch turned, the work spends tradeable stock only. There is nothing to ask,
        // the sword stays tradeable, and the bound gold and the bound ore are untouched.
        Press(OnTab($"{Forge.Toggles}/ToggleLeft"));
        long bound = Own.OwnGold;
        forge.Ask(() => Assert.Equal("", Apply()));
        Assert.Equal((1, false, bound, 1), (Chosen.EnchantLevel, Chosen.Owned, Own.OwnGold, Own.GetItemCount(Items.Orichalcum, owned: true)));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Who_has_just_the_price_is_asked_before_his_bound_gold_binds_the_gear(bool isBoundFirst)
    {
        // The new sword is at level 0, so the recipe for level 1 gives its price. One coin of that
        // price is bound and the rest is not.
        Ui.ShortCutRefinery(11, forge.Id("new"));
        int price = Config.GearEnchantRecipeList.Get(1).Gold;
        (Own.Gold, Own.OwnGold) = (Game.Saved.Self.gold, Game.Saved.Self.ownGold) = (price - 1, 1);
        // The switch changes only which gold goes first. As the whole purse is needed, the bound
        // coin is spent either way and 059 must be asked.
        if (!isBoundFirst) Press(OnTab($"{Forge.Toggles}/ToggleLeft"));
        forge.Ask(() => Assert.Equal("059", Apply()));
        Assert.Equal((0, true), (Own.TotalGold, Chosen.Owned));
    }

    [Fact]
    public void A_result_goes_to_its_own_gear_when_another_is_chosen_meanwhile()
    {
        Ui.ShortCutRefinery(11, forge.Id("new"));
        // Another gear is chosen before the reply comes. The new level must go to the sword that
        // was sent, and helmet2 keeps its own level 2.
        forge.Ask(() => Apply(), () => forge.Pick("helmet2"));
        Assert.Equal((1, 2, forge["helmet2"]), (forge["new"].EnchantLevel, forge["helmet2"].EnchantLevel, Chosen));

        Prepare("compose");
        // Helmet1 is chosen on another tab while the composition that eats it is still under way.
        // The reply removes it, so the choice must end up empty.
        forge.Ask(() => Apply(), () => Ui.ShortCutRefinery(11, forge.Id("helmet1")));
        Assert.Equal((3, null), (forge["helmet3"].Tier, Chosen));
    }

    [Fact]
    public void Worn_gear_counts_in_the_realm_and_shines_for_others()
    {
        SetRates(Odds.Certain);
        using var other = Game.Join("Bruno");
        // Joining brings in a second player, so the turn is taken back before the first one works
        // on.
        Game.TakeTurn();
        int Offense() => HeroValues.Offense(Game.Realm.Data, Game.Saved);
        foreach (int page in (int[])[11, 12, 13])
        {
            var (offense, power) = (Offense(), Own.BattlePower);
            Ui.ShortCutRefinery(page, forge.Id("worn"));
            // The element tab first wants an element to be selected.
            if (page == 12) Press($"{Window}/PopupSelectElement/PopupBackground/ButtonApply");
            for (int tries = 0; tries < 10 && Offense() == offense; tries++) forge.Ask(() => Apply()); // a rune may fail to grow
            Assert.True(Offense() > offense && Own.BattlePower > power, $"page {page}");
            // The game and the realm work out battle power separately, so they are compared after
            // each kind of work.
            Assert.Equal(HeroValues.BattlePower(Game.Realm.Data, Game.Saved), Own.BattlePower);
        }
        other.TakeTurn();
        // The other player's view must learn of the enchanted weapon through the realm, without
        // asking for it.
        other.Until(() => Scene.FindHeroData(Game.Saved.Id).GearIn((int)EnGearSlot.Weapon).enchantLevel == 6);
    }

    [Fact]
    public void The_realm_checks_the_rules_again()
    {
        string Id(string name) => forge.Id(name);
        // These go straight to the requests, past the checks of the window. They include gear of
        // the wrong kind, an unknown id, one helmet used twice or as its own material, goals of
        // another slot or with more than the source, and a source that is its own goal.
        Action[] cheats =
        [
            () => Requests.SendEnchantGear(Id("ultimate"), true, false, 0),
            () => Requests.SendEnchantGear(Id("new"), true, false, Items.Catalyst + 1),
            () => Requests.SendEnchantGear($"{Guid.Empty}", true, false, 0),
            () => Requests.SendUltimateGearNoramlEnchant(Id("ultimate"), Id("new"), 0, true),
            () => Requests.SendUltimateGearNoramlEnchant(Id("ultimate"), Id("worn"), 0, true),
            () => Requests.SendGearRuneEnchant(Id("helmet0"), Steel, true),
            () => Requests.SendComposeGear(Id("helmet0"), Id("helmet1"), Id("helmet1"), true, 0),
            () => Requests.SendComposeGear(Id("helmet0"), Id("helmet0"), Id("helmet1"), true, 0),
            () => Requests.SendComposeGear(Id("helmet0"), Id("helmet1"), Id("new"), true, 0),
            () => Requests.SendInheritGearEnchantLevel(Id("old"), Id("helmet0"), true, true),
            () => Requests.SendInheritGearEnchantLevel(Id("new"), Id("old"), true, true),
            () => Requests.SendInheritGearRune(Id("old"), Id("old"), true, true),
        ];
        // Old at grade 4 is accepted as food, while new at grade 2 is not. Raising the worn gear
        // to 4 makes sure it is refused for being worn and not for its grade.
        Game.Change(_ => forge.Saved("worn").grade = 4);
        var before = (forge.Describe(), Own.TotalGold, Own.Dia);
        Assert.All(cheats, cheat => Assert.Equal(Say("A22_TXT_039"), forge.Ask(cheat)));
        // A refusal must cost nothing, so gear, gold and diamonds are compared with the state
        // before the first request.
        Assert.Equal(before, (forge.Describe(), Own.TotalGold, Own.Dia));
    }

    [Fact]
    public void What_lies_in_a_bag_whose_rental_has_ended_is_not_worked_with()
    {
        // Marks the slots of old and of the ore as extra ones, which cannot be used once the
        // rental is over. The new sword stays in an ordinary slot.
        Game.Change(hero =>
        {
            foreach (var slot in hero.Bag.Where(slot => slot.eq_accountHeroGearId == forge.Saved("old").id || slot.cm_itemId == Items.Orichalcum))
                slot.isExtraSlot = true;
        });
        foreach (string name in (string[])["feed", "element", "rune", "level for diamonds"])
            Assert.Equal(Say("A03_TXT_518"), forge.Ask(() => Apply(Prepare(name).Button)));
        // Here the sword itself is within reach, but the ore it needs is not, and that alone is
        // enough for a refusal.
        Assert.Equal(Say("A03_TXT_518"), forge.Ask(() => Requests.SendEnchantGear(forge.Id("new"), true, false, 0)));
        // The ids are sent as one list, and one gear out of reach refuses the whole request.
        Assert.Equal(Say("A03_TXT_518"), forge.Ask(() => Requests.SendDisassembleGear($"{forge.Id("new")}`{forge.Id("old")}")));
    }
}

/*
 * Drives the refinery's windows through a played game and checks which tab opens, which gear is
 * chosen and what the player is told. Tests jump to a tab with a shortcut code or press buttons by
 * their path, then compare Shown and Chosen with what they expect. Forge supplies the gear by name
 * and agrees to the questions that come up. Its Ask also waits for the replies and compares the
 * game's gear with the realm's, so many tests check that agreement without saying so.
 */
using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.Forge;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>Finding one's way about the refinery, and choosing what to work on.</summary>
public sealed class PageTests : IDisposable
{
    const string Options = $"{Card}/ImageEquipmentOptions/Scroll View/Viewport/Content";

    /// <summary>
    /// The test framework builds this class anew for each test case, so each case starts with its
    /// own outfit and may change or use up gear freely.
    /// </summary>
    readonly Forge forge = new();

    public void Dispose() => forge.Dispose();

    /// <summary>
    /// Joins the popup code with the type of the open display, because one type serves several
    /// tabs: ComposeDisplay appears under both 1921 and 1922.
    /// </summary>
    static string Shown => $"{Ui.PopupCode} {Page.Display.GetType().Name}";

    [Fact]
    public void Shortcuts_lead_to_their_tab_with_the_gear_if_it_offers_it()
    {
        Press("PanelMenuBottom/Toggle");
        forge.Game.Seconds(1);
        Press("PanelMenuBottom/Grid/ButtonMenuRefinery/Menu");
        Assert.Equal("1900 EnchantGearDisplay", Shown);
        (int Code, string Gear, string Shown, bool IsChosen)[] cases =
        [
            (11, "worn", "1911 EnchantGearDisplay", true), (12, "old", "1912 ElementalDisplay", true), (42, "old", "1942 RuneDisplay", true),
            (21, "helmet0", "1921 ComposeDisplay", true), (21, "worn", "1921 ComposeDisplay", false), (21, "ultimate", "1921 ComposeDisplay", false),
            (22, "helmet0", "1922 ComposeDisplay", true), (32, "old", "1932 InheritLevelDisplay", false),
        ];
        // A tab opens even when it does not offer the gear named in the shortcut. It then has
        // nothing chosen, as with worn gear on tab 21.
        foreach (var (code, gear, shown, isChosen) in cases)
        {
            Ui.ShortCutRefinery(code, forge.Id(gear));
            Assert.Equal((shown, isChosen ? forge[gear] : null), (Shown, Chosen));
        }
        Ui.ShortCutRefinery(11, forge.Id("old"));
        ((ReinforcePage)Page).ShortCutRuneEnchant(isDirect: true);
        // The direct way takes the chosen gear along to the rune tab. The indirect way, tried
        // next, opens its tab with nothing chosen.
        Assert.Equal(("1913 RuneDisplay", forge["old"]), (Shown, Chosen));
        ((ReinforcePage)Page).ShortCutEnchantElement(isDirect: false);
        Assert.Equal(("1912 ElementalDisplay", null), (Shown, Chosen));
        Ui.OnAcquireMarble();
        Assert.Equal("1941 MarbleDisplay", Shown);
        // The same message gives different tabs by where it is sent: from the page that already
        // shows 1941 it stays there, while from the popup over an inheritance page it opens 1944.
        Page.Object.Send("ShortCutMarble");
        Assert.Equal("1941 MarbleDisplay", Shown);
        Ui.ShortCutRefinery(21, "");
        Page.Object.Send("ShortCutCompose", forge.Id("helmet0"));
        Assert.Equal(("1921 ComposeDisplay", forge["helmet0"]), (Shown, Chosen));
        Ui.ShortCutRefinery(31, "");
        // The index counts from zero, so 2 on the page opened by code 31 gives 1933.
        Page.Object.Send("ChangeDisplayByButton", 2);
        Assert.Equal("1933 InheritRuneDisplay", Shown);
        Ui.RefineryPopup.Object.Send("ShortCutMarble");
        Assert.Equal("1944 MarbleDisplay", Shown);

        Press(OnPage("Toggles/Button4"));
        Press(OnTab("ToggleBg/Toggle2"));
        // Equipping changes the gear while the page is open, and the reply must not throw the
        // player back to another tab.
        forge.Ask(() => Requests.SendEquipGear((int)EnGearSlot.Helmet, forge.Id("helmet0")));
        Assert.Equal("1933 InheritRuneDisplay", Shown);
    }

    [Fact]
    public void Locked_work_is_hidden_or_says_so()
    {
        // The story stands just past the quest that opens composition, so enchanting and composing
        // are open while the element tab, inheritance and making are still locked.
        forge.Game.Change(hero => hero.Of<StoryProgress>().QuestId = Quests.QuestThatOpens(MenuNo.Composition) + 2);
        Ui.OnGoRefinery(11, forge.Id("worn"));
        Assert.Equal((false, false), (IsShown(OnPage("Toggles/Button1")), IsShown(OnPage("Toggles/Button2"))));
        Assert.Equal(Say("A03_TXT_280"), forge.Ask(() => Press(OnPage("Toggles/Toggle1"))));
        // The refused press leaves the enchant tab open but clears the worn gear that was chosen
        // on the way in.
        Assert.Equal(("1911 EnchantGearDisplay", null), (Shown, Chosen));
        Press(OnPage("Toggles/Button0"));
        Assert.Equal((Say("A03_TXT_280"), "1921 ComposeDisplay"), (forge.Ask(() => Press(OnPage("Toggles/Button2"))), Shown));
        Assert.Equal(Say("A03_TXT_280"), forge.Ask(() => Ui.OnGoRefinery(31, "")));
        // This way in names the quest that opens crafting, where the other refusals use one
        // general sentence.
        Assert.Equal(Say("A05_TXT_201", Quests.QuestThatOpens(MenuNo.Crafting)), forge.Ask(Ui.OnAcquireMarble));
    }

    [Fact]
    public void Without_a_page_the_front_menu_leads_to_those_that_are_open()
    {
        const string front = $"{Window}/PopupBackground/ImageFrontMenu";
        forge.Game.Change(hero => hero.Of<StoryProgress>().QuestId = Quests.QuestThatOpens(MenuNo.Composition) + 2);
        Ui.OpenRefineryPopup();
        Assert.False(IsShown(front));
        // Code 0 stands for no page, which is what brings up the front menu. The plain opening
        // before it goes straight to a page.
        Ui.RefineryPopup.ShortCutRefinery(0);
        // The locks are read in the order of the menu's children: the first two are open, the last
        // two locked.
        Assert.Equal([false, false, true, true], Hud(front).Children.Select(master => IsShown($"{front}/{master.Name}/ImageLock")));
        Assert.Equal(Say("A03_TXT_280"), forge.Ask(() => Press($"{front}/ButtonNpc2")));
        Press($"{front}/ButtonNpc1");
        Assert.Equal(("1921 ComposeDisplay", false), (Shown, IsShown(front)));
        Assert.True(Ui.RefineryPopup.Call("LoadResources"));
        forge.Game.Frame(10);
    }

    [Fact]
    public void The_gear_panel_chooses_and_leads_on_and_previews_leave_no_trace()
    {
        // The description is taken from the game's own gear objects, so a preview that wrote its
        // result into one of them would show up in the comparison at the end.
        string before = forge.Describe();
        Ui.OpenRefineryPopup();
        // Pressing the slot opens the information card and chooses nothing. Only the card's own
        // button makes the choice.
        forge.Pick("old", "Slot");
        Assert.Null(Chosen);
        Press($"{Card}/ImageEquipmentInfo/Buttons/ButtonApply");
        Press(OnTab("SlotTopRight/Cell"));
        // The preview shows the gear as it would be after success: old is at level 7, so its name
        // carries +8.
        Assert.Contains("+8", TextOf($"{Card}/ImageEquipmentInfo/ItemName"));

        forge.Pick("old", "Slot");
        Press($"{Options}/TextOptionAttr/Button");
        Assert.Equal(("1912 ElementalDisplay", forge["old"]), (Shown, Chosen));
        Press(OnTab("SlotTopRight/Cell"));
        // Each inheritance tab needs a source and then a goal before it has a result to preview.
        foreach (int page in (int[])[31, 32, 33])
        {
            Ui.ShortCutRefinery(page, "");
            forge.Pick("old");
            forge.Pick("ultimate");
            Press(OnTab("SlotTopRight/Cell"));
        }
        Assert.Equal(Say("A03_TXT_485"), forge.Ask(() => Press($"{Options}/TextOptionUltimate/Button")));
        Assert.Equal((true, before), (IsShown(Card), forge.Describe()));
    }

    [Fact]
    public void The_making_page_can_show_gear_and_lead_on_from_there()
    {
        // The cast needs the making page to be open, so each use follows a shortcut to code 44.
        void Open() => ((MakingPage)Page).OpenGearPopup(forge["old"], isPreview: false);
        Ui.ShortCutRefinery(44, "");
        Open();
        Press($"{Card}/ImageEquipmentInfo/Buttons/ButtonApply");
        // On the making page the card's button only selects the gear and closes the card. It does
        // not change the tab.
        Assert.Equal((forge["old"], false, "1944 MarbleDisplay"), (((MakingPage)Page).SelectedGear, IsShown(Card), Shown));
        (string, string)[] ways = [("Rare", "1922 ComposeDisplay"), ("Attr", "1912 ElementalDisplay"), ("Piercing", "1942 RuneDisplay")];
        foreach (var (block, shown) in ways)
        {
            // The press at the end of the last round left this tab, so each round has to come back
            // first.
            Ui.ShortCutRefinery(44, "");
            Open();
            Press($"{Options}/TextOption{block}/Button");
            Assert.Equal((shown, forge["old"], false), (Shown, Chosen, IsShown(Card)));
        }
        Page.Call("ShortCutEnchantElement", forge.Id("old"));
        Assert.Equal(("1912 ElementalDisplay", forge["old"]), (Shown, Chosen));
        Page.Call("ShortCutRuneEnchant", true);
        Assert.Equal(("1913 RuneDisplay", forge["old"]), (Shown, Chosen));
    }

    [Fact]
    public void Composing_fills_its_slots_with_the_least_and_a_scroll_blesses()
    {
        // The blessing is made certain so that the result can be checked without luck.
        forge.Tables.items.First(item => item.itemId == Items.BlessScroll + 1).value1 = Odds.Certain;
        Ui.ShortCutRefinery(21, forge.Id("helmet0"));
        // Choosing helmet0 fills both material slots by itself with the lowest levels, 1 and 2,
        // which leaves only helmet3 in the list.
        Assert.Equal([forge["helmet3"]], Listed);
        // Emptying the slot returns helmet1 to the list, below helmet3 because the higher level
        // comes first. With one slot empty the work is then refused.
        Press(OnTab("SlotBotLeft/ButtonDelete"));
        Assert.Equal([forge["helmet3"], forge["helmet1"]], Listed);
        Assert.Equal(Say("A05_TXT_176"), forge.Ask(() => Apply()));

        forge.Pick("helmet3");
        Press(OnTab("ImageMidBg/SlotBlessed/Toggle0/Cell"));
        forge.Ask(() => Assert.Equal("906", Apply()));
        // Helmet3 takes the free slot, so it goes together with helmet2. The result stays
        // tradeable because nothing bound went into it.
        Assert.True(forge["helmet0"] is { Tier: 3, IsBlessed: true, Owned: false });
        Assert.Equal((null, null, null), (Chosen, forge["helmet2"], forge["helmet3"]));
    }

    [Fact]
    public void Composing_does_without_bless_scrolls_where_the_server_has_none()
    {
        Config.GameConfig.BlessScrollEnabled = false;
        Ui.ShortCutRefinery(21, forge.Id("helmet0"));
        Assert.Equal(("900", Say("A05_TXT_071", 0)), (TextOf(OnTab("ImageBotLeftBg/Price/Text")), TextOf(OnTab("ImageBotRightBg/TextValue"))));
        forge.Ask(() => Apply());
        Assert.Equal((3, null), (forge["helmet0"].Tier, Chosen));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Composing_takes_dear_gear_last_and_one_question_names_all_that_goes(bool areBothDear)
    {
        // Enchant levels of 0 make helmet1 and helmet2 cheaper than helmet3 at level 3, though an
        // element level still makes a helmet worth a warning. Helmet2 is also bound, which will
        // bind the result.
        forge.Game.Change(_ =>
        {
            (forge.Saved("helmet1").enchantLevel, forge.Saved("helmet1").attrEnchantLevel) = (0, 2);
            (forge.Saved("helmet2").enchantLevel, forge.Saved("helmet2").attrEnchantLevel, forge.Saved("helmet2").owned) = (0, areBothDear ? 1 : 0, true);
        });
        Ui.ShortCutRefinery(21, forge.Id("helmet0"));
        Assert.Equal([forge["helmet3"]], Listed);
        // Pressed directly and not through Apply, which reports only the key of the closing
        // sentence, while this test needs the whole text.
        Press(OnTab("ButtonApply"));
        // The helmets share one title, so two losses are told as one name with a count.
        string title = forge["helmet1"].Title, goes = Say("A05_TXT_902", areBothDear ? $"{title} × 2" : title), binds = Say("A05_TXT_059");
        Assert.Equal($"{goes}\n{binds}", TextOf($"{Alert}/ImageBoard/Text"));
        forge.Ask(() => Press($"{Alert}/ButtonApply"));
        Assert.True(forge["helmet0"] is { Tier: 3, Owned: true });
    }

    [Fact]
    public void A_goal_is_of_the_sources_slot_and_gains_by_it()
    {
        Ui.ShortCutRefinery(31, "");
        forge.Pick("helmet2");
        // Helmet3 is left out because its level 3 is above the source's 2 and it would gain
        // nothing.
        Assert.Equal([forge["helmet1"], forge["helmet0"]], Listed);
        Press(OnTab("ToggleBg/Toggle1"));
        forge.Pick("old");
        Assert.Equal([forge["ultimate"], forge["new"]], Listed);
        forge.Pick("new");
        // The goal is tradeable, so 059 asks about binding it, and 217 asks about the levels that
        // are lost on the way.
        forge.Ask(() => Assert.Equal("059 217", Apply()));
    }

    [Theory]
    [InlineData(UltimateGear.MaxAwakening, false)]
    [InlineData(UltimateGear.MaxAwakening + 1, true)]
    public void Levels_that_ultimate_gear_cannot_hold_are_lost_only_after_a_question(int level, bool isAsked)
    {
        // At the limit the whole level fits and 217 must stay away. One level more cannot be held,
        // so it must be asked.
        forge.Game.Change(hero => forge.Saved("old").enchantLevel = level);
        Ui.ShortCutRefinery(31, "");
        forge.Pick("old");
        forge.Pick("ultimate");
        forge.Ask(() => Assert.Equal(isAsked, Apply().Contains("217")));
    }

    [Fact]
    public void A_goal_at_its_own_limit_is_refused_before_any_question()
    {
        forge.Game.Change(hero =>
            (forge.Saved("old").enchantLevel, forge.Saved("ultimate").awakeningLevel) = (UltimateGear.MaxAwakening + 1, UltimateGear.MaxAwakening));
        Ui.ShortCutRefinery(31, "");
        forge.Pick("old");
        forge.Pick("ultimate");
        // The source is above the limit too, which would otherwise bring up 217. The empty answer
        // shows that the refusal came before that question.
        Assert.Equal(Say("A05_TXT_901"), forge.Ask(() => Assert.Equal("", Apply())));
    }

    [Fact]
    public void An_emblem_is_enchanted_without_the_window_and_is_no_work_at_its_last_level()
    {
        forge.Tables.gearEnchantRecipes[^1].successRate = Odds.Certain;
        var emblem = NewGear.Make(forge.Game.Realm.Data, Gears.Id(GearKind.Emblem, 0, 1), grade: 1, new(1));
        (emblem.equippedGearSlotId, emblem.enchantLevel) = (12, Gears.MaxEnchantLevel - 1);
        forge.Game.Change(hero => hero.Gears.Add(emblem));
        // For an emblem this call sends the enchant request itself, so the level rises by one to
        // the maximum while the window stays closed.
        forge.Ask(() => Ui.OnGoRefinery(11, $"{emblem.id}"));
        Assert.Equal((Gears.MaxEnchantLevel, false), (emblem.enchantLevel, IsShown(Window)));

        Ui.OpenRefineryPopup();
        ((GearDisplay)Page.Display).OpenGearPopup(Own.FindGear($"{emblem.id}"), isPreview: false);
        Assert.False(IsShown($"{Options}/TextOptionRare/Button"));
        InfoCard.Over(Hud(Window)).Close();
        forge.Pick("worn");
        // Picking the worn gear first switches to the list of worn things. After the press on its
        // last row the work must be refused in the same words as an unfilled composition.
        Press(OnPage($"RightDisplay/Panel/List/Viewport/Content/Row{Listed.Length - 1}/Tab"));
        Assert.Equal(Say("A05_TXT_176"), forge.Ask(() => Apply()));
    }

    [Fact]
    public void Monsters_leave_every_material_that_the_refinery_takes()
    {
        var luck = new Random(1);
        // The fixed seed makes the draws repeatable, and their large number gives rare materials a
        // chance to turn up.
        HashSet<int> found = [.. Enumerable.Range(0, 20_000).Select(_ => Materials.Find(monsterLevel: 100, luck))];
        // The outfit put the refinery's materials into the bag. Slots with item id 0 hold gear and
        // are passed over.
        Assert.All(forge.Game.Saved.Bag.Where(slot => slot.cm_itemId != 0), slot => Assert.Contains(slot.cm_itemId, found));
    }
}

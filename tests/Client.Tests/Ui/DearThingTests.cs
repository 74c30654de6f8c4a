/*
 * Presses one button at a time and checks that the saved hero has lost nothing dear by it. Outfit
 * gives him gear, materials, pets and beads, and Treasures writes down what he has as a set of
 * lines, taken before and after the press. The first theory runs the hand-written Ways through
 * bag, costumes, pets, beads and lands, and wants a question on the screen. The second finds the
 * refinery tabs by reflection, and OpenTab, Choose and PressOnce try their buttons with each row
 * of gear and both kinds of gold.
 */
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.Forge;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>
/// All that a hero has is dear, and can be traded. One press without an answer takes nothing of it away: no thing, no work that has gone into one, and
/// not the right to trade it. Each tab of both refineries is found by itself.
/// </summary>
public sealed class DearThingTests : IDisposable
{
    const string BagPage = "PanelPopupCharacter/PopupBackground/Display1", CostumePage = "PanelPopupCharacter/PopupBackground/Display2/ImageBackground",
        PetPage = "PanelPopupPet/PopupBackground/Displays/Display0", BeadPage = "PanelPopupPet/PopupBackground/Displays/Display1",
        Exchange = "PanelPopupExchangeEssence/PopupBackground", CardOfBag = "PanelPopupCharacterPopup";

    const string Dialogue = "Modal Panel/Model Dialogue Panel", PetAlert = "PanelPopupPet/PopupAlert", GearAlert = $"{CardOfBag}/ImageDisassembleConfirm";

    /// <param name="Press">opens the window, and presses the button.</param>
    sealed record Way(string Question, Action<DearThingTests> Press);

    /// <summary>
    /// Each way stops right after the press that could cost something and leaves the question
    /// unanswered. Question is the window that must then be open.
    /// </summary>
    static readonly Dictionary<string, Way> Ways = new()
    {
        ["gear taken apart"] = new(GearAlert, test => test.PressOnCard("plain", "ButtonDisasmb")),
        ["several taken apart"] = new(GearAlert, test =>
        {
            test.OpenBag();
            Press($"{BagPage}/Inventory/ButtonDisassemble");
            // Marks the gear for taking apart, since the button before it has turned the bag to
            // choosing.
            test.Tap(test.forge.SlotOf("plain").slotNo);
            Press($"{BagPage}/ImageCenterBackground/Disassemble/ButtonDisassemble");
        }),
        ["costume tickets dismantled"] = new(Dialogue, test => test.PressOnCard(SlotOf(Items.CostumeTicket + 1).SlotNo, "ButtonSell")),
        ["costume dismantled"] = new(Dialogue, test =>
        {
            Ui.OpenCharacterPopup(PopupCharacterControl.CostumeTab);
            test.Game.Frame(8);
            Press($"{CostumePage}/ImageCostumeList/Scroll View/Viewport/Content/ToggleCostume0");
            Press($"{CostumePage}/ImageCostumeEnchant/ButtonDisassemble");
        }),
        ["pet raised"] = new(PetAlert, _ =>
        {
            Ui.OpenPetPopup();
            Press($"{PetPage}/PetEquipe/ButtonLevelUp");
        }),
        ["pet released"] = new(PetAlert, _ => Release("ButtonDisassemble")),
        ["pet released for diamonds"] = new(PetAlert, _ => Release("ButtonDiaDisassemble")),
        ["beads used up"] = new(PetAlert, _ =>
        {
            Ui.OpenPetPopup(1);
            Press($"{BeadPage}/BeadInventory/Inventory/View/List/Grid0/InvenItem000");
            Press("PanelPopupPet/PopupBeadInfo/PopupBackground/ButtonLevelUp");
            // The second bead is the one to be used up. Outfit puts one each into slots 0 and 1
            // for this.
            Press($"{BeadPage}/BeadInventory/Inventory/View/List/Grid0/InvenItem001");
            Press($"{BeadPage}/BeadLevelUp/ButtonLevelUp");
        }),
        ["land begun anew"] = new(Dialogue, _ =>
        {
            Ui.OpenExchangeEssencePopup();
            Hud($"{Exchange}/DisplayExchangeEssence/Panel/Continents").Get<PagedView>()[0].Get<Button>().Press();
            Press($"{Exchange}/DisplayExchangeEssenceDetail/ButtonAllReset");
        }),
    };

    /// <summary>
    /// A new class of tab becomes a case without being listed here. It must be reachable through
    /// OpenTab, or its case fails.
    /// </summary>
    static IEnumerable<Type> Tabs => typeof(WorkDisplay).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(WorkDisplay)) && !type.IsAbstract);

    public static TheoryData<string> AllTabs => [.. Tabs.Select(tab => tab.Name)];
    public static TheoryData<string> AllWays => [.. Ways.Keys];

    /// <summary>
    /// xUnit makes a new instance of the class for each case, so each one starts with a freshly
    /// outfitted hero.
    /// </summary>
    readonly Forge forge = new(Outfit);

    PlayedGame Game => forge.Game;

    public void Dispose() => forge.Dispose();

    /// <summary>
    /// Clears the bag and the gear first, so that the rows of the refineries hold only what is made
    /// here. The ids let the tests find a gear by its name.
    /// </summary>
    static void Outfit(Realm realm, Hero hero, Dictionary<string, Guid> ids)
    {
        const int guardian = 11;
        hero.Self.heroId = guardian;
        hero.Bag.Clear();
        hero.Gears.Clear();
        // Counts down with each gear but the plain one, so levels and runes differ: sword1 gets
        // level 14 and a rune of 14, helmet3 gets 9 for both. Losing the best one therefore shows
        // in Treasures.
        int best = 15;
        void Carry(string name, int type, int tier, int grade, int classId = 1)
        {
            var gear = NewGear.Make(realm.Data, Gears.Id(type, classId, tier), grade, new(best), owned: false);
            int[] runes = [.. realm.Data.Tables.gearTypeRunes.Where(row => row.gearType == type).Select(row => row.runeId)];
            (gear.enchantLevel, gear.attrEnchantLevel) = (name == "plain" ? 0 : --best, 1 + best % 3);
            // The guardian's class, 11, takes the other branch: his gear has no runes and no
            // level, but an awakening of 2.
            if (classId < 10) gear.runes = [new() { id = runes[best % runes.Length], value = best }];
            else (gear.enchantLevel, gear.awakeningLevel) = (0, 2);
            new Bag(hero).Put(gear);
            ids[name] = gear.id;
        }
        foreach (string sword in (string[])["sword1", "sword2", "sword3"]) Carry(sword, GearKind.Sword, tier: 7, grade: 4);
        foreach (string helmet in (string[])["helmet1", "helmet2", "helmet3"]) Carry(helmet, GearKind.Helmet, tier: 2, grade: 3);
        Carry("ultimate", GearKind.Sword, tier: 9, grade: 5, guardian);
        Carry("plain", GearKind.Boots, tier: 2, grade: 3);

        int[] stock = [ItemKind.ElementStone, ItemKind.Rune, ItemKind.ArmorRune, ItemKind.JewelShard, ItemKind.Orichalcum, ItemKind.Moonstone,
            ItemKind.ShiningOrichalcum, ItemKind.ProtectionScroll, ItemKind.MarblePiece, ItemKind.UltimateGemPiece, ItemKind.UltimateGem,
            ItemKind.AwakeningBoard, ItemKind.BrilliantOrichalcum, ItemKind.Catalyst];
        // 99 of each, so that no work is refused for want of material and using some doesn't use
        // up the item. The assertion stops the test here if the bag has no room.
        foreach (var item in realm.Data.Tables.items.Where(item => stock.Contains(item.itemType))) Assert.True(new Bag(hero).Put(item.itemId, 99, owned: false));
        Assert.True(new Bag(hero).Put(Items.CostumeTicket + 1, 4, owned: false));

        // Unbound, so that a press that binds a pet changes its line in Treasures. Level 2 is set
        // for those at home and the equipped ones alike.
        foreach (var pet in hero.Of<PetsOwned>().AtHome.Concat(hero.Of<PetsOwned>().Equipped)) (pet.level, pet.owned) = (2, false);
        for (int slotNo = 0; slotNo < 2; slotNo++)
            hero.Of<BeadsOwned>().Loose.Add(new() { accountHeroBeadId = Guid.NewGuid(), slotNo = slotNo, beadId = 1, beadRankId = 1, beadLevel = 1, exp = 5 });
    }

    /// <summary>Levels, elements and runes can be handed on, so what counts is the best that there is of each.</summary>
    HashSet<string> Treasures()
    {
        // Read from the saved hero and not from the client's picture of him. At least one gear
        // must be left, since Max throws on an empty list.
        var hero = Game.Saved;
        var gears = hero.Gears;
        // A best level of 14 gives the lines "level 1" to "level 14". If it falls to 13, "level
        // 14" is missing and counts as lost, while a rise only adds lines.
        static IEnumerable<string> UpTo(float best, string name) => Enumerable.Range(1, (int)best).Select(step => $"{name} {step}");
        return
        [
            .. gears.Select(gear => $"gear {gear.id}, bound: {gear.owned}"),
            .. UpTo(gears.Max(gear => gear.enchantLevel), "level"), .. UpTo(gears.Max(gear => gear.awakeningLevel), "awakening"),
            .. UpTo(gears.Max(gear => gear.attrEnchantLevel), "element"),
            .. gears.SelectMany(gear => gear.runes ?? []).SelectMany(rune => UpTo(rune.value, $"rune {rune.id}")),
            .. hero.Bag.Where(slot => slot.cm_itemId > 0).Select(slot => $"item {slot.cm_itemId}"),
            .. hero.Of<PetsOwned>().AtHome.Concat(hero.Of<PetsOwned>().Equipped).Select(pet => $"pet {pet.accountHeroPetId}, bound: {pet.owned}"),
            .. hero.Of<BeadsOwned>().Loose.Select(bead => $"bead {bead.accountHeroBeadId}"),
            .. hero.Of<Wardrobe>().Costumes.Select(costume => $"costume {costume.id}"),
            .. hero.Of<EssenceTurns>().ByContinent.Select(turn => $"turn {turn.Value.No} of land {turn.Key}"),
        ];
    }

    [Theory, MemberData(nameof(AllWays))]
    public void Nothing_dear_leaves_a_window_by_one_press(string way)
    {
        var before = Treasures();
        Game.Ask(() => Ways[way].Press(this));
        // Only lines that have gone matter, and gains are ignored. A thing that has become bound
        // counts as gone too, because its line now reads differently.
        Assert.Empty(before.Except(Treasures()));
        // Without this a press that does nothing at all would pass.
        Assert.True(IsShown(Ways[way].Question), "the press has asked nothing");
    }

    void OpenBag()
    {
        Ui.OpenCharacterPopup(PopupCharacterControl.InventoryTab);
        Game.Frame(8);
    }

    /// <summary>
    /// Calls the cell's own handler, so the cell needn't be in view.
    /// </summary>
    void Tap(int slotNo) => Hud($"{BagPage}/ImageInventory").Get<BagGrid>().CellOf(slotNo).Tapped();

    void PressOnCard(string gear, string button) => PressOnCard(forge.SlotOf(gear).slotNo, button);

    void PressOnCard(int slotNo, string button)
    {
        OpenBag();
        Tap(slotNo);
        // The card can hold hidden buttons of the same name. Single fails unless exactly one is
        // active.
        Hud(CardOfBag).GetInChildren<Button>().Single(found => found.Name == button && found.Object.IsActiveInTree).Press();
    }

    static void Release(string button)
    {
        Ui.OpenPetPopup();
        Press($"{PetPage}/PetEquipe/Stage/ButtonBag");
        Press($"{PetPage}/PetInventory/Inventory/View/List/Grid0/InvenItem000");
        Press($"PanelPopupPet/EquipmentInfo/PopupPetInfo/BasicOption/Sections/ButtonSection/{button}");
    }

    // --- The refineries ---

    [Theory, MemberData(nameof(AllTabs))]
    public void No_work_takes_anything_dear_by_one_press(string tab)
    {
        // Once with free gold alone and once with bound gold alone.
        foreach (bool isGoldBound in (bool[])[false, true])
        {
            Pay(isGoldBound);
            OpenTab(tab);
            // Tabs for gear are tried with each listed row, others once. The count is taken before
            // any press, so the list may be shorter later on.
            int rows = Page.Display is GearDisplay ? Listed.Length : 1;
            // The names are copied, because PressOnce opens the tab anew and has to look for the
            // buttons again.
            foreach (string button in Buttons.Select(button => button.Name).ToArray())
            {
                bool isOfUse = false;
                // The |= doesn't stop at the first success, so the remaining rows are pressed as
                // well.
                for (int row = 0; row < rows; row++) isOfUse |= PressOnce(tab, row, button);
                // A single row that gets an answer is enough. If none does, the case would prove
                // nothing about this button.
                Assert.True(isOfUse, $"{button} has done nothing");
            }
        }
    }

    static IEnumerable<Button> Buttons =>
        Page.Display.Object.GetInChildren<Button>().Where(button => button.Name.StartsWith("ButtonApply", StringComparison.Ordinal));

    /// <returns>whether the gear of that row is of use: the game has asked something, or sent a request.</returns>
    bool PressOnce(string tab, int row, string button)
    {
        // Opened anew for each press, so that choices and questions of the one before don't
        // linger.
        OpenTab(tab);
        if (Page.Display is GearDisplay && row >= Listed.Length) return false; // plain work may have left less to do
        Choose(row);
        // Taken after the choosing, so that only the press itself is judged.
        var before = Treasures();
        Game.Sent.Clear();
        Game.Ask(Buttons.Single(one => one.Name == button).Press);
        Assert.True(before.IsSubsetOf(Treasures()), $"row {row}, {button}: lost {string.Join("; ", before.Except(Treasures()))}");
        // The list of requests was emptied just before the press, so whatever is in it comes from
        // this press.
        return IsShown(Hub + "PopupAlert") || Game.Sent.Count > 0;
    }

    /// <summary>
    /// The first part of the page's path, so the same code finds the alerts of either refinery.
    /// </summary>
    static string Hub => OnPage("").Split('/')[0] + "/";

    void Pay(bool isGoldBound)
    {
        const int rich = 50_000_000;
        // One purse is empty and the other full, so any work has to be paid from the chosen kind.
        // The saved hero and the client's are set together, so that they agree.
        var (gold, ownGold) = isGoldBound ? (0, rich) : (rich, 0);
        (Game.Saved.Self.gold, Game.Saved.Self.ownGold) = (Own.Gold, Own.OwnGold) = (gold, ownGold);
    }

    /// <summary>Turns to a tab by the name of its class, wherever a page has it.</summary>
    static void OpenTab(string name)
    {
        // Both refineries are searched page by page. The code for a page is its number times ten
        // plus one, so page 3 is opened with 31.
        foreach (var open in (Action<int>[])[code => Ui.ShortCutRefinery(code, ""), code => Ui.ShortCutUltimateRefinery(code, "")])
        {
            Ui.OnCloseRefineryPopup();
            for (int page = 1; page <= 4; page++)
            {
                open(page * 10 + 1);
                // No page has opened, so this refinery has no more of them and the search goes on
                // with the next.
                if (Page == null) break;
                foreach (var entry in Hud(OnPage("Toggles")).Children) entry.Active = true; // some are only for other servers' templates
                for (int tab = 0; tab < 4; tab++)
                {
                    Page.ChangeDisplayMenuPage(tab);
                    if (Page.Display.GetType().Name != name) continue;
                    if (Page.Display is GearDisplay) ShowBag();
                    return;
                }
            }
        }
        Assert.Fail($"No page has the tab {name}");
    }

    /// <summary>Chooses the gear of a row, and then the first of all that the tab wants besides.</summary>
    static void Choose(int row)
    {
        const string material = "ImageMidBg/Resource/ResourcesSlot/SlotGearMaterial/Cell";
        if (Page.Display is GearDisplay gears)
        {
            Pick(gears, row);
            // Other gear tabs want further pieces, so up to two more are taken. The first row is
            // picked each time, as the list is read anew after every pick.
            if (gears is not ReinforceDisplay)
                for (int more = 0; more < 2 && Listed.Length > 0; more++) Pick(gears, 0);
        }
        string[] choices = ["ToggleList/Toggle0", "MakingList/Slots/Viewport/Content/Row0", "ImageMidBg/Resource/Bottom/ImageBotLeftBg",
            "ImageMidBg/Resource/SlotComposeProtectionItem/Toggle", material];
        // Each tab has only some of these, and those that aren't shown are skipped. Pressing the
        // material's cell opens the popup from which the gear is then taken below.
        foreach (string choice in choices)
            if (IsShown(OnTab(choice))) Press(OnTab(choice));
        if (!IsShown(OnTab(material))) return;
        Press($"{Hub}PopupSelectAdjuvant/PopupBackground/Panel/Gears/Viewport/Content/Row0/Tab");
        Press($"{Hub}PopupSelectAdjuvant/PopupBackground/ButtonApply");
    }

    static void ShowBag()
    {
        if (!IsOn(OnPage("RightDisplay/Toggles/Toggle1"))) Press(OnPage("RightDisplay/Toggles/Toggle1"));
    }

    /// <summary>
    /// Choosing may itself raise questions, one after another. They are agreed to here, so that
    /// none is left to be taken for the answer to the press under test.
    /// </summary>
    static void Pick(GearDisplay display, int row)
    {
        display.Choose(Listed[row]);
        while (IsShown(Hub + "PopupAlert")) Press($"{Hub}PopupAlert/PopupBackground/ButtonApply");
    }
}

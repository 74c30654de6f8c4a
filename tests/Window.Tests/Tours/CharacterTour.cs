/*
 * Goes through the tabs of the character window and then the warehouse, taking a picture at each
 * stop. Prepare fills the hero with gear, points, a costume, a mount and stars before the windows
 * open, so that the tabs have something to show. The visits form one continuous path: each starts
 * where the last one ended, so moving or removing one can break those after it.
 */
using Zererizoz.Client;
using Zererizoz.LocalRealm;

namespace Zererizoz.WindowTests;

public sealed class CharacterTour
{
    const string Window = "PanelPopupCharacter/PopupBackground/";

    static void Prepare(Realm realm, Hero hero)
    {
        // The fixed seed makes the same gear on each run, which keeps the pictures comparable.
        var (luck, bag) = (new Random(5), new Bag(hero));
        // Of the 14 pieces, numbers 0, 4, 8 and 12 are weapons and the other ten are not. Grades
        // run from 1 to 5 and start over, so piece 5 has grade 1 again and the last piece has
        // grade 4.
        for (int i = 0; i < 14; i++) bag.Put(NewGear.Find(realm.Data, NewGear.IdFor(hero, 90, isWeapon: i % 4 == 0, luck), i % 5 + 1, luck));
        bag.Put(Items.CostumeTicket + 1, 4);
        (hero.Self.statPoint, hero.Self.statAutoDistribution, hero.CostumeId) = (12, false, hero.Of<Wardrobe>().Costumes[1].id);
        (hero.Of<Stable>().Level, hero.Of<Stable>().LevelExp, hero.Of<Stable>().Charms[1]) = (4, 180, 6);
        (hero.Of<ItemGifts>().PatternId, hero.Of<ItemGifts>().PatternEnd) = (2, realm.In(TimeSpan.FromHours(30)));
        hero.Skills[0].skillDegree = 25;
        // Seventeen stars at twelve to a cycle: stars 0 to 11 fill cycle 1 as entries 1 to 12, and
        // stars 12 to 16 become entries 1 to 5 of cycle 2. The second cycle is thus shown partly
        // done.
        hero.Of<StarMap>().Entries.AddRange(Enumerable.Range(0, 17).Select(star => new Protocol.WPDAHConstellationStepEntry
        {
            constellationId = 2, step = 1, cycle = star / 12 + 1, entryId = star % 12 + 1, activated = true,
        }));
    }

    [Theory, InBothLanguages]
    public void The_eight_tabs_and_the_warehouse(string language)
    {
        using var tour = new Tour(language, Prepare);
        // Taps the buttons in order and takes one picture at the end. With no buttons it pictures
        // whatever is showing, as "stats" and "vip" do.
        void Visit(string name, params string[] buttons)
        {
            foreach (string button in buttons) tour.Tap(Window + button);
            tour.Look($"hero-{name}", after: 0.3f);
        }
        tour.Open("Character");
        Visit("stats");
        Visit("points", "Display0/Toggles/Toggle1", "Display0/DisplayStat/ImageBackground/ImageAgility/Stepper/ButtonPlus");
        Visit("orbs", "Display0/Toggles/Toggle2");
        Visit("inventory", "Toggles/Toggle1");
        Visit("picks", "Display1/Inventory/ButtonDisassemble", "Display1/ImageCenterBackground/Disassemble/Image/Toggle1");
        Visit("costumes", "Toggles/Toggle2");
        Visit("costume-help", "Display2/ImageBackground/ButtonHelp");
        Visit("skills", "Toggles/Toggle3");
        Visit("tradition", "Toggles/Toggle4");
        Visit("flight", "Toggles/Toggle5");
        Visit("contents", "Display5/ImageCenterBackground/FlyContents/ButtonHelp");
        Visit("breaths", "Display5/ImageCenterBackground/ButtonReinforcementBreath");
        Visit("breath-sets", "Display5/BackgroundReinforcementBreath/BackgroundBreath/ButtonAdditionalBuff");
        // The breath page covers the flight page, so ButtonBack has to come first or the spell's
        // button could not be reached.
        Visit("spell", "Display5/BackgroundReinforcementBreath/BackgroundList/ButtonBack", "Display5/ImageCenterBackground/ButtonSpellOfTheWitch");
        Visit("sky", "Toggles/Toggle6");
        Visit("constellation", "Display6/ImageCenterBackground/ImageMain/Constels/ButtonConstel02");
        Visit("resources", "Toggles/Toggle7");
        GameUI.Inst.ShowVipLevelUpEffect(3);
        Visit("vip");
        tour.Tap(Window + "ButtonClose");

        // Finds the four tickets that Prepare put in the bag; without them the next line would
        // have no slot to read.
        var tickets = Running.Hero.InventoryList.Find(slot => slot.SlotItemId == Items.CostumeTicket + 1);
        GameUI.Inst.OnDisassembleCostumeTicket(tickets.SlotNo, tickets.Count, tickets.IsExtraSlot);
        tour.Look("hero-tickets");
        // Answers with the second button of the dialog, clearing it away before the warehouse
        // opens.
        tour.Tap("Canvas2/Modal Panel/Model Dialogue Panel/Button Panel/Button2");

        const string warehouse = "PanelPopupWarehouse/PopupBackground/";
        tour.Open("Warehouse");
        // Slot numbers are padded to three digits, so 2 becomes InvenItem002.
        foreach (int slotNo in new[] { 2, 9, 12 })
        {
            tour.Tap($"{warehouse}ImageInventory/View/List/Grid0/InvenItem{slotNo:000}");
            tour.Until($"{warehouse}ImageWarehouse");
        }
        tour.Look("warehouse", after: 2);
        tour.Tap(warehouse + "Warehouse/ButtonGoldManagement");
        tour.Look("warehouse-gold");
    }
}

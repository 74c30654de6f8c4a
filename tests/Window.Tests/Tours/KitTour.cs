/*
 * Fills one sheet of shared interface parts with the hero's things and with made-up values, then
 * pictures it in several states. The parts are set directly through KitSheet, while tabs, a bag
 * page and the help are tapped as a player would. The handler on the tabs swaps the model, so it
 * has to be in place before the first tap.
 */
using Zererizoz.Client;
using Zererizoz.Client.Tests;
using static Zererizoz.Client.Running;

namespace Zererizoz.WindowTests;

public sealed class KitTour
{
    const string Sheet = KitSheet.Path;

    [Theory, InBothLanguages]
    public void The_shared_parts_show_the_heros_things(string language)
    {
        // The slot count is changed in the realm before the hero enters, so the client starts out
        // with it.
        using var tour = new Tour(language, (_, hero) => hero.Self.inventorySlotCount = 87);
        var sheet = new KitSheet();
        sheet.Heroes.Show(
            [1, 2, 3, 4], (NameCard card, int n) => card.Show(new("Mirabel", n % 3 + 1, n) { Level = 90 - n, Rank = n, Value = "12,400" }), _ => { });
        sheet.Heroes.Choose(1);
        sheet.Grid.Show(Enumerable.Range(0, 15), (ThingCell cell, int n) => ShowState(cell, n));
        sheet.Rewards.Show([Money.OwnGold, Money.StarEssence, Money.Heart, Money.FamePoint], (ThingCell cell, Money money) => cell.ShowMoney(money, 12_500));
        sheet.Timer.For(100_000);
        sheet.Stepper.Begin(new(1, 99));
        sheet.Price.Show(Money.TotalGold, 1_200);
        sheet.Part<PriceTag>("Buying/Dear").Show(Money.Dia, 300_000);
        sheet.Bag.ShowBag();
        // Tab 1 shows a monster and the others a pet. The pet is looked up at the tap, and the
        // hero must have one equipped.
        sheet.Tabs.Changed.On(sheet.Window, tab =>
        {
            if (tab == 1) sheet.Model.ShowMonster(4);
            else sheet.Model.ShowPet(Hero.EquippedPetList[0].HeroPet.PetId);
        });
        sheet.Model.ShowHero(HeroLook.Of(Hero));
        tour.Look("kit");

        tour.Tap($"{Sheet}/Tabs/Toggle1");
        tour.Tap($"{Sheet}/Bag/Pages/Toggle4");
        // Played right before the look, which waits 0.6 seconds, so that the picture can catch the
        // effect.
        ResultEffect.Play(Attempt.Success, sheet.Heroes.Object);
        tour.Look("kit-monster");
        tour.Tap($"{Sheet}/Tabs/Toggle2");
        // Takes the index of the last entry from the row itself, so no number of pages is written
        // down here.
        sheet.Bag.GoTo(sheet.Bag.Need("Pages").ChildCount - 1);
        tour.Tap($"{Sheet}/Bag/Rental/ImageHelp");
        ResultEffect.Play(Attempt.Failure, sheet.Heroes.Object);
        tour.Look("kit-pet");
        sheet.Model.ShowMount(3);
        tour.Look("kit-mount", after: 1.5f);
    }

    /// <summary>
    /// Gives each of the cells 0 to 14 its own state. The marks are set one by one: 1 is chosen, 8
    /// ticked, 9 covered, and 10 has a notice.
    /// </summary>
    static void ShowState(ThingCell cell, int number)
    {
        // Needs five equipped gears. Cells 6 and 7 show 150 and 300 of a material, and cells 8 to
        // 14 take every ninth item, up to index 126 of the list.
        if (number < 5) cell.Show(Hero.EquippedHeroGearList[number].HeroGear);
        else if (number == 5) cell.Show(Hero.EquippedPetList[0].HeroPet);
        else if (number < 8) cell.Object.Add<MaterialCell>().Show(Hero.InventoryList[0].SlotItemId, (number - 5) * 150);
        else cell.ShowItem(Config.ItemList[number * 9].ItemId, number, isBound: true);
        (cell.IsChosen, cell.IsTicked, cell.IsCovered, cell.HasNotice) = (number == 1, number == 8, number == 9, number == 10);
        if (number == 11) cell.ShowCoolDown(2.4f, 4);
    }
}

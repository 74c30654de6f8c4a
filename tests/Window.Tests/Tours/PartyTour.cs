/*
 * Founds a party and then trades with a resident, in one run per language. The bag is set up
 * before the tour starts, so that the trade has known goods to offer. The party window comes
 * first, with an invitation, the heroes nearby and the applicants to a new party. After it closes,
 * the tour looks up a resident in the realm, finds his figure in the scene and touches it until
 * his panel opens the way to the trade.
 */
using Zererizoz.Client;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;

namespace Zererizoz.WindowTests;

public sealed class PartyTour
{
    const string Board = "PanelPopupParty/PopupBackground", FirstPage = "Cards/ScrollView/Viewport/Content/Page0";
    const string Table = "PopupDealInventory/PopupBackground";

    [Theory, InBothLanguages]
    public void A_veteran_founds_a_party_and_trades_with_a_resident(string language)
    {
        using var tour = new Tour(language, (realm, hero) =>
        {
            // Clearing the bag and the gear in no slot leaves just the goods put in below, while
            // worn gear stays. The seed 1 makes the same boots in every run.
            hero.Bag.Clear();
            hero.Gears.RemoveAll(gear => gear.equippedGearSlotId == 0);
            new Bag(hero).Put(NewGear.Make(realm.Data, Gears.Id(GearKind.Boots, 1, 5), 4, new Random(1)));
            new Bag(hero).Put(Items.Orichalcum, 12, owned: false);
            new Bag(hero).Put(Items.LargePotion, 40);
        });
        Running.Config.GameConfig.PartyInvitationPopupDisplayed = false; // so invitations wait in the window
        tour.Tap("PanelCharacterInfo/ButtonParty");
        tour.Visit($"{Board}/Toggles/Toggle2", "party-heroes");
        tour.Tap($"{Board}/Toggles/Toggle1");
        // The invitation comes in its own time, so its dialog is awaited and not tapped for.
        tour.Until("PanelPopupParty/Popup/PopupAlert");
        tour.Look("party-invitation");
        tour.Tap("PanelPopupParty/Popup/PopupAlert/PopupBackground/ButtonClose");
        tour.Tap($"{Board}/Display1/{FirstPage}/Member0");
        tour.Look("party-nearby");
        tour.Tap($"{Board}/Toggles/Toggle0");
        tour.Tap($"{Board}/Display0/ButtonCreate");
        // The new party needs time for residents to apply before its list is opened.
        tour.Wait(26);
        tour.Tap($"{Board}/Display0/InParty/ButtonStandBy");
        tour.Look("party-applications");
        tour.Tap($"Display3/{FirstPage}/user0/Buttons/Button0");
        tour.Wait(0.2f);
        // The path names whoever stands first in the list at that moment, so after the short pause
        // the tap goes to the row that is user0 by then.
        tour.Tap($"Display3/{FirstPage}/user0/Buttons/Button0");
        tour.Tap("Display3/ButtonClose");
        tour.Wait(4);
        tour.Tap($"{Board}/Display0/{FirstPage}/Member1");
        tour.Look("party-member");
        tour.Tap($"{Board}/Display0/InParty/DropMenu");
        tour.Look("party");
        tour.Tap($"{Board}/ButtonClose");

        // A resident on continent 0 with a total level of 30 or more will do; First throws if
        // there is none. The hero's id then leads from the realm's record to the figure the client
        // shows.
        var resident = tour.Realm.World.Residents.First(resident => resident is { Place.ContinentId: 0, Hero.TotalLevel: >= 30 }).Hero;
        var figure = SceneObject.All<CPlayerObject>().First(one => one.Record.AccountHeroId == resident.Id).Object;
        // A single touch may miss him, so it is repeated until the target panel shows, for at most
        // 90 seconds.
        tour.Until("a touch that meets him", () => Sitting.IsShown("PanelGame/TargetPlayer"), seconds: 90, meanwhile: () => tour.Touch(figure));
        tour.Visit("PanelGame/TargetPlayer", "hero-touched");
        tour.Tap("PanelGame/TargetPlayer/ImageMenu/ImageBg/ButtonCharInfo");
        tour.Tap("PanelPopupDetail/PopupBackground/Section2/ButtonExchange");
        tour.Look("trade-request");
        // The table is not there as soon as the request is made, and everything below lies in it.
        tour.Until(Table);
        // The grid itself is asked for its first cell, so no path to a cell has to be spelled out.
        tour.Tap(SceneObject.Named($"{Table}/ImageRight/ImageInventory").Get<BagGrid>().CellOf(0).Object);
        tour.Look("trade-card");
        tour.Tap(SceneObject.Named("ButtonIn"));
        // The offer is locked before the deal is struck, with the picture and its two seconds in
        // between.
        tour.Tap($"{Table}/ImageLeft/ImageBottom/ButtonLock");
        tour.Look("trade", after: 2);
        tour.Tap($"{Table}/ImageLeft/ImageBottom/ButtonDeal");
    }
}

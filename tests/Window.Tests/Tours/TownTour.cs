/*
 * Takes a veteran through the town's buttons, notices and map, then through a hunt in the field
 * that ends in his death. Each test prepares the realm's hero before he enters, and works through
 * the interface by paths, closing a panel before the next one is needed. The second test also
 * reaches into the realm to fell the hero, and pulls the network cable to see whether the death
 * panel returns after a lost link.
 */
using Zererizoz.Client;
using Zererizoz.Engine;

namespace Zererizoz.WindowTests;

public sealed class TownTour
{
    const string Corner = "PanelCharacterInfo/", Map = "PanelPopupMap/PopupBackground/", Close = "/PopupBackground/ButtonClose";

    [Theory, InBothLanguages]
    public void A_veteran_looks_round_in_town(string language)
    {
        // Changed on the realm's hero before he enters, so the client gets the level with the rest
        // of him.
        using var tour = new Tour(language, (_, hero) => hero.Self.vipLevel = 3);
        tour.Look("town");
        tour.Visit(Corner + "ButtonBuff", "town-buffs");
        // The button that opened the buffs also folds them away; the panel has no close button
        // used here.
        tour.Tap(Corner + "ButtonBuff");
        tour.Visit(Corner + "ButtonPvp", "town-pvp-modes");
        tour.Tap("PanelPvpMode/ImageBack");
        tour.Hold("PanelMenuRight/ButtonPotion");
        tour.Look("town-potions");
        tour.Tap("PanelPotion/ImageBack");
        tour.Visit("PanelMenuRight/ButtonSubMenu", "town-notices-folded");
        tour.Tap("PanelMenuRight/ButtonSubMenu");
        tour.Visit("PanelMinimap/Image/ButtonTime", "town-time");
        tour.Tap("PanelPopupTime/Background/ButtonClose");
        tour.Open("Notice");
        tour.Look("town-notices", after: 1);
        tour.Tap("PanelPopupNotice" + Close);
        tour.Touch(SceneObject.Named("npc_0003"));
        tour.Look("town-blessing");
        tour.Tap("Canvas/PopupBuff" + Close);
        tour.Visit("PanelMenuBottom/Toggle", "town-menus");
        tour.Tap("PanelMenuBottom/Background");
        tour.Visit("PanelMinimap/Map", "map-town");
        // Leafs through the toggles of Display1, so it has to come before the tap that switches
        // the map to the world.
        tour.LeafThrough(Map + "Display1/ImageToggles/Toggles", "map-town");
        tour.Visit(Map + "Toggles/Toggle0", "map-world");
    }

    [Theory, InBothLanguages]
    public void A_veteran_hunts_in_the_field_and_falls(string language)
    {
        const string Hunting = "PanelPopupGameSetting/";
        // Sets the automatic potion's threshold to nothing before the hero enters, for a test in
        // which he has to fall.
        using var tour = new Tour(language, (_, hero) => hero.Self.hpPotionAutoRate = 0);
        tour.Tap("PanelMinimap/Map");
        tour.Tap(Map + "Toggles/Toggle0");
        tour.Visit(Map + "Display0/Scroll View/Viewport/Content/ButtonRegion1", "map-region");
        tour.CloseWindows();
        tour.Travel(continentId: 1);
        tour.Hold("PanelMenuRightBottom2/ButtonSkill1");
        tour.Look("field-skills");
        tour.Tap("PanelSkill/ImageBack");
        GameUI.Inst.OpenSkillTutorial(isOverlap: false);
        tour.Look("field-skill-lesson");
        tour.CloseWindows();
        tour.FightByItself();
        tour.Look("field", after: 4);

        tour.Until("the sign above his head", () => Sitting.IsShown("HUDButton"));
        tour.Visit("HUDButton", "hunting");
        tour.Visit(Hunting + "PopupBackground/Buttons/Button0", "hunting-loot");
        tour.Tap(Hunting + "Popup/RootPopup" + Close);
        tour.Visit(Hunting + "PopupBackground/Display2/Toggles/Toggle0", "hunting-revival");
        tour.Tap(Hunting + "Popup/AlertPopup" + Close);
        tour.CloseWindows();

        // Strikes are dealt on the realm's side by a creature of his place, with a factor meant to
        // kill. The loop repeats them until he is dead; First throws if the place has no
        // creatures.
        var (world, hero) = (tour.Realm.World, tour.Realm.World.Find(tour.Saved.Id));
        while (hero.IsAlive) world.Combat.Strike(hero.Place.Creatures.First(), hero, new(100_000));
        tour.Until("PanelDeadPopup");
        tour.Look("field-fallen");
        // Four seconds without a link bring up the modal dialogue, whose button is tapped after
        // the cable is back in.
        tour.Cable.Pull();
        tour.Wait(4);
        tour.Cable.IsPulled = false;
        tour.Tap("Canvas2/Modal Panel/Model Dialogue Panel/Button Panel/Button1");
        // The panel must first be seen to go. Without this wait, the next one would be met at once
        // by the old panel, and the return wouldn't be tested.
        tour.Until("his way back", () => !Sitting.IsShown("PanelDeadPopup"));
        tour.Until("PanelDeadPopup");
        tour.Look("field-fallen-after-lost-link");
    }
}

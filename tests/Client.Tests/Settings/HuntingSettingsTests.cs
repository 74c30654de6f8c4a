/*
 * Plays the hunting settings window as a player would, pressing objects by their path on the
 * screen, and looks for the outcome in the shown texts and toggles, the stored preferences, the
 * hero's saved record and his behaviour. Every test starts its own game and disposes of it. Where
 * the pointer moves a slider, OpenWithinReach has to come first and Slide or Point follow; other
 * steps press buttons or set a slider's value directly. Choices that should last are read again
 * after a restart of the same game.
 */
using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.PreferenceKeys;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class HuntingSettingsTests
{
    /// <summary>
    /// Paths that end in a slash are prefixes for a child's name. Ranges and Options have none,
    /// because Ticks needs the parent object itself and presses add "/Toggle1" and the like.
    /// </summary>
    const string Window = "PanelPopupGameSetting", Frame = Window + "/PopupBackground/";
    const string Hp = Frame + "Display0/Image0/", Mp = Frame + "Display0/Image1/";
    const string Ranges = Frame + "Display1/Toggles", Options = Frame + "Display2/Toggles";
    const string Revival = Window + "/Popup/AlertPopup/PopupBackground/", Loot = Window + "/Popup/RootPopup/PopupBackground/";

    static bool[] Ticks(string row) => Toggles.In(Hud(row)).Values();

    /// <summary>Fingers get through only when the loading screen has faded.</summary>
    static void OpenWithinReach(PlayedGame game)
    {
        Ui.OpenGameSettingPopup();
        var slider = Hud(Hp + "Scroll Bar");
        // The topmost object hit at the slider's own point has to belong to a slider. As long as
        // something else lies over it, pointer events would land there and Slide would move
        // nothing.
        game.Until(() => game.App.Ui.Hits(slider.Rectangle.ScreenPoint) is [var top, ..] && top.Object.GetInParents<Slider>() != null, seconds: 5);
    }

    /// <summary>
    /// The part is a fraction of the track's width, counted from its left edge, and isn't limited
    /// to 0 to 1: on a track 200 wide, 0.2 lies 40 from the left and 1.3 lies 60 beyond the right
    /// end. Three frames then run so that the input is taken up before the next one.
    /// </summary>
    static void Point(PlayedGame game, InputKind kind, string slider, float part)
    {
        var track = Hud(slider + "Scroll Bar").Rectangle;
        game.App.Input.Add(new(kind, track.ToScreen(new Vector2(track.Area.X + part * track.Area.Width, 0))));
        game.Frame(3);
    }

    /// <summary>
    /// Pressing and letting go at one spot is enough to set the value there. The game settles
    /// afterwards, since callers go on to read what the realm has made of it.
    /// </summary>
    static void Slide(PlayedGame game, string slider, float part)
    {
        Point(game, InputKind.PointerDown, slider, part);
        Point(game, InputKind.PointerUp, slider, part);
        game.Settle();
    }

    [Fact]
    public void The_sign_over_a_hunting_hero_opens_the_window_whose_button_stops_and_starts_him()
    {
        // The hero starts on continent 1 with quest 8. The plain game in Nobody_hunts_in_town
        // refuses to hunt, so the toggle below would have no effect there.
        using var game = new PlayedGame((_, hero) => (hero.ContinentId, hero.Of<StoryProgress>().QuestId) = (1, 8));
        Press("PanelMenuRight/ToggleAuto");
        Hud("PanelHUD").GetInChildren<Button>().Single(button => button.Name == "HUDButton").Press();
        // PopupCode is 1000 while this window is open and 0 after it closes. Button1 serves both
        // ways: its text is A18_BTN_017 while he hunts and A18_BTN_002 while he rests.
        Assert.Equal((1000, Say("A18_BTN_017")), (Ui.PopupCode, TextOf(Frame + "Buttons/Button1/Text")));
        Press(Frame + "Buttons/Button1");
        Assert.Equal((0, false), (Ui.PopupCode, PlayedGame.Player.Control.IsAutoAttack));

        Ui.OpenGameSettingPopup();
        Assert.Equal(Say("A18_BTN_002"), TextOf(Frame + "Buttons/Button1/Text"));
        Press(Frame + "Buttons/Button1");
        Assert.True(PlayedGame.Player.Control.IsAutoAttack);
    }

    [Fact]
    public void Nobody_hunts_in_town()
    {
        using var game = new PlayedGame();
        Ui.OpenGameSettingPopup();
        Press(Frame + "Buttons/Button1");
        game.Seconds(0.5f);
        Assert.Contains(Say("A18_TXT_028"), Toasts);
        // The refused start still closes the window, and the hunting toggle in the menu must not
        // stay lit.
        Assert.Equal((false, 0, false), (IsShown(Window), Ui.PopupCode, IsOn("PanelMenuRight/ToggleAuto")));
    }

    [Fact]
    public void Every_choice_is_still_there_after_a_restart()
    {
        using var game = new PlayedGame();
        OpenWithinReach(game);
        // The starting state matters because a press flips a toggle: the expectations after the
        // restart are worked out from these rows.
        Assert.Equal([false, false, true], Ticks(Ranges));
        Assert.Equal([false, false, true, true, true, false], Ticks(Options));
        Assert.Equal(60, Ui.GameSettingPopup.MPPortionPerc);

        Slide(game, Hp, 0.8f);
        Hud(Mp + "Scroll Bar").Get<Slider>().Value = 0.25f;
        Press(Ranges + "/Toggle1");
        // From off, off, on, on, on, off these four presses make five times off and then on.
        // Toggle0 is left out, as ticking it raises the revival question.
        foreach (int option in (int[])[2, 3, 4, 5]) Press($"{Options}/Toggle{option}");
        Press(Frame + "Buttons/Button0");
        // Opening the loot window must not send the looting command by itself; the ticks that
        // follow are what changes the record.
        Assert.DoesNotContain(ClientCommandName.kCommand_LootingBattleSetting, Config.ListSendedCommands.Names);
        foreach (int kind in (int[])[1, 5, 8]) Press($"{Loot}ImageBg/Toggles/Toggle{kind}");
        game.Settle();

        game.Restart();
        Ui.OpenGameSettingPopup();
        Assert.Equal((80, 25), (Ui.GameSettingPopup.HPPortionPerc, Ui.GameSettingPopup.MPPortionPerc));
        Assert.Equal([false, true, false], Ticks(Ranges));
        Assert.Equal([false, false, false, false, false, true], Ticks(Options));
        Press(Frame + "Buttons/Button0");
        Assert.Equal([true, false, true, true, true, false, true, true, false, true], Ticks(Loot + "ImageBg/Toggles"));
        // The three cleared ticks, 1, 5 and 8 in the row above, must also have reached the realm's
        // record; joined by "or" under False, one flag still set fails the test.
        Assert.False(game.Saved.Self.isLootGearGrade2 || game.Saved.Self.isLootJewel || game.Saved.Self.isLootMonsterEssense);
    }

    [Fact]
    public void A_threshold_is_the_percent_that_the_slider_shows_and_is_sent_on_letting_go()
    {
        using var game = new PlayedGame();
        OpenWithinReach(game);
        // Many hundredths have no exact binary form, so a conversion that cuts off could come out
        // one too low. Going through the whole scale would show that, and also that 100 is kept as
        // 99.
        foreach (int percent in Enumerable.Range(0, 101))
        {
            Hud(Mp + "Scroll Bar").Get<Slider>().Value = percent / 100f;
            Assert.Equal(Math.Min(percent, 99), game.App.Preferences.GetInt(MPPortionId));
        }

        // Remembered to prove that dragging sends nothing: the text already shows 99 while the
        // pointer is down, but the record keeps this number until the pointer goes up. The drag to
        // 1.3 runs past the track's end and counts as its end.
        int before = game.Saved.Self.hpPotionAutoRate;
        Point(game, InputKind.PointerDown, Hp, 0.2f);
        Point(game, InputKind.PointerMove, Hp, 1.3f);
        Assert.Equal(Say("A18_TXT_002", "<color=#FF0000FF>99</color>"), TextOf(Hp + "Text"));
        Assert.Equal(before, game.Saved.Self.hpPotionAutoRate);
        Point(game, InputKind.PointerUp, Hp, 1.3f);
        game.Settle();
        Assert.Equal(99, game.Saved.Self.hpPotionAutoRate);
    }

    [Fact]
    public void The_hero_drinks_below_his_threshold_and_the_potion_that_he_prefers()
    {
        using var game = new PlayedGame((_, hero) =>
        {
            hero.Self.level = 50; // medium potions aren't for beginners
            new Bag(hero).Put(Items.MediumPotion, 5);
        });
        OpenWithinReach(game);
        Slide(game, Hp, 0.3f);
        // Health of 0.6 lies above a threshold of 30 percent, so nothing is drunk; below, the same
        // health is under 70 percent and costs a potion.
        Assert.Equal(0, DrunkAt(0.6f));
        Slide(game, Hp, 0.7f);
        Assert.Equal(Items.MediumPotion, DrunkAt(0.6f));
        game.Ask(() => Press(Options + "/Toggle5"));
        Assert.Equal((Items.SmallPotion, Items.SmallPotion), (Running.Hero.AutomaticHpPotionId, DrunkAt(0.6f)));

        // The potion that a blow makes him drink; 0 for none.
        int DrunkAt(float health)
        {
            var before = new[] { Items.SmallPotion, Items.MediumPotion }.ToDictionary(id => id, id => new Bag(game.Saved).CountOf(id));
            // Cleared before every blow, so that what the last call left in the belt can't decide
            // whether he drinks now.
            game.Saved.Of<PotionBelt>().NextInNeed = default;
            game.Saved.Self.hp = (int)(Running.Hero.TotalMaxHp * health);
            HpPotions.OnHurt(game.Realm, game.Realm.Players.Single());
            // Compares the bag with the counts taken before the blow. If no count has fallen,
            // FirstOrDefault gives an empty pair, whose key is 0.
            return before.FirstOrDefault(had => new Bag(game.Saved).CountOf(had.Key) < had.Value).Key;
        }
    }

    [Fact]
    public void Gold_stays_on_the_ground_until_it_is_ticked_again()
    {
        const string gold = Loot + "ImageBg/Toggles/Toggle7";
        using var game = Hunt.Begin(level: 15);
        Ui.OpenGameSettingPopup();
        Press(Frame + "Buttons/Button0");
        // Gold is ticked from the start, so this press clears it. The loot window stays open
        // during the fight for the second press.
        Press(gold);
        long before = game.Saved.Self.ownGold;
        game.Slay(game.Meet());
        game.Seconds(4);
        Assert.Equal(before, game.Saved.Self.ownGold);
        Press(gold);
        // The gold of the earlier kill must still lie there: no further monster is slain between
        // the tick and the gain.
        game.Until(() => game.Saved.Self.ownGold > before, seconds: 1);
    }

    [Theory]
    [InlineData("Buttons/Button0", true)]
    [InlineData("Buttons/Button1", false)]
    [InlineData("ButtonClose", false)]
    public void Revival_is_switched_on_only_with_a_yes_and_off_without_a_question(string answer, bool revives)
    {
        using var game = new PlayedGame();
        Ui.OpenGameSettingPopup();
        Press(Options + "/Toggle0");
        // Ticking merely raises the question. The preference must stay off until the answer, and a
        // no or a closed question leaves the toggle unticked too.
        Assert.False(game.App.Preferences.IsOn(AutoReviveId));
        Press(Revival + answer);
        Assert.Equal((revives, revives, false), (game.App.Preferences.IsOn(AutoReviveId), IsOn(Options + "/Toggle0"), IsShown(Revival + answer)));
        if (!revives) return;

        Press(Frame + "ButtonClose");
        Ui.OpenGameSettingPopup();
        Press(Options + "/Toggle0");
        // Reopened with revival on, the same toggle switches it off at once, without showing the
        // question again.
        Assert.False(game.App.Preferences.IsOn(AutoReviveId) || IsShown(Revival + answer));
    }
}

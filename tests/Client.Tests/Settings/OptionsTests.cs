/*
 * Goes through the options window page by page: sound and graphics, refusals and hidden sights,
 * push notices, the account and leaving the game. Tests open a page with Open, press what is on
 * it, and then check the screen, the preferences, the realm's saved record or the calls that
 * reached the device. What should outlast the session is checked after a restart, which closes the
 * window, so the page has to be opened again.
 */
using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.PreferenceKeys;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class OptionsTests : IDisposable
{
    const string Frame = "PanelPopupConfig/PopupBackground/";
    /// <summary>
    /// Displays are the pages and carry the number of their menu entry: Display0 the account,
    /// Display1 sound and graphics, Display2 what is spared, Display3 push notices. Notice and
    /// Leave are popups inside the same panel and aren't tied to a page.
    /// </summary>
    const string Ways = Frame + "Display0/RightPanel/Buttons/", AccountLine = Frame + "Display0/RightPanel/ImageIdBackground";
    const string Sounds = Frame + "Display1/ImageSound/Toggles/", Levels = Frame + "Display1/ImageGraphic/Toggles/";
    const string Spared = Frame + "Display2/Toggles/", Push = Frame + "Display3/";
    const string Notice = "PanelPopupConfig/Popup/AlarmPopup/PopupBackground/", Leave = "PanelPopupConfig/Popup/LeavePopup/PopupBackground/";

    /// <summary>
    /// xUnit makes a new instance of the class for each test and each row of a theory, so a game is
    /// never shared between tests, and Dispose ends it after each.
    /// </summary>
    readonly PlayedGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Opens the window and then chooses the page by its menu toggle. Switch is told the state it
    /// should reach, so page 0 can be asked for in the same way as the others.
    /// </summary>
    static void Open(int tab = 0)
    {
        Ui.OpenConfigPopup();
        Switch($"{Frame}MenuList/Menu{tab}", isOn: true);
    }

    // --- The frame ---

    [Fact]
    public void The_menu_opens_the_options_in_place_of_other_windows_and_the_back_key_opens_and_closes_them()
    {
        // The hunting window is left open on purpose: choosing the options from the menu has to
        // close it and bring PopupCode back to 0.
        Ui.OpenGameSettingPopup();
        Press("PanelMenuBottom/Toggle");
        game.Seconds(1);
        Press("PanelMenuBottom/Grid/ButtonMenuGameSetting/Menu");
        Assert.Equal((false, 0), (IsShown("PanelPopupGameSetting"), Ui.PopupCode));
        Assert.Equal(Config.Version, TextOf(Frame + "Display0/TextRight"));

        game.PressBack();
        Assert.False(IsShown("PanelPopupConfig"));
        // With no window left, the back key opens the options, and their own close button is then
        // there to be pressed.
        game.PressBack();
        Press(Frame + "ButtonClose");
        Assert.False(IsShown("PanelPopupConfig"));
    }

    [Fact]
    public void One_page_shows_at_a_time_and_looking_at_it_changes_nothing()
    {
        (Hero.WhisperRefused, Hero.PushEnabled) = (true, true);
        int[] tabs = [0, 1, 2, 3];
        // The order goes back and forth and comes to page 2 twice, which shows that a page is
        // hidden when another replaces it and can return.
        foreach (int tab in (int[])[1, 2, 0, 2, 3])
        {
            Open(tab);
            Assert.Equal([tab], tabs.Where(page => IsShown($"{Frame}Display{page}")));
            Assert.Equal([tab], tabs.Where(menu => Hud($"{Frame}MenuList/Menu{menu}/Text").Get<Outline>().Enabled));
        }
        Assert.True(IsOn(Spared + "Toggle1") && IsOn(Push + "Toggle"));
        // The menu entry of the push page is hidden here, although Open can still switch to it.
        Assert.False(IsShown(Frame + "MenuList/Menu3") || IsShown(Notice + "Button"));
        // Ticks filled in from the hero's values must not pass for presses of the player, or
        // merely looking at a page would send his settings to the server.
        Assert.False(IsAwaited(ClientCommandName.kCommand_GamePreferencesSetting) || IsAwaited(ClientCommandName.kCommand_AccountPreferencesSetting));
    }

    // --- Sound and graphics ---

    [Fact]
    public void Sound_changes_at_once_and_graphics_with_the_next_start_and_both_are_kept()
    {
        // Music counts as playing if at least one sound source beneath the controller plays.
        static bool PlaysMusic() => SoundController.Instance.Object.GetInChildren<SoundSource>().Exists(source => source.IsPlaying);
        game.Until(PlaysMusic);
        Open(1);
        Assert.True(IsOn(Levels + "Toggle2"));
        Press(Sounds + "Toggle0");
        game.Until(() => !PlaysMusic(), seconds: 1);
        Press(Sounds + "Toggle0");
        game.Until(PlaysMusic, seconds: 2);
        // Off, on and off again: the third press leaves the music off, which is the state expected
        // after the restart.
        Press(Sounds + "Toggle0");

        var speaker = new KitTests.Recorder();
        game.App.SoundDevice = speaker;
        Ui.PlayButtonSound();
        Press(Sounds + "Toggle1");
        Ui.PlayButtonSound();
        // Two button sounds are asked for, one before and one after Toggle1 goes off. One start on
        // the recorder means that the second was held back.
        Assert.Single(speaker.Started);

        Press(Levels + "Toggle0");
        Assert.Equal(Say("A18_TXT_050"), TextOf(Notice + "ImageBg/Text"));
        Press(Notice + "Button");
        // Choosing the lowest level brings up a notice, and the running display keeps quality 3
        // and 30 frames. The restart turns them into 0 and 24.
        Assert.Equal((3, 30), (game.App.Display.Quality, game.App.Display.FrameCap));

        game.Restart();
        Assert.Equal((0, 24, false), (game.App.Display.Quality, game.App.Display.FrameCap, PlaysMusic()));
        Open(1);
        Assert.Equal((false, false, true), (IsOn(Sounds + "Toggle0"), IsOn(Sounds + "Toggle1"), IsOn(Levels + "Toggle0")));
    }

    // --- What the player is spared ---

    [Fact]
    public void Refusals_reach_the_realm_and_other_heroes_vanish_and_both_are_kept()
    {
        // Gathers the distinct states of the other heroes' skins: [true] if all are shown, [false]
        // if all are hidden, both values if they differ, and an empty list if nobody else is
        // there. Waiting for [true] therefore also waits for company.
        static bool[] OthersShown() =>
            [.. PlayedGame.Scene.HeroManager.Values.Where(hero => hero != Player).Select(hero => hero.Need("Skin").Active).Distinct()];
        game.Until(() => OthersShown() is [true]);
        Open(2);
        // Toggle1 and Toggle2 are left out, so that refusals of whispers and trades must stay
        // false while party invitations and duels are refused. A tick that landed on the wrong
        // field would show.
        foreach (string toggle in (string[])["Toggle0", "Toggle3", "Toggle4", "Toggle5", "Toggle6", "Toggle7"])
        {
            Press(Spared + toggle);
            game.Frame(3);
        }
        game.Settle();
        var self = game.Saved.Self;
        Assert.Equal((true, false, false, true), (self.partyInviteRefused, self.whisperRefused, self.tradeRequestRefused, self.dualRequestRefused));
        Assert.Equal([false], OthersShown());

        game.Restart();
        game.Until(() => OthersShown() is [false]);
        Open(2);
        // Cut to the first eight, because the row also holds Toggle8, the one for advertisements,
        // which has a test of its own.
        Assert.Equal([true, false, false, true, true, true, true, true], Toggles.In(Hud(Frame + "Display2/Toggles")).Values()[..8]);
        Assert.All([NotLoadingEffectId, NotLoadingMyPetId, ShowHelp], name => Assert.True(game.App.Preferences.IsOn(name)));
        Press(Spared + "Toggle5");
        // Toggle5 is the one that hides other heroes; clearing it brings them back without a
        // restart.
        Assert.Equal([true], OthersShown());
    }

    [Fact]
    public void Advertisements_are_asked_about_where_the_law_wants_it_and_only_who_is_of_age_can_allow_them()
    {
        const string consent = "PopupAgreement/Background/";
        Open(2);
        Assert.False(IsShown(Spared + "Toggle8"));
        Ui.CloseConfigPopup();
        Config.CountryCode = "DE";
        // An answer already stored would spare the player the question, so both preferences go
        // before the page is opened under the new country code.
        game.App.Preferences.Delete(AgeSetting);
        game.App.Preferences.Delete(ViewAdsInPlayerSetting);
        Open(2);

        Press(Spared + "Toggle8");
        Assert.False(game.App.Preferences.IsOn(ViewAdsInPlayerSetting));
        // Pressing the consent's own toggle once and then agreeing allows nothing. In the next
        // round the same agreement, with that toggle left alone, switches advertisements on.
        Press(consent + "Image/Toggle");
        Press(consent + "ButtonAgree");
        Assert.False(IsOn(Spared + "Toggle8"));

        Press(Spared + "Toggle8");
        Press(consent + "ButtonAgree");
        Assert.True(game.App.Preferences.IsOn(ViewAdsInPlayerSetting));
        Press(Spared + "Toggle8");
        Press(Spared + "Toggle8");
        // Once given, consent is remembered: switching off and on again doesn't bring the question
        // back.
        Assert.False(IsShown("PopupAgreement"));
    }

    [Fact]
    public void The_master_switch_takes_all_push_notices_along_in_one_request()
    {
        (Hero.PushEnabled, Hero.TrainingTimePushEnabled, Hero.ReceiveMailPushEnabled) = (true, true, true);
        Open(3);
        List<string> sent = [];
        // Listens to the command as it is sent and writes its list as digits, 1 for on. The master
        // switch gives "0000" and then "1111", one request per press rather than one per notice;
        // clearing Toggle1 changes the third digit and gives "1101".
        Ui.ConfigPopup.AccountPreferencesSetting.On(null, list => sent.Add(string.Concat(list.Select(isOn => isOn ? 1 : 0))));
        Press(Push + "Toggle");
        // While the master switch is off, the single notices can't be pressed.
        Assert.False(IsUsable(Push + "Toggles/Toggle1"));
        Press(Push + "Toggle");
        Press(Push + "Toggles/Toggle1");
        game.Settle();
        Assert.Equal(["0000", "1111", "1101"], sent);
        Assert.Equal((true, false), (game.Saved.Self.pushEnabled, game.Saved.Self.fieldOfHonorRankingChangePushEnabled));
    }

    // --- The account ---

    [Theory]
    [InlineData("Google", AccountKind.Google, "ico_setgoogle_01")]
    [InlineData("Facebook", AccountKind.Facebook, "ico_setfacebook_01")]
    public void A_guest_links_his_account_and_sees_it_from_then_on(string provider, int type, string icon)
    {
        Open();
        Assert.False(IsShown(AccountLine));
        Press(Ways + "Button0");
        Press($"Login/Group/Button{provider}");
        // The link has gone through when this message appears. Both windows have closed by then
        // and the user type has changed in the session.
        game.Until(() => game.Started.Question == Say("A01_TXT_088"));
        Assert.False(IsShown("Login") || IsShown("PanelPopupConfig"));
        Assert.Equal(type, Config.CurrentUser.userType);

        game.Restart();
        Open();
        // After the restart the link button is gone and the account line has taken its place, with
        // the user's id and the provider's icon.
        Assert.False(IsShown(Ways + "Button0"));
        Assert.Equal(Config.CurrentUser.userId, TextOf(AccountLine + "/GameObjectId/TextId"));
        Assert.Equal(icon, Hud(AccountLine + "/GameObjectId/ImageIcon").Get<Image>().Sprite.Name);
    }

    [Fact]
    public void A_link_that_fails_says_why_and_leaves_a_guest()
    {
        (OutsideAnswer Provider, string Reply, string Told)[] failures =
        [
            (OutsideAnswer.Refuse, null, "cancelled"),
            (OutsideAnswer.Accept, null, "LinkGoogleAccountASCommand Error"),
            (OutsideAnswer.Accept, """{"result":1}""", "LinkGoogleAccountASResponse Error"),
            (OutsideAnswer.Accept, """{"result":101}""", Say("A01_TXT_089")),
            (OutsideAnswer.Accept, """{"result":2}""", null),
        ];
        // The first row is turned down by the device, and the others fail with the server's
        // answer. A message, once confirmed, closes both windows; result 2 has no message and
        // leaves them open. That row must stay last, since the back key after the loop needs an
        // open login window.
        foreach (var (provider, reply, told) in failures)
        {
            (game.Started.Device.Accounts, game.Started.Answers["LinkingGoogleUser"]) = (provider, reply);
            Open();
            Press(Ways + "Button0");
            Press("Login/Group/ButtonGoogle");
            game.Seconds(0.4f + 4 * (float)Cable.Delay); // the device answers, and then the server
            Assert.Equal(told, game.Started.Question);
            if (told != null) game.Started.Press();
            Assert.Equal((told == null, told == null, true), (IsShown("Login"), IsShown("PanelPopupConfig"), Config.CurrentUser.IsGuest));
        }
        // The failures provoked above leave lines under this command's name. These are expected
        // and are taken out; other errors stay in the list.
        game.Errors.RemoveAll(line => line.Contains("LinkGoogleAccountASCommand"));

        game.PressBack();
        Assert.False(IsShown("Login"));
    }

    [Theory]
    [InlineData("Button1", IntroOperation.MainLobby)]
    [InlineData("Button2", IntroOperation.CharacterSelect)]
    public void The_player_goes_back_to_the_servers_or_to_his_heroes(string button, IntroOperation screen)
    {
        Open();
        Press(Ways + button);
        game.Started.Until(screen);
        // Both flags must be down again when the new screen is reached, or the request to change
        // screens would still be standing.
        Assert.False(Config.isTransform_Logout || Config.isTransform_CharacterSelect);
    }

    [Fact]
    public void The_publishers_accounts_link_notify_and_quit_through_his_own_screens()
    {
        var sdk = ListeningSdk.Join(game.App);
        // The mode is set before the window opens, and the same buttons then lead elsewhere: the
        // push toggle, linking and leaving go to the device's kit, and Button1 is hidden.
        Config.ServiceMode = EnServiceMode.Rirarovev;
        Open(3);
        game.Frame(3);
        Assert.True(IsOn(Push + "ToggleEnter"));
        Press(Push + "ToggleEnter");
        Ui.CloseConfigPopup();
        Open();
        Assert.False(IsShown(Ways + "Button1"));
        Press(Ways + "Button0");
        Press(Ways + "Button3");
        // Leaving takes some frames here, as the kit's exit screen comes first. In the ordinary
        // mode, tested next, the wish to quit stands right after the press.
        Assert.False(game.App.WantsToQuit);
        game.Frame(3);
        Assert.True(game.App.WantsToQuit);
        // The order tells which step made which call: opening the push page asks for the state,
        // its toggle changes it, Button0 links and Button3 leaves.
        Assert.Equal(["GetPush", "TogglePush", "Linking", "ExitPopup"], sdk.Commands);
    }

    [Fact]
    public void The_exit_button_quits_at_once()
    {
        Open();
        Press(Ways + "Button3");
        Assert.True(game.App.WantsToQuit);
    }

    [Fact]
    public void An_account_is_deleted_only_with_the_exact_code_and_not_by_a_guilds_master()
    {
        Open(1);
        // Raises the notice and closes it before the leaving window is opened. When it returns
        // below, it must be the last child of the popups again, although the other window was
        // opened after it.
        Press(Levels + "Toggle3");
        Press(Notice + "ButtonClose");
        Open(2);
        Press(Frame + "Display2/Button");
        var (field, code) = (Hud(Leave + "ImageBg/Image").Get<InputField>(), TextOf(Leave + "ImageBg/Text"));

        // The right letters in the wrong case are refused, and the field is emptied once the
        // notice is confirmed.
        field.Content = code.ToUpperInvariant();
        Press(Leave + "Buttons/Button0");
        Assert.Equal(Say("A18_TXT_045"), TextOf(Notice + "ImageBg/Text"));
        Assert.Equal("AlarmPopup", Hud("PanelPopupConfig/Popup").Children[^1].Name);
        Press(Notice + "Button");
        Assert.Empty(field.Content);

        (field.Content, Hero.Guild) = (code, new("guild") { GuildMemberGrade = 1 });
        // The code is right this time, but a member of grade 1 is turned away with a toast and
        // keeps his account.
        Press(Leave + "Buttons/Button0");
        game.Seconds(0.5f);
        Assert.Contains(Say("A18_TXT_055"), Toasts);

        // Without the guild a second press is enough, as the refusal didn't empty the field.
        Hero.Guild = null;
        Press(Leave + "Buttons/Button0");
        // Success shows on both sides: the realm holds no hero any more, and the start screen has
        // come up.
        game.Until(() => !game.Realm.Accounts.Heroes.Any() && game.Started.View != null);
    }
}

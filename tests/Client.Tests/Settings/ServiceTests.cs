/*
 * Tests what the game offers around play: help hints, web windows, support, invitations and the
 * rating. The game and the configured addresses are set up before each test, and windows are then
 * opened through the interface or by pressing links in the options. Calls that leave the game are
 * caught by ListeningSdk or by the AddressOpened event, so that a test can compare them with what
 * the screen shows.
 */
using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>Hints, web pages and the question how the player likes the game.</summary>
public sealed class ServiceTests : IDisposable
{
    const string Service = "PanelPopupCustomerService", Help = "PanelPopupHelp/PopupBackground/", Rating = "PanelPopupAppraisal/PopupBackground/";
    const string Hint = "PanelGame/HelpMessage", Links = "PanelPopupConfig/PopupBackground/Display0/Links/", Address = "https://example.com/help";

    readonly PlayedGame game = new();

    /// <summary>
    /// Field initializers run before the constructor's body, so the game has already started when
    /// both addresses are replaced by the same one.
    /// </summary>
    public ServiceTests() => Config.SystemSettingList["csUrl"] = Config.SystemSettingList["homepage"] = Address;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Searches the scene anew at each use, so it gives the page open at that moment, or null after
    /// the window has closed.
    /// </summary>
    static WebPageView Page => SceneObject.Any<WebPageView>();

    // --- Hints ---

    [Fact]
    public void A_hint_leads_to_its_window_where_the_player_can_end_all_hints_for_good()
    {
        var entry = Config.HelpEntryList.First(help => help.Type == 1);
        Offer();
        Press(Hint);
        Assert.Equal((entry.Title, entry.Description), (TextOf(Help + "ImageTitle/Text"), TextOf(Help + "ImageHelp/TextDes")));
        Assert.Equal(entry.ImageName, Hud(Help + "ImageHelp/ImageIco").Get<Image>().Sprite.Name);
        Press(Help + "Button");
        // The hint was used up when its window was opened and closed, so asking for the window
        // again shows nothing.
        Ui.HelpHints.DisplayHelpPopup();
        Assert.False(IsShown("PanelPopupHelp") || IsShown(Hint));

        Offer();
        Press(Hint + "/InfoPeng");
        // This toggle ends hints altogether. The same offer is made again after a restart and must
        // bring up none.
        Press(Help + "Toggle");
        Press(Help + "ButtonClose");
        game.Restart();
        Offer();
        Assert.False(IsShown(Hint));

        // Lifts the hero to the level that the entry requires and then starts the hints of type 1,
        // the type the entry was chosen by.
        void Offer()
        {
            Hero.Level = entry.RequiredHeroLevel;
            Ui.HelpHints.StartHelpMessage(1);
        }
    }

    // --- Web pages ---

    [Fact]
    public void The_options_lead_to_customer_service_and_from_there_to_the_browser()
    {
        List<string> opened = [];
        game.App.AddressOpened += opened.Add;
        Ui.OpenConfigPopup();
        Assert.False(IsShown(Links + "ButtonCoupon"));
        Press(Links + "ButtonCsCenter");
        Assert.False(IsShown("PanelPopupConfig"));
        var open = Page.Find<Button>("Page/Sheet/ButtonOpen");
        // The button that leads to the browser isn't usable at once, so the press has to wait for
        // it.
        game.Until(() => open.IsUsable, seconds: 1);
        open.Press();
        Assert.Equal([Address], opened);
    }

    [Fact]
    public void A_web_window_closes_by_its_button_by_its_page_and_by_the_back_key_and_nothing_else_opens()
    {
        // Two windows with three ways to close them make six rounds. Each begins by opening the
        // options again, because following a link closes them.
        foreach (var (link, window) in new[] { ("ButtonCsCenter", Service), ("ButtonHompage", "PanelPopupWebview") })
            foreach (var close in new[] { () => Press(window + "/PopupBackground/ButtonClose"), () => Page.ReceivedMessage.Raise("close"), game.PressBack })
            {
                Ui.OpenConfigPopup();
                Press(Links + link);
                game.Frame(2);
                // A message other than "close" must leave the window as it is.
                Page.ReceivedMessage.Raise("hello");
                Assert.True(IsShown(window));
                close();
                Assert.False(IsShown(window) || IsShown("PanelPopupConfig") || Page != null);
            }
    }

    [Fact]
    public void Pages_close_from_the_top_and_one_that_fails_stays_hidden()
    {
        int closed = 0;
        var pages = new WebViewController(Ui.MainCanvas) { closeAction = () => closed++ };
        pages.Init(Address, default, backButtonEnable: true);
        pages.Init("", default, backButtonEnable: true);
        game.Frame(2);
        Assert.False(pages.isReady || pages.webView.Need("Page").Active);
        game.PressBack();
        // Going back removes the upper page and makes the first one current again, without running
        // closeAction. That runs once, when the last page goes and the count reaches 0.
        Assert.Equal((1, Address, 0), (pages.Count, pages.webView.Url, closed));
        game.PressBack();
        Assert.Equal((0, 1), (pages.Count, closed));
    }

    [Fact]
    public void A_page_begins_below_the_title_bar_on_every_screen()
    {
        // The bar's height in pixels follows the screen: 206 of 2160 lines is 68.67 of 720, cut to
        // 68. In layout units, with 1080 to the screen's height, these are 206 / 2 = 103 and 68 *
        // 1.5 = 102, which is why the range below spans both.
        foreach (var (lines, pixels) in new[] { (2160, 206), (720, 68) })
        {
            Config.DeviceScreenHeight = lines;
            Ui.OpenCustomServicePopup();
            Assert.Equal(pixels, WebPageView.BelowTitleBar.Top);
            Assert.InRange(Page.Need("Page").Rectangle.OffsetMax.Y, -103.01f, -101.99f);
            Ui.CloseCustomerServicePopup();
        }
    }

    [Fact]
    public void The_device_is_asked_for_support_without_a_web_page_and_told_of_no_invitation_without_an_event()
    {
        var sdk = ListeningSdk.Join(game.App);
        (Config.SystemSettingList["helpshiftWebViewYn"], Config.SharingEventList) = ("N", []);
        // With no event in the list this must not reach the device, so the support call is the
        // sole command recorded.
        Ui.FirebaseDynamicLinkReceive();
        Ui.OpenCustomServicePopup();
        Assert.False(IsShown(Service));
        Assert.Equal(["HelpShift"], sdk.Commands);
    }

    /// <summary>Only a device that copies the link instead of sharing it says more than that all went well.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_invitation_that_was_shared_well_needs_no_words(bool isCopied)
    {
        var sdk = ListeningSdk.Join(game.App);
        // A result of 0 stands for a link that was shared, and no toast follows. Without this
        // entry the kit's own answer leads to the toast about copying.
        if (!isCopied) sdk.Results["FirebaseDynamicLink"] = 0;
        Ui.FirebaseDynamicLink(Config.SharingEventList[0]);
        game.Seconds(0.2f);
        Assert.Equal(isCopied ? [Say("A35_TXT_901")] : [], Toasts);
        Assert.False(ModalPanel.Instance().IsOpen);
    }

    // --- The rating ---

    [Theory]
    [InlineData("NormalBtn", 3, false)]
    [InlineData("SatisfactionBtn", 4, true)]
    public void The_rating_is_kept_and_sent_and_leads_to_the_store_or_to_customer_service(string button, int satisfaction, bool toStore)
    {
        // The rating is stored under the hero's account id as its key, so the presence of that key
        // tells whether he has rated.
        var (sdk, key) = (ListeningSdk.Join(game.App), $"{Hero.CharacterAccountId}");
        game.Realm.Data.Tables.gameConfig.reviewTargetLevel = 1;
        Ui.OpenAppraisalPopup();
        game.PressBack();
        // Leaving by the back key must not count as a rating, or the window could take none
        // afterwards.
        Assert.False(game.App.Preferences.Has(key));

        Ui.OpenAppraisalPopup();
        // Button2, which leads on, stays hidden until one of the grades has been pressed.
        Assert.Equal((3300, false), (Ui.PopupCode, IsShown(Rating + "Button2")));
        Press(Rating + "Panel/" + button);
        game.Frame(3);
        Press(Rating + "Button2");
        Assert.Equal((0, toStore, !toStore), (Ui.PopupCode, sdk.Commands.Contains("OpenMarketReview"), IsShown(Service)));

        Ui.OpenAppraisalPopup();
        // A different grade pressed on a later visit changes nothing: preference and realm both
        // keep the first, 3 or 4.
        Press(Rating + "Panel/VeryUnsatisfactionBtn");
        game.Settle();
        Assert.Equal(($"{satisfaction}", satisfaction), (game.App.Preferences.GetText(key), game.Saved.Of<LocalRealm.Opinion>().Satisfaction));
    }
}

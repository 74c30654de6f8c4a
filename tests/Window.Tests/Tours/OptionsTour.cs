/*
 * Leads one veteran through the options window in each language and takes named pictures on the
 * way. A single Tour carries the whole walk: first the four menu pages in turn, then the links of
 * the first page, and last the quit question. Steps name scene objects by path, so each relies on
 * the window that the step before it left open.
 */
using Zererizoz.Client;
using Zererizoz.Engine;

namespace Zererizoz.WindowTests;

public sealed class OptionsTour
{
    const string Window = "PanelPopupConfig/", Board = Window + "PopupBackground/", Close = "/PopupBackground/ButtonClose";

    [Theory, InBothLanguages]
    public void A_veteran_reads_the_options_and_follows_their_links(string language)
    {
        using var tour = new Tour(language);
        // Both settings must be written before the window is first opened. The homepage takes the
        // same address as noticeListUrl.
        var settings = Running.Config.SystemSettingList;
        (settings["useTicketAOSYn"], settings["homepage"]) = ("Y", settings["noticeListUrl"]);
        tour.Open("GameSetting");
        tour.Look("options-account");
        tour.Visit(Board + "Display0/RightPanel/Buttons/Button0", "options-link");
        tour.Tap("Canvas/Login/CloseButton");
        // The link on the account page led out to the login canvas, so the options have to be
        // opened again.
        tour.Open("GameSetting");
        tour.Visit(Board + "MenuList/Menu1", "options-sound");
        tour.Visit(Board + "Display1/ImageGraphic/Toggles/Toggle0", "options-quality");
        tour.Tap(Window + "Popup/AlarmPopup" + Close);
        tour.Visit(Board + "MenuList/Menu2", "options-game");
        tour.Visit(Board + "Display2/Button", "options-leave");
        tour.Tap(Window + "Popup/LeavePopup" + Close);
        SceneObject.Named(Board + "MenuList/Menu3").Active = true; // a desktop has no push notices
        tour.Visit(Board + "MenuList/Menu3", "options-notices");
        tour.Tap(Board + "ButtonClose");

        // Every round opens the options anew, because it ends by closing the link's own window.
        // ButtonCoupon, for example, gives the picture options-coupon and closes
        // PanelCoupon/PopupBackground/ButtonClose.
        foreach (var (link, name, window) in (ValueTuple<string, string, string>[])
            [("ButtonHompage", "homepage", "PanelPopupWebview"), ("ButtonCsCenter", "service", "PanelPopupCustomerService"),
                ("ButtonCoupon", "coupon", "PanelCoupon")])
        {
            tour.Open("GameSetting");
            tour.Visit($"{Board}Display0/Links/{link}", $"options-{name}");
            tour.Tap(window + Close);
        }
        tour.CloseWindows();
        // With the windows closed first, the back press is left to bring up the quit question.
        tour.PressBack();
        tour.Look("quit");
    }
}

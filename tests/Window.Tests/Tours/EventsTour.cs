/*
 * Looks at the event windows that can be reached from the buttons and warnings on the main screen,
 * and at a package that is opened by a direct call. Visit opens a window, pictures it, runs any
 * steps inside and closes everything again, so the next button is free to tap; Turn moves to a
 * page within an open window. The second test looks at the pick event fifteen days later, when its
 * prize is another.
 */
using Xunit;
using Zererizoz.Client;

namespace Zererizoz.WindowTests;

public sealed class EventsTour
{
    [Theory, InBothLanguages]
    public void A_veteran_looks_at_the_events(string language)
    {
        const string Special = "Canvas/PanelPopupSpecialEvent/PopupBackground", Races = "Canvas/PanelPopupNewServer/PopupBackground";
        const string Offers = "PanelMenuRightTop/Grid/", Warning = "PanelWarning/Warnings/ButtonWarning";
        const string Pick = "PanelPopupPickEvent/PopupBackground";
        // Promotions are asked for so that the banner appears; it is closed before anything behind
        // it is tapped.
        using var tour = new Tour(language, promotes: true);
        tour.Look("events-banner");
        tour.Tap("Canvas/PanelPopupBanner0/ButtonClose");
        // Put in place before the picture of the main screen, so that the picture is taken with
        // this setting filled.
        Running.Config.SystemSettingList["cbtEvent"] = "https://events.example/";
        tour.Look("events-hud");

        Visit(Offers + "ButtonMenuSpecialEvent", "special", () =>
        {
            // Page 4 is turned to last, out of order, so that it is the one showing when the tabs
            // of its offers are leafed through.
            foreach (int page in (int[])[0, 2, 3, 5, 7, 4]) Turn($"{Special}/Toggles/Toggle{page}", $"special-{page}");
            tour.LeafThrough($"{Special}/OfferPage/Paging/Toggles", "events-offers");
        });
        Visit(Offers + "ButtonNewServerEvent", "races", () =>
        {
            foreach (int page in (int[])[1, 4]) Turn($"{Races}/Toggles/Toggle{page}", $"races-{page}");
        });
        Visit(Offers + "ButtonMenuNewServerEvent", "calendar");
        // The number is joined to the text, giving ButtonWarning9.
        Visit(Warning + 9, "flash");
        Visit(Warning + 7, "vote");
        // No picture is wanted of the window itself, just of the coupon row inside, hence the
        // null.
        Visit(Warning + 8, null,
            () => Turn("Canvas/PanelPopupEventCoupon/PopupBackground/PanelEventList/Promotions/Viewport/Content/Row0", "coupon"));
        Visit(Offers + "ButtonMenuPickEvent", "pick", () =>
        {
            Turn($"{Pick}/Tiers/ButtonHelp", "pick-help");
            tour.Tap($"{Pick}/PopupHelp/PopupBackground/ButtonClose");
            Turn($"{Pick}/LeftDisplay/Prize", "pick-prize");
        });
        GameUI.Inst.OpenPackagePopup(); // it comes by itself, and has no button
        tour.Look("events-package");

        // Pictures are taken 0.6 seconds after the tap in all, and not at all when the picture is
        // null. Steps inside run before the windows close.
        void Visit(string button, string picture, Action inside = null)
        {
            tour.Tap(button);
            tour.Wait(0.4f);
            if (picture != null) tour.Look($"events-{picture}", after: 0.2f);
            inside?.Invoke();
            tour.CloseWindows();
        }

        void Turn(string path, string picture)
        {
            tour.Tap(path);
            tour.Look($"events-{picture}", after: 0.3f);
        }
    }

    [Theory, InBothLanguages]
    public void Two_weeks_later_the_race_is_for_a_pet(string language)
    {
        using var tour = new Tour(language, later: TimeSpan.FromDays(15));
        tour.Open("PickEvent");
        tour.Look("events-pick-pet");
        tour.Visit("PanelPopupPickEvent/PopupBackground/LeftDisplay/Prize", "events-pick-pet-prize");
    }
}

/*
 * Takes a veteran through all nine tabs of the reward window and collects some rewards on the way.
 * The hero is given a history of logins, charges, play time and subscriptions before the tour
 * starts, all reckoned from the realm's clock. Pages are reached by the number of their toggle,
 * and each DisplayN holds the page of ToggleN. The tour ends in the town, with the window closed.
 */
using Xunit;
using Zererizoz.Client;
using Zererizoz.LocalRealm;

namespace Zererizoz.WindowTests;

public sealed class RewardTour
{
    const string Hub = "PanelPopupReward/PopupBackground/", Pages = Hub + "Displays/", Rows = "/Scroll View/Viewport/Content/";

    [Theory, InBothLanguages]
    public void Through_the_nine_tabs(string language)
    {
        using var tour = new Tour(language, (realm, hero) =>
        {
            // The day's counters come from realm.Today and are filled in place, so they are those
            // of the running day. The 1,507 seconds of play make 25 minutes and 7 seconds.
            var (today, counts, days) = (realm.Now.Date, realm.Today(hero), hero.Of<LoginDays>());
            (days.Last, days.InARow, days.InAll) = (today, 4, 4);
            (hero.Of<ChargeHistory>().Last, hero.Of<ChargeHistory>().DaysInARow, hero.Self.totalPurchasedDia) = (realm.Now, 2, 6_500);
            (counts["SecondsPlayed"], counts["Activities", 4], counts["Activities", 7], counts["Activities", 12]) = (1_507, 3, 1, 120);
            // Each card started four days ago and ends in 25 days, which makes 30 days with today
            // counted in.
            foreach (var card in (CardProduct[])[CardProduct.Month, CardProduct.Diamonds])
                hero.Of<Subscriptions>().Cards[card.Type] = new() { Start = today.AddDays(-4), End = today.AddDays(25), PaidDay = 2 };
            realm.RaiseVip(hero, 200);
        });
        tour.Open("Rewards");
        // The first page is awaited, since the tap right after it goes to a button inside.
        tour.Until(Pages + "Display0");
        tour.Tap(Pages + "Display0/ImageItems" + Rows + "List0/ButtonGetItem");
        tour.Look("rewards-charges", after: 4);
        tour.Visit(Pages + "Display0/ToggleTop/Toggle2", "rewards-all-charges");
        tour.Visit(Hub + "Toggles/Toggle1", "rewards-month-card");
        tour.Visit(Pages + "Display1/ToggleTop/Toggle1", "rewards-benefit");
        tour.Visit(Pages + "Display1/ToggleTop/Toggle2", "rewards-half-year");
        // The toggles are not visited in the order of their numbers: 7 comes before 2, and 4 is
        // left for later.
        tour.Visit(Hub + "Toggles/Toggle7", "rewards-diamond-card");
        tour.Visit(Hub + "Toggles/Toggle2", "rewards-activity");
        tour.Visit(Hub + "Toggles/Toggle3", "rewards-levels");
        tour.Tap(Pages + "Display3/ImageItems" + Rows + "List0/ButtonGetItem");
        tour.Look("rewards-ready-to-use", after: 1);
        tour.Visit(Hub + "Toggles/Toggle5", "rewards-login-days");
        tour.Visit(Pages + "Display5/ImageItems" + Rows + "List2/Items/Cell1", "rewards-gear");
        tour.CloseCard();
        tour.Visit(Hub + "Toggles/Toggle6", "rewards-play-time");
        tour.Visit(Hub + "Toggles/Toggle8", "rewards-sharing");
        tour.Tap(Hub + "Toggles/Toggle4");
        tour.Visit(Pages + "Display4/ImageDisplay/ButtonGetReward", "rewards-spinning");
        // The reward was asked for just before the last picture, and the wheel takes its time, so
        // the streak is pictured eight seconds later.
        tour.Look("rewards-streak", after: 8);
        tour.Tap(Hub + "Toggles/Toggle3");
        // Another level reward is taken right before the window closes, so that the last picture
        // shows in the town what the earlier one showed in the window.
        tour.Tap(Pages + "Display3/ImageItems" + Rows + "List4/ButtonGetItem");
        tour.Tap(Hub + "ButtonClose");
        tour.Look("town-ready-to-use");
    }
}

using Xunit;
using Zererizoz.Client;

namespace Zererizoz.WindowTests;

public sealed class EventsTour
{
    [Theory, InBothLanguages]
    public void A_veteran_looks_at_the_events(string language)
    {
        const string Special = "Canvas/PanelPopupSpecialEvent/PopupBackground", Races = "Canvas/PanelPopupNewServer/PopupBackground";
        using var tour = new Tour(language, later: TimeSpan.FromDays(language == "Korean" ? 15 : 0), promotes: true); // the pets' race follows
        tour.Look("events-banner");
        tour.Tap("Canvas/PanelPopupBanner0/ButtonClose");
        tour.Look("events-hud");

        Visit(GameUI.Inst.OpenSpecialEventPopup, "special", () =>
        {
            foreach (int page in (int[])[0, 2, 3, 4, 5, 7]) Turn($"{Special}/Toggles/Toggle{page}", $"special-{page}");
        });
        Visit(GameUI.Inst.OpenNewServerPopup, "races", () =>
        {
            foreach (int page in (int[])[1, 4]) Turn($"{Races}/Toggles/Toggle{page}", $"races-{page}");
        });
        Visit(GameUI.Inst.OpenNewServerEventPopup, "calendar");
        Visit(GameUI.Inst.OpenFlashSalePackagePopup, "flash");
        Visit(GameUI.Inst.OpenPackagePopup, "package");
        Visit(GameUI.Inst.OpenWinnerTeamSelectPopup, "vote");
        Visit(GameUI.Inst.OpenEventCouponPopup, null,
            () => Turn("Canvas/PanelPopupEventCoupon/PopupBackground/PanelEventList/Promotions/Viewport/Content/Row0", "coupon"));
        Visit(GameUI.Inst.OpenPickEventPopup, "pick", () => Turn("Canvas/PanelPopupPickEvent/PopupBackground/LeftDisplay/Prize", "pick-prize"));

        void Visit(Action open, string picture, Action inside = null)
        {
            open();
            tour.Wait(0.4f);
            if (picture != null) tour.Look($"events-{picture}", after: 0.2f);
            inside?.Invoke();
            tour.PressBack();
        }

        void Turn(string path, string picture)
        {
            tour.Tap(path);
            tour.Look($"events-{picture}", after: 0.3f);
        }
    }
}

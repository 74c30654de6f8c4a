using Zererizoz.Client;

namespace Zererizoz.WindowTests;

public sealed class TownTour
{
    [Theory, InBothLanguages]
    public void A_veteran_looks_round_and_opens_the_options(string language)
    {
        using var tour = new Tour(language, (_, hero) => hero.Self.vipLevel = 3);
        tour.Look("town");
        GameUI.Inst.OpenConfigPopup();
        tour.Tap("PanelPopupConfig/PopupBackground/MenuList/Menu1");
        tour.Look("options-sound");
    }
}

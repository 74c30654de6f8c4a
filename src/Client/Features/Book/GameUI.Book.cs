namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupIllustratedControl> BookWindow = new("gui_illustrated", "PanelPopupIllustrated", Popup.Illustration) { CloseButtons = [] };

    /// <summary>The book takes the place of the essence exchange.</summary>
    public void OpenIllustedPopup()
    {
        if (PopupCode == (int)Popup.ExchangeEssence) OnCloseExchangeEssencePopup();
        Open(BookWindow, window => window.SendSubmitMonsterEssenseEvent.On(this, Requests.SendSubmitMonsterEssence));
    }

    public void OnCloseIllustratedPopup() => OnClose(BookWindow);

    public void UpdateSubmitMonsterEssence(Continent continent, List<HandedIn> pages)
    {
        WhenOpen(BookWindow, window => window.UpdateSubmitMonsterEssence(continent, pages));
        if (pages.Exists(handed => handed.Page.IsEnd))
        {
            HeroCorner.SetBattlePower();
            DisplayBattlePower();
            HeroCorner.SetHP();
        }
        MenuMarks.UpdateIllustButton();
    }
}

/// <summary>A page of the monster book, and how many essences it has just taken.</summary>
public readonly record struct HandedIn(MonsterBook Page, int Taken);

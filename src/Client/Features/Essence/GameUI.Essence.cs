namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupExchangeEssenceControl> EssenceWindow =
        new("gui_illustrated", "PanelPopupExchangeEssence", Popup.ExchangeEssence) { CloseButtons = [] };

    /// <summary>The exchange takes the place of the monster book.</summary>
    public void OpenExchangeEssencePopup()
    {
        if (!IsMenuActivated(MenuNo.EssenceExchange)) return;
        if (PopupCode == (int)Popup.Illustration) OnCloseIllustratedPopup();
        Open(EssenceWindow);
    }

    public void OnCloseExchangeEssencePopup() => OnClose(EssenceWindow);

    public void SendEssenceExchangeSubmit(EssenceExchangeRound round)
    {
        if (round.IsNoticeMark()) Requests.SendEssenceExchangeSubmit(round);
        else Tell("A19_TXT_058");
    }

    public void SendEssenceExchangeRoundRewardReceive(int continentId, int round)
    {
        if (Config.ContinentList.Get(continentId).GetCurrentEssenceExchangeRound().IsComplete)
            Requests.SendEssenceExchangeRoundRewardReceive(continentId, round);
        else Tell("A19_TXT_057");
    }

    public void SendEssenceExchangeNextRound(int continentId)
    {
        if (Hero.TotalGold >= Config.ContinentList.Get(continentId).GetCurrentEssenceExchangeRound().RequiredGold)
            Requests.SendEssenceExchangeNextRound(continentId);
        else OpenGetWayPopup(ShortageItem.OwnGold, OnCloseExchangeEssencePopup);
    }

    public void SendEssenceExchangeContinentInit(Continent continent)
    {
        if (Hero.Dia >= continent.EssenceExchangeResetUnOwnDia) Requests.SendEssenceExchangeContinentInit(continent.ContinentId);
        else OpenGetWayPopup(ShortageItem.Dia, OnCloseExchangeEssencePopup);
    }

    public void UpdateEssenceExchangeSubmit()
    {
        OfferNewItems();
        WhenOpen(EssenceWindow, window => window.ToastStageFinish());
        UpdateEssenceExchange();
    }

    public void UpdateEssenceExchangeNextRound()
    {
        UpdateEssenceExchange();
        Tell("A19_TXT_056");
    }

    internal void UpdateEssenceExchange() => WhenOpen(EssenceWindow, window => window.UpdateDetail());

    // --- Called by name only ---

    public void UpdateEssenceExchangeRoundRewardReceive() => UpdateEssenceExchange();
    public void UpdateEssenceExchangeContinentInit() => UpdateEssenceExchange();
}

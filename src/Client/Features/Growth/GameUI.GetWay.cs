namespace Zererizoz.Client;

// Where to get what the hero lacks.
public sealed partial class GameUI
{
    static readonly Window<PopupGetWayControl> GetWayWindow = new("gui_getway", "PanelPopupGetWay") { IsOnTop = true, StaysOpen = true };

    public PopupGetWayControl WaysPopup => Find(GetWayWindow);

    /// <param name="action">closes the window that found the shortage, when the player follows a way.</param>
    public void OpenGetWayPopup(ShortageItem shortage, Action action) => ShowWays(shortage, window =>
    {
        if (action != null) window.SetCloseAction(action);
    });

    /// <param name="caller">the window that found the shortage. Its close button is pressed when the player follows a way.</param>
    public void OpenGetWayPopup(ShortageItem shortage, SceneObject caller) => ShowWays(shortage, window => window.SetCallPopup(caller));

    void ShowWays(ShortageItem shortage, Action<PopupGetWayControl> nameCaller)
    {
        GetWayPopup(shortage);
        WhenOpen(GetWayWindow, window =>
        {
            nameCaller(window);
            window.DisplayGetWay(shortage);
        });
    }

    /// <summary>No way leads out of a play mode.</summary>
    void GetWayPopup(ShortageItem shortage)
    {
        if (InGameController.Inst is { IsField: true }) Open(GetWayWindow, WireWays);
        else Tell(shortage == ShortageItem.TotalGold ? "A05_TXT_220" : "A05_TXT_221");
    }

    void WireWays(PopupGetWayControl window)
    {
        Log.Info("OpenGetWayPopup");
        window.CharacterEvent.On(this, OpenCharacterPopup);
        window.ExchangeEvent.On(this, OpenDailyExchangeShopPopup);
        window.QuestEvent.On(this, OpenQuestPopup);
        window.DungeonEvent.On(this, OpenDungeonPopup);
        window.TrainingEvent.On(this, OpenTrainingPopup);
        window.AchieveEvent.On(this, OpenAchieveAllPopup);
        window.AuctionEvent.On(this, OpenExchangeShopPopup);
        window.PetEvent.On(this, OpenPetPopup);
        window.PetEvent.On(this, OpenPetDisassemblePopup);
        window.GuildPointEvent.On(this, OpenGuildPopup);
        window.LuxuryMarketEvent.On(this, OpenLuxuryMarketPopup);
        window.MapPopupEvent.On(this, OpenMapPopup);
        window.ExchangeEssenceEvent.On(this, OpenExchangeEssencePopup);
        window.UltimateRefineryEvent.On(this, ShortCutRefineryEvent);
        window.ClosePopupEvent.On(this, CloseCallPopup);
        window.ToastingEvent.On(this, OnDisplayMessage);
        window.IsMenuActivateEvent = IsMenuActivated;
    }

    /// <param name="tabCode">its tens are the page of the ultimate refinery, its ones the tab.</param>
    public void ShortCutRefineryEvent(int tabCode)
    {
        OpenUltimateRefineryPopup();
        WhenOpen(UltimateRefineryWindow, window => window.ShortCutUltimateRefinery(tabCode));
    }

    /// <summary>Leads from the character window's list of resources to where one of them is to be had.</summary>
    public void OnGoResource(int resource)
    {
        const int Always = 0;
        int remoteLevel = GetRemoteWarehouseEnabledVIPLevel();
        switch (resource)
        {
            case 1 when Hero.VIPLevel < remoteLevel: Tell("A23_TXT_068", remoteLevel); break;
            case 1: Go(Always, () => Open(Popup.ShopVariety)); break;
            case 2: Go(Always, OpenGachaMarketPopup); break;
            case 3: Go(Always, () => Open(Popup.LuxuryMarketOwnDia)); break;
            case 4: Go(MenuNo.Exchange, () => Open(Popup.ExchangeMagicPowder)); break;
            case 5: Go(Always, () => Open(Popup.AchievementTitle)); break;
            case 6: Go(Always, OpenHonorPopup); break;
            case 7: Go(MenuNo.Constellations, () => Open(Popup.Constellation)); break;
            case 8: Go(MenuNo.Pets, OpenPetPopup); break;
            case 9: Go(MenuNo.Beads, () => OpenPetPopup(PopupPetControl.BeadTab)); break;
        }

        void Go(int menuNo, Action open) => ShortCut(menuNo, OnCloseCharacterPopup, open);
    }

    // --- Called by name only ---

    public void CloseGetWayPopup() => Close(GetWayWindow);
}

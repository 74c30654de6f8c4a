/*
 * Opens the advance window, joins its two signals to the server requests, and brings the screen up
 * to date when the replies have been handled. After an advance it refreshes the HUD and closes the
 * window, then shows a result panel; only closing that panel starts the menu activation.
 */
namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupAdvanceQuest> AdvanceWindow = new("gui_advance", "PanelAdvanceQuest", Popup.AdvanceQuest) { Name = "PanelPopupAdvanceQuest" };

    public void OpenAdvanceQuestPopup()
    {
        // A level equal to the limit is enough. An advanced hero gets no window at all.
        if (Hero.IsAdvanced || Hero.TotalLevel < Config.GameConfig.HeroAdvanceActivationLevel) return;
        Open(AdvanceWindow, window =>
        {
            Log.Info("OpenAdvanceQuestPopup");
            window.SendAccountHeroAdvanceQuestReceiveEvent.On(this, Requests.SendAccountHeroAdvanceQuestReceive);
            window.SendAccountHeroAdvanceEvent.On(this, Requests.SendAccountHeroAdvance);
        });
    }

    public void OnCloseAdvanceQuestPopup() => OnClose(AdvanceWindow);

    public void UpdateAccountHeroAdvanceQuestReceive() => WhenOpen(AdvanceWindow, window => window.UpdateAccountHeroAdvanceQuestReceive());

    /// <summary>The hero has a new class. Its skills are presented when the player has read that.</summary>
    public void UpdateAccountHeroAdvance()
    {
        HudMenus.UpdateUltimateRefineryButton();
        HudMenus.UpdateAdvanceQuestButton();
        OnCloseAdvanceQuestPopup();
        WarningButtons.CheckAdvanceNotice();
        SkillBar.UpdateSkillPopup();

        // A copy on TopCanvas, apart from the window closed above, so it has to be destroyed by
        // its own button.
        var result = Config.LoadBundleAsset<SceneObject>("gui_popupcharacter", "ImageResult").Copy(TopCanvas);
        result.Need<Text>("Image/Text2").Content = Say("A03_TXT_491", Config.DefaultCharacterList.Find(Hero.CharacterId)?.Name);
        On(result, "ButtonClose", () =>
        {
            result.Destroy();
            menuActivation.UpdateMenuActivationAdvance();
        });
    }
}

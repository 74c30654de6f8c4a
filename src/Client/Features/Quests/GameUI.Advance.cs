/*
 * Brings the screen up to date after the hero's advance: menus and skills first, then a result
 * panel that names the new class. Closing the panel destroys it and starts the menu activation.
 */
namespace Zererizoz.Client;

public sealed partial class GameUI
{
    /// <summary>The hero has a new class. Its skills are presented when the player has read that.</summary>
    public void UpdateAccountHeroAdvance()
    {
        // Depends on Hero.IsAdvanced, so the hero must have the new class before this runs.
        Show(m_trnfPanelMenuBottom, "Grid/ButtonMenuUltimateRefinery", Hero.IsAdvanced);
        UpdateAdvanceQuestButton();
        OnCloseAdvanceQuestPopup();
        CheckAdvanceNotice();
        UpdateSkillPopup();

        var result = Config.LoadBundleAsset<SceneObject>("gui_popupcharacter", "ImageResult").Copy(m_trnfCanvas2);
        result.Find<Text>("Image/Text2").Content = Say("A03_TXT_491", Config.DefaultCharacterList.Find(Hero.CharacterId)?.Name);
        On(result, "ButtonClose", () =>
        {
            result.Destroy();
            m_menuActivationCtrl.UpdateMenuActivationAdvance();
        });
    }

    public void UpdateAccountHeroAdvanceQuestReceive(int m_nAdvanceQuestId) => NotBuilt();
}

namespace Zererizoz.Client;

/// <summary>The first thing that a new hero sees: a word of welcome in front of the world.</summary>
public sealed class WelcomeScreen
{
    static readonly Window<SceneObject> StartAdventureWindow = new("gui_game", "PopupStartAdventure") { IsOnTop = true, StaysOpen = true, CloseButtons = [] };

    /// <summary>It shows once.</summary>
    bool hasOpened;

    public void OpenStartAdventurePopup()
    {
        if (hasOpened || !Ui.Open(StartAdventureWindow, BeginStartAdventure)) return;
        hasOpened = true;
        Ui.UICamera1.Enabled = false;
    }

    void BeginStartAdventure(SceneObject popup)
    {
        popup.MoveFirst();
        string picture = (Config.ServiceMode, Config.ServiceCode) switch
        {
            (EnServiceMode.Rirarovev, EnServiceCode.TW) => "img_start_tw",
            (EnServiceMode.Rirarovev, EnServiceCode.KR) => "img_start_kr",
            _ => "img_start_01",
        };
        popup.Need<Image>("Background").Sprite = Config.LoadBundleAsset<Sprite>("gui_intro", picture);
        Ui.On(popup, "Background/Button", CloseStartAdventurePopup);
    }

    public void CloseStartAdventurePopup()
    {
        Config.SendTrackEvent("Start_Adventure");
        Ui.Close(StartAdventureWindow);
        Ui.UICamera1.Enabled = true;
        if (Config.GameConfig.AutoQuestBaseSetting) Ui.OpenNpcTalkPopup();
    }
}

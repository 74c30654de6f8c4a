namespace Zererizoz.Client;

/// <summary>The sister in town sells buffs. Her dialog is made once, and hidden between visits.</summary>
public sealed class BlessingDialog
{
    SceneObject popup;

    /// <summary>The player has bought them since play began, and is warned before he does it again.</summary>
    bool hasBought;

    public void OpenNpcBuffPopup()
    {
        if (popup == null) MakePopup();
        popup.Active = true;
    }

    void MakePopup()
    {
        popup = Config.LoadBundleAsset<SceneObject>("gui_game", "PopupBuff").Copy(Ui.MainCanvas);
        popup.Name = "PopupBuff";
        Ui.On(popup, "PopupBackground/ButtonApply", ApplyBuff);
        Ui.On(popup, "PopupBackground/ButtonClose", ClosePopup);
        ShowTerms();
    }

    void ShowTerms()
    {
        var (display, master) = (popup.Find("PopupBackground/Display"), Config.NpcBuffMaster);
        display.Need<Text>("Text1").Content = Say("A02_TXT_230", master.Duration / 60);
        display.Need<Text>("Text2").Content = Say("A02_TXT_231", master.RequiredGold);
    }

    void ClosePopup() => popup.Active = false;

    void ApplyBuff()
    {
        if (Hero.OwnGold < Config.NpcBuffMaster.RequiredGold) Ui.Tell("A06_TXT_010");
        else if (hasBought && Hero.IsNpcBuff) Ui.Confirm(Say("A02_TXT_232"), ReplaceBlessing);
        else
        {
            hasBought = true;
            InGameController.Inst.SendNpcBuffReceive();
            ClosePopup();
        }
    }

    void ReplaceBlessing()
    {
        ClosePopup();
        hasBought = false;
        ApplyBuff();
    }
}

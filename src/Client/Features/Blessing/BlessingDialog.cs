namespace Zererizoz.Client;

/// <summary>The sister in town sells buffs. Her dialog is made once, and hidden between visits.</summary>
public sealed class BlessingDialog
{
    SceneObject m_trnfNpcBuffPopup;

    /// <summary>The player has bought them since play began, and is warned before he does it again.</summary>
    bool m_bIsBuff;

    public void OpenNpcBuffPopup()
    {
        if (m_trnfNpcBuffPopup == null) CreateNpcBuffPopup();
        m_trnfNpcBuffPopup.Active = true;
    }

    void CreateNpcBuffPopup()
    {
        m_trnfNpcBuffPopup = Config.LoadBundleAsset<SceneObject>("gui_game", "PopupBuff").Copy(Ui.m_trnfCanvas);
        m_trnfNpcBuffPopup.Name = "PopupBuff";
        Ui.On(m_trnfNpcBuffPopup, "PopupBackground/ButtonApply", ApplyBuff);
        Ui.On(m_trnfNpcBuffPopup, "PopupBackground/ButtonClose", CloseNpcBuffPopup);
        InitNpcBuffPopup();
    }

    void InitNpcBuffPopup()
    {
        var (display, master) = (m_trnfNpcBuffPopup.Find("PopupBackground/Display"), Config.NpcBuffMaster);
        display.Need<Text>("Text1").Content = Say("A02_TXT_230", master.Duration / 60);
        display.Need<Text>("Text2").Content = Say("A02_TXT_231", master.RequiredGold);
    }

    void CloseNpcBuffPopup() => m_trnfNpcBuffPopup.Active = false;

    void ApplyBuff()
    {
        if (Hero.OwnGold < Config.NpcBuffMaster.RequiredGold) Ui.Tell("A06_TXT_010");
        else if (m_bIsBuff && Hero.IsNpcBuff) Ui.Confirm(Say("A02_TXT_232"), ReNpcBuffButtonApply);
        else
        {
            m_bIsBuff = true;
            InGameController.Inst.SendNpcBuffReceive();
            CloseNpcBuffPopup();
        }
    }

    void ReNpcBuffButtonApply()
    {
        CloseNpcBuffPopup();
        m_bIsBuff = false;
        ApplyBuff();
    }
}

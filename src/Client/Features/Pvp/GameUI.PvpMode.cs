namespace Zererizoz.Client;

// The button that shows whom the hero may attack, and the panel in which the player chooses it.
public sealed partial class GameUI
{
    [Child("Canvas/PanelCharacterInfo/ButtonPvp")] SceneObject pvpButton;
    [Child("Canvas/PanelPvpMode/PvpModeList")] SceneObject pvpModes;

    /// <summary>The button wears the badge that the hero's mode has in the panel.</summary>
    public void UpdatePvpModeButton()
    {
        int mode = Config.SelectedPlayCharacter.PvpModeId;
        pvpButton.DestroyChildren();
        var badge = pvpModes.Find($"PvpMode{mode}/PvpButton{mode}");
        if (badge != null) badge.Copy(pvpButton).Rectangle.Fill();
    }

    public void TogglePvpModePopup()
    {
        if (m_trnfPanelPvpMode.Active) ClosePvpModePopup();
        else OpenPvpModePopup();
    }

    public void OpenPvpModePopup()
    {
        m_trnfPanelPvpMode.Active = true;
        // One of the modes spares the guild, so its members must be known.
        SendGuildRequestGuildMemberList();
        foreach (var (mode, row) in pvpModes.Children.Index()) row.Find("Selected").Active = mode == Config.SelectedPlayCharacter.PvpModeId;
    }

    public void ClosePvpModePopup() => m_trnfPanelPvpMode.Active = false;

    public void SendGuildRequestGuildMemberList() => _controller.SendGuildRequestGuildMemberList();

    /// <summary>The scene follows at once, the hero when the server has agreed.</summary>
    public void ChangePvpMode(int nPvpModeId)
    {
        InGameController.Inst.SetFieldPvpMode(nPvpModeId);
        if (nPvpModeId != Config.SelectedPlayCharacter.PvpModeId)
        {
            App.Preferences.Set(PreferenceKeys.FieldPvpModeId, nPvpModeId);
            _controller.SendSetPvpMode(nPvpModeId);
        }
        ClosePvpModePopup();
    }

    /// <summary>Takes back a choice that the server has refused.</summary>
    public void RestorePvpMode()
    {
        int mode = Config.SelectedPlayCharacter.PvpModeId;
        App.Preferences.Set(PreferenceKeys.FieldPvpModeId, mode);
        InGameController.Inst.SetFieldPvpMode(mode);
    }
}

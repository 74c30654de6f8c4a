namespace Zererizoz.Client;

/// <summary>The button that shows whom the hero may attack, and the panel in which the player chooses it.</summary>
public sealed partial class PvpModePanel : HudBehaviour
{
    [Child("Canvas/PanelPvpMode")] SceneObject panel;
    [Child("Canvas/PanelCharacterInfo/ButtonPvp")] SceneObject pvpButton;
    [Child("Canvas/PanelPvpMode/PvpModeList")] SceneObject pvpModes; // a row for each mode, by its number

    /// <summary>As the player has chosen last, whether the server has agreed already or not.</summary>
    static int Chosen => Config.ListSendedCommands.Last<SetPvpModeCommandBody>()?.pvpModeId ?? Hero.PvpModeId;

    /// <summary>The button wears the badge that the hero's mode has in the panel.</summary>
    public void UpdatePvpModeButton()
    {
        int mode = Hero.PvpModeId;
        pvpButton.DestroyChildren();
        var badge = pvpModes.Find($"PvpMode{mode}/PvpButton{mode}");
        if (badge != null) badge.Copy(pvpButton).Rectangle.Fill();
        Mark(Chosen);
    }

    void Mark(int chosen)
    {
        foreach (var (mode, row) in pvpModes.Children.Index()) row.Need("Selected").Active = mode == chosen;
    }

    public void TogglePvpModePopup()
    {
        if (panel.Active) ClosePvpModePopup();
        else OpenPvpModePopup();
    }

    void OpenPvpModePopup()
    {
        panel.Active = true;
        // One of the modes spares the guild, so its members must be known.
        Requests.SendGuildRequestGuildMemberList();
        Mark(Chosen);
    }

    public void ClosePvpModePopup() => panel.Active = false;

    /// <summary>The scene follows at once, the hero when the server has agreed.</summary>
    public void ChangePvpMode(int pvpModeId)
    {
        InGameController.Inst.SetFieldPvpMode(pvpModeId);
        if (pvpModeId != Chosen)
        {
            App.Preferences.Set(PreferenceKeys.FieldPvpModeId, pvpModeId);
            Requests.SendSetPvpMode(pvpModeId);
        }
        ClosePvpModePopup();
    }

    /// <summary>Takes back a choice that the server has refused.</summary>
    public void RestorePvpMode()
    {
        int mode = Hero.PvpModeId;
        App.Preferences.Set(PreferenceKeys.FieldPvpModeId, mode);
        InGameController.Inst.SetFieldPvpMode(mode);
        Mark(mode);
    }

    public void NamePvpModes()
    {
        const int unused = 2;
        foreach (var (i, row) in pvpModes.Children.Index())
        {
            var mode = Config.PvpModeList.Find(i);
            row.Active = mode != null && i != unused;
            (row.Need<Text>("Text").Content, row.Need<Text>($"PvpButton{i}/Text").Content) = (mode?.Description, mode?.Name);
        }
    }

    // --- Called by name only ---

    public void ShowPvpModeButton(bool isVisible) => pvpButton.Active = isVisible;
}

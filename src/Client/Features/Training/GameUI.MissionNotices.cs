namespace Zererizoz.Client;

// From the notice of a mission that begins soon to the flight there.
public sealed partial class GameUI
{
    /// <summary>The reply about a mode opens that mode at once.</summary>
    internal bool m_bDirect;

    public void InitializeMissionNotice()
    {
        m_missionTimeNoticeCtrl.Need<Text>("Message/Button/Text").Content = Say("A02_BTN_071");
        m_missionTimeNoticeCtrl.OnClickNotice.On(this, OpenClickMissionNotice);
        m_missionTimeNoticeCtrl.OnMissionUpdated.On(this, MenuMarks.UpdateTrainingNotice);
    }

    public void OpenClickMissionNotice(FlightMission mission)
    {
        if (mission != null) mission.Ask(bDirect: true);
    }

    public void SendBossAnnihilationInfo(bool bDirect)
    {
        m_bDirect = bDirect;
        _controller.SendBossAnnihilationInfo();
    }

    public void SendArenaInfo(bool bDirect)
    {
        m_bDirect = bDirect;
        _controller.SendArenaInfo();
    }

    public void SendTeamBattlefieldInfo(bool bDirect)
    {
        m_bDirect = bDirect;
        _controller.SendTeamBattlefieldInfo();
    }

    public void SendGuildBattlefieldInfo(bool bDirect)
    {
        m_bDirect = bDirect;
        _controller.SendGuildBattlefieldInfo();
    }

    public void SendTournamentArenaInfo(bool bDirect)
    {
        m_bDirect = bDirect;
        _controller.SendTournamentArenaInfo();
    }

    /// <summary>Sends the hero through the air to a place that only fliers reach.</summary>
    /// <param name="nDv">1 the tomb, 2 the trade ship, 3 the hunt for bosses, 4 the arena, 5 the tournament.</param>
    public void EnterFlightDungeon(int nDv)
    {
        if (!CanSetOut(Config.MissionAt(nDv)?.RequiredMountTier ?? 0)) return;
        Hero.SelectedFlyDungeon = nDv;
        if (HasHero(out var control)) control.ForceMoveToFlyDungeon(nDv);
        OnCloseTrainingPopup();
    }

    /// <summary>A rider only gets off. Who has no mount of that tier is told so.</summary>
    bool CanSetOut(int requiredTier)
    {
        if (Whereabouts.InScene == PlayerLocation.Region && Hero.IsRiding)
        {
            PetRideButton.UnRidePet();
            OnCloseTrainingPopup();
        }
        else if (Hero.MountTier == null) Tell("A02_TXT_106");
        else if (Hero.MountTierId < requiredTier) Tell("A02_TXT_137");
        else return true;
        return false;
    }
}

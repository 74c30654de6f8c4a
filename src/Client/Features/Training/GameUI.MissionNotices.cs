namespace Zererizoz.Client;

// From the notice of a mission that begins soon to the flight there.
public sealed partial class GameUI
{
    public void InitializeMissionNotice()
    {
        missionNotice.Need<Text>("Message/Button/Text").Content = Say("A02_BTN_071");
        missionNotice.OnClickNotice.On(this, OpenClickMissionNotice);
        missionNotice.OnMissionUpdated.On(this, MenuMarks.UpdateTrainingNotice);
    }

    public void OpenClickMissionNotice(FlightMission mission)
    {
        if (mission != null) mission.Ask(entersAtOnce: true);
    }

    public void SendBossAnnihilationInfo(bool entersAtOnce) => Ask(Config.BossAnnihilation, entersAtOnce, Requests.SendBossAnnihilationInfo);
    public void SendArenaInfo(bool entersAtOnce) => Ask(Config.Arena, entersAtOnce, Requests.SendArenaInfo);
    public void SendTeamBattlefieldInfo(bool entersAtOnce) => Ask(Config.TeamBattlefield, entersAtOnce, Requests.SendTeamBattlefieldInfo);
    public void SendGuildBattlefieldInfo(bool entersAtOnce) => Ask(Config.GuildBattlefield, entersAtOnce, Requests.SendGuildBattlefieldInfo);
    public void SendTournamentArenaInfo(bool entersAtOnce) => Ask(Config.TournamentArenaTrial, entersAtOnce, Requests.SendTournamentArenaInfo);

    static void Ask(FlightMission mission, bool entersAtOnce, Action send)
    {
        mission?.EntersAtOnce = entersAtOnce;
        send();
    }

    /// <summary>Sends the hero through the air to a place that only fliers reach.</summary>
    /// <param name="placeId">1 the tomb, 2 the trade ship, 3 the hunt for bosses, 4 the arena, 5 the tournament.</param>
    public void EnterFlightDungeon(int placeId)
    {
        if (!CanSetOut(Config.MissionAt(placeId)?.RequiredMountTier ?? 0)) return;
        Hero.SelectedFlyDungeon = placeId;
        if (HasHero(out var control)) control.ForceMoveToFlyDungeon(placeId);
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

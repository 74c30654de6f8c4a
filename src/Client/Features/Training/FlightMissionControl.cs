using static Zererizoz.Client.FlightMissionConditions;

namespace Zererizoz.Client;

/// <summary>
/// Works out once a second how the hero stands with each timed mode, for all who read their records, and names the first that he
/// may enter now.
/// </summary>
public sealed partial class FlightMissionControl : Behaviour
{
    const int SecondsADay = 24 * 60 * 60;

    /// <summary>The player wants to go to the mission that is shown.</summary>
    public readonly Signal<FlightMission> OnClickNotice = new();

    public readonly Signal OnMissionUpdated = new();

    [Child("Message")] SceneObject notice;
    [Child("Message/Text")] Text noticeText;

    /// <summary>Null while none is named.</summary>
    FlightMission named;

    float nextLook;

    protected override void Wake() => notice.Active = false;

    protected override void PhysicsStep()
    {
        bool isOutdated = notice.Active && !CanSetOut; // the hero has just gone into a mode
        if (nextLook > Clock.Now && !isOutdated) return;
        nextLook = Clock.Now + 1;
        UpdateMission();
    }

    public void OpenMissionPopup() => OnClickNotice.Raise(named);

    public void UpdateMission()
    {
        var now = ServerNow.TimeOfDay;
        foreach (var mission in Config.FlightMissions) UpdateConditions(mission, now);
        ShowNotice(CanSetOut ? Config.FlightMissions.Find(mission => mission.IsRealEnterAdmitted) : null);
        OnMissionUpdated.Raise();
    }

    static bool CanSetOut => Whereabouts.ByServer.IsField() || Config.ModeAt(Whereabouts.ByServer) is { IsLeftAtWill: true };

    // --- The terms ---

    static void UpdateConditions(FlightMission mission, TimeSpan now)
    {
        mission.SetConditionsOfAdmission(None);
        mission.RemainingTimeToNext = CalculateRemainSeconds(mission.OpenScheduleList, mission.EntryWindow, now, out bool isOpen);
        Set(FlightMissionConditions.MainQuest, Hero.MainQuestId > mission.RequiredMainQuestId);
        Set(Time, isOpen);
        Set(EnterCount, mission.HasEntriesLeft);
        Set(Tier, Hero.MountTierId >= mission.RequiredMountTier);
        if (mission is GuildBattlefield) Set(FlightMissionConditions.Guild, Hero.Guild != null);

        void Set(FlightMissionConditions condition, bool isMet)
        {
            if (isMet) mission.AddConditionsOfAdmission(condition);
            else mission.RemoveConditionsOfAdmission(condition);
        }
    }

    /// <param name="openScheduleList">in the order of the day, as the game data is loaded.</param>
    /// <param name="window">for how many seconds each opening lasts. Its first and its last one don't count.</param>
    /// <returns>the seconds until the mode closes if it is open, or else until it opens.</returns>
    public static int CalculateRemainSeconds(List<OpenSchedule> openScheduleList, int window, TimeSpan timeOfDay, out bool isEnterable)
    {
        int now = (int)timeOfDay.TotalSeconds;
        isEnterable = false;
        foreach (var opening in openScheduleList)
        {
            if (now < opening.OpenTime) return opening.OpenTime - now;
            isEnterable = now > opening.OpenTime && now < opening.OpenTime + window - 1;
            if (isEnterable) return opening.OpenTime + window - now;
        }
        return openScheduleList is [var first, ..] ? (int)(SecondsADay + first.OpenTime - timeOfDay.TotalSeconds) : 0;
    }

    // --- The line ---

    void ShowNotice(FlightMission mission)
    {
        (named, notice.Active) = (mission, mission != null);
        if (mission == null) return;
        int left = mission.RemainingTimeToNext;
        noticeText.Content = Say("A02_TXT_088", Say(mission.Card.TitleKey), $"{left / 60:00}", $"{left % 60:00}");
    }
}

namespace Zererizoz.Client;

/// <summary>What a hero fulfils of the terms on which a timed mode lets heroes in.</summary>
[Flags]
public enum FlightMissionConditions { None = 0, Time = 1, EnterCount = 2, MainQuest = 4, Tier = 8, Guild = 16, All = int.MaxValue }

/// <summary>A mode that opens at times of the day, and how the selected hero stands with it.</summary>
public abstract class FlightMission(PlayerLocation location, int requiredMainQuestId, int requiredMountTier, int entryWindow, params OpenSchedule[] openings)
    : PlayMode(location)
{
    public int RequiredMainQuestId { get; } = requiredMainQuestId; // the hero has to be past it
    public int RequiredMountTier { get; } = requiredMountTier;
    public int EntryWindow { get; } = entryWindow; // for how many seconds each opening lasts
    public List<OpenSchedule> OpenScheduleList { get; } = [.. openings];
    public int RemainingTimeToNext { get; set; } // seconds until it closes, while it is open, or else opens
    public FlightMissionConditions ConditionsOfAdmission { get; private set; }

    /// <summary>When the wait after the last opening is over. With none in the last twelve hours it is that of the day's first.</summary>
    public DateTime StartTime
    {
        get
        {
            const int halfADay = 12 * 3600;
            var now = ServerNow;
            var last = OpenScheduleList.Where(opening => now.TimeOfDay.TotalSeconds - opening.OpenTime is >= 0 and < halfADay)
                .MaxBy(opening => opening.OpenTime);
            return now.Date.AddSeconds(((last ?? OpenScheduleList.FirstOrDefault())?.OpenTime ?? 0) + EntryWindow);
        }
    }

    /// <summary>Most modes let a hero in as often as he comes, and count only his rewards.</summary>
    public virtual bool HasEntriesLeft => true;

    /// <summary>It is open to the hero, who may still lack a better mount or have no plays left.</summary>
    public bool IsEnterAdmitted => Fulfils(FlightMissionConditions.Time | FlightMissionConditions.MainQuest);

    /// <summary>The hero can go in now.</summary>
    public virtual bool IsRealEnterAdmitted => Fulfils(
        FlightMissionConditions.Time | FlightMissionConditions.EnterCount | FlightMissionConditions.MainQuest | FlightMissionConditions.Tier);

    public void SetConditionsOfAdmission(FlightMissionConditions conditions) => ConditionsOfAdmission = conditions;
    public void AddConditionsOfAdmission(FlightMissionConditions conditions) => ConditionsOfAdmission |= conditions;
    public virtual void RemoveConditionsOfAdmission(FlightMissionConditions conditions) => ConditionsOfAdmission &= ~conditions;

    protected bool Fulfils(FlightMissionConditions conditions) => (ConditionsOfAdmission & conditions) == conditions;
}

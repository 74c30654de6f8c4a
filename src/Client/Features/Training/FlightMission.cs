namespace Zererizoz.Client;

/// <summary>What a hero fulfils of the terms on which a timed mode lets heroes in.</summary>
[Flags]
public enum FlightMissionConditions { None = 0, Time = 1, EnterCount = 2, MainQuest = 4, Tier = 8, Guild = 16, All = int.MaxValue }

/// <summary>A mode that opens at times of the day: its hours, its terms and how the selected hero stands with them, and the way in.</summary>
public abstract class FlightMission(PlayerLocation location, int requiredMainQuestId, int requiredMountTier, int entryWindow, params OpenSchedule[] openings)
    : PlayMode(location)
{
    public int RequiredMainQuestId { get; } = requiredMainQuestId; // the hero has to be past it
    public int RequiredMountTier { get; } = requiredMountTier;
    public int EntryWindow { get; } = entryWindow; // for how many seconds each opening lasts
    public List<OpenSchedule> OpenScheduleList { get; } = [.. openings];
    public int RemainingTimeToNext { get; set; } // seconds until it closes, while it is open, or else opens
    public FlightMissionConditions ConditionsOfAdmission { get; private set; }

    /// <summary>How it looks in the training window.</summary>
    public abstract TimedCard Card { get; }

    public override string Name => Say(Card.TitleKey);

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

    // --- Its terms ---

    /// <summary>The hero is let in beyond the day's plays, and gets nothing for it.</summary>
    public virtual bool PaysNothing => false;

    /// <summary>It is open, whoever may go in.</summary>
    public bool IsOpen => Fulfils(FlightMissionConditions.Time);

    /// <summary>It is open to the hero, who may still lack a better mount or have no plays left.</summary>
    public bool IsEnterAdmitted => Fulfils(FlightMissionConditions.Time | FlightMissionConditions.MainQuest);

    /// <summary>The hero can go in now.</summary>
    public virtual bool IsRealEnterAdmitted => Fulfils(
        FlightMissionConditions.Time | FlightMissionConditions.EnterCount | FlightMissionConditions.MainQuest | FlightMissionConditions.Tier);

    public void SetConditionsOfAdmission(FlightMissionConditions conditions) => ConditionsOfAdmission = conditions;
    public void AddConditionsOfAdmission(FlightMissionConditions conditions) => ConditionsOfAdmission |= conditions;
    public virtual void RemoveConditionsOfAdmission(FlightMissionConditions conditions) => ConditionsOfAdmission &= ~conditions;

    protected bool Fulfils(FlightMissionConditions conditions) => (ConditionsOfAdmission & conditions) == conditions;

    /// <returns>the key of what keeps the hero out, or null.</returns>
    protected virtual string RefusalOf(TimedStanding standing) => standing.IsFull ? FullKey : standing.IsEventForOthers ? null : RefusalNow;

    protected const string RefusalOfClosed = "A10_TXT_033";

    protected virtual string FullKey => "A10_TXT_116";
    protected virtual string RefusalNow => IsEnterAdmitted ? null : RefusalOfClosed;

    // --- The way in ---

    /// <summary>In flight points.</summary>
    public virtual int FlightCost => 0;

    /// <summary>The place behind an air portal from which it is entered; 0 for none.</summary>
    public virtual int PlaceId => 0;

    public abstract string SceneName { get; }
    public virtual string SceneToEnter => SceneName;

    /// <summary>The next answer about it leads the hero in, instead of into the popup.</summary>
    public bool EntersAtOnce { get; set; }

    /// <summary>Has the server tell how it stands there.</summary>
    /// <param name="entersAtOnce">see <see cref="EntersAtOnce"/>.</param>
    public abstract void Ask(bool entersAtOnce);

    /// <summary>A hero is carried there, and may find it closed when he comes.</summary>
    public virtual void PrepareEntry() { }

    /// <summary>The player wants in. He hears what keeps him out.</summary>
    public void TryToEnter(TimedStanding standing)
    {
        if (RefusalOf(standing) is { } key) Ui.Tell(key);
        else if (standing.IsEventForOthers) Ui.OpenEnterAlertPopup();
        else
        {
            if (PaysNothing) Ui.Tell(UnpaidKey);
            SetOut();
        }
    }

    public const string UnpaidKey = "A10_TXT_908";

    /// <summary>Carries the hero there from wherever he is.</summary>
    protected virtual void SetOut() => Ui.EnterFlightDungeon(PlaceId);

    /// <summary>Loads the scene, whose controller asks the server for entry.</summary>
    public virtual void Enter() => LoadScene();

    public override void GoBack(RunCall call) => LoadScene();

    void LoadScene() => Ui.Run(Ui.SceneChanger.LoadScene, SceneToEnter);
}

/// <summary>A mission in which heroes gather points, and can buy more of the experience that they win. Its entries are counted.</summary>
public abstract class Expedition(PlayerLocation location, int requiredMainQuestId, int requiredMountTier, int startDelayTime)
    : FlightMission(location, requiredMainQuestId, requiredMountTier, startDelayTime)
{
    public abstract int EnterCount { get; } // a day
    public abstract int LimitTime { get; }
    public abstract int RewardDuration { get; }
    public abstract int Exp2xUnOwnDia { get; } // what twice and three times the experience cost
    public abstract int Exp3xUnOwnDia { get; }

    protected override int PlaysADay => EnterCount;
    public override bool HasEntriesLeft => !IsUsedUp;
    protected override string FullKey => "A10_TXT_034";

    /// <summary>What the hero's record knows is enough to let him in.</summary>
    public override void Ask(bool entersAtOnce)
    {
        if (entersAtOnce) SetOut();
        else AskForRecords();
    }

    protected abstract void AskForRecords();

    /// <param name="expType">1 buys twice and 2 three times as much.</param>
    protected abstract void SendReceiveAdditionalReward(int expType);

    /// <param name="expType">0 takes the experience as it is, 1 buys twice and 2 three times as much.</param>
    public void TakeExperience(int expType)
    {
        if (expType is not (1 or 2)) ModeResults.RemoveResultPanel();
        else if (Hero.Dia < (expType == 1 ? Exp2xUnOwnDia : Exp3xUnOwnDia)) Ui.Tell("A10_TXT_158");
        else SendReceiveAdditionalReward(expType);
    }
}

/// <summary>How a timed mode looks in the training window.</summary>
/// <param name="Name">of the card's object.</param>
/// <param name="Window">for how many seconds it can be entered.</param>
public sealed record TimedCard(string Name, int Window)
{
    public required string CardKey { get; init; }
    public required string TitleKey { get; init; }
    public required string ScheduleKey { get; init; }
    public required int Picture { get; init; }
    public required int PopupPicture { get; init; }
    public required int RecommendPower { get; init; }
    public required IEnumerable<AvailableReward> Rewards { get; init; }

    /// <summary>What its countdown counts while it is closed, and while it is open.</summary>
    public string ClockKey { get; init; } = "A10_TXT_021";
    public string OpenClockKey { get; init; } = "A10_TXT_904";

    /// <summary>What the hero should know before he enters; null where the mode explains itself.</summary>
    public string Rules { get; init; }

    /// <summary>Null for a card that doesn't tell today's plays.</summary>
    public string PlaysKey { get; init; }

    public static IEnumerable<AvailableReward> ForHero(List<TraditionReward> rewards) =>
        rewards.Where(reward => reward.Tradition == Hero.Tradition && reward.IsAdvanced == Hero.IsAdvanced);
}

/// <summary>What the server has told of a timed mode.</summary>
/// <param name="Most">null where nothing is counted: the label then stands alone.</param>
/// <param name="Best">null where there is no record; likewise the hero's own.</param>
public sealed record TimedStanding(string LabelKey, int Count, int? Most, BestResult Best, int? Own)
{
    public const string TodaysEntries = "A10_TXT_042", HeroesInside = "A10_TXT_113";

    public bool IsFull => Count >= Most;

    /// <summary>This opening is an event, to which the hero isn't invited.</summary>
    public bool IsEventForOthers { get; init; }

    /// <summary>The hero's guild has sent as many as it may.</summary>
    public bool IsSideFull { get; init; }

    /// <summary>The hero had been thrown out of a run, and has got its reward.</summary>
    public bool WasMadeUpFor { get; init; }
}

public sealed record BestResult(string Name, int Value)
{
    public static BestResult Of(string name, int? value) => value is { } known ? new(name, known) : null;

    /// <summary>Records of other traditions aren't shown.</summary>
    public static BestResult OfOwnTradition(int? tradition, string name, int? value) => tradition == Hero.Tradition ? new(name, value.Value) : null;
}

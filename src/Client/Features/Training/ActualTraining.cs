/*
 * Holds the training island's fixed data together with the selected hero's training day: the
 * seconds left, the turns taken and what remained of yesterday. ActualTrainingPage reads it to
 * offer free time first and further turns afterwards. When a day ends, EndDay must run before
 * ResetPlays, since it saves the remaining time that ResetPlays overwrites with a full day's.
 */
namespace Zererizoz.Client;

/// <summary>A place for training on monsters, for some time a day; further turns cost diamonds.</summary>
public partial class ActualTraining(WPDActualTraining row) : PlayMode(PlayerLocation.ActualTraining)
{
    public int RequiredMainQuestId { get; } = row.requiredMainQuestId;
    public int AvailableTime { get; } = row.availableTime; // seconds a day
    public string SceneName { get; } = row.sceneName;
    public float StartXPosition { get; } = (float)row.startXPosition;
    public float StartYPosition { get; } = (float)row.startYPosition;
    public float StartZPosition { get; } = (float)row.startZPosition;
    public int LocationId { get; } = row.locationId;
    public int AdditionalAvailableTime { get; } = row.additionalAvailableTime; // seconds of each further turn
    public override bool PkEnabled { get; } = row.pkEnabled;
    public List<ActualTrainingAdditionalEnter> ActualTrainingAdditionalEnterList { get; } = [];

    // --- The selected hero's day ---

    public float RemainTime { get; private set; }
    public float RemainingTimeOfLastDate { get; set; }
    public int ActualTrainingTurn { get; set; } // 0 for the free time
    public int ActualTrainingTurnOfLastDate { get; set; }
    public int ActualTrainingAdvertisementPlayCount { get; set; }
    public DateTime EnterTime { get; private set; }

    /// <summary>Only whole seconds count.</summary>
    public void SetRemainTime(float time) => RemainTime = MathF.Truncate(time);
    /// <summary>
    /// Taken from the server's clock, not the device's.
    /// </summary>
    public void SetEnterTime() => EnterTime = ServerNow;

    // --- The mode ---

    public override string Name => Say("A10_NAME_015");
    public override int PartyLocationId => LocationNo.CoralIsland;
    public override bool IsLeftAtWill => true;
    public override void GoBack(RunCall call) => Requests.SendActualTrainingEnter();
    public override int Menu => MenuNo.CoralIsland;
    public override int TaskId => AssignmentId.CoralIsland;
    public override string LineKey => "coral";
    /// <summary>
    /// Shows the time as minutes and seconds: 125 seconds left give 2 and 5. The cast binds before
    /// the remainder, so both are whole numbers.
    /// </summary>
    public override DayContent Line => new(Menu, "Q-LOG_DESC_0005", PlaysLeft, PlaysLeft, (int)RemainTime % 60);
    public override ModePanel AddPanel(SceneObject hud) => hud.Add<ActualTrainingUIControl>();

    /// <summary>Minutes of it.</summary>
    public override int PlaysLeft => (int)RemainTime / 60;

    /// <summary>
    /// Yesterday counts as one missed play only if it was left untouched: no further turn and the
    /// full time. The exact comparison of floats works because SetRemainTime keeps whole seconds
    /// and AvailableTime is an int.
    /// </summary>
    public override int PlaysLeftYesterday => ActualTrainingTurnOfLastDate == 0 && RemainingTimeOfLastDate == AvailableTime ? 1 : 0;

    /// <summary>
    /// The right side is read in full before anything is assigned, so yesterday gets the old turn
    /// and not the 0. RemainTime is left for ResetPlays.
    /// </summary>
    public override void EndDay() => (RemainingTimeOfLastDate, ActualTrainingTurnOfLastDate, ActualTrainingTurn) = (RemainTime, ActualTrainingTurn, 0);

    public override void ResetPlays() => SetRemainTime(AvailableTime);

    /// <summary>
    /// Turns a number of plays into the state that PlaysLeftYesterday reads. A count of 0 restores
    /// the full time and clears the turn, both of which it needs to report 1; any other count
    /// leaves no time.
    /// </summary>
    public override void SetYesterday(int count)
    {
        RemainingTimeOfLastDate = count == 0 ? AvailableTime : 0;
        if (count == 0) ActualTrainingTurnOfLastDate = 0;
    }
}

public partial class ActualTrainingAdditionalEnter(WPDActualTrainingAdditionalEnter row)
{
    /// <summary>
    /// ActualTrainingPage looks for the entry whose Turn is the hero's current turn plus one.
    /// </summary>
    public int Turn { get; } = row.turn; // that it opens
    public int UnOwnDia { get; } = row.unOwnDia;
}

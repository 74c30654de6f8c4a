namespace Zererizoz.Client;

/// <summary>A place for training on monsters, for some time a day; further turns cost diamonds.</summary>
public partial class ActualTraining(WPDActualTraining row)
{
    public int RequiredMainQuestId { get; } = row.requiredMainQuestId;
    public int AvailableTime { get; } = row.availableTime; // seconds a day
    public string SceneName { get; } = row.sceneName;
    public float StartXPosition { get; } = (float)row.startXPosition;
    public float StartYPosition { get; } = (float)row.startYPosition;
    public float StartZPosition { get; } = (float)row.startZPosition;
    public int LocationId { get; } = row.locationId;
    public int AdditionalAvailableTime { get; } = row.additionalAvailableTime; // seconds of each further turn
    public bool PkEnabled { get; } = row.pkEnabled;
    public List<ActualTrainingAdditionalEnter> ActualTrainingAdditionalEnterList { get; } = [];

    // --- The selected hero's day ---

    public DateTime Date { get; set; }
    public float RemainTime { get; private set; }
    public float RemainingTimeOfLastDate { get; set; }
    public int ActualTrainingTurn { get; set; } // 0 for the free time
    public int ActualTrainingTurnOfLastDate { get; set; }
    public int ActualTrainingAdvertisementPlayCount { get; set; }
    public DateTime EnterTime { get; private set; }

    /// <summary>Only whole seconds count.</summary>
    public void SetRemainTime(float time) => RemainTime = MathF.Truncate(time);
    public void SetEnterTime() => EnterTime = ServerNow;
}

public partial class ActualTrainingAdditionalEnter(WPDActualTrainingAdditionalEnter row)
{
    public int Turn { get; } = row.turn; // that it opens
    public int UnOwnDia { get; } = row.unOwnDia;
}

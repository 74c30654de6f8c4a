namespace Zererizoz.Client;

// --- Called by name only ---

/// <summary>A time of training as a server writes it. The hero keeps his own.</summary>
public partial class Training(int nTrainingTime, string sStartTime, string sEndTime)
{
    public int TrainingTime { get; } = nTrainingTime; // seconds
    public DateTime StartTime { get; } = ServerDate.Parse(sStartTime);
    public DateTime EndTime { get; } = ServerDate.Parse(sEndTime);
}

public partial class ConfigStore
{
    public Training Training { get; set; }
}

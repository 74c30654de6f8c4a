namespace Zererizoz.Client;

// --- Called by name only ---

/// <summary>A time of training as a server writes it. The hero keeps his own.</summary>
public partial class Training(int trainingTime, string startTime, string endTime)
{
    public int TrainingTime { get; } = trainingTime; // seconds
    public DateTime StartTime { get; } = ServerDate.Parse(startTime);
    public DateTime EndTime { get; } = ServerDate.Parse(endTime);
}

public partial class ConfigStore
{
    public Training Training { get; set; }
}

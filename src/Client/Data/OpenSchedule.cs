namespace Zererizoz.Client;

/// <summary>A time of the day at which a timed mode opens or a field boss appears.</summary>
public partial class OpenSchedule(int scheduleId, int openTime)
{
    public int ScheduleId { get; } = scheduleId;
    public int OpenTime { get; } = openTime; // seconds after midnight, by the server's clock
}

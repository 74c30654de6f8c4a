namespace Zererizoz.Client;

/// <summary>An event of a new server that ranks heroes. Each place pays for its reward after the event.</summary>
public abstract class RankingEvent(
    string nameKey, string descriptionKey, string startTime, string endTime, string rewardStartTime, string rewardEndTime)
{
    public string Name { get; } = Config.Dic[nameKey];
    public string NameKey { get; } = nameKey;
    public string Description { get; } = Config.Dic[descriptionKey];
    public string DescriptionKey { get; } = descriptionKey;
    public DateTime StartTime { get; } = ServerDate.Parse(startTime);
    public DateTime EndTime { get; } = ServerDate.Parse(endTime);
    public DateTime RewardStartTime { get; } = ServerDate.Parse(rewardStartTime);
    public DateTime RewardEndTime { get; } = ServerDate.Parse(rewardEndTime); // the event is shown until then
    public List<EventRanking> RankingList { get; } = [];
    public int MyRanking { get; set; } // the selected hero's; 0 for none

    public void Reset()
    {
        MyRanking = 0;
        foreach (var ranking in RankingList) ranking.IsRewarded = false;
    }
}

/// <param name="minimum">what a hero must at least have done to hold the place: kills or diamonds.</param>
public partial class EventRanking(int ranking, int minimum) : IRecord
{
    public int Ranking { get; } = ranking;
    public int Minimum { get; } = minimum;
    public bool IsRewarded { get; set; } // the selected hero has had the reward
    public List<ItemReward> RewardList { get; } = [];
    int IRecord.Id => Ranking;
}

/// <summary>Counts the field bosses that heroes kill.</summary>
public partial class BossSlayerEvent(WPDBossSlayerEvent row) : RankingEvent(
    row.nameKey, row.descriptionKey, row.startTime, row.endTime, row.rewardStartTime, row.rewardEndTime);

/// <summary>Counts the diamonds that heroes charge.</summary>
public partial class ChargeMasterEvent(WPDChargeMasterEvent row) : RankingEvent(
    row.nameKey, row.descriptionKey, row.startTime, row.endTime, row.rewardStartTime, row.rewardEndTime);

/// <summary>Counts the diamonds that heroes spend.</summary>
public partial class ConsumeMasterEvent(WPDConsumeMasterEvent row) : RankingEvent(
    row.nameKey, row.descriptionKey, row.startTime, row.endTime, row.rewardStartTime, row.rewardEndTime);

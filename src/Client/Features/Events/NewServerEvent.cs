namespace Zererizoz.Client;

/// <summary>
/// Daily rewards on a new server. One hero of the account activates them; how good they are depends on the VIP level at that
/// moment.
/// </summary>
public partial class NewServerEvent(
    int userVipLevel, DateTime? startDate, DateTime? endDate, int activateAccountHeroId, int activateVipLevel, IEnumerable<int> receivedDays)
{
    public int UserVipLevel { get; } = userVipLevel;
    public DateTime? NewServerEventStartDate { get; set; } = startDate; // none before it is activated
    public DateTime? NewServerEventEndDate { get; set; } = endDate;
    public int ActivateAccountHeroId { get; } = activateAccountHeroId; // 0 for nobody
    public int ActivateVipLevel { get; set; } = activateVipLevel;
    public List<int> NewServerEventRewardReceiveDays { get; set; } = [.. receivedDays]; // from 1

    /// <summary>The day whose reward can be had now: each begins 24 hours after the one before.</summary>
    public int RewardDay => (int)(ServerNow - NewServerEventStartDate.Value).TotalDays + 1;

    /// <summary>The last day counts to its end.</summary>
    public bool IsOver => ServerNow.Date > NewServerEventEndDate;

    /// <summary>Nothing received yet counts, too.</summary>
    public bool IsRewardable => NewServerEventStartDate == null || (!IsOver && !NewServerEventRewardReceiveDays.Contains(RewardDay));
}

public partial class NewServerEventRewardEntry(WPDNewServerEventRewardEntry row)
{
    public int VipLevel { get; } = row.vipLevel; // at which the event was activated
    public int Day { get; } = row.day; // from 1
    public int Type { get; } = row.type; // 1 an item, otherwise bound diamonds
    public int ItemId { get; } = row.itemId;
    public int ItemCount { get; } = row.itemCount;
    public int OwnDia { get; } = row.ownDia;
}

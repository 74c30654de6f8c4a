/*
 * Holds the season pass in two halves: what the server's tables define, which is fixed once
 * constructed, and how far the hero has come, which changes in play. Ids join them: the event id
 * links a pass to its levels, missions and hero state, the product id to what is sold. The
 * constructors copy only single values, so the lists start empty and have to be filled afterwards.
 * News of the hero's missions and rewards is merged through the two Note methods.
 */
namespace Zererizoz.Client;

/// <summary>A season pass: four weeks of missions whose points raise its level.</summary>
public partial class DeduzPassEvent(WPDDeduzPassEvent row) : IRecord
{
    public int EventId { get; } = row.eventId;
    public int ProductId { get; } = row.productId; // sells its special pass
    public string NameKey { get; } = row.nameKey;
    public string DescriptionKey { get; } = row.descriptionKey;
    /// <summary>
    /// Dates come as text and are parsed here, at construction, so a row with a bad date shows up
    /// on loading and not when the pass is opened.
    /// </summary>
    public DateTime StartTime { get; } = ServerDate.Parse(row.startTime);
    public DateTime EndTime { get; } = ServerDate.Parse(row.endTime);
    /// <summary>
    /// A week has only its start here; a mission tells by its Week number which of the four it
    /// belongs to.
    /// </summary>
    public DateTime Week1StartTime { get; } = ServerDate.Parse(row.week1StartTime);
    public DateTime Week2StartTime { get; } = ServerDate.Parse(row.week2StartTime);
    public DateTime Week3StartTime { get; } = ServerDate.Parse(row.week3StartTime);
    public DateTime Week4StartTime { get; } = ServerDate.Parse(row.week4StartTime);
    public int SpecialRewardLevel { get; } = row.specialRewardLevel; // from which the special pass gives the extra rewards
    public List<DeduzPassEventLevel> DeduzPassEventLevelList { get; } = [];
    public List<DeduzPassEventEntry> DeduzPassEventEntryList { get; } = [];
    public List<ItemReward> DeduzPassEventSpecialRewardItemList { get; } = [];
    /// <summary>
    /// Reached only through IRecord, so lookups by id work while the class itself offers EventId.
    /// </summary>
    int IRecord.Id => EventId;
}

public partial class DeduzPassEventLevel(WPDDeduzPassEventLevel row)
{
    public int EventId { get; } = row.eventId;
    public int Level { get; } = row.level; // from 0, which gives nothing
    public long NextLevelUpRewardPoint { get; } = row.nextLevelUpRewardPoint;
    public int NormalRewardItemId { get; } = row.normalRewardItemId;
    public int NormalRewardItemCount { get; } = row.normalRewardItemCount;
    public bool NormalRewardItemOwned { get; } = row.normalRewardItemOwned;
    public int SpecialRewardItemId { get; } = row.specialRewardItemId; // with the special pass
    public int SpecialRewardItemCount { get; } = row.specialRewardItemCount;
    public bool SpecialRewardItemOwned { get; } = row.specialRewardItemOwned;
}

/// <summary>A mission.</summary>
public partial class DeduzPassEventEntry(WPDDeduzPassEventEntry row)
{
    public int EventId { get; } = row.eventId;
    public int EntryId { get; } = row.entryId;
    public string NameKey { get; } = row.nameKey; // with {0} for the goal
    public int Week { get; } = row.week;
    public int Type { get; } = row.type; // where it is done
    /// <summary>
    /// The goal stays here and the hero's count in HeroDeduzPassEventEntry: 3 of 5 is a
    /// ProgressCount of 3 beside a TargetCount of 5.
    /// </summary>
    public int TargetCount { get; } = row.targetCount;
    public int RewardPoint { get; } = row.rewardPoint;
    public bool IsSpecialPass { get; } = row.isSpecialPass; // needs the special pass
}

/// <summary>The special pass, as it is sold.</summary>
public partial class DeduzPassProduct(WPDDeduzPassProduct row) : IRecord
{
    /// <summary>
    /// DeduzPassEvent.ProductId refers to this.
    /// </summary>
    public int ProductId { get; } = row.productId;
    public int InAppProductId { get; } = row.inAppProductId;
    public string NameKey { get; } = row.nameKey;
    public string ContentKey { get; } = row.contentKey;
    public DateTime StartTime { get; } = ServerDate.Parse(row.startTime);
    public DateTime EndTime { get; } = ServerDate.Parse(row.endTime);
    int IRecord.Id => ProductId;
}

/// <summary>How far the selected hero is with a season pass.</summary>
public partial class HeroDeduzPassEvent(PDAccountHeroDeduzPassEvent state) : IRecord
{
    public int EventId { get; } = state.eventId;
    /// <summary>
    /// These four can be set, as they move on while the hero plays; the event id cannot.
    /// </summary>
    public int Level { get; set; } = state.level;
    public long Point { get; set; } = state.point; // towards the next level
    public bool PurchasedSpecialPass { get; set; } = state.purchasedSpecialPass;
    public bool RewardedSpecialLevelReward { get; set; } = state.rewardedSpecialLevelReward; // the extra rewards, too
    /// <summary>
    /// Not filled from the state given to the constructor. A level that is missing here counts as
    /// not taken.
    /// </summary>
    public List<HeroDeduzPassEventReward> HeroDeduzPassEventRewardList { get; } = []; // of levels whose reward was taken
    public List<HeroDeduzPassEventEntry> HeroDeduzPassEventEntryList { get; } = []; // missions that were begun
    int IRecord.Id => EventId;

    /// <summary>
    /// The news holds the new standing, not a difference: a mission at 3 that gets news of 5 stands
    /// at 5. The event id isn't compared, so the caller must pick the pass that the news belongs
    /// to.
    /// </summary>
    public void Note(PDAccountHeroDeduzPassEventEntry news)
    {
        var known = HeroDeduzPassEventEntryList.Find(static entry => entry.EntryId, news.entryId);
        // The first news of a mission creates its record; later news changes that same one, so
        // there is one record for each mission.
        if (known == null) HeroDeduzPassEventEntryList.Add(new(news.eventId, news.entryId, news.progressCount, news.received));
        else (known.ProgressCount, known.Received) = (news.progressCount, news.received);
    }

    /// <summary>
    /// Keyed by level in the same way, which allows a reward to be taken in two goes: level 4 is
    /// first noted without the special pass's reward, and later news turns the flag on in the same
    /// record.
    /// </summary>
    public void Note(PDAccountHeroDeduzPassEventReward news)
    {
        var known = HeroDeduzPassEventRewardList.Find(static reward => reward.Level, news.level);
        if (known == null) HeroDeduzPassEventRewardList.Add(new(news.eventId, news.level, news.rewardedSpecialPass));
        else known.RewardedSpecialPass = news.rewardedSpecialPass;
    }
}

public partial class HeroDeduzPassEventEntry(int eventId, int entryId, int progressCount, bool received) : IRecord
{
    public int EventId { get; } = eventId;
    public int EntryId { get; } = entryId;
    public int ProgressCount { get; set; } = progressCount;
    /// <summary>
    /// Apart from the progress, since a mission can be finished while its points still wait to be
    /// fetched.
    /// </summary>
    public bool Received { get; set; } = received; // its points
    int IRecord.Id => EntryId;
}

public partial class HeroDeduzPassEventReward(int eventId, int level, bool rewardedSpecialPass)
{
    public int EventId { get; } = eventId;
    public int Level { get; } = level;
    /// <summary>
    /// The record itself says that the level's reward was taken; only this flag can change
    /// afterwards.
    /// </summary>
    public bool RewardedSpecialPass { get; set; } = rewardedSpecialPass; // the special pass's reward, too
}

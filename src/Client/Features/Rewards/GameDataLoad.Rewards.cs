/*
 * Turns rows of game data into the reward lists on config. LoadRewardSteps builds the steps of
 * each charge and spending track, then hangs their rewards on them; LoadRewardCards fills the
 * 30-day and 180-day cards.
 */
namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadRewardSteps()
    {
        // Steps come before rewards in each of the four pairs, because AttachKnown looks up a
        // reward's step in the finished list by entryId. Two rows with entryId 3 both land in the
        // RewardList of step 3.
        config.ContinuationChargeEntryList = Build(data.continuationChargeEntries, row => new ContinuationChargeEntry(row));
        AttachKnown(
            data.continuationChargeEntryRewards, row => row.entryId, config.ContinuationChargeEntryList,
            (entry, row) => entry.RewardList.Add(new(row.rewardNo, row.itemId, row.count)));
        config.DailyChargeEntryList = Build(data.dailyChargeEntries, row => new DailyChargeEntry(row));
        AttachKnown(
            data.dailyChargeEntryRewards, row => row.entryId, config.DailyChargeEntryList,
            (entry, row) => entry.RewardList.Add(new(row.rewardNo, row.itemId, row.count)));
        config.AccumulateChargeEntryList = Build(data.accumulateChargeEntries, row => new AccumulateChargeEntry(row));
        AttachKnown(
            data.accumulateChargeEntryRewards, row => row.entryId, config.AccumulateChargeEntryList,
            (entry, row) => entry.RewardList.Add(new(row.rewardNo, row.itemId, row.count)));
        config.AccumulateConsumeEntryList = Build(data.accumulateConsumeEntries, row => new AccumulateConsumeEntry(row));
        AttachKnown(
            data.accumulateConsumeEntryRewards, row => row.entryId, config.AccumulateConsumeEntryList,
            (entry, row) => entry.RewardList.Add(new(row.rewardNo, row.itemId, row.count)));
    }

    void LoadRewardCards()
    {
        config.Day30RewardEvent = new();
        Fill(config.Day30RewardEvent.Day30RewardList, data.day30Rewards, row => new(row));
        // A viewer gets only the first card. The other two events are left as they were, so code
        // that runs for a viewer can't count on them.
        if (isForViewer) return;
        config.Day30DiaRewardEvent = new();
        Fill(config.Day30DiaRewardEvent.Day30DiaRewardList, data.day30DiaRewards, row => new(row));
        config.Day180RewardEvent = new(data.day180Reward);
    }
}

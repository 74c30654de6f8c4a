namespace Zererizoz.Client;

// News for the field of honor's page.
public sealed partial class PopupTrainingControl
{
    public void SleepFieldOfHonor() => tabs.Tell<FieldOfHonorPage>(page => page.IsAsleep = true);
    public void RevivalFieldOfHonor() => tabs.Tell<FieldOfHonorPage>(page => page.IsAsleep = false);
    public void UpdateFieldOfHonorMatchingRankerList(PDFieldOfHonorRanker[] rankers) => tabs.Tell<FieldOfHonorPage>(page => page.ShowRivals(rankers));
    public void UpdateFieldOfHonorTopRankerList(PDFieldOfHonorRanker[] rankers) => tabs.Tell<FieldOfHonorPage>(page => page.ShowTopRankers(rankers));
    public void UpdateFieldOfHonorBattleRecordList(PDFieldOfHonorBattleRecord[] battleRecords) =>
        tabs.Tell<FieldOfHonorPage>(page => page.ShowRecords(battleRecords));
    public void UpdateFieldOfHonorRankingRewardReceive() => tabs.Tell<FieldOfHonorPage>(page => page.ShowRewardReceived());
    public void UpdateFOHViewAdvertisementPopup() => tabs.Tell<FieldOfHonorPage>(page => page.ShowVideoState());
    public void ExceptionFieldOfHonorChallenge() => tabs.Tell<FieldOfHonorPage>(page => page.ShowRivalHasMoved());

    public void UpdateAbnormalPlayLogRewarded(bool isRewarded)
    {
        if (isRewarded) ToastingEvent.Raise(Say("A09_TXT_076"), 0, GameUI.ToastPosition.Center);
    }
}

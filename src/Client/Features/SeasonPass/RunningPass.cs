namespace Zererizoz.Client;

/// <summary>The season pass that runs now, and what the hero can take of it.</summary>
public sealed class RunningPass(DeduzPassEvent pass, DateTime now)
{
    public DeduzPassEvent Event => pass;

    /// <summary>Every entry into a scene brings a new one.</summary>
    public HeroDeduzPassEvent State => Hero.PassState(pass.EventId);

    /// <summary>The latest that has begun, from 1; 0 before the first.</summary>
    public int Week { get; } =
        Array.FindLastIndex([pass.Week1StartTime, pass.Week2StartTime, pass.Week3StartTime, pass.Week4StartTime], (DateTime start) => now >= start) + 1;

    public bool IsAtTop => State.Level >= pass.DeduzPassEventLevelList.Count - 1;
    public bool IsSpecial => State.PurchasedSpecialPass;

    /// <summary>From the hero's level to the next.</summary>
    public long PointsNeeded => pass.DeduzPassEventLevelList.Find(static row => row.Level, State.Level)?.NextLevelUpRewardPoint ?? 0;

    public long Points => IsAtTop ? PointsNeeded : State.Point;

    /// <summary>The gauge is full at the top, where a server may ask for no more points.</summary>
    public void ShowPoints(GaugeView gauge)
    {
        gauge.Show("A46_TXT_011", Points, PointsNeeded);
        if (IsAtTop) gauge.Fill.FillAmount = 1;
    }

    /// <summary>Those that have rewards.</summary>
    public IEnumerable<DeduzPassEventLevel> Levels => pass.DeduzPassEventLevelList.Where(row => row.Level != 0);

    /// <returns>null while no pass runs, or the hero has no state for it.</returns>
    public static RunningPass Find()
    {
        var now = ServerNow;
        var pass = Config.DeduzPassEventList.Find(pass => pass.StartTime <= now && now < pass.EndTime);
        return pass == null || Hero.PassState(pass.EventId) == null ? null : new(pass, now);
    }

    /// <returns>null while nothing of that level was taken.</returns>
    public HeroDeduzPassEventReward TakenOf(int level) => State.HeroDeduzPassEventRewardList.Find(static reward => reward.Level, level);

    public bool IsFullyTaken(int level) => TakenOf(level) is { } taken && (taken.RewardedSpecialPass || !IsSpecial);

    /// <returns>null for a mission that the hero hasn't begun.</returns>
    public HeroDeduzPassEventEntry ProgressOf(DeduzPassEventEntry mission) =>
        State.HeroDeduzPassEventEntryList.Find(static entry => entry.EntryId, mission.EntryId);

    public bool IsLocked(DeduzPassEventEntry mission) => mission.IsSpecialPass && !IsSpecial;
    public bool IsMet(DeduzPassEventEntry mission) => ProgressOf(mission) is { Received: false } entry && entry.ProgressCount >= mission.TargetCount;

    public bool CheckReceivableLevelReward() => State.Level > 0 && !IsFullyTaken(State.Level);
    public bool CheckReceivablePointReward() => !IsAtTop && pass.DeduzPassEventEntryList.Exists(mission => !IsLocked(mission) && IsMet(mission));
    public bool CheckReceivableSpecialReward() => IsSpecial && State.Level >= pass.SpecialRewardLevel && !State.RewardedSpecialLevelReward;
}

public partial class Character
{
    /// <returns>null for a pass that began after the hero's entry.</returns>
    public HeroDeduzPassEvent PassState(int eventId) => HeroDeduzPassEventList?.Find(static pass => pass.EventId, eventId);
}

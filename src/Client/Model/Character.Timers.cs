namespace Zererizoz.Client;

// Times that go on between two answers of the server. Windows show whole seconds.
public partial class Character
{
    /// <summary>Seconds, as they were when this was made.</summary>
    readonly struct Timer(float seconds)
    {
        readonly float start = Clock.RealNow;

        public int Elapsed => WholeSeconds(seconds + Clock.RealNow - start);
        public int Remaining => Math.Max(WholeSeconds(seconds - (Clock.RealNow - start)), 0);
    }

    static int WholeSeconds(float seconds) => (int)MathF.Floor(seconds);

    // --- Training while the player is away ---

    public bool IsTraining { get; set; } = true;
    public int TrainingTime { get; set; } // until the training under way began
    public float StartTrainingTime { get; set; }

    public int CurrentTrainingTime => IsTraining
        ? Math.Min(TrainingTime + WholeSeconds(Clock.RealNow - StartTrainingTime), Config.GameConfig.TrainingTimeMaxAmount)
        : TrainingTime;

    // The server may say the same twice.
    public void StartTraining() => (IsTraining, TrainingTime, StartTrainingTime) = (true, CurrentTrainingTime, Clock.RealNow);
    public void EndTraining() => (IsTraining, TrainingTime) = (false, CurrentTrainingTime);

    /// <summary>After a reward. Training goes on.</summary>
    public void ResetTraining() => (TrainingTime, StartTrainingTime) = (0, Clock.RealNow);

    // --- Since the last free pick ---

    Timer freeItemPick, freePetPick;

    public string FreeItemPickTime { get; set; }
    public string FreePetPickTime { get; set; }
    public int CurrentFreeItemPickDuration => freeItemPick.Elapsed;
    public int CurrentFreePetPickDuration => freePetPick.Elapsed;

    /// <param name="seconds">below 0: there was none yet, so that one is due.</param>
    public void SetFreeItemPickDuration(float seconds) => freeItemPick = new(seconds < 0 ? Config.GameConfig.PickFreeInterval : seconds);

    /// <summary>Counts from <see cref="FreePetPickTime"/>. Without a sensible one a pick is due.</summary>
    public void SetFreePetPickDuration()
    {
        var last = ServerDate.ParseOrNone(FreePetPickTime);
        var now = Config.GameConfig.GetCurrentServerTime();
        bool wasPicked = last?.Year > 1 && last < now;
        freePetPick = new(wasPicked ? (float)(now - last.Value).TotalSeconds : Config.GameConfig.PickPetFreeInterval);
    }

    // --- Until the next fight and the next reward in the field of honor ---

    Timer fieldOfHonorWait, fieldOfHonorReward;

    public int CurrentFieldOfHonorWaitingTime => fieldOfHonorWait.Remaining;
    public int CurrentFieldOfHonorRankingRewardRemainTime => fieldOfHonorReward.Remaining;
    public void SetFieldOfHonorWaitingTime(float seconds) => fieldOfHonorWait = new(seconds);
    public void SetFieldOfHonorRewardRemainTime(float seconds) => fieldOfHonorReward = new(seconds);
}

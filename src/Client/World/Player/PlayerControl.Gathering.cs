namespace Zererizoz.Client;

// Work in the mine: the hero walks up to a mineral, digs it or collects its smoke, and tells the server when he is done.
public partial class PlayerControl
{
    SceneObject mineral;
    long mineralInstanceId; // 0 for none
    int mineralKind, mineralArrangeId;

    /// <summary>A second more than the server asks for, so that it never hears of the end too early.</summary>
    static Wait MiningTime(int mineralId) => Wait.Seconds(Config.RedevevMine.Mineral(mineralId).MiningDuration + 1);

    float MiningRange => Config.RedevevMine.Mineral(mineralKind).MiningRange;

    bool IsMineralWithin(float range) => Position.SquaredAcross(mineral.Position) <= range * range;

    /// <summary>Whether he works at that mineral, or is on his way to it.</summary>
    public bool IsBusyWith(long mineral) => Doing.Collects && mineral == mineralInstanceId;

    /// <summary>Whether he stands at that mineral and hasn't begun.</summary>
    public bool AwaitsStartAt(long mineral) => IsBusyWith(mineral) && !GoesHisWay && !figure.IsCollecting;

    void WalkToMineral(Action then)
    {
        GoUpTo(mineral, MiningRange - 1, then);
        figure.SetHUDAutoMove();
    }

    /// <summary>Also the way to it.</summary>
    internal void LeaveMineral()
    {
        if (!Doing.Digs && !Doing.Collects) return;
        StopGathering();
        StopAutoMoveResetPath();
    }

    void Leave(Occupation occupation)
    {
        if (Doing.Occupation == occupation) Doing = Doing with { Occupation = Occupation.None };
    }

    void ForgetMineral()
    {
        ClearMiningProgress();
        mineralInstanceId = 0;
    }

    void ClearMiningProgress()
    {
        if (view is RedevevMineView mine) mine.ClearMiningProgress();
    }

    // --- Digging ---

    public void CompleteDig()
    {
        Leave(Occupation.Digging);
        animator.Set("dig", false);
        Stop<int>(StartDigging);
    }

    public void StopDigging()
    {
        CompleteDig();
        ForgetMineral();
    }

    // --- Collecting smoke ---

    public void CollectSmoke(SceneObject vein, int arrangeId, long instanceId)
    {
        LayDownWeapons();
        if (Doing.Strikes) return;
        // The time that he has spent on one mineral doesn't count for the next.
        if (figure.IsCollecting) StopCollectingSmoke();
        mineralKind = RedevevMineController.Inst.CraterObject[arrangeId].Kind.MineralId;
        Doing = Doing with { Occupation = Occupation.Collecting };
        (mineral, mineralInstanceId, mineralArrangeId) = (vein, instanceId, arrangeId);
        Face(vein.Position);
        if (IsMineralWithin(MiningRange))
        {
            Log.Info("Send From PlayerControl");
            AskForMining();
            return;
        }
        WalkToMineral(AskForMining);
    }

    void AskForMining()
    {
        EndRidePet();
        RedevevMineController.Inst.SendRedevevMineMiningStart(mineralArrangeId, mineralInstanceId);
    }

    public void StartSmokeCollect()
    {
        StopAuto(false);
        Doing = Doing with { Occupation = Occupation.Collecting };
        figure.IsCollecting = true;
        Run(StartSmokeCollecting, mineralKind);
    }

    public IEnumerator<Wait> StartSmokeCollecting(int mineralId)
    {
        yield return MiningTime(mineralId);
        if (!figure.IsCollecting) yield break;
        figure.IsCollecting = false;
        RedevevMineController.Inst.SendRedevevMineMiningComplete(mineralInstanceId);
    }

    public void CompleteSmokeCollect()
    {
        Stop<int>(StartSmokeCollecting);
        figure.UserCompleteCollectSmoke();
        Leave(Occupation.Collecting);
    }

    public void StopCollectingSmoke()
    {
        Stop<int>(StartSmokeCollecting);
        Leave(Occupation.Collecting);
        figure.IsCollecting = false;
        ForgetMineral();
        Log.Info($"[PlayerControl]  StopCollectingSmoke() :: {Doing.Fights} , {HasBattleErrand} , {Doing.Collects}");
    }

    // --- Called by name only ---

    public void DigMineral(SceneObject vein, int mineralId, long instanceId)
    {
        Log.Info("[PlayerControl]  DigMineral()");
        EndRidePet();
        LayDownWeapons();
        Doing = Doing with { Occupation = Occupation.Digging };
        (mineral, mineralInstanceId, mineralKind) = (vein, instanceId, mineralId);
        if (IsMineralWithin(MiningRange)) Face(vein.Position);
        else WalkToMineral(null);
    }

    public void StartDig()
    {
        StopAuto(false);
        Doing = Doing with { Occupation = Occupation.Digging };
        animator.Set("dig", true);
        Run(StartDigging, mineralKind);
    }

    public IEnumerator<Wait> StartDigging(int mineralId)
    {
        yield return MiningTime(mineralId);
        animator.Set("dig", false);
        RedevevMineController.Inst.SendRedevevMineMiningComplete(mineralInstanceId);
    }
}

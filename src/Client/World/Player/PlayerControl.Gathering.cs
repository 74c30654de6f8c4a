namespace Zererizoz.Client;

// Work in the mine: the hero walks up to a mineral, digs it or collects its smoke, and tells the server when he is done.
public partial class PlayerControl
{
    SceneObject m_trnfMineral;
    long m_lnMineralInstanceId; // 0 for none
    int m_nMineralId, m_nMineralArrangeId;

    /// <summary>A second more than the server asks for, so that it never hears of the end too early.</summary>
    static Wait MiningTime(int mineralId) => Wait.Seconds(Config.RedevevMine.Mineral(mineralId).MiningDuration + 1);

    float MiningRange => Config.RedevevMine.Mineral(m_nMineralId).MiningRange;

    bool IsMineralWithin(float range) => Position.SquaredAcross(m_trnfMineral.Position) <= range * range;

    /// <summary>Whether he works at that mineral, or is on his way to it.</summary>
    public bool IsBusyWith(long mineral) => m_bInCollecting && mineral == m_lnMineralInstanceId;

    void WalkToMineral(Action then)
    {
        GoUpTo(m_trnfMineral, MiningRange - 1, then);
        m_playerObject.SetHUDAutoMove();
    }

    /// <summary>Also the way to it.</summary>
    internal void LeaveMineral()
    {
        if (!m_bInDigging && !m_bInCollecting) return;
        StopGathering();
        StopAutoMoveResetPath();
    }

    void Leave(Work work)
    {
        if (Doing.Work == work) Doing = Doing with { Work = Work.None };
    }

    void ForgetMineral()
    {
        ClearMiningProgress();
        m_lnMineralInstanceId = 0;
    }

    void ClearMiningProgress()
    {
        if (m_inGame is RedevevMineView mine) mine.ClearMiningProgress();
    }

    // --- Digging ---

    public void DigMineral(SceneObject trnf, int nMineralId, long lnInstanceId)
    {
        Log.Info("[PlayerControl]  DigMineral()");
        EndRidePet();
        LayDownWeapons();
        Doing = Doing with { Work = Work.Digging };
        (m_trnfMineral, m_lnMineralInstanceId, m_nMineralId) = (trnf, lnInstanceId, nMineralId);
        if (IsMineralWithin(MiningRange)) Face(trnf.Position);
        else WalkToMineral(null);
    }

    public void StartDig()
    {
        StopAuto(false);
        Doing = Doing with { Work = Work.Digging };
        m_ani.Set("dig", true);
        Run(StartDigging, m_nMineralId);
    }

    public IEnumerator<Wait> StartDigging(int nMineralId)
    {
        yield return MiningTime(nMineralId);
        m_ani.Set("dig", false);
        RedevevMineController.Inst.SendRedevevMineMiningComplete(m_lnMineralInstanceId);
    }

    public void CompleteDig()
    {
        Leave(Work.Digging);
        m_ani.Set("dig", false);
        Stop<int>(StartDigging);
    }

    public void StopDigging()
    {
        CompleteDig();
        ForgetMineral();
    }

    // --- Collecting smoke ---

    public void CollectSmoke(SceneObject trnf, int nArrangeId, long lnInstanceId)
    {
        LayDownWeapons();
        if (Doing.Strikes) return;
        // The time that he has spent on one mineral doesn't count for the next.
        if (m_playerObject.IsCollecting) StopCollectingSmoke();
        m_nMineralId = Config.RedevevMine.MineralAt(nArrangeId).MineralId;
        Doing = Doing with { Work = Work.Collecting };
        (m_trnfMineral, m_lnMineralInstanceId, m_nMineralArrangeId) = (trnf, lnInstanceId, nArrangeId);
        Face(trnf.Position);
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
        RedevevMineController.Inst.SendRedevevMineMiningStart(m_nMineralArrangeId, m_lnMineralInstanceId);
    }

    public void StartSmokeCollect()
    {
        StopAuto(false);
        Doing = Doing with { Work = Work.Collecting };
        m_playerObject.IsCollecting = true;
        Run(StartSmokeCollecting, m_nMineralId);
    }

    public IEnumerator<Wait> StartSmokeCollecting(int nMineralId)
    {
        yield return MiningTime(nMineralId);
        if (!m_playerObject.IsCollecting) yield break;
        m_playerObject.IsCollecting = false;
        RedevevMineController.Inst.SendRedevevMineMiningComplete(m_lnMineralInstanceId);
    }

    public void CompleteSmokeCollect()
    {
        Stop<int>(StartSmokeCollecting);
        m_playerObject.UserCompleteCollectSmoke();
        Leave(Work.Collecting);
    }

    public void StopCollectingSmoke()
    {
        Stop<int>(StartSmokeCollecting);
        Leave(Work.Collecting);
        m_playerObject.IsCollecting = false;
        ForgetMineral();
        Log.Info($"[PlayerControl]  StopCollectingSmoke() :: {m_bAuto} , {m_bAutoBattle} , {m_bInCollecting}");
    }
}

using System.Numerics;

namespace Zererizoz.Client;

// The hero walks by himself: to a place, or after the monsters that he hunts.
public partial class PlayerControl
{
    /// <summary>So far from somebody, or from a place, the hero stops.</summary>
    const float Beside = 3;

    const float ArrivesWithin = 10;

    Routine search; // for targets
    Vector3 m_oldTargetPosition; // where the agent was sent for a target last

    /// <summary>The player sends his hero away. He leaves all that he does by himself, and goes as soon as a blow that he has begun is over.</summary>
    public void SetOut(int nContinentId, Vector3 position, float fStopDistance)
    {
        m_bAutoBattle = false; // no interruption, but its end
        StopAuto(false);
        Run(Go());

        IEnumerator<Wait> Go()
        {
            while (Doing.Strikes) yield return Wait.Frame;
            if (CanAct && !joystick.Move) AutoMoveTarget(nContinentId, position, fStopDistance, false);
        }
    }

    /// <summary>The one way in which anything moves the player's hero by itself.</summary>
    public void AutoMoveTarget(int nContinentId, Vector3 position, float fStopDistance, bool bEndFly)
    {
        const float nearer = 2;
        if (Doing.Strikes || m_playerObject.IsInFlyingLiftSequence) return;
        if (IsOnChase) fStopDistance -= nearer;
        Run(AutoMoveTargetRoutine(nContinentId, position, fStopDistance, bEndFly));
    }

    IEnumerator<Wait> AutoMoveTargetRoutine(int nContinentId, Vector3 position, float fStopDistance, bool bEndFly)
    {
        Log.Info($"nContinentID ::: {nContinentId} ::: position ::: {position} ::: fStopDistance ::: {fStopDistance.ToText()}");
        if (!Doing.Fights)
        {
            if (m_nRsvSkillIdx == -1 && !m_bAttackButton) m_playerObject.SetHUDAutoMove();
            m_inGame.FollowBackCamera(true);
        }
        (m_character.AutomoveContinentId, m_character.AutomovePosition, m_character.AutoMoveEndFly) = (nContinentId, position, bEndFly);
        ResetAllAnimatorParameter();
        bool isHere = m_character.ContinentId == nContinentId;
        yield return Wait.Frame;

        if (m_playerObject.IsInFlyingLiftSequence) yield break;
        if (!isHere)
        {
            MoveToPortal(nContinentId);
            yield break;
        }
        GoTo(InGameController.Inst.AdjustDestinationPoint(position, m_character.IsFlying));
        m_nav.StoppingDistance = m_character.AutoMoveStoppingDistance = fStopDistance;
    }

    void GoTo(Vector3 destination)
    {
        EndPush();
        Doing = Doing with { Steps = Steps.Way };
        m_playerObject.Running = true;
        m_nav.SetDestination(destination);
        m_inGame.FollowBackCamera(!Doing.Fights);
    }

    /// <summary>The way goes on beyond a portal.</summary>
    void StartAutoMoveEndLoadingScene()
    {
        var (continentId, position) = (m_character.AutomoveContinentId, m_character.AutomovePosition);
        Log.Info($"Continent ID :: {m_character.ContinentId} AutomoveContinentId :: {continentId} AutomovePosition :: {position}");
        m_gameUI.LoadingCtrl.OnEndLoadingScene.Off(StartAutoMoveEndLoadingScene);
        if (continentId == -1) return;
        // On the way to a portal the hero has forgotten that he is to take off.
        if (IsOnQuestToTradeShip) MoveFlyDungeon(Config.TradeShip.PlaceId);
        else AutoMoveTarget(continentId, position, Beside, m_character.AutoMoveEndFly);
    }

    bool IsBoundElsewhere => m_character.AutomoveContinentId != -1 && m_character.AutomoveContinentId != m_character.ContinentId;

    /// <summary>However often it is asked for, it happens once.</summary>
    void AfterLift(Action<bool> goOn)
    {
        m_playerObject.OnEndFlyingLiftSequence.Off(goOn);
        m_playerObject.OnEndFlyingLiftSequence.On(this, goOn);
    }

    // --- Each frame on the way ---

    void AutoMove()
    {
        if (Doing.Strikes) return;
        if (joystick.Move)
        {
            ClosePanel();
            MoveChanged(false);
        }
        if (joystick.Move || m_nav.HasPath && m_nav.PathState != PathState.Complete)
        {
            StopAuto(false);
            return;
        }
        Doing = Doing.Uncast();
        if (Doing.Fights) FollowTarget();
        else
        {
            if (!m_bAutoBattle) m_playerObject.SetHUDAutoMove();
            if (m_bInCollecting)
            {
                ApproachMineral();
                return;
            }
        }
        FollowQuest();
        ReportPositionInTurn();
        if (HasArrived || HasCaughtUp) Arrive();
    }

    void FollowTarget()
    {
        if (search is not { IsRunning: true })
            search = IsOnChase ? Run(AutoFindPath)
                : m_playerObject.m_bIsAttackByHero ? Run(FindCounterAttackTraceTarget)
                : Run(AutoFindNewTarget, QuestPrey);
        SendAfterTarget();
    }

    void SendAfterTarget()
    {
        if (m_trnfTarget == null || m_trnfTarget.Position == m_oldTargetPosition) return;
        m_oldTargetPosition = m_trnfTarget.Position;
        m_nav.SetDestination(m_oldTargetPosition);
    }

    bool HasArrived
    {
        get
        {
            if (m_nav.RemainingDistance > m_nav.StoppingDistance || m_nav.HasPath && m_nav.Velocity != default) return false;
            // Over a portal he has to come down; on foot it takes him in by itself.
            if (IsBoundElsewhere) return m_character.IsFlying;
            // A target that stands where no way leads may be farther than the way's end. Automatic battle then chooses anew.
            return Doing.Fights || Position.SquaredAcross(m_character.AutomovePosition) < ArrivesWithin * ArrivesWithin;
        }
    }

    static bool IsOnChase => InGameController.Inst is { IsChase: true };

    bool HasCaughtUp => IsOnChase && Doing.Fights && HasLiveTarget
        && Vector3.Distance(Position, m_trnfTarget.Position) <= m_nav.StoppingDistance + 1;

    void Arrive()
    {
        StopAutoMoveResetPath();
        if (!m_character.IsFlying && m_character.AutoMoveEndFly) Fly(true, false);
        else if (m_character.IsFlying && !m_character.AutoMoveEndFly) m_character.AutoMoveEndFly = Fly(false, false) != FlyResult.Landing;
        else GoOn();
    }

    /// <summary>What the hero has come for.</summary>
    void GoOn()
    {
        if (!Doing.Fights && !m_character.AutoQuest) m_playerObject.SetHUDStopAuto();
        if (m_character.AutoQuest)
        {
            if (CompleteQuest()) TalkToQuestNpc(near: 20);
            else AutoBattle(true);
        }
        else if (m_character.AutoDailyQuest && m_character.DailyQuest is { Completed: false }
                 || m_character.AutoSuppressionQuest && m_character.SuppressionQuest is { Completed: false }) AutoBattle(true);
        else if (!Doing.Fights && m_nRsvSkillIdx >= 0) OnSkill(m_nRsvSkillIdx, 0, false);
        else if (!Doing.Fights && m_bAttackButton) OnAttack(); // he has come for that
        else if (m_character.IsAutoMovingByIllust)
        {
            m_toggleAuto.IsOn = true;
            m_character.IsAutoMovingByIllust = false;
        }
        if (m_character.ContinentId == m_character.AutomoveContinentId) (m_character.AutomoveContinentId, m_character.AutomovePosition) = (-1, default);
    }

    void StopAutoMove()
    {
        m_nav.StoppingDistance = 0;
        if (!Doing.Fights) m_playerObject.SetHUDStopAuto();
        EndWay();
        m_character.AutomoveContinentId = -1;
        m_ani.Set("run", false);
    }

    internal void StopAutoMoveResetPath()
    {
        m_nav.StoppingDistance = 0;
        m_nav.ClearPath();
        m_playerObject.Running = false;
        EndWay();
        m_inGame.FollowBackCamera(false);
    }

    void EndWay()
    {
        if (Doing.GoesHisWay) Doing = Doing with { Steps = Steps.None };
    }

    // --- For quests ---

    /// <summary>The kind of monster that the automatic quest is after; 0 for none.</summary>
    int QuestPrey => m_character switch
    {
        { AutoQuest: true, MainQuest: { Kind: QuestKind.Kill or QuestKind.Gather } quest } when !CompleteQuest() => quest.MonsterId,
        { AutoDailyQuest: true, DailyQuest.CurrentRound: { } hunt } => hunt.MonsterId,
        { AutoSuppressionQuest: true, SuppressionQuest.CurrentRound: { } suppression } => suppression.MonsterId,
        _ => 0,
    };

    void FollowQuest()
    {
        if (QuestPrey is > 0 and var prey) MoveQuestMonster(prey);
    }

    /// <summary>Turns to the nearest monster of the kind that a quest asks for.</summary>
    public void MoveQuestMonster(int nMonsterId)
    {
        if (m_trnfTarget != null) return;
        SetSearchRange();
        search?.Stop();
        search = Run(AutoFindNewTarget, nMonsterId);
        if (m_trnfTarget == null) return;
        SendAfterTarget();
        m_nav.StoppingDistance = AttackRange;
    }

    // --- Looking for targets on the way, once a second ---

    IEnumerator<Wait> AutoFindNewTarget(int nTargetId) => Search(() => FindTarget(m_nTargetDistance * m_nTargetDistance, nTargetId));

    IEnumerator<Wait> FindCounterAttackTraceTarget() => Search(() => Attacker);

    /// <summary>On a chase, walls may stand between the hero and monsters that are near.</summary>
    IEnumerator<Wait> AutoFindPath() => Search(() => FindByWay() is var found && found != null ? found : m_trnfTarget, endsWithQuest: false);

    IEnumerator<Wait> Search(Func<SceneObject> find, bool endsWithQuest = true)
    {
        while (!Doing.IsDead && Doing.GoesHisWay && !(endsWithQuest && m_character.AutoQuest && CompleteQuest()))
        {
            TakeTarget(find());
            if (m_trnfTarget != null)
            {
                m_character.AutomovePosition = m_trnfTarget.Position;
                m_bOpenTargetHp = false;
                SendAfterTarget();
            }
            yield return Wait.Seconds(1);
        }
    }

    SceneObject FindByWay() => Physics.Overlap(Position, m_nTargetDistance, 1 << Layers.Mob)
        .Select(collider => collider.Object).Where(candidate => candidate.Tag == "Mob" && candidate != Object).MinBy(WayTo);

    /// <summary>Long stretches count more than many short ones. Whom no way leads to comes last.</summary>
    float WayTo(SceneObject candidate)
    {
        var way = Navigation.Path(Position, candidate.Position, m_nav.Areas);
        if (way.State != PathState.Complete) return float.MaxValue;
        float length = 0;
        for (int i = 1; i < way.Corners.Count; i++) length += Vector3.DistanceSquared(way.Corners[i - 1], way.Corners[i]);
        return length;
    }
}

using System.Numerics;

namespace Zererizoz.Client;

// Orders, and what the hero does about them by himself: each frame the topmost activity is asked for its next step.
public partial class PlayerControl
{
    /// <summary>So far from somebody, or from a place, the hero stops.</summary>
    const float Beside = 3;

    const float ArrivesWithin = 10, InSight = 40;

    Activity activity; // what carries him on by himself at this moment
    Action arrived; // what he does at its end
    Routine later; // an order that waits for its moment

    bool GoesHisWay => activity != null;

    // --- Orders. Each takes the place of all that he was told before. ---

    /// <summary>Tells the player what keeps his hero from following any order.</summary>
    public bool RefusesOrders()
    {
        string why = !CanAct ? "A02_TXT_167"
            : figure.IsInFlyingLiftSequence ? "A02_TXT_120"
            : Whereabouts.ByServer == PlayerLocation.None ? "A01_TXT_074"
            : null;
        if (why != null) Tell(Config.Dic[why]);
        return why != null;
    }

    /// <summary>The player sends his hero away. He leaves all that he does by himself, and goes as soon as a blow that he has begun is over.</summary>
    /// <returns>whether he goes.</returns>
    public bool SetOut(int continentId, Vector3 position, float stopDistance)
    {
        if (RefusesOrders()) return false;
        LayDownWeapons();
        AutoMoveTarget(continentId, position, stopDistance, false);
        return true;
    }

    /// <summary>Leads the hero to a place on any continent.</summary>
    /// <param name="takesOff">he takes off there; otherwise he lands.</param>
    public void AutoMoveTarget(int continentId, Vector3 position, float stopDistance, bool takesOff)
    {
        Log.Info($"nContinentID ::: {continentId} ::: position ::: {position} ::: fStopDistance ::: {stopDistance.ToText()}");
        if (Doing.Fights) LayDownWeapons();
        EndWay();
        Hero.Errand = Hero.Errand with { To = new(continentId, position, stopDistance, takesOff) };
    }

    /// <summary>He has something else to do than his main quest.</summary>
    public bool IsSentElsewhere => !Hero.AutoQuest && (HasErrand || later is { IsRunning: true });

    /// <summary>What begins only after a while, or after a blow. Until then the hero stands, and any other order takes its place.</summary>
    internal void Later(Wait moment, Action order)
    {
        later?.Stop();
        later = Run(Steps());

        IEnumerator<Wait> Steps()
        {
            yield return moment;
            later = null;
            order();
        }
    }

    // --- Each frame ---

    bool HasErrand => OnQuestAutomatically || Hero.Errand.To != null;

    /// <summary>Until a blow is over, or he is up or down, nothing else begins.</summary>
    bool IsBusyWithHimself => (GoesHisWay || HasErrand) && (Doing.Strikes || IsInLift || Hero.Teleport);

    /// <summary>Nothing nearer keeps him from what he has been told to do.</summary>
    void FollowErrand()
    {
        if (joystick.Move) StopAuto(false);
        else if (later is not { IsRunning: true } && Bound != null)
        {
            Begin(new Journey(this, figure), Arrive);
            figure.SetHUDAutoMove();
        }
    }

    void Begin(Activity next, Action then)
    {
        EndPush();
        ResetAllAnimatorParameter();
        (activity, arrived) = (next, then);
        view.FollowBackCamera(!Doing.Fights);
    }

    /// <summary>One step of what he does by himself. The stick takes him over.</summary>
    void AutoMove()
    {
        if (joystick.Move)
        {
            ClosePanel();
            MoveChanged(false);
            ActsByHand = false; // the blow for which a button has sent him won't come
            StopAuto(false);
            return;
        }
        Doing = Doing.Uncast();
        var progress = activity.GoOn();
        ReportPositionInTurn();
        if (progress == Progress.UnderWay || activity == null) return;
        var then = arrived;
        bool isJourney = activity is Journey;
        StopAutoMoveResetPath();
        if (progress == Progress.Done) then?.Invoke();
        else
        {
            if (isJourney) Tell(Config.Dic["A02_TXT_903"]);
            ActsByHand = false;
            if (!Doing.Fights) StopAuto(false);
        }
    }

    /// <summary>What the hero has come for.</summary>
    void Arrive()
    {
        if (Bound == null) return; // his quest has ended on the way
        if (Hero.AutoMoveEndFly) EnterAbove();
        else if (Hero.AutoQuest && CompleteQuest()) TalkToQuestNpc(near: 20);
        else if (OnQuestAutomatically) AutoBattle(true);
        else
        {
            bool fights = Hero.FightsOnArrival;
            Hero.Errand = Hero.Errand.Halted();
            if (fights) autoToggle.IsOn = true;
        }
    }

    /// <summary>The player can't move his hero, or a blow isn't over. Whoever was on his way stands, and goes on afterwards.</summary>
    void Pause()
    {
        if (!GoesHisWay || !agent.HasPath) return;
        agent.ClearPath();
        figure.Running = false;
    }

    /// <summary>Ends his way, but not his errand: if he has one, he sets out anew.</summary>
    internal void StopAutoMoveResetPath()
    {
        if (GoesHisWay)
        {
            agent.ClearPath();
            figure.Running = false;
            if (!Doing.Fights) figure.SetHUDStopAuto();
        }
        EndWay();
        view.FollowBackCamera(false);
    }

    void EndWay()
    {
        (activity, arrived) = (null, null);
        agent.StoppingDistance = 0;
    }
}

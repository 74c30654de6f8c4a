using System.Numerics;

namespace Zererizoz.Client;

/// <summary>What comes of the player's wish to take off or to land.</summary>
public enum FlyResult
{
    Landing = 0,

    /// <summary>He is about to take off, or there is nothing to do.</summary>
    TakingOff = 1,

    NotHere = 2,

    /// <summary>He flies on to a spot where he can land, if there is one near.</summary>
    NoLandingSpot = 4,

    TooEarlyInStory = 5,
    Riding = 7,
    UnderWay = 8,
    NoMount = 9,
    NoFreeFlight = 10,
}

// Asking the server for take-offs and landings, and finding ground to land on.
public partial class PlayerControl
{
    bool KnowsHowToFly => Hero.MainQuestId >= Config.GameConfig.FlyRequiredMainQuestId;

    internal static bool IsSkyOpen => Whereabouts.InScene == PlayerLocation.Region || Config.ModeAt(Whereabouts.InScene) is { HasOpenSky: true };

    /// <summary>Nothing keeps him on the ground, or in the air.</summary>
    internal bool CanLift => KnowsHowToFly && IsSkyOpen && !Hero.IsRiding && !IsInLift && Hero.MountTier is { FreeFlyEnabled: true };

    internal Vector3 GroundBelow => Position with { Y = InGameController.Inst.GetMapHeight(Position) };

    /// <param name="takesOff">true takes off, false lands.</param>
    /// <param name="isInAirQuest">makes no difference.</param>
    public FlyResult Fly(bool takesOff, bool isInAirQuest)
    {
        if (!KnowsHowToFly)
        {
            StopAuto(false);
            return FlyResult.TooEarlyInStory;
        }
        if (Hero.IsRiding) return FlyResult.Riding;
        if (figure.IsInFlyingLiftSequence || Hero.IsFlying == takesOff) return FlyResult.TakingOff;
        if (!IsSkyOpen) return FlyResult.NotHere;
        if (IsFlyingSequence) return FlyResult.UnderWay;
        if (Hero.MountTier is not { FreeFlyEnabled: true })
        {
            Tell(Config.Dic[Hero.MountTier == null ? "A02_TXT_106" : "A02_TXT_140"]);
            return Hero.MountTier == null ? FlyResult.NoMount : FlyResult.NoFreeFlight;
        }

        IsFlyingSequence = true;
        if (!takesOff) return LandHereOrNearby();
        InGameController.Inst.SendStartTakeOffMotion(Position);
        return FlyResult.TakingOff;
    }

    /// <summary>He has asked to take off or to land, and isn't up or down yet.</summary>
    bool IsInLift => figure.IsInFlyingLiftSequence || IsFlyingSequence;

    // --- Landing ---

    FlyResult LandHereOrNearby()
    {
        if (TryLanding()) return FlyResult.Landing;
        IsFlyingSequence = false;
        Begin(new Landing(this, figure), null);
        return FlyResult.NoLandingSpot;
    }

    /// <summary>In a region he lands only where he could walk to a portal.</summary>
    internal bool TryLanding()
    {
        var (scene, ground) = (InGameController.Inst, GroundBelow);
        if (Whereabouts.InScene == PlayerLocation.Region && !scene.IsConnectedToAnyPortals(ground)) return false;
        if (!Navigation.ClosestEdge(ground, out _, NavigationAreas.Walkable)) return false;
        IsFlyingSequence = true;
        agent.ClearPath();
        scene.SendStartLanding(ground, Object.Angles.Y);
        return true;
    }

    /// <summary>Looks at random for ground from which a way leads to a portal.</summary>
    public static bool RandomPoint(Vector3 center, float range, out Vector3 result)
    {
        const int tries = 30;
        var scene = InGameController.Inst;
        for (int i = 0; i < tries; i++)
        {
            var candidate = center + RandomInUnitSphere() * range;
            candidate.Y = scene.GetMapHeight(candidate);
            if (Navigation.ClosestEdge(candidate, out result, NavigationAreas.Walkable) && scene.IsConnectedToAnyPortals(result)) return true;
        }
        result = default;
        return false;
    }

    static Vector3 RandomInUnitSphere()
    {
        while (true)
        {
            var point = new Vector3(Chance.NextSingle(), Chance.NextSingle(), Chance.NextSingle()) * 2 - Vector3.One;
            if (point.LengthSquared() <= 1) return point;
        }
    }

    // --- Called by name only ---

    /// <summary>Lands a flier, or says that there is no room for it.</summary>
    public void Land(bool isFlying)
    {
        if (!isFlying || TryLanding()) return;
        IsFlyingSequence = false;
        Tell(Config.Dic["A02_TXT_094"]);
    }

    /// <summary>Only tells the player what keeps him on the ground.</summary>
    public void CastFly()
    {
        if (!KnowsHowToFly) return;
        if (Hero.IsRiding) Tell(Config.Dic["A31_TXT_038"]);
        else if (!IsSkyOpen) Tell(Config.Dic["A02_TXT_092"]);
        else if (Hero.Fp <= 0)
        {
            StopAuto(false);
            Tell(Config.Dic["A02_TXT_098"]);
        }
    }

    public void StartFlyCasting()
    {
        figure.PlayFlyCastingEffect(true);
        Ui.FlightControls.StartFlyCasting();
        Run(UpdateFlyCasting);
    }

    /// <summary>Only moves the bar.</summary>
    public IEnumerator<Wait> UpdateFlyCasting()
    {
        const float seconds = 3;
        for (float passed = 0; passed < seconds; passed += Clock.FrameLength)
        {
            Ui.FlightControls.UpdateFlyCasting(seconds, passed);
            yield return Wait.PhysicsStep;
        }
        Ui.FlightControls.UpdateFlyCasting(seconds, seconds);
    }

    public void CompleteFlyCasting()
    {
        figure.PlayFlyCastingEffect(false);
        figure.PlayFlyCastingCompleteEffect();
        Ui.FlightControls.EndFlyCasting();
        Fly(true, false);
    }
}

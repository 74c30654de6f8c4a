using System.Numerics;

namespace Zererizoz.Client;

/// <summary>Takes off. Whoever rides gets off first.</summary>
sealed class TakingOff(PlayerControl control) : Activity
{
    int tries = 3;
    bool isGettingOff;

    protected override Progress Step()
    {
        if (Hero.IsFlying) return Progress.Done;
        if (Hero.IsRiding)
        {
            if (!isGettingOff) control.EndRidePet();
            isGettingOff = true;
            return Progress.UnderWay;
        }
        return tries-- > 0 && control.Fly(true, false) == FlyResult.TakingOff ? Progress.UnderWay : Progress.Hopeless;
    }
}

/// <summary>Lands here, or flies on to where there is room.</summary>
sealed class Landing(PlayerControl control, CPlayerObject figure) : Activity
{
    const float Nearby = 50, SecondsBetweenTries = 1;

    readonly Way way = new(figure);
    Vector3? room;
    int tries = 5;
    float nextTry;
    bool hasAsked;

    protected override Progress Step()
    {
        if (!Hero.IsFlying) return Progress.Done;
        if (hasAsked) return Progress.Hopeless; // the server doesn't let him
        if (room is { } spot && way.Follow(InGameController.Inst.AdjustDestinationPoint(spot, flying: true), 0, Nearby) == Progress.UnderWay
            || Clock.Now < nextTry) return Progress.UnderWay;
        nextTry = Clock.Now + SecondsBetweenTries;
        hasAsked = control.TryLanding();
        if (hasAsked) return Progress.UnderWay;
        room = PlayerControl.RandomPoint(control.GroundBelow, Nearby, out var found) ? found : null;
        return tries-- > 0 ? Progress.UnderWay : Progress.Hopeless;
    }
}

using System.Numerics;

namespace Zererizoz.Client;

/// <summary>
/// Brings the hero to where he has been sent: through portals, on foot or through the air, and down or up at the end. A hunter on foot is there as
/// soon as he has come up to his prey.
/// </summary>
sealed class Journey(PlayerControl control, CPlayerObject figure) : Activity
{
    /// <summary>Whatever lies off every way is reached from so far.</summary>
    const float OffTheWay = 10;

    readonly Way way = new(figure);
    (Destination To, bool IsFlying) planned;
    SceneObject gate;
    Vector3 point;

    protected override Progress Step()
    {
        if (control.Bound is not { } to) return Progress.Done;
        bool isHere = to.ContinentId == Hero.ContinentId, isFlying = Hero.IsFlying;
        if (isHere && !isFlying && control.SeesPrey())
            return control.IsAtPrey ? Progress.Done : After(new Chase(control, figure, control.AttackRange));
        if (planned != (to, isFlying)) Plan(to, isFlying, isHere);
        if (!isHere && gate == null) return Progress.Hopeless;
        var progress = way.Follow(point, isHere ? to.Within : 0, OffTheWay);
        if (progress != Progress.Done) return progress;
        if (!isHere) return isFlying ? After(new Landing(control, figure)) : control.Pass(gate);
        if (isFlying == to.TakesOff) return Progress.Done;
        return After(isFlying ? new Landing(control, figure) : new TakingOff(control));
    }

    void Plan(Destination to, bool isFlying, bool isHere)
    {
        planned = (to, isFlying);
        gate = isHere ? null : control.FindGate(to.ContinentId);
        if (isHere || gate != null) point = InGameController.Inst.AdjustDestinationPoint(isHere ? to.Place : gate.Position, isFlying);
    }
}

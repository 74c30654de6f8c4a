using System.Numerics;

namespace Zererizoz.Client;

/// <summary>
/// Goes up to whom the hero fights, or hunts; with nobody left, to where he may find more. Once a second he looks whether another one is nearer.
/// Whom he can't reach he lets go.
/// </summary>
sealed class Chase(PlayerControl control, CPlayerObject figure, float reach) : Activity
{
    /// <summary>At the very edge of his reach he would stand for ever. Whoever runs away is out of it again when the blow lands.</summary>
    const float Nearer = 0.1f, NearerToFugitives = 2;

    const float SecondsBetweenLooks = 1;

    readonly Way way = new(figure);
    float nextLook = Clock.Now + SecondsBetweenLooks;

    public override SceneObject Foe => control.HasLiveTarget ? control.TargetObject : null;

    protected override Progress Step()
    {
        if (Clock.Now >= nextLook)
        {
            control.LookForTarget();
            nextLook = Clock.Now + SecondsBetweenLooks;
        }
        if (!control.HasLiveTarget) return control.WayOn is { } point ? way.Follow(point, 0, reach) : Progress.Done;
        var target = control.TargetObject.Position;
        bool flees = InGameController.Inst.IsChase;
        if (flees && Vector3.Distance(figure.Position, target) <= reach - NearerToFugitives + 1) return Progress.Done;
        float within = reach - (flees ? NearerToFugitives : Nearer);
        var progress = way.Follow(target, within, beside: within);
        if (progress != Progress.Hopeless) return progress;
        control.LetGoOfTarget();
        return Progress.Done;
    }
}

namespace Zererizoz.Client;

/// <summary>Goes up to somebody or something that the player has pointed at. Who was about to take off comes down again first.</summary>
sealed class Approach(PlayerControl control, CPlayerObject figure, SceneObject to, float within) : Activity
{
    readonly Way way = new(figure);

    public override SceneObject Foe => to != null && to.Tag == "Mob" ? to : null;

    protected override Progress Step() =>
        to == null || to.Tag == "Dead" ? Progress.Hopeless
        : Hero.IsFlying ? After(new Landing(control, figure))
        : way.Follow(to.Position, within, beside: within);
}

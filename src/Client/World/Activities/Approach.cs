namespace Zererizoz.Client;

/// <summary>Goes up to somebody or something that the player has pointed at.</summary>
sealed class Approach(CPlayerObject hero, SceneObject to, float within) : Activity
{
    readonly Way way = new(hero);

    protected override Progress Step() =>
        to == null || to.Tag == "Dead" ? Progress.Hopeless : way.Follow(to.Position, within, beside: within);
}

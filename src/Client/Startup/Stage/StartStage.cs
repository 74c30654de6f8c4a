using System.Numerics;

namespace Zererizoz.Client;

/// <summary>
/// The world behind the start scene's panels: a town for the lobby to look at, and the terrace where heroes show themselves.
/// </summary>
public sealed partial class StartStage : Behaviour
{
    /// <summary>Seconds of the way from the lobby to the heroes.</summary>
    public const float FlightTime = 1;

    const float SinkingTime = 12;

    /// <summary>How the camera stands.</summary>
    readonly record struct Sight(Vector3 Position, Vector3 Angles, float FieldOfView);

    static readonly Sight OverTown = new(new(0.8f, 12, -5), new(15, 0, 0), 50), BeforeHeroes = new(new(15.4f, 2, -2.5f), new(7, 342, 0), 30);

    [Child("Main Camera")] Camera eye;
    [Child("Vignette")] SceneObject vignette;

    IntroCharacter presented;

    public StartStage() => Spots = [new(this), new(this), new(this)];

    /// <summary>One for each hero of a screen.</summary>
    public IntroCharacter[] Spots { get; }

    // --- What is seen ---

    /// <summary>Where a screen covers the world, nobody needs to draw it.</summary>
    public void Hide() => eye.Object.Active = vignette.Active = false;

    /// <summary>From high above the town the lobby sinks to the roofs, and the edges of the picture clear.</summary>
    public void ShowTown()
    {
        Stand(OverTown);
        vignette.Active = true;
        Tween.MoveLocal(eye.Object, OverTown.Position with { Y = 5 }, SinkingTime);
    }

    public void FlyToHeroes()
    {
        App.Tweens.Stop(eye.Object);
        vignette.Active = false;
        Tween.MoveLocal(eye.Object, BeforeHeroes.Position, FlightTime).With(Ease.InOutQuad);
        Tween.Turn(eye.Object, BeforeHeroes.Angles, FlightTime).With(Ease.InOutQuad);
        Tween.Value(eye.Object, eye.FieldOfView, BeforeHeroes.FieldOfView, FlightTime, angle => eye.FieldOfView = angle).With(Ease.InOutQuad);
    }

    public void ShowHeroes()
    {
        vignette.Active = false;
        Stand(BeforeHeroes);
    }

    void Stand(Sight sight)
    {
        App.Tweens.Stop(eye.Object);
        eye.Object.Active = true;
        (eye.Object.LocalPosition, eye.Object.LocalAngles, eye.FieldOfView) = (sight.Position, sight.Angles, sight.FieldOfView);
    }

    // --- Heroes ---

    /// <summary>Calls one hero to the front, in place of the last one.</summary>
    /// <param name="delay">seconds until he greets.</param>
    public void Present(int spot, float delay)
    {
        presented?.StepAside();
        presented = Spots[spot];
        presented.StepForward();
        Run(Greet, delay);
    }

    IEnumerator<Wait> Greet(float delay)
    {
        var hero = presented;
        yield return Wait.Seconds(delay);
        if (hero == presented) hero.CharacterSelect_CharacterAnimation();
    }

    public void Clear()
    {
        presented = null;
        foreach (var spot in Spots) spot.Clear();
    }
}

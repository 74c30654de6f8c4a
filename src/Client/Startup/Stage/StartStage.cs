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
    [Child("Voice")] SoundSource voice;

    public StartStage() => Spots = [new(this), new(this), new(this)];

    /// <summary>One for each hero that can be seen on a screen, though only one at a time is.</summary>
    public HeroSpot[] Spots { get; }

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

    public void Clear()
    {
        foreach (var spot in Spots) spot.Clear();
    }

    /// <summary>What a hero says when he is chosen.</summary>
    public void Speak(int heroClass)
    {
        if (App.Preferences.GetInt(PreferenceKeys.SfxSoundId, 1) != 0)
            voice.PlayOnce(App.Resources.Load<SoundClip>($"Sound/sound_intro_selectedCharacter_{heroClass}"), 0.6f);
    }
}

using System.Numerics;

namespace Zererizoz.Engine;

public enum TweenKind { Move, Scale, Turn, Fade, Punch }

/// <summary>A tween that a template declares. It plays each time its object is shown.</summary>
public sealed partial class TweenPlayer : Behaviour
{
    Tween tween;

    [Setting] public TweenKind Kind { get; set; }

    /// <summary>Where it goes: relative to the anchors, a scale, or angles.</summary>
    [Setting] public Vector3 To { get; set; }

    [Setting] public float Alpha { get; set; }

    /// <summary>Starts there and goes to what the object has.</summary>
    [Setting] public bool IsFrom { get; set; }

    [Setting] public float Seconds { get; set; } = 0.3f;
    [Setting] public float Delay { get; set; }
    [Setting] public Ease Ease { get; set; }

    /// <summary>Below zero it plays without end.</summary>
    [Setting] public int Times { get; set; } = 1;

    [Setting] public bool GoesBackAndForth { get; set; }
    [Setting] public bool IgnoresScale { get; set; }
    [Setting] public bool StartsWhenShown { get; set; } = true;

    /// <summary>Players with the same id can be restarted together, by <see cref="Tweens.Restart"/>.</summary>
    [Setting] public string Id { get; set; } = "";

    /// <summary>Seconds of one play, without the delay.</summary>
    public float Length => Seconds;

    /// <summary>Raised at the end of all plays.</summary>
    public readonly Signal Done = new();

    protected override void Shown()
    {
        App.Tweens.Add(this);
        if (StartsWhenShown) Restart();
    }

    protected override void Hidden()
    {
        App.Tweens.Remove(this);
        Pause();
    }

    /// <summary>Plays from the start.</summary>
    public void Restart()
    {
        if (tween == null) tween = Make();
        else tween.Restart();
    }

    /// <summary>Plays from where it is back to the start.</summary>
    public void PlayBackwards() => tween?.PlayBackwards();

    public void Pause() => tween?.Pause();
    public void Resume() => tween?.Resume();

    Tween Make()
    {
        var made = Kind switch
        {
            TweenKind.Move when Object.RectangleOrNone is var rectangle && rectangle != null =>
                Make(To, rectangle.AnchoredPosition, to => Tween.MoveAnchored(rectangle, to, Seconds)),
            TweenKind.Move => Make(To, Object.LocalPosition, to => Tween.MoveLocal(Object, to, Seconds)),
            TweenKind.Scale => Make(To, Object.LocalScale, to => Tween.Scale(Object, to, Seconds)),
            TweenKind.Turn => Make(To, Object.LocalAngles, to => Tween.Turn(Object, to, Seconds)),
            TweenKind.Punch => Tween.Punch(Object, To, Seconds),
            _ when Get<CanvasGroup>() is { } group => Make(new(Alpha), new(group.Alpha), to => Tween.Fade(group, to.X, Seconds)),
            _ => Get<Graphic>() is { } graphic ? Make(new(Alpha), new(graphic.Alpha), to => Tween.Fade(graphic, to.X, Seconds)) : null,
        };
        if (Kind != TweenKind.Punch) made?.With(Ease);
        return made?.After(Delay).IgnoringScale(IgnoresScale).Repeated(Times, GoesBackAndForth).Then(Done.Raise);
    }

    Tween Make(Vector3 to, Vector3 own, Func<Vector3, Tween> make) => IsFrom ? make(own).From(new(to, to.X)) : make(to).From(new(own, own.X));
}

using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>
/// Changes a value smoothly, from what it is when the tween starts. It ends silently with its target. A routine can wait for
/// it.
/// <code>Tween.Scale(panel, Vector3.One, 0.3f).With(Ease.OutBack).Then(ShowButtons);</code>
/// </summary>
public sealed partial class Tween : Pending
{
    readonly Func<Vector4> read;
    readonly Action<Vector4> write;
    readonly Vector4 goal;
    Vector4 start;
    Action done;
    Ease ease;
    float delay, time;
    int plays = 1;
    bool ignoresScale, goesBackAndForth, isBackwards, hasStart, isFinished;

    /// <summary>How the value goes from start to goal.</summary>
    Func<Vector4, Vector4, float, Vector4> path = Vector4.Lerp;

    Tween(EngineObject target, float seconds, Vector4 goal, Func<Vector4> read, Action<Vector4> write)
    {
        (Target, Length, this.goal, this.read, this.write) = (target, Math.Max(seconds, 0), goal, read, write);
        App.Current.Tweens.Add(this);
    }

    public EngineObject Target { get; }

    /// <summary>Seconds of one play, without the delay.</summary>
    public float Length { get; }

    public bool IsPlaying { get; internal set; } = true;

    /// <summary>It has come to its end. A stopped one never does.</summary>
    public override bool IsDone => isFinished;

    // --- How it runs; told right after it is made ---

    public Tween With(Ease ease)
    {
        this.ease = ease;
        return this;
    }

    public Tween After(float seconds)
    {
        delay = seconds;
        return this;
    }

    /// <summary>Sets the value at once and starts from there.</summary>
    internal Tween From(Vector4 value)
    {
        (start, hasStart) = (value, true);
        write(value);
        return this;
    }

    /// <summary>Runs on real time, also while the game's stands still.</summary>
    public Tween IgnoringScale(bool ignores = true)
    {
        ignoresScale = ignores;
        return this;
    }

    /// <param name="times">below zero without end.</param>
    /// <param name="backAndForth">every second play runs backwards.</param>
    public Tween Repeated(int times = -1, bool backAndForth = false)
    {
        (plays, goesBackAndForth) = (times, backAndForth);
        return this;
    }

    /// <summary>Called at the end, unless it is stopped or its target destroyed.</summary>
    public Tween Then(Action done)
    {
        this.done += done;
        return this;
    }

    // --- Playing ---

    public void Pause() => IsPlaying = false;

    public void Resume()
    {
        if (!isFinished) Play();
    }

    public void Stop()
    {
        IsPlaying = false;
        App.Current.Tweens.Remove(this);
    }

    /// <summary>Plays from the start value again, delay included.</summary>
    public void Restart()
    {
        if (hasStart) write(start);
        (time, isBackwards, isFinished) = (0, false, false);
        Play();
    }

    /// <summary>Plays from where it is back to the start value.</summary>
    public void PlayBackwards()
    {
        if (isFinished) time = delay + Length * Math.Max(plays, 1);
        (isBackwards, isFinished) = (true, false);
        Play();
    }

    void Play()
    {
        IsPlaying = true;
        App.Current.Tweens.Add(this);
    }

    /// <returns>false when there is nothing more to do.</returns>
    internal bool Advance(float gameSeconds, float realSeconds)
    {
        if (Target.IsDestroyed || isFinished) return false;
        if (!IsPlaying) return true;
        float step = ignoresScale ? realSeconds : gameSeconds;
        time += isBackwards ? -step : step;
        if (time < delay && !isBackwards) return true;
        if (!hasStart) (start, hasStart) = (read(), true);

        float ran = Math.Max(time - delay, 0), all = plays < 0 ? float.PositiveInfinity : Length * plays;
        bool ends = isBackwards ? time <= delay : ran >= all;
        Put(ends ? isBackwards ? 0 : plays : Length > 0 ? ran / Length : 0);
        if (!ends) return true;
        (isFinished, IsPlaying) = (true, false);
        done?.Invoke();
        return !isFinished;
    }

    /// <param name="count">how many times it has played.</param>
    void Put(float count)
    {
        int whole = (int)count;
        float part = count - whole;
        // The end of a play is its last moment, not the next one's first.
        if (part == 0 && whole > 0) (whole, part) = (whole - 1, 1);
        if (goesBackAndForth && whole % 2 == 1) part = 1 - part;
        write(path(start, goal, Easing.At(ease, part)));
    }
}

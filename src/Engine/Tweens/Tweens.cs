namespace Zererizoz.Engine;

/// <summary>All running tweens.</summary>
public sealed class Tweens
{
    readonly App app;
    readonly List<Tween> running = [];
    readonly List<TweenPlayer> players = [];
    double last;

    internal Tweens(App app)
    {
        this.app = app;
        app.Each(Phase.Animation, Run);
    }

    internal void Add(Tween tween)
    {
        if (!running.Contains(tween)) running.Add(tween);
    }

    /// <summary>Leaves a gap, so that a running loop keeps its place.</summary>
    internal void Remove(Tween tween)
    {
        int index = running.IndexOf(tween);
        if (index >= 0) running[index] = null;
    }

    internal void Add(TweenPlayer player) => players.Add(player);
    internal void Remove(TweenPlayer player) => players.Remove(player);

    /// <summary>Restarts every <see cref="TweenPlayer"/> with this id that is shown.</summary>
    public void Restart(string id)
    {
        foreach (var player in players.FindAll(p => p.Id == id && p.IsRunning)) player.Restart();
    }

    /// <summary>Stops every tween of an object or one of its parts.</summary>
    public void Stop(EngineObject target)
    {
        foreach (var tween in Of(target)) tween.Stop();
    }

    public void Pause(EngineObject target)
    {
        foreach (var tween in Of(target)) tween.Pause();
    }

    public void Resume(EngineObject target)
    {
        foreach (var tween in Of(target)) tween.Resume();
    }

    List<Tween> Of(EngineObject target) =>
        running.FindAll(t => t != null && (ReferenceEquals(t.Target, target) || t.Target is Component part && ReferenceEquals(part.Object, target)));

    void Run()
    {
        float real = (float)(app.Time.Real - last), game = app.Time.FrameLength;
        last = app.Time.Real;
        // What starts in here runs from the next frame on.
        int count = running.Count;
        for (int i = 0; i < count; i++)
            if (running[i] is { } tween && !Advance(tween, game, real)) running[i] = null;
        running.RemoveAll(static t => t == null);
    }

    static bool Advance(Tween tween, float game, float real)
    {
        try
        {
            return tween.Advance(game, real);
        }
        catch (Exception e)
        {
            Log.Exception(e, $"a tween of '{tween.Target.Name}'");
            return false;
        }
    }
}

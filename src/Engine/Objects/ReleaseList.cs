namespace Zererizoz.Engine;

/// <summary>What was destroyed in this frame and still has its last callbacks to come.</summary>
sealed class ReleaseList
{
    readonly Queue<EngineObject> waiting = new();

    public void Add(EngineObject destroyed) => waiting.Enqueue(destroyed);

    /// <summary>Last callbacks may destroy more: it goes in the same run.</summary>
    public void Run()
    {
        while (waiting.TryDequeue(out var destroyed))
        {
            if (destroyed is SceneObject o) o.Release();
            else ((Component)destroyed).Release();
        }
    }
}

namespace Zererizoz.Engine;

/// <summary>What was destroyed in this frame and still has its last callbacks to come.</summary>
sealed class ReleaseList
{
    readonly List<EngineObject> waiting = [];

    public void Add(EngineObject destroyed) => waiting.Add(destroyed);

    /// <summary>Last callbacks may destroy more: it goes in the same run.</summary>
    public void Run()
    {
        for (int i = 0; i < waiting.Count; i++)
        {
            if (waiting[i] is SceneObject o) o.ReleaseAll();
            else Release((Component)waiting[i]);
        }
        waiting.Clear();
    }

    static void Release(Component component)
    {
        component.Finish(component.Object.IsActiveInTree);
        component.Object.Detach(component);
    }
}

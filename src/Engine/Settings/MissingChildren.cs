namespace Zererizoz.Engine;

/// <summary>Reports the children that behaviours need and don't have: once for each class and path, not for each copy.</summary>
sealed class MissingChildren
{
    readonly HashSet<(Type, string)> reported = [];

    /// <param name="component">what the child lacks; none if the child itself is missing.</param>
    public void Report(Behaviour behaviour, string path, Type component)
    {
        if (!reported.Add((behaviour.GetType(), path))) return;
        string control = $"{behaviour.GetType().Name} on '{behaviour.Name}'";
        Log.Error(component == null ? $"{control} has no child '{path}'" : $"{control}: its child '{path}' has no {component.Name}");
    }
}

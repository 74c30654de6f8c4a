namespace Zererizoz.Client;

/// <summary>How something that the hero does by himself stands.</summary>
public enum Progress { UnderWay, Done, Hopeless }

/// <summary>
/// Something that the hero does by himself. Each frame it looks anew how he stands, and takes the next step: none relies on an earlier one, nor on
/// news that may get lost. What must come first, such as a landing, it puts before itself.
/// </summary>
abstract class Activity
{
    Activity first;

    public Progress GoOn()
    {
        if (first == null) return Step();
        var progress = first.GoOn();
        if (progress != Progress.Done) return progress;
        first = null;
        return Progress.UnderWay;
    }

    /// <summary>Whom he goes up to for a fight; null for nobody.</summary>
    public virtual SceneObject Foe => first?.Foe;

    protected abstract Progress Step();

    protected Progress After(Activity other)
    {
        first = other;
        return Progress.UnderWay;
    }
}

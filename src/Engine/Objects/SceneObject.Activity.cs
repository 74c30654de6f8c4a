namespace Zererizoz.Engine;

public sealed partial class SceneObject
{
    bool active = true, isActiveInTree;

    /// <summary>Whether the components know that they are shown. It follows <see cref="IsActiveInTree"/> one callback at a time.</summary>
    bool isTold;

    /// <summary>The object's own flag; whether it is really active also depends on all above it.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value || IsDestroyed) return;
            active = value;
            ActivityChanged();
            if ((object)parent != null) parent.ChildrenChanged();
        }
    }

    public bool IsActiveInTree => isActiveInTree && !IsDestroyed;

    void ActivityChanged()
    {
        bool isActive = active && scene is { IsAwake: true } && ((object)parent == null || parent.IsActiveInTree);
        if (isActive == IsActiveInTree) return;
        if (isActive)
        {
            MarkActive();
            TellShown();
        }
        else
        {
            MarkHidden();
            TellHidden();
        }
    }

    /// <summary>The whole tree is active before the first in it wakes, so they find each other.</summary>
    internal void MarkActive()
    {
        if (!active) return;
        isActiveInTree = true;
        foreach (var child in children.Span) child.MarkActive();
    }

    void MarkHidden()
    {
        if (!isActiveInTree) return;
        isActiveInTree = false;
        foreach (var child in children.Span) child.MarkHidden();
    }

    /// <summary>Wakes what is new: parents before their children, siblings in order. Callbacks may hide, move and destroy what comes next.</summary>
    internal void TellShown()
    {
        TellFirstOnes();
        TellAll();
    }

    /// <returns>whether there was an <see cref="IWakesFirst"/> at or below the object.</returns>
    bool TellFirstOnes()
    {
        if (!IsActiveInTree) return false;
        bool hasOne = false;
        foreach (var child in Children) hasOne |= child.TellFirstOnes();
        isTold |= hasOne;
        if (!components.Exists(static component => component is IWakesFirst)) return hasOne;
        TellAll();
        return true;
    }

    void TellAll()
    {
        if (!IsActiveInTree) return;
        isTold = true;
        for (int i = 0; i < components.Count && IsActiveInTree; i++) components[i].Show();
        foreach (var child in Children) child.TellAll();
    }

    void TellHidden()
    {
        if (!isTold || IsActiveInTree) return;
        isTold = false;
        for (int i = 0; i < components.Count && !IsActiveInTree; i++) components[i].Hide();
        foreach (var child in Children) child.TellHidden();
    }
}

/// <summary>A part that others fill. It wakes, with all below it, before the objects above it do, so they can use it in their own wake.</summary>
public interface IWakesFirst;

using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>Knows, while an object is copied, what each part of the original has become.</summary>
public sealed class Copier
{
    internal static readonly Copier Instance = new();

    /// <summary>A reference for the copy: inside the original it leads to the copied counterpart, outside it stays.</summary>
    public T Map<T>(T reference) where T : class => reference switch
    {
        EngineObject { Counterpart: T counterpart } => counterpart,
        ICopied own => (T)own.Copy(this),
        _ => reference,
    };

    /// <summary>The copy gets an array of its own.</summary>
    public T[] Map<T>(T[] values)
    {
        if (values == null) return null;
        return typeof(T).IsValueType ? (T[])values.Clone() : Array.ConvertAll(values, value => (T)Map<object>(value));
    }
}

/// <summary>A setting's value that is no engine object but refers to some, such as a list of declared calls.</summary>
public interface ICopied
{
    /// <returns>a value of the same type for the copy, with its references mapped.</returns>
    object Copy(Copier copier);
}

public sealed partial class SceneObject
{
    /// <summary>
    /// A deep copy with components, settings and active flags, named after the original plus "(Clone)". It wakes inside
    /// this call. Without a parent it joins the active scene's roots.
    /// </summary>
    public SceneObject Copy(SceneObject parent = null)
    {
        var copy = NewCopy();
        copy.Settle(parent, keepPlacement: false);
        return copy;
    }

    /// <summary>A copy at a place in the world.</summary>
    public SceneObject Copy(Vector3 position, Quaternion rotation, SceneObject parent = null)
    {
        var copy = NewCopy();
        (copy.LocalPosition, copy.LocalRotation) = (position, rotation);
        copy.Settle(parent, keepPlacement: true);
        return copy;
    }

    SceneObject NewCopy()
    {
        var copy = CopyTree();
        CopyAllSettings();
        ForgetCounterparts();
        copy.name += "(Clone)";
        return copy;
    }

    SceneObject CopyTree()
    {
        var copy = new SceneObject
        {
            name = name, active = active, Layer = Layer, tag = tag, Origin = Origin,
            localPosition = localPosition, localRotation = localRotation, localScale = localScale,
        };
        Counterpart = copy;
        foreach (var component in components)
        {
            if (component.IsDestroyed) continue;
            var twin = (Component)Activator.CreateInstance(component.GetType());
            component.Counterpart = twin;
            copy.Attach(twin);
        }
        foreach (var child in children.Span)
        {
            var twin = child.CopyTree();
            twin.parent = copy;
            copy.children.Insert(copy.children.Count, twin);
        }
        return copy;
    }

    void CopyAllSettings()
    {
        foreach (var component in components)
            if (component.Counterpart is Component twin) twin.TakeSettings(component, Copier.Instance);
        foreach (var child in children.Span) child.CopyAllSettings();
    }

    void ForgetCounterparts()
    {
        Counterpart = null;
        foreach (var component in components) component.Counterpart = null;
        foreach (var child in children.Span) child.ForgetCounterparts();
    }
}

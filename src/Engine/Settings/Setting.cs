namespace Zererizoz.Engine;

/// <summary>Finds what a template refers to by name: objects, components, sprites and other assets.</summary>
public interface IReferences
{
    /// <returns>none if there is nothing of that name and type.</returns>
    object Find(Type type, string name);
}

/// <summary>One field or property of a component class that a template can set.</summary>
public abstract class Setting(string name, Type type)
{
    public string Name => name;
    public Type Type => type;

    public abstract object Get(Component component);

    /// <summary>Sets a value that is already at hand, for example a reference found after everything was read.</summary>
    public abstract void Set(Component component, object value);

    /// <summary>Sets a value from a template's text.</summary>
    /// <param name="problem">why the text can't be used; the component is unchanged then.</param>
    public abstract bool TrySet(Component component, string text, IReferences references, out string problem);
}

/// <summary>Reads one kind of value; a <see cref="FormatException"/> says what is wrong with the text.</summary>
public delegate T SettingReader<out T>(string text, IReferences references);

/// <summary>A setting whose values are known by type, so that a movement can set them every frame without boxing them.</summary>
public abstract class SettingOf<TValue>(string name, SettingReader<TValue> read) : Setting(name, typeof(TValue))
{
    public SettingReader<TValue> Read => read;

    public abstract Action<TValue> SetterOn(Component component);
}

public sealed class Setting<TComponent, TValue>(
    string name, Func<TComponent, TValue> get, Action<TComponent, TValue> set, SettingReader<TValue> read)
    : SettingOf<TValue>(name, read) where TComponent : Component
{
    public override Action<TValue> SetterOn(Component component)
    {
        var own = (TComponent)component;
        return value => set(own, value);
    }

    public override object Get(Component component) => get((TComponent)component);

    public override void Set(Component component, object value) => set((TComponent)component, (TValue)value);

    public override bool TrySet(Component component, string text, IReferences references, out string problem)
    {
        problem = null;
        try
        {
            set((TComponent)component, Read(text, references));
            return true;
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            problem = $"{Name}=\"{text}\": {e.Message}";
            return false;
        }
    }
}

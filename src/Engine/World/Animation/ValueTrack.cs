using System.Numerics;
using System.Reflection;

namespace Zererizoz.Engine;

/// <summary>
/// A setting of a component, or an object's active flag, that changes along a clip. Numbers, vectors and colours slide from
/// key to key; everything else holds until the next one.
/// </summary>
/// <param name="Target">the object's path or name; empty for the animator's own.</param>
/// <param name="Component">none for the active flag.</param>
sealed record ValueTrack(string Target, string Component, string Setting, (float Time, string Text)[] Keys)
{
    /// <returns>what sets the value of a moment; none if the object has no such setting.</returns>
    public Action<float> Bind(SceneObject target)
    {
        if (Component == null) return Sliding(Parsed(t => t == "yes"), static (a, _, _) => a, value => target.Active = value);
        var component = target.Components.FirstOrDefault(c => !c.IsDestroyed && c.GetType().Name.Equals(Component, StringComparison.OrdinalIgnoreCase));
        if (component == null || ClassOf(component.GetType()).Setting(Setting) is not { } setting) return null;
        return setting switch
        {
            SettingOf<float> s => Sliding(Read(s), float.Lerp, s.SetterOn(component)),
            SettingOf<Vector2> s => Sliding(Read(s), Vector2.Lerp, s.SetterOn(component)),
            SettingOf<Vector3> s => Sliding(Read(s), Vector3.Lerp, s.SetterOn(component)),
            SettingOf<Color> s => Sliding(Read(s), Color.Between, s.SetterOn(component)),
            SettingOf<bool> s => Sliding(Read(s), static (a, _, _) => a, s.SetterOn(component)),
            SettingOf<int> s => Sliding(Read(s), static (a, _, _) => a, s.SetterOn(component)),
            _ => null,
        };
    }

    /// <summary>The nearest class that has settings tells of all that are inherited.</summary>
    static ComponentClass ClassOf(Type type) =>
        type.GetField(nameof(ComponentClass), BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly)?.GetValue(null) as ComponentClass
            ?? ClassOf(type.BaseType);

    (float, T)[] Read<T>(SettingOf<T> setting) => Parsed(text => setting.Read(text, null));

    (float, T)[] Parsed<T>(Func<string, T> read) => Array.ConvertAll(Keys, k => (k.Time, read(k.Text)));

    static Action<float> Sliding<T>((float Time, T Value)[] keys, Func<T, T, float, T> between, Action<T> set) => time =>
    {
        int next = Array.FindIndex(keys, k => k.Time > time);
        if (next < 0) set(keys[^1].Value);
        else if (next == 0) set(keys[0].Value);
        else set(between(keys[next - 1].Value, keys[next].Value, (time - keys[next - 1].Time) / (keys[next].Time - keys[next - 1].Time)));
    };
}

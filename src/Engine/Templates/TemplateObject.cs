/*
 * Gathers what a template says about one object and puts it into effect in two steps. Components
 * are attached and the object's own settings take hold at once, while component settings and the
 * place are only recorded until Finish. TemplateBuilder sets the innermost layer first, so a later
 * layer overrides what an included template chose.
 */
using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>An object of a template while it is made: what was set on it so far.</summary>
sealed class TemplateObject(SceneObject made, ComponentClasses classes, TemplateReferences references)
{
    readonly TemplatePlace place = new();
    readonly List<(Component Component, ComponentClass Class)> parts = [];
    /// <summary>
    /// Keyed by component and setting, so a later text replaces an earlier one together with its
    /// node: of fontSize 20 and then 34, only 34 is applied, and a mistake is reported where 34
    /// stands.
    /// </summary>
    readonly Dictionary<(Component, string), (Setting Setting, string Text, TemplateNode From)> settings = [];

    public SceneObject Object => made;

    /// <summary>Adds the component that the element is named for.</summary>
    public void AddMain(TemplateNode node)
    {
        if (node.Kind != "Object") Add(node, node.Kind, "template or component");
    }

    /// <param name="names">component classes with commas between them.</param>
    public void AddParts(TemplateNode node, string names)
    {
        foreach (string name in names.Split(',', StringSplitOptions.TrimEntries)) Add(node, name, "component");
    }

    void Add(TemplateNode node, string name, string what)
    {
        if (classes.Named(name) is not { IsAbstract: false } found)
        {
            node.Wrong($"there is no {what} '{name}'");
            return;
        }
        parts.Add((found.Make(), found));
        made.Attach(parts[^1].Component);
    }

    /// <param name="layer">whose attribute it is; see <see cref="TemplatePlace"/>.</param>
    public void Set(TemplateNode node, string name, string text, object layer)
    {
        try
        {
            // The order decides who gets a name: a component's own "width" is reached only as
            // "Component.width", because the place takes the bare word first.
            if (!SetOwn(name, text) && !place.Take(name, text, layer)) SetPart(node, name, text);
        }
        catch (FormatException e)
        {
            node.Wrong($"{name}=\"{text}\": {e.Message}");
        }
    }

    bool SetOwn(string name, string text)
    {
        switch (name)
        {
            case "active": made.Active = SettingText.Parsed<bool>(text, null); break;
            case "tag": made.Tag = text; break;
            case "layer": made.Layer = SettingText.Parsed<int>(text, null); break;
            case "position": made.LocalPosition = SettingText.Vector3(text, null); break;
            case "angles": made.LocalAngles = SettingText.Vector3(text, null); break;
            // A single number scales all three axes: "2" becomes (2, 2, 2).
            case "scale": made.LocalScale = text.Contains(' ') ? SettingText.Vector3(text, null) : new Vector3(SettingText.Parsed<float>(text, null)); break;
            case "model": ((Model)references.Find(typeof(Model), text) ?? throw new FormatException("there is no such model")).Build(made); break;
            default: return false;
        }
        return true;
    }

    /// <summary>A setting of the first component that has it, or "Component.setting", which also adds the component.</summary>
    void SetPart(TemplateNode node, string name, string text)
    {
        // Without a dot the index is -1, so own is the whole name; "Image.color" gives 5 and
        // "color".
        int dot = name.IndexOf('.');
        string own = name[(dot + 1)..];
        if (dot > 0 && !parts.Exists(p => IsNamed(p.Class, name[..dot]))) Add(node, name[..dot], "component");
        foreach (var (component, type) in parts)
        {
            if (dot > 0 && !IsNamed(type, name[..dot]) || type.Setting(own) is not { } setting) continue;
            settings[(component, setting.Name)] = (setting, text, node);
            return;
        }
        node.Wrong($"'{made.Name}' has no setting '{name}'");
    }

    bool IsNamed(ComponentClass type, string name) => ReferenceEquals(type, classes.Named(name));

    public void Finish()
    {
        // All objects of a builder share these references, so this must come before any text is
        // applied.
        references.At = made;
        foreach (var (key, (setting, text, from)) in settings) Apply(key.Item1, setting, text, from);
        if (!place.IsGiven) return;
        var rectangle = made.NeedRectangle();
        // Comes after the settings, which may bring the sprite, and before Apply, which falls back
        // on the rectangle's size where no length is given.
        if (place.HasNoSize && made.Get<Image>() is { Sprite: { } sprite }) rectangle.Size = sprite.Size;
        place.Apply(rectangle);
    }

    void Apply(Component component, Setting setting, string text, TemplateNode from)
    {
        try
        {
            if (!setting.TrySet(component, text, references, out string problem)) from.Wrong(problem);
        }
        catch (Exception e)
        {
            // Catching everything here lets the remaining settings still be applied.
            from.Wrong($"{setting.Name}=\"{text}\": {e.Message}");
        }
    }
}

using System.Text.RegularExpressions;

namespace Zererizoz.Engine;

/// <summary>A scene as data: <c>app.Scenes.Define("Town", bundle.Load&lt;SceneFile&gt;("Town").Build)</c>.</summary>
public sealed class SceneFile
{
    readonly TemplateFile file;

    internal SceneFile(AssetFile asset) => file = new(asset);

    /// <summary>Makes the scene's objects; see <see cref="Scenes.Define"/>.</summary>
    public void Build(Scene scene) => TemplateBuilder.Scene(scene.App, file, null);

    /// <summary>The scene's objects below one that is no part of it: to look through without waking anything.</summary>
    public SceneObject ToTemplate()
    {
        var top = SceneObject.NewTemplate(file.Name);
        TemplateBuilder.Scene(App.Current, file, top);
        return top;
    }
}

/// <summary>Templates in bundles: <c>bundle.Load&lt;SceneObject&gt;("PanelPopupGuild").Copy(canvas)</c>.</summary>
static class Templates
{
    /// <summary>Where in the game's own resources lies what all bundles share.</summary>
    public const string Common = "common/";

    public static void AddKinds(App app)
    {
        app.AssetKinds.Add("look", file => new Look(file));
        app.AssetKinds.Add("template", file => new TemplateFile(file));
        app.AssetKinds.Add("scene", file => new SceneFile(file));
        app.AssetKinds.Add("template",
            make: (bundle, name) => Make(app, bundle, name) is var made && made != null ? made : app.Part<WorldAssets>().NewObject(bundle, name),
            names: bundle => app.Part<WorldAssets>().NamesIn(bundle));
    }

    /// <summary>The file behind an element's name: from the bundle, or else what all bundles share.</summary>
    public static TemplateFile Find(App app, Bundle bundle, string name) =>
        bundle?.Load<TemplateFile>(name) ?? app.Resources.Load<TemplateFile>(Common + name);

    static SceneObject Make(App app, Bundle bundle, string name)
    {
        if (bundle.Load<TemplateFile>(name) is { } file) return TemplateBuilder.Template(app, file, ShortName(name), null);
        // One file can stand for many names: "mon_{id}" for mon_0001 and all others.
        foreach (string pattern in bundle.Names<TemplateFile>())
        {
            if (!pattern.Contains('{') || Match(pattern, name) is not { } scope) continue;
            return TemplateBuilder.Template(app, bundle.Load<TemplateFile>(pattern), ShortName(name), scope);
        }
        return null;
    }

    static string ShortName(string path) => path[(path.LastIndexOf('/') + 1)..];

    static TemplateScope Match(string pattern, string name)
    {
        string expression = Regex.Replace(Regex.Escape(pattern), @"\\\{(\w+)}", "(?<$1>[^/]+?)");
        var match = Regex.Match(name, $"^{expression}$", RegexOptions.IgnoreCase);
        if (!match.Success) return null;
        var scope = new TemplateScope(Look.Of(App.Current).Colors);
        foreach (Group group in match.Groups) scope[group.Name] = group.Value;
        return scope;
    }
}

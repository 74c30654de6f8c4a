using Zererizoz.Engine;

namespace Zererizoz;

/// <summary>Shows one template or scene of the content, without the game behind it: for whoever draws windows.</summary>
static class Showcase
{
    /// <param name="path">the bundle and the asset, such as "gui_guild/PanelPopupGuild".</param>
    /// <returns>false if there is no such thing.</returns>
    public static bool Show(App app, string path)
    {
        app.Components.Add(new Client.ComponentList());
        app.Resources = app.Bundles.OpenFile(BuiltContent.Resources);
        var open = new Dictionary<string, Bundle> { [BuiltContent.ResourcesName] = app.Resources };
        app.Bundles.Named = name => open.TryGetValue(name, out var known) ? known : open[name] = app.Bundles.OpenFile(Path.Combine(BuiltContent.Bundles, name));
        app.Ui.Words = Client.TextTable.ReadBuiltIn("en").GetValueOrDefault;
        string bundleName = path[..path.IndexOf('/')], name = path[(path.IndexOf('/') + 1)..];
        var bundle = app.Bundles.Named(bundleName);
        if (bundle.Load<SceneFile>(name) is { } scene) app.Scenes.Define(name, _ => ShowScene(scene));
        else if (bundle.Load<SceneObject>(name) is var template && template != null) app.Scenes.Define(name, _ => ShowTemplate(template));
        else return false;
        app.Scenes.Load(name);
        return true;
    }

    static void ShowScene(SceneFile scene)
    {
        var all = scene.ToTemplate();
        WithoutGame(all);
        all.Copy();
    }

    static void ShowTemplate(SceneObject template)
    {
        WithoutGame(template);
        var canvas = new SceneObject("Canvas");
        canvas.Add<Canvas>();
        var ground = new SceneObject("Ground", canvas).Add<Image>();
        ground.Color = new(92, 112, 96);
        ground.Rectangle.Fill();
        if (template.Rectangle != null) template.Copy(canvas);
        else ShowFigure(template, canvas);
    }

    /// <summary>A monster, or anything else that stands in the world. The mouse turns it.</summary>
    static void ShowFigure(SceneObject template, SceneObject canvas)
    {
        var view = App.Current.Resources.Load<SceneObject>("common/Model").Copy(canvas);
        view.Rectangle.Fill();
        view.Get<Client.ModelView>().Show(template);
    }

    /// <summary>The game's own behaviours would miss the game.</summary>
    static void WithoutGame(SceneObject template)
    {
        foreach (var component in template.Components)
            if (component.GetType().Assembly != typeof(App).Assembly) component.Destroy();
        foreach (var child in template.Children) WithoutGame(child);
    }
}

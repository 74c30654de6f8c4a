namespace Zererizoz.Client;

/// <summary>Makes an app this game: its classes, what comes with it, and its scenes.</summary>
public static class Game
{
    const string FirstScene = "intro/Intro";

    /// <summary>Town and regions are downloaded with their maps.</summary>
    const string LandBundle = "gui_map";

    /// <summary>After it, <c>app.Scenes.Load(0)</c> begins the game.</summary>
    public static void SetUp(App app)
    {
        app.Components.Add(new ComponentList());
        app.Preferences.OfDevice = PreferenceKeys.OfDevice;
        AddStateHooks(app);
        app.Resources = app.Bundles.OpenFile(BuiltContent.Resources);
        app.Bundles.Named = name => Config.GetAssetBundleFromDic(name);
        app.Ui.Words = key => Config.Dic.Find(key);
        foreach (string path in app.Resources.Names<SceneFile>().OrderBy(path => path != FirstScene))
            app.Scenes.Define(path[(path.LastIndexOf('/') + 1)..], scene => app.Resources.Load<SceneFile>(path).Build(scene));
        app.Scenes.Others = name => Config.GetAssetBundleFromDic(LandBundle)?.Load<SceneFile>(name) is { } file ? file.Build : null;
    }

    /// <summary>What the animators of heroes and monsters tell the game.</summary>
    public static void AddStateHooks(App app)
    {
        var hooks = app.Part<StateHooks>();
        hooks.Add<CAttackState>();
        hooks.Add<CSkillState>();
        hooks.Add<CChangeWeponState>();
        hooks.Add<CVehicleState>();
        hooks.Add<CsAnimStateBehaviour>();
        hooks.Add<CMonsterAttackState>();
        hooks.Add<CMonsterSkillState>();
        hooks.Add<MultiPlayState>();
    }
}

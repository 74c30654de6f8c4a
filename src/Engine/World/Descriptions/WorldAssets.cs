/*
 * Turns the description files of a bundle into models, effects, materials and animator
 * controllers. AddKinds registers how each kind of file is read and how finished assets are made
 * by name; those makers come back here through the app's WorldAssets part. The first request for a
 * bundle builds its library of four readers, each linked to the matching reader of the game's own
 * resources, and then feeds them the bundle's files. Later requests reuse that library.
 */
namespace Zererizoz.Engine;

/// <summary>A file of descriptions as it lies in a bundle.</summary>
abstract record DescriptionFile(string Name, string Text);

/// <summary>
/// These types differ only so that bundles, which are asked by type, can keep the kinds of
/// description apart.
/// </summary>
sealed record ModelFile(string Name, string Text) : DescriptionFile(Name, Text);
sealed record ClipFile(string Name, string Text) : DescriptionFile(Name, Text);
sealed record AnimatorFile(string Name, string Text) : DescriptionFile(Name, Text);
sealed record EffectFile(string Name, string Text) : DescriptionFile(Name, Text);
sealed record MaterialFile(string Name, string Text) : DescriptionFile(Name, Text);

/// <summary>
/// What bundles hold as descriptions: models, movements, animators, effects and materials. <c>bundle.Load&lt;SceneObject&gt;("8022")</c>
/// gives a model or an effect as an object to copy, <c>Load&lt;Controller&gt;</c> an animator's controller. Each bundle knows its own and
/// those that come with the game.
/// </summary>
sealed class WorldAssets
{
    sealed record Library(ModelReader Models, AnimationReader Animations, EffectReader Effects, MaterialReader Materials);

    readonly App app = App.Current;
    /// <summary>
    /// Bundles are told apart by identity. The cast works because a comparer of objects can also
    /// serve as a comparer of any class.
    /// </summary>
    readonly Dictionary<Bundle, Library> libraries = new(ReferenceEqualityComparer.Instance as IEqualityComparer<Bundle>);

    public static void AddKinds(App app)
    {
        var kinds = app.AssetKinds;
        kinds.Add("models", file => new ModelFile(file.Name, file.Text));
        kinds.Add("clips", file => new ClipFile(file.Name, file.Text));
        kinds.Add("animators", file => new AnimatorFile(file.Name, file.Text));
        kinds.Add("effects", file => new EffectFile(file.Name, file.Text));
        kinds.Add("land", file => Land.Read(file.Data));
        kinds.Add("materials", file => new MaterialFile(file.Name, file.Text));
        kinds.Add("material", make: (bundle, name) => app.Part<WorldAssets>().Of(bundle).Materials.Find(name));
        kinds.Add("model", make: (bundle, name) => app.Part<WorldAssets>().FindModel(bundle, name));
        kinds.Add("controller", make: (bundle, name) => app.Part<WorldAssets>().Of(bundle).Animations.Controller(name));
    }

    /// <summary>Those of the bundle alone.</summary>
    public IEnumerable<string> NamesIn(Bundle bundle) => Of(bundle) is var own ? own.Models.Names.Concat(own.Effects.Names) : [];

    /// <summary>A model or an effect of the bundle; none if it has none of that name.</summary>
    public SceneObject NewObject(Bundle bundle, string name)
    {
        // Effects are looked for in this bundle's own reader only, and a model wins over an effect
        // of the same name.
        var own = Of(bundle);
        return own.Models.Has(name) ? FindModel(bundle, name).NewTemplate() : own.Effects.Has(name) ? own.Effects.NewTemplate(name) : null;
    }

    Model FindModel(Bundle bundle, string name)
    {
        var own = Of(bundle);
        var model = own.Models.Read(name);
        // A model that names no animator is returned without a controller being set here; one that
        // names a missing animator is an error.
        if (model?.Animator != null)
            model.Controller = own.Animations.Controller(model.Animator) ?? throw new FormatException($"there is no animator '{model.Animator}'");
        return model;
    }

    Library Of(Bundle bundle)
    {
        if (libraries.TryGetValue(bundle, out var library)) return library;
        // The game's resources have no outer library, which ends this recursion after one step.
        var shared = ReferenceEquals(bundle, app.Resources) ? null : Of(app.Resources);
        var models = new ModelReader(shared?.Models);
        // The library is stored before its files are read, so a request for the same bundle in the
        // meantime finds it instead of building another.
        library = libraries[bundle] = new(models, new(models.Skeleton, shared?.Animations), new(shared?.Effects), new(shared?.Materials));
        Read<ModelFile>(bundle, library.Models.Add);
        Read<ClipFile>(bundle, library.Animations.Add);
        Read<AnimatorFile>(bundle, library.Animations.Add);
        Read<EffectFile>(bundle, library.Effects.Add);
        Read<MaterialFile>(bundle, library.Materials.Add);
        return library;
    }

    static void Read<T>(Bundle bundle, Action<string, string> add) where T : DescriptionFile
    {
        // A FormatException costs only the rest of the file it came from: it is logged, and the
        // next file is read. What the reader had taken in before the faulty line stays.
        foreach (string name in bundle.Names<T>())
            try
            {
                if (bundle.Load<T>(name) is { } file) add(file.Name, file.Text);
            }
            catch (FormatException e)
            {
                Log.Error(e.Message);
            }
    }
}

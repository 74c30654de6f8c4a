using System.Text;

namespace Zererizoz.Engine;

/// <summary>An asset as it lies in its bundle.</summary>
/// <param name="Info">what its builder noted beside the data, for example a sprite's borders.</param>
/// <param name="Bundle">where its neighbours are.</param>
public sealed record AssetFile(string Name, string Info, byte[] Data, Bundle Bundle)
{
    public string Text => Encoding.UTF8.GetString(Data);
}

/// <summary>
/// What can lie in a bundle. Each part of the engine adds the kinds that it reads:
/// <c>app.AssetKinds.Add("sprite", file => new Sprite(...))</c>. "text" and "data" are there.
/// </summary>
public sealed class AssetKinds
{
    internal readonly record struct Kind(string Name, Func<AssetFile, object> Read, Func<Bundle, string, object> Make, Func<Bundle, IEnumerable<string>> Names);

    readonly Dictionary<Type, Kind> kinds = [];

    internal AssetKinds()
    {
        Add("text", file => file.Text);
        Add("data", file => file.Data);
    }

    /// <param name="name">how bundles call the kind.</param>
    /// <param name="read">makes the asset, once for each file; an error counts as damage.</param>
    /// <param name="make">makes, once for each name, assets that have no file of their own; none if it can't.</param>
    /// <param name="names">those that it can make, as far as they can be listed.</param>
    public void Add<T>(string name, Func<AssetFile, T> read = null, Func<Bundle, string, T> make = null,
        Func<Bundle, IEnumerable<string>> names = null) where T : class =>
        kinds[typeof(T)] = new(name, read, make, names);

    /// <summary>The names of all assets that a bundle can make without files.</summary>
    internal IEnumerable<string> NamesMade(Bundle bundle) => kinds.Values.Where(k => k.Names != null).SelectMany(k => k.Names(bundle));

    internal Kind Of(Type type) => kinds.TryGetValue(type, out var kind) ? kind : throw new InvalidOperationException($"no kind of asset gives a {type.Name}");
}

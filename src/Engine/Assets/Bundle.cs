using System.Globalization;
using System.IO.Compression;

namespace Zererizoz.Engine;

/// <summary>
/// An open bundle: assets by name and kind, letter case ignored. Each asset is read once; who asks again gets the same one,
/// so what was changed in a template stays changed.
/// </summary>
public sealed class Bundle
{
    /// <summary>In bytes. A damaged length must not take all memory.</summary>
    const int LargestAsset = 256 << 20;

    sealed class Entry
    {
        public string Kind, Name, Info;
        public uint Sum;
        public bool IsRead;
        public object Asset;
    }

    readonly AssetKinds kinds;
    readonly ZipArchive archive;
    readonly Dictionary<string, Entry> entries = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<(Type, string), object> made = [];
    readonly List<AssetLoad> loads = [];
    HashSet<string> namesMade;

    /// <exception cref="InvalidDataException">the stream holds no bundle, or a damaged one.</exception>
    internal Bundle(string name, Stream stream, AssetKinds kinds)
    {
        (Name, this.kinds) = (name, kinds);
        archive = new(stream);
        ReadList();
    }

    /// <summary>A bundle without assets.</summary>
    internal Bundle(string name, AssetKinds kinds) => (Name, this.kinds) = (name, kinds);

    public string Name { get; }

    /// <summary>Called when the file turns out to be damaged: a kept download is then fetched anew at the next start.</summary>
    internal Action Damaged;

    /// <summary>Whether there is an asset of that name, whatever its kind.</summary>
    public bool Contains(string name) =>
        entries.Values.Any(e => e.Name.Equals(name, StringComparison.OrdinalIgnoreCase))
            || (namesMade ??= new(kinds.NamesMade(this), StringComparer.OrdinalIgnoreCase)).Contains(name);

    /// <summary>The names of all assets of a kind, in alphabetical order.</summary>
    /// <param name="folder">only those below it, for names that are paths.</param>
    public List<string> Names<T>(string folder = "") where T : class
    {
        var kind = kinds.Of(typeof(T));
        string start = folder == "" ? "" : folder.TrimEnd('/') + "/";
        var names = entries.Values.Where(e => e.Kind == kind.Name).Select(e => e.Name);
        if (kind.Names != null) names = names.Concat(kind.Names(this)).Distinct(StringComparer.OrdinalIgnoreCase).Order(StringComparer.OrdinalIgnoreCase);
        return [.. names.Where(n => n.StartsWith(start, StringComparison.OrdinalIgnoreCase))];
    }

    /// <returns>none if there is no such asset or it is damaged.</returns>
    public T Load<T>(string name) where T : class => (T)Load(typeof(T), name);

    /// <returns>none if there is no such asset or it is damaged.</returns>
    public object Load(Type type, string name)
    {
        var kind = kinds.Of(type);
        if (name == null) return null;
        if (kind.Read == null || !entries.TryGetValue(BundleList.KeyOf(kind.Name, name), out var entry))
            return kind.Make == null ? null : Make(type, name, kind.Make);
        if (!entry.IsRead)
        {
            entry.IsRead = true;
            entry.Asset = Read(entry, kind.Read);
        }
        return entry.Asset;
    }

    object Make(Type type, string name, Func<Bundle, string, object> make)
    {
        var key = (type, name.ToLowerInvariant());
        if (made.TryGetValue(key, out var asset)) return asset;
        try
        {
            asset = make(this, name);
        }
        catch (Exception e)
        {
            Log.Exception(e, $"making the {type.Name} '{name}' from the bundle {Name}");
        }
        return made[key] = asset;
    }

    /// <summary>Reads the asset in the next frame.</summary>
    public AssetLoad<T> LoadLater<T>(string name) where T : class
    {
        kinds.Of(typeof(T));  // a kind that isn't there is the caller's mistake
        var load = new AssetLoad<T>(this, name);
        loads.Add(load);
        return load;
    }

    internal void Service()
    {
        // Reading one asset may ask for others: they come in the next frame.
        for (int count = loads.Count; count > 0; count--)
        {
            var load = loads[0];
            loads.RemoveAt(0);
            load.Run();
        }
    }

    internal void Close() => archive?.Dispose();

    object Read(Entry entry, Func<AssetFile, object> read)
    {
        try
        {
            return read(new(entry.Name, entry.Info, ReadData(BundleList.KeyOf(entry.Kind, entry.Name), entry.Sum), this));
        }
        catch (Exception e)
        {
            Log.Error($"The {entry.Kind} '{entry.Name}' in the bundle {Name} can't be used: {e.Message}");
            return null;
        }
    }

    byte[] ReadData(string path, uint sum)
    {
        try
        {
            var file = archive.GetEntry(path) ?? throw new InvalidDataException("it is missing");
            if (file.Length is < 0 or > LargestAsset) throw new InvalidDataException("its length is wrong");
            using var stream = file.Open();
            byte[] bytes = GC.AllocateUninitializedArray<byte>((int)file.Length);
            stream.ReadExactly(bytes);
            return BundleList.SumOf(bytes) == sum ? bytes : throw new InvalidDataException("its check sum is wrong");
        }
        catch
        {
            Damaged?.Invoke();
            throw;
        }
    }

    void ReadList()
    {
        // The list's own check sum is its entry's comment.
        var file = archive.GetEntry(BundleList.FileName) ?? throw new InvalidDataException("it has no list of assets");
        using var reader = new StreamReader(new MemoryStream(ReadData(file.FullName, ParseSum(file.Comment))));
        if (reader.ReadLine() != BundleList.FirstLine.TrimEnd()) throw new InvalidDataException("its format is unknown");
        while (reader.ReadLine() is { } line)
        {
            if (line.Split('\t') is not [var kind, var name, var sum, var info]) throw new InvalidDataException("its list of assets is damaged");
            entries[BundleList.KeyOf(kind, name)] = new() { Kind = kind, Name = name, Info = info, Sum = ParseSum(sum) };
        }
    }

    static uint ParseSum(string text) =>
        uint.TryParse(text, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out uint sum)
            ? sum
            : throw new InvalidDataException("its list of assets is damaged");
}

/// <summary>An asset on its way. A routine can wait for it.</summary>
public abstract class AssetLoad : Pending
{
    private protected bool IsRead;
    public override bool IsDone => IsRead;
    internal abstract void Run();
}

public sealed class AssetLoad<T> : AssetLoad where T : class
{
    readonly Bundle bundle;
    readonly string name;

    internal AssetLoad(Bundle bundle, string name) => (this.bundle, this.name) = (bundle, name);

    /// <summary>None if there is no such asset.</summary>
    public T Asset { get; private set; }

    internal override void Run()
    {
        Asset = bundle.Load<T>(name);
        IsRead = true;
    }
}

namespace Zererizoz.Engine;

/// <summary>
/// Bundles by address and version. They are downloaded once, kept on the disk, and stay open until the game ends or closes
/// them.
/// </summary>
public sealed class Bundles
{
    readonly Web web;
    readonly AssetKinds kinds;
    readonly Dictionary<(string, int), Bundle> open = [];
    readonly List<Bundle> files = [];
    readonly List<BundleRequest> running = [];
    BundleCache cache;

    internal Bundles(Web web, AssetKinds kinds, string folder) => (this.web, this.kinds, cache) = (web, kinds, new(folder));

    /// <summary>Where downloads are kept. Several games may share a folder.</summary>
    public string Folder { get => cache.Folder; set => cache = new(value); }

    /// <summary>The kept downloads were looked through.</summary>
    public bool IsReady { get; private set; }

    /// <summary>After this long without use a kept download is deleted.</summary>
    public TimeSpan Expiry { get; set; } = TimeSpan.FromDays(150);

    /// <summary>In bytes; beyond it the longest unused downloads are deleted.</summary>
    public long SizeLimit { get; set; } = 4L << 30;

    /// <summary>Finds a bundle for templates that take something from another one, as in "gui_items/item_10001". The game sets it.</summary>
    public Func<string, Bundle> Named { get; set; }

    public bool IsCached(string url, int version) => cache.Has(url, version);

    /// <summary>Starts the expiry anew.</summary>
    public void MarkUsed(string url, int version) => cache.MarkUsed(url, version);

    /// <summary>Opens a bundle, from the disk if it is kept there, otherwise from its address.</summary>
    public BundleRequest Request(string url, int version)
    {
        var request = new BundleRequest(url, version);
        running.Add(request);
        return request;
    }

    /// <summary>Opens a bundle that came with the game.</summary>
    /// <returns>an empty one if there is none or it is damaged.</returns>
    public Bundle OpenFile(string path)
    {
        var bundle = Open(path, path, out string problem);
        if (bundle == null) Log.Error($"The bundle {path} can't be used: {problem}");
        files.Add(bundle ??= new(path, kinds));
        return bundle;
    }

    /// <summary>Forgets a bundle. Its assets that are in use stay.</summary>
    public void Close(Bundle bundle)
    {
        foreach (var (key, value) in open)
            if (ReferenceEquals(value, bundle)) open.Remove(key);
        files.Remove(bundle);
        bundle?.Close();
    }

    internal void Service()
    {
        if (!IsReady) cache.Tidy(Expiry, SizeLimit);
        IsReady = true;
        for (int count = running.Count, i = 0; i < count; i++) Advance(running[i]);
        if (running.Count > 0) running.RemoveAll(static r => r.IsDone);
        foreach (var bundle in open.Values) bundle.Service();
        for (int i = 0; i < files.Count; i++) files[i].Service();
    }

    internal void CloseAll()
    {
        foreach (var bundle in open.Values.Concat(files)) bundle.Close();
    }

    void Advance(BundleRequest request)
    {
        if (open.TryGetValue((request.Url, request.Version), out var known)) request.Finish(known);
        else if (request.Download == null)
        {
            if (OpenKept(request) is { } kept) request.Finish(kept);
            else request.Download = web.Get(request.Url);
        }
        else if (request.Download.IsDone)
        {
            if (request.Download.Error == null) Take(request);
            else request.Fail(request.Download.Error);
        }
    }

    Bundle OpenKept(BundleRequest request)
    {
        if (!cache.Has(request.Url, request.Version)) return null;
        var bundle = Open(request.Url, cache.PathOf(request.Url, request.Version), out string problem);
        if (bundle == null)
        {
            Log.Error($"The kept download of {request.Url} is damaged and is fetched again: {problem}");
            cache.Delete(request.Url, request.Version);
            return null;
        }
        cache.MarkUsed(request.Url, request.Version);
        return Keep(request, bundle);
    }

    Bundle Keep(BundleRequest request, Bundle bundle)
    {
        bundle.Damaged = () => cache.Delete(request.Url, request.Version);
        return open[(request.Url, request.Version)] = bundle;
    }

    void Take(BundleRequest request)
    {
        byte[] data = request.Download.Data;
        var bundle = Open(request.Url, () => new MemoryStream(data), out string problem);
        if (bundle == null)
        {
            request.Fail($"the download is damaged: {problem}");
            return;
        }
        // A bundle that is read from its file as needed takes less memory than one that holds the whole download.
        if (TryStore(request, data) && Open(request.Url, cache.PathOf(request.Url, request.Version), out _) is { } stored) bundle = stored;
        request.Finish(Keep(request, bundle));
    }

    bool TryStore(BundleRequest request, byte[] data)
    {
        try
        {
            WholeFile.Write(cache.PathOf(request.Url, request.Version), data);
            cache.Tidy(Expiry, SizeLimit);
            return true;
        }
        catch (Exception e) when (WholeFile.IsTrouble(e))
        {
            Log.Error($"{request.Url} can't be kept on the disk and will be downloaded again next time: {e.Message}");
            return false;
        }
    }

    Bundle Open(string name, string path, out string problem) =>
        Open(name, () => new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete), out problem);

    Bundle Open(string name, Func<Stream> source, out string problem)
    {
        Stream stream = null;
        try
        {
            problem = null;
            return new(name, stream = source(), kinds);
        }
        catch (Exception e) when (e is InvalidDataException || WholeFile.IsTrouble(e))
        {
            stream?.Dispose();
            problem = e.Message;
            return null;
        }
    }
}

/// <summary>A bundle on its way. A routine can wait for it.</summary>
public sealed class BundleRequest : Pending
{
    internal WebRequest Download;

    internal BundleRequest(string url, int version) => (Url, Version) = (url, version);

    public string Url { get; }
    public int Version { get; }

    /// <summary>How much is downloaded, from 0 to 1.</summary>
    public float Progress => Bundle != null ? 1 : Download?.Progress ?? 0;

    /// <summary>Why there is no bundle; none after a success.</summary>
    public string Error { get; private set; }

    public Bundle Bundle { get; private set; }

    public override bool IsDone => Bundle != null || Error != null;

    internal void Finish(Bundle bundle) => (Bundle, Download) = (bundle, null);
    internal void Fail(string error) => Error = error;
}

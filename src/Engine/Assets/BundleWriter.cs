using System.IO.Compression;
using System.Text;

namespace Zererizoz.Engine;

/// <summary>Writes a bundle: a plain zip archive with the assets and a list of them. The same assets give the same file.</summary>
public sealed class BundleWriter
{
    static readonly DateTimeOffset NoTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    readonly SortedDictionary<string, (string Kind, string Name, string Info, byte[] Data)> assets = new(StringComparer.OrdinalIgnoreCase);

    /// <param name="kind">see <see cref="AssetKinds"/>.</param>
    /// <param name="name">letter case doesn't tell two assets of one kind apart.</param>
    /// <param name="info">one line for the reader of this kind.</param>
    public void Add(string kind, string name, byte[] data, string info = "")
    {
        if (kind.Contains('/') || (kind + name + info).AsSpan().ContainsAny("\t\n\r"))
            throw new ArgumentException($"{kind} '{name}': no tabs, line ends or '/' in kinds");
        if (!assets.TryAdd(BundleList.KeyOf(kind, name), (kind, name, info, data)))
            throw new ArgumentException($"there are two assets '{name}' of the kind {kind}");
    }

    public void Save(string path)
    {
        var file = new MemoryStream();
        Write(file);
        WholeFile.Write(Path.GetFullPath(path), file.ToArray());
    }

    public void Write(Stream stream)
    {
        using var archive = new ZipArchive(stream, ZipArchiveMode.Create, leaveOpen: true);
        var list = new StringBuilder(BundleList.FirstLine);
        foreach (var (kind, name, info, data) in assets.Values)
        {
            // Sounds hardly shrink, and unpacking a piece of music takes longer than a frame.
            Put(archive, BundleList.KeyOf(kind, name), data, kind == "sound" ? CompressionLevel.NoCompression : CompressionLevel.Optimal);
            list.Append($"{kind}\t{name}\t{BundleList.SumOf(data):x8}\t{info}\n");
        }
        Put(archive, BundleList.FileName, Encoding.UTF8.GetBytes(list.ToString()), CompressionLevel.Optimal);
    }

    static void Put(ZipArchive archive, string path, byte[] data, CompressionLevel packing)
    {
        var entry = archive.CreateEntry(path, packing);
        entry.LastWriteTime = NoTime;
        if (path == BundleList.FileName) entry.Comment = BundleList.SumOf(data).ToString("x8");
        using var stream = entry.Open();
        stream.Write(data);
    }
}

/// <summary>The list in a bundle: a line for each asset with kind, name, check sum and info. Its own check sum is the entry's comment.</summary>
static class BundleList
{
    public const string FileName = "assets.txt", FirstLine = "bundle 1\n";

    public static string KeyOf(string kind, string name) => $"{kind}/{name}";

    /// <summary>Damage on the disk shows in it.</summary>
    public static uint SumOf(ReadOnlySpan<byte> data)
    {
        uint sum = uint.MaxValue;
        for (; data.Length >= 8; data = data[8..]) sum = System.Numerics.BitOperations.Crc32C(sum, BitConverter.ToUInt64(data));
        foreach (byte b in data) sum = System.Numerics.BitOperations.Crc32C(sum, b);
        return sum;
    }
}

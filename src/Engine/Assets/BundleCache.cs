using System.Security.Cryptography;
using System.Text;

namespace Zererizoz.Engine;

/// <summary>Downloaded bundles on the disk, one file for each address and version. A file's time says when it was last used.</summary>
sealed class BundleCache(string folder)
{
    const string Ending = ".bundle";

    public string Folder => folder;

    public string PathOf(string url, int version)
    {
        string readable = string.Concat(url.Split('/')[^1].Where(c => char.IsAsciiLetterOrDigit(c) || c is '_' or '-').Take(40));
        string exact = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(url)).AsSpan(0, 8));
        return Path.Combine(folder, $"{readable}-{exact}-{version}{Ending}");
    }

    public bool Has(string url, int version) => File.Exists(PathOf(url, version));

    public void MarkUsed(string url, int version) => Try(() => File.SetLastWriteTimeUtc(PathOf(url, version), DateTime.UtcNow));

    public void Delete(string url, int version) => Try(() => File.Delete(PathOf(url, version)));

    /// <summary>Deletes what wasn't used for long, and the longest unused while there is too much.</summary>
    public void Tidy(TimeSpan expiry, long sizeLimit)
    {
        if (!Directory.Exists(folder)) return;
        Try(() =>
        {
            long size = 0;
            foreach (var file in new DirectoryInfo(folder).GetFiles("*" + Ending).OrderByDescending(f => f.LastWriteTimeUtc))
            {
                size += file.Length;
                if (size > sizeLimit || DateTime.UtcNow - file.LastWriteTimeUtc > expiry) file.Delete();
            }
        });
    }

    static void Try(Action change)
    {
        try
        {
            change();
        }
        catch (Exception e) when (WholeFile.IsTrouble(e))
        {
            Log.Warning($"The folder of downloaded bundles can't be changed: {e.Message}");
        }
    }
}

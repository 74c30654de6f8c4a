/*
 * Packs text for web replies and unpacks it again; the two methods are each other's inverse, with
 * UTF-8 beneath the gzip.
 */
using System.IO.Compression;
using System.Text;

namespace Zererizoz.Protocol;

/// <summary>How client texts and game data lie in web replies: gzip, written as Base64.</summary>
public static class PackedText
{
    public static string ZipToBase64(string text)
    {
        var packed = new MemoryStream();
        // The gzip stream must be closed before ToArray, since closing writes its last block and
        // trailer. ToArray still works on the closed MemoryStream.
        using (var gzip = new GZipStream(packed, CompressionLevel.Fastest)) gzip.Write(Encoding.UTF8.GetBytes(text));
        return Convert.ToBase64String(packed.ToArray());
    }

    public static string UnZipFromBase64(string packed)
    {
        // Text that is not Base64 throws a FormatException here, before any unzipping.
        using var gzip = new GZipStream(new MemoryStream(Convert.FromBase64String(packed)), CompressionMode.Decompress);
        using var reader = new StreamReader(gzip, Encoding.UTF8);
        return reader.ReadToEnd();
    }
}

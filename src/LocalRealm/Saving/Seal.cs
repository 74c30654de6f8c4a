using System.Security.Cryptography;
using System.Text;

namespace Zererizoz.LocalRealm;

/// <summary>
/// A checksum as the first member of a save's JSON. A single changed byte can leave a save readable and its heroes wrong: only this tells.
/// Whoever changes a save by hand takes the member out, as earlier saves have none.
/// </summary>
static class Seal
{
    static ReadOnlySpan<byte> Beginning => "{\"Checksum\":\""u8;
    static ReadOnlySpan<byte> End => "\","u8;

    const int ChecksumLength = 2 * SHA256.HashSizeInBytes;

    public static readonly int Length = Beginning.Length + ChecksumLength + End.Length;

    /// <returns>what takes the place of the JSON's first bracket.</returns>
    public static byte[] Of(IEnumerable<ReadOnlyMemory<byte>> json)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var part in json) hash.AppendData(part.Span);
        return [.. Beginning, .. Encoding.ASCII.GetBytes(Convert.ToHexStringLower(hash.GetHashAndReset())), .. End];
    }

    /// <returns>whether the file's JSON is as it was written. A file without a seal is taken as it is.</returns>
    public static bool TryOpen(byte[] file, out ReadOnlySpan<byte> json)
    {
        json = file;
        if (!json.StartsWith(Beginning) || json.Length < Length) return true;
        byte[] seal = file[..Length];
        file[Length - 1] = (byte)'{';
        json = json[(Length - 1)..];
        return Of([file.AsMemory(Length - 1)]).AsSpan().SequenceEqual(seal);
    }
}

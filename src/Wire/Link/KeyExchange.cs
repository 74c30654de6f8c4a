using System.Security.Cryptography;
using System.Text;

namespace Zererizoz.Wire;

/// <summary>
/// One end's part in agreeing on keys: a P-256 key pair that lives as long as the exchange. Both ends derive the same keys,
/// one a direction, from the shared secret and from everything that was said.
/// </summary>
sealed class KeyExchange : IDisposable
{
    public const int PublicKeyLength = 64;
    const int CipherKeyLength = 32;

    readonly ECDiffieHellman own = ECDiffieHellman.Create(ECCurve.NamedCurves.nistP256);

    public KeyExchange()
    {
        var point = own.ExportParameters(false).Q;
        PublicKey = [.. point.X, .. point.Y];
    }

    public byte[] PublicKey { get; }

    /// <summary>What was said so far. The server signs it, and the keys depend on it.</summary>
    public static byte[] Transcript(string application, ReadOnlySpan<byte> clientKey, ReadOnlySpan<byte> serverKey) =>
        SHA256.HashData([.. Greeting.Bytes, .. clientKey, .. serverKey, .. Encoding.UTF8.GetBytes(application)]);

    public (FrameCipher ToServer, FrameCipher ToClient) Agree(ReadOnlySpan<byte> otherKey, byte[] transcript)
    {
        if (otherKey.Length != PublicKeyLength) throw new CryptographicException("the other end sent no key");
        using var other = ECDiffieHellman.Create(new ECParameters
        {
            Curve = ECCurve.NamedCurves.nistP256,
            Q = new() { X = otherKey[..(PublicKeyLength / 2)].ToArray(), Y = otherKey[(PublicKeyLength / 2)..].ToArray() },
        });
        byte[] secret = own.DeriveRawSecretAgreement(other.PublicKey);
        byte[] keys = HKDF.DeriveKey(HashAlgorithmName.SHA256, secret, 2 * CipherKeyLength, transcript);
        return (new(keys[..CipherKeyLength]), new(keys[CipherKeyLength..]));
    }

    public void Dispose() => own.Dispose();
}

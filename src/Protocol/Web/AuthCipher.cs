using System.Security.Cryptography;
using System.Text;

namespace Zererizoz.Protocol;

/// <summary>
/// The cipher of the auth server's requests and of some of its replies. It is what that server speaks, and no protection:
/// everybody who has the game has the passphrase, and equal texts look alike.
/// </summary>
public sealed class AuthCipher : IDisposable
{
    /// <summary>What the servers expect, unless they were set up otherwise.</summary>
    public const string UsualPassphrase = "ZererizozAuth";

    const int KeyLength = 16;

    readonly Aes aes = Aes.Create();
    readonly byte[] key = new byte[KeyLength];

    public AuthCipher(string passphrase = UsualPassphrase)
    {
        byte[] bytes = Encoding.UTF8.GetBytes(passphrase);
        bytes.AsSpan(0, Math.Min(bytes.Length, KeyLength)).CopyTo(key);
        aes.Key = key;
    }

    public string Encipher(string text) => Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(text), key));

    public string Decipher(string text) => Encoding.UTF8.GetString(aes.DecryptCbc(Convert.FromBase64String(text), key));

    public void Dispose() => aes.Dispose();
}

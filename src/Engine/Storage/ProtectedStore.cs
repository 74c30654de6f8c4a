using System.Security.Cryptography;
using System.Text.Json;

namespace Zererizoz.Engine;

/// <summary>
/// Texts that nobody else may read, such as credentials: encrypted on the disk, with a key in a file that only the user
/// can read. Every change is written at once.
/// </summary>
public sealed class ProtectedStore
{
    /// <summary>The file: a number used once, a tag that proves the rest, the encrypted texts.</summary>
    const int TagAt = 12, SecretAt = TagAt + 16, KeyLength = 32;

    readonly string path, keyPath;
    readonly Dictionary<string, string> values = [];

    internal ProtectedStore(string path)
    {
        (this.path, keyPath) = (path, path + ".key");
        Read();
    }

    public bool Has(string name) => values.ContainsKey(name);

    public string Get(string name, string fallback = "") => values.GetValueOrDefault(name, fallback);

    public void Set(string name, string value)
    {
        if (Has(name) && Get(name) == value) return;
        values[name] = value ?? "";
        Write();
    }

    public void Delete(string name)
    {
        if (values.Remove(name)) Write();
    }

    void Write()
    {
        try
        {
            byte[] plain = JsonSerializer.SerializeToUtf8Bytes(values), file = new byte[SecretAt + plain.Length];
            RandomNumberGenerator.Fill(file.AsSpan(0, TagAt));
            using var cipher = new AesGcm(ReadKey() ?? MakeKey(), SecretAt - TagAt);
            cipher.Encrypt(file.AsSpan(0, TagAt), plain, file.AsSpan(SecretAt), file.AsSpan(TagAt, SecretAt - TagAt));
            WholeFile.Write(path, file, ownerOnly: true);
        }
        catch (Exception e) when (WholeFile.IsTrouble(e))
        {
            Log.Error($"The sign-in data can't be saved: {e.Message}");
        }
    }

    void Read()
    {
        try
        {
            if (!File.Exists(path)) return;
            foreach (var (name, value) in Decrypt(File.ReadAllBytes(path))) values[name] = value;
        }
        catch (Exception e) when (e is CryptographicException or JsonException)
        {
            // It is kept: with its key found again it may still be of use.
            string aside = path + ".damaged";
            File.Move(path, aside, overwrite: true);
            Log.Error($"The sign-in data is damaged or its key is lost; it was moved to {aside}");
        }
        catch (Exception e) when (WholeFile.IsTrouble(e))
        {
            Log.Error($"The sign-in data can't be read: {e.Message}");
        }
    }

    Dictionary<string, string> Decrypt(byte[] file)
    {
        if (file.Length < SecretAt || ReadKey() is not { } key) throw new CryptographicException();
        var plain = new byte[file.Length - SecretAt];
        using var cipher = new AesGcm(key, SecretAt - TagAt);
        cipher.Decrypt(file.AsSpan(0, TagAt), file.AsSpan(SecretAt), file.AsSpan(TagAt, SecretAt - TagAt), plain);
        return JsonSerializer.Deserialize<Dictionary<string, string>>(plain);
    }

    byte[] ReadKey() => File.Exists(keyPath) && File.ReadAllBytes(keyPath) is { Length: KeyLength } key ? key : null;

    byte[] MakeKey()
    {
        byte[] key = RandomNumberGenerator.GetBytes(KeyLength);
        WholeFile.Write(keyPath, key, ownerOnly: true);
        return key;
    }
}

using System.Security.Cryptography;
using System.Text.Json;

namespace Zererizoz.Engine;

/// <summary>
/// Texts that nobody else may read, such as credentials: encrypted on the disk, with a key in a file that only the user
/// can read. Every change is written at once. Beside each of the two files lies a copy, which takes its place if it is lost.
/// </summary>
public sealed class ProtectedStore
{
    /// <summary>The file: a number used once, a tag that proves the rest, the encrypted texts.</summary>
    const int TagAt = 12, SecretAt = TagAt + 16, KeyLength = 32;

    readonly string path, keyPath;
    Dictionary<string, string> values = [];
    byte[] key;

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
            byte[] own = key ?? RandomNumberGenerator.GetBytes(KeyLength);
            Keep(keyPath, own);
            key = own;
            byte[] plain = JsonSerializer.SerializeToUtf8Bytes(values), file = new byte[SecretAt + plain.Length];
            RandomNumberGenerator.Fill(file.AsSpan(0, TagAt));
            using var cipher = new AesGcm(key, SecretAt - TagAt);
            cipher.Encrypt(file.AsSpan(0, TagAt), plain, file.AsSpan(SecretAt), file.AsSpan(TagAt, SecretAt - TagAt));
            Keep(path, file);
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
            foreach (byte[] file in WithCopy(path).Select(Content))
                foreach (byte[] found in WithCopy(keyPath).Select(Content))
                {
                    if (Decrypt(file, found) is not { } texts) continue;
                    (values, key) = (texts, found);
                    Keep(keyPath, key);
                    Keep(path, file);
                    return;
                }
            if (!WithCopy(path).Any(File.Exists)) return;
            // They are kept, with what there is of their key: it may be found again, or become readable.
            foreach (string file in WithCopy(path).Concat(WithCopy(keyPath)).Where(File.Exists)) File.Move(file, file + ".damaged", overwrite: true);
            Log.Error($"The sign-in data is damaged or its key is lost; it was moved to {path}.damaged");
        }
        catch (Exception e) when (WholeFile.IsTrouble(e))
        {
            Log.Error($"The files of the sign-in data can't be changed: {e.Message}");
        }
    }

    static string[] WithCopy(string path) => [path, path + ".copy"];

    /// <returns>nothing if the file is missing or can't be read.</returns>
    static byte[] Content(string path)
    {
        try
        {
            return File.ReadAllBytes(path);
        }
        catch (Exception e) when (WholeFile.IsTrouble(e))
        {
            return [];
        }
    }

    /// <summary>Writes a file and its copy, where they aren't so already.</summary>
    static void Keep(string path, byte[] content)
    {
        foreach (string file in WithCopy(path))
            if (!Content(file).AsSpan().SequenceEqual(content)) WholeFile.Write(file, content, ownerOnly: true);
    }

    /// <returns>null if the file or the key is damaged.</returns>
    static Dictionary<string, string> Decrypt(byte[] file, byte[] key)
    {
        if (file.Length < SecretAt || key.Length != KeyLength) return null;
        try
        {
            var plain = new byte[file.Length - SecretAt];
            using var cipher = new AesGcm(key, SecretAt - TagAt);
            cipher.Decrypt(file.AsSpan(0, TagAt), file.AsSpan(SecretAt), file.AsSpan(TagAt, SecretAt - TagAt), plain);
            return JsonSerializer.Deserialize<Dictionary<string, string>>(plain);
        }
        catch (Exception e) when (e is CryptographicException or JsonException)
        {
            return null;
        }
    }
}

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
            string[] files = [.. WithCopy(path).Where(File.Exists)];
            foreach (byte[] file in files.Select(File.ReadAllBytes))
                foreach (byte[] found in WithCopy(keyPath).Where(File.Exists).Select(File.ReadAllBytes))
                {
                    if (Decrypt(file, found) is not { } texts) continue;
                    (values, key) = (texts, found);
                    Keep(keyPath, key);
                    Keep(path, file);
                    return;
                }
            if (files.Length == 0) return;
            // They are kept: with their key found again they may still be of use.
            foreach (string file in files) File.Move(file, file + ".damaged", overwrite: true);
            Log.Error($"The sign-in data is damaged or its key is lost; it was moved to {files[0]}.damaged");
        }
        catch (Exception e) when (WholeFile.IsTrouble(e))
        {
            Log.Error($"The sign-in data can't be read: {e.Message}");
        }
    }

    static string[] WithCopy(string path) => [path, path + ".copy"];

    /// <summary>Writes a file and its copy, where they aren't so already.</summary>
    static void Keep(string path, byte[] content)
    {
        foreach (string file in WithCopy(path))
            if (!File.Exists(file) || !File.ReadAllBytes(file).AsSpan().SequenceEqual(content)) WholeFile.Write(file, content, ownerOnly: true);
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

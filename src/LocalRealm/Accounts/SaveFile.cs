using System.Text.Json;
using System.Text.Json.Serialization;

namespace Zererizoz.LocalRealm;

/// <summary>
/// Keeps the accounts in one file. It is replaced as a whole, so that a crash leaves the old or the new one, and one that
/// can't be read is set aside, never overwritten.
/// </summary>
sealed class SaveFile(string path, Action<string> log)
{
    const int CurrentVersion = 1;

    public static readonly JsonSerializerOptions Format = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault,
    };

    /// <param name="LastId">the newest number of an account or a hero, perhaps of one that is gone.</param>
    internal sealed record Content(int Version, int LastId, List<Account> Accounts);

    static Content Nothing => new(CurrentVersion, 0, []);

    public Content Read()
    {
        if (path == null || !File.Exists(path)) return Nothing;
        try
        {
            var content = JsonSerializer.Deserialize<Content>(File.ReadAllBytes(path), Format);
            if (content is { Version: CurrentVersion, Accounts: not null }) return content;
            SetAside($"it is of version {content?.Version}, not {CurrentVersion}");
        }
        catch (JsonException e)
        {
            SetAside(e.Message);
        }
        return Nothing;
    }

    void SetAside(string why)
    {
        string aside = $"{path}.damaged-{DateTime.UtcNow:yyyyMMdd-HHmmss-fff}";
        File.Move(path, aside);
        log($"realm: can't read the saved accounts and starts without them: {why} The file is now {aside}");
    }

    public void Write(int lastId, List<Account> accounts)
    {
        if (path == null) return;
        foreach (var hero in accounts.SelectMany(account => account.Heroes)) hero.WriteMemories();
        string next = path + ".new";
        try
        {
            if (Path.GetDirectoryName(path) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
            using (var file = Create(next))
            {
                JsonSerializer.Serialize(file, new Content(CurrentVersion, lastId, accounts), Format);
                file.Flush(flushToDisk: true);
            }
            File.Move(next, path, overwrite: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            log($"realm: can't save the accounts: {e.Message}");
        }
    }

    /// <summary>The accounts' secrets are in it: nobody else may read it.</summary>
    static FileStream Create(string name)
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return new(name, options);
    }
}

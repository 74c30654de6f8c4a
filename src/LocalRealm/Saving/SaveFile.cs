using System.Buffers;
using System.Text.Json;

namespace Zererizoz.LocalRealm;

/// <summary>
/// Keeps the save in one file, and the one before it in a second. The file is replaced as a whole, and the copy stays until a
/// whole save lies beside it: at every moment one of them can be read. Nothing that can't be understood is ever written over.
/// </summary>
sealed class SaveFile
{
    /// <summary>Leaves the disk a second: what happens in play is safe within two.</summary>
    static readonly TimeSpan Interval = TimeSpan.FromSeconds(1);

    readonly RealmOptions options;
    readonly ArrayBufferWriter<byte> draft = new();
    byte[] written;
    Task writing = Task.CompletedTask;
    long lookedAt;
    bool isFailing;

    public SaveFile(RealmOptions options)
    {
        this.options = options;
        bool isFirst = Current == null || !(File.Exists(Current) || File.Exists(Previous));
        Content = isFirst ? new() : Read(Current) ?? Recover();
        lookedAt = options.Time.GetTimestamp();
    }

    public Save Content { get; }

    string Current => options.SaveFile;
    string Previous => Current + ".previous";

    // --- Reading ---

    /// <returns>null if there is no such file, or it can't be understood and was set aside.</returns>
    Save Read(string path)
    {
        if (!File.Exists(path)) return null;
        if (Understand(path, SaveFormat.Strict, out string unknown) is { } whole) return whole;
        var save = Understand(path, SaveFormat.Tolerant, out string fault);
        string aside = $"{path}.{(save == null ? "damaged" : "whole")}-{DateTime.UtcNow:yyyyMMdd-HHmmss-fff}";
        if (save == null)
        {
            File.Move(path, aside); // a full disk has room for it, too
            options.Warn($"The save {path} can't be read and is kept as {aside}: {fault}");
        }
        else options.Warn($"The save {path} holds something that this version doesn't know. {KeepCopy(path, aside)}: {unknown}");
        return save;
    }

    static string KeepCopy(string path, string aside)
    {
        try
        {
            File.Copy(path, aside);
            return $"A copy is kept as {aside}";
        }
        catch (IOException e)
        {
            File.Delete(aside);
            return $"No copy can be kept ({e.Message})";
        }
    }

    static Save Understand(string path, JsonSerializerOptions format, out string fault)
    {
        try
        {
            var save = JsonSerializer.Deserialize<Save>(File.ReadAllBytes(path), format);
            fault = save is { Version: not Save.CurrentVersion } ? $"It is of version {save.Version}, not {Save.CurrentVersion}."
                : save?.Accounts.TrueForAll(account => account.Heroes.TrueForAll(hero => hero.Self != null)) != true ? "Something is missing in it."
                : null;
            return fault == null ? save : null;
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            fault = e.Message;
            return null;
        }
    }

    Save Recover()
    {
        var save = Read(Previous);
        options.Warn(save != null ? $"The realm goes on from the last good copy, {Previous}." : "There is no good copy of the save: the realm begins anew.");
        return save ?? new();
    }

    // --- Writing ---

    /// <summary>Called once a frame. The save is taken down between two commands, and the frame doesn't wait for the disk.</summary>
    public void Service()
    {
        if (!writing.IsCompleted || options.Time.GetElapsedTime(lookedAt) < Interval) return;
        EndWriting();
        BeginWriting();
    }

    /// <summary>Returns when the disk has everything, or has failed.</summary>
    public void Write()
    {
        EndWriting();
        BeginWriting();
        EndWriting();
    }

    void BeginWriting()
    {
        lookedAt = options.Time.GetTimestamp();
        if (Current == null) return;
        try
        {
            draft.ResetWrittenCount();
            using (var writer = new Utf8JsonWriter(draft)) JsonSerializer.Serialize(writer, Content, SaveFormat.Tolerant);
            if (draft.WrittenSpan.SequenceEqual(written)) return;
            byte[] bytes = written = draft.WrittenSpan.ToArray();
            writing = Task.Factory.StartNew(() => Replace(bytes), CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);
        }
        catch (Exception e)
        {
            writing = Task.FromException(e);
        }
    }

    void EndWriting()
    {
        if (writing == Task.CompletedTask) return;
        try
        {
            writing.GetAwaiter().GetResult();
            isFailing = false;
        }
        catch (Exception e)
        {
            if (!isFailing) options.Warn($"The realm can't save to {Current}, and keeps trying: {e.Message}");
            (isFailing, written) = (true, null);
        }
        writing = Task.CompletedTask;
    }

    void Replace(byte[] bytes)
    {
        string next = Current + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(Current)));
        using (var file = Create(next))
        {
            file.Write(bytes);
            file.Flush(flushToDisk: true);
        }
        if (File.Exists(Current)) File.Replace(next, Current, Previous);
        else File.Move(next, Current);
    }

    /// <summary>Only the user may read the players' accounts.</summary>
    static FileStream Create(string name)
    {
        var stream = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) stream.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return new(name, stream);
    }
}

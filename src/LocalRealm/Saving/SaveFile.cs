using System.Buffers;
using System.Text.Json;

namespace Zererizoz.LocalRealm;

/// <summary>
/// Keeps the save in one file, and the one before it in a second. The file is replaced as a whole, so that a crash leaves the
/// old or the new one. Nothing that can't be understood is ever written over.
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
        Content = (Current != null && File.Exists(Current) ? Read(Current) ?? Recover() : null) ?? new();
        lookedAt = options.Time.GetTimestamp();
    }

    public Save Content { get; }

    string Current => options.SaveFile;
    string Previous => Current + ".previous";

    // --- Reading ---

    /// <returns>null if the file was set aside.</returns>
    Save Read(string path)
    {
        byte[] bytes = File.ReadAllBytes(path);
        if (Understand(bytes, SaveFormat.Strict, out string unknown) is { } whole) return whole;
        var save = Understand(bytes, SaveFormat.Tolerant, out string fault);
        string aside = $"{path}.{(save == null ? "damaged" : "whole")}-{DateTime.UtcNow:yyyyMMdd-HHmmss-fff}";
        File.Copy(path, aside);
        if (save == null) File.Delete(path);
        options.Warn(save == null
            ? $"The save {path} can't be read and is kept as {aside}: {fault}"
            : $"The save {path} holds something that this version doesn't know. A copy is kept as {aside}: {unknown}");
        return save;
    }

    static Save Understand(byte[] bytes, JsonSerializerOptions format, out string fault)
    {
        try
        {
            var save = JsonSerializer.Deserialize<Save>(bytes, format);
            fault = save is { Version: not Save.CurrentVersion } ? $"It is of version {save.Version}, not {Save.CurrentVersion}."
                : save?.Accounts?.TrueForAll(IsWhole) != true || save.Memories == null ? "Something is missing in it."
                : null;
            return fault == null ? save : null;
        }
        catch (JsonException e)
        {
            fault = e.Message;
            return null;
        }
    }

    static bool IsWhole(Account account) => account?.Heroes?.TrueForAll(hero => hero is { Self: not null, Bag: not null, Gears: not null }) == true;

    Save Recover()
    {
        var save = File.Exists(Previous) ? Read(Previous) : null;
        if (save != null) File.Copy(Previous, Current);
        options.Warn(save != null ? $"The realm goes on from the last good copy, {Previous}." : "There is no good copy of the save: the realm begins anew.");
        return save;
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

    /// <summary>The accounts' secrets are in it: nobody else may read it.</summary>
    static FileStream Create(string name)
    {
        var stream = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) stream.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return new(name, stream);
    }
}

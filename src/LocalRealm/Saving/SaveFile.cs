using System.Buffers;
using System.Text.Json;

namespace Zererizoz.LocalRealm;

/// <summary>
/// Keeps the save in one file, and the one before it in a second. The file is replaced as a whole, and the copy stays until a
/// whole save lies beside it: at every moment one of them can be read. Nothing that can't be understood is ever written over.
/// A save shows all heroes as they are at one moment, though only those are written down anew who may have changed.
/// </summary>
sealed class SaveFile
{
    /// <summary>Leaves the disk a second: what happens in play is safe within two.</summary>
    static readonly TimeSpan Interval = TimeSpan.FromSeconds(1);

    /// <summary>After it, a frame writes down all heroes that are left.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    readonly RealmOptions options;
    readonly ArrayBufferWriter<byte> draft = new();

    /// <summary>The outline, and then each hero.</summary>
    byte[][] written = [];
    Task writing = Task.CompletedTask;
    long lookedAt;
    bool isFailing;

    /// <summary>The beginning of the file that was last read or written, which tells it from any other.</summary>
    byte[] own = [];

    /// <summary>What writing has to tell, as soon as the realm's thread asks for it.</summary>
    string news;

    /// <exception cref="SaveException">there is a save that must not be written over, and can't be used.</exception>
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

    static string Aside(string path, string why) => $"{path}.{why}-{DateTime.UtcNow:yyyyMMdd-HHmmss-fff}";

    static bool IsTrouble(Exception e) => e is IOException or UnauthorizedAccessException;

    // --- Reading ---

    /// <returns>null if there is no such file, or it can't be understood and was set aside.</returns>
    Save Read(string path)
    {
        if (!File.Exists(path)) return null;
        byte[] file = Load(path);
        if (path == Current) own = file[..Math.Min(file.Length, Seal.Length)];
        if (!Seal.TryOpen(file, out var json))
        {
            SetAside(path, "Something has changed it since it was written.");
            return null;
        }
        if (Understand(json, SaveFormat.Strict, out string unknown) is { } whole) return whole;
        var save = Understand(json, SaveFormat.Tolerant, out string fault);
        if (save == null) SetAside(path, fault);
        else options.Warn($"The save {path} holds something that this version doesn't know. {KeepCopy(path)}: {unknown}");
        return save;
    }

    /// <summary>A file that can't be read may hold everything, so nothing takes its place.</summary>
    static byte[] Load(string path)
    {
        try
        {
            return File.ReadAllBytes(path);
        }
        catch (Exception e) when (IsTrouble(e))
        {
            throw new SaveException($"The save {path} can't be opened, and the realm doesn't begin without its heroes: {e.Message}", e);
        }
    }

    void SetAside(string path, string fault)
    {
        string aside = Aside(path, "damaged");
        try
        {
            File.Move(path, aside); // a full disk has room for it, too
        }
        catch (Exception e) when (IsTrouble(e))
        {
            throw new SaveException($"The save {path} can't be read ({fault}), nor moved out of the way: {e.Message}", e);
        }
        options.Warn($"The save {path} can't be read and is kept as {aside}: {fault}");
    }

    static string KeepCopy(string path)
    {
        string aside = Aside(path, "whole");
        try
        {
            File.Copy(path, aside);
            return $"A copy is kept as {aside}";
        }
        catch (Exception e) when (IsTrouble(e))
        {
            File.Delete(aside);
            return $"No copy can be kept ({e.Message})";
        }
    }

    static Save Understand(ReadOnlySpan<byte> json, JsonSerializerOptions format, out string fault)
    {
        try
        {
            var save = JsonSerializer.Deserialize<Save>(json, format);
            fault = save is { Version: not Save.CurrentVersion } ? $"It is of version {save.Version}, not {Save.CurrentVersion}."
                : save?.Accounts.TrueForAll(account => account.Heroes.TrueForAll(hero => hero.Self != null)) != true ? "Something is missing in it."
                : null;
            return fault == null ? save : null;
        }
        catch (JsonException e)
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

    IEnumerable<Hero> Heroes => Content.Accounts.SelectMany(account => account.Heroes);

    /// <summary>
    /// Called once a frame, between two commands. Of those who aren't in play, a frame writes down only one; the disk and all that is long
    /// is another thread's.
    /// </summary>
    public void Service()
    {
        var waited = options.Time.GetElapsedTime(lookedAt);
        if (Current == null || waited < Interval || !writing.IsCompleted) return;
        EndWriting();
        BeginWriting(isPatient: waited < Patience);
    }

    /// <summary>Returns when the disk has everything, or has failed.</summary>
    public void Write()
    {
        EndWriting();
        BeginWriting();
        EndWriting();
    }

    /// <summary>Writes down everybody, for nobody asks any more.</summary>
    public void Close()
    {
        foreach (var hero in Heroes) hero.Written = null;
        Write();
    }

    byte[] WriteDown(Hero hero, int place) => hero.Written = WriteDown(hero, SaveFormat.Tolerant, place + 1);

    /// <returns>what was written in its place before, if nothing has changed.</returns>
    byte[] WriteDown<T>(T part, JsonSerializerOptions format, int place)
    {
        draft.ResetWrittenCount();
        using (var writer = new Utf8JsonWriter(draft)) JsonSerializer.Serialize(writer, part, format);
        return place < written.Length && draft.WrittenSpan.SequenceEqual(written[place]) ? written[place] : draft.WrittenSpan.ToArray();
    }

    /// <param name="isPatient">writes down one hero at a time, and begins when none is left.</param>
    void BeginWriting(bool isPatient = false)
    {
        if (Current == null) return;
        try
        {
            if (isPatient && Heroes.Index().FirstOrDefault(one => one.Item is { Player: null, Written: null }) is ({ } next, { } absent))
            {
                WriteDown(absent, next);
                return;
            }
            lookedAt = options.Time.GetTimestamp();
            byte[][] parts =
            [
                WriteDown(Content, SaveFormat.Outline, place: 0),
                .. Heroes.Select((hero, place) => hero is { Player: null, Written: { } known } ? known : WriteDown(hero, place)),
            ];
            if (parts.SequenceEqual(written)) return;
            written = parts;
            writing = Task.Factory.StartNew(() => Replace([.. Join(parts)]), CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);
        }
        catch (Exception e)
        {
            (lookedAt, writing) = (options.Time.GetTimestamp(), Task.FromException(e));
        }
    }

    /// <summary>Puts the heroes into the gaps of the outline, which comes first.</summary>
    static IEnumerable<ReadOnlyMemory<byte>> Join(byte[][] parts)
    {
        ReadOnlyMemory<byte> outline = parts[0];
        foreach (byte[] hero in parts.Skip(1))
        {
            int gap = outline.Span.IndexOf(SaveFormat.Gap);
            yield return outline[..gap];
            yield return hero;
            outline = outline[(gap + 1)..];
        }
        yield return outline;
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
            (isFailing, written) = (true, []);
        }
        writing = Task.CompletedTask;
        if (news != null) options.Warn(news);
        news = null;
    }

    void Replace(ReadOnlyMemory<byte>[] json)
    {
        string next = Current + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(Current)));
        byte[] seal = Seal.Of(json);
        using (var file = Create(next))
        {
            file.Write(seal);
            file.Write(json[0].Span[1..]);
            foreach (var part in json.Skip(1)) file.Write(part.Span);
            file.Flush(flushToDisk: true);
        }
        if (!File.Exists(Current)) File.Move(next, Current);
        else if (IsOwn()) File.Replace(next, Current, Previous);
        else ReplaceStranger(next);
        own = seal;
    }

    bool IsOwn()
    {
        using var file = File.OpenRead(Current);
        byte[] beginning = new byte[own.Length];
        return file.ReadAtLeast(beginning, beginning.Length, throwOnEndOfStream: false) > 0 && beginning.AsSpan().SequenceEqual(own);
    }

    /// <summary>A drive that is mounted while the realm runs can bring a save of its own, and the copy before it.</summary>
    void ReplaceStranger(string next)
    {
        string aside = Aside(Current, "other");
        if (File.Exists(Previous)) File.Move(Previous, Aside(Previous, "other"));
        File.Replace(next, Current, aside);
        news = $"Another save has come to {Current} since the realm has read or written it. It is kept as {aside}.";
    }

    /// <summary>Only the user may read the players' accounts.</summary>
    static FileStream Create(string name)
    {
        var stream = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) stream.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return new(name, stream);
    }
}

/// <summary>A save can't be used as things are on the disk, and is left as it lies. The message names it, for whoever has started the realm.</summary>
public sealed class SaveException(string message, Exception cause) : Exception(message, cause);

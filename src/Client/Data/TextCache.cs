using System.Formats.Nrbf;
using System.Text;

namespace Zererizoz.Client;

/// <summary>The files that keep downloaded texts and game data: one string each, in .NET's old object format.</summary>
static class TextCache
{
    /// <summary>The stream's head: its first object is number 1, and the format's version is 1.0.</summary>
    static readonly byte[] Head = [0, 1, 0, 0, 0, 255, 255, 255, 255, 1, 0, 0, 0, 0, 0, 0, 0];

    /// <summary>Begins the record that holds the text: its kind, and its number, 1.</summary>
    static readonly byte[] TextRecord = [6, 1, 0, 0, 0];

    const byte End = 11;

    /// <summary>
    /// Keeps a text for the next start. A half-written file never takes the place of a good one. If the disk has no room, nothing is kept,
    /// not the text of before either, and the next start downloads it.
    /// </summary>
    public static void Write(string path, string text)
    {
        string draft = path + ".new";
        try
        {
            using (var file = new BinaryWriter(File.Create(draft), Encoding.UTF8))
            {
                file.Write(Head);
                file.Write(TextRecord);
                file.Write(text);
                file.Write(End);
            }
            File.Move(draft, path, overwrite: true);
        }
        catch (Exception e) when (IsTrouble(e))
        {
            Log.Error($"{Path.GetFileName(path)} can't be kept and will be downloaded again next time: {e.Message}");
            Delete(draft);
            Delete(path);
        }
    }

    static bool IsTrouble(Exception e) => e is IOException or UnauthorizedAccessException;

    static void Delete(string path)
    {
        try
        {
            File.Delete(path);
        }
        catch (Exception e) when (IsTrouble(e))
        {
            Log.Error($"{Path.GetFileName(path)} can't be deleted: {e.Message}");
        }
    }

    /// <summary>Loads what a file keeps. One that can't be read or loaded is deleted, so that its data is downloaded anew.</summary>
    /// <returns>whether it was loaded.</returns>
    public static bool TryLoad(string path, Action<string> load)
    {
        if (!File.Exists(path)) return false;
        try
        {
            load(Read(path));
            return true;
        }
        catch (Exception e)
        {
            Log.Error($"{Path.GetFileName(path)} can't be used and is downloaded again: {e.Message}");
            Delete(path);
            return false;
        }
    }

    /// <exception cref="Exception">the file isn't there, or isn't what it should be.</exception>
    public static string Read(string path)
    {
        using var file = File.OpenRead(path);
        return ((PrimitiveTypeRecord<string>)NrbfDecoder.Decode(file)).Value;
    }
}

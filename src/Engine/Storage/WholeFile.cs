namespace Zererizoz.Engine;

/// <summary>Replaces files so that at any moment either the old or the new content is there in full.</summary>
static class WholeFile
{
    /// <param name="ownerOnly">nobody but the user may read it.</param>
    public static void Write(string path, ReadOnlySpan<byte> content, bool ownerOnly = false)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path));
        string draft = $"{path}.{Guid.NewGuid():N}.new";
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (ownerOnly && !OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        try
        {
            using (var file = new FileStream(draft, options)) file.Write(content);
            File.Move(draft, path, overwrite: true);
        }
        catch
        {
            File.Delete(draft);
            throw;
        }
    }

    /// <summary>What a full disk, a missing right or a vanished folder throws.</summary>
    public static bool IsTrouble(Exception e) => e is IOException or UnauthorizedAccessException;
}

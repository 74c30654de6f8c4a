namespace Zererizoz;

/// <summary>
/// Keeps a second game or realm away from the files of a data folder. The system holds the lock and lets go of it when the
/// process ends, so a crash leaves none behind.
/// </summary>
sealed class FolderLock(List<FileStream> files) : IDisposable
{
    /// <summary>Settings and sign-in belong to a game, the save to a realm: a game may play in a realm that is served from its folder.</summary>
    /// <param name="users">"game", "realm" or both.</param>
    /// <returns>null if the folder can't be had; <paramref name="refusal"/> then says why.</returns>
    public static FolderLock Take(string folder, IEnumerable<string> users, out string refusal)
    {
        var taken = new FolderLock([]);
        refusal = users.Select(user => taken.Add(folder, user)).FirstOrDefault(why => why != null);
        if (refusal == null) return taken;
        taken.Dispose();
        return null;
    }

    /// <returns>why the lock can't be had; null if it is taken.</returns>
    string Add(string folder, string user)
    {
        const int WouldBlock = 11;
        try
        {
            Directory.CreateDirectory(folder);
            files.Add(new(Path.Combine(folder, $"{user}.lock"), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None));
            return null;
        }
        catch (IOException e) when (e.HResult == WouldBlock)
        {
            return $"Another game or realm is running on {folder}. End it, or give this one a folder of its own with --data.";
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return $"The data folder {folder} can't be used: {e.Message} Another one can be chosen with --data.";
        }
    }

    public void Dispose() => files.ForEach(file => file.Dispose());
}

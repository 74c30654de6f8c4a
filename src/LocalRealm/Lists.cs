namespace Zererizoz.LocalRealm;

static class Lists
{
    /// <summary>Adds to a log that has its newest entry first, and forgets the oldest when it grows too long.</summary>
    public static void AddNewest<T>(this List<T> log, T entry, int most)
    {
        log.Insert(0, entry);
        if (log.Count > most) log.RemoveAt(most);
    }

    /// <returns>the lowest number, from the first on, that isn't among the taken ones.</returns>
    public static int FirstFree(this IEnumerable<int> taken, int first = 0) => Enumerable.Range(first, int.MaxValue - first).Except(taken).First();
}

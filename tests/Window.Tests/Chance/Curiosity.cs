using System.Text.RegularExpressions;

namespace Zererizoz.WindowTests;

/// <summary>
/// Chooses among controls, by their paths. Plain chance would close each window before it has seen its second page, so this prefers
/// what was seldom tapped, and what has led to something that was never tapped. The cells of a list count as one control.
/// </summary>
sealed partial class Curiosity(Random random)
{
    readonly Dictionary<string, int> taps = [];

    /// <summary>The controls that came into reach when one was tapped.</summary>
    readonly Dictionary<string, string[]> leads = [];

    string last;
    string[] seenBefore = [];

    [GeneratedRegex(@":\d+|(?<=(Slot|Cell|Item|Row))\d+")]
    private static partial Regex CellNumber { get; }

    /// <summary>The more he has tapped in a window, the sooner he wants to see another one.</summary>
    public bool IsBored => last != null && random.Next(2000) < taps.GetValueOrDefault(WindowOf(last)) - 30;

    static string WindowOf(string path) => string.Join('/', path.Split('/').Take(3)) + '/';

    /// <param name="liking">how much more or less than others he wants a control just now.</param>
    /// <returns>the index of the chosen path.</returns>
    public int Choose(string[] paths, Func<string, double> liking)
    {
        string[] seen = [.. paths.Select(path => CellNumber.Replace(path, ""))];
        if (last != null) leads[last] = [.. seen.Except(seenBefore)];
        var kinds = seen.Distinct().Select(kind => (Kind: kind, Turn: Math.Log(random.NextDouble()) / (Appeal(kind) * liking(kind))));
        (last, seenBefore) = (kinds.MaxBy(drawn => drawn.Turn).Kind, seen);
        foreach (string tapped in (string[])[last, WindowOf(last)]) taps[tapped] = taps.GetValueOrDefault(tapped) + 1;
        int[] alike = [.. Enumerable.Range(0, seen.Length).Where(i => seen[i] == last)];
        // A list is filled from its beginning.
        return alike[(int)(alike.Length * Math.Pow(random.NextDouble(), 2))];
    }

    double Appeal(string kind)
    {
        double times = 1 + taps.GetValueOrDefault(kind);
        return 1 / (times * times) + (LeadsToNews(kind, steps: 3) ? 1 / times : 0);
    }

    bool LeadsToNews(string kind, int steps) =>
        steps > 0 && leads.TryGetValue(kind, out string[] next) && next.Any(one => !taps.ContainsKey(one) || LeadsToNews(one, steps - 1));
}

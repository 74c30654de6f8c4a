/*
 * Expands a pattern by taking its first brace group, listing that group's choices, and joining
 * each to every expansion of what follows the group. A pattern without braces is its own single
 * name, which ends the recursion.
 */
using System.Globalization;

namespace Zererizoz.Engine;

/// <summary>
/// Names for many things that are alike: "fire_{0,1}_attack{01-04}" stands for eight. Numbers keep as many digits as the
/// first one has.
/// </summary>
static class ManyNames
{
    public static IEnumerable<string> Of(string pattern, Line line)
    {
        int open = pattern.IndexOf('{'), close = pattern.IndexOf('}');
        if (open < 0 && close < 0) return [pattern];
        if (open < 0 || close < open) throw line.Wrong($"'{pattern}' has a brace too many");
        string before = pattern[..open], after = pattern[(close + 1)..];
        return pattern[(open + 1)..close].Split(',').SelectMany(part => Choices(part, line))
            .SelectMany(choice => Of(after, line).Select(rest => before + choice + rest));
    }

    static IEnumerable<string> Choices(string part, Line line)
    {
        var ends = part.Split('-');
        if (ends.Length != 2) return [part];
        // NumberStyles.None admits digits alone, so '{a-b}' and '{4-1}' are refused.
        if (!int.TryParse(ends[0], NumberStyles.None, CultureInfo.InvariantCulture, out int from)
            || !int.TryParse(ends[1], NumberStyles.None, CultureInfo.InvariantCulture, out int to) || to < from)
            throw line.Wrong($"'{part}' are no numbers from and to");
        // Padding goes by the first number's width: '01-04' gives 01 to 04, '8-10' gives 8, 9, 10.
        return Enumerable.Range(from, to - from + 1).Select(n => n.ToString(CultureInfo.InvariantCulture).PadLeft(ends[0].Length, '0'));
    }
}

using System.Text;

namespace Zererizoz.Engine;

/// <summary>
/// A text with colour tags: <c>&lt;color=#RRGGBB&gt;</c> or <c>#RRGGBBAA</c> up to <c>&lt;/color&gt;</c>, nested as one likes.
/// What only looks like a tag stays in the text.
/// </summary>
sealed class RichText
{
    const string Opening = "<color=", Closing = "</color>";

    readonly List<(int Start, Color? Color)> changes = [];
    readonly Stack<Color?> outer = new();
    readonly StringBuilder plain = new();

    /// <summary>The text without its tags.</summary>
    public string Plain { get; private set; } = "";

    /// <summary>From which letter on which colour holds; none is the text's own.</summary>
    public List<(int Start, Color? Color)> Changes => changes;

    public void Read(string text, bool hasTags)
    {
        changes.Clear();
        outer.Clear();
        if (!hasTags || !text.Contains('<'))
        {
            Plain = text;
            return;
        }
        plain.Clear();
        Color? now = null;
        for (int i = 0; i < text.Length;)
        {
            int tag = text.IndexOf('<', i);
            if (tag < 0) tag = text.Length;
            plain.Append(text, i, tag - i);
            if (tag == text.Length) break;
            i = ReadTag(text, tag, ref now);
        }
        Plain = plain.ToString();
    }

    /// <returns>where the text goes on.</returns>
    int ReadTag(string text, int start, ref Color? now)
    {
        var rest = text.AsSpan(start);
        if (rest.StartsWith(Closing) && outer.TryPop(out now))
        {
            changes.Add((plain.Length, now));
            return start + Closing.Length;
        }
        int end = rest.IndexOf('>');
        if (rest.StartsWith(Opening) && end > 0 && TryFind(rest[Opening.Length..end].ToString(), out var color))
        {
            outer.Push(now);
            now = color;
            changes.Add((plain.Length, now));
            return start + end + 1;
        }
        plain.Append('<');
        return start + 1;
    }

    /// <param name="name">such as "#FF0000" or "red".</param>
    static bool TryFind(string name, out Color color)
    {
        if (Color.TryParse(name, out color)) return true;
        var known = System.Drawing.Color.FromName(name.Replace("grey", "gray", StringComparison.OrdinalIgnoreCase));
        color = new(known.R, known.G, known.B);
        return known.IsKnownColor;
    }
}

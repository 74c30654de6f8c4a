using HB = HarfBuzzSharp;

namespace Zererizoz.Engine;

/// <summary>
/// Which parts of a paragraph run from right to left: the Unicode algorithm for two-way text, without its invisible control
/// characters. Each step below carries the name that it has there.
/// </summary>
sealed class WritingDirections
{
    enum Kind : byte { Left, Right, ArabicLetter, Number, ArabicNumber, Sign, Terminator, Separator, Mark, Blank, Neutral }

    const string Opening = "([{「『(（［｛【《〈", Closing = ")]}」』)）］｝】》〉";

    readonly Stack<(int Bracket, int At)> open = new();
    readonly List<(int Open, int Close)> pairs = [];
    Kind[] own = [], kinds = [];
    int length;
    Kind paragraph;

    /// <summary>Whether a text has letters that run from right to left; all others need none of this.</summary>
    public static bool IsNeededFor(ReadOnlySpan<char> text) =>
        text.ContainsAnyInRange('\u0590', '\u08FF') || text.ContainsAnyInRange('\uFB1D', '\uFEFC');

    /// <summary>Fills a level for each letter; odd ones run from right to left.</summary>
    /// <returns>whether the whole paragraph does.</returns>
    public bool FindLevels(ReadOnlySpan<char> text, Span<byte> levels)
    {
        length = text.Length;
        if (kinds.Length < length) (own, kinds) = (new Kind[length], new Kind[length]);
        Classify(text);
        paragraph = ParagraphKind();
        ResolveMarksAndNumbers();
        ResolveSigns();
        ResolveBrackets(text);
        ResolveNeutrals();
        bool isLeftwards = paragraph == Kind.Right;
        for (int i = 0; i < length; i++) // I1, I2
            levels[i] = (byte)(kinds[i] == Kind.Right ? 1 : kinds[i] != Kind.Left || isLeftwards ? 2 : 0);
        for (int i = length - 1; i >= 0 && own[i] == Kind.Blank; i--) levels[i] = (byte)(isLeftwards ? 1 : 0); // L1
        return isLeftwards;
    }

    void Classify(ReadOnlySpan<char> text)
    {
        for (int i = 0; i < length;)
        {
            System.Text.Rune.DecodeFromUtf16(text[i..], out var letter, out int units);
            for (int end = i + units; i < end; i++) own[i] = kinds[i] = KindOf(letter.Value);
        }
    }

    static Kind KindOf(int letter)
    {
        switch (letter)
        {
            case >= '0' and <= '9' or >= 0x6F0 and <= 0x6F9 or >= 0xFF10 and <= 0xFF19: return Kind.Number;
            case >= 0x660 and <= 0x669 or 0x66B or 0x66C: return Kind.ArabicNumber;
            case '+' or '-' or 0x2212: return Kind.Sign;
            case ',' or '.' or '/' or ':' or 0xA0 or 0x60C: return Kind.Separator;
            case '#' or '%' or 0xB0 or 0x2030 or 0x66A: return Kind.Terminator;
            case 0x61B or 0x61F or 0x640: return Kind.ArabicLetter;
        }
        var category = HB.UnicodeFunctions.Default.GetGeneralCategory(letter);
        if (category is HB.UnicodeGeneralCategory.NonSpacingMark or HB.UnicodeGeneralCategory.EnclosingMark) return Kind.Mark;
        if (category == HB.UnicodeGeneralCategory.CurrencySymbol) return Kind.Terminator;
        if (category == HB.UnicodeGeneralCategory.SpaceSeparator) return Kind.Blank;

        var script = HB.UnicodeFunctions.Default.GetScript(letter);
        if (script == HB.Script.Arabic || script == HB.Script.Syriac || script == HB.Script.Thaana) return Kind.ArabicLetter;
        if (script == HB.Script.Hebrew || script == HB.Script.Nko) return Kind.Right;
        return category is >= HB.UnicodeGeneralCategory.LowercaseLetter and <= HB.UnicodeGeneralCategory.UppercaseLetter
            or HB.UnicodeGeneralCategory.SpacingMark or HB.UnicodeGeneralCategory.LetterNumber ? Kind.Left : Kind.Neutral;
    }

    /// <summary>P2, P3: the first letter decides.</summary>
    Kind ParagraphKind()
    {
        foreach (var kind in kinds.AsSpan(0, length))
            if (kind <= Kind.ArabicLetter) return kind == Kind.Left ? Kind.Left : Kind.Right;
        return Kind.Left;
    }

    void ResolveMarksAndNumbers()
    {
        var before = paragraph;
        for (int i = 0; i < length; i++) // W1
        {
            if (kinds[i] == Kind.Mark) kinds[i] = before;
            before = kinds[i];
        }
        var letter = paragraph;
        for (int i = 0; i < length; i++) // W2
        {
            if (kinds[i] <= Kind.ArabicLetter) letter = kinds[i];
            else if (kinds[i] == Kind.Number && letter == Kind.ArabicLetter) kinds[i] = Kind.ArabicNumber;
        }
        kinds.AsSpan(0, length).Replace(Kind.ArabicLetter, Kind.Right); // W3
    }

    void ResolveSigns()
    {
        for (int i = 1; i < length - 1; i++) // W4
        {
            if (kinds[i - 1] != kinds[i + 1]) continue;
            bool joins = kinds[i] == Kind.Separator && kinds[i - 1] is Kind.Number or Kind.ArabicNumber
                || kinds[i] == Kind.Sign && kinds[i - 1] == Kind.Number;
            if (joins) kinds[i] = kinds[i - 1];
        }
        for (int i = 0; i < length; i++) // W5
        {
            if (kinds[i] != Kind.Terminator) continue;
            int end = EndOfRun(i);
            if (i > 0 && kinds[i - 1] == Kind.Number || end < length && kinds[end] == Kind.Number) kinds.AsSpan(i..end).Fill(Kind.Number);
            i = end - 1;
        }
        var letter = paragraph;
        for (int i = 0; i < length; i++) // W6, W7
        {
            if (kinds[i] is Kind.Sign or Kind.Terminator or Kind.Separator or Kind.Blank) kinds[i] = Kind.Neutral;
            else if (kinds[i] <= Kind.Right) letter = kinds[i];
            else if (kinds[i] == Kind.Number && letter == Kind.Left) kinds[i] = Kind.Left;
        }
    }

    int EndOfRun(int start)
    {
        int end = start;
        while (end < length && kinds[end] == kinds[start]) end++;
        return end;
    }

    /// <summary>N0: a pair of brackets runs like what it holds.</summary>
    void ResolveBrackets(ReadOnlySpan<char> text)
    {
        FindPairs(text);
        foreach (var (from, to) in pairs)
        {
            if (PairKind(from, to) is not { } kind) continue;
            foreach (int bracket in (ReadOnlySpan<int>)[from, to])
            {
                kinds[bracket] = kind;
                for (int i = bracket + 1; i < length && own[i] == Kind.Mark; i++) kinds[i] = kind;
            }
        }
    }

    void FindPairs(ReadOnlySpan<char> text)
    {
        open.Clear();
        pairs.Clear();
        for (int i = 0; i < length; i++)
        {
            if (kinds[i] != Kind.Neutral) continue;
            if (Opening.IndexOf(text[i]) is >= 0 and var opening) open.Push((opening, i));
            else if (Closing.IndexOf(text[i]) is >= 0 and var closing) Close(closing, i);
        }
        pairs.Sort();
    }

    void Close(int bracket, int at)
    {
        bool isOpen = false;
        foreach (var one in open) isOpen |= one.Bracket == bracket;
        while (isOpen)
        {
            var (last, from) = open.Pop();
            if (last != bracket) continue;
            pairs.Add((from, at));
            return;
        }
    }

    Kind? PairKind(int from, int to)
    {
        bool hasOther = false;
        for (int i = from + 1; i < to; i++)
        {
            if (Strong(i) == paragraph) return paragraph;
            hasOther |= Strong(i) != Kind.Neutral;
        }
        if (!hasOther) return null;
        for (int i = from - 1; i >= 0; i--)
            if (Strong(i) != Kind.Neutral) return Strong(i);
        return paragraph;
    }

    /// <summary>Numbers count as running from right to left.</summary>
    Kind Strong(int i) => kinds[i] is Kind.Left or Kind.Neutral ? kinds[i] : Kind.Right;

    /// <summary>N1, N2: what stands between two letters of one direction runs with them, all else with the paragraph.</summary>
    void ResolveNeutrals()
    {
        for (int i = 0; i < length; i++)
        {
            if (kinds[i] != Kind.Neutral) continue;
            int end = EndOfRun(i);
            Kind before = i == 0 ? paragraph : Strong(i - 1), after = end == length ? paragraph : Strong(end);
            kinds.AsSpan(i..end).Fill(before == after ? before : paragraph);
            i = end - 1;
        }
    }
}

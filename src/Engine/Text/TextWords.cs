using System.Globalization;

namespace Zererizoz.Engine;

/// <summary>A part of a text that no line break cuts as long as it fits into a line.</summary>
/// <param name="Start">where it stands in the text.</param>
/// <param name="Level">odd ones run from right to left.</param>
/// <param name="MayStartLine">a line may end before it.</param>
readonly record struct TextWord(ShapedWord Shape, int Start, int Length, byte Level, bool IsBlank, bool IsLineEnd, bool MayStartLine)
{
    public float Width => Shape.Width;
}

/// <summary>A text as shaped words: all that depends neither on the font size nor on the width.</summary>
/// <param name="Text">without colour tags.</param>
/// <param name="Colors">from which letter on which colour holds; none is the text's own.</param>
/// <param name="Width">the widest line if only the text's own line ends count, as a part of the font size.</param>
sealed record TextWords(string Text, TextWord[] Words, (int Start, Color? Color)[] Colors, bool HasTwoWays, float Width);

/// <summary>Cuts texts into words. One does it for all, so that a text keeps nothing but its words.</summary>
sealed class TextReading
{
    const string NeverFirst = ")]}>,.!?:;%·、。，．！？：；）］｝」』】》〉〕～ー…‥ぁぃぅぇぉっゃゅょァィゥェォッャュョ々";
    const string NeverLast = "([{<（［｛「『【《〈〔";
    static readonly ShapedWord Nothing = new([], 0);

    readonly RichText rich = new();
    readonly List<TextWord> words = [];
    readonly WritingDirections directions = new();
    byte[] levels = [];
    string text;
    bool hasTwoWays;

    public TextWords Read(string content, bool hasTags, Font font)
    {
        rich.Read(content, hasTags);
        text = rich.Plain;
        words.Clear();
        hasTwoWays = WritingDirections.IsNeededFor(text);
        for (int start = 0; start <= text.Length;)
        {
            int end = text.IndexOf('\n', start);
            if (end < 0) end = text.Length;
            ReadParagraph(start, end, font);
            if (end < text.Length) words.Add(new(Nothing, end, 1, 0, IsBlank: false, IsLineEnd: true, MayStartLine: false));
            start = end + 1;
        }
        return new(text, [.. words], [.. rich.Changes], hasTwoWays, WidestLine());
    }

    void ReadParagraph(int start, int end, Font font)
    {
        if (end > start && text[end - 1] == '\r') end--;
        if (hasTwoWays)
        {
            if (levels.Length < text.Length) levels = new byte[text.Length];
            directions.FindLevels(text.AsSpan(start..end), levels.AsSpan(start..end));
        }
        bool mayBreak = false;
        while (start < end)
        {
            byte level = hasTwoWays ? levels[start] : (byte)0;
            bool isBlank = IsBlank(text[start]);
            int next = isBlank ? EndOfBlanks(start, end, level) : EndOfWord(start, end, level);
            var shape = font.Shape(text.AsSpan(start..next), (level & 1) == 1);
            words.Add(new(shape, start, next - start, level, isBlank, IsLineEnd: false, mayBreak && !isBlank));
            mayBreak = isBlank || next < end && BreaksBetween(next);
            start = next;
        }
    }

    static bool IsBlank(char letter) => letter is ' ' or '\t' or '\u3000';

    int EndOfBlanks(int i, int end, byte level)
    {
        while (i < end && IsBlank(text[i]) && IsLevel(i, level)) i++;
        return i;
    }

    int EndOfWord(int i, int end, byte level)
    {
        do i += char.IsHighSurrogate(text[i]) && i + 1 < end ? 2 : 1;
        while (i < end && !IsBlank(text[i]) && IsLevel(i, level) && !BreaksBetween(i));
        return i;
    }

    bool IsLevel(int i, byte level) => !hasTwoWays || levels[i] == level;

    /// <summary>Chinese and Japanese break between any two letters, but not before closing signs or after opening ones.</summary>
    bool BreaksBetween(int i)
    {
        if (!IsIdeograph(i) && !IsIdeograph(i - 1)) return false;
        return !NeverFirst.Contains(text[i]) && !NeverLast.Contains(text[i - 1]) && !IsBlank(text[i - 1]) &&
            CharUnicodeInfo.GetUnicodeCategory(text[i]) is not (UnicodeCategory.NonSpacingMark or UnicodeCategory.Surrogate);
    }

    bool IsIdeograph(int i) => text[i] is >= '\u2E80' and < '\uA000' or >= '\uF900' and < '\uFB00' or >= '\uFF00' and < '\uFFF0';

    float WidestLine()
    {
        float widest = 0, width = 0, blanks = 0;
        foreach (var word in words)
        {
            if (word.IsLineEnd) (width, blanks) = (0, 0);
            else if (word.IsBlank) blanks += word.Width;
            else (width, blanks) = (width + blanks + word.Width, 0);
            widest = Math.Max(widest, width);
        }
        return widest;
    }
}

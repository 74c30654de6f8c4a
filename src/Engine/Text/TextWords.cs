using System.Globalization;
using System.Text;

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
sealed class TextWords
{
    const string NeverFirst = ")]}>,.!?:;%·、。，．！？：；）］｝」』】》〉〕～ー…‥ぁぃぅぇぉっゃゅょァィゥェォッャュョ々", NeverLast = "([{<（［｛「『【《〈〔";
    static readonly ShapedWord Nothing = new([], 0);

    readonly List<TextWord> words = [];
    readonly WritingDirections directions = new();
    byte[] levels = [];

    public string Text { get; private set; } = "";
    public IReadOnlyList<TextWord> Words => words;
    public bool HasTwoWays { get; private set; }

    /// <summary>The widest line if only the text's own line ends count, as a part of the font size.</summary>
    public float Width { get; private set; }

    public void Read(string text, Font font)
    {
        Text = text;
        words.Clear();
        HasTwoWays = WritingDirections.IsNeededFor(text);
        for (int start = 0; start <= text.Length;)
        {
            int end = text.IndexOf('\n', start);
            if (end < 0) end = text.Length;
            ReadParagraph(start, end, font);
            if (end < text.Length) words.Add(new(Nothing, end, 1, 0, IsBlank: false, IsLineEnd: true, MayStartLine: false));
            start = end + 1;
        }
        Width = WidestLine();
    }

    void ReadParagraph(int start, int end, Font font)
    {
        if (end > start && Text[end - 1] == '\r') end--;
        if (HasTwoWays)
        {
            if (levels.Length < Text.Length) levels = new byte[Text.Length];
            directions.FindLevels(Text.AsSpan(start..end), levels.AsSpan(start..end));
        }
        bool mayBreak = false;
        while (start < end)
        {
            byte level = HasTwoWays ? levels[start] : (byte)0;
            bool isBlank = IsBlank(Text[start]);
            int next = isBlank ? EndOfBlanks(start, end, level) : EndOfWord(start, end, level);
            words.Add(new(font.Shape(Text.AsSpan(start..next), (level & 1) == 1), start, next - start, level, isBlank, IsLineEnd: false, mayBreak && !isBlank));
            mayBreak = isBlank || next < end && BreaksBetween(next);
            start = next;
        }
    }

    static bool IsBlank(char letter) => letter is ' ' or '\t' or '\u3000';

    int EndOfBlanks(int i, int end, byte level)
    {
        while (i < end && IsBlank(Text[i]) && IsLevel(i, level)) i++;
        return i;
    }

    int EndOfWord(int i, int end, byte level)
    {
        do i += char.IsHighSurrogate(Text[i]) && i + 1 < end ? 2 : 1;
        while (i < end && !IsBlank(Text[i]) && IsLevel(i, level) && !BreaksBetween(i));
        return i;
    }

    bool IsLevel(int i, byte level) => !HasTwoWays || levels[i] == level;

    /// <summary>Chinese and Japanese break between any two letters, but not before closing signs or after opening ones.</summary>
    bool BreaksBetween(int i)
    {
        if (!IsIdeograph(i) && !IsIdeograph(i - 1)) return false;
        return !NeverFirst.Contains(Text[i]) && !NeverLast.Contains(Text[i - 1]) && !IsBlank(Text[i - 1]) &&
            CharUnicodeInfo.GetUnicodeCategory(Text[i]) is not (UnicodeCategory.NonSpacingMark or UnicodeCategory.Surrogate);
    }

    bool IsIdeograph(int i) => Text[i] is >= '\u2E80' and < '\uA000' or >= '\uF900' and < '\uFB00' or >= '\uFF00' and < '\uFFF0';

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

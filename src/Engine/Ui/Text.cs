using System.Numerics;
using System.Runtime.CompilerServices;

namespace Zererizoz.Engine;

public enum Alignment { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight }

/// <summary>Text in one font and size, with colour tags: <c>&lt;color=#RRGGBB&gt;…&lt;/color&gt;</c>.</summary>
public sealed partial class Text : Graphic
{
    // The line is the same for every font, so that mixed languages stand on one line.
    const float LineHeight = 1.2f, Ascent = 0.96f;

    string content = "";
    Font font;
    TextWords words;
    float fontSize = 24, lineSpacing = 1, bestFitMin = 2, bestFitMax;
    bool hasTags = true, isBold, isSerif, wraps = true, hidesOverflow, fitsBest, wasShown;
    Alignment alignment = Alignment.Center;

    public Text() => TakesTouches = false;

    /// <summary>A template can write "@" and a key: when the text is first shown, <see cref="UserInterface.Words"/> tells what it means.</summary>
    [Setting]
    public string Content
    {
        get => content;
        set => ChangeWords(ref content, value ?? "");
    }

    /// <summary>For what is written again and again, such as a clock: it makes a string only when the words are new.</summary>
    public void Write(ref DefaultInterpolatedStringHandler words)
    {
        if (!words.Text.SequenceEqual(content)) Content = words.ToString();
        words.Clear();
    }

    /// <summary>Off shows colour tags as they are written.</summary>
    [Setting] public bool HasTags { get => hasTags; set => ChangeWords(ref hasTags, value); }

    /// <summary>None is the game's own font.</summary>
    [Setting] public Font Font { get => font; set => ChangeWords(ref font, value); }

    [Setting] public bool IsBold { get => isBold; set => ChangeWords(ref isBold, value); }

    /// <summary>For titles and headings.</summary>
    [Setting] public bool IsSerif { get => isSerif; set => ChangeWords(ref isSerif, value); }

    [Setting] public float FontSize { get => fontSize; set => ChangeLines(ref fontSize, Math.Max(value, 1)); }

    /// <summary>A factor on the distance of the lines.</summary>
    [Setting] public float LineSpacing { get => lineSpacing; set => ChangeLines(ref lineSpacing, value); }

    [Setting] public Alignment Alignment { get => alignment; set => Change(ref alignment, value); }

    /// <summary>Breaks lines at the rectangle's width. Off, only the text's own line ends count.</summary>
    [Setting] public bool Wraps { get => wraps; set => ChangeLines(ref wraps, value); }

    /// <summary>Leaves out lines that don't fit into the height.</summary>
    [Setting] public bool HidesOverflow { get => hidesOverflow; set => Change(ref hidesOverflow, value); }

    /// <summary>Takes the largest size at which all of it fits into the rectangle.</summary>
    [Setting] public bool FitsBest { get => fitsBest; set => ChangeLines(ref fitsBest, value); }

    [Setting] public float BestFitMin { get => bestFitMin; set => ChangeLines(ref bestFitMin, Math.Max(value, 1)); }

    /// <summary>0 is the own font size.</summary>
    [Setting] public float BestFitMax { get => bestFitMax; set => ChangeLines(ref bestFitMax, value); }

    /// <summary>The width of the text without line breaks of ours.</summary>
    public float PreferredWidth => Words.Width * LargestSize;

    /// <summary>The height that the text takes in the rectangle's width.</summary>
    public float PreferredHeight
    {
        get
        {
            Break(LargestSize, Rectangle.RealSize);
            return HeightOf(Lines.Lines.Count, LargestSize);
        }
    }

    /// <summary>A text lets touches through to what it stands on, unless its own object is there to be touched.</summary>
    internal override bool CatchesTouches =>
        TakesTouches || Object.Hears<IClickHandler>() || Object.Hears<IPressHandler>() || Object.Hears<IDragHandler>();

    internal override float? Wanted(Axis axis) => axis == Axis.Horizontal ? PreferredWidth : PreferredHeight;

    float LargestSize => fitsBest && bestFitMax > 0 ? bestFitMax : fontSize;

    Font ShownFont => (font ?? App.Ui.DefaultFont).With((isBold ? FontCut.Bold : FontCut.Plain) | (isSerif ? FontCut.Serif : FontCut.Plain));

    TextWords Words => words ??= App.Ui.TextReading.Read(content, hasTags, ShownFont);

    /// <summary>All texts share one: whoever looks at lines arranges them first.</summary>
    TextLines Lines => App.Ui.TextLines;

    internal override void ObjectShown()
    {
        if (!wasShown && content.StartsWith('@') && App.Ui.Words?.Invoke(content[1..]) is { } found) Content = found;
        wasShown = true;
    }

    void ChangeWords<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        words = null;
        ChangeLines(ref field, value);
    }

    void ChangeLines<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        Change(ref field, value);
        Rectangle.LayoutChanged();
    }

    float HeightOf(int lineCount, float size) => (1 + (lineCount - 1) * lineSpacing) * LineHeight * size;

    /// <summary>Breaks the lines for the rectangle as it is.</summary>
    /// <returns>the font size.</returns>
    float Arrange()
    {
        var box = Rectangle.RealSize;
        float size = LargestSize;
        if (!fitsBest) Break(size, box);
        if (!fitsBest || Fits(size, box)) return size;
        int low = (int)bestFitMin, high = Math.Max((int)size, low);
        while (low < high)
        {
            int middle = (low + high + 1) / 2;
            if (Fits(middle, box)) low = middle;
            else high = middle - 1;
        }
        Break(low, box);
        return low;
    }

    bool Fits(float size, Vector2 box) =>
        Break(size, box) && HeightOf(Lines.Lines.Count, size) <= box.Y + 0.01f && (wraps || Words.Width * size <= box.X + 0.01f);

    bool Break(float size, Vector2 box) => Lines.Break(Words, ShownFont, wraps ? box.X / size : float.PositiveInfinity);
}

using Xunit;

namespace Zererizoz.Engine.Tests;

public sealed class TextTests : IDisposable
{
    readonly UiStage stage = new();
    public void Dispose() => stage.Dispose();

    Text Write(string content, float width = 2000, float height = 2000, float size = 20)
    {
        var text = stage.Box("Box", 0, 0, width, height).Rectangle.Object;
        text.Get<Image>().Destroy();
        stage.Frame();
        var written = text.Add<Text>();
        (written.Alignment, written.FontSize, written.Content) = (Alignment.TopLeft, size, content);
        return written;
    }

    /// <summary>The letters from left to right as the eye finds them.</summary>
    static string Seen(string written)
    {
        var (lines, font) = (new TextLines(), new Font("test"));
        lines.Break(new TextReading().Read(written, hasTags: false, font), font, float.PositiveInfinity);
        return string.Concat(lines.Pieces.OrderBy(p => p.X).SelectMany(p => p.Shape.Glyphs.Select(g => written[p.Start + g.Letter])));
    }

    [Theory]
    [InlineData("abc 123", "abc 123")]
    [InlineData("אבג דה", "הד גבא")]
    [InlineData("אבג 123", "123 גבא")]
    [InlineData("Lv 12 אבג (de) 45", "Lv 12 גבא (de) 45")]
    [InlineData("אב (12/30) גד", "דג )12/30( בא")]
    [InlineData("אב $4.99", "$4.99 בא")]
    public void Letters_run_in_their_own_direction(string written, string seen) => Assert.Equal(seen, Seen(written));

    [Theory]
    [InlineData("aaaa bbbb cccc", 100, "aaaa bbbb |cccc")]
    [InlineData("aaaa\n\nbbbb\n", 100, "aaaa||bbbb|")]
    [InlineData("中文中文,中文文", 100, "中文中文,|中文文")]
    [InlineData("中文中「文中文", 85, "中文中|「文中文")]
    [InlineData("한국어한 국어", 100, "한국어한 |국어")]
    [InlineData("WWWWWWWWWWWW b", 100, "WWWWW|WWWWW|WW b")]
    [InlineData("", 100, "")]
    public void Lines_break_where_a_reader_expects_it(string written, float width, string lines)
    {
        var text = Write(written, width);
        // A new line starts where the next place lies further down.
        string broken =
            string.Concat(written.Select((letter, i) => (i > 0 && text.PlaceOf(i).Y < text.PlaceOf(i - 1).Y - 1 ? "|" : "") + (letter == '\n' ? "" : letter)));
        if (written.EndsWith('\n')) broken += "|";
        Assert.Equal(lines, broken);
        Assert.Equal(24 * lines.Split('|').Length, text.PreferredHeight, 0.1f);
    }

    [Fact]
    public void Every_language_has_its_letters()
    {
        var text = Write("Aé Привет 한국어 日本語ゲーム 語言 العربية ★ e\u0301");
        stage.Frame();
        Assert.Equal("", stage.TakeTold());
        Assert.DoesNotContain(new Font("test").Shape(text.Content.Replace(" ", ""), false).Glyphs, glyph => glyph.Id == 0);
    }

    [Theory]
    [InlineData("a<color=#FF0000>b<color=#00FF0080>c</color>d</color>e", "abcde", "W R G R W")]
    [InlineData("<color=red>a</color>b", "ab", "R W")]
    [InlineData("<color=any>a</color><b>b</b>", "<color=any>a</color><b>b</b>", "W")]
    [InlineData("a<color=#FF0000>b", "ab", "W R")]
    [InlineData("1 < 2 <", "1<2<", "W")]
    public void Colour_tags_colour_and_all_else_stays(string written, string shown, string colors)
    {
        var text = Write(written);
        stage.Frame();
        var corners = ((QuadPass)stage.App.Picture.Passes[0]).Corners;
        var seen = new List<string>();
        for (int i = 0; i < corners.Length; i += 4)
            seen.Add(corners[i].Color switch { { R: 255, G: 255 } => "W", { R: 255 } => "R", { G: 128, A: 128 } => "G", var other => other.ToString() });
        Assert.Equal(shown.Length, seen.Count);
        Assert.Equal(colors, string.Join(" ", seen.Where((c, i) => i == 0 || c != seen[i - 1])));
    }

    [Fact]
    public void Preferred_width_grows_with_each_letter_and_holds_the_text_on_one_line()
    {
        var text = Write("");
        float last = 0;
        foreach (char letter in "Level 12: 한국어 日本")
        {
            text.Content += letter;
            Assert.True(text.PreferredWidth >= last, text.Content);
            last = text.PreferredWidth;
        }
        text.Rectangle.Width = text.PreferredWidth;
        Assert.Equal(24, text.PreferredHeight, 0.1f);
        Assert.True(last > 150);
    }

    [Theory]
    [InlineData("OK", 100, 50, 30, 0, 30)]
    [InlineData("A caption that is much too long for this", 200, 30, 30, 0, 12)]
    [InlineData("OK", 100, 50, 30, 40, 40)]
    [InlineData("OK", 1, 1, 30, 0, 2)]
    public void Best_fit_takes_the_largest_size_that_fits(string written, float width, float height, float size, float max, float expected)
    {
        var text = Write(written, width, height, size);
        (text.FitsBest, text.BestFitMax) = (true, max);
        stage.Frame();
        var corners = ((QuadPass)stage.App.Picture.Passes[0]).Corners.ToArray();
        float drawn = corners.Max(c => c.Point.Y) - corners.Min(c => c.Point.Y);
        var plain = Write(written, width, height, expected);
        text.Object.Destroy();
        stage.Frame();
        corners = ((QuadPass)stage.App.Picture.Passes[0]).Corners.ToArray();
        Assert.Equal(corners.Max(c => c.Point.Y) - corners.Min(c => c.Point.Y), drawn);
    }

    [Fact]
    public void A_game_that_has_ended_gives_its_font_files_back()
    {
        const int Games = 50, FontMegabytes = 19;
        long before = Environment.WorkingSet;
        for (int i = 0; i < Games; i++)
        {
            using var game = new App();
            Assert.Single(new Font("test").Shape("한", false).Glyphs);
        }
        long grown = (Environment.WorkingSet - before) >> 20;
        Assert.True(grown < Games * FontMegabytes / 2, $"{grown} MB are left"); // other tests run meanwhile, and take some, too
    }
}

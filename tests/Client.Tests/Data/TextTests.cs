using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;

namespace Zererizoz.Client.Tests;

/// <summary>What the game's code asks of the texts. What game data asks of them is tested with the realm's data.</summary>
public partial class TextTests
{
    static readonly IReadOnlyDictionary<string, Words> texts = new GameData(new(2026, 1, 1, 0, 0, 0, TimeSpan.Zero), [BuiltContent.Texts]).Texts.All;

    /// <summary>In code, and with a "@" in templates.</summary>
    [GeneratedRegex("\"@?([A-Z][0-9]{2}_[A-Z]+_[0-9]+)\"")]
    private static partial Regex Key();

    /// <summary>The text and what follows it: the values that stand in its places.</summary>
    [GeneratedRegex("""(?:Format\(\s*Config\.Dic\[|\b(?:Toast|Say|Tell)\()"([A-Z0-9_]+)"\]?(?<values>(?:[^()]|\((?<depth>)|\)(?<-depth>))*)\)""")]
    private static partial Regex FormattedText();

    [GeneratedRegex(@"\{(\d+)")]
    private static partial Regex Place();

    static IEnumerable<string> Sources([CallerFilePath] string here = "") =>
        Directory.EnumerateFiles(Path.Combine(here, "../../../../src/Client"), "*.cs", SearchOption.AllDirectories)
            .Concat(Directory.EnumerateFiles(Path.Combine(here, "../../../../content"), "*.xml", SearchOption.AllDirectories)).Select(File.ReadAllText);

    static int PlacesIn(string text) => Place().Matches(text).Select(place => int.Parse(place.Groups[1].Value) + 1).DefaultIfEmpty().Max();

    [Fact]
    public void Every_text_that_code_or_template_names_is_there() =>
        Assert.Empty(Sources().SelectMany(code => Key().Matches(code)).Select(key => key.Groups[1].Value).Distinct().Except(texts.Keys).Order());

    [Fact]
    public void Texts_have_a_place_for_every_value_in_every_language()
    {
        Assert.Empty(texts.Where(text => PlacesIn(text.Value.English) != PlacesIn(text.Value.Korean)).Select(text => text.Key));
        var faults =
            from code in Sources()
            from Match formatted in FormattedText().Matches(code)
            let key = formatted.Groups[1].Value
            where texts.ContainsKey(key) && PlacesIn(texts[key].English) != ValuesIn(formatted.Groups["values"].Value)
            select key;
        Assert.Empty(faults);
    }

    [Theory]
    [InlineData("ko", "A24_BTN_903", "검색"), InlineData("fr", "A24_BTN_903", "Search"), InlineData("ko", "Z00_TXT_001", "Z00_TXT_001")]
    [InlineData("en", "A35_TXT_086", "")]
    public void What_a_server_lacks_is_said_in_the_games_own_words_but_not_what_only_our_realm_does(string language, string key, string said)
    {
        using var app = new App();
        Game.SetUp(app);
        Running.Config.Language = language;
        Running.Config.LoadClientTexts(new WPDClientTexts { clientTexts = [] }.SerializeBase64String());
        Assert.Equal((said, said), (Running.Config.Dic[key], app.Ui.Words(key) ?? key)); // in code, and in a template
    }

    /// <summary>Counts the commas that stand in no inner brackets.</summary>
    static int ValuesIn(string arguments)
    {
        int depth = 0, values = 0;
        foreach (char c in arguments)
        {
            if (c is '(' or '[' or '{') depth++;
            else if (c is ')' or ']' or '}') depth--;
            else if (c == ',' && depth == 0) values++;
        }
        return values;
    }
}

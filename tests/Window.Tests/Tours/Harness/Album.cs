using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using Xunit.Abstractions;
using Zererizoz.Client;
using Zererizoz.Engine;

[assembly: TestCollectionOrderer("Zererizoz.WindowTests.WholeTourLast", "Zererizoz.Window.Tests")]

namespace Zererizoz.WindowTests;

/// <summary>What the pictures of one language have shown in this run of tests, and what else there is.</summary>
sealed partial class Album
{
    static readonly Dictionary<string, Album> ByLanguage = [];
    public static readonly string Project = Path.GetFullPath(Path.Combine(BuiltContent.Folder, "..", ".."));

    readonly HashSet<TemplateLine> elements = [];
    readonly HashSet<string> views = [];
    readonly HashSet<string> tabs = [], chosenTabs = [];

    public static Album Of(string language) => ByLanguage.TryGetValue(language, out var album) ? album : ByLanguage[language] = new();

    public void Note(List<SceneObject> shown, InGameController scene)
    {
        elements.UnionWith(shown.SelectMany(one => one.Origin));
        foreach (var tab in shown.Where(IsTab)) (tab.Get<Toggle>().IsOn ? chosenTabs : tabs).Add(NameOf(tab));
        if (scene != null) views.Add(scene.ControlledView.GetType().Name);
    }

    /// <summary>A tab that leads to another window never stays chosen. The picture of where it leads counts for it.</summary>
    public void NoteTap(SceneObject button)
    {
        if (button != null && IsTab(button)) chosenTabs.Add(NameOf(button));
    }

    static string NameOf(SceneObject tab) => $"the tab {tab.Name} at {tab.Origin[^1]}";

    public IEnumerable<string> Missing =>
        [.. Screens.Except(elements).Select(line => line.ToString()), .. tabs.Except(chosenTabs), .. Modes.Except(views)];

    static bool IsTab(SceneObject one) =>
        one.Get<Toggle>() is { IsInteractable: true } && one.Origin is [{ File: var file }, ..] && Path.GetFileName(file) == "Tab.xml";

    /// <summary>Every way in which a land is played.</summary>
    static IEnumerable<string> Modes =>
        from file in Files("*.land")
        from line in File.ReadLines(file)
        let words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries)
        where words is ["view", _]
        select words[1];

    /// <summary>Every window, dialog and page. The common parts are only what those are made of, and the sheets show the parts.</summary>
    static IEnumerable<TemplateLine> Screens =>
        from file in Files("*.xml")
        let name = Path.GetRelativePath(Project, file)
        where !name.Contains("/common/") && !name.Contains("/sheet/")
        from element in XDocument.Load(file, LoadOptions.SetLineInfo).Descendants()
        where IsScreen(element, Path.GetFileNameWithoutExtension(file))
        select new TemplateLine(name, ((IXmlLineInfo)element).LineNumber);

    static bool IsScreen(XElement element, string file) =>
        element.Name.LocalName is "Dim" or "Dialog" or "WindowFrame"
        || file == "Intro" && (string)element.Parent?.Attribute("name") == "Canvas" && element.Name.LocalName == (string)element.Attribute("name")
        || ScreenName().IsMatch(file) && element.Name.LocalName != "Template" && element.Parent?.Name.LocalName is null or "Template";

    [GeneratedRegex("Panel|Popup|Display")]
    private static partial Regex ScreenName();

    static IEnumerable<string> Files(string pattern) => Directory.GetFiles(Path.Combine(Project, "content"), pattern, SearchOption.AllDirectories).Order();
}

/// <summary>The album is looked through when all other tests have had their turn.</summary>
public sealed class WholeTourLast : ITestCollectionOrderer
{
    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> testCollections) =>
        testCollections.OrderBy(tests => tests.DisplayName.EndsWith(nameof(WholeTour), StringComparison.Ordinal));
}

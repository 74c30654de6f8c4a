using System.Xml;
using System.Xml.Linq;

namespace Zererizoz.Engine;

/// <summary>
/// What all windows share: colours by name, which templates write as "{name}", and styles, which are settings under one name.
/// <code>
/// &lt;Look&gt;
///   &lt;Colors ink="#6D3C1E" gold="#FFD25A" /&gt;
///   &lt;Style name="title" fontSize="34" color="{gold}" /&gt;
/// &lt;/Look&gt;
/// </code>
/// </summary>
sealed class Look
{
    /// <summary>Its asset's name in the game's own resources.</summary>
    public const string AssetName = "common/look";

    static readonly Look Plain = new();

    readonly Dictionary<string, List<(string Name, string Value)>> styles = [];

    Look() { }

    public Look(AssetFile file)
    {
        foreach (var element in XElement.Parse(file.Text).Elements())
        {
            var attributes = element.Attributes().Select(a => (Name: a.Name.LocalName, a.Value)).ToList();
            if (element.Name == "Colors") attributes.ForEach(a => Colors[a.Name] = a.Value);
            else if (element.Name == "Style" && attributes.Find(a => a.Name == "name").Value is { } name)
                styles[name] = attributes.FindAll(a => a.Name != "name");
            else throw new XmlException($"a look has no element '{element.Name}' like this");
        }
    }

    public static Look Of(App app) => app.Resources.Load<Look>(AssetName) ?? Plain;

    public TemplateScope Colors { get; } = new(null);

    /// <returns>none if there is no such style.</returns>
    public List<(string Name, string Value)> Style(string name) => styles.GetValueOrDefault(name);
}

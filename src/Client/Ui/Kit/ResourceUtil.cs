using System.Xml.Linq;

namespace Zererizoz.Client;

/// <summary>Loads what comes with the game instead of being downloaded.</summary>
public static class ResourceUtil
{
    public const string kFolder_Root = "DeduzExample";

    public static SceneObject LoadTemplate(string name) => App.Current.Resources?.Load<SceneObject>($"{kFolder_Root}/Prefabs/{name}");

    /// <returns>the root element; null without such a resource. A malformed text is an error.</returns>
    public static XElement LoadXml(string path) => App.Current.Resources?.Load<string>(path) is { } text ? XElement.Parse(text) : null;

    // --- Called by name only ---

    public static XElement LoadConfig(string name) => LoadXml($"{kFolder_Root}/Config/{name}");
}

namespace Zererizoz.Client;

public static class Copies
{
    /// <summary>Makes a child of a bundle's template.</summary>
    /// <param name="name">with null, it is named like the template.</param>
    public static SceneObject AddCopy(this SceneObject parent, string bundle, string template, string name = null)
    {
        var made = Config.LoadBundleAsset<SceneObject>(bundle, template).Copy(parent);
        made.Name = name ?? template;
        return made;
    }
}

using System.Numerics;

namespace Zererizoz.Client;

/// <summary>
/// Where a scene's picture lies in the world, and the markers that go on it. A map position counts the picture's pixels from its
/// middle: the world's x to the right, its z upwards.
/// </summary>
public static class MapViewUtil
{
    public enum IconType { Default, Player, Npc, Portal, AirPortal, Path, PartyMember }

    public const string Bundle = "gui_map";

    public static readonly Color MonsterIconColor1 = new(255, 176, 5), MonsterIconColor2 = ColorUtility.Red;

    /// <summary>The world's x and z under the middle of each continent's picture.</summary>
    static readonly Vector2[] ContinentOffsets =
    [
        new(8, 10), new(290, 290), new(244, 244), new(225, 193), new(240, 240), new(250, 233), new(250, 248), new(83, -2), new(9, 10),
        new(310, 250), new(358, 283),
    ];

    // --- Coordinates ---

    /// <summary>The point of the world under the picture's middle, times the pixels per unit. Play modes mark it with an object.</summary>
    public static Vector2 GetMapOffset(string sceneName, float pixelsPerUnit)
    {
        if (sceneName == "Town") return ContinentOffsets[0] * pixelsPerUnit;
        if (sceneName.Contains("Region"))
            return sceneName.Split('_') is [_, var number, ..] && int.TryParse(number, out int id) && id >= 1 && id < ContinentOffsets.Length
                ? ContinentOffsets[id] * pixelsPerUnit : default;
        var middle = SceneObject.Named("MapImage_Offset");
        return middle == null ? default : new Vector2(middle.Position.X, middle.Position.Z) * pixelsPerUnit;
    }

    public static Vector2 ToMapPosition(Vector3 position, Vector2 mapOffset, float correctionScale, float pixelsPerUnit) =>
        ToMapPosition(new Vector2(position.X, position.Z), mapOffset, correctionScale, pixelsPerUnit);

    public static Vector2 ToMapPosition(Vector2 position, Vector2 mapOffset, float correctionScale, float pixelsPerUnit) =>
        (position * pixelsPerUnit - mapOffset) * correctionScale;

    public static Vector3 ToWorldPosition(Vector2 mapPosition, Vector2 mapOffset, float height, float correctionScale, float pixelsPerUnit)
    {
        var ground = (mapOffset + mapPosition / correctionScale) / pixelsPerUnit;
        return new(ground.X, height, ground.Y);
    }

    // --- Pictures and markers ---

    public static string PictureOf(string sceneName) => $"MapImage_{sceneName}";

    public static void LoadMapImageSprite(Image image, string sceneName)
    {
        image.Sprite = Config.LoadBundleAsset<Sprite>(Bundle, PictureOf(sceneName));
        image.UseNativeSize();
    }

    /// <returns>null for a kind without a template.</returns>
    public static SceneObject InstantiateIcon(IconType type, SceneObject parent = null)
    {
        var templates = App.Current.Part<IconTemplates>();
        if (templates.GetValueOrDefault(type) == null) templates[type] = Config.LoadBundleAsset<SceneObject>(Bundle, TemplateOf(type));
        return templates[type] == null ? null : templates[type].Copy(parent);
    }

    /// <summary>A marker in its parent's middle, as large as its template whatever the parent's scale.</summary>
    public static SceneObject AddIcon(IconType type, SceneObject parent)
    {
        var icon = InstantiateIcon(type, parent);
        if (icon != null) (icon.LocalPosition, icon.LocalRotation, icon.LocalScale) = (default, Quaternion.Identity, new(1 / parent.LocalScale.X));
        return icon;
    }

    public static SceneObject AddIcon(IconType type, SceneObject parent, Color startColor, Color endColor)
    {
        var icon = AddIcon(type, parent);
        if (icon == null) return null;
        var gradient = icon.Find<Gradient>("Icon");
        (gradient.StartColor, gradient.EndColor) = (startColor, endColor);
        return icon;
    }

    static string TemplateOf(IconType type) => type switch
    {
        IconType.Default => "MapIcon",
        IconType.Player => "PlayerIcon",
        IconType.Npc => "NpcIcon",
        IconType.Portal => "PortalIcon",
        IconType.AirPortal => "PortalAirIcon",
        IconType.Path => "PathIcon",
        IconType.PartyMember => "PartyMemberIcon",
        _ => null,
    };

    sealed class IconTemplates : Dictionary<IconType, SceneObject>;
}

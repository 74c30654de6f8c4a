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
    static readonly Vector2[] m_continentOffsets =
    [
        new(8, 10), new(290, 290), new(244, 244), new(225, 193), new(240, 240), new(250, 233), new(250, 248), new(83, -2), new(9, 10),
        new(310, 250), new(358, 283),
    ];

    // --- Coordinates ---

    /// <summary>The point of the world under the picture's middle, times the pixels per unit. Play modes mark it with an object.</summary>
    public static Vector2 GetMapOffset(string sSceneName, float fPixelPerUnit)
    {
        if (sSceneName == "Town") return m_continentOffsets[0] * fPixelPerUnit;
        if (sSceneName.Contains("Region"))
            return sSceneName.Split('_') is [_, var number, ..] && int.TryParse(number, out int id) && id >= 1 && id < m_continentOffsets.Length
                ? m_continentOffsets[id] * fPixelPerUnit : default;
        var middle = SceneObject.Named("MapImage_Offset");
        return middle == null ? default : new Vector2(middle.Position.X, middle.Position.Z) * fPixelPerUnit;
    }

    public static Vector2 ToMapPosition(Vector3 position, Vector2 mapOffset, float fCorrectionScale, float fPixelPerUnit) =>
        ToMapPosition(new Vector2(position.X, position.Z), mapOffset, fCorrectionScale, fPixelPerUnit);

    public static Vector2 ToMapPosition(Vector2 position, Vector2 mapOffset, float fCorrectionScale, float fPixelPerUnit) =>
        (position * fPixelPerUnit - mapOffset) * fCorrectionScale;

    public static Vector3 ToWorldPosition(Vector2 mapPosition, Vector2 mapOffset, float fHeight, float fCorrectionScale, float fPixelPerUnit)
    {
        var ground = (mapOffset + mapPosition / fCorrectionScale) / fPixelPerUnit;
        return new(ground.X, fHeight, ground.Y);
    }

    // --- Pictures and markers ---

    public static string PictureOf(string sSceneName) => $"MapImage_{sSceneName}";

    public static void LoadMapImageSprite(Image image, string sSceneName)
    {
        image.Sprite = Config.LoadBundleAsset<Sprite>(Bundle, PictureOf(sSceneName));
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

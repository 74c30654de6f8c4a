using System.Numerics;

namespace Zererizoz.Client;

/// <summary>The small map in the corner: it turns with the camera, and the hero stands in its middle.</summary>
public sealed class MapViewHUD : MapView
{
    CameraControl cameraControl;
    float? shownAngle;

    protected override SceneObject HeroGround => Object;

    protected override void SetUp()
    {
        MapGround.LocalScale = new(1 / CorrectionScale);
        MapArea.AnchoredPosition = new(MapOffset, 0);
        MarkGates("Portal", AddPortalIcon);
        MarkGates("AirPortal", AddAirPortalIcon);
    }

    /// <summary>Gates are named like "Portal:12".</summary>
    static void MarkGates(string tag, Action<int, Vector3> mark)
    {
        foreach (var gate in SceneObject.Tagged(tag))
            if (gate.Name.Split(':') is [_, var number] && int.TryParse(number, out int id)) mark(id, gate.Position);
    }

    /// <summary>The picture moves, not the marker.</summary>
    protected override void ShowHeroAt(Vector3 position) => Place(MapGround, new Vector2(position.X, position.Z) * -PixelsPerUnit);

    protected override void LateFrame()
    {
        if (cameraControl == null && Camera.Main != null) cameraControl = Camera.Main.Get<CameraControl>();
        if (cameraControl == null || cameraControl.Angle == shownAngle) return;
        shownAngle = cameraControl.Angle;
        Object.LocalAngles = new(0, 0, cameraControl.Angle + 180);
        foreach (var icon in NpcIcons.Values) Upright(icon);
        foreach (var icon in MonsterIcons.Values) Upright(icon);
    }
}

using System.Numerics;

namespace Zererizoz.Client;

/// <summary>The small map in the corner: it turns with the camera, and the hero stands in its middle.</summary>
public sealed class MapViewHUD : MapView
{
    CameraControl m_cameraControl;
    float? shownAngle;

    protected override SceneObject HeroGround => Object;

    protected override void SetUp()
    {
        m_rtrnfMapImage.LocalScale = new(1 / m_fCorrectionScale);
        m_rtrnfMapOffset.AnchoredPosition = new(m_mapOffset, 0);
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
    protected override void ShowHeroAt(Vector3 position) => Place(m_rtrnfMapImage, new Vector2(position.X, position.Z) * -m_fPixelPerUnit);

    protected override void LateFrame()
    {
        if (m_cameraControl == null && Camera.Main != null) m_cameraControl = Camera.Main.Get<CameraControl>();
        if (m_cameraControl == null || m_cameraControl.Angle == shownAngle) return;
        shownAngle = m_cameraControl.Angle;
        Object.LocalAngles = new(0, 0, m_cameraControl.Angle + 180);
        foreach (var icon in m_dicNpcIcons.Values) Upright(icon);
        foreach (var icon in m_dicMonsterIcons.Values) Upright(icon);
    }
}

namespace Zererizoz.Client;

/// <summary>Keeps the player from touching anything until an answer has come.</summary>
public sealed partial class BusySign : HudBehaviour
{
    [Child("Canvas2/Loading")] SceneObject busySign;

    Routine turning;

    public void SetLoading(bool isActive, bool showIcon)
    {
        busySign.Active = isActive;
        if (isActive) turning ??= Run(TurnIcon(busySign.Find("Icon"), showIcon));
        else
        {
            turning?.Stop();
            turning = null;
        }
    }

    static IEnumerator<Wait> TurnIcon(SceneObject icon, bool showIcon)
    {
        icon.Active = showIcon;
        while (true)
        {
            icon.LocalAngles -= new System.Numerics.Vector3(0, 0, 360 * Clock.FrameLength);
            yield return Wait.Frame;
        }
    }
}

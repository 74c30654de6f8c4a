/*
 * Composes a heading whose second half is coloured, and on the button hides itself before calling
 * the flow, so that the next step finds the panel closed.
 */
namespace Zererizoz.Client;

/// <summary>Says what the game needs the device's permissions for.</summary>
public sealed partial class PermissionPanel : StartPanel
{
    [Child("PopupBackground/Button")] Button next;
    [Child("PopupBackground/Image/Panel1/Text0")] Text heading;

    protected override void Wake()
    {
        heading.Content = $"{Config.Dic["A02_NAME_015"]} <color=#74E521FF>{Config.Dic["A02_NAME_017"]}</color>";
        next.Clicked.On(this, GoOn);
    }

    void GoOn()
    {
        IsOpen = false;
        Flow.AccessAuthority();
    }
}

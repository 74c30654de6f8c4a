/*
 * Gives GameUI a property for each of these HUD pieces, found at the path "." on its own object,
 * so that one piece can reach another through Ui, as in Ui.WarningButtons.ShowHpWarning().
 */
namespace Zererizoz.Client;

// The pieces of the HUD that belong to no single feature.
public sealed partial class GameUI
{
    [Child(".")] public WarningButtons WarningButtons { get; private set; }
    [Child(".")] public WorldTouches WorldTouches { get; private set; }
    [Child(".")] public StatusMeter StatusMeter { get; private set; }
    [Child(".")] public HeroCorner HeroCorner { get; private set; }
    [Child(".")] public MenuMarks MenuMarks { get; private set; }
    [Child(".")] public HudMenus HudMenus { get; private set; }
    [Child(".")] public Overheads Overheads { get; private set; }
    [Child(".")] public TargetPanels TargetPanels { get; private set; }
}

namespace Zererizoz.Client;

/// <summary>The tasks of today, and what was left of yesterday's.</summary>
public sealed partial class PopupAssignmentControl : Behaviour
{
    public void DisplayMenuPage(int nPage) => NotBuilt();
    public void UpdateDisplay1() => NotBuilt();
    public void UpdateViewAdvertisementPopup() => NotBuilt();
}

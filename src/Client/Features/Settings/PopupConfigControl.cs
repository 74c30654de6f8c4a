namespace Zererizoz.Client;

/// <summary>The options.</summary>
public sealed partial class PopupConfigControl : Behaviour
{
    public void SetViewAdsToggle(bool isOn) => NotBuilt();
}

namespace Zererizoz.Client;

/// <summary>The service's web page with notices.</summary>
public sealed partial class PopupNoticeControl : Behaviour
{
    public readonly Signal ClosePopupEvent = new();
}

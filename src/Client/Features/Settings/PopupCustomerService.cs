namespace Zererizoz.Client;

/// <summary>The service's web page for questions.</summary>
public sealed partial class PopupCustomerService : Behaviour
{
    public readonly Signal ClosePopupEvent = new();
}

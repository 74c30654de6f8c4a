namespace Zererizoz.Client;

/// <summary>The service's web page for questions.</summary>
public sealed partial class PopupCustomerService : WebWindow
{
    protected override void Wake() => OpenPage(Config.SystemSettingList.GetValueOrDefault("csUrl", ""));
}

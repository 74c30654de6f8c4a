namespace Zererizoz.Client;

/// <summary>The service's web page with notices.</summary>
public sealed partial class PopupNoticeControl : WebWindow
{
    protected override void Wake() => OpenPage(Config.SystemSettingList.GetValueOrDefault("noticeListUrl", ""));
}

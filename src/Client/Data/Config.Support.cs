namespace Zererizoz.Client;

// Customer support, and what the servers switch on or off.
public partial class ConfigStore
{
    /// <param name="processType">1 the first notice after sign-in, 2 notices and events, 3 customer service.</param>
    public void ShowHelpShift(int processType)
    {
        if (ConnectMode == EnConnectMode.CLIENT_ONLY) return;
        new HelpshiftNACommand
        {
            ServerId = SelectedServerId.ToString(),
            AccountHeroId = SelectedPlayCharacter.CharacterAccountId.ToString(),
            ProcessType = processType,
        }.Run();
    }

    public bool ShowFirstNotice() => IsSwitchedOn("helpshiftSDKYn");
    public bool UseCrashReportSDK() => IsSwitchedOn("CrashReportSDKYn");

    /// <summary>Support is a web page unless the servers say otherwise.</summary>
    public bool ShowHelpShiftWithWebView() => IsSwitchedOn("helpshiftWebViewYn", whenMissing: true);

    public bool IsSwitchedOn(string setting, bool whenMissing = false)
    {
        string value = SystemSettingList.GetValueOrDefault(setting);
        return string.IsNullOrEmpty(value) ? whenMissing : value.ToLowerInvariant() == "y";
    }
}

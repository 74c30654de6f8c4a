namespace Zererizoz.Client;

/// <summary>Asks for the player's age and for his consent to advertisements, and the device for what these need.</summary>
public sealed class ConsentDialog
{
    public const int ToAge = 1, ToAdvertisements = 2;

    static readonly Window<SceneObject> AgreementWindow = new("gui_system", "PopupAgreement") { StaysOpen = true, CloseButtons = [] };

    /// <summary>What the player's tick says while he is asked.</summary>
    bool agrees;

    /// <param name="agreementType">1 asks for the age, 2 for advertisements.</param>
    /// <param name="asksForPermission">whether the device's permission is asked for next.</param>
    public void OpenAgreementPopup(int agreementType, bool asksForPermission)
    {
        if (Ui.Find(AgreementWindow) == null) Ui.Open(AgreementWindow, window =>
        {
            window.Need<Text>("Background/Image/Toggle/AgreeDescription").Content = Say(agreementType == ToAge ? "A01_TXT_099" : "A21_TXT_096");
            var toggle = window.Find<Toggle>("Background/Image/Toggle");
            toggle.Changed.On(Ui, isOn => agrees = isOn);
            agrees = toggle.IsOn = true;
            window.Need<Text>("Background/ButtonAgree/Text").Content = Say("A37_BTN_006");
            Ui.On(window, "Background/ButtonAgree", () => TakeAnswer(agreementType, asksForPermission));
        });
    }

    void TakeAnswer(int agreementType, bool asksForPermission)
    {
        var preferences = App.Current.Preferences;
        if (agreementType == ToAdvertisements && agrees)
        {
            preferences.Set(PreferenceKeys.AgreeViewAds, 1);
            if (asksForPermission && Config.PlatformID != EnPlatformID.IOS) AccessAuthority();
        }
        if (agreementType == ToAge)
        {
            if (agrees) preferences.Set(PreferenceKeys.AgeSetting, 1);
            preferences.Switch(PreferenceKeys.ViewAdsInPlayerSetting, agrees);
            if (!agrees && Ui.ConfigPopup != null) Ui.ConfigPopup.SetViewAdsToggle(false);
        }
        preferences.Save();
        Ui.Close(AgreementWindow);
    }

    /// <summary>The device asks the player for what advertisements need.</summary>
    public void AccessAuthority()
    {
        var question = new AccessAuthorityNACommand();
        question.Run(() => NotePermission(question));
    }

    void NotePermission(AccessAuthorityNACommand question)
    {
        if (Ui.TellFailure(question)) return;
        Config.CheckPermission = question.Response.IsGranted;
        if (!Config.CheckPermission) return;
        App.Current.Preferences.Set(PreferenceKeys.AgreeAccessAuthority, 1);
        App.Current.Preferences.Save();
    }
}

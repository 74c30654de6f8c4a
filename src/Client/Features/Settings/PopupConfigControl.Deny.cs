using static Zererizoz.Client.PreferenceKeys;

namespace Zererizoz.Client;

// The third page: what the player wants to be spared. The server keeps whom he refuses, the device what he doesn't see.
public sealed partial class PopupConfigControl
{
    readonly WindowPart<DenyPage> denyPage = new(Bundle, "Display2");

    void InitDeny(DenyPage page)
    {
        page.Refusals.OnChanged(this, (isOn, type) => SetGameConfig(type, isOn));
        page.Effects.Changed.On(this, isOn => Preferences.Switch(NotLoadingEffectId, isOn));
        page.Heroes.Changed.On(this, OnValueChangedNotLoadingUsers);
        page.Pet.Changed.On(this, OnValueChangedNotLoadingMyPet);
        page.Hints.Changed.On(this, isOn => Preferences.Switch(ShowHelp, isOn));
        page.Advertisements.Changed.On(this, OnValueChangedViewAdsAgree);
        page.Advertisements.Object.Active = Config.CheckCountryCode(Config.CountryCode);
        page.Leave.Clicked.On(this, OpenLeavePopup);
    }

    void GetPlayerPrefsSetting_Deny(DenyPage page)
    {
        page.Refusals.Show(Hero.PartyInviteRefused, Hero.WhisperRefused, Hero.TradeRequestRefused, Hero.DualRequestRefused);
        page.Effects.SetSilently(Preferences.IsOn(NotLoadingEffectId));
        page.Heroes.SetSilently(Preferences.IsOn(NotLoadingUserId));
        page.Pet.SetSilently(Preferences.IsOn(NotLoadingMyPetId));
        page.Hints.SetSilently(Preferences.IsOn(ShowHelp));
        page.Advertisements.SetSilently(Preferences.IsOn(ViewAdsInPlayerSetting));
    }

    public void SetGameConfig(int request, bool isRefused) => GamePreferencesSetting.Raise(request, isRefused);

    void OnValueChangedNotLoadingUsers(bool value)
    {
        Preferences.Switch(NotLoadingUserId, value);
        InGameController.Inst.UpdateNotLoadingUsers(value);
    }

    void OnValueChangedNotLoadingMyPet(bool value)
    {
        Preferences.Switch(NotLoadingMyPetId, value);
        InGameController.Inst.UpdateNotLoadingMyPet(value);
    }

    /// <summary>Who hasn't said that he is of age is asked first, and his answer is what gets stored.</summary>
    void OnValueChangedViewAdsAgree(bool value)
    {
        if (value && !Preferences.Has(AgeSetting)) UiRoot.ConsentDialog.OpenAgreementPopup(ConsentDialog.ToAge, asksForPermission: true);
        else Preferences.Switch(ViewAdsInPlayerSetting, value);
    }

    public void SetViewAdsToggle(bool isOn) => denyPage.Tell(made => made.Advertisements.IsOn = isOn);
}

sealed partial class DenyPage : Behaviour
{
    [Child("Toggles/Toggle0")] Toggle parties;
    [Child("Toggles/Toggle1")] Toggle whispers;
    [Child("Toggles/Toggle2")] Toggle trades;
    [Child("Toggles/Toggle4")] Toggle duels;
    [Child("Toggles/Toggle3")] public Toggle Effects;
    [Child("Toggles/Toggle5")] public Toggle Heroes;
    [Child("Toggles/Toggle6")] public Toggle Pet;
    [Child("Toggles/Toggle7")] public Toggle Hints;
    [Child("Toggles/Toggle8")] public Toggle Advertisements;
    [Child("Button")] public Button Leave;

    /// <summary>By the numbers that the server knows them by.</summary>
    public Toggle[] Refusals => [parties, whispers, trades, duels];
}

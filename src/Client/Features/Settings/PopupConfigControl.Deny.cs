using static Zererizoz.Client.PreferenceKeys;

namespace Zererizoz.Client;

// The third page: what the player wants to be spared. The server keeps whom he refuses, the device what he doesn't see.
public sealed partial class PopupConfigControl
{
    readonly WindowPart<DenyPage> denyPage = new(Bundle, "Display2");

    void PrepareRefusals(DenyPage page)
    {
        page.Refusals.OnChanged(this, (isOn, type) => SetGameConfig(type, isOn));
        page.Effects.Changed.On(this, isOn => Preferences.Switch(NotLoadingEffectId, isOn));
        page.Heroes.Changed.On(this, HideHeroes);
        page.Pet.Changed.On(this, HidePet);
        page.Hints.Changed.On(this, isOn => Preferences.Switch(ShowHelp, isOn));
        page.Advertisements.Changed.On(this, SwitchAdvertisements);
        page.Advertisements.Object.Active = Config.CheckCountryCode(Config.CountryCode);
        page.Leave.Clicked.On(this, OpenLeaveDialog);
    }

    void ShowRefusals(DenyPage page)
    {
        page.Refusals.Show(Hero.PartyInviteRefused, Hero.WhisperRefused, Hero.TradeRequestRefused, Hero.DualRequestRefused);
        page.Effects.SetSilently(Preferences.IsOn(NotLoadingEffectId));
        page.Heroes.SetSilently(Preferences.IsOn(NotLoadingUserId));
        page.Pet.SetSilently(Preferences.IsOn(NotLoadingMyPetId));
        page.Hints.SetSilently(Preferences.IsOn(ShowHelp));
        page.Advertisements.SetSilently(Preferences.IsOn(ViewAdsInPlayerSetting));
    }

    public void SetGameConfig(int request, bool isRefused) => GamePreferencesSetting.Raise(request, isRefused);

    void HideHeroes(bool areHidden)
    {
        Preferences.Switch(NotLoadingUserId, areHidden);
        InGameController.Inst.UpdateNotLoadingUsers(areHidden);
    }

    void HidePet(bool isHidden)
    {
        Preferences.Switch(NotLoadingMyPetId, isHidden);
        InGameController.Inst.UpdateNotLoadingMyPet(isHidden);
    }

    /// <summary>Who hasn't said that he is of age is asked first, and his answer is what gets stored.</summary>
    void SwitchAdvertisements(bool isOn)
    {
        if (isOn && !Preferences.Has(AgeSetting)) Ui.ConsentDialog.OpenAgreementPopup(ConsentDialog.ToAge, asksForPermission: true);
        else Preferences.Switch(ViewAdsInPlayerSetting, isOn);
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

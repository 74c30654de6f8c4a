namespace Zererizoz.Client;

// Diamonds for taking up the offers of others.
public partial class ConfigStore
{
    bool isLoadingFreeCharge;

    public bool OfferwallSetUserIdSuccess { get; set; } = true;
    public OfferwallPlacement PlacementFreeCharge { get; set; }

    /// <summary>Where the law asks for it, the player must be old enough and have advertisements switched on.</summary>
    public bool MayOfferAds => !CheckCountryCode(CountryCode)
        || App.Current.Preferences is var chosen && chosen.Has(PreferenceKeys.AgeSetting) && chosen.GetInt(PreferenceKeys.ViewAdsInPlayerSetting) != 0;

    /// <summary>The player has to agree before he sees the first one.</summary>
    public bool LacksAdConsent => CheckCountryCode(CountryCode) && !App.Current.Preferences.Has(PreferenceKeys.AgreeViewAds);

    public bool UseOfferwall() => !string.IsNullOrEmpty(SystemSettingList.GetValueOrDefault("offerwall_aos"));

    /// <param name="mayRepeat">off reports the point only once ever.</param>
    public void SendOfferwallTracking(string point, bool mayRepeat)
    {
        if (UseOfferwall() && (mayRepeat || IsFirstTime(point))) App.Current.Part<Offerwall>().TrackEvent(point, 0);
    }

    /// <summary>The hero's total level has risen.</summary>
    public void TrackLevel(int level)
    {
        if (!UseOfferwall()) return;
        App.Current.Part<Offerwall>().SetLevel(level);
        if (level >= 50)
        {
            SendTrackEvent("Lv50");
            SendOfferwallTracking("Lv50", mayRepeat: false);
        }
        for (int i = 0; i < level / 100; i++) SendTrackEvent($"Lv{level / 100 * 100}");
        for (int i = 0; i < level / 50; i++) SendOfferwallTracking($"Lv{level / 50 * 50}", mayRepeat: false);
    }

    /// <summary>Connects once, if the servers name a key for it.</summary>
    public void InitOfferwall()
    {
        if (!UseOfferwall()) return;
        var offerwall = App.Current.Part<Offerwall>();
        if (offerwall.IsConnected) return;
        offerwall.Connect(SystemSettingList.GetValueOrDefault(PlatformID == EnPlatformID.IOS ? "offerwall_ios" : "offerwall_aos"));
        SetOfferwallPlacementEvent();
    }

    /// <summary>Tells the service who plays: it pays that hero. Its free offers are fetched then, too.</summary>
    public void SetOfferwallUser()
    {
        if (!UseOfferwall()) return;
        var offerwall = App.Current.Part<Offerwall>();
        if (!offerwall.IsConnected) return;
        var hero = SelectedPlayCharacter;
        List<string> groups = [$"{hero.VIPLevel}", $"{hero.CharacterId}", $"{hero.BattlePower}", $"{SelectedServerId}", SelectedServerTimeZone];
        var preferences = App.Current.Preferences;
        if (preferences.Has(PreferenceKeys.Language)) groups.Add(preferences.GetText(PreferenceKeys.Language));
        offerwall.SetUser($"{SelectedVirtualServerId}:{hero.CharacterAccountId}", hero.TotalLevel, groups, isKnown =>
        {
            OfferwallSetUserIdSuccess = isKnown;
            RequestContent(PlacementFreeCharge = new("freecharge"));
        });
    }

    /// <summary>Keeps the placements filled. Called once, when the game starts with an offerwall.</summary>
    public void SetOfferwallPlacementEvent()
    {
        var offerwall = App.Current.Part<Offerwall>();
        offerwall.ContentDismissed += RequestContent;
        offerwall.ContentReady += EndLoading;
        offerwall.RequestFailed += EndLoading;
    }

    void EndLoading(OfferwallPlacement placement)
    {
        if (placement == PlacementFreeCharge) isLoadingFreeCharge = false;
    }

    public void RequestContent(OfferwallPlacement placement)
    {
        if (placement == PlacementFreeCharge)
        {
            if (isLoadingFreeCharge) return;
            isLoadingFreeCharge = true;
        }
        placement.RequestContent();
    }

    /// <returns>whether there was something to show. If not, it is on its way.</returns>
    public bool ShowOfferwallPlacement(OfferwallPlacement placement)
    {
        if (placement == null || !App.Current.Part<Offerwall>().IsConnected) return false;
        if (placement.IsContentReady) placement.Show();
        else RequestContent(placement);
        return placement.IsContentReady;
    }
}

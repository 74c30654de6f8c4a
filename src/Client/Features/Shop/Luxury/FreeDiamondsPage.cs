namespace Zererizoz.Client;

/// <summary>The services in which a player earns diamonds without paying.</summary>
public sealed partial class FreeDiamondsPage : Behaviour
{
    const int Placement = 1, OfferWall = 2, TabsAtOnce = 6;

    [Child("ToolList/List")] Tabs offers;
    [Child("ToolList/LeftArrow")] Button back;
    [Child("ToolList/RightArrow")] Button forth;
    [Child("Ground/View/Image")] Image picture;
    [Child("Paper/TextDescription")] Text heading;
    [Child("Paper/TextDescription2")] Text description;
    [Child("Button")] Button open;

    int firstTab;

    static List<FreeCharge> All => Config.FreeChargeList ?? [];
    static bool LacksAccess => Config.PlatformID != EnPlatformID.IOS && !App.Current.Preferences.Has(PreferenceKeys.AgreeAccessAuthority);

    public void Begin()
    {
        if (Config.LacksAdConsent) Ui.ConsentDialog.OpenAgreementPopup(ConsentDialog.ToAdvertisements, asksForPermission: true);
        else if (LacksAccess) Ui.ConsentDialog.AccessAuthority();
        offers.Label(All.Select(offer => Say(offer.NameKey)));
        offers.Changed.On(this, Show);
        back.Object.Active = forth.Object.Active = All.Count > TabsAtOnce;
        back.Does(() => Turn(-TabsAtOnce));
        forth.Does(() => Turn(TabsAtOnce));
        Turn(0);
        if (All.Count > 0) offers.Show(0);
    }

    void Turn(int by)
    {
        if (firstTab + by >= 0 && firstTab + by < All.Count) firstTab += by;
        for (int tab = 0; tab < All.Count; tab++) offers[tab].Object.Active = tab >= firstTab && tab < firstTab + TabsAtOnce;
    }

    void Show(int tab)
    {
        var offer = All[tab];
        picture.ShowFetched(Config.FreeChargeBackgroundList, offer.ServiceId, offer.ImageUrl, () => offers.Current == tab);
        if (offer.ServiceId == Placement) (heading.Content, description.Content) = (Say("A33_TXT_006"), Say("A33_TXT_007"));
        if (offer.ServiceId == OfferWall) (heading.Content, description.Content) = (Say("A33_TXT_012"), Say("A33_TXT_013"));
        open.Does(() =>
        {
            if (Open(offer.ServiceId) is { } refusal) Ui.Tell(refusal);
        });
    }

    /// <returns>the key of why it doesn't open; null if it does.</returns>
    static string Open(int serviceId)
    {
        if (Config.LacksAdConsent || LacksAccess)
        {
            Ui.ConsentDialog.OpenAgreementPopup(ConsentDialog.ToAdvertisements, asksForPermission: true);
            return "A01_TXT_100";
        }
        if (Whereabouts.InScene != PlayerLocation.Town) return "A21_TXT_087";
        if (serviceId == Placement)
            return !Config.OfferwallSetUserIdSuccess ? "A21_TXT_088" : Config.ShowOfferwallPlacement(Config.PlacementFreeCharge) ? null : "A21_TXT_089";
        if (serviceId == OfferWall) Requests.OpenFyberOfferWall();
        return null;
    }
}

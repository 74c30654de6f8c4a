namespace Zererizoz.Client;

// The first tab: the members, the settings, those who want to join, and an invitation that waits.
public sealed partial class PopupPartyControl
{
    [Child("PopupBackground/Display0/ButtonCreate")] Button create;
    [Child("PopupBackground/Display0/InParty")] SceneObject partyControls;
    [Child("PopupBackground/Display0/InParty/ButtonExit")] Button exit;
    [Child("PopupBackground/Display0/InParty/ButtonStandBy")] Button standBy;
    [Child("PopupBackground/Display0/InParty/ButtonStandBy/ContentsNoticeMark")] SceneObject standByMark;
    [Child("PopupBackground/Display0/InParty/Toggle")] Toggle autoAccept;
    [Child("PopupBackground/Display0/InParty/DropMenu")] Button dropMenu;
    [Child("PopupBackground/Display0/InParty/DropMenu/Label")] Text distribution;
    [Child("PopupBackground/Display0/InParty/Template")] SceneObject distributionMenu;

    readonly WindowPart<HeroList> applicationWindow = new("gui_party", "Display3");
    List<ListedHero> applications = [];
    SceneObject alert;

    void WakeOwnParty()
    {
        create.Clicked.On(this, SendPartyCreateEvent.Raise);
        exit.Clicked.On(this, SendPartyExitEvent.Raise);
        standBy.Clicked.On(this, SendPartyApplicationListEvent.Raise);
        members.On(Fourth, member => SendPartyChangeMasterEvent.Raise(member.Id));
        members.On(Banish, member => SendPartyBanishEvent.Raise(member.Id));
        dropMenu.Clicked.On(this, () => distributionMenu.Active = !distributionMenu.Active);
        members.MenuOpened.On(this, () => distributionMenu.Active = false);
        autoAccept.Changed.On(this, isOn => ChangeSettings(acceptsAutomatically: isOn));
        foreach (var (index, item) in distributionMenu.GetInChildren<Button>(hidden: true).Index())
            item.Clicked.On(this, () => ChangeSettings(distribution: LootSharing.InTurn + index));
    }

    /// <summary>The other setting is as the player has set it last.</summary>
    void ChangeSettings(bool? acceptsAutomatically = null, int? distribution = null)
    {
        var (party, asked) = (Hero.MyParty, Config.ListSendedCommands.Last<PartySettingsChangeCommandBody>());
        SendPartySettingChangeEvent.Raise(
            acceptsAutomatically ?? asked?.autoAccept ?? party.AutoAccept, distribution ?? asked?.distributionType ?? party.DistributeType);
    }

    public void DisplayMyParty()
    {
        var party = Hero.MyParty;
        (create.Object.Active, partyControls.Active, distributionMenu.Active) = (party == null, party != null, false);
        if (shownTab == OwnParty) members.Show(party?.PartyMemberList.Select(ListedHero.Of) ?? []);
        if (party != null) ShowSettings(party);
        else if (Hero.PartyInvitationInstanceId != 0) OpenAlertPopup();
    }

    /// <summary>Menus that the player has opened since stay open.</summary>
    public void UpdatePartySettingsChange()
    {
        if (!GameUI.HasTurnedAway) DisplayMyParty();
        else if (Hero.MyParty is { } party) ShowSettings(party);
    }

    void ShowSettings(Party party)
    {
        bool leads = party.IsLeader(Hero.CharacterAccountId);
        if (members.Menu[Banish].Object.Active != leads) members.Menu.TakeAway(); // the items that stay come to lie elsewhere
        distribution.Content = party.DistributeTypeName;
        autoAccept.SetSilently(party.AutoAccept);
        autoAccept.IsInteractable = dropMenu.IsInteractable = members.Menu[Fourth].Object.Active = members.Menu[Banish].Object.Active = leads;
        standByMark.Active = leads && party.ApplicationList.Count > 0; // who led for somebody else answers them no more
    }

    // --- Applications ---

    public void EventPartyApplicationReceived() => standByMark.Active = true;

    public void UpdatePartyApplicationList(PDPartyApplication[] partyApplications)
    {
        applications = [.. partyApplications.Select(ListedHero.Of)];
        ShowApplications();
    }

    public void UpdatePartyAccept(long appId)
    {
        UpdatePartyReject(appId);
        DisplayMyParty();
    }

    public void UpdatePartyReject(long appId)
    {
        applications.RemoveAll(application => application.Key == appId);
        ShowApplications();
    }

    void ShowApplications()
    {
        if (!applicationWindow.IsAwaited) return;
        if (applications.Count > 0) App.Ui.Surprise(); // another one may come to lie under his finger
        var shown = applicationWindow.Show(dialogs, list =>
        {
            OfferCompany(list);
            list.Object.Need<Button>("ButtonClose").Clicked.On(this, CloseApplications);
        });
        shown.Menu.Hide(); // the cards have buttons, which move now, and not when he has closed it
        shown.Show(applications, (card, application) =>
        {
            card.Need<Button>("Buttons/Button0").Does(() => SendPartyAcceptEvent.Raise(application.Key));
            card.Need<Button>("Buttons/Button1").Does(() => SendPartyRejectEvent.Raise(application.Key));
        });
    }

    void CloseApplications()
    {
        applicationWindow.Hide();
        standByMark.Active = false;
    }

    // --- An invitation ---

    public void OpenAlertPopup()
    {
        if (Hero.PartyInvitationInstanceId == 0) return;
        if (alert == null) MakeAlert();
        alert.Need<Text>("PopupBackground/Display/Text").Content = $"{Say("A17_TXT_050", Hero.PartyInvitationMasterName)}\n{Say("A17_TXT_051")}";
        alert.Active = true;
    }

    void MakeAlert()
    {
        alert = dialogs.AddCopy("gui_party", "PopupAlert");
        alert.Need<Button>("PopupBackground/ButtonApply").Clicked.On(this, () => SendPartyInvitationAcceptEvent.Raise(Hero.PartyInvitationInstanceId));
        foreach (var button in alert.GetInChildren<Button>()) button.Clicked.On(this, CloseAlert);
    }

    /// <summary>The server isn't told of a no: the invitation runs out.</summary>
    void CloseAlert()
    {
        Hero.ForgetPartyInvitation();
        SetPartyInvitationNotice.Raise(false);
        alert.Active = false;
    }
}

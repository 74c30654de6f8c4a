namespace Zererizoz.Client;

/// <summary>The hero's party, those who want to join it, and the parties and heroes around.</summary>
public sealed partial class PopupPartyControl : Behaviour
{
    public readonly Signal SendPartyCreateEvent = new(), SendPartyExitEvent = new(), SendMyPartyEvent = new(), SendPartyApplicationListEvent = new();
    public readonly Signal SendPartySurroundingPartyListEvent = new(), SendPartySurroundingUserListEvent = new();

    /// <summary>With the id of a party.</summary>
    public readonly Signal<long> SendPartyApplyEvent = new(), SendPartyInvitationAcceptEvent = new();

    /// <summary>With the id of an application.</summary>
    public readonly Signal<long> SendPartyAcceptEvent = new(), SendPartyRejectEvent = new();

    /// <summary>With the id of a hero.</summary>
    public readonly Signal<int> SendPartyBanishEvent = new(), SendPartyChangeMasterEvent = new(), SendPartyInviteEvent = new(), InquiryHeroEvent = new();

    /// <summary>Whether applications are accepted by themselves, and how loot is shared.</summary>
    public readonly Signal<bool, int> SendPartySettingChangeEvent = new();

    public readonly Signal<bool> SetPartyInvitationNotice = new();
    public readonly Signal<int, int, string> SendFriendAddEvent = new();
    public readonly Signal<string> GoWhisperEvent = new();

    const int OwnParty = 0, Parties = 1, Heroes = 2; // the tabs

    /// <summary>The items of the cards' menus. The fourth is the list's own.</summary>
    const int Inspect = 0, Whisper = 1, Befriend = 2, Fourth = 3, Banish = 4;

    [Child("PopupBackground/Toggles")] SceneObject tabRow;
    [Child("PopupBackground/Display0")] HeroList members;
    [Child("PopupBackground/Display1")] HeroList parties;
    [Child("PopupBackground/Display2")] HeroList heroes;
    [Child("PopupBackground/Display1/ButtonRefresh")] Button refreshParties;
    [Child("PopupBackground/Display2/ButtonRefresh")] Button refreshHeroes;
    [Child("Popup")] SceneObject dialogs;

    int shownTab;

    protected override void Wake()
    {
        Toggles.In(tabRow).OnChosen(this, ShowTab);
        foreach (var list in new[] { members, parties, heroes }) OfferCompany(list);
        parties.On(Fourth, party => SendPartyApplyEvent.Raise(party.Key));
        heroes.On(Fourth, hero => SendPartyInviteEvent.Raise(hero.Id));
        refreshParties.Clicked.On(this, SendPartySurroundingPartyListEvent.Raise);
        refreshHeroes.Clicked.On(this, SendPartySurroundingUserListEvent.Raise);
        WakeOwnParty();
        parties.Object.Active = heroes.Object.Active = false;
    }

    void OfferCompany(HeroList list)
    {
        list.On(Inspect, hero => InquiryHeroEvent.Raise(hero.Id));
        list.On(Whisper, hero => GoWhisperEvent.Raise(hero.Badge.Name));
        list.On(Befriend, hero => SendFriendAddEvent.Raise(hero.Id, FriendKind.Befriended, hero.Badge.Name));
    }

    public void EntryAction() => TurnTo(OwnParty);

    void TurnTo(int tab) => Toggles.In(tabRow)[tab].IsOn = true;

    void ShowTab(int tab)
    {
        shownTab = tab;
        foreach (var (number, list) in new[] { members, parties, heroes }.Index())
        {
            list.Object.Active = number == tab;
            list.Menu.Hide();
        }
        AskForTab();
    }

    void AskForTab()
    {
        if (shownTab == OwnParty) AskForParty();
        else if (shownTab == Parties) SendPartySurroundingPartyListEvent.Raise();
        else SendPartySurroundingUserListEvent.Raise();
    }

    /// <summary>Asks anew for the list that is in view.</summary>
    public void Relist()
    {
        if (applicationWindow.IsShown) SendPartyApplicationListEvent.Raise();
        else AskForTab();
    }

    void AskForParty()
    {
        if (Hero.MyParty != null) SendMyPartyEvent.Raise();
        else DisplayMyParty();
    }

    public void ReturnToMyParty()
    {
        if (shownTab == OwnParty) AskForParty();
        else TurnTo(OwnParty);
    }

    // --- Replies and events. A tab that is hidden asks anew when it is shown. ---

    public void UpdatePartySurroundingPartyList(PDPartyInstance[] partyInstances)
    {
        if (shownTab == Parties) parties.Show(partyInstances.Select(ListedHero.Of));
    }

    public void UpdatePartySurroundingUserList(PDAccountHeroSimple[] users)
    {
        if (shownTab == Heroes) heroes.Show(users.Select(ListedHero.Of));
    }

    public void UpdatePartyApply(bool isAccepted)
    {
        if (!isAccepted) return;
        ReturnToMyParty();
        SendPartySurroundingPartyListEvent.Raise();
    }

    /// <summary>Somebody has joined the party or left it, and may be invited no more, or again.</summary>
    public void ShowMembers()
    {
        DisplayMyParty();
        SendPartySurroundingUserListEvent.Raise();
    }

    // --- Called by name only ---

    public void EventPartyMemberEnter() => ShowMembers();
    public void EventPartyMemberExit() => ShowMembers();
    public void EventPartyApplicationAccepted() => ReturnToMyParty();
    public void EventPartyMemberBanished() => ReturnToMyParty();
    public void EventPartySettingChange() => ReturnToMyParty();
    public void EventPartyInvite() => OpenAlertPopup();
    public void UpdatePartyInvite() => SendPartySurroundingUserListEvent.Raise();
    public void InquiryCharater(int accountHeroId) => InquiryHeroEvent.Raise(accountHeroId);
    public void WhisperToCharacter(string heroName) => GoWhisperEvent.Raise(heroName);
}

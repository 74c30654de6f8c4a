/*
 * Shows the state of the party in its window and on the play screen, and passes the player's
 * wishes on to the server. The window raises events that Listen connects to Requests; replies and
 * server events come back through the Update and Event methods, which refresh the window only
 * while it is open. News that arrives while it is closed lights partyMark instead. The member
 * count in HeroCorner is refreshed apart from the window, so Hero.MyParty has to be up to date
 * before these methods are called.
 */
namespace Zererizoz.Client;

// The party's window, and the button on the play screen that counts the members and tells when there is news.
public sealed partial class GameUI
{
    /// <summary>
    /// The one key by which the window is opened, found, updated and closed here.
    /// </summary>
    static readonly Window<PopupPartyControl> PartyWindow = new("gui_party", "PanelPopupParty");

    /// <summary>
    /// Bound by its path in the scene, so renaming or moving an object along that path must be
    /// followed here.
    /// </summary>
    [Child("Canvas/PanelCharacterInfo/ButtonParty/ContentsNoticeMark")] SceneObject partyMark;

    /// <summary>
    /// Null while the window isn't open; the mark depends on this.
    /// </summary>
    public PopupPartyControl PartyPopup => Find(PartyWindow);

    public void OpenPartyPopup()
    {
        Open(PartyWindow, window =>
        {
            Log.Info("OpenPartyPopup");
            // Listening comes before EntryAction, so that a request raised on entry already has a
            // receiver.
            Listen(window);
            window.EntryAction();
        });
        // Whoever opens the window sees the news, so the mark goes out.
        NoticePartyTransition(false);
    }

    void Listen(PopupPartyControl window)
    {
        window.SendPartyCreateEvent.On(this, Requests.SendPartyCreate);
        window.SendPartyExitEvent.On(this, Requests.SendPartyExit);
        window.SendMyPartyEvent.On(this, Requests.SendMyParty);
        window.SendPartyApplyEvent.On(this, Requests.SendPartyApply);
        window.SendPartyAcceptEvent.On(this, Requests.SendPartyAccept);
        window.SendPartyRejectEvent.On(this, Requests.SendPartyReject);
        window.SendPartyBanishEvent.On(this, Requests.SendPartyBanish);
        window.SendPartyChangeMasterEvent.On(this, Requests.SendPartyChangeMaster);
        window.SendPartySettingChangeEvent.On(this, Requests.SendPartySettingsChange);
        window.SendPartyInviteEvent.On(this, Requests.SendPartyInvite);
        // Goes through the method of this class, not straight to Requests, so that the stored
        // invitation is forgotten too.
        window.SendPartyInvitationAcceptEvent.On(this, SendPartyInvitationAccept);
        window.SendPartyApplicationListEvent.On(this, Requests.SendPartyApplicationList);
        window.SendPartySurroundingPartyListEvent.On(this, Requests.SendPartySurroundingPartyList);
        window.SendPartySurroundingUserListEvent.On(this, Requests.SendPartySurroundingUserList);
        // Lets the window itself switch the mark on the play screen.
        window.SetPartyInvitationNotice.On(this, NoticePartyTransition);
        window.SendFriendAddEvent.On(this, Requests.SendFriendAdd);
        window.GoWhisperEvent.On(this, GoWhisper);
        window.InquiryHeroEvent.On(this, InquiryCharacter);
    }

    public void ClosePartyPopup() => Close(PartyWindow);

    public void NoticePartyTransition(bool isMarked) => partyMark.Active = isMarked;

    /// <summary>An open window shows the news; otherwise the mark says that there is some.</summary>
    void TellPartyNews(Action<PopupPartyControl> show)
    {
        WhenOpen(PartyWindow, show);
        // Open gives false and puts the mark out, closed gives true and lights it. It is tested
        // after show has run.
        NoticePartyTransition(PartyPopup == null);
    }

    // --- What the player asks for ---

    public void SendPartyInvitationAccept(long partyInstanceId)
    {
        // Forgotten on the answer, without waiting for the server's reply; rejecting does the
        // same.
        Hero.ForgetPartyInvitation();
        Requests.SendPartyInvitationAccept(partyInstanceId);
    }

    public void SendPartyInvitationReject(long partyInstanceId)
    {
        Hero.ForgetPartyInvitation();
        Requests.SendPartyInvitationReject(partyInstanceId);
    }

    // --- What comes of it ---

    internal void RelistParty() => WhenOpen(PartyWindow, window => window.Relist());
    public void UpdatePartySettingsChange() => WhenOpen(PartyWindow, window => window.UpdatePartySettingsChange());
    /// <summary>
    /// A banished member changes the number, so the count is renewed as well; a change of leader,
    /// below, leaves the number alone and needs only the window.
    /// </summary>
    public void UpdatePartyBanish() => Recount(window => window.DisplayMyParty());
    public void UpdatePartyChangeMaster() => WhenOpen(PartyWindow, window => window.DisplayMyParty());
    public void UpdatePartyAccept(long appId) => WhenOpen(PartyWindow, window => window.UpdatePartyAccept(appId));
    public void UpdatePartyReject(long appId) => WhenOpen(PartyWindow, window => window.UpdatePartyReject(appId));
    /// <summary>
    /// The list goes to the window and isn't kept here, so it is dropped when the window is closed.
    /// The lists of surroundings do the same.
    /// </summary>
    public void UpdatePartyApplicationList(PDPartyApplication[] apps) => WhenOpen(PartyWindow, window => window.UpdatePartyApplicationList(apps));
    public void UpdatePartySurroundingPartyList(PDPartyInstance[] parties) => WhenOpen(PartyWindow, window => window.UpdatePartySurroundingPartyList(parties));
    public void UpdatePartySurroundingUserList(PDAccountHeroSimple[] users) => WhenOpen(PartyWindow, window => window.UpdatePartySurroundingUserList(users));

    public void UpdatePartyCreate() => Recount(window => window.DisplayMyParty());
    public void UpdateMyParty() => Recount(window => window.DisplayMyParty());
    public void UpdatePartyApply(bool isAccepted) => Recount(window => window.UpdatePartyApply(isAccepted));

    /// <summary>
    /// For changes in the number of members: the count on the play screen is renewed even if the
    /// window is closed. SetPartyMemberCount is given no number, so the party must have changed
    /// before.
    /// </summary>
    void Recount(Action<PopupPartyControl> show)
    {
        WhenOpen(PartyWindow, show);
        HeroCorner.SetPartyMemberCount();
    }

    public void UpdatePartyExit()
    {
        Recount(window => window.DisplayMyParty());
        // Null takes the party's training ranking away from the current mode, as the hero has no
        // party any more.
        TellMode(mode => mode.UpdateBossAnnihiliationTrainingPartyRanking(null));
    }

    public void UpdatePartyInvite()
    {
        // The answer goes to DetailWindow, not to the party window. The count follows because an
        // invitation can found a party: from none to the hero alone.
        WhenOpen(DetailWindow, window => window.UpdatePartyInvite());
        HeroCorner.SetPartyMemberCount();
    }

    public void UpdatePartyInvitationAccept()
    {
        TellOfMembers(window => window.DisplayMyParty());
        Tell("A17_TXT_075");
    }

    public void UpdatePartyInvitationReject() => Tell("A17_TXT_078");

    // --- What others do ---

    public void EventPartyMemberEnter() => TellOfMembers(window => window.ShowMembers());
    public void EventPartyMemberExit() => TellOfMembers(window => window.ShowMembers());
    public void EventPartyApplicationAccepted() => TellOfMembers(window => window.ReturnToMyParty());
    /// <summary>
    /// The number of members stays the same and the mark isn't touched, unlike with the events
    /// above.
    /// </summary>
    public void EventPartyMasterChanged() => WhenOpen(PartyWindow, window => window.DisplayMyParty());
    public void EventPartySettingsChange() => WhenOpen(PartyWindow, window => window.ReturnToMyParty());

    /// <summary>
    /// News of members reaches the player in two ways: in the window or by the mark, and by the
    /// count in either case.
    /// </summary>
    void TellOfMembers(Action<PopupPartyControl> show)
    {
        TellPartyNews(show);
        HeroCorner.SetPartyMemberCount();
    }

    /// <summary>It is news only for the leader, who decides.</summary>
    public void EventPartyApplicationReceived()
    {
        WhenOpen(PartyWindow, window => window.EventPartyApplicationReceived());
        // Without a party the left side is null, which isn't true, so the mark stays as it was.
        if (Hero.MyParty?.IsLeader(Hero.CharacterAccountId) == true) NoticePartyTransition(PartyPopup == null);
    }

    public void EventPartyMemberBanished()
    {
        Recount(window => window.ReturnToMyParty());
        // The mark goes out even if the window is closed, as older news concerned a party that he
        // is no longer in.
        NoticePartyTransition(false);
    }

    /// <summary>Where the game doesn't ask at once, the invitation waits in the window.</summary>
    internal void ShowInvitationQuietly()
    {
        if (PartyPopup != null) PartyPopup.OpenAlertPopup();
        else NoticePartyTransition(true);
    }

    /// <summary>
    /// One instance for both sides: the join waits on a flag in it, and SetForcedJoinPartyDungeon
    /// must set the flag of that same object.
    /// </summary>
    public ForcedJoin ForcedJoin { get; } = new();

    // --- Called by name only ---

    public void SetPartyInvitationNotice(bool hasNotice) => NoticePartyTransition(hasNotice);
    public void SetForcedJoinPartyDungeon(bool hasList) => ForcedJoin.SetForcedJoinPartyDungeon(hasList);
    public void EventPartyInvite(SEBPartyInviteEventBody body) => InvitationAlert.EventPartyInvite(body);
}

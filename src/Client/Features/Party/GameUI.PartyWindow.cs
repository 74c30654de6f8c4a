namespace Zererizoz.Client;

// The party's window, and the button on the play screen that counts the members and tells when there is news.
public sealed partial class GameUI
{
    static readonly Window<PopupPartyControl> PartyWindow = new("gui_party", "PanelPopupParty");

    [Child("Canvas/PanelCharacterInfo/ButtonParty/ContentsNoticeMark")] SceneObject partyMark;

    public PopupPartyControl m_popPartyCtrl => Find(PartyWindow);

    public void OpenPartyPopup()
    {
        Open(PartyWindow, window =>
        {
            Log.Info("OpenPartyPopup");
            Listen(window);
            window.EntryAction();
        });
        NoticePartyTransition(false);
    }

    void Listen(PopupPartyControl window)
    {
        window.SendPartyCreateEvent.On(this, SendPartyCreate);
        window.SendPartyExitEvent.On(this, SendPartyExit);
        window.SendMyPartyEvent.On(this, SendMyParty);
        window.SendPartyApplyEvent.On(this, SendPartyApply);
        window.SendPartyAcceptEvent.On(this, SendPartyAccept);
        window.SendPartyRejectEvent.On(this, SendPartyReject);
        window.SendPartyBanishEvent.On(this, SendPartyBanish);
        window.SendPartyChangeMasterEvent.On(this, SendPartyChangeMaster);
        window.SendPartySettingChangeEvent.On(this, SendPartySettingsChange);
        window.SendPartyInviteEvent.On(this, SendPartyInvite);
        window.SendPartyInvitationAcceptEvent.On(this, SendPartyInvitationAccept);
        window.SendPartyApplicationListEvent.On(this, SendPartyApplicationList);
        window.SendPartySurroundingPartyListEvent.On(this, SendPartySurroundingPartyList);
        window.SendPartySurroundingUserListEvent.On(this, SendPartySurroundingUserList);
        window.SetPartyInvitationNotice.On(this, SetPartyInvitationNotice);
        window.SendFriendAddEvent.On(this, SendFriendAdd);
        window.GoWhisperEvent.On(this, GoWhisper);
        window.InquiryHeroEvent.On(this, InquiryCharacter);
    }

    public void ClosePartyPopup() => Close(PartyWindow);

    public void NoticePartyTransition(bool bTransition) => partyMark.Active = bTransition;
    public void SetPartyInvitationNotice(bool bNotice) => partyMark.Active = bNotice;

    /// <summary>An open window shows the news; otherwise the mark says that there is some.</summary>
    void TellPartyNews(Action<PopupPartyControl> show)
    {
        WhenOpen(PartyWindow, show);
        NoticePartyTransition(m_popPartyCtrl == null);
    }

    // --- What the player asks for ---

    public void SendPartyCreate() => _controller.SendPartyCreate();
    public void SendPartyExit() => _controller.SendPartyExit();
    public void SendMyParty() => _controller.SendMyParty();
    public void SendPartySettingsChange(bool bAutoAccept, int nDistributeType) => _controller.SendPartySettingsChange(bAutoAccept, nDistributeType);
    public void SendPartyBanish(int nMemberId) => _controller.SendPartyBanish(nMemberId);
    public void SendPartyChangeMaster(int nMemberId) => _controller.SendPartyChangeMaster(nMemberId);
    public void SendPartyApply(long lInstanceId) => _controller.SendPartyApply(lInstanceId);
    public void SendPartyAccept(long lAppId) => _controller.SendPartyAccept(lAppId);
    public void SendPartyReject(long lAppId) => _controller.SendPartyReject(lAppId);
    public void SendPartyApplicationList() => _controller.SendPartyApplicationList();
    public void SendPartyInvite(int nAccountHeroId) => _controller.SendPartyInvite(nAccountHeroId);
    public void SendPartySurroundingPartyList() => _controller.SendPartySurroundingPartyList();
    public void SendPartySurroundingUserList() => _controller.SendPartySurroundingUserList();

    public void SendPartyInvitationAccept(long lPartyInstanceId)
    {
        Hero.ForgetPartyInvitation();
        _controller.SendPartyInvitationAccept(lPartyInstanceId);
    }

    public void SendPartyInvitationReject(long lPartyInstanceId)
    {
        Hero.ForgetPartyInvitation();
        _controller.SendPartyInvitationReject(lPartyInstanceId);
    }

    // --- What comes of it ---

    public void UpdatePartySettingsChange() => WhenOpen(PartyWindow, window => window.DisplayMyParty());
    public void UpdatePartyBanish() => Recount(window => window.DisplayMyParty());
    public void UpdatePartyChangeMaster() => WhenOpen(PartyWindow, window => window.DisplayMyParty());
    public void UpdatePartyAccept(long appId) => WhenOpen(PartyWindow, window => window.UpdatePartyAccept(appId));
    public void UpdatePartyReject(long appId) => WhenOpen(PartyWindow, window => window.UpdatePartyReject(appId));
    public void UpdatePartyApplicationList(PDPartyApplication[] apps) => WhenOpen(PartyWindow, window => window.UpdatePartyApplicationList(apps));
    public void UpdatePartySurroundingPartyList(PDPartyInstance[] parties) => WhenOpen(PartyWindow, window => window.UpdatePartySurroundingPartyList(parties));
    public void UpdatePartySurroundingUserList(PDAccountHeroSimple[] users) => WhenOpen(PartyWindow, window => window.UpdatePartySurroundingUserList(users));

    public void UpdatePartyCreate() => Recount(window => window.DisplayMyParty());
    public void UpdateMyParty() => Recount(window => window.DisplayMyParty());
    public void UpdatePartyApply(bool bAccepted) => Recount(window => window.UpdatePartyApply(bAccepted));

    void Recount(Action<PopupPartyControl> show)
    {
        WhenOpen(PartyWindow, show);
        SetPartyMemberCount();
    }

    public void UpdatePartyExit()
    {
        Recount(window => window.DisplayMyParty());
        TellMode(mode => mode.UpdateBossAnnihiliationTrainingPartyRanking(null));
    }

    public void UpdatePartyInvite()
    {
        WhenOpen(DetailWindow, window => window.UpdatePartyInvite());
        SetPartyMemberCount();
    }

    public void UpdatePartyInvitationAccept()
    {
        TellOfMembers(window => window.DisplayMyParty());
        Tell("A17_TXT_075");
    }

    public void UpdatePartyInvitationReject()
    {
        ModalPanel.Instance().ClosePanel();
        Tell("A17_TXT_078");
    }

    // --- What others do ---

    public void EventPartyMemberEnter() => TellOfMembers(window => window.EventPartyMemberEnter());
    public void EventPartyMemberExit() => TellOfMembers(window => window.EventPartyMemberExit());
    public void EventPartyApplicationAccepted() => TellOfMembers(window => window.EventPartyApplicationAccepted());
    public void EventPartyMasterChanged() => WhenOpen(PartyWindow, window => window.DisplayMyParty());
    public void EventPartySettingsChange() => WhenOpen(PartyWindow, window => window.EventPartySettingChange());

    void TellOfMembers(Action<PopupPartyControl> show)
    {
        TellPartyNews(show);
        SetPartyMemberCount();
    }

    /// <summary>It is news only for the leader, who decides.</summary>
    public void EventPartyApplicationReceived()
    {
        WhenOpen(PartyWindow, window => window.EventPartyApplicationReceived());
        if (Hero.MyParty?.IsLeader(Hero.CharacterAccountId) == true) NoticePartyTransition(m_popPartyCtrl == null);
    }

    public void EventPartyMemberBanished()
    {
        Recount(window => window.EventPartyMemberBanished());
        NoticePartyTransition(false);
    }

    /// <summary>Where the game doesn't ask at once, the invitation waits in the window.</summary>
    internal void ShowInvitationQuietly()
    {
        if (m_popPartyCtrl != null) m_popPartyCtrl.EventPartyInvite();
        else SetPartyInvitationNotice(true);
    }

    // --- Forced join ---

    public ForcedJoin ForcedJoin { get; } = new();
    public void SetForcedJoinPartyDungeon(bool bSet) => ForcedJoin.SetForcedJoinPartyDungeon(bSet);

    // --- Invitation alert ---

    public void EventPartyInvite(SEBPartyInviteEventBody body) => InvitationAlert.EventPartyInvite(body);
}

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

    public readonly Signal<int, bool> GamePreferencesSettingEvent = new();
    public readonly Signal<bool> SetPartyInvitationNotice = new();
    public readonly Signal<string, int, GameUI.ToastPosition> ToastingEvent = new();
    public readonly Signal<int, int, string> SendFriendAddEvent = new();
    public readonly Signal<string> GoWhisperEvent = new(), PlaySound = new();

    public void EntryAction() => NotBuilt();
    public void UpdatePartyCreate() => NotBuilt();
    public void UpdatePartyExit() => NotBuilt();
    public void UpdateMyParty() => NotBuilt();
    public void UpdatePartySettingChange() => NotBuilt();
    public void UpdatePartyBanish() => NotBuilt();
    public void UpdatePartyChangeMaster() => NotBuilt();
    public void UpdatePartyApply(bool bAccepted) => NotBuilt();
    public void UpdatePartyAccept() => NotBuilt();
    public void UpdatePartyReject() => NotBuilt();
    public void UpdatePartyApplicationList(PDPartyApplication[] apps) => NotBuilt();
    public void UpdatePartyInvitationAccept() => NotBuilt();
    public void UpdatePartySurroundingPartyList(PDPartyInstance[] parties) => NotBuilt();
    public void UpdatePartySurroundingUserList(PDAccountHeroSimple[] users) => NotBuilt();
    public void EventPartyMemberEnter() => NotBuilt();
    public void EventPartyMemberExit() => NotBuilt();
    public void EventPartyMasterChanged() => NotBuilt();
    public void EventPartyApplicationAccepted() => NotBuilt();
    public void EventPartyApplicationReceived() => NotBuilt();
    public void EventPartyMemberBanished() => NotBuilt();
    public void EventPartySettingChange() => NotBuilt();
    public void EventPartyInvite() => NotBuilt();
}

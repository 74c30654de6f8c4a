/*
 * Gives party calls on GameUI a body that only calls NotBuilt. Arguments are dropped, since
 * NotBuilt takes none, and nothing is returned to the caller. No method here reads the hero's
 * party, touches a window or sends a request by itself.
 */
namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void ClosePartyPopup() => NotBuilt();
    public void EventPartyApplicationAccepted() => NotBuilt();
    public void EventPartyApplicationReceived() => NotBuilt();
    public void EventPartyMasterChanged() => NotBuilt();
    public void EventPartyMemberBanished() => NotBuilt();
    public void EventPartyMemberEnter() => NotBuilt();
    public void EventPartyMemberExit() => NotBuilt();
    public void EventPartySettingsChange() => NotBuilt();
    public void NoticePartyTransition(bool bTransition) => NotBuilt();
    public void OpenPartyPopup() => NotBuilt();
    public void OpenPlayerInviteParty() => NotBuilt();
    public void SendMyParty() => NotBuilt();
    public void SendPartyAccept() => NotBuilt();
    public void SendPartyApplicationList() => NotBuilt();
    public void SendPartyApply() => NotBuilt();
    /// <summary>
    /// Takes no member id. The request that names a member is Requests.SendPartyBanish, which
    /// Listen connects to the party window.
    /// </summary>
    public void SendPartyBanish() => NotBuilt();
    public void SendPartyChangeMaster() => NotBuilt();
    public void SendPartyCreate() => NotBuilt();
    public void SendPartyExit() => NotBuilt();
    public void SendPartyInvitationAccept(long lPartyInstanceId) => NotBuilt();
    public void SendPartyInvitationReject(long lPartyInstanceId) => NotBuilt();
    public void SendPartyInvite(int nAccountHeroId) => NotBuilt();
    public void SendPartyReject() => NotBuilt();
    public void SendPartySettingsChange() => NotBuilt();
    public void SendPartySurroundingPartyList() => NotBuilt();
    public void SendPartySurroundingUserList() => NotBuilt();
    public void SetPartyInvitationNotice(bool bNotice) => NotBuilt();
    public void ShowInvitationQuietly() => NotBuilt();
    public void UpdateMyParty() => NotBuilt();
    /// <summary>
    /// An overload apart from the one with an application id; the argument list alone decides which
    /// of them a call reaches.
    /// </summary>
    public void UpdatePartyAccept() => NotBuilt();
    /// <summary>
    /// C# prefers the overload with PDPartyApplication[] for such an array and for a bare null, so
    /// only arguments of another static type arrive here. The two lists of surroundings below work
    /// the same way with their own array types.
    /// </summary>
    public void UpdatePartyApplicationList(object apps) => NotBuilt();
    public void UpdatePartyApply() => NotBuilt();
    public void UpdatePartyBanish() => NotBuilt();
    public void UpdatePartyChangeMaster() => NotBuilt();
    public void UpdatePartyCreate() => NotBuilt();
    public void UpdatePartyExit() => NotBuilt();
    public void UpdatePartyInvitationAccept() => NotBuilt();
    public void UpdatePartyInvitationReject() => NotBuilt();
    public void UpdatePartyInvite() => NotBuilt();
    public void UpdatePartyReject() => NotBuilt();
    public void UpdatePartySettingsChange() => NotBuilt();
    public void UpdatePartySurroundingPartyList(object partyInsts) => NotBuilt();
    public void UpdatePartySurroundingUserList(object users) => NotBuilt();
}

/*
 * Handles invitations in both directions and the coming and going of members. Send methods only
 * post a command; the party in Hero.MyParty changes when a reply or server event arrives, and the
 * UI is told after that. JoinParty, AddPartyMember and RemovePartyMember keep the member list, the
 * map and the companion marks in step, and the part of this class that handles applications uses
 * them too.
 */
namespace Zererizoz.Client;

// How heroes come together by invitation, and part again.
public partial class GameUIController
{
    // --- The hero invites ---

    public void SendPartyInvite(int accountHeroId) => SendGenericCommand(new PartyInviteCommandBody { accountHeroId = accountHeroId });

    /// <summary>Who had no party leads one now, in which he waits alone for the answer.</summary>
    public void ResponsePartyInvite(PartyInviteResponseBody body)
    {
        // Only a hero without a party gets a new one; an existing party keeps its leader and
        // members. The settings on the next line are taken from the reply in both cases.
        var party = Hero.MyParty ??= new(body.partyInstanceId) { LeaderId = Hero.CharacterAccountId, PartyMemberList = { OwnMember() } };
        (party.AutoAccept, party.DistributeType) = (body.autoAccept, body.distributionType);
        Ui.UpdatePartyInvite();
    }

    /// <summary>
    /// Builds the hero's own entry in the form the server uses for members, so the list treats him
    /// like the others. If he has no player object in the scene, the position is the default one.
    /// </summary>
    static PartyMember OwnMember() => new(new()
    {
        id = Hero.CharacterAccountId, name = Hero.Name, heroId = Hero.CharacterId, faceId = Hero.FaceId, level = Hero.Level, tradition = Hero.Tradition,
        battlePower = Hero.BattlePower, locationId = Hero.LocationId, isSamePlace = true,
        position = InGameController.Inst.FindPlayer() is var player && player != null ? player.Position : default,
    });

    public void PartyInvitationRejectEvent(SEBPartyInvitationRejectEventBody body)
    {
        if (Config.GameConfig.PartyInvitationPopupDisplayed) Toast("A17_TXT_080", body.accountHeroName);
    }

    // --- The hero is invited ---

    public void EventPartyInvite(SEBPartyInviteEventBody body)
    {
        // An invitation is stored only while the hero has no party, but the alert below is told of
        // it either way.
        if (Hero.MyParty == null)
            (Hero.PartyInvitationMasterId, Hero.PartyInvitationMasterName, Hero.PartyInvitationInstanceId) =
                (body.masterId, body.masterName, body.partyInstanceId);
        InvitationAlert.EventPartyInvite(body);
    }

    public void SendPartyInvitationAccept(long partyInstanceId) =>
        SendGenericCommand(new PartyInvitationAcceptCommandBody { partyInstanceId = partyInstanceId });
    public void SendPartyInvitationReject(long partyInstanceId) =>
        SendGenericCommand(new PartyInvitationRejectCommandBody { partyInstanceId = partyInstanceId });

    public void ResponsePartyInvitationAccept(PartyInvitationAcceptResponseBody body)
    {
        // The party's id is taken from the command that this reply answers.
        long id = Request<PartyInvitationAcceptCommandBody>().partyInstanceId;
        JoinParty(new(id) { LeaderId = body.masterId, AutoAccept = body.autoAccept, DistributeType = body.distributionType }, body.members);
        Ui.UpdatePartyInvitationAccept();
    }

    public void ResponsePartyInvitationReject() => Ui.UpdatePartyInvitationReject();

    // --- Others come and go ---

    void JoinParty(Party party, PDPartyMember[] members)
    {
        // Has to come first: AddPartyMember writes to Hero.MyParty without testing for null.
        Hero.MyParty = party;
        foreach (var member in members) AddPartyMember(new(member));
    }

    void RemovePartyMember(int id)
    {
        Ui.RemovePartyMemberOnMap(id);
        Hero.MyParty?.RemovePartyMember(id);
        // Receives only an id, so it comes after the list has changed; AddPartyMember keeps the
        // same order.
        InGameController.Inst.MarkCompanion(id);
    }

    void AddPartyMember(PartyMember member)
    {
        Hero.MyParty.PartyMemberList.Add(member);
        // Only members in the same place get a sign on the map, and the hero himself, who is in
        // the list too, gets none.
        if (member.IsSamePlace && member.AccountHeroId != Hero.CharacterAccountId) Ui.CreatePartyMemberOnMap(member.AccountHeroId, member.position);
        InGameController.Inst.MarkCompanion(member.AccountHeroId);
    }

    public void EventPartyMemberEnter(SEBPartyMemberEnterEventBody body)
    {
        // AddPartyMember needs a party, so an event that comes without one is dropped whole, with
        // no toast or request.
        if (Hero.MyParty == null) return;
        AddPartyMember(new(body.member));
        Toast("A17_TXT_079", body.member.name);
        Ui.EventPartyMemberEnter();
        // The newcomer may still be in the list of heroes around, so that list is asked for anew.
        SendPartySurroundingUserList();
    }

    public void EventPartyMemberExit(SEBPartyMemberExitEventBody body)
    {
        RemovePartyMember(body.memberId);
        Ui.EventPartyMemberExit();
    }

    public void EventPartyMasterChanged(SEBPartyMasterChangedEventBody body)
    {
        Hero.MyParty?.ChangePartyMaster(body.masterId);
        Ui.EventPartyMasterChanged();
    }
}

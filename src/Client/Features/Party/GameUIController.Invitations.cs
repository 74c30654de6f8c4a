namespace Zererizoz.Client;

// How heroes come together by invitation, and part again.
public partial class GameUIController
{
    // --- The hero invites ---

    public void SendPartyInvite(int nAccountHeroId) => SendGenericCommand(new PartyInviteCommandBody { accountHeroId = nAccountHeroId });

    /// <summary>Who had no party leads one now, in which he waits alone for the answer.</summary>
    public void ResponsePartyInvite(PartyInviteResponseBody body)
    {
        var party = Hero.MyParty ??= new(body.partyInstanceId) { LeaderId = Hero.CharacterAccountId, PartyMemberList = { OwnMember() } };
        (party.AutoAccept, party.DistributeType) = (body.autoAccept, body.distributionType);
        _view.UpdatePartyInvite();
    }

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
        if (Hero.MyParty == null)
            (Hero.PartyInvitationMasterId, Hero.PartyInvitationMasterName, Hero.PartyInvitationInstanceId) =
                (body.masterId, body.masterName, body.partyInstanceId);
        _view.EventPartyInvite(body);
    }

    public void SendPartyInvitationAccept(long lPartyInstanceId) =>
        SendGenericCommand(new PartyInvitationAcceptCommandBody { partyInstanceId = lPartyInstanceId });
    public void SendPartyInvitationReject(long lPartyInstanceId) =>
        SendGenericCommand(new PartyInvitationRejectCommandBody { partyInstanceId = lPartyInstanceId });

    public void ResponsePartyInvitationAccept(PartyInvitationAcceptResponseBody body)
    {
        Hero.MyParty = new(Request<PartyInvitationAcceptCommandBody>().partyInstanceId)
        {
            LeaderId = body.masterId, AutoAccept = body.autoAccept, DistributeType = body.distributionType,
        };
        foreach (var member in body.members) AddPartyMember(new(member));
        _view.UpdatePartyInvitationAccept();
    }

    public void ResponsePartyInvitationReject() => _view.UpdatePartyInvitationReject();

    // --- Others come and go ---

    void AddPartyMember(PartyMember member)
    {
        Hero.MyParty.PartyMemberList.Add(member);
        if (member.IsSamePlace && member.AccountHeroId != Hero.CharacterAccountId) _view.CreatePartyMemberOnMap(member.AccountHeroId, member.position);
        InGameController.Inst.MarkCompanion(member.AccountHeroId);
    }

    public void EventPartyMemberEnter(SEBPartyMemberEnterEventBody body)
    {
        if (Hero.MyParty == null) return;
        AddPartyMember(new(body.member));
        Toast("A17_TXT_079", body.member.name);
        _view.EventPartyMemberEnter();
        SendPartySurroundingUserList();
    }

    public void EventPartyMemberExit(SEBPartyMemberExitEventBody body)
    {
        _view.RemovePartyMemberOnMap(body.memberId);
        Hero.MyParty?.RemovePartyMember(body.memberId);
        InGameController.Inst.MarkCompanion(body.memberId);
        _view.EventPartyMemberExit();
    }

    public void EventPartyMasterChanged(SEBPartyMasterChangedEventBody body)
    {
        Hero.MyParty?.LeaderId = body.masterId;
        _view.EventPartyMasterChanged();
    }
}

// --- Messages ---

sealed class PartyInviteHandler(GameUIController ui) : ReplyHandler<PartyInviteResponseBody>(ui.ResponsePartyInvite, refused: Toasts(
    (101, "A17_TXT_055"), (102, "A17_TXT_059"), (103, "A17_TXT_062"), (104, "A17_TXT_064"),
    (105, "A17_TXT_065"), (106, "A17_TXT_070"), (107, "A17_TXT_043"), (108, "A17_TXT_056")));

sealed class PartyInvitationAcceptHandler(GameUIController ui) : ReplyHandler<PartyInvitationAcceptResponseBody>(ui.ResponsePartyInvitationAccept,
    refused: Toasts((101, "A17_TXT_057"), (102, "A17_TXT_058"), (103, "A17_TXT_054"), (104, "A17_TXT_070")), log: "GameUIController");

sealed class PartyInvitationRejectHandler(GameUIController ui) : ReplyHandler<PartyInvitationRejectResponseBody>(ui.ResponsePartyInvitationReject);

sealed class PartyInviteEventHandler(GameUIController ui) : ServerEventHandler<SEBPartyInviteEventBody>(ui.EventPartyInvite, log: ClassName);

sealed class PartyInvitationRejectEventHandler(GameUIController ui)
    : ServerEventHandler<SEBPartyInvitationRejectEventBody>(ui.PartyInvitationRejectEvent, log: ClassName);

sealed class PartyMemberEnterEventHandler(GameUIController ui)
    : ServerEventHandler<SEBPartyMemberEnterEventBody>(ui.EventPartyMemberEnter, log: nameof(SEBPartyMemberEnterEventBody));

sealed class PartyMemberExitEventHandler(GameUIController ui)
    : ServerEventHandler<SEBPartyMemberExitEventBody>(ui.EventPartyMemberExit, log: nameof(SEBPartyMemberExitEventBody));

sealed class PartyMasterChangedEventHandler(GameUIController ui)
    : ServerEventHandler<SEBPartyMasterChangedEventBody>(ui.EventPartyMasterChanged, log: ClassName);

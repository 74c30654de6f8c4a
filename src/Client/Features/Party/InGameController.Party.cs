namespace Zererizoz.Client;

// Where the members of the party are, for the maps. The server tells it also of those who are out of sight.
public partial class InGameController
{
    static PartyMember MemberOfParty(int id) => Hero.MyParty?.GetPartyMember(id);

    public void ReceivePartyMemberPlaceEnterEvent(SEBPartyMemberPlaceEnterEventBody body)
    {
        if (MemberOfParty(body.memberId) is not { } member) return;
        member.IsSamePlace = true;
        member.SetPosition(body.position);
        Log.Info($"PartyMemberPlaceEnter :: {member.AccountHeroId}");
        Ui.CreatePartyMemberOnMap(member.AccountHeroId, member.position);
    }

    public void ReceivePartyMemberPlaceExitEvent(SEBPartyMemberPlaceExitEventBody body)
    {
        if (MemberOfParty(body.memberId) is not { } member) return;
        member.IsSamePlace = false;
        Log.Info($"PartyMemberPlaceExit :: {member.AccountHeroId}");
        Ui.RemovePartyMemberOnMap(member.AccountHeroId);
    }

    public void ReceivePartyMemberPositionChangedEvent(SEBPartyMemberPositionChangedEventBody body)
    {
        if (MemberOfParty(body.memberId) is not { } member) return;
        member.SetPosition(body.position);
        Ui.UpdatePartyMemberOnMap(member.AccountHeroId, member.position);
    }
}

// --- Messages ---

sealed class PartyMemberPlaceEnterEventHandler(InGameController scene)
    : ServerEventHandler<SEBPartyMemberPlaceEnterEventBody>(scene.ReceivePartyMemberPlaceEnterEvent);

sealed class PartyMemberPlaceExitEventHandler(InGameController scene)
    : ServerEventHandler<SEBPartyMemberPlaceExitEventBody>(scene.ReceivePartyMemberPlaceExitEvent);

sealed class PartyMemberPositionChangedEventHandler(InGameController scene)
    : ServerEventHandler<SEBPartyMemberPositionChangedEventBody>(scene.ReceivePartyMemberPositionChangedEvent);

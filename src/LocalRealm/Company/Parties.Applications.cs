namespace Zererizoz.LocalRealm;

// Finding a party and asking to be let in, and what residents do about parties by themselves.
sealed partial class Parties
{
    const double AppliesAfter = 8, InvitesAfter = 15; // seconds
    const int MostResidentApplicants = 3;

    /// <summary>By their places among the residents, the leader first. The first party lets everybody in.</summary>
    static readonly int[][] ResidentParties = [[6, 4], [11, 9, 10]];

    /// <summary>When residents will next ask a player: to be let into his party, or to come into theirs.</summary>
    readonly Dictionary<Party, (double At, int Count)> nextApplicant = [];
    readonly Dictionary<Person, double> nextInvitation = [];

    Reply<PartySurroundingPartyListResponseBody> NearbyParties(Player player, PartySurroundingPartyListCommandBody command)
    {
        if (Realm.World.Find(player) is not { } person) return NoParty;
        nextInvitation.TryAdd(person, Realm.World.Now + InvitesAfter);
        var near = parties.Where(party => party != person.Party && party.Members.Exists(member => member.Place == person.Place));
        return new PartySurroundingPartyListResponseBody { partyInsts = [.. near.Take(Rules.surroundingPartyMaxCount).Select(Record)] };
    }

    PDPartyInstance Record(Party party)
    {
        var master = Simple(party.Master);
        return new()
        {
            instanceId = party.Id, masterId = master.id, masterName = master.name, masterFaceId = master.faceId, masterHeroId = master.heroId,
            masterTradition = master.tradition, masterLevel = master.level, masterLocationId = master.locationId, memberCount = party.Members.Count,
        };
    }

    Reply<PartySurroundingUserListResponseBody> NearbyHeroes(Player player, PartySurroundingUserListCommandBody command)
    {
        var person = Realm.World.Find(player);
        var free = person?.Place?.People.Where(other => other != person && other.Party == null) ?? [];
        var playersFirst = free.OrderBy(other => other.IsResident).Take(Rules.surroundingUserMaxCount);
        return new PartySurroundingUserListResponseBody { users = [.. playersFirst.Select(Simple)] };
    }

    // --- Applications ---

    Reply<PartyApplyResponseBody> Apply(Player player, PartyApplyCommandBody command)
    {
        const int hasParty = 101, tooManyWait = 102, gone = 103, full = 104;
        if (Realm.World.Find(player) is not { Party: null } applicant) return hasParty;
        if (parties.Find(party => party.Id == command.instanceId) is not { Master: not null } wanted) return gone;
        if (IsFull(wanted)) return full;
        if (!wanted.AcceptsAll) return Wait(wanted, applicant) is { } waiting ? new PartyApplyResponseBody { appId = waiting.Id, members = [] } : tooManyWait;
        Join(wanted, applicant);
        return new PartyApplyResponseBody
        {
            accepted = true, instanceId = wanted.Id, masterId = wanted.Master.Hero.Id, autoAccept = true, distributionType = wanted.Sharing,
            members = MembersFor(applicant),
        };
    }

    /// <returns>null if too many wait already.</returns>
    Application Wait(Party party, Person applicant)
    {
        if (party.Applications.Find(waiting => waiting.Applicant == applicant) is { } known) return known;
        if (party.Applications.Count >= Rules.partyRequestReceiveMaxCount) return null;
        party.Applications.Add(new(++lastId, applicant, Realm.World.Now));
        party.Master.Player?.Send(new SEBPartyApplicationReceivedEventBody { appId = lastId });
        return party.Applications[^1];
    }

    Reply<PartyApplicationListResponseBody> ListApplications(Party party, PartyApplicationListCommandBody command) => new PartyApplicationListResponseBody
    {
        apps = [.. party.Applications.Select(waiting => new PDPartyApplication { id = waiting.Id, accountHero = Simple(waiting.Applicant) })],
    };

    Reply<PartyAcceptResponseBody> LetIn(Party party, PartyAcceptCommandBody command)
    {
        const int gone = 103, full = 105;
        if (party.Applications.Find(waiting => waiting.Id == command.appId) is not { } application) return gone;
        if (IsFull(party)) return full;
        Admit(party, application.Applicant);
        return new PartyAcceptResponseBody();
    }

    /// <summary>An applicant whose link is broken is in the party when he is back.</summary>
    void Admit(Party party, Person applicant)
    {
        if (applicant.LeftAt != null)
        {
            WithdrawApplications(applicant);
            party.Absentees.Add(applicant.Hero);
            return;
        }
        Join(party, applicant);
        applicant.Player?.Send(new SEBPartyApplicationAcceptedEventBody
        {
            partyInstanceId = party.Id, masterId = party.Master.Hero.Id, autoAccept = party.AcceptsAll, distributionType = party.Sharing,
            members = MembersFor(applicant),
        });
    }

    static Reply<PartyRejectResponseBody> TurnDown(Party party, PartyRejectCommandBody command)
    {
        const int gone = 103;
        return party.Applications.RemoveAll(waiting => waiting.Id == command.appId) > 0 ? new PartyRejectResponseBody() : gone;
    }

    // --- Residents ---

    void FoundResidentParties()
    {
        foreach (var (i, places) in ResidentParties.Index())
        {
            parties.Add(new(++lastId, Realm.World)
            {
                IsOfResidents = true, AcceptsAll = i == 0, Sharing = i == 0 ? LootSharing.InTurn : LootSharing.ByDice,
            });
            foreach (int place in places) Join(parties[^1], Realm.World.Residents[place]);
        }
    }

    void ForgetApplications(Party party) =>
        party.Applications.RemoveAll(waiting => Realm.World.Now > waiting.Applicant.LeftAt + Absentees.Patience);

    static readonly Words KeptSilent = ("{0} hasn't answered your invitation.", "{0} 님이 초대에 답하지 않았습니다.");

    void ForgetInvitations(Party party)
    {
        foreach (var (guest, asked) in party.Invited.ToArray())
            if (HasLapsed(asked) && party.Invited.Remove(guest)) Chats.Report([party.Master.Player], ChatType.Whisper, guest.Hero, KeptSilent);
    }

    /// <summary>After a moment, residents accept every invitation and application.</summary>
    void LetResidentsAnswer(Party party, double now)
    {
        foreach (var (guest, asked) in party.Invited.ToArray())
            if (guest.IsResident && now >= asked + ThinkingTime && party.Invited.Remove(guest) && guest.Party == null && !IsFull(party)) Join(party, guest);
        if (party.Master.IsResident && !IsFull(party) && party.Applications.Find(waiting => now >= waiting.At + ThinkingTime) is { } application)
            Admit(party, application.Applicant);
    }

    void LetResidentApply(Party party, double now)
    {
        if (party.Master is not { IsResident: false, Place: { } place } || IsFull(party)) return;
        if (nextApplicant.TryAdd(party, (now + AppliesAfter, 0))) return;
        var (at, count) = nextApplicant[party];
        if (now < at || count >= MostResidentApplicants) return;
        var free = place.People.Where(person =>
            person is { IsResident: true, Party: null, Member: null } && !party.Applications.Exists(waiting => waiting.Applicant == person));
        if (free.ElementAtOrDefault(count) is not { } resident) return;
        nextApplicant[party] = (now + AppliesAfter, count + 1);
        if (party.AcceptsAll) Join(party, resident);
        else Wait(party, resident);
    }

    /// <summary>A player who has looked at the nearby parties and is still alone gets one invitation.</summary>
    void LetResidentInvite(double now)
    {
        foreach (var (guest, at) in nextInvitation.Where(entry => now >= entry.Value).ToArray())
        {
            nextInvitation[guest] = double.PositiveInfinity;
            var party = parties.FindLast(party => party.IsOfResidents && !IsFull(party));
            if (party != null && guest is { Party: null, Place.ContinentId: Continents.Town, Hero.Self.partyInviteRefused: false }) AskToJoin(party, guest);
        }
    }
}

namespace Zererizoz.LocalRealm;

/// <summary>The parties of several players, as they stand.</summary>
[Saved("Parties")]
sealed class PartyRegister
{
    public PartyRecord[] Parties { get; set; } = [];
}

sealed class PartyRecord
{
    public int LeaderId { get; set; }
    public int[] MemberIds { get; set; } = [];
    public bool AcceptsAll { get; set; }
    public int Sharing { get; set; }
}

/// <summary>Parties come about by invitation or by application. Only the leader lets in, banishes, hands over and changes the settings.</summary>
sealed partial class Parties : Feature
{
    const int NoParty = 101, NotMaster = 102, NoMember = 103;
    const double LooksEvery = 0.5, ThinkingTime = 2;

    readonly List<Party> parties = [];

    long lastId;
    readonly Pulse looks = new(LooksEvery);

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<PartyInviteCommandBody, PartyInviteResponseBody>(Invite);
        commands.Play<PartyInvitationAcceptCommandBody, PartyInvitationAcceptResponseBody>(Accept);
        commands.Play<PartyInvitationRejectCommandBody, PartyInvitationRejectResponseBody>(Reject);
        commands.Play<PartyCreateCommandBody, PartyCreateResponseBody>(Create);
        commands.Play<PartyExitCommandBody, PartyExitResponseBody>(Exit);
        commands.Play<PartyMyPartyCommandBody, PartyMyPartyResponseBody>(Show);
        commands.Play<PartyApplyCommandBody, PartyApplyResponseBody>(Apply);
        commands.Play<PartySurroundingPartyListCommandBody, PartySurroundingPartyListResponseBody>(NearbyParties);
        commands.Play<PartySurroundingUserListCommandBody, PartySurroundingUserListResponseBody>(NearbyHeroes);
        PlayForMaster<PartyApplicationListCommandBody, PartyApplicationListResponseBody>(commands, ListApplications);
        PlayForMaster<PartyAcceptCommandBody, PartyAcceptResponseBody>(commands, LetIn);
        PlayForMaster<PartyRejectCommandBody, PartyRejectResponseBody>(commands, TurnDown);
        PlayForMaster<PartyBanishCommandBody, PartyBanishResponseBody>(commands, Banish);
        PlayForMaster<PartyChangeMasterCommandBody, PartyChangeMasterResponseBody>(commands, HandOver);
        PlayForMaster<PartySettingsChangeCommandBody, PartySettingsChangeResponseBody>(commands, ChangeSettings);
    }

    void PlayForMaster<TCommand, TReply>(RealtimeCommands commands, Func<Party, TCommand, Reply<TReply>> play)
        where TCommand : CommandBody, new() where TReply : ResponseBody, new() =>
        commands.Play<TCommand, TReply>((player, command) =>
            Realm.World.Find(player)?.Party is not { } party ? NoParty : party.Master.Player != player ? NotMaster : play(party, command));

    public override void Open()
    {
        Realm.World.Slain += TellCompanions;
        if (Realm.Now < Realm.Of<ClockMemory>().Latest.AddSeconds(Absentees.Patience)) FoundAgain();
    }

    /// <summary>What one slays counts for the quests and hunts of those who are with him.</summary>
    static void TellCompanions(Creature slain, Person slayer)
    {
        foreach (var companion in slayer.Party?.Beside(slayer, slain).Where(member => member != slayer) ?? [])
        {
            companion.Player.Send(new SEBPartyMemberMonsterKillEventBody { memberId = slayer.Hero.Id, monsterid = slain.Record.monsterId });
            companion.Hero.Did(new Deed.Assisted(slain.Record.monsterId));
            MainQuests.OnKill(companion.Hero, slain.Record.monsterId);
        }
    }

    // --- The player's own party ---

    Reply<PartyCreateResponseBody> Create(Player player, PartyCreateCommandBody command)
    {
        const int hasParty = 101;
        if (Realm.World.Find(player) is not { Party: null } founder) return hasParty;
        return new PartyCreateResponseBody { instanceId = Found(founder).Id, distributionType = founder.Party.Sharing };
    }

    Reply<PartyExitResponseBody> Exit(Player player, PartyExitCommandBody command)
    {
        if (Realm.World.Find(player) is not { Party: not null } member) return NoParty;
        Leave(member, HasLeft);
        return new PartyExitResponseBody();
    }

    Reply<PartyMyPartyResponseBody> Show(Player player, PartyMyPartyCommandBody command) => Realm.World.Find(player) is { Party: { } party } member
        ? new PartyMyPartyResponseBody
        {
            masterId = party.Master.Hero.Id, autoAccept = party.AcceptsAll, distributionType = party.Sharing, members = MembersFor(member),
        }
        : NoParty;

    static Person Follower(Party party, int heroId) => party.Members.Skip(1).FirstOrDefault(member => member.Hero.Id == heroId);

    Reply<PartyBanishResponseBody> Banish(Party party, PartyBanishCommandBody command)
    {
        if (Follower(party, command.targetMemberId) is not { } banished) return NoMember;
        Leave(banished, WasSentOut);
        banished.Player?.Send(new SEBPartyMemberBanishedEventBody());
        return new PartyBanishResponseBody();
    }

    static Reply<PartyChangeMasterResponseBody> HandOver(Party party, PartyChangeMasterCommandBody command)
    {
        if (Follower(party, command.targetMemberId) is not { } heir) return NoMember;
        party.StandIn = null;
        HandOverTo(heir);
        return new PartyChangeMasterResponseBody();
    }

    static Reply<PartySettingsChangeResponseBody> ChangeSettings(Party party, PartySettingsChangeCommandBody command)
    {
        const int noSuchRule = 103;
        if (command.distributionType is < LootSharing.InTurn or > LootSharing.ByDice) return noSuchRule;
        (party.AcceptsAll, party.Sharing) = (command.autoAccept, command.distributionType);
        party.Tell(new SEBPartySettingsChangeEventBody { autoAccept = party.AcceptsAll, distributionType = party.Sharing }, but: party.Master);
        return new PartySettingsChangeResponseBody();
    }

    // --- Invitations ---

    Reply<PartyInviteResponseBody> Invite(Player player, PartyInviteCommandBody command)
    {
        const int notFound = 103, hasParty = 104, askedAlready = 105, takesNone = 107, full = 108;
        if (Realm.World.Find(player) is not { } host || Realm.World.Find(command.accountHeroId) is not { } guest || guest == host) return notFound;
        if (guest.Party != null) return hasParty;
        if (guest.Hero.Self.partyInviteRefused || Friends.TypeOf(guest.Hero, host.Hero.Id) == FriendKind.Blocked) return takesNone;
        var party = host.Party ?? Found(host);
        if (party.Master != host) return NotMaster;
        if (IsFull(party)) return full;
        if (IsInvited(party, guest)) return askedAlready;
        AskToJoin(party, guest);
        return new PartyInviteResponseBody { partyInstanceId = party.Id, autoAccept = party.AcceptsAll, distributionType = party.Sharing };
    }

    void AskToJoin(Party party, Person guest)
    {
        party.Invited[guest] = Realm.World.Now;
        guest.Player?.Send(new SEBPartyInviteEventBody
        {
            partyInstanceId = party.Id, masterId = party.Master.Hero.Id, masterName = party.Master.Hero.Self.name,
        });
    }

    Reply<PartyInvitationAcceptResponseBody> Accept(Player player, PartyInvitationAcceptCommandBody command)
    {
        const int gone = 101, full = 102, hasParty = 103;
        if (Realm.World.Find(player) is not { } guest || TakeInvitation(guest, command.partyInstanceId) is not { } party) return gone;
        if (guest.Party != null) return hasParty;
        if (IsFull(party)) return full;
        Join(party, guest);
        return new PartyInvitationAcceptResponseBody
        {
            masterId = party.Master.Hero.Id, autoAccept = party.AcceptsAll, distributionType = party.Sharing, members = MembersFor(guest),
        };
    }

    Reply<PartyInvitationRejectResponseBody> Reject(Player player, PartyInvitationRejectCommandBody command)
    {
        if (Realm.World.Find(player) is { } guest && TakeInvitation(guest, command.partyInstanceId) is { } party)
            party.Master?.Player?.Send(new SEBPartyInvitationRejectEventBody { accountHeroId = guest.Hero.Id, accountHeroName = guest.Hero.Self.name });
        return new PartyInvitationRejectResponseBody();
    }

    /// <summary>The places of those whose links have broken are kept.</summary>
    bool IsFull(Party party) => party.Members.Count + party.Absentees.Awaited.Count() >= Rules.partyMemberMaxCount;

    bool IsInvited(Party party, Person guest) => party.Invited.TryGetValue(guest, out double at) && !HasLapsed(at);

    bool HasLapsed(double invitedAt) => Realm.World.Now > invitedAt + Rules.partyInvitationLifetime;

    /// <returns>the party; null if it doesn't wait for an answer of his.</returns>
    Party TakeInvitation(Person guest, long partyId)
    {
        var party = parties.Find(party => party.Id == partyId && IsInvited(party, guest));
        party?.Invited.Remove(guest);
        return party;
    }

    // --- Coming and going ---

    Party Found(Person master)
    {
        parties.Add(new(++lastId, Realm.World));
        Join(parties[^1], master);
        return parties[^1];
    }

    void Join(Party party, Person guest)
    {
        WithdrawApplications(guest);
        foreach (var member in party.Members) member.Player?.Send(new SEBPartyMemberEnterEventBody { member = Introduce(party, guest, member) });
        party.Members.Add(guest);
        guest.Party = party;
    }

    void WithdrawApplications(Person person) => parties.ForEach(party => party.Applications.RemoveAll(waiting => waiting.Applicant == person));

    PDPartyMember[] MembersFor(Person member) => [.. member.Party.Members.Select(other => Introduce(member.Party, other, member))];

    PDPartyMember Introduce(Party party, Person member, Person to)
    {
        var record = Alike<PDAccountHeroSimple, PDPartyMember>.Of(Simple(member));
        (record.isSamePlace, record.position) = (member.Place == to.Place, member.Position);
        if (record.isSamePlace) party.Markers[(to, member)] = member.Position;
        return record;
    }

    PDAccountHeroSimple Simple(Person person)
    {
        var record = Alike<PDAccountHero, PDAccountHeroSimple>.Of(person.Look);
        (record.id, record.locationId) = (person.Hero.Id, Realm.LocationOf(person.Hero));
        return record;
    }

    public override void OnLeft(Player player)
    {
        foreach (var guest in nextInvitation.Keys.Where(guest => guest.Player == player).ToArray()) nextInvitation.Remove(guest);
        parties.ForEach(party => party.Applications.RemoveAll(waiting => waiting.Applicant.Player == player && !waiting.Applicant.IsCutOff));
        LeaveParty(player);
    }

    void LeaveParty(Player player)
    {
        if (parties.SelectMany(party => party.Members).FirstOrDefault(member => member.Player == player) is not { } person) return;
        if (person.IsCutOff)
        {
            person.Party.Absentees.Add(person.Hero, hasLed: person.Party.Master == person && !person.Party.IsLeaderAwaited);
            var others = person.Party.Members.Where(member => member.Member?.Run is not PartyRun run || !run.TellsOf(person));
            Chats.Report(others.Select(member => member.Player), ChatType.Party, person.Hero, Absentees.LostLink);
        }
        Leave(person, person.IsCutOff ? null : HasLeft);
    }

    /// <summary>A client that enters anew has forgotten its party.</summary>
    public override void Describe(Player player, HeroLoginResponseBody entry) => LeaveParty(player);

    static readonly Words HasLeft = ("{0} has left the party.", "{0} 님이 파티를 떠났습니다."),
        WasSentOut = ("{0} has been sent out of the party.", "{0} 님이 파티에서 추방되었습니다."),
        LeadsNow = ("{0} leads the party now.", "이제 {0} 님이 파티장입니다."), YouLeadNow = ("You lead the party now.", "이제 당신이 파티장입니다.");

    /// <param name="news">what the others hear of it; null if they know already.</param>
    void Leave(Person person, Words? news)
    {
        var party = person.Party;
        bool led = party.Master == person;
        party.Members.Remove(person);
        foreach (var pair in party.Markers.Keys.Where(pair => pair.Watcher == person || pair.Member == person).ToArray()) party.Markers.Remove(pair);
        person.Party = null;
        party.Tell(new SEBPartyMemberExitEventBody { memberId = person.Hero.Id });
        if (news is { } words) Chats.Report(party.Members.Select(member => member.Player), ChatType.Party, person.Hero, words);
        if (party.IsOfResidents) return;
        if (party.Members.Find(member => !member.IsResident) is { } heir)
        {
            if (!led) return;
            party.StandIn = party.IsLeaderAwaited ? heir : null;
            HandOverTo(heir);
        }
        else if (!party.Absentees.Awaited.Any() || party.Members.Count == 0 && news != null) Dissolve(party);
    }

    static void HandOverTo(Person heir)
    {
        heir.Party.MakeMaster(heir);
        if (heir.Party.Members.Count > 1) TellWhoLeads(heir.Party);
    }

    static void TellWhoLeads(Party party)
    {
        var master = party.Master;
        Chats.Report(party.Members.Select(member => member.Player), ChatType.Party, master.Hero, LeadsNow);
        Chats.Tell(master.Player, ChatType.Party, master.Hero, YouLeadNow);
    }

    void Dissolve(Party party)
    {
        foreach (var member in party.Members) member.Party = null;
        parties.Remove(party);
        nextApplicant.Remove(party);
    }

    void TakeBack()
    {
        foreach (var party in parties.ToArray())
        {
            foreach (var deleted in party.Absentees.All.Where(absence => Realm.FindHero(absence.Hero.Id) == null)) party.Absentees.Remove(deleted.Hero);
            foreach (var person in party.Absentees.Returned())
            {
                bool led = party.Absentees.Remove(person.Hero).HasLed;
                if (person.Party != null || IsFull(party)) continue;
                Admit(party, person);
                if (!led && party.Master == person) party.StandIn = person;
                if (!led || party.Members.Count == 1) continue;
                if (party.Master.IsResident || party.Master == party.StandIn) HandOverTo(person);
                else TellWhoLeads(party); // he hasn't heard of it
            }
            if (!party.IsOfResidents && !party.Absentees.Awaited.Any() && !party.Members.Exists(member => !member.IsResident)) Dissolve(party);
        }
    }

    // --- When the realm starts anew ---

    /// <summary>Who goes only with residents is alone again.</summary>
    void NoteParties() => Realm.Of<PartyRegister>().Parties =
    [
        .. from party in parties
           where party.Players.Skip(1).Any()
           let leader = party.Absentees.Awaited.FirstOrDefault(absence => absence.HasLed)?.Hero ?? party.Players.First()
           select new PartyRecord
           {
               LeaderId = leader.Id, MemberIds = [.. party.Players.Select(hero => hero.Id)], AcceptsAll = party.AcceptsAll, Sharing = party.Sharing,
           },
    ];

    /// <summary>Its members' links have broken with the realm's end, and they are expected back.</summary>
    void FoundAgain()
    {
        foreach (var record in Realm.Of<PartyRegister>().Parties)
        {
            parties.Add(new(++lastId, Realm.World) { AcceptsAll = record.AcceptsAll, Sharing = record.Sharing });
            foreach (var hero in Realm.Accounts.Heroes.Where(hero => record.MemberIds.Contains(hero.Id)))
                parties[^1].Absentees.Add(hero, hasLed: hero.Id == record.LeaderId);
        }
    }

    // --- Now and then ---

    public override void Service()
    {
        double now = Realm.World.Now;
        if (!looks.IsDue(Realm.World)) return;
        TakeBack();
        NoteParties();
        if (!parties.Exists(party => party.IsOfResidents)) FoundResidentParties();
        LetResidentInvite(now);
        foreach (var party in parties.Where(party => party.Master != null))
        {
            LetResidentsAnswer(party, now);
            ForgetApplications(party);
            ForgetInvitations(party);
            LetResidentApply(party, now);
            foreach (var watcher in party.Members.Where(member => !member.IsResident))
                foreach (var member in party.Members.Where(member => member != watcher)) MoveMarker(party, watcher, member);
        }
    }

    static void MoveMarker(Party party, Person watcher, Person member)
    {
        var (id, position, player) = (member.Hero.Id, member.Position, watcher.Player);
        if (member.Place != watcher.Place)
        {
            if (party.Markers.Remove((watcher, member))) player.Send(new SEBPartyMemberPlaceExitEventBody { memberId = id });
            return;
        }
        if (!party.Markers.TryGetValue((watcher, member), out var told))
            player.Send(new SEBPartyMemberPlaceEnterEventBody { memberId = id, position = position });
        else if ((told.x, told.z) != (position.x, position.z)) player.Send(new SEBPartyMemberPositionChangedEventBody { memberId = id, position = position });
        party.Markers[(watcher, member)] = position;
    }
}

using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>Heroes who go together. It lasts as long as a player is in it.</summary>
sealed class Party(long id)
{
    public long Id => id;

    /// <summary>The first one leads.</summary>
    public List<Person> Members { get; } = [];

    /// <summary>Who is asked to join, and when.</summary>
    public Dictionary<Person, double> Invited { get; } = [];

    /// <summary>Where each player has been told that the others are, as long as they are in his place.</summary>
    public Dictionary<(Person Watcher, Person Member), PDVector3> Markers { get; } = [];

    public Person Master => Members[0];

    public void Tell(SEBServerEventBody what)
    {
        foreach (var member in Members) member.Player?.Send(what);
    }
}

/// <summary>Parties that come about by invitation. Those who live in the realm think it over, and say yes.</summary>
sealed class Parties : Feature
{
    const int InTurn = 1; // how loot is shared
    const double LooksEvery = 0.5, ThinkingTime = 2;

    readonly List<Party> parties = [];
    long lastId;
    double nextLook;

    WPDGameConfig Limits => Realm.Data.Tables.gameConfig;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<PartyInviteCommandBody, PartyInviteResponseBody>(Invite);
        commands.Play<PartyInvitationAcceptCommandBody, PartyInvitationAcceptResponseBody>(Accept);
        commands.Play<PartyInvitationRejectCommandBody, PartyInvitationRejectResponseBody>(Reject);
    }

    // --- Invitations ---

    Reply<PartyInviteResponseBody> Invite(Player player, PartyInviteCommandBody command)
    {
        const int notMaster = 102, notFound = 103, hasParty = 104, askedAlready = 105, full = 108;
        if (Realm.World.Find(player) is not { } host || Realm.World.Find(command.accountHeroId) is not { } guest || guest == host) return notFound;
        if (guest.Party != null) return hasParty;
        var party = host.Party ?? Found(host);
        if (party.Master != host) return notMaster;
        if (IsFull(party)) return full;
        if (IsInvited(party, guest)) return askedAlready;
        party.Invited[guest] = Realm.World.Now;
        guest.Player?.Send(new SEBPartyInviteEventBody { partyInstanceId = party.Id, masterId = host.Hero.Id, masterName = host.Hero.Self.name });
        return new PartyInviteResponseBody { partyInstanceId = party.Id, distributionType = InTurn };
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
            masterId = party.Master.Hero.Id, distributionType = InTurn, members = [.. party.Members.Select(member => Introduce(party, member, guest))],
        };
    }

    Reply<PartyInvitationRejectResponseBody> Reject(Player player, PartyInvitationRejectCommandBody command)
    {
        if (Realm.World.Find(player) is { } guest && TakeInvitation(guest, command.partyInstanceId) is { } party)
            party.Master.Player?.Send(new SEBPartyInvitationRejectEventBody { accountHeroId = guest.Hero.Id, accountHeroName = guest.Hero.Self.name });
        return new PartyInvitationRejectResponseBody();
    }

    bool IsFull(Party party) => party.Members.Count >= Limits.partyMemberMaxCount;

    bool IsInvited(Party party, Person guest) => party.Invited.TryGetValue(guest, out double at) && Realm.World.Now <= at + Limits.partyInvitationLifetime;

    /// <returns>the party; none if it doesn't wait for an answer of his.</returns>
    Party TakeInvitation(Person guest, long partyId)
    {
        var party = parties.Find(party => party.Id == partyId && IsInvited(party, guest));
        party?.Invited.Remove(guest);
        return party;
    }

    // --- Coming and going ---

    Party Found(Person master)
    {
        parties.Add(new(++lastId));
        Join(parties[^1], master);
        return parties[^1];
    }

    static void Join(Party party, Person guest)
    {
        foreach (var member in party.Members) member.Player?.Send(new SEBPartyMemberEnterEventBody { member = Introduce(party, guest, member) });
        party.Members.Add(guest);
        guest.Party = party;
    }

    static PDPartyMember Introduce(Party party, Person member, Person to)
    {
        var self = member.Hero.Self;
        party.Markers[(to, member)] = member.Position;
        return new()
        {
            id = member.Hero.Id, name = self.name, faceId = self.faceId, heroId = self.heroId, tradition = self.tradition, level = self.level,
            isSamePlace = member.Place == to.Place, position = member.Position,
        };
    }

    public override void OnLeft(Player player)
    {
        if (parties.SelectMany(party => party.Members).FirstOrDefault(member => member.Player == player) is { } person) Leave(person);
    }

    /// <summary>A client that enters anew has forgotten its party.</summary>
    public override void Describe(Player player, HeroLoginResponseBody entry) => OnLeft(player);

    void Leave(Person person)
    {
        var party = person.Party;
        bool led = party.Master == person;
        party.Members.Remove(person);
        person.Party = null;
        party.Tell(new SEBPartyMemberExitEventBody { memberId = person.Hero.Id });
        if (party.Members.Find(member => member.Player != null) is not { } heir)
        {
            foreach (var member in party.Members) member.Party = null;
            parties.Remove(party);
        }
        else if (led)
        {
            party.Members.Remove(heir);
            party.Members.Insert(0, heir);
            party.Tell(new SEBPartyMasterChangedEventBody { masterId = heir.Hero.Id });
        }
    }

    // --- Now and then ---

    public override void Service()
    {
        double now = Realm.World.Now;
        if (now < nextLook) return;
        nextLook = now + LooksEvery;
        foreach (var party in parties)
        {
            foreach (var (guest, asked) in party.Invited.ToArray())
                if (guest.Player == null && now >= asked + ThinkingTime && party.Invited.Remove(guest) && guest.Party == null && !IsFull(party))
                    Join(party, guest);
            foreach (var watcher in party.Members.Where(member => member.Player != null))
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

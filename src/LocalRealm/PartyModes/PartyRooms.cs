namespace Zererizoz.LocalRealm;

[Saved("PartyAdvertisement")]
sealed class PartyAdvertisement
{
    public DateTimeOffset Last { get; set; }
}

/// <summary>What is done in the room of any party dungeon: members get ready, and the master banishes, appoints and advertises.</summary>
sealed class PartyRooms : Feature
{
    const int NotNow = 101, TooSoon = 102;

    /// <summary>A resident at the lowest level, from the given one on, at which he has a battle power.</summary>
    public static Hero Double(Realm realm, int index, int level, int power)
    {
        const int step = 15, highest = 450;
        while (true)
        {
            var hero = Townsfolk.Doubles(realm, level).ElementAt(index);
            if (level >= highest || HeroValues.BattlePower(realm.Data, hero) >= power)
            {
                hero.KnownPower = Math.Max(HeroValues.BattlePower(realm.Data, realm.FindHero(hero.Id)), power);
                return hero;
            }
            level += step;
        }
    }

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<PartyDungeonMemberChangeReadyCommandBody, PartyDungeonMemberChangeReadyResponseBody>((player, _) =>
            Realm.World.Find(player)?.Member is { Run: PartyRun { IsRoom: true } room } member && member != room.Master
                ? new PartyDungeonMemberChangeReadyResponseBody { ready = room.SwitchReady(member) }
                : NotNow);
        commands.Play<PartyDungeonBanishMemberCommandBody, PartyDungeonBanishMemberResponseBody>((player, command) =>
            Rule(player, command.targetMemberId, (room, member) => room.Banish(member)) ? new PartyDungeonBanishMemberResponseBody() : NotNow);
        commands.Play<PartyDungeonChangeMasterCommandBody, PartyDungeonChangeMasterResponseBody>((player, command) =>
            Rule(player, command.targetMemberId, (room, member) => room.HandOverTo(member)) ? new PartyDungeonChangeMasterResponseBody() : NotNow);
        commands.Play<PartyDungeonAdvertiseCommandBody, PartyDungeonAdvertiseResponseBody>(Advertise);
    }

    /// <returns>null unless the player is the master of a room.</returns>
    PartyRun RoomOf(Player master) =>
        Realm.World.Find(master)?.Member is { Run: PartyRun { IsRoom: true } room } member && member == room.Master ? room : null;

    /// <returns>whether the player is a master, and has such a member.</returns>
    bool Rule(Player master, int heroId, Action<PartyRun, Member> act)
    {
        if (RoomOf(master) is not { } room || room.Members.FirstOrDefault(other => other.Hero.Id == heroId && other != room.Master) is not { } member)
            return false;
        act(room, member);
        return true;
    }

    Reply<PartyDungeonAdvertiseResponseBody> Advertise(Player player, PartyDungeonAdvertiseCommandBody command)
    {
        const int early = 1; // clocks aren't exact
        if (RoomOf(player) is not { } room) return NotNow;
        var advertisement = player.Hero.Of<PartyAdvertisement>();
        if (Realm.Now < advertisement.Last.AddSeconds(Rules.partyDungeonAdInterval - early)) return TooSoon;
        advertisement.Last = Realm.Now;
        room.CallGuests();
        foreach (var listener in Realm.PlayersInWorld().Where(other => other.Hero.ServerId == player.Hero.ServerId))
            listener.Send(room.Terms.Advertisement(player.Hero, room.Founding.InstanceId, Realm.Now));
        return new PartyDungeonAdvertiseResponseBody { time = Realm.Now };
    }
}

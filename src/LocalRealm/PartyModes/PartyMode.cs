namespace Zererizoz.LocalRealm;

/// <summary>The feature of a party dungeon: it lists the parties, founds and fills their rooms, and counts clears.</summary>
abstract class PartyMode<TRun>(Venture venture) : Mode<TRun>(venture) where TRun : PartyRun
{
    const int TooWeak = 101, Full = 102, Gone = 103, TooTired = 104, NotAdmitted = 105;
    const double BetweenAdvertisements = 900;

    /// <summary>A party of residents, which becomes a room when a player joins it.</summary>
    /// <param name="Master">the index of a resident. The others are those after him.</param>
    sealed record Opening(Founding Founding, int Master, int Size);

    readonly Venture venture = venture;
    readonly List<Opening> openings = [];
    int founded;
    readonly Pulse advertisements = new(BetweenAdvertisements, firstAfter: BetweenAdvertisements / 4 * (1 + (int)venture % 4));

    /// <summary>The terms of each dungeon of this mode.</summary>
    protected abstract IEnumerable<PartyTerms> Dungeons { get; }

    protected abstract TRun NewRun(Founding founding);

    /// <summary>The rooms that he may see. One whose last member has lost his link is open to him alone.</summary>
    IEnumerable<TRun> RoomsFor(Player player) =>
        Realm.World.Runs.OfType<TRun>().Where(run => run.IsRoom && (run.Master.IsPresent || run.Awaits(player.Hero)));

    /// <summary>A companion of the field is welcome however weak he is.</summary>
    int PowerAskedOf(Player player, TRun run) =>
        Realm.World.Find(player)?.Party is { } party && run.Members.Any(member => member.Person.Party == party) ? 0 : run.Founding.RequiredPower;

    /// <summary>The fights that wait for him.</summary>
    IEnumerable<TRun> FightsOf(Player player) =>
        Realm.World.Runs.OfType<TRun>().Where(run => !run.IsRoom && player.Hero.InMode == null && run.Awaits(player.Hero));

    public override void OnDeed(Hero hero, Deed deed)
    {
        if (deed is Deed.Cleared cleared && cleared.Venture == venture) CountPlay(hero, int.MaxValue);
    }

    Founding Found(PartyTerms terms, int requiredPower, bool autoStart) => new(terms, (long)venture << 32 | (uint)++founded, requiredPower, autoStart);

    /// <param name="hasPaid">he comes back, and has paid the flight points already.</param>
    /// <returns>null if he may come.</returns>
    int? Refusal(Hero hero, PartyTerms terms, bool hasPaid = false) =>
        hero.InMode != null || !IsAdmitted(hero, terms) ? NotAdmitted
        : !hasPaid && hero.Self.fp < terms.Fp ? TooTired
        : null;

    bool IsAdmitted(Hero hero, PartyTerms terms) =>
        hero.IsPast(terms.QuestId - 1) && hero.MountTier >= terms.MountTier && PlaysToday(hero) < terms.ClearsADay;

    public override int PlaysADay => Dungeons.Max(terms => terms.ClearsADay);

    public override bool IsClosedTo(Hero hero) => !Dungeons.Any(terms => IsAdmitted(hero, terms) && hero.Self.fp >= terms.Fp);

    // --- The residents' parties ---

    /// <summary>Each dungeon has two that anybody may join, one that is full, and one of the mighty.</summary>
    List<Opening> Openings(PartyTerms terms)
    {
        const int mighty = 340;
        if (!openings.Exists(opening => opening.Founding.Terms == terms))
        {
            int power = HeroValues.BattlePower(Realm.Data, PartyRooms.Double(Realm, 0, mighty, 0)) / 1000 * 1000;
            openings.AddRange(Gather(terms, PartyRun.Seats, 0), Gather(terms, 3, 0), Gather(terms, 2, power), Gather(terms, 1, 0));
        }
        return openings.FindAll(opening => opening.Founding.Terms == terms);
    }

    /// <summary>Nobody gathers his first party for two modes at a time.</summary>
    Opening Gather(PartyTerms terms, int size, int power) =>
        new(Found(terms, power, autoStart: true), (founded * 4 + (int)venture) % Realm.World.Residents.Count, size);

    Hero MasterOf(Opening opening) => Realm.World.Residents[opening.Master].Hero;

    /// <summary>Turns a listed party of residents into a room. A new party takes its place in the list.</summary>
    TRun Furnish(Opening opening, Hero guest)
    {
        openings[openings.IndexOf(opening)] = Gather(opening.Founding.Terms, opening.Size, opening.Founding.RequiredPower);
        var run = NewRun(opening.Founding with { Level = guest.TotalLevel });
        for (int i = 0; i < opening.Size; i++) run.Seat((opening.Master + i) % Realm.World.Residents.Count);
        return run;
    }

    public override void Service()
    {
        if (!advertisements.IsDue(Realm.World)) return;
        var terms = Dungeons.First();
        foreach (var player in Realm.PlayersInWorld().Where(player => Refusal(player.Hero, terms) == null))
        {
            var opening = Openings(terms)[1];
            player.Send(terms.Advertisement(MasterOf(opening), opening.Founding.InstanceId, Realm.Now));
        }
    }

    // --- Commands ---

    /// <param name="id">of the sky dungeon.</param>
    protected PDPartyDungeonListItem[] List(Player player, int id = 0) =>
    [
        .. from run in FightsOf(player).Concat(RoomsFor(player)) where run.Id == id select run.ListingFor(PowerAskedOf(player, run)),
        .. from terms in Dungeons
           where terms.Id == id
           from opening in Openings(terms)
           select new PDPartyDungeonListItem
           {
               instanceId = opening.Founding.InstanceId, masterId = MasterOf(opening).Id, masterName = MasterOf(opening).Self.name,
               requiredBattlePower = opening.Founding.RequiredPower, memberCount = opening.Size,
           },
    ];

    protected Reply<TReply> Create<TReply>(Player player, int requiredPower, bool autoStart, Func<TRun, Member, TReply> reply, int id = 0)
        where TReply : ResponseBody
    {
        if (Dungeons.FirstOrDefault(terms => terms.Id == id) is not { } terms) return Gone;
        if (Refusal(player.Hero, terms) is { } refusal) return refusal;
        var run = NewRun(Found(terms, Math.Max(requiredPower, 0), autoStart) with { Level = player.Hero.TotalLevel });
        return Seat(run, player, reply);
    }

    /// <summary>Those who go with him hear of the room, and find seats there.</summary>
    Reply<TReply> Seat<TReply>(TRun run, Player player, Func<TRun, Member, TReply> reply) where TReply : ResponseBody
    {
        var member = run.Seat(player);
        foreach (var companion in member.Person.Party?.Members ?? [])
            if (companion is { Player: { } other, Member: null } && Refusal(companion.Hero, run.Terms) == null && run.KeepSeat(companion.Hero))
                other.Send(run.Terms.Advertisement(run.Master.Hero, run.Founding.InstanceId, Realm.Now));
        return reply(run, member);
    }

    protected Reply<TReply> Join<TReply>(Player player, long instanceId, Func<TRun, Member, TReply> reply) where TReply : ResponseBody
    {
        if (FightsOf(player).FirstOrDefault(run => run.Founding.InstanceId == instanceId) is { } fight)
            return Refusal(player.Hero, fight.Terms, fight.HasPaid(player.Hero)) is { } late ? late : reply(fight, fight.TakeBack(player));
        var run = RoomsFor(player).FirstOrDefault(room => room.Founding.InstanceId == instanceId);
        var opening = openings.Find(other => other.Founding.InstanceId == instanceId);
        if ((run?.Founding ?? opening?.Founding) is not { } party) return Gone;
        if (Refusal(player.Hero, party.Terms) is { } refusal) return refusal;
        if ((run?.Members.Count() ?? opening.Size) >= PartyRun.Seats) return Full;
        if (HeroValues.BattlePower(Realm.Data, player.Hero) < (run == null ? party.RequiredPower : PowerAskedOf(player, run))) return TooWeak;
        run ??= Furnish(opening, player.Hero);
        return Seat(run, player, reply);
    }

    /// <summary>Only the master starts. Clients may send it again when they arrive.</summary>
    protected Reply<TReply> Launch<TReply>(Player player, Func<TRun, TReply> reply) where TReply : ResponseBody
    {
        if (MemberOf(player) is not { Run: TRun run } member || run.IsRoom && member != run.Master) return NotOpen;
        return !run.IsRoom || run.Launch() ? reply(run) : TooTired;
    }

    /// <summary>Lets a command lead out. It is never refused: a hero who is out already is told where he is.</summary>
    protected void LetOut<TCommand, TReply>(RealtimeCommands commands, Func<Hero, TReply> reply)
        where TCommand : CommandBody, new() where TReply : ResponseBody, new() => commands.Play<TCommand, TReply>((player, _) =>
    {
        if (MemberOf(player) is { } member) member.Run.Leave(member);
        return reply(player.Hero);
    });

    protected PDAccountHero Own(Hero hero) => HeroForms.Own(Realm.Data, hero);
}

namespace Zererizoz.LocalRealm;

/// <summary>What a party dungeon asks of a hero, and where and for how long it is played.</summary>
/// <param name="Times">its wait lasts from the master's start until the fight.</param>
sealed record PartyTerms(Venture Venture, int QuestId, int MountTier, PDVector3 Start, Timing Times)
{
    /// <summary>The id of the sky dungeon; 0 in the other modes.</summary>
    public int Id { get; init; }

    public int ClearsADay { get; init; } = int.MaxValue;

    /// <summary>The flight points that the start takes from each member.</summary>
    public int Fp { get; init; }

    public SEBPartyDungeonAdvertisementEventBody Advertisement(Hero master, long instanceId, DateTimeOffset time) => new()
    {
        masterId = master.Id, masterName = master.Self.name, dungoenId = Id, instanceId = instanceId, time = time,
        dungeonType = Venture switch
        {
            Venture.CursedDock => PartyDungeonNo.CursedDock, Venture.FallenCity => PartyDungeonNo.FallenCity,
            Venture.SecretChamber => PartyDungeonNo.SecretChamber, _ => PartyDungeonNo.SkyDungeon,
        },
    };
}

/// <summary>What a party is founded with.</summary>
/// <param name="Level">of the player who has founded the party, or joined one of residents.</param>
sealed record Founding(PartyTerms Terms, long InstanceId, int RequiredPower, bool AutoStart, int Level = 1);

/// <summary>
/// A run that begins as a room. Its members have left the field and stand at the dungeon's start already, while their players see the
/// dungeon window. Residents drop in and get ready; one who is master starts when all are.
/// </summary>
abstract class PartyRun : SharedRun
{
    public const int Seats = 5;

    const double BetweenGuests = 9, BetweenCalledGuests = 2, GetsReadyAfter = 2, MasterWaits = 3;

    /// <summary>How long residents leave seats to those who go with a member, and to a player who has stepped out.</summary>
    const double CompanionsHave = 120, WhoStepsOutHas = 60;

    readonly HashSet<Member> ready = [];

    /// <summary>A resident who has been here doesn't come again.</summary>
    readonly HashSet<int> visitors = [];

    double nextGuestAt, betweenGuests = BetweenGuests, changedAt;

    /// <summary>When a resident who leads stops waiting for those who aren't here, however often they come and go; null until he has had to.</summary>
    double? setsOutAt;

    protected PartyRun(Realm realm, Founding founding) : base(realm, founding.Terms.Venture, founding.Terms.Times with { Wait = null })
    {
        (Founding, Id, nextGuestAt) = (founding, founding.Terms.Id, Now + BetweenGuests / 2);
        After(0, KeepRoom);
    }

    public Founding Founding { get; }
    public PartyTerms Terms => Founding.Terms;
    public Member Master { get; private set; }

    /// <summary>The master hasn't started yet.</summary>
    public bool IsRoom { get; private set; } = true;

    public PDPartyDungeonListItem ListingFor(int requiredPower) => new()
    {
        instanceId = Founding.InstanceId, masterId = Master.Hero.Id, masterName = Master.Hero.Self.name, requiredBattlePower = requiredPower,
        memberCount = Members.Count(),
    };

    /// <summary>The other members as this one sees them, the master first.</summary>
    public PDAccountHero[] Beside(Member member) =>
        [.. Members.Where(other => other != member && other.Person.Place == member.Person.Place).OrderBy(other => other != Master).Select(LookOf)];

    PDAccountHero LookOf(Member member)
    {
        var look = member.Person.Look;
        look.partyDungeonReady = ready.Contains(member);
        return look;
    }

    void TellOthers(Member knows, Func<Member, SEBServerEventBody> news)
    {
        foreach (var member in Members.Where(member => member != knows)) member.Send(news(member));
    }

    // --- The room ---

    PDVector3 FreeSeat => Enumerable.Range(0, Seats).Select(seat => Around(Terms.Start, 2, seat, Seats))
        .FirstOrDefault(seat => !Members.Any(member => member.Person.IsWithin(seat, 0.5)), Terms.Start);

    /// <summary>Who has led the room, and lost his link, leads it again unless another player does.</summary>
    public Member Seat(Player player)
    {
        bool hasLed = Absentees.Find(player.Hero)?.HasLed == true;
        var member = Seated(Enter(player, FreeSeat));
        if (hasLed) After(1, GiveBackTheLead); // his client takes whoever was here first for the master, until it is told otherwise
        return member;

        void GiveBackTheLead()
        {
            if (!IsRoom || !member.IsPresent || !Master.IsResident) return;
            GetReadySoon(Master);
            Appoint(member);
        }
    }

    /// <returns>false if one waited for him already.</returns>
    public bool KeepSeat(Hero companion)
    {
        if (Absentees.Includes(companion)) return false;
        Absentees.Add(companion, CompanionsHave, isGuest: true);
        return true;
    }

    int KeptSeats => Absentees.Awaited.Count();

    /// <param name="index">of the resident. He comes as strong as the founder, or as the party asks.</param>
    public void Seat(int index)
    {
        visitors.Add(index);
        var guest = Seated(Enter(PartyRooms.Double(Realm, index, Founding.Level, Founding.RequiredPower), FreeSeat));
        GetReadySoon(guest);
    }

    Member Seated(Member member)
    {
        (Master, changedAt) = (Master is { IsPresent: true } ? Master : member, Now);
        return member;
    }

    void GetReadySoon(Member resident) => After(GetsReadyAfter, () =>
    {
        if (IsRoom && resident.IsPresent && resident != Master && !ready.Contains(resident)) SwitchReady(resident);
    });

    /// <returns>whether he is ready now.</returns>
    public bool SwitchReady(Member member)
    {
        bool isReady = !ready.Remove(member) && ready.Add(member);
        changedAt = Now;
        TellOthers(member, _ => new SEBPartyDungeonMemberReadyChangedEventBody { memberId = member.Hero.Id, ready = isReady });
        return isReady;
    }

    /// <summary>A master who hands over is no longer ready: his client says so by the change that it sends next.</summary>
    public void HandOverTo(Member member)
    {
        ready.Add(Master);
        Appoint(member);
    }

    void Appoint(Member member)
    {
        (Master, changedAt) = (member, Now);
        ready.Remove(member);
        TellOthers(null, _ => new SEBPartyDungeonMasterChangedEventBody { masterId = member.Hero.Id });
    }

    static readonly Words SentOut = ("{0} has sent you out of the party for the dungeon.", "{0} 님이 당신을 던전 파티에서 내보냈습니다.");

    public void Banish(Member member)
    {
        Leave(member);
        Absentees.Remove(member.Hero);
        Chats.Report([member.Player], ChatType.Whisper, Master.Hero, SentOut);
        member.Player?.Send(new SEBPartyDungeonMemberBanishedEventBody { continentId = member.Hero.ContinentId });
    }

    /// <summary>The residents have heard an advertisement.</summary>
    public void CallGuests() => (betweenGuests, nextGuestAt) = (BetweenCalledGuests, Math.Min(nextGuestAt, Now + BetweenCalledGuests));

    void KeepRoom()
    {
        if (!IsRoom || Master == null) return;
        bool areAllReady = Members.All(member => member == Master || ready.Contains(member));
        bool mayStart = Master.IsResident && areAllReady && Now >= changedAt + MasterWaits;
        if (mayStart && (KeptSeats == 0 || Now >= (setsOutAt ??= Now + CompanionsHave)) && Launch()) return;
        if (Now >= nextGuestAt && Members.Count() + KeptSeats < Seats) Invite();
        After(0.5, KeepRoom);
    }

    /// <summary>Those who are known to be as strong as the founder come first.</summary>
    void Invite()
    {
        nextGuestAt = Now + betweenGuests;
        var strangers = Enumerable.Range(0, Realm.World.Residents.Count).Except(visitors)
            .ToLookup(index => Realm.World.Residents[index].Hero.TotalLevel >= Founding.Level);
        if ((strangers[true].Any() ? strangers[true] : strangers[false]).ToArray() is [_, ..] guests) Seat(Luck.OneOf(guests));
    }

    static readonly Words HasLeft = ("{0} has left the dungeon.", "{0} 님이 던전을 떠났습니다."), IsBack = ("{0} is back in the dungeon.", "{0} 님이 던전으로 돌아왔습니다."),
        FightsOn = ("Your party is still fighting. It stands first in the dungeon's list of parties.",
            "파티가 아직 싸우고 있습니다. 던전의 파티 목록 맨 위에서 돌아갈 수 있습니다.");

    /// <summary>In the room, the seats tell it.</summary>
    void Report(Hero about, Words news)
    {
        if (!IsRoom && Phase != Phase.Over) Chats.Report(Members.Select(member => member.Player), ChatType.Party, about, news);
    }

    /// <summary>Whether its members hear from the run that a player's link has broken.</summary>
    public bool TellsOf(Person lost) => !IsRoom && (lost.Member?.Run == this || Awaits(lost.Hero));

    protected override void OnLeft(Member member)
    {
        ready.Remove(member);
        if (IsRoom && member is { IsResident: false, Person.IsCutOff: false }) Absentees.Add(member.Hero, WhoStepsOutHas, isGuest: true);
        if (!member.IsResident) Report(member.Hero, member.Person.IsCutOff ? Absentees.LostLink : HasLeft);
        if (member == Master && Phase != Phase.Over && Members.OrderBy(other => other.IsResident).FirstOrDefault() is { } heir) Appoint(heir);
    }

    // --- The start ---

    /// <summary>Puts in the monsters that the start brings along.</summary>
    protected virtual void Populate() { }

    /// <summary>What makes a member's client load the dungeon.</summary>
    protected abstract SEBServerEventBody StartEvent(Member member);

    /// <summary>By their ids: heroes who have paid their flight points.</summary>
    readonly HashSet<int> paid = [];

    public bool HasPaid(Hero hero) => paid.Contains(hero.Id);

    void Charge(Member member)
    {
        var hero = member.Hero;
        if (!paid.Add(hero.Id)) return;
        var refund = Flights.Charge(Realm, hero, Terms.Fp);
        member.GiveBack = () =>
        {
            paid.Remove(hero.Id);
            refund();
        };
    }

    /// <returns>false if somebody lacks the flight points, or no player would come along.</returns>
    public bool Launch()
    {
        if (!Members.Any(member => !member.IsResident) || Members.Any(member => member.Hero.Self.fp < Terms.Fp)) return false;
        Absentees.CallAgain();
        // Whom a quest leads in, his client starts at once: he has had no time to wait for company.
        bool isQuest = !Master.IsResident && Venture == Venture.CursedDock && MainQuests.Leads(Master.Hero, QuestWay.CursedDock);
        for (int free = Seats - Members.Count() - KeptSeats; isQuest && free > 0; free--) Invite();
        foreach (var guest in Absentees.All.Where(absence => absence.IsGuest))
        {
            if (isQuest) guest.IsGuest = false;
            else Absentees.Remove(guest.Hero);
        }
        IsRoom = false;
        foreach (var member in Members)
        {
            Charge(member);
            afield[member] = Now + Terms.Times.Wait.Value;
        }
        Populate();
        TellOthers(Master, StartEvent);
        // A master who was loading the scene has not heard of those who came last.
        foreach (var member in Members.Where(member => member != Master)) Master.Send(member.Person.Came);
        StartIn(Terms.Times.Wait.Value);
        return true;
    }

    /// <summary>Members whose clients may still show the field, and until when.</summary>
    readonly Dictionary<Member, double> afield = [];

    /// <summary>Whether a step was made in the dungeon. The first one there is near its start; until then, clients report the field's.</summary>
    public bool IsInside(Member member, PDVector3 step)
    {
        const float firstSteps = 8;
        if (IsRoom) return false;
        if (!afield.TryGetValue(member, out double until)) return true;
        if (Now < until && float.Hypot(step.x - Terms.Start.x, step.z - Terms.Start.z) > firstSteps) return false;
        return afield.Remove(member);
    }

    // --- Back from a lost link ---

    /// <summary>Who is expected back counts, too.</summary>
    protected override IEnumerable<Hero> Challengers =>
        [.. from member in Members where !member.IsResident select member.Hero, .. Realm.Accounts.Heroes.Where(Awaits)];

    protected override long CallId => Founding.InstanceId;

    /// <summary>A seat in the room is kept for a shorter time.</summary>
    protected override void KeepPlaceOf(Member member)
    {
        if (IsRoom) Absentees.Add(member.Hero, CompanionsHave, member, hasLed: member == Master);
        else base.KeepPlaceOf(member);
    }

    /// <summary>The link in the chat leads back as well, also into the room.</summary>
    protected override void CallBack(Person person)
    {
        person.Player.Send(Terms.Advertisement(Master.Hero, Founding.InstanceId, Realm.Now));
        if (IsRoom) return;
        Chats.Report([person.Player], ChatType.Whisper, Master.Hero, FightsOn);
        if (Missing.Any(member => member.Hero == person.Hero)) base.CallBack(person);
    }

    const double LooksAtTheRoom = 1;

    protected override bool IsUnderWay => !IsRoom;
    protected override double Loading => LooksAtTheRoom + Terms.Times.Wait.Value;

    /// <summary>He begins at the start again.</summary>
    public Member TakeBack(Player player)
    {
        Report(player.Hero, IsBack);
        var member = Seated(Enter(player, Terms.Start));
        Charge(member);
        afield[member] = Now + Loading;
        Later(member, LooksAtTheRoom, () => player.Send(StartEvent(member)));
        return member;
    }

    // --- The fight ---

    /// <param name="rate">of 10,000.</param>
    protected (int Exp, int Gold) PayOf(Member member, int rate = Odds.Certain)
    {
        int tradition = member.Hero.Self.tradition;
        return (Yields.ExpOf(Venture, tradition).AtRate(rate), Yields.GoldOf(Venture, tradition).AtRate(rate));
    }

    /// <summary>Residents with nobody to fight keep near a player.</summary>
    public override PDVector3? GoalOf(Member resident) =>
        Members.FirstOrDefault(member => !member.IsResident && member.Person.Place == resident.Person.Place) is { } leader
            ? Near(leader.Person.Position, resident)
            : null;

    protected PDVector3 Near(PDVector3 point, Member member) => Around(point, 3, Members.ToList().IndexOf(member), Seats);
}

namespace Zererizoz.LocalRealm;

enum Phase { Waiting, Playing, Over }

/// <summary>The seconds of a run's phases.</summary>
/// <param name="Wait">null: until somebody calls <see cref="Run.Start"/>.</param>
/// <param name="Stay">after the end, and after the last card that a hero has picked.</param>
readonly record struct Timing(double? Wait, double Limit, double Stay);

/// <summary>
/// One playing of a mode: it waits, is played within a limit, ends with a result for each member, and lets them out. A mode derives from it
/// and adds its rules and messages. The run goes on by itself from the moment it is made, and closes when its last player has left.
/// </summary>
abstract partial class Run
{
    const float UsualRadius = 80;

    readonly Timing timing;
    readonly List<Place> places = [];
    readonly List<Member> members = [];
    readonly PriorityQueue<(Action Act, bool OutlivesEnd), (double At, int Turn)> agenda = new();
    double opensAt, startedAt, endedAt;
    int lastTurn;
    Gathering gathering;

    /// <param name="radius">how far from the origin somebody can be in its first place.</param>
    protected Run(Realm realm, Venture venture, Timing timing, float radius = UsualRadius)
    {
        (Realm, Venture, this.timing) = (realm, venture, timing);
        AddPlace(radius);
        if (timing.Wait is { } wait) StartIn(wait);
        realm.World.Runs.Add(this);
    }

    public Realm Realm { get; }
    public Venture Venture { get; }

    /// <summary>The id of the dungeon or the floor, where a mode has several.</summary>
    public int Id { get; protected init; }

    public int Difficulty { get; protected init; }
    public Phase Phase { get; private set; }

    /// <summary>The first place, in which everybody arrives unless the mode says otherwise.</summary>
    public Place Place => places[0];

    /// <summary>Who is here now, in the order of their coming.</summary>
    public IEnumerable<Member> Members => members.Where(member => member.IsPresent);

    /// <summary>The members who haven't given up, the most points first. Of equals, the one who scored earlier leads.</summary>
    public List<Member> Ranking =>
        [.. members.Where(member => !HasGivenUp(member)).OrderByDescending(member => member.Points).ThenBy(member => member.ScoredAt)];

    protected virtual bool HasGivenUp(Member member) => member.Outcome == Outcome.GaveUp;

    /// <summary>Whole seconds from the start until now, or until the end; at least one.</summary>
    public int PlayTime => Math.Max((int)((Phase == Phase.Over ? endedAt : Now) - startedAt), 1);

    /// <summary>How much of it is done, from 0 to 1.</summary>
    protected virtual double Progress => Math.Min(PlayTime / Limit, 1);

    /// <summary>For so many seconds it is played at most.</summary>
    protected double Limit => timing.Limit;

    /// <summary>Seconds until its time is over. They are known once the start is.</summary>
    public double TimeLeft => (Phase == Phase.Waiting ? opensAt : startedAt) + timing.Limit - Now;

    protected double Now => Realm.World.Now;
    protected DateTime Today => Realm.Now.Date;
    protected Random Luck => Realm.World.Luck;
    protected WPDGameDatas Tables => Realm.Data.Tables;

    /// <summary>A further floor or room. Who is in another one is neither seen nor heard.</summary>
    protected Place AddPlace(float radius = UsualRadius)
    {
        places.Add(new(this, radius));
        return places[^1];
    }

    /// <summary>Tells everybody how the fight goes. Whose client is loading the scene gets it in one piece later.</summary>
    public void Tell(SEBServerEventBody news)
    {
        foreach (var member in Members.Where(member => !member.IsLoading)) member.Send(news);
    }

    // --- What a mode adds ---

    protected virtual void OnStart() { }

    /// <summary>The time limit is reached.</summary>
    public virtual void OnTimeOver() => End(isWon: false);

    /// <summary>Pays a player by his <see cref="Member.Outcome"/>, and tells him. It is called once for each, also for one who gives up.</summary>
    protected abstract void Conclude(Member member);

    /// <returns>the event that sends a hero out; null in a mode whose exit is the reply to a command.</returns>
    protected abstract SEBServerEventBody ExitEvent(int continentId);

    protected virtual void OnLeft(Member member) { }

    /// <summary>He has just come, and nobody sees him yet.</summary>
    protected virtual void OnEntering(Member member) { }

    /// <summary>His part until his link broke, with which he goes on. Nobody keeps it any longer.</summary>
    protected virtual Member PartKeptFor(Hero hero) => null;

    protected static readonly Words EndedWithLink = ("your fight ended while you were away.", "자리를 비운 사이 진행 중이던 전투가 끝났습니다."),
        CostNothing = ("you were gone before the fight began, so the entry isn't counted.",
            "전투가 시작되기 전에 자리를 비워 입장 횟수가 차감되지 않았습니다.");

    static readonly Words BlessingPaidBack = ("what was left of your blessing has been paid back.", "남은 시간만큼 축복 비용을 돌려받았습니다.");

    /// <summary>He has left because his link broke. That is the end of what he has played alone, but costs him nothing before the start.</summary>
    protected virtual void OnCutOff(Member member)
    {
        if (Phase == Phase.Waiting) member.GiveBack?.Invoke();
        TellLater(member, Phase == Phase.Waiting ? CostNothing : EndedWithLink);
    }

    /// <summary>He may well be in another fight when he hears it, so the news names this one.</summary>
    protected void TellLater(Member member, Words news)
    {
        var name = Venture.Name();
        Realm.World.Tidings.Add(new(member.Hero, ($"{name.English}: {news.English}", $"{name.Korean}: {news.Korean}")));
    }

    protected virtual void OnEnd(Func<Member, bool> hasWon) { }

    /// <summary>What residents say of the fight while all wait for it.</summary>
    protected virtual Words[] Outlook => [];

    /// <summary>Whether the part of somebody whose link breaks during the fight waits for him. Otherwise it is over.</summary>
    protected virtual bool KeepsParts => false;

    /// <summary>Whether the run goes on without players, as an opening that others may still enter does.</summary>
    protected virtual bool GoesOnAlone => false;

    // --- Time ---

    /// <summary>Does something later, unless the run has ended by then.</summary>
    /// <param name="outlivesEnd">does it all the same.</param>
    protected void After(double seconds, Action act, bool outlivesEnd = false) => agenda.Enqueue((act, outlivesEnd), (Now + seconds, ++lastTurn));

    protected void StartIn(double seconds)
    {
        opensAt = Now + seconds;
        After(seconds, Start);
    }

    public void Start()
    {
        if (Phase != Phase.Waiting) return;
        (Phase, startedAt) = (Phase.Playing, Now);
        After(timing.Limit, WatchTime);
        foreach (var member in Members) NoteEntry(member);
        if (double.IsFinite(Limit)) Tell(new RunClock((int)Limit, Realm.Now.AddSeconds(Limit)).AsMessage); // some may hear late of the start
        OnStart();
    }

    /// <summary>What has passed since the start doesn't count.</summary>
    protected void BeginTimeAnew() => startedAt = Now;

    void WatchTime()
    {
        const double instant = 0.001;
        if (TimeLeft > instant) After(TimeLeft, WatchTime);
        else OnTimeOver();
    }

    public void End(bool isWon) => End(_ => isWon);

    /// <summary>The monsters that are left go, the fallen get up, and everybody gets his result.</summary>
    public void End(Func<Member, bool> hasWon)
    {
        if (Phase == Phase.Over) return;
        (Phase, endedAt) = (Phase.Over, Now);
        var left = agenda.UnorderedItems.Where(item => item.Element.OutlivesEnd).ToArray();
        agenda.Clear();
        agenda.EnqueueRange(left);
        foreach (var creature in Creatures.ToArray()) creature.Place.Leave(creature);
        foreach (var member in Members.ToArray())
        {
            if (!member.Person.IsAlive && RaisesTheFallen) member.Person.Rise();
            LetStay(member);
            Settle(member, hasWon(member) ? Outcome.Won : Outcome.Lost);
        }
        OnEnd(hasWon);
    }

    /// <summary>The time in which a hero may stay begins anew.</summary>
    public void LetStay(Member member) => member.LeavesAt = Now + timing.Stay;

    /// <summary>He can't come back to what he has bought for his stay.</summary>
    protected void PayBoonsBack(Member member)
    {
        if (member.Boons is []) return;
        Realm.PayLate(member.Hero, () => Array.ForEach(member.Boons, boon => boon.PayBack(false)));
        TellLater(member, BlessingPaidBack);
        member.Boons = [];
    }

    protected void Settle(Member member, Outcome outcome)
    {
        if (member.Outcome != null) return;
        member.Outcome = outcome;
        if (member.IsResident) return;
        Conclude(member);
        if (outcome == Outcome.Won) member.Hero.Did(new Deed.Cleared(Venture, Id, Difficulty));
        member.Hero.Did(new Deed.Ended(Venture, outcome));
    }

    public void GoOn()
    {
        if (!IsDeserted) DoWhatIsDue(); // the last player may have left in the very moment of the start
        if (IsDeserted) Close();
    }

    void DoWhatIsDue()
    {
        while (agenda.TryPeek(out _, out var next) && next.At <= Now) agenda.Dequeue().Act();
        if (Phase == Phase.Playing) MoveResidents();
        else if (Phase == Phase.Waiting) (gathering ??= new(this, Outlook)).GoOn(Now, opensAt - Now);
        for (int i = 0; i < members.Count; i++)
            if (members[i].IsPresent && Now >= members[i].LeavesAt) Dismiss(members[i]);
    }

    bool IsDeserted => !members.Exists(static member => member is { IsPresent: true, IsResident: false }) && (!GoesOnAlone || Phase == Phase.Over);

    /// <summary>No player is here any more.</summary>
    public virtual void Close()
    {
        Realm.World.Runs.Remove(this);
        Phase = Phase.Over;
        foreach (var member in Members.ToArray()) Leave(member);
        foreach (var creature in Creatures.ToArray()) creature.Place.Leave(creature);
    }

    static readonly Words CalledOff = (
        "the server closed before the fight was over, so nobody has won or lost. What you paid for the entry or a blessing is back.",
        "전투가 끝나기 전에 서버가 닫혀 승패 없이 끝났습니다. 입장과 축복에 쓴 비용은 돌려받았습니다.");

    /// <summary>The realm ends, and nobody has given up. So the fight hasn't taken place, also for those who are away.</summary>
    public virtual void CallOff()
    {
        if (Phase == Phase.Over) return;
        foreach (var member in members.Where(member => member is { IsResident: false, Outcome: null }))
        {
            member.Outcome = Outcome.GaveUp;
            member.GiveBack?.Invoke();
            foreach (var boon in member.Bought) boon.PayBack(true);
            member.Boons = [];
            if (Phase == Phase.Playing || member.GiveBack != null) TellLater(member, CalledOff);
        }
        Phase = Phase.Over;
    }

    // --- In ---

    /// <summary>Lets a player's hero in, on foot and in full health, out of wherever he was. His place in the field stays his.</summary>
    /// <returns>his part, whose person's surroundings belong into the reply.</returns>
    public Member Enter(Player player, PDVector3 position, float rotationY = 0, int side = 0) =>
        Enter(Realm.World.Find(player) ?? Realm.World.Enter(player), position, rotationY, side);

    /// <summary>The residents' doubles at about a level, in any order.</summary>
    protected IEnumerable<Hero> SomeResidents(int totalLevel) => Townsfolk.Doubles(Realm, totalLevel).OrderBy(_ => Luck.Next());

    /// <summary>Lets in one of <see cref="Townsfolk.Doubles"/>, who plays by himself.</summary>
    /// <param name="mover">the member whose client moves him instead, and reports his blows.</param>
    public Member Enter(Hero resident, PDVector3 position, float rotationY = 0, int side = 0, Member mover = null)
    {
        var member = Enter(new Person(Realm, resident) { Mover = mover?.Person }, position, rotationY, side);
        if (mover == null) comrades.Add(new(member));
        return member;
    }

    Member Enter(Person person, PDVector3 position, float rotationY, int side)
    {
        person.Member?.Run.Leave(person.Member);
        person.Place?.Leave(person);
        if (!person.IsResident) Realm.World.ForgetWaysBack(person.Hero, but: this);
        var before = PartKeptFor(person.Hero);
        members.Remove(before);
        members.Add(person.Member = new(this, person, before) { Side = side, LiesInField = !person.IsAlive });
        if (before != null)
        {
            if (!person.Player.IsSameGameAs(before.Player)) PayBoonsBack(before); // a game that has started anew can't show them
            person.Hero.Boons.AddRange(before.Boons.Select(boon => boon with { Place = Place }));
        }
        OnEntering(person.Member);
        (person.Hero.Gait, person.Hp, person.ArrivedAt) = (Gait.OnFoot, Math.Min(before?.Hp ?? int.MaxValue, person.MaxHp), null);
        Put(person.Member, Place, position, rotationY);
        if (Phase == Phase.Playing) NoteEntry(person.Member);
        return person.Member;
    }

    void NoteEntry(Member member)
    {
        if (member.IsResident || member.IsCounted) return;
        member.IsCounted = true;
        member.Hero.Did(new Deed.Entered(Venture));
    }

    /// <summary>Brings a member into one of the run's places.</summary>
    protected static void Put(Member member, Place place, PDVector3 position, float rotationY = 0)
    {
        member.Hero.InMode = new(position, rotationY);
        place.Enter(member.Person);
    }

    // --- Out ---

    /// <summary>
    /// The one way out, whether a hero asks for it, loses his link or turns up somewhere else. Before the end it is giving up. He is in no
    /// place until his client asks for one.
    /// </summary>
    public void Leave(Member member)
    {
        if (!member.IsPresent) return;
        bool isTornOut = member.Person.IsCutOff && Phase != Phase.Over;
        (member.Hp, member.Done) = (member.Person.Hp, Progress);
        if (member.LiesInField) member.Person.Hp = 0;
        else if (member.HasFallen) member.Person.Hp = member.Person.MaxHp; // he lies here, and not in the field
        if (Phase == Phase.Waiting) member.Outcome = Outcome.GaveUp;
        else if (!isTornOut || !KeepsParts) Settle(member, Outcome.GaveUp);
        member.Cards?.KeepFreeOne(member.Hero);
        member.Person.Place.Leave(member.Person);
        (member.Person.Member, member.Hero.InMode) = (null, null);
        if (isTornOut)
        {
            member.Boons = [.. member.Hero.Boons.Where(boon => boon.Place != null)];
            OnCutOff(member);
            if (!KeepsParts) PayBoonsBack(member);
        }
        OnLeft(member);
    }

    /// <summary>Lets a hero out, and tells his player where to.</summary>
    public void Dismiss(Member member)
    {
        Leave(member);
        if (ExitEvent(member.Hero.ContinentId) is { } exit) member.Player?.Send(exit);
    }
}

/// <summary>Lets all runs go on.</summary>
sealed class Runs : Feature
{
    public override void Service() => Realm.Each([.. Realm.World.Runs], static (run, _) => run.GoOn(), Realm);
}

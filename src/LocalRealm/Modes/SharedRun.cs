namespace Zererizoz.LocalRealm;

/// <summary>
/// A run in which heroes meet, as in all modes of parties and of set times. Whoever loses his link keeps his place there, is asked in again as soon
/// as he is back, and goes on with what he had. Who doesn't come in time is paid like the others, and hears how it ended.
/// </summary>
abstract class SharedRun(Realm realm, Venture venture, Timing timing) : LastingRun(realm, venture, timing)
{
    static readonly Words WonWithoutHim = ("the fight went on without you, and was won.", "자리를 비운 사이 전투가 승리로 끝났습니다."),
        LostWithoutHim = ("the fight went on without you, and was lost.", "자리를 비운 사이 전투가 패배로 끝났습니다.");

    /// <summary>Those who have been here, and are expected back.</summary>
    protected IEnumerable<Member> Missing => Absentees.Awaited.Select(absence => absence.Part).OfType<Member>();

    /// <summary>What one who comes during the fight has to hear when he is in.</summary>
    protected abstract IEnumerable<SEBServerEventBody> StoryFor(Member latecomer);

    protected sealed override bool KeepsParts => true;

    /// <summary>Who comes now is late.</summary>
    protected virtual bool IsUnderWay => Phase == Phase.Playing;

    /// <summary>For so many seconds a latecomer's client is busy with the scene; 0 where the reply to his entry tells him all.</summary>
    protected virtual double Loading => 1;

    /// <summary>Whether he would find his place if he came now.</summary>
    public virtual bool Awaits(Hero hero) => Phase != Phase.Over && Absentees.Includes(hero);

    /// <summary>He has got back what his entry had cost, since the fight hadn't begun when his link broke.</summary>
    public bool WasPaidBack(Hero hero) => Absentees.Find(hero)?.Part is { IsCounted: false, GiveBack: not null };

    // --- Away ---

    protected sealed override void OnCutOff(Member member)
    {
        KeepPlaceOf(member);
        if (Phase == Phase.Waiting) member.GiveBack?.Invoke();
    }

    /// <summary>A place waits for somebody who hasn't been here yet.</summary>
    public void Expect(Hero hero) => Absentees.Add(hero);

    protected virtual void KeepPlaceOf(Member member) => Absentees.Add(member.Hero, part: member);

    /// <summary>All whose part waits for them, also if they are too late to come back to it.</summary>
    IEnumerable<Member> Lost => Absentees.All.Select(absence => absence.Part).OfType<Member>();

    protected sealed override void OnEnd(Func<Member, bool> hasWon)
    {
        foreach (var lost in Lost)
        {
            if (HasGivenUp(lost)) SettleAway(lost, Outcome.GaveUp, lost.IsCounted ? null : CostNothing);
            else if (hasWon(lost)) SettleAway(lost, Outcome.Won, WonWithoutHim);
            else SettleAway(lost, Outcome.Lost, LostWithoutHim);
        }
    }

    /// <summary>Who is away then is paid as if he had given up now.</summary>
    public override void Close()
    {
        foreach (var lost in Lost) SettleAway(lost, Outcome.GaveUp, lost.Outcome == null ? EndedWithLink : null);
        base.Close();
    }

    /// <summary>So has whoever stays in the field, unless he changes his mind in time.</summary>
    protected sealed override bool HasGivenUp(Member member) =>
        base.HasGivenUp(member) || Absentees.Find(member.Hero) is { Part: { } part } absence && part == member && Absentees.IsStaying(absence);

    /// <summary>So he has given up, and is paid for what he had done.</summary>
    public override void Forget(Hero hero)
    {
        if (PartKeptFor(hero) is { } part) SettleAway(part, Outcome.GaveUp);
    }

    /// <summary>Settles the part of somebody who won't come back as if he were here.</summary>
    void SettleAway(Member lost, Outcome outcome, Words? news = null)
    {
        Absentees.Remove(lost.Hero);
        Realm.PayLate(lost.Hero, () =>
        {
            Settle(lost, outcome);
            lost.Cards?.KeepFreeOne(lost.Hero);
        });
        if (news is { } words) TellLater(lost, words);
        if (outcome == Outcome.GaveUp) PayBoonsBack(lost); // otherwise they have served their fight
    }

    // --- Back ---

    protected override void CallBack(Person person)
    {
        var before = Absentees.Find(person.Hero)?.Part;
        person.Player.Send(new RunCall(Location, Id, CallId, Realm.Now.AddSeconds(TimeLeft), before?.IsCounted == true, before?.Revivals ?? 0).AsMessage);
    }

    /// <summary>By which clients name the run when they ask for entry; 0 where the mode alone is enough.</summary>
    protected virtual long CallId => 0;

    protected sealed override void OnEntering(Member member)
    {
        if (!member.IsResident && IsUnderWay && Loading > 0) Brief(member);
    }

    /// <summary>Nobody strikes a latecomer until he sees where he is. What is told him meanwhile, he hears after the story.</summary>
    void Brief(Member latecomer)
    {
        latecomer.HoldNews();
        latecomer.Person.SafeUntil = Now + Loading;
        Later(latecomer, Loading, () => latecomer.TellAtLast(StoryFor(latecomer)));
    }

    /// <summary>Does something for a member, if he is still here then.</summary>
    protected void Later(Member member, double seconds, Action act) => After(seconds, () =>
    {
        if (member.IsPresent) act();
    }, outlivesEnd: true);
}

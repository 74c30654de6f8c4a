namespace Zererizoz.LocalRealm;

/// <summary>
/// A run in which heroes meet, as in all modes of parties and of set times. Whoever loses his link keeps his place there, is asked in again as soon
/// as he is back, and goes on with what he had. Who doesn't come in time is paid like the others, and hears how it ended.
/// </summary>
abstract class SharedRun(Realm realm, Venture venture, Timing timing) : LastingRun(realm, venture, timing)
{
    static readonly Words WonWithoutHim = ("the fight went on without you, and was won.", "당신이 없는 동안 이어진 전투가 승리로 끝났습니다."),
        LostWithoutHim = ("the fight went on without you, and was lost.", "당신이 없는 동안 이어진 전투가 패배로 끝났습니다.");

    /// <summary>What each who is away has done until his link broke, by his hero's id.</summary>
    readonly Dictionary<int, Member> missing = [];

    /// <summary>Those who have been here, and are expected back.</summary>
    protected IEnumerable<Member> Missing => missing.Values.Where(member => Absentees.Includes(member.Hero));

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
    public bool WasPaidBack(Hero hero) => missing.GetValueOrDefault(hero.Id) is { IsCounted: false, GiveBack: not null };

    // --- Away ---

    protected override void OnCutOff(Member member)
    {
        if (Phase == Phase.Over) return;
        missing[member.Hero.Id] = member;
        KeepPlaceOf(member);
        if (Phase == Phase.Waiting) member.GiveBack?.Invoke();
    }

    /// <summary>A place waits for somebody who hasn't been here yet.</summary>
    public void Expect(Hero hero) => Absentees.Add(hero);

    protected virtual void KeepPlaceOf(Member member) => Absentees.Add(member.Hero);

    protected sealed override void OnEnd(Func<Member, bool> hasWon)
    {
        foreach (var member in missing.Values.Where(HasStayedAway).ToArray()) Forget(member.Hero);
        foreach (var member in missing.Values)
        {
            bool isWon = hasWon(member);
            SettleAway(member, isWon ? Outcome.Won : Outcome.Lost);
            TellLater(member, isWon ? WonWithoutHim : LostWithoutHim);
        }
    }

    /// <summary>He is in play again, and has let his place lapse.</summary>
    bool HasStayedAway(Member member) => member.Hero.Player != null && !Absentees.Includes(member.Hero);

    /// <summary>So he has given up, and is paid for what he had done.</summary>
    public override void Forget(Hero hero)
    {
        base.Forget(hero);
        if (missing.Remove(hero.Id, out var member)) SettleAway(member, Outcome.GaveUp);
    }

    // --- Back ---

    protected override void CallBack(Person person)
    {
        var before = missing.GetValueOrDefault(person.Hero.Id);
        person.Player.Send(new RunCall(Location, Id, CallId, Realm.Now.AddSeconds(TimeLeft), before?.IsCounted == true, before?.Revivals ?? 0).AsMessage);
    }

    /// <summary>By which clients name the run when they ask for entry; 0 where the mode alone is enough.</summary>
    protected virtual long CallId => 0;

    protected sealed override void OnEntering(Member member)
    {
        if (member.Player == null) return;
        Absentees.Remove(member.Hero);
        if (missing.Remove(member.Hero.Id, out var before)) member.Hero.Boons.AddRange(before.TakeBoons().Select(boon => boon with { Place = Place }));
        if (IsUnderWay && Loading > 0) Brief(member);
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

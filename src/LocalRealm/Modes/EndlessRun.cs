namespace Zererizoz.LocalRealm;

/// <summary>A place without a start or an end, to which heroes come and go.</summary>
abstract class EndlessRun : LastingRun
{
    protected EndlessRun(Realm realm, Venture venture) : base(realm, venture, new(Wait: null, Limit: double.PositiveInfinity, Stay: 0)) => Start();

    /// <summary>He misses nothing, and is asked only once.</summary>
    protected override void CallBack(Person person)
    {
        Absentees.Remove(person.Hero);
        person.Player.Send(new RunCall(Location, DungeonId: 0, RunId: 0, EndsAt: Realm.Now, IsCounted: true).AsMessage);
    }

    /// <summary>What he has done here stays done.</summary>
    public override void CallOff() { }

    protected override void Conclude(Member member) { }
    protected override void OnCutOff(Member member) => Absentees.Add(member.Hero);
    protected override SEBServerEventBody ExitEvent(int continentId) => null;
}

namespace Zererizoz.LocalRealm;

/// <summary>A place without a start or an end, to which heroes come and go. Who has been torn from it by a broken link is asked whether he goes back.</summary>
abstract class EndlessRun : Run
{
    const double LooksEvery = 1;

    readonly Absentees absentees;

    protected EndlessRun(Realm realm, Venture venture) : base(realm, venture, new(Wait: null, Limit: double.PositiveInfinity, Stay: 0))
    {
        absentees = new(realm.World);
        Start();
        After(LooksEvery, LookForReturned);
    }

    /// <summary>As clients know the mode.</summary>
    protected abstract PlayerLocation Location { get; }

    protected override bool GoesOnAlone => absentees.Count > 0;

    void LookForReturned()
    {
        foreach (var person in absentees.Returned())
        {
            absentees.Remove(person.Hero); // he misses nothing, and is asked only once
            person.Player.Send(new RunCall(Location, DungeonId: 0, RunId: 0, EndsAt: Realm.Now, IsCounted: true).AsMessage);
        }
        After(LooksEvery, LookForReturned);
    }

    protected override void Conclude(Member member) { }
    protected override void OnCutOff(Member member) => absentees.Add(member.Hero);
    protected override void OnEntering(Member member) => absentees.Remove(member.Hero);
    protected override SEBServerEventBody ExitEvent(int continentId) => null;
}

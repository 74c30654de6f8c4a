namespace Zererizoz.LocalRealm;

/// <summary>A run that waits for those whose links have broken: their clients ask them back in as soon as they stand in the field again.</summary>
abstract class LastingRun : Run
{
    const double LooksEvery = 1;

    protected LastingRun(Realm realm, Venture venture, Timing timing) : base(realm, venture, timing)
    {
        Absentees = new(realm.World);
        After(LooksEvery, LookForReturned);
    }

    protected Absentees Absentees { get; }

    /// <summary>As clients know the mode.</summary>
    protected abstract PlayerLocation Location { get; }

    protected override bool GoesOnAlone => Absentees.Awaited.Any(absence => !absence.IsGuest);

    /// <summary>He has begun something else, or comes too late, so he isn't on his way back.</summary>
    public virtual void Forget(Hero hero) => Absentees.Remove(hero);

    protected sealed override Member PartKeptFor(Hero hero) => Absentees.Remove(hero)?.Part;

    void LookForReturned()
    {
        foreach (var late in Absentees.All.Where(absence => absence.Hero.Player != null && !Absentees.Includes(absence.Hero))) Forget(late.Hero);
        foreach (var person in Absentees.Returned()) CallBack(person);
        After(LooksEvery, LookForReturned);
    }

    /// <summary>He stands in the field again. His client asks him whether he wants to go back.</summary>
    protected abstract void CallBack(Person person);
}

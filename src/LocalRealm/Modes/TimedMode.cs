namespace Zererizoz.LocalRealm;

/// <summary>On which terms a timed mode lets heroes in.</summary>
/// <param name="Wait">seconds from an opening to the start.</param>
/// <param name="Window">for how many seconds after an opening heroes get in.</param>
sealed record Terms(Hours Hours, int Wait, int Window, int QuestId, int MountTier, int MostMembers)
{
    public int Fp { get; init; }

    /// <summary>The return code for who finds no room.</summary>
    public int FullCode { get; init; } = 103;
}

/// <summary>A mode that opens at its <see cref="Hours"/>. Those who come to one opening meet in one run, which is made for the first of them.</summary>
abstract class TimedMode<TRun>(Venture venture) : Mode<TRun>(venture) where TRun : SharedRun
{
    protected const int TooTired = 105;

    /// <summary>Whom a quest leads in plays alone, at any hour and for free, after so many seconds. Only the victory is paid, and ends it.</summary>
    const int ExerciseWait = 8;

    readonly Dictionary<int, TRun> runs = [];
    DateTime opening;

    protected abstract Terms Terms { get; }

    /// <summary>Seconds since the last opening.</summary>
    protected double Elapsed => (Realm.Now.DateTime - Terms.Hours.Last(Realm.Now.DateTime)).TotalSeconds;
    protected bool IsOpen => Elapsed < Terms.Window;

    /// <summary>Heroes of different groups don't meet.</summary>
    protected virtual int GroupOf(Hero hero) => 0;

    /// <summary>False for a mode that counts a play by itself, at the fight's start or at its end.</summary>
    protected virtual bool CountsEntries => true;

    /// <summary>Whether heroes get in beyond the day's count, for no pay.</summary>
    protected virtual bool AdmitsUnpaid => false;

    /// <param name="wait">seconds until the start; below 0 by as much as the first hero is late.</param>
    protected abstract TRun NewRun(Hero first, double wait);

    /// <summary>The next opening is never far.</summary>
    public override bool IsClosedTo(Hero hero) => hero.MountTier < Terms.MountTier || IsTired(hero) || HasPlayed(hero);

    bool IsTired(Hero hero) => hero.Self.fp < Terms.Fp;
    bool HasPlayed(Hero hero) => PlaysToday(hero) >= MostPlays(hero) && !AdmitsUnpaid;

    /// <returns>null if nobody of the hero's group has come to the last opening.</returns>
    protected TRun RunFor(Hero hero)
    {
        var last = Terms.Hours.Last(Realm.Now.DateTime);
        if (last != opening) runs.Clear();
        opening = last;
        return runs.GetValueOrDefault(GroupOf(hero));
    }

    /// <returns>the run in which the hero's place is kept; null if there is none.</returns>
    protected TRun RunAwaiting(Hero hero) => Realm.World.Runs.OfType<TRun>().FirstOrDefault(run => run.Awaits(hero));

    /// <summary>Checks the terms, counts the play and takes the flight points. Who has lost his link in a fight comes back on no terms.</summary>
    /// <param name="enter">lets the hero into the run, and makes the reply.</param>
    protected Reply<TReply> Admit<TReply>(Player player, Func<TRun, TReply> enter) where TReply : ResponseBody
    {
        var (hero, terms, day, kept) = (player.Hero, Terms, Today, RunAwaiting(player.Hero));
        if (kept?.WasPaidBack(hero) == false) return enter(kept);
        if (kept == null && MainQuests.AsksToWin(hero, Venture)) return enter(NewRun(hero, ExerciseWait));

        var run = kept ?? RunFor(hero);
        bool isClosed = !IsOpen || run?.Phase == Phase.Over || !hero.IsPast(terms.QuestId) || hero.MountTier < terms.MountTier;
        if (kept == null && isClosed) return NotOpen;
        if (kept == null && run?.Members.Count() >= terms.MostMembers) return terms.FullCode;
        if (IsTired(hero)) return TooTired;
        if (HasPlayed(hero)) return NoPlaysLeft;
        if (CountsEntries) CountPlay(hero, int.MaxValue);
        var refund = Flights.Charge(Realm, hero, terms.Fp);
        var reply = enter(run ?? (runs[GroupOf(hero)] = NewRun(hero, terms.Wait - Elapsed)));
        MemberOf(player).GiveBack = () =>
        {
            if (CountsEntries) UncountPlay(hero, day);
            refund();
        };
        return reply;
    }

    protected int SecondsToStart => Math.Max(Terms.Wait - (int)Elapsed, 0);
}

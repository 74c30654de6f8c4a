using Zererizoz.LocalRealm;

namespace Zererizoz.WindowTests;

/// <summary>What the realm would take minutes to bring about: a run begins or ends, or a foe is too strong.</summary>
static class Fate
{
    /// <returns>what has happened; null if nothing could.</returns>
    public static string Strike(Realm realm, Random random)
    {
        if (realm.Players.Find(player => player.HasEntered) is not { } player || realm.World.Find(player) is not { Place: not null } hero) return null;
        var run = hero.Member?.Run;
        if (run is ExpeditionRun or BossRun or Battle && run.Phase == Phase.Waiting)
        {
            run.Start();
            return "the run begins";
        }
        if (run is { Phase: not Phase.Playing }) return null;
        if (run == null || random.Next(3) == 0) return Fell(realm, hero);
        if (run is EndlessRun) return null;
        if (run is Battle || random.Next(4) == 0) run.OnTimeOver();
        else run.End(isWon: true);
        return "the run ends";
    }

    static string Fell(Realm realm, Person hero)
    {
        if (hero.Place.Beings.OfType<Fighter>().FirstOrDefault(other => other.IsAlive && hero.MayStrike(other)) is not { } foe) return null;
        for (int blow = 0; blow < 100 && hero.IsAlive; blow++) realm.World.Combat.Strike(foe, hero, new(1_000));
        return "he is struck down";
    }
}

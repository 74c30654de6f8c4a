namespace Zererizoz.LocalRealm;

/// <summary>What the features of events share: periods, and the residents who take part in every ranking.</summary>
abstract class Festivity : Feature
{
    protected bool IsBetween(string start, string end) => Season.Read(start) <= Realm.Now && Realm.Now < Season.Read(end);

    protected sealed record Standing(int Place, Hero Hero, int Score);

    /// <summary>
    /// A hero holds the best free place whose minimum he has passed. For each place there is a resident who has only just passed it,
    /// so whoever does a little more takes it from him.
    /// </summary>
    /// <param name="minimums">of the places, from the first.</param>
    /// <param name="turn">lets other residents lead in another ranking.</param>
    protected List<Standing> Rank(int[] minimums, Func<Hero, int> score, int turn)
    {
        var residents = Realm.Everybody().Where(hero => Townsfolk.Includes(hero.Id)).OrderBy(hero => hero.Id).ToArray();
        var rivals = minimums.Select((minimum, i) => (Hero: residents[(turn + i) % residents.Length], Score: minimum + 1));
        List<Standing> standings = [];
        foreach (var one in Realm.Accounts.Heroes.Select(hero => (Hero: hero, Score: score(hero))).Concat(rivals).OrderByDescending(one => one.Score))
            if (standings.Count < minimums.Length && one.Score > minimums[standings.Count]) standings.Add(new(standings.Count + 1, one.Hero, one.Score));
        return standings;
    }

    /// <returns>0 for none.</returns>
    protected static int PlaceOf(Hero hero, List<Standing> standings) => standings.Find(standing => standing.Hero == hero)?.Place ?? 0;

    protected void Post(Hero hero, string subject, IEnumerable<Stack> items, int boundDia = 0) =>
        Mail.Post(Realm, hero, new($"MAIL_NAME_{subject}", $"MAIL_DESC_{subject}") { Items = [.. items], BoundDia = boundDia });
}

namespace Zererizoz.LocalRealm;

/// <summary>All heroes of the realm, players' and residents, whether they are in the world or not.</summary>
static class Roster
{
    public static IEnumerable<Hero> Everybody(this Realm realm) => realm.Accounts.Heroes.Concat(realm.World.Residents.Select(resident => resident.Hero));

    /// <returns>null if there is no such hero.</returns>
    public static Hero FindHero(this Realm realm, int id) => realm.Everybody().FirstOrDefault(hero => hero.Id == id);

    /// <returns>null if nobody has that name, in whatever case.</returns>
    public static Hero HeroNamed(this Realm realm, string name) =>
        realm.Everybody().FirstOrDefault(hero => hero.Self.name.Equals(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>A resident who has left through a gate counts as away.</summary>
    public static bool IsOnline(this Realm realm, Hero hero) => hero.Player != null || realm.World.Find(hero.Id)?.Place != null;

    /// <returns>the hero's place among the game data's locations; 0 while he is in none.</returns>
    public static int LocationOf(this Realm realm, Hero hero) => realm.World.Find(hero.Id)?.Place is { } place ? place.ContinentId + 1 : 0;
}

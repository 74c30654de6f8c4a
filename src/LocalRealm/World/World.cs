using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>
/// Who is where. Places hold the beings; what these do is the affair of features such as <see cref="Townsfolk"/>, and of the
/// players.
/// </summary>
sealed class World(Realm realm)
{
    readonly Dictionary<Player, Person> players = [];
    readonly long openedAt = realm.Options.Time.GetTimestamp();

    /// <summary>In seconds since the realm was opened.</summary>
    public double Now => realm.Options.Time.GetElapsedTime(openedAt).TotalSeconds;

    /// <summary>All chance in the world comes from here.</summary>
    public Random Luck { get; } = new(realm.Options.Seed);

    public Combat Combat { get; } = new(realm);

    /// <summary>A player has struck a monster down. It has left the world.</summary>
    public event Action<Creature, Person> Slain;

    public void Fell(Creature creature, Person by)
    {
        creature.Place.Bury(creature);
        Slain?.Invoke(creature, by);
    }

    /// <summary>The continents, by their ids.</summary>
    public IReadOnlyList<Place> Continents { get; } = [.. LocalRealm.Continents.All.Select(land => new Place(land.Id))];

    /// <summary>Heroes who live in the realm, without a player.</summary>
    public List<Person> Residents { get; } = [];

    /// <summary>A player's hero; none as long as he isn't in the world.</summary>
    public Person Find(Player player) => players.GetValueOrDefault(player);

    /// <returns>none if he isn't in the world.</returns>
    public Person Find(int heroId) => players.Values.Concat(Residents).FirstOrDefault(person => person.Hero.Id == heroId);

    /// <summary>Lets a player's hero in, where he was last. Nobody arrives in the air.</summary>
    public Person Enter(Player player)
    {
        if (player.Hero.Gait != Gait.Riding) player.Hero.Gait = Gait.OnFoot;
        if (Find(player) is not { } person || person.Hero != player.Hero) players[player] = person = new(realm, player.Hero, player);
        Continents[player.Hero.ContinentId].Enter(person);
        return person;
    }

    public Person Enter(Player player, int continentId, PDVector3 position, float rotationY)
    {
        var hero = player.Hero;
        (hero.ContinentId, hero.Position, hero.RotationY) = (continentId, position, rotationY);
        return Enter(player);
    }

    public void Leave(Player player)
    {
        if (!players.Remove(player, out var person)) return;
        person.Place?.Leave(person);
        person.Hero.Gait = Gait.OnFoot;
    }
}

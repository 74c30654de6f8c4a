using System.Runtime.CompilerServices;

namespace Zererizoz.LocalRealm;

/// <summary>
/// Who is where. Places hold the beings; what these do is the affair of features such as <see cref="Townsfolk"/>, and of the
/// players.
/// </summary>
sealed class World(Realm realm)
{
    /// <summary>Who plays just now, and whom.</summary>
    readonly Dictionary<Player, Person> players = [];

    /// <summary>Players' heroes since their first entry.</summary>
    readonly ConditionalWeakTable<Hero, Person> known = [];

    readonly long openedAt = realm.Options.Time.GetTimestamp();
    long lastInstanceId;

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
        if (!by.IsResident) Slain?.Invoke(creature, by);
    }

    /// <summary>A monster in full health, which is in no place yet.</summary>
    public Creature NewCreature<TRecord>(WPDMonster row, PDVector3 position) where TRecord : PDMonsterInstance, new()
    {
        var record = Blank.Of<TRecord>();
        (record.instanceId, record.monsterId, record.monsterCharacterId) = (++lastInstanceId, row.monsterId, row.monsterCharacterId);
        (record.nameKey, record.level, record.scale, record.skillId) = (row.nameKey, row.level, (float)row.scale, row.monsterSkillId);
        (record.hp, record.maxHP, record.hpRecovery) = (row.maxHp, row.maxHp, row.hpRecovery);
        (record.attackSpeed, record.moveSpeed) = ((float)row.attackSpeed, (float)row.moveSpeed);
        (record.attackRange, record.hitRange, record.visibilityDistance) = ((float)row.attackRange, (float)row.hitRange, (float)row.visibilityDistance);
        record.position = record.spawnedPosition = position;
        record.rotationY = record.spawnedRotationY = lastInstanceId * 137 % 360;
        return new(record, row);
    }

    /// <summary>The play modes that are under way.</summary>
    public List<Run> Runs { get; } = [];

    /// <summary>News that wait for players.</summary>
    public List<Tiding> Tidings => realm.Of<WaitingNews>().Tidings;

    /// <summary>The continents, by their ids.</summary>
    public IReadOnlyList<Place> Continents { get; } = [.. LocalRealm.Continents.All.Select(land => new Place(land.Id))];

    /// <summary>Heroes who live in the realm, without a player.</summary>
    public List<Person> Residents { get; } = [];

    /// <summary>Members of the residents' guilds who never come into play.</summary>
    public List<Hero> Unseen { get; } = [];

    /// <summary>Heroes of whom one knows only from the boards. They are made when somebody first asks.</summary>
    public Hero[] Notables => field ??= Townsfolk.Notables(realm.Data);

    /// <summary>A player's hero; null as long as he isn't in the world.</summary>
    public Person Find(Player player) => players.GetValueOrDefault(player);

    /// <returns>null if he isn't in the world.</returns>
    public Person Find(int heroId) => players.Values.Concat(Residents).FirstOrDefault(person => person.Hero.Id == heroId);

    /// <summary>Whom a client's report is about: a resident whom it moves, or else its own hero.</summary>
    public Person Find(Player player, int heroId)
    {
        var own = Find(player);
        return own?.Member?.Run.Members.FirstOrDefault(member => member.Hero.Id == heroId && member.Person.Mover == own)?.Person ?? own;
    }

    Person Known(Player player)
    {
        var person = known.GetValue(player.Hero, hero => new(realm, hero));
        (person.Player, person.LeftAt, person.IsCutOff) = (player, null, false);
        foreach (var other in player.Account.Heroes.Where(other => other != player.Hero)) ForgetWaysBack(other);
        return person;
    }

    /// <summary>Who begins something else, or plays another hero, won't go back to where his link broke.</summary>
    public void ForgetWaysBack(Hero hero, Run but = null)
    {
        foreach (var run in Runs.OfType<LastingRun>().Where(run => run != but)) run.Forget(hero);
    }

    public void LeaveRun(Player player)
    {
        if (Find(player)?.Member is { } member) member.Run.Leave(member);
    }

    /// <summary>Lets a player's hero into the field, where he was last. Nobody arrives in the air.</summary>
    public Person Enter(Player player)
    {
        LeaveRun(player);
        if (player.Hero.Gait != Gait.Riding) player.Hero.Gait = Gait.OnFoot;
        if (Find(player) is not { } person) players[player] = person = Known(player);
        player.Hero.Self.openedContinentId = Math.Max(player.Hero.Self.openedContinentId, player.Hero.ContinentId);
        (person.ArrivedAt, person.Hp) = (player.Hero.Position, Math.Min(person.Hp, person.MaxHp)); // a blessing may have ended with his link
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
        LeaveRun(player);
        if (!players.Remove(player, out var person)) return;
        person.Place?.Leave(person);
        person.Hero.Gait = Gait.OnFoot;
    }
}

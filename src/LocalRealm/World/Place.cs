namespace Zererizoz.LocalRealm;

/// <summary>
/// Where beings meet. On a continent players see those who are near them, and only of them they hear; in a run they see everything.
/// </summary>
sealed class Place
{
    /// <summary>How near others must come to be seen, and how far they must go to be lost again.</summary>
    const float Near = 70, Far = 80;

    readonly List<Being> beings = [];
    readonly float radius;

    public Place(int continentId) => ContinentId = continentId;

    /// <param name="radius">from the origin, along either axis.</param>
    public Place(Run run, float radius) => (Run, this.radius, ContinentId) = (run, radius, -1);

    /// <summary>-1 in a run.</summary>
    public int ContinentId { get; }

    /// <summary>Null for a continent.</summary>
    public Run Run { get; }

    public IReadOnlyList<Being> Beings => beings;
    public IEnumerable<Person> People => beings.OfType<Person>();
    public IEnumerable<Creature> Creatures => beings.OfType<Creature>();

    IEnumerable<Person> Watchers => People.Where(person => !person.IsResident);

    /// <summary>Whether somebody can be there. What clients tell may be anything.</summary>
    public bool Contains(PDVector3 position, float rotationY) => Run == null
        ? Continents.Contains(ContinentId, position, rotationY)
        : float.IsFinite(rotationY) && MathF.Abs(position.x) < radius && MathF.Abs(position.y) < radius && MathF.Abs(position.z) < radius;

    /// <summary>Lets a being in. Its position is where it arrives; a hero arrives beside those who stand there.</summary>
    /// <param name="isTold">false if players learn of it in another message.</param>
    public void Enter(Being being, bool isTold = true)
    {
        being.Place?.Leave(being);
        if (being is Person newcomer) newcomer.Position = FreeSpot(newcomer.Position);
        beings.Add(being);
        being.Place = this;
        if (being is Person { IsResident: false } player) Update(player);
        ShowTo(Watchers.Where(watcher => watcher != being && IsSeen(watcher, being)), being, isTold);
    }

    /// <returns>the nearest place around a point where nobody stands; the point itself in a great throng.</returns>
    PDVector3 FreeSpot(PDVector3 point)
    {
        const int most = 60;
        const float goldenAngle = 2.4f, apart = Fighter.Elbowroom * 0.6f;
        for (int i = 0; i < most; i++)
        {
            float away = apart * MathF.Sqrt(i), turn = i * goldenAngle;
            var spot = new PDVector3(point.x + away * MathF.Sin(turn), point.y, point.z + away * MathF.Cos(turn));
            if (!People.Any(person => person.IsWithin(spot, Fighter.Elbowroom))) return spot;
        }
        return point;
    }

    static void ShowTo(IEnumerable<Person> watchers, Being being, bool isTold = true)
    {
        foreach (var watcher in watchers)
            if (watcher.Sight.Add(being) && isTold) watcher.Player.Send(being.Came);
    }

    public void Leave(Being being)
    {
        foreach (var watcher in Remove(being)) watcher.Player.Send(being.Went);
    }

    /// <returns>who saw it until now.</returns>
    List<Person> Remove(Being being)
    {
        beings.Remove(being);
        being.Place = null;
        if (being is Person person) person.Sight.Clear();
        return [.. Watchers.Where(watcher => watcher.Sight.Remove(being))];
    }

    /// <summary>Takes out what players have just heard the end of: a monster that was struck down, a drop that was picked up.</summary>
    public void Bury(Being being) => Remove(being);

    /// <summary>Tells all who see it that a being has made a step.</summary>
    /// <param name="mover">whose client moves the being, and knows.</param>
    public void Move(Being being, PDVector3 position, float rotationY, Person mover = null) => Tell(being, position, rotationY, () => being.Moved, mover);

    /// <summary>As <see cref="Move"/>, but at once and over any distance.</summary>
    public void Jump(Person person, PDVector3 position, float rotationY) => Tell(person, position, rotationY,
        () => new SEBTeleportSameEventBody { accountHeroId = person.Hero.Id, position = position, rotationY = rotationY });

    /// <summary>Tells all who see it, and the being itself, what happens to it.</summary>
    /// <param name="knows">who needn't be told.</param>
    public void Announce(Being being, SEBServerEventBody what, Person knows = null)
    {
        foreach (var watcher in Watchers)
            if (watcher != knows && (watcher == being || watcher.Sight.Contains(being))) watcher.Player.Send(what);
    }

    void Tell(Being being, PDVector3 position, float rotationY, Func<SEBServerEventBody> what, Person mover = null)
    {
        (being.Position, being.RotationY) = (position, rotationY);
        foreach (var watcher in Watchers)
        {
            if (watcher == being || watcher == mover) continue;
            bool isKnown = watcher.Sight.Contains(being);
            if (!IsSeen(watcher, being))
            {
                if (isKnown && watcher.Sight.Remove(being)) watcher.Player.Send(being.Went);
            }
            else if (isKnown) watcher.Player.Send(what());
            else ShowTo([watcher], being);
        }
    }

    /// <summary>Looks around for a player.</summary>
    /// <returns>what has come into sight since the last time, and what has gone out of it.</returns>
    public Change Update(Person player)
    {
        var seen = beings.Where(being => being != player && IsSeen(player, being)).ToHashSet();
        var change = new Change([.. seen.Where(being => !player.Sight.Contains(being))], [.. player.Sight.Where(being => !seen.Contains(being))]);
        player.Sight.Clear();
        player.Sight.UnionWith(seen);
        return change;
    }

    bool IsSeen(Person watcher, Being being)
    {
        if (Run != null) return true;
        float x = watcher.Position.x - being.Position.x, z = watcher.Position.z - being.Position.z;
        float reach = watcher.Sight.Contains(being) ? Far : Near;
        return x * x + z * z < reach * reach;
    }
}

/// <summary>What has changed around a player, in the forms in which he is told.</summary>
sealed record Change(Being[] Came, Being[] Went)
{
    public bool IsEmpty => Came.Length + Went.Length == 0;

    public PDAccountHero[] Heroes => [.. Came.OfType<Person>().Select(person => person.Look)];
    public PDMonsterInstance[] Monsters => [.. Came.OfType<Creature>().Select(creature => creature.Record)];
    public PDDropObject[] Drops => [.. Came.OfType<Drop>().Select(drop => drop.Record)];
    public long[] GoneDrops => [.. Went.OfType<Drop>().Select(drop => drop.Record.id)];
    public int[] GoneHeroes => [.. Went.OfType<Person>().Select(person => person.Hero.Id)];
    public long[] GoneMonsters => [.. Went.OfType<Creature>().Select(creature => creature.Record.instanceId)];
}

namespace Zererizoz.LocalRealm;

/// <summary>Players whose link has broken, and for whom a party or its dungeon keeps a place for some time.</summary>
sealed class Absentees(World world)
{
    /// <summary>For how many seconds a place is kept, unless a room needs it.</summary>
    public const double Patience = 300;

    public static readonly Words LostLink = ("{0}'s link has broken. The place is kept for five minutes.", "{0} 님의 연결이 끊겼습니다. 자리는 5분 동안 비워 둡니다.");

    sealed class Absence
    {
        public double Until { get; init; }
        public bool HasLed { get; init; }
        public bool IsBack { get; set; }
    }

    readonly Dictionary<int, Absence> all = []; // by their heroes' ids

    public int Count => all.Values.Count(IsAwaited);

    bool IsAwaited(Absence absence) => world.Now < absence.Until;

    public bool Includes(Hero hero) => all.TryGetValue(hero.Id, out var absence) && IsAwaited(absence);

    /// <param name="hasLed">the others until now.</param>
    public void Add(Hero hero, double seconds = Patience, bool hasLed = false) =>
        all[hero.Id] = new() { Until = world.Now + seconds, HasLed = hasLed, IsBack = InField(hero.Id) != null };

    /// <summary>He has taken his place again, or needs none.</summary>
    /// <returns>whether he led when he was lost.</returns>
    public bool Remove(Hero hero) => all.Remove(hero.Id, out var absence) && absence.HasLed;

    /// <summary>Those who have come back already count as just returned.</summary>
    public void CallAgain()
    {
        foreach (var absence in all.Values) absence.IsBack = false;
    }

    /// <returns>those who stand in the field again since the last call.</returns>
    public Person[] Returned()
    {
        var returned = new List<Person>();
        foreach (var (heroId, absence) in all)
        {
            var person = InField(heroId);
            if (person != null && !absence.IsBack && IsAwaited(absence)) returned.Add(person);
            absence.IsBack = person != null;
        }
        return [.. returned];
    }

    /// <returns>null while he is away or in a mode.</returns>
    Person InField(int heroId) =>
        world.Find(heroId) is { Member: null, Place: not null, Player: { HasEntered: true, IsCutOff: false } } person ? person : null;
}

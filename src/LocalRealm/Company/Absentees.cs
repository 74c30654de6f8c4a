namespace Zererizoz.LocalRealm;

/// <summary>A hero isn't where a party or a run keeps a place for him.</summary>
/// <param name="Until">by the world's time.</param>
/// <param name="Part">in the run, until his link broke; null if he has had none.</param>
/// <param name="HasLed">the others until then.</param>
sealed record Absence(Hero Hero, double Until, Member Part, bool HasLed)
{
    /// <summary>He goes with a member, or has stepped out: a seat waits for him, but nobody stays for his sake alone, or calls him.</summary>
    public bool IsGuest { get; set; }

    /// <summary>Since when he stands in the field again, and knows that he is awaited; null while he is away or in a mode.</summary>
    public double? BackSince { get; set; }
}

/// <summary>The one book in which a party or a run keeps who isn't there, and is awaited: mostly those whose links have broken.</summary>
sealed class Absentees(World world)
{
    const int Minutes = 5;

    /// <summary>For how many seconds a place is kept, unless a room needs it.</summary>
    public const double Patience = 60 * Minutes;

    /// <summary>For so many seconds a hero may stand or go about in the field before he is taken for staying there.</summary>
    const double Hesitates = 60;

    public static readonly Words LostLink =
        ($"{{0}}'s link has broken. The place is kept for {Minutes} minutes.", $"{{0}} 님의 연결이 끊겼습니다. 자리는 {Minutes}분 동안 비워 둡니다.");

    readonly Dictionary<int, Absence> all = []; // by their heroes' ids

    /// <summary>Also of those who were too long away to find their places.</summary>
    public Absence[] All => [.. all.Values];

    public IEnumerable<Absence> Awaited => all.Values.Where(absence => world.Now < absence.Until);

    public bool Includes(Hero hero) => Find(hero)?.Until > world.Now;

    public Absence Find(Hero hero) => all.GetValueOrDefault(hero.Id);

    public void Add(Hero hero, double seconds = Patience, Member part = null, bool hasLed = false, bool isGuest = false) =>
        Watch(all[hero.Id] = new(hero, world.Now + seconds, part, hasLed) { IsGuest = isGuest });

    /// <summary>He has taken his place again, or needs none.</summary>
    /// <returns>null if none was kept for him.</returns>
    public Absence Remove(Hero hero) => all.Remove(hero.Id, out var absence) ? absence : null;

    /// <summary>He doesn't want to go back, whatever he has answered.</summary>
    public bool IsStaying(Absence absence) => world.Now > absence.BackSince + Hesitates;

    /// <summary>Those who have come back already count as just returned.</summary>
    public void CallAgain()
    {
        foreach (var absence in all.Values.Where(absence => !absence.IsGuest)) absence.BackSince = null;
    }

    /// <returns>those who stand in the field again since the last call.</returns>
    public Person[] Returned()
    {
        var called = Awaited.Where(absence => absence is { BackSince: null, IsGuest: false });
        Person[] returned = [.. called.Select(absence => InField(absence.Hero)).OfType<Person>()];
        foreach (var absence in all.Values) Watch(absence);
        return returned;
    }

    void Watch(Absence absence) => absence.BackSince = InField(absence.Hero) == null ? null : absence.BackSince ?? world.Now;

    /// <returns>null while he is away or in a mode.</returns>
    Person InField(Hero hero) => world.Find(hero.Id) is { Member: null, Place: not null, Player.HasEntered: true } person ? person : null;
}

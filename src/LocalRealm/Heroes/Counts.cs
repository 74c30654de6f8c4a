using System.Text.Json.Serialization;

namespace Zererizoz.LocalRealm;

/// <summary>The counts of one day, week or month, by names that stay as they are in the save. What was never counted is 0.</summary>
sealed class Tally
{
    /// <summary>The first day that is counted.</summary>
    public DateTime Since { get; init; }

    public Dictionary<string, Dictionary<int, int>> Values { get; init; } = [];

    /// <param name="id">of the product, dungeon or item type, where each has a count of its own.</param>
    public int this[string name, int id = 0]
    {
        get => Values.TryGetValue(name, out var counts) ? counts.GetValueOrDefault(id) : 0;
        set => (Values.TryGetValue(name, out var counts) ? counts : Values[name] = [])[id] = value;
    }

    /// <summary>All counts of a name, by their ids.</summary>
    public IReadOnlyDictionary<int, int> All(string name) => Values.GetValueOrDefault(name) ?? [];

    /// <summary>Counts an amount. The sum stops at the largest number that a count can hold.</summary>
    public void Add(string name, long amount) => this[name] = (int)Math.Min(this[name] + amount, int.MaxValue);

    /// <returns>whether the limit allows so many more. If not, nothing is counted.</returns>
    public bool TryAdd(string name, int limit, int count = 1, int id = 0)
    {
        if (count < 1 || count > limit - this[name, id]) return false;
        this[name, id] += count;
        return true;
    }
}

/// <summary>
/// Counts that begin anew each day, each Monday and each month. A hero has them, and so has the realm. Those before the present ones are
/// kept: who comes back from a wrong date finds his counts as he has left them.
/// </summary>
[Saved("Counts")]
sealed class Counts
{
    public Tally Day { get; set; } = new();
    public Tally Week { get; set; } = new();
    public Tally Month { get; set; } = new();

    [JsonPropertyName("DayBefore")]
    public Tally FormerDay { get; set; } = new();
    public Tally FormerWeek { get; set; } = new();
    public Tally FormerMonth { get; set; } = new();

    [JsonIgnore]
    public Tally DayBefore => FormerDay.Since.AddDays(1) == Day.Since ? FormerDay : new();

    /// <summary>Brings the counts up to a date. A clock that is set back by some hours renews nothing.</summary>
    public Counts On(DateTime today)
    {
        if (today == Day.Since || today.AddDays(1) == Day.Since) return this;
        (Day, FormerDay) = Turn(Day, FormerDay, today);
        (Week, FormerWeek) = Turn(Week, FormerWeek, today.AddDays(-((int)today.DayOfWeek + 6) % 7));
        (Month, FormerMonth) = Turn(Month, FormerMonth, today.AddDays(1 - today.Day));
        return this;
    }

    static (Tally Present, Tally Former) Turn(Tally present, Tally former, DateTime since) =>
        present.Since == since ? (present, former) : (former.Since == since ? former : new() { Since = since }, present);
}

/// <summary>A hero's counts by the realm's clock: <c>Realm.Today(hero)["Revivals"]++</c>.</summary>
static class HeroCounts
{
    extension(Realm realm)
    {
        public Tally Today(Hero hero) => realm.CountsOf(hero).Day;
        public Tally Yesterday(Hero hero) => realm.CountsOf(hero).DayBefore;
        public Tally ThisWeek(Hero hero) => realm.CountsOf(hero).Week;
        public Tally ThisMonth(Hero hero) => realm.CountsOf(hero).Month;

        /// <summary>What is counted for all heroes together, such as the stock of a sale.</summary>
        public Counts SharedCounts => realm.Of<Counts>().On(realm.Now.Date);

        Counts CountsOf(Hero hero) => hero.Of<Counts>().On(realm.Now.Date);
    }
}

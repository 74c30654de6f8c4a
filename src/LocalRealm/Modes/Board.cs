namespace Zererizoz.LocalRealm;

/// <summary>A hero's best times and scores, by the names of their boards.</summary>
[Saved("BestResults")]
sealed class BestResults
{
    public Dictionary<string, int> Values { get; init; } = [];
}

/// <summary>The most that a resident has scored, by the names of the boards. Residents are made anew for each fight, and keep nothing themselves.</summary>
[Saved("ResidentsBest")]
sealed class ResidentsBest
{
    public Dictionary<string, ResidentsScore> Scores { get; init; } = [];
}

sealed record ResidentsScore(int HeroId, int Value);

/// <summary>Who has done best, and how well.</summary>
sealed record Best(Hero Hero, int Value);

/// <summary>The best results at one difficulty of one dungeon. In time the least is the best, otherwise the most.</summary>
readonly record struct Board(Venture Venture, int Id = 0, int Difficulty = 0, bool IsOfTime = true)
{
    string Name => $"{Venture}/{Id}/{Difficulty}";

    /// <returns>null if he has no result.</returns>
    public Best Of(Hero hero) => hero.Of<BestResults>().Values.TryGetValue(Name, out int value) ? new(hero, value) : null;

    public void Note(Hero hero, int value)
    {
        if (Of(hero) is not { } best || (IsOfTime ? value < best.Value : value > best.Value)) hero.Of<BestResults>().Values[Name] = value;
    }

    /// <summary>Residents hold records like players. Of those in a fight only the best can have done so.</summary>
    public void NoteResidents(Run fight)
    {
        var scores = fight.Realm.Of<ResidentsBest>().Scores;
        if (fight.Ranking.Find(member => member.IsResident) is { } first && first.Points > (scores.GetValueOrDefault(Name)?.Value ?? 0))
            scores[Name] = new(first.Hero.Id, first.Points);
    }

    /// <summary>The best on a hero's server. A resident holds it until somebody does better.</summary>
    /// <param name="par">the resident's result.</param>
    public Best OnServer(Realm realm, Hero asker, int par)
    {
        var (residents, board) = (realm.World.Residents, this);
        var holder = residents[((int)Venture + Id * 3 + Difficulty * 5) % residents.Count].Hero;
        var results = realm.Accounts.Heroes.Where(hero => hero.ServerId == asker.ServerId).Select(Of).OfType<Best>().Prepend(new(holder, par));
        if (realm.Of<ResidentsBest>().Scores.GetValueOrDefault(Name) is var (id, score) && realm.FindHero(id) is { } resident)
            results = results.Append(new(resident, score));
        return results.MinBy(best => board.IsOfTime ? best.Value : -best.Value);
    }
}

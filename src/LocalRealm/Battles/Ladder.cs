namespace Zererizoz.LocalRealm;

/// <summary>The heroes' ids on each server's ladder, the best first.</summary>
[Saved("Ladders")]
sealed class Ladders
{
    public Dictionary<int, List<int>> OfServers { get; init; } = [];
}

/// <summary>What is kept of a hero's duels.</summary>
[Saved("Duelist")]
sealed class Duelist
{
    /// <summary>The newest first.</summary>
    public List<DuelRecord> Records { get; init; } = [];

    public Deadline NextRewardAt { get; set; }
}

/// <summary>The ranks are those before the duel.</summary>
sealed record DuelRecord(int ChallengerId, string ChallengerName, int ChallengerRank, int TargetId, string TargetName, int TargetRank, bool IsWon);

/// <summary>A server's ladder of the field of honor. It begins with the residents by their strength; a player comes onto it by a victory.</summary>
sealed class Ladder
{
    const int MostRecords = 20;

    readonly List<int> ids;
    readonly Dictionary<int, Hero> heroes;

    public Ladder(Realm realm, int serverId)
    {
        var ladders = realm.Of<Ladders>().OfServers;
        ids = ladders.TryGetValue(serverId, out var known) ? known : ladders[serverId] = [];
        heroes = realm.Everybody().ToDictionary(hero => hero.Id);
        ids.RemoveAll(id => !heroes.ContainsKey(id));
        var newcomers = heroes.Values.Except(realm.Accounts.Heroes).ExceptBy(ids, hero => hero.Id);
        ids.AddRange([.. newcomers.OrderByDescending(hero => HeroValues.BattlePower(realm.Data, hero)).Select(hero => hero.Id)]);
    }

    /// <summary>The best first.</summary>
    public List<Hero> Heroes => ids.ConvertAll(id => heroes[id]);

    /// <returns>0 for who isn't on it.</returns>
    public int RankOf(Hero hero) => ids.IndexOf(hero.Id) + 1;

    /// <summary>A challenger who wins against a better one changes places with him. One who wasn't on the ladder counts as its last.</summary>
    public void Settle(Hero challenger, Hero target, bool isWon)
    {
        if (isWon && RankOf(challenger) == 0) ids.Add(challenger.Id);
        var (own, his) = (RankOf(challenger), RankOf(target));
        if (isWon && his > 0 && his < own) (ids[own - 1], ids[his - 1]) = (target.Id, challenger.Id);
        foreach (var hero in (Hero[])[challenger, target])
        {
            hero.Of<Duelist>().Records.AddNewest(new(challenger.Id, challenger.Self.name, own, target.Id, target.Self.name, his, isWon), MostRecords);
            hero.Self.fieldOfHonorRanking = RankOf(hero);
        }
        int left = RankOf(target);
        if (left > his)
            Chats.Report([target.Player], ChatType.Whisper, challenger, ($"{{0}} has beaten you on the Field of Honor. Your rank is {left} now.",
                $"{{0}} 님이 명예의 전장에서 당신을 이겼습니다. 현재 순위는 {left}위입니다."));
    }
}

namespace Zererizoz.Client;

public abstract class DamageRanking(int damage, DateTime lastDamageTime)
{
    public int Damage { get; set; } = damage;
    public DateTime LastDamageTime { get; set; } = lastDamageTime;

    /// <summary>More damage first; of equals, who struck last.</summary>
    internal static int BestFirst(DamageRanking a, DamageRanking b) => (b.Damage, b.LastDamageTime).CompareTo((a.Damage, a.LastDamageTime));
}

public sealed class PartyDamageRanking(long partyInstanceId, int damage, DateTime lastDamageTime) : DamageRanking(damage, lastDamageTime)
{
    public long PartyInstanceId { get; set; } = partyInstanceId;
}

public sealed class HeroDamageRanking(int id, int damage, DateTime lastDamageTime) : DamageRanking(damage, lastDamageTime)
{
    string heroName;

    public HeroDamageRanking(HeroDamageRanking heroDamageRanking)
        : this(heroDamageRanking.AccountHeroId, heroDamageRanking.Damage, heroDamageRanking.LastDamageTime) => heroName = heroDamageRanking.heroName;

    public int AccountHeroId { get; } = id;

    /// <summary>Looked for until it is known, and kept when its hero leaves.</summary>
    public string HeroName => (heroName ??= FindName()) ?? Say("A10_TXT_153");

    string FindName()
    {
        var scene = InGameController.Inst;
        var hero = scene.FindHero(AccountHeroId) is var seen && seen != null ? seen.Record : scene.FindHeroData(AccountHeroId);
        return hero?.Name ?? (scene as BossAnnihilationController)?.AttackerDic.GetValueOrDefault(AccountHeroId);
    }
}

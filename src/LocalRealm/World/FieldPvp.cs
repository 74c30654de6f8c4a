using static Zererizoz.Protocol.PvpModeNo;

namespace Zererizoz.LocalRealm;

/// <summary>Who has slain a hero, the oldest first.</summary>
[Saved("Feuds")]
sealed class Feuds
{
    public List<int> EnemyIds { get; init; } = [];
}

/// <summary>
/// Hero against hero, in the regions that allow it. Who slays somebody who has done him no harm makes an enemy and gets
/// points that colour his name; they fade while he stays in town.
/// </summary>
sealed class FieldPvp : Feature
{
    /// <summary>For so many seconds a blow may be answered in any mode, and without guilt.</summary>
    const double SelfDefense = 30;

    double nextPardon;

    public override void Describe(Player player, HeroLoginResponseBody entry) => entry.enemyIds = [.. player.Hero.Of<Feuds>().EnemyIds];

    // --- Who may strike whom ---

    public static bool MayStrike(Realm realm, Person person, Person other) =>
        realm.Data.Tables.continents[person.Place.ContinentId].pkEnabled && IsHostile(realm, person, other);

    /// <summary>By his mode, or in self-defense.</summary>
    public static bool IsHostile(Realm realm, Person person, Person other) =>
        Defends(realm, person, other) || person.Hero.Of<PvpChoice>().ModeId switch
        {
            Everybody => true,
            Enemies => person.Hero.Of<Feuds>().EnemyIds.Contains(other.Hero.Id),
            Strangers => person.Party == null || person.Party != other.Party,
            Killers => StepOf(realm, other).punishable,
            _ => false,
        };

    static bool Defends(Realm realm, Person person, Person against) =>
        person.Assailants.TryGetValue(against, out double struck) && realm.World.Now < struck + SelfDefense;

    static WPDChaoticStep StepOf(Realm realm, Person person) => StepOf(realm.Data, person.Hero);

    /// <summary>How guilty he is, and how much that weakens him.</summary>
    public static WPDChaoticStep StepOf(GameData data, Hero hero) => data.Tables.chaoticSteps.Last(step => step.requiredPkPoint <= hero.Self.pkPoint);

    // --- What comes of it ---

    public static void OnStruck(Realm realm, Person person, Person other)
    {
        if (Defends(realm, person, other)) return;
        other.Assailants[person] = realm.World.Now;
        if (other.IsAlive) return;
        MakeEnemy(realm, other, person.Hero.Id);
        if (!StepOf(realm, other).punishable) SetPoints(person, person.Hero.Self.pkPoint + StepOf(realm, person).pkPoint);
    }

    static void MakeEnemy(Realm realm, Person slain, int enemyId)
    {
        var enemies = slain.Hero.Of<Feuds>().EnemyIds;
        if (Friends.TypeOf(slain.Hero, enemyId) is FriendKind.Enemy or FriendKind.Blocked) return;
        slain.Hero.Of<Acquaintances>().FriendIds.Remove(enemyId);
        enemies.Add(enemyId);
        int forgiven = enemies.Count > realm.Data.Tables.gameConfig.maxEnemyFriendCount ? enemies[0] : 0;
        enemies.Remove(forgiven);
        slain.Player?.Send(new SEBEnemyAddEventBody { addedEnemyId = enemyId, removedEnemyId = forgiven });
    }

    static void SetPoints(Person person, int points)
    {
        person.Hero.Self.pkPoint = points;
        person.Place.Announce(person, new SEBPKPointChangeEventBody { accountHeroId = person.Hero.Id, pkPoint = points });
    }

    public override void Service()
    {
        if (Realm.World.Now < nextPardon) return;
        nextPardon = Realm.World.Now + Rules.townWaitingPkPointDecInterval;
        foreach (var person in Realm.World.Continents[Continents.Town].People.Where(person => person.Hero.Self.pkPoint > 0))
            SetPoints(person, Math.Max(person.Hero.Self.pkPoint - Rules.townWaitingPkPointDecAmount, 0));
    }
}

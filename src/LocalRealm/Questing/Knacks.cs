namespace Zererizoz.LocalRealm;

/// <summary>What follows when a player strikes by himself on a hunt that has a <see cref="Knack"/> to it.</summary>
static class Knacks
{
    const double Earshot = 15;

    /// <summary>His prey faints, and so does all of its kind within earshot.</summary>
    public static void OnStruckByHand(Realm realm, Person person, Fighter struck)
    {
        if (MainQuests.OpenObjective(person.Hero) is not { Knack: Knack.Startling } goal || !IsPrey(struck)) return;
        foreach (var prey in person.Sight.OfType<Creature>().Where(other => IsPrey(other) && other.IsAlive && other.IsWithin(struck, Earshot)).ToArray())
            realm.World.Combat.Strike(person, prey, new(prey.Hp / new Impact(person.Values, prey.Values).Damage, IsSure: true));

        bool IsPrey(Fighter fighter) => fighter is Creature creature && creature.Record.monsterId == goal.MonsterId;
    }
}

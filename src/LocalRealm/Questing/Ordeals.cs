using System.Runtime.CompilerServices;

namespace Zererizoz.LocalRealm;

/// <summary>
/// What the story's great foes do beside striking, at the moments of each <see cref="GreatFoe"/>. Whoever sends the hero there has told
/// him of it, the client tells of it again, and then it takes the player's hand: automatic battle only bears it. A hero who has fallen is let off
/// lightly, so that nobody loses to it twice.
/// </summary>
sealed partial class Ordeals : Feature
{
    const double Lightly = 0.3;

    /// <summary>What a foe does; each number is the seconds until it goes on.</summary>
    /// <param name="part">1, or less for whom it is to spare.</param>
    delegate IEnumerator<double> Play(Creature foe, Person hero, double part);

    /// <summary>By the foe: what he does at each of his moments. At those that are left he only speaks.</summary>
    readonly Dictionary<int, Play[]> plays;

    public Ordeals() => plays = new()
    {
        [GreatFoe.Snatch] = [CallTheCook],
        [GreatFoe.Liar] = [BreatheIn],
        [GreatFoe.Doorkeeper] = [Stamp],
        [GreatFoe.Grask] = [LookForIdlers],
        [GreatFoe.Darar] = [Toss],
        [GreatFoe.HarborWife] = [LiftTheLamp],
        [GreatFoe.Saltbone] = [CallToAttention],
        [GreatFoe.Hush] = [SwallowAllSound],
        [GreatFoe.Icewing] = [BreatheFrost, CountTheEggs],
        [GreatFoe.LastFounder] = [HeatUp],
        [GreatFoe.MirrorWeaver] = [HangUpMirrors],
        [GreatFoe.Hoarder] = [Clutch],
        [GreatFoe.Borrower] = [Shout, Stamp, Sulk],
    };

    sealed class Course(IEnumerator<double> moments)
    {
        public IEnumerator<double> Moments => moments;
        public double Next;
    }

    readonly List<Course> underWay = [];

    /// <summary>The last of a foe's moments that have come. Of several at once, only that one counts.</summary>
    readonly ConditionalWeakTable<Creature, StrongBox<int>> begun = [];

    public override void Service()
    {
        foreach (var player in Realm.Players)
            if (player.Hero is { } hero && MainQuests.OpenObjective(hero) is { } goal && (goal.Feat == Feat.Win || plays.ContainsKey(goal.MonsterId))
                && Realm.World.Find(player) is { Place: not null } person && FoeOf(person, goal) is { } foe)
            {
                if (!person.IsAlive) hero.Of<StoryProgress>().HasFallen |= begun.Remove(foe);
                else if (foe.Attacker == person || foe.Place.Run != null) Begin(foe, person);
                else if (foe.Hp == foe.MaxHp) begun.Remove(foe); // the hero has broken off, and his foe has gone home and mended
            }
        underWay.RemoveAll(course => Realm.World.Now >= course.Next && !GoOn(course));
    }

    /// <returns>the great foe in sight to whom the hero's quest leads.</returns>
    Creature FoeOf(Person person, Objective goal) => person.Sight.OfType<Creature>().FirstOrDefault(creature =>
        plays.ContainsKey(creature.Record.monsterId)
        && (creature.Place.Run is { } run ? goal.Ventures.Contains(run.Venture) : creature.Record.monsterId == goal.MonsterId));

    void Begin(Creature foe, Person hero)
    {
        int id = foe.Record.monsterId, reached = GreatFoe.MomentsReached(id, foe.Hp, foe.MaxHp);
        var last = begun.GetOrCreateValue(foe);
        if (reached <= last.Value) return;
        last.Value = reached;
        if (reached <= plays[id].Length) underWay.Add(new(plays[id][reached - 1](foe, hero, hero.Hero.Of<StoryProgress>().HasFallen ? Lightly : 1)));
    }

    /// <returns>false when it is over.</returns>
    bool GoOn(Course course)
    {
        if (!course.Moments.MoveNext()) return false;
        course.Next = Realm.World.Now + course.Moments.Current;
        return true;
    }
}

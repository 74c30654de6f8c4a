using System.Runtime.CompilerServices;

namespace Zererizoz.LocalRealm;

/// <summary>
/// What some of the story's great foes do beside striking, when a part of their life is gone. Whoever sends the hero there has told him of it, the
/// client tells of it again, and then it takes the player's hand: automatic battle only bears it. A hero who has fallen is let off lightly, so that
/// nobody loses to it twice.
/// </summary>
sealed class Ordeals : Feature
{
    const double Lightly = 0.3;

    /// <summary>What a foe does; each number is the seconds until it goes on.</summary>
    /// <param name="part">1, or less for whom it is to spare.</param>
    delegate IEnumerator<double> Play(Creature foe, Person hero, double part);

    /// <summary>By the foe: the parts of his life that are left when it begins, and what.</summary>
    readonly Dictionary<int, (double Left, Play Play)[]> plays;

    public Ordeals() => plays = new()
    {
        [GreatFoe.Snatch] = [(0.5, CallTheCook)],
        [GreatFoe.Liar] = [(0.5, BreatheIn)],
        [GreatFoe.Doorkeeper] = [(0.5, Stamp)],
        [GreatFoe.Borrower] = [(0.75, Shout), (0.5, Stamp), (0.25, (foe, _, _) => Sulk(foe))],
    };

    sealed class Course(IEnumerator<double> moments)
    {
        public IEnumerator<double> Moments => moments;
        public double Next;
    }

    readonly List<Course> underWay = [];

    /// <summary>How many of a foe's plays have begun.</summary>
    readonly ConditionalWeakTable<Creature, StrongBox<int>> begun = [];

    public override void Service()
    {
        foreach (var player in Realm.Players)
            if (player.Hero is { } hero && MainQuests.OpenObjective(hero) is { } goal && plays.TryGetValue(goal.MonsterId, out var own)
                && Realm.World.Find(player) is { Place: not null } person
                && person.Sight.OfType<Creature>().FirstOrDefault(other => other.Record.monsterId == goal.MonsterId) is { } foe)
            {
                if (person.IsAlive && foe.Attacker == person) Begin(foe, person, own);
                else if (!person.IsAlive && begun.Remove(foe)) hero.Of<StoryProgress>().HasFallen = true;
            }
        underWay.RemoveAll(course => Realm.World.Now >= course.Next && !GoOn(course));
    }

    void Begin(Creature foe, Person hero, (double Left, Play Play)[] own)
    {
        var count = begun.GetOrCreateValue(foe);
        if (count.Value == own.Length || foe.Hp > own[count.Value].Left * foe.MaxHp) return;
        underWay.Add(new(own[count.Value++].Play(foe, hero, hero.Hero.Of<StoryProgress>().HasFallen ? Lightly : 1)));
    }

    /// <returns>false when it is over.</returns>
    bool GoOn(Course course)
    {
        if (!course.Moments.MoveNext()) return false;
        course.Next = Realm.World.Now + course.Moments.Current;
        return true;
    }

    static bool AreFighting(Creature foe, Person hero) => foe.IsAlive && hero.IsAlive && hero.Sees(foe);

    /// <summary>He prepares for it, and does nothing else.</summary>
    void Prepare(Creature foe, Person hero, double seconds)
    {
        foe.BusyUntil = Realm.World.Now + seconds;
        foe.Place.Announce(foe, new SEBMonsterBeginCastEventBody
        {
            monsterInstanceId = foe.Record.instanceId, position = foe.Position, rotationY = foe.Face(hero.Position), targetPosition = hero.Position,
        });
    }

    /// <summary>Takes about such a part of his life, whoever he is, and leaves him a little.</summary>
    void Hurt(Creature foe, Person hero, double part, WPDHeroSkill skill = null)
    {
        const double left = 0.2;
        double hp = Math.Max(Math.Min(part * hero.MaxHp, hero.Hp - left * hero.MaxHp), 0);
        Realm.World.Combat.Strike(foe, hero, new(hp / new Impact(foe.ValuesAgainst(hero), hero.Values).Damage, Skill: skill));
    }

    /// <summary>As long as the cook stands beside him, he mends faster than a hero can strike. The player has to choose whom he strikes first.</summary>
    IEnumerator<double> CallTheCook(Creature foe, Person hero, double part)
    {
        const double stays = 24, spoonful = 0.05;
        const float beside = 5;
        var at = foe.Position;
        var cook = Realm.World.NewCreature<PDContinentMonsterInstance>(Realm.Data.Monster(Monsters.Cook), new(at.x + beside, at.y, at.z));
        (cook.Manner, cook.HasLoot) = (Manner.Stands, false);
        foe.Place.Enter(cook);
        for (double served = 0; served < stays * part && cook.IsAlive && foe.IsAlive; served++)
        {
            yield return 1;
            if (cook.IsAlive && foe.IsAlive) Combat.Heal(foe, (int)(foe.MaxHp * spoonful));
        }
        cook.Place?.Leave(cook);
    }

    /// <summary>A skill that the player casts himself takes his breath away. Otherwise he speaks, and the hero stands and listens.</summary>
    IEnumerator<double> BreatheIn(Creature foe, Person hero, double part)
    {
        const double breath = 8, glance = 0.25, chokes = 5, takes = 0.85;
        double since = Realm.World.Now;
        Prepare(foe, hero, breath);
        while (Realm.World.Now < since + breath)
        {
            yield return glance;
            if (foe.SkilledAt <= since) continue;
            foe.BusyUntil = Realm.World.Now + chokes;
            yield break;
        }
        if (AreFighting(foe, hero)) Hurt(foe, hero, takes * part, Tables.heroSkills.First(skill => (SkillState)skill.as_type == SkillState.Stun));
    }

    /// <summary>The blow meets the place where the hero has stood. Who walks away from it feels nothing.</summary>
    IEnumerator<double> Stamp(Creature foe, Person hero, double part)
    {
        const double lifts = 4, takes = 0.85;
        const float wide = 3.5f;
        var shadow = hero.Position;
        Prepare(foe, hero, lifts);
        yield return lifts;
        if (AreFighting(foe, hero) && hero.IsWithin(shadow, wide)) Hurt(foe, hero, takes * part);
    }

    /// <summary>All voices at once throw the hero back.</summary>
    IEnumerator<double> Shout(Creature foe, Person hero, double part)
    {
        const double breath = 3, takes = 0.2;
        Prepare(foe, hero, breath);
        yield return breath;
        if (AreFighting(foe, hero)) Hurt(foe, hero, takes * part);
    }

    /// <summary>He sits down for a while, and has to remember that he is angry.</summary>
    IEnumerator<double> Sulk(Creature foe)
    {
        const double seconds = 6;
        foe.BusyUntil = Realm.World.Now + seconds;
        yield return seconds;
    }
}

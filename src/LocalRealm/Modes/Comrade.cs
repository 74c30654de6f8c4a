namespace Zererizoz.LocalRealm;

/// <summary>Plays a resident in a run: he goes for the nearest foe and strikes him, falls, and gets up as the run allows.</summary>
sealed class Comrade(Member member)
{
    const double StepsEvery = 0.4, StrikesEvery = 1.1;

    /// <summary>One strike in so many is a skill, which does as much as a few blows. So he strikes as hard as automatic battle does.</summary>
    const int StrikesForSkill = 2, BlowsInSkill = 2;

    const int AttackMotions = 3;

    /// <summary>So near to where the sides clash, or to a foe on his way there, he is in the fight.</summary>
    const double Near = 4;

    double next;
    double? risesAt;
    bool isInTheFight;
    int strikes = member.Hero.Id % StrikesForSkill; // not all cast at once

    /// <summary>Whom he goes for; null for nobody.</summary>
    Fighter target;

    Person Person => member.Person;
    Run Run => member.Run;

    /// <param name="now">in seconds.</param>
    public void GoOn(double now)
    {
        if (now < next || !member.IsPresent) return;
        next = now + StepsEvery;
        target = null;
        if (!Person.IsAlive) Rest(now);
        else if (Person.IsStunned) return;
        else if (Person.InSight.OfType<Fighter>().Where(Person.MayStrike).MinBy(WayTo) is { } nearest) Fight(target = nearest, now);
        else if (Run.GoalOf(member) is { } goal) Person.Approach(goal, StepsEvery, stopsBefore: 1);
    }

    /// <summary>
    /// In metres. Whoever fights hand to hand is near everybody, and all would go for him. So among heroes, each who does so already counts as a way round.
    /// </summary>
    double WayTo(Fighter other)
    {
        const double wayRound = 12;
        return Person.DistanceTo(other) + (other is Person ? wayRound * Run.CountOfThoseAt(other) : 0);
    }

    public bool GoesFor(Fighter other) => target == other && member.IsPresent;

    void Rest(double now)
    {
        risesAt ??= now + Run.RestOfResidents;
        if (!(now >= risesAt)) return;
        (risesAt, isInTheFight) = (null, false);
        Person.Rise();
    }

    void Fight(Fighter foe, double now)
    {
        if (!isInTheFight && Run.Clash is { } clash && !Person.IsWithin(foe, Near) && !Person.IsWithin(clash, Near))
        {
            Person.Approach(clash, StepsEvery, stopsBefore: 1);
            return;
        }
        isInTheFight = true;
        double reach = HeroValues.AttackRange(Run.Realm.Data, member.Hero) + ((foe as Creature)?.Record.hitRange ?? 0);
        if (!Person.IsWithin(foe, reach))
        {
            Person.Approach(foe.Position, StepsEvery, stopsBefore: reach * 0.8);
            return;
        }
        if (Person.MakeRoom(facing: foe.Position)) return;
        Strike(foe, now);
    }

    void Strike(Fighter foe, double now)
    {
        var world = Run.Realm.World;
        var blow = new Blow(foe is Creature ? Run.HelpOfResidents : 1);
        next = now + StrikesEvery;
        if (++strikes % StrikesForSkill != 0) Person.Swing(world.Luck.Next(AttackMotions), foe.Position);
        else
        {
            blow = new(blow.Factor * BlowsInSkill, Skills.AttackOf(member.Hero.BaseClass, strikes / StrikesForSkill), Level: 1);
            Person.Face(foe.Position);
            Person.Cast(blow.SkillId, foe.Position);
        }
        world.Combat.Strike(Person, foe, blow);
    }
}

using System.Numerics;
using Xunit;
using Zererizoz.LocalRealm;

namespace Zererizoz.Client.Tests;

/// <summary>How the realm decides a hero's blows and skills.</summary>
public sealed class FightTests : IDisposable
{
    readonly FrameClock clock = new();
    readonly Realm realm;
    readonly Visitor visitor;
    readonly Hero hero;
    readonly PDMonsterInstance[] monsters;

    /// <summary>The hero stands in the middle of a herd.</summary>
    public FightTests()
    {
        realm = new(new() { Time = clock, Warn = Assert.Fail });
        visitor = new(realm);
        int heroId = visitor.Play("Mirabel").HeroId;
        hero = realm.Accounts.Heroes.First(hero => hero.Id == heroId);
        var home = realm.Data.Tables.continentMonsterPositions.First(row => row.continentId == 1);
        (hero.ContinentId, hero.Position) = (1, new((float)home.xPosition, 0, (float)home.zPosition));
        monsters = visitor.Send<HeroLoginResponseBody>(new HeroLoginCommandBody()).Body.monsters;
        Array.Sort(monsters, (a, b) => Away(a).CompareTo(Away(b)));
    }

    public void Dispose()
    {
        visitor.Dispose();
        realm.Dispose();
    }

    float Away(PDMonsterInstance monster) => Vector3.Distance(monster.position, hero.Position);

    void Wait(double seconds)
    {
        clock.Pass(seconds);
        visitor.Frame();
    }

    T[] Heard<T>() where T : SEBServerEventBody, new()
    {
        visitor.Frame();
        return visitor.Heard<T>();
    }

    [Fact]
    public void Blows_fell_a_monster_and_another_takes_its_place()
    {
        long near = monsters[0].instanceId;
        for (int i = 0; i < 30; i++) visitor.Tell(new CEBHeroAttackHitEventBody { monsterInstanceId = near });
        var hits = Heard<SEBMonsterHitEventBody>();
        Assert.InRange(hits.Length, 2, 12);
        Assert.Equal(0, hits[^1].hp);
        Assert.All(hits, hit =>
            Assert.Equal((near, 0, hero.Id), (hit.monsterInstanceId, hit.hitResult.skillId, ((PDHeroAttacker)hit.hitResult.attacker).accountHeroId)));
        Assert.True(hits.Sum(hit => hit.hitResult.damage) >= monsters[0].hp);
        Assert.Empty(Heard<SEBMonsterInterestAreaExitEventBody>()); // it falls where everybody sees it

        Wait(30);
        var next = Assert.Single(Heard<SEBMonsterInterestAreaEnterEventBody>()).monster;
        Assert.Equal((monsters[0].monsterId, monsters[0].maxHP), (next.monsterId, next.hp));
        Assert.DoesNotContain(next.instanceId, monsters.Select(monster => monster.instanceId));
    }

    [Fact]
    public void Who_comes_to_a_person_of_the_story_is_left_alone_until_he_strikes()
    {
        var follower = realm.World.Continents[1].Creatures.First(creature => creature.Record.instanceId == monsters[0].instanceId);
        visitor.Tell(new CEBHeroAttackHitEventBody { monsterInstanceId = follower.Record.instanceId }); // until then he has only just come
        Assert.NotEmpty(WoundsIn(seconds: 5));

        var lio = Array.Find(Continents.Npcs, npc => npc.Id == (int)Who.Lio);
        hero.Position = Continents.At(lio.Continent, lio.X, lio.Z - 2);
        Assert.Empty(WoundsIn(seconds: 10));

        visitor.Tell(new CEBHeroAttackHitEventBody { monsterInstanceId = follower.Record.instanceId });
        Assert.NotEmpty(WoundsIn(seconds: 3));

        SEBHeroHitEventBody[] WoundsIn(double seconds)
        {
            visitor.Events.Clear();
            for (double passed = 0; passed < seconds; passed += 0.5)
            {
                follower.Place.Move(follower, hero.Position, 0);
                Wait(0.5);
            }
            return Heard<SEBHeroHitEventBody>();
        }
    }

    [Fact]
    public void Nobody_strikes_what_he_cannot_reach_or_when_he_is_dead()
    {
        visitor.Tell(new CEBHeroAttackHitEventBody { monsterInstanceId = monsters[^1].instanceId });
        visitor.Tell(new CEBHeroAttackHitEventBody { monsterInstanceId = 123456 });
        hero.Self.hp = 0;
        visitor.Tell(new CEBHeroAttackHitEventBody { monsterInstanceId = monsters[0].instanceId });
        Assert.Empty(Heard<SEBMonsterHitEventBody>());
    }

    [Fact]
    public void A_skill_hits_once_for_each_cast_and_casts_when_it_has_cooled_down()
    {
        var skill = realm.Data.Tables.heroSkills.First(row => row.heroSkillId == hero.Skills[0].heroSkillId);
        PDHitTarget[] targets = [.. monsters.Take(2).Append(monsters[0]).Select(monster => new PDMonsterHitTarget { monsterInstanceId = monster.instanceId })];
        Assert.Equal(2, HitsOf(cast: false, hit: 0) + HitsOf(cast: true, hit: 2));
        Assert.Equal(0, HitsOf(cast: true, hit: 1));
        Wait(skill.coolTime);
        Assert.Equal(2, HitsOf(cast: true, hit: 1));
        Wait(skill.coolTime);
        targets = null;
        Assert.Equal(0, HitsOf(cast: true, hit: 1));
        Wait(skill.coolTime);
        hero.Skills.Clear();
        Assert.Equal(0, HitsOf(cast: true, hit: 1));

        int HitsOf(bool cast, int hit)
        {
            visitor.Events.Clear();
            if (cast) visitor.Tell(new CEBHeroBeginCastEventBody { skillId = skill.heroSkillId });
            for (int i = 0; i < hit; i++) visitor.Tell(new CEBHeroSkillHitEventBody { skillId = skill.heroSkillId, targets = targets });
            var hits = Heard<SEBMonsterHitEventBody>();
            Assert.All(hits, body => Assert.Equal(skill.heroSkillId, body.hitResult.skillId));
            return hits.Length;
        }
    }
}

/*
 * Checks what a realm's world tells the players in it: who comes into sight, walks and leaves,
 * where portals and teleports lead, and how monsters and townspeople behave. The constructor
 * starts a realm on a clock that the tests move, and lets a Visitor create and choose the hero
 * Mirabel. She isn't in the world until Enter sends the hero login, so tests set her place and
 * state before that call. Time and messages advance only as a test passes the clock and runs
 * frames. Results are read from the events each visitor has heard and from the hero the realm
 * keeps.
 */
using System.Numerics;
using Xunit;
using Zererizoz.LocalRealm;

namespace Zererizoz.Client.Tests;

/// <summary>Who sees whom in the realm's world, and which ways through it are open.</summary>
public sealed class WorldTests : IDisposable
{
    /// <summary>
    /// The return code the realm gives for a way that isn't open.
    /// </summary>
    const int Refused = 1;

    /// <summary>
    /// Shared with the realm through its options, so that minutes of world time can pass in a
    /// moment.
    /// </summary>
    readonly FrameClock clock = new();
    readonly Realm realm;
    readonly Visitor visitor;
    readonly int heroId;

    public WorldTests()
    {
        // With Assert.Fail as the receiver, a warning from the realm becomes a failed test.
        realm = new(new() { Time = clock, Warn = Assert.Fail });
        visitor = new(realm);
        heroId = visitor.Play("Mirabel").HeroId;
    }

    public void Dispose()
    {
        // The visitor leaves first, while the realm at the other end of the link still exists.
        visitor.Dispose();
        realm.Dispose();
    }

    /// <summary>
    /// The realm's own object, not a copy from the wire: a change made here is a change in the
    /// realm.
    /// </summary>
    Hero Hero => realm.Accounts.Heroes.First(hero => hero.Id == heroId);

    /// <summary>
    /// Brings the chosen hero into the world. The reply lists the heroes and monsters in sight at
    /// that moment.
    /// </summary>
    static HeroLoginResponseBody Enter(Visitor visitor) => visitor.Send<HeroLoginResponseBody>(new HeroLoginCommandBody()).Body;

    internal static void Walk(Visitor visitor, int heroId, float x, float z)
    {
        // A single event takes the hero the whole way, however far; the height is always 0.
        var step = new CEBHeroMoveEventBody { accountHeroId = heroId, position = new(x, 0, z) };
        visitor.Operate(1, Envelope.ClientEvent(step.Name, step).Parameters);
        visitor.Frame();
    }

    [Fact]
    public void Players_see_each_other_come_walk_and_leave()
    {
        Enter(visitor);
        using var other = new Visitor(realm);
        int otherId = other.Play("Robin").HeroId;
        // The newcomer learns of those present from the login reply, while those present learn of
        // the newcomer by an event.
        Assert.Contains(Enter(other).accountHeroes, hero => hero.name == "Mirabel" && hero.equippedGears.Length == 5);
        visitor.Until(() => visitor.Heard<SEBHeroInterestAreaEnterEventBody>().Any(body => body.accountHero.accountHeroId == otherId));

        Walk(other, otherId, 12, 3);
        visitor.Until(() => visitor.Heard<SEBHeroMoveEventBody>().Any(body => body.accountHeroId == otherId
            && (Vector3)body.position == new Vector3(12, 0, 3)));

        // Far away both lose sight of each other; he who walks hears of all changes at once.
        Walk(other, otherId, 100, 0);
        visitor.Until(() => visitor.Heard<SEBHeroInterestAreaExitEventBody>().Any(body => body.accountHeroId == otherId));
        other.Until(() => other.Heard<SEBInterestTargetChangeEventBody>().Any(body => body.removedAccountHeroes.Contains(heroId)));
        Walk(other, otherId, 12, 3);
        other.Until(() => other.Heard<SEBInterestTargetChangeEventBody>().Any(body => body.addedAccountHeroes.Any(hero => hero.accountHeroId == heroId)));

        // The exit from the walk above is still in the list, and would end the wait below before
        // the logout had any effect.
        visitor.Events.Clear();
        other.Send<HeroLogoutResponseBody>(new HeroLogoutCommandBody());
        visitor.Until(() => visitor.Heard<SEBHeroInterestAreaExitEventBody>().Any(body => body.accountHeroId == otherId));
    }

    [Fact]
    public void What_others_own_is_their_own_affair()
    {
        Enter(visitor);
        using var other = new Visitor(realm);
        other.Play("Robin");
        var seen = Enter(other).accountHeroes.Single(hero => hero.name == "Mirabel");
        // Zero gold and Dia show that these are held back from others, while speed and health,
        // which are needed to show the hero, must be there.
        Assert.Equal((0L, 0L, 0, 0), (seen.gold, seen.owndGold, seen.ownDia, seen.equippedGearExs.Length));
        Assert.True(seen.moveSpeed > 0 && seen.realMaxHP > 0);
    }

    /// <summary>
    /// Each row gives where the hero stands, the portal, the last completed chapter, the expected
    /// code and where he is afterwards. Portal 3 leads from town to continent 2 after chapter 1,
    /// but is refused at chapter 0. Portal 2 starts on continent 1, so it is refused to someone in
    /// town.
    /// </summary>
    [Theory]
    [InlineData(Continents.Town, 1, 0, 0, 1)] // the north gate
    [InlineData(1, 2, 0, 0, Continents.Town)]
    [InlineData(Continents.Town, 3, 1, 0, 2)]
    [InlineData(Continents.Town, 3, 0, Refused, Continents.Town)] // the woods open later in the story
    [InlineData(Continents.Town, 2, 3, Refused, Continents.Town)] // stands somewhere else
    [InlineData(Continents.Town, 100, 3, Refused, Continents.Town)] // leads nowhere
    [InlineData(Continents.Town, 12345, 3, Refused, Continents.Town)]
    [InlineData(2, -1, 3, Refused, Continents.Town)] // brings him home, which his client asks for
    [InlineData(9, -1, 3, Refused, Continents.Refuge)]
    public void Portals_lead_from_where_the_hero_stands(int from, int portalId, int chapter, int code, int to)
    {
        (Hero.ContinentId, Hero.Self.lastCompletedMainChapterId) = (from, chapter);
        // Continent and chapter have to be set before this, as entering places the hero by them.
        Enter(visitor);
        var reply = visitor.Send<EnterPortalResponseBody>(new EnterPortalCommandBody { portalId = portalId });
        // The continent is checked for refusals too, because portal -1 answers with a refusal and
        // still moves the hero: from 2 to the town, from 9 to the refuge.
        Assert.Equal((code, to), (reply.Code, Hero.ContinentId));
        // Asks once more over the link, so that the client is told the same place as the realm has
        // saved.
        Assert.Equal(to, visitor.Send<MyAccountHeroInfoResponseBody>(new MyAccountHeroInfoCommandBody { accountHeroId = heroId }).Body.continentId);
        // A refusal may come without a body, and the checks below read it.
        if (code != 0) return;
        Assert.Equal(heroId, reply.Body.myAccountHero.accountHeroId);
        // Whoever arrives doesn't stand in the portal.
        Assert.All(realm.Data.Tables.portals.Where(portal => portal.continentId == to), portal =>
            Assert.True(Vector3.Distance(reply.Body.myAccountHero.position, new((float)portal.startXPosition, 0, (float)portal.startZPosition)) > 4));
    }

    [Fact]
    public void Monsters_stand_in_the_regions()
    {
        Hero.ContinentId = 1;
        // The hero is put right on the spot of the first monster listed for the continent, so that
        // this one at least is in sight.
        var home = realm.Data.Tables.continentMonsterPositions.First(row => row.continentId == 1);
        Hero.Position = new((float)home.xPosition, 0, (float)home.zPosition);
        // Bosses are left out, as the type and full health checked below are expected of ordinary
        // monsters only.
        var monsters = Array.FindAll(Enter(visitor).monsters, monster => monster is not PDContinentBossMonsterInstance);
        Assert.Contains(monsters, monster => monster.monsterCharacterId == home.monsterCharacterId);
        Assert.All(monsters, monster => Assert.Equal((MonsterInstanceType.kType_ContinentMonster, monster.maxHP), (monster.instanceType, monster.hp)));
        // Clients address monsters by instance id, so no two may share one.
        Assert.Equal(monsters.Length, monsters.Select(monster => monster.instanceId).Distinct().Count());
    }

    [Fact]
    public void Monsters_hunt_who_comes_near_and_are_moved_by_his_client()
    {
        var home = realm.Data.Tables.continentMonsterPositions.First(row => row.continentId == 1);
        (Hero.ContinentId, Hero.Position) = (1, new((float)home.xPosition, 0, (float)home.zPosition));
        // Remembers where each monster in sight began, to check at the end that the hunter returns
        // there.
        var start = Enter(visitor).monsters.ToDictionary(monster => monster.instanceId, monster => (Vector3)monster.spawnedPosition);
        using var other = new Visitor(realm);
        int otherId = other.Play("Robin").HeroId;
        // Robin stands 40 away from the monster's home. He serves as a witness, to whom the realm
        // passes on what happens around Mirabel.
        var far = realm.Accounts.Heroes.First(hero => hero.Id == otherId);
        (far.ContinentId, far.Position) = (1, new((float)home.xPosition, 0, (float)home.zPosition - 40));
        Enter(other);

        Play(1);
        // Standing there since the login isn't enough to be hunted. The small step that follows
        // sets it off.
        Assert.Empty(other.Heard<SEBMonsterOwnershipChangeEventBody>());
        var first = new CEBHeroMoveEventBody { accountHeroId = heroId, position = Hero.Position with { x = Hero.Position.x + 1 } };
        visitor.Operate(1, Envelope.ClientEvent(first.Name, first).Parameters);
        Play(1);
        var owned = other.Heard<SEBMonsterOwnershipChangeEventBody>();
        Assert.NotEmpty(owned);
        Assert.All(owned, body => Assert.Equal((heroId, MonsterOwnerType.Target), (body.ownerId, body.ownerType)));
        // One monster that hunts her and one that doesn't. The idle one is any she saw at the
        // start for which no change of owner was heard.
        long hunter = owned[0].monsterInstanceId, idle = start.Keys.Except(owned.Select(body => body.monsterInstanceId)).First();
        // Her client reports a move for both, but only the one for the monster she owns may be
        // passed on.
        foreach (long monster in (long[])[hunter, idle])
        {
            var step = new CEBMonsterMoveEventBody { monsterInstanceId = monster, position = Hero.Position };
            visitor.Operate(1, Envelope.ClientEvent(step.Name, step).Parameters);
        }
        Play(12);
        // Single proves two things: the idle monster's move was dropped, and the hunter's was
        // passed on just once.
        Assert.Equal(hunter, Assert.Single(other.Heard<SEBMonsterMoveEventBody>()).monsterInstanceId);
        // She isn't told of a move that her own client has reported.
        Assert.Empty(visitor.Heard<SEBMonsterMoveEventBody>());

        Assert.Contains(visitor.Heard<SEBMonsterBeginAttackEventBody>(), body => body.monsterInstanceId == hunter);
        Assert.NotEmpty(visitor.Heard<SEBMonsterBeginCastEventBody>());
        var hits = visitor.Heard<SEBHeroHitEventBody>();
        Assert.All(hits, hit => Assert.Equal(heroId, hit.accountHeroId));
        int mended = visitor.Heard<SEBHeroHPRestorationEventBody>().Sum(body => body.restoredHP);
        // The health must add up from what the client was told: full health, less the damage of
        // all hits, plus all that was restored. With 1000 at first, hits of 30 and 50 and 20
        // restored, it would be 940.
        Assert.Equal(hits[0].maxHP - hits.Sum(hit => hit.hitResult.hpDamage) + mended, Hero.Self.hp);

        // This portal takes her to town, so the monster loses its target and has to go back to
        // where it began.
        visitor.Send<EnterPortalResponseBody>(new EnterPortalCommandBody { portalId = -1 });
        Play(1);
        Assert.Equal(start[hunter], (Vector3)other.Heard<SEBMonsterMoveEventBody>().Last(step => step.monsterInstanceId == hunter).position);

        // Passes time in quarters of a second, so that the world acts step by step; Play(12) makes
        // 48 steps. Each frame serves the realm and one link, so both visitors need theirs to hear
        // what was sent.
        void Play(double seconds)
        {
            for (double i = 0; i < seconds; i += 0.25)
            {
                clock.Pass(0.25);
                visitor.Frame();
                other.Frame();
            }
        }
    }

    /// <summary>
    /// Continent 0 stands for a teleport within the present one. NaN has a row of its own because
    /// every comparison of order with it is false, so a test for being too far away would not catch
    /// it.
    /// </summary>
    [Theory]
    [InlineData(0, 30, 20, 0)]
    [InlineData(0, 500, 0, Refused)]
    [InlineData(0, float.NaN, 0, Refused)]
    [InlineData(1, 290, 200, 0)]
    [InlineData(2, 244, 160, Refused)] // opens later in the story
    [InlineData(77, 0, 0, Refused)]
    [InlineData(-1, 0, 0, Refused)]
    public void Teleports_lead_to_open_ground(int continentId, float x, float z, int code)
    {
        Enter(visitor);
        // Taken after entering, since a refused teleport must leave the hero exactly here.
        var before = Hero.Position;
        short answer = continentId == 0
            ? visitor.Send<TeleportSameResponseBody>(new TeleportSameCommandBody { position = new(x, 0, z) }).Code
            : visitor.Send<TeleportOtherResponseBody>(new TeleportOtherCommandBody { continentId = continentId, position = new(x, 0, z) }).Code;
        Assert.Equal(code, answer);
        Assert.Equal(code == 0 ? new(x, 0, z) : before, Hero.Position);
    }

    [Fact]
    public void The_fallen_get_up_in_town()
    {
        (Hero.ContinentId, Hero.Self.hp) = (3, 0);
        // The hero enters with no health on continent 3, so the revival must change both his place
        // and his health.
        Enter(visitor);
        var revived = visitor.Send<TownRevivalResponseBody>(new TownRevivalCommandBody()).Body.myAccountHero;
        Assert.Equal((Continents.Town, revived.realMaxHP), (Hero.ContinentId, revived.hp));
    }

    [Fact]
    public void The_town_lives()
    {
        var residents = Enter(visitor).accountHeroes;
        Assert.InRange(residents.Length, 10, 14);
        Assert.All(residents, hero => Assert.True(hero.moveSpeed > 0 && hero.equippedGears.Length >= 5 && hero.hp > 0));
        // 3000 steps of 0.2 seconds are ten minutes of town life, enough for some residents to
        // leave and come back.
        for (int i = 0; i < 3000; i++)
        {
            clock.Pass(0.2);
            visitor.Frame();
        }
        // Grouped by hero, so the count below is that of residents who walked, not of their steps.
        var steps = visitor.Heard<SEBHeroMoveEventBody>().ToLookup(step => step.accountHeroId, step => (Vector3)step.position);
        Assert.True(steps.Count >= 10);
        // Every step of every resident must lie within the town's radius around its middle at (8,
        // 10).
        Assert.All(steps.SelectMany(way => way), place => Assert.InRange(Vector3.Distance(place, new(8, 0, 10)), 0, Continents.TownRadius));
        // Some are out for a while.
        Assert.NotEmpty(visitor.Heard<SEBHeroInterestAreaExitEventBody>());
        Assert.NotEmpty(visitor.Heard<SEBHeroInterestAreaEnterEventBody>());
    }
}

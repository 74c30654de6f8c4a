/*
 * Runs a random but repeatable series of acts on two clients of one realm, and after each way of
 * the watcher compares his client with the realm. Do gives a client its turn, acts and writes the
 * act into the diary; Difference names the first thing that doesn't agree, in presence, HP, gait
 * or place. Scene, Own and Body are static and belong to the client that has the turn, so TakeTurn
 * has to come before they are used for the other one.
 */
using System.Numerics;
using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>
/// Two players in one region. The first goes about in every way there is, so that the other and the monsters come into his
/// sight and leave it again, while the other fights, rides, flies, falls and is healed, as chance will have it. Wherever the
/// first stands afterwards, he sees what the realm has, without taking another step.
/// </summary>
public sealed class SightTests : IDisposable
{
    /// <summary>
    /// The blow in Slay is as large as MonsterHp; raise both together, or the prey may survive it.
    /// </summary>
    const int Meadow = 1, Fox = 2001, MonsterHp = 1_000_000;

    readonly PlayedGame actor, watcher;
    readonly List<string> diary = [];
    /// <summary>
    /// Set from the seed before anything draws from it. Order, places and pauses come from this one
    /// source, so a failing seed makes the same choices again.
    /// </summary>
    Random chance;

    public SightTests()
    {
        actor = Veteran((realm, hero) =>
        {
            Hunt.Harmless(realm, hero);
            foreach (var creature in realm.World.Continents[Meadow].Creatures) creature.Record.hp = creature.Record.maxHP = MonsterHp;
            Equip(hero);
        });
        // Bruno joins the realm that the actor's game has made, so the actor has to be there
        // first.
        watcher = actor.Join("Bruno", (_, hero) => Equip(hero));
        Rest(actor);

        static void Equip(Hero hero)
        {
            (hero.ContinentId, hero.Position, hero.MountTier, hero.Self.fp) = (Meadow, Continents.At(Meadow, 0, 0), 1, 100);
            hero.SendOut(hero.TakeInPet(Fox));
        }
    }

    public void Dispose()
    {
        // The realm belongs to the actor's game, so the one who joined it leaves first.
        watcher.Dispose();
        actor.Dispose();
    }

    static CPlayerObject Body => PlayedGame.Player;

    Realm Realm => actor.Realm;
    Person Actor => Realm.World.Find(actor.Saved.Player);
    Person Watcher => Realm.World.Find(watcher.Saved.Player);

    /// <summary>Nobody takes a step by himself.</summary>
    static void Rest(PlayedGame game)
    {
        // The lines below work on static state, hence the turn first. Both the setting and a
        // battle already going on have to be stopped, or the hero would walk off by himself and
        // bring things into sight that way.
        game.TakeTurn();
        Config.GameConfig.AutoBattleBaseSetting = Own.FightsAtOnce = false;
        if (Body.Control.IsAutoAttack) Body.Control.AutoBattle(false);
        Body.Control.StopAuto(false);
    }

    [Theory, InlineData(1), InlineData(2), InlineData(3), InlineData(4)]
    public void Whoever_comes_back_sees_what_the_realm_has(int seed)
    {
        chance = new(seed);
        Action[] ways = [Step, Jump, Travel, Fly, FallOff, LoseTheLink], deeds = [Wound, Slay, Ride, TakeWounds, Die, Heal, Soar, Stroll];
        // Both rounds are shuffled before the loop starts, so each way comes twice: twelve passes
        // with three deeds before each.
        foreach (var way in Shuffled(ways).Concat(Shuffled(ways)))
        {
            foreach (var deed in Shuffled(deeds).Take(3)) Do(actor, deed);
            Do(watcher, way);
            Rest(watcher);
            // The empty text only lets the loop begin; null means that nothing differs. The
            // watcher has up to 80 tenths, or 8 seconds, of mere waiting to catch up.
            string difference = "";
            for (int tenths = 0; tenths < 80 && difference != null; tenths++)
            {
                watcher.Seconds(0.1f);
                difference = Difference();
            }
            Assert.True(difference == null, $"{difference}\nafter {string.Join(", ", diary)}");
        }
    }

    T[] Shuffled<T>(T[] all)
    {
        // Works on a copy, so the caller's array keeps its order.
        var copy = all.ToArray();
        chance.Shuffle(copy);
        return copy;
    }

    void Do(PlayedGame game, Action act)
    {
        game.TakeTurn();
        act();
        diary.Add(act.Method.Name);
        // The pause is 0, 0.5, 1 or 1.5 seconds. With 0 the next act may begin while this one is
        // still under way.
        game.Seconds(0.5f * chance.Next(4));
    }

    /// <summary>
    /// Coordinates run from -60 to 59, as the upper bound is excluded. That is wide enough for the
    /// two to get out of each other's 40 m of sight. The point is adjusted by the scene of the
    /// client that has the turn.
    /// </summary>
    Vector3 Somewhere() => Scene.AdjustDestinationPoint(Continents.At(Meadow, chance.Next(-60, 60), chance.Next(-60, 60)), flying: false);

    // --- The ways of the one who watches ---

    void Step() => watcher.StepTo(Somewhere());

    void Jump()
    {
        Scene.Teleport(Meadow, Somewhere(), 0);
        watcher.Until(() => !Own.Teleport);
    }

    void Travel()
    {
        // Leaving for the town and coming back takes him through another region, unlike Jump,
        // which stays in the meadow.
        watcher.TravelTo(Continents.Town);
        Scene.Teleport(Meadow, Continents.At(Meadow, chance.Next(-60, 60), chance.Next(-60, 60)), 0);
        watcher.UntilIn(Meadow);
    }

    void TakeOff()
    {
        Body.Control.Fly(true, false);
        watcher.Until(() => Own.IsFlying, 6);
        // Keeps the height that he has reached, so that the step is made in the air.
        watcher.StepTo(Somewhere() with { Y = Body.Position.Y });
    }

    void Fly()
    {
        TakeOff();
        Body.Control.Fly(false, false);
        watcher.Until(() => !Own.IsFlying, 40);
    }

    void FallOff()
    {
        TakeOff();
        // Without fp the flight ends although nobody asked to land. It is filled up again
        // afterwards, so that a later flight can begin.
        watcher.Saved.Self.fp = 0;
        watcher.Until(() => !Own.IsFlying, 15);
        watcher.Saved.Self.fp = 100;
    }

    void LoseTheLink() => watcher.CutLinkInTown();

    // --- The other's deeds ---

    Creature Prey => Realm.World.Continents[Meadow].Creatures.MinBy(Actor.DistanceTo);

    /// <summary>Sometimes the blow is seen to begin, and its result waits until it lands.</summary>
    void Wound()
    {
        if (chance.Next(2) == 0) Actor.Place.Announce(Actor, new SEBHeroBeginAttackEventBody { accountHeroId = Actor.Hero.Id }, knows: Actor);
        Realm.World.Combat.Strike(Actor, Prey, new(3));
    }

    /// <summary>
    /// These blows are struck in the realm itself, without a request from the actor's client.
    /// </summary>
    void Slay() => Realm.World.Combat.Strike(Actor, Prey, new(1_000_000));
    void TakeWounds() => Realm.World.Combat.Strike(Prey, Actor, new(5_000));
    void Die() => Realm.World.Combat.Strike(Prey, Actor, new(1_000_000_000));
    void Stroll() => actor.StepTo(Somewhere() with { Y = Body.Position.Y });

    /// <summary>The fallen get up first.</summary>
    void Heal()
    {
        if (!Actor.IsAlive) Scene.SendDiaInstantRevival();
        // The revival is asked for by the client and takes a moment; healing waits until the realm
        // has him alive.
        actor.Until(() => Actor.IsAlive, 1);
        Combat.Heal(Actor, Actor.MaxHp / 2);
    }

    void Ride()
    {
        if (Own.IsRiding) Scene.SendUnRidePet();
        else Scene.SendRidePet();
        actor.Frame(3);
    }

    void Soar()
    {
        // He gets off before taking to the air. Nothing waits for the flight itself, so the pause
        // in Do decides whether the watcher meets him rising, flying or landing.
        if (Own.IsRiding) Ride();
        Body.Control.Fly(!Own.IsFlying, false);
    }

    // --- What the watcher sees ---

    /// <returns>what he sees otherwise than it is; null if there is nothing.</returns>
    string Difference()
    {
        watcher.TakeTurn();
        var (people, creatures) = (Watcher.Sight.OfType<Person>().ToList(), Watcher.Sight.OfType<Creature>().ToList());
        // The own hero is among the records but not in his own sight, hence the + 1: three people
        // in sight make four records. The counts come last; by then those in sight are known to
        // have a record, so a different count points to leftovers.
        return people.Select(Difference).Concat(creatures.Select(Difference)).FirstOrDefault(difference => difference != null)
            ?? (Scene.HeroDataManager.Count != people.Count + 1 ? "heroes who aren't there" : null)
            ?? (Scene.MonsterDataManager.Count != creatures.Count ? "monsters that aren't there" : null);
    }

    string Difference(Person person)
    {
        var (name, id, place) = (person.Hero.Self.name, person.Hero.Id, (Vector3)person.Position);
        if (Scene.FindHeroData(id) is not { } record) return $"{name} is unknown";
        var seen = Scene.FindHero(id);
        // His height is replaced by the watcher's, so that only the distance across the ground
        // counts, however high either of them flies.
        if (IsMissing(seen, place with { Y = Body.Position.Y })) return $"{name} is at {place}, seen: {seen != null}";
        string truth = $"{name} has {person.Hp} HP, riding {person.Hero.Gait == Gait.Riding}, in the air {person.Hero.Gait is Gait.Rising or Gait.Flying}";
        string told = $"{name} has {record.Hp} HP, riding {record.IsRiding}, in the air {record.IsFlying}";
        if (told != truth || record.HpBar != record.Hp) return $"{truth}. Told: {told}, bar {record.HpBar}";
        // Without an object there is no more to compare, and IsMissing has already found him far
        // enough away for that.
        if (seen == null) return null;
        string shown = $"{name} has {seen.Record.Hp} HP, riding {seen.Pet is { IsRiding: true }}, in the air {seen.Vehicle != null}";
        // Reads as (tag is "Dead") == alive, which is true when they contradict each other: a
        // living hero tagged "Dead", or a fallen one without the tag.
        if (shown != truth || seen.Object.Tag == "Dead" == person.IsAlive) return $"{truth}. Seen: {shown}, {seen.Object.Tag}";
        return IsAt(seen, place) ? null : $"{name} is at {place}, and seen at {seen.Position}";
    }

    /// <summary>Residents walk and fly to a place that is far off.</summary>
    static bool IsAt(CObject seen, Vector3 place) =>
        seen.Position.SquaredAcross(place) < 4 || seen.Running && seen.Agent.Destination.SquaredAcross(place) < 4;

    static string Difference(Creature creature)
    {
        var (id, place) = (creature.Record.instanceId, (Vector3)creature.Position);
        if (Scene.FindMonsterData(id) is not { } record) return $"monster {id} is unknown";
        var seen = Scene.FindMonster(id);
        // IsMissing works both ways: no object at 30 m is a difference, and so is an object at 45
        // m.
        if (IsMissing(seen, place)) return $"monster {id} is at {place}, {Vector3.Distance(place, Body.Position)} m away, seen: {seen != null}";
        return (record.Hp, record.HpBar) == (creature.Hp, creature.Hp) ? null : $"monster {id} has {creature.Hp} HP. Told: {record.Hp}, bar {record.HpBar}";
    }

    /// <summary>From 40 m on, with a little for those who are on the edge.</summary>
    static bool IsMissing(CObject seen, Vector3 place) => Vector3.Distance(place, Body.Position) is var way && (seen == null ? way < 39.5f : way > 40.5f);
}

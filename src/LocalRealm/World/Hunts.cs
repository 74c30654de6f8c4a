using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>
/// Monsters go for heroes who come near. The hunted player's own client moves the monster and reports its steps; the realm
/// decides when it strikes, and how hard.
/// </summary>
sealed class Hunts : Feature
{
    const int Refused = 1, AttackMotions = 2;
    const double LooksEvery = 0.25, BetweenBlows = 2;

    /// <summary>Both have made a step since they were heard of.</summary>
    const float Tolerance = 0.5f;

    sealed class Hunt(Person prey)
    {
        public Person Prey => prey;
        public bool IsOver; // the hero is dead, or in the air
        public double NextBlow, NextSkill;
    }

    readonly Dictionary<Creature, Hunt> hunts = [];
    double nextLook;

    public override void Add(RealtimeCommands commands)
    {
        commands.Hear<CEBMonsterMoveEventBody>(Move);
        commands.Play<MonsterTeleportCommandBody, MonsterTeleportResponseBody>(JumpHome);
    }

    public override void Service()
    {
        double now = Realm.World.Now;
        if (now < nextLook) return;
        nextLook = now + LooksEvery;
        foreach (var (creature, hunt) in hunts.ToArray()) GoOn(creature, hunt, now);
        foreach (var player in Realm.Players)
            if (Realm.World.Find(player) is { Place: not null, CanFight: true } person) Notice(person, now);
    }

    void Notice(Person person, double now)
    {
        foreach (var creature in person.Sight.OfType<Creature>())
        {
            if (hunts.ContainsKey(creature) || creature.Attacker != person && !creature.IsWithin(person, creature.Record.visibilityDistance)) continue;
            hunts[creature] = new(person) { NextBlow = now + BetweenBlows * Realm.World.Luck.NextDouble(), NextSkill = now + SkillOf(creature).coolTime };
            Tell(creature, person);
        }
    }

    static void Tell(Creature creature, Person prey) => creature.Place.Announce(creature, new SEBMonsterOwnershipChangeEventBody
    {
        monsterInstanceId = creature.Record.instanceId, ownerId = prey.Hero.Id, ownerType = MonsterOwnerType.Target,
    });

    void GoOn(Creature creature, Hunt hunt, double now)
    {
        var prey = hunt.Prey;
        double leash = creature.Record.visibilityDistance + Realm.Data.Tables.gameConfig.monsterReturnDistance;
        if (!prey.Sight.Contains(creature) || !creature.IsWithin(prey, leash))
        {
            GiveUp(creature);
            return;
        }
        bool wasOver = hunt.IsOver;
        hunt.IsOver = !prey.CanFight;
        if (hunt.IsOver) return;
        if (wasOver) Tell(creature, prey);
        if (now < hunt.NextBlow || now < prey.SafeUntil || creature.IsStunned || !creature.IsWithin(prey, creature.Record.attackRange + Tolerance)) return;
        hunt.NextBlow = now + BetweenBlows;
        if (now < hunt.NextSkill) Strike(creature, prey);
        else
        {
            hunt.NextSkill = now + SkillOf(creature).coolTime;
            Cast(creature, prey);
        }
    }

    /// <summary>It goes home, and is as it was.</summary>
    void GiveUp(Creature creature)
    {
        hunts.Remove(creature);
        creature.Attacker = null;
        if (creature.Place is not { } place) return;
        place.Announce(creature, new SEBMonsterOwnershipChangeEventBody { monsterInstanceId = creature.Record.instanceId, ownerType = MonsterOwnerType.None });
        Combat.Heal(creature, creature.MaxHp);
        place.Move(creature, creature.Record.spawnedPosition, creature.Record.spawnedRotationY);
    }

    // --- Blows ---

    WPDMonsterSkill SkillOf(Creature creature) => Realm.Data.Tables.monsterSkills.First(skill => skill.monsterSkillId == creature.Record.skillId);

    void Strike(Creature creature, Person prey)
    {
        creature.Place.Announce(creature, new SEBMonsterBeginAttackEventBody
        {
            monsterInstanceId = creature.Record.instanceId, attackMotionNo = Realm.World.Luck.Next(AttackMotions), position = creature.Position,
            rotationY = Facing(creature, prey), accountHeroId = prey.Hero.Id,
        });
        Realm.World.Combat.Strike(creature, prey, Blow.Plain);
    }

    void Cast(Creature creature, Person prey)
    {
        creature.Place.Announce(creature, new SEBMonsterBeginCastEventBody
        {
            monsterInstanceId = creature.Record.instanceId, position = creature.Position, rotationY = Facing(creature, prey), targetPosition = prey.Position,
        });
        var skill = SkillOf(creature);
        Realm.World.Combat.Strike(creature, prey, new(skill.factor, skill.monsterSkillId, 1));
    }

    static float Facing(Creature creature, Person prey)
    {
        float x = prey.Position.x - creature.Position.x, z = prey.Position.z - creature.Position.z;
        return creature.RotationY = MathF.Atan2(x, z) * 180 / MathF.PI;
    }

    // --- Steps ---

    Creature Hunter(Player player, long instanceId) =>
        hunts.FirstOrDefault(pair => pair.Key.Record.instanceId == instanceId && pair.Value.Prey.Player == player).Key;

    void Move(Player player, CEBMonsterMoveEventBody step)
    {
        if (Hunter(player, step.monsterInstanceId) is { Place: { } place } creature && Continents.Contains(place.ContinentId, step.position, step.rotationY))
            place.Move(creature, step.position, step.rotationY, hunts[creature].Prey);
    }

    Reply<MonsterTeleportResponseBody> JumpHome(Player player, MonsterTeleportCommandBody command)
    {
        if (Hunter(player, command.instanceId) is not { Place: { } place } creature) return Refused;
        var record = creature.Record;
        (creature.Position, creature.RotationY) = (record.spawnedPosition, record.spawnedRotationY);
        place.Announce(creature, new SEBMonsterTeleportEventBody
        {
            monsterInstanceId = record.instanceId, position = creature.Position, rotationY = creature.RotationY,
        });
        return new MonsterTeleportResponseBody();
    }
}

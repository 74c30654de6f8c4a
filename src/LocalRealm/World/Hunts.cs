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
        public bool IsOver; // the hero lies on the ground
        public double NextBlow, NextSkill;
    }

    readonly Dictionary<Creature, Hunt> hunts = [];
    readonly Random random = new();
    long openedAt;
    double nextLook;

    public override void Add(RealtimeCommands commands)
    {
        commands.Hear<CEBMonsterMoveEventBody>(Move);
        commands.Play<MonsterTeleportCommandBody, MonsterTeleportResponseBody>(JumpHome);
    }

    public override void Open() => openedAt = Realm.Options.Time.GetTimestamp();

    public override void Service()
    {
        double now = Realm.Options.Time.GetElapsedTime(openedAt).TotalSeconds;
        if (now < nextLook) return;
        nextLook = now + LooksEvery;
        foreach (var (creature, hunt) in hunts.ToArray()) GoOn(creature, hunt, now);
        foreach (var player in Realm.Players)
            if (Realm.World.Find(player) is { Place: not null } person && IsAlive(person)) Notice(person, now);
    }

    static bool IsAlive(Person person) => person.Hero.Self.hp > 0;

    void Notice(Person person, double now)
    {
        foreach (var creature in person.Sight.OfType<Creature>())
        {
            if (hunts.ContainsKey(creature) || !IsWithin(creature, person, creature.Record.visibilityDistance)) continue;
            hunts[creature] = new(person) { NextBlow = now + BetweenBlows * random.NextDouble(), NextSkill = now + SkillOf(creature).coolTime };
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
        if (!prey.Sight.Contains(creature))
        {
            hunts.Remove(creature);
            creature.Place?.Move(creature, creature.Record.spawnedPosition, creature.Record.spawnedRotationY);
            return;
        }
        bool wasOver = hunt.IsOver;
        hunt.IsOver = !IsAlive(prey);
        if (hunt.IsOver) return;
        if (wasOver) Tell(creature, prey);
        if (now < hunt.NextBlow || !IsWithin(creature, prey, creature.Record.attackRange + Tolerance)) return;
        hunt.NextBlow = now + BetweenBlows;
        if (now < hunt.NextSkill) Strike(creature, prey);
        else
        {
            hunt.NextSkill = now + SkillOf(creature).coolTime;
            Cast(creature, prey);
        }
    }

    static bool IsWithin(Creature creature, Person person, float distance)
    {
        var (x, z) = Way(creature, person);
        return x * x + z * z <= distance * distance;
    }

    static (float X, float Z) Way(Creature creature, Person person) => (person.Position.x - creature.Position.x, person.Position.z - creature.Position.z);

    // --- Blows ---

    WPDMonsterSkill SkillOf(Creature creature) => Realm.Data.Tables.monsterSkills.First(skill => skill.monsterSkillId == creature.Record.skillId);

    void Strike(Creature creature, Person prey)
    {
        creature.Place.Announce(creature, new SEBMonsterBeginAttackEventBody
        {
            monsterInstanceId = creature.Record.instanceId, attackMotionNo = random.Next(AttackMotions), position = creature.Position,
            rotationY = Facing(creature, prey), accountHeroId = prey.Hero.Id,
        });
        Hit(creature, prey, skillId: 0, factor: 1);
    }

    void Cast(Creature creature, Person prey)
    {
        creature.Place.Announce(creature, new SEBMonsterBeginCastEventBody
        {
            monsterInstanceId = creature.Record.instanceId, position = creature.Position, rotationY = Facing(creature, prey), targetPosition = prey.Position,
        });
        var skill = SkillOf(creature);
        Hit(creature, prey, skill.monsterSkillId, skill.factor);
    }

    static float Facing(Creature creature, Person prey)
    {
        var (x, z) = Way(creature, prey);
        return creature.RotationY = MathF.Atan2(x, z) * 180 / MathF.PI;
    }

    void Hit(Creature creature, Person prey, int skillId, double factor)
    {
        const double missed = 0.05, critical = 0.05, harder = 1.5;
        var record = creature.Record;
        var hero = prey.Hero;
        double offense = Realm.Data.Tables.monsters.First(kind => kind.monsterId == record.monsterId).physicalOffense * factor;
        double luck = random.NextDouble(), defense = HeroValues.PhysicalDefense(Realm.Data, hero);
        bool isDodged = luck < missed, isCritical = luck > 1 - critical;
        int damage = isDodged ? 0 : (int)Math.Ceiling(offense * offense / (offense + defense) * (isCritical ? harder : 0.9 + 0.2 * luck));
        hero.Self.hp = Math.Max(hero.Self.hp - damage, 0);

        var result = Blank.Of<PDHitResult>();
        (result.attacker, result.skillId, result.hitCount) = (new PDMonsterAttacker { monsterInstanceId = record.instanceId }, skillId, 1);
        (result.isDodged, result.isCritical, result.damage, result.hpDamage, result.time) = (isDodged, isCritical, damage, damage, Realm.Now.DateTime);
        prey.Place.Announce(prey, new SEBHeroHitEventBody
        {
            accountHeroId = hero.Id, maxHP = HeroValues.MaxHp(Realm.Data, hero), hp = hero.Self.hp, moveSpeed = HeroValues.MoveSpeed(Realm.Data, hero),
            hitResult = result, killer = new PDMonsterKiller { instanceId = record.instanceId, monsterId = record.monsterId },
        });
        if (prey.Player != null) HpPotions.OnHurt(Realm, prey.Player);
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
        place.Announce(creature, new SEBMonsterTeleportEventBody { monsterInstanceId = record.instanceId, position = creature.Position, rotationY = creature.RotationY });
        return new MonsterTeleportResponseBody();
    }
}

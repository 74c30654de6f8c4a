namespace Zererizoz.LocalRealm;

/// <summary>
/// Monsters go for heroes who come near. The hunted player's own client moves the monster and reports its steps; the realm
/// decides when it strikes, and how hard. A monster that hunts a resident is walked by the realm.
/// </summary>
sealed class Hunts : Feature
{
    const int AttackMotions = 2;
    const double LooksEvery = 0.25;

    /// <summary>Monsters about one hero hinder each other: a crowd strikes no more than twice as often as one alone.</summary>
    const double BetweenBlows = 2;

    /// <summary>Metres around a person of the story in which nobody is hunted, and the seconds after his own last blow until he counts as peaceful.</summary>
    const double Peace = 12, PeacefulAfter = 3;

    /// <summary>For so many seconds a field boss keeps its wounds for who has lost his link in the fight.</summary>
    const double KeepsWounds = 60;

    /// <summary>Added to a reach: monster and hero may have moved since their last reports.</summary>
    const float Tolerance = 0.5f;

    sealed class Hunt(Person prey)
    {
        public Person Prey => prey;
        public bool Rests; // the hero is dead, or in the air, or his hunter is busy
        public double NextBlow, NextSkill;
    }

    readonly Dictionary<Creature, Hunt> hunts = [];
    readonly Pulse looks = new(LooksEvery);

    /// <summary>The bosses that keep their wounds, and until when. Whoever else is hunted or runs off meanwhile changes nothing.</summary>
    readonly Dictionary<Creature, double> wounded = [];

    public override void Add(RealtimeCommands commands)
    {
        commands.Hear<CEBMonsterMoveEventBody>(Move);
        commands.Play<MonsterTeleportCommandBody, MonsterTeleportResponseBody>(JumpHome);
    }

    public override void Service()
    {
        double now = Realm.World.Now;
        if (!looks.IsDue(Realm.World)) return;
        foreach (var (creature, hunt) in hunts.ToArray()) GoOn(creature, hunt, now);
        foreach (var (boss, mendsAt) in wounded)
            if (now >= mendsAt && !hunts.ContainsKey(boss)) Mend(boss);
        foreach (var player in Realm.Players)
            if (Realm.World.Find(player) is { Place.Run: null, CanFight: true } person)
                foreach (var creature in person.Sight.OfType<Creature>()) Notice(creature, person, now);
        foreach (var creature in Realm.World.Runs.Where(run => run.Phase == Phase.Playing).SelectMany(run => run.Creatures))
            foreach (var person in creature.Place.People.Where(person => person.CanFight).OrderBy(creature.DistanceTo)) Notice(creature, person, now);
    }

    void Notice(Creature creature, Person person, double now)
    {
        if (creature.Manner is Manner.Stands or Manner.Sleeps or Manner.Runs || hunts.ContainsKey(creature)) return;
        if (creature.Attacker != person && !creature.IsWithin(person, creature.Record.visibilityDistance)) return;
        if (IsAtPeace(person, now)) return;
        hunts[creature] = new(person) { NextBlow = now + BetweenBlows * Luck.NextDouble(), NextSkill = now + SkillOf(creature).coolTime };
        Tell(creature, person);
    }

    /// <summary>Whoever has only just come, or comes to talk, is left alone, and what has followed him turns back.</summary>
    static bool IsAtPeace(Person person, double now) => person.ArrivedAt != null
        || (person.Place is { Run: null, ContinentId: var continentId } && now > person.StruckAt + PeacefulAfter
        && Array.Exists(Continents.Npcs, npc => npc.Continent == continentId && person.IsWithin(Continents.At(continentId, npc.X, npc.Z), Peace)));

    static void Tell(Creature creature, Person prey) => creature.Place.Announce(creature, new SEBMonsterOwnershipChangeEventBody
    {
        monsterInstanceId = creature.Record.instanceId, ownerId = prey.Hero.Id, ownerType = MonsterOwnerType.Target,
    });

    /// <summary>No client moves it any more, and the one that did is told to end its way here.</summary>
    static void LetGo(Creature creature)
    {
        creature.Place.Announce(creature, new SEBMonsterOwnershipChangeEventBody
        {
            monsterInstanceId = creature.Record.instanceId, ownerType = MonsterOwnerType.None,
        });
        creature.Place.Move(creature, creature.Position, creature.RotationY);
    }

    void GoOn(Creature creature, Hunt hunt, double now)
    {
        var prey = hunt.Prey;
        // Some of the great foes have to be run away from, and are then to be found as they were left.
        double leash = GreatFoe.Is(creature.Record.monsterId) ? double.MaxValue : creature.Record.visibilityDistance + Rules.monsterReturnDistance;
        bool hasBetterPrey = !prey.CanFight && creature.Place?.Run != null && creature.Place.People.Any(person => person.CanFight);
        if (!prey.Sees(creature) || !creature.IsWithin(prey, leash) || hasBetterPrey || IsAtPeace(prey, now))
        {
            GiveUp(creature, prey);
            return;
        }
        bool isBusy = now < creature.BusyUntil, rested = hunt.Rests;
        hunt.Rests = isBusy || !prey.CanFight;
        if (isBusy && !rested) LetGo(creature);
        if (hunt.Rests) return;
        if (rested) Tell(creature, prey);
        if (prey.IsResident && !creature.IsStunned) creature.Approach(prey.Position, LooksEvery, creature.Record.attackRange - Tolerance);
        if (now < hunt.NextBlow || now < prey.SafeUntil || creature.IsStunned || !creature.IsWithin(prey, creature.Record.attackRange + Tolerance)) return;
        int rivals = hunts.Values.Count(other => other.Prey == prey);
        hunt.NextBlow = now + BetweenBlows * (1 + rivals) / 2;
        if (now < hunt.NextSkill) Strike(creature, prey);
        else
        {
            hunt.NextSkill = now + SkillOf(creature).coolTime;
            Cast(creature, prey);
        }
    }

    public override void OnLeft(Player player)
    {
        foreach (var (creature, hunt) in hunts.Where(hunt => hunt.Value.Prey.Player == player).ToArray()) GiveUp(creature, hunt.Prey);
    }

    /// <summary>In the field it goes home, and is as it was. In a run it stays, with its wounds.</summary>
    void GiveUp(Creature creature, Person prey)
    {
        hunts.Remove(creature);
        creature.Attacker = null;
        if (creature.Place is not { } place) return;
        LetGo(creature);
        if (place.Run != null) return;
        if (creature.IsBoss && prey.IsCutOff) wounded[creature] = Realm.World.Now + KeepsWounds;
        else if (!wounded.ContainsKey(creature)) Mend(creature);
        place.Move(creature, creature.Record.spawnedPosition, creature.Record.spawnedRotationY);
    }

    void Mend(Creature creature)
    {
        wounded.Remove(creature);
        if (creature.Place == null) return;
        Combat.Heal(creature, creature.MaxHp);
        creature.Claims?.Clear();
    }

    // --- Blows ---

    WPDMonsterSkill SkillOf(Creature creature) => Tables.monsterSkills.First(skill => skill.monsterSkillId == creature.Record.skillId);

    void Strike(Creature creature, Person prey)
    {
        creature.Place.Announce(creature, new SEBMonsterBeginAttackEventBody
        {
            monsterInstanceId = creature.Record.instanceId, attackMotionNo = Luck.Next(AttackMotions), position = creature.Position,
            rotationY = creature.Face(prey.Position), accountHeroId = prey.Hero.Id,
        });
        Realm.World.Combat.Strike(creature, prey, Blow.Plain);
    }

    void Cast(Creature creature, Person prey)
    {
        creature.Place.Announce(creature, new SEBMonsterBeginCastEventBody
        {
            monsterInstanceId = creature.Record.instanceId, position = creature.Position, rotationY = creature.Face(prey.Position),
            targetPosition = prey.Position,
        });
        var skill = SkillOf(creature);
        Realm.World.Combat.Strike(creature, prey, new(skill.factor, skill.monsterSkillId, 1));
    }

    // --- Steps ---

    Creature Hunter(Player player, long instanceId) =>
        hunts.FirstOrDefault(pair => pair.Key.Record.instanceId == instanceId && pair.Value.Prey.Player == player).Key;

    void Move(Player player, CEBMonsterMoveEventBody step)
    {
        var mover = Realm.World.Find(player);
        var creature = Hunter(player, step.monsterInstanceId)
            ?? mover?.Member?.Run.Creatures.FirstOrDefault(runner => runner.Manner == Manner.Runs && runner.Record.instanceId == step.monsterInstanceId);
        if (creature is { Place: { } place } && place.Contains(step.position, step.rotationY)) place.Move(creature, step.position, step.rotationY, mover);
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

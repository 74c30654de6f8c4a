using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>
/// Heroes against monsters. A client says whom its hero's blows and skills meet; whether that can be, and what it does, is
/// decided here.
/// </summary>
sealed class Fights : Feature
{
    /// <summary>Both have made a step since they were heard of.</summary>
    const float Tolerance = 3;

    /// <summary>Clocks and links aren't exact.</summary>
    const double Early = 0.5;

    /// <summary>A skill's areas are open this long after it was begun, at most.</summary>
    const double LastsFor = 4;

    /// <summary>The skill that a hero is casting, and when the others have cooled down.</summary>
    sealed class Casting
    {
        public WPDHeroSkill Skill;
        public int HitsLeft;
        public double Until;
        public readonly Dictionary<int, double> ReadyAt = [];
    }

    readonly Dictionary<Player, Casting> castings = [];
    readonly Random random = new();

    public override void Add(RealtimeCommands commands)
    {
        commands.Hear<CEBHeroBeginAttackEventBody>(BeginAttack);
        commands.Hear<CEBHeroAttackHitEventBody>(Attack);
        commands.Hear<CEBHeroBeginCastEventBody>(BeginCast);
        commands.Hear<CEBHeroSkillHitEventBody>(HitWithSkill);
    }

    public override void OnLeft(Player player) => castings.Remove(player);

    /// <returns>the player's hero, if he can fight.</returns>
    Person Fighter(Player player) => Realm.World.Find(player) is { Place: not null, IsAlive: true } person ? person : null;

    // --- Blows ---

    void BeginAttack(Player player, CEBHeroBeginAttackEventBody attack)
    {
        if (Fighter(player) is not { } person) return;
        person.RotationY = attack.rotationY;
        person.Place.Announce(person, new SEBHeroBeginAttackEventBody
        {
            accountHeroId = player.Hero.Id, attackMotionNo = attack.attackMotionNo, position = person.Position, rotationY = attack.rotationY,
        }, knows: person);
    }

    void Attack(Player player, CEBHeroAttackHitEventBody hit)
    {
        if (Fighter(player) is { } person && Find(person, hit.monsterInstanceId, HeroValues.AttackRange(Realm.Data, player.Hero)) is { } creature)
            Strike(person, creature, null, creature.Position);
    }

    // --- Skills ---

    void BeginCast(Player player, CEBHeroBeginCastEventBody cast)
    {
        if (Fighter(player) is not { } person || player.Hero.Skills.Find(skill => skill.heroSkillId == cast.skillId) is not { } own) return;
        if (!castings.TryGetValue(player, out var casting)) castings[player] = casting = new();
        double now = Realm.World.Now;
        if (now < casting.ReadyAt.GetValueOrDefault(cast.skillId)) return;
        var skill = Realm.Data.Tables.heroSkills.First(row => row.heroSkillId == cast.skillId);
        (casting.Skill, casting.HitsLeft, casting.Until) = (skill, skill.hitCount, now + LastsFor);
        casting.ReadyAt[cast.skillId] = now + skill.coolTime - Early;
        person.RotationY = cast.heroRotationY;
        person.Place.Announce(person, new SEBHeroBeginCastEventBody
        {
            accountHeroId = player.Hero.Id, mp = player.Hero.Self.mp, skillId = cast.skillId, skillDegree = own.skillDegree,
            heroPosition = person.Position, heroRotationY = cast.heroRotationY, targetPosition = cast.targetPosition,
        });
    }

    void HitWithSkill(Player player, CEBHeroSkillHitEventBody hit)
    {
        if (Fighter(player) is not { } person || !castings.TryGetValue(player, out var casting)) return;
        if (casting.Skill?.heroSkillId != hit.skillId || casting.HitsLeft == 0 || Realm.World.Now > casting.Until) return;
        casting.HitsLeft--;
        if (!casting.Skill.damaged) return;
        double reach = casting.Skill.castRange + casting.Skill.range;
        foreach (var target in hit.targets.OfType<PDMonsterHitTarget>().DistinctBy(target => target.monsterInstanceId))
            if (Find(person, target.monsterInstanceId, reach) is { } creature) Strike(person, creature, casting.Skill, target.position);
    }

    // --- What they do ---

    static Creature Find(Person person, long instanceId, double reach) => person.Sight.OfType<Creature>()
        .FirstOrDefault(creature => creature.Record.instanceId == instanceId && creature.IsWithin(person, (float)reach + creature.Record.hitRange + Tolerance));

    /// <param name="skill">none for a plain blow.</param>
    /// <param name="position">where the blow leaves the monster.</param>
    void Strike(Person person, Creature creature, WPDHeroSkill skill, PDVector3 position)
    {
        var (hero, record) = (person.Hero, creature.Record);
        int level = skill == null ? 0 : hero.Skills.First(own => own.heroSkillId == skill.heroSkillId).level;
        double factor = skill == null ? 1 : skill.factor + (level - 1) * skill.factorPerLevel;
        int defense = Realm.Data.Tables.monsters.First(kind => kind.monsterId == record.monsterId).physicalDefense;
        var blow = Blow.Strike(random, HeroValues.Offense(Realm.Data, hero) * factor, defense);
        record.hp = Math.Max(record.hp - blow.Damage, 0);
        creature.Attacker = person;

        var result = blow.By(new PDHeroAttacker { accountHeroId = hero.Id, name = hero.Self.name }, skill?.heroSkillId ?? 0, level, Realm.Now.DateTime);
        (result.position, result.rotationY) = (position, creature.RotationY);
        creature.Place.Announce(creature, new SEBMonsterHitEventBody
        {
            monsterInstanceId = record.instanceId, maxHP = record.maxHP, hp = record.hp, moveSpeed = record.moveSpeed, hitResult = result,
            killer = new(hero.Id, hero.Self.name),
        });
        if (record.hp == 0) Realm.World.Fell(creature, person);
    }
}

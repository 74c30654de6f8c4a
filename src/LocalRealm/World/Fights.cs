using System.Runtime.CompilerServices;

namespace Zererizoz.LocalRealm;

/// <summary>
/// Players' heroes in a fight. A client says whom its hero's blows and skills meet; whether that can be is decided here, and
/// what it does by <see cref="Combat"/>.
/// </summary>
sealed class Fights : Feature
{
    const int NobodyThere = 101;

    /// <summary>Added to a reach: attacker and target may have moved since their last reports.</summary>
    const float Tolerance = 3;

    /// <summary>A skill is accepted this many seconds before its cool-down ends, since clocks and links aren't exact.</summary>
    const double Early = 0.5;

    /// <summary>A skill's areas are open this long after it was begun, at most.</summary>
    const double LastsFor = 4;

    /// <summary>Heroes mend a little with each breath, and a good part once they have been left in peace.</summary>
    const double BetweenBreaths = 3, AtPeaceAfter = 6, MendsAtPeace = 0.06;

    /// <summary>The skill that a hero is casting, and when the others have cooled down.</summary>
    sealed class Casting
    {
        public WPDHeroSkill Skill;
        public int HitsLeft;
        public double Until;
        public readonly Dictionary<int, double> ReadyAt = [];
    }

    readonly ConditionalWeakTable<Person, Casting> castings = [];
    readonly Pulse breaths = new(BetweenBreaths);

    public override void Add(RealtimeCommands commands)
    {
        commands.Hear<CEBHeroBeginAttackEventBody>(BeginAttack);
        commands.Hear<CEBHeroAttackHitEventBody>(Attack);
        commands.Hear<CEBHeroBeginCastEventBody>(BeginCast);
        commands.Hear<CEBHeroSkillHitEventBody>(HitWithSkill);
        commands.Hear<CEBHeroBeginSkillEventBody>(CastOnOneself);
        commands.Hear<CEBCounterAttackTraceTargetClearEventBody>((_, _) => { });
        commands.Play<CounterAttackTraceTargetSettingCommandBody, CounterAttackTraceTargetSettingResponseBody>((player, command) =>
            Able(player) is { } person && Foe(person, 0, command.targetId) != null ? new CounterAttackTraceTargetSettingResponseBody() : NobodyThere);
    }

    /// <summary>His client begins with all skills ready.</summary>
    public override void Describe(Player player, HeroLoginResponseBody entry) => castings.Remove(Realm.World.Find(player));

    public override void Service()
    {
        Realm.World.Combat.GoOn();
        if (!breaths.IsDue(Realm.World)) return;
        foreach (var player in Realm.Players)
            if (Realm.World.Find(player) is { Place: not null, IsAlive: true } person) Mend(person);
    }

    void Mend(Person person)
    {
        double hp = Realm.Data.LevelOf(person.Hero.Self).hpRecovery + person.Values[AttributeId.HpPerSecond] * BetweenBreaths;
        Combat.Heal(person, (int)(hp + (Realm.World.Now > person.FoughtAt + AtPeaceAfter ? person.MaxHp * MendsAtPeace : 0)));
    }

    /// <returns>the player's hero, or the resident of that id whom his client moves, if he can fight.</returns>
    Person Able(Player player, int heroId = 0) =>
        Realm.World.Find(player, heroId) is { Place: not null, CanFight: true, IsStunned: false } person ? person : null;

    // --- Blows ---

    void BeginAttack(Player player, CEBHeroBeginAttackEventBody attack)
    {
        if (Able(player, attack.attackerId) is not { } person || !float.IsFinite(attack.rotationY)) return;
        person.RotationY = attack.rotationY;
        person.Place.Announce(person, new SEBHeroBeginAttackEventBody
        {
            accountHeroId = person.Hero.Id, attackMotionNo = attack.attackMotionNo, position = person.Position, rotationY = attack.rotationY,
        }, knows: person.Mover ?? person);
    }

    void Attack(Player player, CEBHeroAttackHitEventBody hit)
    {
        if (Able(player, hit.attackerId) is not { } person || Foe(person, hit.monsterInstanceId, hit.accountHeroId) is not { } foe) return;
        if (!Reaches(person, foe, HeroValues.AttackRange(Realm.Data, person.Hero))) return;
        Realm.World.Combat.Strike(person, foe, Blow.Plain);
        if (!hit.isAutoBattle) Knacks.OnStruckByHand(Realm, person, foe);
    }

    // --- Skills ---

    void BeginCast(Player player, CEBHeroBeginCastEventBody cast)
    {
        if (Able(player, cast.attackerId) is not { } person || person.Hero.Skills.Find(skill => skill.heroSkillId == cast.skillId) is not { } own) return;
        if (!float.IsFinite(cast.heroRotationY)) return;
        var casting = castings.GetOrCreateValue(person);
        double now = Realm.World.Now;
        if (now < casting.ReadyAt.GetValueOrDefault(cast.skillId)) return;
        var skill = Tables.heroSkills.First(row => row.heroSkillId == cast.skillId);
        (casting.Skill, casting.HitsLeft, casting.Until) = (skill, skill.hitCount, now + LastsFor);
        casting.ReadyAt[cast.skillId] = now + skill.coolTime - Early;
        person.RotationY = cast.heroRotationY;
        own.skillDegree = Math.Min(own.skillDegree + 1, own.requiredSkillDegree);
        person.Cast(cast.skillId, cast.targetPosition, own.skillDegree);
    }

    /// <summary>Spends one hit of the skill that a hero is casting.</summary>
    /// <returns>null if he casts another one, or none any more.</returns>
    Blow? Spend(Person person, int skillId)
    {
        if (!castings.TryGetValue(person, out var casting) || casting.Skill?.heroSkillId != skillId || casting.HitsLeft == 0 || Realm.World.Now > casting.Until)
            return null;
        casting.HitsLeft--;
        return Blow.Of(casting.Skill, person.Hero.Skills.First(own => own.heroSkillId == skillId).level);
    }

    void CastOnOneself(Player player, CEBHeroBeginSkillEventBody cast)
    {
        if (Able(player, cast.attackerId) is { } person && Spend(person, cast.skillId) is { Skill.damaged: false } buff)
            Realm.World.Combat.Strengthen(person, buff);
    }

    void HitWithSkill(Player player, CEBHeroSkillHitEventBody hit)
    {
        if (Able(player, hit.attackerId) is not { } person || Spend(person, hit.skillId) is not { Skill: { damaged: true } skill } blow) return;
        var struck = new HashSet<Fighter>();
        foreach (var target in hit.targets ?? [])
        {
            var foe = Foe(person, (target as PDMonsterHitTarget)?.monsterInstanceId ?? 0, (target as PDHeroHitTarget)?.accountHeroId ?? 0);
            if (foe == null || !person.IsAlive || !Reaches(person, foe, skill.castRange + skill.range) || !struck.Add(foe)) continue;
            bool canLand = foe is not Creature { Kind.knockBackImmune: true } && foe.IsWithin(target.position, skill.as_value1 + Tolerance);
            if (foe is Creature creature && !hit.isAutoBattle) creature.SkilledAt = Realm.World.Now;
            Realm.World.Combat.Strike(person, foe, blow, canLand ? target.position : null);
            if (!hit.isAutoBattle) Knacks.OnStruckByHand(Realm, person, foe);
        }
    }

    // --- Whom they can meet ---

    /// <returns>the monster or the hero in sight who has that id, if he may be fought.</returns>
    static Fighter Foe(Person person, long monsterInstanceId, int heroId) => person.InSight.OfType<Fighter>().FirstOrDefault(other =>
        (other is Creature creature ? creature.Record.instanceId == monsterInstanceId : ((Person)other).Hero.Id == heroId) && person.MayStrike(other));

    static bool Reaches(Person person, Fighter foe, double reach) => foe.IsWithin(person, reach + ((foe as Creature)?.Record.hitRange ?? 0) + Tolerance);
}

namespace Zererizoz.LocalRealm;

/// <summary>A state that a skill has left on somebody.</summary>
/// <param name="Strength">a part: of the speed that is left, of what a buff adds, of a blow that a wound does each second.</param>
sealed record Condition(long Id, SkillState State, double Strength, Fighter By, double Until)
{
    public double NextPang { get; set; }

    /// <summary>What it adds to a hero's attributes. His client reckons likewise.</summary>
    public IEnumerable<Bonus> Bonuses => from attrId in Raised select new Bonus(attrId, Strength * HeroValues.Amplifier);

    int[] Raised => State switch
    {
        SkillState.Offense => [AttributeId.PhysicalOffenseAmp, AttributeId.MagicalOffenseAmp],
        SkillState.Defense => [AttributeId.PhysicalDefenseAmp, AttributeId.MagicalDefenseAmp],
        SkillState.Critical => [AttributeId.Critical],
        SkillState.Recovery => [AttributeId.HpPerHit],
        _ => [],
    };
}

/// <summary>Whoever strikes and can be struck: heroes and monsters alike. They differ in how players are told of it.</summary>
abstract class Fighter : Being
{
    /// <summary>Nearer than this, nobody stands beside another by his own will.</summary>
    public const float Elbowroom = 1.2f;

    public List<Condition> Conditions { get; } = [];

    public abstract int Hp { get; set; }
    public abstract int MaxHp { get; }
    public bool IsAlive => Hp > 0;

    /// <summary>Until then, by the world's time, nothing strikes him.</summary>
    public double SafeUntil { get; set; }

    /// <summary>When he last struck or was struck.</summary>
    public double FoughtAt { get; set; } = double.MinValue;

    /// <summary>When he last struck by himself.</summary>
    public double StruckAt { get; set; } = double.MinValue;

    /// <summary>His attributes, by number, as they count just now.</summary>
    public abstract float[] Values { get; }

    public double Offense => HeroValues.Offense(Values);

    /// <summary>Some monsters strike each hero as hard as he can bear.</summary>
    public virtual float[] ValuesAgainst(Fighter target) => Values;

    /// <summary>Without what slows him.</summary>
    protected abstract float Pace { get; }

    public float Speed => Pace * (float)(Conditions.Find(condition => condition.State == SkillState.Slow)?.Strength ?? 1);
    public bool IsStunned => Conditions.Exists(condition => condition.State == SkillState.Stun);

    /// <summary>Walks straight towards a point for so many seconds. This is for those whom no client moves.</summary>
    public void Approach(PDVector3 goal, double seconds, double stopsBefore)
    {
        float way = DistanceTo(goal), part = (float)(Math.Min(Speed * seconds, way - stopsBefore) / way);
        if (part > 0) Place.Move(this, new(float.Lerp(Position.x, goal.x, part), Position.y, float.Lerp(Position.z, goal.z, part)), Face(goal));
    }

    /// <summary>Steps aside if somebody stands too near. Of two residents, the one who came later does; before a player's hero, each.</summary>
    /// <returns>whether he has.</returns>
    public bool MakeRoom(PDVector3 facing)
    {
        var others = Place.Beings.OfType<Fighter>().ToList();
        int own = others.IndexOf(this);
        var near = others.Where((other, i) =>
            other != this && other.IsAlive && (i < own || other is Person { IsResident: false }) && IsWithin(other, Elbowroom));
        if (near.MinBy(DistanceTo) is not { } neighbour) return false;
        float x = Position.x - neighbour.Position.x, z = Position.z - neighbour.Position.z, away = float.Hypot(x, z);
        (x, z) = away > 0.01f ? (x / away, z / away) : (MathF.Sin(own), MathF.Cos(own));
        float step = Elbowroom * 1.1f - away;
        Place.Move(this, new(Position.x + x * step, Position.y, Position.z + z * step), Face(facing));
        return true;
    }

    // --- What players are told: he has struck or killed somebody; he was hit, has hurt himself, aches, is rid of a state, heals ---

    public abstract PDAttacker AsAttacker { get; }
    public abstract PDKiller AsKiller { get; }

    public abstract SEBServerEventBody Hit(PDHitResult result, Fighter by);
    public abstract SEBServerEventBody Pricked(int damage, int lost, Fighter by);
    public abstract SEBServerEventBody Ached(int damage, int lost, Condition wound);
    public abstract SEBServerEventBody Freed(Condition condition);
    public abstract SEBServerEventBody Healed(int gained);
}

sealed partial class Person
{
    public override int Hp { get => hero.Self.hp; set => hero.Self.hp = value; }
    public override int MaxHp => HeroValues.MaxHp(realm.Data, hero);

    /// <summary>
    /// Where he has come into the field, until he first walks or strikes there. Windows may have opened over the scene by themselves,
    /// so no monster goes for him while his player reads them.
    /// </summary>
    public PDVector3? ArrivedAt { get; set; }

    public override float[] Values => HeroValues.Totals(realm.Data, hero, Conditions.SelectMany(condition => condition.Bonuses));
    protected override float Pace => HeroValues.MoveSpeed(realm.Data, hero);

    /// <summary>A run says who fights whom in it. In the field, the residents are left in peace.</summary>
    public bool MayStrike(Fighter other) => Member?.Run.Phase is null or Phase.Playing && other switch
    {
        Person { CanFight: false } or Creature { Manner: Manner.Sleeps } => false,
        Person { Member: { } foe } => Member.Run.AreFoes(Member, foe),
        Person person => !person.IsResident && FieldPvp.MayStrike(realm, this, person),
        _ => true,
    };

    /// <summary>Gets up in full health, where he fell or where his run says. His own player hears it in a reply.</summary>
    /// <returns>his HP.</returns>
    public int Rise()
    {
        (Hp, SafeUntil, Position) = (MaxHp, realm.World.Now + Revivals.Invincible, Member?.Run.RisesAt(Member) ?? Position);
        Place.Announce(this, new SEBHeroRevivalEventBody
        {
            accountHeroId = hero.Id, hp = Hp, position = Position, rotationY = RotationY, revivalInvincibilityRemainingTime = Revivals.Invincible,
        }, knows: this);
        return Hp;
    }

    /// <summary>Shows a blow. Whom it hits is the affair of <see cref="Combat"/>.</summary>
    public void Swing(int motion, PDVector3 at) => Place.Announce(this, new SEBHeroBeginAttackEventBody
    {
        accountHeroId = hero.Id, attackMotionNo = motion, position = Position, rotationY = Face(at),
    });

    /// <summary>Shows a skill, in the direction in which he looks.</summary>
    public void Cast(int skillId, PDVector3 at, int degree = 0) => Place.Announce(this, new SEBHeroBeginCastEventBody
    {
        accountHeroId = hero.Id, mp = hero.Self.mp, skillId = skillId, skillDegree = degree,
        heroPosition = Position, heroRotationY = RotationY, targetPosition = at,
    });

    public override PDAttacker AsAttacker => new PDHeroAttacker { accountHeroId = hero.Id, name = hero.Self.name };
    public override PDKiller AsKiller => new PDHeroKiller(hero.Id, hero.Self.name);

    public override SEBServerEventBody Hit(PDHitResult result, Fighter by) =>
        new SEBHeroHitEventBody { accountHeroId = hero.Id, maxHP = MaxHp, hp = Hp, moveSpeed = Speed, hitResult = result, killer = by.AsKiller };

    public override SEBServerEventBody Pricked(int damage, int lost, Fighter by) => new SEBHeroReflectionDamageHitEventBody
    {
        accountHeroId = hero.Id, hp = Hp, damage = damage, hpDamage = lost, attacker = by.AsAttacker, killer = by.AsKiller,
    };

    public override SEBServerEventBody Ached(int damage, int lost, Condition wound) => new SEBHeroAbnormalStateHitEventBody
    {
        accountHeroId = hero.Id, hp = Hp, abnormalStateInstanceId = wound.Id, damage = damage, hpDamage = lost,
        attacker = wound.By.AsAttacker, killer = wound.By.AsKiller,
    };

    public override SEBServerEventBody Freed(Condition condition) =>
        new SEBHeroAbnormalStateFinishedEventBody
        {
            accountHeroId = hero.Id, maxHP = MaxHp, hp = Hp, moveSpeed = Speed, abnormalStateInstanceId = condition.Id,
        };

    public override SEBServerEventBody Healed(int gained) => new SEBHeroHPRestorationEventBody { accountHeroId = hero.Id, hp = Hp, restoredHP = gained };
}

// Only heroes strike monsters.
sealed partial class Creature
{
    public override int Hp { get => record.hp; set => record.hp = value; }
    public override int MaxHp => record.maxHP;
    public override float[] Values => Might ?? Monsters.ValuesOf(kind);
    protected override float Pace => record.moveSpeed;

    public override float[] ValuesAgainst(Fighter target) =>
        target is Person { Member: { } member } ? member.Run.MightAgainst(member, this) ?? Values : Values;

    public override PDAttacker AsAttacker => new PDMonsterAttacker { monsterInstanceId = record.instanceId };
    public override PDKiller AsKiller => new PDMonsterKiller { instanceId = record.instanceId, monsterId = record.monsterId };

    public override SEBServerEventBody Hit(PDHitResult result, Fighter by) => new SEBMonsterHitEventBody
    {
        monsterInstanceId = record.instanceId, maxHP = MaxHp, hp = Hp, moveSpeed = Speed, hitResult = result, killer = (PDHeroKiller)by.AsKiller,
    };

    public override SEBServerEventBody Pricked(int damage, int lost, Fighter by) => new SEBMonsterReflectionDamageHitEventBody
    {
        monsterInstanceId = record.instanceId, hp = Hp, damage = damage, hpDamage = lost, attacker = by.AsAttacker, killer = (PDHeroKiller)by.AsKiller,
    };

    public override SEBServerEventBody Ached(int damage, int lost, Condition wound) => new SEBMonsterAbnormalStateHitEventBody
    {
        monsterInstanceId = record.instanceId, hp = Hp, abnormalStateInstanceId = wound.Id, damage = damage, hpDamage = lost,
        attacker = wound.By.AsAttacker, killer = (PDHeroKiller)wound.By.AsKiller,
    };

    public override SEBServerEventBody Freed(Condition condition) => new SEBMonsterAbnormalStateFinishedEventBody
    {
        monsterInstanceId = record.instanceId, maxHP = MaxHp, hp = Hp, moveSpeed = Speed, abnormalStateInstanceId = condition.Id,
    };

    public override SEBServerEventBody Healed(int gained) =>
        new SEBMonsterHPRestorationEventBody { monsterInstanceId = record.instanceId, hp = Hp, restoredHP = gained };
}

namespace Zererizoz.LocalRealm;

/// <summary>A blow or a skill as it is struck.</summary>
/// <param name="Factor">how many plain blows it is worth; 0 for a buff.</param>
/// <param name="Skill">a hero's, for the state that it leaves.</param>
/// <param name="IsSure">it leaves nothing to chance.</param>
readonly record struct Blow(double Factor, int SkillId = 0, int Level = 0, WPDHeroSkill Skill = null, bool IsSure = false)
{
    public static Blow Plain => new(1);

    public static Blow Of(WPDHeroSkill skill, int level) => new(skill.factor + (level - 1) * skill.factorPerLevel, skill.heroSkillId, level, skill);

    public SkillState State => (SkillState)(Skill?.as_type ?? 0);
}

/// <summary>What blows do, whoever strikes whom: damage, thorns, states and their end, healing and death. All who see it are told.</summary>
sealed class Combat(Realm realm)
{
    const double BetweenPangs = 1;

    readonly HashSet<Fighter> affected = [];
    long lastConditionId;

    double Now => realm.World.Now;
    Random Luck => realm.World.Luck;

    // --- Blows ---

    /// <param name="landing">where a blow that pushes leaves its target.</param>
    public void Strike(Fighter attacker, Fighter target, Blow blow, PDVector3? landing = null)
    {
        if (attacker is Person person) person.ArrivedAt = null;
        var result = ResultOf(attacker, target, blow);
        attacker.StruckAt = attacker.FoughtAt = target.FoughtAt = Now;
        if (target is Creature creature) creature.Attacker = attacker as Person;
        var impact = new Impact(attacker.ValuesAgainst(target), target.Values);
        result.isDodged = Now < target.SafeUntil || !blow.IsSure && Comes(impact.DodgeChance);
        if (!result.isDodged) Land(attacker, target, blow, impact, result, landing);
        Tell(target, target.Hit(result, attacker), attacker);
        if (result.absorbedHP > 0) Heal(attacker, result.absorbedHP);
        if (result.reflectedDamage is > 0 and var thorns) Prick(attacker, thorns, target);
    }

    /// <summary>A wound without a blow is seen at once. A hero's blow is seen only when he swings his weapon.</summary>
    public void Prick(Fighter target, int damage, Fighter by) => Tell(target, target.Pricked(damage, Take(target, damage, by), by), by);

    void Land(Fighter attacker, Fighter target, Blow blow, Impact impact, PDHitResult result, PDVector3? landing)
    {
        double factor = blow.Factor;
        if (!blow.IsSure)
        {
            (result.isBlocked, result.isCritical) = (Comes(impact.BlockChance), Comes(impact.CriticalChance));
            factor *= double.Lerp(impact.Sureness, 1, Luck.NextDouble());
        }
        if (result.isBlocked) factor *= Impact.Blocked;
        if (result.isCritical) factor *= 1 + Impact.Harder;
        (result.damage, result.addedDamage) = ((int)Math.Ceiling(factor * impact.Damage), (int)(factor * impact.By[AttributeId.AddDamage]));
        result.hpDamage = Take(target, result.damage, attacker);
        result.absorbedHP = (int)impact.Absorbed(result.hpDamage);
        if (target.IsAlive && Now >= attacker.SafeUntil) result.reflectedDamage = (int)impact.Reflected(result.hpDamage);
        if (blow.State == SkillState.Push) target.Position = result.position = landing ?? target.Position;
        else if (blow.State != SkillState.None && target.IsAlive) Affect(target, attacker, blow, result);
    }

    bool Comes(double chance) => Luck.NextDouble() < chance;

    /// <summary>A buff is a hit on its own caster that does no harm.</summary>
    public void Strengthen(Fighter caster, Blow buff)
    {
        var result = ResultOf(caster, caster, buff);
        Affect(caster, caster, buff, result);
        caster.Place.Announce(caster, caster.Hit(result, caster));
    }

    PDHitResult ResultOf(Fighter attacker, Fighter target, Blow blow)
    {
        var result = Blank.Of<PDHitResult>();
        (result.attacker, result.skillId, result.skillLevel, result.hitCount) = (attacker.AsAttacker, blow.SkillId, blow.Level, 1);
        (result.time, result.position, result.rotationY) = (realm.Now.DateTime, target.Position, target.RotationY);
        return result;
    }

    /// <returns>what he has lost: no more than he had.</returns>
    static int Take(Fighter target, int damage, Fighter by)
    {
        int lost = Math.Min(damage, target.Hp);
        target.Hp -= lost;
        target.Place.Run?.Wounded(target, by, lost);
        if (target is Creature { Claims: { } claims } && by is Person person) claims[person] = claims.GetValueOrDefault(person) + lost;
        return lost;
    }

    /// <summary>Tells of a wound, and lets follow what follows from it.</summary>
    void Tell(Fighter hurt, SEBServerEventBody wound, Fighter by)
    {
        var run = hurt.Place.Run;
        hurt.Place.Announce(hurt, wound);
        if (hurt is Person { Player: { } player }) HpPotions.OnHurt(realm, player);
        if (run is null or { HasFieldRules: true } && hurt is Person victim && by is Person assailant) FieldPvp.OnStruck(realm, assailant, victim);
        if (hurt.IsAlive) return;
        if (hurt is Creature creature) realm.World.Fell(creature, (Person)by);
        foreach (var condition in hurt.Conditions.ToArray()) End(hurt, condition);
        run?.Felled(hurt, by);
    }

    public static void Heal(Fighter fighter, int hp)
    {
        int gained = Math.Min(hp, fighter.MaxHp - fighter.Hp);
        if (gained <= 0) return;
        fighter.Hp += gained;
        fighter.Place.Announce(fighter, fighter.Healed(gained));
    }

    // --- States ---

    /// <summary>A state takes the place of an earlier one of its kind.</summary>
    void Affect(Fighter target, Fighter by, Blow blow, PDHitResult result)
    {
        var skill = blow.Skill;
        var earlier = target.Conditions.FindAll(other => other.State == blow.State);
        target.Conditions.RemoveAll(earlier.Contains);
        double strength = skill.as_factor + (blow.Level - 1) * skill.as_factorPerLevel;
        target.Conditions.Add(new(++lastConditionId, blow.State, strength, by, Now + skill.as_duration) { NextPang = Now + BetweenPangs });
        affected.Add(target);
        (result.abnormalStateId, result.abnormalStateInstanceId) = (skill.abnormalStateId, lastConditionId);
        result.removedAbnormalStateEffects = [.. earlier.Select(other => other.Id)];
    }

    /// <summary>Lets wounds ache, and states end whose time is over or whose author has gone.</summary>
    public void GoOn()
    {
        if (affected.Count == 0) return;
        foreach (var fighter in affected.ToArray())
            foreach (var condition in fighter.Conditions.ToArray())
            {
                bool isOrphan = fighter.Place == null || condition.By.Place != fighter.Place;
                bool hurts = condition.State is SkillState.Bleeding or SkillState.Burning;
                if (!isOrphan && hurts && fighter.IsAlive && Now >= condition.NextPang) Ache(fighter, condition);
                if (isOrphan || Now >= condition.Until) End(fighter, condition);
            }
    }

    void Ache(Fighter fighter, Condition wound)
    {
        wound.NextPang += BetweenPangs;
        int damage = (int)Math.Ceiling(wound.Strength * new Impact(wound.By.ValuesAgainst(fighter), fighter.Values).Damage);
        Tell(fighter, fighter.Ached(damage, Take(fighter, damage, wound.By), wound), wound.By);
    }

    void End(Fighter fighter, Condition condition)
    {
        if (fighter.Conditions.Remove(condition)) fighter.Place?.Announce(fighter, fighter.Freed(condition));
        if (fighter.Conditions.Count == 0) affected.Remove(fighter);
    }
}

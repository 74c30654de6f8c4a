using System.Numerics;

namespace Zererizoz.Client;

public partial class CMonsterObject
{
    const float EffectTime = 3;

    /// <summary>The skill that it casts, or has cast last.</summary>
    public int SkillId { get; set; }

    public Vector3 TargetPosition { get; private set; }

    /// <summary>A skill is being shown.</summary>
    public bool UsesSkill { get; set; }

    protected bool IsShotFlying; // a shot flies

    public int CastingSkillIndex { get; set; }

    MonsterSkill CurrentSkill => Kind.MonsterSkillList.Find(skill => skill.MonsterSkillId == SkillId) ?? Kind.MonsterSkill;

    public override void UpdateSkill(float rotationY, int skillId, Vector3 targetPosition)
    {
        TurnTo(rotationY);
        FetchParts();
        TargetPosition = targetPosition;
        SkillId = skillId;
        Running = false;
        State = ActorState.Attack;
        UsesSkill = true;
        if (Animator != null) Animator.Fire("skill1");
    }

    /// <summary>What the skill has done is seen. One that strikes several times comes here for its first blow, and again for the rest.</summary>
    public void SkillResultEvent()
    {
        if (AttackInfoQueue is not [var attack, ..]) return;
        bool isFirst = !attack.HasStruck;
        attack.HasStruck = true;
        if (isFirst && Kind.MonsterSkill is { HitCount: not 1 }) ShowAll(attack.HeroHitEventBody1);
        else Finish(attack);
    }

    // --- Called by the movements ---

    public void SkillCastingEffectEvent(int index)
    {
        if (index > 0)
        {
            CastingSkillIndex = index;
            View.PlayMonsterCastEffect(Record.MonsterCharacterId, index + 1, Position, Object.Rotation, EffectTime);
        }
        PlaySound(SoundOf("skill01_cast"), 1);
    }

    public void SkillEffectEvent(int index)
    {
        Strike(index);
        var effect = View.PlayMonsterSkillEffect(Record.MonsterCharacterId, index + 1, Position, Object.Rotation, EffectTime);
        if (effect == null) return;
        foreach (var turned in effect.GetInChildren<ParticleRotationY>()) turned.SetRotationY(Object.Angles.Y);
    }

    /// <param name="skill">its place in the monster's list.</param>
    void Strike(int skill)
    {
        if (Kind.MonsterSkillList.ElementAtOrDefault(skill)?.SkillType != SkillAim.Directly) SkillResultEvent();
        else if (AttackInfoQueue.Count > 0) Finish(AttackInfoQueue[0]);
        PlaySound(SoundOf("skill01_hit"), 1);
    }

    // --- Shots ---

    public void AttackProjectileEvent() => Run(AttackProjectileRoutine, 0);
    public void SkillProjectileEvent(int index) => Run(SkillProjectileRoutine, index);

    IEnumerator<Wait> AttackProjectileRoutine(int index)
    {
        IsShotFlying = true;
        var attack = BeginShot();
        var effect = ShowsEffects ? View.PlayMonsterAttackBulletEffect(Record.MonsterCharacterId, index + 1, Position, Object.Rotation, EffectTime) : null;
        yield return Wait.Seconds(Launch(effect, LandingPoint(Record.AttackRange)));
        IsShotFlying = false;
        Land(attack);
    }

    IEnumerator<Wait> SkillProjectileRoutine(int skillId)
    {
        var attack = BeginShot();
        var goal = LandingPoint(CurrentSkill?.ProjectileRange ?? Record.AttackRange);
        var effect = ShowsEffects ? View.PlayMonsterBulletEffect(Record.MonsterCharacterId, 1, Position, Object.Rotation, EffectTime) : null;
        yield return Wait.Seconds(Launch(effect, goal));
        Land(attack);
        var turned = Target != null ? Target : Object;
        if (ShowsEffects) View.PlayMonsterBulletHitEffect(Record.MonsterId, skillId, goal, turned.Rotation, EffectTime);
    }

    bool ShowsEffects => App.Preferences.GetInt(PreferenceKeys.NotLoadingEffectId) != 1;

    AttackInfo BeginShot()
    {
        if (AttackInfoQueue is not [var attack, ..]) return null;
        attack.UnderWay++;
        return attack;
    }

    void Land(AttackInfo attack)
    {
        if (attack == null) return;
        attack.UnderWay--;
        if (attack.UnderWay == 0 || attack.HeroHitEventBody1.Count > 0) Finish(attack);
    }

    /// <param name="effect">the shot as it is seen; the hit doesn't depend on it.</param>
    /// <returns>how long it flies.</returns>
    float Launch(SceneObject effect, Vector3 goal)
    {
        var muzzle = Find("pos_bullet");
        var from = muzzle == null ? Position : muzzle.Position;
        float time = Vector3.Distance(from, goal) / CProjectileEffect.FixedSpeed;
        if (effect == null) return time;
        effect.Position = from;
        effect.LookAt(goal);
        CProjectileEffect.Of(effect).Init(goal, time);
        return time;
    }

    /// <summary>The hero whom the attack has hit, as far as that is known; otherwise the monster's target.</summary>
    SceneObject Aim()
    {
        if (AttackInfoQueue is [{ HeroHitEventBody1: [var result, ..] }, ..]
            && Scene.FindHero(result.Body.accountHeroId) is var hero && hero != null)
            return hero.Object;
        return Target;
    }

    Vector3 LandingPoint(float range)
    {
        var target = Aim();
        var chest = target == null ? null : target.Find("pos_damage");
        if (chest != null) return chest.Position;
        var hit = GetProjectileHit(range);
        if (hit.Object != null) return hit.Point - Vector3.UnitY;
        return target != null ? target.Position : Position + Object.Forward * range;
    }

    /// <summary>The first hero in a shot's way; an empty hit if there is none.</summary>
    public RayHit GetProjectileHit(float distance)
    {
        const int heroes = 1 << Layers.Player | 1 << Layers.User;
        var target = Aim();
        var way = target == null ? Object.Forward : target.Position - Position;
        Physics.Ray(Position + Vector3.UnitY, way, out var hit, CProjectileEffect.FixedSpeed * distance, heroes);
        return hit;
    }

    // --- Called by name only ---

    /// <summary>The skills that have cooled down, by their place in the monster's list.</summary>
    public List<int> EnableSkillIndex()
    {
        var skills = Kind.MonsterSkillList;
        return [.. Enumerable.Range(0, skills.Count).Where(i => skills[i].RemainCooltime <= 0)];
    }

    public void ResetAllAnimatorParameter() => Animator.ResetTriggers();

    public void SkillTargetEffectEvent(int index)
    {
        Strike(index);
        if (Target != null)
            View.PlayMonsterSkillEffect(Record.MonsterCharacterId, index + 1, Target.Position, Target.Rotation, EffectTime);
    }

    public void SkillHitEvent(int index)
    {
        if (Target != null)
            View.PlayMonsterHitEffect(Record.MonsterCharacterId, index + 1, Target.Position, Target.Rotation, EffectTime);
    }

    /// <summary>Places the area of a skill in the world.</summary>
    public void SkillSequence(MonsterSkill monsterskill)
    {
        const float lifeTime = 3;
        var area = new SceneObject("Skill") { Rotation = Object.Rotation };
        area.Destroy(lifeTime);
        if (monsterskill.AnchorType == SkillAnchor.AtCaster) area.Position = Position;
        else if (monsterskill.AnchorType == SkillAnchor.AtTarget)
            area.Position = Target != null ? Target.Position : Position + Object.Forward * monsterskill.Range;
        if (monsterskill.SkillType == SkillAim.Directly) Log.Info("Server");
        else area.Add<CMonsterSkillObject>().Init(monsterskill, InstanceId);
    }
}

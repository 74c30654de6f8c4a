using System.Numerics;

namespace Zererizoz.Client;

// What heroes shoot and throw.
public partial class CPlayerObject
{
    /// <summary>Whom the hero fights, if that is known here.</summary>
    protected virtual SceneObject Opponent => Control != null ? Control.TargetObject : null;

    /// <summary>Players can do without the effects of others.</summary>
    bool ShowsEffects => IsOwn
        || App.Preferences.GetInt(PreferenceKeys.NotLoadingEffectId) != 1 && App.Preferences.GetInt(PreferenceKeys.NotLoadingUserId) != 1;

    /// <summary>Of a plain blow.</summary>
    (float BlowBeganAt, float ArrivesAt) lastShot;

    // --- Called by the movements: the shot leaves the hand ---

    public void AttackProjectileEvent(int skillId) => Run(AttackProjectileRoutine, skillId);
    public void SkillProjectileEvent(string skillNo) => Run(SkillProjectileRoutine, skillNo);

    /// <summary>What the blow has done counts when its shot arrives.</summary>
    IEnumerator<Wait> AttackProjectileRoutine(int index)
    {
        bool isShown = ShowsEffects;
        var shot = isShown ? CreateAttackBulletEffect(index) : null;
        if (isShown && shot == null)
        {
            AttackEvent(index);
            yield break;
        }
        var (goal, seenAt) = Launch(shot, Config.DefaultCharacterList.Get(BaseClass).AttackRange);
        float flight = Vector3.Distance(Position, goal) / CProjectileEffect.FixedSpeed;
        lastShot = (MovementBeganAt, Clock.Now + flight);
        yield return Wait.Seconds(flight);
        if (LandOnMonster() && isShown) CreateAttackBulletHitEffect(index, seenAt);
        if (LandOnHero() && isShown) CreateAttackBulletHitEffect(index, seenAt);
    }

    /// <summary>What the skill has done counts at once. Without a shot to be seen it waits for the skill's next blow, or its end.</summary>
    /// <param name="skillParameter">the skill's number and the shot's, as in 6_1.</param>
    IEnumerator<Wait> SkillProjectileRoutine(string skillParameter)
    {
        SkillCount--;
        var shot = ShowsEffects ? CreateSkillBulletEffect(skillParameter) : null;
        if (shot == null) yield break;
        Log.Info($"Bullet Name : {shot.Name}");
        int id = SkillOf(skillParameter);
        if (Config.HeroSkillList.Find(id) is not { } skill) yield break;
        var (goal, seenAt) = Launch(shot, skill.ProjectileRange);
        SkillEvent(id);
        if (seenAt != goal) CreateSkillBulletHitEffect(skillParameter, goal);
        else if (IsAttackedByHero && Attacker != null) CreateSkillBulletHitEffect(skillParameter, Attacker.Position);
    }

    int SkillOf(string skillParameter)
    {
        int id = int.Parse(skillParameter.Split('_')[0]);
        return BaseClass == HeroClass.Acrobat && id is >= 11 and <= 19 ? id - 10 : id;
    }

    /// <summary>Sends a shot to whatever is in its way; else to the hero's opponent; else straight on.</summary>
    /// <param name="shot">as it is seen; none if it isn't.</param>
    /// <returns>where the shot ends, and where that is seen: somebody is struck a metre above his feet.</returns>
    (Vector3 Goal, Vector3 SeenAt) Launch(SceneObject shot, float range)
    {
        var hit = GetProjectileHit(range);
        var opponent = Opponent;
        bool isAimed = hit.Object != null || opponent != null;
        var seenAt = hit.Object != null ? hit.Point : isAimed ? opponent.Position : Position + Object.Forward * range;
        var goal = hit.Object != null ? seenAt - Vector3.UnitY : seenAt;
        if (shot != null) CProjectileEffect.Of(shot).Init(isAimed ? goal : default, Vector3.Distance(Position, goal) / CProjectileEffect.FixedSpeed);
        return (goal, seenAt);
    }

    /// <summary>The first monster, or hostile hero, in a shot's way; an empty hit if there is none.</summary>
    public RayHit GetProjectileHit(float distance)
    {
        var opponent = Opponent;
        var way = opponent == null ? Object.Forward : opponent.Position - Position;
        Physics.Ray(Position + Vector3.UnitY, way, out var hit, CProjectileEffect.FixedSpeed * distance, 1 << Layers.Mob);
        return hit;
    }
}

/*
 * Builds the names of effects and sounds from class, weapon, motion or skill, and plays them in
 * the scene. The Create methods for blows and skills end in CreateEffect, which looks in the
 * bundle of the hero's class. Hits go through CreateHitEffect first, so that a missing one is
 * replaced by the common hit effect. Any of them may return null, when effects are hidden or there
 * is no scene to show them in.
 */
using System.Numerics;

namespace Zererizoz.Client;

// What is seen for a moment when a hero strikes, casts or grows.
public partial class CPlayerObject
{
    const float EffectTime = 3;

    string ClassBundle => $"effect_{BaseClass}";
    string WeaponHitSound => $"sound_p_{BaseClass}_{WeaponIndex}_hit";

    // --- Blows ---

    public SceneObject CreateAttackCastingEffect(int motionIndex) => CreateEffect(AttackEffect(motionIndex, "cast"), Position, "", EffectTime);
    public SceneObject CreateAttackBulletEffect(int motion) => CreateEffect(AttackEffect(motion, "bullet"), Position, "", EffectTime);

    public SceneObject CreateAttackBulletHitEffect(int motion, Vector3 position) =>
        CreateHitEffect(AttackEffect(motion, "bulletHit"), position, WeaponHitSound);

    public SceneObject CreateAttackHitEffect(Vector3 position)
    {
        // The gear in the weapon slot chooses between two asset names. Their spelling is the key
        // searched for in the bundle, and a name not found there ends in the default hit effect.
        const int weapon = (int)EnGearSlot.Weapon, firstDisc = 4009;
        string name = Dresser.GetGearid(weapon) == firstDisc ? "attakHit" : "attackHit";
        return CreateHitEffect($"effect_{WeaponIndex}_{name}", position, WeaponHitSound);
    }

    /// <summary>
    /// Motions count from 0 but assets from 01: weapon index 3, motion 0 and "cast" give
    /// effect_3_attack01_cast.
    /// </summary>
    string AttackEffect(int motion, string moment) => $"effect_{WeaponIndex}_attack{motion + 1:00}_{moment}";

    // --- Skills. Their parameter is the skill's number and a part's, as in 6_1 ---

    public SceneObject CreateSkillCastingEffect(string skillNo) => CreateEffect($"effect_skill{skillNo}_cast", Position, SkillSound(skillNo, "00", "cast"), EffectTime);
    public SceneObject CreateSkillBulletEffect(string skillParameter) => CreateEffect($"effect_skill{skillParameter}_bullet", Position, "", EffectTime);

    public SceneObject CreateSkillAreaEffect(string skillParameter, Vector3 position) =>
        CreateEffect($"effect_skill{skillParameter}_area", position, SkillSound(skillParameter, "00", "area"), EffectTime);

    /// <summary>
    /// The effect's number has three digits and the sound's two: skill 7 looks for
    /// effect_skill007_hit and, for class 2, sound_p_2_skill07_hit.
    /// </summary>
    public SceneObject CreateSkillHitEffect(int skillId, Vector3 position) =>
        CreateHitEffect($"effect_skill{skillId:000}_hit", position, OrWeaponHit($"sound_p_{BaseClass}_skill{skillId:00}_hit"));

    public SceneObject CreateSkillBulletHitEffect(string skillParameter, Vector3 position) =>
        CreateHitEffect($"effect_skill{skillParameter}_bulletHit", position, OrWeaponHit(SkillSound(skillParameter, "0", "hit")));

    /// <summary>
    /// Each number between underscores is formatted by itself: 6_1 becomes 06_01 with "00" and
    /// stays 6_1 with "0". For class 2 and "area" the first gives sound_p_2_skill06_01_area. A part
    /// that is no number makes int.Parse throw.
    /// </summary>
    string SkillSound(string parameter, string format, string moment) =>
        $"sound_p_{BaseClass}_skill{string.Join('_', parameter.Split('_').Select(number => int.Parse(number).ToString(format)))}_{moment}";

    string OrWeaponHit(string sound) => Config.ContainsBundleAsset("sound_sfx", sound) ? sound : WeaponHitSound;

    // --- Called by the movements ---

    public void AttackEffectEvent(int index) => CreateAttackCastingEffect(index);
    public void SkillCastingEffectEvent(string skillNo) => CreateSkillCastingEffect(skillNo);

    public void SkillEffectEvent(string skillNo)
    {
        // The preference can hide only the areas of other heroes; the player's own is always asked
        // for.
        if (IsOwn || App.Preferences.GetInt(PreferenceKeys.NotLoadingEffectId) != 1) CreateSkillAreaEffect(skillNo, AreaOfSkill());
    }

    /// <summary>
    /// The opponent's place comes first. Without one, a hero who has no Control uses
    /// TargetPosition, where the default vector counts as not set. Otherwise it is the point ahead
    /// of him at the skill's range, or his own place if there is no skill.
    /// </summary>
    Vector3 AreaOfSkill()
    {
        var opponent = Opponent;
        if (opponent != null) return opponent.Position;
        if (Control == null && TargetPosition != default) return TargetPosition;
        return Position + Object.Forward * (SummonSkill?.Range ?? 0);
    }

    // --- All effects of a hero's class ---

    /// <returns>none if it isn't shown.</returns>
    public SceneObject CreateEffect(string effectName, Vector3 position, string soundName, float lifeTime)
    {
        // Leaving here skips the sound as well as the effect.
        if (InGameController.Inst is not { } scene || scene.View == null || !ShowsEffects) return null;
        // A missing asset is only logged, and playing is still tried; hit effects have been
        // checked before they come here.
        if (!Config.ContainsBundleAsset(ClassBundle, effectName)) Log.Info($"Cannot Found Hero Effect :: {ClassBundle} :: {effectName}");
        var effect = scene.View.PlayHeroEffect(BaseClass, effectName, position, Object.Rotation, lifeTime);
        if (effect != null)
            foreach (var turned in effect.GetInChildren<ParticleRotationY>()) turned.SetRotationY(Object.Angles.Y);
        // An empty name means silence. The sound does not depend on whether an effect was created.
        if (soundName != "") PlaySound(soundName, position);
        return effect;
    }

    /// <summary>
    /// The given sound belongs to the class's own effect; the default effect brings another with
    /// it.
    /// </summary>
    SceneObject CreateHitEffect(string name, Vector3 position, string sound) =>
        Config.ContainsBundleAsset(ClassBundle, name) ? CreateEffect(name, position, sound, EffectTime) : CreateDefaultHitEffect(position);

    public SceneObject CreateDefaultHitEffect(Vector3 position)
    {
        if (!ShowsEffects) return null;
        PlaySound("sound_defaultHit", position);
        return PlayCommonEffect("mzorel_SkillHitDefault", position, Object.Rotation, EffectTime);
    }

    static SceneObject PlayCommonEffect(string name, Vector3 position, Quaternion rotation, float lifeTime) =>
        InGameController.Inst is { } scene && scene.View != null ? scene.View.PlayCommonEffect(name, position, rotation, lifeTime) : null;

    // --- Good news ---

    public void PlayCompleteEffect(string effectName)
    {
        var effect = PlayCommonEffect(effectName, Position, Object.Rotation, EffectTime);
        // As a child of the hero the effect moves with him instead of staying where it began.
        if (effect != null) effect.SetParent(Object);
    }

    public void PlayLevelUpEffect()
    {
        PlayCompleteEffect("mzorel_levelUP");
        if (IsOwn && IsHeard) SoundController.Instance.PlayPlayerSound("sound_p_levelup", 0.5f);
    }
}

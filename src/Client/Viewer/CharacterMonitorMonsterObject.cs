/*
 * Turns the events of a monster's animations into effects and sounds, with names built from the
 * monster's character number. monsterData must be set before an event that uses Model, as every
 * sound does. Effects end in PlayEffect, and shots run as a ProjectileSequence on this object.
 */
using System.Numerics;
using static Zererizoz.Client.CharacterMonitorUtils;

namespace Zererizoz.Client;

/// <summary>A monster of the viewer. Its movements call the events below; no switch silences them.</summary>
public sealed partial class CharacterMonitorMonsterObject : Behaviour
{
    const string Effects = "effect_mon";

    public Monster monsterData;

    SoundSource audio;

    /// <summary>
    /// Padded to four digits: character 7 gives mon_0007.
    /// </summary>
    string Model => $"mon_{monsterData.MonsterCharacterId:0000}";
    Vector3 Target => Object.Forward * TargetDistance;

    protected override void Wake() => audio = Get<SoundSource>();

    public void AttackCastingEvent() => PlaySound("attack_cast");

    public void AttackEvent() => PlayEffect(CommonEffects, "mzorel_PlayerHitDefault", Object.Forward * 1.5f, Object.Rotation);

    public void AttackProjectileEvent() => Shoot($"{Model}_Bullet");

    public void SkillCastingEffectEvent(int index)
    {
        // The sound is that of skill01 for every index. Index 0 gets no effect; index 1 plays
        // mon_skill_cast02.
        PlaySound("skill01_cast");
        if (index >= 1) Play($"mon_skill_cast{index + 1:00}", Position);
    }

    public void SkillEffectEvent(int index)
    {
        PlaySkill(index, Position);
        SkillHitEvent(index);
    }

    public void SkillHitEvent(int index) => Play($"mon_skill_hit{index + 1:00}", Target);

    public void SkillProjectileEvent(int index) => Shoot($"{Model}_skill{index + 1:00}_Bullet");

    void PlaySkill(int index, Vector3 position)
    {
        PlaySound($"skill{index + 1:00}_hit");
        Play($"{Model}_skill{index + 1:00}", position);
    }

    /// <summary>
    /// The target is fixed when the shot starts, so turning during the flight doesn't move the hit.
    /// </summary>
    void Shoot(string bullet) => Run(ProjectileSequence(Effects, bullet, $"{bullet}Hit", Position, Object.Rotation, Target));

    void Play(string effect, Vector3 position) => PlayEffect(Effects, effect, position, Object.Rotation);

    void PlaySound(string act) => PlayOnce(audio, "sound_sfx_mon", $"sound_{Model}_{act}");

    // --- Called by name only ---

    public void SkillTargetEffectEvent(int index) => PlaySkill(index, Target);
}

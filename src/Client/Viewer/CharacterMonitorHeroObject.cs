/*
 * Turns the events of a hero's animations into effects and sounds. Initialize must run before
 * ChangeEquipment, since it fetches the dresser and sets the class number from which most names of
 * bundles and assets are built. An event builds a name, asks the viewer's settings and ends in
 * CreateEffect or, for blows, in CreateHitEffect, which has a default for what the class lacks.
 * Shots go through Shoot, which waits out the flight before it calls the hit. Sounds either play
 * on the hero's own voice or hang on the effect that they belong to.
 */
using System.Numerics;
using static Zererizoz.Client.CharacterMonitorUtils;

namespace Zererizoz.Client;

/// <summary>
/// A hero of the viewer. His movements call the events below and get the game's effects and sounds, without a server or a
/// target. The parameter of a skill is its number and a part's, as in 6_1.
/// </summary>
public sealed partial class CharacterMonitorHeroObject : Behaviour
{
    const string Sounds = "sound_sfx";

    /// <summary>How far ahead blows land.</summary>
    const float Reach = 2;

    /// <summary>
    /// Both are read anew at each event, so a change shows from the next one on. ChangeEquipment
    /// doesn't touch weaponId: whoever changes the weapon sets it too.
    /// </summary>
    public int characterId, weaponId;

    SoundSource voice;
    SwitchEquipment dresser;

    static CharacterMonitorSettings Settings => CharacterMonitorSettings.Current;

    string ClassBundle => $"effect_{characterId}";
    string WeaponHitSound => $"sound_p_{characterId}_{weaponId}_hit";
    /// <summary>
    /// A preference that was never stored counts as 1, so sounds start switched on.
    /// </summary>
    bool IsSoundOn => App.Preferences.GetInt(PreferenceKeys.SfxSoundId, 1) != 0;

    protected override void Wake() => voice = Get<SoundSource>();

    public void Initialize(int heroId)
    {
        characterId = heroId;
        dresser = Get<SwitchEquipment>();
        dresser.Init(heroId);
    }

    /// <returns>whether the hero's class has a part for that gear.</returns>
    public bool ChangeEquipment(int slotId, int gearId)
    {
        // Asked before the dresser is touched, so a refused gear leaves the outfit as it was. The
        // number is padded to four digits: 12 is looked up as 0012.
        if (!Config.ContainsBundleAsset($"equip_{characterId}", $"{gearId:0000}")) return false;
        dresser.ChangeEquipment(slotId, gearId, 0);
        return true;
    }

    /// <summary>
    /// Counts from the world's origin without adding Position, so the point lies ahead of a hero
    /// who stands there.
    /// </summary>
    Vector3 Ahead(float distance) => Object.Forward * distance;

    // --- Blows ---

    public void AttackEffectEvent(int index)
    {
        if (Settings.IsPlayCastingEvent) CreateEffect(AttackEffect(index, "cast"), Position);
    }

    public void AttackSoundEvent(int index)
    {
        if (IsSoundOn) PlayOnce(voice, Sounds, $"sound_p_{characterId}_{weaponId}_attack{index + 1:00}_cast");
    }

    public void AttackEvent() => CreateHitEffect($"effect_{weaponId}_attackHit", Ahead(Reach), WeaponHitSound);

    /// <summary>
    /// The second name and place are worked out only when the hit comes, so a hero who turns during
    /// the flight gets the hit where he faces by then. No sound is passed: only the default hit
    /// brings one.
    /// </summary>
    public void AttackProjectileEvent(int index) =>
        Run(Shoot(AttackEffect(index, "bullet"), () => CreateHitEffect(AttackEffect(index, "bulletHit"), Ahead(TargetDistance))));

    /// <summary>
    /// Motions count from 0 but assets from 1: motion 0 with "cast" ends in _attack01_cast.
    /// </summary>
    string AttackEffect(int motion, string moment) => $"effect_{weaponId}_attack{motion + 1:00}_{moment}";

    // --- Skills ---

    public void SkillCastingEffectEvent(string skillNo)
    {
        // Built before the setting is asked, so a malformed parameter throws even while casting
        // effects are off. The sound hangs on the effect and is not heard without it.
        string sound = SkillSound(skillNo, "00", "cast");
        if (Settings.IsPlayCastingEvent) CreateEffect($"effect_skill{skillNo}_cast", Position, sound);
    }

    public void SkillEffectEvent(string skillNo)
    {
        if (Settings.IsPlaySummonEvent) CreateEffect($"effect_skill{skillNo}_area", Ahead(TargetDistance), SkillSound(skillNo, "00", "area"));
    }

    /// <summary>
    /// This sound's numbers aren't padded: 6_1 gives skill6_1_hit, while the cast and area sounds
    /// use skill06_01.
    /// </summary>
    public void SkillProjectileEvent(string skillNo) => Run(Shoot($"effect_skill{skillNo}_bullet", () =>
        CreateHitEffect($"effect_skill{skillNo}_bulletHit", Ahead(TargetDistance), OrWeaponHit(SkillSound(skillNo, "0", "hit")))));

    public void SkillSoundEvent(int skillId)
    {
        if (IsSoundOn) PlayOnce(voice, Sounds, $"sound_p_{characterId}_skill{skillId:00}_cast");
    }

    /// <summary>A buff strikes nobody.</summary>
    public void SkillEvent(int skillId)
    {
        // A skill without an abnormal state passes, because the pattern doesn't match null; only
        // an unknown skill or a buff ends here.
        if (!Settings.IsPlayHitEvent || Config.HeroSkillList.Find(skillId) is not { } skill || skill.AbnormalState is { IsBuff: true }) return;
        // The ailment's effect comes on top of the hit below, not in its place. The name with the
        // skill's number goes first, so it wins over the general one.
        if (skill.AbnormalState is { BuffType: SkillStateSide.Ailment } state)
            PlayDebuff($"mzorel_debuff_{state.Type}_Skill{skillId:00}", $"mzorel_debuff_{state.Type}");
        CreateHitEffect($"effect_skill{skillId:00}_hit", Ahead(Reach), OrWeaponHit($"sound_p_{characterId}_skill{skillId:00}_hit"));
    }

    /// <summary>Plays the first of the effects that there is.</summary>
    void PlayDebuff(params string[] names)
    {
        string found = Array.Find(names, name => Config.ContainsBundleAsset(CommonEffects, name));
        if (found != null) PlayEffect(CommonEffects, found, Ahead(Reach), Object.Rotation);
    }

    /// <summary>
    /// Needs exactly two numbers around one underscore: "6" and "6_1_2" both throw. For 6_1 the
    /// format "00" gives 06_01 and "0" gives 6_1.
    /// </summary>
    string SkillSound(string parameter, string format, string moment) => parameter.Split('_') is [var skill, var part]
        ? $"sound_p_{characterId}_skill{int.Parse(skill).ToString(format)}_{int.Parse(part).ToString(format)}_{moment}"
        : throw new FormatException($"'{parameter}' isn't like 6_1");

    /// <summary>
    /// Chosen before the sound is attached, because AttachSoundToEffect only logs a missing sound
    /// and plays nothing instead.
    /// </summary>
    string OrWeaponHit(string sound) => Config.ContainsBundleAsset(Sounds, sound) ? sound : WeaponHitSound;

    // --- Steps ---

    public void RunSoundEvent() => PlayOnce(voice, Sounds, "sound_p_run001");

    // --- All effects ---

    IEnumerator<Wait> Shoot(string bullet, Action hit)
    {
        // The setting comes first, so no shot is created while projectiles are off. A shot that is
        // missing or can't fly ends the routine, and its hit is left out too.
        if (!Settings.IsPlayProjectileEvent || !Launch(CreateEffect(bullet, Position), bullet, Ahead(TargetDistance))) yield break;
        // The same time that Launch gives the flight, so the hit appears as the shot arrives.
        // Change both together.
        yield return Wait.Seconds(FlightTime);
        hit();
    }

    void CreateHitEffect(string name, Vector3 position, string sound = null)
    {
        if (!Settings.IsPlayHitEvent) return;
        // The default effect brings its own sound; the one passed in is dropped with the missing
        // effect.
        if (Has(name)) CreateEffect(name, position, sound);
        else AttachSoundToEffect(PlayEffect(CommonEffects, "mzorel_SkillHitDefault", position, Object.Rotation), "sound_defaultHit");
    }

    /// <returns>null if the class has no such effect.</returns>
    SceneObject CreateEffect(string name, Vector3 position, string sound = null)
    {
        var effect = Has(name) ? PlayEffect(ClassBundle, name, position, Object.Rotation) : null;
        if (sound != null) AttachSoundToEffect(effect, sound);
        return effect;
    }

    /// <summary>Whether the class has the effect. The log names one that it lacks.</summary>
    bool Has(string effect)
    {
        if (Config.ContainsBundleAsset(ClassBundle, effect)) return true;
        Log.Info($"Cannot Found Hero Effect :: {ClassBundle} :: {effect}");
        return false;
    }

    /// <summary>Such a sound is heard even while the player has switched sounds off.</summary>
    static void AttachSoundToEffect(SceneObject effect, string sound)
    {
        // Checked ahead of the effect, so a missing sound is logged even when there is no effect
        // to carry it.
        if (!Config.ContainsBundleAsset(Sounds, sound))
        {
            Log.Info($"Cannot Found Hero Sound :: {Sounds} :: {sound}");
            return;
        }
        if (effect == null) return;
        var source = effect.Get<SoundSource>();
        // Only a source added here gets this distance and volume; one that the effect brings keeps
        // its own. The new source is assigned while the left side is evaluated, before Volume is
        // reached on it.
        if (source == null) ((source = effect.Add<SoundSource>()).NearDistance, source.Volume) = (7, CharacterMonitorUtils.SoundVolume);
        // A clip that the effect already carries wins over the named one.
        source.Clip ??= Config.LoadBundleAsset<SoundClip>(Sounds, sound);
        source.Play();
    }

    // --- Called by name only ---

    public IEnumerator<Wait> PlayHeroSkillHitSound(int motionIndex, float delay)
    {
        // Asked only before the wait: switching hits off during the delay doesn't stop the sound.
        if (!Settings.IsPlayHitEvent) yield break;
        yield return Wait.Seconds(delay);
        PlayOnce(voice, Sounds, $"sound_p_{characterId}_{weaponId}_SkillHit{motionIndex + 1:00}");
    }
}

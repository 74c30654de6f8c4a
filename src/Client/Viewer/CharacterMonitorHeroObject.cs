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

    public int characterId, weaponId;

    SoundSource m_audio;
    SwitchEquipment m_switchEquipment;

    static CharacterMonitorSettings Settings => CharacterMonitorSettings.Current;

    string ClassBundle => $"effect_{characterId}";
    string WeaponHitSound => $"sound_p_{characterId}_{weaponId}_hit";
    bool IsSoundOn => App.Preferences.GetInt(PreferenceKeys.SfxSoundId, 1) != 0;

    protected override void Wake() => m_audio = Get<SoundSource>();

    public void Initialize(int nCharacterId)
    {
        characterId = nCharacterId;
        m_switchEquipment = Get<SwitchEquipment>();
        m_switchEquipment.Init(nCharacterId);
    }

    /// <returns>whether the hero's class has a part for that gear.</returns>
    public bool ChangeEquipment(int slotId, int gearId)
    {
        if (!Config.ContainsBundleAsset($"equip_{characterId}", $"{gearId:0000}")) return false;
        m_switchEquipment.ChangeEquipment(slotId, gearId, 0);
        return true;
    }

    Vector3 Ahead(float distance) => Object.Forward * distance;

    // --- Blows ---

    public void AttackEffectEvent(int nIdx)
    {
        if (Settings.IsPlayCastingEvent) CreateEffect(AttackEffect(nIdx, "cast"), Position);
    }

    public void AttackSoundEvent(int nIdx)
    {
        if (IsSoundOn) PlayOnce(m_audio, Sounds, $"sound_p_{characterId}_{weaponId}_attack{nIdx + 1:00}_cast");
    }

    public void AttackEvent() => CreateHitEffect($"effect_{weaponId}_attackHit", Ahead(Reach), WeaponHitSound);

    public void AttackProjectileEvent(int nIdx) =>
        Run(Shoot(AttackEffect(nIdx, "bullet"), () => CreateHitEffect(AttackEffect(nIdx, "bulletHit"), Ahead(TargetDistance))));

    string AttackEffect(int motion, string moment) => $"effect_{weaponId}_attack{motion + 1:00}_{moment}";

    // --- Skills ---

    public void SkillCastingEffectEvent(string sIdx)
    {
        string sound = SkillSound(sIdx, "00", "cast");
        if (Settings.IsPlayCastingEvent) CreateEffect($"effect_skill{sIdx}_cast", Position, sound);
    }

    public void SkillEffectEvent(string sIdx)
    {
        if (Settings.IsPlaySummonEvent) CreateEffect($"effect_skill{sIdx}_area", Ahead(TargetDistance), SkillSound(sIdx, "00", "area"));
    }

    public void SkillProjectileEvent(string sIdx) => Run(Shoot($"effect_skill{sIdx}_bullet", () =>
        CreateHitEffect($"effect_skill{sIdx}_bulletHit", Ahead(TargetDistance), OrWeaponHit(SkillSound(sIdx, "0", "hit")))));

    public void SkillSoundEvent(int nSkillId)
    {
        if (IsSoundOn) PlayOnce(m_audio, Sounds, $"sound_p_{characterId}_skill{nSkillId:00}_cast");
    }

    /// <summary>A buff strikes nobody.</summary>
    public void SkillEvent(int nSkillId)
    {
        if (!Settings.IsPlayHitEvent || Config.HeroSkillList.Find(nSkillId) is not { } skill || skill.AbnormalState is { IsBuff: true }) return;
        if (skill.AbnormalState is { BuffType: SkillStateSide.Ailment } state)
            PlayDebuff($"mzorel_debuff_{state.Type}_Skill{nSkillId:00}", $"mzorel_debuff_{state.Type}");
        CreateHitEffect($"effect_skill{nSkillId:00}_hit", Ahead(Reach), OrWeaponHit($"sound_p_{characterId}_skill{nSkillId:00}_hit"));
    }

    /// <summary>Plays the first of the effects that there is.</summary>
    void PlayDebuff(params string[] names)
    {
        string found = Array.Find(names, name => Config.ContainsBundleAsset(CommonEffects, name));
        if (found != null) PlayEffect(CommonEffects, found, Ahead(Reach), Object.Rotation);
    }

    public IEnumerator<Wait> PlayHeroSkillHitSound(int nMotionIdx, float delay)
    {
        if (!Settings.IsPlayHitEvent) yield break;
        yield return Wait.Seconds(delay);
        PlayOnce(m_audio, Sounds, $"sound_p_{characterId}_{weaponId}_SkillHit{nMotionIdx + 1:00}");
    }

    string SkillSound(string parameter, string format, string moment) => parameter.Split('_') is [var skill, var part]
        ? $"sound_p_{characterId}_skill{int.Parse(skill).ToString(format)}_{int.Parse(part).ToString(format)}_{moment}"
        : throw new FormatException($"'{parameter}' isn't like 6_1");

    string OrWeaponHit(string sound) => Config.ContainsBundleAsset(Sounds, sound) ? sound : WeaponHitSound;

    // --- Steps ---

    public void RunSoundEvent() => PlayOnce(m_audio, Sounds, "sound_p_run001");

    // --- All effects ---

    IEnumerator<Wait> Shoot(string bullet, Action hit)
    {
        if (!Settings.IsPlayProjectileEvent || !Launch(CreateEffect(bullet, Position), bullet, Ahead(TargetDistance))) yield break;
        yield return Wait.Seconds(FlightTime);
        hit();
    }

    void CreateHitEffect(string name, Vector3 position, string sound = null)
    {
        if (!Settings.IsPlayHitEvent) return;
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
        if (!Config.ContainsBundleAsset(Sounds, sound))
        {
            Log.Info($"Cannot Found Hero Sound :: {Sounds} :: {sound}");
            return;
        }
        if (effect == null) return;
        var source = effect.Get<SoundSource>();
        if (source == null) ((source = effect.Add<SoundSource>()).NearDistance, source.Volume) = (7, CharacterMonitorUtils.SoundVolume);
        source.Clip ??= Config.LoadBundleAsset<SoundClip>(Sounds, sound);
        source.Play();
    }
}

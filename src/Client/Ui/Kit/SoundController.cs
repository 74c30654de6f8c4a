using System.Numerics;
using System.Text.RegularExpressions;

namespace Zererizoz.Client;

/// <summary>
/// The game's one sound service: music, one track at a time; interface sounds by short keys; world sounds that grow fainter
/// with the way to the own hero, whom the listener follows. It outlives every scene.
/// </summary>
public sealed partial class SoundController : Behaviour
{
    const float BgmVolume = 0.3f, BgmFadeSeconds = 0.3f, AudibleDistance = 20;
    const int MostPlaysAFrame = 3;

    readonly record struct PausedBgmInfo(float pausedTime, bool loop);

    readonly Dictionary<string, SoundClip> bgmClips = [];
    readonly Dictionary<string, PausedBgmInfo> pausedBgm = [];
    readonly Dictionary<string, SoundClip> sfxClips = [];
    readonly Dictionary<string, int> playsThisFrame = [];
    SoundSource bgmSource, sfxSource;

    /// <summary>The music before, which fades out. The two sources take turns.</summary>
    SoundSource fadingBgm;
    SceneObject listenerFollowingTarget;

    sealed class Service { public SoundController Current; }

    public static SoundController Instance
    {
        get
        {
            var service = App.Current.Part<Service>();
            if (service.Current != null) return service.Current;
            var holder = new SceneObject("SoundController");
            holder.KeepAcrossScenes();
            return service.Current = holder.Add<SoundController>();
        }
    }

    public bool Initialized { get; private set; }
    public SoundListener Listener { get; private set; }

    /// <summary>The music that is set up; empty for none.</summary>
    public string PlayingBGMKey { get; private set; } = "";

    /// <summary>Called when the music has come to its end; with a loop after its first pass.</summary>
    public Action OnTimeEndPlayingBGM;

    static bool IsMusicOn => App.Current.Preferences.GetInt("BackgroundSoundId", 1) != 0;
    static bool IsEffectOn => App.Current.Preferences.GetInt("SfxSoundId", 1) != 0;

    public void Initialize()
    {
        if (Initialized) return;
        foreach (var other in SceneObject.All<SoundListener>().ToList()) other.Enabled = false;
        Listener = new SceneObject("Listener", Object).Add<SoundListener>();
        bgmSource = new SceneObject("BGMAudio", Object).Add<SoundSource>();
        bgmSource.Volume = BgmVolume;
        fadingBgm = new SceneObject("BGMLeaving", Object).Add<SoundSource>();
        sfxSource = new SceneObject("SfxAudio", Object).Add<SoundSource>();
        foreach (string name in Config.GetAssetBundleFromDic("sound_sfx")?.Names<SoundClip>() ?? [])
            sfxClips[name.ToLowerInvariant()] = Config.LoadBundleAsset<SoundClip>("sound_sfx", name);
        Initialized = true;
    }

    // --- Music ---

    public bool BGMLoop
    {
        get => Initialized && bgmSource.Loops;
        set
        {
            if (Initialized) bgmSource.Loops = value;
        }
    }

    public void PreloadBgm(string key)
    {
        if (Initialized && !bgmClips.ContainsKey(key) && Config.ContainsBundleAsset("sound_bgm", key))
            bgmClips[key] = Config.LoadBundleAsset<SoundClip>("sound_bgm", key);
    }

    public void ClearPreloadedBgm()
    {
        if (!Initialized) return;
        foreach (string key in bgmClips.Keys.Where(k => k != PlayingBGMKey).ToList()) bgmClips.Remove(key);
    }

    /// <param name="resume">goes on from where the source stands instead of from the start.</param>
    public void PlayBgm(string key, bool loop, bool resume = false) => TryPlayBgm(key, loop, resume);

    bool TryPlayBgm(string key, bool loop, bool resume)
    {
        if (!Initialized || !IsMusicOn || string.IsNullOrEmpty(key)) return false;
        PreloadBgm(key);
        if (!bgmClips.TryGetValue(key, out var clip) || clip == null)
        {
            Log.Info($"BGM {key} is NULL.");
            return false;
        }
        if (PlayingBGMKey != "") StopBgm(forgetPaused: true);
        Log.Info($"PlayBGM | bgm : {key} | loop : {loop}");
        PlayingBGMKey = key;
        bgmSource.Stop();
        bgmSource.Loops = loop;
        bgmSource.Clip = clip;
        StopRoutines();
        Run(FadeIn);
        if (!resume) EndAfter(clip.Length);
        return true;
    }

    IEnumerator<Wait> FadeIn()
    {
        bgmSource.Volume = 0;
        bgmSource.Play();
        for (float elapsed = 0; elapsed <= BgmFadeSeconds; elapsed += Clock.FrameLength)
        {
            bgmSource.Volume = BgmVolume * elapsed / BgmFadeSeconds;
            yield return Wait.Frame;
        }
        bgmSource.Volume = BgmVolume;
    }

    void EndAfter(float seconds)
    {
        CancelCalls(BgmEnded);
        CallLater(BgmEnded, seconds);
    }

    void BgmEnded()
    {
        if (!bgmSource.Loops) PlayingBGMKey = "";
        if (OnTimeEndPlayingBGM == null) return;
        Log.Info($"OnTimeEndPlayingBGM.Method.Name : {OnTimeEndPlayingBGM.Method.Name}");
        OnTimeEndPlayingBGM();
    }

    public void StopBgm(bool forgetPaused)
    {
        if (!Initialized || PlayingBGMKey == "") return;
        CancelCalls(BgmEnded);
        StopRoutines();
        (bgmSource, fadingBgm) = (fadingBgm, bgmSource);
        (bgmSource.Clip, bgmSource.Loops) = (null, fadingBgm.Loops);
        if (forgetPaused) pausedBgm.Remove(PlayingBGMKey);
        PlayingBGMKey = "";
    }

    void FadeOut()
    {
        if (!Initialized || fadingBgm.Clip == null) return;
        fadingBgm.Volume -= BgmVolume * Clock.FrameLength / BgmFadeSeconds;
        if (fadingBgm.Volume <= 0) fadingBgm.Clip = null;
    }

    public void PauseBgm(string key)
    {
        if (!Initialized || string.IsNullOrEmpty(key)) return;
        Log.Info($"Paused BGM :: {key} {(pausedBgm.ContainsKey(key) ? "Exsist" : "New")}");
        pausedBgm[key] = new(bgmSource.Time, bgmSource.Loops);
        StopBgm(forgetPaused: false);
    }

    public void ResumeBgm(string key)
    {
        if (!Initialized || string.IsNullOrEmpty(key) || !pausedBgm.TryGetValue(key, out var paused)) return;
        if (!TryPlayBgm(key, paused.loop, resume: true)) return;
        bgmSource.Time = paused.pausedTime;
        EndAfter(bgmSource.Clip.Length - paused.pausedTime);
        pausedBgm.Remove(key);
    }

    public bool ContainsPausedBgm(string key) => Initialized && pausedBgm.ContainsKey(key);

    /// <summary>Unmuted, the play scene's last music starts again.</summary>
    public void MuteBgm(bool isMute)
    {
        if (isMute) StopBgm(forgetPaused: true);
        else if (InGameController.Inst?.ControlledView is InGame view) PlayBgm(view.PlayedBgmKey, view.PlayedBgmLoop);
    }

    public void ClearBgmEvents()
    {
        OnTimeEndPlayingBGM = null;
        CancelCalls(BgmEnded);
    }

    /// <summary>The music must be loaded.</summary>
    public float GetAudioClipLength(string key) => bgmClips[key].Length;

    // --- Interface sounds ---

    public void PlayGUISound(string key)
    {
        if (Initialized && IsEffectOn && ClipOf(key) is { } name && sfxClips.TryGetValue(name, out var clip)) sfxSource.PlayOnce(clip);
    }

    static string ClipOf(string key) => key switch
    {
        "BTN" => "sound_gui_tab002",
        "CHK" => "sound_gui_check",
        "START_ROULETTE" => "sound_gui_roulette",
        "RSP" => "sound_gui_continue",
        "DEAD" => "sound_p_fail",
        "SUCCESS" => "sound_gui_success001",
        "FAIL" => "sound_gui_fail",
        "PORTAL" => "sound_p_enterpotal",
        "VIP_GRADEUP" => "sound_gui_gradeup",
        "PUT" => "sound_gui_put",
        "GET_POST" or "GET_REWARD" => "sound_gui_getreward",
        "GET_EXP" => "sound_gui_getexp",
        "GET_TITLE" => "sound_gui_gettitle",
        "POSION" => "sound_gui_potion",
        "SKILL_UP" => "sound_gui_skillup",
        "CHEER" => "sound_gui_cheer",
        "BOX_OPEN" => "sound_gui_boxopen",
        "SELECT_DU_REWARD" => "sound_gui_duchoice",
        "GET_CARD" => "sound_gui_getcard",
        "SELECT_CARD" => "sound_gui_selectcard",
        "SHUFFLE_CARD" => "sound_gui_shufflecard",
        "SHUFFLE_EFFECT" => "sound_gui_shuffleeffect",
        _ => null,
    };

    // --- World sounds ---

    /// <summary>Many hits at one moment play their sound three times at most.</summary>
    public void PlayPlayerSound(string name, float volume = 1)
    {
        if (!Initialized || !IsEffectOn || string.IsNullOrEmpty(name)) return;
        name = name.ToLowerInvariant();
        if (!sfxClips.TryGetValue(name, out var clip)) return;
        int played = playsThisFrame.GetValueOrDefault(name);
        volume -= played / MostPlaysAFrame;
        if (played > 0 && volume <= 0) return;
        playsThisFrame[name] = played + 1;
        sfxSource.PlayOnce(clip, volume);
    }

    public void PlayMonsterSound(string name, float volume = 1)
    {
        if (!Initialized || !IsEffectOn || string.IsNullOrEmpty(name)) return;
        string found = Array.Find(VoicesOf(name.ToLowerInvariant()), voice => Config.ContainsBundleAsset("sound_sfx_mon", voice));
        if (found != null) sfxSource.PlayOnce(Config.LoadBundleAsset<SoundClip>("sound_sfx_mon", found), volume);
    }

    /// <summary>A figure's own sound, that of its shape, and that of all monsters.</summary>
    static string[] VoicesOf(string name) =>
        [name, MonsterNumber().Replace(name, number => $"{Figures.ShapeOf(int.Parse(number.Value)):0000}"), MonsterNumber().Replace(name, "{id}")];

    [GeneratedRegex(@"\d{4}")]
    private static partial Regex MonsterNumber();

    public void PlayPlayerSoundFalloff(string name, Vector3 position, float volume = 1) => PlayPlayerSound(name, Falloff(position, volume));
    public void PlayMonsterSoundFalloff(string name, Vector3 position, float volume = 1) => PlayMonsterSound(name, Falloff(position, volume));

    float Falloff(Vector3 position, float volume) =>
        listenerFollowingTarget == null ? 0 : Falloff(Vector3.Distance(listenerFollowingTarget.Position, position), volume);

    internal static float Falloff(float distance, float volume) =>
        Math.Clamp(MathF.Log10(AudibleDistance / Math.Clamp(distance, 0.01f, AudibleDistance)) * 0.3f, 0, 1) * volume;

    // --- The listener follows the own hero ---

    protected override void Frame()
    {
        FadeOut();
        if (listenerFollowingTarget == null && InGameController.Inst?.FindPlayer() is { } player && player != null) listenerFollowingTarget = player.Object;
    }

    protected override void PhysicsStep()
    {
        playsThisFrame.Clear();
        if (Initialized && listenerFollowingTarget != null) Listener.Object.Position = listenerFollowingTarget.Position;
    }

    // --- Called by name only ---

    public void PlayPlayerSoundFalloff(string name, float distance, float volume) => PlayPlayerSound(name, Falloff(distance, volume));
    public void PlayMonsterSoundFalloff(string name, float distance, float volume) => PlayMonsterSound(name, Falloff(distance, volume));
}

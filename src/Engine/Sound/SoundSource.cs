using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>
/// Plays one clip, and beside it any number of single sounds that overlap. It keeps the time itself, by the real clock, so
/// that position and end are right without a device too.
/// </summary>
public sealed partial class SoundSource : Component
{
    SoundClip clip;
    float volume = 1;
    bool loops;
    Voice main;
    readonly List<Voice> singles = [];

    /// <summary>Where the next start begins.</summary>
    float restsAt;

    sealed class Voice(ISoundDevice device, SoundClip clip, float volume, bool loops, double startedAt, float fromSecond = 0)
    {
        readonly int number = device.Play(clip, 0, loops, fromSecond);
        float told = -1;

        public SoundClip Clip => clip;
        public float Volume => volume;
        public double StartedAt => startedAt;

        public bool IsOn(ISoundDevice other) => ReferenceEquals(device, other);
        public void Stop() => device.Stop(number);

        public void Tell(float heard)
        {
            if (heard != told) device.SetVolume(number, told = heard);
        }
    }

    /// <summary>Another clip, or none, silences the source at once.</summary>
    [Setting]
    public SoundClip Clip
    {
        get => clip;
        set
        {
            if (ReferenceEquals(clip, value)) return;
            Stop(ref main);
            restsAt = 0;
            clip = value;
        }
    }

    [Setting] public float Volume { get => volume; set => volume = Math.Clamp(value, 0, 1); }

    [Setting]
    public bool Loops
    {
        get => loops;
        set
        {
            if (loops == value) return;
            float at = Time;
            bool wasPlaying = IsPlaying;
            loops = value;
            if (wasPlaying) StartAt(at);
        }
    }

    /// <summary>Starts by itself whenever its object is shown.</summary>
    [Setting] public bool PlaysWhenShown { get; set; }

    /// <summary>0 is heard alike everywhere; from any other distance on the sound grows fainter.</summary>
    [Setting] public float NearDistance { get; set; }

    public bool IsPlaying => main != null && (loops || Elapsed < clip.Length);

    /// <summary>Seconds into the clip.</summary>
    public float Time
    {
        get => !IsPlaying ? restsAt : loops && clip.Length > 0 ? Elapsed % clip.Length : Elapsed;
        set
        {
            restsAt = Math.Clamp(value, 0, clip?.Length ?? 0);
            if (IsPlaying) StartAt(restsAt);
        }
    }

    float Elapsed => (float)(App.Time.Real - main.StartedAt);

    public void Play()
    {
        if (clip != null && IsActiveInTree) StartAt(restsAt);
    }

    void StartAt(float second)
    {
        Stop(ref main);
        main = new(App.SoundDevice, clip, 1, loops, App.Time.Real - second, second);
        restsAt = 0;
        App.Part<Sounds>().Add(this);
        Tell(main);
    }

    /// <summary>Plays a clip once over all that the source plays already.</summary>
    public void PlayOnce(SoundClip single, float loudness = 1)
    {
        if (single == null || loudness <= 0 || !IsActiveInTree) return;
        var voice = new Voice(App.SoundDevice, single, loudness, loops: false, App.Time.Real);
        singles.Add(voice);
        App.Part<Sounds>().Add(this);
        Tell(voice);
    }

    public void Stop()
    {
        Stop(ref main);
        restsAt = 0;
        foreach (var voice in singles) voice.Stop();
        singles.Clear();
    }

    void Stop(ref Voice voice)
    {
        voice?.Stop();
        voice = null;
    }

    internal override void ObjectShown()
    {
        if (PlaysWhenShown) Play();
    }

    internal override void ObjectHidden() => Stop();

    /// <summary>Passes on what has changed: the volume, the listener, the way between them.</summary>
    /// <returns>whether anything still plays.</returns>
    internal bool Update()
    {
        if (main != null && !IsPlaying) Stop(ref main);
        if (main != null && !main.IsOn(App.SoundDevice)) StartAt(Time); // the loudspeakers came later
        for (int i = singles.Count - 1; i >= 0; i--)
        {
            if (App.Time.Real - singles[i].StartedAt < singles[i].Clip.Length) Tell(singles[i]);
            else
            {
                singles[i].Stop();
                singles.RemoveAt(i);
            }
        }
        if (main != null) Tell(main);
        return main != null || singles.Count > 0;
    }

    void Tell(Voice voice) => voice.Tell(voice.Volume * volume * App.Part<Sounds>().HeardAt(Object.Position, NearDistance));
}

/// <summary>The ears of the game. The one that is on hears; with none on it is silent.</summary>
public sealed partial class SoundListener : Behaviour
{
    protected override void Shown() => App.Part<Sounds>().Listeners.Add(this);
    protected override void Hidden() => App.Part<Sounds>().Listeners.RemoveAll(l => ReferenceEquals(l, this));
}

/// <summary>What plays in the running game.</summary>
sealed class Sounds
{
    readonly List<SoundSource> playing = [];

    public Sounds() => App.Current.Each(Phase.Layout, Update);

    public List<SoundListener> Listeners { get; } = [];

    public void Add(SoundSource source)
    {
        if (!playing.Exists(s => ReferenceEquals(s, source))) playing.Add(source);
    }

    public float HeardAt(Vector3 place, float nearDistance)
    {
        if (Listeners.Count == 0) return 0;
        return nearDistance <= 0 ? 1 : nearDistance / MathF.Max(nearDistance, Vector3.Distance(place, Listeners[^1].Position));
    }

    void Update() => playing.RemoveAll(static s => s.IsDestroyed || !s.Update());
}

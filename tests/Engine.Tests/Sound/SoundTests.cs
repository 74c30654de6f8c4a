using Xunit;

namespace Zererizoz.Engine.Tests;

public sealed class SoundTests : IDisposable
{
    readonly App app = new();
    readonly SoundClip music = new("music", 100, 2, new short[2000]), click = new("click", 100, 1, new short[50]);
    readonly Recorder device = new();
    readonly SoundSource source;
    readonly SoundListener listener;

    public SoundTests()
    {
        app.SoundDevice = device;
        source = new SceneObject("source").Add<SoundSource>();
        listener = new SceneObject("ears").Add<SoundListener>();
    }

    public void Dispose() => app.Dispose();

    sealed class Recorder : ISoundDevice
    {
        int last;
        public float From;
        public readonly Dictionary<int, (string Clip, float Volume)> Heard = [];

        public int Play(SoundClip clip, float volume, bool loops, float fromSecond)
        {
            From = fromSecond;
            Heard[++last] = (clip.Name, volume);
            return last;
        }

        public void SetVolume(int voice, float volume) => Heard[voice] = (Heard[voice].Clip, volume);
        public void Stop(int voice) => Heard.Remove(voice);
    }

    void Pass(float seconds)
    {
        for (; seconds > 0.01f; seconds -= 0.25f) app.Frame(Math.Min(seconds, 0.25f));
    }

    [Fact]
    public void Knows_its_place_in_the_clip_and_its_end()
    {
        source.Play();
        Assert.False(source.IsPlaying);
        source.Clip = music;
        source.Play();
        Pass(3);
        Assert.Equal((10f, 3f, true), (music.Length, source.Time, source.IsPlaying));
        source.Time = 9.5f;
        app.Time.Scale = 0;   // sounds go on while the game stands still
        Pass(0.75f);
        Assert.False(source.IsPlaying);

        source.Loops = true;
        source.Play();
        Pass(10.5f);
        Assert.Equal((0.5f, true), (source.Time, source.IsPlaying));
        source.Clip = null;
        Assert.False(source.IsPlaying);
        Assert.Empty(device.Heard);
    }

    [Fact]
    public void Single_sounds_overlap_each_with_its_volume_and_hiding_silences_all()
    {
        source.Clip = music;
        source.Volume = 0.5f;
        source.Play();
        source.PlayOnce(click);
        source.PlayOnce(click, 0.2f);
        source.PlayOnce(null);
        Assert.Equal([("click", 0.1f), ("click", 0.5f), ("music", 0.5f)], device.Heard.Values.Order());
        Pass(0.75f);
        Assert.Equal([("music", 0.5f)], device.Heard.Values);
        source.Object.Active = false;
        Assert.Empty(device.Heard);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void What_plays_goes_on_from_its_place_on_loudspeakers_that_come_later()
    {
        (source.Clip, source.Loops) = (music, true);
        source.Play();
        Pass(3);
        var later = new Recorder();
        app.SoundDevice = later;
        Pass(0.25f);
        Assert.Equal((0, ("music", 1), 3.25f), (device.Heard.Count, later.Heard.Values.Single(), later.From));
        source.Stop();
        Assert.Empty(later.Heard);
    }

    [Fact]
    public void Only_the_listener_that_is_on_hears()
    {
        source.Clip = music;
        source.NearDistance = 5;
        source.Play();
        listener.Object.Position = new(0, 0, 20);
        Pass(0.25f);
        Assert.Equal(0.25f, device.Heard.Values.Single().Volume);
        listener.Enabled = false;
        Pass(0.25f);
        Assert.Equal(0, device.Heard.Values.Single().Volume);
        new SceneObject("other ears").Add<SoundListener>();
        Pass(0.25f);
        Assert.Equal(1, device.Heard.Values.Single().Volume);
    }
}

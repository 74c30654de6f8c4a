namespace Zererizoz.Engine;

/// <summary>A sound in memory: 16-bit samples, channels interleaved.</summary>
public sealed record SoundClip(string Name, int SampleRate, int Channels, short[] Samples)
{
    /// <summary>What is heard again and again differs a little each time: by up to this part of its pitch, and some of its loudness.</summary>
    public float Variation { get; init; }

    public float Length => SampleRate == 0 ? 0 : (float)(Samples.Length / Channels) / SampleRate;
}

/// <summary>Where sound goes. The engine keeps the time of every voice itself, so that all rules hold without a device.</summary>
public interface ISoundDevice
{
    /// <summary>Starts a voice at a place in the clip.</summary>
    /// <returns>a number for the other calls.</returns>
    int Play(SoundClip clip, float volume, bool loops, float fromSecond);
    void SetVolume(int voice, float volume);
    void Stop(int voice);
}

public sealed class SilentDevice : ISoundDevice
{
    public int Play(SoundClip clip, float volume, bool loops, float fromSecond) => 0;
    public void SetVolume(int voice, float volume) { }
    public void Stop(int voice) { }
}

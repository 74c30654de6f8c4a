using Zererizoz.Engine;

namespace Zererizoz.Client.Tests;

/// <summary>Notes what a game plays.</summary>
sealed class Ear : ISoundDevice
{
    public List<SoundClip> Heard { get; } = [];

    public int Play(SoundClip clip, float volume, bool loops, float fromSecond)
    {
        Heard.Add(clip);
        return Heard.Count;
    }

    public void SetVolume(int voice, float volume) { }
    public void Stop(int voice) { }
}

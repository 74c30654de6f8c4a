namespace Zererizoz.Engine.Desktop;

/// <summary>Adds all voices up to what the loudspeakers play. The game and the sound system call it from their own threads.</summary>
public sealed class Mixer
{
    public const int SampleRate = 48000, Channels = 2;

    /// <summary>Volumes glide for this many samples: a sudden step would click.</summary>
    const int Glide = 240;

    readonly Lock gate = new();
    readonly List<Voice> voices = [];
    int lastNumber;

    sealed class Voice
    {
        public int Number;
        public SoundClip Clip;
        public bool Loops;

        /// <summary>In samples of the clip.</summary>
        public double At;
        public float Volume, Heard;
        public bool IsLeaving;
    }

    /// <inheritdoc cref="ISoundDevice.Play"/>
    public int Play(SoundClip clip, float volume, bool loops, float fromSecond)
    {
        int length = clip.Channels == 0 ? 0 : clip.Samples.Length / clip.Channels;
        double at = Math.Max(0, fromSecond) * (double)clip.SampleRate;
        if (length == 0) return 0;
        lock (gate)
        {
            // From the beginning it sounds at once, with the attack that it was recorded with.
            voices.Add(new()
            {
                Number = ++lastNumber, Clip = clip, Loops = loops, At = loops ? at % length : at, Volume = volume, Heard = at == 0 ? volume : 0,
            });
            return lastNumber;
        }
    }

    public void SetVolume(int voice, float volume)
    {
        lock (gate)
            if (Find(voice) is { IsLeaving: false } found) found.Volume = volume;
    }

    public void Stop(int voice)
    {
        lock (gate)
            if (Find(voice) is { } found) (found.Volume, found.IsLeaving) = (0, true);
    }

    Voice Find(int number)
    {
        foreach (var voice in voices)
            if (voice.Number == number) return voice;
        return null;
    }

    /// <summary>Fills a stretch of time: left and right in turn, from -1 to 1.</summary>
    public void Mix(Span<float> output)
    {
        output.Clear();
        lock (gate)
            for (int i = voices.Count - 1; i >= 0; i--)
                if (!Add(voices[i], output)) voices.RemoveAt(i);
        foreach (ref float sample in output) sample = Math.Clamp(sample, -1, 1);
    }

    /// <returns>whether the voice goes on.</returns>
    static bool Add(Voice voice, Span<float> output)
    {
        var clip = voice.Clip;
        int length = clip.Samples.Length / clip.Channels, right = clip.Channels > 1 ? 1 : 0;
        double step = (double)clip.SampleRate / SampleRate;
        for (int i = 0; i < output.Length; i += Channels)
        {
            if (voice.At >= length)
            {
                if (!voice.Loops) return false;
                voice.At %= length;
            }
            voice.Heard += Math.Clamp(voice.Volume - voice.Heard, -1f / Glide, 1f / Glide);
            if (voice.IsLeaving && voice.Heard <= 0) return false;
            int first = (int)voice.At, second = first + 1 < length ? first + 1 : voice.Loops ? 0 : first;
            float part = (float)(voice.At - first), loudness = voice.Heard / 32768;
            output[i] += Between(0) * loudness;
            output[i + 1] += Between(right) * loudness;
            voice.At += step;

            float Between(int channel) => float.Lerp(clip.Samples[first * clip.Channels + channel], clip.Samples[second * clip.Channels + channel], part);
        }
        return true;
    }
}

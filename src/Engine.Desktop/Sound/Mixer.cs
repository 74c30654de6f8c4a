namespace Zererizoz.Engine.Desktop;

/// <summary>Adds all voices up to what the loudspeakers play. The game and the sound system call it from their own threads.</summary>
public sealed class Mixer
{
    public const int SampleRate = 48000, Channels = 2;

    /// <summary>The game's sounds are quiet, so that those in the world can be loud enough: distance takes two thirds of them within a few steps.</summary>
    public const float Gain = 3;

    /// <summary>A sum above this is pressed flatter the higher it rises, and never reaches 1.</summary>
    public const float Knee = 0.85f;

    /// <summary>Volumes glide for this many samples: a sudden step would click.</summary>
    const int Glide = 240;

    /// <summary>One sound is heard so many times within a moment, each softer than the last: many at once would only be loud.</summary>
    const int MostAtOnce = 3;
    const float Moment = 0.03f;

    readonly Lock gate = new();
    readonly List<Voice> voices = [];
    readonly Random chance = new(1);
    int lastNumber;

    /// <summary>The highest sum of late. It sinks slowly, so that pressing doesn't distort each wave.</summary>
    float height;

    sealed class Voice
    {
        public int Number;
        public SoundClip Clip;
        public bool Loops;

        /// <summary>In samples of the clip.</summary>
        public double At;

        /// <summary>What sets this playing of the clip apart from others.</summary>
        public float Pitch, Loudness;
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
            int others = loops ? 0 : voices.Count(voice => ReferenceEquals(voice.Clip, clip) && voice.At < Moment * clip.SampleRate);
            if (others >= MostAtOnce) return 0;
            voices.Add(new()
            {
                Number = ++lastNumber, Clip = clip, Loops = loops, At = loops ? at % length : at, Pitch = 1 + clip.Variation * chance.NextSingle(),
                Loudness = (1 - 4 * clip.Variation * chance.NextSingle()) / (1 + others), Volume = volume, Heard = at == 0 ? volume : 0,
            });
            return lastNumber;
        }
    }

    public void SetVolume(int voice, float volume)
    {
        lock (gate)
            if (Find(voice) is { IsLeaving: false } found)
            {
                found.Volume = volume;
                // From the beginning it sounds at once, with the attack that it was recorded with.
                if (found.At == 0) found.Heard = volume;
            }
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
        Press(output);
    }

    void Press(Span<float> output)
    {
        const float sinking = 0.9999f, room = 1 - Knee;
        for (int i = 0; i < output.Length; i += Channels)
        {
            height = MathF.Max(height * sinking, MathF.Max(MathF.Abs(output[i]), MathF.Abs(output[i + 1])));
            if (height <= Knee) continue;
            float gain = (Knee + room * MathF.Tanh((height - Knee) / room)) / height;
            output[i] *= gain;
            output[i + 1] *= gain;
        }
    }

    /// <returns>whether the voice goes on.</returns>
    static bool Add(Voice voice, Span<float> output)
    {
        var clip = voice.Clip;
        int length = clip.Samples.Length / clip.Channels, right = clip.Channels > 1 ? 1 : 0;
        double step = (double)clip.SampleRate / SampleRate * voice.Pitch;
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
            float part = (float)(voice.At - first), loudness = voice.Heard * voice.Loudness * Gain / 32768;
            output[i] += Between(0) * loudness;
            output[i + 1] += Between(right) * loudness;
            voice.At += step;

            float Between(int channel) => float.Lerp(clip.Samples[first * clip.Channels + channel], clip.Samples[second * clip.Channels + channel], part);
        }
        return true;
    }
}

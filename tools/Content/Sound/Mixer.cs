namespace Zererizoz.Content;

/// <summary>Plays voices into one sound.</summary>
sealed class Mixer
{
    public const int Rate = 22050;

    /// <summary>How long a note rings on.</summary>
    const float Tail = 1.6f;

    public static readonly string[] Voices = ["pluck", "bell", "flute", "strings", "bass", "glide", "hiss", "drum"];

    readonly Random noise = new(1);
    float[] sound = [];
    int end, notesEnd;

    /// <param name="from">the pitch in hertz at the note's start; it glides to the one at its end.</param>
    public void Add(string voice, float at, float length, float from, float to, float volume)
    {
        Func<float, float> play = voice switch
        {
            "pluck" => Pluck(from),
            "bell" => Bell(from, length),
            "flute" => Flute(from, to, length),
            "strings" => Strings(from, length),
            "bass" => Bass(from, length),
            "glide" => Glide(from, to, length),
            "hiss" => Hiss(from, to, length),
            _ => Drum(from, length),
        };
        int start = (int)(at * Rate), stop = start + (int)((length + (voice is "glide" or "hiss" or "drum" ? 0 : Tail)) * Rate);
        if (sound.Length < stop) Array.Resize(ref sound, Math.Max(stop, sound.Length * 2));
        (end, notesEnd) = (Math.Max(end, stop), Math.Max(notesEnd, start + (int)(length * Rate)));
        for (int i = start; i < stop; i++) sound[i] += play((i - start) / (float)Rate) * volume;
    }

    /// <returns>the mix, as loud as it can be without breaking, and without silence at its end.</returns>
    public short[] Finish(float echo, bool loops)
    {
        Array.Resize(ref sound, end);
        if (echo > 0) Echo(echo);
        if (loops)
        {
            for (int i = notesEnd; i < sound.Length; i++) sound[i - notesEnd] += sound[i];
            Array.Resize(ref sound, notesEnd);
        }
        float loudest = Math.Max(sound.Select(MathF.Abs).DefaultIfEmpty().Max(), 0.001f);
        int last = sound.Length;
        while (!loops && last > 1 && MathF.Abs(sound[last - 1]) < loudest * 0.004f) last--;
        return [.. sound.Take(last).Select(s => (short)(s / loudest * 26000))];
    }

    // --- Voices: the sample at a time since the note's start ---

    /// <summary>A string that is let go: noise that goes round and softens.</summary>
    Func<float, float> Pluck(float pitch)
    {
        var round = new float[Math.Max((int)(Rate / pitch), 2)];
        float last = 0;
        for (int i = 0; i < round.Length; i++) round[i] = last = last * 0.5f + (noise.NextSingle() * 2 - 1) * 0.5f;
        int at = 0;
        return _ =>
        {
            int next = (at + 1) % round.Length;
            float sample = round[at];
            round[at] = (round[at] + round[next]) * 0.4985f;
            at = next;
            return sample * 1.6f;
        };
    }

    static Func<float, float> Bell(float pitch, float length) => t =>
        (Sine(pitch, t) + 0.5f * Sine(pitch * 2.76f, t) * MathF.Exp(-t * 6) + 0.25f * Sine(pitch * 5.4f, t) * MathF.Exp(-t * 12)) *
        MathF.Exp(-t * 2.2f / MathF.Max(length, 0.12f)) * Attack(t, 0.002f) * 0.6f;

    Func<float, float> Flute(float from, float to, float length)
    {
        float phase = 0, breath = 0;
        return t =>
        {
            float vibrato = 1 + 0.006f * MathF.Sin(t * 33) * Attack(t, 0.5f);
            phase += float.Lerp(from, to, MathF.Min(t / length, 1)) * vibrato / Rate;
            breath = breath * 0.9f + (noise.NextSingle() - 0.5f) * 0.1f;
            float tone = MathF.Sin(phase * MathF.Tau) + 0.22f * MathF.Sin(phase * 2 * MathF.Tau) + 0.08f * MathF.Sin(phase * 3 * MathF.Tau);
            return (tone * 0.5f + breath * 0.6f) * Attack(t, 0.05f) * Release(t, length, 0.12f);
        };
    }

    static Func<float, float> Strings(float pitch, float length)
    {
        float soft = 0;
        return t =>
        {
            float saw = Saw(pitch, t) + Saw(pitch * 1.004f, t) + Saw(pitch * 0.996f, t);
            soft += (saw - soft) * 0.16f;
            return soft * 0.22f * Attack(t, 0.35f) * Release(t, length, 0.5f);
        };
    }

    static Func<float, float> Bass(float pitch, float length) => t =>
        (Sine(pitch, t) + 0.35f * Sine(pitch * 2, t)) * Attack(t, 0.01f) * MathF.Exp(-t * 1.2f) * Release(t, length, 0.15f) * 0.8f;

    static Func<float, float> Glide(float from, float to, float length)
    {
        float phase = 0;
        return t =>
        {
            phase += from * MathF.Pow(to / from, MathF.Min(t / length, 1)) / Rate;
            return (MathF.Sin(phase * MathF.Tau) + 0.2f * MathF.Sin(phase * 2 * MathF.Tau)) * Attack(t, 0.004f) * Fade(t, length);
        };
    }

    /// <summary>Noise without what lies above the pitch.</summary>
    Func<float, float> Hiss(float from, float to, float length)
    {
        float low = 0, lower = 0;
        return t =>
        {
            float part = MathF.Min(from * MathF.Pow(to / from, MathF.Min(t / length, 1)) * MathF.Tau / Rate, 0.95f);
            low += (noise.NextSingle() * 2 - 1 - low) * part;
            lower += (low - lower) * part;
            return lower * 2.2f * Attack(t, MathF.Min(length * 0.2f, 0.02f)) * Fade(t, length);
        };
    }

    Func<float, float> Drum(float pitch, float length)
    {
        float phase = 0;
        return t =>
        {
            phase += pitch * (1 + 1.6f * MathF.Exp(-t * 38)) / Rate;
            return (MathF.Sin(phase * MathF.Tau) * 1.3f + (noise.NextSingle() - 0.5f) * MathF.Exp(-t * 70)) * Fade(t, length);
        };
    }

    static float Sine(float pitch, float t) => MathF.Sin(pitch * t % 1 * MathF.Tau);
    static float Saw(float pitch, float t) => pitch * t % 1 * 2 - 1;
    static float Attack(float t, float length) => MathF.Min(t / length, 1);
    static float Fade(float t, float length) => t >= length ? 0 : (1 - t / length) * (1 - t / length);
    static float Release(float t, float start, float length) => t < start ? 1 : MathF.Max(1 - (t - start) / length, 0);

    /// <summary>The room around it: several echoes of different lengths, each softer than the last.</summary>
    void Echo(float strength)
    {
        Array.Resize(ref sound, sound.Length + Rate);
        var room = new float[sound.Length];
        foreach (int way in (int[])[1117, 1277, 1423, 1597])
        {
            var ring = new float[way];
            float soft = 0;
            for (int i = 0; i < sound.Length; i++)
            {
                float back = ring[i % way];
                soft += (back - soft) * 0.45f;
                ring[i % way] = sound[i] + soft * 0.8f;
                room[i] += back;
            }
        }
        for (int i = 0; i < sound.Length; i++) sound[i] += room[i] * strength * 0.25f;
    }
}

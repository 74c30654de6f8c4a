namespace Zererizoz.Content;

/// <summary>Plays voices into one sound.</summary>
sealed class Mixer
{
    public const int Rate = 22050;

    readonly Voices voices = new();
    float[] sound = [];
    int end, notesEnd;

    /// <inheritdoc cref="Voices.Play"/>
    public void Add(string voice, float at, float length, float from, float to, float volume)
    {
        var play = voices.Play(voice, from, to, length);
        int start = (int)(at * Rate), stop = start + (int)((length + Voices.TailOf(voice)) * Rate);
        if (sound.Length < stop) Array.Resize(ref sound, Math.Max(stop, sound.Length * 2));
        end = Math.Max(end, stop);
        for (int i = start; i < stop; i++) sound[i] += play((i - start) / (float)Rate) * volume;
        LastUntil(at + length);
    }

    /// <summary>A tune that loops begins again here, and not before.</summary>
    public void LastUntil(float second) => notesEnd = Math.Max(notesEnd, (int)(second * Rate));

    /// <param name="loudness">in LUFS: of its loudest moment, or of all if it is a tune.</param>
    /// <returns>the mix, without silence at its end.</returns>
    public short[] Finish(float echo, bool loops, bool isTune, float loudness)
    {
        Array.Resize(ref sound, Math.Max(end, notesEnd));
        if (echo > 0) Echo(echo);
        if (loops)
        {
            for (int i = notesEnd; i < sound.Length; i++) sound[i % notesEnd] += sound[i];
            Array.Resize(ref sound, notesEnd);
        }
        else CutSilence();
        Press(loudness, isTune);
        return [.. sound.Select(s => (short)(s * 32767))];
    }

    void CutSilence()
    {
        const int fade = Rate / 100;
        float hearable = sound.Select(MathF.Abs).DefaultIfEmpty().Max() * 0.002f;
        int last = sound.Length;
        while (last > 1 && MathF.Abs(sound[last - 1]) < hearable) last--;
        Array.Resize(ref sound, last);
        for (int i = 1; i <= Math.Min(fade, last); i++) sound[^i] *= i / (float)fade;
    }

    /// <summary>Brings it to its loudness. What would rise above the top is pressed flatter, and that costs loudness, hence the rounds.</summary>
    void Press(float loudness, bool isTune)
    {
        const int rounds = 4;
        var raw = sound;
        float gain = 1;
        for (int round = 0; round < rounds; round++)
        {
            float measured = isTune ? Loudness.OfAll(sound, Rate) : Loudness.OfLoudestMoment(sound, Rate);
            gain *= MathF.Pow(10, (loudness - measured) / 20);
            sound = Array.ConvertAll(raw, s => Flatten(s * gain));
        }
    }

    static float Flatten(float sample)
    {
        const float knee = 0.5f, room = 0.45f;
        float size = MathF.Abs(sample);
        return size <= knee ? sample : MathF.CopySign(knee + room * MathF.Tanh((size - knee) / room), sample);
    }

    /// <summary>The room around it: echoes that follow each other so closely that they melt together.</summary>
    void Echo(float strength)
    {
        Array.Resize(ref sound, sound.Length + Rate);
        float[] room = new float[sound.Length];
        foreach (int way in (int[])[557, 593, 641, 677, 709, 743])
        {
            float[] ring = new float[way];
            float soft = 0;
            for (int i = 0; i < sound.Length; i++)
            {
                float back = ring[i % way];
                soft += (back - soft) * 0.6f;
                ring[i % way] = sound[i] + soft * 0.82f;
                room[i] += back;
            }
        }
        foreach (int way in (int[])[113, 241])
        {
            float[] ring = new float[way];
            for (int i = 0; i < room.Length; i++)
            {
                float back = ring[i % way], now = room[i] + back * 0.5f;
                (ring[i % way], room[i]) = (now, back - now * 0.5f);
            }
        }
        for (int i = 0; i < sound.Length; i++) sound[i] += room[i] * strength * 0.16f;
    }
}

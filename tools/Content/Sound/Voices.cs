/*
 * Turns a voice's name, pitch and length into a function that yields one sample per call. Play
 * picks the method, which works out its constants once and returns a closure; the small functions
 * at the end supply the waves, filters and volume curves. Many closures carry a phase, filter
 * memory or string buffer that moves on by one sample per call, whatever t says, so call each one
 * once per sample, in order, with t rising by 1 / Rate. A closure belongs to one note, while the
 * noise source is shared by the notes of an instance.
 */
namespace Zererizoz.Content;

/// <summary>The instruments and throats. Each gives the sample at a time since its note began.</summary>
sealed class Voices
{
    const int Rate = Mixer.Rate;

    /// <summary>How long a note rings on after its end, in seconds.</summary>
    static readonly Dictionary<string, float> tails = new()
    {
        ["pluck"] = 1.6f, ["bell"] = 1.6f, ["flute"] = 0.15f, ["horn"] = 0.2f, ["strings"] = 0.5f, ["choir"] = 0.6f, ["bass"] = 0.15f,
        ["growl"] = 0, ["glide"] = 0, ["hiss"] = 0, ["drum"] = 0,
    };

    /// <summary>
    /// The fixed seed makes a rendering repeatable, but only if notes are made and sampled in the
    /// same order, since each draw shifts the ones after it.
    /// </summary>
    readonly Random noise = new(1);

    /// <summary>
    /// A new voice needs an entry in the tails as well as a case in Play, where a name without a
    /// case becomes a drum.
    /// </summary>
    public static IEnumerable<string> Names => tails.Keys;

    /// <summary>
    /// Throws for an unknown name. A tail must last as long as the voice's release: pluck stops at
    /// length + 1.1 + 0.5, hence 1.6.
    /// </summary>
    public static float TailOf(string voice) => tails[voice];

    /// <param name="from">the pitch in hertz at the note's start; it glides to the one at its end.</param>
    public Func<float, float> Play(string voice, float from, float to, float length) => voice switch
    {
        "pluck" => Pluck(from, length),
        "bell" => Bell(from, length),
        "flute" => Flute(from, to, length),
        "horn" => Horn(from, to, length),
        "strings" => Strings(from, length),
        "choir" => Choir(from, length),
        "bass" => Bass(from, length),
        "growl" => Growl(from, to, length),
        "glide" => Glide(from, to, length),
        "hiss" => Hiss(from, to, length),
        _ => Drum(from, length),
    };

    // --- Strings that are let go, and struck metal ---

    /// <summary>
    /// What a pluck has left on the string goes round and softens. One round takes as long as the note's wave, to a fraction of a sample:
    /// whole samples would put the higher notes out of tune.
    /// </summary>
    Func<float, float> Pluck(float pitch, float length)
    {
        // The time to fall to a thousandth is 3.5 seconds at 220 hertz and about 1.5 at 880.
        float turn = MathF.Tau * pitch / Rate, bend = 1 - MathF.Cos(turn), ringing = 3.5f * MathF.Pow(220 / pitch, 0.6f);
        // The pitch may keep this share per round, so that ringing * pitch rounds multiply to
        // 10^-3. The softening scales the pitch by the root of 1 - 2 * soft * (1 - soft) * bend;
        // need is the soft * (1 - soft) that gives just this loss.
        float keeps = MathF.Pow(10, -3 / (ringing * pitch)), need = (1 - keeps * keeps) / (2 * bend);
        // The smaller root of soft * (1 - soft) = need. From 0.25 up there is no other root, and
        // an even average softens the most.
        float soft = need < 0.25f ? (1 - MathF.Sqrt(1 - 4 * need)) / 2 : 0.5f;
        // Takes the loss that softening alone doesn't reach. Below 1, it keeps the loop from
        // ringing forever.
        float gain = MathF.Min(keeps / MathF.Sqrt(1 - 2 * soft * (1 - soft) * bend), 0.9999f);
        // The softening itself delays the pitch by a part of a sample, which comes off the round.
        float left = Rate / pitch - MathF.Atan2(soft * MathF.Sin(turn), 1 - soft * bend) / turn;
        // Leaves 0.3 to 1.3 samples for the fractional delay: 100.5 gives 100 and 0.5, but 100.2
        // gives 99 and 1.2.
        var round = new float[(int)(left - 0.3f)];
        // Coefficient of an all-pass filter that delays the pitch by exactly that part without
        // changing its strength.
        float part = left - round.Length, shift = MathF.Sin((1 - part) * turn / 2) / MathF.Sin((1 + part) * turn / 2);

        for (int i = 0; i < round.Length; i++)
        {
            // Stays under half the buffer's length, above which a sine can't be drawn in it: 30
            // samples take overtones 1 to 14.
            for (int overtone = 1; overtone < MathF.Min(round.Length / 2f, 24); overtone++)
                round[i] += MathF.Sin(MathF.Tau * overtone * i / round.Length) * MathF.Sin(overtone * 0.7f) / overtone * MathF.Exp(-overtone * 0.08f);
            round[i] += (noise.NextSingle() - 0.5f) * 0.12f;
        }
        // Softening doesn't weaken a constant offset, so it would linger in the loop.
        float middle = round.Average();
        for (int i = 0; i < round.Length; i++) round[i] -= middle;
        int at = 0;
        float before = 0, softBefore = 0, last = 0;
        return t =>
        {
            // Reads the value of one round ago before its place is overwritten below.
            float sample = round[at], softened = gain * ((1 - soft) * sample + soft * before);
            (last, softBefore, before) = (shift * (softened - last) + softBefore, softened, sample);
            round[at] = last;
            at = (at + 1) % round.Length;
            return sample * 0.75f * Release(t, length + 1.1f, 0.5f);
        };
    }

    static Func<float, float> Bell(float pitch, float length)
    {
        // Partials close to half the sample rate are left out, as they would fold back to false
        // pitches.
        float second = pitch * 2.76f < Rate / 2.2f ? 0.5f : 0, third = pitch * 5.4f < Rate / 2.2f ? 0.25f : 0;
        // The strike's higher partials die sooner. The whole is down to about 0.11 at the note's
        // end; the floor of 0.12 keeps very short notes audible.
        return t =>
            (Sine(pitch, t) + second * Sine(pitch * 2.76f, t) * MathF.Exp(-t * 6) + third * Sine(pitch * 5.4f, t) * MathF.Exp(-t * 12))
            * MathF.Exp(-t * 2.2f / MathF.Max(length, 0.12f)) * Attack(t, 0.002f) * Release(t, length + 1.1f, 0.5f) * 0.6f;
    }

    // --- Blown, bowed and sung ---

    Func<float, float> Flute(float from, float to, float length)
    {
        float phase = 0, breath = 0;
        return t =>
        {
            float vibrato = 1 + 0.006f * MathF.Sin(t * 33) * Attack(t, 0.5f);
            // Adding up steps keeps the wave unbroken while the pitch moves. The length must be
            // above zero, or 0 / 0 at the start would leave the phase NaN.
            phase += float.Lerp(from, to, MathF.Min(t / length, 1)) * vibrato / Rate;
            breath = breath * 0.9f + (noise.NextSingle() - 0.5f) * 0.1f;
            float tone = MathF.Sin(phase * MathF.Tau) + 0.22f * MathF.Sin(phase * 2 * MathF.Tau) + 0.08f * MathF.Sin(phase * 3 * MathF.Tau);
            return (tone * 0.5f + breath * 0.6f) * Attack(t, 0.05f) * Release(t, length, 0.12f);
        };
    }

    /// <summary>Brass: it brightens as it swells.</summary>
    static Func<float, float> Horn(float from, float to, float length)
    {
        // The limit comes from the higher end, so it holds throughout the glide.
        float phase = 0, most = BrightestAt(MathF.Max(from, to));
        return t =>
        {
            phase = (phase + float.Lerp(from, to, MathF.Min(t / length, 1)) * (1 + 0.004f * MathF.Sin(t * 30) * Attack(t, 0.6f)) / Rate) % 1;
            // Goes from 0.35 to about 0.63 at 0.09 seconds, then settles at 0.55 from 0.6 on.
            float bright = MathF.Min(0.35f + 0.3f * Attack(t, 0.09f) - 0.1f * Attack(t, 0.6f), most);
            return Overtones(phase, bright) * 0.65f * Attack(t, 0.035f) * Release(t, length, 0.15f);
        };
    }

    static Func<float, float> Strings(float pitch, float length)
    {
        // The swell takes at most 0.4 of the note, so that short notes still reach full volume.
        float bright = MathF.Min(0.7f, BrightestAt(pitch)), swell = MathF.Min(0.35f, length * 0.4f);
        // Three slightly detuned copies beat against each other, once a second at 250 hertz.
        return t => (Overtones(pitch * t % 1, bright) + Overtones(pitch * 1.004f * t % 1, bright) + Overtones(pitch * 0.996f * t % 1, bright))
            * 0.16f * Attack(t, swell) * Release(t, length, 0.5f);
    }

    static Func<float, float> Choir(float pitch, float length)
    {
        float bright = MathF.Min(0.85f, BrightestAt(pitch));
        Func<float, float> low = Mouth(680, 110), middle = Mouth(1080, 130), high = Mouth(2500, 250);
        return t =>
        {
            // A shift in time, in seconds; its changing slope bends the pitch by up to 1.7
            // percent.
            float sway = 0.0006f * MathF.Sin(t * 29);
            float voices = Overtones((pitch * t + pitch * sway) % 1, bright) + Overtones((pitch * 1.006f * t + 0.3f) % 1, bright)
                + Overtones((pitch * 0.995f * t + pitch * sway + 0.6f) % 1, bright);
            return (low(voices) + 0.6f * middle(voices) + 0.2f * high(voices) + 0.06f * voices) * 0.15f
                * Attack(t, MathF.Min(0.3f, length * 0.4f)) * Release(t, length, 0.6f);
        };
    }

    static Func<float, float> Bass(float pitch, float length) => t =>
        (Sine(pitch, t) + 0.35f * Sine(pitch * 2, t) + 0.12f * Sine(pitch * 3, t)) * Attack(t, 0.01f) * MathF.Exp(-t * 1.2f) * Release(t, length, 0.15f) * 0.8f;

    // --- Beasts, steps and blows ---

    /// <summary>A rough throat whose mouth opens and closes. Below 40 hertz it creaks.</summary>
    Func<float, float> Growl(float from, float to, float length)
    {
        float phase = 0, rough = 0;
        Func<float, float> narrow = Mouth(420, 120), wide = Mouth(900, 200), teeth = Mouth(2100, 500);
        return t =>
        {
            float open = MathF.Sin(MathF.PI * MathF.Min(t / length, 1));
            rough = rough * 0.995f + (noise.NextSingle() - 0.5f) * 0.12f;
            // Glides by equal ratios, so 200 to 50 passes 100 halfway; both ends must be above
            // zero.
            float pitch = from * MathF.Pow(to / from, MathF.Min(t / length, 1)) * (1 + 0.35f * rough);
            phase = (phase + pitch / Rate) % 1;
            // The hiss grows with the phase and drops back at each new cycle, so it pulses with
            // the throat.
            float throat = Overtones(phase, MathF.Min(0.94f, BrightestAt(pitch))) + (noise.NextSingle() - 0.5f) * 0.5f * phase;
            return (narrow(throat) * (1.2f - open) + wide(throat) * open + 0.35f * teeth(throat) + 0.1f * throat) * Attack(t, 0.015f) * Fade(t, length * 1.15f)
                * Release(t, length * 0.9f, length * 0.1f);
        };
    }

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
            // The share of the way to the input covered per sample; the cap keeps it under a full
            // step.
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
            // Starts at 2.6 times the pitch and is down to about 1.24 times after 0.05 seconds.
            phase += pitch * (1 + 1.6f * MathF.Exp(-t * 38)) / Rate;
            return (MathF.Sin(phase * MathF.Tau) * 1.3f + (noise.NextSingle() - 0.5f) * MathF.Exp(-t * 70)) * Fade(t, length);
        };
    }

    // --- What they are made of ---

    /// <summary>All overtones of a wave at once, each weaker than the one below it by the factor "bright".</summary>
    static float Overtones(float phase, float bright)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // Closed form of the sum of bright^(n-1) * sin(n * phase); the factor 1 - bright * bright
        // holds the peak at 1. Bright must stay below 1.
        return sine * (1 - bright * bright) / (1 - 2 * bright * cosine + bright * bright);
    }

    /// <summary>Brighter, the highest overtones would come back as wrong notes.</summary>
    static float BrightestAt(float pitch) => MathF.Exp(-6 * pitch / (Rate / 2f));

    /// <summary>Lets pass what lies about a pitch, as a mouth does that forms a vowel.</summary>
    static Func<float, float> Mouth(float pitch, float width)
    {
        // Narrow is how much of the ringing survives a sample: a greater width makes it die
        // sooner.
        float narrow = MathF.Exp(-MathF.PI * width / Rate), turn = 2 * narrow * MathF.Cos(MathF.Tau * pitch / Rate), last = 0, before = 0;
        return sample =>
        {
            float now = sample * (1 - narrow) * 2 + turn * last - narrow * narrow * before;
            (before, last) = (last, now);
            return now;
        };
    }

    /// <summary>
    /// Dropping whole turns first keeps the sine's argument small and precise late in a note.
    /// </summary>
    static float Sine(float pitch, float t) => MathF.Sin(pitch * t % 1 * MathF.Tau);
    static float Attack(float t, float length) => MathF.Min(t / length, 1);
    /// <summary>
    /// Squared, so it falls fast at first and arrives at zero gently.
    /// </summary>
    static float Fade(float t, float length) => t >= length ? 0 : (1 - t / length) * (1 - t / length);
    static float Release(float t, float start, float length) => t < start ? 1 : MathF.Max(1 - (t - start) / length, 0);
}

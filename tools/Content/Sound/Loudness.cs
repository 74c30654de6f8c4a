namespace Zererizoz.Content;

/// <summary>How loud a sound seems, in LUFS: its energy in decibels, with each pitch weighted as ears do. One channel counts as both sides.</summary>
static class Loudness
{
    /// <summary>A blow is as loud as its loudest moment, which is this long in seconds.</summary>
    const float Moment = 0.1f;

    public static float OfLoudestMoment(IReadOnlyList<float> sound, int rate)
    {
        int length = (int)(Moment * rate);
        double energy = 0, most = 0;
        var weighted = Weigh(sound, rate);
        for (int i = 0; i < weighted.Length; i++)
        {
            energy += weighted[i] * weighted[i] - (i < length ? 0 : weighted[i - length] * weighted[i - length]);
            most = Math.Max(most, energy);
        }
        return Level(most / length);
    }

    public static float OfAll(IReadOnlyList<float> sound, int rate) => Level(Weigh(sound, rate).Sum(s => s * s) / Math.Max(sound.Count, 1));

    static float Level(double energy) => (float)(10 * Math.Log10(Math.Max(2 * energy, 1e-10)) - 0.691);

    /// <summary>Lifts what lies above 1700 hertz by 4 decibels, and takes away what lies below 40.</summary>
    static double[] Weigh(IReadOnlyList<float> sound, int rate)
    {
        const double gain = 1.58486, gainRoot = 1.25872;
        double k = Math.Tan(Math.PI * 1681.97 / rate), a = k / 0.70718, sum = 1 + a + k * k;
        var lifted = Filter([.. sound.Select(s => (double)s)],
            (gain + gainRoot * a + k * k) / sum, 2 * (k * k - gain) / sum, (gain - gainRoot * a + k * k) / sum,
            2 * (k * k - 1) / sum, (1 - a + k * k) / sum);
        k = Math.Tan(Math.PI * 38.1355 / rate);
        a = k / 0.50033;
        sum = 1 + a + k * k;
        return Filter(lifted, 1, -2, 1, 2 * (k * k - 1) / sum, (1 - a + k * k) / sum);
    }

    static double[] Filter(double[] sound, double b0, double b1, double b2, double a1, double a2)
    {
        double x1 = 0, x2 = 0, y1 = 0, y2 = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            double x = sound[i], y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
            (x2, x1, y2, y1) = (x1, x, y1, y);
            sound[i] = y;
        }
        return sound;
    }
}

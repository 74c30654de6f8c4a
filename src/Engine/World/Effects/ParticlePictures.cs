/*
 * Paints every particle picture into one square texture, cell by cell, when the object is made.
 * For each pixel the constructor asks Strength for a value at that point of the picture, and
 * Strength picks a formula built mostly on Fall, the soft edge that the shapes share. Place finds
 * the same cell again for those who draw, so its arithmetic and the constructor's must change
 * together.
 */
using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>
/// The order decides the cell, row by row from the top. Sixteen pictures fill the four by four
/// grid; one more needs a larger grid.
/// </summary>
public enum ParticlePicture { Dot, Glow, Spark, Star, Ring, Rune, Smoke, Flame, Slash, Streak, Leaf, Shard, Drop, Beam, Cross, Shadow }

/// <summary>
/// The small pictures that effects are made of, worked out from formulas into one texture, so that all effects together are
/// painted in few calls. They are white; particles bring the colour.
/// </summary>
sealed class ParticlePictures
{
    const int Cell = 128, Columns = 4;

    public Texture Texture { get; } = new(Cell * Columns, Cell * Columns);

    public ParticlePictures()
    {
        foreach (var picture in Enum.GetValues<ParticlePicture>())
            for (int y = 0; y < Cell; y++)
                for (int x = 0; x < Cell; x++)
                {
                    // A clear edge keeps neighbours from bleeding in.
                    bool isEdge = x is 0 or Cell - 1 || y is 0 or Cell - 1;
                    // Takes the middle of the pixel and turns y over, since row 0 is the top: x =
                    // 0, y = 0 becomes about (-0.99, 0.99).
                    var p = new Vector2(x + 0.5f, Cell - y - 0.5f) * (2f / Cell) - Vector2.One;
                    byte alpha = isEdge ? (byte)0 : (byte)(Math.Clamp(Strength(picture, p), 0, 1) * 255);
                    // Four bytes a pixel. Rune is number 5, so its cell starts at column 128 and
                    // row 128; Place, counting from below, gives 0.25 and 0.5 for it.
                    int at = (((int)picture / Columns * Cell + y) * Texture.Width + (int)picture % Columns * Cell + x) * 4;
                    // All four channels get the same value, which is white already multiplied by
                    // its alpha.
                    Texture.Pixels.AsSpan(at, 4).Fill(alpha);
                }
        Texture.Changed(0, Texture.Height - 1);
    }

    /// <summary>Where a picture lies in the texture, counted from its lower left corner.</summary>
    public static Area Place(ParticlePicture picture) =>
        new((int)picture % Columns / (float)Columns, 1 - ((int)picture / Columns + 1) / (float)Columns, 1f / Columns, 1f / Columns);

    /// <param name="p">from -1 to 1 on both axes, y up.</param>
    static float Strength(ParticlePicture picture, Vector2 p)
    {
        float r = p.Length(), angle = MathF.Atan2(p.Y, p.X);
        // Results may pass 1, as Spark does near its middle with almost 2; the constructor clamps
        // them. Star's outer edge swings between 0.36 and 0.9 five times around, with one point
        // straight up.
        return picture switch
        {
            ParticlePicture.Dot => Fall(r, 0.55f, 0.95f),
            ParticlePicture.Glow => MathF.Pow(MathF.Max(0, 1 - r), 2),
            ParticlePicture.Spark => MathF.Max(0, 1 - r) * 0.08f / (MathF.Abs(p.X * p.Y) * 8 + 0.04f),
            ParticlePicture.Star => Fall(r, 0.3f, 0.36f + 0.3f * (1 + MathF.Cos(5 * angle - MathF.PI / 2)) / 2 * 1.8f),
            ParticlePicture.Ring => Band(r, 0.82f, 0.13f),
            ParticlePicture.Rune => Rune(r, angle),
            ParticlePicture.Smoke => Smoke(p, r),
            ParticlePicture.Flame =>
                Fall(new Vector2(p.X / MathF.Max(0.05f, 0.62f * MathF.Sqrt(MathF.Max(0, 0.75f - p.Y * 0.8f))), p.Y * 0.9f).Length(), 0.2f, 1),
            ParticlePicture.Slash => Slash(p, angle),
            ParticlePicture.Streak => Fall(MathF.Abs(p.Y) / 0.35f, 0, 1) * Fall(MathF.Abs(p.X), 0.3f, 1),
            ParticlePicture.Leaf => Fall(MathF.Abs(p.Y) / MathF.Max(0.02f, 0.45f * (1 - p.X * p.X)), 0.75f, 1),
            ParticlePicture.Shard => Fall(MathF.Abs(p.X) * 2.4f + MathF.Abs(p.Y), 0.8f, 0.95f),
            ParticlePicture.Drop => Fall(new Vector2(p.X * (1.5f + MathF.Max(0, p.Y) * 2.2f), p.Y * 0.95f).Length(), 0.7f, 0.92f),
            ParticlePicture.Beam => Fall(MathF.Abs(p.X), 0.05f, 0.6f) * Fall(MathF.Abs(p.Y), 0.6f, 1),
            ParticlePicture.Cross =>
                Fall(MathF.Min(MathF.Max(MathF.Abs(p.X) / 0.28f, MathF.Abs(p.Y) / 0.9f), MathF.Max(MathF.Abs(p.Y) / 0.28f, MathF.Abs(p.X) / 0.9f)), 0.8f, 1),
            _ => Fall(r, 0.25f, 1) * 0.9f,
        };
    }

    /// <summary>1 up to a distance, 0 from another one on, smooth between.</summary>
    static float Fall(float value, float full, float none)
    {
        // The lower bound on the divisor prevents a division by zero when both distances meet.
        // Halfway, as in Fall(0.75, 0.55, 0.95), t is 0.5 and so is the result.
        float t = Math.Clamp((none - value) / MathF.Max(none - full, 1e-4f), 0, 1);
        return t * t * (3 - 2 * t);
    }

    /// <summary>
    /// Strongest at the middle and gone one width to either side: Ring runs from 0.69 to 0.95.
    /// </summary>
    static float Band(float value, float middle, float width) => Fall(MathF.Abs(value - middle), 0, width);

    static float Rune(float r, float angle)
    {
        // Folding the angle into one third of a turn measures the distance towards the nearest
        // side, so a constant 0.35 draws straight sides with corners at 0.7, on the inner ring.
        // The added full turn keeps the remainder from going negative. The second triangle is
        // turned by half a turn, which makes a six-pointed star.
        float triangle = r * MathF.Cos((angle + MathF.PI / 2 + MathF.Tau) % (MathF.Tau / 3) - MathF.PI / 3);
        float other = r * MathF.Cos((angle - MathF.PI / 2 + MathF.Tau) % (MathF.Tau / 3) - MathF.PI / 3);
        // Cuts the band between the two rings into 24 strokes.
        float marks = Band(r, 0.82f, 0.06f) * (MathF.Cos(24 * angle) > 0.2f ? 1 : 0);
        return MathF.Max(marks,
            MathF.Max(MathF.Max(Band(r, 0.93f, 0.04f), Band(r, 0.7f, 0.04f)), MathF.Max(Band(triangle, 0.35f, 0.035f), Band(other, 0.35f, 0.035f))));
    }

    static float Smoke(Vector2 p, float r)
    {
        // The wave stays within -1.5 and 1.5, so it moves the edge by at most 0.18 and the
        // brightness between 0.57 and 0.93.
        float wave = MathF.Sin(p.X * 5.1f + 1) * MathF.Cos(p.Y * 4.3f) + 0.5f * MathF.Sin(p.X * 9.7f - p.Y * 7.9f);
        return Fall(r + wave * 0.12f, 0.1f, 0.92f) * (0.75f + wave * 0.12f);
    }

    /// <summary>A crescent that is thickest where the blade is, open to the left.</summary>
    static float Slash(Vector2 p, float angle)
    {
        // A disc with a second one, shifted left by 0.22, cut out of it. What is left is thickest
        // on the right, and the last factor fades it out between about 52 and 109 degrees to
        // either side.
        float outer = p.Length(), inner = (p + new Vector2(0.22f, 0)).Length();
        return Fall(outer, 0.9f, 0.97f) * (1 - Fall(inner, 0.7f, 0.95f)) * Fall(MathF.Abs(angle), 0.9f, 1.9f);
    }
}

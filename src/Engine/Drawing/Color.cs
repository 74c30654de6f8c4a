/*
 * Keeps a colour as four bytes and converts it to and from hex text and vectors. Products stay in
 * bytes through Times; blending runs over a Vector4 from 0 to 1 and returns through ToByte.
 */
using System.Globalization;
using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>A colour with straight alpha, one byte a channel.</summary>
public readonly record struct Color(byte R, byte G, byte B, byte A = 255)
{
    public static readonly Color White = new(255, 255, 255), Black = new(0, 0, 0), Clear = new(0, 0, 0, 0);

    /// <summary>From "#RRGGBB" or "#RRGGBBAA".</summary>
    public static bool TryParse(string text, out Color color)
    {
        // Null or unreadable text returns false and leaves white here.
        color = White;
        if (text is not { Length: 7 or 9 } || text[0] != '#' ||
            !uint.TryParse(text.AsSpan(1), NumberStyles.HexNumber, CultureInfo.InvariantCulture, out uint n)) return false;
        // Six digits carry no alpha, so they move up a byte above an opaque one: 0x102030 becomes
        // 0x102030FF.
        if (text.Length == 7) n = n << 8 | 255;
        color = new((byte)(n >> 24), (byte)(n >> 16), (byte)(n >> 8), (byte)n);
        return true;
    }

    public override string ToString() => $"#{R:X2}{G:X2}{B:X2}{A:X2}";

    public Color WithAlpha(float alpha) => this with { A = ToByte(alpha) };

    public static Color operator *(Color a, Color b) =>
        new(Times(a.R, b.R), Times(a.G, b.G), Times(a.B, b.B), Times(a.A, b.A));

    public static Color Between(Color a, Color b, float t) => From(Vector4.Lerp(a.ToVector(), b.ToVector(), Math.Clamp(t, 0, 1)));

    /// <summary>Colour channels multiplied by alpha, as every texture and quad carries them.</summary>
    public Color Premultiplied => A == 255 ? this : new(Times(R, A), Times(G, A), Times(B, A), A);

    public Vector4 ToVector() => new Vector4(R, G, B, A) / 255;

    public static Color From(Vector4 v) => new(ToByte(v.X), ToByte(v.Y), ToByte(v.Z), ToByte(v.W));

    /// <summary>
    /// The cast cuts off, so the added half rounds: 0.5 gives 128.
    /// </summary>
    static byte ToByte(float v) => (byte)(Math.Clamp(v, 0, 1) * 255 + 0.5f);
    /// <summary>
    /// Adding 127 rounds to the nearest, and 255 leaves the other factor unchanged: 128 by 127
    /// gives 64.
    /// </summary>
    static byte Times(byte a, byte b) => (byte)((a * b + 127) / 255);
}

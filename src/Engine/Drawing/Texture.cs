namespace Zererizoz.Engine;

/// <summary>
/// A picture in memory: premultiplied RGBA, rows from the top. A window keeps its copy on the graphics card up to date
/// by <see cref="Version"/> and the changed rows.
/// </summary>
public sealed class Texture
{
    public Texture(int width, int height, byte[] pixels = null)
    {
        (Width, Height) = (width, height);
        Pixels = pixels ?? new byte[width * height * 4];
        FilledRows = height;
        if (Pixels.Length != width * height * 4) throw new ArgumentException($"{width} × {height} pixels are not {Pixels.Length} bytes", nameof(pixels));
    }

    public static Texture OneWhitePixel() => new(1, 1, [255, 255, 255, 255]);

    public int Width { get; }
    public int Height { get; }
    public byte[] Pixels { get; }

    /// <summary>Smoothed between pixels when drawn larger or smaller.</summary>
    public bool IsSmooth { get; init; } = true;
    public bool Repeats { get; init; }

    /// <summary>For surfaces seen from far away: drawn from smaller copies there, they don't flicker.</summary>
    public bool KeepsSmallerCopies { get; init; }

    /// <summary>How many rows from the top hold anything. Of a texture that is filled bit by bit, a window copies no more than these.</summary>
    public int FilledRows { get; internal set; }

    public int Version { get; private set; } = 1;
    public int FirstChangedRow { get; private set; } = int.MaxValue;
    public int LastChangedRow { get; private set; } = -1;

    /// <summary>A pixel's own colour, no longer multiplied with its alpha.</summary>
    public Color ColorAt(int column, int row)
    {
        var pixel = Pixels.AsSpan((row * Width + column) * 4, 4);
        int alpha = pixel[3];
        return alpha == 0 ? Color.Clear : new(Own(pixel[0]), Own(pixel[1]), Own(pixel[2]), pixel[3]);

        byte Own(int part) => (byte)Math.Min((part * 255 + alpha / 2) / alpha, 255);
    }

    public void Changed(int firstRow, int lastRow)
    {
        Version++;
        FirstChangedRow = Math.Min(FirstChangedRow, firstRow);
        LastChangedRow = Math.Max(LastChangedRow, lastRow);
        FilledRows = Math.Max(FilledRows, Math.Min(lastRow + 1, Height));
    }

    /// <summary>The window has taken the changes over.</summary>
    public void ChangesTaken() => (FirstChangedRow, LastChangedRow) = (int.MaxValue, -1);
}

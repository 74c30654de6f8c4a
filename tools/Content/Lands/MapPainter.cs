using System.Numerics;
using SkiaSharp;
using Zererizoz.Engine;

namespace Zererizoz.Content;

/// <summary>
/// Paints the map of a land in water colours, to be shown on parchment. The game tells by a pixel's colour whether one can walk
/// there, and pays no heed to its alpha: open ground keeps close to one brown, and is light or dark by how much paper shows through.
/// </summary>
sealed class MapPainter(LandPlan plan, LandShaper shaped, Places places)
{
    const int PixelsPerMetre = 2;

    static readonly Color paper = new(243, 227, 191), ink = new(74, 48, 28), roof = new(190, 84, 56), wood = new(150, 104, 60), fountain = new(110, 176, 214);

    readonly Land land = shaped.Land;
    readonly int side = (int)(shaped.Land.Width * shaped.Land.Cell * PixelsPerMetre);

    public byte[] Paint()
    {
        using var things = PaintThings();
        var covers = things.Pixels;
        return LandPictures.Picture(side, (x, z) =>
        {
            var cover = covers[z * side + x];
            var color = Color.Between(Ground(x, z), new(cover.Red, cover.Green, cover.Blue), cover.Alpha / 255f);
            // Rooms are light on dark, whatever their floor is made of.
            if (plan.IsEnclosed) color = Color.Between(color, IsOpen(x, z) ? paper : ink, 0.6f);
            return IsOpen(x, z) && cover.Alpha < 100 ? AsOpen(color) : AsClosed(Color.Between(color, paper, Fading(x, z)));
        });
    }

    /// <summary>Beyond where one can walk the colours run out into bare paper.</summary>
    float Fading(int x, int z)
    {
        float middle = side / 2f, border = places.Radius * PixelsPerMetre;
        return (new Vector2(x - middle, z - middle).Length() - border) / (middle - border);
    }

    bool IsOpen(int x, int z) => land.Open[(int)(z / land.Cell / PixelsPerMetre) * land.Width + (int)(x / land.Cell / PixelsPerMetre)];

    // --- The ground ---

    Color Ground(int x, int z)
    {
        var cell = new Vector2(x + 0.5f, z + 0.5f) / PixelsPerMetre / land.Cell;
        var at = land.Origin + cell * land.Cell;
        float height = land.HeightAt(at.X, at.Y);
        if (land.WaterHeight - height is > 0 and float depth)
            return Color.Between(Color.Between(plan.WaterColor, ink, 0.45f), Color.Between(paper, plan.WaterColor, 0.55f + depth / 12), depth * 4);

        // Slopes are lit from the north-west, and steep ones have contour lines.
        float east = land.HeightAt(at.X + 0.5f, at.Y) - land.HeightAt(at.X - 0.5f, at.Y);
        float north = land.HeightAt(at.X, at.Y + 0.5f) - land.HeightAt(at.X, at.Y - 0.5f);
        float slope = MathF.Sqrt(east * east + north * north), light = Math.Clamp((east - north) * 0.3f, -0.4f, 0.4f);
        var color = Color.Between(Soil(cell), paper, 0.25f);
        color = Color.Between(color, light > 0 ? Color.White : ink, MathF.Abs(light));
        float toLine = MathF.Abs(MathF.IEEERemainder(height, 3)) / MathF.Max(slope, 0.01f);
        return slope < 0.3f ? color : Color.Between(color, ink, 0.35f * (1 - toLine * PixelsPerMetre));
    }

    Color Soil(Vector2 cell)
    {
        int row = land.Width + 1, corner = (int)cell.Y * row + (int)cell.X;
        var cover = Of(land.Covers);
        return Color.Between(Of(land.Colors), cover, (cover.A / 255f - 0.44f) * 8) with { A = 255 };

        Color Of(Color[] colors) => Color.Between(Color.Between(colors[corner], colors[corner + 1], cell.X % 1),
            Color.Between(colors[corner + row], colors[corner + row + 1], cell.X % 1), cell.Y % 1);
    }

    // --- What stands on it ---

    /// <summary>Its rows run from south to north.</summary>
    SKBitmap PaintThings()
    {
        var bitmap = new SKBitmap(side, side);
        using var canvas = new SKCanvas(bitmap);
        using var brush = new SKPaint { IsAntialias = true };
        canvas.Clear();
        foreach (var thing in shaped.Standing.SelectMany(thing => thing.Solids))
        {
            var at = (thing.At + places.Center - land.Origin) * PixelsPerMetre;
            var half = (thing.Blocks * thing.Size / 2 + new Vector2(0.2f)) * PixelsPerMetre;
            canvas.Save();
            canvas.Translate(at.X, at.Y);
            if (thing.IsGrown) Crown(half.X + 0.6f, Color.Between(plan.Ground, ink, 0.3f) * new Color(205, 240, 220));
            else if (thing.Model is "town/fountain" or "town/well") Crown(half.X, fountain);
            else if (thing.Blocks is { X: >= 2, Y: < 1 }) Wall(half.X, thing.Turn);
            else if (thing.Blocks.X < 4) Crown(half.X * 0.8f, wood);
            else Roof(half, thing.Turn);
            canvas.Restore();
        }
        return bitmap;

        void Wall(float halfLength, float turn)
        {
            canvas.RotateDegrees(-turn);
            canvas.DrawRect(-halfLength, -0.8f, halfLength * 2, 1.6f, Dipped(Color.Between(wood, ink, 0.4f)));
        }

        void Crown(float radius, Color color)
        {
            canvas.DrawCircle(0.4f, -0.4f, radius + 0.3f, Dipped(Color.Between(color, ink, 0.6f)));
            canvas.DrawCircle(0, 0, radius - 0.4f, Dipped(color));
            canvas.DrawCircle(-radius / 4, radius / 4, radius / 2.4f, Dipped(Color.Between(color, paper, 0.22f)));
        }

        void Roof(Vector2 half, float turn)
        {
            canvas.RotateDegrees(-turn);
            canvas.DrawRect(-half.X - 0.7f, -half.Y - 0.7f, half.X * 2 + 1.4f, half.Y * 2 + 1.4f, Dipped(ink));
            canvas.DrawRect(-half.X, -half.Y, half.X * 2, half.Y * 2, Dipped(roof));
            canvas.DrawRect(-half.X, 0, half.X * 2, half.Y, Dipped(Color.Between(roof, paper, 0.25f)));
        }

        SKPaint Dipped(Color color)
        {
            brush.Color = new(color.R, color.G, color.B);
            return brush;
        }
    }

    // --- The colours that the game reads. It allows 5 either way; the rest of that is left for rounding. ---

    /// <summary>What the game takes for open ground and, on paper, looks most like the colour.</summary>
    static Color AsOpen(Color color)
    {
        float factor = 135f / Math.Max((int)color.R, 135);
        var open = new Color(135, (byte)Math.Max(color.G * factor, 117), (byte)Math.Max(color.B * factor, 92));
        return open.WithAlpha(Math.Clamp((Lightness(paper) - Lightness(color)) / (Lightness(paper) - Lightness(open)), 0.25f, 1));
    }

    /// <summary>The colour itself unless the game would take it for open ground; then the nearest that is too red or has too little blue.</summary>
    static Color AsClosed(Color color) => color switch
    {
        { R: > 139 } or { B: < 88 } or { R: < 129, G: > 123 } or { G: < 113, B: > 98 } => color,
        _ when 140 - color.R < color.B - 87 => color with { R = 140 },
        _ => color with { B = 87 },
    };

    static float Lightness(Color color) => 0.3f * color.R + 0.6f * color.G + 0.1f * color.B;
}

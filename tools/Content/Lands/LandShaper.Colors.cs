using System.Numerics;
using Zererizoz.Engine;

namespace Zererizoz.Content;

// The colours of the open ground, and of the ways, squares, beaches and rocks that cover it.
sealed partial class LandShaper
{
    /// <param name="Inside">metres from its edge; below 0 outside it.</param>
    readonly record struct Cover(Color Color, float Inside)
    {
        /// <summary>Two covers run into each other where they meet.</summary>
        public Cover With(Color color, float inside) => new(Color.Between(Color, color, 0.5f + (inside - Inside) / 1.5f), MathF.Max(Inside, inside));
    }

    (Color[] Colors, Color[] Covers) Paint(Land land)
    {
        int row = side + 1;
        Color[] colors = new Color[row * row], covers = new Color[row * row];
        var shadows = Shadows();
        Parallel.For(0, colors.Length, i =>
        {
            Vector2 world = origin + new Vector2(i % row, i / row) * Cell, at = world - places.Center;
            float light = shadows[i] * (1 + Math.Clamp(Bulge(land, world) * 0.9f, -0.2f, 0.13f));
            // Terraces are drier than the ground between them.
            float raised = plan.Mounds > 0 ? Mounds(at, ToWay(at)) * Flatness(at) / plan.Mounds - 0.3f : 0;
            var color = Color.Between(plan.Ground, plan.Dry, noise.Rolling(at.X / 22 + 5, at.Y / 22) * 0.7f + 0.45f + raised);
            light *= 1 + 0.16f * raised;
            colors[i] = Color.From((color.ToVector() * light) with { W = 0.5f + 0.5f * noise.Rolling(at.X / 5, at.Y / 5) });
            var cover = CoverAt(land, world);
            float alpha = Land.CoverAlpha(cover.Inside);
            // Far from all covers one colour will do, and packs well.
            covers[i] = alpha < -0.5f ? plan.Way with { A = 0 } : Color.From((cover.Color.ToVector() * light) with { W = alpha });
        });
        return (colors, covers);
    }

    Cover CoverAt(Land land, Vector2 world)
    {
        var at = world - places.Center;
        float height = land.HeightAt(world.X, world.Y), slope = Slope(land, world), ragged = noise.At(at.X / 4 + 3, at.Y / 4);
        // Rock lies in layers.
        var rock = Color.Between(plan.Steep, Color.Black, 0.08f + 0.08f * MathF.Sin(height * 2.6f));
        var cover = new Cover(plan.Way, plan.WayWidth / 2 + 0.2f - ToWay(at) + 0.55f * ragged).With(rock, (slope - 0.66f) * 4);
        if (plan.WaterHeight is { } water) cover = cover.With(plan.Way, MathF.Min((water + 0.45f - height) / MathF.Max(slope, 0.15f) + 0.4f, 9));
        foreach (var patch in plan.Patches) cover = cover.With(patch.Color, patch.Radius + 0.7f + 0.6f * ragged - Vector2.Distance(at, patch.At));
        return cover;
    }

    /// <summary>How far a place rises above those around it: hollows get less light than crests.</summary>
    static float Bulge(Land land, Vector2 at) => land.HeightAt(at.X, at.Y)
        - (land.HeightAt(at.X - 2, at.Y) + land.HeightAt(at.X + 2, at.Y) + land.HeightAt(at.X, at.Y - 2) + land.HeightAt(at.X, at.Y + 2)) / 4;

    /// <summary>It is darker under trees and beside walls.</summary>
    float[] Shadows()
    {
        var light = new float[(side + 1) * (side + 1)];
        Array.Fill(light, 1);
        foreach (var (trunk, girth) in trunks)
        {
            float reach = girth * 1.3f + 1.3f;
            var middle = (trunk + places.Center - origin) / Cell;
            for (int z = Math.Max(0, (int)(middle.Y - reach)); z <= Math.Min(side, middle.Y + reach); z++)
            for (int x = Math.Max(0, (int)(middle.X - reach)); x <= Math.Min(side, middle.X + reach); x++)
                light[z * (side + 1) + x] = MathF.Min(light[z * (side + 1) + x], 0.66f + 0.34f * Vector2.Distance(new(x, z), middle) * Cell / reach);
        }
        return light;
    }
}

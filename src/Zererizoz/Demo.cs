using System.Numerics;
using Zererizoz.Engine;

namespace Zererizoz;

/// <summary>Something to look at until the game is there.</summary>
static class Demo
{
    public static void Start(App app)
    {
        var quads = new QuadPass();
        var white = Texture.OneWhitePixel();
        app.Each(Phase.Draw, () =>
        {
            quads.Clear();
            Panel(quads, white, app.Time.Now);
            app.Picture.Add(quads);
        });
    }

    static void Panel(QuadPass pass, Texture texture, float time)
    {
        Add(pass, texture, new(710, 440), new(500, 200), new(60, 40, 26), new(92, 62, 40));
        Add(pass, texture, new(722, 452), new(476, 176), new(219, 167, 113), new(242, 214, 170));
        float width = 440 * (0.5f + 0.5f * MathF.Sin(time));
        Add(pass, texture, new(740, 520), new(440, 40), new(109, 60, 30), new(109, 60, 30));
        Add(pass, texture, new(740, 520), new(width, 40), new(240, 170, 40), new(255, 220, 110));
    }

    static void Add(QuadPass pass, Texture texture, Vector2 at, Vector2 size, Color bottom, Color top) =>
        pass.Add(texture, null, Blending.Normal,
            new(at with { Y = at.Y + size.Y }, new(0, 0), top), new(at, new(0, 1), bottom),
            new(at with { X = at.X + size.X }, new(1, 1), bottom), new(at + size, new(1, 0), top));
}

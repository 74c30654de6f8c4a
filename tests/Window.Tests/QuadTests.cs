/*
 * Paints quads through one QuadPass in a real window and compares single pixels of what was shown
 * with colours worked out by hand. It covers position, texture direction, both ways of blending
 * and the clip.
 */
using Zererizoz.Engine;

namespace Zererizoz.WindowTests;

public class QuadTests
{
    static readonly Texture White = Texture.OneWhitePixel();
    static readonly Color Red = new(200, 0, 0), Green = new(0, 100, 0);

    static void Add(QuadPass pass, Texture texture, Color color, float x, float y,
        float width, float height, Area? clip = null, Blending blending = Blending.Normal)
    {
        color = color.Premultiplied;
        // Texture row 0 goes to the upper edge, as y grows upwards here.
        pass.Add(texture, clip, blending,
            new(new(x, y + height), new(0, 0), color), new(new(x, y), new(0, 1), color),
            new(new(x + width, y), new(1, 1), color), new(new(x + width, y + height), new(1, 0), color));
    }

    [Fact]
    public void Quads_lie_where_they_say_blend_add_up_and_keep_to_their_clip()
    {
        var corners = new Texture(2, 2, [255, 0, 0, 255, 0, 255, 0, 255, 0, 0, 255, 255, 255, 255, 255, 255]) { IsSmooth = false };
        // The window is 640x360, so one unit is ten pixels: the point (190, 90) below is (19, 9)
        // here.
        var pass = new QuadPass { Size = new(64, 36) };
        Add(pass, White, Red, 0, 0, 20, 10);
        // Half covers the red: 128 + 200 * 127 / 255 gives 228, and the other channels 128.
        Add(pass, White, new(255, 255, 255, 128), 0, 0, 10, 5);
        Add(pass, White, Green, 10, 0, 5, 5, blending: Blending.Add);
        Add(pass, corners, Color.White, 40, 20, 20, 10);
        // The clip leaves x 5 to 10 and y 22 to 26.
        Add(pass, White, Green, 0, 20, 20, 10, clip: new(5, 22, 5, 4));

        var shown = Screen.Show(pass);

        (int X, int Y, Color Color)[] expected =
        [
            (190, 90, Red), (210, 90, Color.Black), (190, 110, Color.Black),
            (50, 20, new(228, 128, 128)), (120, 20, new(200, 100, 0)),
            (410, 290, new(255, 0, 0)), (590, 290, new(0, 255, 0)), (410, 210, new(0, 0, 255)), (590, 210, Color.White),
            (55, 225, Green), (95, 255, Green), (45, 225, Color.Black), (105, 225, Color.Black), (55, 215, Color.Black), (55, 265, Color.Black),
        ];
        Assert.Equal(expected, expected.Select(e => e with { Color = shown.At(e.X, e.Y) }));
    }
}

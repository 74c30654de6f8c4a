/*
 * Checks what the user interface hands over for drawing: the corners of its quads, their batches,
 * colours and texture pixels. Each test sets up boxes on the stage, and Draw runs a frame and
 * returns the first pass, so changes made before the call are in it. Four corners in a row make
 * one quad, which is why the loops step by four. When nothing is visible there is no pass at all,
 * and such cases look at Passes directly instead of calling Draw.
 */
using System.Numerics;
using Xunit;

namespace Zererizoz.Engine.Tests;

public sealed class DrawingTests : IDisposable
{
    readonly UiStage stage = new();
    public void Dispose() => stage.Dispose();

    QuadPass Draw()
    {
        stage.Frame();
        return (QuadPass)stage.App.Picture.Passes[0];
    }

    /// <summary>
    /// The smallest upright area around the points. It needs at least one corner to start from.
    /// </summary>
    static Area Around(ReadOnlySpan<Corner> corners)
    {
        Vector2 low = corners[0].Point, high = low;
        foreach (var corner in corners) (low, high) = (Vector2.Min(low, corner.Point), Vector2.Max(high, corner.Point));
        return new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }

    [Fact]
    public void A_window_is_one_batch_in_the_order_of_its_tree_and_costs_nothing_while_it_rests()
    {
        var sprite = new Sprite("icon", new(32, 32));
        for (int i = 0; i < 50; i++)
        {
            var cell = stage.Box($"Cell{i}", i * 10, 0, 100, 100);
            cell.Get<Image>().Sprite = sprite;
            new SceneObject("Text", cell).Add<Text>().Content = $"한 {i}";
        }
        var pass = Draw();
        // Images and letters alternate in the tree, so one batch is possible only if both come
        // from one texture.
        Assert.Single(pass.Batches);
        // Lets the first frames do their work before allocations are counted; the 20 frames after
        // it may not allocate a single byte on this thread.
        stage.Run(0.2f);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 20; i++) stage.Frame();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        stage.Canvas.Child(49).Destroy();
        stage.Canvas.Child(0).MoveLast();
        // Cell0 stands at x = 0 and the others at 10 or further right, so the last five quads
        // reach 0 only if Cell0 is now drawn last.
        Assert.Equal(0, Around(Draw().Corners[^20..]).X);
        stage.Canvas.DestroyChildren();
        stage.Frame();
        Assert.Empty(stage.App.Picture.Passes);
    }

    [Theory]
    // What is drawn of an image at 100, 100 with the size 100 × 100, under a mask that ends at 150, 150.
    [InlineData("plain", 100, 100, 50, 50)]
    [InlineData("behind", 100, 100, 50, 50)]
    [InlineData("left half", 100, 100, 50, 50)]
    [InlineData("upper half backwards", 0, 0, 0, 0)]
    [InlineData("outside", 0, 0, 0, 0)]
    public void A_mask_cuts_what_stands_out(string way, float x, float y, float width, float height)
    {
        var mask = stage.Box("Mask", 0, 0, 150, 150);
        // The mask's own image would add its corners to the measured ones; the mask cuts without
        // it.
        mask.Get<Image>().Enabled = false;
        mask.Add<Mask>();
        var image = stage.Box("Image", 100, 100, 100, 100, mask).Get<Image>();
        image.Sprite = new("sprite", new(32, 32)) { Border = new(4) };
        // Turned about its own middle, the image covers the same place but is seen mirrored.
        if (way == "behind") (image.Object.LocalAngles, image.Rectangle.Pivot, image.Object.LocalPosition) = (new(0, 180, 0), new(0.5f), new(150, 150, 0));
        if (way == "left half") (image.Filling, image.FillAmount) = (Filling.Horizontal, 0.5f);
        // Backwards fills from the top, y 150 to 200, which lies wholly beyond the mask's end at
        // 150.
        if (way == "upper half backwards") (image.Filling, image.FillAmount, image.FillsBackwards) = (Filling.Vertical, 0.5f, true);
        if (way == "outside") image.Object.LocalPosition = new(151, 0, 0);
        stage.Frame();
        if (width == 0)
        {
            Assert.Empty(stage.App.Picture.Passes);
            return;
        }
        var corners = Draw().Corners;
        Assert.Equal(new Area(x, y, width, height), Around(corners));
        // Every quad runs the same way round, or a window leaves it out.
        for (int i = 0; i < corners.Length; i += 4)
        {
            // The first side runs down and the second to the right, so this cross product is
            // positive. A mirrored quad whose corners weren't reordered would make it negative.
            Vector2 down = corners[i + 1].Point - corners[i].Point, right = corners[i + 2].Point - corners[i + 1].Point;
            Assert.True(down.X * right.Y - down.Y * right.X > 0);
        }
    }

    [Theory]
    [InlineData(0.25f, false, 100, 100)]
    [InlineData(0.25f, true, 0, 100)]
    [InlineData(0.5f, false, 100, 0)]
    public void A_round_filling_starts_at_the_top(float amount, bool isBackwards, float x, float y)
    {
        var image = stage.Box("Image", 0, 0, 200, 200).Get<Image>();
        (image.Filling, image.FillAmount, image.FillsBackwards) = (Filling.Radial, amount, isBackwards);
        // y grows upwards and the filling runs clockwise: a quarter covers the upper right, from
        // (100, 100), and backwards the upper left, from (0, 100).
        var around = Around(Draw().Corners);
        Assert.Equal((x, y), (MathF.Round(around.X), MathF.Round(around.Y)));
        float area = 0;
        for (int i = 0; i < Draw().Corners.Length; i += 4)
        {
            var (a, b, c) = (Draw().Corners[i].Point, Draw().Corners[i + 1].Point, Draw().Corners[i + 2].Point);
            // Adds up the triangles of the first three corners. A quarter must give 10,000 of
            // 40,000, so the fourth corner may add no area and the pieces may not overlap.
            area += ((b.X - a.X) * (c.Y - a.Y) - (c.X - a.X) * (b.Y - a.Y)) / 2;
        }
        Assert.Equal(amount * 200 * 200, area, 1f);
    }

    [Fact]
    public void Groups_fade_all_that_is_in_them()
    {
        var panel = stage.Box("Panel", 0, 0, 10, 10);
        panel.Get<Image>().Color = new(200, 100, 0, 128);
        panel.Add<CanvasGroup>().Alpha = 0.5f;
        stage.Canvas.Add<CanvasGroup>().Alpha = 0.5f;
        // Both groups multiply: 128 × 0.5 × 0.5 = 32. The colour is stored multiplied by that
        // alpha: 200 × 32 / 255 is 25 and 100 × 32 / 255 is 13.
        Assert.Equal(new Color(25, 13, 0, 32), Draw().Corners[0].Color);
        panel.Get<CanvasGroup>().Enabled = false;
        Assert.Equal(64, Draw().Corners[0].Color.A);
    }

    [Theory]
    [InlineData(20)]
    [InlineData(60)]
    [InlineData(300)]
    public void Icons_show_themselves_however_many_there_are(int count)
    {
        // More than the atlas first has room for, and more than it can ever hold.
        var picture = new Texture(1200, 300);
        // Each byte depends on its column and channel, so a sprite taken from the wrong columns
        // shows: column 100 holds 20, 40, 60, 80. Greater values wrap round in the byte.
        for (int i = 0; i < picture.Pixels.Length; i++) picture.Pixels[i] = (byte)(i / 4 % 1200 * (i % 4 + 1) / 5);
        // The last of 300 sprites ends at column 897 + 256 = 1153 and the lowest at row 39 + 256 =
        // 295, both still inside the picture.
        var sprites = Enumerable.Range(0, count).Select(i => new Sprite($"{i}", picture, new(i * 3, i % 40, 256, 256))).ToList();
        foreach (var sprite in sprites)
        {
            var image = stage.Box(sprite.Name, 0, 0, 10, 10).Get<Image>();
            image.Sprite = sprite;
        }
        var pass = Draw();
        foreach (var batch in pass.Batches)
            for (int quad = batch.FirstQuad; quad < batch.FirstQuad + batch.QuadCount; quad++)
            {
                // Each image is one quad, drawn in the order of the tree, so the quad's number is
                // also its sprite's. The test compares the pixel 100 to the right and 100 down
                // from the sprite's start; the extra half aims at the middle of a pixel. For quad
                // 50 that is column 250, row 110 of the picture.
                var around = pass.Corners[quad * 4].Texture * new Vector2(batch.Texture.Width, batch.Texture.Height);
                int shown = ((int)(around.Y + 100.5f) * batch.Texture.Width + (int)(around.X + 100.5f)) * 4;
                int own = ((quad % 40 + 100) * picture.Width + quad * 3 + 100) * 4;
                Assert.Equal(picture.Pixels.AsSpan(own, 4), batch.Texture.Pixels.AsSpan(shown, 4));
            }
    }
}

using System.Numerics;
using Xunit;

namespace Zererizoz.Engine.Tests;

public sealed class RectangleTests : IDisposable
{
    readonly UiStage stage = new();
    public void Dispose() => stage.Dispose();

    static Area InParent(Rectangle r) => r.Area with { X = r.Object.LocalPosition.X + r.Area.X, Y = r.Object.LocalPosition.Y + r.Area.Y };

    [Theory]
    // anchors, pivot, size, position: lower left corner and size in a parent of 400 × 200 with its pivot at the lower left
    [InlineData(0, 0, 0, 0, 0, 0, 50, 20, 10, 5, 10, 5, 50, 20)]
    [InlineData(0.5, 0.5, 0.5, 0.5, 0.5, 0.5, 50, 20, 0, 0, 175, 90, 50, 20)]
    [InlineData(0, 0, 1, 1, 0.5, 0.5, 0, 0, 0, 0, 0, 0, 400, 200)]
    [InlineData(0, 0, 1, 1, 0.5, 0.5, -20, -10, 0, 0, 10, 5, 380, 190)]
    [InlineData(0, 1, 1, 1, 0, 1, 0, 40, 0, -10, 0, 150, 400, 40)]
    [InlineData(0.25, 0, 0.75, 1, 1, 0, 10, 0, 0, 0, 90, 0, 210, 200)]
    public void Anchors_pivot_size_and_position_make_a_place(
        float minX, float minY, float maxX, float maxY, float pivotX, float pivotY,
        float w, float h, float x, float y, float left, float bottom, float width, float height)
    {
        var r = stage.Box("Child", 0, 0, 1, 1, stage.Box("Parent", 30, 40, 400, 200)).Rectangle;
        (r.AnchorMin, r.AnchorMax, r.Pivot, r.Size, r.AnchoredPosition) = (new(minX, minY), new(maxX, maxY), new(pivotX, pivotY), new(w, h), new(x, y, 0));
        Assert.Equal(new Area(left, bottom, width, height), InParent(r));

        // The offsets say the same, and setting them to what they are changes nothing.
        var (min, max) = (r.OffsetMin, r.OffsetMax);
        Assert.Equal((left - minX * 400, bottom - minY * 200, left + width - maxX * 400, bottom + height - maxY * 200), (min.X, min.Y, max.X, max.Y));
        (r.Size, r.AnchoredPosition) = (new(7), new(7, 7, 0));
        (r.OffsetMax, r.OffsetMin) = (max, min);
        Assert.Equal(new Area(left, bottom, width, height), InParent(r));
    }

    [Fact]
    public void Copies_have_their_real_size_on_the_next_line_and_follow_their_parent()
    {
        var template = SceneObject.NewTemplate("Window");
        template.Add<Image>();
        template.Rectangle.Fill();
        template.Rectangle.OffsetMin = new(100, 0);
        var inner = new SceneObject("Inner", template).Add<Image>().Rectangle;
        inner.Fill();
        inner.OffsetMax = new(0, -80);

        var parent = stage.Box("Parent", 0, 0, 600, 400);
        var copy = template.Copy(parent);
        var copied = copy.Need("Inner").Rectangle;
        Assert.Equal((500, 320), (copied.Width, copied.Height));
        parent.Rectangle.Width = 300;
        Assert.Equal((200, 320), (copied.Width, copied.Height));
        copy.SetParent(stage.Canvas, keepPlacement: false);
        Assert.Equal((1820, 1000), (copied.Width, copied.Height));
    }

    [Fact]
    public void Changing_anchors_or_pivot_keeps_the_numbers_and_reparenting_can_keep_the_place()
    {
        var r = stage.Box("Box", 10, 20, 100, 50).Rectangle;
        (r.AnchorMin, r.AnchorMax, r.Pivot) = (Vector2.One, Vector2.One, Vector2.One);
        Assert.Equal((new Vector2(100, 50), new Vector3(10, 20, 0)), (r.Size, r.AnchoredPosition));
        Assert.Equal(new Vector3(1930, 1100, 0), r.Object.Position);

        r.Object.Parent = stage.Box("Other", 300, 300, 200, 200);
        Assert.Equal(new Vector3(1930, 1100, 0), r.Object.Position);
        r.Object.LocalPosition = new(0, 0, 3);
        Assert.Equal((new Vector3(300, 300, 3), new Vector3(-200, -200, 3)), (r.Object.Position, r.AnchoredPosition));
    }

    [Fact]
    public void Points_go_to_the_screen_and_back_also_on_turned_rectangles()
    {
        (stage.App.Picture.Width, stage.App.Picture.Height) = (1280, 720);
        var r = stage.Box("Box", 600, 300, 100, 50).Rectangle;
        r.Object.LocalAngles = new(0, 0, 90);
        r.Object.LocalScale = new(2, 2, 1);
        var screen = r.ToScreen(new(30, 10));
        Assert.Equal((580 * 2 / 3f, 360 * 2 / 3f), (screen.X, screen.Y), (a, b) => Vector2.Distance(new(a.Item1, a.Item2), new(b.Item1, b.Item2)) < 0.01f);
        Assert.True(Vector2.Distance(new(30, 10), r.ToLocal(screen)) < 0.01f);
        Assert.True(r.IsAt(screen) && !r.IsAt(r.ToScreen(new(30, 60))));

        var start = new SceneObject("Start").Add<Canvas>();
        start.Height = 640;
        Assert.Equal(720, start.ToScreen(new(0, 640, 0)).Y);
    }
}

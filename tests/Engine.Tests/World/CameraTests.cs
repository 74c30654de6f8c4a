using System.Numerics;
using Xunit;

namespace Zererizoz.Engine.Tests;

public sealed class CameraTests : IDisposable
{
    readonly App app = new();
    readonly Camera camera;

    public CameraTests()
    {
        app.Picture.Width = 1600;
        app.Picture.Height = 900;
        camera = new SceneObject("eye") { Position = new(0, 2, -10) }.Add<Camera>();
    }

    public void Dispose() => app.Dispose();

    static ModelPart NewBox(string name, Vector3 at, int layer = 0)
    {
        var part = new SceneObject(name) { Position = at, Layer = layer }.Add<ModelPart>();
        part.Mesh = new() { Name = name, Lowest = new(-0.5f), Highest = new(0.5f) };
        return part;
    }

    string[] Seen()
    {
        app.Frame(0.01f);
        return [.. app.Picture.Passes.OfType<WorldPass>().SelectMany(p => p.Solid).Select(d => d.Mesh.Name).Order()];
    }

    [Theory]
    [InlineData(0, 0, 1, 1, 800, 450)]
    [InlineData(0.5, 0, 0.5, 1, 1200, 450)]
    [InlineData(0.2, 0.2, 1, 1, 960, 540)]    // only what is left of the rectangle counts: its middle, its shape
    [InlineData(-0.5, 0, 1, 0.5, 400, 225)]
    public void A_viewport_is_cut_to_the_picture_before_the_camera_looks_at_its_middle(
        float x, float y, float width, float height, float middleX, float middleY)
    {
        camera.Viewport = new(x, y, width, height);
        var middle = camera.ToScreen(new(0, 2, 5));
        Assert.Equal(0, Vector3.Distance(new(middleX, middleY, 15), middle), 3);

        // Equal lengths are equal on the picture, whatever the rectangle's shape.
        Assert.Equal(camera.ToScreen(new(1, 2, 5)).X - middleX, camera.ToScreen(new(0, 3, 5)).Y - middleY, 2);
        var point = new Vector3(1, 1, 7);
        var at = camera.ToScreen(point);
        var (origin, direction) = camera.ToRay(new(at.X, at.Y));
        Assert.Equal(0, Vector3.Cross(Vector3.Normalize(point - origin), direction).Length(), 3);
    }

    [Fact]
    public void What_is_out_of_sight_too_far_or_on_another_layer_is_not_drawn()
    {
        NewBox("ahead", Vector3.Zero);
        NewBox("behind", new(0, 0, -20));
        NewBox("aside", new(40, 0, 0));
        NewBox("beyond", new(0, 0, 500));
        NewBox("mob near", new(1, 0, 15), 3);
        NewBox("mob far", new(1, 0, 25), 3);
        var hidden = NewBox("hidden", new(1, 0, 0));
        hidden.Object.Active = false;
        Assert.Equal(["ahead", "mob far", "mob near"], Seen());

        camera.LayerDistances = new float[32];
        camera.LayerDistances[3] = 30;
        Assert.Equal(["ahead", "mob near"], Seen());
        camera.Layers = 1 << 3;
        hidden.Object.Active = true;
        Assert.Equal(["mob near"], Seen());
        camera.Layers = 0;
        Assert.Empty(Seen());
        Assert.Empty(app.Picture.Passes);
    }

    [Fact]
    public void Looks_along_its_forward_axis_with_right_on_the_right()
    {
        camera.Object.LocalAngles = new(0, 90, 0);
        var right = camera.ToScreen(camera.Object.Position + new Vector3(10, 0, -2));
        Assert.True(right.X > 800 && right.Z > 0);
        Assert.True(camera.ToScreen(camera.Object.Position - new Vector3(10, 0, 0)).Z < 0);
    }
}

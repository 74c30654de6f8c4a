using System.Numerics;
using Xunit;
using Zererizoz.Engine;

namespace Zererizoz.Client.Tests;

public sealed class CameraTests : IDisposable
{
    readonly PlayGround ground = new();

    public void Dispose() => ground.Dispose();

    CameraControl Camera => ground.Camera;

    void Touch(InputKind kind, float x, int finger = 0) => ground.App.Input.Add(new(kind, new(x, 700), finger));

    [Theory]
    [InlineData(370, 10)]
    [InlineData(-10, 350)]
    [InlineData(725, 365)]
    [InlineData(90, 90)]
    public void An_angle_is_brought_around_once(float set, float shown)
    {
        Camera.Angle = set;
        ground.Frame();
        Assert.Equal(shown, Camera.Angle);
    }

    [Theory]
    [InlineData(0, 12, 14.17f)]
    [InlineData(0.65f, 6.15f, 8.2095f)]
    public void The_camera_comes_to_rest_behind_and_above_the_hero(float zoom, float height, float distance)
    {
        Camera.Zoom = zoom;
        ground.Frame(200);
        Assert.True(Vector3.Distance(Camera.Position, new(-0.4f, height, -distance)) < 0.02f, $"{Camera.Position}");
        var onScreen = ground.Eye.ToScreen(ground.Hero.Position);
        Assert.InRange(onScreen.X, 900, 1020);
    }

    [Theory]
    [InlineData(4, 6)]
    [InlineData(20, 15)]
    [InlineData(-100, -15)]
    [InlineData(30, 45, 10)]
    public void One_finger_turns_the_camera_and_ends_the_view_from_behind(float way, float turn, int framesPerSecond = 60)
    {
        Camera.FollowingBack = true;
        Touch(InputKind.PointerDown, 900);
        ground.Frame();
        Assert.True(Camera.FollowingBack);
        ground.Frame();
        float before = Camera.Angle;
        Touch(InputKind.PointerMove, 900 + way);
        ground.App.Frame(1f / framesPerSecond);
        Assert.False(Camera.FollowingBack);
        Assert.Equal(before + turn, Camera.Angle, 0.01f);
    }

    [Theory]
    [InlineData(10, 0.2f)]
    [InlineData(500, 0.65f)]
    [InlineData(-50, 0)]
    public void Two_fingers_and_the_wheel_zoom_between_limits(float spread, float zoom)
    {
        Touch(InputKind.PointerDown, 900);
        Touch(InputKind.PointerDown, 1000, 1);
        ground.Frame(2);
        Touch(InputKind.PointerMove, 1000 + spread, 1);
        ground.Frame();
        Assert.Equal(zoom, Camera.Zoom, 1e-4f);

        ground.App.Input.Add(new(InputKind.Wheel, new(900, 700), Wheel: -20));
        ground.Frame();
        Assert.Equal(0, Camera.Zoom);
    }

    [Fact]
    public void A_focus_inside_another_one_returns_to_the_hero()
    {
        var boss = new SceneObject("boss") { Position = new(20, 0, 0), LocalAngles = new(0, 90, 0) };
        Camera.FocusAction(boss, 1, 0, new(0, 3, 0));
        ground.Frame(30);
        Assert.Equal(boss, Camera.TargetTransform);
        Assert.False(GameUI.Inst.IsMovable);
        Camera.DamageAction(0.3f);
        Camera.FocusAction(new SceneObject("door"), 0.5f);
        ground.Frame(60 * 3);
        Assert.Equal((ground.Hero.Object, 180f, true, true), (Camera.TargetTransform, Camera.Angle, GameUI.Inst.IsMovable, Camera.IsCheckObstruction));
        Assert.Equal(CameraControl.PositionOffsetOrigin, Camera.PositionOffset);
    }

    [Theory, InlineData(-4), InlineData(0)]
    public void A_view_from_afar_ends_where_the_player_had_zoomed(float entrance)
    {
        Camera.Zoom = 0.4f;
        Camera.DamageAction(0.3f);
        ground.Frame(5);
        Camera.FocusAction(new SceneObject("boss"), 0.5f, entrance, default);
        Assert.Equal(entrance, Camera.Zoom);
        ground.Frame(60 * 3);
        Assert.Equal((0.4f, true), (MathF.Round(Camera.Zoom, 3), GameUI.Inst.IsMovable));
    }

    [Fact]
    public void A_prop_before_the_hero_fades_and_comes_back_little_by_little()
    {
        var tree = new SceneObject("tree") { Layer = Layers.CullNear, Position = new(30, 3, -4) };
        var part = tree.Add<ModelPart>();
        part.Material = new();
        tree.Add<BoxCollider>().Size = new(4, 6, 1);
        tree.Add<SemiTransparentProp>();
        ground.Frame(60);

        tree.Position = new(0, 3, -4);
        AssertFades(from: 255, to: 77);
        tree.Position = new(30, 3, -4);
        AssertFades(from: 77, to: 255);
        Assert.Equal(Surface.Solid, part.Material.Surface);

        void AssertFades(int from, int to)
        {
            for (int before = from, frame = 0; frame < 15; frame++)
            {
                ground.Frame();
                Assert.InRange(Math.Abs(part.Material.Color.A - before), 0, 20);
                before = part.Material.Color.A;
            }
            Assert.InRange(part.Material.Color.A, to - 1, to + 1);
        }
    }
}

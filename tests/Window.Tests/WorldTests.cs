/*
 * Checks how the world is drawn by painting small scenes and reading single pixels. Most tests
 * fill a WorldPass by hand with At and Plain, have Screen.Show paint it, and compare colours
 * through Check. Pass has a view as high as the distance, so at distance 10 the 360 rows show 10
 * units: one unit is 36 pixels, counted from the middle at 320, 180. Elsewhere a thing shrinks by
 * 10 / z. The yard test instead builds scene objects with lamp, sun and camera, and lets a whole
 * App run with them.
 */
using System.Numerics;
using Zererizoz.Engine;
using Zererizoz.Engine.Desktop;

namespace Zererizoz.WindowTests;

public class WorldTests
{
    /// <summary>
    /// Ground is the background unless a test gives another. Fog begins at 50 and is complete at
    /// 60, so only things farther away than 50 are touched by it.
    /// </summary>
    static readonly Color Red = new(200, 0, 0), Green = new(0, 100, 0), Blue = new(0, 0, 150), Ground = new(10, 20, 30), Fog = new(50, 60, 70);

    /// <summary>Ten units high at the distance 10, seen along z.</summary>
    static WorldPass Pass(Color? background = null) => new()
    {
        Projection = Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(2 * MathF.Atan(0.5f), 16 / 9f, 0.1f, 100),
        Background = background ?? Ground,
        Surroundings = new() { Fog = Fog, FogStart = 50, FogEnd = 60 },
    };

    /// <summary>
    /// Without light the colour reaches the picture unchanged, so exact values can be compared.
    /// </summary>
    static Material Plain(Color color, Surface surface = Surface.Solid) => new() { Color = color, Surface = surface, IsLit = false };

    /// <summary>One square with the side 1 that faces the viewer.</summary>
    static Mesh Square(byte[] bones = null) => new()
    {
        Points = [new(-0.5f, 0.5f, 0), new(-0.5f, -0.5f, 0), new(0.5f, -0.5f, 0), new(0.5f, 0.5f, 0)],
        Normals = [-Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitZ],
        Triangles = [0, 2, 1, 0, 3, 2],
        Bones = bones ?? [],
        Weights = bones == null ? [] : [.. bones.Select((_, i) => i % 4 == 0 ? 1f : 0)],
    };

    /// <summary>
    /// Scaled first and moved afterwards, so the size doesn't shift the centre.
    /// </summary>
    static MeshDraw At(float x, float y, float z, Material material, float size = 1) =>
        new(Square(), material, Matrix4x4.CreateScale(size) * Matrix4x4.CreateTranslation(x, y, z));

    /// <summary>Compares the picture with colours at points given in the world's units at the distance 10.</summary>
    static void Check(Texture shown, params (float X, float Y, Color Color)[] expected) =>
        Assert.Equal(expected, expected.Select(e => e with { Color = shown.At((int)(320 + e.X * 36), (int)(180 + e.Y * 36)) }));

    [Fact]
    public void X_runs_right_y_up_and_z_away()
    {
        var pass = Pass();
        // Seen at distance 10, the red square of size 4 at z 20 is 2 wide and shows at 0.8 beside
        // the blue one. The green one at -6, 40 lands at -1.5, and the red one at -30, 70 at -30 /
        // 7, entirely in fog. The square at z 9 is turned by half a circle and isn't drawn from
        // behind.
        pass.Solid.AddRange([
            At(4, 0, 10, Plain(Red)), At(0, 3, 10, Plain(Green)),
            At(0, 0, 10, Plain(Blue)), At(0, 0, 20, Plain(Red), size: 4),
            At(0, 0, 9, Plain(Red)) with { World = Matrix4x4.CreateRotationY(MathF.PI) * Matrix4x4.CreateTranslation(0, 0, 9) },
            At(-6, 0, 40, Plain(Green), size: 4), At(-30, 0, 70, Plain(Red), size: 7),
        ]);

        // In the middle: the near square before the far one, and not the nearest, which shows its back.
        Check(Screen.Show(pass), (4, 0, Red), (0, 3, Green), (0, 0, Blue), (0.8f, 0, Red), (0, -3, Ground), (-1.5f, 0, Green), (-30f / 7, 0, Fog));
    }

    [Fact]
    public void Bones_move_their_points()
    {
        var pass = Pass();
        // Each point has four bone numbers, of which Square gives the first the whole weight. The
        // two left points follow bone 0, the two right ones bone 1.
        var stretched = Square([0, 0, 0, 0, 0, 0, 0, 0, 1, 0, 0, 0, 1, 0, 0, 0]);
        // The second bone lies 3 to the right, so the square reaches from -0.5 to 3.5. The draw's
        // own matrix would lift it by 4, but with bones it has no effect, which the Ground
        // expected at 0, 4 confirms.
        pass.Solid.Add(new(stretched, Plain(Red), Matrix4x4.CreateTranslation(0, 4, 0),
            [Matrix4x4.CreateTranslation(0, 0, 10), Matrix4x4.CreateTranslation(3, 0, 10)]));

        Check(Screen.Show(pass), (-0.4f, 0, Red), (3.4f, 0, Red), (3.6f, 0, Ground), (-0.6f, 0, Ground), (0, 4, Ground));
    }

    [Fact]
    public void Glass_lets_through_light_adds_and_particles_keep_behind_what_is_solid()
    {
        var pass = Pass();
        // The second square is black and shows only its glow, so exactly Blue is expected there.
        pass.Solid.AddRange([At(0, 0, 10, Plain(Red), size: 2), At(-4, 0, 10, new() { Color = Color.Black, Glow = Blue })]);
        // Both lie just before the red square. Glass with alpha 128 leaves about half of the red,
        // 200 * 127 / 255 = 100, and adds 128 of blue; light adds its green to the full red,
        // giving 200, 100, 0.
        pass.SeeThrough.AddRange([At(-0.5f, 0, 9.9f, Plain(new(0, 0, 255, 128), Surface.Glass)), At(0.5f, 0, 9.9f, Plain(Green, Surface.Light))]);
        // Nothing solid is behind this one, so its green is added to the ground: 20 + 100 = 120.
        Particle(new(0, 3, 10), Blending.Add, Green);
        Particle(new(0, 0, 20), Blending.Normal, Green);

        Check(Screen.Show(pass), (-0.5f, 0, new(100, 0, 128)), (0.5f, 0, new(200, 100, 0)), (-4, 0, Blue), (0, 3, new(10, 120, 30)), (0, 0.8f, Red));

        // The corners lie around the given point, half a unit to each side.
        void Particle(Vector3 at, Blending blending, Color color) => pass.Particles.Add(new(Texture.OneWhitePixel(), blending,
            at + new Vector3(-0.5f, 0.5f, 0), at + new Vector3(-0.5f, -0.5f, 0),
            at + new Vector3(0.5f, -0.5f, 0), at + new Vector3(0.5f, 0.5f, 0), new(0, 0, 1, 1), color));
    }

    [Fact]
    public void Sunlight_falls_on_what_faces_it()
    {
        var pass = Pass();
        // The sun shines along z, away from the viewer, and so onto faces that look towards the
        // viewer.
        pass.Surroundings = new() { Sun = new(100, 100, 100), Shade = new(50, 50, 50), SunDirection = Vector3.UnitZ };
        // The second square is turned away from the viewer and the sun, so it gets shade only. It
        // has to be two-sided, or its back wouldn't be drawn at all.
        pass.Solid.AddRange([
            At(-2, 0, 10, new()),
            new(Square(), new() { TwoSided = true }, Matrix4x4.CreateRotationY(MathF.PI) * Matrix4x4.CreateTranslation(2, 0, 10)),
        ]);

        Check(Screen.Show(pass), (-2, 0, new(137, 137, 137)), (2, 0, new(40, 40, 40)));
    }

    /// <summary>A floor seen from above, in a sun that shines from the left at half a right angle.</summary>
    static void BuildYard()
    {
        var models = new ModelReader();
        models.Add("yard", """
            model floor
              part Floor
                tube sides 24 color #909090
                  -1 20
                  0 20
                  0 8
                  0 4
                  0 0
            model crate
              part Crate
                box 1 0.5 1 at 0 0.25 0
            model figure
              bone root Root at 0 0 0
              part Body
                box 1 2 1 at 0 1 0 on root
            model fire
              lamp #ff0000 at 0 1 0 reach 3
            """);
        new SceneObject("Sun") { LocalAngles = new(45, 90, 0) }.Add<Daylight>();
        // The camera looks straight down without perspective. Its half height of 5 gives 10 units
        // in 360 rows, so the scale of 36 pixels per unit holds here too, at any height.
        var camera = new SceneObject("Eye") { Position = new(0, 15, 0), LocalAngles = new(90, 0, 0) }.Add<Camera>();
        (camera.IsMain, camera.IsFlat, camera.HalfHeight) = (true, true, 5);
        foreach (var (name, x, z) in new[] { ("floor", 0, 0), ("crate", -6, 2), ("figure", -6, -2), ("fire", 4, 0) })
        {
            // The copies are named so that the test can find them again later.
            var thing = models.Read(name).NewTemplate().Copy();
            (thing.Name, thing.Position) = (name, new(x, 0, z));
        }
    }

    [Theory]
    [InlineData(0, "")]
    [InlineData(2, "crate fire")]
    [InlineData(3, "crate figure fire")]
    public void The_quality_decides_what_casts_shadows_and_light_and_a_shadow_goes_with_its_thing(int quality, string expected)
    {
        using var app = new App();
        // Set before the yard is built and the first frame painted.
        app.Display.Quality = quality;
        BuildYard();
        Screen.Run(app, Look);

        IEnumerable<int> Look(DesktopWindow window)
        {
            yield return 1;
            Assert.Equal(expected, Traces(window.ReadPicture()));
            // Three ways to lose a trace: switched off, moved away and destroyed. Afterwards none
            // of the old spots may still be dark or lit.
            SceneObject.Named("crate").Active = false;
            SceneObject.Named("figure").Position = new(0, 0, 4);
            SceneObject.Named("fire").Destroy();
            yield return 2;
            Assert.Equal("", Traces(window.ReadPicture()));
        }

        // Each spot is where a trace must fall. With the sun at 45 degrees from the left, a shadow
        // is as long as its thing is high: the crate's right side is at -5.5 and its shadow ends
        // at -5.0, so -5.3 lies inside; the figure's reaches from -5.5 to -3.5. Red is compared
        // with a bare piece of floor, and a difference of more than 8 either way counts, since
        // shadows darken and the lamp brightens.
        static string Traces(Texture shown) => string.Join(' ',
            from spot in new[] { (Of: "crate", X: -5.3f, Z: 2), (Of: "figure", X: -4.5f, Z: -2), (Of: "fire", X: 4, Z: 0) }
            where Math.Abs(shown.At((int)(320 + spot.X * 36), 180 + spot.Z * 36).R - shown.At(250, 20).R) > 8
            select spot.Of);
    }

    [Fact]
    public void A_second_camera_paints_its_rectangle_over_the_interface()
    {
        // Covers the whole picture in green, between the first camera's depth and the second's.
        var interface_ = new QuadPass { Size = new(1, 1), Depth = 1 };
        Corner Corner(float x, float y) => new(new(x, y), default, Green);
        interface_.Add(Texture.OneWhitePixel(), null, Blending.Normal, Corner(0, 1), Corner(0, 0), Corner(1, 0), Corner(1, 1));
        var first = Pass();
        // So near and so large that it fills the view; with shared depths it would hide the second
        // camera's square.
        first.Solid.Add(At(0, 0, 1, Plain(Blue), size: 9));
        // The clear background lets the interface show through wherever the second camera sees
        // nothing, as at 2, 2.5.
        var second = Pass(Color.Clear);
        (second.Depth, second.Viewport) = (2, new(0.5f, 0.5f, 0.5f, 0.5f));
        // The view is the upper right quarter, whose middle is pixel 480, 270, or 4.4, 2.5 in
        // units. At half the scale the square is only 1 wide there.
        second.Solid.Add(At(0, 0, 10, Plain(Red), size: 2));

        // What the first camera saw was nearer, but each view has its own depths.
        Check(Screen.Show(second, interface_, first), (4.4f, 2.5f, Red), (2, 2.5f, Green), (0, 0, Green));
    }

    [Fact]
    public void The_sky_darkens_upwards_behind_everything()
    {
        var pass = Pass();
        // With no background colour the sky is painted instead.
        pass.Background = null;
        pass.Surroundings = new() { SkyBottom = new(200, 200, 200), SkyTop = Color.Black, Fog = new(200, 200, 200), SunDirection = Vector3.UnitZ };
        pass.Solid.Add(At(0, 0, 10, Plain(Red)));

        var shown = Screen.Show(pass);

        Check(shown, (0, 0, Red), (6, -3, new(200, 200, 200)));
        // Row 350 is close to the upper edge, where the sky is nearly but not wholly at its dark
        // end; the range leaves the exact course of the fading open.
        Assert.InRange(shown.At(320, 350).R, 20, 80);
    }
}

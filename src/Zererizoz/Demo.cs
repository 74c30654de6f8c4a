using System.Numerics;
using Zererizoz.Engine;

namespace Zererizoz;

/// <summary>Something to look at until the game is there: a glade with turning crystals, and a panel.</summary>
static class Demo
{
    const string Models = """
        color wood #6d4a2c
        color leaf #5f8a3c
        color grass #7f9c4e
        color crystal #7fd0e8
        model glade
          part Ground
            tube sides 24 color grass
              -0.5 13 13 0 0 wood
              0 14 14
              0.05 1 1 0 0 grass+
        model tree
          part Tree
            tube sides 7 color wood
              0 0.3 0.3 0 0 wood-
              1.6 0.16 0.16
            tube sides 8 color leaf
              1 1.3 1.3 0 0 leaf-
              2.2 0.6 0.6
            tube sides 8 color leaf
              1.9 1 1 0 0 leaf-
              3.4 0.02 0.02 0 0 leaf+
        model crystal
          part Crystal glow #103040
            tube sides 6 color crystal
              -0.8 0.02 0.02 0 0 crystal-
              0.2 0.35 0.35
              0.8 0.02 0.02 0 0 crystal+
        """;

    public static void Start(App app)
    {
        var reader = new ModelReader();
        reader.Add("demo", Models);
        Put("glade", Vector3.Zero);
        for (int i = 0; i < 11; i++) Put("tree", Around(i * 27 - 135, 7 + i * 5 % 4));
        var crystals = Enumerable.Range(0, 5).Select(i => Put("crystal", Around(i * 72, 2.4f) with { Y = 1.3f })).ToArray();
        new SceneObject("Eye") { Position = new(0, 3.4f, -9), LocalAngles = new(12, 0, 0) }.Add<Camera>();

        var panel = new QuadPass { Depth = 1 };
        var white = Texture.OneWhitePixel();
        app.Each(Phase.Draw, () =>
        {
            foreach (var crystal in crystals) crystal.LocalAngles = new(0, app.Time.Now * 50, 0);
            panel.Clear();
            Fill(panel, white, app.Time.Now);
            app.Picture.Add(panel);
        });

        SceneObject Put(string model, Vector3 at)
        {
            var thing = reader.Read(model).NewTemplate().Copy();
            thing.Position = at;
            return thing;
        }
    }

    static Vector3 Around(float angle, float distance) =>
        new Vector3(MathF.Sin(angle * MathF.PI / 180), 0, MathF.Cos(angle * MathF.PI / 180)) * distance;

    static void Fill(QuadPass pass, Texture texture, float time)
    {
        Add(pass, texture, new(710, 60), new(500, 100), new(60, 40, 26), new(92, 62, 40));
        Add(pass, texture, new(720, 70), new(480, 80), new(219, 167, 113), new(242, 214, 170));
        Add(pass, texture, new(740, 90), new(440, 40), new(109, 60, 30), new(109, 60, 30));
        Add(pass, texture, new(740, 90), new(440 * (0.5f + 0.5f * MathF.Sin(time)), 40), new(240, 170, 40), new(255, 220, 110));
    }

    static void Add(QuadPass pass, Texture texture, Vector2 at, Vector2 size, Color bottom, Color top) =>
        pass.Add(texture, null, Blending.Normal,
            new(at with { Y = at.Y + size.Y }, new(0, 0), top), new(at, new(0, 1), bottom),
            new(at with { X = at.X + size.X }, new(1, 1), bottom), new(at + size, new(1, 0), top));
}

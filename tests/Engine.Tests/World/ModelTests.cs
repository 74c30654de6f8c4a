using System.Numerics;
using Xunit;

namespace Zererizoz.Engine.Tests;

public sealed class ModelTests : IDisposable
{
    const string Text = """
        color skin #ff8040
        model body
          bone hips Bip01 at 0 1 0
          bone arm.L Bip01 L UpperArm in hips at -0.5 0.5 0
          bone hand.L Bip01 L Hand in arm.L at 0 -0.5 0
          bone top pos_top in hips point at 0 1 0
          part Body
            ball 0.2 on hips color skin
            tube on arm.L,hand.L color skin mirror
              0 0.05
              -0.5 0.05
              -0.7 0.05
        model glove
          worn body
          color trim #00ff00
          part Glove
            ball 0.1 on hand.L color trim
        model red-glove
          color trim #ff0000
          like glove
        """;

    readonly App app = new();
    readonly ModelReader reader = new();
    readonly Camera camera;

    public ModelTests()
    {
        reader.Add("models", Text);
        camera = new SceneObject("eye") { Position = new(0, 1, -5) }.Add<Camera>();
    }

    public void Dispose() => app.Dispose();

    List<MeshDraw> Drawn()
    {
        app.Frame(0.01f);
        return app.Picture.Passes.OfType<WorldPass>().Single().Solid;
    }

    static Vector3 Place(MeshDraw draw, int point)
    {
        var sum = Vector3.Zero;
        for (int i = point * 4; i < point * 4 + 4; i++)
            if (draw.Mesh.Weights[i] > 0) sum += draw.Mesh.Weights[i] * Vector3.Transform(draw.Mesh.Points[point], draw.Bones[draw.Mesh.Bones[i]]);
        return Vector3.Transform(sum, draw.World);
    }

    [Fact]
    public void Triangles_look_outwards_on_both_sides_of_a_mirrored_shape()
    {
        var mesh = reader.Read("body").Parts[0].Mesh;
        Assert.All(Enumerable.Range(0, mesh.Points.Length), i => Assert.Equal(1, mesh.Weights.AsSpan(i * 4, 4).ToArray().Sum(), 3));
        for (int i = 0; i < mesh.Triangles.Length; i += 3)
        {
            Vector3 a = mesh.Points[mesh.Triangles[i]], b = mesh.Points[mesh.Triangles[i + 1]], c = mesh.Points[mesh.Triangles[i + 2]];
            Assert.True(Vector3.Dot(Vector3.Cross(b - a, c - a), mesh.Normals[mesh.Triangles[i]]) > 0);
        }
        Assert.Contains(mesh.Points, p => p.X < -0.45f);
        Assert.Contains(mesh.Points, p => p.X > 0.45f);
    }

    [Fact]
    public void Gear_is_put_on_by_the_names_of_bones_and_follows_them_wherever_they_hang()
    {
        var body = reader.Read("body").NewTemplate().Copy();
        var template = reader.Read("glove").NewTemplate();
        var glove = new SceneObject("worn", body).Add<ModelPart>();
        glove.TakeOver(template.GetInChildren<ModelPart>(hidden: true)[0]);
        glove.BindBones(body);

        var drawn = Assert.Single(Drawn());   // one look, one call
        int last = drawn.Mesh.Points.Length - 1;
        Assert.Equal(0, Vector3.Distance(Place(drawn, last), drawn.Mesh.Points[last]), 4);

        var arm = body.FindDeep("Bip01 L UpperArm");
        var before = Place(drawn, last);
        arm.LocalPosition += new Vector3(0, 1, 0);
        Assert.Equal(1, (Place(Drawn()[0], last) - before).Y, 3);
        arm.SetParent(new SceneObject("saddle") { Position = new(1, 0, 0) }, keepPlacement: false);
        Assert.Equal(0, Vector3.Distance(arm.Position + drawn.Mesh.Points[last] - new Vector3(-0.5f, 1.5f, 0), Place(Drawn()[0], last)), 4);

        glove.OwnMaterial.Glow = new(90, 0, 0);
        Assert.Equal([Color.Black, new(90, 0, 0)], Drawn().Select(d => d.Material.Glow).OrderBy(c => c.R));
        glove.Object.Destroy();
        Assert.Single(Drawn());
    }

    [Fact]
    public void A_series_fills_what_its_models_leave_open()
    {
        reader.Add("series", """
            model small
              part Hat
                ball 1
            model large
              part Hat
                ball 2
            model wearer
              with hat small
              part Body
                use {hat}
            series wearer-{1-3}
              like wearer
              with hat small large
            """);
        Assert.Equal([1, 1, 2, 1], new[] { "wearer", "wearer-1", "wearer-2", "wearer-3" }.Select(name => reader.Read(name).Parts[0].Mesh.Highest.Y));
    }

    [Fact]
    public void A_variant_has_its_own_colours_and_mistakes_name_their_line()
    {
        Assert.All(reader.Read("red-glove").Parts[0].Mesh.Colors, c => Assert.Equal(new(255, 0, 0), c));
        Assert.Null(reader.Read("unknown"));
        foreach (var (text, message) in new[]
        {
            ("model a\n  part P\n    ball 1 colour red", "test(3): 'ball' doesn't know 'colour'"),
            ("model a\n  part P\n    ball 1 color red", "test(3): there is no colour 'red'"),
            ("model a\n  worn body\n  part P\n    ball 1", "test(4): on which bone?"),
            ("model a\n  part P\n    tube\n      0 x", "test(4): there is no colour 'x'"),
            ("model a\n  like a", "test(2): 'a' is like itself"),
            ("model a\n  with hat", "test(2): 'with' takes a word and what stands for it"),
        })
        {
            var other = new ModelReader();
            other.Add("models", Text);
            other.Add("test", text);
            Assert.StartsWith(message, Assert.Throws<DescriptionException>(() => other.Read("a")).Message);
        }
    }
}

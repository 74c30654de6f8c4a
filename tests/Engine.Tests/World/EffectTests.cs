using System.Numerics;
using Xunit;

namespace Zererizoz.Engine.Tests;

public sealed class EffectTests : IDisposable
{
    readonly App app = new();
    readonly EffectReader reader = new();

    public EffectTests()
    {
        new SceneObject("eye") { Position = new(0, 0, -10) }.Add<Camera>();
        reader.Add("effects", """
            effect sparks
              color hot #ff0000
              streak  burst 8  life 0.4  speed 2  spread 0  color hot
              dot     rate 10  for 1  life 0.2  delay 0.5
            effect {ice,frost}-{1-2} like sparks
              color hot #0000ff
            effect mark
              ring  burst 1  life 1  facing ground  rotation 0 90 0  size 2 2
            """);
    }

    public void Dispose() => app.Dispose();

    List<WorldPass.Particle> After(float seconds)
    {
        for (; seconds > 0.001f; seconds -= 0.1f) app.Frame(Math.Min(seconds, 0.1f));
        return app.Picture.Passes.OfType<WorldPass>().Single().Particles;
    }

    static Vector3 Middle(WorldPass.Particle p) => (p.TopLeft + p.BottomRight) / 2;

    [Fact]
    public void Particles_fly_end_and_begin_anew_when_they_are_shown_again()
    {
        var effect = reader.NewTemplate("sparks").Copy();
        var early = After(0.2f);
        Assert.Equal(8, early.Count);
        Assert.All(early, p => Assert.Equal(0.4f, Middle(p).Y, 2));
        Assert.Empty(After(0.25f));
        Assert.Equal(2, After(0.25f).Count);     // the second cloud, two alive at a time
        Assert.True(effect.GetInChildren<Particles>()[1].IsPlaying);
        Assert.Empty(After(1.2f));
        Assert.DoesNotContain(effect.GetInChildren<Particles>(), p => p.IsPlaying);

        effect.Active = false;
        effect.Active = true;
        Assert.Equal(8, After(0.2f).Count);
        effect.Position = new(0, 0, -50);
        Assert.Empty(After(0.1f));
    }

    [Fact]
    public void A_start_rotation_turns_what_lies_on_the_ground()
    {
        var mark = reader.NewTemplate("mark").Copy().GetInChildren<Particles>()[0];
        Assert.Equal(new(1, 0, 1), Round(After(0.1f).Single().TopLeft));
        mark.StartRotation = default;
        Assert.Equal(new(-1, 0, 1), Round(After(0.1f).Single().TopLeft));

        static Vector3 Round(Vector3 v) => new(MathF.Round(v.X, 3), MathF.Round(v.Y, 3) + 0f, MathF.Round(v.Z, 3));
    }

    [Fact]
    public void One_description_serves_many_names_in_other_colours()
    {
        Assert.Equal(["sparks", "ice-1", "ice-2", "frost-1", "frost-2", "mark"], reader.Names);
        Assert.Equal(new(0, 0, 255), reader.NewTemplate("frost-2").GetInChildren<Particles>(hidden: true)[0].FirstColor);
        reader.Add("test", "effect bad\n  spark burst 1 lif 2");
        Assert.StartsWith("test(2): 'spark' doesn't know 'lif'", Assert.Throws<DescriptionException>(() => reader.NewTemplate("bad")).Message);
    }
}

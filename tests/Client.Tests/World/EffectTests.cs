using System.Numerics;
using Xunit;
using Zererizoz.Engine;

namespace Zererizoz.Client.Tests;

/// <summary>The small parts that effects and props are made of.</summary>
public sealed class EffectTests : IDisposable
{
    readonly App app = new();
    readonly SceneObject thing = new("thing"), eye = new("eye") { Position = new(0, 5, 10) };

    public EffectTests()
    {
        eye.Add<Camera>().IsMain = true;
        eye.LookAt(default);
    }

    public void Dispose() => app.Dispose();

    [Fact]
    public void Billboards_look_at_the_camera_or_only_turn_to_it()
    {
        var way = Vector3.Normalize(eye.Position);
        thing.Add<FixBillboard>();
        app.Frame(0.02f);
        Assert.True(Vector3.Distance(thing.Forward, way) < 1e-4f);
        thing.Get<FixBillboard>().fixedY = true;
        app.Frame(0.02f);
        Assert.True(Vector3.Distance(thing.Forward, Vector3.UnitZ) < 1e-4f);
        thing.Get<FixBillboard>().Destroy();
        thing.Add<HYBillboard>();
        app.Frame(0.02f);
        Assert.True(Vector3.Distance(thing.Forward, -way) < 1e-4f);
    }

    [Theory]
    [InlineData(CsVaduParticleBillboardManager.AXIS_TYPE.AXIS_FORWARD, 0, 0, 1)]
    [InlineData(CsVaduParticleBillboardManager.AXIS_TYPE.AXIS_BACK, 0, 0, -1)]
    [InlineData(CsVaduParticleBillboardManager.AXIS_TYPE.AXIS_RIGHT, 1, 0, 0)]
    [InlineData(CsVaduParticleBillboardManager.AXIS_TYPE.AXIS_LEFT, -1, 0, 0)]
    [InlineData(CsVaduParticleBillboardManager.AXIS_TYPE.AXIS_UP, 0, 1, 0)]
    [InlineData(CsVaduParticleBillboardManager.AXIS_TYPE.AXIS_DOWN, 0, -1, 0)]
    public void A_chosen_side_faces_the_camera(CsVaduParticleBillboardManager.AXIS_TYPE side, float x, float y, float z)
    {
        thing.Add<CsVaduParticleBillboardManager>().m_FrontAxis = side;
        app.Frame(0.02f);
        Assert.True(Vector3.Distance(Vector3.Transform(new(x, y, z), thing.Rotation), -eye.Forward) < 1e-4f);
    }

    [Theory]
    [InlineData(true, 0.6f)]
    [InlineData(false, 0)]
    public void A_texture_runs_over_its_mesh_for_ever_or_once(bool repeats, float end)
    {
        thing.Add<ModelPart>().Material = new();
        var scroller = thing.Add<CsVaduParticleUVAniManager>();
        (scroller.m_fScrollSpeedX, scroller.m_bRepeat) = (0.5f, repeats);
        for (int i = 0; i < 52; i++) app.Frame(0.1f);
        Assert.Equal(end, thing.Get<ModelPart>().Material.TextureOffset.X, 1e-3f);
        Assert.Equal(repeats, scroller.Enabled);
    }
}

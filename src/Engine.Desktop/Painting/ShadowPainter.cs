using System.Numerics;
using Silk.NET.OpenGL;

namespace Zererizoz.Engine.Desktop;

/// <summary>
/// Finds the sun's shadows. Those of the scenery are kept until the camera has moved far or the scenery changes; those of the
/// figures near the middle of the view are made in every frame.
/// </summary>
sealed class ShadowPainter : IDisposable
{
    /// <summary>Metres: how far the view may wander from the middle of the scenery's shadows, and how far along its rays the sun sees.</summary>
    const float Leeway = 16, Depth = 200;

    const int SceneryPixels = 2048, FigurePixels = 768;

    readonly GL gl;
    readonly Meshes meshes;
    readonly ShadowMap scenery, figures;
    readonly ShaderProgram standing, skinned;
    readonly List<MeshDraw> sceneryCasters = [];
    readonly Action<Matrix4x4> drawScenery, drawFigures;
    List<MeshDraw> figureCasters;
    Taken taken;
    Vector3 middle;
    Matrix4x4 sunView;

    /// <summary>What the scenery's shadows were made of.</summary>
    readonly record struct Taken(IScenery Scenery, int Version, Vector3 SunDirection, int Pixels);

    public ShadowPainter(GL gl, Meshes meshes)
    {
        (this.gl, this.meshes) = (gl, meshes);
        (scenery, figures) = (new(gl, slot: 1, reach: 56), new(gl, slot: 2, reach: 17));
        (standing, skinned) = (WorldShaders.ForShadows(gl, Needs.Nothing), WorldShaders.ForShadows(gl, Needs.Bones));
        drawScenery = toMap => Draw(sceneryCasters, standing, toMap);
        drawFigures = toMap => Draw(figureCasters, skinned, toMap);
    }

    /// <returns>the shadows that there are in this pass.</returns>
    public Needs Paint(WorldPass pass, Vector3 sunDirection)
    {
        if (pass.Scenery == null) return Needs.Nothing;
        int fineness = pass.HasFineShadows ? 2 : 1;
        var wanted = new Taken(pass.Scenery, pass.Scenery.Version, sunDirection, SceneryPixels * fineness);
        if (taken != wanted || Vector3.Distance(middle, pass.Focus) > Leeway) TakeScenery(wanted, pass.Focus);
        scenery.Use();
        if (pass.Casters.Count == 0) return Needs.SceneryShadows;
        figureCasters = pass.Casters;
        figures.Take(sunView, pass.Focus, FigurePixels * fineness, drawFigures);
        figures.Use();
        return Needs.SceneryShadows | Needs.FigureShadows;
    }

    void TakeScenery(Taken wanted, Vector3 around)
    {
        (taken, middle) = (wanted, around);
        var turned = Matrix4x4.CreateLookToLeftHanded(default, wanted.SunDirection, MathF.Abs(wanted.SunDirection.Y) > 0.99f ? Vector3.UnitZ : Vector3.UnitY);
        sunView = turned * Matrix4x4.CreateTranslation(0, 0, -Vector3.Dot(around, wanted.SunDirection)) * Matrix4x4.CreateScale(1, 1, 1 / Depth);
        wanted.Scenery.AddCasters(around, scenery.Reach * 1.3f, sceneryCasters);
        scenery.Take(sunView, around, wanted.Pixels, drawScenery);
        sceneryCasters.Clear();
    }

    void Draw(List<MeshDraw> casters, ShaderProgram program, Matrix4x4 toMap)
    {
        program.Use();
        program.Set("toScreen", toMap);
        foreach (var caster in casters)
        {
            if (caster.Material.TwoSided) gl.Disable(EnableCap.CullFace);
            else gl.Enable(EnableCap.CullFace);
            program.Place(caster);
            meshes.Draw(caster.Mesh);
        }
    }

    /// <summary>Tells a program where it finds the shadows.</summary>
    public void Describe(ShaderProgram program)
    {
        program.Set("sceneryShadows", scenery.Slot);
        program.Set("figureShadows", figures.Slot);
        program.Set("toShadows", scenery.From(sunView) * Matrix4x4.CreateScale(0.5f) * Matrix4x4.CreateTranslation(new(0.5f)));
        float scale = scenery.Reach / figures.Reach;
        program.Set("toFigureShadows", new Vector3(new Vector2(0.5f - scale / 2) + (scenery.Middle - figures.Middle) / (2 * figures.Reach), scale));
    }

    public void Dispose()
    {
        scenery.Dispose();
        figures.Dispose();
        standing.Dispose();
        skinned.Dispose();
    }
}

using System.Numerics;
using Raylib_cs;

namespace Zererizoz.Engine.Desktop;

/// <summary>Paints the world through one camera: what is solid, the sky behind it, and what is see-through before both.</summary>
sealed class WorldPainter(Textures textures) : IDisposable
{
    const int FrontFaces = 0, BackFaces = 1;

    readonly Meshes meshes = new();
    readonly ShaderProgram standing = new(WorldShaders.Mesh(1), WorldShaders.Surface);
    readonly ShaderProgram skinned = new(WorldShaders.Mesh(Mesh.MostBones), WorldShaders.Surface);
    readonly SkyPainter sky = new();
    readonly ParticlePainter particles = new(textures);

    // What the card was told last, so that it isn't told again.
    ShaderProgram program;
    Material material;
    Mesh mesh;
    Matrix4x4[] bones;

    public void Paint(WorldPass pass, PixelArea area)
    {
        if (area.IsEmpty) return;
        var surroundings = pass.Surroundings ?? new();
        Clear(pass.Background, area);
        Rlgl.EnableDepthTest();
        // The engine's triangles run clockwise seen from outside, which the card takes for a back.
        Rlgl.SetCullFace(FrontFaces);
        var toScreen = pass.View * pass.Projection * FullDepth;
        foreach (var each in (ReadOnlySpan<ShaderProgram>)[standing, skinned, particles.Program]) Describe(each, surroundings, toScreen);

        Rlgl.DisableColorBlend();
        Draw(pass.Solid);
        if (pass.Background == null) sky.Paint(pass, surroundings);
        Rlgl.EnableColorBlend();
        Rlgl.DisableDepthMask();
        Draw(pass.SeeThrough);
        particles.Paint(pass.Particles);

        Rlgl.EnableDepthMask();
        Rlgl.DisableDepthTest();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetCullFace(BackFaces);
        Rlgl.DisableVertexArray();
    }

    /// <summary>The engine's projections end at depth 0 nearby, the card's range begins at -1.</summary>
    static readonly Matrix4x4 FullDepth = new(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 2, 0, 0, 0, -1, 1);

    /// <summary>Each view has its own depths. A clear background leaves the colours that are there.</summary>
    static void Clear(Color? background, PixelArea area)
    {
        Rlgl.Viewport(area.X, area.Y, area.Width, area.Height);
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(area.X, area.Y, area.Width, area.Height);
        bool isPainted = background is { A: > 0 };
        if (isPainted) Rlgl.ClearColor(background.Value.R, background.Value.G, background.Value.B, 255);
        else Rlgl.ColorMask(false, false, false, false);
        Rlgl.ClearScreenBuffers();
        if (!isPainted) Rlgl.ColorMask(true, true, true, true);
        Rlgl.DisableScissorTest();
    }

    static void Describe(ShaderProgram program, Surroundings surroundings, in Matrix4x4 toScreen)
    {
        program.Use();
        program.Set("toScreen", toScreen);
        program.Set("sunDirection", surroundings.SunDirection);
        program.Set("sun", surroundings.Sun.ToVector().AsVector3());
        program.Set("shade", surroundings.Shade.ToVector().AsVector3());
        program.Set("fog", surroundings.Fog.ToVector().AsVector3());
        program.Set("fogReach", new Vector2(surroundings.FogStart, 1 / MathF.Max(surroundings.FogEnd - surroundings.FogStart, 0.01f)));
        program.Set("hides", 1);
    }

    void Draw(List<MeshDraw> draws)
    {
        (program, material, mesh, bones) = (null, null, null, null);
        foreach (var draw in draws)
        {
            if (draw.Mesh.Triangles.Length == 0) continue;
            Use(draw.Mesh.IsSkinned && draw.Bones != null ? skinned : standing);
            Use(draw.Material);
            Place(draw);
            var copy = meshes.Find(draw.Mesh); // may load it, which changes what the card holds ready
            if (!ReferenceEquals(mesh, draw.Mesh)) Rlgl.EnableVertexArray(copy.Array);
            mesh = draw.Mesh;
            unsafe { Rlgl.DrawVertexArrayElements(0, copy.Count, null); }
        }
    }

    void Use(ShaderProgram next)
    {
        if (ReferenceEquals(program, next)) return;
        program = next;
        program.Use();
        (material, bones) = (null, null);
    }

    void Use(Material next)
    {
        if (ReferenceEquals(material, next)) return;
        material = next;
        textures.Use(next.Texture);
        program.Set("materialColor", next.Color.Premultiplied.ToVector());
        program.Set("glow", next.Glow.ToVector().AsVector3());
        program.Set("textureArea", new Vector4(next.TextureScale, next.TextureOffset.X, next.TextureOffset.Y));
        program.Set("isLit", next.IsLit ? 1 : 0);
        program.Set("hides", next.Surface == Surface.Light ? 0 : 1);
        if (next.TwoSided) Rlgl.DisableBackfaceCulling();
        else Rlgl.EnableBackfaceCulling();
    }

    void Place(in MeshDraw draw)
    {
        if (ReferenceEquals(program, standing))
        {
            program.Set("places", draw.World);
            return;
        }
        if (ReferenceEquals(bones, draw.Bones)) return;
        bones = draw.Bones;
        program.Set("places", bones.AsSpan(0, Math.Min(bones.Length, Mesh.MostBones)));
    }

    public void EndFrame() => meshes.EndFrame();

    public void Dispose()
    {
        meshes.Dispose();
        standing.Dispose();
        skinned.Dispose();
        sky.Dispose();
        particles.Dispose();
    }
}

using System.Numerics;
using Silk.NET.OpenGL;

namespace Zererizoz.Engine.Desktop;

/// <summary>Paints the world through one camera: the shadows, what is solid, the sky behind it, and what is see-through before both.</summary>
sealed class WorldPainter : IDisposable
{
    /// <summary>A height that nothing comes near.</summary>
    const float FarBelow = -10_000;

    readonly GL gl;
    readonly Textures textures;
    readonly Meshes meshes;
    readonly Dictionary<Needs, ShaderProgram> programs = [];
    readonly SkyPainter sky;
    readonly ShadowPainter shadows;
    readonly ParticlePainter particles;

    WorldPass pass;
    Surroundings surroundings;
    Needs shadowNeeds;

    // What the card was told last, so that it isn't told again.
    readonly HashSet<Needs> described = [];
    ShaderProgram program;
    Material material;

    public WorldPainter(GL gl, Textures textures)
    {
        (this.gl, this.textures, meshes) = (gl, textures, new(gl));
        (sky, shadows, particles) = (new(gl), new(gl, meshes), new(gl, textures));
    }

    public void Paint(WorldPass next, PixelArea area)
    {
        if (area.IsEmpty) return;
        (pass, surroundings) = (next, next.Surroundings ?? new());
        described.Clear();
        gl.Enable(EnableCap.DepthTest);
        // The engine's triangles run clockwise seen from outside, which the card takes for a back. So it is the far side of a thing
        // that casts its shadow, and the near side never falls into it.
        shadowNeeds = shadows.Paint(pass, surroundings.SunDirection);
        gl.CullFace(TriangleFace.Front);
        Clear(pass.Background, area);

        gl.Disable(EnableCap.Blend);
        Draw(pass.Solid);
        if (pass.Background == null) sky.Paint(pass, surroundings);
        gl.Enable(EnableCap.Blend);
        gl.DepthMask(false);
        Draw(pass.SeeThrough);
        DescribeView(particles.Program);
        particles.Paint(pass.Particles);
        gl.DepthMask(true);
        PaintVeils();

        gl.Disable(EnableCap.DepthTest);
        gl.CullFace(TriangleFace.Back);
    }

    /// <summary>The first round finds what is in front, and the second one paints only that.</summary>
    void PaintVeils()
    {
        if (pass.Veils.Count == 0) return;
        gl.ColorMask(false, false, false, false);
        Draw(pass.Veils);
        gl.ColorMask(true, true, true, true);
        Draw(pass.Veils);
    }

    /// <summary>The engine's projections end at depth 0 nearby, the card's range begins at -1.</summary>
    static readonly Matrix4x4 FullDepth = new(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 2, 0, 0, 0, -1, 1);

    /// <summary>Each view has its own depths. A clear background leaves the colours that are there.</summary>
    void Clear(Color? background, PixelArea area)
    {
        gl.Viewport(area.X, area.Y, (uint)area.Width, (uint)area.Height);
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor(area.X, area.Y, (uint)area.Width, (uint)area.Height);
        if (background is { A: > 0 } color) gl.ClearColor(color.R / 255f, color.G / 255f, color.B / 255f, 1);
        else gl.ColorMask(false, false, false, false);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
        gl.ColorMask(true, true, true, true);
        gl.Disable(EnableCap.ScissorTest);
    }

    void DescribeView(ShaderProgram to)
    {
        to.Use();
        to.Set("toScreen", pass.View * pass.Projection * FullDepth);
        to.Set("fog", surroundings.Fog.ToVector().AsVector3());
        to.Set("fogReach", new Vector2(surroundings.FogStart, 1 / MathF.Max(surroundings.FogEnd - surroundings.FogStart, 0.01f)));
    }

    void DescribeLight()
    {
        program.Set("eye", Matrix4x4.Invert(pass.View, out var camera) ? camera.Translation : default);
        program.Set("sunDirection", surroundings.SunDirection);
        program.Set("sun", surroundings.Sun.ToVector().AsVector3());
        program.Set("shade", surroundings.Shade.ToVector().AsVector3());
        int count = Math.Min(pass.Lamps.Count, WorldPass.MostLamps);
        Span<Vector4> places = stackalloc Vector4[count], colors = stackalloc Vector4[count];
        for (int i = 0; i < count; i++) (places[i], colors[i]) = (new(pass.Lamps[i].Place, 1 / pass.Lamps[i].Reach), new(pass.Lamps[i].Color, 1));
        program.Set("lampCount", count);
        program.Set("lampPlaces", places);
        program.Set("lampColors", colors);
        shadows.Describe(program);
    }

    void Draw(List<MeshDraw> draws)
    {
        program = null;
        foreach (var draw in draws)
        {
            Use(NeedsOf(draw));
            Use(draw.Material);
            program.Place(draw);
            program.Set("foot", draw.IsScenery ? draw.World.M42 : FarBelow);
            meshes.Draw(draw.Mesh);
        }
    }

    Needs NeedsOf(in MeshDraw draw)
    {
        var surface = draw.Mesh.IsSoil ? Needs.Soil : draw.Material.Texture != null ? Needs.Picture : Needs.Nothing;
        if (!draw.HasBones) return surface | shadowNeeds;
        // A figure's own shadow would be too coarse on it.
        return surface | Needs.Bones | (pass.HasRims ? Needs.Rim : Needs.Nothing) | shadowNeeds & Needs.SceneryShadows;
    }

    void Use(Needs needs)
    {
        if (!programs.TryGetValue(needs, out var next)) programs[needs] = next = WorldShaders.ForMeshes(gl, needs);
        if (ReferenceEquals(program, next)) return;
        (program, material) = (next, null);
        program.Use();
        if (!described.Add(needs)) return;
        DescribeView(program);
        DescribeLight();
    }

    void Use(Material next)
    {
        if (ReferenceEquals(material, next)) return;
        material = next;
        if (next.Texture != null) textures.Use(next.Texture);
        program.Set("materialColor", next.Color.Premultiplied.ToVector());
        program.Set("glow", next.Glow.ToVector().AsVector3());
        program.Set("textureArea", new Vector4(next.TextureScale, next.TextureOffset.X, next.TextureOffset.Y));
        program.Set("isLit", next.IsLit ? 1f : 0);
        program.Set("hides", next.Surface == Surface.Light ? 0 : 1f);
        program.Set("shore", next.Shore is { } shore ? shore.Foam.ToVector() with { W = shore.Height } : new(0, 0, 0, FarBelow));
        if (next.TwoSided) gl.Disable(EnableCap.CullFace);
        else gl.Enable(EnableCap.CullFace);
    }

    public void EndFrame() => meshes.EndFrame();

    public void Dispose()
    {
        meshes.Dispose();
        foreach (var each in programs.Values) each.Dispose();
        shadows.Dispose();
        sky.Dispose();
        particles.Dispose();
    }
}

/*
 * Turns each particle into four corners in an array that is kept between calls, sends them through
 * QuadBuffers and draws neighbours with the same texture in one call. The public Paint splits long
 * lists into parts that 16-bit corner numbers can reach; the private one fills, sends and draws a
 * part. Depth testing and the program's uniforms are left as the caller set them.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Zererizoz.Engine.Desktop;

/// <summary>Paints billboards, trails and particles in the order in which they come.</summary>
sealed class ParticlePainter(GL gl, Textures textures) : IDisposable
{
    readonly record struct Corner(Vector3 Point, Vector2 Texture, Color Color);

    readonly QuadBuffers<Corner> buffers = new(gl, new(0, 3, 0), new(1, 2, 12), new(2, 4, 20, IsBytes: true));
    /// <summary>
    /// Grows but never shrinks: 300 particles need 1200 corners, so 1024 becomes 2048.
    /// </summary>
    Corner[] corners = new Corner[1024];

    public ShaderProgram Program { get; } = WorldShaders.ForParticles(gl);

    public void Paint(List<WorldPass.Particle> particles)
    {
        if (particles.Count == 0) return;
        Program.Use();
        gl.Disable(EnableCap.CullFace);
        // With 20000 particles the parts are 0 to 16384 and 16384 to 20000.
        for (int first = 0; first < particles.Count; first += QuadBuffers<Corner>.MostQuads)
            Paint(particles, first, Math.Min(particles.Count, first + QuadBuffers<Corner>.MostQuads));
    }

    void Paint(List<WorldPass.Particle> particles, int first, int end)
    {
        int count = (end - first) * 4;
        if (corners.Length < count) corners = new Corner[Math.Max(count, corners.Length * 2)];
        for (int i = first; i < end; i++) Fill(particles[i], corners.AsSpan((i - first) * 4, 4));
        buffers.Send(corners.AsSpan(0, count));
        // Only neighbours are joined, never sorted by texture, since blending depends on the
        // order. Textures A, A, B, A take three calls.
        for (int from = first, to; from < end; from = to)
        {
            var texture = particles[from].Texture;
            for (to = from + 1; to < end && ReferenceEquals(particles[to].Texture, texture);) to++;
            textures.Use(texture);
            // Quads are counted from the start of what was sent, not of the list.
            buffers.Draw(from - first, to - from);
        }
    }

    static void Fill(in WorldPass.Particle particle, Span<Corner> quad)
    {
        // Without alpha a premultiplied colour hides nothing and only adds its light.
        var color = particle.Blending == Blending.Add ? particle.Color with { A = 0 } : particle.Color;
        // The engine counts areas from below, the rows of a texture run from above.
        var area = particle.TextureArea;
        // An area from 0.25 up to 0.5 gives bottom 0.75 and top 0.5.
        float left = area.X, right = area.Right, top = 1 - area.Top, bottom = 1 - area.Y;
        quad[0] = new(particle.TopLeft, new(left, top), color);
        quad[1] = new(particle.BottomLeft, new(left, bottom), color);
        quad[2] = new(particle.BottomRight, new(right, bottom), color);
        quad[3] = new(particle.TopRight, new(right, top), color);
    }

    public void Dispose()
    {
        buffers.Dispose();
        Program.Dispose();
    }
}

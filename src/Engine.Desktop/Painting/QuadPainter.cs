using System.Numerics;
using Raylib_cs;

namespace Zererizoz.Engine.Desktop;

/// <summary>
/// Paints the interface. The corners go to the graphics card just as the engine keeps them, so a pass costs one copy, and
/// one call for each change of texture or clipping.
/// </summary>
sealed class QuadPainter(Textures textures) : IDisposable
{
    const string Corners = """
        #version 330
        layout(location = 0) in vec2 point;
        layout(location = 1) in vec2 texturePoint;
        layout(location = 2) in vec4 color;
        uniform vec2 size;
        out vec2 place;
        out vec4 tint;
        void main()
        {
            place = texturePoint;
            tint = color;
            gl_Position = vec4(point / size * 2.0 - 1.0, 0.0, 1.0);
        }
        """;

    const string Pixels = """
        #version 330
        uniform sampler2D picture;
        in vec2 place;
        in vec4 tint;
        out vec4 color;
        void main()
        {
            color = texture(picture, place) * tint;
        }
        """;

    readonly ShaderProgram program = new(Corners, Pixels);
    readonly QuadBuffers<Corner> buffers = new(new(0, 2, 0), new(1, 2, 8), new(2, 4, 16, IsBytes: true));

    public void Paint(QuadPass pass, PixelArea area)
    {
        if (pass.Batches.Count == 0 || area.IsEmpty) return;
        Rlgl.Viewport(area.X, area.Y, area.Width, area.Height);
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        program.Use();
        program.Set("size", pass.Size);
        int quads = pass.Corners.Length / 4, batch = 0;
        for (int first = 0; first < quads; first += QuadBuffers<Corner>.MostQuads)
            batch = PaintPart(pass, area, batch, first, Math.Min(quads, first + QuadBuffers<Corner>.MostQuads));
        Rlgl.DisableScissorTest();
        Rlgl.DisableVertexArray();
    }

    /// <returns>the first batch that reaches beyond the part.</returns>
    int PaintPart(QuadPass pass, PixelArea area, int batch, int first, int end)
    {
        buffers.Send(pass.Corners[(first * 4)..(end * 4)]);
        for (; batch < pass.Batches.Count; batch++)
        {
            var b = pass.Batches[batch];
            int from = Math.Max(b.FirstQuad, first), to = Math.Min(b.FirstQuad + b.QuadCount, end);
            if (from < to && Clip(b.Clip, pass.Size, area))
            {
                textures.Use(b.Texture);
                QuadBuffers<Corner>.Draw(from - first, to - from);
            }
            if (b.FirstQuad + b.QuadCount > end) break;
        }
        return batch;
    }

    /// <returns>whether anything is left to see.</returns>
    static bool Clip(Area? clip, Vector2 size, PixelArea area)
    {
        if (clip is not { } c)
        {
            Rlgl.DisableScissorTest();
            return true;
        }
        var pixels = area.Part(new(c.X / size.X, c.Y / size.Y, c.Width / size.X, c.Height / size.Y)).Overlap(area);
        if (pixels.IsEmpty) return false;
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(pixels.X, pixels.Y, pixels.Width, pixels.Height);
        return true;
    }

    public void Dispose()
    {
        buffers.Dispose();
        program.Dispose();
    }
}

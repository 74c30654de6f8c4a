/*
 * Draws a pass's batches of textured quads, and also stretches a finished texture over an area.
 * Both ways go through Begin, which sets the viewport, the state and the program, and then send
 * corners before drawing from them. Paint cuts the corners into parts of at most MostQuads and
 * hands the batch at which one part stopped to the next; PaintPart clips and draws each batch's
 * share.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Zererizoz.Engine.Desktop;

/// <summary>
/// Paints the interface. The corners go to the graphics card just as the engine keeps them, so a pass costs one copy, and
/// one call for each change of texture or clipping.
/// </summary>
sealed class QuadPainter(GL gl, Textures textures) : IDisposable
{
    /// <summary>
    /// Maps points from 0 to size onto -1 to 1, with y upwards: for a size of 800 by 600, the point
    /// (400, 300) lands in the middle.
    /// </summary>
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

    readonly ShaderProgram program = new(gl, Corners, Pixels);
    /// <summary>
    /// Offsets in bytes within the engine's corner: two floats of point, two of texture point, four
    /// colour bytes.
    /// </summary>
    readonly QuadBuffers<Corner> buffers = new(gl, new(0, 2, 0), new(1, 2, 8), new(2, 4, 16, IsBytes: true));

    public void Paint(QuadPass pass, PixelArea area)
    {
        if (pass.Batches.Count == 0 || area.IsEmpty) return;
        Begin(area, pass.Size);
        int quads = pass.Corners.Length / 4, batch = 0;
        for (int first = 0; first < quads; first += QuadBuffers<Corner>.MostQuads)
            batch = PaintPart(pass, area, batch, first, Math.Min(quads, first + QuadBuffers<Corner>.MostQuads));
        // Clipping left on would also limit later clears and passes.
        gl.Disable(EnableCap.ScissorTest);
    }

    /// <summary>Stretches what the card has painted into a texture over a part of the window.</summary>
    public void Show(uint texture, PixelArea area)
    {
        Begin(area, Vector2.One);
        gl.BindTexture(TextureTarget.Texture2D, texture);
        // With a size of one, the corners 0 and 1 reach the viewport's edges and serve as texture
        // points too. White leaves the texture's colours as they are.
        buffers.Send([Corner(0, 1), Corner(0, 0), Corner(1, 0), Corner(1, 1)]);
        buffers.Draw(0, 1);

        static Corner Corner(float x, float y) => new(new(x, y), new(x, y), Color.White);
    }

    void Begin(PixelArea area, Vector2 size)
    {
        gl.Viewport(area.X, area.Y, (uint)area.Width, (uint)area.Height);
        // Without depth, later quads cover earlier ones.
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        program.Use();
        program.Set("size", size);
    }

    /// <returns>the first batch that reaches beyond the part.</returns>
    int PaintPart(QuadPass pass, PixelArea area, int batch, int first, int end)
    {
        buffers.Send(pass.Corners[(first * 4)..(end * 4)]);
        // Relies on batches in rising order of quads. A batch of 1000 quads from 16000 draws 384
        // in the first part; the loop stops without passing it, and the second part draws the
        // other 616 from its own quad 0.
        for (; batch < pass.Batches.Count; batch++)
        {
            var b = pass.Batches[batch];
            int from = Math.Max(b.FirstQuad, first), to = Math.Min(b.FirstQuad + b.QuadCount, end);
            if (from < to && Clip(b.Clip, pass.Size, area))
            {
                textures.Use(b.Texture);
                buffers.Draw(from - first, to - from);
            }
            if (b.FirstQuad + b.QuadCount > end) break;
        }
        return batch;
    }

    /// <returns>whether anything is left to see.</returns>
    bool Clip(Area? clip, Vector2 size, PixelArea area)
    {
        if (clip is not { } c)
        {
            gl.Disable(EnableCap.ScissorTest);
            return true;
        }
        // The clip is in the pass's units, so dividing by size gives the fractions that Part turns
        // into window pixels. The overlap keeps it inside the pass's area.
        var pixels = area.Part(new(c.X / size.X, c.Y / size.Y, c.Width / size.X, c.Height / size.Y)).Overlap(area);
        if (pixels.IsEmpty) return false;
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor(pixels.X, pixels.Y, (uint)pixels.Width, (uint)pixels.Height);
        return true;
    }

    public void Dispose()
    {
        buffers.Dispose();
        program.Dispose();
    }
}

using System.Numerics;
using Raylib_cs;

namespace Zererizoz.Engine.Desktop;

/// <summary>
/// Paints the interface. The corners go to the graphics card just as the engine keeps them, so a pass costs one copy, and
/// one call for each change of texture or clipping.
/// </summary>
sealed unsafe class QuadPainter : IDisposable
{
    /// <summary>Corners are numbered with 16 bits.</summary>
    const int MostQuads = 65536 / 4;

    const int Float = 0x1406, UnsignedByte = 0x1401;

    const string Corners = """
        #version 330
        layout(location = 0) in vec2 point;
        layout(location = 1) in vec2 texturePoint;
        layout(location = 3) in vec4 color;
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

    readonly Textures textures;
    readonly ShaderProgram program = new(Corners, Pixels);
    readonly int sizePlace;
    readonly uint numbers;

    /// <summary>Used in turn: the card may still be reading the ones before.</summary>
    readonly Buffer[] buffers = new Buffer[12];
    int nextBuffer;

    struct Buffer
    {
        public uint Array, Corners;
        public int Quads;
    }

    public QuadPainter(Textures textures)
    {
        this.textures = textures;
        sizePlace = program.Find("size");
        numbers = MakeNumbers();
    }

    static uint MakeNumbers()
    {
        var numbers = new ushort[MostQuads * 6];
        for (int quad = 0; quad < MostQuads; quad++)
        {
            ReadOnlySpan<int> corners = [0, 1, 2, 0, 2, 3];
            for (int i = 0; i < 6; i++) numbers[quad * 6 + i] = (ushort)(quad * 4 + corners[i]);
        }
        fixed (ushort* data = numbers) return Rlgl.LoadVertexBufferElement(data, numbers.Length * sizeof(ushort), false);
    }

    public void Paint(QuadPass pass, PixelArea area)
    {
        if (pass.Batches.Count == 0 || area.IsEmpty) return;
        Rlgl.Viewport(area.X, area.Y, area.Width, area.Height);
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableShader(program.Id);
        var size = pass.Size;
        Rlgl.SetUniform(sizePlace, &size, (int)ShaderUniformDataType.Vec2, 1);
        Rlgl.ActiveTextureSlot(0);
        int quads = pass.Corners.Length / 4, batch = 0;
        for (int first = 0; first < quads; first += MostQuads)
            batch = PaintPart(pass, area, batch, first, Math.Min(quads, first + MostQuads));
        Rlgl.DisableScissorTest();
        Rlgl.DisableVertexArray();
    }

    /// <returns>the first batch that reaches beyond the part.</returns>
    int PaintPart(QuadPass pass, PixelArea area, int batch, int first, int end)
    {
        Send(pass.Corners[(first * 4)..(end * 4)]);
        for (; batch < pass.Batches.Count; batch++)
        {
            var b = pass.Batches[batch];
            int from = Math.Max(b.FirstQuad, first), to = Math.Min(b.FirstQuad + b.QuadCount, end);
            if (from < to && Clip(b.Clip, pass.Size, area))
            {
                Rlgl.EnableTexture(textures.Find(b.Texture).Id);
                Rlgl.DrawVertexArrayElements((from - first) * 6, (to - from) * 6, null);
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

    void Send(ReadOnlySpan<Corner> corners)
    {
        ref var buffer = ref buffers[nextBuffer];
        nextBuffer = (nextBuffer + 1) % buffers.Length;
        if (buffer.Quads * 4 < corners.Length) Enlarge(ref buffer, corners.Length / 4);
        Rlgl.EnableVertexArray(buffer.Array);
        fixed (Corner* data = corners) Rlgl.UpdateVertexBuffer(buffer.Corners, data, corners.Length * sizeof(Corner), 0);
    }

    void Enlarge(ref Buffer buffer, int quads)
    {
        Release(buffer);
        buffer.Quads = Math.Min(MostQuads, (int)BitOperations.RoundUpToPowerOf2((uint)Math.Max(quads, 64)));
        buffer.Array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(buffer.Array);
        buffer.Corners = Rlgl.LoadVertexBuffer(null, buffer.Quads * 4 * sizeof(Corner), true);
        Attribute(0, 2, Float, false, 0);
        Attribute(1, 2, Float, false, sizeof(Vector2));
        Attribute(3, 4, UnsignedByte, true, 2 * sizeof(Vector2));
        Rlgl.EnableVertexBufferElement(numbers);
    }

    static void Attribute(uint place, int count, int type, bool toOne, int offset)
    {
        Rlgl.SetVertexAttribute(place, count, type, toOne, sizeof(Corner), offset);
        Rlgl.EnableVertexAttribute(place);
    }

    static void Release(Buffer buffer)
    {
        if (buffer.Quads == 0) return;
        Rlgl.UnloadVertexArray(buffer.Array);
        Rlgl.UnloadVertexBuffer(buffer.Corners);
    }

    public void Dispose()
    {
        foreach (var buffer in buffers) Release(buffer);
        Rlgl.UnloadVertexBuffer(numbers);
        program.Dispose();
    }
}

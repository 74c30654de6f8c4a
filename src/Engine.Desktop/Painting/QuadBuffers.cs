/*
 * Streams quads through a ring of vertex arrays with their own corner buffers, which all share one
 * buffer of corner numbers. Send takes the next buffer of the ring, enlarges it if needed, fills
 * it and leaves its vertex array bound; Draw then draws any range of those quads, so it must come
 * after Send with no other vertex array bound between. CornerPart describes the corner's layout to
 * the card, for these buffers and for meshes.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Zererizoz.Engine.Desktop;

/// <summary>One value of a corner: where the shader finds it, how many numbers it has, and where it begins.</summary>
readonly record struct CornerPart(uint Place, int Count, int Offset, bool IsBytes = false, bool IsWhole = false)
{
    public void Enable(GL gl, int cornerSize)
    {
        // Bytes are scaled so that 255 arrives as 1.0, unless they are whole: then 7 arrives as
        // 7.0.
        gl.VertexAttribPointer(Place, Count, IsBytes ? VertexAttribPointerType.UnsignedByte : VertexAttribPointerType.Float,
            IsBytes && !IsWhole, (uint)cornerSize, Offset);
        gl.EnableVertexAttribArray(Place);
    }
}

/// <summary>Takes quads to the graphics card that are new in every frame.</summary>
sealed unsafe class QuadBuffers<TCorner>(GL gl, params CornerPart[] parts) : IDisposable where TCorner : unmanaged
{
    /// <summary>At once: corners are numbered with 16 bits.</summary>
    public const int MostQuads = 65536 / 4;

    readonly uint numbers = MakeNumbers(gl);

    /// <summary>Used in turn: the card may still be reading the ones before.</summary>
    readonly Buffer[] buffers = new Buffer[12];
    int next;

    struct Buffer
    {
        public uint Array, Corners;
        /// <summary>
        /// Room in quads; 0 means that nothing has been made on the card yet.
        /// </summary>
        public int Quads;
    }

    static uint MakeNumbers(GL gl)
    {
        var numbers = new ushort[MostQuads * 6];
        for (int quad = 0; quad < MostQuads; quad++)
        {
            ReadOnlySpan<int> corners = [0, 1, 2, 0, 2, 3];
            // Quad 1 gets 4, 5, 6, 4, 6, 7. The last quad, 16383, ends at 65535, the highest
            // number that 16 bits hold.
            for (int i = 0; i < 6; i++) numbers[quad * 6 + i] = (ushort)(quad * 4 + corners[i]);
        }
        uint buffer = gl.GenBuffer();
        // Bound as an array buffer, because binding an element buffer would change whichever
        // vertex array is bound.
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        gl.BufferData<ushort>(BufferTargetARB.ArrayBuffer, numbers, BufferUsageARB.StaticDraw);
        return buffer;
    }

    /// <summary>Makes these quads, four corners each, the ones that <see cref="Draw"/> means.</summary>
    public void Send(ReadOnlySpan<TCorner> corners)
    {
        // By reference, so that Enlarge replaces the entry in the ring and not a copy of it.
        ref var buffer = ref buffers[next];
        next = (next + 1) % buffers.Length;
        if (buffer.Quads * 4 < corners.Length) Enlarge(ref buffer, corners.Length / 4);
        gl.BindVertexArray(buffer.Array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer.Corners);
        gl.BufferSubData(BufferTargetARB.ArrayBuffer, 0, corners);
    }

    /// <summary>
    /// Six numbers of two bytes make 12 bytes a quad, so quad 10 begins at byte 120.
    /// </summary>
    public void Draw(int firstQuad, int quads) =>
        gl.DrawElements(PrimitiveType.Triangles, (uint)quads * 6, DrawElementsType.UnsignedShort, (void*)(firstQuad * 6 * sizeof(ushort)));

    /// <summary>
    /// Rounds up so that slowly growing numbers seldom need new buffers: 100 quads get room for
    /// 128, 10 get 64, and none more than MostQuads.
    /// </summary>
    void Enlarge(ref Buffer buffer, int quads)
    {
        Release(buffer);
        buffer = new()
        {
            Array = gl.GenVertexArray(), Corners = gl.GenBuffer(),
            Quads = Math.Min(MostQuads, (int)BitOperations.RoundUpToPowerOf2((uint)Math.Max(quads, 64))),
        };
        gl.BindVertexArray(buffer.Array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer.Corners);
        gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(buffer.Quads * 4 * sizeof(TCorner)), null, BufferUsageARB.DynamicDraw);
        foreach (var part in parts) part.Enable(gl, sizeof(TCorner));
        // The vertex array remembers this binding, so Send need not repeat it.
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, numbers);
    }

    void Release(Buffer buffer)
    {
        if (buffer.Quads == 0) return;
        gl.DeleteVertexArray(buffer.Array);
        gl.DeleteBuffer(buffer.Corners);
    }

    public void Dispose()
    {
        foreach (var buffer in buffers) Release(buffer);
        gl.DeleteBuffer(numbers);
    }
}

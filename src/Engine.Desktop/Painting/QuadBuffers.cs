using System.Numerics;
using Raylib_cs;

namespace Zererizoz.Engine.Desktop;

/// <summary>One value of a corner: where the shader finds it, how many numbers it has, and where it begins.</summary>
readonly record struct CornerPart(uint Place, int Count, int Offset, bool IsBytes = false, bool IsWhole = false)
{
    const int Float = 0x1406, UnsignedByte = 0x1401;

    public void Enable(int cornerSize)
    {
        Rlgl.SetVertexAttribute(Place, Count, IsBytes ? UnsignedByte : Float, IsBytes && !IsWhole, cornerSize, Offset);
        Rlgl.EnableVertexAttribute(Place);
    }
}

/// <summary>Takes quads to the graphics card that are new in every frame.</summary>
sealed unsafe class QuadBuffers<TCorner>(params CornerPart[] parts) : IDisposable where TCorner : unmanaged
{
    /// <summary>At once: corners are numbered with 16 bits.</summary>
    public const int MostQuads = 65536 / 4;

    readonly uint numbers = MakeNumbers();

    /// <summary>Used in turn: the card may still be reading the ones before.</summary>
    readonly Buffer[] buffers = new Buffer[12];
    int next;

    struct Buffer
    {
        public uint Array, Corners;
        public int Quads;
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

    /// <summary>Makes these quads, four corners each, the ones that <see cref="Draw"/> means.</summary>
    public void Send(ReadOnlySpan<TCorner> corners)
    {
        ref var buffer = ref buffers[next];
        next = (next + 1) % buffers.Length;
        if (buffer.Quads * 4 < corners.Length) Enlarge(ref buffer, corners.Length / 4);
        Rlgl.EnableVertexArray(buffer.Array);
        fixed (TCorner* data = corners) Rlgl.UpdateVertexBuffer(buffer.Corners, data, corners.Length * sizeof(TCorner), 0);
    }

    public static void Draw(int firstQuad, int quads) => Rlgl.DrawVertexArrayElements(firstQuad * 6, quads * 6, null);

    void Enlarge(ref Buffer buffer, int quads)
    {
        Release(buffer);
        buffer.Quads = Math.Min(MostQuads, (int)BitOperations.RoundUpToPowerOf2((uint)Math.Max(quads, 64)));
        buffer.Array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(buffer.Array);
        buffer.Corners = Rlgl.LoadVertexBuffer(null, buffer.Quads * 4 * sizeof(TCorner), true);
        foreach (var part in parts) part.Enable(sizeof(TCorner));
        Rlgl.EnableVertexBufferElement(numbers);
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
    }
}

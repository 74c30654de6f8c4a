/*
 * Keeps a vertex array and two buffers on the graphics card for a mesh and draws from them. Draw
 * gets the copy through the inherited Find; Make, Update and Release supply the steps for
 * building, refreshing and freeing one. Make and Update share Fill, which rebuilds a copy whole,
 * so changing a mesh's data shows only once its Version changes too.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Zererizoz.Engine.Desktop;

sealed class CardMesh
{
    public uint Array, Corners, Numbers;
    /// <summary>
    /// Count is in corner numbers, not triangles, because DrawElements wants it so.
    /// </summary>
    public int Count, Version;
}

sealed unsafe class Meshes(GL gl) : CardCopies<Mesh, CardMesh>
{
    /// <summary>
    /// The offsets follow the fields of Corner: 12 bytes of point, 8 of texture point and 12 of
    /// normal put the colour at 32. Change both together.
    /// </summary>
    static readonly CornerPart[] Parts =
    [
        new(0, 3, 0), new(1, 2, 12), new(2, 3, 20), new(3, 4, 32, IsBytes: true), new(4, 4, 36, IsBytes: true, IsWhole: true), new(5, 4, 40),
        new(6, 4, 56, IsBytes: true),
    ];

    readonly record struct Corner(Vector3 Point, Vector2 TexturePoint, Vector3 Normal, Color Color, uint Bones, Vector4 Weights, Color Cover);

    public void Draw(Mesh mesh)
    {
        if (mesh.Triangles.Length == 0) return;
        var copy = Find(mesh);
        gl.BindVertexArray(copy.Array);
        gl.DrawElements(PrimitiveType.Triangles, (uint)copy.Count, DrawElementsType.UnsignedShort, null);
    }

    protected override CardMesh Make(Mesh source)
    {
        var copy = new CardMesh();
        Fill(source, copy);
        return copy;
    }

    protected override void Update(Mesh source, CardMesh copy)
    {
        if (copy.Version == source.Version) return;
        Release(copy);
        Fill(source, copy);
    }

    void Fill(Mesh source, CardMesh copy)
    {
        copy.Version = source.Version;
        copy.Count = source.Triangles.Length;
        copy.Array = gl.GenVertexArray();
        gl.BindVertexArray(copy.Array);
        // The vertex array bound above records the buffer that each part reads from and the
        // element buffer, so it must be bound first, and the corners sent before the parts are
        // enabled.
        copy.Corners = Send<Corner>(BufferTargetARB.ArrayBuffer, CornersOf(source));
        foreach (var part in Parts) part.Enable(gl, sizeof(Corner));
        copy.Numbers = Send<ushort>(BufferTargetARB.ElementArrayBuffer, source.Triangles);
    }

    uint Send<T>(BufferTargetARB kind, ReadOnlySpan<T> data) where T : unmanaged
    {
        uint buffer = gl.GenBuffer();
        gl.BindBuffer(kind, buffer);
        gl.BufferData(kind, data, BufferUsageARB.StaticDraw);
        return buffer;
    }

    /// <summary>
    /// Values missing at the end of a list get neutral ones. A skinned mesh needs four bone bytes
    /// and four weights for each point, soil one cover.
    /// </summary>
    static Corner[] CornersOf(Mesh mesh)
    {
        var corners = new Corner[mesh.Points.Length];
        for (int i = 0; i < corners.Length; i++)
            corners[i] = new(
                mesh.Points[i],
                i < mesh.TexturePoints.Length ? mesh.TexturePoints[i] : default,
                i < mesh.Normals.Length ? mesh.Normals[i] : Vector3.UnitY,
                i < mesh.Colors.Length ? mesh.Colors[i] : Color.White,
                mesh.IsSkinned ? BitConverter.ToUInt32(mesh.Bones, i * 4) : 0,
                mesh.IsSkinned ? new(mesh.Weights.AsSpan(i * 4, 4)) : Vector4.UnitX,
                mesh.IsSoil ? mesh.Covers[i] : default);
        return corners;
    }

    protected override void Release(CardMesh copy)
    {
        gl.DeleteVertexArray(copy.Array);
        gl.DeleteBuffer(copy.Corners);
        gl.DeleteBuffer(copy.Numbers);
    }
}

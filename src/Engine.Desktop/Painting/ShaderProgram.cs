using System.Numerics;
using System.Text;
using Raylib_cs;

namespace Zererizoz.Engine.Desktop;

/// <summary>A small program for the graphics card: what it does with each corner, and with each pixel.</summary>
sealed unsafe class ShaderProgram : IDisposable
{
    readonly uint id;
    readonly Dictionary<string, int> places = [];

    public ShaderProgram(string corners, string pixels)
    {
        fixed (byte* c = Encoding.ASCII.GetBytes(corners + '\0'), p = Encoding.ASCII.GetBytes(pixels + '\0'))
            id = Rlgl.LoadShaderCode((sbyte*)c, (sbyte*)p);
        if (id == 0 || id == Rlgl.GetShaderIdDefault()) throw new InvalidOperationException("This machine's graphics driver refused a shader.");
    }

    public void Use() => Rlgl.EnableShader(id);

    public void Set(string name, int value) => Rlgl.SetUniform(Find(name), &value, (int)ShaderUniformDataType.Int, 1);
    public void Set(string name, float value) => Rlgl.SetUniform(Find(name), &value, (int)ShaderUniformDataType.Float, 1);
    public void Set(string name, Vector2 value) => Rlgl.SetUniform(Find(name), &value, (int)ShaderUniformDataType.Vec2, 1);
    public void Set(string name, Vector3 value) => Rlgl.SetUniform(Find(name), &value, (int)ShaderUniformDataType.Vec3, 1);
    public void Set(string name, Vector4 value) => Rlgl.SetUniform(Find(name), &value, (int)ShaderUniformDataType.Vec4, 1);

    public void Set(string name, ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* data = values) Rlgl.SetUniform(Find(name), data, (int)ShaderUniformDataType.Vec4, values.Length);
    }

    /// <summary>A mesh that moves as one has one place, a skinned one a place for each bone.</summary>
    public void Place(in MeshDraw draw)
    {
        if (draw.HasBones) Set("places", draw.Bones.AsSpan(0, Math.Min(draw.Bones.Length, Mesh.MostBones)));
        else Set("places", draw.World);
    }

    /// <summary>Matrices for row vectors: the shader writes the vector first, as we do.</summary>
    public void Set(string name, params ReadOnlySpan<Matrix4x4> values)
    {
        fixed (Matrix4x4* data = values) Rlgl.SetUniformMatrices(Find(name), data, values.Length);
    }

    int Find(string name)
    {
        if (places.TryGetValue(name, out int place)) return place;
        fixed (byte* text = Encoding.ASCII.GetBytes(name + '\0')) return places[name] = Rlgl.GetLocationUniform(id, (sbyte*)text);
    }

    public void Dispose() => Rlgl.UnloadShaderProgram(id);
}

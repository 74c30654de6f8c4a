using System.Numerics;
using Silk.NET.OpenGL;

namespace Zererizoz.Engine.Desktop;

/// <summary>A small program for the graphics card: what it does with each corner, and with each pixel.</summary>
sealed unsafe class ShaderProgram : IDisposable
{
    readonly GL gl;
    readonly uint id;
    readonly Dictionary<string, int> places = [];

    public ShaderProgram(GL gl, string corners, string pixels)
    {
        this.gl = gl;
        id = gl.CreateProgram();
        Add(ShaderType.VertexShader, corners);
        Add(ShaderType.FragmentShader, pixels);
        gl.LinkProgram(id);
        gl.GetProgram(id, ProgramPropertyARB.LinkStatus, out int isLinked);
        if (isLinked == 0) throw new InvalidOperationException($"This machine's graphics driver refused a shader. {gl.GetProgramInfoLog(id)}");
    }

    void Add(ShaderType type, string code)
    {
        uint shader = gl.CreateShader(type);
        gl.ShaderSource(shader, code);
        gl.CompileShader(shader);
        gl.AttachShader(id, shader);
        gl.DeleteShader(shader); // goes with the program
    }

    public void Use() => gl.UseProgram(id);

    public void Set(string name, int value) => gl.Uniform1(Find(name), value);
    public void Set(string name, float value) => gl.Uniform1(Find(name), value);
    public void Set(string name, Vector2 value) => gl.Uniform2(Find(name), value);
    public void Set(string name, Vector3 value) => gl.Uniform3(Find(name), value);
    public void Set(string name, Vector4 value) => gl.Uniform4(Find(name), value);

    public void Set(string name, ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* data = values) gl.Uniform4(Find(name), (uint)values.Length, (float*)data);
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
        fixed (Matrix4x4* data = values) gl.UniformMatrix4(Find(name), (uint)values.Length, transpose: true, (float*)data);
    }

    int Find(string name)
    {
        if (!places.TryGetValue(name, out int place)) places[name] = place = gl.GetUniformLocation(id, name);
        return place;
    }

    public void Dispose() => gl.DeleteProgram(id);
}

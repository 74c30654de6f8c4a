using System.Text;
using Raylib_cs;

namespace Zererizoz.Engine.Desktop;

/// <summary>A small program for the graphics card: what it does with each corner, and with each pixel.</summary>
sealed unsafe class ShaderProgram : IDisposable
{
    public ShaderProgram(string corners, string pixels)
    {
        fixed (byte* c = Encoding.ASCII.GetBytes(corners + '\0'), p = Encoding.ASCII.GetBytes(pixels + '\0'))
            Id = Rlgl.LoadShaderCode((sbyte*)c, (sbyte*)p);
        if (Id == 0 || Id == Rlgl.GetShaderIdDefault()) throw new InvalidOperationException("This machine's graphics driver refused a shader.");
    }

    public uint Id { get; }

    public int Find(string uniform)
    {
        fixed (byte* name = Encoding.ASCII.GetBytes(uniform + '\0')) return Rlgl.GetLocationUniform(Id, (sbyte*)name);
    }

    public void Dispose() => Rlgl.UnloadShaderProgram(Id);
}

using System.Numerics;
using Silk.NET.OpenGL;

namespace Zererizoz.Engine.Desktop;

/// <summary>Fills what the world leaves open with a sky that is lighter at the horizon and around the sun.</summary>
sealed class SkyPainter(GL gl) : IDisposable
{
    readonly ShaderProgram program = new(gl, WorldShaders.SkyCorner, WorldShaders.Sky);

    /// <summary>Empty, since the shader makes the sky's corners itself. But without one bound, graphics cards draw nothing.</summary>
    readonly uint emptyArray = gl.GenVertexArray();

    public void Paint(WorldPass pass, Surroundings surroundings)
    {
        var (view, lens) = (pass.View, pass.Projection);
        bool hasPerspective = lens.M34 != 0;
        program.Use();
        program.Set("ahead", new Vector3(view.M13, view.M23, view.M33));
        program.Set("across", hasPerspective ? new Vector3(view.M11, view.M21, view.M31) / lens.M11 : Vector3.Zero);
        program.Set("upwards", hasPerspective ? new Vector3(view.M12, view.M22, view.M32) / lens.M22 : Vector3.Zero);
        program.Set("top", surroundings.SkyTop.ToVector().AsVector3());
        program.Set("bottom", surroundings.SkyBottom.ToVector().AsVector3());
        program.Set("fog", surroundings.Fog.ToVector().AsVector3());
        program.Set("sun", surroundings.Sun.ToVector().AsVector3());
        program.Set("sunDirection", surroundings.SunDirection);
        gl.Disable(EnableCap.CullFace);
        gl.BindVertexArray(emptyArray);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }

    public void Dispose()
    {
        gl.DeleteVertexArray(emptyArray);
        program.Dispose();
    }
}

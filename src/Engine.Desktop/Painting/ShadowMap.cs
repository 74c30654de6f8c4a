using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Zererizoz.Engine.Desktop;

/// <summary>How far the sun's rays get in a square around a place: a picture of depths, taken from the sun.</summary>
/// <param name="slot">where shaders find the picture.</param>
/// <param name="reach">half the square's side in metres.</param>
sealed partial class ShadowMap(int slot, float reach) : IDisposable
{
    const int Texture2D = 0x0DE1, CompareMode = 0x884C, CompareToReference = 0x884E, Depths = 0x1902, FloatDepths = 0x8CAC, Float = 0x1406, None = 0;

    uint buffer, depths;

    public int Slot => slot;
    public float Reach => reach;

    /// <summary>In pixels.</summary>
    public int Side { get; private set; }

    /// <summary>The square's middle as the sun sees it.</summary>
    public Vector2 Middle { get; private set; }

    /// <summary>Takes the picture anew.</summary>
    /// <param name="sunView">turns the world so that the rays run along z, through depths from -1 to 1.</param>
    /// <param name="draw">gets the matrix from the world to the picture.</param>
    public void Take(in Matrix4x4 sunView, Vector3 around, int side, Action<Matrix4x4> draw)
    {
        uint painted = Rlgl.GetActiveFramebuffer();
        if (side != Side) Make(side);
        // It moves by whole pixels, or the shadows' edges would crawl.
        float pixel = 2 * reach / side;
        Middle = Vector2.Round(Vector3.Transform(around, sunView).AsVector4().AsVector2() / pixel) * pixel;
        Rlgl.EnableFramebuffer(buffer);
        Rlgl.ClearScreenBuffers();
        // The outermost pixels stay empty, since they stand for all that lies beyond.
        Rlgl.Viewport(0, 0, side, side);
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(1, 1, side - 2, side - 2);
        draw(From(sunView));
        Rlgl.DisableScissorTest();
        Rlgl.EnableFramebuffer(painted);
    }

    public Matrix4x4 From(in Matrix4x4 sunView) =>
        sunView * Matrix4x4.CreateTranslation(-Middle.X, -Middle.Y, 0) * Matrix4x4.CreateScale(1 / reach, 1 / reach, 1);

    public void Use()
    {
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(depths);
        Rlgl.ActiveTextureSlot(0);
    }

    void Make(int side)
    {
        Dispose();
        (Side, depths, buffer) = (side, Rlgl.LoadTextureDepth(side, side, false), Rlgl.LoadFramebuffer());
        Textures.SetSampling(depths, isSmooth: true, repeats: false);
        Rlgl.EnableTexture(depths);
        // The library leaves the depths' precision to the driver.
        glTexImage2D(Texture2D, 0, FloatDepths, side, side, 0, Depths, Float, 0);
        glTexParameteri(Texture2D, CompareMode, CompareToReference);
        Rlgl.DisableTexture();
        Rlgl.FramebufferAttach(buffer, depths, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.EnableFramebuffer(buffer);
        glDrawBuffer(None);
        glReadBuffer(None);
    }

    /// <summary>The depths go with their buffer.</summary>
    public void Dispose()
    {
        if (buffer != 0) Rlgl.UnloadFramebuffer(buffer);
        (buffer, Side) = (0, 0);
    }

    [LibraryImport("libGL.so.1")]
    private static partial void glTexParameteri(int target, int name, int value);

    [LibraryImport("libGL.so.1")]
    private static partial void glTexImage2D(int target, int level, int kept, int width, int height, int border, int given, int type, nint pixels);

    [LibraryImport("libGL.so.1")]
    private static partial void glDrawBuffer(int buffer);

    [LibraryImport("libGL.so.1")]
    private static partial void glReadBuffer(int buffer);
}
